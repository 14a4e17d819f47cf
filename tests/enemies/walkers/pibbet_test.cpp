#include "enemies/walkers/pibbet.h"

#include <gmock/gmock.h>

#include "core/remains/enemy_dead.h"
#include "core/remains/paracaidas_go.h"
#include "core/remains/stomped.h"
#include "core/remains/wings_dead.h"
#include "mounts/carried/pibbet_hold.h"
#include "tests/stage.h"

namespace {

constexpr double kX = 200, kOnFloor = Stage::kFloor - 16;
constexpr Style kAll[] = {ORVO, TESK, PELK, KAVRA};

TEST(Pibbets, OnlyTheSmallOneTurnsAtLedges) {
  Stage stage;
  stage.wall(160, 300, 4, 1);
  auto& big = stage.place<Pibbet>(170, 300 - 16);
  auto& small = stage.place<Pibbet2>(200, 300 - 16);
  stage.run(200);
  EXPECT_GT(big.y, 300);
  EXPECT_EQ(small.y, 300 - 16);
}

TEST(Pibbets, HopInRowsOnWings) {
  for (bool small : {false, true}) {
    Stage stage;
    stage.play();
    Pibbet& walker =
        small ? stage.place<Pibbet2>(300, kOnFloor) : stage.place<Pibbet>(300, kOnFloor);
    walker.wings = true;
    stage.run(119);
    EXPECT_EQ(walker.y, kOnFloor);
    std::vector<double> heights;  // of its hops, in cells
    for (double from = walker.y, top = from; heights.size() < 4;
         top = std::min<double>(top, walker.y)) {
      stage.run(1);
      if (walker.gravity != 0 || top == from) continue;
      heights.push_back(std::round((from - top) / 8) / 2);
      from = top = walker.y;
    }
    EXPECT_THAT(heights, testing::ElementsAre(1, 1, 1, 2.5));
    stage.run(3);
    EXPECT_EQ(walker.hspeed, small ? 0.5 : -0.5);
  }
}

TEST(Pibbets, LoseTheirWingsFirstAndAreSquashedNext) {
  for (Style style : kAll) {
    SCOPED_TRACE(style);
    Stage stage(style);
    Ref<Pibbet> walker = stage.place<Pibbet>(kX, kOnFloor);
    walker->wings = true;
    stage.run(5);
    walker->stomped(*walker);
    EXPECT_EQ(count<Wings_dead>(), style == KAVRA ? 1 : 2);
    EXPECT_EQ(walker->hspeed, 0);
    stage.run(3);
    EXPECT_EQ(walker->hspeed, -0.5);

    walker->stomped(*walker);
    EXPECT_FALSE(walker);
    EXPECT_EQ(exists<Pibbet_hold>(), style == PELK);
    EXPECT_EQ(exists<Stomped>(), style != PELK);
    stage.run(31);
    EXPECT_FALSE(exists<Stomped>());
  }
}

TEST(Pibbets, SwayDownOnParachutesAndWalkOff) {
  for (Style style : kAll) {
    Stage stage(style);
    auto& walker = stage.place<Pibbet>(kX, 150);
    walker.paracaidas = true;
    stage.run(3);
    EXPECT_EQ(walker.hspeed, -0.5);
    EXPECT_EQ(walker.sprite == spr<"spr_KAVRA_dulm">, style == KAVRA);
    Sprite hanging = walker.sprite;
    double left = kX, right = kX;
    stage.run_until([&] {
      left = std::min<double>(left, walker.x);
      right = std::max<double>(right, walker.x);
      return !walker.paracaidas;
    });
    EXPECT_NEAR(left, kX - 25, 1);
    EXPECT_NEAR(right, kX + 25, 1);
    EXPECT_TRUE(exists<Paracaidas_go>());
    EXPECT_EQ(walker.sprite == hanging, style == KAVRA);
    stage.run(9);
    EXPECT_FALSE(exists<Paracaidas_go>());
    EXPECT_EQ(walker.hspeed, 0);
    stage.run(2);
    EXPECT_EQ(walker.hspeed, -0.5);
  }
}

TEST(Pibbets, PopUpWhenStruckFromBelow) {
  for (bool ceiling : {false, true}) {
    Stage stage(PELK);
    auto& walker = stage.place<Pibbet2>(kX, kOnFloor);
    walker.key = true;
    if (ceiling) stage.wall(192, walker.top() - 16, 1, 1);
    walker.flipped(walker);
    auto* body = first<Pibbet_hold2>();
    ASSERT_NE(body, nullptr);
    EXPECT_TRUE(body->key);
    EXPECT_EQ(body->vspeed, ceiling ? 0 : -3);
  }
}

TEST(Pibbets, LeaveTheirKeyOnceHoweverTheyEnd) {
  constexpr void (*kEnds[])(Pibbet&) = {
      [](Pibbet& walker) { walker.die(walker); }, [](Pibbet& walker) { walker.stomped(walker); },
      [](Pibbet& walker) { remove(walker); },  // eaten, or sunk
  };
  for (auto end : kEnds) {
    Stage stage(TESK);
    auto& walker = stage.place<Pibbet>(kX, kOnFloor);
    walker.key = true;
    end(walker);
    EXPECT_EQ(count<Key_appear>(), 1);
  }
}

// A hitter that stands still throws the corpse away from itself, a moving one ahead of itself.
TEST(Pibbets, FlyAwayFromWhatKillsThem) {
  struct {
    double beside, speed;
    bool straight_down;
    double fling;
  } cases[] = {{-8, 0, false, 1}, {8, 0, false, -1},  {0, 0, false, 0},
               {8, 2, false, 1},  {8, -2, false, -1}, {8, 2, true, 0}};
  for (const auto& c : cases) {
    Stage stage(TESK);
    auto& walker = stage.place<Pibbet>(kX, kOnFloor);
    auto& hitter = stage.place<Pibbet>(kX + c.beside, kOnFloor);
    hitter.hspeed = c.speed;
    walker.dead_h = c.straight_down;
    walker.die(hitter);
    auto* corpse = first<Enemy_dead>();
    EXPECT_EQ(corpse->hspeed, c.fling);
    EXPECT_EQ(corpse->frame, TESK);
    EXPECT_EQ(corpse->y, kOnFloor + 8);
  }
}

}  // namespace
