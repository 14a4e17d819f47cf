#include "enemies/regular/cactorre.h"

#include "core/remains/enemy_dead.h"
#include "mounts/carried/snow_ball.h"
#include "tests/hero/field.h"

namespace {

class Cactorres : public Field {
 protected:
  static constexpr double kX = 600;
  static constexpr int kPieces = 4;

  void build() {
    for (int i = 0; i < kPieces; ++i) {
      pieces_[i] = make<Cactorre>(kX, kFloor - 8 - kCell * (kPieces - 1 - i));
      pieces_[i]->frame = i > 0;
    }
    run(3);
  }
  Cactorre& piece(int number) { return *pieces_[number]; }  // from the top
  bool lives(int number) { return static_cast<bool>(pieces_[number]); }
  // All that live are one tower, whose foot is on the ground.
  void expect_tower() {
    const Cactorre* above = nullptr;
    for (const auto& piece : pieces_) {
      if (!piece) continue;
      if (above != nullptr) {
        EXPECT_NEAR(piece->x, above->x, 0.5);
        EXPECT_NEAR(piece->y, above->y + kCell, 0.01);
      }
      above = piece.get();
    }
    ASSERT_NE(above, nullptr);
    EXPECT_NEAR(above->bottom(), kFloor, 1);
  }

 private:
  Ref<Cactorre> pieces_[kPieces];
};

TEST_F(Cactorres, WalkAsOneTowerAndTurnWhereTheirHeadMeetsAWall) {
  build();
  put<Solid>(kX - 40, kFloor - kCell * kPieces);
  run(60);
  EXPECT_NEAR(piece(3).x, kX - 12, 1);
  expect_tower();
  run(200);
  EXPECT_GT(piece(3).hspeed, 0);
  expect_tower();
}

TEST_F(Cactorres, DieWithTheirHead) {
  build();
  piece(0).die(hero());
  EXPECT_EQ(count<Cactorre>(), 0);
  EXPECT_EQ(count<Enemy_dead>(), kPieces);
}

TEST_F(Cactorres, CloseTheGapWhereAPieceIsMissing) {
  for (int lost : {1, 2, 3}) {
    start(PELK);
    build();
    piece(lost).die(hero());
    run(40);
    EXPECT_EQ(count<Cactorre>(), kPieces - 1);
    expect_tower();
  }
}

TEST_F(Cactorres, StandOnNoneOfTheirOwnTowerWhenPushedUpIntoIt) {
  build();
  piece(3).y -= 46;
  run(60);
  expect_tower();
}

TEST_F(Cactorres, StayTogetherWhileTheySleep) {
  global.instance_deactivate = true;
  build();
  for (double place : {40.0, 440.0, 40.0, 440.0}) {
    for (int i = 0; i < 60; ++i) {
      hero().x = approach(hero().x, place, 16);
      run(1);
    }
    EXPECT_EQ(count<Cactorre>(), place < 100 ? 0 : kPieces);
  }
  expect_tower();
}

TEST_F(Cactorres, WearASnowBallInWinter) {
  for (Theme theme : {Theme("ground"), Theme("snow")}) {
    start(PELK, BIG, theme);
    build();
    hero().x = piece(0).x;
    hero().y = piece(0).y - 50;
    hero().state = Hero::AIRBORNE;
    double tower = 0;
    for (int i = 0; i < 120 && world.count(kind<Cactorre>, true) > 0; ++i) {
      if (auto* head = first<Cactorre>()) tower = head->x;
      run(1);
    }
    EXPECT_EQ(exists<Snow_ball>(), theme == "snow");
    if (auto* ball = first<Snow_ball>()) {
      EXPECT_NEAR(ball->x, tower, 2);
    }
    EXPECT_EQ(count<Cactorre>(), theme == "snow" ? 0 : kPieces);
    EXPECT_EQ(global.powerup, theme == "snow" ? BIG : SMALL);
  }
}

}  // namespace
