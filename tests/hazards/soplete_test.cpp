#include "hazards/soplete.h"

#include "enemies/walkers/pyrrot.h"
#include "tests/hero/field.h"

namespace {

class Gas_rings : public Field {
 protected:
  static constexpr double kY = kFloor - 8;

  // Frames until the rings of a kind burn (or are dark), at most that many.
  template <class Beat>
  int until(bool dark, int most = 600) {
    int frames = 0;
    for (; frames < most && first<Beat>()->invisible != dark; ++frames) run();
    return frames;
  }
};

TEST_F(Gas_rings, BurnInTurn) {
  make<Soplete>(300, kY);
  make<Soplete>(600, kY);
  make<Soplete_invert>(340, kY);
  EXPECT_EQ(count<Soplete_global>(), 1);
  EXPECT_EQ(until<Soplete_global>(false), 1);
  EXPECT_NEAR(until<Soplete_invert_global>(false), 129, 1);
  EXPECT_LE(until<Soplete_global>(true), 20);
  run(11);
  EXPECT_FALSE(first<Soplete_invert_global>()->soplete_num) << "starts anew";
  EXPECT_FALSE(first<Soplete_invert_global>()->invisible);
  EXPECT_NEAR(until<Soplete_global>(false), 157, 1);
}

TEST_F(Gas_rings, OnlyTheFullFlameBurnsHimWhereverItPoints) {
  struct Case {
    int direct_t;
    double dx, dy;  // the ring, from where he stands
  };
  for (const auto& [direct_t, dx, dy] :
       {Case{Soplete::UP, 0, 40}, Case{Soplete::RIGHT, -40, 24}, Case{Soplete::DOWN, 0, -30},
        Case{Soplete::LEFT, 40, 24}}) {
    start(PELK, BIG);
    auto& ring = make<Soplete>(kStart + dx, hero().y + dy);
    ring.direct_t = direct_t;
    const auto& beat = *first<Soplete_global>();  // it sleeps while he changes
    run_until([&beat] {
      const bool burns = beat.soplete_num != 0;
      EXPECT_TRUE(burns || global.powerup == BIG);
      return burns;
    });
    run(2);
    EXPECT_EQ(global.powerup, SMALL) << direct_t;
  }
}

TEST_F(Gas_rings, TheSmallFlameHeatsCookers) {
  make<Soplete>(600, kY);
  run(4);
  auto& cooker = make<Pyrrot>(600, kFloor - 32);
  cooker.direct = 1;
  for (int i = 0; i < 2 && !exists<Pyrrot_ready>(); ++i) run(1);
  ASSERT_TRUE(exists<Pyrrot_ready>());
  EXPECT_EQ(first<Pyrrot_ready>()->direct, 1);
  EXPECT_EQ(count<Pyrrot>(), 1);
  run(1);
  EXPECT_GT(first<Pyrrot_ready>()->hspeed, 0) << "walks on at once";
}

}  // namespace
