#include "level/gadgets/clouds.h"

#include <gmock/gmock.h>

#include "enemies/walkers/pibbet.h"
#include "tests/stage.h"

namespace {

TEST(BouncyCloud, ThrowsUpWhoeverFallsOnItAtAnySpeed) {
  for (Style style : {ORVO, KAVRA})
    for (double height : {30, 33, 60, 101, 130}) {
      Stage stage(style);
      stage.place<Bouncycloud>(160, 340);
      stage.play();
      stage.hero().x = 192;
      stage.hero().y = 340 - Hero::kHeight - height;
      double highest = 0;
      for (int i = 0; i < 60; ++i, stage.run(1))
        highest = std::min<double>(highest, stage.hero().vspeed);
      EXPECT_NEAR(highest, -5.62, 0.3) << height;
    }
}

// It lies in the floor of a passage two or three cells high, and above it is a niche or a shaft.
TEST(BouncyCloud, LetsHimPastBelowANicheWhoHoldsDown) {
  constexpr double kOn = Stage::kFloor - 48;
  struct {
    Style style;
    double ceiling, niche;
    bool closed;
  } cases[] = {{ORVO, kOn - 48, 192, true},
               {KAVRA, kOn - 48, 192, true},
               {PELK, kOn - 64, 208, true},
               {TESK, kOn - 48, 192, false}};
  for (const auto& [style, ceiling, niche, closed] : cases) {
    SCOPED_TRACE(style);
    Stage stage(style);
    global.powerup = BIG;
    stage.wall(0, kOn, 11, 3);
    stage.wall(240, kOn, 11, 3);
    stage.wall(niche - 192, ceiling - 48, 12, 4);
    stage.wall(niche + 32, ceiling - 48, 12, 4);
    if (closed) stage.wall(niche, ceiling - 48, 2, 1);
    stage.place<Bouncycloud>(176, kOn);
    stage.play(100).y = kOn - Hero::kHeight;
    stage.hold(global.derecha);
    stage.run(300);
    ASSERT_LT(stage.hero().x, 240);
    stage.hold(global.abajo);
    stage.run(200);
    EXPECT_GT(stage.hero().x, 240);
  }
}

// As who pounds on it.
TEST(BouncyCloud, ThrowsHimUpAShaftAlsoWhileHeHoldsDown) {
  Stage stage;
  for (double x : {160, 208}) stage.wall(x, 200, 1, 8);
  stage.place<Bouncycloud>(176, 340);
  stage.play(40);
  stage.hero().x = 200;
  stage.hero().y = 300;
  stage.hold(global.abajo);
  double highest = 300;
  for (int frame = 0; frame < 60; ++frame) {
    stage.run(1);
    highest = std::fmin(highest, stage.hero().y);
  }
  EXPECT_LT(highest, 270);
}

TEST(Cloud, IsWalkedOnAndPassedFromBelow) {
  Stage stage(PELK);
  for (int i = 0; i < 6; ++i) stage.place<Nube>(160 + 16 * i, 320);
  auto& walker = stage.place<Pibbet>(200, 280);
  walker.alarm[Physicsparent::SETS_OFF] = 0;
  stage.play();
  stage.hero().x = 180;
  stage.hold(global.saltar);
  stage.run(60);
  EXPECT_EQ(stage.hero().y, 320 - Hero::kHeight);
  EXPECT_NEAR(walker.y, 304, 1);
}

}  // namespace
