#pragma once
#include "editor/parent_resource.h"

// A placed thing that a click on its middle turns to the next of its directions; `direct_t` counts
// them from 1.
class Turning : public Parent_resource {
 public:
  void create() override;
  void end_step() override;

 protected:
  virtual int directions() const { return 4; }
  void press() override;
  void draw_body(Canvas& canvas) const override;

 private:
  bool poder_girar_ = false;  // turns
  double from_ = 0;           // the angle at which it began to
};
