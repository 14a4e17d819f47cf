#include "level/goals/goal.h"

#include <array>
#include <span>

#include "core/words/kinds.h"
#include "core/words/styles.h"
#include "engine/world/kind_registry.h"
#include "level/goals/axe_pelk.h"

namespace {

// A thing of the goal, from the ground's corner.
struct Part {
  KindId kind;
  double dx, dy;
};
const Part kPoleAndHouse[] = {{kind<Flagpole>, kPole.left, -kPole.height},
                              {kind<ORVO_castle>, 80, -48}};
const Part kOnlyCard[] = {{kind<Goalcard>, kCard.left, -kCard.height}};
const Part kOnlyGate[] = {{kind<Goalgate>, kGate.left, -kGate.height}};
const Part kAxe[] = {{kind<Axe_pelk>, 16, -16}};

std::span<const Part> goal() {
  if (global.bg_level == "castle") return kAxe;
  if (global.apariencia == TESK) return kOnlyCard;
  if (global.apariencia == PELK) return kOnlyGate;
  return kPoleAndHouse;
}

constexpr double kPale = 0.5;

constexpr double kPiece = 16;                                     // of the bridge
constexpr double kEvening = 310, kBunting = 307, kBuntingUp = 9;  // from the room's end

void draw_trimming(Canvas& canvas, const std::array<Sprite, 4>& looks, double x, double y,
                   bool open) {
  canvas.sprite(looks[global.apariencia], global.bg_level.number(), x, y,
                {.alpha = open ? 1 : kPale});
}

}  // namespace

void build_goal(double x, double y) {
  for (const Part& part : goal()) world.make(part.kind, x + part.dx, y + part.dy);
}

int theme_frame() {
  const Theme theme = global.bg_level;
  if (global.apariencia != KAVRA) return theme == "snow" ? 1 : 0;
  if (theme == "airship" || theme == "sky") return 3;
  if (theme == "ghost") return 2;
  return theme == "underground" || global.modo_noche ? 1 : 0;
}

void draw_goal_top(Canvas& canvas, const Stand& goal, double x, double y, bool open) {
  draw_trimming(canvas, styled<"goal_top">, x + goal.middle, y + goal.tip, open);
  if (goal.again > 0)
    draw_trimming(canvas, styled<"goal_top">, x + goal.middle, y + goal.again, open);
}
void draw_goal_foot(Canvas& canvas, const Stand& goal, double x, double y, bool open) {
  draw_trimming(canvas, styled<"goal_foot">, x + goal.middle, y + goal.height, open);
}

void draw_last_steps(Canvas& canvas, double card) {
  canvas.sprite(spr<"spr_TESK_bg_goal">, 0, world.room_width - kEvening, 0);
  canvas.sprite(spr<"spr_TESK_goal_draw">, 0, world.room_width - kBunting, card - kBuntingUp);
}

void draw_goal(Canvas& canvas, double x, double y) {
  const int style = global.apariencia;
  const Sprite castles = spr<"spr_castles_res">;
  auto draw = [&](Sprite sprite, double frame, double dx, double dy) {
    canvas.sprite(sprite, frame, x + dx, y + dy);
  };
  auto top = [&](const Stand& goal, double dx = 0) {
    draw_goal_top(canvas, goal, x + goal.left + dx, y - goal.height);
  };
  auto foot = [&](const Stand& goal) {
    draw_goal_foot(canvas, goal, x + goal.left, y - goal.height);
  };
  if (global.bg_level == "castle") {
    for (int piece = 1; piece <= Axe_pelk::pieces(x - kPiece); ++piece)
      draw(spr<"spr_castle_floor">, style, -piece * kPiece, 0);
    draw(spr<"spr_hacha_res">, style, 0, 0);
    draw(spr<"spr_hacha2_res">, style, 0, 0);
    draw(castles, style + 2, 80, -80);
  } else if (style == TESK) {
    draw_last_steps(canvas, y - kCard.height);
    foot(kCard);
    draw(spr<"spr_TESK_meta_res">, 0, 0, -95);
    top(kCard);
  } else if (style == PELK) {
    foot(kGate);
    draw(spr<"spr_PELK_meta_res">, 0, 0, -kGate.height);
    for (double post : {0.0, kFrontPost}) top(kGate, post);
  } else {
    const bool modern = style == KAVRA;
    foot(kPole);
    draw(modern ? spr<"spr_KAVRA_meta_res"> : spr<"spr_ORVO_meta_res">, modern ? theme_frame() : 0,
         -8, -168);
    top(kPole);
    if (modern)
      draw(spr<"spr_KAVRA_castle">, theme_frame(), 80, -48);
    else
      draw(castles, theme_frame(), 80, -80);
  }
}
