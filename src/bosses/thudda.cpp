#include "bosses/thudda.h"

#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr int kResting = 80, kUntilAttack = 240;
constexpr int kFirstWalk = 60, kWalk = 30, kLook = 5;
constexpr int kCrouch = 20, kAfterLeap = 120, kNotYet = 60;
constexpr int kDazed = 60, kDefeated = 120;

constexpr double kWalkSpeed = 0.6, kRamSpeed = 3, kLeapSpeed = 1.5;
constexpr double kBraking = 0.15;
constexpr double kHop = 3, kLeap = 6;

constexpr double kCalm = 0.15, kQuick = 0.2;  // animation

Sprite moves() { return in_style<"thudda">(); }
Sprite stands_up() { return in_style<"thudda_up">(); }
Sprite rests() { return in_style<"thudda_rest">(); }
Sprite lies() { return in_style<"thudda_dead">(); }

}  // namespace

void Thudda::create() {
  begin();
  sprite = rests();
  frame_speed = kCalm;
  stomp = 1;
  ready = true;
  alarm[SET_OFF] = kResting;
  alarm[ATTACK] = kUntilAttack;
}

void Thudda::go(double speed) { hspeed = speed * increment * side_of_hero(*this); }

void Thudda::alarm10() {
  frame_speed = kQuick * increment;
  stomp = 4;
  ready = false;
  vspeed = jump(kHop, 2);
  --y;
  alarm[WALK] = kFirstWalk;
  go(kWalkSpeed);
}

void Thudda::alarm11() {
  if (hspeed == 0) {
    alarm[WALK] = kLook;
    return;
  }
  frame_speed = kQuick * increment;
  go(kWalkSpeed);
  alarm[WALK] = kWalk;
}

void Thudda::alarm3() {
  if (increment == 1) {
    ready = true;
    go(kRamSpeed);
    drop_plans();
    alarm[REST] = 1;
  } else if (increment < 2 && vspeed != 0) {
    alarm[ATTACK] = kNotYet;
  } else if (increment < 2) {
    drop_plans();
    sprite = rests();
    frame = frame_speed = 0;
    hspeed = 0;
    alarm[LEAP] = kCrouch;
  }
}

void Thudda::alarm4() {
  sprite = moves();
  frame_speed = kQuick * increment;
  stomp = 4;
  ready = false;
  vspeed = jump(kLeap, 4);
  alarm[WALK] = kFirstWalk;
  alarm[ATTACK] = kAfterLeap;
  go(kLeapSpeed);
}

void Thudda::alarm2() {
  sprite = rests();
  frame = 0;
  frame_speed = kCalm;
  stomp = 1;
  alarm[SET_OFF] = kResting;
  alarm[ATTACK] = kUntilAttack;
}

void Thudda::end_step() {
  if (increment == 1 && ready && stands()) hspeed = approach(hspeed, 0, kBraking);

  if (global.apariencia != PELK) return;
  if (hspeed == 0 || vspeed != 0) {
    steps_count = 0;
    step_inter = false;
  } else if (steps_count > 0) {
    --steps_count;
  } else {
    (step_inter ? snd<"snd_thudda_step2"> : snd<"snd_thudda_step1">).play();
    step_inter = !step_inter;
    steps_count = increment == 1 ? 14 : increment < 2 ? 10 : 9;
  }
}

void Thudda::animation_end() {
  if (sprite == stands_up()) {
    sprite = moves();
  } else if (sprite == spr<"spr_thudda_hurt">) {
    sprite = lies();
  } else if (sprite == rests()) {
    sprite = stands_up();
    frame = frame_speed = 0;  // until it sets off
  }
}

// --- Its end ---------------------------------------------------------------------------------

void Thudda::be_hurt(Sprite look) {
  sprite = look;
  frame = 0;
  frame_speed = kCalm;
}

void Thudda::wince() {
  be_hurt(global.apariencia == PELK ? spr<"spr_thudda_hurt"> : lies());
  alarm[REST] = kDazed;
}

void Thudda::give_up(Instance&) {
  be_hurt(lies());
  alarm[DEFEAT] = kDefeated;
}

void Thudda::die(Instance& hitter) {
  frame_speed = kCalm;
  become_corpse(lies(), direct, !dead_h && hitter.hspeed == 0);
}

void Thudda::finish_defeat() { become_corpse(sprite, direct, !dead_h); }
