#include "enemies/walkers/pyrrot.h"

#include "core/remains/enemy_dead.h"
#include "core/remains/wings_dead.h"
#include "items/blocks/block.h"
#include "items/pickups/key.h"
#include "level/land/lava_water.h"
#include "mounts/carried/explosion.h"
#include "mounts/carried/pyrrot_hold.h"
#include "tests/stage.h"

namespace {

constexpr double kX = 200, kOnFloor = Stage::kFloor - 16;
constexpr Style kAll[] = {ORVO, TESK, PELK, KAVRA};

int frames_until_blast(Stage& stage) {
  int frames = 0;
  for (; frames < 700 && !exists<Explosion>(); ++frames) stage.run(1);
  return frames;
}

TEST(Walking_bombs, AreLitByAStompAndGoOffFiveSecondsLater) {
  for (Style style : kAll) {
    Stage stage(style);
    auto& bomb = stage.place<Pyrrot>(kX, kOnFloor);
    stage.run(10);
    EXPECT_EQ(bomb.hspeed, -0.5);
    bomb.stomped(bomb);
    ASSERT_TRUE(exists<Pyrrot_hold>());
    EXPECT_EQ(frames_until_blast(stage), 300);
    EXPECT_FALSE(exists<Pyrrot_hold>());
  }
}

// After a plain stomp it bursts when it would have; a spin jump gives it the whole time again.
TEST(Walking_bombs, OnceLitBurstWhenTheyWouldHave) {
  for (bool spin : {false, true}) {
    Stage stage(PELK);
    Hero& hero = stage.play(300);
    stage.place<Pyrrot_ready>(260, kOnFloor);
    stage.run(200);
    auto* lit = first<Pyrrot_ready>();
    ASSERT_NE(lit, nullptr);
    if (!spin) {
      lit->stomped(hero);
    } else {
      hero.x = lit->x;
      hero.y = lit->y - 30;
      hero.vspeed = 2;
      hero.stompstyle = true;
      lit->touch_hero(hero);
      ASSERT_TRUE(exists<Pyrrot_hold>());
      EXPECT_EQ(std::abs(first<Pyrrot_hold>()->hspeed), 4.2);
    }
    EXPECT_NEAR(frames_until_blast(stage), spin ? 300 : 100, 1);
  }
}

TEST(Walking_bombs, KeepWhatTheyCarryWhenLit) {
  enum { WINGS, PARACHUTE, KEY };
  for (int gear : {WINGS, PARACHUTE, KEY}) {
    SCOPED_TRACE(gear);
    Stage stage;
    stage.play();
    auto& bomb = stage.place<Pyrrot>(kX, 280);
    bomb.wings = gear == WINGS;
    bomb.paracaidas = gear == PARACHUTE;
    bomb.key = gear == KEY;
    bomb.catch_fire(1);
    stage.run(30);
    auto* lit = first<Pyrrot_ready>();
    ASSERT_NE(lit, nullptr);
    EXPECT_EQ(lit->wings, gear == WINGS);
    EXPECT_EQ(lit->paracaidas, gear == PARACHUTE);
    EXPECT_EQ(lit->key, gear == KEY);
    EXPECT_FALSE(exists<Wings_dead>() || exists<Key_appear>()) << "is lost";
  }
}

TEST(Walking_bombs, PopUpLitFromABumpedBlock) {
  Stage stage;
  stage.play();
  auto& block = stage.place<Block>(kX - 8, 300);
  stage.place<Pyrrot>(kX, 300 - 16).alarm[Physicsparent::SETS_OFF] = 0;
  stage.run(5);
  block.bump_up();
  stage.run(12);
  EXPECT_FALSE(exists<Pyrrot>());
  ASSERT_EQ(count<Pyrrot_hold>(), 1);
  EXPECT_LT(first<Pyrrot_hold>()->y, 300 - 24);
}

TEST(Walking_bombs, FlyLevelThroughWallsUntilStomped) {
  Stage stage(TESK);
  stage.play();
  stage.wall(240, 200, 1, 10);
  Ref<Pyrrot> bomb = stage.place<Pyrrot>(300, 280);
  bomb->wings = true;
  stage.run(120);
  EXPECT_NEAR(bomb->x, 300 - 0.5 * 118, 1);
  EXPECT_EQ(bomb->y, 280);
  EXPECT_TRUE(bomb->sprite == spr<"spr_TESK_pyrrot_wings">);

  bomb->stomped(*bomb);
  ASSERT_TRUE(bomb);
  EXPECT_EQ(first<Wings_dead>()->x, bomb->x + 9) << "on the side where it wore them";
  EXPECT_EQ(first<Wings_dead>()->y, bomb->y + 9);
  stage.run(80);
  EXPECT_EQ(bomb->bottom(), Stage::kFloor);
  EXPECT_EQ(std::abs(bomb->hspeed), 0.5);
}

TEST(Walking_bombs, WithoutWingsLeaveTheWallThatTheyFlewThrough) {
  for (bool struck : {false, true}) {
    Stage stage;
    stage.play();
    stage.wall(kX - 16, kOnFloor - 64, 2, 5);
    auto& bomb = stage.place<Pyrrot>(kX, kOnFloor - 32);
    bomb.wings = true;
    struck ? bomb.flipped(bomb) : bomb.stomped(bomb);
    stage.run(40);
    const Instance* left = struck ? world.first(kind<Pyrrot_hold>) : &bomb;
    ASSERT_NE(left, nullptr);
    EXPECT_FALSE(left->meeting<Solid>(0, -4)) << struck;
    EXPECT_NEAR(left->bottom(), Stage::kFloor, 1) << struck;
  }
}

TEST(Walking_bombs, GoOffInLavaAndWhenCrushedButNotWhenKilled) {
  enum { LAVA, POISON, CRUSHED, KILLED };
  for (int fate : {LAVA, POISON, CRUSHED, KILLED}) {
    SCOPED_TRACE(fate);
    Stage stage(ORVO, fate == POISON ? Theme("forest") : Theme("castle"), true);
    Ref<Pyrrot> bomb = stage.place<Pyrrot>(kX, kOnFloor);
    EXPECT_TRUE(bomb->sprite == spr<"spr_ORVO_pyrrot_night">);
    stage.run(2);
    if (fate <= POISON) stage.place<Lava_water>(0, kOnFloor - (fate == LAVA ? 4 : 40));
    if (fate == CRUSHED) bomb->goes_off();
    if (fate == KILLED) bomb->die(*bomb);
    stage.run(1);
    EXPECT_FALSE(bomb);
    EXPECT_EQ(exists<Explosion>(), fate == LAVA || fate == CRUSHED);
    EXPECT_EQ(exists<Enemy_dead>(), fate == KILLED);
    if (auto* corpse = first<Enemy_dead>()) {
      EXPECT_EQ(corpse->frame, 1) << "the dark one";
    }
  }
}

TEST(Walking_bombs, HangFromParachutesAndWalkOff) {
  for (bool lit : {false, true}) {
    Stage stage(PELK);
    Pyrrot& bomb = lit ? stage.place<Pyrrot_ready>(kX, 320) : stage.place<Pyrrot>(kX, 320);
    bomb.paracaidas = true;
    const Sprite walking = bomb.sprite;
    stage.run(3);
    EXPECT_FALSE(bomb.sprite == walking);
    for (int i = 0; i < 200 && bomb.paracaidas; ++i) stage.run(1);
    EXPECT_TRUE(bomb.sprite == walking);
    stage.run(12);
    EXPECT_EQ(bomb.hspeed, lit ? -0.7 : -0.5);
  }
}

TEST(Lit_bombs, AreKickedBySpinJumpsOnly) {
  for (bool spin : {false, true}) {
    Stage stage;
    Hero& hero = stage.play(kX);
    auto& bomb = stage.place<Pyrrot_hold>(kX + 4, kOnFloor);
    hero.stompstyle = spin;
    bomb.stomped(hero);
    EXPECT_EQ(bomb.hspeed, spin ? 4.2 : 0);
  }
}

TEST(Lit_bombs, DieWithoutABlast) {
  Stage stage(KAVRA);
  stage.play();
  Ref<Pyrrot_hold> bomb = stage.place<Pyrrot_hold>(kX, kOnFloor);
  stage.run(30);
  EXPECT_TRUE(snd<"snd_KAVRA_pyrrot_charge">.playing());
  stage.place<Explosion>(kX, kOnFloor);
  stage.run(1);
  EXPECT_FALSE(bomb);
  EXPECT_TRUE(exists<Enemy_dead>());
  EXPECT_FALSE(snd<"snd_KAVRA_pyrrot_charge">.playing());
  EXPECT_EQ(count<Explosion>(), 1);
}

}  // namespace
