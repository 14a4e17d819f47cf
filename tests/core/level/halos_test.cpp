#include <gtest/gtest.h>

#include <string_view>

#include "core/level/levelmanager.h"
#include "core/words/contents.h"
#include "editor/placeable.h"
#include "items/blocks/block.h"
#include "tests/stage.h"

// By its halo one knows what does the hero good.

namespace {

struct Shown {
  int halos = 0;
  double size = 0;        // of the last one
  bool in_front = false;  // of a block
};
Shown shown() {
  Shown seen;
  bool block = false;
  Canvas canvas(1, 1);
  canvas.witness = [&](Sprite sprite, double, double, double, const Look& look) {
    const std::string_view name = sprite.name();
    block |= name.find("block") != name.npos;
    if (!name.ends_with("halo")) return;
    ++seen.halos;
    seen.size = look.xscale;
    seen.in_front |= block;
  };
  world.draw(canvas);
  return seen;
}

TEST(Halos, ShineBehindWhatDoesHimGoodAlone) {
  struct Case {
    KindId thing;
    bool night;
    int halos;
  };
  for (const auto& [thing, night, halos] : {Case{kind<Mushroom>, false, 1},
                                            {kind<Star>, false, 1},
                                            {kind<Mushroom_res>, false, 1},
                                            {kind<Oneup>, false, 1},
                                            {kind<Oneup>, true, 0},  // gone bad
                                            {kind<Oneup_res>, true, 0},
                                            {kind<Egg>, false, 1},
                                            {kind<Clown>, false, 1},  // nobody rides it yet
                                            {kind<Angrysun>, false, 0},
                                            {kind<Angrysun>, true, 1},  // to be lit
                                            {kind<Pibbet>, false, 0},
                                            {kind<Coin>, false, 0}}) {
    Stage stage(PELK, "ground", night);
    level()->editor = std::string_view(kind_name(thing)).ends_with("_res");
    world.make(thing, Stage::kStart + 64, Stage::kFloor - 64);
    stage.run(2);
    EXPECT_EQ(shown().halos, halos) << kind_name(thing) << (night ? " by night" : " by day");
  }
}

TEST(Halos, ShineOnTheDeskBehindWhatHasOneInPlay) {
  int seen = 0;
  for (bool night : {false, true})
    for (KindId kind : placeable_kinds()) {
      Stage stage(PELK, "ground", night);
      level()->editor = true;
      auto& placed =
          static_cast<Parent_resource&>(*world.make(kind, Stage::kStart + 64, Stage::kFloor - 64));
      stage.run(1);
      const int on_the_desk = shown().halos;
      level()->editor = false;
      placed.build_for_play();
      remove(placed);
      stage.run(1);
      EXPECT_EQ(on_the_desk, shown().halos) << kind_name(kind) << (night ? " by night" : " by day");
      seen += on_the_desk;
    }
  EXPECT_GT(seen, 10);
}

TEST(Halos, GrowWithWhatLeavesABlockAndNeverHideOne) {
  Stage stage(ORVO);
  stage.play();
  auto& block = stage.place<Block>(Stage::kStart + 64, Stage::kFloor - 64);
  block.sprout = BIG;
  block.bump_by_head();
  double size = 0;
  for (int i = 0; i < 60; ++i) {
    stage.run(1);
    const Shown now = shown();
    EXPECT_FALSE(now.in_front);
    EXPECT_GE(now.size, size);
    EXPECT_LT(now.size, size + 0.1) << "it grows in leaps";
    size = now.size;
  }
  EXPECT_EQ(size, 1);
}

}  // namespace
