#include "art/hero/shots/glow.h"
#include "art/picture.h"

// Blocks of ice around whoever was frozen, the hero too, and their pieces.
namespace art {
namespace {

// clang-format off
constexpr Material kIce {{0x2c5c9c, 0x5a98d0, 0x94cdf0, 0xc8ecfc, 0xffffff}};
// clang-format on

// Its corners are melted; light runs slantwise across it.
Drawing block(int width, int height) {
  return [=](Style, int) {
    Figure f;
    f.box(kIce, 1, 1, width - 2, height - 2, 2.5).bulge(2.6);
    double w = width, h = height;
    f.limb(kIce, w * 0.2, h * 0.42, w * 0.42, h * 0.2, 0.9).bare().tone(1);
    f.limb(kIce, w * 0.24, h * 0.62, w * 0.56, h * 0.28, 0.6).bare().tone(1).opacity(0.7);
    return f.limb(kIce, w * 0.62, h * 0.84, w * 0.82, h * 0.64, 0.8).bare().tone(0.9).opacity(0.6);
  };
}

// The enemy's feet and the block's end in the same row, 16 px below the origin. What is solid is a
// little narrower, so that a block fits where its enemy walked.
Entries ice(const char* name, int width, int height) {
  return one_sheet(name,
                   {.width = width,
                    .height = height,
                    .xorigin = width / 2,
                    .yorigin = height - 16,
                    .box = {2, 1, width - 3.0, height - 1.0}},
                   block(width, height));
}

Figure piece(Style, int frame) {
  Figure f;
  f.polygon(kIce, {{2, 6}, {3.4 + frame % 2, 1.8}, {6.4, 3.6 - frame / 2}, {5.6, 6.4}}, 0.4);
  return f.dot(kWhite, 4, 4, 3);
}

// His feet are 32 px below the origin.
Entries hero_ice(const char* name, int width, int height) {
  return one_sheet(name,
                   {.width = width, .height = height, .xorigin = width / 2, .yorigin = height - 32},
                   block(width, height));
}

constexpr Frame kPiece = {.width = 8, .height = 8, .xorigin = 4, .yorigin = 4};

const Pictures pictures = {
    ice("spr_frozenblock", 20, 20),
    ice("spr_frozenblock_24x36", 24, 36),
    ice("spr_frozenblock_32x32", 32, 32),
    ice("spr_frozenblock_36x24", 36, 24),
    hero_ice("spr_frozenpelto_small", 24, 24),
    hero_ice("spr_frozenpelto", 28, 36),
    hero_ice("spr_frozenpelto_giant", 44, 54),
    one_sheet("spr_frozenblock_break", kPiece, piece),
    in_style(KAVRA, "spr_KAVRA_frozenblock_break",
             {.width = 8, .height = 8, .xorigin = 4, .yorigin = 4, .frames = 4}, piece),
};

}  // namespace
}  // namespace art
