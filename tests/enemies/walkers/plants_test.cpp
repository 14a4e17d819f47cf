#include <set>

#include "core/remains/enemy_dead.h"
#include "core/remains/wings_dead.h"
#include "editor/parent_resource.h"
#include "enemies/walkers/jumpvorfid.h"
#include "enemies/walkers/plant_fire.h"
#include "enemies/walkers/vorfidplant.h"
#include "hazards/plantfire.h"
#include "tests/hero/field.h"

namespace {

class Plants : public Field {
 protected:
  static constexpr double kX = kStart + 100, kY = kFloor - 16;
};

TEST_F(Plants, HopInPelkAndHoverOnWingsElsewhere) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    start(style);
    auto& plain = make<Jumpvorfid>(kX, kY);
    auto& winged = make<Jumpvorfid>(kX + 40, kY);
    winged.wings = true;
    double hop = 0, rise = 0;
    int aloft = 0;
    for (int i = 0; i < 260; ++i) {
      run(1);
      hop = std::max(hop, kY - plain.y);
      rise = std::max(rise, kY - winged.y);
      aloft += winged.y < kY - 8;
    }
    EXPECT_EQ(hop > 40, style == PELK);
    if (style != PELK) {
      EXPECT_NEAR(rise, 60, 25);
      EXPECT_GT(aloft, 125);
      EXPECT_EQ(winged.bottom(), kFloor);
    }
  }
}

TEST_F(Plants, StayOnTheFloorWhereTheyHaveNoRoomToRise) {
  start(TESK);
  put<Solid>(kX - 16, kY - kCell).xscale = 6;
  auto& rises = make<Jumpvorfid>(kX, kY);
  auto& spits = make<Plant_fire>(kX + 60, kY - 4);
  rises.wings = spits.wings = true;
  run(600);
  EXPECT_NEAR(rises.bottom(), kFloor, 1);
  EXPECT_NEAR(spits.bottom(), kFloor, 1);
  EXPECT_EQ(spits.x, kX + 60);
}

TEST_F(Plants, FallOffWhenTheirHoldIsGone) {
  struct {
    int inup;
    double dx, dy;
  } cases[] = {{Jumpvorfid::HANGS, 0, -16},
               {Jumpvorfid::ON_LEFT_WALL, -16, 0},
               {Jumpvorfid::ON_RIGHT_WALL, 16, 0}};
  for (const auto& c : cases) {
    SCOPED_TRACE(c.inup);
    Ref<Jumpvorfid> plant = make<Jumpvorfid>(kX + 8, kFloor - 100);
    plant->attach(c.inup);
    Instance& hold = put<Solid>(kX + c.dx, kFloor - 100 + c.dy);
    run(30);
    ASSERT_TRUE(plant);
    EXPECT_EQ(plant->y, kFloor - 100);
    remove(hold);
    run(2);
    EXPECT_FALSE(plant);
  }
}

TEST_F(Plants, LiveOnBelowABrickThatPlayingMakes) {
  const double y = kFloor - 96;
  auto& placed = static_cast<Parent_resource&>(*make_kind<Vplant_res>(480, y));
  auto& brick = static_cast<Parent_resource&>(*make_kind<Block_res>(480, y - kCell));
  placed.build_for_play();
  brick.build_for_play();
  run(20);
  const auto* plant = first<Jumpvorfid>();
  ASSERT_NE(plant, nullptr);
  EXPECT_EQ(plant->inup, Jumpvorfid::HANGS);
  EXPECT_EQ(plant->y, y);
}

TEST_F(Plants, ComeOutOfTheirPipeUnlessHeStandsOnIt) {
  constexpr int kCycle = 244;
  auto& plant = make<Vorfidplant>(kX, kY);
  run(2);
  EXPECT_EQ(plant.hardness, UNTOUCHABLE);
  int out = 0;
  for (int i = 0; i < kCycle; ++i) {
    run(1);
    out += plant.y == kY - 32;
  }
  EXPECT_NEAR(out, 90, 1);
  run(kCycle - 60);
  ASSERT_EQ(plant.y, kY) << "is in";
  Instance& pipe = put<Solid>(kX - 16, kFloor - 32);
  pipe.xscale = pipe.yscale = 2;
  hero().x = kX;
  hero().y = pipe.top() - Hero::kHeight;
  run(200);
  EXPECT_EQ(plant.y, kY);
}

// A pause cuts a frame of their way short.
TEST_F(Plants, AreBackInTheirPipeHoweverOftenHePauses) {
  const auto& plant = make<Vorfidplant>(kX, kY);
  run(10);
  for (int pause = 0; pause < 5; ++pause) {
    tap(Keys::kEnter);
    run(20);
    tap(Keys::kEnter);
    run(2);
  }
  run_until([&] { return plant.vspeed == 0; });
  EXPECT_EQ(plant.y, kY - 32);
  run(100);
  run_until([&] { return plant.vspeed == 0; });
  EXPECT_EQ(plant.y, kY);
}

TEST_F(Plants, LeaveACorpseInTheirPipe) {
  Ref<Vorfidplant> plant = make<Vorfidplant>(kX, kY);
  plant->die(hero());
  EXPECT_FALSE(plant);
  EXPECT_EQ(count<Enemy_dead>(), 1);
}

TEST_F(Plants, HoldBackBeforeASidewaysMouth) {
  auto& plant = make<Vorfidplant>(kStart - 40, kY);
  plant.direct_t = 1;
  plant.rotacion = -90;
  run(60);
  EXPECT_EQ(plant.x, plant.xstart);
  hero().x = kStart + 100;
  run(40);
  EXPECT_EQ(plant.x, plant.xstart + 32);
}

TEST_F(Plants, SpitFireWhereTheHeroIs) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    start(style);
    auto& plant = make<Plant_fire>(kX, kY);
    int frame = 0;
    while (!exists<Plantfire>() && frame < 200) run(1), ++frame;
    EXPECT_NEAR(frame, style == KAVRA ? 142 : 151, 2);
    auto* fire = first<Plantfire>();
    ASSERT_NE(fire, nullptr);
    EXPECT_EQ(fire->hspeed, -1);
    EXPECT_EQ(std::abs(fire->vspeed), 0.5);
    EXPECT_EQ(plant.direct, -1);
    if (style != KAVRA) {
      EXPECT_EQ(plant.frame, 0) << "opens its mouth";
    }

    int fires = 1;
    std::set<int> chews;
    for (int i = 0; i < 220; ++i) {
      const int before = count<Plantfire>();
      hero().invincible = 100;
      run(1);
      fires += std::max(0, count<Plantfire>() - before);
      if (i > 60 && i < 120) chews.insert(static_cast<int>(plant.frame));
    }
    EXPECT_EQ(fires, 2);
    EXPECT_GT(chews.size(), 1U) << "stands still between its shots";
  }
}

TEST_F(Plants, ShowTheirWingsAndLoseThem) {
  auto& plant = make<Plant_fire>(kX, kFloor - 60);
  plant.wings = plant.paracaidas = true;
  run(200);
  EXPECT_FALSE(plant.paracaidas) << "has landed";
  plant.die(hero());
  EXPECT_EQ(count<Wings_dead>(), 2);
}

}  // namespace
