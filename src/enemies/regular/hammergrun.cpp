#include "enemies/regular/hammergrun.h"

#include <algorithm>
#include <cmath>

#include "core/parents/blockparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/wings_dead.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "enemies/regular/gruns_shots.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hazards/grunhammer.h"

namespace {

constexpr int kSetOff = 2, kFirstBurst = 17, kJumps = 360, kWaits = 5;  // frames
constexpr int kWindUp = 10, kAfterThrow = 5, kKavraNext = 10;           // frames
constexpr double kAnimation = 0.125, kKavraAnimation = 0.5;
constexpr int kKavraCorpse = 9;

constexpr double kWaterLine = 8;  // px below his place
constexpr double kSunk = 4;       // px that he may have stood in his floor

// A jump, by whether he swims and has wings.
constexpr double kHigh[2][2] = {{-6.19, -7}, {-3.19, -3}};
constexpr double kLow[2][2] = {{-2.5, -4.5}, {-1.5, -1.5}};
constexpr double kBlockAbove = 40, kBlockBelow = 8, kRoomBelow = 64;
constexpr double kFloorsBelow[] = {32, 48, 64, 80, 112, 128};

}  // namespace

// --- Their trades ----------------------------------------------------------------------------

const Hammergrun::Trade& Hammergrun::trade() const {
  static const Trade kCook = {.walking = styled<"hammergrun">,
                              .throwing = styled<"hammergrun_throw">,
                              .jumping = spr<"spr_hammergrun_jump">,
                              .jumping_kavra = spr<"spr_KAVRA_hammergrun_jump">,
                              .thrown = ::kind<Grunhammer>,
                              .speed = 1.5,
                              .before = -5,
                              .above = 8,
                              .many = true,
                              .next = 20,
                              .rests = 80,
                              .sound = snd<"snd_KAVRA_hammer_throw">,
                              .corpse = 0};
  return kCook;
}
const Hammergrun::Trade& Firegrun::trade() const {
  static const Trade kStoker = {.walking = styled<"firegrun">,
                                .throwing = styled<"firegrun_throw">,
                                .jumping = spr<"spr_firegrun_jump">,
                                .jumping_kavra = spr<"spr_KAVRA_firegrun_jump">,
                                .thrown = ::kind<Fireball_grun>,
                                .speed = 2.5,
                                .before = 3,
                                .above = 2,
                                .many = false,
                                .next = 30,
                                .rests = 120,
                                .sound = snd<"snd_KAVRA_fireball">,
                                .corpse = 1};
  return kStoker;
}
const Hammergrun::Trade& Icegrun::trade() const {
  static const Trade kIceman = {.walking = styled<"icegrun">,
                                .throwing = styled<"icegrun_throw">,
                                .jumping = spr<"spr_icegrun_jump">,
                                .jumping_kavra = spr<"spr_KAVRA_icegrun_jump">,
                                .thrown = ::kind<Snowball_grun>,
                                .speed = 2.4,
                                .before = 3,
                                .above = 2,
                                .many = false,
                                .next = 30,
                                .rests = 120,
                                .sound = snd<"snd_KAVRA_snowball">,
                                .corpse = 2};
  return kIceman;
}
const Hammergrun::Trade& Boomeranggrun::trade() const {
  static const Trade kButler = {.walking = styled<"boomeranggrun">,
                                .throwing = styled<"boomeranggrun_throw">,
                                .jumping = spr<"spr_boomeranggrun_jump">,
                                .jumping_kavra = spr<"spr_KAVRA_boomeranggrun_jump">,
                                .thrown = ::kind<Boomerang>,
                                .speed = 2,
                                .before = 3,
                                .above = 8,
                                .many = false,
                                .next = 90,
                                .rests = 120,
                                .sound = snd<"snd_KAVRA_hammer_throw">,
                                .corpse = 3};
  return kButler;
}

// --- His day ---------------------------------------------------------------------------------

void Hammergrun::create() {
  direct = 1;
  prev_hspeed = 0.4;
  sprite = trade().walking[global.apariencia];
  frame_speed = by_style(kAnimation, kKavraAnimation);
  hammers = throws(true);
  alarm[SETS_OFF] = kSetOff;
  alarm[2] = kFirstBurst;
  alarm[global.apariencia == KAVRA ? 7 : 1] = kJumps;
}

