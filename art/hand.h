#pragma once
#include <cstdint>
#include <vector>

#include "art/figure.h"
#include "art/role.h"

// The four styles are four hands that tell of one world:
//   Orvo cuts it from coloured paper at noon, sheet upon sheet, each with its shadow.
//   Tesk prints it from wood: ink on cream paper by day, by night the lines are cut into the ink.
//   Pelk weaves it at dusk, stitch by stitch in violet and rose.
//   Kavra paints it with light: what is far away dissolves in the bright air.
// A drawing doesn't see to that; the renderers do.
namespace art {

struct Image;

// What a hand makes of a material. For who acts it has colours of its own, see cast.h.
Material dyed_by(Style style, Role role, const Material& material);

// All that a hand draws all over a picture is made for one that moves by: a hero runs three pixels
// a frame, so what repeats sooner than every eight pixels across flickers, or crawls backwards.

// Which of four lines cut into wood a point lies on: long strokes that rise a little.
constexpr int cut_at(int x, int y) { return (y + (x >> 2)) & 3; }
// A running stitch: five pixels of thread, three below the cloth.
constexpr bool has_thread(int x, int y) { return ((x + y) & 7) < 5; }
// The light on a thread and in the gap below it. Not for backdrops: a sky of such rows flickers
// when the view climbs.
constexpr double woven_light(int y) { return y % 2 == 0 ? 1.03 : 0.95; }
constexpr double knitted_light(int y) { return y % 2 == 0 ? 1.1 : 0.94; }  // of thicker yarn

// How a point of a backdrop is worked.
struct Stroke {
  enum Way : std::uint8_t { level, rising, falling } way = level;
  bool shaded = false;  // something nearer throws its shadow there
  bool sky = false;     // or whatever else lies behind all
};
// The last touch on a backdrop: strokes are one for each pixel, or none.
void finish_backdrop(Image& image, Style style, std::vector<Stroke> strokes);

}  // namespace art
