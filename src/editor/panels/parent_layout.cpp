#include "editor/panels/parent_layout.h"

#include "core/words/helpers.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"

void Parent_layout::stand(Panel on, Sprite look, double to_x, double to_y) {
  panel = on;
  sprite = look;
  place_at(to_x, to_y);
}

const Slide& Parent_layout::slide() const {
  static const Slide kStill;
  const Cursor* cursor = pointer();
  if (cursor == nullptr) return kStill;
  return panel == TOP ? cursor->top : panel == LEFT ? cursor->left : cursor->right;
}

Pinned::Shift Parent_layout::shift() const {
  const double gone = slide().anim;
  return panel == TOP ? Shift{0, -gone} : panel == LEFT ? Shift{-gone, 0} : Shift{gone, 0};
}

void Parent_layout::paint(Canvas& canvas) {
  if (slide().state != Slide::OUT) Control::paint(canvas);
}

bool Desk_button::listens() const { return is_editing() && Control::listens(); }
