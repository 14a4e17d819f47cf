#include "level/gadgets/onewaygate.h"

#include "core/words/sound_pickers.h"
#include "enemies/walkers/pibbet.h"
#include "tests/hero/field.h"

namespace {

class Gates : public Field {
 protected:
  static constexpr double kX = 480, kY = kFloor - 16;
};

TEST_F(Gates, LetHimThroughInOneDirection) {
  struct {
    KindId gate;
    int key;
    bool stops;
  } cases[] = {{kind<Onewaygate_left>, global.derecha, true},
               {kind<Onewaygate_right>, global.derecha, false},
               {kind<Onewaygate_right>, global.izquierda, true},
               {kind<Onewaygate_left>, global.izquierda, false}};
  for (const auto& c : cases) {
    start(PELK);
    bool right = c.key == global.derecha;
    auto& gate = static_cast<Onewaygate&>(*world.make(c.gate, kStart + (right ? 60 : -60), kY));
    hold(c.key);
    run(120);
    EXPECT_EQ(right ? hero().x < gate.x : hero().x > gate.x, c.stops) << kind_name(c.gate);
    EXPECT_EQ(gate.rot, c.stops);
    EXPECT_EQ(sound_oneway().playing(), c.stops);
  }
}

TEST_F(Gates, TurnWalkersAroundAndWobbleBackToRest) {
  auto& gate = make<Onewaygate_left>(kX, kY);
  auto& walker = make<Pibbet>(kX - 40, kY);
  walker.direct = 1;
  for (int i = 0; i < 100 && !gate.rot; ++i) run(1);
  ASSERT_TRUE(gate.rot);
  run(2);
  EXPECT_LT(walker.hspeed, 0);
  double lowest = 180, highest = 180;
  int frames = 2;
  for (; gate.rot && frames < 60; ++frames) {
    run(1);
    lowest = std::min(lowest, gate.rotacion);
    highest = std::max(highest, gate.rotacion);
  }
  EXPECT_EQ(lowest, 175);
  EXPECT_EQ(highest, 185);
  EXPECT_EQ(gate.rotacion, 180);
  EXPECT_NEAR(frames, 22, 1);
}

TEST_F(Gates, TheUpperOneIsAFloorThatWobblesWhenHeLands) {
  Ref<Onewaygate_top> gate = make<Onewaygate_top>(kStart, kFloor - 40);
  Ref<Solidtop> floor = gate->mytop;
  const double top = gate->y - 16;
  hold(global.saltar);
  run(8);
  EXPECT_FALSE(gate->rot) << "he goes up through it";
  bool wobbled = false;
  for (int i = 0; i < 90; ++i) {
    run(1);
    wobbled |= gate->rot;
  }
  EXPECT_TRUE(wobbled);
  EXPECT_EQ(hero().bottom(), top - 1);
  remove(*gate);
  EXPECT_FALSE(floor);
}

TEST_F(Gates, TheLowerOneIsACeilingThatHeFallsThrough) {
  const double feet = hero().y;
  auto& gate = make<Onewaygate_bottom>(kStart, kFloor - 60);
  hold(global.saltar);
  double highest = hero().top();
  for (int i = 0; i < 60; ++i) {
    run(1);
    highest = std::min(highest, hero().top());
  }
  EXPECT_GT(highest, gate.y);
  release(global.saltar);
  hero().y = gate.y - 60;
  run(90);
  EXPECT_EQ(hero().y, feet);
}

}  // namespace