void Hammergrun::step() {
  if (global.apariencia == KAVRA)
    animation_cues({.throwing = trade().throwing[KAVRA],
                    .jumping = trade().jumping_kavra,
                    .lets_go = 17,
                    .takes_off = 7,
                    .airborne = 17,
                    .lands = 18,
                    .let_go = 3,
                    .take_off = 1},
                   vspeed != 0);
  swimming = is_swum(y + kWaterLine, 0);
  if (!paracaidas) {
    if (throughsolid == WALKS)
      pace();
    else
      hspeed = 0;
    if (throughsolid == RISES && vspeed > 0) throughsolid = FALLS;
  }
  slow_down();
  if (throughsolid == WALKS) {
    collide_walls();
    apply_vertical_physics();
    if (gone()) return;
  } else {
    fly();
  }
  look_at_hero();
  if (wings && exists<Pelto>())
    wings_anim += gravity > 0 ? by_style(0.2, 1.5) : by_style(0.12, 1.0);
  if (paracaidas) hang_on_parachute();
  sink();
}

void Hammergrun::apply_vertical_physics() {
  constexpr Fall kAir{.gravity = 0.2, .cap = 4, .ceilings = false},
      kWater{.gravity = 0.02, .cap = 1, .ceilings = false},
      kParachute{.gravity = 0.1, .cap = 0.4, .ceilings = false};
  fall(paracaidas ? kParachute : swimming ? kWater : kAir);
  if (is_lost()) return leave_level();
  ride_platforms();
}

// --- Throwing --------------------------------------------------------------------------------

double Hammergrun::throws(bool first) const {
  if (!trade().many) return chance.whole(1, 2);
  return first ? chance.real(1, 4) : chance.real(3);
}

void Hammergrun::alarm2() {
  const bool kavra = global.apariencia == KAVRA;
  if (kavra && sprite == trade().jumping_kavra) {
    alarm[2] = kWaits;
    return;
  }
  if (hammers > 0) {
    trow = WINDS_UP;
    --hammers;
    stand_still();
    if (kavra) return show(trade().throwing[KAVRA]);
    alarm[3] = kWindUp;
    alarm[2] = trade().next;
  } else {
    trow = NO_THROW;
    hammers = throws(false);
    walk_on();
    alarm[2] = kavra ? 120 : trade().rests;
  }
}

void Hammergrun::alarm3() {
  const Trade& trade = this->trade();
  const bool kavra = global.apariencia == KAVRA;
  if (kavra) trade.sound.restart();
  if (const int way = aim(); way != 0) {
    const double before = exists<Pelto>() ? trade.before * way : std::abs(trade.before);
    Instance& thrown = *world.make(trade.thrown, x + before, y - trade.above);
    thrown.hspeed = trade.speed * way;
    if (auto* hammer = dynamic_cast<Grunhammer*>(&thrown)) hammer->direct = way;
    if (auto* boomerang = dynamic_cast<Boomerang*>(&thrown)) boomerang->parent = *this;
  }
  trow = HAS_THROWN;
  if (!kavra) alarm[6] = kAfterThrow;
}

void Hammergrun::alarm6() {
  trow = NO_THROW;
  walk_on();
}

// --- Jumping ---------------------------------------------------------------------------------

void Hammergrun::alarm1() {
  const bool kavra = global.apariencia == KAVRA;
  if (vspeed != 0) {
    alarm[1] = kJumps;
    return;
  }
  start = y + kCell;
  if (!kavra && hspeed != 0) prev_hspeed = hspeed;
  salto_big = jumps_high();
  vspeed = (salto_big ? kHigh : kLow)[swimming][wings];
  alarm[4] = 1;
  alarm[kavra ? 7 : 1] = kJumps;
}

