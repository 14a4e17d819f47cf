#include "level/land/lava_water.h"

#include "core/level/apply_theme.h"
#include "hero/deadpelto.h"
#include "level/land/groundparent.h"
#include "tests/hero/field.h"

namespace {

class Liquids : public Field {
 protected:
  static constexpr double kLow = 300, kHigh = 284;
};

TEST_F(Liquids, ComeAndGoWithTheTheme) {
  for (std::string_view name : Theme::kNames) {
    global.bg_level = *Theme::named(name);
    apply_theme();
    EXPECT_EQ(exists<Lava_water>(), name == "castle" || name == "forest" || name == "beach");
  }
}

TEST_F(Liquids, RiseWaitAndSinkAgain) {
  start(PELK, SMALL, "castle");
  remove(hero());
  auto& lava = make<Lava_water>(0, kLow + 12);
  lava.rest_at(kLow, kHigh);
  global.water_speed = 0.5;
  run(20);
  EXPECT_LT(lava.vspeed, 0);
  run(20);
  EXPECT_NEAR(lava.y, kHigh + 12, 0.5);
  run(110);
  EXPECT_EQ(lava.vspeed, 0) << "waits";
  run(20);
  EXPECT_EQ(lava.vspeed, 0.5);
  run(40);
  EXPECT_NEAR(lava.y, kLow + 12, 0.5);
  make<Deadpelto>(0, 0);
  run(130);
  EXPECT_NEAR(lava.y, kLow + 12, 0.5) << "stands still for the rest of the attempt";
}

TEST_F(Liquids, DrainToTheGoalsGroundOnceHeHasWonUnlessTheyAreHarmless) {
  constexpr double kGround = 352;
  for (const auto& [theme, line] : {std::pair{"castle", kGround}, std::pair{"beach", kLow}}) {
    start(PELK, SMALL, *Theme::named(theme));
    remove(hero());
    make<Ground3>(1200, kGround).y = kGround;
    auto& liquid = make<Lava_water>(0, kLow + 12);
    liquid.rest_at(kLow, kLow);
    run(20);
    EXPECT_EQ(liquid.y, kLow + 12);
    make_kind<Player_goal_pelk>(kStart, kFloor - 32);
    run(100);
    EXPECT_NEAR(liquid.y, line + 12, 1) << theme;
  }
}

TEST_F(Liquids, StayWhereTheyAreWithoutASecondLine) {
  start(TESK, SMALL, "beach");
  auto& sea = make<Lava_water>(0, kLow);
  run(200);
  EXPECT_EQ(sea.y, kLow);
}

}  // namespace
