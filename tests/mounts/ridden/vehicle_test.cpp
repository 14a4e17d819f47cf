#include "mounts/ridden/vehicle.h"

#include "core/level/autoscroll.h"
#include "core/level/levelmanager.h"
#include "core/remains/enemy_dead.h"
#include "hazards/pinchos.h"
#include "hero/frozenpelto.h"
#include "hero/transform.h"
#include "level/land/lava_water.h"
#include "mounts/ridden/cloud_cumbel.h"
#include "mounts/ridden/clown.h"
#include "mounts/ridden/seat.h"
#include "tests/hero/field.h"

namespace {

class Vehicles : public Field {
 protected:
  // He drops onto a new one, 100 px over the floor.
  Vehicle& board(KindId type) {
    auto& vehicle = static_cast<Vehicle&>(*world.make(type, kStart, kFloor - 100));
    run(11);  // a cloud is not boarded at once
    hero().y = vehicle.top() - 60;
    for (int i = 0; i < 200 && vehicle.inpelto != Vehicle::TAKEN; ++i) run(1);
    EXPECT_EQ(vehicle.inpelto, Vehicle::TAKEN);
    EXPECT_EQ(hero().inclown, Hero::SEATED);
    return vehicle;
  }
  template <class T = Clown>
  T& board() {
    return static_cast<T&>(board(kind<T>));
  }
};

TEST_F(Vehicles, FlyWhereHeSteersThem) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (KindId type : kinds<Clown, Cloud_cumbel>) {
      SCOPED_TRACE(testing::Message() << style << kind_name(type));
      start(style, BIG);
      const bool goose = type == kind<Clown>;
      Vehicle& vehicle = board(type);
      const double x = vehicle.x, y = vehicle.y;
      hold(global.derecha);
      hold(global.arriba);
      run(40);
      EXPECT_NEAR(vehicle.hspeed, goose ? 1 : 1.5, 0.001);
      EXPECT_GT(vehicle.x, x + 20);
      EXPECT_LT(vehicle.y, y);
      EXPECT_EQ(hero().x, vehicle.x);
      EXPECT_EQ(hero().y, vehicle.y - (goose ? 38 : 24));
      EXPECT_EQ(hero().state, Hero::STANDING);
    }
}

TEST_F(Vehicles, AreLeftByBothJumpKeys) {
  struct {
    Style style;
    Theme theme;
    int key;
    double vspeed;
    bool spins;
    bool night = false;
  } cases[] = {{ORVO, "ground", global.saltar_spin, -3.75, false},
               {PELK, "ground", global.saltar, -3.75, false},
               {PELK, "ground", global.saltar_spin, -3, true},
               {KAVRA, "ground", global.saltar_spin, -3, true},
               {TESK, "underwater", global.saltar, -2, false},
               {TESK, "sky", global.saltar, -2, false, true},
               {TESK, "airship", global.saltar, -3.75, false, true}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.style << c.theme.name() << c.vspeed);
    start(c.style, SMALL, c.theme, c.night);
    const auto& goose = board();
    tap(c.key);
    EXPECT_NEAR(hero().vspeed, c.vspeed, 0.35);
    EXPECT_EQ(hero().stompstyle, c.spins);
    EXPECT_EQ(hero().inclown, Hero::ON_FOOT);
    EXPECT_EQ(goose.inpelto, Vehicle::LEFT);
    run(38);
    EXPECT_EQ(goose.inpelto, Vehicle::LEFT);
    run(2);
    EXPECT_NE(goose.inpelto, Vehicle::LEFT);
  }
}

TEST_F(Vehicles, FlyHimOutOfTheWater) {
  start(PELK, SMALL, "beach");
  const auto& goose = board();
  make<Lava_water>(0, goose.y - 40);
  run(2);
  ASSERT_TRUE(hero().isswim);
  hold(global.arriba);
  run(100);
  EXPECT_FALSE(hero().isswim);
}

TEST_F(Vehicles, LetHimGoWhenTheyEndAndStayWhenHeDoes) {
  auto& cloud = board<Cloud_cumbel>();
  Ref<Cloud_cumbel> there(cloud);
  run(889);
  EXPECT_FALSE(there);
  EXPECT_EQ(hero().inclown, Hero::ON_FOOT);

  auto& goose = board();
  goose.die(hero());
  EXPECT_EQ(hero().inclown, Hero::ON_FOOT);
  EXPECT_TRUE(exists<Enemy_dead>());

  auto& left = board();
  freeze_hero(hero());
  run(2);
  EXPECT_EQ(left.inpelto, Vehicle::LEFT);
}

