#include "level/gadgets/bumper.h"

#include "enemies/walkers/grinder.h"
#include "mounts/ridden/clown.h"
#include "tests/hero/field.h"

namespace {

class Bumpers : public Field {};

TEST_F(Bumpers, ThrowHimAwayFromTheirMiddle) {
  struct {
    double dx, dy;  // his middle, from the bumper's
    double hspeed, vspeed;
    bool under_water;
  } cases[] = {{0, -30, 0, -5, false},
               {-20, 0, -3, 3.125, false},
               {12, -16, 1.8, -5, false},
               {0, 14, 0, 3.125, false},
               {0, -30, 0, -2.125, true}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.dx << ' ' << c.dy);
    start(PELK, SMALL, c.under_water ? Theme("underwater") : Theme("ground"));
    make<Bumper>(480, 300);
    hero().x = 480 + c.dx;
    hero().y = 300 + c.dy - 16;
    run(1);
    EXPECT_NEAR(hero().hspeed, c.hspeed, 0.3);
    EXPECT_NEAR(hero().vspeed, c.vspeed, 0.01);
  }
}

TEST_F(Bumpers, SoundHigherForAHeldJump) {
  for (bool held : {false, true}) {
    start(KAVRA);
    make<Bumper>(480, 300);
    hero().x = 480;
    hero().y = 300 - 90;
    run(8);  // he falls
    if (held) hold(global.saltar);
    for (int i = 0; i < 60 && hero().vspeed >= 0; ++i) run(1);
    EXPECT_EQ(snd<"snd_KAVRA_bumper2">.playing(), held);
    EXPECT_EQ(snd<"snd_KAVRA_bumper1">.playing(), !held);
    release(global.saltar);
  }
}

// Lava may be below it.
TEST_F(Bumpers, ThrowHimUpForEverUnderALowCeilingInTheOpen) {
  for (int i = -4; i <= 4; ++i) put<Solid>(kStart + i * kCell, kFloor - 8 * kCell);
  make<Bumper>(kStart, kFloor - 4 * kCell);
  hero().x = kStart;
  hero().y = kFloor - 7 * kCell;
  for (int frame = 0; frame < 600; ++frame) {
    run(1);
    ASSERT_LT(hero().bottom(), kFloor - 4 * kCell) << frame;
  }
}

TEST_F(Bumpers, BarShafts) {
  start(PELK);
  for (int way : {-1, 1}) put<Solid>(kStart - 8 + way * 2 * kCell, kFloor - 12 * kCell).yscale = 12;
  make<Bumper>(kStart, kFloor - 72);
  run(10);
  hold(global.saltar);
  double highest = kFloor;
  for (int i = 0; i < 60; ++i) {
    run(1);
    highest = std::min<double>(highest, hero().top());
  }
  EXPECT_GT(highest, kFloor - 72);
}

// Saws do, too.
TEST_F(Bumpers, ThrowGeese) {
  struct {
    double dx, dy;  // the goose, from the middle of what is round
    int across, down;
  } cases[] = {{0, -40, 0, -1}, {-24, -8, -1, 1}, {24, -8, 1, 1}};
  for (KindId round : {kind<Bumper>, kind<Grinder>})
    for (const auto& c : cases) {
      SCOPED_TRACE(testing::Message() << kind_name(round) << ' ' << c.dx << ' ' << c.dy);
      start(PELK);
      world.make(round, 600, 200);
      auto& goose = make<Clown>(600 + c.dx, 200 + c.dy);
      for (int i = 0; i < 30 && goose.hspeed == 0 && goose.vspeed >= 0 && goose.vspeed < 1; ++i) {
        goose.vspeed = 0.5;
        run(1);
      }
      EXPECT_EQ(sign(goose.hspeed), c.across);
      EXPECT_EQ(sign(goose.vspeed), c.down);
    }
}

}  // namespace
