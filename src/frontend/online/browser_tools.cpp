#include "frontend/online/browser_tools.h"

#include <algorithm>

#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "frontend/online/browser.h"
#include "frontend/online/level_cards.h"

namespace {

constexpr const char* kTabs[] = {"Prometedores", "Populares", "Novedades", "Busqueda", ""};
constexpr double kTabStep = 86, kTabTop = 30, kLabelTop = 4;
constexpr Colour kTeal = rgb(0x009784);

constexpr double kBackX = 279, kNextX = 322, kPageTop = 9;
constexpr double kBarX = 372, kBarTop = 53;
constexpr int kPause = 3;  // seconds

}  // namespace

void furnish_tools() {
  for (int i = 0; i < static_cast<int>(std::size(kTabs)); ++i) make<Nm_tabs>(0, 0).show(i);
  for (int direction : {-1, 1}) {
    auto& button = make<Pages_button>(0, 0);
    button.direction = direction;
    button.place_at(direction < 0 ? kBackX : kNextX, kPageTop);
  }
}

// --- Tabs ------------------------------------------------------------------------------------

void Nm_tabs::show(int tab) {
  value_ = tab;
  depth = TOOLS;
  sprite = *kTabs[tab] != '\0' ? spr<"spr_nm_tab"> : spr<"spr_nm_tab_small">;
  place_at(kTabStep * tab, kTabTop);
}

bool Nm_tabs::listens() const {
  return browser()->listens() && value_ != online.tabvalue && Control::listens();
}

void Nm_tabs::press() {
  if (!has_internet()) return;
  snd<"snd_aceptar">.play();
  online.tabvalue = value_;
  browser()->open(static_cast<Nivelesmundiales::Query>(value_), 1);
}

void Nm_tabs::paint_face(Canvas& canvas) {
  frame = value_ == online.tabvalue;
  Control::paint_face(canvas);
  const double middle = shown_x() + sprite->width() / 2.0;
  if (*kTabs[value_] != '\0')
    canvas.text(global.font_ui, middle, shown_y() + kLabelTop, kTabs[value_],
                frame == 0 ? kTeal : kWhite, 1, Align::centre);
  else
    canvas.sprite(spr<"spr_nm_ministar">, frame, middle, shown_y() + sprite->height() / 2.0);
}

// --- Pages -----------------------------------------------------------------------------------

void Pages_button::create() {
  depth = TOOLS;
  sprite = spr<"spr_nm_page">;
  counts_each = true;
}

bool Pages_button::takes_presses() const {
  const int to = browser()->page + direction;
  return to >= 1 && to <= browser()->pages;
}
bool Pages_button::listens() const {
  return takes_presses() && browser()->listens() && Control::listens();
}

void Pages_button::press() {
  snd<"snd_select_tile">.play();
  browser()->open(browser()->type_consulta, browser()->page + direction);
}

void Pages_button::paint_face(Canvas& canvas) {
  if (effect_hover) canvas.sprite(sprite, direction > 0, shown_x(), shown_y(), look());
}

void Scrollbar::create() {
  depth = TOOLS;
  sprite = spr<"spr_scrollbar2">;
  place_at(kBarX, kBarTop);
}

double Scrollbar::travel() const {
  constexpr int kInSight = 2;  // cards; so many fit below each other
  return std::max(0, count<Nm_card>() - kInSight) * kRow;
}
bool Scrollbar::listens() const { return browser()->listens() && Scroller::listens(); }

// --- Once more -------------------------------------------------------------------------------

void Nm_button_retry::create() {
  sprite = spr<"spr_bt_parent">;
  pause_.start(kPause);
}

bool Nm_button_retry::listens() const { return !pause_.runs() && Button_parent::listens(); }

void Nm_button_retry::step() {
  text = pause_.runs() ? pause_.text() : "Reintentar";
  frame = pause_.runs();
  c_button = pause_.runs() ? kWhite : kInkRed;
  if (!pause_.runs()) browser()->active = true;
  Button_parent::step();
}

void Nm_button_retry::press() {
  snd<"snd_aceptar">.play();
  browser()->try_again();
}
