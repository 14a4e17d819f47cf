#pragma once
#include "core/parents/physicsparent.h"

class Hero;

// How much an enemy bears, as hitters ask: most kill whatever is below INVULNERABLE.
enum Hardness : int {
  SOFT = 0,
  HARD = 1,           // spared by weak explosions and the superball
  HARDER = 6,         // and by fireballs and moving solids
  INVULNERABLE = 99,  // thrown hammers kill it all the same
  GHOSTLY = 100,      // the superball flies through
  UNTOUCHABLE = 101,  // not even hammers
};

// What happens when the hero comes down on an enemy: by a plain jump, and spinning or riding.
enum Tread : int {
  NO_CONTACT = -1,
  STOMPABLE = 0,    // stomped; killed outright
  SPIKED = 1,       // hurts him; he bounces off
  UNSTOMPABLE = 2,  // the same, and the ghostly ones hurt a spinning hero too
  ROBUST = 3,       // stomped both ways
  SPIN_ONLY = 4,    // hurts him; killed outright
  WORTHLESS = 5,    // stomped both ways, without points
  STANDABLE = 6,    // he stands on it
};

class Enemyparent : public Kind<Enemyparent, Physicsparent> {
 public:
  void alarm10() override;     // starts to walk
  void begin_step() override;  // is crushed between solids
  void step() override;
  void draw(Canvas& canvas) override;  // looks where it goes
  static void contacts(Contacts<Enemyparent> on);

  void die(Instance& hitter) override;      // leaves a corpse
  void flipped(Instance& hitter) override;  // dies, unless the type knows better
  virtual void separate();                  // turns away from other enemies, and keeps its pace
  virtual void turn_at_ledge();
  void touch_block(Blockparent& block) override;
  virtual void touch_hero(Hero& hero);  // the stomp rules
  // So low that what is thrown or rolls does it no harm.
  virtual bool cowers() const { return false; }
  virtual Sprite seat() const { return {}; }  // shown over him, where he sits in something

  bool goes_off();  // cookers explode where others are crushed

  int hardness = SOFT;
  int stomp = STOMPABLE;
  int direct = -1;  // where it looks, 1 or -1
  bool wings = false;
  int edible = 0;          // only 2 says something: the anteater's tongue cannot swallow it
  int inup = 0;            // 1 hangs from a ceiling; walls and stretched forms as the type says
  bool modo_lava = false;  // sinks slowly in lava or poison
  int hitpoints = 0;       // of those that bear several hits
  // A top that it carries for the hero to stand on, or will carry soon.
  bool top_requested = false;
  Ref<Solidtop> mytopid;

 protected:
  double walking_speed() const;
  bool move();  // one frame of its way; false: it ended there
  // In lava or poison that reaches `height`, it leaves a sinking body; says whether it did.
  bool sink(double height, Sprite body = {});
  bool sink();  // that reaches its feet

 private:
  bool is_squeezed() const;
  void brake_to_pace();
};

// When it matters that one who kills enemies touches them.
inline bool can_be_killed(const Instance&, const Instance& enemy) {
  return static_cast<const Enemyparent&>(enemy).hardness < INVULNERABLE;
}
