#include "hero/modern_poses.h"

#include <algorithm>
#include <iterator>

#include "core/words/global.h"
#include "hero/hero.h"

// Every picture has a name of its own: spr_KAVRA_pelto_, form, pose.
namespace {

constexpr Form kForms[] = {SMALL, BIG, FIRE, PROPELLER, ACORN, PENGUIN};

template <Name Word, Name Pose, bool Drawn = true>
constexpr Sprite picture() {
  if constexpr (Drawn)
    return spr<joined<"spr_KAVRA_pelto_", Word, "_", Pose>()>;
  else
    return {};
}

// Of the present form, unless it is one that has no picture for this pose.
template <Name Pose, Form... Without>
Sprite own() {
  constexpr auto drawn = [](Form form) { return ((form != Without) && ...); };
  switch (global.powerup) {
    case SMALL:
      return picture<"small", Pose, drawn(SMALL)>();
    case BIG:
      return picture<"big", Pose, drawn(BIG)>();
    case FIRE:
      return picture<"fire", Pose, drawn(FIRE)>();
    case PROPELLER:
      return picture<"helice", Pose, drawn(PROPELLER)>();
    case ACORN:
      return picture<"arcon", Pose, drawn(ACORN)>();
    case PENGUIN:
      return picture<"penguin", Pose, drawn(PENGUIN)>();
  }
  return {};
}

// The penguin is in water as he is on land.
template <Name Dry, Name Wet>
Sprite dry_or_wet(bool in_water) {
  return in_water && global.powerup != PENGUIN ? own<Wet, PENGUIN>() : own<Dry>();
}

bool carries() {
  const Hero* hero = first<Hero>();
  return hero != nullptr && hero->holding == Hero::CARRYING;
}

}  // namespace

Sprite KAVRA_idle(bool in_water) { return dry_or_wet<"idle", "idle_swim">(in_water); }
Sprite KAVRA_ground_idle() {
  const Hero* hero = first<Hero>();
  return dry_or_wet<"ground_idle", "ground_idle_swim">(hero != nullptr && hero->isswim);
}
Sprite KAVRA_walk(bool in_water) { return dry_or_wet<"walk", "walk_swim">(in_water); }
Sprite KAVRA_kick(bool in_water) {
  return in_water && global.powerup != ACORN ? own<"kick_swim", ACORN>() : own<"kick">();
}
Sprite KAVRA_groundpound_stop() { return spr<"spr_KAVRA_pelto_groundpound_stop">; }
double impact_frame() {
  const Form* form = std::ranges::find(kForms, global.powerup);
  return form == std::end(kForms) ? 0 : static_cast<double>(form - kForms);
}

Sprite KAVRA_flip_start() {
  return global.powerup == PENGUIN ? picture<"big", "flip_start">() : own<"flip_start", PENGUIN>();
}
Sprite KAVRA_flip() {
  return global.powerup == PENGUIN ? KAVRA_idle(false) : own<"flip", PENGUIN>();
}
Sprite KAVRA_walkpipes() { return own<"walkpipes">(); }
Sprite KAVRA_walkhome() { return own<"walkhome">(); }
Sprite KAVRA_run() { return own<"run">(); }
Sprite KAVRA_runmax() { return own<"runmax">(); }
Sprite KAVRA_jump1() { return own<"jump1">(); }
Sprite KAVRA_jump2() { return own<"jump2">(); }
Sprite KAVRA_jump3() { return own<"jump3">(); }
Sprite KAVRA_triple_jump0() { return own<"triple_jump0">(); }
Sprite KAVRA_triple_jump1() { return own<"triple_jump1">(); }
Sprite KAVRA_triple_jump2() { return own<"triple_jump2">(); }
Sprite KAVRA_triple_jump3() { return own<"triple_jump3">(); }
Sprite KAVRA_jump_star() { return own<"jump_star">(); }
Sprite KAVRA_airspin1() { return own<"airspin1">(); }
Sprite KAVRA_spinjump() { return own<"spinjump">(); }
Sprite KAVRA_spincrouch() {
  bool borrows = global.powerup == PROPELLER || global.powerup == ACORN;
  return borrows ? picture<"big", "spincrouch">() : own<"spincrouch", PROPELLER, ACORN>();
}
Sprite KAVRA_groundpound() { return own<"groundpound">(); }
Sprite KAVRA_groundpound_canceled() { return own<"groundpound_canceled">(); }
Sprite KAVRA_standup() { return own<"standup">(); }
Sprite KAVRA_crouch() { return own<"crouch">(); }
Sprite KAVRA_acrouch() { return own<"acrouch">(); }
Sprite KAVRA_crouch_idle() { return own<"crouch_idle">(); }
Sprite KAVRA_crouch_jump() { return own<"crouch_jump">(); }
Sprite KAVRA_crouch_fall() { return own<"crouch_fall">(); }
Sprite KAVRA_skid() { return own<"skid">(); }
Sprite KAVRA_skid_right() { return own<"skid_right">(); }
Sprite KAVRA_skid_left() { return own<"skid_left">(); }
Sprite KAVRA_wall_slide() { return own<"wall_slide", ACORN>(); }
Sprite KAVRA_hold() { return own<"hold">(); }
Sprite KAVRA_hold_ground() { return own<"hold_ground">(); }
Sprite KAVRA_walkhold() { return own<"walkhold">(); }
Sprite KAVRA_hold_jump() { return own<"hold_jump">(); }
Sprite KAVRA_hold_spinjump() { return own<"hold_spinjump">(); }
Sprite KAVRA_hold_airspin() { return own<"hold_airspin">(); }
Sprite KAVRA_swim() { return own<"swim", PENGUIN>(); }
Sprite KAVRA_swim2() { return own<"swim2", PENGUIN>(); }
Sprite KAVRA_swim_fall() { return own<"swim_fall">(); }
Sprite KAVRA_swim_hold() { return own<"swim_hold">(); }
Sprite KAVRA_peltoclimb_start() { return own<"peltoclimb_start", ACORN>(); }
Sprite KAVRA_climb_pole() { return own<"climb_pole">(); }
Sprite KAVRA_goal_pole() { return own<"goal_pole">(); }
Sprite KAVRA_standup_pole() { return own<"standup_pole">(); }
Sprite KAVRA_stun() { return own<"stun">(); }
Sprite KAVRA_drill_spin() {
  if (global.powerup == PROPELLER) return picture<"helice", "drill_spin">();
  return own<"idle">() && global.powerup != SMALL ? picture<"big", "drill_spin">() : Sprite();
}

Sprite arcon_fly_start() {
  return carries() ? picture<"arcon", "flyhold_start">() : picture<"arcon", "fly_start">();
}
Sprite arcon_fly() { return carries() ? picture<"arcon", "flyhold">() : picture<"arcon", "fly">(); }
