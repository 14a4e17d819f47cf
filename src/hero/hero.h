#pragma once
#include "core/words/kinds.h"
#include "engine/world/instance.h"

// What others see of the hero and may ask of him; hero/handling.h tells what they do with him. All
// else is his own affair and stands in hero/pelto.h, so that few notice when it changes.
//
// His x, y is the top centre of a frame 32 px tall whose last row is his feet: on a floor whose top
// is at T he has y = T - 32.
class Hero : public Instance {
 public:
  static constexpr int kHeight = 32;
  enum State { STANDING, MOVING, AIRBORNE, CLIMBING };
  enum Hands { FREE = 0, CARRYING = 2, RIDING = 3 };
  enum Vehicle { ON_FOOT, SEATED, CLAWED };
  enum Grace { VULNERABLE = 0, FLICKERING = 1, STARRED = -1 };
  enum Controls { ENABLED, IGNORED, DIVING };       // diving: a ground pound or down-thrust
  enum Strike { NO_STRIKE, WINDING_UP, STRIKING };  // the costume's and the modern style's
  enum Propeller {
    NO_PROPELLER,
    PROPELLER_RISES,
    PROPELLER_GLIDES,
    PROPELLER_SPINS_DOWN,
    PROPELLER_DIVES,
    PROPELLER_SPENT
  };

  virtual void take_hit() = 0;       // costs a mount, his flight, a helmet, his form or his life
  virtual void stomp_bounce() = 0;   // off something he jumped on
  virtual void start_flicker() = 0;  // 120 frames of grace
  virtual void kick_pose() = 0;
  virtual void reset_landing() = 0;  // clears flight, spin and jump, and ends the stomp chain

  // What he is at.
  int state = STANDING;
  int direct = 1;  // where he looks, 1 or -1
  bool isswim = false;
  bool isduck = false, isduckhold = false;  // the second of each with a carried thing
  bool isup = false, isuphold = false;
  bool turning = false;           // with a carried thing
  bool stompstyle = false;        // he is in a spin jump
  bool caped = false;             // cape spin
  int airspin = 0;                // modern: 1 spins in the air, then rests before the next spin
  int groundpount = NO_STRIKE;    // modern; above STRIKING: he has hit the ground
  int helice_fly = NO_PROPELLER;  // modern
  int jump_type = 0;              // modern: how he looks in a jump, 1 to 3
  int firing = 0;                 // frames left of the throwing pose
  int wiggle = 0;                 // leaf: the fan beats, counts down from 16
  int pmeter = 0;                 // the level manager's run meter, 0 to 7
  int hitpoint = 0;               // stomps in a row, for the points; no health
  int disablecontrols = ENABLED;

  // What he carries, rides and wears.
  int holding = FREE;
  int inclown = ON_FOOT;
  bool helmet = false;

  // Hurt, stunned, starred.
  int invincible = VULNERABLE;
  double shake = 0;  // px to the side
  int stuntime = 0;  // frames
};

template <>
struct KindOf<Hero> : KindOf<Pelto> {};  // first<Hero>() finds him, whichever of them he is
