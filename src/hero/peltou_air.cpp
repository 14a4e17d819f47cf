#include <algorithm>
#include <cmath>

#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hero/modern_poses.h"
#include "hero/peltou_moves.h"

// What the modern hero does in the air, and the penguin's slide. The end step, which shows these
// moves, goes on from phase to phase and ends them.
namespace {

// What he is at, as far as it keeps him from something else.
enum Doing : unsigned {
  CROUCHES = 1 << 0,
  HANDS_FULL = 1 << 1,
  RIDES = 1 << 2,
  IN_VEHICLE = 1 << 3,  // or in a claw
  KICKS = 1 << 4,
  SPIN_JUMPS = 1 << 5,
  AIR_SPINS = 1 << 6,
  RESTS_FROM_SPIN = 1 << 7,
  HOVERS = 1 << 8,  // before he pounds the ground
  POUNDS = 1 << 9,
  SLIDES_DOWN_WALL = 1 << 10,
  LEAPS_OFF_WALL = 1 << 11,
  FLIES_BY_PROPELLER = 1 << 12,
  ACORN_BOOSTED = 1 << 13,
};
constexpr unsigned kPounds = HOVERS | POUNDS, kAtWall = SLIDES_DOWN_WALL | LEAPS_OFF_WALL;
constexpr unsigned kSpins = AIR_SPINS | RESTS_FROM_SPIN, kBorne = RIDES | IN_VEHICLE;

// And from what.
constexpr unsigned kNoPound = CROUCHES | HANDS_FULL | kBorne | KICKS | SPIN_JUMPS | AIR_SPINS |
                              kPounds | kAtWall | FLIES_BY_PROPELLER | ACORN_BOOSTED;
constexpr unsigned kNoPropeller = CROUCHES | kBorne | kAtWall;
constexpr unsigned kNoAirSpin = kBorne | SPIN_JUMPS | kSpins | HOVERS | SLIDES_DOWN_WALL;
constexpr unsigned kNoAcornBoost =
    CROUCHES | HANDS_FULL | IN_VEHICLE | SPIN_JUMPS | kSpins | kPounds | kAtWall | ACORN_BOOSTED;
constexpr unsigned kNoAcornGlide = CROUCHES | SPIN_JUMPS | AIR_SPINS | kPounds | SLIDES_DOWN_WALL;
constexpr unsigned kNoWallSlide =
    CROUCHES | HANDS_FULL | RIDES | kPounds | kAtWall | FLIES_BY_PROPELLER | ACORN_BOOSTED;

constexpr int kNoPoundAfterCancel = 25;
constexpr double kBellyPush = 0.5;
constexpr int kGetsUp = 10;  // from the belly

// A rise that is driven for some frames. In its last ones it already slackens.
struct Lift {
  int frames, slackens, sky_slackens;
  double push, limit, sky_limit, slack, sky_slack;
};
constexpr Lift kPropellerLift = {48, 38, 36, 0.5, -3.2, -2.8, 0.05, 0.05};
constexpr Lift kAcornLift = {8, 4, 3, 1, -3, -2.4, 0.05, 0.15};
constexpr int kDrillAfter = 15;  // frames of the rise
constexpr double kDrillStart = 0.5, kAcornPush = 1;

// Gravity and the fastest fall, by day and in the thin air of a night sky.
struct Fall {
  double gravity, limit, sky_gravity, sky_limit;
};
constexpr Fall kUsual = {0.3, 4, 0.05, 2}, kDive = {0.6, 6, 0.05, 4};
constexpr Fall kAirSpin = {0.05, 0.5, 0.05, 0.2}, kWallSlide = {0.2, 1.6, 0.1, 1};
constexpr Fall kGlide = {0.1, 0.8, 0.1, 0.4}, kFastGlide = {0.1, 1.2, 0.1, 0.6};
constexpr Fall kDownSpin = {0.05, 0.8, 0.05, 0.4}, kDrill = {0.6, 6, 0.6, 4};
constexpr double kRising = 0.1, kRisingEnds = -1;  // with the jump key held
constexpr double kAcornFall = 0.8;
constexpr int kGlideRhythm = 18;  // frames of slow and of fast gliding

constexpr double kWallJump = -3.625, kSkyWallJump = -2.625, kOffWall = 2.625;
constexpr int kAway = 20, kBeforeNextWall = 10, kBeforeNextWallSpinning = 20;  // frames
constexpr int kClings = 120;                                                   // the acorn
constexpr int kWallDust = 7;

unsigned doings(const PeltoU& hero) {
  auto is = [](bool so, Doing doing) { return so ? doing : 0U; };
  return is(hero.isduck, CROUCHES) | is(hero.holding != Pelto::FREE, HANDS_FULL) |
         is(riding(), RIDES) | is(in_vehicle(hero), IN_VEHICLE) | is(hero.iamkicking, KICKS) |
         is(hero.stompstyle, SPIN_JUMPS) | is(hero.airspin == 1, AIR_SPINS) |
         is(hero.airspin > 1, RESTS_FROM_SPIN) | is(hero.groundpount == Pelto::WINDING_UP, HOVERS) |
         is(hero.groundpount > Pelto::WINDING_UP, POUNDS) |
         is(hero.walljump == 1, SLIDES_DOWN_WALL) | is(hero.walljump > 1, LEAPS_OFF_WALL) |
         is(in_propeller_flight(hero), FLIES_BY_PROPELLER) |
         is(hero.doublejump != 0, ACORN_BOOSTED);
}

// By his keys.
bool may_begin(const PeltoU& hero, unsigned kept_from_it_by) {
  return hero.disablecontrols == Pelto::ENABLED && (doings(hero) & kept_from_it_by) == 0;
}

void lift(PeltoU& hero, const Lift& lift, int& count) {
  if (count == 0) return;
  if (count > lift.frames) {
    count = 0;
    return;
  }
  bool thin = night_sky();
  if (count <= (thin ? lift.sky_slackens : lift.slackens))
    hero.vspeed = std::max<double>(hero.vspeed - lift.push, thin ? lift.sky_limit : lift.limit);
  else if (less(hero.vspeed, 0))
    hero.vspeed += thin ? lift.sky_slack : lift.slack;
  ++count;
  hero.jumpnow = Pelto::RISING;
}

void fall_by(PeltoU& hero, const Fall& fall) {
  hero.gravity = night_sky() ? fall.sky_gravity : fall.gravity;
  hero.vspeed = std::min<double>(hero.vspeed, night_sky() ? fall.sky_limit : fall.limit);
}

const Fall& glide(PeltoU& hero) {
  hero.helice_cont += hero.helice_temp == 0 ? 1 : -1;
  if (hero.helice_cont >= kGlideRhythm) hero.helice_temp = 1;
  if (hero.helice_cont <= 0) hero.helice_temp = 0;
  return hero.helice_temp == 0 ? kGlide : kFastGlide;
}

const Fall& falling(PeltoU& hero) {
  switch (hero.helice_fly) {
    case Pelto::PROPELLER_GLIDES:
      return glide(hero);
    case Pelto::PROPELLER_SPINS_DOWN:
      return kDownSpin;
    case Pelto::PROPELLER_DIVES:
      return kDrill;
  }
  if (hero.airspin == 1 && more(hero.vspeed, 0)) return kAirSpin;
  return hero.groundpount == Pelto::STRIKING ? kDive : kUsual;
}

bool acorn_glides(const PeltoU& hero) {
  if (global.powerup != ACORN) return false;
  return hero.doublejump > 0 ||
         (jump_held() && more(hero.vspeed, 0) && hero.holding != Pelto::RIDING &&
          (doings(hero) & kNoAcornGlide) == 0);
}

// Walls.

// Beside him, where he looks.
bool at_wall(const PeltoU& hero, double foot) {
  Box box = hero.box();
  double inner = hero.direct > 0 ? box.right : box.left, outer = inner + 2 * hero.direct;
  auto there = [&](KindId wall) {
    return world.crossing(wall, inner, box.top + kHead, outer, box.bottom - foot, &hero) != nullptr;
  };
  return std::ranges::any_of(kSolidWalls, there) || there(gate_against(hero.direct));
}

void slide_down(PeltoU& hero) {
  if (hero.stompstyle) {
    hero.vspeed = std::min<double>(hero.vspeed, kUsual.limit);
    return;
  }
  if (global.powerup == ACORN && hero.arcon_slide < kClings) {
    ++hero.arcon_slide;
    hero.gravity = hero.vspeed = 0;
    return;
  }
  fall_by(hero, kWallSlide);
  if (++hero.polvo < kWallDust) return;
  hero.polvo = 0;
  make_puff(hero.direct > 0 ? hero.x : hero.x - 16, hero.y).frame_speed = 0.8;
}

void leave_wall(PeltoU& hero, bool spinning) {
  int wall = hero.direct;
  auto& dust =
      make_puff(wall > 0 ? hero.right() : hero.left(), hero.y, spr<"spr_KAVRA_smoke_wall">);
  dust.xscale = -wall;
  hero.vspeed = night_sky() ? kSkyWallJump : kWallJump;
  hero.hspeed = -wall * kOffWall;
  hero.direct = hero.direct_turn = -wall;
  hero.jumpnow = Pelto::RISING;
  hero.stompstyle = spinning;
  hero.walljump = 2;
  hero.walljump_ex = true;
  hero.alarm[Pelto::LANDING_BREAK] = kAway;
  hero.alarm[Pelto::SPIN] = spinning ? kBeforeNextWallSpinning : kBeforeNextWall;
  if (spinning) {
    snd<"snd_KAVRA_spinjump">.play();
  } else {
    hero.frame = 0;
    chance.pick({snd<"snd_KAVRA_walljump_1">, snd<"snd_KAVRA_walljump_2">}).play();
  }
}

bool may_slide(const PeltoU& hero) {
  return more(hero.vspeed, 0) && direction_held() == hero.direct &&
         (doings(hero) & kNoWallSlide) == 0;
}

// Returns whether his gravity is settled.
bool meet_wall(PeltoU& hero) {
  if (may_slide(hero) && at_wall(hero, 4)) {
    hero.walljump = 1;
    hero.end_air_spin();
    hero.end_jump_row();
    if (global.powerup != ACORN) snd<"snd_KAVRA_desllizarse_walljump">.loop(hero);
  }
  if (hero.walljump != 1) {
    hero.arcon_slide = 0;
    return false;
  }
  if (hero.state != Pelto::AIRBORNE || !at_wall(hero, 1)) {
    hero.walljump = 0;
    if (hero.state == Pelto::AIRBORNE) hero.frame = 23;  // the fall's
    return false;
  }
  slide_down(hero);
  bool jumps = keys.pressed(global.saltar), spins = keys.pressed(global.saltar_spin);
  if (jumps || spins) leave_wall(hero, !jumps);
  return true;
}

// Ground pound.

bool may_pound(const PeltoU& hero) {
  return hero.state == Pelto::AIRBORNE && hero.gp_limit == 0 && may_begin(hero, kNoPound) &&
         !hero.touching<Bortice>(body(hero));
}

void cancel_pound(PeltoU& hero) {
  if (hero.groundpount == Pelto::WINDING_UP) {
    hero.groundpount_cancelled = true;  // the wind-up runs to its end
  } else {
    hero.sprite = KAVRA_groundpound_canceled();
    hero.frame = 0;
    hero.frame_speed = 0.6;
    hero.groundpount = hero.disablecontrols = 0;
  }
  hero.gp_limit = kNoPoundAfterCancel;
}

}  // namespace

