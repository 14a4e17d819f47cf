#pragma once
#include <initializer_list>

#include "art/picture.h"

// What backdrops are built from: skies, clouds, rolling land, trees. Each theme has a file of its
// own beside this one. A backdrop repeats across the level and is as high as it; its floor lies
// near the bottom, and the view mostly shows the lower half.
namespace art {

inline constexpr int kBackdropHeight = 432;
// Two views wide where the backdrop keeps up with the camera for a part of its way. Where it stands
// still in the room, it needs three until something striking returns.
inline constexpr int kBackdropWidth = 768, kWideBackdrop = 1152;

// Of the backdrop that this thread draws. Themes list what stands in the third view after the rest;
// what doesn't fit is left out.
int backdrop_width();
void draw_backdrop(int width);
inline bool fits(double x) { return x < backdrop_width(); }

inline constexpr Material kStar{{0x3a5890, 0x6a8cc0, 0x9cbce4, 0xd0e4fa, 0xffffff}};
inline constexpr Material kLamp{{0xb8742c, 0xe09a3c, 0xf8c058, 0xffdc80, 0xfff2b8}};

// The whole picture behind a level.
Frame backdrop(int width);

// The same numbers at every bake.
class Scatter {
 public:
  explicit Scatter(unsigned seed) : state_(seed * 2654435761u + 1) {}
  double operator()(double from, double to);

 private:
  unsigned state_;
};

// A height for each x; repeats with the backdrop's width.
using Line = std::function<double(double x)>;
struct Wave {
  double height;
  int times;  // over the whole width
  double shift;
};
Line waves(double middle, std::initializer_list<Wave> all, int width = backdrop_width());

// Rounded land from its top line down to `foot`, lit from the upper left.
struct Shading {
  double strength = 1;  // how much light and shadow differ
  double air = 110;     // that far below its top it has paled, as if seen through air
  Texture marks{};      // adds light or shadow, by x and by the depth below the top
};
// Marks: tufts of grass, pebbles, ... `light` above 0 is brighter, below darker than the land.
Texture tufts(double light, double spacing, unsigned seed);
Texture pebbles(double light, double spacing, unsigned seed);
Texture both(Texture one, Texture other);
Figure land(const Material& material, const Line& top, double foot, const Shading& shading = {},
            int width = backdrop_width());

// Air and light, more or less of it. Mist has the brightest tone, a glow the middle one.
// Mist thickens from the line down and keeps its strength below.
Figure mist(const Material& material, const Line& top, double deep, double strength,
            double foot = kBackdropHeight, int width = backdrop_width());
Figure glow(const Material& material, double x, double y, double radius, double strength);
// Light that falls from one place to another, so far to each side there. On its way it loses that
// share of its strength.
struct Shaft {
  Point from, to;
  double wide, wide_below;
  double strength, loss = 1;
  double rays = 0;  // how much brighter some parts are
};
Figure shaft(const Material& material, const Shaft& shaft);

// Runs across the whole backdrop: floors, beams, skirting boards.
Figure band(const Material& material, double top, double foot);

// Another time of day: black becomes `dark` and white `bright` (0xRRGGBB). Of its own colour each
// thing keeps that share. Middle tones lose more than bright ones where `deepen` is above 1.
Figure relit(Figure figure, std::uint32_t dark, std::uint32_t bright, double own,
             double deepen = 2);

Figure stars(const Material& material, int number, double lowest, unsigned seed,
             int width = backdrop_width());

// A ragged mass of leaves around x, y.
Figure leaves(const Material& material, double x, double y, double rx, double ry, unsigned seed);
// Trees stand with their foot at x, y.
Figure round_tree(const Material& crown, const Material& trunk, double x, double y, double height);

}  // namespace art
