#pragma once
#include "editor/parent_resource.h"

// A placed thing of several cells. Knobs at its ends make it larger and smaller, cell by cell.
class Resizable : public Parent_resource {
 public:
  void create() override;
  void end_step() override;

  const char* list() const override { return "PLATAFORMAS"; }
  void record(Record& file) override;
  void loaded() override;

  int size_x = 0, size_y = 0;  // in cells
  int color = 0;               // one of several looks

 protected:
  struct Size {
    int first, least, most;
  };
  struct Shape {
    enum Knobs { AT_TOP, AT_TOP_AND_BOTTOM, AT_RIGHT_END, AT_CORNER } knobs;
    Sprite knob;
    Size columns, rows;
    int colours = 1;
    bool clears_later = false;  // what it was drawn over, once the knob is let go
  };
  virtual const Shape& shape() const = 0;
  virtual void draw_cells(Canvas& canvas) const = 0;
  virtual void record_colour(Record& file) { file("color", color, 0, shape().colours - 1); }
  virtual Box cells() const;  // that the pointer finds; from its corner, in cells

  void press() override;
  virtual void press_body() { grab(); }
  virtual void resized() {}
  void take_over(const Parent_resource& before) override;
  void draw_body(Canvas& canvas) const override;
  void draw_frame(Canvas& canvas, int shown) const override;
  void put_tile(Canvas& canvas, int tile, double dx, double dy) const;

 private:
  enum Handle { NONE, FIRST, BOTTOM };
  struct Knob {
    double dx, dy;
  };
  Knob knob(Handle handle) const;
  bool is_on(Handle handle) const;
  bool is_upright() const { return shape().knobs <= Shape::AT_TOP_AND_BOTTOM; }
  void fit();
  void resize();
  void follow_pointer();

  Handle held_ = NONE;
  int grows_right_ = 0, grows_up_ = 0, grows_down_ = 0;  // by so many cells, next
  double anim_ = 0;
};
