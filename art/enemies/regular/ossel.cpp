#include <utility>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/shards.h"
#include "art/picture.h"

// A milk jug on two legs, cracked from its rim to its foot and mended with brass staples: it will
// be whole again.
namespace art {
namespace {

constexpr double kGround = 23;
constexpr int kFalling = 38, kRising = 40;  // frames in Kavra

using Line = std::vector<Point>;
const Line kCrack = {{7.4, 2.4}, {6.4, 5.4}, {8, 8}, {5.4, 11}, {8, 14}, {6.4, 18}};

// A shard between a part of the crack and the corners that go back to where it begins.
Figure beside_crack(std::size_t from, std::size_t to, const Line& corners) {
  const Line crack(kCrack.begin() + static_cast<int>(from), kCrack.begin() + static_cast<int>(to));
  Line edge = crack;
  edge.insert(edge.end(), corners.begin(), corners.end());
  return shard(std::move(edge), 8.4, 5.4).path(kDark, crack, 0.9).bare().tone(0);
}
Figure neck() {
  return beside_crack(0, 3,
                      {{13.8, 11.6},
                       {13.8, 11},
                       {10.6, 7.4},
                       {10.6, 5.4},
                       {13.8, 1.6},
                       {10, 2.8}})  // its lip
      .add(staple(6, 5));
}
Figure face(bool awake) {
  Figure f = beside_crack(2, 5, {{13.8, 11.6}});
  return awake ? f.dots(kDark, "#", 8, 10, {"#...#", "##.##", "##.##"}) : f;
}
Figure base() {
  return beside_crack(4, 6, {{11, 18}, {13.8, 14.8}, {13.8, 11.6}}).add(staple(7.5, 15));
}
Figure back() {
  return beside_crack(0, 6,
                      {{5.6, 18}, {3.4, 14.8}, {3.4, 11}, {5.8, 7.4}, {5.8, 5.4}, {4.4, 2.8}});
}
Figure handle() {
  return Figure().path(kCobalt, {{5.6, 6}, {2.6, 5.8}, {1.7, 8}, {1.9, 11}, {4, 12.8}}, 0.6);
}
// In Pelk it has a saucer ready there.
Figure saucer() {
  return Figure().circle(kCobalt, 4, 5, 3).bulge(1).dot(kPorcelain, 3, 3, 4, 2, 2).held();
}

Figure leg(double way, bool near) {
  const Foot step = foot(way + (near ? 0 : 0.5));
  const double hip = near ? 10 : 7.4, toe = hip - 0.6 + step.reach * 2.2;
  const double y = kGround - 1 - step.lift * 1.6;
  Figure f;
  return f.limb(kCobalt, hip, 17.6, toe, y, 0.8).limb(kCobalt, toe, y, toe + 1.8, y, 0.9).soft();
}

std::vector<Part> parts(Style style, double way, bool awake = true) {
  std::vector<Part> all = {{back(), {5, 12}, {8, 18.4}, 70, 0.5, 0.1},
                           {neck(), {9, 5}, {4, 19}, 110, 0.6, 0.05},
                           {base(), {9, 16}, {8, 20.6}, 0, 0.5, 0},
                           {face(awake), {9, 11}, {12, 19.2}, 80, 0.72, 0.5},
                           {style == PELK ? saucer() : handle(), {3, 9}, {8.4, 18.8}, -60, 0.8, 0}};
  for (Part& part : all) part.figure.move(0, -0.8 * rise(way));
  all.insert(all.begin(), {{leg(way, false), {7, 20}, {2.6, 21.4}, -70, 0.4, 0.4},
                           {leg(way, true), {9.6, 20}, {13.4, 21.4}, 80, 0.4, 0.2}});
  return all;
}

Figure walking(Style style, int frame) { return fallen(parts(style, stride(style, frame)), 0); }

Figure heap(Style style, int frame) {
  const double way = fall_of(style, frame);
  return fallen(parts(style, 0, way < 1), way).move(rattle(style, frame), 0);
}
// Kavra: it trembles, and the shards find each other.
Figure rising(Style style, int frame) {
  constexpr int kTrembles = 14, kWhole = 36;
  const double way = 1 - std::clamp((frame - kTrembles) / double(kWhole - kTrembles), 0.0, 1.0);
  return fallen(parts(style, 0), way).move(frame < kTrembles ? (frame / 2 % 2 ? 0.5 : -0.5) : 0, 0);
}

// Pelk: it ducks, and its saucer flies.
Figure throwing(Style, int thrown) {
  return fallen(parts(thrown ? ORVO : PELK, 0), 0).scale(0.98, thrown ? 1.06 : 0.9, 8, kGround);
}

Figure bit(Style, int piece) {
  if (piece == 0) return neck().move(-1.6, 2);
  if (piece == 1) return base().move(-1, -7);
  return handle().move(5, -1.4);
}

constexpr Frame kWalker = striding(16, 24, {3, 9, 12, 23});
constexpr Frame lying(int frames, int kavra_frames) {
  return {.width = 16,
          .height = 24,
          .xorigin = 8,
          .yorigin = 8,
          .frames = frames,
          .kavra_frames = kavra_frames,
          .box = {2, 15, 13, 23}};
}
constexpr Frame kThrowing{
    .width = 16, .height = 24, .xorigin = 8, .yorigin = 8, .frames = 2, .box = kWalker.box};
constexpr Frame kBits{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 3};

const Pictures pictures = {
    with_placeholder("ossel", kWalker, walking),
    in_style(PELK, "spr_ossel_throw", kThrowing, throwing),
    in_all_styles("ossel_bits", kBits, bit),
    in_all_styles("crumblebones", lying(2, kFalling), heap),
    in_style(KAVRA, "spr_KAVRA_crumblebones_rise", lying(kRising, kRising), rising),
};

}  // namespace
}  // namespace art
