#include <gtest/gtest.h>

#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/powerupparent.h"
#include "editor/placeable.h"
#include "tests/stage.h"

// What a builder puts into a block comes out of it as it would have stood there by itself.

namespace {

bool has_wings(const Instance& thing) {
  if (const auto* enemy = dynamic_cast<const Enemyparent*>(&thing)) return enemy->wings;
  if (const auto* item = dynamic_cast<const Powerupparent*>(&thing)) return item->wings;
  return false;
}

struct Out {
  KindId kind = kNoKind;
  bool wings = false;
  bool operator==(const Out&) const = default;
};
void PrintTo(const Out& out, std::ostream* text) {
  *text << (out.kind == kNoKind ? "nothing" : kind_name(out.kind))
        << (out.wings ? " with wings" : "");
}
Out describe(const Instance& thing) { return {thing.kind(), has_wings(thing)}; }

Parent_resource& put(KindId kind, double x, double y) {
  auto& placed = static_cast<Parent_resource&>(*world.make(kind, x, y));
  placed.dress();
  return placed;
}

// The first of a family that is there within two seconds.
Out comes_out(Stage& stage, KindId family) {
  for (int i = 0; i < 120; ++i) {
    stage.run(1);
    if (const Instance* thing = world.first(family)) return describe(*thing);
  }
  return {};
}

class Contents : public testing::TestWithParam<Style> {};

TEST_P(Contents, ComeOutOfBlocksAsTheyWentIn) {
  constexpr double kX = 160, kY = 304;
  int tried = 0;
  for (KindId block : {kind<Qblock_res>, kind<Block_res>, kind<Noteblock_res>})
    for (KindId kind : placeable_kinds()) {
      if (kind == ::kind<Coin_res> || kind == ::kind<Key_res>) continue;  // he has them at once
      for (bool wings : {false, true}) {
        if (wings && (placeable(kind)->buttons & WITH_WINGS) == 0) continue;
        Stage stage(GetParam());
        stage.play();
        Parent_resource& holder = put(block, kX, kY);
        Parent_resource& thing = put(kind, kX, kY - 64);
        thing.wings = wings;
        if (!holder.accepts(thing)) continue;
        holder.take(thing);
        const Instance* alone = placeable(kind)->play ? placeable(kind)->play(thing) : nullptr;
        if (alone == nullptr) continue;
        const Out expected = describe(*alone);
        world.drop(const_cast<Instance&>(*alone));
        remove(thing);
        holder.build_for_play();
        remove(holder);
        stage.run(1);
        ASSERT_TRUE(exists<Blockparent>());
        first<Blockparent>()->bump_up();
        const Out out = comes_out(stage, expected.kind);
        EXPECT_EQ(out, expected) << kind_name(kind) << (wings ? " with wings" : "") << " in "
                                 << kind_name(block);
        ++tried;
      }
    }
  EXPECT_GT(tried, 30);
}

INSTANTIATE_TEST_SUITE_P(Styles, Contents, testing::Values(ORVO, TESK, PELK, KAVRA));

}  // namespace
