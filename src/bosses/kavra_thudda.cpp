#include "bosses/kavra_thudda.h"

#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"

namespace {

constexpr Sprite kStands = spr<"spr_KAVRA_thudda">, kRuns = spr<"spr_KAVRA_thudda_run">,
                 kWindsUp = spr<"spr_KAVRA_thudda_atack">, kFlies = spr<"spr_KAVRA_thudda_fly">,
                 kGetsUp = spr<"spr_KAVRA_thudda_standup">, kHurts = spr<"spr_KAVRA_thudda_hurt">,
                 kHides = spr<"spr_KAVRA_thudda_in">, kPeeps = spr<"spr_KAVRA_thudda_out">,
                 kDead = spr<"spr_KAVRA_thudda_dead">, kLies = spr<"spr_KAVRA_thudda_dead2">;
constexpr Sound kRolling = snd<"snd_thudda_ruleta">, kDies = snd<"snd_thudda_dead">;
constexpr Sound kShouts[] = {snd<"snd_thudda_grito1">, snd<"snd_thudda_grito2">};

constexpr double kAnimation = 0.5;
constexpr int kFirstRun = 80, kPause = 20, kUntilAttack = 50;
constexpr int kFirstLook = 60, kLook = 30, kStill = 5;
constexpr int kDazed = 60, kHidden = 90, kRise = 10;

constexpr double kStart = 1, kGain = 0.0224, kFastest = 0.9, kFlight = 1.2;
constexpr double kBraking = 0.12;
constexpr double kLeap = 6.125, kWince = 2, kLastHop = 4, kFling = 3.2;
constexpr int kDustEvery = 8, kLastStandingUp = 5;

}  // namespace

void KAVRA_thudda::create() {
  begin();
  sprite = kStands;
  frame_speed = kAnimation;
  stomp = 4;
  hspeed = kStart * side_of_hero(*this);
  alarm[SET_OFF] = kFirstRun;
}

void KAVRA_thudda::show(Sprite look, double speed) {
  sprite = look;
  frame = 0;
  frame_speed = speed;
}

void KAVRA_thudda::face_hero() { direct = side_of_hero(*this); }

// --- Running ---------------------------------------------------------------------------------

void KAVRA_thudda::alarm10() {
  frame_speed = increment == 1 ? 0.45 : increment < 2 ? 0.5 : 0.55;
  stomp = 4;
  ready = false;
  if (hspeed == 0) hspeed = kStart * side_of_hero(*this);
  if (increment == 2) alarm[WIND_UP] = kUntilAttack;
  alarm[WALK] = kFirstLook;
}

void KAVRA_thudda::alarm11() {
  if (hspeed != 0) frame_speed = increment == 1 ? 0.5 : increment < 2 ? 0.55 : 0.6;
  alarm[WALK] = hspeed != 0 ? kLook : kStill;
}

void KAVRA_thudda::end_step() {
  if (hspeed != 0 && fly == GROUNDED && sprite != kGetsUp) run();

  kRolling.loop_while(sprite == kFlies && !::outside_view(*this), *this);

  if (stands() && sprite == kGetsUp) hspeed = approach(hspeed, 0, kBraking);
}

void KAVRA_thudda::run() {
  const double way = side_of_hero(*this), fastest = kFastest * increment;
  hspeed += kGain * way;
  if (more(hspeed * way, fastest)) hspeed = fastest * way;
  if (++polvo >= kDustEvery) {
    polvo = 0;
    make_puff(x, y + 2).frame_speed = 0.8;
  }
  sprite = at_least(hspeed * way, kFastest) ? kRuns : kStands;
  face_hero();
  shout();
}

void KAVRA_thudda::shout() {
  if (grito != (direct > 0)) return;
  if (!::outside_view(*this)) {
    for (Sound one : kShouts) one.stop();
    kShouts[grito].play();
  }
  grito = !grito;
}

// --- Rolling through the air -----------------------------------------------------------------

void KAVRA_thudda::alarm4() {
  if (vspeed != 0) {
    alarm[WIND_UP] = chance.pick({120, 320, 120, 120});
    return;
  }
  show(kWindsUp, kAnimation);
  snd<"snd_thudda_grito3">.play();
  hspeed = 0;
  drop_plans();
}

void KAVRA_thudda::alarm5() {
  show(kFlies, kAnimation);
  stomp = 4;
  ready = false;
  fly = RISES;
  vspeed = jump(kLeap, 4);
  alarm[MAY_LAND] = kRise;
  hspeed = kFlight * increment * side_of_hero(*this);
}

void KAVRA_thudda::apply_vertical_physics() {
  Bossparent::apply_vertical_physics();
  if (gone() || !stands()) return;  // a low ceiling may have brought it down early
  if (fly == LANDS) {
    snd<"snd_KAVRA_granth_original">.play();
    show(kGetsUp, kAnimation);
    fly = GROUNDED;
  } else if (increment == kFalling) {
    finish_defeat();
  }
}

void KAVRA_thudda::alarm7() {
  show(kStands, kAnimation);
  face_hero();
  alarm[SET_OFF] = kPause;
}

void KAVRA_thudda::animation_end() {
  if (sprite == kWindsUp) {
    alarm[FLY] = 1;
  } else if (sprite == kGetsUp) {
    frame = kLastStandingUp;
    frame_speed = 0;
    alarm[STAND] = kPause;
  } else if (sprite == kHides) {
    show(kPeeps, 0);
  } else if (sprite == kPeeps) {
    alarm7();
  } else if (sprite == kHurts && increment == kHurt) {
    show(kDead, kAnimation);
    vspeed = jump(kLastHop, 2.5);
    alarm[GIVE_WAY] = kRise;
  }
}

// --- Hurt ------------------------------------------------------------------------------------

void KAVRA_thudda::alarm2() {
  show(kHides, kAnimation);
  stomp = 1;
  alarm[COME_OUT] = kHidden;
}

void KAVRA_thudda::alarm3() { show(kPeeps, kAnimation); }

void KAVRA_thudda::wince() {
  show(kHurts, kAnimation);
  vspeed = -kWince;
  alarm[HIDE] = kDazed;
}

void KAVRA_thudda::give_up(Instance& hitter) {
  for (int timer = 0; timer <= SET_OFF; ++timer) alarm[timer] = 0;
  make_puff(hitter.x, hitter.bottom() - 8, spr<"spr_KAVRA_effect_stomp_boss">).depth = -3;
  kDies.play();
  show(kHurts, kAnimation);
  fly = GROUNDED;  // it does not get up where it lands
  increment = kHurt;
}

void KAVRA_thudda::die(Instance& hitter) {
  kDies.restart();
  become_corpse(kDead, -direct, !dead_h && hitter.hspeed == 0).dead_boss = true;
}

void KAVRA_thudda::finish_defeat() {
  Enemy_dead& corpse = become_corpse(kLies, -direct, !dead_h);
  corpse.dead_boss = true;
  corpse.vspeed = jump(kFling, 1.5);
}
