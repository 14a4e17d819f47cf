#include "level/goals/player_goal_kavra.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hero/modern_poses.h"

namespace {

constexpr double kUsual = 0.5;
constexpr int kHoldsPole = 10;  // frame
constexpr int kBeforeSlide = 5, kLooksAgain = 5, kBeforeLanding = 3;
struct Leap {
  double across, up;
};
constexpr Leap kLeap{1.3, -3.125}, kLeapInWater{0.5, -1.125};
constexpr double kOffPole = 2;

struct Pace {
  double gain, fastest;
};
constexpr Pace kWalk{0.08, 1.5}, kWade{0.1, 0.6};
constexpr double kSetsOff = 1.5;

constexpr double kTucked = 13, kUpright = 8.7, kGettingUp = 0.3;  // frames, and their speed
constexpr double kSteps = 1.2, kFastSteps = 1.5;

}  // namespace

void Player_goal_kavra::create() {
  sprite = KAVRA_climb_pole();
  end_attempt();
  clear_away(families<Enemyparent, Enemyparent_held, Bossparent, Clown, Powerupparent>);
  if (Levelmanager* manager = level()) manager->stop_for_goal();
  frame_speed = kUsual;
  snd<"snd_KAVRA_get_vine">.play();
}

// --- On the pole -----------------------------------------------------------------------------

void Player_goal_kavra::animation_end() {
  if (ready != ON_POLE) return;
  show_still({}, kHoldsPole);
  alarm[SLIDES] = kBeforeSlide;
}

void Player_goal_kavra::alarm5() {
  if (!ready4) {
    alarm[SETS_OFF] = kLooksAgain;
    return;
  }
  leave_pole();
  play_in_level(snd<"snd_KAVRA_clear">);
  anim_pole = false;
  show_still(KAVRA_goal_pole());
  alarm[MAY_LAND] = kBeforeLanding;
  const Leap& leap = swimming ? kLeapInWater : kLeap;
  hspeed = leap.across;
  vspeed = leap.up;
  x += kOffPole;
}

// --- On its way ------------------------------------------------------------------------------

// Against a wall it goes on walking without getting anywhere.
void Player_goal_kavra::collide_walls() {
  const bool blocked = runs_into(*this, kSolids);
  if (blocked) leave_walls(*this, Squeezed::stays);
  if (blocked && hspeed < 0) hspeed = 0;
  ready_move = moverse && (!blocked || hspeed == 0);
}

void Player_goal_kavra::walk() {
  if (hspeed < 0) ready = STOPPED;
  if (ready == STOPPED) hspeed = 0;
  if (!ready_move || ready == STOPPED) return;
  const Pace& pace = swim ? kWade : kWalk;
  hspeed = std::min(hspeed + pace.gain, pace.fastest);
}

void Player_goal_kavra::choose_goal_pose() {
  if (ready == ON_POLE) return;
  if (ready_move) return show_walking();
  if (sprite == KAVRA_goal_pole()) {
    show({}, kUsual);
    hold_from(kTucked);
    if (!stands() || !salto) return;
    show_still(KAVRA_standup_pole());
    hspeed = 0;
  } else if (sprite == KAVRA_standup_pole()) {
    hspeed = 0;
    show({}, kGettingUp);
    if (less(frame, kUpright)) return;
    show_still(KAVRA_walk(swimming));
    frame_speed = kSteps;
    moverse = true;
    hspeed = kSetsOff;
    chance.pick({snd<"snd_KAVRA_get_start1">, snd<"snd_KAVRA_get_start2">}).play();
  }
}

void Player_goal_kavra::show_walking() {
  stands() ? show(KAVRA_walk(swim), swim ? kUsual : kFastSteps) : show_modern_jump(1);
}

void Player_goal_kavra::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), nearest(y) + 1,
                {.xscale = anim_pole ? 1.0 : double(direct), .alpha = alpha});
}
