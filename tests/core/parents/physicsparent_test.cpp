#include <gmock/gmock.h>

#include "core/parents/physicssolid.h"
#include "core/parents/platform_parent.h"
#include "core/remains/enemy_dead.h"
#include "editor/placeable.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/tumbrek.h"
#include "items/blocks/block.h"
#include "items/pickups/mushroom.h"
#include "level/land/lava_water.h"
#include "tests/stage.h"
#include "tests/whole/encounters.h"

// Pibbets fall, land and turn by the rules that all falling things share.
namespace {

constexpr double kOnFloor = Stage::kFloor - 16;

TEST(Physics, FallsAsFastAsItsAirAllows) {
  struct {
    Theme theme;
    bool night, parachute;
    double speed;  // px in a frame, once it falls no faster
  } cases[] = {{"ground", false, false, 4.2}, {"underwater", false, false, 1.02},
               {"sky", true, false, 1.02},    {"sky", false, false, 4.2},
               {"ground", false, true, 0.5},  {"underwater", false, true, 0.5}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.theme.name() << c.night << c.parachute);
    Stage stage(PELK, c.theme, c.night);
    auto& walker = stage.place<Pibbet>(200, 10);
    walker.paracaidas = c.parachute;
    stage.run(60);
    double from = walker.y;
    stage.run(1);
    EXPECT_NEAR(walker.y - from, c.speed, 0.001);
  }
}

TEST(Physics, LandsOnWhatItsFeetHaveNotPassed) {
  for (bool moves : {false, true})
    for (double deep : {4, 5}) {
      Stage stage;
      moves ? stage.wall<Platform_parent>(160, 300, 5, 1) : stage.wall<Solidtop>(160, 300, 5, 1);
      auto& walker = stage.place<Pibbet>(200, 300 - 15 + deep);
      stage.run(60);
      EXPECT_EQ(walker.bottom(), deep < 5 ? 300 : Stage::kFloor) << deep << moves;
    }
}

TEST(Physics, GoesAlongWithALiftUpToAWall) {
  Stage stage;
  auto& lift = stage.wall<Platform_parent>(100, 300, 4, 1);
  stage.wall(200, 268, 1, 2);
  auto& walker = stage.place<Pibbet>(130, 300 - 16);
  walker.alarm[Physicsparent::SETS_OFF] = 0;
  stage.run(2);
  lift.hspeed = 1;
  stage.run(30);
  EXPECT_EQ(walker.x, 160);
  stage.run(60);
  EXPECT_EQ(walker.right(), 198);
}

TEST(Physics, IsNotLiftedIntoACeiling) {
  struct {
    KindId placed;
    int extras;
  } cases[] = {{kind<Dulm_res>, 0},
               {kind<Muncher_res>, 0},
               {kind<Star_res>, 0},
               {kind<Quelo_res>, WITH_WINGS},
               {kind<Spring_land_res>, WITH_WINGS}};
  for (const auto& c : cases)
    for (double speed : {-0.3, -0.5}) {
      SCOPED_TRACE(kind_name(c.placed) + std::to_string(speed));
      Stage stage;
      stage.play();
      stage.wall(304, 260, 2, 1);
      auto& lift = stage.wall<Platform_parent>(160, 300, 20, 1);
      const std::vector<Instance*> before = world.all(kind<Physicsparent>);
      place(c.placed, 320, 300, c.extras);
      const std::vector<Instance*> all = world.all(kind<Physicsparent>);
      Instance& load = **std::ranges::find_if(
          all, [&](Instance* one) { return std::ranges::find(before, one) == before.end(); });
      lift.vspeed = speed;
      for (int i = 0; i < 200; ++i) {
        const double x = load.x;
        stage.run(1);
        ASSERT_NEAR(load.x, x, 4) << "pushed aside after " << i;
        const double brow = load.top() + 6;
        ASSERT_FALSE(load.touching<Solid>({load.left(), brow, load.right(), brow}))
            << "pressed into it after " << i;
      }
    }
}

TEST(Physics, BumpsItsHeadAndBouncesAsToldTo) {
  Stage stage;
  stage.wall(160, kOnFloor - 32, 5, 1);
  auto& walker = stage.place<Pibbet>(200, kOnFloor);
  walker.alarm[Physicsparent::SETS_OFF] = 0;
  stage.run(2);
  walker.vspeed = -4;
  double top = kOnFloor;
  for (int i = 0; i < 60; ++i, stage.run(1)) top = std::min(top, walker.top());
  EXPECT_GE(top, kOnFloor - 18);

  walker.y = kOnFloor - 8;
  walker.bouncy = true;
  std::vector<double> bounces;
  for (int i = 0; i < 90; ++i) {
    double before = walker.vspeed;
    stage.run(1);
    if (before > 0 && walker.vspeed < 0) bounces.push_back(walker.vspeed / before);
  }
  EXPECT_THAT(bounces, testing::SizeIs(testing::Gt(1)));
  EXPECT_THAT(bounces, testing::Each(-0.5));
  EXPECT_FALSE(walker.bouncy) << "until it lands softly";
}

