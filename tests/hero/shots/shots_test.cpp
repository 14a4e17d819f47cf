#include <gtest/gtest.h>

#include "core/parents/surroundings.h"
#include "enemies/regular/cactorre.h"
#include "enemies/walkers/pibbet.h"
#include "engine/world/reals.h"
#include "hero/frozenpelto.h"
#include "hero/shots/drovifire.h"
#include "hero/shots/hammer.h"
#include "hero/shots/snowball.h"
#include "hero/shots/superball.h"
#include "items/blocks/flipblock.h"
#include "mounts/carried/enemyfrozen.h"
#include "mounts/carried/pibbet_hold.h"
#include "mounts/carried/shell.h"
#include "mounts/ridden/shell_ossel.h"
#include "tests/drawn_pixels.h"
#include "tests/hero/field.h"

namespace {

class Shots : public Field {
 protected:
  template <class Shot>
  Shot& shoot(double x, double above_floor, double speed) {
    Shot& shot = make<Shot>(x, kFloor - above_floor);
    shot.hspeed = speed;
    return shot;
  }
  void wall(double x) {
    for (int row = 1; row <= 10; ++row) put<Solid>(x, kFloor - row * kCell);
  }
  Pibbet& walker(double x) { return make<Pibbet>(x, kFloor - 16); }
};

TEST_F(Shots, FlyNoMoreThanTheHandAllows) {
  struct {
    Style style;
    int form, most;
    KindId shot;
    double speed;
  } cases[] = {{KAVRA, PENGUIN, 2, kind<Snowball>, 2.6},
               {ORVO, SUPERBALL, 1, kind<Superball>, 4.5},
               {TESK, HAMMER, 2, kind<Hammer>, 1.5}};
  for (const auto& c : cases) {
    start(c.style, c.form);
    for (int i = 0; i < c.most + 1; ++i) {
      tap(global.lanzar_agarrar);
      run(2);
      if (i == 0) {
        ASSERT_TRUE(world.first(c.shot)) << c.form;
        EXPECT_NEAR(world.first(c.shot)->hspeed, c.speed, 0.2) << c.form;
      }
    }
    EXPECT_EQ(world.count(c.shot), c.most) << c.form;
  }
}

TEST_F(Shots, SnowballsHopOnceAndShatter) {
  start(KAVRA);
  Ref<Snowball> ball(shoot<Snowball>(kStart, 40, 2.6));
  double highest = kFloor;
  int frames = 0;
  while (ball && frames++ < 200) {
    run();
    if (ball && ball->cont > 0) highest = std::min(highest, ball->y.get());
  }
  EXPECT_FALSE(ball);
  EXPECT_LT(highest, kFloor - 40);
  EXPECT_TRUE(shoot<Snowball>(kStart, 4, 2.6).gone()) << "one made in the ground";
}

TEST_F(Shots, SnowballsFreezeAWalkerForTenSeconds) {
  start(KAVRA);
  walker(160).key = true;
  shoot<Snowball>(140, 14, 2.6);
  int frozen = 0;
  for (int i = 0; i < 700 && !(frozen > 0 && exists<Pibbet>()); ++i) {
    run();
    frozen += exists<Enemyfrozen>();
  }
  EXPECT_NEAR(frozen, 600, 1);
  ASSERT_TRUE(exists<Pibbet>());
  EXPECT_TRUE(first<Pibbet>()->key);
  EXPECT_EQ(global.score, 0);
  EXPECT_FALSE(exists<Solidphy>()) << "the block's top goes with it";
}

TEST_F(Shots, SuperballsSlowDownAndBounce) {
  start(ORVO);
  wall(560);
  auto& ball = shoot<Superball>(420, 60, 4.5);
  Ref<Superball> flies(ball);
  run(50);
  EXPECT_NEAR(std::abs(ball.hspeed), 2, 1e-9);
  EXPECT_EQ(std::abs(ball.vspeed), 2);
  bool turned = false;
  for (int i = 0; i < 140; ++i) {
    run();
    turned |= flies && ball.hspeed < 0;
  }
  EXPECT_TRUE(turned);
  run(20);
  EXPECT_FALSE(flies) << "its time is up";
  run(30);
  EXPECT_FALSE(exists<Superball_trail>());

  EXPECT_TRUE(shoot<Superball>(564, 40, 4.5).gone()) << "one made in a wall";
  EXPECT_TRUE(exists<Smoke>());
  put<Slopeparent>(440, kFloor - 40);
  auto& back = shoot<Superball>(428, 46, 4.5);
  run(5);
  EXPECT_LT(back.hspeed, 0) << "off a slope";
  EXPECT_LT(back.vspeed, 0);
}

TEST_F(Shots, HammersFlyThroughWallsAndFallOffWhatIsHard) {
  start(TESK);
  wall(430);
  Ref<Pibbet> soft(walker(470)), hard(walker(500));
  hard->hardness = INVULNERABLE;
  Ref<Hammer> hammer(shoot<Hammer>(410, 10, 3));
  hammer->vspeed = hammer->gravity = 0;
  run(40);
  EXPECT_FALSE(soft);
  EXPECT_FALSE(hard) << "dies too";
  EXPECT_FALSE(hammer);
  EXPECT_EQ(global.score, 400);
  Ref<Hammer_b> golden(shoot<Hammer_b>(410, 10, 3));
  golden->vspeed = golden->gravity = 0;
  walker(470).hardness = INVULNERABLE;
  run(40);
  EXPECT_TRUE(golden) << "of gold it flies on";
}

TEST_F(Shots, TheAnteatersFlamesPassThroughTheSoft) {
  hero().direct = 1;
  auto& flame = make<Drovifire>(420, kFloor - 8);
  Ref<Pibbet> first_one(walker(450)), second(walker(480)), ghost(walker(500));
  ghost->hardness = GHOSTLY;
  run(40);
  EXPECT_FALSE(first_one || second);
  EXPECT_EQ(world.first(kind<Pyrrot_ready>), nullptr) << "only cookers are heated up";
  EXPECT_TRUE(ghost);
  EXPECT_FALSE(flame.gone());
  EXPECT_EQ(flame.hspeed, 3);
}

// Ice.

TEST_F(Shots, IceBreaksAgainstAWallAndFreesTheKey) {
  start(KAVRA);
  wall(560);
  auto& enemy = walker(480);
  enemy.key = true;
  auto& ice = freeze(enemy);
  Ref<Enemyfrozen> alive(ice);
  run(4);
  ice.hspeed = 2;
  double fastest = 0;
  for (int i = 0; i < 60 && alive; ++i) {
    run();
    if (alive) fastest = std::max(fastest, ice.hspeed.get());
  }
  EXPECT_FALSE(alive);
  EXPECT_FALSE(exists<Pibbet>());
  EXPECT_NEAR(fastest, 3, 1e-9);
  EXPECT_TRUE(exists<Enemy_dead>());
}

TEST_F(Shots, IceFreesTheKeyThatIsInItHoweverItEnds) {
  for (bool spool : {false, true})
    for (bool falls : {false, true}) {
      start(KAVRA);
      auto& lies = static_cast<Physicsparent&>(
          *world.make(spool ? kind<Shell> : kind<Pibbet>, 480, kFloor - 16));
      lies.key = true;
      const Ref<Enemyfrozen> ice(spool ? freeze(static_cast<Holdparent&>(lies))
                                       : freeze(static_cast<Enemyparent&>(lies)));
      if (falls)
        ice->y = world.room_height + 1;
      else
        ice->die(hero());
      run_until([&] { return !ice; });
      EXPECT_TRUE(exists<Key_appear>()) << spool << falls;
    }
}

// Around a shell or a bullet, and around anybody in water.
TEST_F(Shots, SomeIceNeverThawsByItself) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    start(style);
    auto& shell = make<Shell>(480, kFloor - 16);
    shell.key = true;
    const Ref<Enemyfrozen> around_shell(freeze(shell)),
        around_bullet(freeze(static_cast<Enemyparent&>(*make_kind<Bulletzorb>(540, kFloor - 60))));
    run(700);
    EXPECT_TRUE(around_shell && around_bullet) << style;

