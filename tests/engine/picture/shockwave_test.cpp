/*
 * Numbers the pixels of a picture, draws it through draw_shockwave at several times, and checks
 * from the numbers that moved that the bending keeps to a ring whose radius, in picture heights,
 * follows the time.
 */
#include "engine/picture/shockwave.h"

#include <gtest/gtest.h>

#include <cmath>

namespace {

TEST(Shockwaves, BendThePictureInARingThatGrows) {
  constexpr int kWidth = 768, kHeight = 432, kX = 300, kY = 200;
  Canvas room(384, 216, 2), finished(kWidth, kHeight);
  // Each pixel holds its own index, which fits into the 24 colour bits, so a different number
  // means displacement.
  for (int i = 0; i < kWidth * kHeight; ++i) room.pixels()[i] = static_cast<std::uint32_t>(i);
  finished.blend = Blend::opaque;
  for (double time : {0.03, 0.3, 0.9, 1.8}) {
    draw_shockwave(room, finished, kX, kY, time);
    int bent = 0;
    for (int y = 0; y < kHeight; ++y) {
      for (int x = 0; x < kWidth; ++x) {
        if ((finished.pixels()[y * kWidth + x] & 0xffffff) ==
            static_cast<std::uint32_t>(y * kWidth + x))
          continue;
        ++bent;
        EXPECT_NEAR(std::hypot(x - kX, y - kY) / kHeight, time, 0.06);
      }
    }
    EXPECT_EQ(bent > 0, time < 1.5) << time;  // in the end it has left the picture
  }
}

}  // namespace
