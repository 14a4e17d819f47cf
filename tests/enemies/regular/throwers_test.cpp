#include <gtest/gtest.h>

#include <cmath>
#include <set>

#include "core/parents/litter.h"
#include "core/remains/enemy_dead.h"
#include "enemies/regular/gruns_shots.h"
#include "enemies/regular/hammergrun.h"
#include "enemies/regular/sledgegrun.h"
#include "enemies/regular/spike.h"
#include "enemies/walkers/snow_ball_held.h"
#include "enemies/walkers/spike_ball.h"
#include "hazards/grunhammer.h"
#include "hero/frozenpelto.h"
#include "items/blocks/flipblock.h"
#include "mounts/carried/snow_ball.h"
#include "tests/sketch.h"
#include "tests/stage.h"
#include "tests/turns.h"

namespace {
// Frames at which another one of that kind is thrown.
template <class Thrown>
std::vector<int> throws(int frames) {
  std::vector<int> at;
  for (int frame = 1; frame <= frames; ++frame) {
    const int before = count<Thrown>();
    world.frame();
    if (count<Thrown>() > before) at.push_back(frame);
  }
  return at;
}
}  // namespace

// --- The brothers ----------------------------------------------------------------------------

TEST(Brothers, ThrowInBurstsAndPaceAboutTheirPlace) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    stage.play(64);
    auto& cook = stage.place<Hammergrun>(300, Stage::kFloor - 16);
    const std::vector<int> at = throws<Grunhammer>(350);
    EXPECT_GE(at.size(), 3U) << style;
    EXPECT_EQ(cook.direct, -1);
    EXPECT_NEAR(cook.x, 300, 18) << style;
    if (style != KAVRA) {
      EXPECT_EQ(at[1] - at[0], 20) << style;
    }
  }
}

TEST(Brothers, TurnOnlyAtTheWallsOfANarrowRoom) {
  for (KindId brother : {kind<Firegrun>, kind<Icegrun>, kind<Boomeranggrun>}) {
    Stage stage;
    stage.play(64);
    for (double wall : {288, 324}) stage.wall(wall, Stage::kFloor - 16, 1, 1);
    const Instance& cook = *world.make(brother, 314, Stage::kFloor - 16);
    std::set<long> turned;
    double way = 0;
    for (int frame = 0; frame < 350; ++frame) {
      stage.run(1);
      if (cook.hspeed * way < 0) turned.insert(std::lround(cook.x));
      if (cook.hspeed != 0) way = cook.hspeed;
    }
    EXPECT_EQ(turned.size(), 2U) << brother;
  }
}

TEST(Brothers, PaceOnBesideABlockTheyCameOff) {
  Stage stage;
  stage.play(64);
  stage.wall(304, Stage::kFloor - 96, 1, 6);
  auto& cook = stage.place<Sledgegrun>(312, Stage::kFloor - 112);
  stage.run_until([&] { return cook.y > Stage::kFloor - 32; }, 600);
  EXPECT_LT(count_turns(stage, cook, 300), 10);
}

TEST(Brothers, JumpThroughTheGroundOverThemAndStandOnIt) {
  Stage stage;
  stage.play(64);
  for (int cell = 0; cell < 8; ++cell) stage.wall(240 + 16 * cell, Stage::kFloor - 64, 1, 1);
  auto& cook = stage.place<Hammergrun>(300, Stage::kFloor - 16);
  stage.run(400);
  EXPECT_EQ(cook.throughsolid, Hammergrun::WALKS);
  EXPECT_NEAR(cook.y, Stage::kFloor - 80, 1);
}

TEST(Brothers, JumpOntoAPlatformWhereverSomethingStandsOnIt) {
  constexpr double kLeft = 248, kTop = Stage::kFloor - 64;
  for (int column : {0, 6}) {
    Stage stage;
    stage.play(64);
    stage.wall<Solidtop>(kLeft, kTop, 7, 1);
    stage.wall(kLeft + 16 * column, kTop - 16, 1, 1);
    auto& cook = stage.place<Hammergrun>(304, Stage::kFloor - 16);
    stage.run(450);
    EXPECT_NEAR(cook.y, kTop - 16, 1) << column;
  }
}

TEST(Brothers, ComeDownOnTheGroundThatTheirWingsLiftThemFrom) {
  Stage stage;
  stage.play(64);
  auto& cook = stage.place<Hammergrun>(300, Stage::kFloor - 16);
  cook.wings = true;
  stage.run(450);
  EXPECT_EQ(cook.throughsolid, Hammergrun::WALKS);
  EXPECT_EQ(cook.y, Stage::kFloor - 16);
}

