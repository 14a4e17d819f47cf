#include <gtest/gtest.h>

#include "core/parents/surroundings.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/quelo.h"
#include "hero/blows/hit_areas.h"
#include "hero/blows/kest_sword.h"
#include "hero/blows/shield.h"
#include "hero/pelto.h"
#include "hero/shots/kest_arrow.h"
#include "hero/shots/kest_bomb.h"
#include "items/blocks/block.h"
#include "items/blocks/flipblock.h"
#include "mounts/carried/explosion.h"
#include "tests/hero/field.h"

namespace {

class Blows : public Field {
 protected:
  template <class T>
  T& at(double x, double above_floor) {
    return make<T>(x, kFloor - above_floor);
  }
  template <class T>
  static int broken_or_bumped() {
    int hit = 0;
    for (Instance* block : world.all(kind<T>)) hit += static_cast<Blockparent*>(block)->ready;
    return hit;
  }
};

TEST_F(Blows, TheFanStrikesOneBlockAndWhoeverIsThere) {
  start(TESK, LEAF);
  Ref<Pibbet> walker(at<Pibbet>(kStart + 14, 16));
  at<Flipblock>(kStart + 10, 28);
  at<Flipblock>(kStart - 26, 28);
  tap(global.lanzar_agarrar);
  run(4);
  EXPECT_TRUE(exists<Spinner>());
  EXPECT_FALSE(hero().visible);
  EXPECT_FALSE(walker);
  EXPECT_EQ(count<Flipblock>(), 1);
  run(30);
  EXPECT_FALSE(exists<Spinner>());
  EXPECT_TRUE(hero().visible);
}

TEST_F(Blows, TheSwordKillsAndBumpsOnce) {
  start(ORVO, COSTUME);
  Ref<Pibbet> soft(at<Pibbet>(kStart + 14, 16));
  Ref<Pibbet> hard(at<Pibbet>(kStart + 12, 16));
  hard->hardness = INVULNERABLE;
  hero().invincible = Hero::FLICKERING;
  tap(global.lanzar_agarrar);
  run(3);
  EXPECT_TRUE(exists<Kest_atack>());
  EXPECT_FALSE(soft);
  EXPECT_TRUE(hard);
  EXPECT_EQ(global.score, 200);
}

TEST_F(Blows, TheThrustFallsThroughEnemiesAndBouncesOffBlocks) {
  start(ORVO, COSTUME);
  hold(global.saltar);
  run(14);
  release(global.saltar);
  Ref<Quelo> below(at<Quelo>(hero().x, 16));
  below->alarm[Physicsparent::SETS_OFF] = 0;  // it waits
  tap(global.abajo);
  EXPECT_EQ(first<Pelto>()->down_atack, Hero::WINDING_UP);
  run(45);
  EXPECT_FALSE(below);
  EXPECT_FALSE(exists<Shell>()) << "only the slash turns it over";
  EXPECT_EQ(first<Pelto>()->down_atack, Hero::NO_STRIKE);
  EXPECT_FALSE(exists<Kest_down_atack>());
  EXPECT_EQ(hero().disablecontrols, Hero::ENABLED);

  auto& block = at<Block>(kStart - 8, 16);
  hero().x = kStart;
  hero().y = kFloor - 100;
  run(8);
  tap(global.abajo);
  double highest = 0;
  for (int i = 0; i < 60; ++i) {
    run();
    highest = std::min(highest, hero().vspeed.get());
  }
  EXPECT_LT(highest, -3);
  EXPECT_TRUE(block.sprite.get());
}

TEST_F(Blows, TheDashEndsAtAWall) {
  start(ORVO, COSTUME);
  for (int row = 1; row <= 4; ++row) put<Solid>(kStart + 120, kFloor - row * kCell);
  hold(global.lanzar_agarrar);
  run(3);  // the slash ends later
  hold(global.abajo);
  run(60);
  EXPECT_EQ(first<Pelto>()->dash_atack, Hero::STRIKING);
  release(global.abajo);
  double back = 0;
  for (int i = 0; i < 90; ++i) {
    run();
    back = std::min(back, hero().hspeed.get());
  }
  EXPECT_LT(back, -1);
  EXPECT_EQ(first<Pelto>()->dash_atack, Hero::NO_STRIKE);
  EXPECT_TRUE(hero().visible);
}

TEST_F(Blows, TheShieldIsAWallToWalkers) {
  start(ORVO, COSTUME);
  hold(global.abajo);
  run(3);
  ASSERT_TRUE(exists<Shield_right>());
  auto& walker = at<Pibbet>(kStart + 40, 16);
  run(120);
  EXPECT_GT(walker.hspeed, 0);
  EXPECT_FALSE(walker.gone());
  release(global.abajo);
  run(3);
  EXPECT_FALSE(exists<Shield_right>());
}

// Arrows and bombs.

TEST_F(Blows, TheBowShootsWhereHeAims) {
  struct {
    int key;
    double direction;
  } cases[] = {{0, 0}, {global.arriba, 60}, {global.abajo, 330}};
  for (const auto& c : cases) {
    start(ORVO, COSTUME);
    hold(global.saltar_spin);
    run(30);
    if (c.key) tap(c.key);
    EXPECT_TRUE(first<Pelto>()->arrow_ready);
    release(global.saltar_spin);
    run(1);
    ASSERT_TRUE(exists<Kest_arrow>()) << c.direction;
    run(1);
    EXPECT_NEAR(first<Kest_arrow>()->speed(), 6.5, 0.3);
    EXPECT_NEAR(first<Kest_arrow>()->direction(), c.direction == 0 ? 358 : c.direction, 4);
    EXPECT_EQ(first<Pelto>()->arrow, 0);
    EXPECT_TRUE(hero().visible);
  }
  start(ORVO, COSTUME);
  hold(global.saltar_spin);
  run(6);
  release(global.saltar_spin);
  run(3);
  EXPECT_FALSE(exists<Kest_arrow>()) << "let go too early";
}

TEST_F(Blows, ABombExplodesInTheHand) {
  start(ORVO, COSTUME);
  hold(global.lanzar_agarrar);
  run(30);
  tap(global.arriba);
  ASSERT_TRUE(exists<Kest_bomb>());
  EXPECT_EQ(hero().holding, Hero::CARRYING);
  for (int i = 1; i < 190; ++i) {
    if (i == 100)
      tap(global.arriba);
    else
      run();
    ASSERT_EQ(count<Kest_bomb>(), 1) << i;
  }
  run();
  EXPECT_FALSE(exists<Kest_bomb>());
  EXPECT_TRUE(exists<Explosion>());
  run(3);
  EXPECT_EQ(global.powerup, SMALL);
  EXPECT_EQ(hero().holding, Hero::FREE);
}

TEST_F(Blows, ABombFliesAsFastAsHeRunsAndWalksAtNight) {
  start(ORVO, COSTUME, "ground", true);
  hold(global.lanzar_agarrar);
  run(20);
  tap(global.arriba);
  hero().hspeed = 2;
  release(global.lanzar_agarrar);
  run(1);
  auto& bomb = *first<Kest_bomb>();
  EXPECT_FALSE(bomb.held);
  EXPECT_NEAR(bomb.hspeed, 4, 0.3);
  run(100);
  EXPECT_TRUE(bomb.walk);
  EXPECT_NEAR(bomb.hspeed, 0.5, 1e-6);
}

// Areas without a picture.

TEST_F(Blows, TheBellySlideSparesOnlyTheSpiked) {
  start(PELK);
  first<Pelto>()->slide = 1;
  Ref<Pibbet> soft(at<Pibbet>(kStart + 20, 16)), spiked(at<Pibbet>(kStart + 18, 16));
  spiked->stomp = SPIKED;
  hero().invincible = Hero::FLICKERING;
  make<Penguin_attack>(kStart, kFloor - 20);
  run(3);
  EXPECT_FALSE(soft);
  EXPECT_TRUE(spiked);
  first<Pelto>()->slide = 2;
  run(2);
  EXPECT_FALSE(exists<Penguin_attack>());
}

TEST_F(Blows, ABumperTurnsOverAndCounts) {
  for (int i = 0; i < 3; ++i) at<Pibbet>(300, 16);
  auto& block = at<Block>(306, 16);
  at<Blockbumper>(300, 14);
  run(2);
  EXPECT_TRUE(block.ready);
  EXPECT_EQ(global.score, 200 + 400 + 800);
  run(3);
  EXPECT_FALSE(exists<Blockbumper>());
}

}  // namespace
