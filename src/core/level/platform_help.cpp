#include "core/level/platform_help.h"

#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "hero/hero.h"

namespace {

constexpr int kTiles = 3, kTile = 16;
constexpr double kReach = 5;  // above its top

constexpr double kBites = 2;             // px: that near spikes do
constexpr int kStep = 16, kDepth = 272;  // how far below him ground is looked for

// That would hold him: neither spikes, nor what lies under lava, nor what may be gone when he comes
// down.
bool ground_below(const Hero& hero) {
  for (int down = kStep; down <= kDepth; down += kStep) {
    const Box there = hero.box().moved(0, down);
    if (deadly_liquid() && below_surface(there.bottom)) return false;
    if (touching_any(hero, families<Pinchos, Muncher>, there.grown(kBites))) return false;
    const auto* floor = hero.touching<Solidtop>({hero.x, there.top, hero.x, there.bottom});
    if (floor != nullptr && !floor->is<Platform_parent>() && !floor->is<Solidphy>()) return true;
  }
  return false;
}

}  // namespace

void help_to_stand(const Hero& hero) {
  constexpr double kHalf = kTiles * kTile / 2.0;
  if (global.bg_level != "underwater" && !ground_below(hero))
    make<Platform_help>(hero.x - kHalf, hero.y + Hero::kHeight);
}

void Platform_help::create() {
  sprite = spr<"spr_platform_help">;
  frame = global.apariencia;
  frame_speed = 0;
  xscale = kTiles;
}

void Platform_help::end_step() {
  const auto* hero = first<Hero>();
  const Box top{left(), y - kReach, right(), y + kReach - 1};
  if (hero == nullptr || hero->state > Hero::MOVING || !touching<Hero>(top) || y < world.view().top)
    remove(*this);
}

void Platform_help::draw(Canvas& canvas) {
  for (int i = 0; i < kTiles; ++i) canvas.sprite(sprite, frame, x + i * kTile, y);
}
