#include "editor/panels/ventana_pelto.h"

#include <span>

#include "core/words/contents.h"
#include "core/words/editing.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "editor/icon_names.h"

namespace {

constexpr int kStar = 0;

struct Choice {
  int type_powerup, icon;  // that of what gives it
};
// Row by row, from above.
constexpr Choice kOrvo[] = {{1, icon::MUSHROOM}, {2, icon::FIREFLOWER},   {kStar, icon::STAR},
                            {3, icon::CAP},      {4, icon::HEN_MUSHROOM}, {6, icon::SUPERFLOWER},
                            {7, icon::FROGSUIT}};
constexpr Choice kTesk[] = {{1, icon::MUSHROOM}, {2, icon::FIREFLOWER}, {kStar, icon::STAR},
                            {3, icon::CAP},      {4, icon::FROGSUIT},   {5, icon::HEN_MUSHROOM}};
constexpr Choice kPelk[] = {{1, icon::MUSHROOM},
                            {2, icon::FIREFLOWER},
                            {kStar, icon::STAR},
                            {3, icon::CAP},
                            {5, icon::FROGSUIT}};
constexpr std::span<const Choice> kChoices[] = {kOrvo, kTesk, kPelk, kTesk};

int columns() { return global.apariencia == PELK ? 5 : 4; }

}  // namespace

void Ventana_pelto::show(Instance& mark) {
  sprite = global.apariencia == PELK ? spr<"spr_windows_5"> : spr<"spr_windows_4x2">;
  open_over(mark);
}

void Ventana_pelto::lay_out() {
  const std::span<const Choice> choices = kChoices[global.apariencia];
  const int rows = (static_cast<int>(choices.size()) + columns() - 1) / columns();
  for (int i = 0; const Choice& choice : choices) {
    auto& button =
        add_button<Window_pelto_button>(columns() - 1 - i % columns(), rows - 1 - i / columns());
    button.type_powerup = choice.type_powerup;
    button.s_index = choice.icon;
    button.chosen = choice.type_powerup == kStar
                        ? editing.star_flash
                        : editor_powerup_value(choice.type_powerup) == global.powerup;
    button.comes_first = button.chosen;
    ++i;
  }
}

void Window_pelto_button::press() {
  (chosen ? sound_powerdown() : sound_powerup()).play();
  if (type_powerup == kStar)
    editing.star_flash = !chosen;
  else
    editing.powerup_editor = chosen ? 0 : type_powerup;
}

void Window_pelto_button::paint_sign(Canvas& canvas, double left, double top) {
  canvas.sprite(in_style<"item_icons">(), s_index, left, top, look());
}
