#include "editor/panels/theme_panel.h"

#include "core/level/apply_theme.h"
#include "core/words/global.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "editor/creator_jugar_editar.h"

namespace {

// Row by row. The last card stands for what is still to come.
constexpr Theme kThemes[] = {"ground", "underground", "underwater", "desert", "snow", "sky",
                             "forest", "ghost",       "airship",    "castle", "fall", "beach"};
static_assert(std::size(kThemes) == Theme::kNames.size());
constexpr int kCards = 13, kColumns = 3;
constexpr double kLeft = 76, kColumn = 44, kTop = 57, kRow = 24;
constexpr double kComingX = 104, kSunX = 154;  // in the last row

constexpr bool has_theme(int card) { return card < static_cast<int>(std::size(kThemes)); }
bool is_present(int card) { return has_theme(card) && kThemes[card] == global.bg_level; }

}  // namespace

void redress_level() {
  apply_theme();
  first<Creator_jugar_editar>()->play_editor_music(editor_music());
}

void change_night() {
  snd<"snd_change_night_day">.restart();
  global.modo_noche = !global.modo_noche;
  redress_level();
}

void Bg_selection::create() {
  Panelparent::create();
  sprite = spr<"spr_bg_selection">;
}

void Bg_selection::lay_out() {
  for (int i = 0; i < kCards; ++i) {
    const double x = has_theme(i) ? kLeft + kColumn * (i % kColumns) : kComingX;
    auto& card = add<Bg1>(x, kTop + kRow * (i / kColumns));
    card.value = i;
    card.disabled = !has_theme(i);
    card.comes_first = is_present(i);
  }
  add<Night_change>(kSunX, kTop + kRow * (kCards / kColumns));
}

void Bg1::create() { sprite = spr<"spr_bg1">; }

void Bg1::step() {
  Control::step();
  if (effect_hover) expect_theme(global.apariencia, kThemes[value], global.modo_noche);
}

void Bg1::press() {
  snd<"snd_seleccion_entorno1">.play();
  remove_all<Player_trail>();
  global.bg_level = kThemes[value];
  redress_level();
  first<Bg_selection>()->close_panel();
}

void Bg1::paint_face(Canvas& canvas) {
  canvas.sprite(sprite, is_present(value), shown_x(), shown_y(), look());
  canvas.sprite(in_style<"bg_cards">(), has_theme(value) ? kThemes[value].number() : value,
                shown_x(), shown_y(), look());
}

void Night_change::create() { sprite = spr<"spr_night_change">; }

void Night_change::step() {
  Control::step();
  if (effect_hover) expect_theme(global.apariencia, global.bg_level, !global.modo_noche);
}

void Night_change::press() {
  change_night();
  first<Bg_selection>()->close_panel();
}

void Night_change::paint_face(Canvas& canvas) {
  frame = global.modo_noche;
  Control::paint_face(canvas);
}
