#include "core/level/levelmanager.h"
#include "core/words/sound_pickers.h"
#include "hero/peltou_show.h"
#include "hero/poses.h"

// After everything has moved the modern hero takes his shape and the picture of what he does.
namespace {

constexpr int kSpinFrames = 17, kSpinRest = 12;  // an air spin, and the time until the next
constexpr double kStep = 0.7;                    // speed of what he does in a hurry

void rest_after_spin(PeltoU& hero) {
  if (hero.airspin > 1 && !changing_form() && ++hero.airspin_count >= kSpinRest)
    hero.end_air_spin();
}

void kick(PeltoU& hero) {
  show(hero, KAVRA_kick(hero.isswim), 0.6);
  if (!reached(hero, hero.sprite->frames())) return;
  hero.iamkicking = false;
  if (hero.state != Pelto::AIRBORNE || hero.isswim) return;
  hero.jump_type = 2;
  show_still(hero, KAVRA_jump2(), 34);
}

// Crouching.

void crouch_in_spin(PeltoU& hero) {
  bool slides = hero.slide == 1;
  enter(hero, slides ? spr<"spr_KAVRA_pelto_penguin_slide_airspin"> : KAVRA_spincrouch(), kStep);
  if (!air_spin_ends(hero)) return;
  begin(hero, slides ? spr<"spr_KAVRA_pelto_penguin_slide_jump"> : KAVRA_crouch_jump(), 22);
  hero.frame_speed = kUsual;
}

void slide(PeltoU& hero) {
  Sprite slide = spr<"spr_KAVRA_pelto_penguin_slide">,
         leap = spr<"spr_KAVRA_pelto_penguin_slide_jump">;
  if (hero.state == Pelto::AIRBORNE) {
    enter(hero, leap, kUsual);
    play_until(hero, 33, kUsual);
  } else if (shows(hero, slide) || shows(hero, leap)) {
    show(hero, slide, kUsual);
  } else {
    show(hero, spr<"spr_KAVRA_pelto_penguin_slide_start">);
    play_into(hero, 5.5, kUsual, slide);
  }
}

void crouch_on_ground(PeltoU& hero) {
  Sprite idle = KAVRA_crouch_idle();
  if (shows(hero, KAVRA_crouch_jump())) {
    begin(hero, KAVRA_crouch_fall());
  } else if (shows(hero, KAVRA_crouch_fall())) {
    play_into(hero, 7, kUsual, idle);
  } else if (shows(hero, idle)) {
    hero.frame_speed = kUsual;
  } else if (shows(hero, KAVRA_crouch())) {
    play_into(hero, 2.5, kUsual, idle);
  } else if (shows(hero, KAVRA_acrouch())) {  // half way up he goes down again
    hero.frame_speed = -1;
    if (at_most(hero.frame, 1)) begin(hero, idle);
  } else {
    begin(hero, KAVRA_crouch());
    hero.crouch_temp = true;
  }
}

void pose_crouching(PeltoU& hero) {
  hero.flip = hero.jumpnow_temp = 0;
  end_pound(hero);  // where he cannot get up
  if (hero.airspin == 1) {
    crouch_in_spin(hero);
  } else if (hero.slide == 1) {
    slide(hero);
  } else if (hero.state == Pelto::AIRBORNE) {
    enter(hero, KAVRA_crouch_jump(), kUsual);
    play_until(hero, 25, kUsual);
  } else {
    crouch_on_ground(hero);
  }
  int way = direction_held();
  if (way != 0 && hero.state != Pelto::AIRBORNE && hero.disablecontrols == Pelto::ENABLED)
    hero.direct = way;
}

// Climbing.

void climb(PeltoU& hero) {
  hero.flip = hero.jumpnow_temp = 0;
  hero.crouch_temp = false;
  Sound rustle = snd<"snd_KAVRA_vine_up">;
  if (shows(hero, KAVRA_peltoclimb_start())) {
    play_into(hero, 3.5, kUsual, peltoclimb());
  } else if (!shows(hero, peltoclimb())) {
    begin(hero, global.powerup == ACORN ? peltoclimb() : KAVRA_peltoclimb_start());
  } else if (same(hero.hspeed, 0) && same(hero.vspeed, 0)) {
    show_still(hero, {}, 0);
    rustle.stop();
  } else {
    hero.frame_speed = run_key_held() ? 0.6 : kUsual;
    if (!rustle.playing()) rustle.loop(hero);
  }
}

// With full hands.

void stand_holding(PeltoU& hero) {
  Sprite lands = KAVRA_hold_ground(), holds = KAVRA_hold();
  if (shows(hero, lands)) {
    play_into(hero, 10.5, kUsual, holds);
  } else if (shows(hero, holds)) {
    hero.frame_speed = 0.3;
  } else {
    bool landed = shows(hero, KAVRA_hold_jump()) || shows(hero, KAVRA_hold_spinjump());
    begin(hero, lands, landed ? 0 : 7);
    if (landed && same(hero.gravity, 0) && !snd<"snd_KAVRA_standup">.playing())
      snd<"snd_KAVRA_standup">.play();
  }
}

void jump_holding(PeltoU& hero) {
  if (glides(hero)) {
    Sprite flight = spr<"spr_KAVRA_pelto_arcon_flyhold">;
    shows(hero, flight) ? show(hero, flight, kUsual) : glide_off(hero);
    hero.jumpnow = Pelto::GROUNDED;
  } else if (propeller_poses(hero)) {
    return;
  } else if (hero.airspin == 1) {
    enter(hero, KAVRA_hold_airspin(), kStep);
    if (!air_spin_ends(hero)) return;
    hero.jump_type = 3;
    show_still(hero, KAVRA_hold_jump(), 22);
  } else if (hero.stompstyle) {
    enter(hero, KAVRA_hold_spinjump(), kStep);
  } else {
    enter(hero, KAVRA_hold_jump(), 0.6);
    play_until(hero, 22, 0.6);
  }
}

void pose_with_full_hands(PeltoU& hero) {
  hero.flip = 0;
  hero.crouch_temp = false;
  if (hero.state == Pelto::MOVING) hero.jumpnow_temp = 0;
  if (hero.isswim)
    enter(hero, KAVRA_swim_hold(), kUsual);
  else if (hero.state == Pelto::STANDING)
    stand_holding(hero);
  else if (hero.state == Pelto::MOVING)
    enter(hero, KAVRA_walkhold(), hero.run_meter_full() ? 1.5 : night_snow() ? 1.1 : 0.6);
  else
    jump_holding(hero);
}

void pose_upright(PeltoU& hero) {
  if (hero.state == Pelto::CLIMBING)
    climb(hero);
  else if (hero.holding == Pelto::FREE)
    pose_with_free_hands(hero);
  else
    pose_with_full_hands(hero);
}

// Loops that go with a picture end with it.
void end_loops(PeltoU& hero) {
  bool skids = shows(hero, KAVRA_skid()) || shows(hero, KAVRA_skid_right()) ||
               shows(hero, KAVRA_skid_left());
  if (hero.state >= Pelto::AIRBORNE || (!skids && !changing_form())) hero.skidnow = false;
  if (!hero.skidnow) sound_skid().stop();
  bool climbs = shows(hero, peltoclimb()) || shows(hero, KAVRA_peltoclimb_start());
  if (!climbs && !changing_form()) snd<"snd_KAVRA_vine_up">.stop();

  auto follow = [&hero](Sound loop, bool starts, bool goes_on) {
    if (starts && !loop.playing()) loop.loop(hero);
    if (!goes_on) loop.stop();
  };
  bool glides = hero.helice_fly == Pelto::PROPELLER_GLIDES;
  follow(snd<"snd_KAVRA_helice_planear">,
         glides && shows(hero, spr<"spr_KAVRA_pelto_helice_fall">) && more(hero.frame, 9), glides);
  bool boosted = shows(hero, spr<"spr_KAVRA_pelto_arcon_fly_d">);
  follow(snd<"snd_KAVRA_squirrel_plan">, boosted,
         boosted || (hero.doublejump && hero.airspin == 1));
}

}  // namespace

