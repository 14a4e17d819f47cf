#include "mounts/carried/mechaquelo_held.h"

#include "core/words/styles.h"
#include "enemies/walkers/mechaquelo.h"

namespace {

constexpr int kFlattened = 8, kLies = 240;  // frames
constexpr int kLean = 5, kShakes = 10, kRises = 8;
constexpr int kKavraShakes = 200;
constexpr double kShakePace = 0.3, kRisePace = 0.5;

constexpr Sprite kShaking = spr<"spr_KAVRA_mechaquelo_shake">,
                 kRising = spr<"spr_KAVRA_mechaquelo_wakeup">;

}  // namespace

void Mechaquelo_held::create() {
  Pibbet_hold::create();
  sprite = in_style<"mechaquelo_held">();
  frame_speed = 0;
  alarm[4] = by_style(kFlattened, kLies);
  alarm[5] = 0;
}

void Mechaquelo_held::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, x, y, {.xscale = double(direct)});
}

// In his hands no shake counts, so there it never wakes.
void Mechaquelo_held::alarm4() {
  if (global.apariencia == KAVRA) return shake_in_hand();
  if (frame == 0) {
    frame = 1;
    alarm[4] = kLies;
    return;
  }
  leans_ = !leans_;
  x += leans_ ? 1 : -1;
  shake += leans_;
  alarm[4] = kLean;
  if (leans_ || shake < kShakes) return;
  frame = 0;
  alarm[4] = 0;
  alarm[5] = kRises;
}

void Mechaquelo_held::shake_in_hand() {
  const bool shakes = sprite == kShaking;
  sprite = shakes ? kRising : kShaking;
  frame = 0;
  frame_speed = shakes ? kRisePace : kShakePace;
  if (!shakes) alarm[4] = kKavraShakes;
}

void Mechaquelo_held::animation_end() {
  if (!(sprite == kRising)) return;
  frame = kRising.frames() - 1;
  frame_speed = 0;
  alarm[5] = 1;
}

void Mechaquelo_held::alarm5() {
  if (exists<Player_warp>()) {
    alarm[5] = kLies;
    return;
  }
  make<Mechaquelo>(x, y).direct = direct;
  remove(*this);
}

void Mechaquelo_held::die(Instance&) { fall_to_pieces(*this, direct); }
