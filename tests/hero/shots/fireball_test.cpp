#include "hero/shots/fireball.h"

#include <gtest/gtest.h>

#include <set>

#include "core/parents/surroundings.h"
#include "enemies/walkers/pibbet.h"
#include "items/blocks/block.h"
#include "items/blocks/flipblock.h"
#include "items/blocks/icecoin.h"
#include "items/pickups/coin.h"
#include "level/land/lava_water.h"
#include "tests/stage.h"

namespace {

template <class Shot = Fireball>
Shot& thrown(double x, double above_floor = 30) {
  Shot& shot = make<Shot>(x, Stage::kFloor - above_floor);
  shot.hspeed = 3;
  return shot;
}

TEST(Fireballs, HopAlongTheFloorAndBurstAtAWall) {
  Stage stage(PELK);
  stage.play();
  stage.wall(300, Stage::kFloor - 32, 1, 2);
  Ref<Fireball> shot(thrown(100));
  int hops = 0;
  double highest = Stage::kFloor;
  while (shot && hops < 50) {
    stage.run(1);
    if (shot && shot->vspeed == -2.2) ++hops;
    if (shot && hops > 0) highest = std::min(highest, shot->y.get());
  }
  EXPECT_EQ(hops, 3);
  EXPECT_GT(highest, Stage::kFloor - 30);
  EXPECT_TRUE(exists<Smoke>());
  EXPECT_TRUE(thrown(304, 20).gone()) << "one made in a wall bursts at once";
}

TEST(Fireballs, KillWhatBurns) {
  struct {
    int hardness, stomp;
    bool visible, dies, bursts;
  } cases[] = {{SOFT, STOMPABLE, true, true, true},    {HARD, SPIKED, true, true, true},
               {HARDER, STOMPABLE, true, false, true}, {INVULNERABLE, STOMPABLE, true, false, true},
               {SOFT, WORTHLESS, true, false, true},   {SOFT, STOMPABLE, false, false, false}};
  for (const auto& c : cases) {
    Stage stage(PELK);
    stage.play();
    auto& enemy = stage.place<Pibbet>(160, Stage::kFloor - 16);
    enemy.hardness = c.hardness;
    enemy.stomp = c.stomp;
    enemy.visible = c.visible;
    Ref<Pibbet> alive(enemy);
    Ref<Fireball> shot(thrown(140, 14));
    stage.run(6);
    EXPECT_EQ(!alive, c.dies) << c.hardness << " " << c.stomp;
    EXPECT_EQ(!shot, c.bursts) << c.hardness << " " << c.stomp;
    EXPECT_EQ(global.score, c.dies ? 200 : 0);
  }
}

template <class Shot>
void thaw_two() {
  Stage stage(PELK);
  stage.play();
  stage.place<Icecoin>(160, Stage::kFloor - 16);
  stage.place<Icecoin>(160, Stage::kFloor - 32);
  thrown<Shot>(140, 22);
  stage.run(8);
  EXPECT_EQ(count<Icecoin>(), 0);
  EXPECT_EQ(count<Coin>(), 2);
}
TEST(Fireballs, ThawAllCoinsAround) {
  thaw_two<Fireball>();
  thaw_two<Fireball_b>();
}

TEST(Fireballs, SplashOnceAndEndOnlyInLavaAndPoison) {
  struct {
    Style style;
    Theme theme;
    bool night;
    KindId splash;
    bool ends;
  } cases[] = {{PELK, "forest", false, kind<Splash_agua>, false},
               {PELK, "forest", true, kind<Splash_posion>, true},
               {TESK, "castle", false, kind<Splash_lava>, true},
               {ORVO, "castle", false, kNoKind, true},
               {ORVO, "beach", false, kNoKind, false}};
  for (const auto& c : cases)
    for (double height : {30, 41, 52, 63}) {
      Stage stage(c.style, c.theme, c.night);
      make<Lava_water>(0, Stage::kFloor - 60);
      Ref<Fireball> shot(thrown(100, 60 + height));
      std::set<std::uint64_t> splashes;
      for (int i = 0; i < 25; ++i) {
        stage.run(1);
        for (KindId family : families<Splash_agua, Splash_posion, Splash_lava>)
          for (const Instance* splash : world.all(family)) {
            EXPECT_EQ(splash->kind(), c.splash);
            splashes.insert(splash->id());
          }
      }
      EXPECT_EQ(splashes.size(), c.splash == kNoKind ? 0 : 1) << c.theme.name() << " " << height;
      EXPECT_EQ(!shot, c.ends) << c.theme.name() << " " << height;
    }
}

TEST(Fireballs, EndInABurstOfGold) {
  Stage stage(PELK);
  stage.play();
  Ref<Pibbet> near(stage.place<Pibbet>(172, Stage::kFloor - 16));
  Ref<Flipblock> brick(stage.place<Flipblock>(160, Stage::kFloor - 40));
  auto& block = stage.place<Block>(144, Stage::kFloor - 40);
  make<Fireball_b>(160, Stage::kFloor - 24).burst();
  stage.run(1);
  EXPECT_FALSE(near);
  EXPECT_FALSE(brick);
  EXPECT_TRUE(exists<Coin>()) << "in place of the brick";
  EXPECT_TRUE(block.ready);
  stage.run(60);
  EXPECT_FALSE(exists<Gold_explosion>());
}

}  // namespace
