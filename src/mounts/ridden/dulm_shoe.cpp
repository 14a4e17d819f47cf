#include "mounts/ridden/dulm_shoe.h"

#include <utility>

#include "core/remains/enemy_dead.h"
#include "core/remains/wings_dead.h"
#include "core/words/global.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr int kSetsOff = 2, kRests = 60, kGathers = 10, kShoeMoves = 7;  // frames
constexpr double kFriction = 0.2;
constexpr double kPeeping = 0.3, kHop = -4.4, kHopInWater = -2.2, kStride = 1;
constexpr double kWingBehind = 9, kWingAbove = 20;  // px
constexpr double kLooksOut = 8;                     // px of who sits in it

}  // namespace

void Dulm_shoe::create() {
  sprite = shoe() == SPIKED_SHOE ? in_style<"dulm_shoe_red">() : in_style<"dulm_shoe">();
  frame_speed = 0;
  edible = 1;
  alarm[SETS_OFF] = kSetsOff;
  alarm[SHOE_MOVES] = kShoeMoves;
}

void Dulm_shoe::alarm10() {
  if (paracaidas) return drift(-1);
  looks_about_ = stands() && !flies();
  frame = 0;
  if (looks_about_)
    frame_speed = kPeeping;
  else
    alarm[SETS_OFF] = 1;
}

void Dulm_shoe::step() {
  if (flies()) return gear_.hover(*this);
  if (stands() && jumping_ == RESTS && !paracaidas) hspeed = approach(hspeed, 0, kFriction);
  Enemyparent::step();
  if (gone()) return;
  if (paracaidas) return hang();
  if (jumping_ == FALLS && stands()) {
    hspeed = 0;
    jumping_ = RESTS;
    alarm[SETS_OFF] = kRests;
  } else if (jumping_ == RISES && vspeed >= 0) {
    jumping_ = FALLS;
  }
}

// He has looked about, and gathers himself.
void Dulm_shoe::animation_end() {
  if (!looks_about_) return;
  looks_about_ = false;
  frame_speed = 0;
  const auto* hero = first<Hero>();
  way_ = hero != nullptr && at_least(hero->x, x) ? 1 : -1;
  alarm[HOPS] = kGathers;
}

void Dulm_shoe::alarm0() {
  jumping_ = RISES;
  hspeed = kStride * way_;
  vspeed = swimming ? kHopInWater : kHop;
}

void Dulm_shoe::alarm2() {
  ++anim_;
  alarm[SHOE_MOVES] = kShoeMoves;
}

void Dulm_shoe::draw(Canvas& canvas) {
  const Look look{.xscale = double(direct)};
  const double at_x = nearest(x), at_y = nearest(y);
  canvas.sprite(sprite, frame, at_x, at_y, look);  // that it is not free
  canvas.sprite(seat(), anim_, at_x, at_y, look);
  if (wings)
    canvas.sprite(in_style<"wings_enemigos">(), gear_.beat, at_x - kWingBehind * direct,
                  at_y - kWingAbove, look);
  if (paracaidas) draw_parachute(canvas, at_x, top() - kLooksOut);
}

void Dulm_shoe::lose_wing() {
  if (std::exchange(wings, false)) make<Wings_dead>(x - kWingBehind * direct, y).direct = direct;
}

// In flight it costs him his wings first.
void Dulm_shoe::stomped(Instance& hitter) { flies() ? lose_wing() : die(hitter); }

void Dulm_shoe::die(Instance& hitter) {
  auto& left = make<Getshoe>(x, y);
  left.dir = direct;
  left.bota = shoe();
  special_hit(hitter);
}

void Dulm_shoe::special_hit(Instance& hitter) {
  leave_corpse(*this, hitter, sheet_corpse(spr<"spr_pibbet_deads">, direct, 0));
  lose_wing();
  remove(*this);
}
