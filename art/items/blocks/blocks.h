#pragma once
#include "art/figure.h"
#include "art/picture.h"

// What blocks have in common, for the drawings of blocks and of their shards.
namespace art {

// How a block looks in the theme that it stands in.
enum Ground { DAY, NIGHT, DARK, SNOW, ICE };

// A hand's own blocks.
struct Make {
  Figure (*breaks)();
  Figure (*holds)(int frame);                  // a prize; it has eight frames
  Figure (*used)();                            // held one
  const Material *broken, *holder, *leftover;  // what the three crumble into
  const Material* light;                       // of a prize, which the dark leaves alone
};
const Make& make_of(Style style);
Material in_theme(const Material& material, Ground ground);

inline constexpr Material kIceBlue{{0x27508e, 0x3d7fc0, 0x6db2e6, 0xa6dcf8, 0xeafcff}};

// A crumb of a block, turning about its middle.
constexpr Frame crumbs(int frames) {
  return {.width = 8, .height = 8, .xorigin = 4, .yorigin = 4, .frames = frames};
}
Figure crumb(const Material& material);

Figure star(const Material& material, double x, double y, double radius, double width = 1);
// The sign of the switch that rings for a while, 6 or 8 px large.
Figure clock_face(Style style, double x, double y, int size);
Figure glint(const Material& material, int frame);  // a small light of four frames, in 8 x 8 px

}  // namespace art
