#include <array>
#include <cmath>

#include "art/level/land/grounds.h"

// Orvo's land is corrugated card. Over its edge hang two sheets of coloured paper as the scissors
// left them, the upper one on the lower one, and throw their shadows.
namespace art {
namespace {

// How far down a sheet hangs at x, 0 to 1. All repeat with each cell.
double pennants(double x) { return 1 - std::abs(std::remainder(x, kCell)) / 8; }
double pinked(double x) { return std::abs(std::remainder(x, 8)) / 4; }
double scallops(double x) {
  const double off = std::remainder(x, kCell) / 8;
  return std::sqrt(std::max(0.0, 1 - off * off));
}
double waves(double x) { return 0.5 + 0.5 * std::sin(x * kPerCell); }
double steps(double x) { return std::abs(std::remainder(x, kCell)) < 4; }
double teeth(double x) {  // all lean one way
  const double along = x / kCell;
  return along - std::floor(along);
}
double torn(double x) {
  return 0.5 + 0.3 * std::sin(x * kPerCell + 1) + 0.2 * std::sin(3 * x * kPerCell);
}

struct Sheets {
  std::uint32_t card, upper, lower;
  double (*cut)(double x);
};
constexpr Sheets kSheets[] = {
    {0xc49a60, 0xf8d040, 0x38a898, pennants},  // ground
    {0x9c7468, 0xc8a0f8, 0x7058c0, pinked},    // underground
    {0x9890a0, 0xf0e4c8, 0x8c5878, steps},     // castle
    {0x3c8090, 0xffb8c0, 0xd06890, waves},     // underwater
    {0xa49078, 0xb8e0a0, 0x588878, torn},      // ghost
    {0xc09458, 0x70c0f0, 0x3870b0, steps},     // airship
    {0xd4a8d8, 0xffffff, 0x98c0f4, scallops},  // sky
    {0xa08050, 0x98d050, 0x387850, teeth},     // forest
    {0xb498c4, 0xffffff, 0x70a0e0, torn},      // snow
    {0xe0a868, 0xffe488, 0xd88848, waves},     // desert
    {0xb08458, 0xf8b848, 0xa05038, teeth},     // fall
    {0xc4a47c, 0xa8f0ec, 0x3090b0, scallops},  // beach
};
static_assert(std::size(kSheets) == kPlaces);

constexpr double kHangs = 4, kCutOut = 4, kLower = 3;  // px: the upper sheet, its cuts, the other
constexpr double kShadow = 2;                          // px to the right and down

Material sheet(std::uint32_t colour) {
  return {{mixed(colour, 0x301848, 0.5), mixed(colour, 0x301848, 0.28), colour,
           mixed(colour, 0xffffff, 0.4), 0xffffff}};
}
Material card_of(std::uint32_t colour) {
  constexpr std::uint32_t kBrown = 0x502c18;
  return {{mixed(colour, kBrown, 0.6), mixed(colour, kBrown, 0.34), mixed(colour, kBrown, 0.18),
           colour, mixed(colour, 0xffffff, 0.35)}};
}

// Each board shows the flutes between its liners; where it is cut open, near the surface, they are
// paper before dark gaps.
constexpr std::array<const char*, 7> kFlutes = {"########", "..####..", ".##..##.", ".#....#.",
                                                "##....##", "#......#", "########"};
constexpr int kPlain = kCell - 7;  // px of a board without them

double corrugated(double x, double y, bool open) {
  const double across = x - 8 * std::floor(x / 8), down = y - kCell * std::floor(y / kCell);
  if (down < kPlain) return down < 1 ? 0.5 : 0.75;
  const bool paper = letter_at(kFlutes, across, down - kPlain) == '#';
  return open ? (paper ? 1 : 0.25) : paper ? 0.75 : 0.5;
}

// What is printed on the card.
constexpr int kWide = 11;  // px
constexpr std::array<const char*, 11> kPrints = {
    "..#.....#.. .....#..... ..#######.. #.#.#.#.#.#",
    ".###...###. ...#####... ..#.....#.. .#########.",
    "#####.##### ..#######.. ..#######.. ##.......##",
    "..#.....#.. .#########. ..#######.. .#...#...#.",
    "..#.....#.. .#..#.#..#. ...#####... ##..##...##",
    "..#.....#.. .....#..... ....###.... .#.###...#.",
    "..#.....#.. .....#..... .....#..... ##...#...##",
    "........... ...#.#..... .....#..... .#.#####.#.",
    "########### ...###..... ...#####... ##..###..##",
    "........... ........... ........... .#########.",
    "........... ........... ........... #.#.#.#.#.#",
};

// How far the two sheets hang down.
double upper(const Sheets& sheets, double x) { return kHangs + kCutOut * sheets.cut(x); }
double lower(const Sheets& sheets, double x) {
  return kHangs + kLower + kCutOut * sheets.cut(x + kCell / 2.0);
}

void land(Figure& f, const Lot& lot, Place place, int find) {
  const Sheets& sheets = kSheets[place];
  f.add(mass(lot, ORVO, card_of(sheets.card), 0, [=, &sheets](double x, double y) {
    const double below = lot.below(x, y);
    if (below < kCell && below < std::max(upper(sheets, x - 1), lower(sheets, x - 1)) + kShadow)
      return 0.0;
    if (lot.beside(x, y) < 1) return x < kCell / 2.0 ? 1 : 0.25;
    if (find > 0)
      return letter_at(kPrints, kWide, thing_in(place, find), x - 2, y - 2) == '#' ? 0.25 : 0.75;
    return corrugated(x, y, below < kCell);
  }));
}

void top(Figure& f, const Lot& lot, Place place) {
  const Sheets& sheets = kSheets[place];
  layer(f, lot, sheet(sheets.lower), [=, &sheets](double x, double y) {
    const double below = lot.below(x, y);
    if (below >= kCell || below >= lower(sheets, x)) return kNone;
    return below < upper(sheets, x - 1) + kShadow ? 0.25 : 0.5;
  });
  Material bright = sheet(sheets.upper);
  bright.tones[0] = mixed(sheets.lower, 0x301848, 0.6);  // white snow lies before white clouds
  layer(f, lot, bright, [=, &sheets](double x, double y) {
    const double below = lot.below(x, y);
    if (below >= kCell || below >= upper(sheets, x)) return kNone;
    return below < 1 ? 0 : below < 2 ? 1 : 0.5;
  });
}

double swallowtail(double x) { return 10 + std::abs(std::remainder(x - 8, kCell)) * 0.7; }

// Paper ribbons with a stripe.
void hanging(Figure& f, const Lot& lot, Place place, std::uint32_t colour) {
  constexpr double kOwn = 0.4;  // how much of their colour they have from the land
  layer(f, lot, sheet(mixed(colour, kSheets[place].lower, kOwn)), [=](double x, double y) {
    switch (cut_of(lot, swallowtail, x, y)) {
      case Cut::OUTSIDE:
        return kNone;
      case Cut::LIT_EDGE:
        return 1.0;
      case Cut::DARK_EDGE:
        return 0.25;
      case Cut::INSIDE:
        break;
    }
    const double below = lot.below(x, y);
    if (below < kCell && below < lower(kSheets[place], x - 1) + kShadow) return 0.25;
    return std::abs(std::remainder(x - 8, kCell)) < 2 ? 0.75 : 0.5;
  });
}

Colours colours(Place place) { return {kSheets[place].lower, kSheets[place].upper}; }

}  // namespace

const Landscaper kCardLand = {land, top, hanging, colours};

}  // namespace art
