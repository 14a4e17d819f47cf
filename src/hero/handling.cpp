#include "hero/handling.h"

#include "core/words/sound_pickers.h"
#include "hero/pelto_moves.h"

namespace {
constexpr int kNoPound = 8, kFirstShot = 10;  // frames
}

void end_strikes(Pelto& hero) {
  hero.dash_atack = hero.dash_cont = hero.down_atack = hero.down_cont = 0;
}

void end_moves(Pelto& hero) {
  hero.reset_landing();
  end_strikes(hero);
  hero.groundpount = hero.arrow = 0;
  hero.arrow_ready = false;
  hero.isduck = hero.isduckhold = hero.isup = hero.isuphold = false;
}

void be_caught(Pelto& hero, int how) {
  end_moves(hero);
  if (hero.disablecontrols == Pelto::DIVING) hero.disablecontrols = Pelto::ENABLED;
  hero.inclown = how;
  hero.yview = hero.y + Pelto::kHeight;
  hero.gravity = 0;
}

void be_let_go(Pelto& hero) { hero.inclown = Pelto::ON_FOOT; }

void be_held(Pelto& hero) {
  halt(hero);
  hero.state = Pelto::STANDING;
  hero.jumpnow = Pelto::GROUNDED;
  hero.isup = hero.isuphold = false;
}

void sink_in(Pelto& hero) {
  hero.hspeed = hero.vspeed = 0;
  hero.stompstyle = false;
  hero.triple_jump = hero.triple_count = hero.airspin = hero.airspin_count = 0;
  hero.groundpount = hero.walljump = hero.helice_fly = 0;
  hero.disablecontrols = Pelto::ENABLED;
  const bool carries = hero.holding == Pelto::CARRYING, pelk = global.apariencia == PELK;
  if (!keys.held(global.abajo) || global.apariencia == ORVO) return;
  hero.isduck = pelk || !carries;
  hero.isduckhold = pelk && carries;
}

void be_thrown(Pelto& hero, double speed, bool rises) {
  hero.vspeed = speed;
  hero.y -= 1;
  hero.state = Pelto::AIRBORNE;
  hero.jumpnow = rises ? Pelto::RISING : Pelto::SPENT;
  hero.helice_fly = Pelto::NO_PROPELLER;
}

void leap_off(Pelto& hero, double speed, bool spins) {
  be_let_go(hero);
  if (spins) {
    hero.frame = 0;
    hero.isduck = hero.isduckhold = false;
    hero.y -= 1;
    hero.stompstyle = true;
    hero.alarm[Pelto::SHOT] = kFirstShot;
  } else {
    hero.gp_limit = kNoPound;
  }
  take_off(hero, speed, spins ? sound_spinjump() : sound_jump());
}
