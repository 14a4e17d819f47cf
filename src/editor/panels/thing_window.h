#pragma once
#include "ui/control.h"
#include "ui/popup.h"

// A window over a thing of the level, with buttons that change it. It opens where there is room on
// the view. Any press closes it, on a button or beside it, and so does the thing when it moves.
class Thing_window : public Popup {
 public:
  void create() override;
  void step() override;

 protected:
  Growth growth() const override { return {0.6, 0.08, 0.1}; }
  void open_over(Instance& thing);
  void paint(Canvas& canvas) override;
  // Counted from its lower right corner.
  template <class T>
  T& add_button(int column, int row = 0) {
    return add<T>(x_pos - kLastButton - kColumn * column, y_pos - kLowestButton - kRow * row);
  }

 private:
  static constexpr double kLastButton = 42, kLowestButton = 39, kColumn = 25, kRow = 24;
  Ref<> thing_;
  double xthing_ = 0, ything_ = 0;
};

// A patch with a picture on it; the present choice glows.
class Thing_button : public Control {
 public:
  void create() override;
  void entered() override;
  bool chosen = false;

 protected:
  Sound hover_sound() const override { return snd<"snd_miniwindow_desplazarse">; }
  void paint_face(Canvas& canvas) override;
  virtual void paint_sign(Canvas& canvas, double left, double top) = 0;
};
