#include "enemies/regular/soplon.h"

#include <cmath>

#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "enemies/regular/soplon_fog.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"

namespace {

constexpr int kBlows = 200, kCycle = 600, kEvery = 2;  // frames
constexpr int kThickFog = 800;                         // puffs: from there on each waits longer
constexpr double kBob = 2, kBobbing = 0.04375;         // px; radians a frame
constexpr double kMouth = 9, kKavraMouth = 10;         // px below its place
constexpr double kSlowPuff = 1, kFastPuff = 1.5, kSpread = 15;
constexpr double kAnimation = 0.5, kIdleAnimation = 0.25;
constexpr double kBreathDrawn = 30.5;  // the frame of Kavra's wind-up in which it blows

constexpr int kLastPuffs = 2;
constexpr double kSlowest = 0.25, kLastPuffScale = 0.5;

}  // namespace

void Soplon::create() {
  hardness = HARD;
  sprite = in_style<"soplon">();
  frame_speed = by_style(0.0, kIdleAnimation);
}

void Soplon::step() {
  if (dead) return;
  if (global.apariencia != KAVRA) bob();
  if (sprite == in_style<"soplon_mist">()) blow();
  direct = side_of_hero(*this);

  if (blowtime > kBlows) {
    sprite = in_style<"soplon">();
    frame_speed = by_style(0.0, kIdleAnimation);
  } else if (global.apariencia == KAVRA) {
    breathe_out();
  } else {
    sprite = in_style<"soplon_mist">();
    frame_speed = by_style(0.0, 0.0, 0.15, 0.0);
  }
  if (--blowtime < 0) blowtime = kCycle;
}

void Soplon::bob() {
  y = ystart + kBob * std::sin(timer * kBobbing);
  ++timer;
}

void Soplon::blow() {
  if (csoplon-- > 1) return;
  csoplon = kEvery * (1 + count<Soplon_fog>() / kThickFog);
  make<Soplon_fog>(x, y + by_style(kMouth, kKavraMouth))
      .set_motion(chance.real(kSlowPuff, kFastPuff),
                  (direct > 0 ? 0 : 180) + chance.real(-kSpread, kSpread));
}

void Soplon::breathe_out() {
  const Sprite blowing = in_style<"soplon_mist">(), drawing = spr<"spr_KAVRA_soplon_breath">;
  frame_speed = kAnimation;
  if (sprite == blowing) return;
  if (sprite != drawing) {
    sprite = drawing;
    frame = 0;
  } else if (at_least(frame, kBreathDrawn)) {
    sprite = blowing;
    frame = 0;
    snd<"snd_KAVRA_soplon_blow">.play(*this);
  }
}

// --- What ends it ----------------------------------------------------------------------------

// Kavra: it takes its time to break up, and yet pays once for every blow. So most blows pass
// through it then; who stays in it all the same ends it at once, and so does the ice that bursts
// around it.
void Soplon::die(Instance& hitter) {
  const bool stays = hitter.is<Invincibility>() || hitter.is<Pelto>();
  if (global.apariencia == KAVRA && (stays || !visible)) return vanish();
  break_up();
}

void Soplon::touch_block(Blockparent& block) {
  if (!dead) Enemyparent::touch_block(block);
}

void Soplon::break_up() {
  if (global.apariencia == KAVRA) {
    if (dead) return vanish();
    dead = true;
    hardness = UNTOUCHABLE;
    sprite = spr<"spr_KAVRA_soplon_dead">;
    frame = 0;
    frame_speed = kAnimation;
    return;
  }
  for (int puff = 0; puff < kLastPuffs; ++puff) {
    auto& fog = make<Soplon_fog>(x, y);
    fog.set_motion(chance.real(kSlowest, 2 * kSlowest), chance.real(360));
    fog.scale = kLastPuffScale;
  }
  remove(*this);
}

void Soplon::animation_end() {
  if (dead) vanish();
}

void Soplon::vanish() {
  snd<"snd_KAVRA_soplon_dead">.restart();
  make_puff(x, y + 8, spr<"spr_KAVRA_soplon_smoke">);
  remove(*this);
}

void Soplon::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), nearest(y), {.xscale = double(direct)});
}
