#pragma once
#include "core/words/kinds.h"
#include "core/words/roles.h"
#include "engine/world/kind_registry.h"

class Sheet;

// Depths of what keeps its place on the view: over the level and its display.
enum UiDepth { kDeskDepth = -100, kPanelDepth = -200, kWindowDepth = -300 };

// Keeps its place and size on the view, wherever that goes and however much it shows.
class Pinned : public Instance, public On_view {
 public:
  Pinned() { frame_speed = 0; }  // its picture says something

  double x_pos = 0, y_pos = 0;  // from the view's top left corner; it is 384 x 216 large
  void place_at(double x, double y);

  struct Shift {
    double x = 0, y = 0;
  };
  // How far it has moved from its place: with a panel that slides away, with a list that scrolls.
  virtual Shift shift() const { return {}; }
  double shown_x() const { return x_pos + shift().x; }
  double shown_y() const { return y_pos + shift().y; }

  Ref<Sheet> sheet;  // what it lies on; none: the desk itself

  void begin_step() override;
  void draw(Canvas& canvas) override;

 protected:
  // Draws it, in the same measure.
  virtual void paint(Canvas& canvas);
};

// Where a place of the room shows on the view, in the same measure.
Pinned::Shift on_view(double x, double y);
