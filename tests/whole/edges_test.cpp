#include <functional>

#include "core/level/levelmanager.h"
#include "core/words/rooms.h"
#include "hero/pelto.h"
#include "hero/pelto_pballon.h"
#include "mounts/ridden/cloud_cumbel.h"
#include "mounts/ridden/clown.h"
#include "tests/hero/field.h"

namespace {

// A wall from the top row to the bottom with pits at both sides, and one who flies or swims.
class Edges : public Field {
 protected:
  static constexpr double kWall = 640;

  void begin(Style style, int form, bool free_view, double height, Theme theme = "ground") {
    start(style, form, theme);
    level()->camlock = !free_view;
    remove_all<Solid>();
    for (double top = free_view ? 0 : Levelmanager::kLockedTop; top < kLevelHeight; top += kCell)
      put<Solid>(kWall, top);
    hero().x = kWall - 80;
    hero().y = height;
    if (auto* balloon = first<Pelto_pballon>()) {  // it carries him
      balloon->x = hero().x;
      balloon->y = height;
    }
  }
  void board(KindId type) {
    if (type == kNoKind) return;
    auto& vehicle = static_cast<Vehicle&>(*world.make(type, hero().x, hero().y + 70));
    vehicle.inpelto = Vehicle::EMPTY;
    for (int i = 0; i < 60 && vehicle.inpelto != Vehicle::TAKEN; ++i) run(1);
    ASSERT_EQ(vehicle.inpelto, Vehicle::TAKEN);
  }
  // Whether he gets to the other side before he dies.
  bool passes(int frames) {
    for (int i = 0; i < frames && exists<Pelto>(); ++i) {
      run(1);
      if (exists<Pelto>() && hero().x > kWall + kCell) return true;
    }
    return false;
  }
  void let_go() {
    for (int key : {global.derecha, global.arriba, global.abajo, global.saltar, global.saltar_spin,
                    global.lanzar_agarrar})
      release(key);
  }
};

struct Flier {
  const char* name;
  std::vector<Style> styles;
  int form = SMALL;
  KindId vehicle = kNoKind;
  int rises = 0, sinks = 0;  // keys
  Theme theme = "ground";
};

std::vector<Flier> fliers() {
  const std::vector<Style> all{ORVO, TESK, PELK, KAVRA};
  const int up = global.arriba, down = global.abajo, jump = global.saltar;
  return {{"goose", all, SMALL, kind<Clown>, up, down},
          {"cloud", all, BIG, kind<Cloud_cumbel>, up, down},
          {"balloon", {PELK}, BALLOON, kNoKind, up, down},
          {"cape", {PELK}, CAPE, kNoKind, jump, 0},
          {"propeller", {KAVRA}, PROPELLER, kNoKind, global.saltar_spin, 0},
          {"swimmer", all, SMALL, kNoKind, jump, down, "underwater"},
          {"frog", {ORVO, TESK}, FROG, kNoKind, up, down, "underwater"},
          {"penguin", {KAVRA}, PENGUIN, kNoKind, jump, down, "underwater"}};
}

// Over it only the cape and the propeller take him, and a leap.
TEST_F(Edges, NobodyWhoFliesOrSwimsPassesAWallUnseen) {
  for (const Flier& flier : fliers())
    for (Style style : flier.styles)
      for (bool free_view : {true, false}) {
        SCOPED_TRACE(testing::Message() << flier.name << style << free_view);
        if (flier.sinks != 0) {
          begin(style, flier.form, free_view, free_view ? 60 : 260, flier.theme);
          board(flier.vehicle);
          hold(global.lanzar_agarrar);
          hold(flier.rises);
          EXPECT_FALSE(passes(150));
          hold(global.derecha);
          EXPECT_FALSE(passes(300)) << "over it";
          let_go();
        }

        for (double deep : {0, 12, 28}) {
          begin(style, flier.form, free_view, 340, flier.theme);
          board(flier.vehicle);
          if (flier.sinks != 0) hold(flier.sinks);
          run_until([&] { return !exists<Pelto>() || hero().top() >= kLevelHeight + deep; });
          let_go();
          hold(global.derecha);
          hold(flier.rises);
          EXPECT_FALSE(passes(200)) << "below it, from " << deep;
          let_go();
        }
      }
}

TEST_F(Edges, TheTopOfALowViewPressesNobodyIntoTheLand) {
  for (const Flier& flier : fliers())
    for (Style style : flier.styles) {
      SCOPED_TRACE(testing::Message() << flier.name << style);
      begin(style, flier.form, false, 80, flier.theme);
      put<Solid>(kWall - 160, Levelmanager::kLockedTop).xscale = 10;
      board(flier.vehicle);
      run(100);
      EXPECT_LT(hero().bottom(), Levelmanager::kLockedTop + 1);
    }
}

TEST_F(Edges, NobodyHoversUnseenBelowTheRoom) {
  for (const Flier& flier : fliers())
    for (Style style : flier.styles) {
      if (flier.sinks == 0) continue;
      SCOPED_TRACE(testing::Message() << flier.name << style);
      begin(style, flier.form, true, 340, flier.theme);
      board(flier.vehicle);
      hold(flier.sinks);
      run_until([] { return !exists<Pelto>() || first<Pelto>()->top() >= kLevelHeight; });
      let_go();
      run(60);
      EXPECT_FALSE(exists<Pelto>());
    }
}

TEST_F(Edges, WhoFallsDiesBelowTheRoom) {
  begin(PELK, SMALL, true, 340);
  double lowest = 0;
  for (; exists<Pelto>(); run(1)) lowest = hero().top();
  EXPECT_NEAR(lowest, kLevelHeight + 32, 4);
}

}  // namespace
