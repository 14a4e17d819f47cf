/*
 * Draws a room's picture into the finished one at several scales and densities and expects the
 * very same pixels, down to a yellow one in the last corner.
 */
#include "engine/picture/screen.h"

#include <gtest/gtest.h>

namespace {

TEST(Screens, ShowTheWholeRoomPictureAtAnyScale) {
  Screen window;
  for (int density : {2, 1}) {
    for (double scale : {2.0, 3.0, 5.0}) {
      window.set_density(density);
      window.set_scale(scale);
      Canvas& game = window.game_image();
      Canvas& finished = window.finished();
      EXPECT_EQ(game.pixel_width(), 384 * density);
      EXPECT_EQ(finished.width(), 384 * scale);
      game.clear(kGreen);
      game.rectangle({383, 215, 383, 215}, kYellow);
      finished.clear(kBlack);
      // The factor is units per pixel: at scale 3 and density 2 it is 1152 / 768 = 1.5.
      finished.image(game, 0, 0, finished.width() / game.pixel_width());
      EXPECT_TRUE(std::equal(game.pixels(), game.pixels() + 384 * 216 * density * density,
                             finished.pixels()));
    }
  }
}

}  // namespace
