#include "hero/handling.h"

#include "core/words/sound_pickers.h"
#include "engine/world/chance.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"

namespace {
constexpr int kNoPound = 8, kFirstShot = 10, kSeen = 4, kNoBreak = 15;  // frames

// What others don't see of him.
Pelto& inside(Hero& hero) { return static_cast<Pelto&>(hero); }

void leave_ground(Hero& hero, double speed) {
  hero.vspeed = speed;
  hero.y -= 1;
  hero.state = Pelto::AIRBORNE;
  hero.helice_fly = Pelto::NO_PROPELLER;
}
}  // namespace

void end_strikes(Hero& hero) {
  inside(hero).end_dash();
  inside(hero).end_thrust();
}

void end_propeller(Hero& hero) {
  if (hero.helice_fly != Pelto::NO_PROPELLER) hero.helice_fly = Pelto::PROPELLER_SPENT;
}

void end_moves(Hero& hero) {
  hero.reset_landing();
  end_strikes(hero);
  inside(hero).put_bow_away();
  inside(hero).slide = 0;
  hero.groundpount = Pelto::NO_STRIKE;
  hero.isduck = hero.isduckhold = hero.isup = hero.isuphold = false;
}

void come_down_on(Hero& hero) {
  hero.reset_landing();
  hero.groundpount = Pelto::NO_STRIKE;
}

void be_blown(Hero& hero) {
  hero.stompstyle = inside(hero).skidnow = false;
  hero.groundpount = Pelto::NO_STRIKE;
}

void be_held(Hero& hero) {
  halt(hero);
  hero.state = Pelto::STANDING;
  inside(hero).jumpnow = Pelto::GROUNDED;
  hero.isup = hero.isuphold = false;
}

void be_borne(Hero& hero, double surface) {
  hero.y = surface - Pelto::kHeight;
  hero.vspeed = 0;
  hero.state = Pelto::STANDING;
}

void be_squeezed(Hero& hero) {
  halt(hero);
  hero.state = Pelto::STANDING;
  inside(hero).jumpnow = Pelto::GROUNDED;
  crouch(hero);
}

void crouch(Hero& hero) { hero.isduck = true; }

void obey_keys(Hero& hero, bool obeys) {
  hero.disablecontrols = obeys ? Pelto::ENABLED : Pelto::IGNORED;
}

// --- Up into the air -------------------------------------------------------------------------

void be_thrown(Hero& hero, double speed, bool rises) {
  leave_ground(hero, speed);
  inside(hero).jumpnow = rises ? Pelto::RISING : Pelto::SPENT;
}

void be_thrown_spinning(Hero& hero, double speed) {
  leave_ground(hero, speed);
  hero.stompstyle = true;
}

void leap_off(Hero& hero, double speed, bool spins) {
  be_let_go(hero);
  if (spins) {
    hero.frame = 0;
    hero.isduck = hero.isduckhold = false;
    hero.y -= 1;
    hero.stompstyle = true;
    hero.alarm[Pelto::SHOT] = kFirstShot;
  } else {
    inside(hero).gp_limit = kNoPound;
  }
  take_off(inside(hero), speed, spins ? sound_spinjump() : sound_jump());
}

void sink_in(Hero& hero) {
  hero.hspeed = hero.vspeed = 0;
  hero.stompstyle = false;
  Pelto& he = inside(hero);
  he.end_jump_row();
  he.end_air_spin();
  he.groundpount = he.walljump = he.helice_fly = 0;
  hero.disablecontrols = Pelto::ENABLED;
  const bool carries = hero.holding == Pelto::CARRYING, pelk = global.apariencia == PELK;
  if (!keys.held(global.abajo) || global.apariencia == ORVO) return;
  hero.isduck = pelk || !carries;
  hero.isduckhold = pelk && carries;
}

void be_sprung(Hero& hero, double speed) {
  if (hero.disablecontrols == Pelto::ENABLED) {
    hero.jump_type = chance.whole(1, 3);
    hero.stomp_bounce();
  }
  hero.vspeed = speed;
}

void spend_landing(Hero& hero) { hero.alarm[Pelto::LANDING_BREAK] = kNoBreak; }

void lead_camera(Hero& hero, bool rises) {
  inside(hero).yview = hero.y + Pelto::kHeight;
  if (!rises) return;
  inside(hero).camera_jump = true;
  hero.alarm[Pelto::BOUNCE_SEEN] = kSeen;
}

// --- What has him ----------------------------------------------------------------------------

void be_caught(Hero& hero, int how) {
  end_moves(hero);
  if (hero.disablecontrols == Pelto::DIVING) hero.disablecontrols = Pelto::ENABLED;
  hero.inclown = how;
  lead_camera(hero);
  hero.gravity = 0;
}

void be_floated(Hero& hero) { hero.inclown = Pelto::SEATED; }

void be_let_go(Hero& hero) { hero.inclown = Pelto::ON_FOOT; }

void be_put(Hero& hero, double x, double y, int direct) {
  hero.x = x;
  hero.y = y;
  hero.direct = direct;
}

void be_sheltered(Hero& hero) {
  if (hero.invincible == Pelto::VULNERABLE) hero.invincible = Pelto::FLICKERING;
  obey_keys(hero, false);
  hero.hspeed = 0;
}

void leave_shelter(Hero& hero) {
  obey_keys(hero, true);
  hero.invincible = exists<Invincibility>()        ? Pelto::STARRED
                    : hero.alarm[Pelto::GRACE] > 0 ? Pelto::FLICKERING
                                                   : Pelto::VULNERABLE;
}

// --- What he has -----------------------------------------------------------------------------

void use_hands(Hero& hero, int hands) {
  const bool carries = hands == Pelto::CARRYING;
  if (carries && hero.holding != hands) inside(hero).end_jump_row();
  hero.holding = hands;
  hero.isduckhold = carries && hero.isduck && global.apariencia == PELK;
}

void throw_pose(Hero& hero) {
  hero.kick_pose();
  hero.stompstyle = false;
}

void wear_helmet(Hero& hero, bool worn) { hero.helmet = worn; }

void put_on_costume(Hero& hero) { inside(hero).kest_transform = true; }
