#include "level/transit/pelto_temp.h"

#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/solids.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "hero/poses.h"

namespace {

constexpr int kWait = 2;
constexpr double kTouches = 2;           // px: that near they bite
constexpr int kStep = 16, kDepth = 272;  // how far below him ground is looked for

// That would hold him: neither spikes, nor what lies under lava, nor what may be gone when he comes
// down.
bool ground_below(const Hero& hero) {
  for (int down = kStep; down <= kDepth; down += kStep) {
    const Box there = hero.box().moved(0, down);
    if (deadly_liquid() && below_surface(there.bottom)) return false;
    if (touching_any(hero, families<Pinchos, Muncher>, there.grown(kTouches))) return false;
    const auto* floor = hero.touching<Solidtop>({hero.x, there.top, hero.x, there.bottom});
    if (floor != nullptr && !floor->is<Platform_parent>() && !floor->is<Solidphy>()) return true;
  }
  return false;
}

}  // namespace

void Pelto_temp::create() {
  sprite = peltoidle();
  frame_speed = 0;
  yview = y + Hero::kHeight;
  alarm[0] = kWait;
}

void Pelto_temp::alarm0() {
  if (Hero* hero = make_hero(x, y, direct)) hero->start_flicker();
  add_help_platform();
  remove(*this);
}

void Pelto_temp::add_help_platform() {
  if (global.bg_level == "underwater") return;
  each<Hero>([](const Hero& hero) {
    if (!ground_below(hero)) make_kind<Platform_help>(hero.x - 24, hero.y + Hero::kHeight);
  });
}

void Pelto_temp::draw(Canvas& canvas) {
  draw_cut_out(canvas, sprite, frame, nearest(x), y + 1, {.xscale = double(direct)});
}
