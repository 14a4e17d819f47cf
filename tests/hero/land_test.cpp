#include "enemies/walkers/pibbet.h"
#include "hero/pelto.h"
#include "hero/poses.h"
#include "items/blocks/enabledsolid.h"
#include "level/gadgets/vine.h"
#include "level/land/lava_water.h"
#include "mounts/carried/block_pow_hold.h"
#include "tests/hero/field.h"
#include "tests/hero/run_meter.h"

namespace {

TEST_F(Field, JumpsHigherWhileTheKeyIsHeld) {
  hold(global.saltar);
  Rise held = rise();
  EXPECT_NEAR(held.height, 73.05, 0.01);
  EXPECT_EQ(held.frame, 33);

  release(global.saltar);
  run(30);
  double from = hero().y;
  tap(global.saltar);
  EXPECT_NEAR(from - hero().y + rise().height, 26.65, 0.01);
}

TEST_F(Field, JumpsByHisSpeedFormAndSky) {
  struct {
    Style style;
    int form;
    Theme theme;
    bool night;
    double running, impulse;  // his first frame of gravity is part of it
  } cases[] = {
      {PELK, SMALL, "ground", false, 0, -3.95 + 0.1},
      {PELK, SMALL, "ground", false, 2.8, -4.05 + 0.1},
      {PELK, SMALL, "ground", false, 3, -4.3 + 0.1},
      {ORVO, HEN, "ground", false, 0, -4.45 + 0.1},
      {TESK, SMALL, "sky", true, 0, -2.85 + 0.05},
      {ORVO, HEN, "sky", true, 3, -3.8 + 0.05},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.form << " at " << c.running);
    start(c.style, c.form, c.theme, c.night);
    hold(global.lanzar_agarrar);
    hold(global.derecha);
    run(1);
    hero().hspeed = c.running;
    release(global.derecha);
    tap(global.saltar);
    EXPECT_NEAR(hero().vspeed, c.impulse, 0.001);
  }
}

TEST_F(Field, WalksAndRunsAtItsOwnSpeeds) {
  double from = hero().x;
  hold(global.derecha);
  run(120);
  EXPECT_NEAR(hero().x - from, 142.6, 0.1);
  EXPECT_NEAR(hero().hspeed, 1.30, 0.001);
  EXPECT_EQ(hero().state, Hero::MOVING);

  start(PELK);
  hold(global.derecha);
  hold(global.lanzar_agarrar);
  run(120);
  EXPECT_NEAR(hero().x - from, 286.5, 0.1);
  EXPECT_NEAR(hero().hspeed, 3.0, 0.001);

  release(global.lanzar_agarrar);
  run(2);
  EXPECT_NEAR(hero().hspeed, 2.95, 0.001) << "slows down to a walk";
  release(global.derecha);
  run(2);
  EXPECT_NEAR(hero().hspeed, 2.8, 0.001) << "and to a stop";
}

TEST_F(Field, ObeysAPadLikeTheKeys) {
  input.device_pad(0, true);
  input.device_pad_button(0, Pad::bottom_face, true);
  EXPECT_NEAR(rise().height, 73.05, 0.01);
  double from = hero().x;
  input.device_pad_stick(0, 1, 0);
  run(120);
  EXPECT_NEAR(hero().x - from, 142.6, 0.1);
}

TEST_F(Field, TurnsSlowlyOnIce) {
  struct {
    Theme theme;
    bool night;
    double speed;  // after one frame of left while he moves right at 1
  } cases[] = {{"snow", true, 0.97}, {"snow", false, 0.87}};
  for (const auto& c : cases) {
    start(PELK, SMALL, c.theme, c.night);
    hero().hspeed = 1;
    hold(global.izquierda);
    run(1);
    EXPECT_NEAR(hero().hspeed, c.speed, 0.001) << c.night;
  }
  start(PELK, SMALL, "snow", true);
  hero().hspeed = 1;
  run(10);
  EXPECT_NEAR(hero().hspeed, 0.95, 0.001) << "slides on";
}

TEST_F(Field, MayJumpForFourFramesAfterALedge) {
  for (int late : {4, 5}) {
    start(PELK);
    hero().x = 2000;
    run(1);
    remove_all<Solid>();
    run(late - 1);
    tap(global.saltar);
    EXPECT_EQ(hero().vspeed < 0, late == 4) << late;
  }
}

