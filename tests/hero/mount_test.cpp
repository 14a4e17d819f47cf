#include "core/remains/enemy_dead.h"
#include "mounts/drovi2.h"
#include "mounts/drovi_abandon.h"
#include "mounts/getshoe.h"
#include "mounts/tobbelshoe.h"
#include "tests/hero/field.h"

namespace {

class Mounts : public Field {
 protected:
  void ride(int mount) { take_seat(hero(), mount == DINOSAUR ? kind<Drovi2> : kind<Tobbelshoe>); }
  static int waiting(int mount) {
    return mount == DINOSAUR ? count<Drovi_abandon>() : count<Getshoe>();
  }
  static int lost(int mount) {
    return mount == DINOSAUR ? count<Drovi_runaway>() : count<Enemy_dead>();
  }
};

TEST_F(Mounts, AreLeftByTheSpinKey) {
  struct {
    Style style;
    Theme theme;
    int form, mount;
    double height, vspeed, hspeed;
    bool spins;
  } cases[] = {
      {PELK, "ground", SMALL, DINOSAUR, 0, -3.3 + 0.1, -1.2, true},
      {PELK, "ground", SMALL, SHOE, 0, -3.3 + 0.1, 0, true},
      {PELK, "ground", SMALL, DINOSAUR, 90, -3.95 + 0.1, 0, false},
      {TESK, "ground", SMALL, SHOE, 0, -3.95 + 0.1, 0, false},
      {ORVO, "ground", SMALL, SHOE, 90, -3.95 + 0.1, 0, false},
      {PELK, "underwater", SMALL, DINOSAUR, 0, -1, 0, false},
      {TESK, "underwater", FROG, SHOE, 0, -1, 0, false},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.style << " " << c.theme.name() << " " << c.height);
    start(c.style, c.form, c.theme);
    hero().y -= c.height;
    if (c.height > 0) run(8);
    ride(c.mount);
    tap(global.saltar_spin);
    EXPECT_EQ(waiting(c.mount), 1);
    EXPECT_EQ(global.drovi, 0);
    EXPECT_EQ(hero().holding, Pelto::FREE);
    EXPECT_EQ(hero().stompstyle, c.spins);
    EXPECT_NEAR(hero().vspeed, c.vspeed, 0.001);
    EXPECT_NEAR(hero().hspeed, c.hspeed, 0.001);
  }
}

TEST_F(Mounts, AreAllThatAHitCosts) {
  for (int mount : {DINOSAUR, SHOE}) {
    start(PELK, BIG);
    ride(mount);
    hero().helmet = true;
    hero().take_hit();
    EXPECT_EQ(lost(mount), 1);
    EXPECT_EQ(global.drovi, 0);
    EXPECT_EQ(global.powerup, BIG);
    EXPECT_TRUE(hero().helmet);
    EXPECT_EQ(hero().invincible, Pelto::FLICKERING);
    EXPECT_EQ(hero().vspeed, mount == DINOSAUR ? -3.5 : 0);
  }
}

}  // namespace
