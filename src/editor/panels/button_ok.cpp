#include "editor/panels/button_ok.h"

#include "editor/panels/panelparent.h"

void Button_ok::create() {
  Button_parent::create();
  sprite = spr<"spr_bt_ok">;
}

void Button_ok::press() {
  snd<"snd_panel_close">.restart();
  if (auto* panel = dynamic_cast<Panelparent*>(sheet.get())) panel->confirm();
}
