#include <gtest/gtest.h>

#include <map>

#include "editor/placeable.h"
#include "items/pickups/coin_pow.h"
#include "mounts/ridden/cloud_cumbel.h"
#include "mounts/ridden/getshoe.h"
#include "tests/whole/encounters.h"

// What can be taken or ridden may flicker before it ends, but one always knows where it is.

namespace {

constexpr auto kTaken = families<Powerupparent, Coin, Coin_pow, Multiveggiecoin, Key, Pink_coin,
                                 Holdparent, Clown, Cloud_cumbel, Getshoe, Drovi_abandon, Pelto>;

bool is_seen(Instance& thing) {
  static Canvas canvas(1, 1);
  bool seen = false;
  canvas.witness = [&seen](Sprite, double, double, double, const Look& look) {
    seen |= look.alpha > 0;
  };
  if (thing.visible) thing.draw(canvas);
  canvas.witness = nullptr;
  return seen;
}

TEST(Pickups, AreNeverUnseenForLongerThanABlink) {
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
    std::map<std::uint64_t, int> unseen;
    for (int i = 0; i < kFrames; ++i) {
      stage.run(1);
      for (KindId family : kTaken)
        for (Instance* thing : world.all(family)) {
          int& frames = unseen[thing->id()];
          frames = is_seen(*thing) ? 0 : frames + 1;
          EXPECT_NE(frames, kBlink) << thing->kind_name() << " is not seen in style " << style;
        }
    }
    EXPECT_GT(unseen.size(), 20U);
    EXPECT_TRUE(exists<Pelto>()) << "he has flickered, too";
  }
}

}  // namespace