bool air_spin_ends(PeltoU& hero) {
  if (changing_form() || ++hero.airspin_count < kSpinFrames) return false;
  hero.airspin = 2;
  hero.airspin_count = 0;
  return true;
}

bool propeller_poses(PeltoU& hero) {
  if (!in_propeller_flight(hero)) return false;
  bool holds = hero.holding == Pelto::CARRYING;
  if (changing_form()) {
    bool glides = hero.helice_fly == Pelto::PROPELLER_GLIDES;
    show_still(hero, spr<"spr_KAVRA_pelto_helice_transform">, 2 * glides + (global.powerup == BIG));
    return true;
  }
  Sprite glide =
      holds ? spr<"spr_KAVRA_pelto_helice_fall_hold"> : spr<"spr_KAVRA_pelto_helice_fall">;
  Sprite drilled = spr<"spr_KAVRA_pelto_helice_drill_spin_end">;
  switch (hero.helice_fly) {
    case Pelto::PROPELLER_RISES:
      if (holds)
        show(hero, spr<"spr_KAVRA_pelto_helice_hold_fly">, kUsual);
      else
        show(hero, spr<"spr_KAVRA_pelto_helice_fly">, night_sky() ? 0.6 : 0.9);
      if (more(hero.vspeed, holds ? 0.5 : 1) && hero.fly_cap == 0)
        hero.helice_fly = Pelto::PROPELLER_GLIDES;
      break;
    case Pelto::PROPELLER_GLIDES:
      if (!holds && shows(hero, KAVRA_drill_spin()))
        begin(hero, drilled);
      else if (shows(hero, drilled))
        play_into(hero, 24, 1, glide);
      else
        enter(hero, glide, holds ? 1 : 0.8);
      break;
    case Pelto::PROPELLER_SPINS_DOWN:  // twice, the first time faster
      if (holds)
        show(hero, spr<"spr_KAVRA_pelto_helice_down_spin_hold">, 1);
      else
        show(hero, spr<"spr_KAVRA_pelto_helice_down_spin">, hero.helice_fly_temp == 0 ? 1.5 : 1);
      if (!reached(hero, 22.5)) break;
      if (holds || hero.helice_fly_temp == 1) hero.helice_fly = Pelto::PROPELLER_GLIDES;
      hero.helice_fly_temp = !holds && hero.helice_fly_temp == 0;
      hero.frame = 0;
      break;
    case Pelto::PROPELLER_DIVES:
      show(hero, KAVRA_drill_spin(), 1);
      break;
  }
  return true;
}

void glide_off(PeltoU& hero) {
  if (!shows(hero, arcon_fly_start())) hero.frame = 0;
  show(hero, arcon_fly_start());
  play_into(hero, 11.5, kUsual, arcon_fly());
}

void PeltoU::end_step() {
  if (const Levelmanager* manager = level()) pmeter = manager->pmeter;
  rest_after_spin(*this);
  if (state == AIRBORNE && jumpnow == GROUNDED) triple_jump = 0;
  play_footsteps();
  take_shape(*this);
  if (stompstyle || isduck) iamkicking = false;  // else he would kick when he gets up
  pass_throw(*this);
  if (iamkicking)
    kick(*this);
  else if (isduck)
    pose_crouching(*this);
  else
    pose_upright(*this);
  end_loops(*this);
}
