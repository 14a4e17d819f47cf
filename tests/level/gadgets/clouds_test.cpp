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
