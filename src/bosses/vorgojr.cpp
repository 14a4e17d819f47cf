#include "bosses/vorgojr.h"

#include <cmath>

#include "bosses/pound.h"
#include "bosses/vorgo_dead.h"
#include "bosses/vorgojr_fire.h"
#include "bosses/vorgojr_shell.h"
#include "core/remains/enemy_dead.h"
#include "core/remains/wings_dead.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "enemies/walkers/shell_held.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hazards/grunhammer.h"

namespace {

constexpr int kFireHits = 5, kStomps = 3;

constexpr double kAnimation = 0.1, kQuick = 0.15, kKavraAnimation = 0.5;
constexpr int kLastBreath = 3;  // frame of the picture that stays

constexpr double kFarAway = 184, kHurried = 120;  // px to the hero
constexpr double kHop = 2, kHopAhead = 2, kStompedInAir = 1;
constexpr int kWithdraws = 15, kKavraThud = 100;  // frames

constexpr int kSoon = 2, kUntilAttack = 60, kHopEvery = 120, kHopsLater = 30;
constexpr int kShots = 3, kThrows = 4;
constexpr int kInhales = 20, kAfterShot = 60, kBetweenShots = 30, kBetweenThrows = 15;
constexpr double kMouthAhead = 13, kMouthBelow = 3;
constexpr double kHandAhead = 5, kHandAbove = 5, kHammerSpeed = 1.5;
constexpr double kShellAhead = 10, kShellSpeed = 2.8, kShellRise = 1.5;
constexpr int kShellHarmless = 15;

constexpr int kCrouched = 20, kHovers = 30, kStrikes = 5, kRecovers = 15;
constexpr double kLeap = 6, kDrop = 2, kGravity = 0.2, kFastestFall = 4;

constexpr double kWingBeat[2][2] = {{0.12, 0.18}, {0.5, 1}};  // Kavra's; in a pound
constexpr double kWingsAbove = 31, kWingsBehind[] = {12, 12, 14, 14};
constexpr double kCorpseBelow = 8, kLostWingBehind = 9;

}  // namespace

Enemy_dead& leave_young_corpse(Bossparent& boss, Instance& hitter) {
  Enemy_dead& corpse = leave_corpse(boss, hitter, boss.x, boss.y + kCorpseBelow);
  corpse.sprite = in_style<"vorgojr_dead">();
  corpse.frame_speed = by_style(kQuick, kKavraAnimation);
  corpse.direct = boss.direct;
  corpse.dead_boss = true;
  corpse.girar = global.apariencia != KAVRA;
  boss.drop_key();
  if (boss.wings)
    make<Wings_dead>(boss.x - kLostWingBehind * boss.direct, boss.y + kLostWingBehind);
  remove(boss);
  return corpse;
}

Vorgojr::Build Vorgojr::build() const { return {.blow = 2, .refill = kFireHits}; }

void Vorgojr::create() {
  sprite = in_style<"vorgojr_walk">();
  frame_speed = kAnimation;
  firehitpoints = kFireHits;
  hitpoints = kStomps;
  alarm[START] = kSoon;
}

void Vorgojr::alarm10() {
  groundpount = NONE;
  alarm[HOP] = 1;
  alarm[ATTACK] = kUntilAttack;
  alarm[POUND] = chance.pick({300, 340, 420, 300});
}

void Vorgojr::drop_plans() {
  for (int timer : {HOP, ATTACK, BREATH, POUND, LEAP, SPIT, AIM, START, THROW}) alarm[timer] = 0;
}

// --- In each frame ---------------------------------------------------------------------------

void Vorgojr::step() {
  if (is_rooted()) hspeed = 0;
  if (groundpount == RISES && vspeed > 0) reach_top();
  withdraw_from_afar();
  const auto* hero = world.first(::kind<Pelto>);
  direct = hero != nullptr && more(hero->x, x) ? 1 : -1;
  if (hangs()) {
    vspeed = gravity = 0;
  } else {
    collide_walls();
    apply_vertical_physics();
    if (gone()) return;
  }
  if (wings) wings_anim += kWingBeat[global.apariencia == KAVRA][groundpount != NONE];
  if (cooldown > 0) --cooldown;
  if (groundpount_wings > 0 && --groundpount_wings == 0) drop();
  if (groundpount_cont > 0) {
    --groundpount_cont;
    strike_block_below(*this);
  }
}