TEST_F(Field, KeepsHisFacingInTheAirInTheOldestStyle) {
  for (Style style : {ORVO, TESK, PELK}) {
    start(style);
    hold(global.saltar);
    run(3);
    hold(global.izquierda);
    run(3);
    EXPECT_EQ(hero().direct, style == ORVO ? 1 : -1) << style;
    EXPECT_LT(hero().hspeed, 0);
    release(global.saltar);
    run(90);
    EXPECT_EQ(hero().direct, -1) << style;
  }
}

TEST_F(Field, SpinsInTheLastStyleAndJumpsInTheOthers) {
  for (Style style : {ORVO, TESK, PELK}) {
    start(style);
    tap(global.saltar_spin);
    EXPECT_EQ(hero().stompstyle, style == PELK) << style;
    EXPECT_NEAR(hero().vspeed, (style == PELK ? -3.3 : -3.95) + 0.1, 0.001) << style;
    run(90);
    EXPECT_FALSE(hero().stompstyle);
  }
}

TEST_F(Field, CrouchesUnderALowCeiling) {
  start(PELK, BIG);
  double standing = hero().top();
  hold(global.abajo);
  run(3);
  EXPECT_TRUE(hero().isduck);
  EXPECT_GT(hero().top(), standing);
  hold(global.derecha);
  run(10);
  EXPECT_EQ(hero().hspeed, 0) << "crouching he does not walk";
  release(global.derecha);

  Instance& ceiling = put<Solid>(hero().x - 8, kFloor - 32);
  release(global.abajo);
  run(3);
  EXPECT_TRUE(hero().isduck);
  remove(ceiling);
  run(3);
  EXPECT_FALSE(hero().isduck);
}

TEST_F(Field, StandsUpInABlockThatIsNoWall) {
  start(PELK, BIG);
  hold(global.abajo);
  run(3);
  make<Block_pow_hold>(hero().x - 4, kFloor - kCell);
  release(global.abajo);
  run(3);
  EXPECT_FALSE(hero().isduck);
}

TEST_F(Field, JumpsAgainAfterABounceUnderALowCeiling) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    start(style, BIG);
    hold(global.abajo);
    run(5);
    for (int column = -1; column <= 1; ++column)
      put<Solid>(kStart - 8 + column * kCell, kFloor - 2 * kCell);
    hero().stomp_bounce();
    run(20);
    tap(global.saltar);
    EXPECT_LT(hero().y, kFloor - Hero::kHeight) << style;
  }
}

TEST_F(Field, StopsAtAWallWhileASolidAppearsBehindHim) {
  for (Style style : {PELK, KAVRA}) {
    start(style);
    Instance& wall = put<Solid>(kStart - 80, kFloor - 6 * kCell);
    wall.yscale = 6;
    hero().x = wall.right() + 2;  // a fast step into it
    hero().hspeed = -3;
    hold(global.izquierda);
    put<Enabledsolid>(wall.right() + 1, kFloor - kCell);
    run(60);
    EXPECT_GT(hero().left(), wall.right() - 5) << style;
  }
}

// Only one that appears where he is holds him, and lets him crawl out.
TEST_F(Field, MeetsASwitchedBlockLikeAnyWall) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    std::vector<double> ways[2];
    for (bool switched : {false, true}) {
      start(style);
      const double x = kStart + 5.6, y = kFloor - 4 * kCell;
      switched ? make<Onoffplatform>(x, y) : put<Solid>(x, y);
      run(2);
      hold(global.abajo);
      run(6);
      hold(global.saltar);
      for (int i = 0; i < 60; ++i) {
        if (i == 4) hold(global.derecha);
        run(1);
        ways[switched].insert(ways[switched].end(), {hero().x, hero().y});
      }
      for (int key : {global.abajo, global.saltar, global.derecha}) release(key);
    }
    EXPECT_EQ(ways[true], ways[false]) << style;
  }
}

TEST_F(Field, FliesOutOfSightWhereNoRoofIs) {
  struct {
    Style style;
    Theme theme;
    double highest;
  } const cases[] = {{PELK, "ground", -96}, {PELK, "castle", -16}, {KAVRA, "castle", -96}};
  for (const auto& c : cases) {
    start(c.style, SMALL, c.theme);
    hero().y = -200;
    run(1);
    EXPECT_NEAR(hero().y, c.highest, 1) << c.style;
  }
}

