#include "level/gadgets/spring_land.h"

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "enemies/walkers/shell_held.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "mounts/carried/block_pow_hold.h"
#include "mounts/carried/shell.h"
#include "mounts/ridden/clown.h"

namespace {

constexpr double kBounce = 0.5;  // frames of its picture in a frame of the game
constexpr double kFriction = 0.25;

constexpr double kHeroSpeed = 3.5, kShellSpeed = 3.8;
constexpr double kSide = 8, kLeftHalf = 6, kRightHalf = 10, kShoulder = 2;  // px
constexpr int kUntouchable = 12;

// How it throws things.
struct Throw {
  double aside, up;
};
constexpr Throw kAir{3, 2.9}, kWater{3, 1.4}, kCarriedInWater{2, 1.5};

constexpr auto kAttached = families<Spiny, Hubbetbeetle>;  // let go of their ceiling

}  // namespace

void Spring_land::create() {
  sprite = in_style<"spring_land">();
  frame_speed = 0;
  mytop_.make(*this, x, y);
}

void Spring_land::removed() {
  mytop_.remove();
  Aloft::removed();
}

void Spring_land::draw(Canvas& canvas) {
  Physicsparent::draw(canvas);
  draw_gear(canvas);
}

void Spring_land::spring_bounce() {
  frame_speed = kBounce;
  if (!::outside_view(*this)) sound_spring().restart();
}

void Spring_land::animation_end() {
  frame_speed = 0;
  frame = 0;
}

void Spring_land::step() {
  if (!flies() && goes_with_pile()) return drop_parachute();
  if (stands()) hspeed = approach(hspeed, 0, kFriction);
  Physicsparent::step();
}

void Spring_land::end_step() {
  mytop_.follow(x, y);
  if (auto* hero = first<Hero>()) throw_hero(*hero);
}

// --- Whom it throws --------------------------------------------------------------------------

bool Spring_land::has_room(int way) const {
  const double edge = way < 0 ? left() - 1 : right() + 1;
  const Box beside{edge, top(), edge, bottom() - 4};
  return !touching_any(*this, kSolids, beside) && !(way < 0 && touching<Onewaygate_left>(beside)) &&
         !(way > 0 && touching<Onewaygate_right>(beside));
}

void Spring_land::throw_hero(Hero& hero) {
  auto is_at = [&](double from, double to) {
    return hero.box().touches({from, top() + kShoulder, to, bottom()});
  };
  const int way = less(hero.x, x + kLeftHalf) && is_at(left(), right() - kSide)        ? -1
                  : at_least(hero.x, x + kRightHalf) && is_at(left() + kSide, right()) ? 1
                                                                                       : 0;
  if (way == 0 || !has_room(way)) return;
  hero.hspeed = kHeroSpeed * way;
  spring_bounce();
}

void Spring_land::contacts(Contacts<Spring_land> on) {
  on.touch<Physicsparent>(&Spring_land::throw_thing,
                          [](KindId thing) { return !spares(PUSH_PROOF, thing); });
}

void Spring_land::throw_thing(Physicsparent& thing) {
  auto* carried = dynamic_cast<Holdparent*>(&thing);
  auto* enemy = dynamic_cast<Enemyparent*>(&thing);
  if (carried != nullptr && carried->held) return;
  const double way = sign(thing.box().xcentre() - box().xcentre());
  const Throw& thrown = !swimming ? kAir : carried != nullptr ? kCarriedInWater : kWater;

  if (auto* shell = dynamic_cast<Shell*>(&thing)) {
    const double speed = way < 0 ? -kShellSpeed : kShellSpeed;
    auto& sliding = shell->slide(shell->x, shell->y, speed, kShellSpeed, kUntouchable);
    sliding.queloinside = Shell::NOBODY;
    if (way != 0) sliding.vspeed = -thrown.up;
    return spring_bounce();
  }
  if (way == 0) return;
  const bool hangs = enemy != nullptr && enemy->inup > 0;
  if (hangs && !is_of_any(thing, kAttached)) return;  // holds on to its ceiling or wall
  thing.hspeed = thrown.aside * way;
  if (hangs)
    enemy->inup = 0;
  else if (auto* goose = dynamic_cast<Clown*>(&thing))
    goose->be_pushed();
  else
    thing.vspeed = -thrown.up;
  if (auto* block = dynamic_cast<Block_pow_hold*>(&thing)) block->explode = false;
  if (carried != nullptr) carried->direct = static_cast<int>(way);
  spring_bounce();
}
