/*
 * Draws sprites onto canvases of their own size and tests how light their pixels are: the top of
 * the ground against its depth, neighbouring columns against each other, night against day. The
 * overloads of light() go from one pixel to a band of rows to a whole sprite, and flicker() builds
 * on the first of them. Each test loads the assets before it asks for a sprite, then picks its
 * sprites by name.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <regex>
#include <string>

#include "art/picture.h"
#include "engine/outside/assets.h"
#include "engine/picture/canvas.h"
#include "level/land/ground_shapes.h"
#include "tests/asset_file.h"

namespace art {
namespace {

double light(std::uint32_t pixel) {
  return 0.3 * (pixel >> 16 & 255) + 0.59 * (pixel >> 8 & 255) + 0.11 * (pixel & 255);
}
// The row `to` is not counted and must be greater than `from`, or the division is by zero.
double light(const Canvas& canvas, int from, int to) {  // of these rows
  double sum = 0;
  for (int i = from * canvas.pixel_width(); i < to * canvas.pixel_width(); ++i)
    sum += light(canvas.pixels()[i]);
  return sum / ((to - from) * canvas.pixel_width());
}

// The frame number is also a set of joined sides: 13 is all of them but the one above. The
// assertion stops the build if that numbering changes, before the tests measure a wrong tile.
constexpr int kOpenAbove = 13;
static_assert(shape_of_ground(kOpenAbove) == join::SIDES - join::UP);

// One sees at once where to stand, in every style and theme, by day and by night.
TEST(Land, IsBrightestWhereOneStands) {
  constexpr int kBrighter = 20;
  load_assets(kAssetFile);
  int seen = 0;
  for (const Entry& entry : all_entries()) {
    if (entry.name.find("tiles_") == std::string::npos) continue;
    const Sprite land = sprite_named(entry.name);
    Canvas cell(land.width(), land.height());
    cell.sprite(land, kOpenAbove, 0, 0);
    // Compares rows 1 to 3 with rows 11 to 15; the topmost row, 0, is left out.
    EXPECT_GT(light(cell, 1, 4), light(cell, 11, 16) + kBrighter) << entry.name;
    ++seen;
  }
  // Without this count the test would pass if no name matched.
  EXPECT_GT(seen, 48);
}

// How much the light of a row of cells changes from frame to frame, up and down again, while a hero
// runs by.
constexpr int kRun = 3;
// Adds light with alternating signs, so an even colour cancels out: six frames count up and six
// down. A column that swings between 100 and 140 gives 6 * 40 / 12 = 20, half its swing.
double flicker(const Canvas& cell, int row, int pace = kRun) {
  constexpr int kFrames = 12;
  double sum = 0;
  for (int x = 0; x < cell.pixel_width(); ++x) {
    double change = 0;
    for (int i = 0; i < kFrames; ++i) {
      const int seen = (x + i * pace) % cell.pixel_width();
      change += (i % 2 ? -1 : 1) * light(cell.pixels()[row * cell.pixel_width() + seen]);
    }
    sum += std::abs(change) / kFrames;
  }
  return sum / cell.pixel_width();
}

TEST(Land, StaysCalmWhileOneRuns) {
  constexpr double kMost = 17;  // of 255
  load_assets(kAssetFile);
  for (const Entry& entry : all_entries()) {
    if (entry.name.find("tiles_") == std::string::npos) continue;
    const Sprite land = sprite_named(entry.name);
    for (int frame : {kOpenAbove, kInnerGround}) {
      Canvas cell(land.width(), land.height());
      cell.sprite(land, frame, 0, 0);
      double worst = 0;
      for (int row = 0; row < cell.pixel_height(); ++row)
        worst = std::max(worst, flicker(cell, row));
      EXPECT_LE(worst, kMost) << entry.name << ' ' << frame;
    }
  }
}

// Their waves lie in one line across the whole view, also beside him who only sets off.
TEST(Liquids, StayCalmWhileOneRuns) {
  constexpr double kMost = 20;  // of 255
  load_assets(kAssetFile);
  for (const char* name : {"lava", "lava_purple", "water", "water_b", "pocion"})
    for (const char* style : {"spr_ORVO_", "spr_TESK_", "spr_", "spr_KAVRA_"}) {
      const Sprite liquid = sprite_named(style + std::string(name));
      if (!liquid || !liquid.picture().drawn) continue;
      for (int frame = 0; frame < liquid.frames(); ++frame) {
        Canvas waves(liquid.width(), liquid.height());
        // light() ignores alpha, so a liquid that lets its ground through needs a known colour
        // behind it.
        waves.clear({128, 128, 160});
        waves.sprite(liquid, frame, liquid.xorigin(), liquid.yorigin());
        for (int row = 0; row < waves.pixel_height(); ++row)
          for (int pace : {kRun - 1, kRun})
            EXPECT_LE(flicker(waves, row, pace), kMost) << liquid.name() << ' ' << frame;
      }
    }
}

double light(Sprite picture) {
  double sum = 0;
  for (int frame = 0; frame < picture.frames(); ++frame) {
    Canvas canvas(picture.width(), picture.height());
    canvas.sprite(picture, frame, picture.xorigin(), picture.yorigin());
    sum += light(canvas, 0, canvas.pixel_height());
  }
  return sum;
}

TEST(Land, IsDarkerByNight) {
  constexpr double kMost = 0.97;  // of the day's light
  // The first group is the name without "_night", which is the name of the day's picture.
  const std::regex night("(.*(?:tiles|semisolid|decoracion|mushroom\\d|puente).*)_night");
  load_assets(kAssetFile);
  int seen = 0;
  for (const Entry& entry : all_entries()) {
    std::smatch name;
    if (!std::regex_match(entry.name, name, night)) continue;
    EXPECT_LT(light(sprite_named(entry.name)), kMost * light(sprite_named(name.str(1))))
        << entry.name;
    ++seen;
  }
  EXPECT_GT(seen, 100);
}

}  // namespace
}  // namespace art
