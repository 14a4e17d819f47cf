#include <gtest/gtest.h>

#include "bosses/thudda.h"
#include "core/parents/score.h"
#include "core/remains/enemy_dead.h"
#include "enemies/regular/angrysun.h"
#include "enemies/regular/espectro.h"
#include "enemies/regular/flarn.h"
#include "enemies/regular/soplon.h"
#include "enemies/regular/soplon_fog.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/pyrrot.h"
#include "hero/handling.h"
#include "items/blocks/noteblock.h"
#include "items/effects/effects.h"
#include "level/land/lava_water.h"
#include "mounts/carried/explosion.h"
#include "tests/drawn_pixels.h"
#include "tests/stage.h"

// --- The heat lamp ---------------------------------------------------------------------------

TEST(HeatLamp, SwoopsAcrossTheViewAndBack) {
  Stage stage;
  auto& lamp = stage.place<Angrysun>(900, 100);  // far away: it comes all the same
  stage.play();
  const auto xview = [&lamp] { return lamp.x - world.view().left; };
  stage.run(260);
  ASSERT_EQ(lamp.ready, Angrysun::MOVES);

  double lowest = 0;
  int right = 0, left = 0;
  for (int frame = 0; frame < 900; ++frame) {
    stage.run(1);
    lowest = std::max(lowest, lamp.y - world.view().top);
    if (xview() > 300) right = frame;
    if (right > 0 && xview() < 68) left = frame;
    EXPECT_LT(xview(), 310);  // it circles there before it comes back
  }
  EXPECT_NEAR(lowest, 170, 5);  // the view moves, too
  EXPECT_GT(right, 0);
  EXPECT_GT(left, right);
}

TEST(HeatLamp, ClearsTheLevelOfEachEnemyOnceByNight) {
  Stage stage(PELK, "ground", true);
  stage.place<Thudda>(270, Stage::kFloor - 16).key = true;
  for (double x : {300.0, 330.0, 360.0}) stage.place<Pibbet>(x, Stage::kFloor - 16);
  auto& lamp = stage.place<Angrysun>(100, 200);
  Hero& hero = stage.play();
  lamp.touch_hero(hero);
  ASSERT_EQ(count<Pibbet>(), 3);  // it does not shine yet
  stage.run_until([&] { return lamp.ready == Angrysun::MOVES; });

  const long before = global.score;
  lamp.touch_hero(hero);
  EXPECT_EQ(global.score - before, 2000);
  EXPECT_FALSE(exists<Enemyparent>());
  EXPECT_FALSE(exists<Thudda>());
  EXPECT_TRUE(exists<Key_appear>());
  EXPECT_FALSE(exists<Enemy_dead>());
  stage.run(2);
  EXPECT_FALSE(exists<Angrysun_movement>());
}

TEST(HeatLamp, ScattersNothingThatWouldHangStillWhileHeDies) {
  Stage stage(TESK, "desert", true);
  auto& lamp = stage.place<Angrysun>(100, 200);
  Hero& hero = stage.play();
  stage.run_until([&] { return lamp.ready == Angrysun::MOVES; });
  stage.run(60);
  die_at(hero, hero.y);
  stage.run(5);
  const int things = world.count(kind<Instance>, true);
  stage.run(60);
  EXPECT_LE(world.count(kind<Instance>, true), things);
}

// --- Nightshirts -----------------------------------------------------------------------------

TEST(Nightshirts, FollowWhoLooksAway) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    auto& shirt = stage.place<Espectro>(200, Stage::kFloor - 40);
    Hero& hero = stage.play();
    hero.direct = 1;  // looks at it
    stage.run(60);
    EXPECT_EQ(shirt.x, 200) << style;
    for (int frame = 0; frame < 60; ++frame) {
      hero.direct = -1;
      stage.run(1);
    }
    EXPECT_LT(shirt.x, 190) << style;
  }
}

TEST(Nightshirts, ComeNearerFromAllSidesBehindHisBack) {
  constexpr double kAway = 70, kHeight = 200;
  for (double across : {-kAway, kAway})
    for (double down : {-kAway, kAway}) {
      Stage stage;
      auto& shirt = stage.place<Espectro>(200 + across, kHeight + down);
      stage.play(200);
      for (int frame = 0; frame < 120; ++frame) {
        stage.hero().x = 200;
        stage.hero().y = kHeight;
        stage.hero().direct = across > 0 ? -1 : 1;
        stage.hero().invincible = 100;
        stage.run(1);
      }
      EXPECT_LT(std::abs(shirt.x - 200), kAway - 10) << across << " " << down;
      EXPECT_LT(std::abs(shirt.y - kHeight), kAway - 10) << across << " " << down;
    }
}

TEST(Nightshirts, AreSeenOverHisCapAndNotOnIt) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (int form : {SMALL, BIG}) {
      Stage stage(style, "ghost");
      global.powerup = form;
      Hero& hero = stage.play();
      auto& shirt = stage.place<Espectro>(hero.x, hero.y - 40);
      shirt.y += hero.top() - 1 - shirt.bottom();
      stage.run(20);
      EXPECT_EQ(shirt.bottom(), hero.top() - 1) << "so close";
      EXPECT_LT(covered_by(shirt).bottom, covered_by(hero).top - 1) << style << ' ' << form;
    }
}

