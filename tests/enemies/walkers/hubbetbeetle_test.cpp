#include "enemies/walkers/hubbetbeetle.h"

#include "core/remains/wings_dead.h"
#include "mounts/carried/shell.h"
#include "tests/hero/field.h"

namespace {

class Beetles : public Field {
 protected:
  // He stands on a flying one.
  template <class T>
  T& ride(double x, double y) {
    T& beetle = make<T>(x, y);
    beetle.wings = true;
    run(3);
    hero().x = beetle.x;
    hero().y = beetle.top() - 34;
    hero().vspeed = 1;
    for (int i = 0; i < 10 && hero().state >= Hero::AIRBORNE; ++i) run(1);
    EXPECT_LT(hero().state, Hero::AIRBORNE);
    return beetle;
  }
};

TEST_F(Beetles, LeaveTheirShellWhenStomped) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    start(style, SMALL, "castle");
    auto& small = make<Hubbetbeetle>(600, kFloor - 16);
    auto& big = make<Hubbetbeetle_b>(700, kFloor - 16);
    run(2);
    small.stomped(hero());
    big.stomped(hero());
    EXPECT_EQ(count<Shell>(), 2);
    EXPECT_FALSE(exists<Hubbetbeetle>());
    run(641);
    EXPECT_EQ(count<Hubbetbeetle_b>(), 1);
    EXPECT_EQ(count<Hubbetbeetle>(), 2);
    EXPECT_NEAR(first<Hubbetbeetle_b>()->bottom(), kFloor, 1);
  }
}

TEST_F(Beetles, DipUnderTheirRiderAndClimb) {
  auto& beetle = ride<Hubbetbeetle>(600, 250);
  const double start = beetle.y;
  double lowest = start, beside = hero().x - beetle.x;
  for (int i = 0; i < 100; ++i) {
    run(1);
    lowest = std::max<double>(lowest, beetle.y);
    ASSERT_NEAR(hero().x - beetle.x, beside, 1);
    ASSERT_NEAR(hero().bottom(), beetle.top(), 2);
  }
  EXPECT_NEAR(lowest - start, 13.8, 1.2);
  EXPECT_LT(beetle.y, start);
  EXPECT_EQ(beetle.vspeed, -0.4);
  tap(global.saltar);
  run(5);
  EXPECT_EQ(beetle.vspeed, 0);
}

TEST_F(Beetles, LiftNobodyIntoACeiling) {
  auto& ceiling = put<Solid>(500, 200 - 16);
  ceiling.xscale = 12;
  auto& beetle = ride<Hubbetbeetle_b>(640, 280);
  run(150);
  EXPECT_GE(hero().top(), 200);
  EXPECT_GT(beetle.top(), 200 + 12);
}

TEST_F(Beetles, FlyOnWhereAWallHoldsTheirRider) {
  auto& wall = put<Solid>(560, 100);
  wall.yscale = 12;
  auto& beetle = ride<Hubbetbeetle>(600, 250);
  run(100);
  EXPECT_LT(beetle.x, 560);
  EXPECT_GE(hero().left(), 576);
}

TEST_F(Beetles, TakeTheirTopAndWingsWithThem) {
  const int tops = count<Solidtop>();
  auto& beetle = make<Hubbetbeetle>(600, 250);
  beetle.wings = true;
  run(3);
  EXPECT_EQ(count<Solidtop>(), tops + 1);
  beetle.stomped(hero());
  EXPECT_FALSE(beetle.gone());
  beetle.die(hero());
  EXPECT_EQ(count<Solidtop>(), tops);
  EXPECT_TRUE(exists<Wings_dead>());
}

TEST(WingedBeetle, ComesDownOnItsParachuteFirst) {
  Stage stage(PELK);
  stage.play();
  auto& beetle = stage.place<Hubbetbeetle>(300, Stage::kFloor - 100);
  beetle.wings = beetle.paracaidas = true;
  stage.run(60);
  EXPECT_TRUE(beetle.paracaidas);
  EXPECT_GT(beetle.y, Stage::kFloor - 90);
  stage.run(300);
  EXPECT_FALSE(beetle.paracaidas);
  EXPECT_TRUE(beetle.mytopid) << "now it flies";
}

}  // namespace
