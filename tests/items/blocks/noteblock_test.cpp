#include "items/blocks/noteblock.h"

#include <gmock/gmock.h>

#include "core/words/contents.h"
#include "enemies/walkers/pibbet.h"
#include "hero/pelto.h"
#include "items/blocks/powerupsprout.h"
#include "items/pickups/mushroom.h"
#include "mounts/carried/enemyfrozen.h"
#include "tests/stage.h"

namespace {

constexpr double kY = 320;

// The hero comes down on a block at 160, 320; returns how he leaves it.
double bounce(Stage& stage, int key = 0) {
  stage.hero().x = 168;
  stage.hero().y = kY - Hero::kHeight - 20;
  stage.hero().vspeed = 1;
  for (int i = 0; i < 60; ++i) {
    stage.run(1);
    if (i == 6 && key != 0) stage.hold(key);
    if (stage.hero().vspeed < 0) return stage.hero().vspeed;
  }
  return 0;
}

TEST(NoteBlock, ThrowsUpTheHeroByHisKeys) {
  struct {
    Style style;
    int key;
    int jump;
    bool spins;
  } cases[] = {{ORVO, 0, Pelto::SPENT, false},
               {ORVO, global.saltar, Pelto::RISING, false},
               {TESK, global.saltar_spin, Pelto::SPENT, false},
               {PELK, global.saltar_spin, Pelto::GROUNDED, true},
               {KAVRA, global.saltar_spin, Pelto::GROUNDED, true}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.style << " key " << c.key);
    Stage stage(c.style);
    stage.place<Noteblock>(160, kY);
    stage.play();
    EXPECT_NEAR(bounce(stage, c.key), -5, 0.3);
    EXPECT_EQ(stage.hero().stompstyle, c.spins);
    EXPECT_EQ(c.spins ? c.jump : first<Pelto>()->jumpnow, c.jump);
  }
}

TEST(NoteBlock, LeavesTheHeroOnWhatLiesBesideIt) {
  Stage stage;
  stage.place<Noteblock>(176, kY);
  stage.wall<Solidtop>(160, kY, 1, 1);
  stage.play();
  stage.hero().x = 173;  // a corner of him is over the block
  stage.hero().y = kY - Pelto::kHeight - 20;
  for (int frame = 0; frame < 60; ++frame) {
    stage.run(1);
    ASSERT_GE(stage.hero().vspeed, 0) << "frame " << frame;
  }
  EXPECT_EQ(stage.hero().y, kY - Pelto::kHeight);
}

TEST(NoteBlock, LetsHimWalkOnWhereItCannotThrowHimUp) {
  for (Form form : {SMALL, BIG})
    for (int way : {1, -1}) {
      Stage stage;
      global.powerup = form;
      for (int i = 0; i < 9; ++i) stage.place<Noteblock>(128 + 16 * i, kY);
      stage.wall(128, kY - (form == SMALL ? 32 : 48), 9, 1);
      Hero& hero = stage.play(200);
      hero.y = kY - Hero::kHeight;
      stage.hold(way > 0 ? global.derecha : global.izquierda);
      stage.run_until([&] { return (hero.x - 200) * way > 40; }, 200);
    }
}

TEST(NoteBlock, LaunchesWalkersSlowerInWater) {
  for (Theme theme : {Theme("ground"), Theme("underwater")}) {
    Stage stage(ORVO, theme);
    stage.place<Noteblock>(160, kY);
    auto& walker = stage.place<Pibbet>(168, kY - 40);
    walker.alarm[Physicsparent::SETS_OFF] = 0;
    double left = 0;
    for (int i = 0; i < 200 && left == 0; ++i) {
      stage.run(1);
      if (walker.vspeed < 0) left = walker.vspeed;
    }
    EXPECT_NEAR(left, theme == "ground" ? -5.225 : -2.6125, 0.021);
  }
}

