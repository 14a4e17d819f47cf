#include "editor/panels/button_ok.h"

#include "editor/panels/panelparent.h"

namespace {
constexpr int kRest = 5;  // frames: the press that opened the panel is not for it
}

void Button_ok::create() {
  Button_parent::create();
  sprite = spr<"spr_bt_ok">;
  wait(kRest);
}

void Button_ok::press() {
  snd<"snd_panel_close">.restart();
  if (auto* panel = dynamic_cast<Panelparent*>(sheet.get())) panel->confirm();
}
