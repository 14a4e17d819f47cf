#include "hazards/cannon.h"

#include "core/remains/enemy_dead.h"
#include "hazards/cannonball.h"
#include "tests/hero/field.h"

namespace {

class Cannons : public Field {
 protected:
  static constexpr double kX = kStart + 96, kY = kFloor - 16;

  template <class T = Cannon>
  static T& cannon(double x, double y, int degrees = 0, Cannon::Mount mount = frames::FLOOR) {
    auto& made = make<T>(x, y);
    made.aim(degrees, mount);
    return made;
  }
};

TEST_F(Cannons, FireAlongTheirBarrelInTheirBeat) {
  struct Case {
    int degrees;
    double x, y;  // of the muzzle, from the corner
  };
  for (const auto& [degrees, x, y] : {Case{0, 16, 8}, Case{90, 8, 0}, Case{180, 0, 8}}) {
    start(ORVO);
    cannon(kX, kY, degrees);
    run(89);
    EXPECT_FALSE(exists<Cannonball>());
    run();
    const auto* ball = first<Cannonball>();
    ASSERT_NE(ball, nullptr);
    EXPECT_NEAR(ball->xstart, kX + x, 0.001);
    EXPECT_NEAR(ball->ystart, kY + y, 0.001);
    EXPECT_EQ(ball->direction(), degrees);
    EXPECT_EQ(ball->speed(), 1);
    remove(*first<Cannonball>());
    run(191);
    EXPECT_FALSE(exists<Cannonball>());
    run();
    EXPECT_TRUE(exists<Cannonball>());
  }
  start(KAVRA, SMALL, "underwater");
  cannon<Cannon_red>(kX, kY);
  run(90);
  EXPECT_EQ(first<Cannonball_red>()->speed(), 1);
}

TEST_F(Cannons, DropWithTheirAimWhenTheirHoldIsGone) {
  struct Case {
    Cannon::Mount mount;
    double dx, dy;
    int before, after;
  };
  for (const Case& one :
       {Case{Cannon::CEILING, 0, -16, 225, 45}, Case{Cannon::LEFT_WALL, -16, 0, 315, 45},
        Case{Cannon::RIGHT_WALL, 16, 0, 90, 0}}) {
    start(PELK);
    Instance& hold = put<Solid>(kX + one.dx, 300 + one.dy);
    auto& hanging = cannon(kX, 300, one.before, one.mount);
    run(30);
    EXPECT_EQ(hanging.y, 300);
    EXPECT_EQ(hanging.direct, one.before);
    remove(hold);
    run(60);
    EXPECT_EQ(hanging.direct, one.after);
    EXPECT_EQ(hanging.y, kY);
  }
}

TEST_F(Cannons, FallInPilesAndCarryTheHero) {
  auto& lowest = cannon(kX, kY);
  auto& middle = cannon(kX, kY - 16);
  auto& highest = cannon(kX, kY - 32);
  hero().x = kX + 8;
  hero().y = kY - 70;
  run(30);
  EXPECT_EQ(middle.mebelow.get(), &lowest);
  EXPECT_EQ(hero().y, highest.y - 31);
  EXPECT_EQ(hero().x, kX + 8);
  lowest.die(hero());
  EXPECT_EQ(first<Enemy_dead>()->direct, 1);
  run(30);
  EXPECT_EQ(middle.y, kY);
  EXPECT_EQ(highest.y, kY - 16);
  EXPECT_EQ(hero().y, highest.y - 31);
}

TEST_F(Cannons, LetTheHeroOutButNotIntoAWall) {
  cannon(kX, kY);
  put<Solid>(kX + 16, kY);
  put<Solid>(kX + 16, kY - 16);
  hero().x = kX + 9;
  run(30);
  EXPECT_LT(hero().right(), kX + 1);
  EXPECT_EQ(global.powerup, SMALL);
}

}  // namespace
