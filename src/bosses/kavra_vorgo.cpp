#include "bosses/kavra_vorgo.h"

#include <algorithm>
#include <iterator>

#include "bosses/kavra_vorgo_fire.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"

namespace {

constexpr Sprite kWalks = spr<"spr_KAVRA_vorgo_walk">, kTurns = spr<"spr_KAVRA_vorgo_turning">,
                 kBreathes = spr<"spr_KAVRA_vorgo_fire">, kFans = spr<"spr_KAVRA_vorgo_fire_up">,
                 kJumps = spr<"spr_KAVRA_vorgo_jump">,
                 kFireJumps = spr<"spr_KAVRA_vorgo_fire_jump">,
                 kFalls = spr<"spr_KAVRA_vorgo_fall">;
constexpr double kAnimation = 0.5, kQuick = 0.7, kTurnSpeed = 0.6;

// The frames that act.
constexpr double kSteps[] = {17, 0};
constexpr int kMayAttack = 3;  // the last of the walk in which he begins something else
constexpr double kTurned = 26.4, kBreathFrame = 25;
constexpr double kFanFrames[] = {26, 33, 41, 48, 52};
constexpr double kTakeOff = 20, kRisen = 51, kFallen = 12, kLanded = 14, kRecovered = 30.5;
constexpr double kFireTakeOff = 12, kFireInJump = 34, kFireRisen = 43, kFireInAir = 15;

constexpr int kSoon = 2;  // frames
constexpr int kFirstLook = 20, kLookEvery = 60, kLooksAgain = 10;
constexpr int kJumpWaits = 5, kBreathWaits = 2, kFanWaits = 5, kFanLater = 60;

constexpr double kSetOff = 0.3, kFireJump = 3, kLeastLeap = 0.5;
constexpr double kMouthAhead = 24, kMouthBelow = -10;

// The fan, facing right and left.
struct Shot {
  double ahead, below, right, left;  // degrees
};
constexpr Shot kFan[] = {{19, -7, 350, 190},
                         {19, -14, 0, 180},
                         {17, -20, 20, 160},
                         {14, -25, 38, 142},
                         {17, -27, 43, 128}};

}  // namespace

void KAVRA_vorgo::create() {
  begin();
  sprite = kWalks;
  frame_speed = kAnimation;
  alarm[START] = kSoon;
}

void KAVRA_vorgo::alarm10() {
  hspeed = kSetOff * direct;
  alarm[JUMP] = chance.pick({320, 280, 220});
  alarm[BREATH] = chance.pick({180, 90, 120});
  alarm[FAN] = chance.pick({720, 660, 600, 540});
  alarm[LOOK_BACK] = kFirstLook;
}

void KAVRA_vorgo::walk() {
  if (!big_jump) pace(fire_anim || multi_fire || turning || jump_phase != NONE);
}

void KAVRA_vorgo::meet_wall() { hspeed = hspeed * direct > 0 ? 0 : -hspeed; }

void KAVRA_vorgo::land() {
  if (jump_phase == TAKEN_OFF) sound_granth().restart();
  big_jump = false;
}

// --- What he sets out to do ------------------------------------------------------------------

bool KAVRA_vorgo::is_between_steps() const {
  return sprite != kWalks || less(frame, kMayAttack + 1);
}

void KAVRA_vorgo::alarm11() {
  const bool walks = !airborne() && jump_phase == NONE;
  alarm[LOOK_BACK] = walks ? kLookEvery : kLooksAgain;
  if (!walks || !hero_is_behind()) return;
  turning = true;
  fire_anim = false;
  for (int timer : {JUMP, BREATH, SHOT, FAN, FAN_SHOT}) alarm[timer] = 0;
}

void KAVRA_vorgo::alarm0() {
  if (vspeed != 0 || airborne() || jump_phase == TAKEN_OFF || fire_anim || multi_fire) {
    alarm[JUMP] = chance.pick({120, 60, 180});
  } else if (!is_between_steps()) {
    alarm[JUMP] = kJumpWaits;
  } else if (jump_phase == CROUCHES) {
    leave_ground();
  } else {
    jump_phase = CROUCHES;
    fire_jump = chance.pick({false, false, true, false, true});
  }
}

void KAVRA_vorgo::leave_ground() {
  jump_phase = TAKEN_OFF;
  chance.pick({snd<"snd_KAVRA_vorgo_jump1">, snd<"snd_KAVRA_vorgo_jump2">}).restart();
  alarm[JUMP] = chance.pick({120, 180, 90});
  if (fire_jump) return take_off(kFireJump);
  take_off(chance.pick({3.5, 4.0, 3.5, 4.5}));
  big_jump = chance.pick({false, true, true, false, true});
  if (big_jump) hspeed = leap_speed(kLeastLeap) * direct;
}

