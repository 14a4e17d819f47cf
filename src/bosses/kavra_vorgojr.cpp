#include "bosses/kavra_vorgojr.h"

#include <cmath>

#include "bosses/vorgojr_fire.h"
#include "core/parents/score.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "engine/sound/sound.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"

namespace {

constexpr Sprite kStands = spr<"spr_KAVRA_vorgojr_walk">, kJumps = spr<"spr_KAVRA_vorgojr_jump">,
                 kBreathes = spr<"spr_KAVRA_vorgojr_fire">,
                 kThrows = spr<"spr_KAVRA_vorgojr_hammer">,
                 kPounds = spr<"spr_KAVRA_vorgojr_groundpount">,
                 kHovers = spr<"spr_KAVRA_vorgojr_fly">, kHurts = spr<"spr_KAVRA_vorgojr_hurt">,
                 kHides = spr<"spr_KAVRA_vorgojr_shell_inside">;
constexpr double kAnimation = 0.5;

// The frames that act, and those at which a picture waits.
constexpr double kTakeOff = 12, kInAir = 16, kRecovered = 24.5;
constexpr double kBreathFrame = 11, kWoundUp = 11.5, kPounding = 11;

constexpr int kShots = 3, kBetweenShots = 30, kAgain = 30, kInhales = 20;
constexpr double kJump = 3.5, kJumpAhead = 2, kHurried = 64;
constexpr double kMouthAhead = 13, kMouthBelow = 3;

constexpr double kLeap = 6, kDrop = 1, kDropGravity = 0.4, kFastestDrop = 7;
constexpr double kDustAbove = 16;
constexpr int kHoverTime = 40, kRecovers = 20;

constexpr int kDazed = 60, kBeaten = 30;
constexpr int kPoints = 5;  // 4000

}  // namespace

void KAVRA_vorgojr::create() {
  Vorgojr::create();
  frame_speed = kAnimation;
}

bool KAVRA_vorgojr::is_idle() const {
  return vspeed == 0 && !airborne() && jump == ON_FLOOR && groundpount == NONE;
}
bool KAVRA_vorgojr::is_rooted() const { return Vorgojr::is_rooted() || groundpount != NONE; }
bool KAVRA_vorgojr::hangs() const { return stomp < 0 || winds_up || Vorgojr::hangs(); }

// --- Jumps -----------------------------------------------------------------------------------

void KAVRA_vorgojr::alarm0() {
  if (jump == ON_FLOOR && is_idle() && !fire_anim && fire == 0) {
    jump = CROUCHES;
    return;
  }
  if (jump != CROUCHES || airborne()) {
    alarm[HOP] = kAgain;
    return;
  }
  jump = TAKEN_OFF;
  take_off(kJump);
  snd<"snd_KAVRA_vorgojr_jump">.restart();
  const auto* hero = world.first(::kind<Pelto>);
  const double ahead = hero != nullptr ? hero->x - x : 0;
  hspeed = more(std::abs(ahead), kHurried) ? kJumpAhead * sign(ahead)
                                           : chance.pick({-kJumpAhead, kJumpAhead});
  alarm[HOP] = chance.pick({120, 180, 120, 90});
}

// --- Flames and hammers ----------------------------------------------------------------------

void KAVRA_vorgojr::alarm1() {
  if (!is_idle()) {
    alarm[ATTACK] = 1;
    return;
  }
  fire_anim = true;
  if (wings) alarm[THROW] = kInhales;
}

void KAVRA_vorgojr::spit() {
  snd<"snd_KAVRA_vorgojr_fire">.restart();
  make<KAVRA_vorgojr_fire>(x + kMouthAhead * direct, y + kMouthBelow);
}

void KAVRA_vorgojr::alarm9() {
  fire_anim = fire < kShots;
  if (fire_anim) return;
  fire = 0;
  alarm[ATTACK] = chance.pick({240, 300});
}

// --- The pound -------------------------------------------------------------------------------

void KAVRA_vorgojr::alarm3() {
  if (!is_idle() || fire != 0) {
    alarm[POUND] = 1;
    return;
  }
  drop_plans();
  fire_anim = false;
  groundpount = RISES;
  jump = CROUCHES;
}

