#include <gtest/gtest.h>

#include "enemies/walkers/pibbet.h"
#include "hero/cap_pelto.h"
#include "hero/pelto.h"
#include "hero/transform.h"
#include "tests/stage.h"

namespace {

class Cape : public testing::Test {
 protected:
  Cape() {
    global.powerup = CAPE;
    stage.play();
  }
  Cap_pelto& cape() { return *first<Cap_pelto>(); }
  void spin() {
    stage.tap(global.lanzar_agarrar);
    stage.run(2);
  }

  Stage stage{PELK};
};

TEST_F(Cape, FollowsWhatHeDoes) {
  stage.run(60);
  EXPECT_TRUE(cape().visible);
  EXPECT_EQ(cape().sprite, spr<"spr_cap_stay">);
  stage.hold(global.derecha);
  stage.run(60);
  EXPECT_EQ(cape().sprite, spr<"spr_cap_run">);
  EXPECT_EQ(cape().x, stage.hero().x);
  stage.release(global.derecha);
  stage.run(120);
  EXPECT_EQ(cape().sprite, spr<"spr_cap_stay">);
  stage.hold(global.saltar);
  stage.run(65);
  EXPECT_EQ(cape().sprite, spr<"spr_cap_fall">);
}

TEST_F(Cape, HidesWhileHeFliesAndGoesWithHisForm) {
  first<Pelto>()->modo_vuelo = true;
  first<Pelto>()->canfly = true;
  stage.hero().y -= 60;
  stage.hold(global.lanzar_agarrar);
  stage.run(1);
  EXPECT_FALSE(cape().visible);
  global.powerup = BIG;
  stage.run(1);
  EXPECT_FALSE(exists<Cap_pelto>());
}

TEST_F(Cape, StrikesWhileHeSpins) {
  struct {
    double dx, dy, vspeed;
    int hardness;
    bool dies;
  } cases[] = {{14, 0, 0, SOFT, true},
               {-14, 0, 0, SPIN_ONLY, true},
               {14, 0, 0, INVULNERABLE, false},
               {0, -30, 2, SOFT, false}};  // comes down on his head
  for (const auto& c : cases) {
    stage.run(60);
    stage.hero().invincible = Hero::FLICKERING;
    spin();
    ASSERT_TRUE(stage.hero().caped);
    auto& enemy = stage.place<Pibbet>(stage.hero().x + c.dx, Stage::kFloor - 16 + c.dy);
    enemy.hardness = c.hardness;
    enemy.vspeed = c.vspeed;
    Ref<Pibbet> alive(enemy);
    stage.run(1);
    EXPECT_EQ(!alive, c.dies) << c.dx << " " << c.dy;
    if (alive) remove(enemy);
  }
}

}  // namespace
