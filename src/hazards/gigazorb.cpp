#include "hazards/gigazorb.h"

#include <algorithm>
#include <cmath>

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kSpeed = 1, kSlowSpeed = 0.6;
constexpr int kFirstPuff = 15, kPuffs = 20;  // frames
constexpr double kTail = 32, kHalfPuff = 8;  // px from its middle

}  // namespace

// Of Kavra's picture; elsewhere a bright and a dark one.
int gigazorb_frame() {
  if (global.apariencia != KAVRA) return is_sunless();
  static constexpr struct {
    Theme theme;
    int frame;
  } kFrames[] = {{"airship", 6}, {"sky", 6},    {"desert", 5},     {"forest", 4},
                 {"ghost", 3},   {"castle", 2}, {"underground", 1}};
  for (const auto& [theme, frame] : kFrames)
    if (global.bg_level == theme) return frame;
  return global.modo_noche;
}

void Gigazorb::create() {
  hardness = INVULNERABLE;
  edible = 2;
  sprite = in_style<"gigazorb">();
  frame = gigazorb_frame();
  frame_speed = 0;
  alarm[10] = 1;
  if (global.apariencia == TESK || global.apariencia == PELK) alarm[1] = kFirstPuff;
}

void Gigazorb::alarm10() {
  direct_t = std::clamp<int>(direct_t, LEFT, UP);
  set_motion(slow_theme() ? kSlowSpeed : kSpeed, heading());
}

void Gigazorb::step() {
  Bullet::step();
  const bool upright = std::abs(vspeed) > std::abs(hspeed);
  mask = upright ? spr<"spr_gigazorb_mask_upright"> : Sprite();
}

void Gigazorb::alarm1() {
  const double across = sign(hspeed), down = sign(vspeed);
  make_puff(x - kTail * across - kHalfPuff * std::abs(down),
            y - kTail * down - kHalfPuff * std::abs(across), spr<"spr_smokespin">)
      .depth = 0;
  alarm[1] = kPuffs;
}

// Its picture looks left. It never flies on its back.
Look Gigazorb::pose() const {
  return {.yscale = direct_t >= RIGHT ? -1.0 : 1.0, .angle = heading() - 180};
}

void Gigazorb::draw(Canvas& canvas) {
  draw_smoke(canvas, spr<"spr_KAVRA_smoke_bz">, y, pose());
  canvas.sprite(sprite, frame, x, y, pose());
}

void Gigazorb::lay_out(Enemy_dead& corpse) const {
  corpse.sprite = sprite;
  corpse.frame = frame;
  corpse.angle = pose().angle;
  corpse.direct_y = pose().yscale < 0 ? -1 : 1;
}

// --- The red one -----------------------------------------------------------------------------

void Zorbgiga_red::create() {
  Gigazorb::create();
  sprite = spr<"spr_zorbgiga_red">;
  frame = global.apariencia;
  alarm[1] = 0;
}

void Zorbgiga_red::step() {
  Gigazorb::step();
  hunt();
}

// It faces right. What begins to the left would end up on its back.
Sprite Zorbgiga_red::look() const {
  return direct_t <= DOWN ? spr<"spr_zorbgiga_red_i"> : spr<"spr_zorbgiga_red">;
}

double Zorbgiga_red::turned() const { return alarm[10] > 0 ? heading() : direction(); }

void Zorbgiga_red::draw(Canvas& canvas) {
  draw_smoke(canvas, spr<"spr_KAVRA_smoke_bz">, y, {.xscale = -1, .angle = turned()});
  canvas.sprite(look(), frame, nearest(x), nearest(y), {.angle = turned()});
}

void Zorbgiga_red::lay_out(Enemy_dead& corpse) const {
  corpse.sprite = look();
  corpse.frame = frame;
  corpse.angle = turned();
}
