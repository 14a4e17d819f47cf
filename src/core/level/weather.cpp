#include "core/level/weather.h"

#include "core/words/styles.h"

namespace {

constexpr double kBeside = 600;  // how far beyond the view it comes from
constexpr Range kFloating = {216, 432};
constexpr double kTurn = 0.05, kWiggle = 0.1;
constexpr double kBehindLevel = 250;

}  // namespace

Rainmaker::Weather Rainmaker::weather() const {
  return {.particle = {.sprite = spr<"spr_rain">,
                       .random_frame = true,
                       .speed = {7, 15},
                       .direction = {240, 240},
                       .life = {80, 80},
                       .alpha = 0.8},
          .number = 5,
          .from = ROOM_TOP,
          .head_start = 5};
}

Rainmaker::Weather Snowmaker::weather() const {
  const bool night = global.modo_noche;
  const Sprite flake = night ? by_style(spr<"spr_snow_night">, spr<"spr_KAVRA_snow_night">)
                             : (global.apariencia == ORVO ? spr<"spr_ORVO_snow"> : spr<"spr_snow">);
  return {.particle = {.sprite = flake,
                       .size = {global.apariencia == ORVO ? 0.9 : 0.5, 1},
                       .speed = {0.3, 0.5},
                       .direction = {255, 285},
                       .life = kFloating,
                       .alpha = 0.8,
                       .turn = kTurn,
                       .wiggle = kWiggle},
          .number = 1,
          .from = VIEW_TOP,
          .depth = night ? kBehindLevel : Weather().depth};
}

Rainmaker::Weather Leafmaker::weather() const {
  return {.particle = {.sprite = in_style<"fallen_leaf">(),
                       .random_frame = true,
                       .size = {0.3, 0.8},
                       .speed = {0.5, 1},
                       .direction = {240, 260},
                       .life = kFloating,
                       .turn = kTurn,
                       .wiggle = kWiggle},
          .number = 1,
          .from = VIEW_TOP,
          .depth = kBehindLevel};
}

Rainmaker::Weather Firemaker::weather() const {
  return {.particle = {.sprite = spr<"spr_ember">,
                       .size = {0.5, 1},
                       .speed = {0.4, 0.6},
                       .direction = {75, 105},
                       .life = kFloating,
                       .alpha = 0.8,
                       .turn = kTurn,
                       .wiggle = kWiggle},
          .number = 1,
          .from = VIEW_BOTTOM};
}

void Rainmaker::create() {
  now = weather();
  depth = now.depth;
  for (int i = 0; i < now.head_start; ++i) pass();
}

void Rainmaker::end_step() { pass(); }

void Rainmaker::pass() {
  if (!particles.running) return;
  const Box view = world.view();
  const double height = now.from == ROOM_TOP   ? 0
                        : now.from == VIEW_TOP ? view.top
                                               : view.bottom + 1;
  particles.emit(now.particle, view.left - kBeside, height, view.right + 1 + kBeside, height,
                 now.number);
  particles.advance();
}

void Rainmaker::draw(Canvas& canvas) { particles.draw(canvas); }

void Rainmaker::toggle_weather_freeze() { particles.running = !particles.running; }

void start_weather() {
  const Theme theme = global.bg_level;
  if (theme == "airship" && global.modo_noche && global.apariencia != ORVO) make<Rainmaker>(0, 0);
  if (theme == "snow") make<Snowmaker>(0, 0);
  if (theme == "fall") make<Leafmaker>(0, 0);
  if (theme == "castle" && global.apariencia == KAVRA) make<Firemaker>(0, 0);
}
