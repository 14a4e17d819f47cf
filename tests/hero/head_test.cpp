#include "core/parents/blockparent.h"
#include "tests/hero/field.h"

namespace {

enum Outcome { BUMPED, BROKEN };

TEST_F(Field, HitsBlocksWithHisHead) {
  struct {
    Style style;
    int form;
    KindId block;
    Outcome outcome;
  } cases[] = {
      {PELK, BIG, kind<Block>, BUMPED},         {TESK, SMALL, kind<Flipblock>, BUMPED},
      {TESK, BIG, kind<Flipblock>, BROKEN},     {ORVO, FIRE, kind<Flipblock>, BROKEN},
      {ORVO, COSTUME, kind<Flipblock>, BUMPED}, {PELK, BIG, kind<Flipblock>, BUMPED},
      {ORVO, GIANT, kind<Block>, BROKEN},       {KAVRA, BIG, kind<Block_gold>, BUMPED},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << kind_name(c.block) << " by " << c.form << " in " << c.style);
    start(c.style, c.form);
    Ref<Blockparent> block(
        static_cast<Blockparent*>(world.make(c.block, hero().x - 8, hero().top() - 32)));
    hold(global.saltar);
    bool bumped = false;
    for (int i = 0; i < 12; ++i) {
      run(1);
      bumped |= block && block->ready;
    }
    EXPECT_GT(hero().vspeed, 0) << "his jump ends there";
    EXPECT_EQ(bumped, c.outcome == BUMPED);
    EXPECT_EQ(block.get() == nullptr, c.outcome == BROKEN);
  }
}

TEST_F(Field, HitsTheBlockOverHisMiddle) {
  for (double x : {206, 210}) {  // between two blocks that meet at 208
    start(PELK);
    hero().x = x;
    const auto& left = *as<Blockparent>(make_kind<Block>(192, kFloor - 64));
    const auto& right = *as<Blockparent>(make_kind<Block>(208, kFloor - 64));
    hold(global.saltar);
    run_until([&] { return hero().vspeed > 0; });
    EXPECT_EQ(left.ready, x < 208);
    EXPECT_EQ(right.ready, x > 208);
  }
}

}  // namespace
