#include "hazards/bullet.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/remains/enemy_dead.h"
#include "core/words/global.h"
#include "engine/world/reals.h"

namespace {

constexpr double kSmoke = 0.3;  // frames of its trail in a frame of the game
constexpr double kDropAside = 0.6, kDrop = 0.1;
constexpr double kTurn = 1;                      // degrees a frame
constexpr int kHuntFrom = 10, kHuntUntil = 600;  // frames
constexpr double kChest = 16;                    // px under his place

}  // namespace

void Bullet::step() { ++age_; }

void Bullet::draw_smoke(Canvas& canvas, Sprite trail, double ytrail, const Look& look) const {
  if (global.apariencia == KAVRA) canvas.sprite(trail, age_ * kSmoke, x, ytrail, look);
}

void Bullet::hunt() {
  const auto* hero = world.first(::kind<Pelto>);
  if (hero == nullptr || age_ < kHuntFrom || age_ >= kHuntUntil) return;
  const double goal = std::atan2(y - hero->y - kChest, hero->x - x) * 180 / std::numbers::pi;
  double off = std::remainder(goal - direction(), 360);
  if (at_most(off, -180)) off = 180;  // right behind it: always the same way round
  set_direction(direction() + std::clamp(off, -kTurn, kTurn));
}

void Bullet::stomped(Instance&) {
  auto& corpse = make<Enemy_dead>(x, y);
  lay_out(corpse);
  corpse.alarm[Enemy_dead::POPS_UP] = 0;
  corpse.hspeed = hspeed < 0 ? -kDropAside : kDropAside;
  corpse.vspeed = kDrop;
  remove(*this);
}

void Bullet::die(Instance& hitter) {
  lay_out(leave_corpse(*this, hitter, x, y));
  remove(*this);
}
