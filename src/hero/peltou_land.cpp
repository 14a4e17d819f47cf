#include <algorithm>
#include <cmath>

#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hero/modern_poses.h"
#include "hero/peltou_moves.h"

// The modern hero's running and jumping. Three jumps in a row at full speed grow.
namespace {

constexpr double kWalk = 1.3, kRun = 3, kPropeller = 1;  // speed limits
constexpr double kTurn = 0.075;                          // gained besides while he still goes back
constexpr double kDuckFriction = 0.05, kIceDuckFriction = 0.02, kBellyFriction = 0.005;

constexpr double kThirdJump = -4.65, kSkyThirdJump = -3.65;
constexpr double kSpinJump = -3.3, kSkySpinJump = -2.3, kAcornLift = -1.325;
constexpr double kHopOffAnteater = 1.2;
constexpr double kChainSpeed = 2.5, kStarChainSpeed = 3.5;
constexpr int kRestBetweenJumps = 6;  // frames on the ground
constexpr int kNoPoundAfterJump = 8, kFirstShot = 10;

void rest_between_jumps(PeltoU& hero) {
  if (hero.triple_jump != 0 && ++hero.triple_count > kRestBetweenJumps) hero.end_jump_row();
}

double speed_limit(const PeltoU& hero) {
  return (in_propeller_flight(hero) ? kPropeller : run_held() ? kRun : kWalk) + stars();
}

void jump(PeltoU& hero) {
  chain_jump(hero, stars() ? kStarChainSpeed : kChainSpeed);
  double impulse = hero.triple_jump < 3 ? jump_impulse(hero)
                   : night_sky()        ? kSkyThirdJump
                                        : kThirdJump;
  if (hero.triple_jump > 1)
    make_puff(hero.x, hero.y + Pelto::kHeight, spr<"spr_KAVRA_smoke_triplejump">);
  take_off(hero, impulse, sound_jump());
  hero.gp_limit = kNoPoundAfterJump;
}

void leave_mount(PeltoU& hero) {
  if (!riding()) return;
  if (global.drovi == ANTEATER) hero.hspeed = -kHopOffAnteater * hero.direct;
  get_off(hero);
}

void spin_jump(PeltoU& hero) {
  hero.end_jump_row();
  hero.frame = 0;
  hero.isduck = false;
  hero.y -= 1;
  hero.stompstyle = true;
  hero.alarm[Pelto::SHOT] = kFirstShot;
  double impulse = night_sky() ? kSkySpinJump : kSpinJump;
  take_off(hero, global.powerup == ACORN ? impulse + kAcornLift : impulse, sound_spinjump());
  leave_mount(hero);
}

void press_spin(PeltoU& hero) {
  bool seated = riding() && hero.holding == Pelto::RIDING;
  bool ready = seated ? same(hero.vspeed, 0) : global.powerup != PROPELLER;
  if (may_jump(hero) && !hero.isduck && ready) {
    spin_jump(hero);
  } else if (seated && hero.state == Pelto::AIRBORNE && !same(hero.vspeed, 0)) {
    jump(hero);
    leave_mount(hero);
  }
}

void press_keys(PeltoU& hero) {
  if (hero.disablecontrols != Pelto::ENABLED) return;
  if (keys.pressed(global.saltar) && may_jump(hero)) jump(hero);
  if (keys.pressed(global.saltar_spin)) press_spin(hero);
}

// The acorn's glide turns in a picture of its own; his looks follow when it ends.
bool turns_in_glide(PeltoU& hero, int way) {
  Sprite turn = spr<"spr_KAVRA_pelto_arcon_fly_turn">;
  constexpr double kLastOfTurn = 15;
  bool glides = hero.sprite == arcon_fly_start() || hero.sprite == arcon_fly();
  if (glides && hero.direct != way) {
    hero.sprite = turn;
    hero.frame = way > 0 ? kLastOfTurn : 0;
  }
  return way < 0 && hero.sprite == turn;
}

void steer(PeltoU& hero, int way) {
  bool turning = turns_in_glide(hero, way);
  gain_speed(hero, way, kTurn);
  if (hero.walljump == 0 && !turning) hero.direct = way;
  hero.direct_turn = way;
}

void move_across(PeltoU& hero) {
  bool grounded = hero.state != Pelto::AIRBORNE;
  if (hero.isduck && grounded) {
    double friction = hero.slide == 1 ? kBellyFriction
                      : hero.snow     ? kIceDuckFriction
                                      : kDuckFriction;
    hero.hspeed = approach(hero.hspeed, 0, friction);
    return;
  }
  int way = hero.disablecontrols == Pelto::ENABLED ? direction_held() : 0;
  if (way != 0 && (!hero.walljump_ex || more(hero.hspeed * way, 0)))
    steer(hero, way);
  else if (way == 0 && (grounded || in_propeller_flight(hero)))
    lose_speed(hero);
  if (grounded) obey_limit(hero);
}

}  // namespace

void chain_jump(PeltoU& hero, double speed_needed) {
  bool grows = hero.run_meter_full() && more(std::abs(hero.hspeed), speed_needed) && !hero.isduck &&
               hero.holding == Pelto::FREE;
  hero.triple_jump = grows ? (hero.triple_jump + 1) % 4 : 0;
  if (grows) hero.triple_count = 0;
  if (hero.triple_jump == 2) snd<"snd_KAVRA_triplejump_0">.play();
  if (hero.triple_jump == 3)
    chance
        .pick({snd<"snd_KAVRA_triplejump_1">, snd<"snd_KAVRA_triplejump_2">,
               snd<"snd_KAVRA_triplejump_3">})
        .play();
}

void PeltoU::land_physics() {
  bool grounded = find_ground(*this);
  if (gone()) return;
  if (grounded) rest_between_jumps(*this);
  if (groundpount == NO_STRIKE && disablecontrols == DIVING) disablecontrols = ENABLED;
  pound_ground(*this);
  hspeedmax = speed_limit(*this);
  press_keys(*this);
  slide_on_belly(*this);
  use_propeller(*this);
  spin_in_air(*this);
  end_rise(*this);
  move_across(*this);
  if (state == AIRBORNE || statedelay > 0) fall(*this);
  boost_acorn(*this);
  grab_vine(*this);
  if (state != AIRBORNE) stompstyle = false;
}
