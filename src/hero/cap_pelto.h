#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Enemyparent;
class Holdparent;
struct GoalFigure;
class Pelto;
class Physicsparent;

// The kite on the hero's back, his cape, is a thing of its own: it hangs, lifts off as he runs and
// billows as he falls. While he spins it strikes what it touches.
class Cap_pelto : public Kind<Cap_pelto, Instance> {
 public:
  void create() override;
  void step() override;      // gone with his form
  void end_step() override;  // goes along with who wears it
  void animation_end() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Cap_pelto> on);

  void show(bool shown);  // until the next change

  bool cap_invisible = true;  // the form is being gained or lost
  bool ready_cap = false;     // has chosen how it hangs, and keeps that while the hero changes
  Sprite s_cap_stay, s_cap_stay_start, s_cap_start_stay;  // hangs; lifts off; settles
  int direct = 1;                                         // where it looks, 1 or -1
  double pos_x = 0, pos_y = 0;                            // from the place of who wears it

 private:
  void choose_sprites();
  void wear(const Pelto& hero);
  void wear(const Instance& body, const GoalFigure& figure);
  void animate(const Pelto& hero);
  void hang_in_air(double vspeed);
  void stream(double hspeed);
  void settle();
  void play(Sprite picture, double speed);

  bool strikes(bool rising_only) const;
  void touch_struck(Instance& thing);
  void touch_carried(Holdparent& thing);
  void touch_enemy(Enemyparent& enemy);
  void touch_ball(Physicsparent& ball);
};