void pound_ground(PeltoU& hero) {
  if (hero.gp_limit > 0) --hero.gp_limit;
  if (keys.pressed(global.abajo) && may_pound(hero)) {
    hero.frame = 0;
    hero.groundpount = Pelto::WINDING_UP;
    hero.groundpount_cancelled = false;
    hero.time_groundpount = 0;
    hero.end_air_spin();
    hero.end_jump_row();
    hero.hspeed = 0;
    hero.disablecontrols = Pelto::DIVING;
    snd<"snd_KAVRA_groundpound">.play();
  } else if (keys.pressed(global.arriba) && hero.disablecontrols == Pelto::DIVING &&
             hero.state == Pelto::AIRBORNE && hero.groundpount != 0) {
    cancel_pound(hero);
  }
}

void slide_on_belly(PeltoU& hero) {
  if (hero.slide == 1) {
    if (keys.released(global.abajo) || same(hero.hspeed, 0)) hero.slide = 2;
  } else if (hero.slide > 1) {
    hero.slide = hero.slide < kGetsUp ? hero.slide + 1 : 0;
  } else if (global.powerup == PENGUIN && keys.pressed(global.abajo) &&
             may_begin(hero, HANDS_FULL) && hero.run_meter_full() && !same(hero.hspeed, 0) &&
             hero.state < Pelto::AIRBORNE) {
    hero.slide = 1;
    hero.frame = 0;
    hero.hspeed += kBellyPush * hero.direct;
    snd<"snd_KAVRA_penguin_slide">.play();
    if (!exists<Penguin_attack>()) make_kind<Penguin_attack>(hero.x + 5, hero.y + 12);
  }
}

