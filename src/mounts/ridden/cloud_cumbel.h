#pragma once
#include "mounts/ridden/vehicle.h"

// What is left of the thrower on his hand mixer. It bobs where it is, or flies with the hero, who
// is all that walls and floors stop; after a while it is gone.
class Cloud_cumbel : public Kind<Cloud_cumbel, Physicsparent, Vehicle> {
 public:
  enum Timer { FLICKER, GONE, UNLOCK };

  void create() override;
  void alarm0() override;
  void alarm1() override { remove(*this); }
  void alarm2() override { inpelto = EMPTY; }
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Cloud_cumbel> on);

  void collide_walls() override;
  void apply_vertical_physics() override;

 protected:
  const Flight& flight() const override;
  void fly(Hero& hero) override;
  void hover() override;
  void drift() override;
  bool is_slow(const Hero& hero) const override;
  bool has_body() const override { return false; }
  void greet() override;

 private:
  void land(const Hero& hero);

  double rest_ = 0;  // the height that it bobs around
  int timer_ = 0;
};