TEST_F(Vehicles, WaitWhileHeChanges) {
  auto& goose = board();
  hold(global.derecha);
  run(20);
  const double x = goose.x;
  make<Pelto_transform2>(0, 0).c_powerup = 1;
  run(20);
  EXPECT_NEAR(goose.x, x, 1);
  EXPECT_EQ(hero().x, goose.x);
  run(60);
  EXPECT_EQ(hero().inclown, Hero::SEATED);
  EXPECT_GT(goose.x, x + 10);
}

TEST_F(Vehicles, LiftHimNoHigherThanHeIsSeen) {
  start(PELK, SMALL);
  auto& goose = board();
  level()->camlock = false;
  global.instance_deactivate = true;
  hold(global.arriba);
  run(800);
  EXPECT_FALSE(goose.asleep());
  EXPECT_NEAR(hero().y, -16, 0.1);
  EXPECT_EQ(hero().inclown, Hero::SEATED);
}

TEST_F(Vehicles, PartOnTheVerySameSpotBesideAWall) {
  put<Solid>(kStart + 40, kFloor - 64).yscale = 4;
  auto &one = make<Clown>(kStart, kFloor - 40), &other = make<Clown>(kStart, kFloor - 40);
  run(200);
  EXPECT_FALSE(one.box().touches(other.box()));
}

TEST_F(Vehicles, StayOnTheirLift) {
  auto& lift = put<Platform_parent>(480, kFloor - 60);
  lift.xscale = 4;
  auto& goose = make<Clown>(510, kFloor - 100);
  run(200);
  for (int i = 0; i < 150; ++i) {
    lift.vspeed = -1;
    run(1);
    ASSERT_LT(goose.bottom(), lift.top() + 5);
  }
}

TEST_F(Vehicles, AreStoppedByWallsAndNeverPushedThroughThem) {
  for (bool scrolls : {false, true}) {
    start(TESK);
    auto& goose = board();
    put<Solid>(goose.x + 60, goose.y - 48).yscale = 10;
    hold(global.derecha);
    for (int i = 0; i < 100 && goose.hspeed >= 0; ++i) run(1);
    EXPECT_LT(goose.hspeed, 0) << "it bounces off";
    EXPECT_FALSE(goose.enablecontrol);
    run(16);
    EXPECT_TRUE(goose.enablecontrol);
    if (!scrolls) continue;
    make<Autoscroll>(kStart, 0).velocidad = 1;
    for (int i = 0; i < 600 && !exists<Deadpelto>(); ++i) run(1);
    EXPECT_TRUE(exists<Deadpelto>()) << "crushed, as on foot";
    EXPECT_LT(goose.x, kStart + 60);
  }
}

TEST_F(Vehicles, AreStoppedAboveHisHeadAndBesideIt) {
  for (int form : {SMALL, BIG, GIANT})
    for (KindId type : kinds<Clown, Cloud_cumbel>) {
      SCOPED_TRACE(testing::Message() << form << kind_name(type));
      start(ORVO, form);
      Vehicle& vehicle = board(type);
      const double head = hero().top();
      Instance& ceiling = put<Solid>(kStart - 16, head - 40);
      ceiling.xscale = 4;
      hold(global.arriba);
      run(100);
      EXPECT_NEAR(hero().top(), ceiling.bottom() + 1, 2);
      Instance& wall = put<Solid>(kStart + 18, hero().top() - 4);  // beside him only
      hold(global.derecha);
      double farthest = 0;
      for (int i = 0; i < 30; ++i) run(), farthest = std::max(farthest, hero().right());
      EXPECT_NEAR(farthest, wall.left() - 1, 1);
      EXPECT_EQ(vehicle.inpelto, Vehicle::TAKEN);
    }
}

TEST_F(Vehicles, RiseAndSinkAlongTheWallThatStopsThem) {
  for (KindId type : kinds<Clown, Cloud_cumbel>)
    for (int way : {1, -1})
      for (double far = 40; far < 42; far += 0.5) {
        SCOPED_TRACE(testing::Message() << kind_name(type) << way << ' ' << far);
        start(PELK);
        Vehicle& vehicle = board(type);
        for (double y = 0; y < kFloor; y += kCell) put<Solid>(kStart + (way > 0 ? 48 : -64), y);
        vehicle.x = kStart + 48 * way - far * way;
        hold(way > 0 ? global.derecha : global.izquierda);
        hold(global.arriba);
        run(150);
        const double high = hero().y;
        EXPECT_LT(high, kFloor - 150);
        release(global.arriba);
        hold(global.abajo);
        run(100);
        EXPECT_GT(hero().y, high + 40);
        release(way > 0 ? global.derecha : global.izquierda);
        release(global.abajo);
      }
}

