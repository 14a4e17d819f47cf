#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <map>

#include "art/backdrops/scenery.h"
#include "engine/outside/pak.h"
#include "engine/picture/picture_format.h"
#include "tests/asset_file.h"

namespace {

constexpr int kJump = 60;                                // of red, green and blue together
constexpr double kMostRows = 0.2;                        // things may end there, a sky may not
constexpr int kStep = 24, kPlain = 8, kLongestStep = 8;  // between two plain colours of a flat sky

// Where a backdrop is measured as a whole, every fourth pixel tells as much as all.
constexpr std::size_t kEvery = 4;

int difference(std::uint32_t a, std::uint32_t b) {
  int sum = 0;
  for (int shift : {0, 8, 16}) sum += std::abs(int(a >> shift & 255) - int(b >> shift & 255));
  return sum;
}

struct Pixels {
  std::size_t width;
  std::vector<std::uint32_t> colours;
};
Pixels pixels_of(const PakRecord& record) {
  PictureHead head;
  std::memcpy(&head, record.head.data(), sizeof head);
  const auto width = static_cast<std::size_t>(head.width * head.density),
             height = static_cast<std::size_t>(head.height * head.density);
  Pixels all{width, std::vector<std::uint32_t>(width * height)};
  const Bytes body = record.unpack();
  EXPECT_GE(body.size(), all.colours.size() * 4) << record.name;
  std::memcpy(all.colours.data(), body.data(), std::min(body.size(), all.colours.size() * 4));
  return all;
}

bool is_flat(std::string_view name) {
  return name.starts_with("bg_ORVO_") || name.starts_with("bg_TESK_");
}

bool of_a_level(std::string_view name) {
  for (std::string_view start : {"bg_ORVO_", "bg_TESK_", "bg_PELK_", "bg_KAVRA_"})
    if (name.starts_with(start)) return true;
  return false;
}

// A view that climbs shows each row where the next one was: the sky must not flicker.
TEST(Backdrops, StayCalmWhileTheViewClimbs) {
  constexpr double kMostChange = 5;  // of 255, from frame to frame
  Pak pak(kAssetFile);
  for (const PakRecord& record : pak.records()) {
    if (record.kind != AssetKind::picture || !of_a_level(record.name)) continue;
    const Pixels all = pixels_of(record);
    double change = 0;
    for (std::size_t i = all.width; i < all.colours.size(); i += kEvery)
      change += difference(all.colours[i], all.colours[i - all.width]) / 3.0;
    EXPECT_LE(change * kEvery / static_cast<double>(all.colours.size()), kMostChange)
        << record.name;
  }
}

TEST(Backdrops, RepeatWithoutASeam) {
  Pak pak(kAssetFile);
  int seen = 0;
  for (const PakRecord& record : pak.records()) {
    if (record.kind != AssetKind::picture || !of_a_level(record.name)) continue;
    const Pixels all = pixels_of(record);
    const std::size_t width = all.width, height = all.colours.size() / width;
    int jumps = 0, step = 0, longest = 0;
    for (std::size_t y = 0; y < height; ++y) {
      const std::uint32_t* row = &all.colours[y * width];
      const int jump = difference(row[0], row[width - 1]);
      const bool plain = difference(row[0], row[1]) < kPlain &&
                         difference(row[width - 1], row[width - 2]) < kPlain;
      jumps += jump > kJump;
      step = plain && jump > kStep ? step + 1 : 0;
      longest = std::max(longest, step);
    }
    if (is_flat(record.name)) {
      EXPECT_LE(longest, kLongestStep) << record.name;
    }
    EXPECT_LE(jumps, static_cast<double>(height) * kMostRows) << record.name;
    ++seen;
  }
  EXPECT_GT(seen, 40);
}

struct Light {
  double all = 0;
  double above = 0, below = 0;  // the usual floor, if it is as high as a view can climb
};
std::map<std::string, Light> measure_light() {
  constexpr std::size_t kWhole = 432, kAbove = 320, kUsualFloor = 384;
  std::map<std::string, Light> all;
  Pak pak(kAssetFile);
  for (const PakRecord& record : pak.records()) {
    if (record.kind != AssetKind::picture || !of_a_level(record.name)) continue;
    const Pixels pixels = pixels_of(record);
    const std::size_t height = pixels.colours.size() / pixels.width;
    auto light = [&](std::size_t from, std::size_t to) {
      double sum = 0;
      for (std::size_t i = from * pixels.width; i < to * pixels.width; i += kEvery)
        sum += difference(pixels.colours[i], 0);
      return sum * kEvery / static_cast<double>((to - from) * pixels.width);
    };
    Light& one = all[std::string(record.name)];
    one.all = light(0, height);
    PictureHead head;
    std::memcpy(&head, record.head.data(), sizeof head);
    if (head.height != kWhole) continue;
    const std::size_t density = height / kWhole;
    one.above = light(kAbove * density, kUsualFloor * density);
    one.below = light(kUsualFloor * density, height);
  }
  return all;
}
const std::map<std::string, Light>& lights() {
  static const std::map<std::string, Light> all = measure_light();
  return all;
}

// Floors lie at any height: whoever stands on a low one still stands before the scenery, and not
// before a black band.
TEST(Backdrops, GrowNoDarkerBelow) {
  constexpr double kLeast = 0.8;  // of the light above
  int seen = 0;
  for (const auto& [name, light] : lights()) {
    EXPECT_GE(light.below, kLeast * light.above) << name;
    seen += light.above > 0;
  }
  EXPECT_GT(seen, 30);
}

TEST(Backdrops, AreDarkerByNight) {
  constexpr double kMost = 0.97;  // of the day's light
  constexpr std::string_view kNight = "_night", kSnowInFront = "bg_KAVRA_snow_night_2";
  int seen = 0;
  for (const auto& [name, light] : lights()) {
    const std::size_t at = name.find(kNight);
    if (at == name.npos || name == kSnowInFront) continue;
    const auto day = lights().find(std::string(name).erase(at, kNight.size()));
    if (day == lights().end()) continue;
    EXPECT_LE(light.all, kMost * day->second.all) << name;
    ++seen;
  }
  EXPECT_GT(seen, 40);
}

// Screens are painted with the same tools.
TEST(Backdrops, LeaveTheirWidthToNoOtherPicture) {
  const art::Entry& intro = *art::entry_named("bg_intro");
  art::draw_backdrop(art::kWideBackdrop);
  const std::uint64_t after_a_wide_one = art::recipe_of(intro);
  art::draw_backdrop(art::kBackdropWidth);
  EXPECT_EQ(after_a_wide_one, art::recipe_of(intro));
}

}  // namespace
