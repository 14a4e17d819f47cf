#pragma once
#include "engine/world/kind_registry.h"
#include "hero/hero.h"

// The hero of the classic styles, and the parent of the modern one. What others see of him is the
// Hero. Nothing here reacts to a touch: whatever touches him calls his operations, or those in
// hero/handling.h.
class Pelto : public Kind<Pelto, Instance, Hero> {
 public:
  enum Jump { GROUNDED, RISING, SPENT };  // rising: the key is still held
  enum Swim { SIDEWAYS, UPWARDS, DOWNWARDS };

  enum Timer {  // his alarms
    BOUNCE_SEEN,
    HIDDEN,
    SHOWN,
    GRACE,
    LANDING_BREAK,
    SMOKE,
    KICK,
    SHOT,
    SECOND_SHOT,
    BUBBLES,
    ATTACK,
    SPIN
  };

  // Operations.
  void take_hit() override;
  void stomp_bounce() override;
  void start_flicker() override;
  void kick_pose() override;
  void reset_landing() override;
  virtual void land_physics();  // one of these three moves him in each step
  virtual void swim_physics();
  virtual void climb_physics();
  virtual void heavy_landing();  // shakes the screen and kills grounded enemies in view
  virtual void show_stroke();    // the picture of a swimming stroke begins

  void create() override;
  void removed() override;
  void alarm0() override;   // the camera no longer follows a bounce
  void alarm1() override;   // flicker: off
  void alarm2() override;   // flicker: on
  void alarm3() override;   // grace ends
  void alarm4() override;   // the giant's landing break is spent
  void alarm5() override;   // skid smoke
  void alarm6() override;   // kick pose ends
  void alarm7() override;   // shot to the right out of a spin jump
  void alarm8() override;   // and to the left
  void alarm9() override;   // bubbles
  void alarm10() override;  // the attack of his form
  void alarm11() override;  // cape spin or turn with a carried thing ends
  void step() override;
  void end_step() override;  // form, mask and picture
  void animation_end() override;
  void draw(Canvas& canvas) override;
  void room_end() override;

  // How he moves.
  int statedelay = 0;   // frames since he last stood
  int direct_turn = 1;  // the direction key last handled
  double hspeedmax = 0;
  int jumpnow = GROUNDED;
  // False while a solid squeezes him that has appeared on him, or that he began in.
  bool canjump = false;
  bool snow = false;        // icy footing
  bool platform_m = false;  // near a moving platform, which the camera follows
  int swimtype = SIDEWAYS;  // in the frog form
  bool new_swim = false;    // modern: a fast stroke
  bool skidnow = false;

  // What he does.
  bool iamkicking = false;
  int disablegrav = 0;      // leaf: frames of held gravity
  bool ygrav = true;        // leaf: false while the fan holds gravity
  int fly_cap = 0;          // take-off counter of the cape and the propeller
  bool canfly = false;      // this jump's take-off is over
  bool modo_vuelo = false;  // cape flight
  void end_flight() { modo_vuelo = false, fly_cap = 0; }
  int fly_high = 3;         // strength of the next rise in flight: 3, or 6 after a dive
  bool s_hen = false;       // hen: the fall is still to be heard
  bool frog_jump = false;   // frog: in the middle of a hop on land
  int can_break_block = 0;  // giant: 1 breaks what he lands on, 2 not on the next landing

  // The costume.
  bool kest_transform = false;                // he is putting it on
  int dash_atack = NO_STRIKE, dash_cont = 0;  // the counts are of wind-up frames
  void end_dash() { dash_atack = dash_cont = 0; }
  int down_atack = NO_STRIKE, down_cont = 0;
  void end_thrust() { down_atack = down_cont = 0; }
  int arrow = 0;             // aim 1 to 3, 0 not aiming
  bool arrow_ready = false;  // the bow is drawn
  void put_bow_away() { arrow = 0, arrow_ready = false; }

  double yview = 0;          // the height that the camera aims at
  bool camera_jump = false;  // it follows him up from a bounce

  // Moves of the modern style.
  int helice_fly_temp = 0;  // propeller: 1 in the second turn of a spin down
  int airspin_count = 0;    // frames of `airspin`
  void end_air_spin() { airspin = airspin_count = 0; }
  int gp_limit = 0;      // frames until he may pound the ground
  int jumpnow_temp = 0;  // 1: he jumped or fell, so that he is seen and heard to land
  int triple_jump = 0, triple_count = 0;  // which of three in a row; frames on the ground since
  void end_jump_row() { triple_jump = triple_count = 0; }
  int walljump = 0;                                       // 1 slides down a wall, 2 jumps off it
  int doublejump = 0, arcon_slide = 0, squirrel_fly = 0;  // acorn: 1 boost, 2 glides after it
  bool walljump_ex = false;                               // just off a wall
  int slide = 0;  // penguin: 1 on his belly, above it he gets up

  bool run_meter_full() const { return pmeter > 5; }
};

void step_sounds(int surface, int foot);  // 0 ground, 1 blocks, 2 deck
