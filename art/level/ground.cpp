#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/level/land.h"
#include "art/picture.h"

// The land of all themes: a strip of frames for each, see level/ground_shapes.h.
namespace art {
namespace {

double wave(double x, double y) {
  constexpr double kTurn = 2 * std::numbers::pi / kCell;
  return std::sin(x * kTurn + 1.3) + 0.7 * std::sin(2 * y * kTurn + std::sin(x * kTurn) * 1.4);
}

double step(double from, double to, double x) {
  return std::clamp((x - from) / (to - from), 0., 1.);
}

constexpr double kCrust = 9;  // px of brighter land below the surface

Texture soil(const Lot& lot) {
  return [lot](double x, double y) {
    double depth = lot.depth(x, y) + wave(x, y);
    double tone = 0.56 - 0.32 * step(kCrust - 0.5, kCrust + 0.5, depth);
    if (!lot.has(-1, 0) && x < 3) tone = 0.7;
    if (!lot.has(1, 0) && x > 14) tone = 0.25;
    if (!lot.has(0, 1) && y > 13) tone = 0.25;
    return tone;
  };
}

void pebbles(Figure& f, const Lot& lot, int frame) {
  lot.each([&](int dx, int dy) {
    double x = dx * kCell, y = dy * kCell;
    int kind = dx == 0 && dy == 0 && frame >= kPlainGround ? frame - kPlainGround + 1 : 0;
    auto stone = [&](double sx, double sy, double r) {
      f.ellipse(kSoil, x + sx, y + sy, r, r * 0.7).soft().bare();
    };
    if (kind == 0) stone(4.5, 12, 1.8), stone(11, 8.5, 1.4);
    if (kind == 1) stone(11, 5, 2.2);
    if (kind == 2) stone(5, 5, 2.4), stone(12, 12, 1.5);
    if (kind == 3) stone(12, 4, 1.6);
  });
}

// Lies on everything that is open above.
void grass(Figure& f, const Lot& lot) {
  lot.each([&](int dx, int dy) {
    if (lot.has(dx, dy - 1)) return;
    double x = dx * kCell, y = dy * kCell;
    double from = lot.has(dx - 1, dy) ? x : x + 3, to = lot.has(dx + 1, dy) ? x + kCell : x + 13;
    static constexpr double kBlades[] = {7.2, 9.4, 8};
    for (int i = 0; i < 3; ++i) {
      double at = x + 2.7 + i * kCell / 3.0;
      f.limb(kGrass, at, y + 4, at + 0.6, y + kBlades[i], 2.1, 0.8);
    }
    f.limb(kGrass, from, y + 3.6, to, y + 3.6, 2.6).soft();
  });
}

Figure meadow(Style, int frame) {
  Lot lot(frame);
  Figure f = mass(lot, kSoil, 1.9, soil(lot));
  pebbles(f, lot, frame);
  grass(f, lot);
  return f.runs_on();
}

constexpr Frame kStrip = {.width = kCell, .height = kCell, .frames = 50};

const Pictures pictures = {
    in_all_styles("tiles_ground", kStrip, meadow),
    in_style(PELK, "spr_cell_mask", {.width = kCell, .height = kCell},
             [](Style, int) { return Figure(); }),
};

}  // namespace
}  // namespace art
