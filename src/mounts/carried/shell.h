#pragma once
#include "engine/sound/sound.h"
#include "mounts/carried/enemyparent_held.h"

class Shell_held;

// A shell at rest: kicked or picked up by a touch, it slides off as a Shell_held. Left alone, who
// is in it gets up again.
class Shell : public Kind<Shell, Enemyparent_held> {
 public:
  void create() override;
  void begin_step() override;  // rocks; sinks in lava and poison
  void alarm4() override;      // who is in it wakes
  void alarm5() override;      // and looks out now and then
  void alarm6() override;      // begins to rock
  void alarm7() override;      // a tailorbird has settled in it
  void draw(Canvas& canvas) override;

  void release() override;
  void die(Instance& hitter) override;
  void special_hit(Instance& hitter) override;  // turns over
  void apply_vertical_physics() override;       // may hang from a parachute
  void touch_hero(Hero& hero) override;

  static constexpr int kWakesStomped = 640, kWakesKnocked = 600;  // frames
  void wake_after(int frames);
  void peek_after(int frames) { alarm[5] = frames; }
  void settle(int frames);  // who has crept in walks off with it
  // Hops away from who struck what lay or walked there.
  void hop_off(const Physicsparent& struck, const Instance& hitter);

  // It slides off from there, at a speed that soon becomes `spd`; for some frames no hero stops it.
  Shell_held& slide(double xstart, double ystart, double start, double spd, int untouchable);

  enum Inside { OWNER = -1, NOBODY = 0, BLUE_TAILORBIRD_HIDES = 1, RED_TAILORBIRD_HIDES = 2 };
  int queloinside = NOBODY;
  bool flip = false;  // lies on its back

 protected:
  virtual KindId sliding_kind() const;  // what it becomes when it is kicked
  void bounce(Hero& hero, Sound sound) const;
  void be_kicked(Hero& hero);
  virtual bool is_spiny() const { return false; }
  virtual bool is_worn_by(Hero& /*hero*/) { return false; }  // as a helmet

 private:
  bool be_struck(Hero& hero);
  void be_thrown(Hero& hero);
  void let_bare_tailorbird_out();

  bool rocks_ = false;
  int way_ = -1;
  double tilt_ = 0;  // degrees
};