void Vorgojr::withdraw_from_afar() {
  const auto* hero = world.first(::kind<Pelto>);
  if (hero == nullptr || hitpoints == 0 || alarm[WITHDRAW] > 0 ||
      !more(std::abs(hero->x - x), kFarAway))
    return;
  if (global.apariencia != KAVRA || stands()) vspeed = -kHop;
  alarm[WITHDRAW] = kWithdraws;
}

void Vorgojr::alarm7() {
  auto& shell = make<Vorgojr_shell>(x, y);
  shell.firehitpoints = firehitpoints;
  shell.hitpoints = hitpoints;
  shell.wings = wings;
  shell.key = key;
  remove(*this);
}

Vorgojr::Fall Vorgojr::air() const { return {kGravity, kFastestFall}; }

void Vorgojr::apply_vertical_physics() {
  if (lands(air())) land();
  if (is_in_lava(*this)) return sink();
  if (has_fallen_out(*this))
    return fall_out(global.apariencia == KAVRA ? kKavraThud : thud_of_vorgo());
  ride_platforms();
}

void Vorgojr::sink() {
  drop_key();
  splash(x);
  auto& corpse = make<Enemy_dead>(x, y);
  corpse.sprite = by_style(in_style<"vorgojr_dead">(), in_style<"vorgojr_walk">());
  corpse.frame_speed = by_style(kQuick, kKavraAnimation);
  corpse.direct = direct;
  corpse.alarm[Enemy_dead::POPS_UP] = 0;
  remove(*this);
}

// --- Hops, flames and hammers ----------------------------------------------------------------

void Vorgojr::alarm0() {
  if (vspeed != 0 || fire != 0) {
    alarm[HOP] = kHopsLater;
    return;
  }
  const auto* hero = world.first(::kind<Pelto>);
  const double ahead = hero != nullptr ? hero->x - x : 0;
  take_off(kHop);
  hspeed = more(std::abs(ahead), kHurried) ? kHopAhead * sign(ahead)
                                           : chance.pick({-kHopAhead, kHopAhead});
  alarm[HOP] = kHopEvery;
}

void Vorgojr::alarm1() {
  if (vspeed != 0) {
    alarm[ATTACK] = 1;
    return;
  }
  fire_anim = true;
  hspeed = 0;
  if (wings)
    alarm[THROW] = kInhales;
  else if (global.apariencia == ORVO)
    alarm[BREATH] = kInhales;
}

void Vorgojr::spit() {
  by_style(snd<"snd_TESK_vorgo_fire">, snd<"snd_TESK_vorgo_fire">, snd<"snd_flames">, {}).restart();
  make<Vorgojr_fire>(x + kMouthAhead * direct, y + kMouthBelow);
}

// In Orvo: three shots, and one more deep breath without any.
void Vorgojr::alarm2() {
  if (fire == kShots) {
    fire = 0;
    fire_anim = false;
    alarm[ATTACK] = chance.pick({240, 300});
    return;
  }
  spit();
  fire_anim = ++fire < kShots;
  alarm[ATTACK] = fire_anim ? kAfterShot : kInhales;
}

// In the others his picture gives the beat.
void Vorgojr::animation_end() {
  if (sprite != in_style<"vorgojr_fire">() || global.apariencia == ORVO) return;
  alarm[SPIT] = 1;
  frame = kLastBreath;
  frame_speed = 0;
  alarm[AIM] = kBetweenShots;
}

void Vorgojr::alarm8() {
  spit();
  ++fire;
}

