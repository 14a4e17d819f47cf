#pragma once
#include "editor/parent_resource.h"

// Whether a press goes to the button of a placed thing, `middle` px from its place. The second
// press of a double click that placed it does not.
bool is_on_button(const Parent_resource& placed, double middle, double reach);

// A placed thing that a click on its middle turns to the next of its directions; `direct_t` counts
// them from 1.
class Turning : public Parent_resource {
 public:
  void create() override;
  void end_step() override;
  void build_for_play() override;

 protected:
  struct Button {
    Sprite picture;
    int frame;
    double reach;  // px from its middle
  };
  static constexpr Button kSmall{spr<"spr_button_change_32x32">, 0, 6};
  static constexpr Button kFlies{spr<"spr_button_change">, 0, 11};  // of large things
  static constexpr Button kStrikes{spr<"spr_button_change">, 1, 11};
  virtual const Button& button() const { return kSmall; }
  virtual int directions() const { return 4; }
  void press() override;
  void draw_body(Canvas& canvas) const override;

 private:
  double there() const;  // the angle of its new direction
  void settle();

  bool turns_ = false;
  double from_ = 0;  // the angle at which it began to
};
