#pragma once
#include "art/figure.h"
#include "art/picture.h"

// What blocks have in common, for the drawings of blocks and of their shards.
namespace art {

// How a block looks in the theme that it stands in.
enum Ground { DAY, NIGHT, DARK, SNOW, ICE };

const Material& gold_of(Ground ground);  // of blocks that hold something
const Material& clay_of(Ground ground);  // of bricks
const Material& used_of(Ground ground);  // of emptied blocks

// A crumb of a block, turning about its middle.
constexpr Frame crumbs(int frames) {
  return {.width = 8, .height = 8, .xorigin = 4, .yorigin = 4, .frames = frames};
}
Figure crumb(const Material& material);

Figure question_block(Style style, Ground ground, int frame);
Figure brick_block(Style style, Ground ground, int frame);
Figure gold_brick(Style style, int frame);
Figure empty_block(Style style, Ground ground);
Figure star(const Material& material, double x, double y, double radius, double width = 1);
Figure glint(const Material& material, int frame);  // a small light of four frames, in 8 x 8 px

}  // namespace art
