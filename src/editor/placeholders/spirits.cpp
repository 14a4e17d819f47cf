#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "editor/icon_names.h"
#include "editor/panels/theme_panel.h"
#include "editor/placeable.h"
#include "enemies/regular/angrysun.h"
#include "enemies/regular/espectro.h"
#include "enemies/regular/flarn.h"

// What haunts, glows and hangs in the sky.

namespace {

constexpr double kMiddle = 8;  // of a cell
constexpr Sprite kLargeFrame = spr<"spr_grid_selected_thudda">;

// --- Nightshirts -----------------------------------------------------------------------------

// Where it can hold on to something it is stretched out there, and wears no wings.
void dress_espectro(Parent_resource& placed) {
  const Box below = placed.box().moved(0, kCell);
  placed.inup = placed.hangs_from_ceiling() ? Espectro::ON_CEILING
                : touching_any(placed, families<Ground, Parent_resource_block>, below)
                    ? Espectro::ON_FLOOR
                    : Espectro::FLOATS;
  if (placed.inup != Espectro::FLOATS) {
    placed.wings = false;
    return style_sheet<"spr_espectro_stretch_res">(placed);
  }
  placed.sprite =
      by_style(spr<"spr_ORVO_espectro_res">, spr<"spr_TESK_espectro_res">, spr<"spr_espectro_res">,
               global.bg_level == "ghost" ? spr<"spr_KAVRA_espectro_ghost_res">
                                          : spr<"spr_KAVRA_espectro_overworld_res">);
  placed.frame = 0;
}
class Nightshirt : public Parent_resource {
  void draw_body(Canvas& canvas) const override {
    const bool hangs = inup == Espectro::ON_CEILING;
    put(canvas, sprite, frame, 0, hangs ? kCell : 0, {.yscale = hangs ? -1.0 : 1.0});
  }
};
const Placeable<Espectro_res, Nightshirt> espectro_res{{.dress = dress_espectro,
                                                        .wings = moved(kOneWing, 0, 18),
                                                        .play = becomes<Espectro>(kMiddle, kMiddle),
                                                        .order = ENEMIES}};

// --- What leaps out of lava ------------------------------------------------------------------

const Placeable<Flarn_res> flarn_res{{.dress = style_sheet<"spr_flarn_res">,
                                      .play = becomes<Flarn>(kMiddle, kMiddle),
                                      .order = ENEMIES,
                                      .buttons = WITH_MUSHROOM,
                                      .grows = {kind<Flarn_b_res>}}};
const Placeable<Flarn_b_res> flarn_b_res{{.dress = style_pictures<"flarn_b">,
                                          .footprint = kLargeFrame,
                                          .play = becomes<Flarn_b>(),
                                          .order = ENEMIES,
                                          .buttons = WITH_MUSHROOM,
                                          .shrinks = {kind<Flarn_res>}}};

// --- The heat lamp ---------------------------------------------------------------------------

void dress_sky(Parent_resource& placed) {
  placed.sprite = global.modo_noche ? in_style<"happymoon">()
                                    : by_style(spr<"spr_ORVO_angrysun">, spr<"spr_TESK_angrysun">,
                                               spr<"spr_angrysun">, spr<"spr_KAVRA_angrysun_idle">);
}
// Choosing the other one makes night of day, or day of night.
class Sky_placeholder : public Parent_resource {
 public:
  void create() override {
    Parent_resource::create();
    exception = true;
  }
  Properties properties() const override {
    return {.icons = {icon::ANGRYSUN, icon::HAPPYMOON}, .chosen = global.modo_noche};
  }
  void switch_variant() override {
    make_puff(x - 8, y - 8, spr<"spr_effect_transform">).frame_speed = 0.3;
    change_night();
  }
};
const Placeable<Angrysun_res, Sky_placeholder> angrysun_res{{.dress = dress_sky,
                                                             .footprint = kLargeFrame,
                                                             .play = becomes<Angrysun>(),
                                                             .order = ENEMIES,
                                                             .most = 1}};

}  // namespace
