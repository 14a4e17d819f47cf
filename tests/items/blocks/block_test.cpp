#include "items/blocks/block.h"

#include "core/words/contents.h"
#include "enemies/regular/gillig.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/quelo.h"
#include "hazards/plantfire.h"
#include "items/blocks/block_hidden.h"
#include "items/blocks/block_rock.h"
#include "items/blocks/flipblock.h"
#include "items/blocks/icecoin.h"
#include "items/blocks/noteblock.h"
#include "items/blocks/powerupsprout.h"
#include "items/effects/blockcoin.h"
#include "items/pickups/coin.h"
#include "items/pickups/mushroom.h"
#include "level/gadgets/vine.h"
#include "level/land/lava_water.h"
#include "tests/hero/field.h"

namespace {

class Blocks : public Field {
 protected:
  static constexpr double kX = 160, kY = 320;

  // A question block that is hit at once.
  Block& hit_block(int sprout) {
    auto& block = make<Block>(kX, kY);
    block.sprout = sprout;
    run(1);
    block.bump_up();
    return block;
  }
};

TEST_F(Blocks, LetsOutAMushroomThatWalksOff) {
  start(ORVO);
  hit_block(BIG);
  run(40);
  EXPECT_FALSE(exists<Mushroom>());
  run(1);
  auto* mushroom = first<Mushroom>();
  ASSERT_NE(mushroom, nullptr);
  EXPECT_EQ(mushroom->x, kX);
  EXPECT_EQ(mushroom->y, kY - 16);
  run(3);
  EXPECT_EQ(mushroom->x, kX);
  for (int i = 1; i <= 10; ++i) {
    run(1);
    EXPECT_EQ(mushroom->x, kX + i);
  }
}

TEST_F(Blocks, LoseWhatASolidBars) {
  for (auto [content, thing] : {std::pair{int{BIG}, kind<Mushroom>},
                                {SPRING, kind<Spring>},
                                {KEY, kind<Key_appear>},
                                {VINE, kind<Beanstalk>}})
    for (bool above : {true, false}) {
      SCOPED_TRACE(testing::Message() << kind_name(thing) << (above ? " above" : " below"));
      start(ORVO);
      put<Solid>(kX, above ? kY - kCell : kY + kCell);
      auto& block = make<Block>(kX, kY);
      block.sprout = content;
      above ? block.bump_up() : block.bump_down();
      run_until(exists<Detroy_enemy>);
      run(60);
      EXPECT_FALSE(world.first(thing));
    }
}

TEST_F(Blocks, WhateverTheyHoldComesOutAboveOrBelow) {
  for (bool above : {true, false})
    for (int content = COSTUME; content <= CAPE; ++content) {
      start(ORVO);
      const KindId kind = content == VINE ? ::kind<Vine> : constant_get_kind(content);
      if (kind == kNoKind) continue;
      SCOPED_TRACE(testing::Message() << kind_name(kind) << (above ? " above" : " below"));
      auto& block = make<Block>(kX, kY);
      block.sprout = content;
      above ? block.bump_up() : block.bump_down();
      const Instance* out = nullptr;
      for (int i = 0; i < 60 && out == nullptr; ++i) run(), out = world.first(kind);
      ASSERT_NE(out, nullptr);
      EXPECT_TRUE(above ? out->bottom() <= kY : out->top() >= kY + kCell);
    }
}

TEST_F(Blocks, AnUnknownContentYieldsNothing) {
  Block& block = hit_block(4711);
  run(60);
  EXPECT_FALSE(exists<Powerupsprout>());
  EXPECT_FALSE(exists<Powerupparent>());
  EXPECT_TRUE(block.ready);
}

TEST_F(Blocks, WhatDoesNotRiseIsPushedOut) {
  struct {
    Theme theme;
    double from_block, from_note;
  } cases[] = {{"ground", -2, -5}, {"underwater", -1, -2}, {"beach", -1, -5}};
  for (const auto& c : cases)
    for (bool note : {false, true}) {
      start(PELK, SMALL, c.theme);
      make<Lava_water>(0, 100);
      Powerupsprout& bird = note ? make<Powerupsprout_note>(kX, kY) : make<Powerupsprout>(kX, kY);
      bird.s_sprout = BLUE_TAILORBIRD;
      bird.sprite = constant_get_sprite(BLUE_TAILORBIRD);
      run(2);
      ASSERT_TRUE(exists<Quelo>());
      EXPECT_NEAR(first<Quelo>()->vspeed, note ? c.from_note : c.from_block, 0.25);
    }
}

TEST_F(Blocks, ASmallHeroGetsAMushroomFromAProgressiveOne) {
  for (auto [before, after, code] : {std::tuple{SMALL, BIG, FIRE}, {BIG, SMALL, BIG}}) {
    start(PELK, before);
    hit_block(FIRE).progresivo = true;
    run(7);
    global.powerup = after;
    run(2);
    ASSERT_TRUE(exists<Powerupsprout>());
    EXPECT_EQ(first<Powerupsprout>()->s_sprout, code);
  }
}

TEST_F(Blocks, TheBumpAfterItsTimeIsTheLast) {
  auto& block = make<Block_multicoin>(kX, kY);
  block.bump_up();
  run(300);
  EXPECT_FALSE(block.ready);
  block.bump_up();
  run(20);
  EXPECT_TRUE(block.ready);
  EXPECT_EQ(global.coins, 2);
}

TEST_F(Blocks, IsFoundFromBelowOnly) {
  Ref<Block_hidden> hidden = make<Block_hidden>(kX, kFloor - 64);
  hero().x = kX + 8;
  hero().y = kFloor - 140;
  run(40);  // falls through it
  EXPECT_TRUE(hidden);
  run(10);
  hold(global.saltar);
  run(30);
  EXPECT_FALSE(hidden);
  EXPECT_TRUE(exists<Block>());
  EXPECT_EQ(global.coins, 1);
  EXPECT_GT(hero().y, kFloor - 64);
}

TEST_F(Blocks, IsNotFoundByATailAroundTheHero) {
  start(TESK, LEAF);
  const double x = hero().x;
  Ref<Block_hidden> around = make<Block_hidden>(x - 8, kFloor - 16);
  Ref<Block_hidden> beside = make<Block_hidden>(x + 8, kFloor - 16);
  tap(global.lanzar_agarrar);
  run(20);
  EXPECT_TRUE(around);
  EXPECT_FALSE(beside);
}

TEST_F(Blocks, CountsAtOnceAndScoresWhenItComesBack) {
  make<Blockcoin>(kX, kY);
  EXPECT_EQ(global.coins, 1);
  run(30);
  EXPECT_EQ(global.score, 0);
  run(10);
  EXPECT_FALSE(exists<Blockcoin>());
  EXPECT_EQ(global.score, 200);
}

TEST_F(Blocks, WhatStandsOnOneThatBreaksDiesAndCounts) {
  start(ORVO);
  for (KindId rider : {kind<Pibbet2>, kind<Quelo>}) {
    global.score = 0;
    auto& rock = make<Block_rock>(kX, kY);
    const Ref<Instance> enemy = *world.make(rider, kX, kY - 16);
    run(3);
    rock.shatter();
    run(2);
    EXPECT_EQ(global.score, 200) << kind_name(rider);
    EXPECT_FALSE(enemy) << kind_name(rider);
  }
}

TEST_F(Blocks, ASpinningHeroBreaksTurningOnesAndBouncesOff) {
  start(PELK, BIG);
  hold(global.saltar_spin);
  run_until([this] { return hero().vspeed > 0; });
  release(global.saltar_spin);
  const Ref<Flipblock> block = make<Flipblock>(kStart - 8, hero().bottom() + 12);
  run_until([&] { return !block; }, 60);
  EXPECT_TRUE(snd<"snd_break">.playing());
  EXPECT_LT(hero().vspeed, 0);
}

// A coin is freed by all that burns, while it burns.
TEST_F(Blocks, IceMeltsInFire) {
  enum { STAYS, THAWS };
  struct {
    KindId fire;
    bool night;
    int ends;
  } const cases[] = {{kind<Plantfire>, false, THAWS},  {kind<Drovifire>, false, THAWS},
                     {kind<Vorgo_fire>, false, THAWS}, {kind<Flarn>, false, THAWS},
                     {kind<Angrysun>, false, THAWS},   {kind<Angrysun>, true, STAYS},
                     {kind<Gillig>, false, STAYS}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << kind_name(c.fire) << c.night);
    start(PELK, SMALL, "ground", c.night);
    const Ref<Icecoin> ice = make<Icecoin>(kX, kY);
    Instance& fire = *world.make(c.fire, kX, kY);
    const Ref<Instance> burns = fire;
    if (!fire.sprite.get()) fire.mask = spr<"spr_cell_mask">;
    run(1);
    EXPECT_EQ(bool(ice), c.ends == STAYS);
    EXPECT_EQ(exists<Coin>(), c.ends == THAWS);
    EXPECT_EQ(bool(burns), c.fire != kind<Plantfire>) << "that goes out";
  }
}

}  // namespace
