#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>
#include <cstring>

#include "art/backdrops/scenery.h"
#include "engine/outside/pak.h"
#include "engine/picture/picture_format.h"
#include "tests/asset_file.h"

namespace {

constexpr int kJump = 60;                                // of red, green and blue together
constexpr double kMostRows = 0.2;                        // things may end there, a sky may not
constexpr int kStep = 24, kPlain = 8, kLongestStep = 8;  // between two plain colours of a flat sky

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
    for (std::size_t i = all.width; i < all.colours.size(); ++i)
      change += difference(all.colours[i], all.colours[i - all.width]) / 3.0;
    EXPECT_LE(change / static_cast<double>(all.colours.size()), kMostChange) << record.name;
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

// Floors lie at any height: whoever stands on a low one still stands before the scenery, and not
// before a black band.
TEST(Backdrops, GrowNoDarkerBelow) {
  constexpr std::size_t kWhole = 432, kAbove = 320, kUsualFloor = 384;
  constexpr double kLeast = 0.8;  // of the light above
  Pak pak(kAssetFile);
  int seen = 0;
  for (const PakRecord& record : pak.records()) {
    if (record.kind != AssetKind::picture || !of_a_level(record.name)) continue;
    PictureHead head;
    std::memcpy(&head, record.head.data(), sizeof head);
    if (head.height != kWhole) continue;
    const Pixels all = pixels_of(record);
    auto light = [&](std::size_t from, std::size_t to) {
      const std::size_t row = all.colours.size() / kWhole;
      double sum = 0;
      for (std::size_t i = from * row; i < to * row; ++i) sum += difference(all.colours[i], 0);
      return sum / static_cast<double>((to - from) * row);
    };
    EXPECT_GE(light(kUsualFloor, kWhole), kLeast * light(kAbove, kUsualFloor)) << record.name;
    ++seen;
  }
  EXPECT_GT(seen, 30);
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
