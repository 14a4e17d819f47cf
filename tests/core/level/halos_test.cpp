#include <gtest/gtest.h>

#include <string_view>

#include "core/level/levelmanager.h"
#include "editor/placeable.h"
#include "tests/stage.h"

// By its halo one knows what does the hero good.

namespace {

int halos_seen() {
  int seen = 0;
  Canvas canvas(1, 1);
  canvas.witness = [&](Sprite sprite, double, double, double, const Look&) {
    seen += std::string_view(sprite.name()).ends_with("halo");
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
                                            {kind<Pibbet>, false, 0},
                                            {kind<Coin>, false, 0}}) {
    Stage stage(PELK, "ground", night);
    level()->editor = std::string_view(kind_name(thing)).ends_with("_res");
    world.make(thing, Stage::kStart + 64, Stage::kFloor - 64);
    stage.run(2);
    EXPECT_EQ(halos_seen(), halos) << kind_name(thing) << (night ? " by night" : " by day");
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
      const int on_the_desk = halos_seen();
      level()->editor = false;
      placed.build_for_play();
      remove(placed);
      stage.run(1);
      EXPECT_EQ(on_the_desk, halos_seen()) << kind_name(kind) << (night ? " by night" : " by day");
      seen += on_the_desk;
    }
  EXPECT_GT(seen, 10);
}

}  // namespace
