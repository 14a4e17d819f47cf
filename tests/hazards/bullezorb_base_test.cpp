#include "hazards/bullezorb_base.h"

#include "core/parents/platform_parent.h"
#include "core/remains/enemy_dead.h"
#include "core/words/contents.h"
#include "enemies/walkers/shell_held.h"
#include "hazards/bulletzorb.h"
#include "hero/deadpelto.h"
#include "items/blocks/enabledsolid.h"
#include "level/gadgets/spring.h"
#include "tests/hero/field.h"

namespace {

class Blasters : public Field {
 protected:
  static constexpr double kX = kStart + 100;

  template <class T = Bullezorb_base>
  static T& blaster(int cells = 4, int content = NO_CONTENT) {
    auto& made = make<T>(kX, kFloor - kCell * cells);
    made.set_size(cells);
    made.sprout = content;
    return made;
  }
  // The frame from now in which the next one of a kind flies, 0 for none.
  template <class T>
  int next(int frames = 300) {
    const int before = world.count(kind<T>);
    for (int i = 1; i <= frames; ++i) {
      run();
      if (world.count(kind<T>) > before) return i;
    }
    return 0;
  }
  void put_hero(double x, double y = kFloor - 32) {
    hero().x = x;
    hero().y = y;
  }
};

TEST_F(Blasters, FireAtTheHeroInTheirBeat) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    start(style);
    blaster();
    EXPECT_EQ(next<Bulletzorb>(), 90);
    EXPECT_EQ(first<Bulletzorb>()->hspeed, -1);
    EXPECT_EQ(next<Bulletzorb>(), 192);
  }
}

TEST_F(Blasters, ReachOnlyWhoIsBesideThem) {
  struct Case {
    double x, y;
    int way;
  };
  for (const Case& hero_at : {Case{kX + 2, 100, -1}, Case{kX + 8, 100, 0}, Case{kX + 14, 100, 1},
                              Case{kX - 255, 0, -1}, Case{kX - 256, 0, 0}, Case{kX + 256, 0, 0},
                              Case{kX + 100, -160, 1}, Case{kX + 100, -161, 0}}) {
    SCOPED_TRACE(testing::Message() << hero_at.x - kX << ' ' << hero_at.y);
    start(PELK);
    auto& machine = blaster();
    run(88);
    machine.alarm[0] = 0;
    put_hero(hero_at.x, machine.y - hero_at.y);
    machine.alarm0();
    const auto* bullet = first<Bulletzorb>();
    EXPECT_EQ(bullet == nullptr ? 0 : bullet->direct, hero_at.way);
  }
}

TEST_F(Blasters, ThrowWhatWasPutIntoThemOneAtATime) {
  blaster(2, EMPTY_BEETLE_SHELL);
  EXPECT_EQ(next<Shell_held>(), 90);
  EXPECT_EQ(first<Shell_held>()->hspeed, -2.9);
  EXPECT_EQ(next<Shell_held>(), 0) << "the first still slides about";

  start(PELK);
  global.instance_deactivate = true;
  blaster(2, SPRING);
  EXPECT_EQ(next<Spring>(), 90);
  EXPECT_EQ(next<Spring>(900), 0) << "it lies there";
  first<Spring>()->x += 800;  // out of view
  run(5);
  EXPECT_GT(next<Spring>(), 0);

  start(PELK);
  blaster(2, COIN);
  EXPECT_EQ(next<Coin_pow>(), 90);
  EXPECT_EQ(world.count(kind<Coin_pow>), 8);
  EXPECT_LT(world.first(kind<Coin_pow>)->hspeed, 0);

  start(PELK);
  blaster(2, 12345);  // as no level file should say
  EXPECT_EQ(next<Physicsparent>(), 0);
}

