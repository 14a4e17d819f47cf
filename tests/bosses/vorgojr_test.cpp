#include "bosses/vorgojr.h"

#include "bosses/kavra_vorgojr.h"
#include "bosses/vorgo_dead.h"
#include "bosses/vorgojr_shell.h"
#include "core/remains/enemy_dead.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/shell_held.h"
#include "level/goals/axe_pelk.h"
#include "tests/stage.h"

namespace {

constexpr double kOnFloor = Stage::kFloor - 16;

Vorgojr& face(Style style, double x) {
  return static_cast<Vorgojr&>(
      *world.make(style == KAVRA ? kind<KAVRA_vorgojr> : kind<Vorgojr>, x, kOnFloor));
}

// Runs until something holds; how many frames it took, or -1.
template <class Done>
int frames_until(Stage& stage, Done done, int most = 1200) {
  for (int i = 1; i <= most; ++i) {
    stage.hero().invincible = 100;
    stage.run(1);
    if (done()) return i;
  }
  return -1;
}

// A hero who keeps away finds him in his kettle, and there he stays behind a wall.
TEST(Young_bosses, HideFromFarAway) {
  for (Style style : {ORVO, TESK, PELK}) {
    Stage stage(style);
    Hero& hero = stage.play();
    stage.wall(hero.x + 200, Stage::kFloor - 96, 1, 6);
    face(style, hero.x + 240);
    for (int frames : {30, 1470}) {
      frames_until(
          stage, [] { return false; }, frames);
      EXPECT_FALSE(exists<Vorgojr>()) << style;
      ASSERT_EQ(world.all(kind<Vorgojr_shell>).size(), 1) << style;
      const auto& shell = *first<Vorgojr_shell>();
      EXPECT_EQ(shell.hitpoints, 3);
      EXPECT_EQ(shell.firehitpoints, 5);
    }
  }
}

// Each stomp sends him into his kettle, until the third one ends him; his key is never lost.
TEST(Young_bosses, BearThreeStomps) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    Hero& hero = stage.play(200);
    face(style, 280).key = true;
    for (int left : {2, 1}) {
      frames_until(stage, [] { return exists<Vorgojr>(); });
      auto& boss = *first<Vorgojr>();
      EXPECT_EQ(boss.stomp, 0);
      boss.stomped(hero);
      EXPECT_EQ(boss.stomp, -1);
      const int frames = frames_until(stage, [] { return exists<Vorgojr_shell>(); });
      EXPECT_NEAR(frames, style == KAVRA ? 60 + 32 : 15, 2) << style;
      EXPECT_EQ(first<Vorgojr_shell>()->hitpoints, left);
    }
    ASSERT_GT(frames_until(stage, [] { return exists<Vorgojr>(); }), 0) << style;
    first<Vorgojr>()->stomped(hero);
    frames_until(
        stage, [] { return exists<Enemy_dead>(); }, 40);
    ASSERT_TRUE(exists<Enemy_dead>()) << style;
    EXPECT_TRUE(first<Enemy_dead>()->dead_boss);
    EXPECT_TRUE(exists<Key_appear>());
    stage.run(60);
    EXPECT_FALSE(exists<Vorgojr>()) << style;
    EXPECT_FALSE(exists<Vorgojr_shell>()) << style;
  }
}

// Beaten while the hero is far away, he does not come back: not even if he was about to hide.
TEST(Young_bosses, OfKavraStayBeaten) {
  for (bool hides : {false, true}) {
    Stage stage(KAVRA);
    Hero& hero = stage.play();
    auto& boss = face(KAVRA, hero.x + 150);
    stage.run(10);
    boss.hitpoints = 1;
    if (!hides) boss.stomped(hero);
    hero.x = boss.x - 200;
    stage.run(5);
    if (hides) boss.stomped(hero);
    stage.run(60);
    EXPECT_FALSE(exists<Vorgojr>());
    EXPECT_FALSE(exists<Vorgojr_shell>()) << hides;
  }
}

TEST(Young_bosses, AttackUnderALowCeiling) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    Hero& hero = stage.play(200);
    auto& boss = face(style, hero.x + 100);
    stage.wall(0, boss.top() - 16, 60, 1);
    frames_until(
        stage, [] { return false; }, 3600);
    for (Instance* flame : world.all(kind<Vorgo_fire>)) remove(*flame);
    EXPECT_GT(frames_until(stage, [] { return exists<Vorgo_fire>(); }), 0) << style;
  }
}

// On wings he throws four hammers; nearly beaten, the last one is a shell.
TEST(Young_bosses, OnWingsThrowAShellWhenTheyAreNearlyBeaten) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (int hitpoints : {1, 2}) {
      Stage stage(style);
      Hero& hero = stage.play(200);
      auto& boss = face(style, hero.x + 120);
      boss.wings = true;
      boss.hitpoints = hitpoints;
      EXPECT_GT(frames_until(
                    stage, [] { return exists<Grunhammer>(); }, 150),
                0)
          << style;
      const bool thrown = frames_until(
                              stage, [] { return exists<Shell_held>(); }, 250) > 0;
      EXPECT_EQ(thrown, hitpoints == 1) << style;
    }
}

