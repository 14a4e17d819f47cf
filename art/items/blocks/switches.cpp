#include <algorithm>
#include <cmath>
#include <initializer_list>
#include <iterator>
#include <numbers>
#include <vector>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// What can be switched is a plain block, and of what is gone its empty frame is left, as a biscuit
// cutter: one falls through. The blocks of each switch have a colour and corners of their own.
namespace art {
namespace {

// clang-format off
constexpr Material kMoss   {{0x34480c, 0x5c7c1c, 0x90b830, 0xc4e060, 0xf0fcb0}};
constexpr Material kPlum   {{0x3c1040, 0x6c1c6c, 0xa83ca0, 0xd878cc, 0xf8c4f0}};
constexpr Material kJewel  {{0x0c3c64, 0x14689c, 0x2498cc, 0x74ccec, 0xd4f4ff}};
constexpr Material kHorn   {{0x5c3c38, 0xa8887c, 0xf0e0c4, 0xfcf4e0, 0xffffff}};
constexpr Material kPowder {{0x38186c, 0x5428a8, 0x7c44dc, 0xb48cfc, 0xecdcff}};
constexpr Material kBang   {{0xa82008, 0xe85010, 0xff9420, 0xffd84c, 0xffffe0}};
// clang-format on

constexpr double kMiddle = 8;
constexpr int kBeat = 4;  // frames of a glowing one

// --- Blocks ----------------------------------------------------------------------------------

enum class Corners { SQUARE, ROUND, CLOCK };
struct Sort {
  const Material& colour;
  Corners corners;
};
constexpr Sort kSquare{kMoss, Corners::SQUARE}, kRound{kPlum, Corners::ROUND},
    kTimed{kJewel, Corners::CLOCK};

constexpr double kRounding = 6;  // px

// A piece so far inside its cell.
Figure piece(const Material& material, Corners corners, double inset) {
  const double wide = 2 * (kMiddle - inset);
  if (corners != Corners::ROUND) return Figure().block(material, inset, inset, wide, wide);
  return Figure().box(material, inset, inset, wide, wide, kRounding - inset);
}
// Four marks as on a clock, for whoever does not see the colour.
void mark(Figure& f, const Sort& sort, int tone) {
  if (sort.corners != Corners::CLOCK) return;
  for (int at : {2, 11}) f.dot(sort.colour, tone, 7, at, 2, 3).dot(sort.colour, tone, at, 7, 3, 2);
}

// Each hand makes it its own way, with a rim and a bright top.
Figure there(Style style, const Sort& sort) {
  constexpr double kRim = 4, kGroove = 3;
  Figure f = piece(sort.colour, sort.corners, 1);
  auto inner = [&](double inset) { return piece(sort.colour, sort.corners, inset).bare(); };
  switch (style) {
    case ORVO:  // a sheet of card on a folded box
      f.paint([](double x, double y) { return y < 3 ? 1 : y > 13 || x > 14 ? 0.25 : 0.5; });
      f.add(inner(kRim).tone(0.1), 1, 1);
      f.add(inner(kRim).paint([](double, double y) { return y < 5 ? 1 : 0.75; }));
      break;
    case TESK:  // a panel cut into wood
      f.paint([](double, double y) { return y < 3 ? 1 : y > 13 ? 0.25 : 0.5; });
      f.add(inner(kGroove).tone(0));
      f.add(inner(kRim).paint([](double, double y) { return y < 5 ? 1 : y < 10 ? 0.75 : 0.5; }));
      break;
    case PELK:  // quilted, and sewn up along its edge
      f.paint([](double x, double y) {
        const int column = static_cast<int>(x), row = static_cast<int>(y);
        auto on_thread = [](int at) { return (at > 3 && at < 7) || (at > 8 && at < 12); };
        const bool along = row == 2 || row == 13, across = column == 2 || column == 13;
        if ((along && on_thread(column)) || (across && on_thread(row))) return 1.0;
        return row > 13 ? 0.25 : 0.5;
      });
      f.add(inner(kRim).tone(0.1), 0, 1);
      f.add(inner(kRim).paint([](double, double y) { return y < 6 ? 1 : y < 10 ? 0.75 : 0.5; }));
      break;
    case KAVRA:  // a glazed tile
      f.bulge(2);
      f.add(piece(sort.colour, sort.corners, kRim - 0.4).bulge(3));
      f.limb(sort.colour, 5.4, 5.4, 8.6, 5.4, 0.6).bare().tone(1);
  }
  mark(f, sort, 0);
  return f;
}

Figure gone(const Sort& sort) {
  const Corners hole = sort.corners == Corners::SQUARE ? Corners::SQUARE : Corners::ROUND;
  Figure f = piece(sort.colour, sort.corners, 1).tone(0.25).bare();
  f.add(piece(sort.colour, hole, 2).tone(0.75).bare());  // to be seen by night
  f.add(piece(sort.colour, hole, 3).cut());
  mark(f, sort, 2);
  return f;
}

Drawing switched(const Sort& sort, int solid) {
  return [&sort, solid](Style style, int frame) {
    return frame == solid ? there(style, sort) : gone(sort);
  };
}

// It is made like the blocks that are there: its lever leans left for round ones, right for square.
Drawing lever(const Sort& solid) {
  return [&solid](Style style, int frame) {
    constexpr double kLean = 3.6;
    const double x = kMiddle + (&solid == &kRound ? -kLean : kLean);
    Figure f = there(style, solid);
    f.box(kDark, 2, 9.4, 12, 4.6, 1).tone(0).bare();
    f.limb(kDark, kMiddle, 11.4, x, 5.6, 2.2).tone(0).bare();
    f.circle(kDark, x, 5.4, 3.4).tone(0).bare();
    f.limb(kIron, kMiddle, 11.4, x, 5.6, 1.2).tone(0.9).bare();
    f.box(kIron, 3, 10.4, 10, 2.6, 0.6).tone(0.6).bare();
    f.circle(kBulb, x, 5.4, 2.5).tone(0.6);
    return frame % kBeat == 2 ? f.tone(1) : f;
  };
}

// --- The switch that rings for a while -------------------------------------------------------

constexpr int kLarge = 8, kSmall = 6;  // px

// In whole pixels, and for who paints.
Figure clock(Style style, double x, double y, int size) {
  Figure f;
  if (style == KAVRA) {
    const double radius = size / 2.0;
    f.circle(kHorn, x, y, radius).tone(0.9);
    return f
        .path(kDark, {{x, y - 0.6 * radius}, {x, y + 0.2}, {x + 0.55 * radius, y + 0.2}},
              std::max(0.5, 0.14 * radius))
        .bare()
        .tone(0.2);
  }
  const double left = std::floor(x - size / 2.0 + 0.5), top = std::floor(y - size / 2.0 + 0.5);
  const std::initializer_list<const char*> large{"..####..", ".###o##.", "####o###", "####o###",
                                                 "####ooo#", "########", ".######.", "..####.."},
      small{".####.", "##o###", "##o###", "##ooo#", "######", ".####."};
  const auto& rows = size == kLarge ? large : small;
  return f.dots(kHorn, "   #", left, top, rows).dots(kDark, " o", left, top, rows);
}

// A table bell with a clock: tread on it, and it rings for a while. Light runs along its edge.
Figure bell(Style style, int frame) {
  Figure f;
  f.box(kIron, 5.6, 1.6, 4.8, 3, 0.6);
  f.polygon(kJewel, {{4.4, 4.4}, {11.6, 4.4}, {14, 8}, {14.2, 12.4}, {1.8, 12.4}, {2, 8}}, 0.4);
  f.box(kIron, 1, 13, 14, 2, 0.6).add(clock(style, kMiddle, 8.5, kSmall));
  return f.dot(kWhite, 4, 3 + frame % kBeat * 2, 13, 3, 1);
}
Figure trodden_bell(Style, int) {
  Figure f;
  return f.limb(kJewel, 3, 12, 13, 12, 1.4).box(kIron, 1, 12.4, 14, 2.6, 0.8);
}

// A parcel of powder with a handle. What it will do stands on it, and the ground jolts.
Figure shock_block(Style, int frame) {
  // Its points are of all lengths: it bursts.
  auto blast = [](double tone, double size) {
    constexpr double kPoints[] = {5.6, 6.9, 5.4, 6.8, 5.2, 7, 5.6, 6.6}, kBetween = 3;  // px out
    std::vector<Point> corners;
    double angle = 0.1;
    for (double point : kPoints)
      for (double out : {point, kBetween}) {
        corners.push_back(
            {kMiddle + size * out * std::sin(angle), 9 - size * out * std::cos(angle)});
        angle += std::numbers::pi / std::size(kPoints);
      }
    return Figure().polygon(kBang, corners).tone(tone).bare();
  };
  Figure f;
  f.path(kIron, {{5, 3.6}, {5, 1.6}, {11, 1.6}, {11, 3.6}}, 0.7);
  f.box(kPowder, 1.4, 3.4, 13.2, 11.2, 0.8).bulge(2);
  f.add(blast(0.3, 1)).add(blast(0.75, 0.72)).add(blast(1, 0.4));
  // By theme it looks darker, not different.
  constexpr double kShades[] = {0, 0.25, 0.3, 0.2, 0.1};
  return f.repaint([&](const Material& m) { return mixed(m, 0x2c3c70, kShades[frame]); });
}

// The shock spreads in two jagged rings.
Figure burst(Style, int frame) {
  const double t = (frame + 1) / 6.0;
  Figure f;
  for (double size : {28.0, 18.0}) {
    std::vector<Point> ring;
    for (int i = 0; i <= 16; ++i)
      ring.push_back(Point{32 + size * t * (i % 2 ? 0.82 : 1.05) * std::cos(i * 0.3927),
                           32 + size * t * (i % 2 ? 0.82 : 1.05) * std::sin(i * 0.3927)});
    f.path(size > 20 ? kPowder : kBang, ring, 2.6 * (1.15 - t)).tone(0.9);
  }
  return f.ghostly(1.1 - t * 0.7);
}

constexpr Frame kTile = {.width = 16, .height = 16};
constexpr Frame kBeating = {.width = 16, .height = 16, .frames = kBeat};
constexpr Frame kTwo = {.width = 16, .height = 16, .frames = 2};

const Pictures pictures = {
    in_all_styles("onoffblock_on", kBeating, lever(kSquare)),
    in_all_styles("onoffblock_off", kBeating, lever(kRound)),
    in_all_styles("onoffplatform", kTwo, switched(kSquare, 1)),
    in_all_styles("onoffplatform_blue", kTwo, switched(kRound, 1)),
    in_all_styles("pblock", kTwo, switched(kTimed, 0)),
    in_all_styles("pswitch", kBeating, bell),
    one_sheet("spr_pswitch_press", kTile, trodden_bell),
    in_all_styles({"spr_ORVO_pow", "spr_TESK_pow", "spr_block_pow", "spr_KAVRA_pow"},
                  {.width = 16, .height = 16, .frames = 5}, shock_block),
    as(Role::plain,
       in_all_styles("pow_explode",
                     {.width = 64, .height = 64, .xorigin = 24, .yorigin = 24, .frames = 6},
                     burst)),
};

}  // namespace

Figure clock_face(Style style, double x, double y, int size) { return clock(style, x, y, size); }

}  // namespace art
