#pragma once
#include "core/words/solids.h"

class Hero;

// The liquid that fills a level from below: lava, poison or water, as the theme wants it. Its y is
// the surface. It rests at one line, or rises to another, waits, sinks back and waits.
class Lava_water : public Kind<Lava_water, Instance> {
 public:
  // That a level can choose: slow, faster, fast. In pixels a frame.
  static constexpr double kSpeeds[] = {0.2, 0.5, 0.8};

  void create() override;
  void removed() override;
  void alarm0() override;  // has waited
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;

  void choose_liquid_sprite();
  void rest_at(double line, double highest);  // rows' upper edges; the surface lies below them

  double pos_y = 0, pos_y_limit = 0;    // the two lines
  bool bajar = false, b_bajar = false;  // drains after the goal; has drained

  Ref<Lava_water_ossel> mytopid;

 private:
  enum Phase { LOW, RISES, WAITS_HIGH, HIGH, SINKS, WAITS_LOW } up_down_ = LOW;

  void fill_level();
  void lift_sleepers();
  void animate();
  bool can_carry(const Hero& hero) const;
  void carry(Hero& hero);
  void drain(double line);  // down to a row's upper edge
  void move_on();
  void wait(Phase phase);

  bool carries_ = false;  // the hero, who sits in the sauce boat
  double anim_lava_ = 0;  // frame of what moves below the surface
};
