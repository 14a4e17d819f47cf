#include "core/remains/enemy_dead.h"
#include "hazards/bulletzorb.h"
#include "hazards/gigazorb.h"
#include "tests/hero/field.h"

namespace {

class Bullets : public Field {};

TEST_F(Bullets, RedOnesTurnAfterTheHeroByADegreeAFrame) {
  auto& bullet = make<Bulletbull_red>(kStart + 60, kFloor - 16);
  bullet.launch(1);  // he is right behind it
  run(9);
  EXPECT_EQ(bullet.direction(), 0);
  run(30);
  EXPECT_NEAR(bullet.direction(), 30, 1.1) << "upwards";
  EXPECT_NEAR(bullet.speed(), 1, 0.001);
  run(360);
  EXPECT_TRUE(exists<Deadpelto>()) << "it gets him who does not move";
}

TEST_F(Bullets, GreatOnesFlyTheWayTheyWerePlaced) {
  struct Case {
    Gigazorb::Way way;
    double across, down;
  };
  for (const auto& [way, across, down] : {Case{Gigazorb::LEFT, -1, 0}, Case{Gigazorb::DOWN, 0, 1},
                                          Case{Gigazorb::RIGHT, 1, 0}, Case{Gigazorb::UP, 0, -1}})
    for (KindId type : kinds<Gigazorb, Zorbgiga_red>) {
      start(TESK);
      auto& bullet = static_cast<Gigazorb&>(*world.make(type, kStart + 100, 200));
      bullet.direct_t = way;
      run(2);
      EXPECT_EQ(bullet.hspeed, across);
      EXPECT_EQ(bullet.vspeed, down);
    }
}

TEST_F(Bullets, DropWhereTheyAreStomped) {
  for (KindId type : kinds<Bulletzorb, Bulletbull_red, Gigazorb, Zorbgiga_red>) {
    SCOPED_TRACE(kind_name(type));
    start(KAVRA);
    auto& bullet = static_cast<Enemyparent&>(*world.make(type, kStart + 20, kFloor - 100));
    hero().x = bullet.x;
    hero().y = bullet.top() - 40;
    for (int i = 0; i < 30 && !exists<Enemy_dead>(); ++i) run();
    const auto* corpse = first<Enemy_dead>();
    ASSERT_NE(corpse, nullptr);
    EXPECT_LT(hero().vspeed, 0) << "bounces";
    run(5);
    EXPECT_GT(corpse->vspeed, 0);
    EXPECT_EQ(global.powerup, SMALL);
    EXPECT_TRUE(exists<Pelto>());
  }
}

}  // namespace