TEST_F(Blasters, ThrowEverythingOutOfTheirMouth) {
  for (Style style : {TESK, PELK, KAVRA})
    for (int content :
         {int(BIG), int(FIRE), int(CAPE), int(FROG), int(HAMMER), int(ONEUP), int(STAR),
          int(SPRING), int(COIN_SWITCH), int(SHOCK_BLOCK), int(BLUE_TAILORBIRD), int(SPINY),
          int(SCISSORS), int(COOKER), int(PIPE_BITER), int(GREEN_EGG)}) {
      std::vector<double> away;
      for (int way : {-1, 1}) {
        SCOPED_TRACE(testing::Message() << style << ' ' << content << ' ' << way);
        start(style);
        put_hero(kX + 120 * way);
        blaster(2, content);
        run(90);
        const auto all = world.all(kind<Physicsparent>);
        const Ref<> thrown = **std::ranges::max_element(all, {}, &Instance::id);
        run(8);
        ASSERT_TRUE(thrown);
        EXPECT_GE(way * thrown->hspeed, 0) << "turns back";
        away.push_back(way * (thrown->box().xcentre() + 0.5 - kX - 8));
        EXPECT_GT(away.back(), 16);
      }
      EXPECT_NEAR(away[0], away[1], 3) << style << ' ' << content;
    }
}

TEST_F(Blasters, OfTheRedKindHoldFireWhileTheirBulletHunts) {
  blaster<Bullezorb_base_red>();
  EXPECT_EQ(next<Bulletbull_red>(), 90);
  auto& bullet = *first<Bulletbull_red>();
  EXPECT_EQ(bullet.direction(), 180);
  run(30);
  EXPECT_NE(bullet.direction(), 180) << "turns down to him";
  remove(bullet);
  EXPECT_GT(next<Bulletbull_red>(), 100);
}

TEST_F(Blasters, FallWithTheirFullHeightAndCrushWhomTheyHit) {
  auto& machine = blaster(3);
  machine.y -= 100;
  put_hero(kX + 40);
  run(60);
  EXPECT_EQ(machine.bottom(), kFloor - 1);
  EXPECT_EQ(machine.y, kFloor - 48);

  machine.y -= 80;
  put_hero(kX + 8);
  run(40);
  EXPECT_TRUE(exists<Deadpelto>());
}

TEST_F(Blasters, CarryTheHeroOnTheirTop) {
  auto& machine = blaster(3);
  put_hero(kX + 8, machine.y - 40);
  run(20);
  EXPECT_EQ(hero().y, machine.y - 31);
  EXPECT_EQ(next<Bulletzorb>(), 0);
  const double before = hero().x;
  machine.hspeed = 3;
  run(20);
  EXPECT_GT(machine.x, kX + 20);
  EXPECT_NEAR(hero().x - before, machine.x - kX, 3);
  machine.die(hero());
  EXPECT_FALSE(exists<Platform_parent>());
}

// A lift has brought it there.
TEST_F(Blasters, BreakInABlockThatASwitchHasMadeSolid) {
  for (KindId block : kinds<Onoffplatform, Onoffplatform_blue>)
    for (bool solid : {false, true}) {
      start(PELK);
      const Ref<> machine = blaster();
      auto& inside = static_cast<Switched&>(*world.make(block, kX, kFloor - 2 * kCell));
      global.onoffblock = solid == (block == kind<Onoffplatform>) ? 0 : 1;
      run(5);
      EXPECT_EQ(inside.is_solid(), solid);
      EXPECT_EQ(!machine, solid) << kind_name(block);
      EXPECT_EQ(exists<Enemy_dead>(), solid) << kind_name(block);
    }
}

TEST_F(Blasters, SinkSlowlyInLava) {
  start(TESK, SMALL, "castle");
  remove(hero());
  make_kind<Lava_water>(0, kFloor - 100);
  auto& machine = blaster(3);
  machine.y = kFloor - 160;
  run(200);
  EXPECT_TRUE(machine.modo_lava);
  EXPECT_LT(machine.bottom(), kFloor - 60);
}

}  // namespace
