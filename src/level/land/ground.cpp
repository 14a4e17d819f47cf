#include "level/land/ground.h"

#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "level/land/models.h"

namespace {

constexpr int kMostChance = 80, kDraws = 9, kDrawnFrom = 100;
constexpr int kWays = 14, kWideWays = 4;  // where there is room for a wide one

int drawn(Chance& chance, int most) {
  return static_cast<int>(chance.real(most) + 0.5);  // both ends come half as often
}

}  // namespace

int grow_decoration(int column, int row, const GroundAt& ground, const DecorationAt& decoration,
                    Chance& chance) {
  const int above = row - 1;
  const int left = decoration(column - 1, above), right = decoration(column + 1, above);
  int lot = drawn(chance, kMostChance);
  if (ground(column, above) || decoration(column, above) != 0 || left == kWideDecoration ||
      right == kWideDecoration)
    return 0;
  bool grows = false;
  for (int i = 0; i < kDraws; ++i) grows |= drawn(chance, kDrawnFrom) == lot;
  if (!grows) return 0;
  if (!ground(column - 1, row) || !ground(column + 1, row) || left != 0 || right != 0)
    return chance.pick({1, 2, 3});
  if (chance.whole(1, kWays) <= kWideWays) return kWideDecoration;
  return chance.pick({1, 1, 1, 2, 2, 3, 3, 3});
}

double decoration_x(int number, double ground_x) {
  return ground_x + (number == kWideDecoration ? kCell : 0);
}

Instance& build_ground(double x, double y, Sprite strip, int frame) {
  Instance& model = is_inner_ground(frame) ? static_cast<Instance&>(make<Modelbgo>(x, y))
                                           : make<Modelsolid>(x, y);
  model.sprite = strip;
  model.frame = frame;
  model.colour = night_light(strip);
  return model;
}

Instance& build_decoration(double x, double y, Still look) {
  auto& model = make<Modelbgo_dec>(x, y);
  model.sprite = look.sprite;
  model.frame = look.frame;
  return model;
}
