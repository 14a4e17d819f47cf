#include "hero/handling.h"
#include "hero/shots/fireball.h"
#include "mounts/carried/shell.h"
#include "tests/hero/field.h"

namespace {

TEST_F(Field, PicksThingsUpWithTheRunKeyHeld) {
  struct {
    Style style;
    bool run, duck;
    int holding;
    bool can;
  } cases[] = {
      {ORVO, true, false, Hero::FREE, false},   {TESK, true, false, Hero::FREE, true},
      {TESK, true, true, Hero::FREE, false},    {PELK, true, true, Hero::FREE, true},
      {PELK, false, false, Hero::FREE, false},  {PELK, true, false, Hero::CARRYING, false},
      {PELK, true, false, Hero::RIDING, false},
  };
  for (const auto& c : cases) {
    start(c.style);
    global.key_br = c.run;
    hero().isduck = c.duck;
    hero().holding = c.holding;
    EXPECT_EQ(canhold(), c.can) << c.style << " " << c.holding;
  }
  remove(hero());
  EXPECT_FALSE(canhold());
}

// Out over the level's edge it is out of view.
TEST_F(Field, TakesNothingMoreWhileHisHandsAreFull) {
  start(TESK);
  auto& held = make<Shell>(hero().x, hero().y);
  held.held = true;
  use_hands(hero(), Hero::CARRYING);
  hold(global.lanzar_agarrar);
  hold(global.izquierda);
  run(300);
  auto& other = make<Shell>(hero().x + 8, kFloor - kCell);
  other.kickme = true;
  other.inmune = false;
  run(1);
  EXPECT_TRUE(held.held);
  EXPECT_FALSE(other.held);
}

TEST_F(Field, ThrowsTwoFireballsAtMost) {
  start(PELK, FIRE);
  int most = 0;
  for (int i = 0; i < 6; ++i) {
    tap(global.lanzar_agarrar);
    run(3);
    most = std::max(most, count<Fireball>());
  }
  EXPECT_EQ(most, 2);
}

TEST_F(Field, ThrowsToBothSidesOutOfASpin) {
  start(PELK, FIRE);
  tap(global.saltar_spin);
  run(9);
  EXPECT_FALSE(exists<Fireball>());
  run(1);
  ASSERT_EQ(count<Fireball>(), 1);
  EXPECT_EQ(first<Fireball>()->hspeed, 4.5);
  run(10);
  ASSERT_EQ(count<Fireball>(), 2);
  EXPECT_EQ(world.all(kind<Fireball>)[1]->hspeed, -4.5);
}

TEST_F(Field, AttacksWithFreeHandsOnly) {
  start(PELK, CAPE);
  hold(global.abajo);
  run(2);
  tap(global.lanzar_agarrar);
  run(2);
  EXPECT_FALSE(hero().caped) << "crouching";
  release(global.abajo);
  run(2);
  tap(global.lanzar_agarrar);
  run(2);
  EXPECT_TRUE(hero().caped);
  run(24);
  EXPECT_FALSE(hero().caped);
}

}  // namespace
