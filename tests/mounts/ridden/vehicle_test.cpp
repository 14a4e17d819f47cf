#include "mounts/ridden/vehicle.h"

#include "core/level/autoscroll.h"
#include "core/remains/enemy_dead.h"
#include "hazards/pinchos.h"
#include "hero/frozenpelto.h"
#include "hero/transform.h"
#include "mounts/ridden/cloud_cumbel.h"
#include "mounts/ridden/clown.h"
#include "tests/hero/field.h"

namespace {

class Vehicles : public Field {
 protected:
  // He drops onto a new one, 100 px over the floor.
  template <class T = Clown>
  T& board() {
    auto& vehicle = make<T>(kStart, kFloor - 100);
    run(11);  // a cloud is not boarded at once
    hero().y = vehicle.top() - 60;
    for (int i = 0; i < 200 && vehicle.inpelto != Vehicle::TAKEN; ++i) run(1);
    EXPECT_EQ(vehicle.inpelto, Vehicle::TAKEN);
    EXPECT_EQ(hero().inclown, Pelto::SEATED);
    return vehicle;
  }
};

TEST_F(Vehicles, FlyWhereHeSteersThem) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (KindId type : kinds<Clown, Cloud_cumbel>) {
      SCOPED_TRACE(testing::Message() << style << kind_name(type));
      start(style, BIG);
      const bool car = type == kind<Clown>;
      Vehicle& vehicle = car ? static_cast<Vehicle&>(board<Clown>()) : board<Cloud_cumbel>();
      const double x = vehicle.x, y = vehicle.y;
      hold(global.derecha);
      hold(global.arriba);
      run(40);
      EXPECT_NEAR(vehicle.hspeed, car ? 1 : 1.5, 0.001);
      EXPECT_GT(vehicle.x, x + 20);
      EXPECT_LT(vehicle.y, y);
      EXPECT_EQ(hero().x, vehicle.x);
      EXPECT_EQ(hero().y, vehicle.y - (car ? 38 : 24));
      EXPECT_EQ(hero().state, Pelto::STANDING);
    }
}

TEST_F(Vehicles, AreLeftByBothJumpKeys) {
  struct {
    Style style;
    Theme theme;
    int key;
    double vspeed;
    bool spins;
  } cases[] = {{ORVO, "ground", global.saltar_spin, -3.75, false},
               {PELK, "ground", global.saltar, -3.75, false},
               {PELK, "ground", global.saltar_spin, -3, true},
               {KAVRA, "ground", global.saltar_spin, -3, true},
               {TESK, "underwater", global.saltar, -2, false}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.style << c.theme.name() << c.vspeed);
    start(c.style, SMALL, c.theme);
    const auto& car = board();
    tap(c.key);
    EXPECT_NEAR(hero().vspeed, c.vspeed, 0.35);
    EXPECT_EQ(hero().stompstyle, c.spins);
    EXPECT_EQ(hero().inclown, Pelto::ON_FOOT);
    EXPECT_EQ(car.inpelto, Vehicle::LEFT);
    run(38);
    EXPECT_EQ(car.inpelto, Vehicle::LEFT);
    run(2);
    EXPECT_NE(car.inpelto, Vehicle::LEFT);
  }
}

TEST_F(Vehicles, LetHimGoWhenTheyEndAndStayWhenHeDoes) {
  auto& cloud = board<Cloud_cumbel>();
  Ref<Cloud_cumbel> there(cloud);
  run(889);
  EXPECT_FALSE(there);
  EXPECT_EQ(hero().inclown, Pelto::ON_FOOT);

  auto& car = board();
  car.die(hero());
  EXPECT_EQ(hero().inclown, Pelto::ON_FOOT);
  EXPECT_TRUE(exists<Enemy_dead>());

  auto& left = board();
  freeze_hero(hero());
  run(2);
  EXPECT_EQ(left.inpelto, Vehicle::LEFT);
}

TEST_F(Vehicles, WaitWhileHeChanges) {
  auto& car = board();
  hold(global.derecha);
  run(20);
  const double x = car.x;
  make<Pelto_transform2>(0, 0).c_powerup = 1;
  run(20);
  EXPECT_NEAR(car.x, x, 1);
  EXPECT_EQ(hero().x, car.x);
  run(60);
  EXPECT_EQ(hero().inclown, Pelto::SEATED);
  EXPECT_GT(car.x, x + 10);
}

TEST_F(Vehicles, LiftHimNoHigherThanHeGetsOnFoot) {
  start(PELK, SMALL);
  auto& car = board();
  level()->camlock = false;
  global.instance_deactivate = true;
  hold(global.arriba);
  run(800);
  EXPECT_FALSE(car.asleep());
  EXPECT_NEAR(hero().y, -96, 0.1);
  EXPECT_EQ(hero().inclown, Pelto::SEATED);
}

TEST_F(Vehicles, AreStoppedByWallsAndNeverPushedThroughThem) {
  for (bool scrolls : {false, true}) {
    start(TESK);
    auto& car = board();
    put<Solid>(car.x + 60, car.y - 48).yscale = 10;
    hold(global.derecha);
    for (int i = 0; i < 100 && car.hspeed >= 0; ++i) run(1);
    EXPECT_LT(car.hspeed, 0) << "it bounces off";
    EXPECT_FALSE(car.enablecontrol);
    run(16);
    EXPECT_TRUE(car.enablecontrol);
    if (!scrolls) continue;
    make<Autoscroll>(kStart, 0).velocidad = 1;
    for (int i = 0; i < 600 && !exists<Deadpelto>(); ++i) run(1);
    EXPECT_TRUE(exists<Deadpelto>()) << "crushed, as on foot";
    EXPECT_LT(car.x, kStart + 60);
  }
}

TEST_F(Vehicles, AreStunnedBySpikes) {
  auto& car = board();
  make<Pinchos>(car.x + 12, car.y);
  run(2);
  EXPECT_EQ(car.hspeed, -1);
  hold(global.derecha);
  run(100);
  EXPECT_LT(car.hspeed, 0);
  run(140);
  EXPECT_GT(car.hspeed, 0);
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
  auto& car = make<Clown>(kStart + 200, kFloor - 100);
  auto& other = make<Clown>(kStart + 220, kFloor - 100);
  run(1);
  EXPECT_LT(car.hspeed, -2);
  EXPECT_GT(other.hspeed, 2);
  run(9);
  EXPECT_GT(std::abs(car.rotacion), 8);
  run(60);
  EXPECT_EQ(car.rotacion, 0);
}

}  // namespace
