/*
 * Builds small figures out of shapes, renders them in the four styles and checks what must hold
 * whichever style draws them: the outline, the place of eyes and feet, the shadow, joined sides
 * and opacity. Two further tests need no rendered image: one counts the pixels a frame cuts off,
 * the other checks that the recipe number changes with the figure. The figures are small enough
 * that the expected values can be worked out by hand from their coordinates.
 */
#include "art/picture.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <vector>

#include "art/bodies.h"
#include "art/field.h"

namespace art {
namespace {

constexpr int kSize = 32;

Figure trial() {
  Figure f;
  f.limb(kLeaf, 8, 9, 4, 3, 1.2, 0.8).ellipse(kBulb, 15, 17, 10, 7, 15).ring(kGold, 22, 9, 6, 6, 2);
  return f.dot(kWhite, 4, 12, 14, 2, 3);
}

TEST(Renderers, GiveAFigureTheSameOutlineInEveryStyle) {
  // The first three images have one pixel to a point, Kavra's has two each way, which is why it is
  // compared in blocks of four below.
  Image orvo = render(trial(), ORVO, kSize, kSize), tesk = render(trial(), TESK, kSize, kSize);
  Image pelk = render(trial(), PELK, kSize, kSize), kavra = render(trial(), KAVRA, kSize, kSize);
  ASSERT_EQ(kavra.width, 2 * kSize);
  int drawn = 0;
  for (int y = 0; y < kSize; ++y) {
    for (int x = 0; x < kSize; ++x) {
      bool solid = orvo.at(x, y) >> 24 != 0;
      drawn += solid;
      EXPECT_EQ(tesk.at(x, y) >> 24 != 0, solid) << x << ' ' << y;
      EXPECT_EQ(pelk.at(x, y) >> 24 != 0, solid) << x << ' ' << y;
      int soft = 0;
      // Point (3, 5) covers the pixels (6, 10), (7, 10), (6, 11) and (7, 11). One solid pixel is
      // enough, since the finer edge may fill only part of a block; where the others are empty,
      // nothing is asked of it.
      for (int i = 0; i < 4; ++i) soft += kavra.at(2 * x + i % 2, 2 * y + i / 2) >> 24 != 0;
      EXPECT_GE(soft, solid ? 1 : 0) << x << ' ' << y;
    }
  }
  EXPECT_GT(drawn, 200);
}

// Eyes that came apart would look past each other, and feet would leave the ground.
TEST(Bodies, KeepTheirFaceAndStandWhereTheyStood) {
  constexpr Point kFeet{16, 30};
  Figure f;
  // The order matters, as shapes are found by number below: 0 is the body, 1 the first eye, 2 its
  // dark dot, 3 the second eye. The body ends at 18 + 12 = 30, level with the feet.
  f.ellipse(kBulb, 16, 18, 10, 12).dot(kWhite, 4, 18, 9, 2, 3).dot(kDark, 0, 19, 10, 1, 2);
  f.dot(kWhite, 4, 23, 9, 2, 3);
  auto reach = [](const Figure& figure, std::size_t shape) {
    return Field(figure.shapes()[shape]).extent(0);
  };
  for (Style style : {TESK, PELK}) {
    const Figure built = built_by(style, f, kFeet);
    const Extent body = reach(built, 0), eye = reach(built, 1);
    EXPECT_NEAR(body.bottom, kFeet.y, 0.01) << style;
    // The body starts 20 wide and 24 high. Comparing with == works both ways: Tesk must make it
    // narrower and must not make it lower, and Pelk the reverse.
    EXPECT_EQ(body.right - body.left < 19, style == TESK);
    EXPECT_EQ(body.bottom - body.top < 23, style == PELK);
    for (std::size_t dot : {2u, 3u}) {
      // The eyes may move with the body, but only together: the distances to the first eye must
      // stay exactly as they were drawn.
      EXPECT_EQ(reach(built, dot).left - eye.left, reach(f, dot).left - reach(f, 1).left) << style;
      EXPECT_EQ(reach(built, dot).top - eye.top, reach(f, dot).top - reach(f, 1).top) << style;
    }
    EXPECT_LE(reach(built, 3).right, body.right) << style;
  }
}

// The game mirrors who turns: what he throws must not change sides.
TEST(Renderers, ThrowShadowsStraightDown) {
  Figure f;
  // Lies evenly about row 14, with rows 6 to 13 above and 14 to 21 below, and evenly about the
  // middle column. So whatever tips the count downwards, or breaks the mirror image, is the
  // shadow.
  f.ellipse(kBulb, kSize / 2.0, 14, 10, 8);
  for (Style style : {ORVO, TESK}) {
    const Image image = render(f, style, kSize, kSize, Role::enemy);
    int below = 0, above = 0;
    for (int y = 0; y < kSize; ++y)
      for (int x = 0; x < kSize; ++x) {
        const bool solid = image.at(x, y) >> 24 != 0;
        EXPECT_EQ(solid, image.at(kSize - 1 - x, y) >> 24 != 0) << style << ' ' << x << ' ' << y;
        (y < 14 ? above : below) += solid;
      }
    EXPECT_GT(below, above) << style;
  }
}

TEST(Renderers, JoinTheSidesOfABackground) {
  auto hills = [](double shift) {
    Figure f;
    f.fill(kSky, kSize, kSize).fade(0, 1);
    // One hill reaches over the left side and the other over the right, so both must come in again
    // opposite.
    f.ellipse(kFarHill, 5, 30, 14, 12).ellipse(kHill, 24, 32, 13, 9);
    return f.move(shift, 0).join_sides();
  };
  constexpr int kShift = 11;
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Image at_rest = render(hills(0), style, kSize, kSize);
    Image moved = render(hills(kShift), style, kSize, kSize);
    // The shift is given in points and compared in pixels: with two pixels to a point, 11 becomes
    // 22 of 64.
    int shift = kShift * density(style), wrong = 0;
    for (int y = 0; y < moved.height; ++y)
      for (int x = 0; x < moved.width; ++x)
        wrong += moved.at((x + shift) % moved.width, y) != at_rest.at(x, y);
    EXPECT_EQ(wrong, 0) << "style " << style;
  }
}

TEST(Renderers, LetWhatLiesBelowShineThroughAsMuchAsEachPointSays) {
  Figure f;
  f.fill(kDark, kSize, kSize).tone(0);
  f.fill(kWhite, kSize, kSize).tone(1).opacity([](double x, double) { return x / kSize; });
  // Covers only the upper half. At mid-width the first veil gives about 136, and half of the way
  // from there to 255 is about 196; samples at 0.7 of the height meet the first veil alone.
  f.fill(kWhite, kSize, kSize / 2).tone(1).opacity(0.5);
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Image image = render(f, style, kSize, kSize);
    auto bright = [&](double x, double y) {
      return static_cast<int>(
          image.at(static_cast<int>(x * image.width), static_cast<int>(y * image.height)) & 255);
    };
    EXPECT_LT(bright(0, 0.7), 45) << style;
    EXPECT_GT(bright(0.99, 0.7), 230) << style;
    EXPECT_NEAR(bright(0.5, 0.7), 136, 20) << style;
    EXPECT_NEAR(bright(0.5, 0.3), 196, 20) << style;  // both veils count
  }
}

