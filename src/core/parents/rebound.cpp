#include "core/parents/rebound.h"

#include <cmath>

#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "engine/world/reals.h"

namespace {

constexpr double kAside = 3;
constexpr double kMiddle = 16;  // px below the place of who is thrown
constexpr double kCrown = 12;   // px over the thing's middle: from there on it throws upwards
struct Throw {
  double up, down;
};
constexpr Throw kGoose{-1.3, 3.5}, kSlowGoose{-0.5, 1.5};

}  // namespace

double push_aside(const Instance& round, double x, double y) {
  const double far = std::hypot(x - round.x, y - round.y);
  return far == 0 ? kAside : kAside * (x - round.x) / far;
}

bool is_upon(const Instance& round, const Instance& thing) {
  return less(thing.y + kMiddle, round.y - kCrown);
}

void throw_goose(const Instance& round, Instance& goose) {
  const Throw& thrown = floating_theme() ? kSlowGoose : kGoose;
  wobble(&goose);
  goose.hspeed = push_aside(round, goose.x, goose.y);
  goose.vspeed = is_upon(round, goose) ? thrown.up : thrown.down;
}
