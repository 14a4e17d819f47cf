#include "enemies/walkers/pyrrot.h"

#include "core/remains/enemy_dead.h"
#include "core/remains/wings_dead.h"
#include "items/blocks/block.h"
#include "items/blocks/crush.h"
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

TEST(Cookers, AreLitByAStompAndGoOffFiveSecondsLater) {
  for (Style style : kAll) {
    Stage stage(style);
    auto& cooker = stage.place<Pyrrot>(kX, kOnFloor);
    stage.run(10);
    EXPECT_EQ(cooker.hspeed, -0.5);
    cooker.stomped(cooker);
    ASSERT_TRUE(exists<Pyrrot_hold>());
    EXPECT_EQ(frames_until_blast(stage), 300);
    EXPECT_FALSE(exists<Pyrrot_hold>());
  }
}

// After a plain stomp it bursts when it would have; a spin jump gives it the whole time again.
TEST(Cookers, OnceLitBurstWhenTheyWouldHave) {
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

TEST(Cookers, KeepWhatTheyCarryWhenLit) {
  enum { WINGS, PARACHUTE, KEY };
  for (int gear : {WINGS, PARACHUTE, KEY}) {
    SCOPED_TRACE(gear);
    Stage stage;
    stage.play();
    auto& cooker = stage.place<Pyrrot>(kX, 280);
    cooker.wings = gear == WINGS;
    cooker.paracaidas = gear == PARACHUTE;
    cooker.key = gear == KEY;
    cooker.catch_fire(1);
    stage.run(30);
    auto* lit = first<Pyrrot_ready>();
    ASSERT_NE(lit, nullptr);
    EXPECT_EQ(lit->wings, gear == WINGS);
    EXPECT_EQ(lit->paracaidas, gear == PARACHUTE);
    EXPECT_EQ(lit->key, gear == KEY);
    EXPECT_FALSE(exists<Wings_dead>() || exists<Key_appear>()) << "is lost";
  }
}

TEST(Cookers, PopUpLitFromABumpedBlock) {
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

TEST(Cookers, FlyLevelThroughWallsUntilStomped) {
  Stage stage(TESK);
  stage.play();
  stage.wall(240, 200, 1, 10);
  Ref<Pyrrot> cooker = stage.place<Pyrrot>(300, 280);
  cooker->wings = true;
  stage.run(120);
  EXPECT_NEAR(cooker->x, 300 - 0.5 * 118, 1);
  EXPECT_EQ(cooker->y, 280);
  EXPECT_TRUE(cooker->sprite == spr<"spr_TESK_pyrrot_wings">);

  cooker->stomped(*cooker);
  ASSERT_TRUE(cooker);
  EXPECT_EQ(first<Wings_dead>()->x, cooker->x + 9) << "on the side where it wore them";
  EXPECT_EQ(first<Wings_dead>()->y, cooker->y + 9);
  stage.run(80);
  EXPECT_EQ(cooker->bottom(), Stage::kFloor);
  EXPECT_EQ(std::abs(cooker->hspeed), 0.5);
}

TEST(Cookers, WithoutWingsLeaveTheWallThatTheyFlewThrough) {
  for (bool struck : {false, true}) {
    Stage stage;
    stage.play();
    stage.wall(kX - 16, kOnFloor - 64, 2, 5);
    auto& cooker = stage.place<Pyrrot>(kX, kOnFloor - 32);
    cooker.wings = true;
    struck ? cooker.flipped(cooker) : cooker.stomped(cooker);
    stage.run(40);
    const Instance* left = struck ? world.first(kind<Pyrrot_hold>) : &cooker;
    ASSERT_NE(left, nullptr);
    EXPECT_FALSE(left->meeting<Solid>(0, -4)) << struck;
    EXPECT_NEAR(left->bottom(), Stage::kFloor, 1) << struck;
  }
}

TEST(Cookers, GoOffInLavaAndWhenCrushedButNotWhenKilled) {
  enum { LAVA, POISON, CRUSHED, WALLED_IN, KILLED };
  for (int fate : {LAVA, POISON, CRUSHED, WALLED_IN, KILLED}) {
    SCOPED_TRACE(fate);
    Stage stage(ORVO, fate == POISON ? Theme("forest") : Theme("castle"), true);
    Ref<Pyrrot> cooker = stage.place<Pyrrot>(kX, kOnFloor);
    EXPECT_TRUE(cooker->sprite == spr<"spr_ORVO_pyrrot_night">);
    stage.run(2);
    if (fate <= POISON) stage.place<Lava_water>(0, kOnFloor - (fate == LAVA ? 4 : 40));
    if (fate == CRUSHED) cooker->goes_off();
    if (fate == WALLED_IN) crush_overlapping(stage.wall(kX - 8, kOnFloor, 1, 1), Crushes::items);
    if (fate == KILLED) cooker->die(*cooker);
    stage.run(1);
    EXPECT_FALSE(cooker);
    EXPECT_EQ(exists<Explosion>(), fate != POISON && fate != KILLED);
    if (auto* blast = first<Explosion>()) {
      EXPECT_NEAR(blast->box().xcentre(), kX, 1);
    }
    EXPECT_EQ(exists<Enemy_dead>(), fate == KILLED);
    if (auto* corpse = first<Enemy_dead>()) {
      EXPECT_EQ(corpse->frame, 1) << "the dark one";
    }
  }
}

TEST(Cookers, HangFromParachutesAndWalkOff) {
  for (bool lit : {false, true}) {
    Stage stage(PELK);
    Pyrrot& cooker = lit ? stage.place<Pyrrot_ready>(kX, 320) : stage.place<Pyrrot>(kX, 320);
    cooker.paracaidas = true;
    const Sprite walking = cooker.sprite;
    stage.run(3);
    EXPECT_FALSE(cooker.sprite == walking);
    for (int i = 0; i < 200 && cooker.paracaidas; ++i) stage.run(1);
    EXPECT_TRUE(cooker.sprite == walking);
    stage.run(12);
    EXPECT_EQ(cooker.hspeed, lit ? -0.7 : -0.5);
  }
}

TEST(Hot_cookers, AreKickedBySpinJumpsOnly) {
  for (bool spin : {false, true}) {
    Stage stage;
    Hero& hero = stage.play(kX);
    auto& cooker = stage.place<Pyrrot_hold>(kX + 4, kOnFloor);
    hero.stompstyle = spin;
    cooker.stomped(hero);
    EXPECT_EQ(cooker.hspeed, spin ? 4.2 : 0);
  }
}

TEST(Hot_cookers, DieWithoutABlast) {
  Stage stage(KAVRA);
  stage.play();
  Ref<Pyrrot_hold> cooker = stage.place<Pyrrot_hold>(kX, kOnFloor);
  stage.run(30);
  EXPECT_TRUE(snd<"snd_KAVRA_pyrrot_charge">.playing());
  stage.place<Explosion>(kX, kOnFloor);
  stage.run(1);
  EXPECT_FALSE(cooker);
  EXPECT_TRUE(exists<Enemy_dead>());
  EXPECT_FALSE(snd<"snd_KAVRA_pyrrot_charge">.playing());
  EXPECT_EQ(count<Explosion>(), 1);
}

}  // namespace
