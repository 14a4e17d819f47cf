#include "level/land/lava_water.h"
#include "tests/hero/field.h"

namespace {

TEST_F(Field, SinksSlowlyAndRisesByStrokes) {
  for (Style style : {ORVO, TESK, PELK}) {
    start(style, SMALL, "underwater");
    EXPECT_TRUE(hero().isswim);
    tap(global.saltar);
    EXPECT_NEAR(hero().vspeed, -1, 0.04) << "off the floor";
    run(4);
    for (int i = 0; i < 4; ++i) {
      tap(global.saltar);
      run(1);
    }
    EXPECT_NEAR(hero().vspeed, -1.5, 0.04) << "no faster than this";
    run(200);
    EXPECT_LE(hero().vspeed, 1.04);
  }
}

TEST_F(Field, SwimsOnAfterAThrustThatBouncedHim) {
  start(ORVO, COSTUME, "underwater");
  tap(global.saltar);
  run(20);
  hero().disablecontrols = Hero::DIVING;  // as the bounce leaves him
  run(2);
  EXPECT_EQ(hero().disablecontrols, Hero::ENABLED);
}

TEST_F(Field, WadesAndSwimsAcross) {
  start(PELK, SMALL, "underwater");
  hold(global.derecha);
  run(60);
  EXPECT_NEAR(hero().hspeed, 0.5, 0.001);
  tap(global.saltar);
  run(30);
  EXPECT_NEAR(hero().hspeed, 1, 0.001);
}

TEST_F(Field, LeapsOutOfTheWater) {
  for (bool held : {true, false}) {
    start(PELK, SMALL, "beach");
    make<Lava_water>(0, kFloor - 60);
    run(2);
    ASSERT_TRUE(hero().isswim);
    for (int strokes = 0; strokes < 100 && hero().isswim; ++strokes) {
      tap(global.saltar);
      if (held) hold(global.saltar);
      run(2);
    }
    EXPECT_EQ(hero().vspeed < -3, held);
    EXPECT_EQ(exists<Splash_agua>(), held);
  }
}

TEST_F(Field, SwimsFreelyAsAFrog) {
  start(TESK, FROG, "underwater");
  hold(global.arriba);
  hold(global.izquierda);
  run(20);
  EXPECT_NEAR(hero().vspeed, -1, 0.001);
  EXPECT_NEAR(hero().hspeed, -1, 0.001);
  hold(global.lanzar_agarrar);
  run(20);
  EXPECT_NEAR(hero().vspeed, -2, 0.001);
  input.device_key(global.arriba, false);
  input.device_key(global.izquierda, false);
  run(20);
  EXPECT_EQ(hero().vspeed, 0) << "hovers";
  EXPECT_EQ(hero().hspeed, 0);
}

}  // namespace
