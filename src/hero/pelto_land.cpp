#include <algorithm>
#include <cmath>

#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"

// Walking, running and jumping. All speeds are pixels a frame; the runtime adds the gravity chosen
// here to the vertical speed before it moves him.
namespace {

constexpr int kLedgeFrames = 4;  // after a ledge in which he may still jump
constexpr int kFirstShot = 10;   // out of a spin jump
constexpr int kTurnAround = 7;   // with what he carries

// Speed limits.
constexpr double kWalk = 1.3, kRun = 3;
constexpr double kSlowWalk = 1, kSlowRun = 1.3;  // the frog on land, and with the bow drawn
constexpr double kFall = 4, kThrustFall = 6;
constexpr double kNightSkyFall = 2, kNightSkyThrustFall = 4;
constexpr double kGlideFall = 1;

// Gained or lost in each frame.
constexpr double kSpeedUp = 0.06, kTurn = 0.07;  // a turn gains both
constexpr double kIceSpeedUp = 0.05, kIceTurn = 0.03;
constexpr double kFriction = 0.05, kIceFriction = 0.005, kIceDuckFriction = 0.01;
constexpr double kOverspeedFriction = 0.025;

// Upward speed of a jump, by how fast he runs.
constexpr double kFast = 2.8, kSlow = 1;
struct Impulse {
  double fast, moving, slow;
};
constexpr Impulse kJump = {-4.3, -4.05, -3.95}, kHenJump = {-4.8, -4.55, -4.45};
constexpr Impulse kSkyJump = {-3.3, -2.95, -2.85}, kSkyHenJump = {-3.8, -3.55, -3.45};
constexpr double kSpinJump = -3.3, kSkySpinJump = -2.3;
constexpr double kHopOffAnteater = 1.2;

// Gravity in the air, by what he does: the fan's beat holds it for a while, most of all in
// flight, and the costume's down-thrust plunges.
struct Falling {
  double usual, leaf, beat, flying_beat, thrust;
};
constexpr Falling kNightSky = {0.05, 0.04, 0.02, 0, 0.05};
constexpr Falling kDown = {0.3, 0.2, 0.15, 0, 0.6};
constexpr Falling kRising = {0.1, 0.1, 0.1, 0.1, 0.1};  // with the jump key held
constexpr double kRisingEnds = -1;

constexpr int kBeat = 16, kBeatAgain = 12, kBeatHold = 8;
constexpr double kBeatLift = -1.5;

bool on_ground(const Pelto& hero) {
  if (!same(hero.gravity, 0) || hero.groundpount == Pelto::WINDING_UP) return false;
  Box row = under_feet(hero), around = row;
  around.top -= 2;  // a lift may hold him a little inside
  return floor_under(hero, families<Solidtop>, around) ||
         floor_under(hero, families<Physicssolid>, row) ||
         (walks_on_liquid(hero) && floor_under(hero, families<Lava_water_ossel>, row));
}

void limit_fall(Pelto& hero) {
  if (hero.down_atack == Pelto::WINDING_UP) {
    hero.vspeed = 0;
    hero.gravity = 0;
  } else {
    hero.vspeed =
        std::min<double>(hero.vspeed, hero.down_atack == Pelto::STRIKING ? kThrustFall : kFall);
  }
}

double speed_limit(const Pelto& hero) {
  bool slow = (global.powerup == FROG && hero.holding == Pelto::FREE) || hero.arrow > 0;
  double limit = run_held() ? (slow ? kSlowRun : kRun) : (slow ? kSlowWalk : kWalk);
  return limit + count<Invincibility>();
}

void press_jump(Pelto& hero) {
  bool shield = is_behind_shield(hero) && !riding();
  if (may_jump(hero) && !shield) take_off(hero, jump_impulse(hero), sound_jump());
}

void spin_jump(Pelto& hero) {
  hero.frame = 0;
  hero.isduck = false;
  hero.y -= 1;
  hero.stompstyle = true;
  hero.alarm[Pelto::SHOT] = kFirstShot;
  take_off(hero, night_sky() ? kSkySpinJump : kSpinJump, sound_spinjump());
  if (global.drovi == ANTEATER) hero.hspeed = -kHopOffAnteater * hero.direct;
  if (riding()) get_off(hero);
}

// Spins in the last classic style; is a second jump key in the others, and leaves any mount.
void press_spin(Pelto& hero) {
  bool ready = may_jump(hero), seated = hero.holding == Pelto::RIDING && riding();
  if (global.apariencia == PELK && ready && !hero.isduck &&
      (hero.holding == Pelto::FREE || (seated && same(hero.vspeed, 0)))) {
    spin_jump(hero);
    return;
  }
  bool jumps = hero.holding == Pelto::CARRYING && ready;
  if (global.apariencia == PELK)
    jumps |= riding() && !same(hero.vspeed, 0) && hero.state == Pelto::AIRBORNE;
  else
    jumps |= riding() || (global.powerup != COSTUME && ready);
  if (!jumps) return;
  take_off(hero, jump_impulse(hero), sound_jump());
  if (riding()) {
    if (exists<Tobbelshoe>()) hero.stompstyle = false;
    hero.y -= 1;  // out of the lava on which he may have floated
    get_off(hero);
  }
}

void press_keys(Pelto& hero) {
  if (hero.disablecontrols == Pelto::ENABLED) {
    if (keys.pressed(global.saltar)) press_jump(hero);
    if (keys.pressed(global.saltar_spin)) press_spin(hero);
  }
  end_rise(hero);
}

void face(Pelto& hero, int way) {
  bool keeps = hero.arrow > 0 || (global.apariencia == ORVO && hero.state == Pelto::AIRBORNE &&
                                  hero.inclown != Pelto::CLAWED);
  // A turn to the left shows one frame after the key.
  if (!keeps && (way > 0 || hero.direct_turn < 0)) hero.direct = way;
  hero.direct_turn = way;
}

void accelerate(Pelto& hero, int way) {
  if (global.apariencia == PELK && hero.holding == Pelto::CARRYING && hero.direct != way &&
      !hero.stompstyle) {
    hero.turning = true;
    hero.alarm[Pelto::SPIN] = kTurnAround;
  }
  gain_speed(hero, way, kTurn);
  face(hero, way);
}

void move_across(Pelto& hero) {
  bool grounded = hero.state != Pelto::AIRBORNE;
  if (hero.isduck && grounded) {
    hero.hspeed = approach(hero.hspeed, 0, hero.snow ? kIceDuckFriction : kFriction);
    return;
  }
  int way = direction_held();
  if (way != 0 && hero.disablecontrols == Pelto::ENABLED && !hero.modo_vuelo &&
      hero.dash_atack == Pelto::NO_STRIKE)
    accelerate(hero, way);
  else if (grounded)
    lose_speed(hero);
  if (grounded) obey_limit(hero);
}

double gravity_of(const Pelto& hero, const Falling& falling) {
  if (global.powerup == LEAF)
    return hero.ygrav ? falling.leaf : hero.run_meter_full() ? falling.flying_beat : falling.beat;
  return hero.down_atack == Pelto::STRIKING ? falling.thrust : falling.usual;
}

void glide(Pelto& hero) {
  if (!more(hero.vspeed, 0) || hero.sprite == pelto_cap_fly_decender()) return;
  if (!jump_held() && !(spin_held() && !supported(hero))) return;
  hero.gravity *= 0.5;
  hero.vspeed = std::min<double>(hero.vspeed, kGlideFall);
}

void fall(Pelto& hero) {
  if (night_sky()) {
    hero.gravity = gravity_of(hero, kNightSky);
    hero.vspeed = std::min<double>(
        hero.vspeed, hero.down_atack == Pelto::STRIKING ? kNightSkyThrustFall : kNightSkyFall);
  } else if (hero.jumpnow == Pelto::RISING && at_most(hero.vspeed, kRisingEnds)) {
    hero.gravity = gravity_of(hero, kRising);
  } else {
    hero.gravity = gravity_of(hero, kDown);
    if (hero.jumpnow == Pelto::RISING) hero.jumpnow = Pelto::SPENT;
  }
  if (global.powerup == CAPE) glide(hero);
}

void hold_beat(Pelto& hero) {
  if (global.powerup != LEAF || hero.state != Pelto::AIRBORNE) hero.disablegrav = 0;
  if (global.powerup != LEAF) return;
  hero.ygrav = hero.disablegrav == 0;
  if (hero.disablegrav > 0) --hero.disablegrav;
}

// Slows the fall; with a full run meter he flies.
void beat_fan(Pelto& hero) {
  if (global.powerup != LEAF || hero.state != Pelto::AIRBORNE || hero.stompstyle ||
      hero.disablecontrols != Pelto::ENABLED || global.drovi == ANTEATER ||
      !keys.pressed(global.saltar) || hero.jumpnow == Pelto::RISING || hero.wiggle >= kBeatAgain ||
      hero.sprite == peltojumpstar())
    return;
  if (!snd<"snd_atack_leaf">.playing()) snd<"snd_atack_leaf">.play();
  hero.wiggle = kBeat;
  hero.disablegrav = kBeatHold;
  if (hero.run_meter_full())
    hero.vspeed = kBeatLift;
  else
    hero.vspeed = less(hero.vspeed, 0) ? std::max(hero.vspeed + 0.05, 0.0) : 0;
}

}  // namespace

