#include "mounts/carried/shell.h"

#include "core/remains/enemy_dead.h"
#include "enemies/walkers/beachquelo.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/quelo.h"
#include "enemies/walkers/quelo_red.h"
#include "enemies/walkers/shell_held.h"
#include "items/blocks/block.h"
#include "items/pickups/key.h"
#include "mounts/carried/pibbet_hold.h"
#include "mounts/carried/shell_empty.h"
#include "tests/hero/field.h"

namespace {

class Shells : public Field {
 protected:
  static constexpr double kY = kFloor - 16;
  template <class T>
  T& lie(double x) {
    auto& shell = make<T>(x, kY);
    shell.kickme = true;
    shell.inmune = false;
    return shell;
  }
};

TEST_F(Shells, OfAStompedTailorbirdWakeAgainAndPassOnItsKey) {
  struct {
    Style style;
    KindId bird;
    bool struck;
    int frames;
  } cases[] = {{ORVO, kind<Quelo>, false, 640},
               {TESK, kind<Quelo_red>, true, 600},
               {TESK, kind<Quelo_b>, false, 640},
               {KAVRA, kind<Quelo_red_b>, false, 640}};
  for (const auto& c : cases) {
    SCOPED_TRACE(kind_name(c.bird));
    start(c.style);
    auto& bird = static_cast<Enemyparent&>(*world.make(c.bird, 700, kY));
    bird.key = true;
    c.struck ? bird.flipped(hero()) : bird.stomped(hero());
    ASSERT_EQ(count<Shell>(), 1);
    EXPECT_EQ(first<Shell>()->flip, c.struck);
    EXPECT_FALSE(exists<Key_appear>());
    run(c.frames - 1);
    EXPECT_EQ(world.count(c.bird), 0);
    run(1);
    auto* woken = static_cast<Enemyparent*>(world.first(c.bird));
    ASSERT_NE(woken, nullptr);
    EXPECT_TRUE(woken->key);
    EXPECT_FALSE(exists<Shell>());
    if (c.style == KAVRA) {
      EXPECT_GE(woken->sprite->frames(), 38) << "so long it gets up";
      run(70);
      EXPECT_EQ(woken->hspeed, 0);
      run(10);
    }
    run(3);
    EXPECT_NE(woken->hspeed, 0);
    woken->die(hero());
    EXPECT_EQ(count<Key_appear>(), 1);
  }
}

TEST_F(Shells, LetTheKeyOfTheirTailorbirdFallOutWhenTheyAreKickedOrThrown) {
  for (Style style : {ORVO, TESK, KAVRA})
    for (bool thrown : {false, true}) {
      if (thrown && style == ORVO) continue;
      start(style);
      auto& bird = make<Quelo>(kStart + 60, kY);
      bird.key = true;
      bird.stomped(hero());
      if (thrown) hold(global.lanzar_agarrar);
      hold(global.derecha);
      run(60);
      release(global.lanzar_agarrar);
      run_until([] { return exists<Shell_held>(); });
      EXPECT_EQ(count<Key_appear>(), 1) << "style " << style;
    }
}

TEST_F(Shells, KickedSpeedUpAndTurnBackAtWalls) {
  auto& shell = lie<Shell>(kStart + 10);
  shell.queloinside = Shell::OWNER;
  run(1);
  auto* moving = first<Shell_held>();
  ASSERT_NE(moving, nullptr);
  EXPECT_EQ(moving->queloinside, Shell::OWNER);
  EXPECT_NEAR(moving->hspeed, 2, 0.051);
  run(10);
  EXPECT_DOUBLE_EQ(moving->hspeed, 2.5);
  put<Solid>(moving->x + 60, kY);
  run(40);
  EXPECT_DOUBLE_EQ(moving->hspeed, -2.5);
}

TEST_F(Shells, RunDownWhomTheyMeetForMoreAndMorePoints) {
  start(ORVO);
  std::vector<Ref<Pibbet>> walkers;
  for (int i = 0; i < 7; ++i) {
    auto& walker = make<Pibbet>(500 + 40 * i, kY);
    walker.alarm[Physicsparent::SETS_OFF] = 0;
    walkers.emplace_back(walker);
  }
  auto& shell = make<Shell_held>(460, kY);
  shell.sprite = spr<"spr_ORVO_shell">;
  shell.hspeed = 2.5;
  const long total[] = {200, 600, 1400, 2400, 4400, 8400, 16400};
  for (int i = 0; i < 7; ++i) {
    run_until([&] { return !walkers[i]; });
    EXPECT_EQ(global.score, total[i]);
  }
  auto& other = make<Shell_held>(shell.x + 60, kY);
  other.sprite = spr<"spr_ORVO_shell_red">;
  other.hspeed = -2.5;
  run(20);
  EXPECT_FALSE(exists<Shell_held>()) << "two that meet break";
}

TEST_F(Shells, DropIntoGapsAsNarrowAsThemselves) {
  start(TESK);
  put<Solid>(600, kFloor - 32).xscale = 2;  // 600 to 631, then a cell's gap
  put<Solid>(648, kFloor - 32).xscale = 4;
  auto& shell = make<Shell_held>(606, kFloor - 48);
  shell.sprite = spr<"spr_TESK_shell">;
  shell.hspeed = 2.5;
  run(60);
  EXPECT_GT(shell.y, kFloor - 48);
}

TEST_F(Shells, InPelkAreLeftByTheirTailorbirdsWhoFindThemAgain) {
  auto& bird = make<Quelo_red>(600, kY);
  bird.key = true;
  hero().x = 590;
  bird.stomped(hero());
  auto& bare = *first<Beachquelo>();
  EXPECT_TRUE(bare.is<Beachquelo_red>());
  EXPECT_EQ(bare.hspeed, 3);
  hero().x = 300;
  run(30);
  EXPECT_FALSE(bare.hspeed == 0);
  auto& thrown = make<Pibbet_hold>(bare.x, bare.y);
  thrown.inmune = false;
  thrown.hspeed = 1;
  run(1);
  ASSERT_FALSE(bare.gone()) << "it cowers under what is thrown";
  remove(thrown);
  run_until([&] { return bare.ready != Beachquelo::SLIDES; });
  EXPECT_GT(bare.x, 650);
  run(95);
  EXPECT_EQ(bare.hspeed, 0.5) << "walks on that way";

  bare.hspeed = -0.5;
  auto& shell = *first<Shell>();
  for (int i = 0; i < 600 && shell.queloinside == Shell::NOBODY; ++i) run(1);
  EXPECT_EQ(shell.queloinside, Shell::RED_TAILORBIRD_HIDES);
  EXPECT_FALSE(exists<Beachquelo>());
  run(72);
  ASSERT_TRUE(exists<Quelo_red>());
  EXPECT_TRUE(first<Quelo_red>()->key);
  EXPECT_FALSE(exists<Shell>());
}

TEST_F(Shells, AreCarriedAndThrownButTheBigOnesOnlyKicked) {
  for (bool big : {false, true}) {
    start(TESK);
    auto& shell = lie<Shell>(kStart + 40);
    if (big)
      shell.sprite = spr<"spr_TESK_shell_b">;
    else
      shell.sprite = spr<"spr_TESK_shell">;
    hold(global.lanzar_agarrar);
    hold(global.derecha);
    run(60);
    EXPECT_EQ(hero().holding == Hero::CARRYING, !big);
    EXPECT_EQ(exists<Shell_held>(), big);
    if (big) continue;
    release(global.lanzar_agarrar);
    run(2);
    ASSERT_TRUE(exists<Shell_held>());
    EXPECT_GT(first<Shell_held>()->hspeed, 2);
    EXPECT_EQ(hero().holding, Hero::FREE);
  }
}

TEST_F(Shells, WithNobodyInThemNeverWake) {
  start(PELK, BIG);
  auto& beetle = lie<Shell_empty>(700);
  auto& spiny = lie<Spiny_empty>(760);
  for (Shell* shell : {static_cast<Shell*>(&beetle), static_cast<Shell*>(&spiny)}) {
    const KindId type = shell->kind();
    shell->special_hit(hero());
    ASSERT_EQ(world.count(type), 1) << "hops as it is";
    EXPECT_EQ(world.first(type)->vspeed, -3);
  }
  run(700);
  EXPECT_EQ(count<Shell>(), 2);

  first<Spiny_empty>()->x = hero().x;
  hero().y -= 60;
  EXPECT_FALSE(exists<Pelto_transform2>());
  for (int i = 0; i < 60 && !exists<Pelto_transform2>(); ++i) run(1);
  EXPECT_TRUE(exists<Pelto_transform2>()) << "he came down on spikes";
}

TEST_F(Shells, WithNobodyInThemMayHangFromAParachute) {
  for (KindId one : {kind<Shell_empty>, kind<Shell_ossel>}) {
    auto& shell = static_cast<Shell&>(*world.make(one, 600, kY - 40));
    shell.paracaidas = true;
    run(80);
    EXPECT_TRUE(shell.paracaidas);
    EXPECT_LT(shell.y, kY);
    run(40);
    EXPECT_FALSE(shell.paracaidas);
    EXPECT_NEAR(shell.y, kY, 1);
    remove(shell);
  }
}

}  // namespace
