/*
 * Checks how the picture is placed in windows of several shapes: centred, as large as fits, in the
 * proportions of the view. Two opposite corners must then lead to the corners of the view, both
 * from window pixels and from a finger's fractions of the window.
 */
#include "engine/outside/picture_place.h"

#include <gtest/gtest.h>

namespace {

// With bars above and below, at both sides, and without any.
TEST(PicturePlace, LeadsWhatPointsAtThePicturesCornersToTheViews) {
  constexpr double kPixel = 1;
  struct {
    int width, height;
  } const windows[] = {{1920, 1080}, {1280, 800},  {1024, 768},
                       {768, 1366},  {2560, 1080}, {801, 333}};
  for (const auto& [width, height] : windows) {
    SCOPED_TRACE(testing::Message() << width << " x " << height);
    const PicturePlace place(width, height);
    const int right = place.left + place.width, bottom = place.top + place.height;
    // Whole pixels cannot always be halved: a 16:9 picture in 801 x 333 is 592 wide, and the 209
    // left over split into 104 and 105.
    EXPECT_NEAR(place.left, width - right, kPixel);
    EXPECT_NEAR(place.top, height - bottom, kPixel);
    EXPECT_LE(std::min(place.left, place.top), kPixel) << "it could be larger";
    EXPECT_NEAR(1.0 * place.width * World::kViewHeight / World::kViewWidth, place.height, kPixel);

    struct {
      int x, y, view_x, view_y;
    } const corners[] = {{place.left, place.top, 0, 0},
                         {right, bottom, World::kViewWidth, World::kViewHeight}};
    for (const auto& [x, y, view_x, view_y] : corners)
      for (const auto& at :
           {place.to_view(x, y), place.finger_to_view(1.0 * x / width, 1.0 * y / height)}) {
        EXPECT_NEAR(at.x, view_x, 1e-6);
        EXPECT_NEAR(at.y, view_y, 1e-6);
      }
  }
}

}  // namespace