bool find_ground(Pelto& hero) {
  if (!on_ground(hero)) {
    if (++hero.statedelay > kLedgeFrames) hero.state = Pelto::AIRBORNE;
    return false;
  }
  if (less(hero.vspeed, 0)) {
    hero.state = Pelto::AIRBORNE;
  } else if (!changing_form()) {
    hero.yview = hero.y + Pelto::kHeight;
    stand(hero);
  }
  return true;
}

bool may_jump(const Pelto& hero) {
  return hero.canjump && hero.jumpnow == Pelto::GROUNDED && hero.state < Pelto::AIRBORNE;
}

double jump_impulse(const Pelto& hero) {
  bool hen = global.powerup == HEN;
  const Impulse& impulse = night_sky() ? (hen ? kSkyHenJump : kSkyJump) : (hen ? kHenJump : kJump);
  double speed = std::abs(hero.hspeed);
  return more(speed, kFast) ? impulse.fast : less(speed, kSlow) ? impulse.slow : impulse.moving;
}

void take_off(Pelto& hero, double impulse, Sound sound) {
  hero.vspeed = impulse;
  hero.jumpnow = Pelto::RISING;
  hero.s_hen = true;
  hero.state = Pelto::AIRBORNE;
  sound.play();
}

void end_rise(Pelto& hero) {
  bool let_go = keys.released(global.saltar) || keys.released(global.saltar_spin);
  if (let_go && hero.jumpnow == Pelto::RISING) hero.jumpnow = Pelto::SPENT;
}

