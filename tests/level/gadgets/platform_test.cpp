#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/remains/wings_dead.h"
#include "enemies/walkers/pibbet.h"
#include "hazards/bullezorb_base.h"
#include "hazards/cannon.h"
#include "hazards/cannonball.h"
#include "hazards/muncher.h"
#include "level/gadgets/donut.h"
#include "level/gadgets/lava_lift.h"
#include "level/gadgets/plataforma.h"
#include "level/gadgets/spring.h"
#include "level/land/models.h"
#include "mounts/carried/block_pow_hold.h"
#include "mounts/carried/shell_empty.h"
#include "tests/hero/field.h"

namespace {

class Platforms : public Field {
 protected:
  static constexpr double kTop = kFloor - 96;

  void place(double x, double y) {
    hero().x = x;
    hero().y = y;
  }
  void stand_on(const Instance& lift, double beside = 24) {
    place(lift.x + beside, lift.y - 34);
    hero().vspeed = 1;
    run(4);
    ASSERT_LT(hero().state, Hero::AIRBORNE);
  }
};

TEST_F(Platforms, GoToAndFroWithinTheirReach) {
  struct {
    Plataforma::Way way;
    double dx, dy;
  } cases[] = {{Plataforma::DOWN, 0, 32.4},
               {Plataforma::RIGHT, 48.6, 0},
               {Plataforma::UP, 0, -32.4},
               {Plataforma::LEFT, -48.6, 0}};
  for (const auto& c : cases) {
    auto& lift = make<Plataforma>(300, kTop);
    lift.direct_t = c.way;
    double farthest = 0, other = 0;
    const int quarter = c.dx == 0 ? 54 : 81;
    auto way = [&] { return (lift.x - 300) * sign(c.dx) + (lift.y - kTop) * sign(c.dy); };
    for (int i = 0; i < quarter + 1; ++i) run(1), farthest = std::max(farthest, way());
    EXPECT_NEAR(farthest, std::abs(c.dx + c.dy), 0.001);
    for (int i = 0; i < 2 * quarter; ++i) run(1), other = std::min(other, way());
    EXPECT_NEAR(other, -std::abs(c.dx + c.dy), 0.001);
    remove(lift);
  }
}

// What a player sees: the feet keep their place on the board, and nothing trembles on the screen.
TEST_F(Platforms, CarryHimAndWhatLiesOnThemWithoutATremble) {
  for (Style style : {ORVO, KAVRA}) {
    for (auto way : {Plataforma::DOWN, Plataforma::RIGHT, Plataforma::UP, Plataforma::LEFT}) {
      SCOPED_TRACE(testing::Message() << style << way);
      start(style);
      auto& lift = make<Plataforma>(300.3, kTop);
      lift.direct_t = way;
      auto& shell = make<Shell_empty>(308, kTop - 15);
      auto& walker = make<Pibbet>(320, kTop - 15);
      walker.alarm[Physicsparent::SETS_OFF] = 0;
      run(4);
      stand_on(lift, 40);
      auto offsets = [&] {
        return std::tuple(nearest(hero().x) - nearest(lift.x), nearest(hero().y) - nearest(lift.y),
                          nearest(shell.x) - nearest(lift.x), nearest(shell.y) - nearest(lift.y),
                          nearest(walker.y) - nearest(lift.y));
      };
      run(60);  // the camera has caught up
      const auto first = offsets();
      auto on_screen = [&] { return nearest(hero().x) - world.view().left; };
      int turns = 0;
      double last = on_screen(), way_there = 0;
      for (int i = 0; i < 200; ++i) {
        run(1);
        ASSERT_EQ(offsets(), first) << i;
        const double moved = sign(on_screen() - last);
        last = on_screen();
        turns += moved != 0 && moved == -way_there;
        if (moved != 0) way_there = moved;
      }
      EXPECT_LE(turns, 3) << "it shows only where the board turns";
      EXPECT_NEAR(walker.x - lift.x, 20, 2);
    }
  }
}

// He walks to and fro beside it, so that it sleeps and wakes up in many places of its way.
TEST_F(Platforms, KeepWhatStandsOnThemWhileHeComesAndGoes) {
  const struct {
    KindId lower, upper;
  } piles[] = {{kind<Bullezorb_base>, kind<Cannon>},
               {kind<Muncher>, kind<Spring>},
               {kind<Block_pow_hold>, kind<Muncher>}};
  for (const auto& pile : piles)
    for (auto way : {Plataforma::DOWN, Plataforma::RIGHT}) {
      SCOPED_TRACE(testing::Message() << kind_name(pile.upper) << way);
      start(PELK);
      global.instance_deactivate = true;
      world.room_width = 2000;
      auto& lift = make<Plataforma>(700, kTop);
      lift.direct_t = way;
      Instance& lower = *world.make(pile.lower, lift.x + 24, 0);
      lower.y = kTop - lower.bottom() - 1;
      Instance& upper = *world.make(pile.upper, lift.x + 24, 0);
      upper.y = lower.top() - upper.bottom() - 1;
      auto walk = [&](int i) {
        place(500 + 300 * std::cos(i / 70.0), 20);
        run(1);
      };
      for (int i = 0; i < 60; ++i) walk(0);
      const double aside = upper.x - lift.x;
      int naps = 0;
      for (int i = 0; i < 1200; ++i) {
        const bool slept = lift.asleep();
        walk(i);
        naps += lift.asleep() && !slept;
        ASSERT_EQ(upper.asleep(), lift.asleep());
        ASSERT_NEAR(upper.x - lift.x, aside, 1.3);
        ASSERT_NEAR(upper.bottom(), lower.top(), 1);
        ASSERT_NEAR(lower.bottom(), lift.top(), 1);
      }
      EXPECT_GT(naps, 1);
    }
}

TEST_F(Platforms, TakeOnlyWhoRestsOnThem) {
  auto& lift = make<Plataforma>(300, kTop);
  put<Solid>(332, kTop - 32);
  auto& gun = make<Cannon>(332, kTop - 16);
  gun.aim(270, Cannon::CEILING);
  auto& ball = make<Cannonball>(340, kTop - 4);
  ball.hspeed = 0.1;
  lift.direct_t = Plataforma::DOWN;
  run(200);
  EXPECT_EQ(gun.y, kTop - 16);
  EXPECT_EQ(ball.y, kTop - 4);
}

TEST_F(Platforms, CarryHimOnTheBlocksThatLieOnThem) {
  for (auto way : {Plataforma::DOWN, Plataforma::RIGHT}) {
    start(PELK);
    auto& lift = make<Plataforma>(300, kTop);
    lift.direct_t = way;
    auto& block = make<Block_pow_hold>(324, kTop - 16);
    run(20);
    place(block.x + 8, block.top() - 32);
    run(5);
    const double aside = hero().x - block.x, above = hero().y - block.y;
    for (int i = 0; i < 250; ++i) {
      run(1);
      ASSERT_NEAR(hero().x - block.x, aside, 0.7);
      ASSERT_NEAR(hero().y - block.y, above, 0.7);
    }
  }
}

TEST_F(Platforms, TakeTheCameraAlongSmoothly) {
  for (double high : {120.0, 200.0, 260.0}) {
    start(PELK);
    level()->camlock = false;
    auto& lift = make<Plataforma>(380, high);
    run(3);
    stand_on(lift);
    run(120);
    int turns = 0;
    double last = 0, way_there = 0;
    for (int i = 0; i < 216; ++i) {
      const double before = hero().y - world.view().top;
      run(1);
      last = hero().y - world.view().top;
      const double moved = sign(last - before);
      turns += moved != 0 && moved == -way_there;
      if (moved != 0) way_there = moved;
    }
    EXPECT_LE(turns, 3) << high;
  }
}

TEST_F(Platforms, LeaveHimOnTheFloorTheySinkThroughAndUnderTheCeiling) {
  auto& lift = make<Plataforma_blue>(380, kFloor - 48);
  stand_on(lift);
  run(120);
  EXPECT_EQ(hero().y, kFloor - 32);
  EXPECT_LT(hero().state, Hero::AIRBORNE);

  auto& up = make<Plataforma>(600, kTop);
  auto& ceiling = put<Solid>(600, kTop - 64);
  ceiling.xscale = 4;
  up.direct_t = Plataforma::UP;
  global.powerup = BIG;  // he reaches it
  stand_on(up);
  for (int i = 0; i < 120; ++i) {
    run(1);
    ASSERT_GT(hero().top(), ceiling.bottom());
  }
}

TEST_F(Platforms, KeepHimWhileTheySinkAlongAWall) {
  for (double gap : {0, 1, 2, 3}) {  // he may run a pixel into it
    start(PELK);
    auto& lift = make<Plataforma>(380, kTop);
    put<Solid>(416 + gap, kTop - 80).yscale = 11;
    stand_on(lift);
    hero().hspeed = 2;
    for (int i = 0; i < 20; ++i) {
      run(1);
      ASSERT_NEAR(hero().y, lift.y - 32, 2) << gap;
    }
  }
}

TEST_F(Platforms, CarryHimOnceWhereTwoMeet) {
  auto& lift = make<Lava_lift>(600, kTop);
  run(2);
  stand_on(lift, 0);  // between two pieces
  const double beside = hero().x - lift.x;
  run(60);
  EXPECT_NEAR(hero().x - lift.x, beside, 0.001);
}

TEST_F(Platforms, TheLooseOneFallsOnceStoodOnAndComesBack) {
  for (bool wings : {false, true}) {
    auto* lift = &make<Plataforma_blue>(380, kTop);
    lift->wings = wings;
    lift->set_size(6);
    run(40);
    EXPECT_NEAR(lift->y, kTop, 4.3) << "it hovers";
    stand_on(*lift);
    hero().x = 200;
    const Ref<> the_lift = *lift;
    run(30);
    EXPECT_GT(lift->vspeed, 0.3);
    run(500);
    ASSERT_FALSE(the_lift);
    lift = first<Plataforma_blue>();
    ASSERT_NE(lift, nullptr);
    EXPECT_EQ(lift->size_x, 6);
    EXPECT_EQ(lift->wings, wings);
    EXPECT_NEAR(lift->y, kTop, 4.3);
    remove(*lift);
  }
}

TEST_F(Platforms, RusksDropAfterAWhileAndGrowAgain) {
  for (bool wings : {false, true}) {
    auto& ring = make<Donut>(388, kTop);
    ring.wings = wings;
    const Ref<> the_ring = ring;
    run(10);
    stand_on(ring, 0);
    run(15);
    EXPECT_EQ(ring.sprite, ring.s_donut_fall);
    place(200, kFloor - 32);
    run(40);
    EXPECT_NEAR(ring.y, kTop, 16) << "he left in time";
    EXPECT_EQ(ring.x, 388);
    EXPECT_EQ(ring.sprite, ring.s_donut);

    stand_on(ring, 0);
    run(40);
    EXPECT_GT(ring.vspeed, 0);
    EXPECT_FALSE(ring.wings);
    EXPECT_EQ(count<Wings_dead>(), wings ? 2 : 0);
    for (int i = 0; i < 600 && the_ring; ++i) run(1);
    auto* next = first<Donut>();
    ASSERT_NE(next, nullptr);
    EXPECT_LT(next->xscale, 0.3);
    run(20);
    EXPECT_EQ(next->xscale, 1);
    EXPECT_EQ(next->wings, wings);
    remove(*next);
    remove_all<Wings_dead>();
    place(kStart, kFloor - 32);
  }
}

TEST_F(Platforms, BoatsSetOffTogetherAndSinkPieceByPiece) {
  auto& boat = make<Lava_lift>(300, kTop);
  auto& fast = make<Fast_lava_lift>(300, kTop - 64);
  run(2);
  EXPECT_EQ(boat.hspeed, 0);
  stand_on(fast, -40);
  EXPECT_EQ(fast.hspeed, 2);
  stand_on(boat, -40);  // on its last piece
  EXPECT_EQ(boat.hspeed, 1);
  EXPECT_EQ(boat.tercero->hspeed, 1);
  hero().x = 100;
  run(290);
  EXPECT_GT(boat.y, kTop);
  EXPECT_EQ(boat.primero->y, kTop);
  run(40);
  EXPECT_GT(boat.y, boat.tercero->y);
  EXPECT_GT(boat.tercero->y, kTop);
  EXPECT_EQ(fast.y, kTop - 64);
}

TEST_F(Platforms, BoatsShowABowAndASternOfTheirKind) {
  start(KAVRA);
  constexpr int kFastOne = KAVRA + 4;
  const std::pair<Lava_lift*, int> boats[] = {{&make<Lava_lift>(300, kTop), KAVRA},
                                              {&make<Fast_lava_lift>(300, kTop), kFastOne}};
  for (auto [boat, look] : boats) {
    boat->start_moving();
    run(10);  // their other pieces are animated now
    std::vector<std::string> shown;
    Canvas canvas(1, 1);
    canvas.witness = [&shown](Sprite sprite, double frame, double, double, const Look&) {
      shown.push_back(sprite.name() + (" " + std::to_string(static_cast<int>(frame))));
    };
    boat->draw(canvas);
    boat->tercero->draw(canvas);
    EXPECT_THAT(shown, testing::ElementsAre("spr_lava_bow " + std::to_string(look),
                                            "spr_lava_stern " + std::to_string(look)));
  }
}

TEST_F(Platforms, BoatsLeakWellBeforeTheySink) {
  auto& boat = make<Lava_lift>(300, kTop);
  auto& fast = make<Fast_lava_lift>(300, kTop - 64);
  auto leaks = [](Lava_lift& seen) {
    bool found = false;
    Canvas canvas(1, 1);
    canvas.witness = [&found](Sprite sprite, double, double, double, const Look&) {
      found = found || sprite == spr<"spr_lava_leak">;
    };
    seen.draw(canvas);
    return found;
  };
  boat.start_moving();
  fast.start_moving();
  run(100);
  EXPECT_FALSE(leaks(boat));
  run(130);
  EXPECT_EQ(boat.y, kTop);
  EXPECT_TRUE(leaks(boat));
  EXPECT_TRUE(leaks(*boat.tercero));
  EXPECT_FALSE(leaks(fast)) << "it never sinks";
}

TEST_F(Platforms, BoatsStrikeTheirSailBeforeAQuay) {
  put<Modelsolid>(340, kTop).xscale = 8;
  for (bool fast : {false, true}) {
    Lava_lift& boat = fast ? make<Fast_lava_lift>(300, kTop) : make<Lava_lift>(300, kTop);
    auto has_sail = [&boat] {
      Canvas air(600, static_cast<int>(kTop));
      air.clear();
      boat.draw(air);
      return std::any_of(air.pixels(), air.pixels() + air.pixel_width() * air.pixel_height(),
                         [](std::uint32_t pixel) { return pixel != 0; });
    };
    EXPECT_TRUE(has_sail());
    boat.start_moving();
    run_until([&boat] { return boat.right() >= 340; });
    EXPECT_FALSE(has_sail());
    run_until([&boat] { return boat.x > 500; });
    EXPECT_TRUE(has_sail()) << "beyond it";
  }
}

TEST_F(Platforms, LetNobodySinkInWhoLandsOnThem) {
  for (double speed : {1.0, -1.0}) {
    auto& lift = make<Plataforma>(300, kTop);
    auto& walker = make<Pibbet>(lift.x + 20, kTop - 80);
    run_until([&] {
      lift.vspeed = speed;
      return walker.bottom() >= lift.top();
    });
    EXPECT_LE(walker.bottom(), lift.top() + 1) << speed;
    remove(walker);
    remove(lift);
  }
}

TEST_F(Platforms, BoatsStayWholeWhereNobodySeesThem) {
  global.instance_deactivate = true;
  world.room_width = 2000;
  auto& boat = make<Fast_lava_lift>(world.view().right - 8, kTop);
  run(2);
  boat.start_moving();
  run(200);
  ASSERT_TRUE(boat.asleep());
  EXPECT_EQ(boat.x - boat.tercero.even_asleep()->x, 48);
}

}  // namespace
