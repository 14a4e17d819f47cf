#pragma once
#include "engine/picture/canvas.h"

// The two pictures of every frame: the room as the game draws it, which can be kept and copied,
// and the finished one that the window shows.
class Screen {
 public:
  Screen();
  Canvas& game_image() { return game_image_; }
  Canvas& finished() { return finished_; }
  // Image pixels for each room pixel: 2, or 1 for slow machines.
  void set_density(int density);
  // How many screen pixels the screen pass counts for each room pixel.
  void set_scale(double scale);
  double scale() const { return scale_; }

  void expect(Sprite image) const;  // has it unpacked meanwhile: it may soon be seen
  void draw();                      // both passes

 private:
  int density_ = 2;
  double scale_ = 2;
  Canvas game_image_, finished_;
};
extern Screen screen;