void KAVRA_vorgo::alarm1() {
  if (vspeed != 0 || airborne() || jump_phase != NONE || multi_fire)
    alarm[BREATH] = 1;
  else if (!is_between_steps())
    alarm[BREATH] = kBreathWaits;
  else
    fire_anim = true;
}

void KAVRA_vorgo::alarm2() {
  snd<"snd_KAVRA_vorgo_fire">.restart();
  make<KAVRA_vorgo_fire>(x + kMouthAhead * direct, y + kMouthBelow);
}

void KAVRA_vorgo::alarm3() {
  if (vspeed != 0 || airborne() || jump_phase != NONE || fire_anim || multi_fire || turning) {
    alarm[FAN] = kFanLater;
  } else if (chance.whole(0, 1) == 0 || !is_between_steps()) {
    alarm[FAN] = kFanWaits;
  } else {
    snd<"snd_KAVRA_vorgo_multifire">.restart();
    multi_fire = true;
  }
}

void KAVRA_vorgo::alarm4() {
  const Shot& shot = kFan[multi_cont];
  multi_cont = (multi_cont + 1) % static_cast<int>(std::size(kFan));
  snd<"snd_KAVRA_vorgo_fire">.restart();
  make<KAVRA_vorgo_fire_up>(x + shot.ahead * direct, y + shot.below)
      .fly(direct > 0 ? shot.right : shot.left);
}

// --- His pictures ----------------------------------------------------------------------------

void KAVRA_vorgo::end_step() { airborne() ? animate_in_air() : animate_on_ground(); }

void KAVRA_vorgo::animate_on_ground() {
  if (multi_fire) {
    show(kFans, kAnimation);
    if (std::ranges::any_of(kFanFrames, [this](double key) { return reaches(key); }))
      alarm[FAN_SHOT] = 1;
  } else if (jump_phase == CROUCHES) {
    crouch();
  } else if (turning) {
    turn();
  } else if (fire_anim) {
    show(kBreathes, kAnimation);
    if (reaches(kBreathFrame)) alarm[SHOT] = 1;
  } else if (jump_phase == TAKEN_OFF) {
    recover();
  } else {
    stride();
  }
}

void KAVRA_vorgo::crouch() {
  const double last = fire_jump ? kFireTakeOff : kTakeOff;
  show(fire_jump ? kFireJumps : kJumps, kAnimation);
  if (!reaches(last)) return;
  frame = last + 1;
  alarm[JUMP] = 1;
}

void KAVRA_vorgo::recover() {
  show(kFalls, kAnimation);
  if (fire_jump) frame = kLanded;
  fire_jump = false;
  if (at_least(frame, kRecovered)) jump_phase = NONE;
}

void KAVRA_vorgo::turn() {
  show(kTurns, kTurnSpeed);
  if (less(frame, kTurned)) return;
  turning = false;
  direct = -direct;
  sprite = kWalks;
  frame = 1;
  alarm[START] = 1;
}

void KAVRA_vorgo::stride() {
  const auto* hero = world.first(::kind<Pelto>);
  const bool backs = direct < 0 && hspeed > 0;
  const bool hurries = hero != nullptr && more(hero->x, x);
  show(kWalks, backs ? -kAnimation : hurries ? kQuick : kAnimation);
  constexpr Sound kSounds[] = {snd<"snd_KAVRA_vorgo_paso1">, snd<"snd_KAVRA_vorgo_paso2">};
  for (int foot : {0, 1})
    if (reaches(kSteps[foot]) && !::outside_view(*this)) kSounds[foot].restart();
}

void KAVRA_vorgo::animate_in_air() {
  if (turning) {  // cut short
    turning = false;
    alarm[START] = 1;
  }
  if (fire_anim) {
    show(kFireJumps, kAnimation);
    if (reaches(kFireInAir)) alarm[SHOT] = 1;
  } else if (fire_jump) {
    show(kFireJumps, kAnimation, kFireRisen);
    if (reaches(kFireInJump)) alarm[SHOT] = 1;
  } else if (vspeed > 0) {
    const double reached = frame;
    show(kFalls, kAnimation, kFallen);
    if (reached > frame) frame = kFallen;
  } else {
    show(kJumps, kAnimation, kRisen);
  }
}

void KAVRA_vorgo::animation_end() {
  if (sprite == kBreathes && fire_anim) {
    fire_anim = false;
    alarm[BREATH] = chance.pick({180, 90, 120});
  } else if (sprite == kFans && multi_fire) {
    multi_fire = false;
    alarm[FAN] = chance.pick({600, 720, 600, 480});
  }
}
