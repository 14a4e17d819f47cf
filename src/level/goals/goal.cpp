#include "level/goals/goal.h"

#include <algorithm>
#include <span>

#include "core/words/kinds.h"
#include "core/words/styles.h"
#include "engine/world/kind_registry.h"
#include "level/goals/arch.h"

namespace {

// A thing of the goal or a picture of it, from the ground's corner.
struct Part {
  KindId kind;
  double dx, dy;
};
constexpr Part kPole[] = {{kind<Flagpole>, 4, -176}, {kind<ORVO_castle>, 80, -48}};
constexpr Part kCard[] = {{kind<Goalcard>, 0, -64}};
constexpr Part kGate[] = {{kind<Goalgate>, 0, -137}};
constexpr Part kAxe[] = {{kind<Axe_pelk>, 16, -16}};

std::span<const Part> goal() {
  if (global.bg_level == "castle") return kAxe;
  if (global.apariencia == TESK) return kCard;
  if (global.apariencia == PELK) return kGate;
  return kPole;
}

// While it is not built, an arch stands there.
constexpr double kArchRight = 56, kArchUp = 16;
bool is_built() {
  return std::ranges::all_of(goal(),
                             [](const Part& part) { return kind_type(part.kind).make != nullptr; });
}

struct Shown {
  Sprite sprite;
  double frame, dx, dy;
};
std::vector<Shown> preview() {
  const int style = global.apariencia;
  const Theme theme = global.bg_level;
  if (theme == "castle")
    return {{spr<"spr_hacha_res">, double(style), 0, 0},
            {spr<"spr_hacha2_res">, double(style), 0, 0},
            {spr<"spr_castles_res">, style + 2.0, 80, -80}};
  if (style == TESK)
    return {{spr<"spr_TESK_goal_draw">, 0, 13, -83}, {spr<"spr_TESK_meta_res">, 0, 0, -95}};
  if (style == PELK) return {{spr<"spr_PELK_meta_res">, 0, 0, -137}};
  if (style == ORVO)
    return {{spr<"spr_ORVO_meta_res">, 0, -8, -168},
            {spr<"spr_castles_res">, theme == "snow" ? 1.0 : 0.0, 80, -80}};
  const double look = theme == "airship" || theme == "sky"          ? 3
                      : theme == "ghost"                            ? 2
                      : theme == "underground" || global.modo_noche ? 1
                                                                    : 0;
  return {{spr<"spr_KAVRA_meta_res">, look, -8, -168}, {spr<"spr_KAVRA_castle">, look, 80, -48}};
}

}  // namespace

void build_goal(double x, double y) {
  if (!is_built()) {
    make<Arch>(x + kArchRight, y - kArchUp);
    return;
  }
  for (const Part& part : goal()) world.make(part.kind, x + part.dx, y + part.dy);
}

void draw_goal(Canvas& canvas, double x, double y) {
  const std::vector<Shown> parts = preview();
  if (!is_built() ||
      !std::ranges::all_of(parts, [](const Shown& part) { return part.sprite.picture().drawn; })) {
    canvas.sprite(in_style<"arch">(), 0, x + kArchRight, y - kArchUp);
    return;
  }
  for (const Shown& part : parts) canvas.sprite(part.sprite, part.frame, x + part.dx, y + part.dy);
}
