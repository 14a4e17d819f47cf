#include "level/gadgets/claw_chain.h"

#include <algorithm>
#include <cmath>

#include "engine/world/world.h"

namespace {

constexpr double kLinkLength = 8;
constexpr double kRingMass = 5, kRingReach = 10;
constexpr double kGravity = 0.2, kAnchorPull = 0.3;
constexpr int kSpeedRounds = 20, kPlaceRounds = 10;
constexpr double kCorrection = 0.1;  // of an error in length that the speeds make good
constexpr double kNoLength = 0.001, kAtEdge = 0.01;

}  // namespace

// Which way a link lies, and by how much it is too long.
struct Claw_chain::Link {
  double x = 1, y = 0, excess = 0;
};

Claw_chain::Claw_chain(double x, double y) : base_x_(x), base_y_(y) {
  for (std::size_t i = 0; i < knots.size(); ++i) {
    knots[i].x = x;
    knots[i].y = y + kLinkLength * static_cast<double>(i);
  }
  knots.front().lightness = 0;
  ring().lightness = 1 / kRingMass;
  ring().reach = kRingReach;
}

void Claw_chain::step() {
  knots.front().xspeed = kAnchorPull * (base_x_ - knots.front().x);
  knots.front().yspeed = kAnchorPull * (base_y_ - knots.front().y);
  for (Knot& knot : knots) knot.yspeed += kGravity;
  for (int round = 0; round < kSpeedRounds; ++round) settle_speeds();
  for (Knot& knot : knots) {
    knot.x += knot.xspeed;
    knot.y += knot.yspeed;
  }
  for (int round = 0; round < kPlaceRounds; ++round) settle_places();
}

Claw_chain::Link Claw_chain::link(std::size_t number) const {
  const double x = knots[number + 1].x - knots[number].x, y = knots[number + 1].y - knots[number].y;
  const double length = std::hypot(x, y);
  if (length <= kNoLength) return {1, 0, length - kLinkLength};
  return {x / length, y / length, length - kLinkLength};
}

void Claw_chain::settle_speeds() {
  for (std::size_t i = 0; i + 1 < knots.size(); ++i) {
    Knot &upper = knots[i], &lower = knots[i + 1];
    const Link way = link(i);
    const double parting =
        (lower.xspeed - upper.xspeed) * way.x + (lower.yspeed - upper.yspeed) * way.y;
    const double force = (parting + kCorrection * way.excess) / (upper.lightness + lower.lightness);
    upper.xspeed += way.x * force * upper.lightness;
    upper.yspeed += way.y * force * upper.lightness;
    lower.xspeed -= way.x * force * lower.lightness;
    lower.yspeed -= way.y * force * lower.lightness;
  }
  for (Knot& knot : knots) {
    const double left = knot.reach - knot.x, top = knot.reach - knot.y;
    const double right = knot.reach - (world.room_width - knot.x);
    if (left > -kAtEdge) knot.xspeed += std::max(0.0, kCorrection * left - knot.xspeed);
    if (top > -kAtEdge) knot.yspeed += std::max(0.0, kCorrection * top - knot.yspeed);
    if (right > -kAtEdge) knot.xspeed -= std::max(0.0, kCorrection * right + knot.xspeed);
  }
}

void Claw_chain::settle_places() {
  for (std::size_t i = 0; i + 1 < knots.size(); ++i) {
    Knot &upper = knots[i], &lower = knots[i + 1];
    const Link way = link(i);
    const double shift = way.excess / (upper.lightness + lower.lightness);
    upper.x += way.x * shift * upper.lightness;
    upper.y += way.y * shift * upper.lightness;
    lower.x -= way.x * shift * lower.lightness;
    lower.y -= way.y * shift * lower.lightness;
  }
  for (Knot& knot : knots) {
    knot.x = std::min(std::max(knot.x, knot.reach), world.room_width - knot.reach);
    knot.y = std::max(knot.y, knot.reach);
  }
}