TEST(Brothers, JumpAsEverAfterALongFlightOnTheirParachute) {
  Stage stage;
  stage.play(64);
  auto& cook = stage.place<Hammergrun>(300, Stage::kFloor - 200);
  cook.paracaidas = true;
  stage.run_until([&] { return !cook.paracaidas; }, 600);
  EXPECT_NEAR(cook.y, Stage::kFloor - 16, 1);
  stage.run_until([&] { return cook.throughsolid != Hammergrun::WALKS; }, 400);
}

TEST(Brothers, StayWhereTheyHaveNoRoomToJump) {
  Stage stage(PELK, "underwater");
  remove_all<Solid>();
  lay_level({"########", "########", "########", "########", "#      #", "########"});
  const double y = world.room_height - 32;
  const Ref<Hammergrun> cook = stage.place<Hammergrun>(64, y);
  stage.run(500);
  ASSERT_TRUE(cook);
  EXPECT_EQ(cook->throughsolid, Hammergrun::WALKS);
  EXPECT_NEAR(cook->y, y, 1);
}

TEST(Brothers, LandBesideAWallAndNotInIt) {
  Stage stage;
  stage.play(64);
  for (int cell = 0; cell < 8; ++cell) stage.wall(240 + 16 * cell, Stage::kFloor - 64, 1, 1);
  for (int cell = 0; cell < 5; ++cell) stage.wall(304, Stage::kFloor - 80 - 16 * cell, 1, 1);
  auto& cook = stage.place<Hammergrun>(290, Stage::kFloor - 16);
  stage.run_until([&] { return cook.throughsolid != Hammergrun::WALKS; });
  cook.x = 302;
  stage.run_until([&] { return cook.throughsolid == Hammergrun::WALKS; });
  EXPECT_LT(cook.right(), 304);
  EXPECT_NEAR(cook.y, Stage::kFloor - 80, 1);
}

TEST(Brothers, DropThroughARowOfBricksToTheGroundBelow) {
  Stage stage;
  stage.play(64);
  constexpr double kBricks = Stage::kFloor - 64;
  for (int cell = 0; cell < 8; ++cell) stage.place<Flipblock>(240 + 16 * cell, kBricks);
  auto& cook = stage.place<Hammergrun>(300, kBricks - 16);
  stage.run(450);
  EXPECT_EQ(cook.throughsolid, Hammergrun::WALKS);
  EXPECT_EQ(cook.y, Stage::kFloor - 16);
}

TEST(Brothers, TheBoomerangTurnsAndIsCaught) {
  Stage stage;
  stage.play(120);
  auto& butler = stage.place<Boomeranggrun>(300, Stage::kFloor - 16);
  stage.run_until([] { return exists<Boomerang>(); });
  auto& boomerang = *first<Boomerang>();
  const double start = boomerang.x, height = boomerang.y;
  double farthest = start, lowest = height;
  int frames = 0;
  for (; exists<Boomerang>() && frames < 300; ++frames) {
    farthest = std::min<double>(farthest, boomerang.x);
    lowest = boomerang.y;
    if (butler.alarm[2] > 0) butler.alarm[2] = 200;  // only one
    world.frame();
  }
  EXPECT_NEAR(start - farthest, 135.7, 2.1);
  EXPECT_NEAR(lowest - height, 12, 1);
  EXPECT_LT(frames, 200);  // long before it would vanish by itself
}

TEST(Brothers, TheSnowballFreezesWhomItMeets) {
  Stage stage;
  Hero& hero = stage.play(120);
  auto& ball = stage.place<Snowball_grun>(140, Stage::kFloor - 20);
  ball.hspeed = -2.4;
  for (int frame = 0; frame < 20 && !exists<Frozenpelto>(); ++frame) world.frame();
  EXPECT_TRUE(exists<Frozenpelto>());
  EXPECT_TRUE(hero.gone());
  EXPECT_FALSE(exists<Snowball>());
}

// --- The heavy one ---------------------------------------------------------------------------

