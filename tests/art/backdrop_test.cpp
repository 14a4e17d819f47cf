#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>
#include <cstring>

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

bool is_flat(std::string_view name) {
  return name.starts_with("bg_ORVO_") || name.starts_with("bg_TESK_");
}

bool of_a_level(std::string_view name) {
  for (std::string_view start : {"bg_ORVO_", "bg_TESK_", "bg_PELK_", "bg_KAVRA_"})
    if (name.starts_with(start)) return true;
  return false;
}

TEST(Backdrops, RepeatWithoutASeam) {
  Pak pak(kAssetFile);
  int seen = 0;
  for (const PakRecord& record : pak.records()) {
    if (record.kind != AssetKind::picture || !of_a_level(record.name)) continue;
    PictureHead head;
    std::memcpy(&head, record.head.data(), sizeof head);
    const int width = head.width * head.density, height = head.height * head.density;
    std::vector<std::uint32_t> pixels(static_cast<std::size_t>(width * height));
    const Bytes body = record.unpack();
    ASSERT_GE(body.size(), pixels.size() * 4) << record.name;
    std::memcpy(pixels.data(), body.data(), pixels.size() * 4);
    int jumps = 0, step = 0, longest = 0;
    for (int y = 0; y < height; ++y) {
      const std::uint32_t* row = &pixels[static_cast<std::size_t>(y * width)];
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
    EXPECT_LE(jumps, height * kMostRows) << record.name;
    ++seen;
  }
  EXPECT_GT(seen, 40);
}

}  // namespace