bool Hammergrun::jumps_high() const {
  const Box body = box();
  const auto block_at = [&](double row) {
    return touching<Blockparent>({body.left, row, body.right, row}) != nullptr;
  };
  if (!block_at(body.bottom + kBlockBelow)) return true;
  if (!less(y + kRoomBelow, world.room_height)) return true;
  if (!block_at(body.top - kBlockAbove)) return false;
  const bool floor_below = std::ranges::any_of(
      kFloorsBelow, [this](double below) { return meeting<Solidtop>(0, below) != nullptr; });
  return !floor_below || chance.pick({true, false});
}

void Hammergrun::fly() {
  const double cap = swimming ? 1 : 4;
  gravity = swimming ? 0.15 : 0.25;
  if (at_least(vspeed, cap)) {
    vspeed = cap;
    gravity = 0;
  }
  if (throughsolid == FALLS && vspeed > 0) land();
}

void Hammergrun::land() {
  const Box body = box();
  const Box feet{body.left, body.bottom - 1, body.right, body.bottom + 1 + vspeed};
  for (KindId family : kFloors)
    if (lands_on(world.touching(family, feet, Exactly::box, this))) return;
}

// Where there is room for him on it, and at the latest where a high jump began.
bool Hammergrun::lands_on(const Instance* floor) {
  if (floor == nullptr || (!salto_big && at_most(floor->y - kCell, start))) return false;
  const bool is_back = salto_big && less(start - kCell - kSunk, floor->y - kCell);
  // A platform has several cells: the one under him counts.
  const Box top = floor->box();
  const double cell = std::min(std::floor((x - top.left) / kCell), top.width() / kCell - 1),
               middle = top.left + kCell * (std::max(cell, 0.0) + 0.5);
  // From whole pixels to whole pixels: rounded, half of one would reach into the floor.
  const double dx = middle - nearest(x), dy = floor->y - kCell - nearest(y);
  const auto in_way = [&](KindId family) {
    return world.meeting(family, *this, dx, dy, Exactly::box) != nullptr;
  };
  if (!is_back && (in_way(::kind<Solid>) || in_way(::kind<Physicssolid>) ||
                   (in_way(::kind<Modelbgo>) && !in_way(::kind<Modelbgo_dec>))))
    return false;
  y = floor->y - kCell;
  ease_out(*this);  // there was room in the middle of it
  vspeed = 0;
  throughsolid = WALKS;
  if (global.apariencia != KAVRA) walk_on();
  return true;
}

// --- Pictures --------------------------------------------------------------------------------

void Hammergrun::alarm7() {
  if (sprite == trade().throwing[KAVRA]) {
    alarm[7] = kWaits;
    return;
  }
  show(trade().jumping_kavra);
  stand_still();
}

void Hammergrun::animation_end() {
  if (global.apariencia != KAVRA) return;
  const bool has_thrown = sprite == trade().throwing[KAVRA];
  if (!has_thrown && sprite != trade().jumping_kavra) return;
  show(trade().walking[KAVRA]);
  if (has_thrown) {
    alarm[2] = kKavraNext;
    alarm[6] = 1;
  } else {
    walk_on();
  }
}

void Hammergrun::end_step() {
  if (global.apariencia == KAVRA) return;
  frame_speed = kAnimation;
  sprite = trade().walking[global.apariencia];
  if (trow != NO_THROW) {
    sprite = trade().throwing[global.apariencia];
    frame = trow - 1;
    frame_speed = 0;
  } else if (gravity > 0 && global.apariencia == PELK) {
    sprite = trade().jumping;
    frame_speed = 0;
  }
}

// --- What ends him ---------------------------------------------------------------------------

const Winged::Gear& Hammergrun::gear() const {
  static const Gear kClassic = small_gear(9, 22), kKavra = small_gear(9, 27);
  return global.apariencia == KAVRA ? kKavra : kClassic;
}

Corpse Hammergrun::corpse() const {
  const bool kavra = global.apariencia == KAVRA;
  return {.sprite = kavra ? trade().walking[KAVRA] : in_style<"gruns_deads">(),
          .frame = double(kavra ? kKavraCorpse : trade().corpse),
          .direct = direct,
          .below = 3};
}

void Hammergrun::removed() {
  if (wings) make<Wings_dead>(x - 9 * direct, y + 9);
}
