#include "enemies/walkers/grinder.h"

#include "items/effects/effects.h"
#include "tests/hero/field.h"

namespace {

using Grinders = Field;

TEST_F(Grinders, HangWhereTheyAreAndHurtWhoWalksIn) {
  start(PELK, BIG);
  auto& saw = make<Grinder>(kStart + 60, kFloor - 24);
  run(10);
  EXPECT_EQ(saw.angle, 40);
  hold(global.derecha);
  run(90);
  EXPECT_EQ(global.powerup, SMALL);
  EXPECT_EQ(saw.y, kFloor - 24);
}

TEST_F(Grinders, ThrowARiderOffTheirMiddleWithOneSparkAtATime) {
  auto& saw = make<Grinder>(kStart - 10, kFloor - 24);
  global.drovi = SHOE;
  hero().x = kStart;
  hero().y = saw.top() - 31;
  for (int i = 0; i < 3; ++i) saw.touch_hero(hero());
  EXPECT_EQ(hero().vspeed, -4);
  EXPECT_GT(hero().hspeed, 0);
  EXPECT_LE(hero().hspeed, 3);
  EXPECT_EQ(count<Smoke>(), 1);
  run(9);
  EXPECT_FALSE(saw.effect_helmet);
}

}  // namespace
