#pragma once
#include <array>

#include "enemies/walkers/walker.h"

// A walker that looks where it goes: its wings sit on its back, and its parachute pulls there.
class Winged : public Walker {
 public:
  void draw(Canvas& canvas) override;

  double wings_anim = 0;  // frame of the wings

 protected:
  struct Gear {  // px from its place
    std::array<Sprite, 4> wings;
    std::array<double, 4> parachute_below;
    double parachute_behind, wings_behind, wings_above;
    KindId lost_wings;
  };
  static const Gear kSmallGear, kBigGear;
  static Gear small_gear(double wings_behind, double wings_above);  // the rest by the common rule
  virtual const Gear& gear() const { return kSmallGear; }

  // Floats up and down in place and watches the hero.
  void start_hovering();
  void hover(Families floors, Families ceilings);
  void hang_on_parachute();
  void drop_wings(double xwings);
  void look_at_hero();

 private:
  double parachute_height() const;
};
