#include <gmock/gmock.h>

#include "core/parents/score.h"
#include "core/remains/enemy_dead.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/shell_held.h"
#include "items/effects/effects.h"
#include "tests/stage.h"

namespace {

constexpr double kX = 200, kOnFloor = Stage::kFloor - 16;

// An enemy that stands still, and the hero over it.
struct Duel : Stage {
  explicit Duel(Style style = PELK, int tread = STOMPABLE) : Stage(style) {
    play();
    enemy = add(kX);
    enemy->stomp = tread;
    hero().x = kX;
    hero().y = kOnFloor - Hero::kHeight - 40;
    run(5);
  }
  Pibbet& add(double x) {
    auto& walker = place<Pibbet>(x, kOnFloor);
    walker.alarm[Physicsparent::SETS_OFF] = 0;
    return walker;
  }
  // Until he rises again; false if he does not.
  bool bounces() {
    for (int i = 0; i < 40; ++i, run(1))
      if (exists<Pelto>() && hero().vspeed < 0) return true;
    return false;
  }
  Ref<Pibbet> enemy;
};

TEST(Stomp, BouncesHigherWhileTheJumpKeyIsHeld) {
  for (bool held : {false, true}) {
    Duel duel;
    if (held) duel.hold(global.saltar);
    ASSERT_TRUE(duel.bounces());
    double from = duel.hero().y, top = from;
    EXPECT_EQ(global.score, 200);
    for (int i = 0; i < 60; ++i, duel.run(1)) top = std::min<double>(top, duel.hero().y);
    EXPECT_NEAR(from - top, held ? 84.3 : 27.65, 0.01);
  }
}

// What comes of a plain jump and of a spin jump on each kind of enemy.
TEST(Stomp, DependsOnTheEnemy) {
  enum Outcome { DIES, IS_STOMPED, LIVES, HURTS };
  struct {
    int tread;
    bool spin;
    Outcome outcome;
    long score;
  } cases[] = {
      {STOMPABLE, false, IS_STOMPED, 200}, {STOMPABLE, true, DIES, 0},
      {SPIKED, false, HURTS, 0},           {SPIKED, true, LIVES, 0},
      {UNSTOMPABLE, false, HURTS, 0},      {UNSTOMPABLE, true, LIVES, 0},
      {ROBUST, false, IS_STOMPED, 200},    {ROBUST, true, IS_STOMPED, 200},
      {SPIN_ONLY, false, HURTS, 0},        {SPIN_ONLY, true, DIES, 0},
      {WORTHLESS, false, IS_STOMPED, 0},   {WORTHLESS, true, IS_STOMPED, 0},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << "stomp " << c.tread << (c.spin ? ", spinning" : ""));
    Duel duel(PELK, c.tread);
    global.powerup = BIG;
    duel.hero().stompstyle = c.spin;
    bool bounced = duel.bounces();
    EXPECT_EQ(bounced, c.outcome != HURTS);
    EXPECT_EQ(exists<Pibbet_hold>(), c.outcome == IS_STOMPED);
    EXPECT_EQ(exists<Spinsmoke>(), c.outcome == DIES);
    EXPECT_EQ(global.score, c.score);
    duel.run(60);
    EXPECT_EQ(bool(duel.enemy), c.outcome == LIVES || c.outcome == HURTS);
    EXPECT_EQ(global.powerup, c.outcome == HURTS ? SMALL : BIG);
  }
}

