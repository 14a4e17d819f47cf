#include "core/level/autoscroll.h"
#include "core/level/levelmanager.h"
#include "enemies/walkers/vorfidplant.h"
#include "engine/outside/input.h"
#include "frontend/transitions.h"
#include "level/land/lava_water.h"
#include "level/transit/player_warp.h"
#include "level/transit/tuberia.h"
#include "mounts/carried/shell.h"
#include "mounts/ridden/seat.h"
#include "tests/hero/field.h"

namespace {

class Pipes : public Field {
 protected:
  static constexpr double kNear = 480, kFar = 800, kTop = kFloor - 32;

  // He stands on the first, or before its mouth.
  void lay_pair(int side = Mouth::UP, int far_side = Mouth::UP, double far = kFar,
                double far_top = kTop) {
    near = make<Tuberia>(0, 0);
    near->lay({.x = kNear, .y = kTop, .direct_t = side});
    exit = make<Tuberia>(0, 0);
    exit->lay({.x = far, .y = far_top, .direct_t = far_side});
    near->join(*exit);
  }
  void stand_on_pipe() {
    hero().x = kNear + 16;
    hero().y = kTop - Hero::kHeight;
    run(3);
  }
  void go_in() {
    hold(global.abajo);
    until([] { return !exists<Pelto>(); });
    release(global.abajo);
  }
  static Box body_of(const Hero& hero) {
    Box body = hero.box();
    body.bottom -= 4;
    return body;
  }
  // Frames until it is so.
  template <class Condition>
  int until(Condition is_so, int most = 400) {
    int frames = 0;
    while (!is_so() && frames < most) run(), ++frames;
    return frames;
  }

