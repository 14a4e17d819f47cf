#include <algorithm>
#include <cmath>
#include <initializer_list>
#include <iterator>
#include <numbers>
#include <vector>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// What can be switched: quilted blocks, and each bears the sign of its switch. A button and a
// buckle take turns; the slide in their switch lies at the one that is there. A clock stands for
// the switch that rings for a while. Of what is gone a net is left, with the same sign, and one
// falls through.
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

// --- Signs -----------------------------------------------------------------------------------

constexpr int kLarge = 8, kSmall = 5;  // px

// The same in whole pixels, large and small, and for who paints.
struct Sign {
  std::initializer_list<const char*> large, small;
  Figure (*painted)(const Material& material, double x, double y, double radius);
};

Figure painted_button(const Material& material, double x, double y, double radius) {
  Figure f;
  f.circle(material, x, y, radius).tone(0.7);
  for (double dx : {-0.36, 0.36})
    for (double dy : {-0.36, 0.36})
      f.circle(kDark, x + dx * radius, y + dy * radius, 0.18 * radius).bare().tone(0.2);
  return f;
}
Figure painted_buckle(const Material& material, double x, double y, double radius) {
  const double out = radius;
  return Figure()
      .path(material, {{x, y - out}, {x + out, y}, {x, y + out}, {x - out, y}, {x, y - out}},
            0.24 * radius)
      .tone(0.7);
}
Figure painted_clock(const Material& material, double x, double y, double radius) {
  Figure f;
  f.circle(material, x, y, radius).tone(0.9);
  return f
      .path(kDark, {{x, y - 0.6 * radius}, {x, y + 0.2}, {x + 0.55 * radius, y + 0.2}},
            std::max(0.5, 0.14 * radius))
      .bare()
      .tone(0.2);
}

const Sign kButton{{"..####..", ".######.", "##o##o##", "########", "##o##o##", "########",
                    ".######.", "..####.."},
                   {".###.", "#o#o#", "#####", "#o#o#", ".###."},
                   painted_button};
const Sign kBuckle{{"...##...", "..####..", ".##..##.", "##....##", "##....##", ".##..##.",
                    "..####..", "...##..."},
                   {"..#..", ".###.", "##.##", ".###.", "..#.."},
                   painted_buckle};
const Sign kClock{{"..####..", ".###o##.", "####o###", "####o###", "####ooo#", "########",
                   ".######.", "..####.."},
                  {".####.", "##o###", "##o###", "##ooo#", "######", ".####."},
                  painted_clock};

Figure shown(Style style, const Sign& sign, const Material& material, double x, double y,
             int size) {
  if (style == KAVRA) return sign.painted(material, x, y, size / 2.0);
  const auto& rows = size == kLarge ? sign.large : sign.small;
  const double left = std::floor(x - size / 2.0 + 0.5), top = std::floor(y - size / 2.0 + 0.5);
  return Figure().dots(material, "   #", left, top, rows).dots(kDark, " o", left, top, rows);
}

struct Sort {
  const Material& cloth;
  const Sign& sign;
};
const Sort kButtoned{kMoss, kButton}, kBuckled{kPlum, kBuckle}, kTimed{kJewel, kClock};

// --- Blocks ----------------------------------------------------------------------------------

// Each hand makes it its own way, with a bright top.
Figure quilted(Style style, const Material& cloth) {
  Figure f;
  f.block(cloth, 1, 1, 14, 14).tone(0.5);
  switch (style) {
    case ORVO:  // a folded box
      return f.dot(cloth, 3, 1, 1, 14, 3).dot(cloth, 1, 1, 4, 14).dot(cloth, 1, 1, 13, 14, 2);
    case TESK:  // cut into wood
      f.dot(cloth, 4, 1, 1, 14, 2).dot(cloth, 1, 1, 14, 14);
      return f.dot(cloth, 1, 1, 12, 3)
          .dot(cloth, 1, 12, 12, 3)
          .dot(cloth, 1, 1, 10)
          .dot(cloth, 1, 14, 10);
    case PELK:  // stuffed, and sewn up
      f.dot(cloth, 3, 1, 1, 14, 3).dot(cloth, 1, 1, 13, 14, 2);
      for (int x : {2, 7, 12}) f.dot(cloth, 1, x, 2, 2).dot(cloth, 3, x, 13, 2);
      return f;
    case KAVRA:
      break;
  }
  return Figure()
      .block(cloth, 1, 1, 14, 14)
      .bulge(1.6)
      .box(cloth, 2.6, 2.6, 10.8, 10.8, 2)
      .soft()
      .fade(0.8, 0.35);
}

