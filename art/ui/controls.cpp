#include "art/picture.h"
#include "art/ui/cloth.h"

// Buttons and bars that all menus share.
namespace art {
namespace {

Drawing button(int width, int height) {
  return [width, height](Style, int state) {
    enum { PLAIN, CHOSEN, GREY };
    const Material& cloth = state == CHOSEN ? kGlow : state == GREY ? kFaded : kLinen;
    return patch(1, 1, width - 2, height - 2, cloth);
  };
}

Entries buttons(const std::string& name, int width, int height) {
  return in_style(KAVRA, name, {.width = width, .height = height, .frames = 3},
                  button(width, height));
}

Figure knob(Style, int held) {
  Figure f = patch(1, 1, 10, 12, held ? kGlow : kLinen);
  for (double y : {5.0, 7.0, 9.0}) f.limb(kFelt, 4, y, 8, y, 0.4).bare().tone(0.5);
  return f;
}

Figure question_box(Style, int) { return felt(1, 1, 274, 110, 6); }

const Pictures pictures = {
    buttons("spr_bt_parent", 112, 20),
    buttons("spr_etiquetas", 112, 18),
    buttons("spr_bt_ok", 86, 18),
    buttons("spr_letter_card", 28, 20),
    buttons("spr_bt_creditos", 88, 18),
    buttons("spr_bt_autoavance", 130, 21),
    in_style(KAVRA, "spr_question_box", {.width = 276, .height = 112}, question_box),
    in_style(KAVRA, "spr_scrollbutton", {.width = 12, .height = 14, .frames = 2}, knob),
};

}  // namespace
}  // namespace art
