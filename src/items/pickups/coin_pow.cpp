/*
 * Two coins that obey physics and can be taken for a limited time. Coin_pow falls, bounces, slides
 * and sinks in deadly liquid; it flickers near its end, and its age is measured by global.ms.
 * Multiveggiecoin jumps up lightly, stops where it lands, and blinks before it vanishes in a puff.
 * In both, step() runs Physicsparent::step() first and must stop if that has removed the coin.
 */
#include "items/pickups/coin_pow.h"

#include <algorithm>
#include <cmath>

#include "core/level/levelmanager.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemyparent_lava.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "items/blocks/theme_looks.h"
#include "items/pickups/coin.h"

namespace {

constexpr double kAnimation = 0.15;
constexpr int kFlickersAt = 480, kFlickerEvery = 5, kLife = 600;
// 600 frames at 60 a second make 10000 ms.
constexpr double kLifeMs = kLife * 1000.0 / 60;
constexpr double kMostFall = 4;
constexpr double kSlide = 1, kFriction = 0.1;
constexpr double kMiddle = 8, kLavaDepth = -12;  // of the coin that sinks; from the surface
constexpr double kSplashDepth = -12;

// Must hold each picture that coin_sprite() can return for a plain coin; be_taken() would pay type
// for one left out.
constexpr Sprite kPlain[] = {
    spr<"spr_coin">,           spr<"spr_TESK_coin">, spr<"spr_TESK_coin_night">,
    spr<"spr_TESK_coin_dark">, spr<"spr_ORVO_coin">, spr<"spr_ORVO_coin_night">,
    spr<"spr_ORVO_coin_dark">, spr<"spr_KAVRA_coin">};

constexpr double kJump = -4, kLightGravity = 0.125;
constexpr int kShownFrames = 100, kBlink = 4, kShortLife = 180;
constexpr double kFaint = 0.6;

}  // namespace

void Coin_pow::create() {
  sprite = coin_sprite();
  frame_speed = kAnimation;
  alarm[0] = kFlickersAt;
  alarm[1] = kLife;
  made_ = global.ms;
  // Each new coin clears away sleeping ones whose time is up. The age comes from the clock, so it
  // can be told without the sleeping coin running its own step.
  each<Coin_pow>(
      [](Coin_pow& other) {
        if (other.asleep() && other.has_run_out()) remove(other);
      },
      true);
}

bool Coin_pow::has_run_out() const { return more(global.ms - made_, kLifeMs); }

void Coin_pow::alarm0() {
  // Switches between 1 and 0 every 5 frames, from frame 480 on.
  alpha = 1 - alpha;
  alarm[0] = kFlickerEvery;
}

void Coin_pow::draw(Canvas& canvas) {
  canvas.sprite(sprite, shared_frame(*this), nearest(x), y, {.alpha = alpha});
}

void Coin_pow::step() {
  if (has_run_out()) return remove(*this);
  Physicsparent::step();
  if (gone()) return;
  if (deadly_liquid() && liquid() &&
      !above_surface(y + kMiddle, global.bg_level == "castle" ? -kLavaDepth : 0))
    return sink();
  const bool on_floor = gravity == 0;  // also where it bounces up again
  // Slows the slide to about 1 and no further: from 1.5 it takes some five frames, then the coin
  // glides on at that speed.
  if (on_floor && std::abs(hspeed) > kSlide) hspeed = approach(hspeed, 0, kFriction);
}

void Coin_pow::apply_vertical_physics() {
  constexpr Fall kAir{0.2, 4}, kWater{0.02, 1};
  // Taken before fall(), which may change vspeed on landing; the bounce needs the speed of the
  // impact. A landing at 4 goes up again at 2, and bounces limits how often.
  const double fell = std::min<double>(vspeed, kMostFall);
  fall(swimming ? kWater : kAir);
  if (fell > 0 && stands() && bounces > 0) {
    --bounces;
    vspeed = -fell / 2;
  }
  if (is_lost()) return leave_level();
  ride_platforms();
}

void Coin_pow::sink() {
  const bool lava = global.bg_level == "castle";
  const double aside = lava ? 0 : kMiddle;
  if (global.apariencia != ORVO) {
    // The empty first entry is never shown, as ORVO is ruled out above.
    const Sprite red = by_style<Sprite>({}, spr<"spr_TESK_splash_lava">, spr<"spr_splash_lava">,
                                        spr<"spr_KAVRA_smoke">);
    const Sprite purple = by_style<Sprite>({}, spr<"spr_TESK_splash_lava_purple">,
                                           spr<"spr_splash_lava_purple">, spr<"spr_KAVRA_smoke">);
    make_puff(x + aside, y - kMiddle, lava ? red : purple).depth = kSplashDepth;
  }
  auto& body = make<Enemyparent_lava>(x + aside, y);
  body.sprite = sprite;
  body.frame_speed = kAnimation;
  remove(*this);
}

void Coin_pow::contacts(Contacts<Coin_pow> on) { on.touch<Pelto>(&Coin_pow::be_taken); }

void Coin_pow::be_taken(Hero&) {
  // The picture decides the value: a plain one pays 1, any other pays type. Whoever turns this
  // into a big coin must therefore set both the sprite and type.
  if (shows_one_of(*this, kPlain)) {
    sound_coin().restart();
    global.coins += 1;
  } else {
    big_coin_sound();
    global.coins += type;
  }
  award_hero(x, y, 0);
  if (global.apariencia != ORVO) make_kind<Sparkles_coin>(x, y);
  remove(*this);
}

// --- The light one ---------------------------------------------------------------------------

void Multiveggiecoin::create() {
  sprite = coin_sprite();
  frame_speed = kAnimation;
  vspeed = kJump;
  alarm[0] = kShownFrames;
  alarm[2] = kShortLife;
}

void Multiveggiecoin::alarm0() {
  // count is the number of blinks left, each 4 frames faint and 4 full. With 3 the coin blinks for
  // 24 frames before the puff.
  if (count == 0) {
    make_puff(x, y);
    return remove(*this);
  }
  --count;
  alpha = kFaint;
  alarm[1] = kBlink;
}

void Multiveggiecoin::alarm1() {
  alpha = 1;
  alarm[0] = kBlink;
}

void Multiveggiecoin::step() {
  Physicsparent::step();
  if (gone()) return;
  if (stands())
    hspeed = 0;
  else
    gravity = kLightGravity;
}

void Multiveggiecoin::contacts(Contacts<Multiveggiecoin> on) {
  on.touch<Pelto>(&Multiveggiecoin::be_taken);
}

void Multiveggiecoin::be_taken(Hero&) {
  // Cannot be taken while it rises, so a hero standing where it appears has to wait until it
  // turns.
  if (vspeed < 0) return;
  snd<"snd_coin">.play();
  global.coins += 1;
  award_hero(x, y, 0);
  make_kind<Sparkletrail>(x + kMiddle, y - kMiddle);
  remove(*this);
}
