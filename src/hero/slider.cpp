#include "hero/slider.h"

#include <algorithm>
#include <cmath>

#include "core/parents/enemyparent.h"
#include "core/parents/score.h"
#include "core/words/helpers.h"
#include "core/words/solids.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"

namespace {

constexpr double kFastest = 3, kSlope = 0.1, kStops = 0.05;
constexpr double kSeatFriction = 0.1, kFriction = 0.02;
constexpr double kReach = 2;  // px under its corners, where slopes are found
constexpr double kJump = -3;

constexpr int kDustEvery = 8;
constexpr double kDustBeside = 3, kDustDepth = -6;  // px beside its lower corners

constexpr int kCrouches = 6;
constexpr double kCrouchPace = 0.3, kCrouched = 2;

}  // namespace

void Slider::create() {
  alarm[DUST] = kDustEvery;
  snd<"snd_skid">.stop();
  sprite = peltoslide();
  const auto* hero = first<Pelto>();
  if (hero == nullptr) return;
  hspeed = hero->hspeed;
  direct = hero->direct;
}

void Slider::removed() {
  auto* hero = first<Pelto>();
  if (hero == nullptr) return;
  hero->invincible = Pelto::VULNERABLE;
  hero->disablecontrols = Pelto::ENABLED;
  hero->skidnow = false;
}

void Slider::step() {
  auto* hero = first<Pelto>();
  if (hero == nullptr || !keys.held(global.abajo)) return remove(*this);
  hero->invincible = Pelto::FLICKERING;
  hero->disablecontrols = Pelto::IGNORED;
  hero->skidnow = true;  // and so he begins no skid of his own
  if (type == ON_SEAT) {
    sprite = peltoslide();
    mask = global.powerup == SMALL ? spr<"spr_smallmask"> : spr<"spr_bigmask">;
  } else {
    jump(*hero);
  }
  find_slope(*hero);
  if (!gone()) meet_wall();
  if (gone()) return;
  if (type == LOOKS_AHEAD && !same(hspeed, 0)) direct = static_cast<int>(sign(hspeed));
  hero->hspeed = hspeed;
  hero->direct = direct;
  hero->x = x;
  y = hero->y;
}

void Slider::jump(Pelto& hero) {
  if (hero.state >= Pelto::AIRBORNE || !keys.pressed(global.saltar)) return;
  snd<"snd_jump">.play();
  hero.vspeed = kJump;
  hero.state = Pelto::AIRBORNE;
}

// Down a slope it gains speed; on even ground it comes to rest.
void Slider::find_slope(const Pelto& hero) {
  const Box body = box();
  auto slope_at = [&](double corner) {
    return touching<Slopeparent>({corner, body.bottom, corner, body.bottom + kReach}) != nullptr;
  };
  const bool rises = slope_at(body.right), falls = slope_at(body.left);
  hspeed = std::clamp(hspeed + kSlope * (falls - rises), -kFastest, kFastest);
  const bool even = hero.state < Pelto::AIRBORNE && !rises && !falls;
  friction = !even ? 0 : type == ON_SEAT ? kSeatFriction : kFriction;
  if (even && less(std::abs(hspeed), kStops)) remove(*this);
}

void Slider::meet_wall() {
  const Box body = box();
  const double way = sign(hspeed), edge = way > 0 ? body.right : body.left;
  const double ahead = edge + way + hspeed;
  if (!touching<Solid>(
          {std::min(edge, ahead), body.top + kHead, std::max(edge, ahead), body.bottom - 1}))
    return;
  if (type != TURNS_BACK) return remove(*this);
  snd<"snd_bump">.play();
  make_kind<Blockbumper>(x - 8, y + 16);
  make_puff(x + 8 * way, y + 24);
  hspeed = -hspeed;
}

void Slider::end_step() {
  auto* hero = first<Pelto>();
  if (hero == nullptr || !sprite.get()) return;
  hero->sprite = sprite;
  hero->frame = frame;
}

void Slider::contacts(Contacts<Slider> on) { on.touch<Enemyparent>(&Slider::touch_enemy); }

void Slider::touch_enemy(Enemyparent& enemy) {
  if (enemy.hardness >= INVULNERABLE) return;
  musicalscale(hitpoint, enemy);
  enemy.die(*this);
}

void Slider::alarm0() {
  alarm[DUST] = kDustEvery;
  const Box body = box();
  auto raise = [&](double from, double to, double dust) {
    if (touching<Slopeparent>({from, body.bottom, to, body.bottom}))
      make_puff(dust, y + 24, spr<"spr_skidsmoke">).depth = kDustDepth;
  };
  raise(body.left - kDustBeside, body.left, x - 8);
  raise(body.right, body.right + kDustBeside, x + 1);
}

void Slider::crouch() {
  frame_speed = kCrouchPace;
  if (auto* hero = first<Pelto>()) hero->isduck = true;
  alarm[CROUCHED] = kCrouches;
}

void Slider::alarm1() {
  frame_speed = 0;
  frame = kCrouched;
}