// He may come down beside the top of one that slides: less far where nobody is inside.
TEST(Stomp, ReachesDeepOnShells) {
  constexpr Sprite kTurtle = spr<"spr_ORVO_shell">, kBeetle = spr<"spr_ORVO_shell_empty">;
  struct {
    Sprite look;
    double deep;  // his feet under its top
    bool stops;
  } cases[] = {{kTurtle, 13, true}, {kBeetle, 10, true}, {kBeetle, 13, false}};
  for (const auto& c : cases) {
    Stage stage(ORVO);
    Hero& hero = stage.play();
    stage.wall(192, 216, 1, 1);
    auto& shell = stage.place<Shell_held>(206, 200);
    shell.sprite = c.look;
    hero.x += shell.right() - 2 - hero.left();
    hero.y += shell.top() + c.deep - hero.bottom();
    stage.run(1);
    EXPECT_EQ(exists<Shell_held>(), !c.stops) << c.deep;
  }
}

TEST(Stomp, TouchesNothingWithoutContactOrUnderTheStar) {
  for (bool star : {false, true}) {
    Duel duel(PELK, star ? STOMPABLE : NO_CONTACT);
    if (star) duel.hero().invincible = Hero::STARRED;
    EXPECT_FALSE(duel.bounces());
    EXPECT_TRUE(duel.enemy);
  }
}

TEST(Stomp, PutsARisingEnemyBack) {
  Duel duel;
  duel.enemy->wings = true;
  duel.enemy->vspeed = -4;
  duel.run_until([&] { return duel.hero().vspeed <= 0; });
  EXPECT_EQ(duel.enemy->hspeed, 0);
  EXPECT_FALSE(duel.enemy->wings) << "it only loses its wings";
  EXPECT_EQ(global.score, 200);
}

TEST(Stomp, ARowOfThemIsWorthMoreAndMore) {
  Duel duel;
  remove(*duel.enemy);
  std::vector<long> points;
  for (int i = 0; i < 9; ++i) {
    long before = global.score;
    duel.hero().y = 250;
    auto& next = duel.add(kX);
    next.y = duel.hero().bottom() + 6;
    next.vspeed = next.gravity = 0;
    duel.hero().vspeed = 2;
    duel.run_until([&] { return duel.hero().vspeed <= 0; });
    remove_all<Pibbet_hold>();
    points.push_back(global.score - before);
  }
  EXPECT_EQ(points, (std::vector<long>{200, 400, 800, 1000, 2000, 4000, 8000, 0, 0}));
  EXPECT_EQ(global.liveleves, 2) << "lives from the eighth on";
  duel.run_until([&] { return duel.hero().state < Hero::AIRBORNE; });
  EXPECT_EQ(duel.hero().hitpoint, 0) << "the row ends on the ground";
}

TEST(Stomp, AGiantAndAShoeKillOutright) {
  for (int form : {GIANT, SMALL}) {
    Duel duel(ORVO, SPIN_ONLY);
    global.powerup = form;
    if (form == SMALL) global.drovi = 2;
    EXPECT_TRUE(duel.bounces());
    EXPECT_FALSE(duel.enemy);
    EXPECT_TRUE(exists<Enemy_dead>());
    EXPECT_EQ(global.score, 200);
  }
}

TEST(Stomp, ThePopupRisesAndFades) {
  Stage stage(TESK);
  auto& score = stage.place<Score>(200, 300);
  score.award(3);
  EXPECT_EQ(global.score, 1000);
  EXPECT_EQ(score.frame, 4);
  stage.run(58);
  EXPECT_NEAR(score.y, 300 - 28, 0.1);
  EXPECT_EQ(score.vspeed, 0);
  Ref<Score> popup = score;
  stage.run(19);
  EXPECT_TRUE(popup);
  stage.run(2);
  EXPECT_FALSE(popup);

  auto& high = stage.place<Score>(200, world.view().top + 40);
  stage.run(30);
  EXPECT_NEAR(high.y, world.view().top + 32, 1) << "stays in view";
}

TEST(Stomp, GivesThreeExtraLivesAtMost) {
  Stage stage;
  for (int i = 0; i < 5; ++i) stage.place<Score>(0, 0).award(Score::kExtraLife);
  EXPECT_EQ(global.liveleves, 3);
  EXPECT_EQ(global.score, 0);
}

}  // namespace
