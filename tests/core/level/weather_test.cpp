#include "core/level/weather.h"

#include <gtest/gtest.h>

#include "core/level/levelmanager.h"
#include "core/level/lighting.h"
#include "core/level/platform_help.h"
#include "engine/picture/screen.h"
#include "hero/frozenpelto.h"
#include "hero/handling.h"
#include "items/pickups/coin.h"
#include "tests/stage.h"

namespace {

int seen_of(Instance& weather) {
  constexpr double kEdge = 16;
  const Box inside = world.view().grown(-kEdge);
  int seen = 0;
  Canvas canvas(1, 1);
  canvas.witness = [&](Sprite, double, double x, double y, const Look&) {
    seen += inside.touches({x, y, x, y});
  };
  weather.draw(canvas);
  return seen;
}

TEST(Weather, FollowsTheThemeAndEndsWithTheRoom) {
  struct {
    Style style;
    Theme theme;
    bool night;
    KindId weather;
  } cases[] = {{TESK, "airship", true, kind<Rainmaker>}, {ORVO, "airship", true, kNoKind},
               {TESK, "airship", false, kNoKind},        {ORVO, "snow", true, kind<Snowmaker>},
               {PELK, "fall", false, kind<Leafmaker>},   {KAVRA, "castle", false, kind<Firemaker>},
               {PELK, "castle", false, kNoKind}};
  for (const auto& c : cases) {
    Stage stage(c.style, c.theme, c.night);
    start_weather();
    Instance* made = world.first(kind<Rainmaker>);
    EXPECT_EQ(made ? made->kind() : kNoKind, c.weather) << c.theme.name() << c.style;
    stage.run(100);
    EXPECT_TRUE(made == nullptr || seen_of(*made) > 10) << "it drifts into the view";
    level()->room_end();
    EXPECT_FALSE(exists<Rainmaker>());
  }
}

// Brightness of the finished room picture at a place in the room.
int light_at(double x, double y) {
  screen.draw();
  const Canvas& image = screen.game_image();
  const Box view = world.view();
  const int column = static_cast<int>((x - view.left) * image.density());
  const int row = static_cast<int>((y - view.top) * image.density());
  return static_cast<int>(image.pixels()[row * image.pixel_width() + column] & 0xff);
}

TEST(Lighting, LeavesLightOnlyAroundTheHeroAndShiningThings) {
  Stage stage(PELK, "ghost", true);
  world.sky = kWhite;
  Hero& hero = stage.play();
  make<Coin>(300, 300);
  stage.run(120);
  ASSERT_TRUE(exists<Lighting>());
  const double y = hero.y + 16;
  EXPECT_EQ(light_at(hero.x + 45, y), 255);
  EXPECT_NEAR(light_at(hero.x + 58, y), 255 * 0.7, 4);
  EXPECT_EQ(light_at(hero.x + 80, y), 0);
  EXPECT_NEAR(light_at(308 + 15, 308), 255 * 0.8, 4);
  const double x = hero.x;
  freeze_hero(hero);
  stage.run(1);
  EXPECT_EQ(light_at(x + 45, y), 255) << "also in ice";
  level()->editor = true;
  stage.run(1);
  EXPECT_FALSE(exists<Lighting>());
}

TEST(Lighting, LiesAsFarToBothSidesOfWhatShines) {
  constexpr double kAside = 17;
  for (KindId one : kinds<Flarn, Shell, Muncher, Jumpvorfid, Cannon, Oneup, Fireflower, Mushroom>) {
    Stage stage(PELK, "ghost", true);
    world.sky = kWhite;
    stage.play();
    const Instance& thing = *world.make(one, 300, 300);
    stage.run(1);
    const double middle = thing.box().xcentre() + 0.5;
    EXPECT_GT(light_at(middle - kAside, thing.y), 0) << kind_name(one);
    EXPECT_GT(light_at(middle + kAside, thing.y), 0) << kind_name(one);
  }
}

TEST(PlatformHelp, GoesWhenHeLeavesIt) {
  Stage stage;
  stage.place<Platform_help>(40, 300);
  make_hero(64, 300 - 32);
  stage.run(60);
  EXPECT_EQ(stage.hero().y, 300 - 32);
  ASSERT_TRUE(exists<Platform_help>());
  stage.tap(global.saltar);
  stage.run(1);
  EXPECT_FALSE(exists<Platform_help>());
}

}  // namespace
