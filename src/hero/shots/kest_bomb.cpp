#include "hero/shots/kest_bomb.h"

#include <algorithm>
#include <cmath>

#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr int kFirstFlash = 50, kFast = 110, kFuse = 190, kFlash = 10;  // frames
constexpr int kWakes = 10, kWakeTry = 2;
constexpr int kFastFlashing = 3;
constexpr double kStep = 0.15;  // of the walking picture
constexpr Sprite kBomb = spr<"spr_ORVO_bomb">;
constexpr Sprite kWalking[] = {spr<"spr_ORVO_bomb_walk">, spr<"spr_ORVO_bomb_walk2">};

constexpr double kInHand = -7;  // depth
constexpr double kFriction = 0.15, kAirFriction = 0.015;
constexpr double kWalk = 0.5, kWalkLoss = 0.04;
constexpr double kDiveDepth = 16, kHighest = -20;
constexpr double kThrow = 2;

}  // namespace

void Kest_bomb::create() {
  Holdparent::create();
  held = true;
  depth = kInHand;
  sprite = kBomb;
  burn_down();
  alarm[WAKE] = kWakes;
}

void Kest_bomb::burn_down() {
  alarm[FLASH] = kFirstFlash;
  alarm[FLASHES_FAST] = kFast;
  alarm[EXPLODE] = kFuse;
}

// --- The fuse --------------------------------------------------------------------------------

void Kest_bomb::alarm4() {
  if (walk)
    sprite = sprite == kWalking[0] ? kWalking[1] : kWalking[0];
  else
    frame = frame == 0 ? 1 : 0;
  if (time < 2) ++time;
  if (time != 2) alarm[FLASH] = kFlash;
}

void Kest_bomb::alarm5() {
  time = kFastFlashing;
  alarm[FLASH] = 1;
}

void Kest_bomb::alarm6() {
  if (exists<Player_warp>() || exists<Doorpelto>()) return burn_down();
  explode(*this);
}

void Kest_bomb::alarm7() {
  if (!global.modo_noche) return;
  if (held) {
    alarm[WAKE] = kWakeTry;
    return;
  }
  walk = true;
  sprite = kWalking[0];
  frame_speed = kStep;
}

void Kest_bomb::stop_walking() {
  walk = false;
  sprite = kBomb;
  frame = frame_speed = 0;
}

// --- Free ------------------------------------------------------------------------------------

void Kest_bomb::step() {
  if (vspeed < 0) y = std::max<double>(y, kHighest);
  swimming = is_swum(y, kDiveDepth);
  if (held) return;
  if (inwall && exists<Pelto>()) return leave_wall();
  if (hspeed != 0) direct = hspeed > 0 ? 1 : -1;
  collide_walls();
  apply_vertical_physics();
  if (gone()) return;
  slow_down();
  if (is_in_lava(*this))
    go_off();
  else if (more(y, world.room_height))
    remove(*this);
}

void Kest_bomb::slow_down() {
  if (!walk)
    hspeed = approach(hspeed, 0, stands() ? kFriction : kAirFriction);
  else if (more(std::abs(hspeed), kWalk))
    hspeed = approach(hspeed, kWalk * direct, kWalkLoss);
}

void Kest_bomb::collide_walls() {
  if (!runs_into(*this, kSolids)) return;
  direct = -direct;
  hspeed = 0;
  if (walk) stop_walking();
  ease_out(*this);
}

void Kest_bomb::contacts(Contacts<Kest_bomb> on) {
  on.touch<Kest_atack>(&Kest_bomb::touch_slash);
  on.touch<Kest_down_atack>(&Kest_bomb::touch_thrust);
  on.touch<Spike_ball>(&Kest_bomb::touch_ball);
}

void Kest_bomb::touch_thrust(Instance& sword) {
  if (held || inmune) return;
  if (!sound_kick().playing()) sound_kick().play();
  direct = more(sword.box().xcentre(), box().xcentre()) ? -1 : 1;
  hspeed = swimming ? 0 : direct;
  be_untouchable();
}

void Kest_bomb::touch_slash(Instance& sword) {
  if (held || inmune) return;
  touch_thrust(sword);
  vspeed = swimming ? 0.5 : -0.5;
}

// --- In his hand -----------------------------------------------------------------------------

void Kest_bomb::end_step() {
  if (!held) return ride(1);
  swimming = false;
  vspeed = 0;
  auto* hero = first<Hero>();
  if (hero == nullptr) return go_with_figure();
  x = hero->x;
  y = hero->y + 1;
  visible = true;
  if (keys.held(global.lanzar_agarrar) && global.powerup == COSTUME) {
    hero->holding = Hero::CARRYING;
  } else if (hero->disablecontrols == Hero::ENABLED) {
    let_go(*hero);
    release();
  }
}

void Kest_bomb::release() {
  auto* hero = first<Hero>();
  if (hero == nullptr) return;
  snd<"snd_ORVO_kest_throw">.play();
  hero->kick_pose();
  bouncy = true;
  Box body = box();
  body.bottom -= 8;
  if (touching_any(*this, kSolidWalls, body)) y += 16;
  inwall = touching_any(*this, kSolidWalls, box());
  if (keys.held(global.abajo))
    hspeed = hero->hspeed == 0 ? hero->direct : hero->hspeed / 2;
  else
    hspeed = inwall ? 0 : (kThrow + std::abs(hero->hspeed)) * hero->direct;
  be_untouchable();
}
