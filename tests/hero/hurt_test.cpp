#include "core/level/levelmanager.h"
#include "core/remains/enemy_dead.h"
#include "enemies/walkers/pibbet.h"
#include "hero/pelto.h"
#include "tests/hero/field.h"

namespace {

TEST_F(Field, BouncesOffAWalker) {
  for (bool held : {true, false}) {
    start(PELK);
    hero().y -= 80;
    run(15);
    Box box = hero().box();
    make<Pibbet>(box.left, box.bottom + 9);
    if (held) hold(global.saltar);
    run_until([&] { return hero().vspeed < 0 || hero().state == Hero::STANDING; });
    EXPECT_EQ(global.score, 200);
    EXPECT_NEAR(rise().height, held ? 84.3 : 27.65, 0.01);
  }
}

TEST_F(Field, FlickersThroughHisGrace) {
  hero().start_flicker();
  std::string seen;
  for (int i = 0; i < 21; ++i) {
    run(1);
    seen += hero().alpha > 0 ? '#' : '.';
  }
  EXPECT_EQ(seen, "....######....######.");
  hero().take_hit();
  EXPECT_FALSE(hero().gone()) << "nothing hurts him meanwhile";
  run(98);
  EXPECT_EQ(hero().invincible, Hero::FLICKERING);
  run(1);
  EXPECT_EQ(hero().invincible, Hero::VULNERABLE);
  run(10);
  EXPECT_EQ(hero().alpha, 1);
}

TEST_F(Field, LosesThingsOneByOne) {
  start(PELK, CAPE);
  hero().helmet = true;
  hero().take_hit();
  EXPECT_FALSE(hero().helmet);
  EXPECT_EQ(global.powerup, CAPE);
  EXPECT_EQ(hero().invincible, Hero::FLICKERING);

  hero().invincible = Hero::VULNERABLE;
  first<Pelto>()->modo_vuelo = true;
  hero().take_hit();
  EXPECT_FALSE(first<Pelto>()->modo_vuelo);
  EXPECT_EQ(global.powerup, CAPE) << "a hit in flight only ends the flight";
}

TEST_F(Field, LosesTheCostumeAtOnce) {
  start(ORVO, COSTUME);
  first<Pelto>()->arrow = 2;
  hero().take_hit();
  EXPECT_EQ(global.powerup, SMALL);
  EXPECT_FALSE(exists<Pelto_transform2>());
  EXPECT_EQ(hero().invincible, Hero::FLICKERING);
  EXPECT_EQ(first<Pelto>()->arrow, 0);
  ASSERT_TRUE(exists<Enemy_dead>());
  EXPECT_EQ(first<Enemy_dead>()->hspeed, -hero().direct) << "it flies off behind him";
}

TEST_F(Field, DiesOnce) {
  global.lives = 5;
  Hero& dying = hero();
  dying.take_hit();
  dying.take_hit();
  EXPECT_TRUE(dying.gone());
  EXPECT_EQ(global.lives, 4);

  start(PELK);
  global.lives = 5;
  Hero& hurt_in_pit = hero();
  hurt_in_pit.y = world.room_height + 100;
  run(1);
  hurt_in_pit.take_hit();
  run(1);
  EXPECT_EQ(global.lives, 4);
}

TEST_F(Field, FallsToHisDeath) {
  for (Theme theme : {Theme("ground"), Theme("castle")}) {
    start(ORVO, BIG, theme);
    remove_all<Solid>();
    Ref<Hero> alive(hero());
    run(120);
    EXPECT_FALSE(alive) << theme.name();
  }
}

}  // namespace
