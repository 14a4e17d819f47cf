#include "enemies/walkers/hubbet_ceiling.h"

#include "core/parents/surroundings.h"
#include "core/remains/shell_looks.h"
#include "core/words/styles.h"
#include "enemies/walkers/shell_held.h"
#include "engine/world/reals.h"
#include "mounts/carried/shell.h"

namespace {

constexpr double kSlide = 2.5;
constexpr auto kTops = families<Solidtop>;

}  // namespace

void Hubbet_ceiling::create() {
  hardness = HARD;
  frame_speed = by_style(0.2, 0.25);
}

void Hubbet_ceiling::step() {
  Enemyparent::step();
  if (!gone() && stands()) slide_off();
}

void Hubbet_ceiling::apply_vertical_physics() {
  constexpr Fall kAir{0.4, 4, kTops}, kWater{0.02, 1, kTops};
  fall(swimming ? kWater : kAir);
  if (is_lost()) leave_level();
}

void Hubbet_ceiling::slide_off() {
  auto& moving = make<Shell_held>(x, y);
  moving.sprite = sprite;
  moving.queloinside = Shell::OWNER;
  moving.direct = direct;
  moving.hardness = GHOSTLY;
  moving.flip = true;
  moving.hspeed = moving.prevhspeed = kSlide * side_of_hero(*this);
  remove(*this);
}

void Hubbet_ceiling::draw(Canvas& canvas) { draw_shell(canvas, *this, true); }

void Hubbet_ceiling::die(Instance& hitter) { leave_shell_corpse(*this, hitter, y + 8); }

void Hubbet_ceiling::stomped(Instance&) {
  auto& shell = make<Shell>(x, y);
  shell.sprite = sprite;
  shell.direct = direct;
  shell.queloinside = Shell::OWNER;
  shell.hardness = GHOSTLY;
  shell.flip = true;
  shell.wake_after(Shell::kWakesStomped);
  remove(*this);
}
