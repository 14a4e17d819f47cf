#include "level/goals/player_goal_pelk_castle.h"

#include <algorithm>
#include <cmath>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/modern_poses.h"
#include "hero/pelto_pballon.h"
#include "hero/poses.h"
#include "level/gadgets/spring_land.h"
#include "level/goals/axe_pelk.h"
#include "level/goals/ending.h"
#include "level/goals/house.h"

namespace {

constexpr int kListensAgain = 2;
constexpr int kBeforeDoor = 60, kBeforeTurn = 90, kBeforeWalk = 110;
constexpr double kWalk = 1.5;
constexpr double kThrownBack = -4, kThrownUp = -2;
constexpr int kThrown = 20;

constexpr double kVictoryPose = 0.15;
constexpr double kIdle = 0.3, kSteps = 1.2;

bool boss_dies() {
  return snd<"snd_ORVO_vorgo_dead">.playing() || snd<"snd_TESK_vorgo_dead">.playing() ||
         snd<"snd_vorgo_dead">.playing();
}

}  // namespace

void Player_goal_pelk_castle::create() {
  end_attempt();
  clear_away(families<Clown>);
  can_walk = STANDS;
}

// --- After the bridge ------------------------------------------------------------------------

void Player_goal_pelk_castle::alarm6() {
  if (boss_dies()) {
    alarm[HEARS_JINGLE] = kListensAgain;
    return;
  }
  play_in_level(castle_jingle());
  if (auto* axe = first<Axe_pelk>()) axe->hear_jingle();
  if (Levelmanager* manager = level()) manager->stop_for_goal();
  if (auto* castle = first<Castle>()) castle->alarm[Castle::OPENS] = kBeforeDoor;
  if (cheers_in_costume()) {
    snd<"snd_ORVO_kest_victory">.play();
    kest_mode = CHEERS;
  }
  if (global.powerup != BALLOON) alarm[TURNS] = kBeforeTurn;
  alarm[SETS_OFF] = kBeforeWalk;
}

void Player_goal_pelk_castle::alarm2() {
  if (auto* balloon = first<Pelto_pballon>())
    balloon->mov = Pelto_pballon::TO_THE_RIGHT;
  else
    hspeed = kWalk;
  if (global.apariencia == KAVRA) snd<"snd_KAVRA_clear_castle_voice">.play();
  kest_mode = WALKS_OFF;
}

// --- How it moves ----------------------------------------------------------------------------

void Player_goal_pelk_castle::step() {
  if (out_view) return;
  if (!fall) return halt();
  if (global.powerup == BALLOON) return;
  collide_walls();
  apply_vertical_physics();
  if (!stands()) return;
  if (hspeed > 0) meet_spring();
  if (can_walk == WALKS) gain_speed(kWalk);
}

void Player_goal_pelk_castle::meet_spring() {
  const Box body = box();
  auto* spring = touching<Spring_land>({body.right, body.top + 1, body.right + 1, body.bottom - 4});
  if (spring == nullptr) return;
  can_walk = STANDS;
  alarm[WALKS_AGAIN] = kThrown;
  hspeed = kThrownBack;
  vspeed = kThrownUp;
  spring->spring_bounce();
}

void Player_goal_pelk_castle::apply_vertical_physics() {
  constexpr Fall kAir{0.2, 4};
  move_on(kAir);
}

// --- How it looks ----------------------------------------------------------------------------

bool Player_goal_pelk_castle::cheers_in_costume() const {
  return global.powerup == COSTUME && global.drovi == NO_RIDE && !exists<Brickhelmet>() &&
         kest_mode != WALKS_OFF;
}

void Player_goal_pelk_castle::end_step() {
  take_shape();
  if (global.apariencia == KAVRA) return choose_modern_pose();
  if (!stands()) {
    if (vspeed != 0) show_still(vspeed > 0 ? peltodrop() : peltojump());
  } else if (hspeed != 0) {
    show(peltowalk(), std::abs(hspeed) / 10);
  } else if (kest_mode == CHEERS && cheers_in_costume()) {
    constexpr Sprite kVictory[] = {spr<"spr_ORVO_kest_victory">,
                                   spr<"spr_ORVO_kest_victory_helmet">,
                                   spr<"spr_ORVO_kest_victory_helmet2">};
    show(kVictory[helmet], kVictoryPose);
  } else if (fall) {
    show_still(peltoidle());
  } else {
    frame_speed = 0;  // as he was
  }
}

void Player_goal_pelk_castle::choose_modern_pose() {
  if (!stands()) {
    show_modern_jump(jump_type);
  } else if (hspeed != 0) {
    show(KAVRA_walk(false), kSteps);
  } else if (fall) {
    show(KAVRA_idle(false), kIdle);
  } else {
    frame_speed = 0;
  }
}
