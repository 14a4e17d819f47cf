#include "core/level/levelmanager.h"
#include "core/remains/enemy_dead.h"
#include "core/words/contents.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "hero/cap_pelto.h"
#include "hero/handling.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "hero/transform.h"

namespace {

constexpr double kThrownOff = -3.5;  // by the fleeing anteater
constexpr double kBounce = -4.225, kWaterBounce = -1.675, kNightSkyBounce = -2.675;
constexpr int kSpinShot = 5;         // frames after a bounce
constexpr double kLongFlight = 300;  // frames of a full run meter that the leaf gains by a stomp

void lose_mount(Pelto& hero) {
  hero.start_flicker();
  if (global.drovi == ANTEATER) {
    knock_off_all<Drovi2>();
    hero.vspeed = kThrownOff;
    hero.hspeed = 0;
  } else {
    knock_off_all<Tobbelshoe>();
  }
  global.drovi = NO_RIDE;
  hero.holding = Pelto::FREE;
  hero.visible = true;
}

void lose_flight(Pelto& hero) {
  hero.start_flicker();
  snd<"snd_peltocap_out">.play();
  hero.modo_vuelo = false;
  hero.stompstyle = true;  // he drops spinning
}

void lose_helmet(Pelto& hero) {
  hero.start_flicker();
  hero.helmet = false;
  if (exists<Brickhelmet>())
    knock_off_all<Brickhelmet>();
  else
    knock_off_all<Helmet>();
  lose_condition();
}

void lose_costume(Pelto& hero) {
  snd<"snd_ORVO_kest_powerdown">.play();
  global.powerup = SMALL;
  hero.holding = Pelto::FREE;
  end_strikes(hero);
  hero.put_bow_away();
  hero.start_flicker();
  auto& shed = make<Enemy_dead>(hero.x, hero.y + 3);
  shed.sprite = spr<"spr_kest_deads">;
  shed.hspeed = -hero.direct;
  shed.girar = true;
}

// To big, from whatever he wears; from big to small.
void change_down() {
  sound_powerdown().play();
  auto& change = make<Pelto_transform2>(0, 0);
  change.powerdown = 1;
  if (global.powerup == CAPE) {
    global.powerup = BIG;
    each<Cap_pelto>([](Cap_pelto& cape) { cape.show(false); });
    change.cap = 2;
    return;
  }
  change.c_powerup = 1;
  if (global.powerup == BIG)
    change.small = 2;
  else
    change.sprite_powerup = constant_get_sprite(BIG);
}

}  // namespace

void Pelto::take_hit() {
  if (gone() || invincible != VULNERABLE) return;
  bool flies = modo_vuelo || exists<Deadpelto>() || changing_form();
  if (!riding() && !flies && helmet) {
    lose_helmet(*this);
    return;
  }
  fly_cap = 0;
  canfly = false;
  if (riding()) {
    lose_mount(*this);
  } else if (flies) {
    lose_flight(*this);
    return;
  } else if (global.powerup == SMALL) {
    die_at(*this, y);
  } else if (global.powerup == COSTUME) {
    lose_costume(*this);
  } else {
    change_down();
  }
  lose_condition();
}

void leave_for_bounce(Pelto& hero) {
  hero.jumpnow = jump_held() || spin_held() ? Pelto::RISING : Pelto::SPENT;
  hero.state = Pelto::AIRBORNE;
  lead_camera(hero, true);
}

void bounce_up(Pelto& hero) {
  hero.vspeed = night_sky() ? kNightSkyBounce : hero.isswim ? kWaterBounce : kBounce;
  hero.y -= 1;
}

void Pelto::stomp_bounce() {
  if (state == CLIMBING) return;
  leave_for_bounce(*this);
  spend_landing(*this);

  Box box = this->box(), above = {box.left, box.top - 4, box.right, box.top};
  if (!touching_any(*this, families<Solid, Hurtsolid2, Solidphy, Bullezorb_base>, above))
    bounce_up(*this);
  Levelmanager* manager = level();
  if (manager && manager->pmeter > 5 && global.powerup == LEAF)
    manager->alarm[Levelmanager::RUN_METER_FULL] = kLongFlight;
  if (stompstyle) alarm[SHOT] = kSpinShot;
}