// Those of a level are older than he, and let him go before his own step.
TEST(Vehicle, IsTheOnlyThingThatTheSpinKeyLeaves) {
  for (Style style : {ORVO, KAVRA}) {
    Stage stage(style);
    auto& goose = stage.place<Clown>(100, 300);
    stage.play(100);
    global.powerup = style == KAVRA ? PROPELLER : SMALL;
    take_seat(stage.hero(), kind<Tobbel_ossel>);
    stage.hero().y = goose.top() - 60;
    for (int i = 0; i < 60 && goose.inpelto != Vehicle::TAKEN; ++i) stage.run(1);
    stage.tap(global.saltar_spin);
    stage.run(2);
    EXPECT_EQ(goose.inpelto, Vehicle::LEFT);
    EXPECT_EQ(global.drovi, SHOE) << style;
  }
}

TEST_F(Vehicles, AreStunnedBySpikesOnEachSide) {
  struct {
    double x, y;  // of the spikes beside it
    int key;      // that drives it there
    double aside, down;
  } cases[] = {{20, 0, global.derecha, -1, -1},
               {-36, 0, global.izquierda, 1, -1},
               {0, 20, global.abajo, -1, -1},
               {8, -30, global.arriba, -1, 1}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.x << ", " << c.y);
    start(PELK);
    auto& goose = board();
    make<Pinchos>(goose.x + c.x, goose.y + c.y);
    hold(c.key);
    for (int i = 0; i < 60 && goose.enablecontrol; ++i) run();
    EXPECT_FALSE(goose.enablecontrol);
    EXPECT_EQ(sign(goose.hspeed), c.aside);
    EXPECT_EQ(sign(goose.vspeed), c.down);
    run(100);
    EXPECT_FALSE(goose.enablecontrol);
    run(140);
    EXPECT_TRUE(goose.enablecontrol);
  }
}

TEST_F(Vehicles, KeepNoSpikesFromHim) {
  struct {
    KindId ride;
    int key;      // that takes him to them
    double x, y;  // of three spikes in a row, from the corner of his box
  } cases[] = {{kind<Clown>, global.arriba, -16, -24},
               {kind<Clown>, global.derecha, 26, 4},
               {kind<Cloud_cumbel>, global.arriba, -16, -24},
               {kind<Cloud_cumbel>, global.izquierda, -64, 4},
               {kind<Cloud_cumbel>, global.abajo, -16, 34}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << kind_name(c.ride) << c.x << ", " << c.y);
    start(PELK, BIG);
    board(c.ride);
    const Box his = hero().box();
    hero().invincible = Hero::VULNERABLE;
    for (double x : {0, 16, 32}) make<Pinchos>(his.left + c.x + x, his.top + c.y);
    run(2);
    EXPECT_FALSE(exists<Pelto_transform2>());
    hold(c.key);
    for (int i = 0; i < 60 && !exists<Pelto_transform2>(); ++i) run();
    EXPECT_TRUE(exists<Pelto_transform2>());
  }
}

TEST_F(Vehicles, HumWhileOneIsRidden) {
  start(KAVRA);
  const Sound hum = snd<"snd_KAVRA_clown_fly">;
  make<Clown>(kStart + 200, kFloor - 40);
  board();
  run(5);
  EXPECT_TRUE(hum.playing()) << "the free one is silent by itself";
  tap(global.saltar);
  run(1);
  EXPECT_FALSE(hum.playing());
}

TEST_F(Vehicles, KnockEachOtherAway) {
  auto& goose = make<Clown>(kStart + 200, kFloor - 100);
  auto& other = make<Clown>(kStart + 220, kFloor - 100);
  run(1);
  EXPECT_LT(goose.hspeed, -2);
  EXPECT_GT(other.hspeed, 2);
  run(9);
  EXPECT_GT(std::abs(goose.rotacion), 8);
  run(60);
  EXPECT_EQ(goose.rotacion, 0);
}

}  // namespace
