#pragma once
#include <span>

#include "core/parents/physicsparent.h"
#include "engine/sound/sound.h"

class Hero;

// What the hero collects to change his form: walks, or flies on wings, or hangs from a parachute.
class Powerupparent : public Kind<Powerupparent, Physicsparent> {
 public:
  enum Timer { CHASES = SETS_OFF + 1 };  // a jar gone bad

  void create() override;
  void removed() override;  // drops its wings
  void alarm10() override;  // takes off
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Powerupparent> on);

  void collide_walls() override;
  void touch_block(Blockparent& block) override;  // thrown up, or squeezed
  virtual void touch_hero(Hero& hero);            // collected

  int direct = -1;  // where it looks, 1 or -1
  bool wings = false;
  double wings_anim = 0;
  Sprite sprite_wings;
  bool progresivo = false;  // becomes dough while the hero is small

 protected:
  bool flies() const { return wings && !paracaidas; }
  virtual bool burns() const { return true; }  // at the surface of lava and poison; else it sinks
  void draw_flight(Canvas& canvas) const;      // wings and parachute
  void vanish(Sprite puff = {});

  // Whether a block that is bumped from below throws it up, and whether it has no room for that.
  bool is_lifted_by(const Blockparent& block) const;
  bool has_ceiling(Families ceilings) const;

  // What happens when it is collected: not while the hero changes or is frozen.
  static bool collectable();
  void award();                                       // 1000 points
  virtual bool shows_points() const { return true; }  // over its place
  virtual void transform();                           // him, into its form
  virtual Sound sound_new_form() const;               // what he hears then,
  virtual Sound sound_same_form() const;              // or if he had that form already

  // How items walk (powerup_walk.cpp).
  void walk_off();                // once it has ground under it; what flies takes off
  double away_from_hero() const;  // 1 right, -1 left
  double own_way() const;         // on to where it was thrown; by itself it goes to the right
  void slow_down(double limit, bool exactly = true);  // after it was launched
  void rest_in_hole();            // one as narrow as itself, where it would tremble; ends its step
  void stop_by(double friction);  // on the ground
  // Jumps at the walls ahead, and turns at none.
  struct Leap {
    Families walls, pushed_by;
    double height;
    Sound sound = {};
  };
  void leap_walls(int& delay, const Leap& leap);
  // Thrown to the side by a block bumped below it; crushed by one that comes down on it.
  void hop_off(const Blockparent& block, Families ceilings, Sprite puff = {});

 private:
  void land();
};
