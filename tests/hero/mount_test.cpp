#include "core/remains/enemy_dead.h"
#include "items/pickups/mushroom.h"
#include "mounts/ridden/drovi2.h"
#include "mounts/ridden/drovi_abandon.h"
#include "mounts/ridden/getshoe.h"
#include "mounts/ridden/tobbel_ossel.h"
#include "tests/hero/field.h"
#include "tests/whole/situations.h"

namespace {

class Mounts : public Field {
 protected:
  void ride(int mount) { take_seat(hero(), mount == ANTEATER ? kind<Drovi2> : kind<Tobbelshoe>); }
  static int waiting(int mount) {
    return mount == ANTEATER ? count<Drovi_abandon>() : count<Getshoe>();
  }
  static int lost(int mount) {
    return mount == ANTEATER ? count<Drovi_runaway>() : count<Enemy_dead>();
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
      {PELK, "ground", SMALL, ANTEATER, 0, -3.3 + 0.1, -1.2, true},
      {PELK, "ground", SMALL, SHOE, 0, -3.3 + 0.1, 0, true},
      {PELK, "ground", SMALL, ANTEATER, 90, -3.95 + 0.1, 0, false},
      {TESK, "ground", SMALL, SHOE, 0, -3.95 + 0.1, 0, false},
      {ORVO, "ground", SMALL, SHOE, 90, -3.95 + 0.1, 0, false},
      {PELK, "underwater", SMALL, ANTEATER, 0, -1, 0, false},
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
    EXPECT_EQ(hero().holding, Hero::FREE);
    EXPECT_EQ(hero().stompstyle, c.spins);
    EXPECT_NEAR(hero().vspeed, c.vspeed, 0.001);
    EXPECT_NEAR(hero().hspeed, c.hspeed, 0.001);
  }
}

TEST_F(Mounts, StayWithHimThroughANewFormAndAPipe) {
  struct {
    Style style;
    KindId mount;
  } cases[] = {{PELK, kind<Drovi2>},
               {KAVRA, kind<Tobbel_ossel>},
               {ORVO, kind<Tobbelshoe>},
               {TESK, kind<Tobbelshoe2>}};
  for (const auto& c : cases) {
    SCOPED_TRACE(kind_name(c.mount));
    start(c.style);
    global.instance_deactivate = true;
    put_on_pipe(hero(), 1200);
    const Ref<> mount = take_seat(hero(), c.mount);
    run(5);
    make<Mushroom>(hero().x, hero().y + 14);
    run(60);
    ASSERT_EQ(global.powerup, BIG);

    hold(global.abajo);
    run(2);
    release(global.abajo);
    ASSERT_FALSE(exists<Pelto>());
    run(150);
    ASSERT_TRUE(exists<Pelto>());
    EXPECT_GT(hero().x, kStart + 1000);
    ASSERT_TRUE(mount);
    EXPECT_EQ(mount->x, hero().x);
    EXPECT_NE(global.drovi, NO_RIDE);
    EXPECT_EQ(hero().disablecontrols, Hero::ENABLED);
  }
}

TEST_F(Mounts, AreAllThatAHitCosts) {
  for (int mount : {ANTEATER, SHOE}) {
    start(PELK, BIG);
    ride(mount);
    hero().helmet = true;
    hero().take_hit();
    EXPECT_EQ(lost(mount), 1);
    EXPECT_EQ(global.drovi, 0);
    EXPECT_EQ(global.powerup, BIG);
    EXPECT_TRUE(hero().helmet);
    EXPECT_EQ(hero().invincible, Hero::FLICKERING);
    EXPECT_EQ(hero().vspeed, mount == ANTEATER ? -3.5 : 0);
  }
}

}  // namespace