TEST(NoteBlock, LaunchesIceFromUnderItsOwnTop) {
  Stage stage;
  stage.place<Noteblock>(160, kY);
  stage.play();
  auto& ice = stage.place<Enemyfrozen>(160, kY - 40);
  for (int i = 0; i < 60 && ice.vspeed >= 0; ++i) stage.run(1);
  EXPECT_LT(ice.vspeed, -5);
}

TEST(NoteBlock, GivesWhatItHoldsUpWhenHitAndDownWhenStoodOn) {
  for (bool hit : {true, false}) {
    Stage stage(ORVO);
    auto& block = stage.place<Noteblock>(160, kY);
    block.sprout = BIG;
    stage.play();
    if (hit)
      block.bump_by_head();
    else
      bounce(stage);
    ASSERT_TRUE(exists<Powerupsprout>());
    EXPECT_EQ(first<Powerupsprout>()->downwards, !hit);
    stage.run(30);
    EXPECT_EQ(block.y, kY);
    EXPECT_GT(block.depth, stage.hero().depth) << "behind him";
    EXPECT_FALSE(block.ready);
    EXPECT_EQ(count<Powerupsprout>() + count<Mushroom>(), 1) << "it gives it once";
  }
}

TEST(NoteBlock, DoesNotStrikeWhatItLetsOutUnderALowCeiling) {
  for (int content : {SCISSORS, BEETLE, SHOCK_BLOCK}) {
    Stage stage(ORVO);
    stage.wall(96, kY - 32, 10, 1);
    stage.wall(96, kY, 4, 1);
    stage.wall(176, kY, 5, 1);
    auto& block = stage.place<Noteblock>(160, kY);
    block.sprout = content;
    block.wings = content == BEETLE;
    stage.run(1);
    block.bump_by_head();
    stage.run(60);
    EXPECT_NE(world.first(constant_get_kind(content)), nullptr) << content;
  }
}

TEST(NoteBlock, GivesTheCoinThatWasPutIntoIt) {
  Stage stage(PELK);
  auto& block = stage.place<Noteblock>(160, kY);
  stage.run(1);
  block.bump_by_head();
  EXPECT_EQ(global.coins, 0);
  stage.run(20);
  block.sprout = COIN;
  block.bump_by_head();
  EXPECT_EQ(global.coins, 1);
}

TEST(MusicBlock, PlaysTheLandersInstrument) {
  Stage stage(TESK);
  stage.place<Musicblock>(160, 208);
  stage.place<Pibbet>(168, 170).alarm[Physicsparent::SETS_OFF] = 0;
  bool heard = false;
  for (int i = 0; i < 60; ++i, stage.run(1)) heard |= snd<"snd_musicblock_1">.playing();
  EXPECT_TRUE(heard);
  EXPECT_FALSE(snd<"snd_musicblock_6">.playing());
}

TEST(MusicBlock, ARingingNoteDoesNotBendWhenAHigherOneStarts) {
  Stage stage(TESK);
  constexpr double kTuned = 208, kOctave = 192;
  for (double y : {kTuned, kTuned - kOctave}) {
    stage.place<Musicblock>(160, y);
    stage.place<Pibbet>(168, y - 16).alarm[Physicsparent::SETS_OFF] = 0;
  }
  const Sound note = snd<"snd_musicblock_1">;
  stage.run_until([&] { return note.playing(); });
  stage.run(1);
  remove_all<Pibbet>();
  int rings = 0;
  for (; note.playing(); ++rings) stage.run(1);
  EXPECT_NEAR(rings, note.frames(), 3) << "the lower one, as it was recorded";
}

TEST(PatchedNoteBlock, BearsOneBounce) {
  Stage stage(PELK);
  Ref<Noteblock_s> block = stage.place<Noteblock_s>(160, kY);
  stage.play();
  EXPECT_LT(bounce(stage), -4);
  EXPECT_FALSE(block);
}

}  // namespace
