#include <gtest/gtest.h>

#include "tests/engine/drawn.h"

namespace {

// Letters from the space on; the one at place i is drawn 1 + i % 3 pixels wide, with an edge.
class Fonts : public testing::Test {
 protected:
  static void SetUpTestSuite() {
    constexpr int kFrames = 224;
    std::string rows;
    for (int i = 0; i < kFrames; ++i)
      rows += i == 0       ? "....\n....\n"
              : i % 3 == 0 ? "Wh..\nh...\n"
              : i % 3 == 1 ? "WWh.\n....\n"
                           : "WWWh\n....\n";
    load({drawn("spr_trial_letters", {4, 2, 0, 0, kFrames, 1, 0, 0, 0, 3, 1}, rows),
          drawn("spr_trial_digits", {2, 1, 0, 0, 3, 1, 0, 0, 0, 1, 0}, "W.\nR.\nG.\n")});
  }
  Font letters = Font::latin(sprite_named("spr_trial_letters"));
  Font digits{sprite_named("spr_trial_digits"), U"01/", true};
};

TEST_F(Fonts, MeasureTheLongestLine) {
  EXPECT_EQ(letters.width(""), 0);
  EXPECT_EQ(letters.width(" "), 4);
  EXPECT_EQ(letters.width("#"), 0);
  EXPECT_EQ(letters.width("!"), 3);  // 33: two pixels and a gap
  EXPECT_EQ(letters.width("!#!!#"), 6);
  EXPECT_EQ(letters.width("\xc3\xb1"), 4);  // n with tilde, 241: one letter of two bytes
  EXPECT_EQ(letters.width("\xe2\x82\xac"), letters.width("?"));  // not in the font
  EXPECT_EQ(letters.width("\xc3"), letters.width("?"));          // cut off
  EXPECT_EQ(digits.width("10 1"), 8);
  EXPECT_EQ(Font().width("1"), 0);
}

TEST_F(Fonts, WriteLinesToEitherSide) {
  auto written = [this](std::string_view text, Align align, double x) {
    Canvas canvas(7, 2);
    canvas.text(digits, x, 0, text, kWhite, 1, align);
    return shown(canvas);
  };
  EXPECT_EQ(written("01#/", Align::left, 1), ".W.R...\n.G.....\n");
  EXPECT_EQ(written("01#/", Align::right, 6), "..W.R..\n....G..\n");
  EXPECT_EQ(written("01#/", Align::centre, 3), ".W.R...\n..G....\n");
  EXPECT_EQ(written("0?1", Align::left, 0), "W...R..\n.......\n");
}

TEST_F(Fonts, StayReadableOnAReducedImage) {
  Canvas canvas(14, 2, 0.5);
  canvas.text(digits, 0, 0, "01");
  EXPECT_EQ(shown(canvas), "W.R....\n");
}

}  // namespace
