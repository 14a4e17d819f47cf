#include "enemies/regular/calamar.h"

#include <algorithm>

#include "core/remains/enemy_dead.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {
constexpr int kThrusts = 40, kRests = 40;  // frames
constexpr double kThrust = 1.5, kUpRight = 45, kUpLeft = 135;
constexpr double kWeight = 0.05, kSinking = 0.5;
constexpr double kMouth = 20;      // px below its place: lava that reaches it ends it
constexpr double kLastFrame = 11;  // of Kavra's thrust: it holds that
}  // namespace

void Calamar::create() {
  edible = 1;
  direct = 1;
  sprite = in_style<"calamar">();
  frame_speed = by_style(0.0, 0.5);
}

void Calamar::step() {
  const auto* hero = first<Hero>();
  if (hero != nullptr && !ready && (more(y, hero->y) || (gravity == 0 && less(y, hero->y)))) {
    ready = true;
    gravity = 0;
    set_motion(kThrust, more(hero->x, x) ? kUpRight : kUpLeft);
    alarm[0] = kThrusts;
  }
  if (!ready) gravity = kWeight;
  vspeed = std::min<double>(vspeed, kSinking);
  sink(y + kMouth);
}

void Calamar::alarm0() {
  hspeed = vspeed = 0;
  gravity = kWeight;
  alarm[1] = kRests;
}

void Calamar::end_step() {
  const bool rises = vspeed < 0;
  if (global.apariencia != KAVRA) {
    frame = rises ? 0 : 1;
    return;
  }
  const Sprite look = rises ? spr<"spr_KAVRA_calamar_rise"> : in_style<"calamar">();
  if (sprite != look) frame = 0;
  sprite = look;
  if (rises && more(frame, kLastFrame + 0.5)) frame = kLastFrame;
}

void Calamar::draw(Canvas& canvas) { canvas.sprite(sprite, frame, nearest(x), y); }

void Calamar::touch_hero(Hero& hero) {
  global.bg_level == "underwater" ? hero.take_hit() : Enemyparent::touch_hero(hero);
}

void Calamar::die(Instance&) {
  auto& corpse = make<Enemy_dead>(x, y + 16);
  corpse.direct_y = -1;
  corpse.sprite = global.apariencia == KAVRA ? in_style<"calamar">() : Sprite(sprite);
  corpse.frame_speed = by_style(0.05, 0.2);
  remove(*this);
}
