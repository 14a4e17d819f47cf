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
constexpr double kCardUp = 88;
const Part kPole[] = {{kind<Flagpole>, 4, -176}, {kind<ORVO_castle>, 80, -48}};
const Part kCard[] = {{kind<Goalcard>, 0, -kCardUp}};
const Part kGate[] = {{kind<Goalgate>, 0, -137}};
const Part kAxe[] = {{kind<Axe_pelk>, 16, -16}};

std::span<const Part> goal() {
  if (global.bg_level == "castle") return kAxe;
  if (global.apariencia == TESK) return kCard;
  if (global.apariencia == PELK) return kGate;
  return kPole;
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

void draw_goal_top(Canvas& canvas, double x, double tip, bool open) {
  draw_trimming(canvas, styled<"goal_top">, x, tip, open);
}
void draw_goal_foot(Canvas& canvas, double x, double ground, bool open) {
  draw_trimming(canvas, styled<"goal_foot">, x, ground, open);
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
  if (global.bg_level == "castle") {
    for (int piece = 1; piece <= Axe_pelk::kPieces; ++piece)
      draw(spr<"spr_castle_floor">, style, -piece * kPiece, 0);
    draw(spr<"spr_hacha_res">, style, 0, 0);
    draw(spr<"spr_hacha2_res">, style, 0, 0);
    draw(castles, style + 2, 80, -80);
  } else if (style == TESK) {
    draw_last_steps(canvas, y - kCardUp);
    draw_goal_foot(canvas, x + 16, y);
    draw(spr<"spr_TESK_meta_res">, 0, 0, -95);
    draw_goal_top(canvas, x + 16, y - 85);
  } else if (style == PELK) {
    draw_goal_foot(canvas, x + 8, y);
    draw(spr<"spr_PELK_meta_res">, 0, 0, -137);
    for (double post : {8, 40}) draw_goal_top(canvas, x + post, y - 133);
  } else {
    const bool modern = style == KAVRA;
    draw_goal_foot(canvas, x + 8, y);
    draw(modern ? spr<"spr_KAVRA_meta_res"> : spr<"spr_ORVO_meta_res">, modern ? theme_frame() : 0,
         -8, -168);
    draw_goal_top(canvas, x + 8, y - 167);
    if (modern)
      draw(spr<"spr_KAVRA_castle">, theme_frame(), 80, -48);
    else
      draw(castles, theme_frame(), 80, -80);
  }
}
