#include "level/goals/player_goal_tesk.h"

#include <algorithm>

#include "core/words/global.h"
#include "hero/poses.h"

namespace {

struct Pace {
  double gain, fastest;
};
constexpr Pace kWalk{0.08, 1.6}, kWade{0.1, 0.8};
constexpr double kSteps = 0.3, kPaddle = 0.15;

}  // namespace

void Player_goal_tesk::create() {
  sprite = peltoidle();
  Player_goal_parent::create();
}

void Player_goal_tesk::step() {
  if (out_view) return;
  Player_goal_parent::step();
  if (!stands()) return;
  const Pace& pace = swimming ? kWade : kWalk;
  hspeed = std::min(hspeed + pace.gain, pace.fastest);
}

void Player_goal_tesk::end_step() {
  take_shape();
  if (vspeed != 0)
    swimming&& swim ? show(peltoswimhold(), kPaddle) : show_still(peltojump(), vspeed > 0);
  else
    hspeed == 0 ? show_still(peltoidle()) : show(peltowalk(), kSteps);
  if (hspeed > 0) direct = 1;
}

void Player_goal_tesk::draw(Canvas& canvas) {
  if (global.drovi == NO_RIDE) Player_goal_parent::draw(canvas);  // else what he rides shows him
}
