#include "level/gadgets/icicle.h"

#include <algorithm>
#include <cmath>

#include "core/parents/surroundings.h"
#include "core/remains/shard.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "items/effects/effects.h"

namespace {

constexpr double kNear = 48, kClose = 32, kUnder = 176;  // px from him to the hero
constexpr double kFeet = 5;                              // px of its top that they may be in
constexpr int kFallsAfter = 60, kBackAfter = 180, kDripsEvery = 120;
constexpr double kGravity = 0.15, kFastest = 2, kFastestInWater = 1, kDiveDepth = 16;
constexpr double kMostTurn = 5;  // degrees
constexpr double kSeed = 0.2, kGrowth = 0.05;
constexpr double kBelowRoom = 64;
constexpr double kHalf = 8;

struct Piece {
  double dx, dy, direction;
};
constexpr Piece kPieces[] = {{-4, 4, 30}, {4, 4, 150}, {-4, 12, 45}, {4, 12, 135}};
constexpr double kPieceSpeed = 5;

Sound sound_fall() {
  return by_style(snd<"snd_TESK_estalactita_fall">, snd<"snd_TESK_estalactita_fall">,
                  snd<"snd_estalactita_fall">, snd<"snd_KAVRA_estalactita_fall">);
}
Sound sound_break() {
  return by_style(snd<"snd_TESK_estalactita_break">, snd<"snd_TESK_estalactita_break">,
                  snd<"snd_estalactita_break">, snd<"snd_KAVRA_estalactita_break">);
}

}  // namespace

Sprite Icicle::look() const { return spr<"spr_icicle">; }
Sprite Icicle2::look() const { return spr<"spr_icicle2">; }
Sprite Mini_icicle::look() const { return spr<"spr_mini_icicle">; }
Sprite Mini_icicle2::look() const { return spr<"spr_mini_icicle2">; }

void Icicle::create() {
  sprite = look();
  frame = global.apariencia;
  frame_speed = 0;
  alarm[2] = kDripsEvery;
  mytop_.make(*this, x - kHalf, y, 1);
}

void Icicle::removed() { mytop_.remove(); }

void Icicle::alarm2() {
  make<Gotas>(x - 2, bottom());
  alarm[2] = kDripsEvery;
}

void Icicle::step() {
  if (delio) return;
  const auto* hero = first<Hero>();
  if (hero != nullptr && !caer) watch(*hero);
  vspeed = std::min(vspeed.get(), is_slowed(y, kDiveDepth) ? kFastestInWater : kFastest);
  if (rot_) shake();
  if (crecer) {
    xscale = yscale = std::min(xscale + kGrowth, 1.0);
    crecer = less(xscale, 1);
  }
  if (top() > world.room_height + kBelowRoom) vanish();
}

void Icicle::end_step() { mytop_.follow(x - kHalf, y); }

// --- It falls --------------------------------------------------------------------------------

void Icicle::watch(const Hero& hero) {
  const bool stands = hero.state < Hero::AIRBORNE && less(hero.bottom(), yprevious + kFeet) &&
                      hero.box().touches({left(), top() - kFeet, right(), top() + kFeet - 1});
  const bool above = less(y, hero.y) && more(y, hero.y - kUnder);
  const double beside = std::abs(hero.x - x);
  rot_ = stands || (above && less(beside, kNear));
  if (!rot_) {
    rotacion = 0;
    up_ = false;
  }
  if (!stands && !(above && less(beside, kClose))) return;
  caer = true;
  alarm[0] = kFallsAfter;
}

void Icicle::shake() {
  rotacion += up_ ? 1 : -1;
  if (std::abs(rotacion) >= kMostTurn) up_ = rotacion < 0;
}

void Icicle::alarm0() {
  sound_fall().restart();
  gravity = kGravity;
  rot_ = false;
  rotacion = 0;
}

void Icicle::contacts(Contacts<Icicle> on) {
  on.touch<Helmet>(&Icicle::land);
  on.touch<Physicssolid>(&Icicle::land);
  on.touch<Solidtop>(&Icicle::land);
  on.touch<Bullezorb_base>(&Icicle::land);
  on.touch<Pelto>(&Icicle::touch_hero);
}

void Icicle::land(Instance& floor) {
  if (vspeed > 0 && gravity > 0 && !mytop_.is(floor)) break_apart();
}

void Icicle::touch_hero(Hero& hero) {
  const bool on_top = comes_from_above(hero, *this, kFeet) && hero.vspeed >= 0;
  if (delio || crecer || on_top || hero.invincible != Hero::VULNERABLE) return;
  hero.take_hit();
  if (breaks_on_him()) break_apart();
}

void Icicle::break_apart() {
  sound_break().restart();
  for (int i = 0; i < shards(); ++i) {
    const auto& [dx, dy, direction] = kPieces[i];
    auto& piece = make<Shard>(x + dx, y + dy);
    piece.sprite = spr<"spr_icicle_break">;
    piece.frame = global.apariencia;
    piece.dir = dx < 0;
    piece.direct = dx < 0 ? -1 : 1;
    piece.set_motion(kPieceSpeed, direction);
  }
  vanish();
}

// --- And is back -----------------------------------------------------------------------------

void Icicle::vanish() {
  delio = stays_awake = true;
  mytop_.remove();  // what stands on it falls
  y = world.room_height + kBelowRoom;
  vspeed = gravity = 0;
  alarm[0] = alarm[2] = 0;
  alarm[1] = kBackAfter;
}

void Icicle::alarm1() {
  auto& next = static_cast<Icicle&>(*world.make(kind(), xstart, ystart));
  next.xscale = next.yscale = kSeed;
  next.crecer = true;
  remove(*this);
}

void Icicle::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, x, y, {.xscale = xscale, .yscale = yscale, .angle = rotacion});
}
