#include <gtest/gtest.h>

#include <map>

#include "editor/placeable.h"
#include "items/pickups/coin_pow.h"
#include "mounts/ridden/cloud_cumbel.h"
#include "mounts/ridden/getshoe.h"
#include "tests/whole/encounters.h"

// What can be taken or ridden flickers before it ends, but one always knows where it is.

namespace {

constexpr auto kTaken = families<Powerupparent, Coin, Coin_pow, Multiveggiecoin, Key, Pink_coin,
                                 Holdparent, Clown, Cloud_cumbel, Getshoe, Drovi_abandon, Pelto>;

// How clearly one sees it, 0 to 1.
double clearness(Instance& thing) {
  static Canvas canvas(1, 1);
  double clear = 0;
  canvas.witness = [&clear](Sprite, double, double, double, const Look& look) {
    clear = std::max(clear, look.alpha);
  };
  if (thing.visible) thing.draw(canvas);
  canvas.witness = nullptr;
  return clear;
}

struct Seen {
  const char* name = "";
  int unseen = 0;              // frames on end
  int faint = -100, last = 0;  // in which frame it was so, and was there, for the last time
  bool in_level = true;
};

TEST(Pickups, FlickerBeforeTheyEndButAreNeverUnseenForLong) {
  constexpr int kFrames = 1000, kBlink = 10;
  constexpr double kApart = 40;
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    global.instance_deactivate = false;
    global.powerup = BIG;
    stage.play(8);
    double x = 100;
    for (KindId loose : kinds<Coin_pow, Multiveggiecoin, Cloud_cumbel, Getshoe>)
      world.make(loose, x, Stage::kFloor - 32), x += kApart;
    for (KindId placed : placeable_kinds()) {
      const std::uint64_t newest = world.all(kind<Instance>, true).back()->id();
      place(placed, x, Stage::kFloor);
      for (Instance* thing : world.all(kind<Instance>, true))
        if (thing->id() > newest && !is_of_any(*thing, kTaken)) remove(*thing);
      x += kApart;
    }
    stage.hero().take_hit();
    std::map<std::uint64_t, Seen> things;
    for (int i = 0; i < kFrames; ++i) {
      stage.run(1);
      for (KindId family : kTaken)
        for (Instance* thing : world.all(family)) {
          Seen& seen = things[thing->id()];
          const double clear = clearness(*thing);
          seen.name = thing->kind_name();
          seen.unseen = clear > 0 ? 0 : seen.unseen + 1;
          if (clear < 1) seen.faint = i;
          seen.last = i;
          seen.in_level = thing->y < Stage::kFloor;
          EXPECT_NE(seen.unseen, kBlink) << seen.name << " is not seen in style " << style;
        }
    }
    EXPECT_GT(things.size(), 20U);
    int ended = 0;
    for (const auto& [id, seen] : things) {
      if (seen.last == kFrames - 1 || !seen.in_level) continue;
      ++ended;
      EXPECT_LE(seen.last - seen.faint, kBlink)
          << seen.name << " ends without a warning in style " << style;
    }
    EXPECT_GT(ended, 3);
    EXPECT_TRUE(exists<Pelto>()) << "he has flickered, too";
  }
}

}  // namespace
