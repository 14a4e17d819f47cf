#include <array>
#include <cmath>

#include "art/hand.h"
#include "art/level/land/grains.h"
#include "art/level/land/grounds.h"

// Tesk's land is a mass of ink. Its edge is bare paper, from which the knife has cut blades down
// into the ink; deeper in there are fewer and fewer lines.
namespace art {
namespace {

// One bright and broad blade in each cell, and a muted one beside it. Each has a muted rim. More of
// them, or narrower ones, flicker as one runs by.
struct Blade {
  double x = 0, half = 0, length = 1;  // half as wide at its root
  double taper = 1;                    // 0.4 for a round tip
};
struct Blades {
  Blade bright, muted;
};
constexpr Blades kGrass = {{3.5, 4.2, 9.9, 0.8}, {13.5, 4, 5.1, 0.7}},
                 kThorns = {{5.6, 6.1, 10, 1.1}, {11.1, 2.9, 6.5, 1}}, kPlain = {},
                 kDrops = {{6.4, 6.2, 7.6, 0.4}, {13.9, 3.9, 4.3, 0.4}},
                 kTufts = {{5.7, 3.6, 8.6, 0.8}, {11.2, 2.7, 10.7, 0.6}};
constexpr double kRim = 1.8;  // px

struct Print {
  std::uint32_t ink, second;  // the mass, and the paler one that shines through the cuts
  Grain (*grain)(double x, double y);
  const Blades* blades;
  std::uint32_t paper = 0xf8ecc8;
};
const Print kPrints[] = {
    {0x1c2450, 0x7c9c78, earth, &kGrass},          // ground
    {0x181c4c, 0x5c80a8, rocks, &kThorns},         // underground
    {0x241c38, 0x9c7c78, bricks, &kPlain},         // castle
    {0x0c2c54, 0x5ca0a0, reef, &kDrops},           // underwater
    {0x201c34, 0x788c78, panels, &kPlain},         // ghost
    {0x2c2038, 0xb88c50, planks, &kPlain},         // airship
    {0x84648c, 0xdcc4dc, billows, &kDrops},        // sky
    {0x14302c, 0x6c9860, roots, &kTufts},          // forest
    {0x203c70, 0x90b0c8, ice, &kDrops, 0xffffff},  // snow
    {0x3c2430, 0xc89048, layers, &kPlain},         // desert
    {0x341c2c, 0xc88840, earth, &kThorns},         // fall
    {0x6c4830, 0xd8ac68, sand, &kTufts},           // beach
};
static_assert(std::size(kPrints) == kPlaces);

constexpr double kBare = 4;  // px of paper along the surface

// How far inside it a point lies, in px; below 0 outside.
double inside(const Blade& blade, double x, double below) {
  const double way = (below - kBare) / blade.length;
  return way < 1 ? blade.half * std::pow(1 - way, blade.taper) -
                       std::abs(std::remainder(x - blade.x - way, kCell))
                 : -1;
}

// What is carved into it.
constexpr int kWide = 11;  // px
constexpr std::array<const char*, 11> kCarvings = {
    "....###.... ...####.... ...#####... ...........",
    "..##.#.##.. ..#....#... ....###.... ....####..#",
    ".#...#...#. ..#....#... ..#.###.#.. ..######.##",
    ".##..#..##. ...####.... .#.#####.#. .#.######..",
    "#..#.#.#..# .....#..... .#.#.#.#.#. #########..",
    "#####.##### .....#..... ..#######.. ..######.##",
    "#..#.#.#..# .....###... ..#.#.#.#.. ....####..#",
    ".##..#..##. .....#..... ...#####... ...........",
    ".#...#...#. .....###... ....###.... ...........",
    "..##.#.##.. ........... ....###.... ...........",
    "....###.... ........... ...#####... ...........",
};

Material ink_of(const Print& print) {
  return {{print.ink, print.ink, mixed(print.ink, print.second, 0.35),
           mixed(print.ink, print.second, 0.7), print.second}};
}

void land(Figure& f, const Lot& lot, Place place, int find) {
  const Print& print = kPrints[place];
  f.add(mass(lot, TESK, ink_of(print), 1.9, [=, &print](double x, double y) {
    if (find > 0)
      return letter_at(kCarvings, kWide, thing_in(place, find), x - 2, y - 2) == '#' ? 0.75 : 0.0;
    if (lot.beside(x, y) < 1) return 1.0;
    const double depth = lot.depth(x, y);
    const Grain grain = print.grain(x, y);
    const int column = static_cast<int>(std::floor(x)), row = static_cast<int>(std::floor(y));
    if (grain.tone > 0.1) return depth < 9 ? 1.0 : depth < kCell ? 0.75 : 0.5;
    if (grain.tone < -0.1 || cut_at(column, row) != 2) return 0.0;
    return depth < 8 ? 0.75 : depth < 14 ? 0.5 : 0.0;
  }));
}

void top(Figure& f, const Lot& lot, Place place) {
  const Print& print = kPrints[place];
  const Material paper = {{print.ink, print.second, print.paper, print.paper, print.paper}};
  layer(f, lot, paper, [=, &print](double x, double y) {
    const double below = lot.below(x, y);
    if (below < 1 || (below < kBare && lot.beside(x, y) < 1)) return 0.0;  // its line of ink
    if (below < kBare) return 0.75;
    if (below >= kCell) return kNone;
    const double bright = inside(print.blades->bright, x, below);
    if (bright > kRim) return 0.75;
    return bright > 0 || inside(print.blades->muted, x, below) > 0 ? 0.25 : kNone;
  });
}

double pointed(double x) { return 14 - std::abs(std::remainder(x - 8, kCell)) / 2; }
constexpr double kLintel = 12;  // px of ink below its top, for the cuts to show

// Printed ribbons: shaded by lines below their top and at the sides.
void hanging(Figure& f, const Lot& lot, Place place, std::uint32_t colour) {
  const Print& print = kPrints[place];
  constexpr std::uint32_t kSheet = 0xf0e0b4;
  const std::uint32_t paper = mixed(mixed(colour, kSheet, 0.5), print.second, 0.4);
  const Material tones = {{print.ink, mixed(paper, print.ink, 0.45), mixed(paper, print.ink, 0.2),
                           paper, mixed(paper, 0xffffff, 0.3)}};
  layer(f, lot, tones, [=, &print](double x, double y) {
    const Cut cut = cut_of(lot, pointed, x, y);
    if (cut == Cut::OUTSIDE) return kNone;
    if (cut != Cut::INSIDE) return 0.25;
    const double below = lot.below(x, y);
    if (below < kLintel) return 0.0;
    const bool line = cut_at(static_cast<int>(std::floor(x)), static_cast<int>(std::floor(y))) == 0;
    if (line && (below < kCell || lot.beside(x, y) < 4)) return 0.25;
    return std::abs(std::remainder(x - 8, kCell)) < 2 ? 0.5 : 0.75;
  });
}

Colours colours(Place place) { return {kPrints[place].ink, kPrints[place].second}; }

}  // namespace

const Landscaper kWoodcutLand = {land, top, hanging, colours};

}  // namespace art
