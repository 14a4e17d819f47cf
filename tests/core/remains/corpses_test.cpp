#include <gmock/gmock.h>

#include "core/level/levelmanager.h"
#include "core/remains/enemy_dead.h"
#include "core/remains/enemy_dead_castle.h"
#include "core/remains/enemy_multidead.h"
#include "core/remains/enemyparent_lava.h"
#include "core/remains/paracaidas_dead.h"
#include "core/remains/wings_dead.h"
#include "items/effects/effects.h"
#include "level/land/lava_water.h"
#include "tests/stage.h"

namespace {

Enemy_dead& corpse(Sprite sprite = spr<"spr_pibbet_deads">, double y = 250) {
  auto& dead = make<Enemy_dead>(200, y);
  dead.sprite = sprite;
  return dead;
}

TEST(Corpses, PopUpAsTheirKindDoes) {
  struct {
    Theme theme;
    Sprite sprite;
    double speed;
  } cases[] = {{"ground", spr<"spr_pibbet_deads">, -4 + 0.2},
               {"ground", spr<"spr_cannonball">, -0.1 + 0.2},
               {"ground", spr<"spr_flarn">, -5 + 0.2},
               {"underwater", spr<"spr_pibbet_deads">, -1.6 + 0.02},
               {"underwater", spr<"spr_flarn">, -2 + 0.02}};
  for (const auto& c : cases) {
    Stage stage(PELK, c.theme);
    Enemy_dead& dead = corpse(c.sprite);
    stage.run(1);
    EXPECT_NEAR(dead.vspeed, c.speed, 0.001);
  }
}

TEST(Corpses, SpinWhereTheyFly) {
  for (double way : {1.0, -1.0, 0.0}) {
    Stage stage;
    Enemy_dead& dead = corpse();
    dead.girar = true;
    dead.hspeed = way * 1.5;
    stage.run(2);
    EXPECT_EQ(dead.angle, -32 * way);
    EXPECT_EQ(dead.hspeed, way);
  }
}

TEST(Corpses, FallOutOfTheView) {
  Stage stage;
  Ref<Enemy_dead> dead = corpse();
  double bottom = world.view().top + 216, lowest = 0;
  for (int i = 0; i < 200 && dead; ++i, stage.run(1)) lowest = std::max<double>(lowest, dead->y);
  EXPECT_FALSE(dead);
  EXPECT_NEAR(lowest, bottom + 32, 5);
}

TEST(Corpses, SinkWithOneSplash) {
  Stage stage(PELK, "forest", true);
  stage.place<Lava_water>(0, 300);
  Ref<Enemy_dead> dead = corpse();
  dead->hspeed = 1;
  int splashes = 0;
  for (int i = 0; i < 400 && dead; ++i) {
    int before = count<Splash_posion>();
    stage.run(1);
    splashes += count<Splash_posion>() > before;
    EXPECT_TRUE(!dead || dead->hspeed == (dead->modo_lava ? 0 : 1));
  }
  EXPECT_FALSE(dead);
  EXPECT_EQ(splashes, 1);
}

TEST(Corpses, ABossShakesTheGround) {
  for (Theme theme : {Theme("ground"), Theme("castle")}) {
    Stage stage(PELK, theme);
    Enemy_dead& dead = corpse();
    dead.dead_boss = true;
    remove(dead);
    EXPECT_EQ(level()->dead_vorgo != 0, theme == "ground");
  }
}

TEST(Corpses, ComeInARow) {
  Stage stage;
  auto& row = stage.place<Enemy_multidead>(200, 250);
  row.sprite = spr<"spr_pibbet_deads">;
  row.count = 4;
  std::vector<int> seen;
  for (int i = 0; i < 14; ++i, stage.run(1)) seen.push_back(count<Enemy_dead>());
  EXPECT_THAT(seen, testing::ElementsAre(0, 0, 0, 1, 1, 1, 2, 2, 2, 3, 3, 3, 4, 4));
  EXPECT_FALSE(exists<Enemy_multidead>());
}

TEST(Corpses, OfTheCastleStruggleAndFallWhenTold) {
  Stage stage(KAVRA, "castle");
  auto& enemy = stage.place<Enemy_dead_castle>(200, 250);
  auto& stone = stage.place<Enemy_dead_castle>(240, 250);
  enemy.sprite = spr<"spr_KAVRA_dulm">;
  stone.sprite = spr<"spr_KAVRA_granth">;
  for (auto* each : {&enemy, &stone}) {
    each->alarm[0] = 5;
    each->alarm[1] = 10;
  }
  stage.run(9);
  EXPECT_EQ(enemy.frame_speed, 1);
  EXPECT_EQ(stone.frame_speed, 0);
  EXPECT_EQ(enemy.y, 250);
  stage.run(20);
  EXPECT_GT(enemy.y, 260);
}

TEST(Corpses, OfTheCastleSplashIntoItsLavaAndSlowlySink) {
  Stage stage(PELK, "castle");
  stage.place<Lava_water>(0, 300);
  Ref<Enemy_dead_castle> dead = stage.place<Enemy_dead_castle>(200, 250);
  dead->sprite = spr<"spr_dulm">;
  dead->alarm[Enemy_dead_castle::FALLS] = 1;
  int splashes = 0, sinks = 0;
  for (int i = 0; i < 400 && dead; ++i) {
    const int before = count<Splash_lava>();
    stage.run(1);
    splashes += count<Splash_lava>() > before;
    if (!dead || dead->y < 310) continue;
    ++sinks;
    EXPECT_LT(dead->vspeed, 1.2);
  }
  EXPECT_FALSE(dead);
  EXPECT_EQ(splashes, 1);
  EXPECT_GT(sinks, 40);
}

TEST(SinkingBodies, MoveTheirLegsIfTheyHaveAny) {
  for (Sprite sprite : {spr<"spr_pibbet">, spr<"spr_topero_idle">}) {
    Stage stage;
    auto& body = stage.place<Enemyparent_lava>(200, 200);
    body.sprite = sprite;
    stage.run(20);
    EXPECT_EQ(body.frame > 1, sprite == spr<"spr_pibbet">);
  }
}

TEST(SinkingBodies, ThrowUpWhoSpinsOnThem) {
  for (bool spins : {false, true}) {
    Stage stage(PELK);
    Hero& hero = stage.play();
    auto& body = stage.place<Enemyparent_lava>(hero.x, Stage::kFloor - 40);
    body.sprite = spr<"spr_pibbet">;
    hero.y = body.top() - Hero::kHeight - 8;
    hero.state = Hero::AIRBORNE;
    hero.stompstyle = spins;
    double before = hero.y;
    bool bounced = false;
    for (int i = 0; i < 20; ++i) {
      stage.run(1);
      bounced = bounced || hero.y < before - 1;
      before = hero.y;
    }
    EXPECT_EQ(bounced, spins);
  }
}

TEST(LostWings, FlutterDownInOppositeWays) {
  Stage stage;
  auto& left = stage.place<Wings_dead>(200, 250);
  auto& right = stage.place<Wings_dead>(220, 250);
  right.sprite = spr<"spr_wings_dead2">;
  stage.run(18);
  EXPECT_EQ(left.angle, -90);
  EXPECT_EQ(right.angle, 90);
  for (int i = 0; i < 40; ++i, stage.run(1)) {
    EXPECT_GE(right.angle, 50);
    EXPECT_LE(right.angle, 90);
  }
  EXPECT_NEAR(left.vspeed, 1.8 + 0.15, 0.001);
  stage.run(120);
  EXPECT_FALSE(exists<Wings_dead>());
}

TEST(LostWings, AParachutePopsUpAndFalls) {
  Stage stage;
  Ref<Paracaidas_dead> parachute = stage.place<Paracaidas_dead>(200, 300);
  stage.run(5);
  EXPECT_LT(parachute->y, 300);
  stage.run(90);
  EXPECT_FALSE(parachute);
}

}  // namespace