    start(style, SMALL, "underwater");
    const Ref<Enemyfrozen> in_water(freeze(walker(480)));
    run(700);
    EXPECT_TRUE(in_water) << style;
    run(700);
    EXPECT_FALSE(in_water.even_asleep()) << "it has floated out of the level";
  }
}

TEST_F(Shots, ASlidingBoatThawsAsABoatThatLies) {
  start(PELK);
  auto& boat = make<Shell_ossel>(480, kFloor - 16);
  freeze(boat.slide(480, boat.y, 0, 0, 0));
  run(700);
  EXPECT_TRUE(exists<Shell_ossel>());
}

TEST_F(Shots, WhatIsInIceBreaksWithIt) {
  start(PELK);
  for (KindId type : {kind<Shell_ossel>, kind<Shell_empty>, kind<Shell>}) {
    freeze(static_cast<Holdparent&>(*world.make(type, 480, kFloor - 16))).die(hero());
    EXPECT_FALSE(world.first(type)) << kind_name(type);
  }
}

TEST_F(Shots, IceInTheAirHangsThenFallsAndBreaks) {
  start(KAVRA);
  auto& enemy = make<Pibbet>(480, kFloor - 80);
  enemy.vspeed = 1;
  Ref<Enemyfrozen> ice(freeze(enemy));
  run(170);
  ASSERT_TRUE(ice);
  EXPECT_EQ(ice->y, kFloor - 80);
  run(80);
  EXPECT_FALSE(ice);
}

