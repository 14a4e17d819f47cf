#include "editor/panels/condition_panel.h"

#include "core/words/global.h"
#include "editor/panels/button_ok.h"

namespace {

struct Condition {
  const char *on_panel, *on_banner;
};
constexpr Condition kConditions[] = {
    {"Llega a la meta sin recibir daño", "Llega a la meta sin recibir daño"},
    {"Llega a la meta sin tocar el suelo una vez #que hayas separado los pies de el",
     "Llega a la meta sin tocar el suelo una vez que #hayas separado los pies de él"},
    {"Llega a la meta sin salir del agua", "Llega a la meta sin salir del agua"},
    {"Llega a la meta sin recoger ninguna moneda", "Llega a la meta sin recoger ninguna moneda"},
};
constexpr int kLast = std::size(kConditions) - 1;
const Condition& condition() { return kConditions[global.condiciones_count]; }

constexpr double kTabsLeft = 83, kTabsTop = 88, kTabStep = 58;
constexpr double kArrowsLeft = 100, kNextTop = 107, kBeforeTop = 151, kOkLeft = 202, kOkTop = 154;
constexpr double kIconLeft = 91, kIconTop = 120, kTextLeft = 135, kTextTop = 118;

constexpr int kBannerFrames = 180;
constexpr double kBannerLeft = 54, kBannerTop = 98;
constexpr double kBannerIconRight = 11, kBannerIconDown = 5, kBannerTextRight = 52,
                 kBannerTextDown = 3, kLostDown = 29;
constexpr Colour kLostInk = {255, 112, 51};

}  // namespace

// --- The panel -------------------------------------------------------------------------------

void Condiciones::create() {
  Panelparent::create();
  sprite = spr<"spr_condiciones">;
}

void Condiciones::lay_out() {
  for (int tab = Tabs_condiciones::RULES; tab <= Tabs_condiciones::NONE; ++tab)
    add<Tabs_condiciones>(kTabsLeft + kTabStep * tab, kTabsTop).show(tab);
  add<Condiciones_button>(kArrowsLeft, kNextTop);
  add<Condiciones_button>(kArrowsLeft, kBeforeTop).way = -1;
  add<Button_ok>(kOkLeft, kOkTop);
}

void Condiciones::confirm() {
  global.condiciones = true;
  close_panel();
}

void Condiciones::closed() {
  if (global.condiciones) return;
  global.condiciones_clear = false;
  global.condiciones_type = global.condiciones_count = 0;
}

void Condiciones::paint(Canvas& canvas) {
  Panelparent::paint(canvas);
  if (!stands_open()) return;
  canvas.sprite(spr<"spr_cond_icons">, global.condiciones_count, kIconLeft, kIconTop);
  canvas.text(global.font_ui, kTextLeft, kTextTop, condition().on_panel);
}

void Condiciones_button::create() {
  sprite = spr<"spr_condiciones_button">;
  counts_each = true;
}

void Condiciones_button::step() {
  disabled = global.condiciones_count == (way > 0 ? kLast : 0);
  Control::step();
}

void Condiciones_button::press() {
  snd<"snd_add_wings">.play();
  global.condiciones_count += way;
}

void Condiciones_button::paint_face(Canvas& canvas) {
  frame = way < 0;
  Control::paint_face(canvas);
}

void Tabs_condiciones::create() { sprite = spr<"spr_tabs_condiciones">; }

void Tabs_condiciones::show(int tab) {
  index = tab;
  disabled = tab == THINGS || tab == FOES || (tab == NONE && !global.condiciones);
}

void Tabs_condiciones::press() {
  if (index != NONE) return;
  snd<"snd_panel_close">.play();
  global.condiciones = false;
  first<Condiciones>()->close_panel();
}

void Tabs_condiciones::paint_face(Canvas& canvas) {
  canvas.sprite(sprite, index == RULES, shown_x(), shown_y(), look());
  canvas.sprite(spr<"spr_tabs_icons">, index, shown_x(), shown_y(), look());
}

// --- The banner ------------------------------------------------------------------------------

void Alert_condicion::create() {
  depth = kWindowDepth;
  lose_ = !global.condiciones_clear;
  place_at(kBannerLeft, kBannerTop);
  alarm[0] = kBannerFrames;
}

void Alert_condicion::paint(Canvas& canvas) {
  canvas.sprite(spr<"spr_alert_condicion">, 0, kBannerLeft, kBannerTop);
  canvas.sprite(spr<"spr_cond_icons">, global.condiciones_count, kBannerLeft + kBannerIconRight,
                kBannerTop + kBannerIconDown);
  const double left = kBannerLeft + kBannerTextRight;
  canvas.text(global.font_ui, left, kBannerTop + kBannerTextDown, condition().on_banner);
  if (lose_)
    canvas.text(global.font_ui, left, kBannerTop + kLostDown,
                "La condición especial ya no puede cumplirse", kLostInk);
}
