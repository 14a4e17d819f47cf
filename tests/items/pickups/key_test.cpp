#include "items/pickups/key.h"

#include "core/remains/enemy_dead.h"
#include "tests/hero/field.h"

namespace {

class Keys : public Field {
 protected:
  static constexpr double kY = kFloor - 16;
  void doors(int count) {
    for (int i = 0; i < count; ++i) make_kind<Door_lock>(0, 0);
  }
};

TEST_F(Keys, HeTakesAsManyAsThereAreLockedDoors) {
  doors(1);
  make<Key>(kStart + 40, kY);
  make<Key>(kStart + 80, kY);
  hold(global.derecha);
  run(100);
  EXPECT_EQ(global.keys, 1);
  EXPECT_FALSE(exists<Key>());
  EXPECT_TRUE(exists<Enemy_dead>()) << "the second one shattered";
  auto* trail = first<Key_fallow>();
  ASSERT_TRUE(trail);
  EXPECT_NEAR(trail->x, hero().x - 8, 3);
}

TEST_F(Keys, OneThatPopsUpWaitsAndFliesToHim) {
  for (int locks : {1, 0}) {
    start(TESK);
    doors(locks);
    Ref<Key_appear> key = make<Key_appear>(kStart + 150, kY - 60);
    run(16);
    EXPECT_EQ(bool(key), locks == 1) << "nothing to open: it shatters";
    run(50);
    EXPECT_EQ(global.keys, 0);
    run(60);
    EXPECT_EQ(global.keys, locks);
    EXPECT_FALSE(key);
  }
}

}  // namespace
