#include "hazards/bulletzorb.h"

#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr int kClear = 15;  // frames
constexpr double kBehind = 10, kInFront = -8;
constexpr double kAnimation = 0.15;  // Kavra
constexpr int kFirstPuff = 10, kPuffs = 30;
constexpr double kPuffLeft = -20, kPuffRight = 4;  // px, behind it
constexpr double kMiddle = 8;
constexpr int kHunts = 10;

void load(Bullet& bullet) {
  bullet.hardness = HARD;
  bullet.frame_speed = by_style(0.0, kAnimation);
  bullet.depth = kBehind;
  bullet.alarm[Bullet::LEAVES_BLASTER] = kClear;
}

}  // namespace

// --- The plain one ---------------------------------------------------------------------------

void Bulletzorb::create() {
  load(*this);
  sprite = in_style<"bulletzorb">();
  frame = global.apariencia != KAVRA && is_sunless();
  if (global.apariencia == TESK || global.apariencia == PELK) alarm[1] = kFirstPuff;
}

void Bulletzorb::alarm0() { depth = kInFront; }

void Bulletzorb::alarm1() {
  make_puff(x + (direct > 0 ? kPuffLeft : kPuffRight), y, spr<"spr_smoke_bulletzorb">);
  alarm[1] = kPuffs;
}

void Bulletzorb::draw(Canvas& canvas) {
  const Look look{.xscale = double(direct)};
  draw_smoke(canvas, spr<"spr_KAVRA_bullet_smoke">, y + kMiddle, look);
  canvas.sprite(sprite, frame, nearest(x), y, look);
}

void Bulletzorb::lay_out(Enemy_dead& corpse) const {
  corpse.sprite = sprite;
  corpse.frame = frame;
  corpse.direct = direct;
}

void Bulletzorb::die(Instance& hitter) {
  auto& corpse = leave_corpse(*this, hitter, x, y + kMiddle);
  lay_out(corpse);
  corpse.sprite = by_style(spr<"spr_ORVO_bulletzorb_deads">, spr<"spr_TESK_bulletzorb_deads">,
                           spr<"spr_zorb_deads">, spr<"spr_KAVRA_bulletzorb_deads">);
  corpse.frame = is_sunless();
  remove(*this);
}

// --- The red one -----------------------------------------------------------------------------

void Bulletbull_red::create() {
  load(*this);
  launch(0);
  alarm[1] = kHunts;
}

void Bulletbull_red::launch(double speed) {
  hspeed = speed;
  direct = speed < 0 ? -1 : 1;
  const bool left = direct < 0;
  sprite = by_style(
      spr<"spr_ORVO_bulletzorb_red">, spr<"spr_TESK_bulletzorb_red">, spr<"spr_bulletzorb_red">,
      left ? spr<"spr_KAVRA_bulletzorb_red_left"> : spr<"spr_KAVRA_bulletzorb_red_right">);
  frame = global.apariencia != KAVRA && left;
}

void Bulletbull_red::alarm0() { depth = kInFront; }

void Bulletbull_red::alarm1() { snd<"snd_bulletzorb_red">.restart(); }

// Below the room it may still come back.
void Bulletbull_red::step() {
  Bullet::step();
  hunt();
  if (::outside_view(*this) && less(y, world.room_height) && depth != kBehind) remove(*this);
}

void Bulletbull_red::draw(Canvas& canvas) {
  const Look look{.angle = direction()};
  draw_smoke(canvas, spr<"spr_KAVRA_bullet_smoke">, y, look);
  canvas.sprite(sprite, frame, nearest(x), nearest(y), look);
}

void Bulletbull_red::lay_out(Enemy_dead& corpse) const {
  corpse.sprite = sprite;
  corpse.frame = frame;
  corpse.angle = direction();
}
