#include "level/land/lava_water.h"

#include "core/level/apply_theme.h"
#include "hero/deadpelto.h"
#include "level/gadgets/spring.h"
#include "level/gadgets/vine.h"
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

TEST_F(Liquids, LeaveWhatStandsOnAFloorThereWhenTheySink) {
  constexpr double kShelf = 300;
  for (KindId kind : kinds<Pswitch, Spring, Block_pow_hold, Pibbet_hold, Shell, Drovi_abandon>)
    for (bool poison : {false, true}) {
      start(PELK, SMALL, poison ? Theme("forest") : Theme("castle"), poison);
      remove(hero());
      put<Solid>(600, kShelf).xscale = 3;
      auto& surface = make<Lava_water>(0, kShelf + 60);
      surface.pos_y_limit = kShelf - 32;
      global.water_speed = 0.8;
      Instance& thing = *world.make(kind, 624, kShelf - 30);
      run(20);
      const double y = thing.y;
      run_until([&] { return surface.vspeed > 0; });
      run_until([&] { return surface.vspeed == 0; });
      EXPECT_NEAR(thing.y, y, 3) << kind_name(kind) << (poison ? " in poison" : " in lava");
      if (const auto* spring = dynamic_cast<Spring*>(&thing)) {
        EXPECT_EQ(spring->modo_lava, poison) << "poison does not let go";
      }
    }
}

TEST_F(Liquids, CatchWhoClimbsTooSlowly) {
  for (Style style : {ORVO, PELK}) {
    start(style, SMALL, "castle");
    for (double y = 40; y < kFloor; y += kCell) make<Vine>(kStart - 8, y);
    hold(global.arriba);
    run(20);
    make<Lava_water>(0, hero().y + 20);
    run(2);
    EXPECT_FALSE(exists<Pelto>()) << style;
    release(global.arriba);
  }
}

TEST_F(Liquids, LiftASauceBoatAlsoWhileItSleeps) {
  start(PELK, SMALL, "castle");
  global.instance_deactivate = true;
  auto& lava = make<Lava_water>(0, kLow + 12);
  lava.rest_at(kLow, kHigh);
  global.water_speed = 0.8;
  const Ref<> boat = *make_kind<Shell_ossel>(1500, kLow - 4);
  run(60);
  ASSERT_TRUE(boat.even_asleep()->asleep());
  EXPECT_NEAR(boat.even_asleep()->bottom(), lava.y, 2);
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
