#include "core/parents/score.h"
#include "core/remains/paracaidas_go.h"
#include "core/remains/wings_dead.h"
#include "hero/transform.h"
#include "items/blocks/block.h"
#include "items/effects/effects.h"
#include "items/pickups/megamushroom.h"
#include "items/pickups/mushroom.h"
#include "items/pickups/oneup.h"
#include "level/land/lava_water.h"
#include "tests/hero/field.h"

namespace {

class Growth : public Field {
 protected:
  static constexpr double kX = 600, kY = kFloor - 16;
};

TEST_F(Growth, MakesASmallHeroBigAndOthersRicher) {
  for (int form : {SMALL, BIG, FIRE}) {
    start(PELK, form);
    make<Mushroom>(kX, kY);
    hero().x = kX + 20;
    run(60);
    EXPECT_EQ(global.powerup, form == SMALL ? BIG : form);
    EXPECT_EQ(global.score, 1000);
    EXPECT_FALSE(exists<Mushroom>());
  }
}

TEST_F(Growth, TurnsAtWallsButLeapsAtNight) {
  for (bool night : {false, true}) {
    start(PELK, SMALL, "ground", night);
    put<Solid>(kX + 64, kY);
    auto& mushroom = make<Mushroom>(kX, kY);
    run(200);
    EXPECT_EQ(mushroom.x > kX + 64, night);
  }
}

TEST_F(Growth, ABumpThrowsItAwayOrSquashesIt) {
  for (bool ceiling : {false, true}) {
    start(PELK);
    auto& block = make<Block>(kX, kY - 48);
    if (ceiling) put<Solid>(kX, kY - 80);
    Ref<Mushroom> mushroom = make<Mushroom>(kX - 4, kY - 64);
    mushroom->alarm[Physicsparent::SETS_OFF] = 0;
    run(4);
    block.bump_up();
    run(4);
    EXPECT_EQ(!mushroom, ceiling);
    if (mushroom) {
      EXPECT_LT(mushroom->y, kY - 70);
      EXPECT_EQ(mushroom->hspeed, -1);
    }
  }
}

TEST_F(Growth, ABlockPoundedDownSquashesIt) {
  for (KindId item : {kind<Mushroom>, kind<Oneup>, kind<Megamushroom>}) {
    start(PELK);
    Ref<> below = *world.make(item, kX, kY);
    below->y += kFloor - 1 - below->bottom();
    below->alarm[Physicsparent::SETS_OFF] = 0;
    auto& block = make<Block>(kX, below->top() - kCell);
    run(3);
    ASSERT_TRUE(below);
    block.bump_down();
    run(5);
    EXPECT_FALSE(below) << kind_name(item);
  }
}

TEST_F(Growth, SlowsToItsPaceAfterALaunch) {
  start(ORVO);
  auto& mushroom = make<Megamushroom>(kX, kY);
  mushroom.alarm[Physicsparent::SETS_OFF] = 0;
  mushroom.hspeed = 3.5;
  run(29);
  EXPECT_GT(mushroom.hspeed, 1.1);
  run(5);
  EXPECT_EQ(mushroom.hspeed, 1.1);
}

TEST_F(Growth, GivesALifeByDay) {
  make<Oneup>(kX, kY);
  hero().x = kX + 12;
  run_until(exists<Score>);
  EXPECT_LT(first<Score>()->y, hero().y) << "over his face";
  EXPECT_EQ(global.liveleves, 1);
  EXPECT_EQ(global.powerup, SMALL);
}

TEST_F(Growth, ChasesAndPoisonsAtNightOnTheGround) {
  start(PELK, BIG, "ground", true);
  Ref<Oneup> poison = make<Oneup>(kX, kY);
  EXPECT_TRUE(poison->rotten);
  hero().x = kX - 100;
  hero().invincible = Hero::FLICKERING;
  run(40);
  EXPECT_LT(poison->hspeed, -0.9);
  for (int i = 0; i < 200 && poison; ++i) {
    hero().invincible = poison->x < kX - 110 ? Hero::VULNERABLE : Hero::FLICKERING;
    run(1);
  }
  EXPECT_FALSE(poison);
  EXPECT_TRUE(exists<Pelto_transform2>());
  EXPECT_EQ(global.liveleves, 0);
}

TEST_F(Growth, LeavesItsWings) {
  auto& life = make<Oneup>(kX, 200);
  life.wings = true;
  run(60);
  EXPECT_NEAR(life.y, 200, 24);
  EXPECT_NEAR(life.x, kX - 29, 1);
  remove(life);
  EXPECT_EQ(count<Wings_dead>(), 2);
}

TEST_F(Growth, FliesOnThroughAWallAndTheGapsInIt) {
  auto fly = [&](Powerupparent& item) {
    item.wings = true;
    for (double wall : {16, 48}) put<Solid>(kX - wall, 192).yscale = 4;
    run(160);
    EXPECT_NEAR(item.x, kX - 79, 2);
  };
  fly(make<Oneup>(kX, 200));
  start(PELK);
  fly(make<Mushroom>(kX, 200));
}

TEST_F(Growth, DriftsDownOnAParachuteThenFlies) {
  auto& item = make<Megamushroom>(kX, 200);
  item.wings = item.paracaidas = true;
  double left = kX;
  run_until([&] {
    left = std::min<double>(left, item.x);
    return !item.paracaidas;
  });
  EXPECT_NEAR(left, kX - 28, 2);
  EXPECT_TRUE(exists<Paracaidas_go>());
  double landed = item.y;
  run(120);
  EXPECT_NEAR(item.y, landed - 32, 24);
}

TEST_F(Growth, IsAPlainMushroomForASmallHero) {
  for (int form : {SMALL, BIG}) {
    start(ORVO, form);
    auto& item = make<Megamushroom>(300, 100);  // it changes once it is seen
    item.progresivo = item.wings = true;
    run(1);
    EXPECT_TRUE(exists<Megamushroom>());
    item.y = 300;
    run(1);
    EXPECT_EQ(exists<Megamushroom>(), form == BIG);
    EXPECT_TRUE(form == BIG || first<Mushroom>()->wings);
  }
}

TEST_F(Growth, BurnsInLavaOnly) {
  for (Theme theme : {Theme("castle"), Theme("beach")}) {
    start(PELK, SMALL, theme);
    make<Lava_water>(0, 200);
    make<Mushroom>(kX, 201);
    run(1);
    EXPECT_EQ(exists<Mushroom>(), theme == "beach");
  }
}

TEST_F(Growth, PlayOnceAndAreGone) {
  make<Smoke>(kX, kY);
  make<Splash_agua>(kX, kY);
  make<Rotten_signal>(kX, kY);
  make<Bubble>(kX, kY);  // on dry land
  run(10);
  EXPECT_TRUE(exists<Smoke>());
  run(120);
  EXPECT_FALSE(exists<Smoke>() || exists<Splash_agua>() || exists<Rotten_signal>() ||
               exists<Bubble>());
}

TEST_F(Growth, ASwimmersBubblesAreGoneOnceTheyHaveLeftTheView) {
  start(PELK, SMALL, "underwater");  // a sea without a surface
  run(3000);
  const int bubbles = world.count(kind<Bubble>, true);
  EXPECT_GT(bubbles, 0);
  EXPECT_LT(bubbles, 10);
}

TEST_F(Growth, AWingedItemKeepsItsWingsAsAMushroom) {
  auto& flower = *static_cast<Powerupparent*>(make_kind<Fireflower>(hero().x + 100, kY - 64));
  flower.wings = flower.progresivo = true;
  run(2);
  ASSERT_TRUE(exists<Mushroom>());
  EXPECT_TRUE(first<Mushroom>()->wings);
  EXPECT_FALSE(exists<Wings_dead>());
}

}  // namespace