TEST(Nightshirts, StretchedOnesSinkIntoTheFloorAndFallWithIt) {
  Stage stage;
  auto& shelf = stage.wall(160, 300, 12, 1);
  auto& shirt = stage.place<Espectro>(240, 292);
  shirt.inup = Espectro::ON_FLOOR;
  stage.play();
  bool hidden = false, back = false;
  for (int frame = 0; frame < 500 && !back; ++frame) {
    stage.run(1);
    if (!shirt.visible) {
      hidden = true;
      EXPECT_EQ(shirt.stomp, NO_CONTACT);
    }
    back = hidden && shirt.visible && shirt.stretch == Espectro::WALKS;
  }
  ASSERT_TRUE(back);
  EXPECT_GE(shirt.x, 160);
  EXPECT_LE(shirt.x, 160 + 12 * 16);
  remove(shelf);
  stage.run(2);
  EXPECT_FALSE(exists<Espectro>());
}

// --- Coals -----------------------------------------------------------------------------------

TEST(Coals, LeapToTheirHeightAgainAndAgain) {
  Stage stage;
  auto& coal = stage.place<Flarn>(200, Stage::kFloor - 60);
  stage.play(120);
  int leaps = 0;
  double highest = coal.y;
  for (int frame = 0; frame < 900; ++frame) {
    const bool was_ready = coal.ready;
    stage.run(1);
    if (was_ready && !coal.ready) ++leaps;
    EXPECT_TRUE(coal.vspeed > -3 || coal.rotacion == 0) << "upside down in leap " << leaps;
    EXPECT_TRUE(coal.vspeed < 4 || coal.rotacion == 180) << "falls upright in leap " << leaps;
    if (leaps > 0) highest = std::min<double>(highest, coal.y);
  }
  EXPECT_GE(leaps, 2);
  EXPECT_NEAR(highest, coal.ystart, 12);
}

TEST(Coals, SplashTwiceALeapAndWaitOutOfSight) {
  constexpr double kSurface = Stage::kFloor - 20;
  Stage stage(PELK, "castle");
  stage.place<Lava_water>(0, kSurface);
  auto& coal = stage.place<Flarn>(200, kSurface - 80);
  global.instance_deactivate = false;
  Hero& hero = *make_hero(64, 100);
  int leaps = 0, splashes = 0;
  auto watch = [&](int frames, double x) {
    leaps = splashes = 0;
    for (int frame = 0; frame < frames; ++frame) {
      hero.x = x;
      hero.y = 100;
      hero.vspeed = 0;
      const int before = count<Splash_lava>();
      const bool was_ready = coal.ready;
      stage.run(1);
      leaps += was_ready && !coal.ready;
      splashes += count<Splash_lava>() > before;
      EXPECT_TRUE(coal.visible || coal.y > kSurface - 20) << "flies unseen";
    }
  };
  watch(900, 64);
  EXPECT_GE(leaps, 2);
  EXPECT_NEAR(splashes, 2 * leaps + 1, 1);
  watch(400, 1500);
  EXPECT_LE(leaps, 1) << "nobody is there";
  watch(400, 64);
  EXPECT_GE(leaps, 1) << "he is back";
}

TEST(Coals, HeatCookers) {
  Stage stage;
  stage.place<Pyrrot>(200, Stage::kFloor - 16).direct = 1;
  stage.place<Flarn>(200, Stage::kFloor - 16);
  stage.play();
  EXPECT_TRUE(exists<Pyrrot_ready>());
}

// --- Spray bottles ---------------------------------------------------------------------------

TEST(SprayBottles, BlowAndRest) {
  Stage stage;
  auto& bottle = stage.place<Soplon>(200, Stage::kFloor - 60);
  int puffs = 0;
  for (int frame = 1; frame <= 599; ++frame) {
    const int before = count<Soplon_fog>();
    world.frame();
    puffs += std::max(0, count<Soplon_fog>() - before);
    if (frame == 210) {
      EXPECT_EQ(puffs, 101);
    }
  }
  EXPECT_EQ(puffs, 101);
  remove(bottle);
}

TEST(SprayBottles, LoseOnlyPuffsThatNobodyMisses) {
  constexpr int kPuffs = 330, kFrames = 40;
  for (bool apart : {false, true}) {
    Stage stage;
    stage.play();
    for (int i = 0; i < kPuffs; ++i)
      stage.place<Soplon_fog>(apart ? 60 * (i % 40) : 300, apart ? 40 * (i / 40) : 300).scale = 1;
    stage.run(kFrames);
    if (apart)
      EXPECT_GT(count<Soplon_fog>(), kPuffs - 20);
    else
      EXPECT_LT(count<Soplon_fog>(), kPuffs / 10);
  }
}

TEST(SprayBottles, PayOnceWhileTheyBreakUp) {
  for (KindId blow : {kind<Explosion>, kind<Invincibility>, kind<Noteblock>}) {
    Stage stage(KAVRA);
    Hero& hero = stage.play();
    const double y = hero.y + 16;
    Ref<> bottle = stage.place<Soplon>(hero.x + (blow == kind<Invincibility> ? 0 : 140), y);
    if (blow == kind<Noteblock>)
      stage.place<Noteblock>(bottle->x - 8, bottle->bottom() + 1).bump_up();
    else
      world.make(blow, bottle->x, y);
    stage.run(35);
    EXPECT_FALSE(bottle);
    EXPECT_EQ(global.score, 200) << kind_name(blow);
  }
}
