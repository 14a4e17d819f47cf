#include <array>
#include <cmath>

#include "art/hand.h"
#include "art/level/land/grounds.h"

// Pelk's land is a rug: bands of small figures and bands of zigzag. Along its upper edge runs a
// cord, from which the fringe hangs where others have grass.
namespace art {
namespace {

constexpr double kCord = 4, kFringe = 10;  // px

// What hangs from the cord, in its tones from a to e.
using Fringe = std::array<const char*, 6>;
constexpr Fringe kTassels = {"bbbbbbbb", "..cddc..", "..bccb..",
                             ".cdcdcd.", ".cdcdcd.", ".c.dc.d."},
                 kLace = {"dddddddd", "d.c..c.d", "dc....cd", ".dc..cd.", "..dccd..", "...dd..."},
                 kPompoms = {"bbbbbbbb", "...cc...", "..deed..",
                             "..deec..", "..cccb..", "........"},
                 kHem = {"cccccccc", "ddddbbbb", "ddddbbbb", "cccccccc", "........", "........"};

struct Rug {
  std::uint32_t cloth, yarn, second, cord;
  const Fringe* fringe;
};
constexpr Rug kRugs[] = {
    {0x7c2c50, 0xd8a050, 0x3c8c88, 0xf8dca0, &kTassels},  // ground
    {0x3c3070, 0x7cb0b8, 0xb06090, 0xc8f0d8, &kPompoms},  // underground
    {0x50304c, 0xb8a098, 0x8c4c60, 0xf0e0d0, &kHem},      // castle
    {0x245c74, 0xd0b080, 0xa85880, 0xf8d8d0, &kLace},     // underwater
    {0x403454, 0x98a888, 0x70508c, 0xd8e4b8, &kLace},     // ghost
    {0x74403c, 0xd8ac5c, 0x4c7c98, 0xf8e0a8, &kHem},      // airship
    {0xb46488, 0xf4dce0, 0x9878c0, 0xffffff, &kPompoms},  // sky
    {0x4c3c4c, 0x88a060, 0xb07850, 0xd8e890, &kTassels},  // forest
    {0x4c5c94, 0xd8e4f0, 0x8c88c8, 0xffffff, &kPompoms},  // snow
    {0xa85c44, 0xf0c878, 0x4c8c8c, 0xfff0b0, &kHem},      // desert
    {0x783440, 0xe0983c, 0x887840, 0xf8d880, &kTassels},  // fall
    {0xb88070, 0xf8e0b0, 0x4c98a4, 0xfff8e0, &kLace},     // beach
};
static_assert(std::size(kRugs) == kPlaces);

// The figures of the places, four beside each other, and two that one finds now and then. Their
// right halves mirror these.
constexpr int kHalf = 8, kTall = 12;  // px
constexpr std::array<std::array<const char*, kTall>, 4> kMotifs = {{
    {{
        "......#. ........ .##.##.# ..###...",
        ".....### ...##### .####### #.####..",
        "....#### ..#..#.. ..###### ####.##.",
        "....#### .#...#.. ...##### #######.",
        ".....### .####### ...###.. #.####..",
        "..#...## ..#..#.. ...##... ..###...",
        ".###...# ...#..#. ...##... ........",
        ".####..# ....#..# ...##... .......#",
        "..####.# .....#.# ...##### .....#.#",
        "....#### ......## ..###### ..#..#.#",
        "......## .......# .####### ...#..##",
        ".......# ........ ........ ....####",
    }},
    {{
        "....#... ......## .......# .......#",
        ".....#.. .....#.. .......# ......##",
        ".##...## ......## .#....## .....###",
        ".####.## ....#### ..##.### ......##",
        ".#..#### .......# ..###### .....###",
        ".#..#### .......# .####### ....####",
        ".####### .#.....# .####### .....###",
        "..###.## ###....# ..###### ....####",
        "...##.## .##....# ..##.### ...#####",
        "..##...# ..##...# .#....## ..######",
        "..#....# ...##### .......# .......#",
        "........ .....### .......# .......#",
    }},
    {{
        ".......# ....###. .......# ........",
        ".....#.# ..####.# ......## ....##.#",
        "......## .##..### .#....## ..#.##.#",
        ".#..#..# .#..#.## .##.#.## .##.##.#",
        "..#..#.# ...#...# ..###### .##.##.#",
        ".####### ...#...# .####### .###.#.#",
        ".####### .......# .####### ..##.#.#",
        "..#..#.# .......# ..###### ..###.##",
        ".#..#..# .......# ....#### ...##.##",
        "......## ......## ...##..# ....####",
        ".....#.# ....#### .......# ......##",
        ".......# ..###### .......# ....####",
    }},
    {{
        "....##.. .......#",
        "....###. ....#..#",
        "....##.. ...###.#",
        "#..###.. ....#..#",
        "######.. .....#.#",
        ".#####.# ......##",
        "..###..# ....####",
        "...#..## ...#####",
        "...#...# ...#####",
        "..##...# ....####",
        "......## .....###",
        ".....### ....####",
    }},
}};
// Between the bands of figures, and below the fringe.
constexpr std::array<const char*, 4> kStripe = {"--------", "........", "..####..", "--------"};
constexpr std::array<const char*, 6> kBorder = {"........", "...oo...", "..o..o..",
                                                "##o..o##", "..o..o..", "...oo..."};

constexpr double kFaint = 0.55;  // how far the cloth shows through the yarn in the deep

constexpr int whole(double x) { return static_cast<int>(std::floor(x)); }

char woven(Place place, int find, bool surface, double x, double y) {
  const int column = whole(x) & (kCell - 1), row = whole(y) & (kCell - 1);
  if (surface) return letter_at(kBorder, column & 7, row - kFringe);
  if (row >= kTall) return letter_at(kStripe, column & 7, row - kTall);
  const int which = find > 0 ? kPlaces + find - 1 : place;
  return letter_at(kMotifs[static_cast<std::size_t>(which / 4)], kHalf, which % 4,
                   column < kHalf ? column : kCell - 1 - column, row);
}

void land(Figure& f, const Lot& lot, Place place, int find) {
  const Rug& rug = kRugs[place];
  auto thread = [=](double x, double y) {  // and a bound edge
    const double beside = lot.beside(x, y);
    if (beside < 2) return beside < 1 ? '.' : '#';
    return woven(place, find, lot.below(x, y) < kCell, x, y);
  };
  f.add(mass(lot, PELK, dyed(rug.cloth), 0, [=](double x, double y) {
    if (lot.beside(x, y) < 1 || (!lot.has(0, 1) && y >= kCell - 1)) return 0.0;
    return lot.below(x, y) < kFringe + 1 || thread(x, y) == '-' ? 0.25 : 0.5;
  }));
  for (auto [letter, colour] : {std::pair{'#', rug.yarn}, {'o', rug.second}}) {
    const Material yarn = {{colour, colour, mixed(colour, rug.cloth, kFaint), colour, colour}};
    layer(f, lot, yarn, [=](double x, double y) {
      return thread(x, y) != letter ? kNone : lot.below(x, y) < kCell ? 0.75 : 0.5;
    });
  }
}

void top(Figure& f, const Lot& lot, Place place) {
  const Rug& rug = kRugs[place];
  layer(f, lot, dyed(rug.cord), [lot, &rug](double x, double y) {
    const double below = lot.below(x, y);
    const int column = whole(x) & 7;
    if (below < 1) return 0.0;  // its line
    if (below < kCord) return (column + whole(below)) % 8 < 2 ? 0.5 : 0.75;
    const char strand = below < kCell ? letter_at(*rug.fringe, column, below - kCord) : '.';
    return strand == '.' ? kNone : (strand - 'a') / 4.0;
  });
}

double tasselled(double x) { return std::abs(std::remainder(x - 4, 8)) < 2 ? 14 : 10; }

// Woven ribbons with one figure in each cell, of nearly their own colour. Behind the fringe they
// are as dark as land: so one sees that it carries.
void hanging(Figure& f, const Lot& lot, Place place, std::uint32_t colour) {
  constexpr std::uint32_t kDusk = 0xa06088;
  layer(f, lot, dyed(mixed(mixed(colour, kDusk, 0.3), kRugs[place].cloth, 0.3)),
        [=](double x, double y) {
          const Cut cut = cut_of(lot, tasselled, x, y);
          if (cut == Cut::OUTSIDE) return kNone;
          if (cut != Cut::INSIDE) return 0.25;
          const double beside = lot.beside(x, y);
          if (beside >= 2 && beside < 3) return 0.75;
          return beside > 3 && woven(place, 0, false, x, y) == '#' ? 0.75 : 0.5;
        });
  layer(f, lot, dyed(kRugs[place].cloth), [=](double x, double y) {
    return lot.below(x, y) < kFringe + 1 && cut_of(lot, tasselled, x, y) == Cut::INSIDE ? 0.25
                                                                                        : kNone;
  });
}

Colours colours(Place place) { return {kRugs[place].cloth, kRugs[place].cord}; }

}  // namespace

const Landscaper kRugLand = {land, top, hanging, colours};

}  // namespace art
