#include "bosses/pelk_vorgo.h"

#include <cmath>
#include <iterator>

#include "bosses/vorgo_fire.h"
#include "engine/sound/sound.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"

namespace {

constexpr Sprite kWalks = spr<"spr_vorgo_walk">, kTurns = spr<"spr_vorgo_turning">,
                 kBreathes = spr<"spr_vorgo_fire">, kJumps = spr<"spr_vorgo_jump">,
                 kLeaps = spr<"spr_vorgo_atack">, kInhales = spr<"spr_vorgo_prepare_fire">,
                 kBlazes = spr<"spr_vorgo_big_fire">;
constexpr double kAnimation = 0.1, kCalm = 0.09, kQuick = 0.14;
// Where these pictures stop.
constexpr double kTurned = 2.9, kBlown = 1.9, kCrouched = 2.9, kInhaled = 4.9;
constexpr int kInLeap = 3;

constexpr int kSoon = 2, kOften = 2;  // frames
constexpr int kFirstLook = 20, kLookEvery = 60, kLooksAgain = 10;
constexpr int kJumpEvery = 120, kMouthOpen = 20, kCrouchTime = 30, kFlameEvery = 25,
              kAfterBlaze = 10;

constexpr double kSetOff = 0.3, kFar = 80, kLeastLeap = 0.8;
constexpr double kMouthAhead = 20, kMouthBelow = -11;
constexpr double kThrowAhead = 21, kThrowBelow = -23, kRainAhead = 224;
constexpr double kThrows[] = {0.8, 0.7, 0.6, 0.5, 0.4};  // the flames' speeds

}  // namespace

void PELK_vorgo::create() {
  begin();
  sprite = kWalks;
  frame_speed = kCalm;
  alarm[START] = kSoon;
}

void PELK_vorgo::drop_plans() {
  for (int timer : {JUMP, OPEN_MOUTH, BREATH, SHUT_MOUTH, CROUCH, LEAP, INHALE, FLAME})
    alarm[timer] = 0;
  fire = false;
}

void PELK_vorgo::alarm10() {
  hspeed = -kSetOff;
  alarm[JUMP] = chance.pick({120, 120, 180});
  alarm[OPEN_MOUTH] = chance.pick({180, 90, 120});
  alarm[CROUCH] = chance.pick({480, 480, 520, 340});
  alarm[INHALE] = chance.pick({420, 560, 320, 480});
  alarm[LOOK_BACK] = kFirstLook;
}

// --- Walking, turning and breathing ----------------------------------------------------------

void PELK_vorgo::walk() {
  if (state <= JUMPS) pace(fire || turning);
}

void PELK_vorgo::step() {
  Final_boss::step();
  if (gone()) return;
  const auto* hero = world.first(::kind<Pelto>);
  const bool follows = state <= JUMPS && hspeed > 0 && hero != nullptr && more(hero->x, x);
  if (!follows)
    turn_at_ledge();
  else if (is_at_ledge())
    hspeed = 0;  // he waits for the hero beyond
}

void PELK_vorgo::alarm11() {
  alarm[LOOK_BACK] = state == WALKS ? kLookEvery : kLooksAgain;
  if (state != WALKS || !hero_is_behind()) return;
  turning = true;
  drop_plans();
}

void PELK_vorgo::turn_about() {
  turning = false;
  direct = -direct;
  alarm[START] = 1;
}

void PELK_vorgo::alarm1() {
  fire = true;
  alarm[BREATH] = kMouthOpen;
}

void PELK_vorgo::alarm2() {
  breathe(kMouthAhead, kMouthBelow).decender = Vorgo_fire::DIPS;
  alarm[SHUT_MOUTH] = kMouthOpen;
}

void PELK_vorgo::alarm3() {
  fire = false;
  alarm[OPEN_MOUTH] = chance.pick({120, 120, 220, 90});
}

void PELK_vorgo::end_step() {
  if (state <= JUMPS && turning) {
    show(kTurns, kAnimation);
    if (at_least(frame, kTurned)) turn_about();
  } else if (state <= JUMPS && fire) {
    show(kBreathes, kAnimation, kBlown);
  } else if (state == WALKS) {
    const auto* hero = world.first(::kind<Pelto>);
    show(kWalks, hero != nullptr && more(hero->x, x) ? kQuick : kCalm);
  } else if (state == JUMPS) {
    show(kJumps, 0);
  } else if (state == CROUCHES) {
    show(kLeaps, kAnimation, kCrouched);
  } else if (state == LEAPS) {
    show(kLeaps, 0);
    frame = kInLeap;
  } else if (state == INHALES) {
    show(kInhales, kAnimation, kInhaled);
  } else {
    show(kBlazes, kAnimation);
  }
}

// --- Jumps and leaps -------------------------------------------------------------------------

void PELK_vorgo::alarm0() {
  alarm[JUMP] = kJumpEvery;
  if (vspeed != 0 || state != WALKS || turning) return;
  alt = chance.whole(1, 7) == 1;
  if (alt) {
    alarm[CROUCH] = 1;
    return;
  }
  take_off(chance.pick({2.5, 2.5, 2.5, 3.5}));
  state = JUMPS;
}

void PELK_vorgo::alarm4() {
  const auto* hero = world.first(::kind<Pelto>);
  const bool far = hero != nullptr && more(std::abs(hero->x - x), kFar);
  if (state != WALKS || turning || (!far && !alt)) {
    alarm[CROUCH] = kOften;
    return;
  }
  state = CROUCHES;
  alt = false;
  drop_plans();
  alarm[LEAP] = kCrouchTime;
}

void PELK_vorgo::alarm5() {
  take_off(chance.pick({3.0, 3.0, 3.0, 3.5}));
  hspeed = leap_speed(kLeastLeap) * direct;
  state = LEAPS;
}

void PELK_vorgo::land() {
  if (state == LEAPS) alarm[START] = 1;
  if (state < INHALES) state = WALKS;
}

void PELK_vorgo::meet_wall() {
  if (state != CROUCHES && state != LEAPS) return Final_boss::meet_wall();
  hspeed = 0;
  if (state == LEAPS) {
    state = WALKS;
    alarm[START] = 1;
  }
}

// --- The fire rain ---------------------------------------------------------------------------

void PELK_vorgo::alarm6() {
  if (vspeed != 0 || turning || state != WALKS) {
    alarm[INHALE] = kOften;
    return;
  }
  state = INHALES;
  hspeed = 0;
  drop_plans();
  alarm[FLAME] = kFlameEvery;
}

void PELK_vorgo::alarm7() {
  snd<"snd_flames">.play();
  state = BLAZES;
  auto& flame = make<Vorgofire_up>(x + kThrowAhead * direct, y + kThrowBelow);
  flame.direct = direct;
  flame.hspeed = kThrows[disup_cont] * direct;
  if (++disup_cont < static_cast<int>(std::size(kThrows))) {
    alarm[FLAME] = kFlameEvery;
    return;
  }
  flame.last = true;
  flame.pos = x + kRainAhead * direct;
  disup_cont = 0;
  state = WALKS;
  alarm[START] = kAfterBlaze;
}
