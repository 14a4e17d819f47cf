#include "core/level/levelmanager.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/world/chance.h"
#include "hero/peltou_show.h"
#include "hero/poses.h"

// The modern hero's picture with free hands. Its frames time several of his moves.
namespace {

constexpr double kOutOfSkid = 2.1;  // speed after he has turned round
constexpr int kFullMeter = 6, kDust = 6;
constexpr int kFidgets = 7, kPlays = 8;
constexpr double kPatience = 0.01;  // a frame, up to 6
constexpr int kImpact = 3, kImpactOver = 6;
constexpr double kWoundUp = 11.2;
constexpr int kHover = 3;  // frames more
constexpr double kRiseEnds = 18.5, kFallBegins = 23, kFallEnds = 34.5;

// `firing` is set to 20 by a shot.
bool show_throw(PeltoU& hero, double until) {
  constexpr int kFirst = 19;
  if (hero.firing == 0) return false;
  if (hero.firing == kFirst) hero.frame = 0;
  show(hero, peltoshoot(), 0.7);
  if (reached(hero, until)) hero.firing = 0;
  return true;
}

// On the ground.

bool show_skid(PeltoU& hero) {
  bool right = hero.direct > 0, held = keys.held(right ? global.derecha : global.izquierda);
  if (hero.state >= Pelto::AIRBORNE || hero.isswim || !held) return false;
  double speed = hero.hspeed * hero.direct;
  if (hero.run_meter_full() && less(speed, 0)) {
    show_still(hero, KAVRA_skid(), right);
    if (!hero.skidnow) sound_skid().loop(hero);
    hero.skidnow = true;
    return true;
  }
  if (!hero.skidnow || !more(speed, 0)) return false;
  Sprite turn = right ? KAVRA_skid_right() : KAVRA_skid_left();
  if (!shows(hero, turn) && !changing_form()) {
    hero.frame = 0;
    sound_skid().stop();
  }
  show(hero, turn, 0.6);
  if (!reached(hero, 6)) return true;
  begin(hero, KAVRA_runmax());
  hero.hspeed = kOutOfSkid * hero.direct;
  if (Levelmanager* manager = level()) manager->pmeter = kFullMeter;
  hero.skidnow = false;
  return true;
}

void hit_ground(PeltoU& hero) {
  show_still(hero, KAVRA_groundpound_stop(), impact_frame());
  if (hero.groundpount == Pelto::STRIKING) {
    make_dust(hero.x, hero.y);
    snd<"snd_KAVRA_groundpount_stop">.play();
    hero.impact = kImpact;
  }
  if (!exists<Groundpount>()) hero.impact += keys.held(global.abajo) ? 0.3 : 1;
  hero.groundpount = static_cast<int>(std::ceil(hero.impact));
}

void stand_up_again(PeltoU& hero) {
  if (keys.held(global.abajo)) {
    begin(hero, KAVRA_crouch_idle());
    end_pound(hero);
    return;
  }
  enter(hero, KAVRA_standup(), 0.6);
  if (!reached(hero, 14)) return;
  begin(hero, KAVRA_idle(false));
  end_pound(hero);
}

void swim_as_penguin(PeltoU& hero) {
  Sprite dash = spr<"spr_KAVRA_pelto_penguin_swim">,
         idle = spr<"spr_KAVRA_pelto_penguin_swim_idle">;
  if (shows(hero, dash))
    play_into(hero, 15.5, kUsual, idle);
  else
    show(hero, idle, same(hero.hspeed, 0) ? kUsual : 1);
}

void stand_in_water(PeltoU& hero) {
  if (global.powerup == PENGUIN) {
    swim_as_penguin(hero);
  } else if (hero.new_swim) {
    show(hero, KAVRA_swim2(), 1);
  } else if (shows(hero, KAVRA_ground_idle())) {
    play_into(hero, 10.5, kUsual, KAVRA_idle(true));
  } else if (shows(hero, KAVRA_idle(true))) {
    hero.frame_speed = kUsual;
  } else {
    begin(hero, KAVRA_ground_idle());
  }
}

void settle(PeltoU& hero) {
  Sprite idle = KAVRA_idle(false);
  if (shows(hero, KAVRA_ground_idle())) {
    play_into(hero, 10.5, kUsual, idle);
  } else if (shows(hero, KAVRA_walkhome())) {
    play_into(hero, 9, 1, idle);
  } else if (shows(hero, idle)) {
    hero.frame_speed = 0.3;
  } else if (shows(hero, KAVRA_acrouch())) {
    play_into(hero, 10, 1, idle);
    if (shows(hero, idle)) hero.crouch_temp = false;
  } else if (hero.crouch_temp) {
    begin(hero, KAVRA_acrouch());
  } else if (shows(hero, KAVRA_walk(false))) {
    begin(hero, KAVRA_walkhome());
  } else {  // he has landed
    bool jumped = hero.jumpnow_temp != 0;
    begin(hero, KAVRA_ground_idle(), jumped ? 0 : 5);
    if (jumped) snd<"snd_KAVRA_standup">.play();
    hero.jumpnow_temp = 0;
  }
}

void stand_on_land(PeltoU& hero) {
  if (hero.flip == kFidgets) {
    show(hero, KAVRA_flip_start(), kUsual);
    if (reached(hero, 4.5)) hero.flip = kPlays;
  } else if (hero.flip == kPlays) {
    show(hero, KAVRA_flip(), 0.3);
  } else {
    settle(hero);
    if (in_vehicle(hero) || global.powerup == PENGUIN) return;
    hero.flip += kPatience;
    if (less(hero.flip, kFidgets - 1)) return;
    hero.flip = kFidgets;
    hero.frame = 0;
  }
}

void stand(PeltoU& hero) {
  if (hero.inclown == Pelto::CLAWED) {
    hero.isswim ? show(hero, KAVRA_swim_fall(), kUsual) : show_still(hero, KAVRA_jump1(), 34);
  } else if (hero.stuntime > 0) {
    show(hero, KAVRA_stun(), 0.4);
  } else if (hero.groundpount > kImpactOver) {
    stand_up_again(hero);
  } else if (hero.groundpount >= Pelto::STRIKING) {
    hit_ground(hero);
  } else if (!show_throw(hero, 13)) {
    hero.isswim ? stand_in_water(hero) : stand_on_land(hero);
  }
}

void walk_on_land(PeltoU& hero) {
  double hurry = hero.snow;
  if (hero.run_meter_full()) {
    if (++hero.polvo >= kDust) {
      hero.polvo = 0;
      make_kind<Smoke_steps>(hero.hspeed > 0 ? hero.x - 20 : hero.x + 4, hero.y + 18);
    }
    show(hero, KAVRA_runmax(), 0.8 + 0.2 * hurry);
  } else if (more(std::abs(hero.hspeed), 1.4 + stars())) {
    show(hero, KAVRA_run(), 1 + 0.5 * hurry);
  } else if (shows(hero, KAVRA_skid_right()) || shows(hero, KAVRA_skid_left())) {
    play_into(hero, 6, kUsual, KAVRA_walk(false));
  } else {
    show(hero, KAVRA_walk(false), 1 + 0.5 * hurry);
  }
}

void walk(PeltoU& hero) {
  if (hero.groundpount != Pelto::NO_STRIKE) end_pound(hero);  // thrown aside as he landed
  hero.flip = hero.jumpnow_temp = 0;
  hero.crouch_temp = false;
  if (show_throw(hero, 9)) return;
  if (!hero.isswim)
    walk_on_land(hero);
  else if (global.powerup == PENGUIN)
    swim_as_penguin(hero);
  else if (hero.new_swim)
    show(hero, KAVRA_swim2(), 1);
  else
    show(hero, KAVRA_walk(true), kUsual);
}

// In water and in the air.

void swim(PeltoU& hero) {
  if (global.powerup == PENGUIN) {
    if (!show_throw(hero, 11)) return swim_as_penguin(hero);
    show(hero, spr<"spr_KAVRA_pelto_penguin_swim_shoot">);
  } else if (show_throw(hero, 9)) {
    return;
  } else if (hero.new_swim) {
    show(hero, KAVRA_swim2(), 1);
  } else if (!shows(hero, KAVRA_swim())) {
    show(hero, KAVRA_swim_fall(), kUsual);
  } else if (reached(hero, KAVRA_swim().frames() - 1)) {
    begin(hero, KAVRA_swim_fall());
  } else {
    hero.frame_speed = std::max(hero.frame_speed - 0.05, kUsual);
    if (!jump_held() || !more(hero.frame, 7) || !less(hero.frame, 8)) return;
    hero.new_swim = true;  // strokes follow faster while the key is held
    snd<"snd_KAVRA_swim2">.loop(hero);
  }
}

void glide_after_boost(PeltoU& hero) {
  Sprite glide = spr<"spr_KAVRA_pelto_arcon_fly_d">;
  if (hero.doublejump == 1) {
    show(hero, spr<"spr_KAVRA_pelto_arcon_doblejump">, kUsual);
    if (!reached(hero, 39.5)) return;
    begin(hero, glide);
    hero.doublejump = 2;
  } else if (hero.airspin == 1) {
    enter(hero, KAVRA_airspin1(), 0.7);
    air_spin_ends(hero);
  } else {
    show(hero, glide, kUsual);
  }
}

void slide_on_wall(PeltoU& hero) {
  bool right = hero.direct > 0;
  if (global.powerup == ACORN)
    show(
        hero,
        right ? spr<"spr_KAVRA_pelto_arcon_wallslide_r"> : spr<"spr_KAVRA_pelto_arcon_wallslide_l">,
        0.25);
  else
    show_still(hero, KAVRA_wall_slide(), !right);
}

void pound(PeltoU& hero) {
  show(hero, KAVRA_groundpound());
  play_until(hero, kWoundUp, 0.8);
  if (!reached(hero, kWoundUp) || ++hero.time_groundpount <= kHover) return;
  hero.time_groundpount = 0;
  if (hero.groundpount_cancelled) {
    begin(hero, KAVRA_groundpound_canceled());
    hero.frame_speed = 0.6;
    end_pound(hero);
  } else if (hero.groundpount != Pelto::STRIKING) {
    hero.groundpount = Pelto::STRIKING;
    hero.vspeed = 1;
    if (!exists<Groundpount>()) make_kind<Groundpount>(hero.x, hero.y + 20);
  }
}

void jump_again(PeltoU& hero) {
  bool third = hero.triple_jump == 3;
  bool spins = shows(hero, KAVRA_airspin1());
  const Sprite flips[] = {KAVRA_triple_jump0(), KAVRA_triple_jump1(), KAVRA_triple_jump3()};
  bool flies = third ? shows(hero, KAVRA_triple_jump2())
                     : std::ranges::any_of(flips, [&](Sprite flip) { return shows(hero, flip); });
  if (!flies && !spins && !changing_form()) {
    begin(hero, third ? KAVRA_triple_jump2()
                      : chance.pick({flips[1], flips[0], flips[1], flips[1], flips[0], flips[2]}));
    hero.triple_number = third ? 35 : 33;
  }
  if (hero.airspin != 1) {
    play_until(hero, hero.triple_number, kUsual);
    return;
  }
  if (spins || reached(hero, hero.triple_number)) enter(hero, KAVRA_airspin1(), 0.7);
  if (air_spin_ends(hero) && shows(hero, KAVRA_airspin1()))
    show_still(hero, third ? KAVRA_triple_jump2() : KAVRA_triple_jump1(), hero.triple_number);
}

Sprite jump_pose(const PeltoU& hero) {
  return hero.jump_type == 1 ? KAVRA_jump1() : hero.jump_type == 2 ? KAVRA_jump2() : KAVRA_jump3();
}

void spin(PeltoU& hero) {
  enter(hero, KAVRA_airspin1(), 0.7);
  if (!air_spin_ends(hero)) return;
  hero.jump_type = 1;
  show_still(hero, KAVRA_jump1(), falls(hero) ? 34 : 17);
}

// Turning left he looks round only when the turn is over.
void glide(PeltoU& hero) {
  Sprite flight = spr<"spr_KAVRA_pelto_arcon_fly">;
  hero.jumpnow = Pelto::GROUNDED;
  if (!shows(hero, spr<"spr_KAVRA_pelto_arcon_fly_turn">)) {
    shows(hero, flight) ? show(hero, flight, kUsual) : glide_off(hero);
  } else if (hero.direct_turn > 0) {
    hero.frame_speed = -kUsual;
    if (at_most(hero.frame, 1)) begin(hero, flight);
  } else {
    hero.frame_speed = kUsual;
    if (!reached(hero, 15.5)) return;
    begin(hero, flight);
    hero.direct = -hero.direct;
  }
}

void drop(PeltoU& hero) {
  Sprite folds = spr<"spr_KAVRA_pelto_arcon_fly_fall">;
  if (shows(hero, spr<"spr_KAVRA_pelto_arcon_fly">) ||
      shows(hero, spr<"spr_KAVRA_pelto_arcon_fly_start">))
    begin(hero, folds);
  if (shows(hero, folds)) return play_until(hero, 17.5, kUsual);

  bool stepped_off = hero.jumpnow == Pelto::GROUNDED && hero.jumpnow_temp == 0;
  if (stepped_off || hero.skidnow) {
    hero.frame = kFallBegins;
    hero.jumpnow_temp = hero.jump_type = 1;
  } else if (shows(hero, KAVRA_crouch_jump())) {
    hero.frame = kRiseEnds;
    hero.jump_type = 1;
  }
  if (hero.jump_type != 0) show(hero, jump_pose(hero));
  play_until(hero, kFallEnds, kUsual);
}

void rise(PeltoU& hero) {
  if (hero.jump_type == 0) hero.jump_type = chance.pick({1, 2, 3});
  enter(hero, jump_pose(hero), kUsual);
  play_until(hero, kRiseEnds, kUsual);
}

// A hit took it from him in the air.
bool looks_like_acorn(const PeltoU& hero) {
  static constexpr Sprite kFlights[] = {
      spr<"spr_KAVRA_pelto_arcon_doblejump">, spr<"spr_KAVRA_pelto_arcon_fly_d">,
      spr<"spr_KAVRA_pelto_arcon_fly_start">, spr<"spr_KAVRA_pelto_arcon_fly">,
      spr<"spr_KAVRA_pelto_arcon_fly_turn">,  spr<"spr_KAVRA_pelto_arcon_fly_fall">};
  return shows_one_of(hero, kFlights);
}

void jump(PeltoU& hero) {
  hero.flip = 0;
  hero.crouch_temp = false;
  if (hero.isswim) {
    swim(hero);
  } else if (propeller_poses(hero)) {
    return;
  } else if (global.powerup != ACORN && looks_like_acorn(hero)) {
    hero.jump_type = 1;
    show_still(hero, KAVRA_jump1(), falls(hero) ? kFallEnds : kRiseEnds);
  } else if (hero.doublejump != 0) {
    glide_after_boost(hero);
  } else if (hero.walljump == 1 && !hero.stompstyle) {
    slide_on_wall(hero);
  } else if (hero.groundpount != 0) {
    pound(hero);
  } else if (hero.triple_jump > 1) {
    jump_again(hero);
  } else if (exists<Invincibility>() && !hero.stompstyle) {
    show(hero, KAVRA_jump_star(), 1);
    if (hero.airspin == 1) air_spin_ends(hero);
  } else if (hero.airspin == 1) {
    spin(hero);
  } else if (hero.stompstyle) {
    enter(hero, KAVRA_spinjump(), 0.8);
  } else if (show_throw(hero, 11)) {
    if (hero.firing == 0) begin(hero, KAVRA_jump1(), 27);
  } else if (shows(hero, KAVRA_groundpound_canceled())) {
    hero.frame_speed = kUsual;
    if (!reached(hero, 8.5)) return;
    hero.jump_type = 2;
    show_still(hero, KAVRA_jump2(), kFallEnds);
  } else if (goes_down(hero)) {
    glides(hero) ? glide(hero) : drop(hero);
  } else {
    rise(hero);
  }
}

}  // namespace

void end_pound(PeltoU& hero) {
  hero.groundpount = Pelto::NO_STRIKE;
  hero.groundpount_cancelled = false;
  if (hero.disablecontrols == Pelto::DIVING) hero.disablecontrols = Pelto::ENABLED;
}

void pose_with_free_hands(PeltoU& hero) {
  if (show_skid(hero)) return;
  if (hero.state == Pelto::STANDING)
    stand(hero);
  else if (hero.state == Pelto::MOVING)
    walk(hero);
  else
    jump(hero);
}
