#include "hero/transform.h"

#include <gtest/gtest.h>

#include "core/level/autoscroll.h"
#include "core/level/lighting.h"
#include "core/level/weather.h"
#include "core/parents/score.h"
#include "core/words/contents.h"
#include "enemies/walkers/pibbet.h"
#include "engine/picture/screen.h"
#include "hero/cap_pelto.h"
#include "hero/pelto.h"
#include "items/pickups/mushroom.h"
#include "mounts/worn/helmet.h"
#include "tests/stage.h"

namespace {

// The form in the frame in which the change began and in the following ones.
std::string forms(Stage& stage, int following) {
  std::string seen(1, static_cast<char>('0' + global.powerup));
  for (int i = 0; i < following; ++i) {
    stage.run(1);
    seen += static_cast<char>('0' + global.powerup);
  }
  return seen;
}

TEST(Transform, ShowsOldAndNewFormByTurnsWhileTheLevelStandsStill) {
  Stage stage(PELK);
  stage.play();
  auto& walker = stage.place<Pibbet>(300, Stage::kFloor - 16);
  stage.hold(global.derecha);
  stage.run(60);
  stage.place<Mushroom>(stage.hero().x, Stage::kFloor - 16);
  stage.run(1);
  ASSERT_TRUE(exists<Pelto_transform2>());

  double hero = stage.hero().x, enemy = walker.x;
  EXPECT_EQ(forms(stage, 34), "01111110000000111111100000001111111");
  EXPECT_EQ(stage.hero().x, hero);
  EXPECT_EQ(walker.x, enemy);
  stage.run(1);
  EXPECT_FALSE(exists<Pelto_transform2>());
  EXPECT_NEAR(stage.hero().x, hero + 1.3, 0.01) << "he goes on as fast as he was";
  EXPECT_NE(walker.x, enemy);
  EXPECT_EQ(stage.hero().invincible, Hero::VULNERABLE) << "no grace after a gain";
}

TEST(Transform, LetsHisPointsRiseOverHisHead) {
  Stage stage(ORVO);
  const double head = stage.play().y;
  stage.place<Mushroom>(stage.hero().x, Stage::kFloor - 16);
  stage.run(5);
  ASSERT_TRUE(exists<Pelto_transform2>());
  const double y = first<Score>()->y;
  EXPECT_LT(y, head - 8);
  stage.run(1);
  EXPECT_LT(first<Score>()->y, y);
}

TEST(Transform, LosesOneFormAtAHitAndHangsInTheAir) {
  struct {
    Style style;
    int form, after;
  } cases[] = {{PELK, BIG, SMALL}, {PELK, FIRE, BIG}, {PELK, CAPE, BIG}, {TESK, LEAF, BIG},
               {TESK, FROG, BIG},  {ORVO, HEN, BIG},  {ORVO, BIG, SMALL}};
  for (const auto& [style, form, after] : cases) {
    Stage stage(style);
    global.powerup = form;
    stage.play();
    stage.hold(global.saltar);
    stage.run(8);
    double height = stage.hero().y, rise = stage.hero().vspeed;
    stage.hero().take_hit();
    stage.run(20);
    EXPECT_EQ(stage.hero().y, height) << form;
    stage.hero().take_hit();
    stage.run(15);
    EXPECT_EQ(global.powerup, after) << form;
    EXPECT_EQ(stage.hero().invincible, Hero::FLICKERING);
    EXPECT_NEAR(stage.hero().vspeed, rise, 0.2) << "the jump goes on";
    EXPECT_FALSE(exists<Cap_pelto>());
  }
}

TEST(Transform, BringsEverythingBack) {
  Stage stage(PELK, "ghost", true);
  global.powerup = BIG;
  stage.play();
  auto& carrier = stage.place<Autoscroll>(stage.hero().x, 300);
  stage.run(10);
  ASSERT_TRUE(exists<Lighting>());
  world.backgrounds[0].hspeed = -1;
  stage.hero().take_hit();
  stage.run(5);
  EXPECT_FALSE(exists<Lighting>()) << "its dark is in the picture";
  EXPECT_EQ(carrier.hspeed, 0);
  stage.run(31);
  EXPECT_TRUE(exists<Lighting>());
  EXPECT_EQ(world.backgrounds[0].hspeed, -1);
  EXPECT_EQ(carrier.hspeed, carrier.velocidad);
  EXPECT_TRUE(global.instance_deactivate);
}

TEST(Transform, LeavesHimHisHat) {
  Stage stage(PELK);
  ASSERT_TRUE(put_on_helmet(stage.play(), kind<Helmet>));
  stage.place<Mushroom>(stage.hero().x, Stage::kFloor - 16);
  stage.run(5);
  ASSERT_TRUE(exists<Pelto_transform2>());
  EXPECT_TRUE(first<Helmet>()->visible);
  stage.run_until([] { return !exists<Pelto_transform2>(); });
  EXPECT_TRUE(first<Helmet>()->visible);
}

// What is seen high above him.
std::vector<std::uint32_t> sky() {
  screen.draw();
  const Canvas& seen = screen.game_image();
  return {seen.pixels(), seen.pixels() + seen.pixel_width() * seen.pixel_height() / 2};
}

TEST(Transform, KeepsTheLeavesBehindTheDisplay) {
  Stage stage(PELK, "fall");
  stage.play();
  start_weather();
  stage.run(300);
  stage.place<Mushroom>(stage.hero().x, Stage::kFloor - 16);
  stage.run(1);
  const auto before = sky();
  for (int i = 0; i < 3; ++i) {
    stage.run(1);
    EXPECT_TRUE(sky() == before) << i;
  }
  stage.run_until([] { return !exists<Pelto_transform2>(); });
  const auto after = sky();
  stage.run(2);
  EXPECT_FALSE(sky() == after) << "they fall on";
}

TEST(Transform, TakesLongerForTheCostume) {
  Stage stage(ORVO);
  stage.play();
  first<Pelto>()->kest_transform = true;
  auto& change = stage.place<Pelto_transform2>(0, 0);
  change.c_powerup = 1;
  change.sprite_powerup = constant_get_sprite(COSTUME);
  stage.run(41);
  EXPECT_TRUE(exists<Pelto_transform2>());
  stage.run(1);
  EXPECT_FALSE(exists<Pelto_transform2>());
  EXPECT_EQ(global.powerup, COSTUME);
  EXPECT_FALSE(first<Pelto>()->kest_transform);
}

}  // namespace
