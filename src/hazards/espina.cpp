#include "hazards/espina.h"

#include "core/words/global.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"

namespace {
constexpr int kFades = 360, kLasts = 480, kFlicker = 7;  // frames
constexpr double kOutside = 32;                          // px
}  // namespace

void Espina::create() {
  sprite = spr<"spr_espina">;
  frame = global.apariencia;
  frame_speed = 0;
  alarm[0] = kFades;
  alarm[1] = kLasts;
}

void Espina::alarm0() {
  visible = !visible;
  alarm[0] = kFlicker;
}

void Espina::step() {
  if (exists<Deadpelto>()) hspeed = vspeed = 0;
}

// Those that fly up may come back into the view when the camera follows them.
void Espina::end_step() {
  const Box view = world.view();
  if (less(x, view.left - kOutside) || more(x, view.right + kOutside) ||
      more(y, view.bottom + kOutside))
    remove(*this);
}

void Espina::contacts(Contacts<Espina> on) { on.touch<Pelto>(&Espina::touch_hero); }

void Espina::touch_hero(Pelto& hero) { hero.take_hit(); }
