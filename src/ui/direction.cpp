#include "ui/direction.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace {

constexpr double kLeast = 2;         // px: by so much both its edges lie farther that way
constexpr double kAside = 2.5;       // so much counts a pixel aside, or back beside where one is
constexpr double kTurn = 120;        // px for not being straight ahead at all
constexpr double kOffCentre = 0.05;  // of those straight ahead the one in the middle
constexpr double kWidest = 6;        // so many times farther aside than ahead is another direction

struct Span {
  double from, to;
  double middle() const { return (from + to) / 2; }
};

double gap(Span one, Span other) {
  return std::max({0.0, one.from - other.to, other.from - one.to});
}

Span ahead(const Box& area, Direction way) {
  const Span span = way.x != 0 ? Span{area.left, area.right} : Span{area.top, area.bottom};
  return (way.x != 0 ? way.x : way.y) > 0 ? span : Span{-span.to, -span.from};
}
Span across(const Box& area, Direction way) {
  return way.x != 0 ? Span{area.top, area.bottom} : Span{area.left, area.right};
}

}  // namespace

double distance(const Box& from, const Box& to, Direction way) {
  const Span here = ahead(from, way), there = ahead(to, way);
  const Span beside = across(from, way), other = across(to, way);
  const double aside = gap(beside, other);
  const double least = std::min(there.from - here.from, there.to - here.to);
  if (least < kLeast || aside > kWidest * (there.middle() - here.middle()))
    return std::numeric_limits<double>::infinity();
  const double between = there.from - here.to;
  return std::max(between, -kAside * between) + (aside > 0 ? kTurn : 0) + kAside * aside +
         kOffCentre * std::abs(other.middle() - beside.middle());
}
