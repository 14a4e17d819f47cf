#include "core/words/helpers.h"

#include "core/words/texts.h"
#include "editor/toast.h"
#include "tests/core/program/program.h"

namespace {

using testing::ElementsAre;

TEST(Helpers, PutTextsInShape) {
  EXPECT_EQ(string_add_zeros(7, 3), "007");
  EXPECT_EQ(string_add_zeros(1234, 3), "1234");

  EXPECT_THAT(string_split(',', "a,,b"), ElementsAre("a", "", "b"));
  EXPECT_THAT(string_split(',', "a,,b,", true), ElementsAre("a", "b"));
  EXPECT_THAT(string_split(',', "ab"), ElementsAre("ab"));

  EXPECT_EQ(addseparators("ABCD1234EFGH5678"), "ABCD-1234-EFGH-5678");
  EXPECT_EQ(addseparators("ABCD-1234-EFGH-5678"), "ABCD-1234-EFGH-5678");
  EXPECT_EQ(addseparators("ABCD1234"), "ABCD-1234");
  EXPECT_EQ(addseparators("ABCD"), "ABCD");
  EXPECT_EQ(addseparators(""), "");
}

TEST(Helpers, LeaveNoControlLettersInATextFromOutside) {
  EXPECT_EQ(without_controls("a\x01\n\x7f"
                             "b"),
            "ab");
  EXPECT_EQ(without_controls("\xc3\x91"
                             "a\xc2\x85\xc2\xbf"),
            "\xc3\x91"
            "a\xc2\xbf");
}

struct HelpersInARoom : Program {
  void SetUp() override {
    Program::SetUp();
    world.enter(rm_logo);
    run(60);
  }
};

TEST_F(HelpersInARoom, CutLongNamesByLetters) {
  EXPECT_EQ(add3points("Ñandú.trv", 200, 2), "Ñandú");
  EXPECT_EQ(add3points("Ñandú.trv", 5, 2), "Ña...");
  EXPECT_EQ(add3points("x", 200, 2), "");
  EXPECT_EQ(fitted("Nivel #3", 200), "Nivel  3") << "on one line";
}

TEST_F(HelpersInARoom, CountThingsNearTheViewAsSeen) {
  Instance& thing = make<Toast>(0, 0);
  struct Case {
    double x, y;
    bool outside;
  };
  for (const Case& one :
       {Case{-32, 0, false}, {-33, 0, true}, {416, 248, false}, {417, 0, true}, {0, 249, true}}) {
    thing.x = one.x;
    thing.y = one.y;
    EXPECT_EQ(outside_view(thing), one.outside) << one.x << ", " << one.y;
  }
}

TEST_F(HelpersInARoom, ShowOneMessageAtATime) {
  toast(kToastDone, "Se han guardado los cambios");
  run(5);
  toast(kToastError, "No");
  EXPECT_EQ(count<Toast>(), 1);
  EXPECT_EQ(first<Toast>()->xx + first<Toast>()->ancho, 384 - 16);
  run(9);
  EXPECT_EQ(first<Toast>()->anim, 36);
  run(80 + 7);
  EXPECT_TRUE(exists<Toast>());
  run();
  EXPECT_FALSE(exists<Toast>());
}

TEST_F(HelpersInARoom, BreakTheConditionOfStayingUnhurt) {
  global.condiciones = global.condiciones_clear = true;
  global.condiciones_count = 1;
  lose_condition();
  EXPECT_TRUE(global.condiciones_clear) << "another condition";
  global.condiciones_count = 0;
  lose_condition();
  EXPECT_FALSE(global.condiciones_clear);
}

TEST_F(HelpersInARoom, TileARectangleOnItsGrid) {
  constexpr Sprite kTile = spr<"spr_toast_icons">;  // 18 x 18
  Canvas tiled(60, 60), whole(60, 60);
  tiled.clear();
  whole.clear();
  draw_sprite_tiled_area_ext(tiled, kTile, 0, 5, 5, {10, 10, 45, 45});
  for (int y : {5, 23, 41})
    for (int x : {5, 23, 41}) whole.sprite(kTile, 0, x, y);
  int painted = 0;
  for (int y = 0; y < 60; ++y)
    for (int x = 0; x < 60; ++x) {
      bool inside = x >= 10 && x <= 45 && y >= 10 && y <= 45;
      std::uint32_t pixel = tiled.pixels()[y * 60 + x];
      ASSERT_EQ(pixel, inside ? whole.pixels()[y * 60 + x] : 0) << x << ", " << y;
      painted += pixel != 0;
    }
  EXPECT_GT(painted, 500);
}

}  // namespace
