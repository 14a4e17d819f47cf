#include "frontend/menus/key_hints.h"

#include <algorithm>
#include <string>
#include <vector>

#include "core/words/global.h"
#include "engine/outside/input.h"
#include "frontend/icon_names.h"
#include "ui/button_parent.h"

namespace {

using menu_icon::KeyCap;
using enum menu_icon::KeyCap;

constexpr double kBeforeWord = 3, kBetween = 10, kBorder = 8;
constexpr double kTextDown = 1;
constexpr const char *kWalks = "andar", *kJumps = "saltar", *kRuns = "correr";

struct Shown_key {
  KeyCap cap;
  std::string name = {};
};
struct Hint {
  std::vector<Shown_key> keys;
  const char* does;
};

constexpr struct {
  int key;
  const char* name;
} kNames[] = {{Keys::kBackspace, "Borrar"},
              {9, "Tab"},
              {Keys::kEnter, "Enter"},
              {16, "Mayús"},
              {Keys::kCtrl, "Ctrl"},
              {18, "Alt"},
              {Keys::kSpace, "Espacio"},
              {186, ";"},
              {187, "="},
              {188, ","},
              {189, "-"},
              {190, "."},
              {191, "/"},
              {192, "`"},
              {219, "["},
              {220, "\\"},
              {221, "]"},
              {222, "'"},
              {226, "<"}};

constexpr int kFirstPadDigit = 96, kLastPadDigit = 105, kF1 = 112, kF24 = 135;

std::string key_name(int key) {
  if ((key >= 'A' && key <= 'Z') || (key >= '0' && key <= '9')) return {static_cast<char>(key)};
  if (key >= kFirstPadDigit && key <= kLastPadDigit)
    return "Num " + std::to_string(key - kFirstPadDigit);
  if (key >= kF1 && key <= kF24) return "F" + std::to_string(key - kF1 + 1);
  const auto known = std::ranges::find(kNames, key, [](const auto& one) { return one.key; });
  return known != std::end(kNames) ? known->name : "?";
}

Shown_key cap_of(int key) {
  if (key >= Keys::kLeft && key <= Keys::kDown)
    return {static_cast<KeyCap>(LEFT_KEY + key - Keys::kLeft)};
  return {PLAIN_KEY, key_name(key)};
}

std::vector<Hint> hints() {
  if (std::ranges::any_of(input.pads, &Pad::connected))
    return {{{{PAD_CROSS}}, kWalks}, {{{PAD_BUTTON, "A"}}, kJumps}, {{{PAD_BUTTON, "X"}}, kRuns}};
  return {{{cap_of(global.izquierda), cap_of(global.derecha)}, kWalks},
          {{cap_of(global.saltar)}, kJumps},
          {{cap_of(global.lanzar_agarrar)}, kRuns}};
}

Sprite picture_of(const Shown_key& key) {
  const bool wide = global.font_ui.width(key.name) > spr<"spr_key_cap">.width() - 2;
  return wide ? spr<"spr_key_cap_wide"> : spr<"spr_key_cap">;
}

}  // namespace

void draw_key_hints(Canvas& canvas, double xmiddle, double y) {
  const std::vector<Hint> all = hints();
  double width = 2 * kBorder - kBetween;
  for (const Hint& hint : all) {
    for (const Shown_key& key : hint.keys) width += picture_of(key).width();
    width += kBeforeWord + global.font_ui.width(hint.does) + kBetween;
  }
  double x = xmiddle - width / 2;
  canvas.stretched(spr<"spr_title_bar">, 0, x, y, width, spr<"spr_title_bar">.height() + 2);
  x += kBorder;
  for (const Hint& hint : all) {
    for (const Shown_key& key : hint.keys) {
      const Sprite cap = picture_of(key);
      canvas.sprite(cap, key.cap, x, y + 1);
      canvas.text(global.font_ui, x + cap.width() / 2.0, y + kTextDown, key.name,
                  Button_parent::kInkRed, 1, Align::centre);
      x += cap.width();
    }
    x += kBeforeWord;
    canvas.text(global.font_ui, x, y + kTextDown, hint.does);
    x += global.font_ui.width(hint.does) + kBetween;
  }
}
