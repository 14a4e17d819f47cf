#include "editor/panels/style_panel.h"

#include <algorithm>

#include "core/level/apply_theme.h"
#include "core/words/editing.h"
#include "editor/panels/theme_panel.h"

namespace {

constexpr double kLeft = 68, kTop = 65, kColumn = 48, kRow = 25;

// The superball flower grows in Orvo only.
void leave_what_is_only_in_orvo() {
  const KindId kOnlyThere = kind<Superflower_res>, kElsewhere = kind<Fireflower_res>;
  std::ranges::replace(editing.bar, kOnlyThere, kElsewhere);
  if (editing.select_resource == kOnlyThere) editing.select_resource = kElsewhere;
}

}  // namespace

void Apariencia::create() {
  Panelparent::create();
  sprite = spr<"spr_apariencia">;
}

void Apariencia::lay_out() {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    auto& card = add<Card_logo>(kLeft + kColumn * (style % 2), kTop + kRow * (style / 2));
    card.apariencia = style;
    card.comes_first = style == global.apariencia;
  }
}

void Card_logo::create() { sprite = spr<"spr_cartels_bg">; }

void Card_logo::step() {
  Control::step();
  if (effect_hover) expect_theme(apariencia, global.bg_level, global.modo_noche);
}

void Card_logo::press() {
  snd<"snd_seleccion_entorno1">.play();
  remove_all<Player_trail>();  // of another hero
  global.apariencia = apariencia;
  if (apariencia != ORVO) leave_what_is_only_in_orvo();
  redress_level();
  first<Apariencia>()->close_panel();
}

void Card_logo::paint_face(Canvas& canvas) {
  canvas.sprite(sprite, apariencia == global.apariencia, shown_x(), shown_y(), look());
  canvas.sprite(spr<"spr_logo_game">, apariencia, shown_x(), shown_y(), look());
}
