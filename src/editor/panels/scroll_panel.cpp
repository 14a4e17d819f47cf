#include "editor/panels/scroll_panel.h"

#include "core/words/global.h"
#include "editor/panels/button_ok.h"

namespace {

constexpr const char* kNames[] = {"Ninguno", "Lento", "Normal", "Rapido"};
constexpr Sprite kSigns[] = {spr<"spr_speed_none">, spr<"spr_speed_slow">, spr<"spr_speed_normal">,
                             spr<"spr_speed_fast">};
constexpr double kPace = 0.15;

constexpr double kLeft = 72, kTop = 61, kRow = 23, kOkLeft = 93, kOkTop = 158;
constexpr double kSignRight = 16, kNameRight = 78, kNameDown = 4;

}  // namespace

void Autoavance::create() {
  Panelparent::create();
  sprite = spr<"spr_autoavance">;
}

void Autoavance::lay_out() {
  for (int i = 0; i < static_cast<int>(std::size(kNames)); ++i) {
    auto& button = add<Button_autoavance>(kLeft, kTop + kRow * i);
    button.value = i;
    button.comes_first = i == global.autoavance;
  }
  add<Button_ok>(kOkLeft, kOkTop);
}

void Button_autoavance::create() {
  Button_parent::create();
  sprite = spr<"spr_bt_autoavance">;
}

void Button_autoavance::press() {
  (value == global.autoavance ? snd<"snd_wrong"> : snd<"snd_aceptar">).restart();
  global.autoavance = value;
}

void Button_autoavance::paint_face(Canvas& canvas) {
  const bool chosen = value == global.autoavance;
  index_ = chosen ? index_ + kPace : 0;
  canvas.sprite(sprite, chosen, shown_x(), shown_y(), look());
  canvas.sprite(kSigns[value], index_, shown_x() + kSignRight, shown_y());
  canvas.text(global.font_ui, shown_x() + kNameRight, shown_y() + kNameDown, kNames[value],
              chosen ? kWhite : kInkRed, 1, Align::centre);
}
