#pragma once
#include "art/backdrops/scenery.h"

// Bare rock: cave roofs and floors, pillars, cliffs.
namespace art {

// Light and shadow on broken stone, about -0.5 to 0.5; repeats with the backdrop's width.
class Crags {
 public:
  Crags(double width, double height, unsigned seed);  // of one face
  double operator()(double x, double y) const;

 private:
  double width_, height_;
  int columns_;
  unsigned seed_;
};

// Points that grow out of a line, up to `length` px: icicles and stalactites grow down, stalagmites
// have a length below 0.
Line teeth(const Line& base, double length, double spacing, unsigned seed);

struct Rock {
  double face = 20, tall = 1.6;  // px; height of a face by its width
  double light = 0.42, strength = 0.6;
  unsigned seed = 1;
};
Figure rock_floor(const Material& material, const Line& top, const Rock& stone = {},
                  double foot = kBackdropHeight);
Figure rock_roof(const Material& material, const Line& bottom, const Rock& stone = {});
// Stone between two lines, from one x to another; its ends taper off.
Figure rock_ledge(const Material& material, double from, double to, const Line& top,
                  const Line& bottom, const Rock& stone = {});
// Stone that has grown together from roof and floor; thinnest in the middle.
Figure rock_pillar(const Material& material, double x, double top, double foot, double width,
                   const Rock& stone = {});

// A wall of cut stones in courses; `strength` tells how much they differ.
Texture courses(double light, double strength, unsigned seed);
// The opacity of a wall with windows in it; `opening` tells how far inside one a point lies.
Texture pierced(const Texture& opening);

}  // namespace art