TEST(HeavyBrother, StunsWhoStandsOnTheGround) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    Hero& hero = stage.play(64);
    auto& heavy = stage.place<Sledgegrun>(330, Stage::kFloor - 16);
    int throws = 0;
    stage.run_until([&] {
      throws += count<Grunhammer>() > 0;
      remove_all<Grunhammer>();
      return heavy.jumping != Sledgegrun::GROUNDED;
    });
    EXPECT_GE(throws, 3) << style;
    stage.run_until([&] {
      remove_all<Grunhammer>();
      return heavy.jumping == Sledgegrun::GROUNDED;
    });
    EXPECT_GE(hero.stuntime, 79) << style;
  }
}

TEST(HeavyBrother, HangsBelowACeilingThatStandsBetweenHimAndHisPlace) {
  constexpr double kCeiling = Stage::kFloor - 64;
  Stage stage;
  stage.play(64);
  for (int cell = 0; cell < 10; cell += 2) stage.wall(250 + 16 * cell, kCeiling - 16, 1, 1);
  auto& heavy = stage.place<Sledgegrun>(330, Stage::kFloor - 16);
  heavy.wings = true;
  heavy.ystart -= 100;  // he fell from there
  for (int frame = 0; frame < 700; ++frame) {
    const double before = heavy.x;
    stage.run(1);
    ASSERT_NEAR(heavy.x, before, 1) << "pushed aside in frame " << frame;
  }
}

// --- The ball thrower ------------------------------------------------------------------------

TEST(BallThrower, ThrowsTwoInARowAndWalksOnOrOneAtATime) {
  for (Theme theme : {Theme("ground"), Theme("snow")})
    for (Style style : {ORVO, TESK, PELK, KAVRA}) {
      SCOPED_TRACE(std::string(theme.name()) + " in style " + std::to_string(style));
      Stage stage(style, theme);
      stage.play(40);
      auto& pot = stage.place<Spike>(300, Stage::kFloor - 16);
      const bool snows = theme == "snow";
      const std::vector<int> at = snows ? throws<Snow_ball_held>(200) : throws<Spike_ball>(200);
      EXPECT_EQ(at.size(), style <= TESK ? 2U : 1U);
      EXPECT_EQ(thrown_by(pot), static_cast<int>(at.size()));
      EXPECT_FALSE(exists<Snow_ball>()) << "still over its head";
      for (KindId ball : {kind<Spike_ball>, kind<Snow_ball_held>})
        for (const Instance* rolling : world.all(ball)) EXPECT_LT(rolling->x, pot.x - 40);
      EXPECT_EQ(pot.hspeed != 0, style <= TESK);
    }
}

TEST(BallThrower, TakesAnotherBallWhenOneBreaksInItsHands) {
  Stage stage;
  Hero& hero = stage.play(40);
  auto& pot = stage.place<Spike>(300, Stage::kFloor - 16);
  const Sprite empty_handed = pot.sprite;
  stage.run_until([] { return exists<Spike_ball>(); });
  first<Spike_ball>()->die(hero);
  stage.run(2);
  EXPECT_TRUE(pot.sprite == empty_handed);
  stage.run_until([] { return exists<Spike_ball>(); }, 300);
}

TEST(BallThrower, LeavesHimTheSnowBallThatHeTakes) {
  for (Style style : {TESK, PELK, KAVRA}) {
    Stage stage(style, "snow");
    Hero& hero = stage.play(40);
    const auto& pot = stage.place<Spike>(300, Stage::kFloor - 16);
    stage.run_until([] { return exists<Snow_ball>(); });
    hero.x = pot.x - 14;
    hero.y -= 24;
    stage.hold(global.lanzar_agarrar);
    stage.run_until([&] { return hero.holding == Hero::CARRYING; }, 10);
    hero.x = 40;
    stage.run(60);
    EXPECT_EQ(hero.holding, Hero::CARRYING) << style;
  }
}

TEST(BallThrower, DropsItsBallInPiecesWhenItDies) {
  for (Theme theme : {Theme("ground"), Theme("snow")}) {
    Stage stage(PELK, theme);
    Hero& hero = stage.play(40);
    auto& pot = stage.place<Spike>(300, Stage::kFloor - 16);
    stage.run_until([] { return exists<Spike_ball>() || exists<Snow_ball>(); });
    pot.die(hero);
    EXPECT_EQ(count<Enemy_dead>() > 1, theme == "ground");
    EXPECT_EQ(count<Enemy_dead>() > 1 ? count<Enemy_dead>() : 7, 7);
    EXPECT_FALSE(exists<Spike_ball>() || exists<Snow_ball>());
  }
}