TEST(Frames, TellWhatTheyCutOff) {
  auto lost = [](const Figure& figure) { return lost_pixels(figure, kSize, kSize); };
  const Figure inside = Figure().box(kLeaf, 1, 1, kSize - 2, kSize - 2);
  // Reaches from 28 to 35 in a frame of 32, so 3 columns of 5 rows are lost, 15 pixels. Mirroring
  // and turning about the middle only change the side on which that happens.
  const Figure across = Figure().box(kLeaf, kSize - 4, 10, 7, 5, 0);  // by 3 px
  EXPECT_EQ(lost(inside), 0);
  EXPECT_EQ(lost(Figure().box(kLeaf, 0, 0, kSize, kSize, 0)), 0);  // only its outline
  EXPECT_EQ(lost(across), 15);
  EXPECT_EQ(lost(Figure(across).mirror(kSize / 2.0)), 15);
  EXPECT_EQ(lost(Figure(across).turn(90, kSize / 2.0, kSize / 2.0)), 15);
  EXPECT_EQ(lost(Figure(across).turn(270, kSize / 2.0, kSize / 2.0)), 15);
  // The cut takes away everything from row 12 down beyond the frame, which leaves rows 10 and 11:
  // 2 * 3 = 6.
  EXPECT_EQ(lost(Figure(across).box(kLeaf, kSize, 12, 9, 20, 0).cut()), 6);  // the rest is no more
  EXPECT_EQ(lost(Figure(across).opacity(0.2)), 0);
  EXPECT_EQ(lost(Figure(across).runs_on()), 0);
  EXPECT_EQ(lost(Figure(across).join_sides()), 0);
}

TEST(Recipe, ChangesWithAllThatShows) {
  auto recipe = [](Figure figure, Frame frame = {.width = kSize, .height = kSize}) {
    return recipe_of(in_style(PELK, "spr_trial", frame, [=](Style, int) { return figure; })[0]);
  };
  std::uint64_t before = recipe(trial());
  // Two figures built apart must give the same number, so nothing that differs between two equal
  // builds may enter it.
  EXPECT_EQ(recipe(trial()), before);
  // Each differs from the trial figure in one respect. The two textures differ only in the values
  // their functions return, so it is not enough for the recipe to note that there is a texture.
  const Figure changed[] = {trial().move(0.5, 0),
                            trial().recolour(kGold, kIron),
                            trial().dot(kDark, 0, 1, 1),
                            trial().join_sides(),
                            trial().opacity(0.5),
                            trial().opacity([](double x, double) { return x / kSize; }),
                            trial().ghostly(0.5),
                            trial().texture([](double x, double) { return x / kSize; }),
                            trial().texture([](double x, double) { return 1 - x / kSize; })};
  std::vector<std::uint64_t> seen{before,
                                  recipe(trial(), {.width = kSize, .height = kSize, .xorigin = 1})};
  for (const Figure& figure : changed) seen.push_back(recipe(figure));
  std::sort(seen.begin(), seen.end());
  // Sorting brings equal numbers together, and std::unique returns the end only if no two were
  // equal.
  EXPECT_EQ(std::unique(seen.begin(), seen.end()), seen.end());
}

}  // namespace
}  // namespace art
