#include "core/level/platform_help.h"

#include "core/words/global.h"
#include "hero/hero.h"

namespace {

constexpr int kTiles = 3, kTile = 16;
constexpr double kReach = 5;             // above its top
constexpr int kStep = 16, kDepth = 272;  // how far below him ground is looked for

bool ground_below(const Hero& hero) {
  for (int down = kStep; down <= kDepth; down += kStep)
    if (hero.touching<Solidtop>(hero.box().moved(0, down))) return true;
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
