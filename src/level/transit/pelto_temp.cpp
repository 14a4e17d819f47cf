#include "level/transit/pelto_temp.h"

#include "core/level/platform_help.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "hero/poses.h"

namespace {

constexpr int kWait = 2;

}  // namespace

void Pelto_temp::create() {
  sprite = peltoidle();
  frame_speed = 0;
  yview = y + Hero::kHeight;
  alarm[0] = kWait;
}

void Pelto_temp::alarm0() {
  if (Hero* hero = make_hero(x, y, direct)) {
    hero->start_flicker();
    help_to_stand(*hero);
  }
  remove(*this);
}

void Pelto_temp::draw(Canvas& canvas) {
  draw_cut_out(canvas, sprite, frame, nearest(x), y + 1, {.xscale = double(direct)});
}
