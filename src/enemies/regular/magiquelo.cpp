#include "enemies/regular/magiquelo.h"

#include <cmath>

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/rooms.h"
#include "core/words/solids.h"
#include "core/words/styles.h"
#include "enemies/regular/magic.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr int kHidden = 160, kCasts = 75, kKavraRaises = 50, kStays = 70;  // frames
constexpr double kPuffing = 0.4, kStanding = 0.09, kKavraStanding = 0.5;
constexpr double kCastFrame = 9;  // of Kavra's attack
constexpr double kMargin = 16;
constexpr double kHand = 14, kHandBelow = 5;

// In the room, and so in reach.
const Hero* hero_in_range() {
  const auto* hero = first<Hero>();
  return hero != nullptr && more(hero->x, 0) && less(hero->x, world.room_width) ? hero : nullptr;
}

double any_cell(double from, double to) {
  return std::floor(chance.real(from + kMargin, to - kMargin) / kCell) * kCell;
}

}  // namespace

void Magiquelo::create() {
  hardness = HARD;
  edible = 2;
  sprite = in_style<"magiquelo">();
  frame_speed = by_style(0.0, kKavraStanding);
}

void Magiquelo::show(Sprite look, double speed) {
  sprite = look;
  frame = 0;
  frame_speed = speed;
}

void Magiquelo::step() {
  direct = side_of_hero(*this);
  if (ready == PRESENT && hero_in_range() != nullptr) {
    if (global.apariencia == KAVRA && !::outside_view(*this))
      snd<"snd_KAVRA_zoruk_disappear">.restart();
    vanish();
  } else if (ready == ARRIVES) {
    appear();
  }
  if (ready == BUSY) apply_vertical_physics();
  if (gone() || sprite != spr<"spr_KAVRA_magiquelo_attack">) return;
  if (at_least(frame, kCastFrame) && less(frame, kCastFrame + kKavraStanding)) alarm[0] = 1;
}

// --- Coming and going ------------------------------------------------------------------------

void Magiquelo::puff_behind() {
  auto& puff = make_puff(x, y, spr<"spr_magiquelo_effect">);
  puff.frame_speed = kPuffing;
  puff.depth = depth + 1;
}

void Magiquelo::vanish() {
  show(in_style<"magiquelo_disappear">(), kPuffing);
  puff_behind();
  hardness = GHOSTLY;
  stomp = NO_CONTACT;
  ready = BUSY;
}

// It hangs there while she is away, however long she looks for a place.
void Magiquelo::leave_hat() {
  constexpr double kLongest = 2 * kHidden;
  const Sprite hat = in_style<"magiquelo_left">();
  Instance& left = make_puff(x, y, hat);
  left.frame_speed = hat.frames() / kLongest;
  left.depth = depth + 1;
  hat_ = left;
}

void Magiquelo::stand() { show(in_style<"magiquelo">(), by_style(kStanding, kKavraStanding)); }

void Magiquelo::animation_end() {
  if (sprite == in_style<"magiquelo_disappear">()) {
    visible = false;
    leave_hat();
    show(in_style<"magiquelo">(), by_style(0.0, kKavraStanding));
    alarm[2] = kHidden;
  } else if (sprite == in_style<"magiquelo_appear">()) {
    if (meeting<Hero>(0, 0)) return vanish();
    stand();
    hardness = SOFT;
    stomp = STOMPABLE;
    alarm[global.apariencia == KAVRA ? 3 : 0] = by_style(kCasts, kKavraRaises);
  } else if (sprite == spr<"spr_KAVRA_magiquelo_attack">) {
    stand();
    if (alarm[1] < 0) alarm[1] = kStays;  // she has not cast
  }
}

void Magiquelo::alarm2() {
  if (hero_in_range() != nullptr && finds_place())
    ready = ARRIVES;
  else
    alarm[2] = 1;
}

// A free cell on a floor. Where there is none she stays: down in lava she would be lost.
bool Magiquelo::finds_place() {
  const Box view = world.view();
  const double xbefore = x, ybefore = y;
  x = any_cell(view.left, view.left + World::kViewWidth) + kCell / 2;
  y = any_cell(view.top, view.top + World::kViewHeight);
  const auto* floor = touching<Solidtop>({x, bottom(), x, bottom() + 2});
  const bool free = floor != nullptr && !meeting<Solid>(0, 0) &&
                    !world.meeting(::kind<Modelbgo>, *this, 0, 0, Exactly::box);
  if (free) y = floor->top() - kCell;
  if (free && !is_lost()) return true;
  x = xbefore;
  y = ybefore;
  return false;
}

void Magiquelo::appear() {
  if (global.apariencia == KAVRA && !::outside_view(*this)) snd<"snd_KAVRA_zoruk_appear">.restart();
  visible = true;
  remove(hat_);
  show(in_style<"magiquelo_appear">(), kPuffing);
  puff_behind();
  ready = BUSY;
}

// --- Her spell -------------------------------------------------------------------------------

void Magiquelo::alarm3() {
  sprite = spr<"spr_KAVRA_magiquelo_attack">;
  frame_speed = kKavraStanding;
}

void Magiquelo::alarm0() {
  if (!::outside_view(*this)) {
    by_style(snd<"snd_TESK_magicbean">, snd<"snd_TESK_magicbean">, snd<"snd_magicbean">,
             snd<"snd_KAVRA_magic">)
        .restart();
    make<Magic>(x + kHand * direct, y + kHandBelow);
  }
  if (global.apariencia != KAVRA) frame_speed = kStanding;
  alarm[1] = kStays;
}

void Magiquelo::die(Instance& hitter) {
  leave_corpse(*this, hitter, sheet_corpse(spr<"spr_magiquelo_deads">, direct, 3));
  remove(*this);
}