void use_propeller(PeltoU& hero) {
  bool worn = global.powerup == PROPELLER;
  bool starts = hero.helice_fly == Pelto::NO_PROPELLER;
  if (worn && keys.pressed(global.saltar_spin) && may_begin(hero, kNoPropeller) &&
      (starts || hero.helice_fly == Pelto::PROPELLER_GLIDES)) {
    hero.end_jump_row();
    hero.helice_fly_temp = 0;
    hero.frame = 0;
    if (starts) {
      hero.vspeed = -1;
      hero.helice_fly = Pelto::PROPELLER_RISES;
      hero.fly_cap = 1;
      hero.jumpnow = Pelto::RISING;
      hero.state = Pelto::AIRBORNE;
      hero.isduck = false;
      hero.y -= 1;
      snd<"snd_KAVRA_helice">.play();
      snd<"snd_KAVRA_helice_voice">.play();
    } else {
      hero.helice_fly = Pelto::PROPELLER_SPINS_DOWN;
      snd<"snd_KAVRA_helice_down_spin">.play();
    }
  }
  lift(hero, kPropellerLift, hero.fly_cap);

  bool rises = hero.helice_fly == Pelto::PROPELLER_RISES;
  if (worn && keys.held(global.abajo) && in_propeller_flight(hero) &&
      (!rises || hero.fly_cap > kDrillAfter)) {
    if (hero.helice_fly != Pelto::PROPELLER_DIVES) snd<"snd_KAVRA_helice_drill_spin">.restart();
    if (rises) hero.vspeed = kDrillStart;
    hero.fly_cap = 0;
    hero.helice_fly = Pelto::PROPELLER_DIVES;
  } else if (hero.helice_fly == Pelto::PROPELLER_DIVES && more(hero.vspeed, kDrillStart)) {
    hero.helice_fly = Pelto::PROPELLER_GLIDES;
  }
}

