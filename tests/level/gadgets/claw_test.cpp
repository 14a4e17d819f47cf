#include "level/gadgets/claw.h"

#include "core/level/levelmanager.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/shell_held.h"
#include "items/blocks/enabledsolid.h"
#include "level/gadgets/onewaygate.h"
#include "mounts/carried/shell.h"
#include "tests/hero/field.h"

namespace {

class Claws : public Field {
 protected:
  static constexpr double kHigh = kFloor - 120;

  Claw& hang() {
    auto& claw = make<Claw>(480, kHigh);
    run(10);
    hero().x = claw.x;
    hero().y = claw.y - 10;
    hero().vspeed = 0;
    run(2);
    EXPECT_EQ(claw.hold, Claw::HERO);
    return claw;
  }
};

TEST_F(Claws, SwingHimAndLetHimLeapOff) {
  for (Style style : {ORVO, KAVRA}) {
    start(style);
    auto& claw = hang();
    run(30);
    EXPECT_EQ(hero().inclown, Hero::CLAWED);
    EXPECT_NEAR(hero().x, claw.x, 0.01);
    tap(global.saltar);
    EXPECT_EQ(claw.hold, Claw::EMPTY);
    EXPECT_NEAR(hero().vspeed, -4.15, 0.3);
    run(20);
    EXPECT_EQ(claw.hold, Claw::EMPTY) << "it rests";

    hero().x = 400;
    run(60);
    hero().x = claw.x;
    hero().y = claw.y - 10;
    run(2);
    ASSERT_EQ(claw.hold, Claw::HERO);
    double farthest = 0;
    for (int i = 0; i < 400; ++i) {
      const bool right = claw.x - claw.xprevious >= 0;
      hold(right ? global.derecha : global.izquierda);
      release(right ? global.izquierda : global.derecha);
      run(1);
      farthest = std::max(farthest, std::abs(claw.x - 480));
    }
    release(global.derecha);
    release(global.izquierda);
    EXPECT_GT(farthest, 25);
    EXPECT_LT(farthest, 42);
    tap(global.abajo);
    EXPECT_EQ(claw.hold, Claw::EMPTY);
    EXPECT_EQ(hero().inclown, Hero::ON_FOOT);
  }
}

TEST_F(Claws, CatchHimWithoutAJerk) {
  auto& claw = make<Claw>(480, kHigh);
  run(10);
  hero().x = claw.x;
  hero().y = claw.y - 100;
  for (int i = 0; i < 90; ++i) {
    const double before = hero().y;
    run(1);
    ASSERT_LT(std::abs(hero().y - before), 8) << i;
  }
  EXPECT_EQ(claw.hold, Claw::HERO);
  EXPECT_NEAR(hero().y, claw.y - 9, 0.01);
}

// He runs over a ledge's edge: a little farther on there is room for him below.
TEST_F(Claws, CatchHimAtAnEdgeWithoutAJerk) {
  start(KAVRA);
  auto& ledge = put<Solid>(300, kFloor - 96);
  ledge.xscale = 10;
  auto& claw = make<Claw>(ledge.right() + 17, ledge.top() - 2);
  hero().x = ledge.right() - 59;
  hero().y = ledge.top() - Hero::kHeight;
  run(10);
  hold(global.derecha);
  hold(global.lanzar_agarrar);
  for (int i = 0; i < 60; ++i) {
    const double before = hero().y;
    run(1);
    ASSERT_LT(hero().y - before, 8) << i;
  }
  EXPECT_EQ(claw.hold, Claw::HERO);
}

TEST_F(Claws, LetHimLeapLessHighInThinAir) {
  const struct {
    bool night;
    int key;
    double speed;
  } cases[] = {{false, global.saltar, -4.15},
               {true, global.saltar, -3.05},
               {false, global.saltar_spin, -3.3},
               {true, global.saltar_spin, -2.3}};
  for (const auto& c : cases) {
    start(PELK, SMALL, "sky", c.night);
    hang();
    tap(c.key);
    EXPECT_NEAR(hero().vspeed, c.speed, 0.2) << c.night;
  }
}

TEST_F(Claws, ThrowWhomTheyLetGo) {
  for (int key : {global.saltar, global.saltar_spin, global.abajo}) {
    SCOPED_TRACE(key);
    start(KAVRA);
    auto& claw = hang();
    auto speed = [&claw] { return claw.x - claw.xprevious; };
    for (int i = 0; i < 200 || speed() < 1; ++i) {
      ASSERT_LT(i, 400);
      hold(speed() >= 0 ? global.derecha : global.izquierda);
      release(speed() >= 0 ? global.izquierda : global.derecha);
      run(1);
    }
    release(global.derecha);
    tap(key);
    EXPECT_EQ(claw.hold, Claw::EMPTY);
    const double from = hero().x;
    run(20);
    EXPECT_GT(hero().x, from + 15);
  }
}

TEST_F(Claws, PullHimIntoNoWall) {
  auto& wall = put<Solid>(496, kHigh - 60);
  wall.yscale = 8;
  auto& claw = hang();
  for (int i = 0; i < 300; ++i) {
    hold(i / 30 % 2 ? global.derecha : global.izquierda);
    release(i / 30 % 2 ? global.izquierda : global.derecha);
    run(1);
    ASSERT_LT(hero().right(), wall.left() + 1) << i;
    ASSERT_EQ(claw.hold, Claw::HERO);
  }
}

TEST_F(Claws, CatchThingsAndDropThemOnHim) {
  auto& claw = make<Claw>(480, kHigh);
  run(10);
  auto& moving = make<Shell_held>(480, claw.y);
  moving.sprite = spr<"spr_shell">;
  hero().x = 400;
  run(2);
  ASSERT_EQ(claw.hold, Claw::THING);
  auto* shell = first<Shell>();
  ASSERT_NE(shell, nullptr);
  hero().x = 480;
  run(10);
  EXPECT_EQ(claw.hold, Claw::THING) << "not at once";
  run(40);
  EXPECT_EQ(claw.hold, Claw::EMPTY);
  EXPECT_GT(shell->y, claw.y + 9);

  hero().x = 400;
  run(60);
  auto& walker = make<Pibbet>(480, claw.y);
  walker.paracaidas = true;
  run(50);
  ASSERT_EQ(claw.hold, Claw::THING);
  EXPECT_NEAR(walker.y, claw.y + 9, 0.01);
  hero().x = 460;
  run(45);
  EXPECT_NE(walker.hspeed, 0) << "it walks on";
}

TEST_F(Claws, StillHoldTheirThingWhenADoorLeadsHimBack) {
  auto& claw = make<Claw>(480, kHigh);
  run(10);
  auto& walker = make<Pibbet>(480, claw.y);
  run(10);
  global.instance_deactivate = true;
  hero().x = 1200;
  run_until([&walker] { return walker.asleep(); });
  hero().x = level()->x = 400;
  run(10);
  EXPECT_EQ(claw.hold, Claw::THING);
  EXPECT_NEAR(walker.y, claw.y + 9, 0.01);
}

TEST_F(Claws, StopWhereHeSwingsIntoAWallOrAGate) {
  for (KindId obstacle : {kind<Solid>, kind<Onewaygate_left>}) {
    SCOPED_TRACE(kind_name(obstacle));
    start(ORVO);
    auto& claw = hang();
    Instance& wall = *world.make(obstacle, 506, claw.y - 24);
    if (obstacle == kind<Solid>) wall.mask = spr<"spr_cell_mask">;
    wall.yscale = 4;
    hold(global.derecha);
    for (int i = 0; i < 60; ++i) {
      run(1);
      ASSERT_LE(hero().right(), wall.left() + 3) << i;
    }
    release(global.derecha);
  }
}

// A balloon is too big for its grip, a block that appears knocks him off it.
TEST_F(Claws, LoseHim) {
  for (bool swells : {true, false}) {
    start(PELK);
    auto& claw = hang();
    if (swells)
      global.powerup = BALLOON;
    else
      make<Enabledsolid>(700, 100);
    run(1);
    EXPECT_EQ(claw.hold, Claw::EMPTY);
    EXPECT_EQ(hero().inclown, Hero::ON_FOOT);
    run(20);
    EXPECT_EQ(claw.hold, Claw::EMPTY) << "it rests";
  }
}

TEST_F(Claws, AreHeardAndSetEverythingDownAsItWas) {
  for (KindId kind : {::kind<Pibbet>, ::kind<Shell>}) {
    SCOPED_TRACE(kind_name(kind));
    start(PELK);
    hero().x = 400;
    auto& claw = make<Claw>(480, kHigh);
    run(10);
    const Ref<Instance> thing = *world.make(kind, 480, claw.y);
    run_until([&] { return claw.hold == Claw::THING; });
    EXPECT_NEAR(thing->box().xcentre(), claw.x, 4);
    EXPECT_TRUE(snd<"snd_clawin">.playing());
    run(40);
    hero().x = 470;
    run_until([&] { return claw.hold == Claw::EMPTY; });
    EXPECT_TRUE(snd<"snd_clawout">.playing());
    hero().x = 400;
    run(90);
    ASSERT_TRUE(thing);
    EXPECT_NEAR(thing->bottom(), kFloor, 1);
    EXPECT_EQ(thing->hspeed != 0, kind != ::kind<Shell>) << "walks on";
  }
}

}  // namespace
