#include "hazards/pinchos.h"

#include "tests/hero/field.h"

namespace {

class Spikes : public Field {
 protected:
  static Pinchos& spikes(double x, double y) { return make<Pinchos>(x, y); }
};

TEST_F(Spikes, EndsOfARowAtTheRoomsEdgeGoOnBeyondIt) {
  const double lowest = world.room_height - 16;
  auto& alone = spikes(100, 0);
  auto& left = spikes(200, lowest);
  auto& middle = spikes(216, lowest);
  auto& right = spikes(232, lowest);
  auto& inside = spikes(300, 160);
  run(16);
  ASSERT_TRUE(alone.mysolid && left.mysolid && right.mysolid);
  EXPECT_FALSE(middle.mysolid || inside.mysolid);
  EXPECT_EQ(alone.mysolid->top(), -192);
  EXPECT_EQ(left.mysolid->bottom(), world.room_height + 95);
}

TEST_F(Spikes, HurtWhoeverLandsOnThem) {
  start(PELK, BIG);
  for (int i = 0; i < 5; ++i) spikes(kStart - 40 + i * 16, kFloor - 16);
  hero().y = kFloor - 100;
  run(60);
  EXPECT_EQ(global.powerup, SMALL);
}

}  // namespace
