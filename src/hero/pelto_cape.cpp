#include "core/level/levelmanager.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"

// With a full run meter the cape takes off; holding the run key he then flies, and steers by
// leaning: forwards dives, and backwards rises, most of all out of a full dive.
namespace {

constexpr double kTakeOff = -3.5;
constexpr int kTakeOffStep = 2, kTakeOffEnd = 145;  // 73 frames
constexpr double kFlightStart = 0.4, kLeanBack = 3;
constexpr double kMeterRest = 15;  // frames until the run meter fills again
constexpr int kStrongRise = 6, kRise = 3;
constexpr double kStrongRiseSpeed = -4.8, kRiseSpeed = -2.8;
constexpr double kFullDive = 2;  // frame of the dive pose

bool may_take_off(const Pelto& hero) { return hero.run_meter_full() && !hero.canfly; }

void pose(Pelto& hero, Sprite sprite, double speed) {
  hero.sprite = sprite;
  hero.frame = 0;
  hero.frame_speed = speed;
}

void end_take_off(Pelto& hero) {
  hero.canfly = true;
  hero.jumpnow = Pelto::SPENT;
  hero.fly_cap = 0;
}

// Returns whether he goes on flying.
bool take_flight(Pelto& hero) {
  end_take_off(hero);
  if (Levelmanager* manager = level()) {
    manager->pmeter = 0;
    manager->alarm[Levelmanager::RUN_METER] = kMeterRest;
  }
  if (!run_key_held() || hero.holding != Pelto::FREE) return false;
  hero.modo_vuelo = true;
  return true;
}

// One frame of take-off; true in its last.
bool rise(Pelto& hero) {
  hero.vspeed = kTakeOff;
  hero.jumpnow = Pelto::RISING;
  hero.fly_cap += kTakeOffStep;
  return hero.fly_cap > kTakeOffEnd;
}

void steer(Pelto& hero) {
  int forwards = hero.direct > 0 ? global.derecha : global.izquierda;
  int backwards = hero.direct > 0 ? global.izquierda : global.derecha;
  if (keys.pressed(backwards)) {
    hero.vspeed = kLeanBack;
    if (hero.sprite == pelto_cap_fly() && at_least(hero.frame, hero.sprite->frames() - 2))
      pose(hero, pelto_cap_fly_acender(), 0.15);
  }
  if (keys.held(forwards) && !keys.held(backwards) && hero.sprite == pelto_cap_fly() &&
      at_least(hero.frame, hero.sprite->frames() - 1))
    pose(hero, pelto_cap_fly_decender(), 0.18);
  if (keys.released(forwards) && hero.sprite == pelto_cap_fly_decender()) {
    if (at_least(hero.frame, kFullDive)) {
      pose(hero, pelto_cap_fly_acender_decender(), 0.2);
      hero.fly_high = kStrongRise;
    } else {
      pose(hero, pelto_cap_fly_acender(), 0.15);
    }
  }
}

}  // namespace

void cape_moves(Pelto& hero) {
  if (global.powerup != CAPE || hero.state != Pelto::AIRBORNE || hero.isduck ||
      hero.disablecontrols != Pelto::ENABLED)
    return;
  bool jump = jump_held(), spin = spin_held();
  if (jump && !spin && !hero.stompstyle && may_take_off(hero) && rise(hero)) {
    if (take_flight(hero)) hero.vspeed = kFlightStart;
    hero.jumpnow = Pelto::RISING;
  }
  if (keys.released(global.saltar) && may_take_off(hero)) take_flight(hero);

  Box box = hero.box();
  if (less(hero.vspeed, 0) && may_take_off(hero) && !hero.stompstyle &&
      hero.touching<Solid>({box.left - 3, box.top, box.right + 3, box.top}))
    take_flight(hero);

  if (hero.modo_vuelo && hero.canfly) {
    if (keys.released(global.lanzar_agarrar)) hero.modo_vuelo = false;
    if (run_key_held()) steer(hero);
  }

  if (spin && !jump && may_take_off(hero) && rise(hero)) {
    end_take_off(hero);
    hero.jumpnow = Pelto::RISING;
  }
  if (keys.released(global.saltar_spin) && hero.run_meter_full()) end_take_off(hero);
}

void Pelto::animation_end() {
  if (global.powerup != CAPE) return;
  if (sprite == pelto_cap_fly() || sprite == pelto_cap_fly_decender()) {
    frame_speed = 0;
    frame = kFullDive;
  } else if (sprite == pelto_cap_fly_acender()) {
    vspeed = fly_high == kStrongRise ? kStrongRiseSpeed : kRiseSpeed;
    fly_high = kRise;
    jumpnow = RISING;
    snd<"snd_peltocap_rise">.play();
    sprite = pelto_cap_fly();
  } else if (sprite == pelto_cap_fly_acender_decender()) {
    sprite = pelto_cap_fly_acender();
  }
}
