#include "hazards/pinchos.h"

#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "engine/world/reals.h"
#include "level/land/models.h"

namespace {

constexpr int kExtensionAfter = 15;

}  // namespace

Sprite spikes_sprite() {
  const Theme theme = global.bg_level;
  const bool night = global.modo_noche, dark = theme == "castle", water = theme == "underwater";
  const bool snow = theme == "snow", ice = snow && night;
  switch (global.apariencia) {
    case ORVO:
      return ice            ? spr<"spr_ORVO_pinchos_ice">
             : snow         ? spr<"spr_ORVO_pinchos_snow">
             : dark         ? spr<"spr_ORVO_pinchos_dark">
             : is_sunless() ? spr<"spr_ORVO_pinchos_night">
                            : spr<"spr_ORVO_pinchos">;
    case TESK:
      return water          ? spr<"spr_TESK_pinchos_swin">
             : ice          ? spr<"spr_TESK_pinchos_ice">
             : dark         ? spr<"spr_TESK_pinchos_dark">
             : is_sunless() ? spr<"spr_TESK_pinchos_night">
                            : spr<"spr_TESK_pinchos">;
    case PELK:
      return water ? spr<"spr_pinchos_swin"> : spr<"spr_pinchos">;
    default:
      return night || (is_sunless() && !dark) ? spr<"spr_KAVRA_pinchos_night">
                                              : spr<"spr_KAVRA_pinchos">;
  }
}

void Pinchos::create() {
  sprite = spikes_sprite();
  alarm[0] = kExtensionAfter;
}

void Pinchos::alarm0() {
  auto spikes_at = [this](double dx) { return meeting<Pinchos>(dx, 0) != nullptr; };
  if (!spikes_at(-kCell) || !spikes_at(kCell)) mysolid = extend_beyond_room(*this);
}

void Pinchos::removed() { remove(mysolid); }

void Pinchos::draw(Canvas& canvas) {
  canvas.sprite(sprite, level() ? level()->banim3 : 0, nearest(x), y);
}
