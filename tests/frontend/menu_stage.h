#pragma once
#include "engine/picture/canvas.h"
#include "tests/stage.h"

// How many things have golden corners.
inline int count_marked() {
  int corners = 0;
  Canvas canvas(1, 1);
  canvas.witness = [&corners](Sprite sprite, double, double, double, const Look&) {
    corners += sprite == spr<"spr_nm_buttons_hover">;
  };
  world.draw(canvas);
  return corners / 4;
}

// A stage for menus.
class MenuStage : public Stage {
 public:
  template <class T>
  void press(std::size_t which = 0) {  // a button, in its middle
    const Box area = world.all(kind<T>).at(which)->box();
    const Box view = world.view();
    click(area.xcentre() - view.left, area.ycentre() - view.top);
  }
};
