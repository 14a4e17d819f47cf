#include "hazards/granth.h"

#include "core/words/frame_names.h"
#include "core/words/sound_pickers.h"
#include "enemies/walkers/pibbet.h"
#include "items/blocks/block.h"
#include "items/blocks/flipblock.h"
#include "level/gadgets/clouds.h"
#include "tests/hero/field.h"

namespace {

class Plumb_bobs : public Field {
 protected:
  static constexpr double kY = kFloor - 112;  // of its middle
  using enum frames::GranthMood;

  Granth& bob(double x, int way = Granth::FALLS, double y = kY) {
    auto& made = make<Granth>(x, y);
    made.direct_t = way;
    run(2);
    return made;
  }
};

TEST_F(Plumb_bobs, WatchHimComeThenSlamDownAndReturn) {
  for (Style style : {ORVO, KAVRA}) {
    start(style);
    auto& above = bob(kStart + 60);  // its side is 46 px from him
    EXPECT_EQ(above.frame, WATCHES);
    EXPECT_EQ(above.y, kY);
    above.x -= 14;  // exactly at the edge of where it strikes
    run(2);
    EXPECT_EQ(above.y, kY);
    above.x -= 2;
    run(10);
    EXPECT_EQ(above.frame, ATTACKS);
    EXPECT_GT(above.vspeed, 0);
    run(40);
    EXPECT_NEAR(above.bottom(), kFloor, 1) << "in the ground it struck";
    EXPECT_EQ(above.vspeed, 0);
    hero().x = 40;
    run(240);
    EXPECT_EQ(above.y, kY);
    EXPECT_EQ(above.frame, CALM);
  }
}

TEST_F(Plumb_bobs, HopFromTheGroundFirst) {
  auto& lying = bob(kStart + 100, Granth::FALLS, kFloor - 16);
  hero().x = lying.x + 40;
  run(3);
  EXPECT_LT(lying.vspeed, 0);
  run(40);
  EXPECT_TRUE(sound_granth().playing());
}

TEST_F(Plumb_bobs, BreakBricksAndOnlyBumpOtherBlocks) {
  Ref<Flipblock> brick = make<Flipblock>(kStart + 40, kFloor - 16);
  make<Block>(kStart - 60, kFloor - 16).ready = true;  // used
  auto& beside = make<Block>(kStart - 44, kFloor - 16);
  bob(kStart + 44);
  bob(kStart - 44);
  run(45);
  EXPECT_FALSE(brick);
  EXPECT_TRUE(beside.ready) << "bumped";
}

TEST_F(Plumb_bobs, KillWhomTheyComeDownOnAndFallOn) {
  Ref<Pibbet> walker = make<Pibbet>(kStart + 44, kFloor - 16);
  walker->alarm[Physicsparent::SETS_OFF] = 0;
  auto& falling = bob(kStart + 44);
  run(45);
  EXPECT_FALSE(walker);
  EXPECT_NEAR(falling.bottom(), kFloor, 1);
}

TEST_F(Plumb_bobs, SlideAtHimAndBackFromAWall) {
  auto& sliding = bob(kStart + 100, Granth::SLIDES_LEFT, kFloor - 16);
  EXPECT_EQ(sliding.frame, ATTACKS);
  put<Solid>(kStart + 40, kFloor - 16);
  put<Solid>(kStart + 40, kFloor - 32);
  hero().x = kStart - 100;
  run(60);
  EXPECT_EQ(sliding.left(), kStart + 56);
  EXPECT_EQ(sliding.hspeed, 0);
  run(150);
  EXPECT_EQ(sliding.x, kStart + 100);
}

TEST_F(Plumb_bobs, ACloudStopsOneAndIsGone) {
  auto& cloud = make<Nube>(kStart, kFloor - 64);
  auto& falling = bob(kStart + 8);
  Ref<Nube> left = cloud;
  run(25);
  EXPECT_FALSE(left);
  EXPECT_LT(falling.y, kFloor - 48);
  EXPECT_EQ(falling.vspeed, 0);
}

TEST_F(Plumb_bobs, StayUnderWhatWasPutInTheirPlace) {
  auto& blocked = bob(kStart + 20);
  run(50);
  hero().x = 40;
  put<Solid>(blocked.x - 8, kY + 8);
  run(240);
  EXPECT_EQ(blocked.top(), kY + 8 + 15 + 2);
  EXPECT_EQ(blocked.vspeed, 0);
}

TEST_F(Plumb_bobs, StayWhereAFloorHasLiftedThem) {
  auto& lying = bob(kStart + 100, Granth::FALLS, kFloor - 16);
  hero().x = lying.x + 40;
  run(30);  // it has struck
  hero().x = 40;
  put<Solidtop>(lying.x - 8, kFloor - 48);
  lying.y -= 48;
  run(200);
  EXPECT_NEAR(lying.bottom(), kFloor - 48, 2);
}

}  // namespace
