#include "level/goals/player_goal_pelk.h"

#include <algorithm>
#include <cmath>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "engine/world/reals.h"
#include "hero/invincibility.h"
#include "hero/pelto_pballon.h"
#include "hero/poses.h"
#include "mounts/ridden/drovi2.h"

namespace {

constexpr int kBeforeCheer = 440, kBeforeCrouch = 30;
constexpr double kPlace = 106, kNearPlace = 104;  // px from the gate
constexpr double kGain = 0.125, kWalk = 1.5, kWade = 0.5;
constexpr double kPaddle = 0.15;

constexpr double kAnteaterDown = 17, kRiderUp = 8;

}  // namespace

void Player_goal_pelk::create() {
  sprite = peltoidle();
  Player_goal_parent::create();
  if (Levelmanager* manager = level()) manager->stop_for_goal();
  alarm[CHEERS] = kBeforeCheer;
  if (auto* balloon = first<Pelto_pballon>()) {
    balloon->set_speed(0);
    balloon->mov = Pelto_pballon::TO_THE_RIGHT;
  }
}

// --- Its way ---------------------------------------------------------------------------------

bool Player_goal_pelk::has_gone(double from_goal) const {
  const Instance* gate = world.first(::kind<Goalgate>);
  return at_least(x, (gate != nullptr ? gate->x : xstart) + from_goal);
}

void Player_goal_pelk::step() {
  feel_water();
  if (global.powerup == BALLOON) return;
  collide_walls();
  apply_vertical_physics();
  if (!stands()) return;
  if (can_walk == WALKS) gain_speed(swimming ? kWade : kWalk);
  if (can_walk != STANDS && has_gone(kPlace)) stand_facing_back();
}

void Player_goal_pelk::gain_speed(double fastest) {
  hspeed = std::min(hspeed + kGain, fastest);
  direct = 1;
}

void Player_goal_pelk::collide_walls() {
  if (hspeed == 0) return;
  const Box body = box();
  const double ahead = (hspeed > 0 ? body.right : body.left) + 2 * hspeed;
  if (!is_held_back(*this, hspeed, {ahead, body.top + 4, ahead, body.bottom - 4})) return;
  hspeed = 0;
  if (can_walk == WALKS) can_walk = HELD_UP;
}

void Player_goal_pelk::stand_facing_back() {
  hspeed = 0;
  can_walk = STANDS;
  direct = -1;
  show_still(peltoidle());
}

void Player_goal_pelk::alarm2() {
  if (has_gone(kNearPlace)) {
    pose = true;
    return;
  }
  hspeed = 0;
  can_walk = STANDS;
  show_still(peltoidle());
  alarm[CROUCHES] = kBeforeCrouch;
}

void Player_goal_pelk::alarm3() {
  direct = -1;
  show_still(peltoduck());
}

// --- How it looks ----------------------------------------------------------------------------

void Player_goal_pelk::end_step() {
  take_shape();
  if (!stands()) {
    if (swimming && swim)
      show(peltoswimhold(), kPaddle);
    else if (vspeed != 0)
      show_still(vspeed > 0 ? peltodrop() : peltojump());
  } else if (hspeed != 0) {
    show(peltowalk(), std::abs(hspeed) / 10);
  } else if (pose) {
    show_still(peltogoal(), helmet);
    const bool hands_free = global.drovi != ANTEATER;
    if (helmet != BARE && hands_free) remove_all<Helmet>();  // he holds it up
  }
}

void Player_goal_pelk::draw(Canvas& canvas) {
  const auto* anteater = first<Drovi2>();
  if (anteater == nullptr) return Player_goal_parent::draw(canvas);
  const AnteaterLook& his = look_of(*anteater);
  const bool cheers = stands() && pose;
  const double step = cheers ? 0 : frame;
  const Sprite rider = cheers ? pelto_drovi_goal() : peltoride();
  const Look look{.xscale = double(direct), .alpha = alpha};
  canvas.sprite(stands() ? his.s_drovi : his.s_drovi_jump, stands() ? step : vspeed > 0, nearest(x),
                nearest(y) + kAnteaterDown, look);
  draw_starlit(canvas, rider, step, x, y - kRiderUp, look);
}
