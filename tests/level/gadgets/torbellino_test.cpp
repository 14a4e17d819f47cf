#include "level/gadgets/torbellino.h"

#include "core/words/sound_pickers.h"
#include "enemies/regular/gillig.h"
#include "enemies/walkers/pibbet.h"
#include "level/gadgets/onewaygate.h"
#include "tests/hero/field.h"

namespace {

class Whirlwinds : public Field {
 protected:
  static constexpr double kOn = kFloor - 16;
};

TEST_F(Whirlwinds, TurnAtWallsLedgesAndGatesWithTheirDraught) {
  auto& wall = put<Solid>(440, kOn);
  auto& wind = make<Torbellino>(472, kOn);
  run(10);
  EXPECT_EQ(wind.hspeed, -0.5);
  run(60);
  EXPECT_EQ(wind.hspeed, 0.5);
  EXPECT_NEAR(wind.bortice->x, wind.x, 0.51);
  remove(wall);

  auto& gate = make<Onewaygate_left>(wind.x + 40, kOn);
  for (int i = 0; i < 80 && wind.hspeed > 0; ++i) run(1);
  EXPECT_EQ(wind.hspeed, -0.5);
  EXPECT_FALSE(gate.rot);

  auto& shelf = put<Solid>(480, 200);
  shelf.xscale = 3;
  wind.x = 490;
  wind.y = 184;
  for (int i = 0; i < 300; ++i) {
    run(1);
    ASSERT_LT(wind.y, 200);
  }
  const Ref<Bortice> draught = wind.bortice;
  remove(wind);
  EXPECT_FALSE(draught);
}

TEST_F(Whirlwinds, LiftHimAndLetHimLeapOutAbove) {
  make<Torbellino>(480, kOn);
  run(20);
  double highest = kFloor, fastest = 0;
  for (int i = 0; i < 150; ++i) {
    hero().x = world.first(kind<Torbellino>)->x + 8;
    run(1);
    highest = std::min<double>(highest, hero().y);
    fastest = std::min<double>(fastest, hero().vspeed);
  }
  EXPECT_LT(highest, kOn - 84);
  EXPECT_GE(fastest, -3.3);
  for (int i = 0; i < 200 && !(hero().y > kOn - 110 && hero().vspeed > 0); ++i) {
    hero().x = world.first(kind<Torbellino>)->x + 8;
    run(1);
  }
  tap(global.saltar);
  EXPECT_LT(hero().vspeed, -4);
}

TEST_F(Whirlwinds, LiftWhatFalls) {
  make<Torbellino>(480, kOn);
  run(20);
  auto& walker = make<Pibbet>(484, kOn - 40);
  walker.alarm[Physicsparent::SETS_OFF] = 0;
  double highest = kOn;
  for (int i = 0; i < 90; ++i) {
    run(1);
    highest = std::min<double>(highest, walker.y);
  }
  EXPECT_LT(highest, kOn - 60);
}

TEST_F(Whirlwinds, LetAFishSwimBackToItsDepth) {
  start(PELK, SMALL, "underwater");
  make<Torbellino>(560, kOn);
  auto& fish = make<Gillig>(600, kOn - 40);
  double highest = kOn;
  for (int i = 0; i < 600; ++i) {
    run(1);
    highest = std::min<double>(highest, fish.y);
  }
  EXPECT_LT(highest, kOn - 60);
  EXPECT_NEAR(fish.y, kOn - 40, 1);
}

}  // namespace