TEST_F(Field, StopsAtWalls) {
  put<Solid>(448, kFloor - 16);
  put<Solid>(352, kFloor - 16);
  for (int key : {global.derecha, global.izquierda}) {
    hold(key);
    run(90);
    EXPECT_NEAR(hero().hspeed, 0, 0.07);
    EXPECT_NEAR(key == global.derecha ? hero().right() : hero().left(),
                key == global.derecha ? 447 : 368, 1);
    release(key);
    run(30);
  }
}

TEST_F(Field, LandsOnTopsFromAboveOnly) {
  put<Solidtop>(hero().x - 8, kFloor - 48);
  hold(global.saltar);
  run(25);
  EXPECT_LT(hero().bottom(), kFloor - 48) << "passes it from below";
  run(60);
  EXPECT_EQ(hero().y, kFloor - 48 - Hero::kHeight);
  EXPECT_EQ(hero().state, Hero::STANDING);
}

// Platforms can be entered from the side: one a cell higher begins where his ledge ends.
TEST_F(Field, FallsThroughAPlatformThatHeWalksInto) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    start(style);
    for (int cell = 0; cell < 4; ++cell) {
      put<Solid>(kStart - 8 + cell * kCell, kFloor - 4 * kCell);
      put<Solidtop>(kStart - 8 + (cell + 4) * kCell, kFloor - 5 * kCell);
    }
    hero().y = kFloor - 4 * kCell - Hero::kHeight;
    hold(global.derecha);
    run(80);
    EXPECT_EQ(hero().bottom(), kFloor - 1) << style;
    EXPECT_LT(hero().x, kStart + 8 * kCell) << style;
  }
}

TEST_F(Field, FliesWithTheCape) {
  start(PELK, CAPE);
  hold(global.lanzar_agarrar);
  set_run_meter(7);
  hold(global.saltar);
  run(73);
  EXPECT_TRUE(first<Pelto>()->modo_vuelo);
  EXPECT_NEAR(hero().y, kFloor - Hero::kHeight - 72 * 3.4, 12);
  EXPECT_TRUE(first<Pelto>()->canfly);
  release(global.lanzar_agarrar);
  run(2);
  EXPECT_FALSE(first<Pelto>()->modo_vuelo);
  run(30);
  EXPECT_NEAR(hero().vspeed, 1.15, 0.001) << "glides down with the key held";
}

TEST_F(Field, EndsTheCapesFlightInWaterAndAtAVine) {
  for (bool water : {true, false}) {
    start(PELK, CAPE, "beach");
    auto& he = static_cast<Pelto&>(hero());
    he.y -= 100;
    he.state = Hero::AIRBORNE;
    he.fly_cap = 40;
    he.modo_vuelo = true;
    if (water)
      make<Lava_water>(0, kFloor - 140);
    else
      put<Vine>(he.x - 8, he.y + kCell);
    hold(global.arriba);
    run(3);
    ASSERT_TRUE(water ? he.isswim : he.state == Hero::CLIMBING);
    EXPECT_EQ(he.fly_cap, 0);
    EXPECT_FALSE(he.modo_vuelo);
    release(global.arriba);
  }
}

TEST_F(Field, ShakesTheGroundOutOfAFullDive) {
  struct {
    double frame;  // of the dive
    int hardness;
    double height;
    bool dies;
  } cases[] = {
      {2, SOFT, 0, true}, {1, SOFT, 0, false}, {2, INVULNERABLE, 0, false}, {2, SOFT, 60, false}};
  for (const auto& c : cases) {
    start(PELK, CAPE);
    auto& enemy = make<Pibbet>(hero().x + 90, kFloor - 16 - c.height);
    enemy.hardness = c.hardness;
    run(2);
    Ref<Pibbet> alive(enemy);
    hero().y -= 2;
    hero().vspeed = 3;
    hero().sprite = pelto_cap_fly_decender();
    hero().frame = c.frame;
    run(1);
    EXPECT_EQ(!alive, c.dies) << c.frame << " " << c.hardness << " " << c.height;
  }
}

TEST_F(Field, WagsTheLeafToFallSlowly) {
  start(TESK, LEAF);
  hero().y -= 200;
  run(20);
  EXPECT_GT(hero().vspeed, 3);
  set_run_meter(7);
  double from = hero().y;
  tap(global.saltar);
  run(9);
  EXPECT_NEAR(from - hero().y, 11, 0.6) << "flies a little up in ten frames";
}

}  // namespace
