#include "editor/decoracion.h"

#include "core/level/levelmanager.h"
#include "level/land/models.h"
#include "tests/hero/field.h"

namespace {

class Decoracion : public Field {};

TEST_F(Decoracion, TakeTheLookOfTheThemeWhileTheLevelIsEdited) {
  struct Case {
    Style style;
    Theme theme;
    bool night;
    const char* sprite;
    int frame;
  };
  const Case cases[] = {
      {ORVO, "ground", false, "spr_ORVO_decoracion_2", 0},
      {PELK, "castle", true, "spr_decoracion_2_night", 9},
      {TESK, "beach", false, "spr_TESK_decoracion_2", 11},
      {KAVRA, "snow", true, "spr_KAVRA_decoracion_2_night", 4},
      {KAVRA, "beach", true, "spr_KAVRA_decoracion_beach_night", 1},
  };
  level()->editor = true;
  auto& tuft = make<Decoracion_2>(160, 160);
  for (const Case& at : cases) {
    global.apariencia = at.style;
    global.bg_level = at.theme;
    global.modo_noche = at.night;
    run(1);
    EXPECT_STREQ(tuft.sprite->name(), at.sprite);
    EXPECT_EQ(tuft.frame, at.frame);
  }
  run(6);
  EXPECT_EQ(tuft.pop.scale, 1);
  tuft.build_for_play();
  EXPECT_STREQ(first<Modelbgo_dec>()->sprite->name(), "spr_KAVRA_decoracion_beach_night");
  EXPECT_EQ(first<Modelbgo_dec>()->frame, 1);
}

TEST_F(Decoracion, AboveTheRoomAreRemoved) {
  level()->editor = true;
  Ref<Decoracion_1> above = make<Decoracion_1>(160, -16), inside = make<Decoracion_1>(160, 0);
  run(1);
  EXPECT_FALSE(above);
  EXPECT_TRUE(inside);
}

}  // namespace
