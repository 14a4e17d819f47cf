#include "enemies/regular/magiquelo.h"

#include <gtest/gtest.h>

#include <cmath>
#include <map>
#include <set>

#include "core/words/styles.h"
#include "enemies/regular/magic.h"
#include "enemies/walkers/hubbetbeetle.h"
#include "enemies/walkers/pibbet.h"
#include "hero/handling.h"
#include "items/blocks/block.h"
#include "items/blocks/flipblock.h"
#include "items/effects/effects.h"
#include "items/pickups/coin_pow.h"
#include "items/pickups/mushroom.h"
#include "level/land/lava_water.h"
#include "tests/stage.h"

TEST(SpellCaster, ComesOutOfTheAirCastsAndVanishes) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    Hero& hero = stage.play(64);
    auto& caster = stage.place<Magiquelo>(200, Stage::kFloor - 16);
    int casts = 0, seen = 0, cast_at = 0, unmarked = 0;
    for (int frame = 0; frame < 1200; ++frame) {
      const int before = count<Magic>();
      hero.invincible = Hero::FLICKERING;
      world.frame();
      if (count<Magic>() > before) ++casts, cast_at = frame;
      bool marked = false;
      each<Smoke>([&](Smoke& puff) {
        marked = marked || puff.sprite == in_style<"magiquelo_left">();
        if (puff.sprite != spr<"spr_magiquelo_effect">) return;
        EXPECT_GT(puff.depth, caster.depth);
      });
      if (!caster.visible) unmarked += !marked;
      if (cast_at > 0 && caster.stomp == NO_CONTACT) {
        EXPECT_EQ(frame - cast_at, 70) << style;
        cast_at = 0;
      }
      if (caster.stomp == NO_CONTACT || !caster.visible) continue;
      ++seen;
      EXPECT_EQ(std::fmod(caster.x, 16), 8);
      EXPECT_NEAR(caster.y, Stage::kFloor - 16, 1);
    }
    EXPECT_GE(casts, 2) << style;
    EXPECT_EQ(unmarked, 0) << "one can't tell where she was, in style " << style;
    EXPECT_GT(seen, 200) << style;
  }
}

TEST(Spells, ChangeOneThingAndEnd) {
  Stage stage;
  stage.play(64);
  auto& full = stage.place<Block>(160, 200);
  stage.place<Flipblock>(192, 200);
  stage.place<Flipblock>(208, 200);
  auto& spell = stage.place<Magic>(168, 196);  // a block that still holds something stays
  spell.hspeed = spell.vspeed = 0;
  world.frame();
  EXPECT_FALSE(spell.gone());
  spell.x = 200;
  world.frame();
  EXPECT_TRUE(spell.gone());
  EXPECT_EQ(count<Flipblock>(), 1);
  EXPECT_FALSE(full.gone());
}

TEST(Spells, MakeAllSortsOfThingsOfBricks) {
  constexpr int kSpells = 60;
  const std::map<KindId, int> kMade = {
      {kind<Pibbet>, 1}, {kind<Hubbetbeetle>, 1}, {kind<Mushroom>, 1}, {kind<Coin_pow>, 5}};
  Stage stage;
  stage.play(64);
  std::set<KindId> seen;
  for (int spell = 0; spell < kSpells; ++spell) {
    const double x = 300;
    stage.place<Flipblock>(x, 200);
    stage.place<Magic>(x + 8, 200);
    stage.run(1);
    ASSERT_FALSE(exists<Flipblock>());
    int sorts = 0;
    for (const auto& [made, many] : kMade)
      if (const int found = world.count(made); found > 0) {
        EXPECT_EQ(found, many) << kind_name(made);
        seen.insert(made);
        ++sorts;
      }
    EXPECT_EQ(sorts, 1) << "of one brick";
    stage.run(4);
    std::set<double> places;
    each<Coin_pow>([&](const Coin_pow& coin) {
      places.insert(coin.x);
      EXPECT_LT(coin.y, 200) << "flies up";
    });
    EXPECT_TRUE(places.empty() || places.size() == 5) << "coins fly apart";
    if (auto* mushroom = first<Mushroom>()) {
      EXPECT_GT(mushroom->x, x) << "runs away";
    }
    for (const auto& [made, many] : kMade)
      for (Instance* thing : std::vector(world.all(made))) remove(*thing);
  }
  EXPECT_EQ(seen.size(), kMade.size());
}

TEST(SpellCaster, LooksForAPlaceOverLavaWithoutFallingIn) {
  constexpr double kLedge = 300;
  Stage stage(PELK, "castle");
  stage.wall(0, kLedge, 16, 1);
  stage.place<Lava_water>(0, kLedge + 32);
  make_hero(64, kLedge - Hero::kHeight)->invincible = Hero::STARRED;
  Ref<> caster = stage.place<Magiquelo>(200, kLedge - 16);
  stage.run(1200);
  EXPECT_TRUE(caster);
}
