#include "art/picture.h"

// What blows strike where there is nothing to see, and the ring of dust of a shock.
namespace art {
namespace {

Entries area(const char* name, int width, int height) {
  return in_style(PELK, name, {.width = width, .height = height, .xorigin = width / 2},
                  [](Style, int) { return Figure(); });
}

constexpr int kShock = 6;

Figure shock(Style, int frame) {
  double t = (frame + 0.5) / kShock;
  Figure f;
  return f.ring(kWhite, 24, 12, 8 + 14 * t, 2 + 5 * t, 2.6 * (1.1 - t)).opacity(1 - 0.6 * t);
}

const Pictures pictures = {
    area("spr_blockbumper", 20, 12), area("spr_blockbumper_tall", 36, 26),
    area("spr_groundpount", 12, 16), area("spr_penguin_attack", 16, 18),
    in_style(PELK, "spr_stomp",
             {.width = 48, .height = 24, .xorigin = 24, .yorigin = 12, .frames = kShock}, shock)};

}  // namespace
}  // namespace art
