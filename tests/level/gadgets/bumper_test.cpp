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

// It would throw him against the ceiling, and he would come down on it again.
TEST_F(Bumpers, LetHimOutOfACornerUnderALowCeiling) {
  for (int form : {SMALL, BIG}) {
    start(PELK, form);
    const double wall = kStart + 2 * kCell, ceiling = kFloor - (form == SMALL ? 6 : 7) * kCell;
    for (int i = 0; i < 8; ++i)
      put<Solid>(wall, kFloor - kCell * (i + 1)), put<Solid>(wall - kCell * i, ceiling);
    hero().x = wall - 6;
    hero().y = ceiling + kCell - 4;
    make<Bumper>(kStart, kFloor - 24);
    hold(global.izquierda);
    run(300);
    EXPECT_LT(hero().x, kStart - 24) << form;
    release(global.izquierda);
  }
}

// Under water he comes back to it more slowly.
TEST_F(Bumpers, LetHimSwimOutOfACornerUnderALowCeiling) {
  start(PELK, SMALL, "underwater");
  for (int i = 0; i < 8; ++i) put<Solid>(kStart - 26 + i * kCell, kFloor - 4 * kCell);
  for (int row = 1; row < 4; ++row) put<Solid>(kStart - 26, kFloor - row * kCell);
  make<Bumper>(kStart + 32, kFloor - 24);
  hold(global.derecha);
  for (int stroke = 0; stroke < 60; ++stroke) {
    tap(global.saltar);
    run(24);
  }
  EXPECT_GT(hero().x, kStart + 60);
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

// Not at once: else it would be in nobody's way over a pit.
TEST_F(Bumpers, LetHimOutOfAHole) {
  struct {
    int form;
    const char* theme;
    double above;  // the rim
  } cases[] = {
      {SMALL, "ground", 16}, {BIG, "ground", 16}, {BIG, "ground", 32}, {BIG, "underwater", 16}};
  for (const auto& [form, theme, above] : cases) {
    SCOPED_TRACE(testing::Message() << form << theme << above);
    start(PELK, form, *Theme::named(theme));
    for (int way : {-1, 1}) put<Solid>(kStart - 8 + way * kCell, kFloor - kCell);
    make<Bumper>(kStart, kFloor - kCell - above - 24);
    run(60);
    hold(global.derecha);
    for (int i = 0; i < 400 && hero().left() < kStart + kCell; ++i) {
      i % 40 < 20 ? hold(global.saltar) : release(global.saltar);
      run(1);
    }
    EXPECT_GE(hero().left(), kStart + kCell);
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
