#pragma once
#include "tests/stage.h"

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
