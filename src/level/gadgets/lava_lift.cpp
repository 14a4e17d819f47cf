#include "level/gadgets/lava_lift.h"

#include <algorithm>
#include <array>

#include "core/parents/surroundings.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "level/land/groundparent.h"
#include "level/land/models.h"

namespace {

constexpr double kPiece = 16;  // px
constexpr double kSpeed = 1, kFastSpeed = 2;
constexpr int kShakesAfter = 225, kSinksAfter = 285, kOneByOne = 12;
constexpr int kLeaksFor = 120, kPuff = 8;  // frames before it sinks; of each picture
constexpr double kGravity = 0.1, kFastest = 2.5;
constexpr double kSails = 0.2;  // frames of its picture in a frame of the game
constexpr int kLooks = 4;  // of bow, stern and leak: a first frame for each style, then a second
constexpr double kBehindGround = 7;  // its depth: it sails on under the quays
constexpr auto kQuays = families<Modelsolid, Groundparent>;
constexpr double kDraught = 2;  // px that it lies deeper than he stands: he is inside
constexpr Sprite kBow = spr<"spr_lava_bow">;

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
  end_ = kBow;
  if (Lava_lift* last = tercero.even_asleep()) last->end_ = spr<"spr_lava_stern">;
}

void Lava_lift::step() {
  if (!ready && is_stood_on()) start_moving();
  vspeed = std::min<double>(vspeed, kFastest);
  Platform_parent::step();
  if (end_ == kBow) trim_sail();
}

// Before a quay it strikes its sail, or that would stick out of the stone.
void Lava_lift::trim_sail() {
  const double mast = kBow.yorigin();
  const bool quay = touching_any(*this, kQuays, {left(), top(), right() + mast, bottom()});
  struck_ = std::clamp(struck_ + (quay ? hspeed : -hspeed), 0.0, mast);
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
  const double left = nearest(x), top = nearest(y) + kDraught;
  if (struck_ > 0) {  // the sail comes down behind the hull
    const double mast = kBow.yorigin(), right = kBow.width() - 1, bottom = kBow.height() - 1;
    if (struck_ < mast)
      canvas.part(kBow, end_frame_, {0, 0, right, mast - struck_ - 1}, left, top - mast + struck_);
    canvas.part(kBow, end_frame_, {0, mast, right, bottom}, left, top);
  } else {
    canvas.sprite(end_ ? end_ : sprite.get(), end_ ? end_frame_ : frame, left, top);
  }
  const int rest = alarm[SINKS];
  if (rest > 0 && rest <= kLeaksFor)
    canvas.sprite(spr<"spr_lava_leak">, global.apariencia + kLooks * (rest / kPuff % 2), left, top);
}