TEST_F(Shots, WhoWalksIntoIceTurnsBack) {
  start(KAVRA);
  freeze(walker(480));
  run(1);
  const auto& other = walker(520);
  run(100);
  EXPECT_GT(other.left(), 480);
  EXPECT_GT(other.hspeed, 0);
}

TEST_F(Shots, IceCoversTheLargestWhomItHolds) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (KindId type : kinds<Cralk_b, Sledgegrun, Calamar, Quelo, Brunter>) {
      start(style);
      auto& ice = freeze(static_cast<Enemyparent&>(*world.make(type, 480, kFloor - 16)));
      EXPECT_GE(covered_by(ice).top, ice.top() - 1) << kind_name(type) << style;
    }
  start(ORVO, GIANT);
  freeze_hero(hero());
  auto& ice = *first<Frozenpelto>();
  EXPECT_EQ(covered_by(ice).top, ice.top());
}

TEST_F(Shots, APieceOfATowerThatBreaksInIceDiesAsThatPiece) {
  constexpr int kBody = 1;
  start(KAVRA);
  auto& piece = make<Cactorre>(480, kFloor - 16);
  piece.frame = kBody;
  freeze(piece).die(hero());
  EXPECT_EQ(first<Enemy_dead>()->frame, kBody);
}

TEST_F(Shots, TheHeroStandsOnIceAndCarriesIt) {
  start(PELK);
  auto& ice = freeze(walker(kStart + 40));
  run(5);
  hero().x = ice.x;
  hero().y = ice.y - 60;
  run(60);
  EXPECT_EQ(hero().bottom(), ice.top() - 1);
  hero().x = ice.x - 40;
  hold(global.lanzar_agarrar);
  hold(global.derecha);
  run(40);
  EXPECT_TRUE(ice.held);
  EXPECT_FALSE(exists<Solidphy>());
  release(global.lanzar_agarrar);
  run(2);
  EXPECT_FALSE(ice.held);
}

}  // namespace
