#include "level/transit/pelto_temp.h"

#include "core/words/global.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/poses.h"

namespace {

constexpr int kWait = 2;
constexpr int kStep = 16, kDepth = 272;  // how far below him ground is looked for

bool ground_below(const Pelto& hero) {
  for (int down = kStep; down <= kDepth; down += kStep)
    if (hero.touching<Solidtop>(hero.box().moved(0, down))) return true;
  return false;
}

}  // namespace

void Pelto_temp::create() {
  sprite = peltoidle();
  frame_speed = 0;
  yview = y + Pelto::kHeight;
  alarm[0] = kWait;
}

void Pelto_temp::alarm0() {
  if (Pelto* hero = make_hero(x, y)) {
    hero->direct = direct;
    hero->start_flicker();
  }
  add_help_platform();
  remove(*this);
}

void Pelto_temp::add_help_platform() {
  if (global.bg_level == "underwater") return;
  each<Pelto>([](const Pelto& hero) {
    if (!ground_below(hero)) make_kind<Platform_help>(hero.x - 24, hero.y + Pelto::kHeight);
  });
}

void Pelto_temp::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y + 1, {.xscale = double(direct)});
}
