#include "level/gadgets/lava_lift.h"

#include <algorithm>
#include <array>

#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kPiece = 16;  // px
constexpr double kSpeed = 1, kFastSpeed = 2;
constexpr int kShakesAfter = 225, kSinksAfter = 285, kOneByOne = 12;
constexpr int kLeaksFor = 120, kPuff = 8;  // frames before it sinks; of each picture
constexpr double kGravity = 0.1, kFastest = 2.5;
constexpr double kSails = 0.2;  // frames of its picture in a frame of the game
constexpr int kLooks = 4;  // of bow, stern and leak: a first frame for each style, then a second
constexpr double kBehindGround = 7;  // its depth: it sails on under the quays
constexpr double kDraught = 2;       // px that it lies deeper than he stands: he is inside

std::array<Lava_lift*, 4> pieces(Lava_lift& bow) {
  return {&bow, bow.primero.even_asleep(), bow.segundo.even_asleep(), bow.tercero.even_asleep()};
}

}  // namespace

void Lava_lift::create() {
  build(by_style(spr<"spr_ORVO_lava_lift">, spr<"spr_TESK_lava_lift">, spr<"spr_lava_lift">,
                 spr<"spr_KAVRA_lava_lift_overworld">),
        0, by_style(0.0, 0.15, 0.15, 0.0));
}

void Fast_lava_lift::create() {
  build(by_style(spr<"spr_ORVO_lava_lift">, spr<"spr_TESK_fast_lava_lift">,
                 spr<"spr_fast_lava_lift">, spr<"spr_KAVRA_fast_lava_lift_overworld">),
        by_style(1, 0, 0, 0), by_style(0.0, 0.15, 0.15, 0.0), true);
}

void Lava_lift::build(Sprite look, double shown, double beat, bool fast) {
  double behind = 0;
  for (Ref<Lava_lift_part>* place : {&primero, &segundo, &tercero}) {
    behind += kPiece;
    auto& part = make<Lava_lift_part>(x - behind, y);
    part.parent = *this;
    part.carrier = *this;
    *place = part;
  }
  for (Lava_lift* piece : pieces(*this)) {
    piece->sprite = look;
    piece->depth = kBehindGround;
    piece->frame = shown;
    piece->frame_speed = beat;
    piece->end_frame_ = global.apariencia + (fast ? kLooks : 0);
  }
  end_ = spr<"spr_lava_bow">;
  if (Lava_lift* last = tercero.even_asleep()) last->end_ = spr<"spr_lava_stern">;
}

void Lava_lift::step() {
  if (!ready && is_stood_on()) start_moving();
  vspeed = std::min<double>(vspeed, kFastest);
  Platform_parent::step();
}

void Lava_lift_part::start_moving() {
  if (Lava_lift* bow = parent.even_asleep()) bow->start_moving();
}

void Lava_lift::set_off(double speed) {
  for (Lava_lift* piece : pieces(*this)) {
    if (piece == nullptr) continue;
    piece->ready = true;
    piece->hspeed = speed;
    if (global.apariencia == KAVRA) piece->frame_speed = kSails;
  }
}

void Lava_lift::start_moving() {
  set_off(kSpeed);
  int later = 0;
  for (Lava_lift* piece : pieces(*this)) {
    if (piece != nullptr) {
      piece->alarm[SHAKES] = kShakesAfter + later;
      piece->alarm[SINKS] = kSinksAfter + later;
    }
    later += kOneByOne;
  }
}

void Fast_lava_lift::start_moving() { set_off(kFastSpeed); }

void Lava_lift::alarm0() {
  gravity = kGravity;
  shake_no_more();
}

void Lava_lift::draw(Canvas& canvas) {
  const double top = nearest(y) + kDraught;
  canvas.sprite(end_ ? end_ : sprite.get(), end_ ? end_frame_ : frame, nearest(x), top);
  const int left = alarm[SINKS];
  if (left > 0 && left <= kLeaksFor)
    canvas.sprite(spr<"spr_lava_leak">, global.apariencia + kLooks * (left / kPuff % 2), nearest(x),
                  top);
}
