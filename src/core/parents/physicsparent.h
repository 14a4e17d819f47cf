#pragma once
#include "core/parents/surroundings.h"
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Blockparent;

void free_key(const Instance& carrier);  // pops up out of it, and comes to the hero

// What sleeps while it is far from the view.
class Deactivation : public Kind<Deactivation, Instance> {};

// Everything that falls, lands and turns back at walls by the game's own rules.
class Physicsparent : public Kind<Physicsparent, Deactivation> {
 public:
  enum Timer { SETS_OFF = 10 };  // what waits before it moves

  void step() override;
  void draw(Canvas& canvas) override;  // never mirrored
  static void contacts(Contacts<Physicsparent> on);

  virtual void collide_walls();                  // turns back, and out of the wall
  virtual void apply_vertical_physics();         // falls, lands, hits ceilings, leaves the level
  virtual void ride_platforms();                 // goes along with a lift
  virtual void touch_block(Blockparent& block);  // thrown up by one bumped from below

  // What others do to it; each type answers as it likes, or not at all. The hitter says where it
  // flies; who dies by its own rules hands itself.
  virtual void die(Instance& /*hitter*/) {}
  virtual void stomped(Instance& /*hitter*/) {}
  virtual void flipped(Instance& /*hitter*/) {}  // struck from below or the side
  virtual void special_hit(Instance& /*hitter*/) {}
  virtual void pow_hit(Instance& /*hitter*/) {}  // the shock of a burst, on a ceiling

  bool swimming = false;    // in water or thin air: falls slowly
  bool paracaidas = false;  // hangs from a parachute
  bool bouncy = false;      // bounces until it lands softly
  bool dead_h = false;      // its corpse falls straight down; set before die()
  bool key = false;         // leaves a key

  void drop_key();     // if it has one
  void leave_level();  // for good: the key goes to the hero

 protected:
  struct Fall {
    double gravity, cap;  // the cap acts before the frame's gravity
    Families floors = kFloors;
    bool ceilings = true;  // it hits its head
  };
  // Turns back at one of these or a gate, and out of it; says whether it did. What meets walls in
  // its own way does so in its collide_walls(), mostly by naming others here.
  bool turn_at(Families walls, Squeezed squeezed = Squeezed::stays);
  // Lands on floors, or falls; bumps its head.
  void fall(const Fall& air);
  void hit_ceiling();
  // Goes along with the lift under it; at a wall it steps back, by the lift's speed if not told.
  void ride(double step_back = 0);
  // What lands sinks in by a pixel. Some are to be level with the blocks around them.
  void stand_level();
  virtual bool floats() const { return false; }  // stands on lava and water as on a floor
  // On a floor, as of its last fall(), and not taking off from it.
  bool stands() const { return gravity == 0 && vspeed >= 0; }
  // Hanging from a parachute, it lets go where it lands. Says whether it just did.
  bool drops_parachute(double xparachute, double yparachute);
  // What came into being beside a wall may reach into it, and would sink along it.
  void slip_out();
  bool is_lost() const;  // below the room, or deep in lava or poison

 private:
  void meet_block(Blockparent& block);
  // What came into being inside of a wall, or lost its wings there, comes out of it. Only what is
  // too deep in it stays where it is.
  bool is_enclosed();
  void land_on(Instance* floor);
  void strike_block_above();               // with what is thrown up
  void come_back_down();                   // from the ceiling that it rose into
  void be_carried(const Instance* floor);  // by what it stands on; none: in the air

  bool enclosed_ = false;
};
