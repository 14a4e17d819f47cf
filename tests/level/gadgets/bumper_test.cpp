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

TEST_F(Bumpers, LetHimOutOfACorner) {
  for (int key : {global.saltar, global.derecha}) {
    start(PELK);
    put<Solid>(kStart - 22, kFloor - kCell);
    make<Bumper>(kStart + 16, kFloor - 24);
    run(60);
    hold(key);
    double highest = kFloor;
    for (int i = 0; i < 60; ++i) {
      run(1);
      highest = std::min<double>(highest, hero().bottom());
    }
    release(key);
    EXPECT_TRUE(key == global.saltar ? highest < kFloor - 48 : hero().left() > kStart + 40)
        << highest << ' ' << hero().x;
  }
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
