#include "engine/picture/canvas.h"
#include "engine/world/reals.h"
#include "hero/invincibility.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"

namespace {

constexpr double kBesideVine = 6;
constexpr int kBlinkEvery = 170, kBlink = 8;  // frames
constexpr double kMarkLeft = 19, kMarkUp = 1, kMarkAboveBig = 11;

// The level asks for something, and it can still be had.
void draw_condition_mark(Canvas& canvas, const Pelto& hero) {
  if (!global.condiciones || !global.condiciones_clear) return;
  Sprite mark = global.apariencia <= TESK ? spr<"spr_condition_mark"> : spr<"spr_condition_mark2">;
  canvas.sprite(mark, global.jugador, hero.x - kMarkLeft,
                hero.y - (is_small() ? kMarkUp : kMarkAboveBig));
}

// While he stands still; the second frame has his eyes closed.
bool blinks(const Pelto& hero) {
  return global.apariencia != KAVRA && hero.state == Pelto::STANDING &&
         hero.sprite == peltoidle() && world.clock() % kBlinkEvery < kBlink;
}

}  // namespace

void Pelto::draw(Canvas& canvas) {
  double at_x = nearest(x) + shake, at_y = nearest(y) + 1;
  Look look{.xscale = double(direct), .alpha = alpha};
  if (state == CLIMBING && global.apariencia == ORVO) {
    at_x = x - kBesideVine * direct;
    at_y = y + 1;
  } else if (stompstyle || (global.apariencia == KAVRA && helice_fly >= PROPELLER_RISES &&
                            helice_fly <= PROPELLER_DIVES)) {
    look.xscale = 1;
  }
  if (sprite.get()) {
    double shown = blinks(*this) ? 1 : frame;
    draw_starlit(canvas, sprite, shown, at_x, at_y, look);
  }
  if (helice_fly == PROPELLER_DIVES)
    canvas.sprite(spr<"spr_KAVRA_pelto_helice_remolino">, frame, x, y + 1);
  draw_condition_mark(canvas, *this);
}