void spin_in_air(PeltoU& hero) {
  bool ready = global.powerup == ACORN ? hero.doublejump == 2 || hero.holding == Pelto::CARRYING
               : global.powerup == PROPELLER ? hero.helice_fly == Pelto::PROPELLER_SPENT
                                             : true;
  if (!ready || !keys.pressed(global.saltar_spin) || hero.state != Pelto::AIRBORNE ||
      !may_begin(hero, kNoAirSpin))
    return;
  if (hero.triple_jump < 2) hero.frame = 0;
  hero.airspin = 1;
  hero.groundpount = hero.gp_limit = 0;
  snd<"snd_KAVRA_airspin">.play();
}

void fall(PeltoU& hero) {
  if (hero.groundpount == Pelto::WINDING_UP) {  // he hovers
    hero.vspeed = hero.gravity = 0;
    return;
  }
  if (!hero.run_meter_full()) hero.triple_jump = 0;
  if (meet_wall(hero)) return;
  bool rises = hero.jumpnow == Pelto::RISING && at_most(hero.vspeed, kRisingEnds);
  if (rises && !night_sky()) {
    hero.gravity = kRising;
  } else {
    fall_by(hero, falling(hero));
    if (hero.jumpnow == Pelto::RISING && !night_sky()) hero.jumpnow = Pelto::SPENT;
  }
  if (!acorn_glides(hero)) return;
  hero.gravity *= 0.5;
  hero.vspeed = std::min<double>(hero.vspeed, kAcornFall);
  hero.triple_jump = 0;
}

void boost_acorn(PeltoU& hero) {
  if (global.powerup != ACORN && !changing_form()) hero.doublejump = hero.squirrel_fly = 0;
  if (global.powerup == ACORN && keys.pressed(global.saltar_spin) && !exists<Tobbel_ossel>() &&
      may_begin(hero, kNoAcornBoost)) {
    hero.doublejump = hero.squirrel_fly = 1;
    hero.vspeed = 0;
    hero.hspeed = kAcornPush * hero.direct;
    hero.frame = 0;
    snd<"snd_KAVRA_squirrel_imp">.play();
    auto& dust = make_puff(hero.x, hero.y + Pelto::kHeight, spr<"spr_smoke_doublejump">);
    dust.xscale = hero.direct;
    dust.frame_speed = 0.5;
  }
  lift(hero, kAcornLift, hero.squirrel_fly);
}
