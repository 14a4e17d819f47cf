#include "hazards/cumbel.h"

#include <algorithm>
#include <cmath>

#include "core/level/levelmanager.h"
#include "core/parents/flight.h"
#include "core/parents/litter.h"
#include "core/parents/powerupparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/contents.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kLeash = 64;  // px beside the view
constexpr double kBand = 32;   // px from the view's middle where it turns
constexpr double kPull = 0.0375, kWingedPull = 0.0875, kFastest = 2;
constexpr double kRise = 12, kBobPace = 0.06375;

constexpr int kEvery = 180;  // frames
constexpr double kPelkThrow = 0.15;
constexpr double kHand = 8;  // px over its place
constexpr double kThrowUp = 3.5, kThrowUpInWater = 1, kThrowOn = 1.4;
constexpr int kPoisonSetsOff = 4;

constexpr double kSwimsFrom = 20, kDiveDepth = 4;
constexpr double kCloudPace = 0.125;

// They keep the speed that they were thrown with.
constexpr auto kStrolls = families<Gillig, Mushroom, Oneup, Star, Hen_mushroom, Megamushroom>;

double body_pace() { return by_style(0.0, 0.1, 0.1, 0.5); }

}  // namespace

void Cumbel::create() {
  sprite = in_style<"cumbel">();
  frame_speed = body_pace();
  edible = 2;
}

void Cumbel::step() {
  swimming = is_swum(y, kDiveDepth) || below_surface(y, -kSwimsFrom);
  cloud_index_ += kCloudPace;
  wings_index_ += by_style(0.12, 0.8);
  const Box view = world.view();
  const double first = view.left - kLeash, last = view.right + kLeash;
  if (!stays_awake) {  // it has not joined the view yet
    if (!more(x, first) || !less(x, last)) return;
    stays_awake = true;
    alarm[WINDS_UP] = kEvery;
  }
  if (const auto* hero = world.first(::kind<Pelto>)) {
    const double aside = x - view.xcentre();
    if (at_least(std::abs(aside), kBand)) dir_ = aside > 0 ? 1 : -1;
    direct = more(x, hero->x) ? -1 : 1;
    if (wings) y = ystart + kRise * std::sin(kBobPace * timer_++);
  }
  hspeed = approach(hspeed, -dir_ * kFastest, wings ? kWingedPull : kPull);
  x = std::clamp<double>(x, first, last);
}

void Cumbel::draw(Canvas& canvas) {
  if (wings)
    for (int side : {1, -1})
      draw_enemy_wings(canvas, in_style<"wings_enemigos">(), wings_index_, x - 13 * side,
                       nearest(y) - 26, side);
  canvas.sprite(sprite, frame, nearest(x), nearest(y), {.xscale = double(direct)});
  canvas.sprite(in_style<"cloud_cumbel">(), cloud_index_, nearest(x), nearest(y));
}

// --- It throws -------------------------------------------------------------------------------

bool Cumbel::waits() {
  std::erase_if(thrown_, [](const Ref<>& one) { return one.even_asleep() == nullptr; });
  return thrown_by(*this) + std::ssize(thrown_) >= kMostLitter;
}

void Cumbel::alarm0() {
  if (waits()) {
    alarm[WINDS_UP] = kEvery;
    return;
  }
  if (global.apariencia == ORVO) {
    frame = 1;
  } else {
    sprite = by_style<Sprite>({}, spr<"spr_TESK_cumbel_throw">, spr<"spr_cumbel_throw">,
                              spr<"spr_KAVRA_cumbel_throw">);
    frame = 0;
  }
  alarm[THROWS] = by_style(30, 10);
}

void Cumbel::alarm1() {
  if (global.apariencia == PELK) frame_speed = kPelkThrow;
  if (global.apariencia == KAVRA) frame_speed = body_pace();
  alarm[RECOVERS] = by_style(10, 10, 1, 10);
  Instance* thrown = make_thrown();
  if (thrown == nullptr) return;
  thrown->x += x - thrown->box().xcentre() - 0.5;  // items have their place at their corner
  if (thrown->meeting<Solid>(0, 0)) return world.drop(*thrown);
  if (auto* spiny = dynamic_cast<Litter*>(thrown))
    spiny->thrower = *this;
  else
    thrown_.emplace_back(*thrown);
  const bool empty_shell = thrown->is<Shell_empty>() || thrown->is<Spiny_empty>();
  thrown->hspeed = (std::abs(hspeed) + (empty_shell ? 0 : kThrowOn)) * direct;
  thrown->vspeed = swimming && sprout != NO_CONTENT ? -kThrowUpInWater : -kThrowUp;
  if (is_of_any(*thrown, kStrolls)) thrown->alarm[Powerupparent::SETS_OFF] = 0;
  if (thrown->is<Oneup>()) thrown->alarm[Powerupparent::CHASES] = kPoisonSetsOff;
  if (thrown->is<Enemyparent>()) static_cast<Enemyparent*>(thrown)->direct = direct;
}

Instance* Cumbel::make_thrown() const {
  const double hand = y - kHand;
  if (sprout == NO_CONTENT) return make_kind<Spiny_thrown>(x, hand);
  if (sprout == COIN) return make_kind<Coin_pow>(x, hand);
  return constant_make_object(x, hand, sprout);
}

void Cumbel::alarm2() {
  if (global.apariencia == ORVO) frame = 0;
  alarm[WINDS_UP] = kEvery;
}

void Cumbel::animation_end() {
  if (sprite == in_style<"cumbel">()) return;
  if (global.apariencia == KAVRA && alarm[THROWS] > 0) {  // its arm is up
    frame = sprite->frames() - 1;
    frame_speed = 0;
    return;
  }
  sprite = in_style<"cumbel">();
  frame_speed = body_pace();
}

// --- What ends it ----------------------------------------------------------------------------

void Cumbel::stomped(Instance& hitter) {
  if (!wings) return die(hitter);
  drop_wings(x, y);
  wings = false;
}

void Cumbel::die(Instance& hitter) {
  leave_corpse(*this, hitter, sheet_corpse(spr<"spr_cumbel_deads">, direct, 3));
  remove(*this);
}

void Cumbel::removed() {
  if (wings) drop_wings(x, y);
  if (playing_level()) make_kind<Cloud_cumbel>(x, y);
}
