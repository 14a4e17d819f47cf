#include "enemies/walkers/spiny.h"

#include "core/remains/enemy_dead.h"
#include "core/remains/wings_dead.h"
#include "enemies/walkers/hubbet_ceiling.h"
#include "enemies/walkers/hubbetbeetle.h"
#include "enemies/walkers/shell_held.h"
#include "hazards/espina.h"
#include "level/land/lava_water.h"
#include "mounts/carried/shell.h"
#include "tests/stage.h"

namespace {

constexpr double kX = 200, kOnFloor = Stage::kFloor - 16;
constexpr double kCeiling = 256;  // its lower edge

// Six cells of ceiling with somebody under their middle.
template <class T>
T& hang(Stage& stage, double x = kX, bool big = false) {
  stage.wall(x - 48, kCeiling - 16, 6, 1);
  T& walker = stage.place<T>(x, kCeiling + (big ? 16 : 0));
  walker.inup = 1;
  return walker;
}

TEST(Spinies, ShootSpinesInTurns) {
  Stage stage;
  stage.play();
  auto& spiny = stage.place<Spiny>(300, 200);
  spiny.wings = true;
  stage.run(186);
  EXPECT_FALSE(exists<Espina>());
  stage.run(1);
  EXPECT_EQ(count<Espina>(), 4);
  const auto is_diagonal = [] {
    bool diagonal = true;
    each<Espina>([&](Espina& one) { diagonal &= one.hspeed != 0 && one.vspeed != 0; });
    return diagonal;
  };
  EXPECT_FALSE(is_diagonal());
  each<Espina>([](Espina& one) { remove(one); });
  stage.run(216);
  EXPECT_EQ(count<Espina>(), 4);
  EXPECT_TRUE(is_diagonal());
  EXPECT_EQ(spiny.y, 200);
}

TEST(Spinies, CurlUpInWaterAndUncurlOutOfIt) {
  Stage stage(TESK, "beach");
  stage.play();
  Ref<Spiny> spiny = stage.place<Spiny>(kX, kOnFloor);
  spiny->wings = true;
  spiny->direct = 1;
  stage.run(2);
  auto& water = stage.place<Lava_water>(0, kOnFloor - 40);
  stage.run(1);
  EXPECT_FALSE(spiny);
  EXPECT_TRUE(exists<Wings_dead>());
  stage.run(200);
  auto* ball = first<Spiny_ball>();
  ASSERT_NE(ball, nullptr);
  EXPECT_NEAR(ball->y, kOnFloor, 3);
  remove(water);
  stage.run(1);
  ASSERT_TRUE(exists<Spiny>());
  EXPECT_FALSE(first<Spiny>()->wings);
  EXPECT_EQ(first<Spiny>()->direct, 1);
}

TEST(Spinies, WithoutWingsLeaveTheWallThatTheyFlewThrough) {
  Stage stage(PELK, "underwater");
  stage.wall(200, 300, 2, 3);
  auto& spiny = stage.place<Spiny>(216, 316);
  spiny.wings = true;
  stage.run(60);
  const auto* ball = first<Spiny_ball>();
  ASSERT_NE(ball, nullptr);
  EXPECT_FALSE(ball->meeting<Solid>(0, 0));
}

TEST(Ceiling_walkers, TurnWhereTheirCeilingEndsAndDieWithoutOne) {
  const auto crawls = [](auto& walker, Stage& stage) {
    const double y = walker.y;
    double left = walker.x, right = walker.x;
    for (int i = 0; i < 400; ++i) {
      stage.run(1);
      ASSERT_EQ(walker.y, y);
      left = std::min<double>(left, walker.x);
      right = std::max<double>(right, walker.x);
    }
    EXPECT_GT(right - left, 50);
    EXPECT_LT(right - left, 96);
    each<Solid>([](Solid& solid) {
      if (solid.y < kCeiling) remove(solid);
    });
    stage.run(1);
    EXPECT_TRUE(exists<Enemy_dead>());
  };
  Stage stage;
  crawls(hang<Spiny>(stage), stage);
  Stage second;
  crawls(hang<Hubbetbeetle_b>(second, kX, true), second);
}

// He passes below: the shell drops, lands and slides after him.
TEST(Ceiling_walkers, DropOnWhoPassesBelow) {
  for (bool tough : {false, true}) {
    SCOPED_TRACE(tough);
    Stage stage;
    Hero& hero = stage.play(kX - 32);
    if (tough)
      hang<Hubbetbeetle>(stage).hspeed = 0.01;
    else
      hang<Spiny>(stage).hspeed = 0.01;
    stage.run(1);
    EXPECT_FALSE(exists<Hubbet_ceiling>());
    hero.x = kX - 28;
    stage.run(2);
    auto* shell = first<Hubbet_ceiling>();
    ASSERT_NE(shell, nullptr);
    EXPECT_EQ(shell->hardness, tough ? INVULNERABLE : HARD);
    hero.x = kX - 100;
    for (int i = 0; i < 100 && exists<Hubbet_ceiling>(); ++i) stage.run(1);
    auto* sliding = first<Shell_held>();
    ASSERT_NE(sliding, nullptr);
    EXPECT_EQ(sliding->hspeed, -2.5);
    EXPECT_TRUE(sliding->flip);
  }
}

TEST(Ceiling_walkers, WakeFromTheShellTheyLeave) {
  Stage stage(KAVRA);
  stage.play();
  auto& spiny = stage.place<Spiny>(kX, kOnFloor);
  auto& hitter = stage.place<Spiny>(kX, kOnFloor);
  spiny.flipped(hitter);
  remove(hitter);
  auto* shell = first<Shell>();
  ASSERT_NE(shell, nullptr);
  EXPECT_EQ(shell->vspeed, -3);
  EXPECT_EQ(shell->hspeed, 0.5) << "struck right in its middle";
  stage.run(638);
  EXPECT_FALSE(exists<Spiny>());
  stage.run(3);
  EXPECT_TRUE(exists<Spiny>());
}

}  // namespace
