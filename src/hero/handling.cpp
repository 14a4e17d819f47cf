#include "hero/handling.h"

#include "core/words/sound_pickers.h"
#include "engine/world/chance.h"
#include "hero/pelto_moves.h"

namespace {
constexpr int kNoPound = 8, kFirstShot = 10, kSeen = 4, kNoBreak = 15;  // frames

void leave_ground(Pelto& hero, double speed) {
  hero.vspeed = speed;
  hero.y -= 1;
  hero.state = Pelto::AIRBORNE;
  hero.helice_fly = Pelto::NO_PROPELLER;
}
}  // namespace

void end_strikes(Pelto& hero) {
  hero.dash_atack = hero.dash_cont = hero.down_atack = hero.down_cont = 0;
}

void end_propeller(Pelto& hero) {
  if (hero.helice_fly != Pelto::NO_PROPELLER) hero.helice_fly = Pelto::PROPELLER_SPENT;
}

void end_moves(Pelto& hero) {
  hero.reset_landing();
  end_strikes(hero);
  hero.groundpount = hero.arrow = 0;
  hero.arrow_ready = false;
  hero.isduck = hero.isduckhold = hero.isup = hero.isuphold = false;
}

void come_down_on(Pelto& hero) {
  hero.reset_landing();
  hero.groundpount = Pelto::NO_STRIKE;
}

void be_blown(Pelto& hero) {
  hero.stompstyle = hero.skidnow = false;
  hero.groundpount = Pelto::NO_STRIKE;
}

void be_held(Pelto& hero) {
  halt(hero);
  hero.state = Pelto::STANDING;
  hero.jumpnow = Pelto::GROUNDED;
  hero.isup = hero.isuphold = false;
}

void be_borne(Pelto& hero, double surface) {
  hero.y = surface - Pelto::kHeight;
  hero.vspeed = 0;
  hero.state = Pelto::STANDING;
}

void be_squeezed(Pelto& hero) {
  halt(hero);
  hero.state = Pelto::STANDING;
  hero.jumpnow = Pelto::GROUNDED;
  crouch(hero);
}

void crouch(Pelto& hero) { hero.isduck = true; }

void obey_keys(Pelto& hero, bool obeys) {
  hero.disablecontrols = obeys ? Pelto::ENABLED : Pelto::IGNORED;
}

// --- Up into the air -------------------------------------------------------------------------

void be_thrown(Pelto& hero, double speed, bool rises) {
  leave_ground(hero, speed);
  hero.jumpnow = rises ? Pelto::RISING : Pelto::SPENT;
}

void be_thrown_spinning(Pelto& hero, double speed) {
  leave_ground(hero, speed);
  hero.stompstyle = true;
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

void be_sprung(Pelto& hero, double speed) {
  if (hero.disablecontrols == Pelto::ENABLED) {
    hero.jump_type = chance.whole(1, 3);
    hero.stomp_bounce();
  }
  hero.vspeed = speed;
}

void spend_landing(Pelto& hero) { hero.alarm[Pelto::LANDING_BREAK] = kNoBreak; }

void lead_camera(Pelto& hero, bool rises) {
  hero.yview = hero.y + Pelto::kHeight;
  if (!rises) return;
  hero.camera_jump = true;
  hero.alarm[Pelto::BOUNCE_SEEN] = kSeen;
}

// --- What has him ----------------------------------------------------------------------------

void be_caught(Pelto& hero, int how) {
  end_moves(hero);
  if (hero.disablecontrols == Pelto::DIVING) hero.disablecontrols = Pelto::ENABLED;
  hero.inclown = how;
  lead_camera(hero);
  hero.gravity = 0;
}

void be_floated(Pelto& hero) { hero.inclown = Pelto::SEATED; }

void be_let_go(Pelto& hero) { hero.inclown = Pelto::ON_FOOT; }

void be_put(Pelto& hero, double x, double y, int direct) {
  hero.x = x;
  hero.y = y;
  hero.direct = direct;
}

void be_sheltered(Pelto& hero) {
  if (hero.invincible == Pelto::VULNERABLE) hero.invincible = Pelto::FLICKERING;
  obey_keys(hero, false);
  hero.hspeed = 0;
}

void leave_shelter(Pelto& hero) {
  obey_keys(hero, true);
  hero.invincible = exists<Invincibility>()        ? Pelto::STARRED
                    : hero.alarm[Pelto::GRACE] > 0 ? Pelto::FLICKERING
                                                   : Pelto::VULNERABLE;
}

// --- What he has -----------------------------------------------------------------------------

void use_hands(Pelto& hero, int hands) {
  const bool carries = hands == Pelto::CARRYING;
  if (carries && hero.holding != hands) hero.triple_jump = hero.triple_count = 0;
  hero.holding = hands;
  hero.isduckhold = carries && hero.isduck && global.apariencia == PELK;
}

void throw_pose(Pelto& hero) {
  hero.kick_pose();
  hero.stompstyle = false;
}

void wear_helmet(Pelto& hero, bool worn) { hero.helmet = worn; }

void put_on_costume(Pelto& hero) { hero.kest_transform = true; }
