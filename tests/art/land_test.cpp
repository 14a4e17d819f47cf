#include <gtest/gtest.h>

#include <string>

#include "art/picture.h"
#include "engine/outside/assets.h"
#include "engine/picture/canvas.h"
#include "level/land/ground_shapes.h"
#include "tests/asset_file.h"

namespace art {
namespace {

double light(const Canvas& canvas, int from, int to) {  // of these rows
  double sum = 0;
  for (int i = from * canvas.pixel_width(); i < to * canvas.pixel_width(); ++i) {
    const std::uint32_t pixel = canvas.pixels()[i];
    sum += 0.3 * (pixel >> 16 & 255) + 0.59 * (pixel >> 8 & 255) + 0.11 * (pixel & 255);
  }
  return sum / ((to - from) * canvas.pixel_width());
}

// One sees at once where to stand, in every style and theme, by day and by night.
TEST(Land, IsBrightestWhereOneStands) {
  constexpr int kOpenAbove = 13, kBrighter = 20;
  static_assert(shape_of_ground(kOpenAbove) == join::SIDES - join::UP);
  load_assets(kAssetFile);
  int seen = 0;
  for (const Entry& entry : all_entries()) {
    if (entry.name.find("tiles_") == std::string::npos) continue;
    const Sprite land = sprite_named(entry.name);
    Canvas cell(land.width(), land.height());
    cell.sprite(land, kOpenAbove, 0, 0);
    EXPECT_GT(light(cell, 1, 4), light(cell, 11, 16) + kBrighter) << entry.name;
    ++seen;
  }
  EXPECT_GT(seen, 48);
}

}  // namespace
}  // namespace art
