#include "editor/panels/tabs.h"

#include "core/words/editing.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"
#include "editor/panel_sizes.h"

namespace {

constexpr double kRight = World::kViewWidth - kRightPanel - 3, kMiddle = 181, kDown = 100;

bool panel_lies_there() { return exists<Apariencia>() || exists<Bg_selection>(); }

}  // namespace

bool Panel_tab::listens() const { return editing.cursor == PLACES && Desk_button::listens(); }

void Panel_tab::step() {
  disabled = editing.play_lock;
  Desk_button::step();
}

void Panel_tab::press() {
  Slide& moved = panel == TOP ? pointer()->top : panel == LEFT ? pointer()->left : pointer()->right;
  if (moved.state != Slide::IN_PLACE && moved.state != Slide::OUT) return;
  snd<"snd_close_palette2">.play();
  moved.state == Slide::OUT ? moved.show() : moved.hide();
}

void Expand_panels::create() { stand(RIGHT, spr<"spr_expand_panels">, kRight, kDown); }

void Expand_panels_left::create() { stand(LEFT, spr<"spr_expand_panels_left">, kLeftPanel, kDown); }

bool Expand_panels_left::can_hover() const { return !panel_lies_there() && Panel_tab::can_hover(); }

void Expand_panels_left::paint(Canvas& canvas) {
  if (!panel_lies_there()) Panel_tab::paint(canvas);
}

void Expand_paneles_top::create() { stand(TOP, spr<"spr_expand_panels_top">, kMiddle, kTopPanel); }