// Threads that cross from cell to cell.
Figure net(Style style, const Sort& sort) {
  constexpr int kCell = 16, kMesh = 8;
  Figure f;
  if (style == KAVRA) {
    for (int from = -kMesh; from <= kMesh; from += kMesh)
      f.limb(sort.cloth, from, 0, from + kCell, kCell, 0.6)
          .tone(0.5)
          .bare()
          .limb(sort.cloth, from, kCell, from + kCell, 0, 0.6)
          .tone(0.5)
          .bare();
    f.add(sort.sign.painted(sort.cloth, kMiddle, kMiddle, 3.2).reshape([](Shape& part) {
      part.edge = part.line = false;
    }));
    return f.runs_on();
  }
  for (int x = 0; x < kCell; ++x)
    for (int y : {x % kMesh, kMesh - 1 - x % kMesh})
      f.dot(sort.cloth, 2, x, y).dot(sort.cloth, 2, x, y + kMesh);
  return f.dots(sort.cloth, "   #", 4, 4, sort.sign.large);
}

Drawing switched(const Sort& sort, int there) {
  return [&sort, there](Style style, int frame) {
    return frame == there ? quilted(style, sort.cloth)
                                .add(shown(style, sort.sign, kHorn, kMiddle, kMiddle + 0.5, kLarge))
                          : net(style, sort);
  };
}

// Both signs, and below them a slide that lies at the one that is there.
Drawing slide(const Sort& there) {
  return [&there](Style style, int frame) {
    const double glow = frame % kBeat == 2 ? 0.75 : 0.55;
    Figure f;
    f.block(kIron, 1, 1, 14, 14).tone(0.4);
    double left = 1;
    for (const Sort* sort : {&kBuckled, &kButtoned}) {
      const bool lit = sort == &there;
      f.box(sort->cloth, left, 1, 7, 8, 0).tone(lit ? glow : 0.15).soft();
      f.add(shown(style, sort->sign, lit ? kHorn : sort->cloth, left + 3.5, 4.5, kSmall));
      left += 7;
    }
    f.dot(kDark, 0, 1, 9, 14).dot(kDark, 1, 3, 11, 10, 2);
    return f.circle(kHorn, &there == &kBuckled ? 5 : 11, 12, 2.4);
  };
}

// A table bell with a clock: tread on it, and it rings for a while. Light runs along its edge.
Figure bell(Style style, int frame) {
  Figure f;
  f.box(kIron, 5.6, 1.6, 4.8, 3, 0.6);
  f.polygon(kJewel, {{4.4, 4.4}, {11.6, 4.4}, {14, 8}, {14.2, 12.4}, {1.8, 12.4}, {2, 8}}, 0.4);
  f.box(kIron, 1, 13, 14, 2, 0.6).add(shown(style, kClock, kHorn, kMiddle, 8.5, 6));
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
    in_all_styles("onoffblock_on", kBeating, slide(kButtoned)),
    in_all_styles("onoffblock_off", kBeating, slide(kBuckled)),
    in_all_styles("onoffplatform", kTwo, switched(kButtoned, 1)),
    in_all_styles("onoffplatform_blue", kTwo, switched(kBuckled, 1)),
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

Figure clock_face(Style style, double x, double y, int size) {
  return shown(style, kClock, kHorn, x, y, size);
}

}  // namespace art
