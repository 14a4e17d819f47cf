#include "core/level/checkpoint.h"
#include "core/words/contents.h"
#include "level/gadgets/arrow.h"
#include "level/gadgets/icicle.h"
#include "mounts/ridden/clown_fire.h"
#include "tests/editor/desk.h"

namespace {

class GadgetPlaceholders : public Desk {};

TEST_F(GadgetPlaceholders, SignsTurnByEighthsAndFlagsHoldAGift) {
  auto& sign = put<Arrow_res>(160, 320);
  auto& flag = put<Checkpoint_res>(240, 320);
  click(162, 321);
  run(10);
  EXPECT_EQ(sign.rotacion, 45);
  click(242, 321);
  run(12);
  EXPECT_EQ(flag.rotacion, 90);
  EXPECT_TRUE(is_full(kind<Checkpoint_res>));

  for (KindId gift : kinds<Star_res, Mushroom_res>) {
    const Ref<> dropped = world.make(gift, 160, 272);
    run(6);
    drag(168, 280, 232, 312);
    EXPECT_EQ(dropped.even_asleep(), nullptr);
  }
  auto& key = put<Key_res>(160, 272);
  drag(168, 280, 232, 312);
  EXPECT_EQ(key.y, 272);
  toggle();
  EXPECT_EQ(first<Arrow>()->rotacion, 45);
  EXPECT_EQ(first<Checkpoint>()->rotacion, 90);
  EXPECT_EQ(first<Checkpoint>()->sprout, BIG);
}

TEST_F(GadgetPlaceholders, GeeseFloatWhereTheyWerePutAndLookBack) {
  auto& goose = put<Clown_res>(160, 336);
  auto& red = put<Clown_fire_res>(256, 336);
  EXPECT_EQ(goose.s_scalex, -1);
  toggle();
  EXPECT_EQ(count<Clown>(), 2);
  const auto& live = *first<Clown>();
  EXPECT_EQ(live.x, goose.x);
  EXPECT_EQ(live.direct, -1);
  EXPECT_TRUE(exists<Clown_fire>());
  toggle();
  EXPECT_FALSE(exists<Clown>());
  EXPECT_FALSE(red.gone() || red.asleep());
}

}  // namespace
