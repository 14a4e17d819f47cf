#include "editor/panels/etiquetas.h"

#include "core/words/global.h"
#include "core/words/tags.h"
#include "ui/button_parent.h"

namespace {

constexpr int kNone = -1;
constexpr double kTextTop = 3;

}  // namespace

void Etiquetas::create() { sprite = spr<"spr_etiquetas">; }

bool Etiquetas::selected() const { return global.etiqueta1 == idd || global.etiqueta2 == idd; }

void Etiquetas::step() {
  disabled = !selected() && global.etiqueta1 != kNone && global.etiqueta2 != kNone;
  Control::step();
}

void Etiquetas::press() {
  const bool chosen = selected();
  const int wanted = chosen ? idd : kNone;
  int& slot = global.etiqueta1 == wanted ? global.etiqueta1 : global.etiqueta2;
  if (slot != wanted) return;  // two others were chosen in this very frame
  slot = chosen ? kNone : idd;
  (chosen ? snd<"snd_item_deselect"> : snd<"snd_aceptar">).play();
}

void Etiquetas::paint_face(Canvas& canvas) {
  const Colour ink = selected() ? kWhite
                     : disabled ? Button_parent::kInkGrey
                                : Button_parent::kInkRed;
  canvas.sprite(sprite, selected() ? 1 : disabled ? 2 : 0, shown_x(), shown_y());
  canvas.text(global.font_ui, shown_x() + sprite->width() / 2.0, shown_y() + kTextTop,
              tag_text(idd), ink, 1, Align::centre);
}
