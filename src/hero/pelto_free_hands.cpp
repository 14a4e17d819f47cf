#include "core/words/sound_pickers.h"
#include "hero/pelto.h"
#include "hero/pelto_show.h"
#include "hero/transform.h"

// His picture with free hands: on the ground, in water and in the air.
namespace {

constexpr double kSpin = 0.3, kFlap = 0.2;

void show_skid(Pelto& hero) {
  show_still(hero, peltoskid(), 0);
  if (hero.skidnow) return;
  hero.skidnow = true;
  if (global.apariencia != ORVO) sound_skid().loop(hero);
}

bool skids(const Pelto& hero) {
  int way = hero.direct;
  return hero.state < Pelto::AIRBORNE && hero.run_meter_full() && global.powerup != FROG &&
         less(hero.hspeed * way, 0) && keys.held(way > 0 ? global.derecha : global.izquierda);
}

// Cape spins and throws look alike wherever he is.
bool show_attack(Pelto& hero) {
  if (hero.caped)
    show(hero, peltowarp(), changing_form() ? 0 : kSpin);
  else if (hero.firing > 0)
    show_still(hero, peltoshoot(), hero.firing == 4 || hero.firing == 5);
  else
    return false;
  return true;
}

Sprite pace(const Pelto& hero) {
  return hero.run_meter_full() && global.apariencia != ORVO ? peltorun() : peltowalk();
}

void stand_free(Pelto& hero) {
  const auto* change = first<Pelto_transform2>();
  if (change != nullptr && hero.skidnow) {
    sound_skid().stop();
    show(hero, peltoskid());
  } else if (change != nullptr) {
    show(hero, same(change->m_hspeed, 0) ? peltoidle() : peltowalk());
  } else if (hero.arrow > 0) {
    show_still(hero, spr<"spr_ORVO_kest_arrow_idle">, hero.arrow - 1);
  } else if (global.powerup == FROG && hero.isswim) {
    show(hero, peltoswim_idle(), kSlow);
  } else {
    show_still(hero, hero.isup ? peltoup() : peltoidle(), 0);
  }
}

void hop(Pelto& hero) {
  bool lands = at_least(hero.frame, peltowalk().frames() - 0.25);
  if (!hero.frog_jump && !lands) snd<"snd_ORVO_smalljump">.restart();
  hero.frog_jump = !lands;
  show(hero, peltowalk(), std::abs(hero.hspeed) / 10);
}

void walk_free(Pelto& hero) {
  if (changing_form() && hero.skidnow) {
    sound_skid().stop();
    show_still(hero, peltoskid(), 0);
  } else if (changing_form()) {
    show(hero, pace(hero), 0);
  } else if (global.powerup == FROG) {
    hero.isswim ? show(hero, peltoswim(), swim_speed()) : hop(hero);
  } else if (hero.arrow > 0) {
    show(hero, kest_arrow_walk(hero.arrow), kSlow);
  } else {
    show(hero, pace(hero), walk_speed(hero));
  }
}

// A stroke runs to its end, then he glides.
void swim_free(Pelto& hero) {
  bool aims = hero.arrow > 0;
  double speed = global.apariencia == ORVO && global.powerup != COSTUME ? kStroke : kSlow;
  Sprite stroke = aims ? kest_arrow_swim(hero.arrow) : peltoswim();
  Sprite glide = aims ? kest_arrow_jump(hero.arrow) : peltoswimhold();
  if (hero.sprite != stroke) {
    show(hero, glide, kSlow);
  } else if (at_least(hero.frame, stroke.frames() - speed)) {
    show(hero, glide, kSlow);
    hero.frame = 0;
  } else {
    hero.frame_speed = speed;
  }
}

// In the air.

void show_cape_flight(Pelto& hero) {
  if (!falls_freely(hero)) {
    if (hero.sprite != pelto_cap_fly_acender()) show(hero, pelto_cap_fly(), 0);
  } else if (hero.sprite != pelto_cap_fly_acender() && hero.sprite != pelto_cap_fly_decender() &&
             hero.sprite != pelto_cap_fly_acender_decender()) {
    show(hero, pelto_cap_fly(), kFlap);
  }
}

void show_fall(Pelto& hero) {
  if (global.apariencia == ORVO && hero.jumpnow == Pelto::GROUNDED) {  // walked off an edge
    show_still(hero, peltowalk(), 0);
    return;
  }
  if (global.powerup == HEN && hero.s_hen && hero.jumpnow != Pelto::GROUNDED && !in_updraft(hero)) {
    snd<"snd_ORVO_hen_jump_fall">.play();
    hero.s_hen = false;
  }
  show(hero, peltodrop());
}

void show_jump(Pelto& hero) { show(hero, peltojump(), global.powerup == HEN ? kFlap : 0); }

// The leaf's frames show the fan.
void hold_fan(Pelto& hero, double falling, double rising, bool down) {
  if (global.powerup == LEAF && hero.wiggle == 0) {
    hero.frame_speed = 0;
    hero.frame = down ? falling : rising;
  }
}

bool somersaults(const Pelto& hero) {
  return global.apariencia == TESK && exists<Invincibility>() && global.powerup != SMALL &&
         global.powerup != FROG && !(global.powerup == LEAF && hero.run_meter_full());
}

void jump_slowly(Pelto& hero) {
  if (hero.arrow > 0) {
    show_still(hero, kest_arrow_jump(hero.arrow), goes_down(hero));
    return;
  }
  show_jump(hero);
  if (global.powerup != LEAF && goes_down(hero)) show_fall(hero);
  hold_fan(hero, 3, 0, falls_freely(hero) || in_updraft(hero));
}

void jump_running(Pelto& hero) {
  if (in_updraft(hero)) {
    show_fall(hero);
    return;
  }
  if (global.apariencia != ORVO && global.powerup != FROG) {
    show(hero, peltorunjump(), 0);
  } else if (!falls_freely(hero)) {
    show_jump(hero);
  } else if (global.powerup == FROG || hero.jumpnow == Pelto::GROUNDED) {
    show(hero, peltodrop());
  } else {
    show_fall(hero);
  }
  hold_fan(hero, 0, 2, falls_freely(hero));
}

void jump_free(Pelto& hero) {
  if (hero.stompstyle && !hero.isswim)
    show(hero, peltowarp(), changing_form() ? 0 : kSpinJump);
  else if (show_attack(hero))
    return;
  else if (hero.isswim)
    global.powerup == FROG ? show_swimming_frog(hero, false) : swim_free(hero);
  else if (hero.modo_vuelo)
    show_cape_flight(hero);
  else if (somersaults(hero))
    show(hero, peltojumpstar(), kSpinJump);
  else if (hero.run_meter_full())
    jump_running(hero);
  else
    jump_slowly(hero);
}

}  // namespace

void show_swimming_frog(Pelto& hero, bool carries) {
  Sprite idle = carries ? peltoswim_hold_idle() : peltoswim_idle();
  bool still = hero.swimtype == Pelto::SIDEWAYS ? same(hero.hspeed, 0) : !moved(hero);
  if (still)
    show(hero, idle, kSlow);
  else if (carries)
    show(hero, peltoswimhold(), swim_speed());
  else
    show(hero,
         hero.swimtype == Pelto::SIDEWAYS  ? peltoswim()
         : hero.swimtype == Pelto::UPWARDS ? peltoswim2()
                                           : peltoswim3(),
         swim_speed());
}

void pose_free(Pelto& hero) {
  if (skids(hero))
    show_skid(hero);
  else if (hero.state == Pelto::AIRBORNE)
    jump_free(hero);
  else if (show_attack(hero))
    return;
  else if (hero.state == Pelto::STANDING)
    stand_free(hero);
  else if (hero.state == Pelto::MOVING)
    walk_free(hero);
}
