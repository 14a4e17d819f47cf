#include "bosses/vorgo_dead.h"

#include <algorithm>

#include "core/parents/surroundings.h"
#include "core/remains/impact.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kAnimation = 0.15, kKavraAnimation = 1;
constexpr int kSplashEvery = 20;  // frames

constexpr double kLaunchGravity = 0.3, kGravity = 0.1, kCap = 3.2;
constexpr double kLiquidGravity = 0.05, kLiquidCap = 0.8;
constexpr double kDive = 20;  // px below the surface that his lower edge is
constexpr double kFloatDepth = 16, kLostDepth = 32, kLostBelowView = 248;

Sprite struggles(Sprite orvo) {
  return by_style(orvo, spr<"spr_TESK_vorgo_dead">, spr<"spr_vorgo_walk">,
                  spr<"spr_KAVRA_vorgo_dead">);
}

}  // namespace

int thud_of_vorgo() { return by_style(90, 120, 120, 90); }

void Vorgo_dead::create() {
  sprite = struggles(spr<"spr_ORVO_vorgo_dead">);
  frame_speed = by_style(kAnimation, kKavraAnimation);
  gravity = kLaunchGravity;
}

void Vorgo_dead::removed() {
  if (global.bg_level != "castle" && global.bg_level != "forest") shake_from_below(thud_of_vorgo());
}

void Vorgo_dead::alarm0() {
  splash(x);
  alarm[0] = kSplashEvery;
}

void Vorgo_dead::step() {
  if (!modo_lava && is_in_lava(*this)) {
    modo_lava = true;
    hspeed = 0;
    alarm[0] = 1;
  }
  swimming = is_swum(bottom(), kDive);
  if (vspeed <= 0) return;
  const bool wades = swimming || modo_lava;
  gravity = wades ? kLiquidGravity : kGravity;
  vspeed = std::min<double>(vspeed, wades ? kLiquidCap : kCap);
  if (wades) sink_with_surface(*this, kFloatDepth);
  if (more(y, world.view().top + kLostBelowView) ||
      (deadly_liquid() && below_surface(y, kLostDepth)))
    remove(*this);
}

void Vorgo_dead::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, x, y, {.xscale = double(direct)});
}

// --- On the castle's bridge ------------------------------------------------------------------

void Vorgo_dead_castle::alarm0() {
  sprite = struggles(spr<"spr_ORVO_vorgo_fire">);
  frame_speed = by_style(kAnimation, kKavraAnimation);
  if (global.apariencia == KAVRA) snd<"snd_KAVRA_vorgo_castle1">.restart();
}

void Vorgo_dead_castle::alarm1() {
  gravity = drop().gravity;
  by_style(snd<"snd_ORVO_vorgo_dead">, snd<"snd_TESK_vorgo_dead">, snd<"snd_vorgo_dead">,
           snd<"snd_KAVRA_vorgo_castle2">)
      .restart();
  if (global.apariencia == KAVRA) snd<"snd_KAVRA_vorgo_dead">.restart();
}

void Vorgo_dead_castle::alarm2() {
  splash(x);
  alarm[2] = kSplashEvery;
}

Enemy_dead_castle::Drop Vorgo_dead_castle::drop() const {
  return {.cap = 3, .lava_cap = 1.5, .lost_depth = kLostDepth, .lost_below_room = kLostBelowView};
}

void Vorgojr_dead_castle::alarm0() {
  Enemy_dead_castle::alarm0();
  sprite = in_style<"vorgojr_walk">();
  frame_speed = by_style(kAnimation, kKavraAnimation);
}
