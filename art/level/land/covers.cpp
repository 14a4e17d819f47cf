/*
 * Draws the covers of the land, each with its shapes placed from the corner of the Surface it is
 * given. Most hang a fringe or some leaves first and lay a roll over them, so that the roll hides
 * where they begin; built floors are a flat block with dark joints or nails. The order of the
 * calls is therefore the order of the layers.
 */
#include "art/level/land/covers.h"

#include <array>

namespace art {

namespace {

// clang-format off
constexpr Material kMoss       {{0x0a3f4c, 0x0f716c, 0x1fae8a, 0x66e0a2, 0xd2ffd2}};
constexpr Material kSlab       {{0x4c4058, 0x7c6e84, 0xb0a2ac, 0xdcd2ce, 0xfff8ec}};
constexpr Material kCoral      {{0x7a1c3c, 0xb83450, 0xf0606a, 0xff9c86, 0xffdcb4}};
constexpr Material kOldBoards  {{0x34383a, 0x56604e, 0x869468, 0xb8c68a, 0xe8f2bc}};
constexpr Material kDeck       {{0x5a3416, 0x90581e, 0xcc8c30, 0xf2be58, 0xffe8a4}};
constexpr Material kCloudTop   {{0x8a8cc8, 0xbcc4ec, 0xe6ecfa, 0xf8faff, 0xffffff}};
constexpr Material kBigLeaf    {{0x0b3a2c, 0x12623a, 0x2a9840, 0x78ca48, 0xd2f27a}};
constexpr Material kSnow       {{0x7c9cd4, 0xb4d0f0, 0xe4f1fc, 0xf8fcff, 0xffffff}};
constexpr Material kDune       {{0x9c5a1a, 0xd08c28, 0xf4c046, 0xffe078, 0xfff6c0}};
constexpr Material kRedLeaf    {{0x5c1420, 0x982420, 0xd84a24, 0xf88a3a, 0xffd072}};
constexpr Material kGoldLeaf   {{0x7a3c10, 0xb86a14, 0xf0a020, 0xffcc48, 0xfff0a0}};
constexpr Material kDuneGrass  {{0x1c5a3a, 0x2c9048, 0x5cc44c, 0xa8e25c, 0xe8fa98}};
// clang-format on

// A soft roll along the surface.
void roll(Figure& f, const Surface& s, const Material& material, double thick) {
  // Thickness becomes a radius, and the upper edge stays at s.y + 1 whatever it is: a thick of 4
  // reaches from s.y + 1 to s.y + 5.
  double r = thick / 2;
  f.limb(material, s.from(r), s.y + 1 + r, s.to(r), s.y + 1 + r, r);
}

struct Tooth {
  double x, length, top, tip;  // half as thick at its top and its tip as these
};
// The length counts from s.y to the lowest point. A tooth {3, 7, 2.6, 1.6} begins at s.y + 1.2,
// just under the upper edge of a roll, and its tip, centred at 5.4, ends at s.y + 7.
void fringe(Figure& f, const Surface& s, const Material& material,
            std::initializer_list<Tooth> teeth) {
  for (const Tooth& t : teeth)
    f.limb(material, s.x + t.x, s.y + 1.2 + t.top, s.x + t.x + 0.4, s.y + t.length - t.tip, t.top,
           t.tip);
}

}  // namespace

void moss(Figure& f, const Surface& s) {
  fringe(f, s, kMoss, {{3, 7, 2.6, 1.6}, {8.5, 9.5, 1.8, 1.1}, {13, 6.6, 2.4, 1.4}});
  roll(f, s, kMoss, 4);
  f.soft();
}
void slabs(Figure& f, const Surface& s) {
  f.block(kSlab, s.from(0), s.y + 1, s.to(0) - s.from(0), 5).bulge(1.4);
  // One joint to a cell, in its last column, as high as the block.
  f.dot(kSlab, 0, s.x + 15, s.y + 1, 1, 5);
  // A dark row right below the block, which ends at s.y + 6.
  f.dot(kSlab, 0, s.from(0), s.y + 6, s.to(0) - s.from(0), 1);
}
void corals(Figure& f, const Surface& s) {
  fringe(f, s, kCoral, {{3, 9, 1.2, 1.9}, {8, 7.4, 1.4, 1.7}, {13, 10, 1.2, 2}});
  roll(f, s, kCoral, 4.6);
  f.soft();
}
void old_boards(Figure& f, const Surface& s) {
  f.block(kOldBoards, s.from(0), s.y + 1, s.to(0) - s.from(0), 4).bulge(1.2);
  f.dot(kOldBoards, 0, s.x + 7, s.y + 1, 1, 4);
}
void deck(Figure& f, const Surface& s) {
  f.block(kDeck, s.from(0), s.y + 1, s.to(0) - s.from(0), 4).bulge(1.4);
  f.dot(kIron, 3, s.x + 3, s.y + 3).dot(kIron, 3, s.x + 12, s.y + 3);
}
void cloud(Figure& f, const Surface& s) {
  fringe(f, s, kCloudTop, {{3.2, 9.6, 3, 3.2}, {8.4, 8, 3, 2.6}, {13.2, 10.4, 3, 3}});
  f.soft();
  // Heaps, not a roll: with a straight edge above and a hem below it would be surf.
  f.ellipse(kCloudTop, s.x + 12.4, s.y + 5.4, 4.8, 3.8).soft();
  // Spans -1.4 to 9.4 and the other heap 7.6 to 17.2: they overlap and reach past both borders of
  // the cell, so no gap opens between neighbours.
  f.ellipse(kCloudTop, s.x + 4, s.y + 5, 5.4, 4).soft();
}
void big_leaves(Figure& f, const Surface& s) {
  // The first entry sets the type for the others. Its 60. needs the dot, since std::array deduces
  // only from values of one type.
  for (auto [x, y, turn] : {std::array{2.5, 6.5, 60.}, {13.5, 7, 120.}, {8, 7.5, 95.}})
    f.ellipse(kBigLeaf, s.x + x, s.y + y, 4, 2.3, turn);
  roll(f, s, kBigLeaf, 5);
  f.soft();
}
void snow(Figure& f, const Surface& s) {
  // The roll below reaches down to s.y + 7, so the middle tooth shows by 0.6 px and the last by 4.
  fringe(f, s, kSnow, {{2.6, 9, 2.6, 1.6}, {8, 7.6, 2.6, 2}, {13, 11, 2.4, 1.2}});
  roll(f, s, kSnow, 6);
  f.soft();
}
void dune(Figure& f, const Surface& s) {
  fringe(f, s, kDune, {{4, 7.4, 3, 2.6}, {12, 6.4, 3, 2.2}});
  roll(f, s, kDune, 5);
  f.soft();
}
void fallen_leaves(Figure& f, const Surface& s) {
  f.ellipse(kRedLeaf, s.x + 3, s.y + 6.4, 3, 1.9, 70);
  f.ellipse(kRedLeaf, s.x + 11, s.y + 6.8, 3.2, 1.9, 110);
  f.ellipse(kGoldLeaf, s.x + 7, s.y + 6, 3, 1.8, 100);
  // Reaches about 1 px into the next cell, so that the border does not show as a gap in the
  // leaves.
  f.ellipse(kGoldLeaf, s.x + 15, s.y + 5.6, 2.8, 1.8, 60);
  roll(f, s, kRedLeaf, 4.6);
  f.soft();
}
void dune_grass(Figure& f, const Surface& s) {
  // Blades stand 4 px apart, and from 14 to the next cell's 2 it is 4 again, so the row runs on
  // evenly.
  fringe(f, s, kDuneGrass,
         {{2, 7, 1.6, 0.7}, {6, 8.6, 1.6, 0.7}, {10, 7, 1.6, 0.7}, {14, 9, 1.6, 0.7}});
  roll(f, s, kDuneGrass, 4.2);
  f.soft();
}

}  // namespace art
