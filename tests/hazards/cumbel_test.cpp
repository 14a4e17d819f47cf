#include "hazards/cumbel.h"

#include "core/parents/litter.h"
#include "core/remains/wings_dead.h"
#include "core/words/contents.h"
#include "enemies/regular/spike.h"
#include "enemies/walkers/spiny.h"
#include "hero/deadpelto.h"
#include "items/pickups/coin_pow.h"
#include "items/pickups/hopper.h"
#include "level/gadgets/spring.h"
#include "mounts/ridden/cloud_cumbel.h"
#include "tests/hero/field.h"

namespace {

class Mixer_riders : public Field {
 protected:
  void go_to(double x) {
    for (int frame = 0; frame < 90; ++frame) {
      hero().x = x;
      run();
    }
  }
};

TEST_F(Mixer_riders, JoinTheViewAndKeepUpWithIt) {
  global.instance_deactivate = true;
  auto& rider = make<Cumbel>(kStart + 500, 260);
  run(20);
  EXPECT_TRUE(rider.asleep());
  go_to(rider.x - 150);
  EXPECT_FALSE(rider.asleep());
  go_to(kStart - 200);
  EXPECT_FALSE(rider.asleep());
  EXPECT_LE(rider.x, world.view().right + 64);
}

TEST_F(Mixer_riders, ThrowWhatTheyWereGiven) {
  start(ORVO);
  auto& rider = make<Cumbel>(kStart + 60, 260);
  rider.sprout = COIN;
  run(209);
  EXPECT_FALSE(exists<Coin_pow>());
  EXPECT_EQ(rider.frame, 1) << "he has lifted his wing";
  run_until([] { return exists<Coin_pow>(); }, 3);
  EXPECT_LT(first<Coin_pow>()->vspeed, 0);
  EXPECT_GT(first<Coin_pow>()->hspeed * rider.direct, 0);
  EXPECT_GT((first<Coin_pow>()->box().xcentre() - rider.x) * rider.direct, 0) << "not behind him";
  run(215);
  EXPECT_GE(count<Coin_pow>(), 1);
  rider.sprout = 12345;
  run(250);

  start(TESK);
  auto& other = make<Cumbel>(kStart + 60, 260);
  other.sprout = FROG;
  run(220);
  ASSERT_TRUE(exists<Frogsuit>());
  EXPECT_LT(first<Frogsuit>()->hspeed, 0) << "on to the hero";
}

// Toads throw on and on, too.
TEST_F(Mixer_riders, ThrowNothingWithoutEnd) {
  constexpr auto kThrown = kinds<Spiny, Spring, Spike_ball>;
  make<Cumbel>(kStart + 60, 260);
  make<Cumbel>(kStart + 60, 260).sprout = SPRING;
  make<Spike>(kStart + 100, kFloor - 16);
  for (int i = 0; i < 28000; ++i) {
    hero().invincible = Hero::STARRED;
    hero().x = kStart;
    run(1);
    for (KindId kind : kThrown)
      for (Instance* one : world.all(kind))
        if (one->vspeed == 0 && one->visible) world.sleep(*one);  // it was left behind
  }
  for (KindId kind : kThrown) EXPECT_EQ(world.count(kind, true), kMostLitter) << kind_name(kind);
}

TEST_F(Mixer_riders, KnowTheirBrushesAlsoCurledUp) {
  start(PELK, SMALL, "underwater");
  auto& rider = make<Cumbel>(kStart + 60, 260);
  run_until(exists<Spiny_ball>, 1000);
  EXPECT_EQ(thrown_by(rider), 1);
}

TEST_F(Mixer_riders, LoseTheirWingsFirstAndLeaveTheirMixer) {
  auto& rider = make<Cumbel>(kStart + 60, 260);
  rider.wings = true;
  run(10);
  rider.stomped(hero());
  EXPECT_EQ(count<Wings_dead>(), 2);
  ASSERT_FALSE(rider.gone());
  rider.stomped(hero());
  EXPECT_TRUE(exists<Cloud_cumbel>());
}

TEST_F(Mixer_riders, ThrowNothingWhileTheHeroDies) {
  auto& rider = make<Cumbel>(kStart + 60, 260);
  rider.sprout = COIN;
  run(170);
  hero().take_hit();
  ASSERT_TRUE(exists<Deadpelto>());
  run(60);
  EXPECT_FALSE(exists<Coin_pow>());
}

}  // namespace