  Ref<Tuberia> near, exit;
};

TEST_F(Pipes, TakeHimInAndLetHimOutOfTheOther) {
  start(ORVO);
  lay_pair();
  stand_on_pipe();
  go_in();
  EXPECT_EQ(until([] { return exists<Pelto>(); }), 128);
  EXPECT_EQ(hero().x, kFar + 16);
  EXPECT_EQ(hero().y, kTop - 33);
}

TEST_F(Pipes, SendHimBackWhereTheOtherIsCovered) {
  start(ORVO);
  lay_pair();
  put<Solid>(kFar, kTop - 16).xscale = 2;
  stand_on_pipe();
  go_in();
  EXPECT_NEAR(until([] { return exists<Pelto>(); }), 279, 1);
  EXPECT_EQ(hero().x, kNear + 16);
}

TEST_F(Pipes, AreHisEndWhereBothAreCovered) {
  lay_pair();
  stand_on_pipe();
  hold(global.abajo);
  until([] { return !exists<Pelto>(); });
  for (double x : {kNear, kFar}) put<Solid>(x, kTop - 16).xscale = 2;
  EXPECT_NEAR(until([] { return exists<Deadpelto>(); }), 335, 2);
}

// Neither from a mouth deep in the sea nor from one high in the air.
TEST_F(Pipes, AreNoWayOutOfTheWaterNorOntoTheGround) {
  constexpr int kOffTheGround = 1, kInWater = 2;
  for (int condition : {kOffTheGround, kInWater}) {
    const bool swims = condition == kInWater;
    start(PELK, SMALL, "beach");
    if (swims) make<Lava_water>(0, 0).rest_at(96, 96);
    lay_pair(Mouth::UP, Mouth::RIGHT, kFar, swims ? kTop : kTop - 160);
    stand_on_pipe();
    go_in();
    global.condiciones = global.condiciones_clear = level()->jump_condicion = true;
    global.condiciones_count = condition;
    until([] { return exists<Pelto>(); });
    run(5);
    EXPECT_TRUE(global.condiciones_clear) << condition;
    EXPECT_EQ(hero().isswim, swims);
  }
}

TEST_F(Pipes, LetHimLookWhereHeComesOut) {
  for (int side : {Mouth::LEFT, Mouth::RIGHT}) {
    start(ORVO);
    lay_pair(Mouth::UP, side);
    stand_on_pipe();
    go_in();
    until([] { return exists<Pelto>(); });
    EXPECT_EQ(hero().direct, side == Mouth::LEFT ? -1 : 1);
  }
}

TEST_F(Pipes, TakeInWhoFliesInABalloon) {
  start(PELK, BALLOON);
  lay_pair(Mouth::LEFT);
  hold(global.derecha);
  EXPECT_LT(until([] { return !exists<Pelto>(); }), 200);
  release(global.derecha);
  until([] { return exists<Pelto>(); });
  EXPECT_NEAR(hero().x, kFar + 16, 3);
  EXPECT_EQ(count<Pelto_pballon>(), 1);
}

TEST_F(Pipes, DoNotHoldABalloonBelowTheirRim) {
  start(PELK, BALLOON);
  lay_pair(Mouth::LEFT, Mouth::DOWN, kFar, kTop - 80);
  hold(global.derecha);
  until([] { return !exists<Pelto>(); });
  until([] { return exists<Pelto>(); });
  run(90);
  EXPECT_GT(hero().x, kFar + 40);
}

TEST_F(Pipes, LeaveHimWhatHeRides) {
  lay_pair();
  stand_on_pipe();
  const Ref<> companion = take_seat(hero(), kind<Drovi2>);
  run(2);
  go_in();
  until([] { return exists<Pelto>(); });
  run(2);
  EXPECT_EQ(hero().holding, Hero::RIDING);
  ASSERT_TRUE(companion);
  EXPECT_EQ(companion->x, hero().x);
}

// Far things sleep; what he has in his hands must not.
TEST_F(Pipes, LeaveHimWhatHeCarries) {
  start(PELK);
  global.instance_deactivate = true;
  lay_pair(Mouth::UP, Mouth::UP, kNear + 2000);
  const Ref<Shell> shell = make<Shell>(kStart + 24, kFloor - 16);
  hold(global.lanzar_agarrar);
  hold(global.derecha);
  until([&] { return shell->held; }, 60);
  release(global.derecha);
  stand_on_pipe();
  go_in();
  until([] { return exists<Pelto>(); });
  run(5);
  EXPECT_EQ(hero().holding, Hero::CARRYING);
  ASSERT_TRUE(shell);
  EXPECT_NEAR(shell->x, hero().x, 24);
  release(global.lanzar_agarrar);
  run(3);
  EXPECT_EQ(hero().holding, Hero::FREE);
  EXPECT_TRUE(exists<Shell_held>()) << "thrown, it slides";
}

TEST_F(Pipes, SwallowAGiantWhole) {
  start(ORVO, GIANT);
  lay_pair();
  stand_on_pipe();
  go_in();
  const auto& figure = *first<Player_warp>();
  until([&] { return !figure.visible; });
  EXPECT_GT(figure.y - 16, kTop) << "his hair, too";
  until([] { return exists<Pelto>(); });
  EXPECT_NEAR(hero().y, kTop - 33, 1);
}

// Where there is little room he comes out crouched, where there is none the mouth is covered.
TEST_F(Pipes, LetHimOutInViewWhenTheyWaitedForAPlant) {
  lay_pair();
  exit->add_plant();
  auto& scroll = make<Autoscroll>(kNear, 324);
  scroll.velocidad = 1.5;
  auto* plant = first<Vorfidplant>();
  until([plant] { return plant->y < plant->ystart - 20; });
  plant->y -= 3;  // something has pushed it
  stand_on_pipe();
  go_in();
  EXPECT_GT(until([] { return exists<Pelto>(); }), 140) << "it draws back first";
  EXPECT_EQ(hero().x, kFar + 16);
  run(2);
  EXPECT_EQ(hero().x, kFar + 16) << "the view's edge has not pushed him on";
}

TEST_F(Pipes, LetTheirPlantsLookOut) {
  for (const auto& [side, angle] :
       {std::pair{Mouth::UP, 0}, {Mouth::RIGHT, -90}, {Mouth::DOWN, -180}, {Mouth::LEFT, -270}}) {
    start(PELK);
    lay_pair(side);
    near->add_plant();
    Canvas canvas(1, 1);
    std::optional<double> drawn;
    canvas.witness = [&drawn](Sprite, double, double, double, const Look& look) {
      drawn = look.angle;
    };
    first<Vorfidplant>()->draw(canvas);
    EXPECT_EQ(drawn, angle);
  }
}

TEST_F(Pipes, NeverLeaveHimInAWall) {
  struct Case {
    int form, side;
    double dx, dy;  // of a solid cell, from the far pipe's corner
    bool comes_out;
  };
  constexpr Case kCases[] = {
      {GIANT, Mouth::UP, 0, -32, true},  {SMALL, Mouth::UP, 0, -16, false},
      {BIG, Mouth::LEFT, -32, 16, true}, {BIG, Mouth::LEFT, -16, 16, false},
      {BIG, Mouth::RIGHT, 48, 16, true}, {SMALL, Mouth::RIGHT, 32, 0, false},
  };
  for (const Case& one : kCases) {
    SCOPED_TRACE(&one - kCases);
    start(ORVO, one.form);
    lay_pair(Mouth::UP, one.side);
    put<Solid>(kFar + one.dx, kTop + one.dy).xscale = one.side == Mouth::UP ? 2 : 1;
    stand_on_pipe();
    go_in();
    until([] { return exists<Pelto>(); });
    run(5);
    EXPECT_EQ(hero().x > kFar - 64, one.comes_out);
    EXPECT_FALSE(hero().touching<Solid>(body_of(hero())));
  }
}

// Nothing of him is seen before a mouth's edge once he is in it, and he is not gone at once.
TEST_F(Pipes, HideHimBitByBitBehindTheirEdge) {
  constexpr int kSize = 128;
  constexpr unsigned kSeen = 0x80000000;
  struct {
    int side;
    int dx, dy;  // where it leads out
  } constexpr kMouths[] = {{Mouth::UP, 0, -1}, {Mouth::RIGHT, 1, 0}, {Mouth::LEFT, -1, 0}};
  for (const auto& [side, dx, dy] : kMouths) {
    SCOPED_TRACE(side);
    start(PELK, BIG);
    hero().y = kTop - 100;
    lay_pair(Mouth::UP, side);
    stand_on_pipe();
    go_in();
    int some = 0, before = 0;
    for (; !exists<Pelto>(); run()) {
      auto* figure = first<Player_warp>();
      if (figure == nullptr || std::abs(figure->x - kNear) < 100) continue;
      Canvas canvas(kSize, kSize);
      canvas.clear();
      canvas.xcorner = kFar + kCell - kSize / 2.0;
      canvas.ycorner = kTop + kCell - kSize / 2.0;
      figure->draw(canvas);
      int seen = 0;
      for (int y = 0; y < kSize; ++y)
        for (int x = 0; x < kSize; ++x) {
          if (canvas.pixels()[y * canvas.pixel_width() + x] < kSeen) continue;
          ++seen;
          const int out = (x - kSize / 2) * dx + (y - kSize / 2) * dy;
          ASSERT_GE(out, kCell - 1) << "over the pipe";
        }
      ASSERT_GE(seen, before - 80) << "he comes out";
      some += seen > 0 && seen < 200;
      before = seen;
    }
    EXPECT_GT(before, 200);
    EXPECT_GT(some, 5);
  }
}

}  // namespace