TEST(Young_bosses, HopAtTheHero) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    Hero& hero = stage.play();
    auto& boss = face(style, hero.x + 150);
    EXPECT_GT(frames_until(
                  stage, [&] { return boss.x < hero.x + 120; }, 300),
              0)
        << style;
  }
}

TEST(Young_bosses, PoundTheGround) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (bool wings : {false, true}) {
      Stage stage(style);
      Hero& hero = stage.play(200);
      auto& boss = face(style, hero.x + 120);
      boss.wings = wings;
      stage.run(10);
      boss.alarm[Vorgojr::HOP] = boss.alarm[Vorgojr::ATTACK] = 0;
      frames_until(stage, [&] { return boss.vspeed == 0 && !boss.fire_anim; });
      boss.alarm[Vorgojr::POUND] = 1;
      ASSERT_GT(frames_until(stage, [&] { return boss.groundpount == Vorgojr::DROPS; }), 0)
          << style << wings;
      EXPECT_EQ(hero.stuntime, 0);
      ASSERT_GT(frames_until(stage, [&] { return boss.groundpount == Vorgojr::LANDED; }), 0);
      EXPECT_GT(hero.stuntime, 0) << style;
      EXPECT_GT(frames_until(stage, [&] { return boss.groundpount == Vorgojr::NONE; }), 0);
    }
}

TEST(Young_bosses, WakeOnTheFallingBridge) {
  Stage stage(PELK, "castle");
  stage.play();
  face(PELK, 300).direct = -1;
  stage.place<Axe_pelk>(600, Stage::kFloor - 32).collapse_enemies();
  ASSERT_TRUE(exists<Vorgojr_dead_castle>());
  auto& body = *first<Vorgojr_dead_castle>();
  EXPECT_EQ(body.direct, -1);
  body.alarm[0] = 1;
  stage.run(2);
  EXPECT_EQ(body.sprite, spr<"spr_vorgojr_walk">);
  EXPECT_GT(body.frame_speed, 0);
}

TEST(Young_bosses, InTheirKettlesRunDownWhomTheyMeet) {
  Stage stage(PELK);
  Hero& hero = stage.play(100);
  auto& shell = stage.place<Vorgojr_shell>(260, kOnFloor);
  stage.place<Pibbet>(180, kOnFloor).alarm[Physicsparent::SETS_OFF] = 0;
  frames_until(
      stage, [] { return !exists<Pibbet>(); }, 200);
  EXPECT_FALSE(exists<Pibbet>());
  EXPECT_LT(shell.hspeed, -1);
  hero.x = shell.x + 150;
  EXPECT_GT(frames_until(stage, [&] { return shell.hspeed > 1; }), 0) << "he turns after him";
}

// A wall between him and the hero throws his kettle up, and does not keep him in it.
TEST(Young_bosses, BounceOffWallsInTheirKettles) {
  Stage stage(PELK);
  Hero& hero = stage.play(200);
  stage.wall(hero.x + 40, Stage::kFloor - 160, 1, 10);
  auto& shell = stage.place<Vorgojr_shell>(hero.x + 80, kOnFloor);
  shell.hitpoints = 2;
  EXPECT_GT(frames_until(
                stage, [&] { return shell.y < kOnFloor - 16; }, 300),
            0);
  EXPECT_GT(frames_until(
                stage, [] { return exists<Vorgojr>(); }, 700),
            0);
}

// He is a little taller than his kettle.
TEST(Young_bosses, LookOutUnderALowRoof) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (const Theme theme : {Theme("ground"), Theme("underwater")}) {
      Stage stage(style, theme);
      stage.play(200).invincible = 10000;
      stage.wall(0, Stage::kFloor - 32, 60, 1);
      auto& shell = stage.place<Vorgojr_shell>(300, kOnFloor);
      shell.hitpoints = 2;
      stage.run_until([] { return exists<Vorgojr>(); }, 700);
      const auto& boss = *first<Vorgojr>();
      stage.run(30);
      EXPECT_NEAR(boss.bottom(), Stage::kFloor, 1) << style << theme.name();
    }
}

// His kettle may halt with its side in a wall.
TEST(Young_bosses, LookOutBesideAWall) {
  for (int side : {-1, 1}) {
    Stage stage(PELK);
    const Hero& hero = stage.play(200);
    auto& shell = stage.place<Vorgojr_shell>(hero.x + 80, kOnFloor);
    shell.hitpoints = 2;
    stage.wall(side < 0 ? shell.left() - 15 : shell.right(), Stage::kFloor - 64, 1, 4);
    shell.alarm[Vorgojr_shell::HALT] = 1;
    EXPECT_GT(frames_until(
                  stage, [] { return exists<Vorgojr>(); }, 300),
              0)
        << side;
  }
}

}  // namespace
