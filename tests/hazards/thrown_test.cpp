#include "core/remains/enemy_dead.h"
#include "core/words/sound_pickers.h"
#include "hazards/bone.h"
#include "hazards/grunhammer.h"
#include "hazards/wrench.h"
#include "hero/deadpelto.h"
#include "hero/invincibility.h"
#include "tests/hero/field.h"

namespace {

class ThrownThings : public Field {
 protected:
  template <class T>
  T& thrown(double x, double y, double speed = 1) {
    T& thing = make<T>(x, y);
    thing.hspeed = speed;
    return thing;
  }
};

TEST_F(ThrownThings, FlyAsTheirKindDoes) {
  auto& hammer = thrown<Grunhammer>(kStart + 60, 200, 1.5);
  const double start = hammer.y;
  double highest = start;
  for (int i = 0; i < 60; ++i) run(), highest = std::min<double>(highest, hammer.y);
  EXPECT_NEAR(start - highest, 34.5, 0.1);
  EXPECT_EQ(hammer.angle, -15 * 60);

  auto& wrench = thrown<Wrench>(kStart + 60, 200);
  wrench.height = 3;
  run(120);
  EXPECT_EQ(wrench.y, 179);
  EXPECT_EQ(wrench.x, kStart + 180);

  auto& bone = thrown<Bone>(kStart + 60, 200);
  const Ref<> flying = bone;
  bone.x = world.view().right + 120;
  run(5);
  EXPECT_TRUE(flying);
  run(5);
  EXPECT_FALSE(flying) << "is lost 128 px beyond the view";
}

TEST_F(ThrownThings, AreGoneAfterAWhile) {
  const Ref<> wrench = thrown<Wrench>(kStart + 60, 200, 0), bone = thrown<Bone>(kStart, 200, 0);
  run(365);
  EXPECT_FALSE(wrench->visible || bone->visible);
  run(120);
  EXPECT_FALSE(wrench || bone) << "it would keep pace with whoever walks";
}

TEST_F(ThrownThings, HurtTheHeroAndFallAwayFromStarPower) {
  for (KindId type : kinds<Grunhammer, Wrench, Bone>) {
    SCOPED_TRACE(kind_name(type));
    start(PELK, BIG);
    world.make(type, kStart, kFloor - 20);
    run(2);
    EXPECT_EQ(global.powerup, SMALL);
  }
  for (KindId type : kinds<Grunhammer, Wrench>) {
    SCOPED_TRACE(kind_name(type));
    start(PELK, BIG);
    gain_star_power(kStart, kFloor - 32);
    run(2);
    world.make(type, kStart, kFloor - 20);
    run(3);
    EXPECT_EQ(global.powerup, BIG);
    EXPECT_TRUE(exists<Enemy_dead>());
    EXPECT_EQ(sound_stomp().playing(), type == kind<Wrench>);
  }
}

TEST_F(ThrownThings, HammersFlyAndSinkSlowlyInLiquids) {
  start(TESK, SMALL, "beach");
  make_kind<Lava_water>(0, 100);
  EXPECT_EQ(make<Grunhammer>(kStart + 60, 200).vspeed, -2);

  start(TESK, SMALL, "castle");
  make_kind<Lava_water>(0, kFloor + 20);
  auto& hammer = make<Grunhammer>(kStart + 60, kFloor);
  hammer.vspeed = 3;
  run(20);
  EXPECT_TRUE(exists<Splash_lava>());
  EXPECT_LE(hammer.vspeed, 1.05);
}

TEST_F(ThrownThings, StandStillWhileTheHeroDies) {
  auto& hammer = thrown<Grunhammer>(kStart + 60, 200);
  auto& wrench = thrown<Wrench>(kStart + 60, 200);
  auto& bone = thrown<Bone>(kStart + 60, 200);
  make<Deadpelto>(kStart, kFloor - 32);
  remove(hero());
  run(2);
  const double x = hammer.x + wrench.x + bone.x, y = hammer.y;
  run(20);
  EXPECT_EQ(hammer.x + wrench.x + bone.x, x);
  EXPECT_EQ(hammer.y, y);
}

}  // namespace