void Vorgojr::alarm9() {
  if (fire < kShots) {
    frame = 0;
    frame_speed = kAnimation;
    return;
  }
  fire = 0;
  fire_anim = false;
  alarm[ATTACK] = chance.pick({240, 300});
}

void Vorgojr::alarm11() {
  if (fire == kThrows) {
    fire = 0;
    alarm[ATTACK] = chance.pick({60, 120, 90, 180});
    return;
  }
  throw_one();
  fire_anim = ++fire < kThrows;
  alarm[THROW] = kBetweenThrows;
}

// The last one of a boss who is nearly beaten is a shell.
void Vorgojr::throw_one() {
  if (fire < kThrows - 1 || hitpoints != 1) {
    auto& hammer = make<Grunhammer>(x + kHandAhead * direct, y - kHandAbove);
    hammer.hspeed = kHammerSpeed * direct;
    hammer.direct = direct;
    return;
  }
  auto& shell = make<Shell_held>(x + kShellAhead * direct, y - kHandAbove);
  shell.sprite = in_style<"shell">();
  shell.hspeed = shell.prevhspeed = kShellSpeed * direct;
  shell.vspeed = -kShellRise;
  shell.be_untouchable(kShellHarmless);
}

// --- The pound -------------------------------------------------------------------------------

void Vorgojr::alarm3() {
  if (vspeed != 0) {
    alarm[POUND] = 1;
    return;
  }
  drop_plans();
  hspeed = 0;
  fire = 0;
  fire_anim = false;
  alarm[LEAP] = kCrouched;
}

void Vorgojr::alarm4() {
  groundpount = RISES;
  take_off(kLeap);
}

void Vorgojr::reach_top() {
  if (wings)
    groundpount_wings = kHovers;
  else
    drop();
}

void Vorgojr::drop() {
  groundpount = DROPS;
  vspeed = kDrop;
}

void Vorgojr::land() {
  if (groundpount == DROPS) {
    pound_ground(*this);
    groundpount = LANDED;
    groundpount_cont = kStrikes;
    alarm[START] = kRecovers;
  } else if (groundpount == RISES) {  // under a low ceiling
    alarm[START] = kRecovers;
  }
}

// --- Looks -----------------------------------------------------------------------------------

void Vorgojr::end_step() {
  if (airborne() && global.apariencia != ORVO) {
    fire_anim = false;
    fire = 0;
  }
  const Sprite pounds = in_style<"vorgojr_groundpount">();
  if (groundpount >= DROPS) {
    show(pounds, 0);
    frame = 1;
  } else if (groundpount == RISES || alarm[LEAP] > 0) {
    show(pounds, 0);
    frame = 0;
  } else if (airborne()) {
    show(in_style<"vorgojr_jump">(), 0);
  } else if (fire_anim && wings) {
    show(in_style<"vorgojr_hammer">(), kQuick);
  } else if (fire_anim && global.apariencia == ORVO) {
    show(in_style<"vorgojr_fire">(), 0);
    frame = alarm[BREATH] > 0 ? 0 : kLastBreath;
  } else if (fire_anim) {
    if (sprite != in_style<"vorgojr_fire">()) show(in_style<"vorgojr_fire">(), kAnimation);
  } else {
    show(in_style<"vorgojr_walk">(), kAnimation);
  }
}

void Vorgojr::draw(Canvas& canvas) {
  if (wings && !ready)
    draw_flashing(canvas, in_style<"wings_enemigos">(), wings_anim,
                  x - kWingsBehind[global.apariencia] * direct, y - kWingsAbove);
  Bossparent::draw(canvas);
}

// --- Hurt ------------------------------------------------------------------------------------

void Vorgojr::stomped(Instance& hitter) {
  hspeed = 0;
  stomp = -1;
  if (hitpoints == 1) return die(hitter);
  flash();
  --hitpoints;
  vspeed = vspeed == 0 ? -kHop : kStompedInAir;
  alarm[WITHDRAW] = kWithdraws;
}

void Vorgojr::die(Instance& hitter) { leave_young_corpse(*this, hitter); }
