#include "editor/panels/save_panel.h"

#include "core/words/global.h"
#include "core/words/helpers.h"
#include "editor/panels/load_window.h"
#include "editor/panels/save_window.h"
#include "editor/panels/saving.h"
#include "editor/panels/tools.h"

namespace {
constexpr double kLeft = 236, kTop = 54, kStep = 28;
}

void Panel_save_load::create() {
  Foldout::create();
  sprite = spr<"spr_panel_save_load">;
}

void Panel_save_load::lay_out() {
  add<Button_save_load>(kLeft, kTop).wakes = true;
  add<Button_save_changes>(kLeft, kTop + kStep);
  auto& load = add<Button_save_load>(kLeft, kTop + 2 * kStep);
  load.loads = load.wakes = true;
}

void Button_save_load::press() {
  snd<"snd_select_biblioteca">.play();
  const bool load = loads;
  first<Panel_save_load>()->close_panel();
  if (load)
    make<Alert_load>(0, 0);
  else
    make<Window_alert>(0, 0);
}

void Button_save_load::paint_face(Canvas& canvas) {
  sprite = loads ? spr<"spr_button_load"> : spr<"spr_button_save">;
  Control::paint_face(canvas);
}

void Button_save_changes::create() {
  sprite = spr<"spr_button_save_changes">;
  wakes = true;
  disabled = !global.save_changes;
}

void Button_save_changes::press() {
  snd<"snd_select_biblioteca">.play();
  disabled = true;  // once is enough
  auto& robot = *first<Robot>();
  robot.canpress = false;
  auto& saving = make<Load_image>(0, 0);
  saving.file = global.last_level;
  saving.tag1 = global.etiqueta1_temp;
  saving.tag2 = global.etiqueta2_temp;
  saving.ended = [](bool written) {
    first<Robot>()->canpress = true;
    if (!written) return;
    toast(kToastDone, "Se han guardado los cambios");
    if (auto* panel = first<Panel_save_load>()) panel->close_panel();
  };
}
