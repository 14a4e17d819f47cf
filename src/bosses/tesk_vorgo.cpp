#include "bosses/tesk_vorgo.h"

#include <cmath>

#include "bosses/pound.h"
#include "bosses/vorgo_fire.h"
#include "core/parents/blockparent.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"

namespace {

constexpr Sprite kHops = spr<"spr_TESK_vorgo_walk">, kBreathes = spr<"spr_TESK_vorgo_fire">,
                 kTurns = spr<"spr_TESK_vorgo_turning">, kPounds = spr<"spr_TESK_vorgo_attack">,
                 kSearches = spr<"spr_TESK_vorgo_search">;
constexpr int kStands = 0, kFlies = 1, kCrouches = 2;  // frames of the first
constexpr double kAnimation = 0.15, kSlowly = 0.1;

constexpr int kSoon = 2, kUntilBreath = 90, kHopEvery = 30;
constexpr int kLookEvery = 30, kLooksAgain = 10, kCrouched = 20, kDown = 30;

constexpr double kHopAhead = 0.2;
constexpr double kMouthAhead = 20, kMouthBelow = -14;
constexpr double kBump = 1.5, kSlowBump = 0.5;

constexpr double kLeap = 5, kLeapAhead = 5, kRightAbove = 24;
constexpr double kOver = 16, kOverHeight = 64;                     // where he drops onto the hero
constexpr double kHighest = 160, kPastHero = 144, kOverView = 32;  // and wherever he is
constexpr double kDrop = 2, kDropGravity = 0.2, kFastestDrop = 6;
constexpr int kStrikes = 5;  // frames

}  // namespace

void TESK_vorgo::create() {
  begin();
  sprite = kHops;
  frame_speed = 0;
  y_start = y;
  alarm[START] = kSoon;
}

void TESK_vorgo::alarm10() {
  hop_on();
  alarm[LOOK_BACK] = kLookEvery;
  alarm[CROUCH] = chance.pick({360, 360, 660, 600});
}

// --- Hops and flames -------------------------------------------------------------------------

void TESK_vorgo::hop_on() {
  alarm[HOP] = chance.pick({30, 30, 20});
  alarm[OPEN_MOUTH] = kUntilBreath;
}

void TESK_vorgo::walk() {
  const auto* hero = world.first(::kind<Pelto>);
  if (hero == nullptr || groundpount != NONE) return;
  const double away = hero->x - x;
  const bool goes = airborne() && sprite == kHops && more(std::abs(away), kHopAhead);
  hspeed = goes ? kHopAhead * sign(away) : 0;
}

void TESK_vorgo::alarm0() {
  if (vspeed == 0) take_off(chance.pick({3.0, 3.0, 1.5, 1.5, 1.5}));
  alarm[HOP] = kHopEvery;
}

void TESK_vorgo::alarm1() {
  sprite = kBreathes;
  frame = 0;
  frame_speed = kAnimation;
}

void TESK_vorgo::alarm2() {
  breathe(kMouthAhead, kMouthBelow).decender = chance.whole(Vorgo_fire::LEVEL, Vorgo_fire::RISES);
  alarm[OPEN_MOUTH] = chance.pick({90, 90, 90, 60});
}

void TESK_vorgo::alarm11() {
  alarm[LOOK_BACK] = vspeed == 0 ? kLookEvery : kLooksAgain;
  if (vspeed != 0 || !hero_is_behind()) return;
  sprite = kTurns;
  frame = 0;
  frame_speed = kAnimation;
  for (int timer : {HOP, OPEN_MOUTH, BREATH}) alarm[timer] = 0;
}

void TESK_vorgo::animation_end() {
  if (sprite == kBreathes) {
    alarm[BREATH] = 1;
  } else if (sprite == kTurns) {
    direct = -direct;
    hop_on();
  } else if (sprite == kSearches) {
    groundpount = NONE;
    hop_on();
    alarm[LOOK_BACK] = kSoon;
  } else {
    return;
  }
  sprite = kHops;
  frame = kStands;
}

void TESK_vorgo::end_step() {
  if (sprite != kHops) return;
  frame_speed = 0;
  if (vspeed != 0 || hspeed != 0)
    frame = kFlies;
  else if (alarm[LEAP] <= 0)
    frame = kStands;
}

void TESK_vorgo::touch_block(Blockparent& block) {
  if (block.vspeed < 0 && groundpount == NONE && groundpount_cont == 0)
    vspeed = -(slow_theme() ? kSlowBump : kBump);
}

// --- The pound -------------------------------------------------------------------------------

void TESK_vorgo::alarm3() {
  if (vspeed != 0) {
    alarm[CROUCH] = kSoon;
    return;
  }
  for (int timer : {HOP, OPEN_MOUTH, BREATH, LOOK_BACK}) alarm[timer] = 0;
  sprite = kHops;
  frame = kCrouches;
  y_start = y;
  alarm[LEAP] = kCrouched;
  alarm[CROUCH] = chance.pick({460, 460, 660, 600});
}

void TESK_vorgo::alarm4() {
  groundpount = LEAPS;
  take_off(kLeap);
  const auto* hero = world.first(::kind<Pelto>);
  if (hero != nullptr && less(std::abs(hero->x - x), kRightAbove)) return;
  hspeed = hero != nullptr && less(hero->x, x) ? -kLeapAhead : kLeapAhead;
}

void TESK_vorgo::step() {
  Final_boss::step();
  if (gone()) return;
  if (groundpount_cont > 0) {
    --groundpount_cont;
    strike_block_below(*this);
  }
  if (groundpount == LEAPS && is_over_hero()) drop();
}

// Or as near as he gets.
bool TESK_vorgo::is_over_hero() const {
  const auto* hero = world.first(::kind<Pelto>);
  if (hero == nullptr) return false;
  const double height = y_start - y;
  return down_groundpount || more(height, kHighest) || less(y, world.view().top - kOverView) ||
         (less(std::abs(hero->x - x), kOver) && more(height, kOverHeight)) ||
         more((x - hero->x) * sign(hspeed), kPastHero);
}

void TESK_vorgo::drop() {
  sprite = kPounds;
  frame = frame_speed = 0;
  vspeed = kDrop;
  hspeed = 0;
  groundpount = DROPS;
  down_groundpount = false;
}

Final_boss::Fall TESK_vorgo::air() const {
  return groundpount == DROPS ? Fall{kDropGravity, kFastestDrop} : Final_boss::air();
}

void TESK_vorgo::bump_head() { down_groundpount = groundpount != NONE; }

// He does not turn: his next hop would only take him back to it.
void TESK_vorgo::meet_wall() {
  hspeed = 0;
  down_groundpount = groundpount != NONE;
}

void TESK_vorgo::land() {
  if (groundpount != DROPS) return;
  frame = 1;
  pound_ground(*this);
  groundpount = LANDED;
  groundpount_cont = kStrikes;
  alarm[SEARCH] = kDown;
}

void TESK_vorgo::alarm5() {
  sprite = kSearches;
  frame = 0;
  frame_speed = kSlowly;
}