TEST(Physics, ABumpedBlockThrowsUpWhatLiesOnIt) {
  for (bool night : {false, true}) {
    Stage stage(PELK, "sky", night);
    auto& block = stage.place<Block>(200, 300);
    auto& item = stage.place<Mushroom>(200, 300 - 16);
    item.alarm[Physicsparent::SETS_OFF] = 0;
    stage.run(3);
    block.bump_up();
    double fastest = 0;
    for (int i = 0; i < 6; ++i, stage.run(1)) fastest = std::min<double>(fastest, item.vspeed);
    EXPECT_NEAR(fastest, night ? -1.8 : -3, 0.21);
  }
}

TEST(Physics, IsLostBelowTheRoomAndDeepInLava) {
  struct {
    Theme theme;
    bool night, lost;
  } cases[] = {{"castle", false, true}, {"forest", true, true}, {"forest", false, false}};
  for (const auto& c : cases) {
    SCOPED_TRACE(c.theme.name());
    Stage stage(PELK, c.theme, c.night);
    stage.place<Lava_water>(0, 200);
    Ref<Physicsparent> item = stage.place<Physicsparent>(200, 234);
    stage.run(1);
    EXPECT_EQ(!item, c.lost);
  }

  Stage stage;
  remove_all<Solid>();
  Ref<Pibbet> walker = stage.place<Pibbet>(200, 380);
  stage.run(25);
  EXPECT_TRUE(walker);
  stage.run(10);
  EXPECT_FALSE(walker);
}

TEST(Physics, WalksPastAPlatformThatStandsOnItsFloor) {
  Stage stage;
  auto& walker = stage.place<Pibbet>(300, kOnFloor);
  stage.wall<Solidtop>(200, kOnFloor, 4, 1);
  stage.run(300);
  EXPECT_LT(walker.x, 200);
  EXPECT_EQ(walker.y, kOnFloor);
}

TEST(Physics, ComesOutOfAPillarOnItsSideOfTheFloor) {
  Stage stage;
  stage.wall(100, 300, 12, 1);
  stage.wall(160, 236, 3, 4);
  auto& walker = stage.place<Pibbet>(184, 300 - 16);  // the way down out of the rock is shorter
  stage.run(60);
  EXPECT_EQ(walker.bottom(), 300);
}

TEST(Physics, ComesOutOfAThickWallOrStaysInIt) {
  constexpr double kLeft = 200, kTop = Stage::kFloor - 160;
  for (KindId kind : kinds<Pibbet, Quelo_red, Mushroom, Shell, Shell_held>)
    for (int cells : {1, 10}) {
      SCOPED_TRACE(testing::Message() << kind_name(kind) << cells);
      Stage stage;
      const int columns = 2 * cells + 1;
      stage.wall(kLeft, kTop - 320, columns, 30);
      Instance& thing = *world.make(kind, kLeft + 16 * cells, kTop);
      if (!thing.sprite.get()) thing.sprite = spr<"spr_grid_selected_16x16">;
      if (thing.is<Shell_held>()) thing.hspeed = 3;
      stage.run(60);
      if (cells < 10)
        EXPECT_FALSE(thing.touching<Solid>(
            {thing.left(), thing.top() + 5, thing.right(), thing.bottom() - 5}));
      else
        EXPECT_NEAR(thing.y, kTop, 5);
    }
}

TEST(Physics, ATallOneStaysOnALiftThatSinksOutOfALowGap) {
  Stage stage;
  auto& lift = stage.wall<Platform_parent>(160, 300, 12, 1);
  stage.wall(160, 260, 12, 1);
  auto& saw = stage.place<Tumbrek>(240, 300);
  saw.y -= saw.bottom() + 1 - lift.top();
  lift.vspeed = 0.5;
  stage.run(60);
  EXPECT_EQ(saw.bottom(), lift.top());
}

TEST(Physics, AMovingSolidCrushesWhatItComesDownOn) {
  Stage stage;
  Ref<Pibbet> walker = stage.place<Pibbet>(200, kOnFloor);
  walker->alarm[Physicsparent::SETS_OFF] = 0;
  stage.run(2);
  stage.wall<Physicssolid>(192, kOnFloor - 40, 1, 1);
  stage.run(40);
  EXPECT_FALSE(walker);
  EXPECT_TRUE(exists<Enemy_dead>());
}

}  // namespace