void gain_speed(Pelto& hero, int way, double turn) {
  double speed = hero.hspeed * way;
  if (!less(speed, hero.hspeedmax)) return;
  bool turns = less(speed, 0), icy = hero.snow && same(hero.gravity, 0);
  hero.hspeed += way * (icy ? (turns ? kIceTurn : kIceSpeedUp) : kSpeedUp + turns * turn);
}

void lose_speed(Pelto& hero) {
  hero.hspeed = approach(hero.hspeed, 0, hero.snow ? kIceFriction : kFriction);
}

void obey_limit(Pelto& hero) {
  if (more(std::abs(hero.hspeed), hero.hspeedmax))
    hero.hspeed = approach(hero.hspeed, 0, kOverspeedFriction);
}

void Pelto::land_physics() {
  find_ground(*this);
  if (gone()) return;
  if (down_atack == NO_STRIKE && disablecontrols == DIVING) disablecontrols = ENABLED;
  limit_fall(*this);
  hspeedmax = speed_limit(*this);
  press_keys(*this);
  move_across(*this);
  if (state == AIRBORNE || statedelay > 0) fall(*this);
  grab_vine(*this);
  if (state != AIRBORNE) stompstyle = false;
  hold_beat(*this);
  costume_moves(*this);
  if (global.apariencia == ORVO && global.powerup != COSTUME) holding = FREE;
  cape_moves(*this);
  beat_fan(*this);
}
