#include "items/pickups/key.h"

#include "core/remains/enemy_dead.h"
#include "enemies/walkers/shell_held.h"
#include "items/effects/effects.h"
#include "level/transit/doorpelto.h"
#include "level/transit/player_warp.h"
#include "mounts/carried/pibbet_hold.h"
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

TEST_F(Keys, AreHeardFromTheFirstToTheLast) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    start(style);
    doors(2);
    const Sound taken = style == KAVRA ? snd<"snd_KAVRA_getkey"> : snd<"snd_TESK_getkey">;
    make<Key>(hero().x - 8, kY);
    run(2);
    EXPECT_TRUE(taken.playing());
    taken.stop();
    auto& shell = make<Shell_held>(kStart + 120, kY);  // knocks the other one down
    shell.sprite = spr<"spr_shell">;
    make<Key>(shell.x, kY);
    run(2);
    remove(shell);
    EXPECT_TRUE(snd<"snd_key_appear">.playing());
    run_until([] { return snd<"snd_key_go">.playing(); });
    run_until([] { return global.keys == 2; });
    EXPECT_TRUE(taken.playing());
    EXPECT_TRUE(exists<Smoke>()) << "it sparkles";
  }
}

TEST_F(Keys, FindHimBehindADoorAndInAPipe) {
  for (KindId figure : {kind<Doorpelto>, kind<Player_warp>}) {
    start(PELK);
    doors(1);
    make<Key_appear>(kStart + 150, kY - 60);
    run(60);
    remove(hero());
    world.make(figure, 900, kY - 16);
    run(40);
    EXPECT_EQ(global.keys, 1) << kind_name(figure);
  }
}

// Only what is thrown knocks one down.
TEST_F(Keys, HangBehindWhatHeCarriesPastThem) {
  doors(1);
  for (bool held : {true, false}) {
    const Ref<Key> key = make<Key>(kStart + 200, kY);
    auto& thing = make<Pibbet_hold>(kStart + 200, kY);
    thing.held = held;
    run(1);
    EXPECT_EQ(bool(key), held);
  }
}

TEST_F(Keys, FollowHimThroughTheAir) {
  doors(1);
  make<Key>(hero().x - 8, kY);
  run(2);
  hero().y = 200;
  run(1);
  EXPECT_NEAR(first<Key_fallow>()->y, hero().y, 5);
}

}  // namespace
