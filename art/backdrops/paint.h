#pragma once
#include <cstdint>
#include <vector>

#include "art/backdrops/scenery.h"
#include "art/field.h"

// Painted point by point: skies, clouds, mountains, dunes.
namespace art {

double smooth_step(double from, double to, double v);  // 0 below `from`, 1 above `to`
// How far right of `from` a point lies, by the shorter way around the repeating backdrop.
double across(double x, double from);

// Soft random light, 0 to 1, that repeats across with the backdrop.
class Noise {
 public:
  Noise(unsigned seed, double grain_width, double grain_height, int octaves = 3,
        int width = backdrop_width());
  double operator()(double x, double y) const;

 private:
  double corner(int column, int row, int octave) const;
  unsigned seed_;
  double wide_, high_;
  int octaves_, columns_;
};

using Colours = std::vector<std::uint32_t>;
// Colours from the top down to `foot`. `shift` moves a point along them, by colours: a glow around
// the sun, wisps of cloud.
Figure sky(const Colours& colours, double foot = kBackdropHeight, const Texture& shift = {});

// Anything that is easier told by a function than by an outline: how far inside it a point lies,
// and its tone there.
Figure painted(const Material& material, const Extent& area, const Texture& inside,
               const Texture& tone);

// A mass of round boughs, each where `inside` is above 0 at its middle. `size` is their width.
Figure foliage(const Material& material, const Extent& area, const Texture& inside, double size,
               unsigned seed);

// Firs with snow on their boughs stand with their foot at x, y.
Figure fir(const Material& material, double x, double y, double height, double snow, unsigned seed);

// A heap of cloud, round below, too; x and y are the middle of its base. None, where x doesn't fit.
Figure cumulus(const Material& material, double x, double y, double width, double height,
               unsigned seed);

// Mountains or dunes: each has a top from which a ridge winds down, a lit flank and one in shadow.
// Those that don't fit are left out.
struct Crest {
  double x, y;         // its top
  double left, right;  // how far its flanks reach at the relief's foot
};
struct Relief {
  double foot = kBackdropHeight;
  double bend = 1;   // 1: straight flanks, above: hollow ones, below: domes
  double rough = 0;  // how ragged its outline and its ridges are
  double sway = 0;   // how far a smooth ridge swings to and fro
  double lean = 0;   // how far a ridge wanders to the right on its way down, as a share of it
  double snow = 0;   // how far the brightest tones reach down, in pixels
  double haze = 0;   // over the last that many pixels it fades into the air
  unsigned seed = 1;
};
Figure relief(const Material& material, const std::vector<Crest>& crests, const Relief& relief);
Line skyline(const std::vector<Crest>& crests, const Relief& relief);  // to put things on it;

}  // namespace art
