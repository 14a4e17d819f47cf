#include "core/parents/aloft.h"

#include <cmath>
#include <set>

#include "core/parents/enemyparent.h"
#include "core/remains/paracaidas_go.h"
#include "core/remains/wings_dead.h"
#include "editor/placeable.h"
#include "hazards/muncher.h"
#include "level/gadgets/spring.h"
#include "tests/hero/field.h"
#include "tests/whole/encounters.h"

namespace {

class Worn_gear : public Field {
 protected:
  // What a builder placed 100 px over the floor, and what became of it.
  Physicsparent& hang(KindId placed, int extras) {
    const std::vector<Instance*> before = world.all(kind<Physicsparent>);
    place(placed, 480, kFloor - 100, extras);
    for (Instance* thing : world.all(kind<Physicsparent>))
      if (std::ranges::find(before, thing) == before.end())
        return static_cast<Physicsparent&>(*thing);
    throw std::runtime_error("nothing was made");
  }
};

TEST_F(Worn_gear, CarriesWhatHasNoFlightOfItsOwn) {
  struct Case {
    KindId placed;
    Style last = KAVRA;
  };
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (const Case& one :
         {Case{kind<Spring_res>}, Case{kind<Spring_land_res>}, Case{kind<Muncher_res>},
          Case{kind<Muncher_b_res>}, Case{kind<Egg_res>, TESK}, Case{kind<Egg_red_res>, TESK}}) {
      if (style > one.last) continue;
      SCOPED_TRACE(std::string(kind_name(one.placed)) + " in style " + std::to_string(style));
      start(style);
      Physicsparent& winged = hang(one.placed, WITH_WINGS);
      const double height = winged.y, column = winged.x;
      bool moved = false;
      for (int i = 0; i < 300; ++i) {
        run();
        ASSERT_NEAR(winged.y, height, 20);
        moved = moved || std::abs(winged.y - height) > 8;
      }
      EXPECT_TRUE(moved);
      EXPECT_EQ(winged.x, column);
      remove(winged);

      Physicsparent& sinking = hang(one.placed, WITH_PARACHUTE);
      run(100);
      EXPECT_TRUE(sinking.paracaidas);
      EXPECT_LT(sinking.bottom(), kFloor - 40);
      for (int i = 0; i < 300 && sinking.paracaidas; ++i) run();
      EXPECT_FALSE(sinking.paracaidas);
      EXPECT_NEAR(sinking.bottom(), kFloor, 1);
    }
}

TEST_F(Worn_gear, OfEveryEnemyBringsItDownGentlyAndFallsWithIt) {
  constexpr double kHigh = 60, kNear = 40;
  std::set<std::string> vanish;
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (KindId placed : placeable_kinds())
      for (int extra : {int(WITH_WINGS), int(WITH_PARACHUTE)}) {
        if (!(placeable(placed)->buttons & extra)) continue;
        start(style);
        hero().start_flicker();
        place(placed, 480, kFloor - kHigh, extra);
        auto* wearer = first<Enemyparent>();
        if (wearer == nullptr) continue;
        SCOPED_TRACE(std::string(kind_name(placed)) + " in style " + std::to_string(style));
        if (extra == WITH_WINGS) {
          run(10);
          const double x = wearer->x, y = wearer->y;
          wearer->die(hero());
          const auto* lost = first<Wings_dead>();
          if (lost == nullptr)
            vanish.insert(kind_name(placed));
          else
            EXPECT_LT(std::hypot(lost->x - x, lost->y - y), kNear);
          continue;
        }
        const Ref<> lives = *wearer;
        int frames = 0;
        for (; frames < 300 && lives && wearer->paracaidas; ++frames) run();
        EXPECT_GT(frames, 50);
        EXPECT_LT(frames, 300);
        EXPECT_TRUE(exists<Paracaidas_go>());
      }
  EXPECT_THAT(vanish,
              testing::ElementsAre("Crawlum_angry_res", "Crawlum_res", "Egg_red_res", "Egg_res"))
      << "with their wings";
}

// Whose parachute drifts to the side.
TEST_F(Worn_gear, StopsAtWalls) {
  for (KindId placed : {kind<Vplant_res>, kind<Gillig_res>, kind<Dulm_res>})
    for (int side : {-1, 1}) {
      start(TESK);
      Physicsparent& hangs = hang(placed, WITH_PARACHUTE);
      const double edge = side < 0 ? hangs.left() - 12 : hangs.right() + 12;
      Instance& wall = put<Solid>(side < 0 ? edge - kCell : edge, kFloor - 160);
      wall.yscale = 10;
      for (int i = 0; i < 200 && hangs.paracaidas; ++i) {
        run();
        ASSERT_LE((hangs.box().xcentre() - edge) * side, 0) << kind_name(placed) << side;
      }
    }
}

TEST_F(Worn_gear, BearsALoadAndEndsInTheHerosHands) {
  Physicsparent& below = hang(kind<Muncher_res>, WITH_WINGS);
  const double height = below.y;
  place(kind<Muncher_res>, 480, kFloor - 140, WITH_PARACHUTE);
  run(300);
  EXPECT_NEAR(below.y, height, 20);
  for (const Instance* one : world.all(kind<Muncher>))
    EXPECT_FALSE(static_cast<const Physicsparent*>(one)->paracaidas);

  auto& spring = static_cast<Spring&>(hang(kind<Spring_res>, WITH_WINGS));
  spring.x = hero().x + 8;
  spring.y = spring.ystart = kFloor - 18;
  hold(global.lanzar_agarrar);
  run(5);
  EXPECT_TRUE(spring.held);
  EXPECT_FALSE(spring.wings);
}

}  // namespace
