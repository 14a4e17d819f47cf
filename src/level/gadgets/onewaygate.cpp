#include "level/gadgets/onewaygate.h"

#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kHalf = 16;  // of its square
constexpr double kMostSwing = 5;
constexpr double kLandingReach = 5, kHeadInset = 4;

}  // namespace

void Onewaygate::create() {
  sprite = in_style<"oneway">();
  mask = way().barrier;
  rotacion = rot_angle = way().angle;
  frame_speed = by_style(0.1, 0.2);
}

void Onewaygate::wobble() {
  rot = true;
  if (!sound_oneway().playing()) sound_oneway().play();
}

void Onewaygate::end_step() {
  if (!rot) rotacion = rot_angle;
  if (rot) swing();
}

// Down, up over the middle, and back to rest: 22 frames.
void Onewaygate::swing() {
  double way = rotacion - rot_angle;
  if (up_ == DOWN && !more(way, -kMostSwing)) up_ = UP;
  if (up_ == UP && !less(way, kMostSwing)) {
    up_ = BACK;
  } else if (up_ == BACK && !more(way, 0)) {
    up_ = DOWN;
    rot = false;
  } else {
    rotacion += up_ == UP ? 1 : -1;
  }
}

void Onewaygate::draw(Canvas& canvas) { canvas.sprite(sprite, frame, x, y, {.angle = rotacion}); }

Onewaygate::Way Onewaygate_right::way() const { return {0, spr<"spr_oneway_right_mask">}; }
Onewaygate::Way Onewaygate_top::way() const { return {90, spr<"spr_oneway_top_mask">}; }
Onewaygate::Way Onewaygate_left::way() const { return {180, spr<"spr_oneway_left_mask">}; }
Onewaygate::Way Onewaygate_bottom::way() const { return {270, spr<"spr_oneway_bottom_mask">}; }

// --- The floor -------------------------------------------------------------------------------

void Onewaygate_top::create() {
  Onewaygate::create();
  auto& top = make<Solidtop>(x - kHalf, y - kHalf);
  top.mask = spr<"spr_cell_mask">;
  top.xscale = 2;
  mytop = top;
}

void Onewaygate_top::removed() { remove(mytop); }

void Onewaygate_top::end_step() {
  if (is_landed_on()) wobble();
  Onewaygate::end_step();
}

// Other things tell it themselves.
bool Onewaygate_top::is_landed_on() const {
  const auto* hero = world.first(::kind<Pelto>);
  if (hero == nullptr || !mytop || hero->vspeed <= 0) return false;
  Box body = hero->box();
  return mytop->box().touches({body.left, body.bottom, body.right, body.bottom + hero->vspeed}) &&
         less(body.bottom, mytop->yprevious + kLandingReach) &&
         !hero->touching<Solid>({body.left, body.top + kHeadInset, body.right, mytop->top() - 1});
}
