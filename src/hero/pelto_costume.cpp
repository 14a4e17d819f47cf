#include <algorithm>

#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "hero/shots/kest_arrow.h"
#include "items/effects/effects.h"

// What only the costume can do: dash, thrust down, pull out a bomb, draw the bow.
namespace {

constexpr int kChargeSound = 40, kCharged = 50;
constexpr double kDashSpeedUp = 0.25;
constexpr int kWindUp = 20;
constexpr double kPlunge = 1.5;
constexpr int kArrows = 2, kMiddleAim = 2, kLowestAim = 3;
constexpr double kArrowReach = 6;
constexpr double kArrowHeight[] = {20, 23, 25};  // below his top, by aim

bool idle(const Pelto& hero) {
  return hero.down_atack == 0 && hero.dash_atack == 0 && hero.arrow == 0;
}
bool free_to_act(const Pelto& hero) {
  return hero.disablecontrols == Pelto::ENABLED && hero.holding == Pelto::FREE && !riding() &&
         idle(hero);
}

void charge(Pelto& hero) {
  hero.isduck = false;
  hero.hspeed = 0;
  ++hero.dash_cont;
  if (!exists<Kest_dash_atack>()) {
    Instance* dash = make_kind<Kest_dash_atack>(hero.x, hero.y);
    if (dash && hero.direct < 0) dash->mask = spr<"spr_ORVO_kest_atack_mask">;
  }
  if (hero.dash_cont == kChargeSound) {
    snd<"snd_ORVO_kest_charge">.play();
    if (!exists<Effect_kest>()) make<Effect_kest>(hero.x, hero.y + 16).arrow = false;
  }
  if (hero.dash_cont > kCharged) hero.dash_atack = Pelto::STRIKING;
}

void dash(Pelto& hero) {
  hero.isduck = false;
  double limit = hero.hspeedmax;
  if (more(std::abs(hero.hspeed), limit))
    hero.hspeed = std::clamp<double>(hero.hspeed, -limit, limit);
  else
    hero.hspeed += kDashSpeedUp * hero.direct;
}

void start_thrust(Pelto& hero) {
  hero.frame = 0;
  hero.down_atack = Pelto::WINDING_UP;
  hero.hspeed = hero.vspeed = 0;
  hero.disablecontrols = Pelto::DIVING;
  snd<"snd_ORVO_kest_sword">.play();
  if (!exists<Kest_dash_atack>()) make_kind<Kest_down_atack>(hero.x, hero.y);
}

void thrust(Pelto& hero) {
  if (keys.pressed(global.abajo) && free_to_act(hero) && !hero.isduck &&
      hero.inclown == Pelto::ON_FOOT && hero.state == Pelto::AIRBORNE &&
      !hero.touching<Bortice>(body(hero)))
    start_thrust(hero);
  if (keys.pressed(global.arriba) && hero.disablecontrols == Pelto::DIVING &&
      hero.state == Pelto::AIRBORNE && hero.down_atack > 0) {
    hero.end_thrust();
    hero.disablecontrols = Pelto::ENABLED;
  }
  if (hero.down_atack == Pelto::WINDING_UP && ++hero.down_cont > kWindUp) {
    hero.down_atack = Pelto::STRIKING;
    hero.down_cont = 0;
    hero.vspeed = kPlunge;
  }
}

template <class... Doors>
bool at_door(const Pelto& hero) {
  return (hero.touching<Doors>(hero.box()) || ...);
}

void aim(Pelto& hero) {
  if (hero.arrow == 0 || !hero.arrow_ready) return;
  bool up = keys.held(global.arriba), down = keys.held(global.abajo);
  if (keys.pressed(global.arriba) && !down) hero.arrow = std::max(hero.arrow - 1, 1);
  if (keys.pressed(global.abajo) && !up) hero.arrow = std::min(hero.arrow + 1, kLowestAim);
}

}  // namespace

void costume_tools(Pelto& hero) {
  bool ready = !hero.isduck && hero.inclown != Pelto::SEATED;
  if (ready && free_to_act(hero) && run_key_held() && keys.pressed(global.arriba) &&
      hero.state < Pelto::CLIMBING && !exists<Kest_bomb>() &&
      !at_door<Door, Door_exit, Door_switch, Door_switch_exit, Door_lock, Door_lock_exit>(hero)) {
    snd<"snd_ORVO_kest_pull">.play();
    if (make_kind<Kest_bomb>(hero.x, hero.y + 1)) hero.holding = Pelto::CARRYING;
  }
  if (ready && free_to_act(hero) && spin_held() && count<Kest_arrow>() < kArrows) {
    hero.arrow = kMiddleAim;
    make_kind<Kest_arrow_anim>(hero.x, hero.y);
  }
  aim(hero);
}

void let_arrow_go(Pelto& hero) {
  if (hero.arrow == 0) return;
  if (hero.arrow_ready) {
    auto& arrow =
        make<Kest_arrow>(hero.x + kArrowReach * hero.direct, hero.y + kArrowHeight[hero.arrow - 1]);
    arrow.direct = hero.direct;
    arrow.type = hero.arrow;
  }
  hero.put_bow_away();
}

void costume_moves(Pelto& hero) {
  bool worn = global.powerup == COSTUME;
  if (worn) {
    if (run_key_held() && keys.pressed(global.abajo) && free_to_act(hero) &&
        hero.inclown == Pelto::ON_FOOT && hero.state == Pelto::STANDING)
      hero.dash_atack = Pelto::WINDING_UP;
    if (hero.dash_atack == Pelto::WINDING_UP) charge(hero);
    if (hero.dash_atack == Pelto::STRIKING) dash(hero);
    thrust(hero);
    costume_tools(hero);
  }
  bool gives_up = !worn || hero.state == Pelto::CLIMBING;
  if (gives_up || keys.released(global.saltar_spin)) let_arrow_go(hero);
  if (gives_up || keys.released(global.lanzar_agarrar)) hero.end_dash();
}