void KAVRA_vorgojr::alarm4() {
  jump = TAKEN_OFF;
  take_off(kLeap);
  snd<"snd_KAVRA_vorgojr_jump">.restart();
  snd<"snd_KAVRA_vorgojr_groundpount">.play();
}

void KAVRA_vorgojr::reach_top() {
  if (wings)
    groundpount_wings = kHoverTime;
  else
    drop();
}

void KAVRA_vorgojr::let_go() {
  winds_up = false;
  groundpount = DROPS;
  vspeed = kDrop;
  jump = ON_FLOOR;
}

void KAVRA_vorgojr::land() {
  Vorgojr::land();
  if (groundpount != LANDED) return;
  make_dust(x, y - kDustAbove);
  alarm[START] = kRecovers;
}

Vorgojr::Fall KAVRA_vorgojr::air() const {
  return groundpount == DROPS ? Fall{kDropGravity, kFastestDrop} : Vorgojr::air();
}

// --- His pictures ----------------------------------------------------------------------------

void KAVRA_vorgojr::crouch() {
  show(kJumps, kAnimation);
  if (less(frame, kTakeOff)) return;
  frame = kTakeOff + 1;
  alarm[groundpount == RISES ? LEAP : HOP] = 1;
}

void KAVRA_vorgojr::end_step() {
  if (ready) return;
  if (airborne()) {
    fire_anim = false;
    fire = 0;
  }
  if (!airborne() && jump == CROUCHES) {
    crouch();
  } else if (groundpount_wings > 0) {
    show(kHovers, 0);
  } else if (winds_up) {
    show(kPounds, kAnimation);
    if (at_least(frame, kWoundUp)) let_go();
  } else if (groundpount >= DROPS) {
    show(kPounds, 0);
    frame = kPounding;
  } else if (airborne()) {
    jump == ON_FLOOR ? show(kStands, kAnimation) : show(kJumps, kAnimation, kInAir);
  } else if (fire_anim) {
    show(wings ? kThrows : kBreathes, kAnimation);
    if (!wings && reaches(kBreathFrame)) alarm[SPIT] = 1;
  } else if (jump == TAKEN_OFF) {
    show(kJumps, kAnimation);
    if (at_least(frame, kRecovered)) jump = ON_FLOOR;
  } else {
    show(kStands, kAnimation);
  }
}

void KAVRA_vorgojr::animation_end() {
  if (sprite == kBreathes) {
    fire_anim = false;
    alarm[AIM] = kBetweenShots;
  } else if (sprite == kHides) {
    frame = sprite->frames() - 1;
    frame_speed = 0;
    alarm[WITHDRAW] = 1;
  }
}

// --- Hurt ------------------------------------------------------------------------------------

void KAVRA_vorgojr::stomped(Instance& hitter) {
  if (ready) return;
  const bool beaten = --hitpoints == 0;
  if (beaten) {
    make_puff(hitter.x, hitter.bottom() - 8, spr<"spr_KAVRA_effect_stomp_boss">).depth = -3;
    make<Score>(box().xcentre() - 8, top()).award(kPoints);
  }
  (beaten ? snd<"snd_KAVRA_vorgojr_dead"> : snd<"snd_KAVRA_vorgojr_stomp">).play();
  sprite = kHurts;
  frame = 0;
  frame_speed = kAnimation;
  hspeed = 0;
  ready = true;
  stomp = -1;
  drop_plans();
  if (beaten) alarm[WITHDRAW] = 0;  // he may just have been about to hide from afar
  alarm[RETREAT] = beaten ? kBeaten : kDazed;
}

void KAVRA_vorgojr::alarm5() {
  if (hitpoints == 0) return die(*this);
  snd<"snd_KAVRA_vorgojr_inside">.play();
  sprite = kHides;
  frame = 0;
  frame_speed = kAnimation;
}

void KAVRA_vorgojr::die(Instance& hitter) {
  Enemy_dead& corpse = leave_young_corpse(*this, hitter);
  if (!dead_h) corpse.hspeed = -direct;
}
