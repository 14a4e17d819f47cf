#include "mounts/ridden/clown_fire.h"

#include <algorithm>
#include <span>

#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/pelto_moves.h"
#include "hero/shots/fire_clown.h"

namespace {

constexpr int kCharged = 120, kCharge = 2;
constexpr double kSwell = 0.002, kShrink = 0.02, kLargest = 1.2;
constexpr double kGather = 0.15;  // frames of the flame a frame of the game

constexpr double kSpeed = 3;
constexpr double kFan[] = {-0.5, 0, 0.5}, kStraight[] = {0};

// So many of a kind fly at once, by whether the hero has the fire form. Says whether it fired.
template <class Shot>
bool shoot(const Clown& goose, int fan_limit, int limit) {
  const bool fan = global.powerup == FIRE;
  if (count<Shot>() >= (fan ? fan_limit : limit)) return false;
  for (double rise : fan ? std::span<const double>(kFan) : std::span<const double>(kStraight)) {
    auto& shot = make<Shot>(goose.x, goose.y);
    if (shot.gone()) continue;
    shot.hspeed = kSpeed * goose.direct;
    shot.vspeed = rise;
    if constexpr (requires { shot.direct; }) shot.direct = goose.direct;
  }
  return true;
}

}  // namespace

const Clown::Faces& Clown_fire::faces() const {
  static constexpr Faces kFaces = {styled<"clown_fire">, styled<"clown_fire_eyes">,
                                   styled<"clown_fire_evil">, styled<"clown_fire_damage">,
                                   styled<"clown_fire_kest">};
  return kFaces;
}

void Clown_fire::begin_step() {
  if (changing_form()) return;
  const bool ridden = inpelto == TAKEN && exists<Pelto>();
  if (!ridden && carga) stop_charge();
  if (ridden && !carga && run_key_held()) {
    carga = true;
    rising_ = sound_clown_fire_charge().play(*this);
  }
  if (carga) run_key_held() ? charge() : let_go();
  if (!carga) x_scale = y_scale = std::max(x_scale - kShrink, 1.0);
}

void Clown_fire::charge() {
  anim_fire_charge += kGather;
  if (global.apariencia == KAVRA && !rising_ && !full_)
    full_ = snd<"snd_KAVRA_clown_charge_end">.loop(*this);
  if (fire > kCharged) {
    if (face() != HURT) show(ANGRY);
    return;
  }
  fire += kCharge;
  x_scale = y_scale = std::min(x_scale + kSwell, kLargest);
}

void Clown_fire::let_go() {
  stop_charge();
  if (face() == ANGRY) show(CALM);
  if (fire > kCharged ? shoot<Fire_clown>(*this, 3, 2) : shoot<Fire_clown_small>(*this, 6, 2))
    fire = 0;
}

void Clown_fire::stop_charge() {
  carga = false;
  rising_.stop();
  full_.stop();
}

void Clown_fire::draw(Canvas& canvas) {
  Clown::draw(canvas);
  if (!carga) return;
  const Look look{.xscale = double(direct)};
  if (global.apariencia == KAVRA)
    canvas.sprite(spr<"spr_KAVRA_clown_charge">, anim_fire_charge, nearest(x) + 12 * direct,
                  nearest(y) + 9, look);
  else
    canvas.sprite(spr<"spr_clown_charge">, anim_fire_charge, nearest(x), nearest(y) + 5, look);
}
