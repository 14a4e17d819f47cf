#include "items/pickups/suit.h"

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"

namespace {

constexpr double kHenPace = 1, kHenFastest = 1.1, kHenHop = -3, kHeadRoom = 16;
constexpr double kSlowPace = 0.5;
constexpr double kWaddle = 0.2, kWaddleAnimation = 0.5;
constexpr double kRoll = 0.5, kTurn = 5;  // px, and degrees, a frame
constexpr double kGlint = 0.15, kFriction = 0.2;
constexpr int kGlintPause = 60;

}  // namespace

// --- The hen ---------------------------------------------------------------------------------

void Hen_mushroom::create() {
  Powerupparent::create();
  sprite = spr<"spr_ORVO_hen_mushroom">;
  frame_speed = 0;
}

void Hen_mushroom::alarm10() {
  if (wings || paracaidas) return Powerupparent::alarm10();
  hspeed = own_way() * (swimming ? kSlowPace : kHenPace);
}

void Hen_mushroom::step() {
  Powerupparent::step();
  if (!gone()) slow_down(floating_theme() ? kHenPace : kHenFastest);
}

void Hen_mushroom::touch_block(Blockparent& block) {
  if (wings || !is_lifted_by(block) || meeting<Solid>(0, -kHeadRoom)) return;
  hop_off(block, families<>);
  vspeed = kHenHop;
}

// --- The plate -------------------------------------------------------------------------------

void Penguin_suit::create() {
  Powerupparent::create();
  sprite = spr<"spr_KAVRA_penguin_suit">;
  frame_speed = kWaddleAnimation;
}

void Penguin_suit::alarm10() {
  bool walks = !wings && !paracaidas;
  frame_speed = walks ? kWaddleAnimation : 0;
  if (walks)
    hspeed = own_way() * kWaddle;
  else
    Powerupparent::alarm10();
}

// --- The towel -------------------------------------------------------------------------------

void Superarcon::create() {
  Powerupparent::create();
  sprite = spr<"spr_KAVRA_superacorn">;
  frame_speed = 0;
}

void Superarcon::alarm10() {
  if (wings || paracaidas) return Powerupparent::alarm10();
  hspeed = own_way() * kRoll;
}

void Superarcon::step() {
  Powerupparent::step();
  if (!wings) rotacion -= kTurn * sign(hspeed);
}

void Superarcon::draw(Canvas& canvas) {
  draw_flight(canvas);
  canvas.sprite(spr<"spr_KAVRA_superacorn2">, 0, nearest(x) + 8, y + 8, {.angle = rotacion});
}

// --- The costume -----------------------------------------------------------------------------

void Kest::create() {
  Powerupparent::create();
  sprite = spr<"spr_ORVO_kest">;
  frame_speed = kGlint;
}

void Kest::animation_end() {
  frame = frame_speed = 0;
  alarm[0] = kGlintPause;
}

void Kest::alarm0() { frame_speed = kGlint; }

void Kest::step() {
  Powerupparent::step();
  stop_by(kFriction);
}

void Kest::transform() {
  Powerupparent::transform();
  if (auto* hero = first<Hero>()) put_on_costume(*hero);
}
