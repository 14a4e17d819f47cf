#include "level/goals/ending.h"

#include <algorithm>

#include "core/words/global.h"
#include "core/words/kinds.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "frontend/transitions.h"

namespace {

constexpr struct {
  int units, points;
  double frames;
} kFast{8, 250, 1}, kSlow{1, 50, 2};
constexpr int kLastUnits = 4;  // are counted slowly

constexpr double kFigureMiddle = 24;
constexpr double kInView = 48;  // so far from the view's edge the last thing is seen

bool leads_to_library() {
  return global.level_g && !world.in(rm_title) && !exists<Editormanager>();
}

// What is seen last is where he went.
void close_curtain() {
  const Box view = world.view();
  const Instance* figure = world.first(kind<Player_goal_parent>);
  const double x = figure != nullptr ? double(figure->x) : view.xcentre();
  const double y = figure != nullptr ? figure->y + kFigureMiddle : view.ycentre();
  make<Curtainout>(std::clamp(x, view.left + kInView, view.right - kInView), y).target =
      &rm_biblioteca;
}

}  // namespace

bool goal_is_open() { return !global.condiciones || global.condiciones_clear; }

double count_time() {
  if (global.timer <= 0) {
    global.timer = 0;
    return 0;
  }
  const auto& pace = global.timer > kLastUnits ? kFast : kSlow;
  global.timer = std::max(global.timer - pace.units, 0);
  global.score += pace.points;
  if (global.timer == 0) {
    snd<"snd_count">.stop();
    snd<"snd_countend">.play();
  } else if (!snd<"snd_count">.playing()) {
    snd<"snd_count">.play();
  }
  return pace.frames;
}

void leave_level() {
  if (end_test_run()) return;
  if (world.in(rm_title)) return restart();
  if (leads_to_library()) return close_curtain();
  make_kind<Superado_bg>(world.view().left, world.view().top);
}

int way_out() { return leads_to_library() ? Curtainout::kFrames : 0; }

Sound castle_jingle() {
  if (global.apariencia == ORVO && global.powerup == COSTUME)
    return snd<"snd_ORVO_clear_castle_kest">;
  return by_style(snd<"snd_ORVO_course_clear_castle">, snd<"snd_TESK_course_clear_castle">,
                  snd<"bgm_pelkclear_castle">, snd<"snd_KAVRA_clear_castle">);
}
