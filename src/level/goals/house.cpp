#include "level/goals/house.h"

#include "core/words/global.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "level/goals/goal.h"
#include "level/goals/player_goal_parent.h"

namespace {

constexpr double kDepth = 20, kFlagDepth = 21, kOverHero = -13;  // and over all that he wears
constexpr double kFloor = 16;    // of a figure who stands before it, below its own place
constexpr double kDoorway = 37;  // from its left
constexpr double kInside = 56;   // there nothing of him is seen
constexpr int kBeforeFlag = 90;
constexpr double kFlagRight = 33, kFlagUp = 26, kFlagRise = 22;
constexpr double kOpening = 0.15;
constexpr int kOpen = 2, kFirstFortress = 2;  // frames

}  // namespace

// --- What both have --------------------------------------------------------------------------

Instance& House::build_front(KindId kind, double dx) {
  front_ = world.make(kind, x + dx, y);
  front_->depth = depth - 1;
  front_->frame_speed = 0;
  return *front_;
}

void House::removed() { remove(front_); }

void House::step() {
  auto* figure = first<Player_goal_parent>();
  if (figure == nullptr || figure->out_view || figure->vspeed != 0 || !same(figure->y, y + kFloor))
    return;
  if (more(figure->x, x + kInside)) return figure->go_in();
  if (entered_ || !more(figure->x, x + kDoorway)) return;
  entered_ = true;
  if (front_) front_->depth = kOverHero;
  welcome();
}

// --- At the pole -----------------------------------------------------------------------------

void ORVO_castle::create() {
  const bool modern = global.apariencia == KAVRA;
  depth = kDepth;
  frame_speed = 0;
  sprite = modern ? spr<"spr_KAVRA_castle"> : spr<"spr_castle">;
  frame = theme_frame();
  Instance& front = build_front(::kind<ORVO_castle_front>, 40);
  front.sprite = modern ? spr<"spr_KAVRA_castle_front"> : spr<"spr_ORVO_castle_front">;
  front.frame = frame;
}

void ORVO_castle::removed() {
  House::removed();
  remove_all<Mini_flag>();
}

void ORVO_castle::welcome() {
  if (global.apariencia != KAVRA) alarm[FLAG_RISES] = kBeforeFlag;
}

void ORVO_castle::alarm0() { make<Mini_flag>(x + kFlagRight, y - kFlagUp); }

void Mini_flag::create() {
  sprite = spr<"spr_mini_flag">;
  frame_speed = kOpening;
  depth = kFlagDepth;
  vspeed = -1;
}

void Mini_flag::step() {
  if (less(y, ystart - kFlagRise + 1)) vspeed = 0;
}

// --- Behind the bridge -----------------------------------------------------------------------

void Castle::create() {
  depth = kDepth;
  sprite = by_style(spr<"spr_ORVO_castle_dooropen">, spr<"spr_TESK_castle_dooropen">,
                    spr<"spr_castle_opendoor">, spr<"spr_KAVRA_castle_dooropen">);
  frame_speed = 0;
  Instance& front = build_front(::kind<Castle_front>, 48);
  front.sprite = spr<"spr_castle_front">;
  front.frame = global.apariencia;
}

void Castle::alarm0() { frame_speed = kOpening; }

void Castle::animation_end() {
  frame = kOpen;
  frame_speed = 0;
}

void Castle::draw(Canvas& canvas) {
  canvas.sprite(spr<"spr_castle">, global.apariencia + kFirstFortress, x, y);
  canvas.sprite(sprite, frame, x, y);
}
