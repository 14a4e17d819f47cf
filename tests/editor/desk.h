#pragma once
#include <gtest/gtest.h>

#include "core/level/levelmanager.h"
#include "core/words/editing.h"
#include "core/words/rooms.h"
#include "editor/creator_jugar_editar.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"
#include "editor/ground.h"
#include "editor/parent_resource.h"
#include "editor/pelto_editor.h"
#include "editor/placeable.h"
#include "tests/stage.h"
#include "ui/sheet.h"

// The editor's room, and a hand that works in it. Places are the room's.
class Desk : public ::testing::Test, public Stage {
 protected:
  Desk() { enter(rm_editor); }

  void point(double x, double y) {
    const Box view = world.view();
    input.device_mouse((x - view.left) * World::kViewWidth / view.width(),
                       (y - view.top) * World::kViewHeight / view.height());
  }
  void button(bool down, Mouse::Button which = Mouse::left) { input.device_button(which, down); }
  void press(double x, double y, Mouse::Button which = Mouse::left) {
    point(x, y);
    button(true, which);
    run(1);
  }
  void let_go(Mouse::Button which = Mouse::left) {
    button(false, which);
    run(1);
  }
  void click(double x, double y) {
    press(x, y);
    let_go();
  }
  // From cell to cell, as a hand would.
  void drag(double x1, double y1, double x2, double y2) {
    press(x1, y1);
    point(x2, y2);
    run(2);
    let_go();
  }
  template <class T>
  Parent_resource& put(double x, double y) {
    auto& placed = static_cast<Parent_resource&>(*make_kind<T>(x, y));
    run(6);
    return placed;
  }

  // Back to the bare desk, whatever lies open and is switched on.
  void tidy_up() {
    if (!world.in(rm_editor)) enter(rm_editor);  // a menu led away
    close_sheets();
    run(20);
    if (editing.cursor != ERASES) return;
    const auto& eraser = *world.first(kind<Erase>);
    click(eraser.x + 10, eraser.y + 10);
  }

  Creator_jugar_editar& play_button() { return *first<Creator_jugar_editar>(); }
  void toggle() {  // to playing or back
    play_button().request_toggle();
    run(30);
  }
};
