#include "level/goals/player_goal_orvo1.h"

#include <algorithm>
#include <cmath>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/poses.h"
#include "level/goals/flagpole.h"

namespace {

constexpr int kHangs = 30, kBeforeTurn = 20, kBeforeWalk = 20;
constexpr double kSlide = 1.5, kSlidingPose = 0.15;
constexpr double kFoot = 128;     // of the pole, from its top to the figure's
constexpr double kOtherSide = 8;  // of the pole, in px
constexpr double kWalk = 1.5, kWade = 0.5;

Sound jingle() {
  if (global.powerup == COSTUME) return snd<"snd_ORVO_clear_kest">;
  if (global.powerup == SUPERBALL) return snd<"snd_ORVO_clear_superball">;
  return snd<"bgm_orvo1clear">;
}

}  // namespace

void Player_goal_orvo1::create() {
  sprite = peltogoal();
  Player_goal_parent::create();
  if (Levelmanager* manager = level()) manager->stop_for_goal();
  alarm[SLIDES] = kHangs;
}

void Player_goal_orvo1::contacts(Contacts<Player_goal_orvo1> on) {
  on.touch<Flagpole>(&Player_goal_orvo1::touch_pole);
}

// --- On the pole -----------------------------------------------------------------------------

void Player_goal_orvo1::alarm11() {
  by_style(snd<"snd_ORVO_flag_decender">, snd<"snd_KAVRA_flag_decender">).play();
  slides_ = true;
}

// It stops where the windmill is down, or sooner on something to stand on.
void Player_goal_orvo1::touch_pole(Flagpole& pole) {
  if (ready != ON_POLE || ready4) return;
  const double foot = pole.y + kFoot;
  if (!in_solid && !(pole.flag_is_down() && more(y, foot))) return;
  vspeed = 0;
  y = std::min<double>(y, foot);
  ready4 = true;
  reach_foot();
}

void Player_goal_orvo1::reach_foot() {
  play_in_level(jingle());
  alarm[TURNS] = kBeforeTurn;
}

void Player_goal_orvo1::alarm4() {
  if (direct > 0) x += kOtherSide;
  direct = -1;
  alarm[SETS_OFF] = kBeforeWalk;
}

void Player_goal_orvo1::alarm5() { leave_pole(); }

void Player_goal_orvo1::leave_pole() {
  ready = WALKS;
  direct = 1;
  if (flagpole) flagpole->end_level();
}

// --- On its way ------------------------------------------------------------------------------

void Player_goal_orvo1::step() {
  take_shape();
  feel_water();
  if (ready == ON_POLE) {
    hspeed = 0;  // nothing throws him off
    vspeed = slides_ && !ready4 ? kSlide : 0;
  } else if (!out_view) {
    collide_walls();
    apply_vertical_physics();
    walk();
  }
  Box feet = box();
  feet = {feet.left + 1, feet.bottom, feet.right - 1, feet.bottom + vspeed};
  in_solid = in_solid || touching_any(*this, kFloors, feet);
  choose_goal_pose();
}

void Player_goal_orvo1::walk() {
  if (hspeed < 0) ready = STOPPED;  // a wall has turned it back
  hspeed = ready == STOPPED ? 0 : swimming && global.bg_level != "beach" ? kWade : kWalk;
}

void Player_goal_orvo1::apply_vertical_physics() {
  constexpr Fall kAir{0.2, 4}, kWater{0.03, 1};
  move_on(swimming ? kWater : kAir);
}

void Player_goal_orvo1::choose_goal_pose() {
  if (ready == ON_POLE) {
    vspeed == 0 ? show_still(peltogoal()) : show(peltogoal(), kSlidingPose);
  } else if (!stands()) {
    swimming&& swim ? show(peltoswimhold(), kSlidingPose) : show_still(peltojump());
  } else if (hspeed == 0) {
    show_still(peltoidle());
  } else {
    show(peltowalk(), 0.065 + std::abs(hspeed) / 7.5);
  }
}
