#pragma once
#include <array>

// A ribbon of stiff links that hangs from its first knot; the last is the ring. It stays inside the
// room.
class Claw_chain {
 public:
  struct Knot {
    double x = 0, y = 0, xspeed = 0, yspeed = 0;
    double lightness = 1;  // 1 / mass; 0: held
    double reach = 3;      // px that it keeps from the room's edges
  };

  Claw_chain() = default;
  Claw_chain(double x, double y);
  void step();

  Knot& ring() { return knots.back(); }
  std::array<Knot, 6> knots;

 private:
  struct Link;
  Link link(std::size_t number) const;
  void settle_speeds();
  void settle_places();

  double base_x_ = 0, base_y_ = 0;
};
