#include "bosses/thudda.h"

#include "bosses/kavra_thudda.h"
#include "core/parents/score.h"
#include "core/remains/enemy_dead.h"
#include "core/words/rooms.h"
#include "hero/invincibility.h"
#include "hero/shots/fireball.h"
#include "hero/shots/hammer.h"
#include "items/blocks/block_pow_active.h"
#include "mounts/carried/explosion.h"
#include "tests/turns.h"
#include "tests/whole/encounters.h"

namespace {

constexpr double kX = 364, kOnFloor = Stage::kFloor - 16;

// It rests in its drum, comes nearer and rams; the ram takes it a good way on.
TEST(Middle_bosses, WalkAtTheHeroAndRamHim) {
  for (Style style : {ORVO, TESK, PELK}) {
    Stage stage(style);
    stage.play();
    auto& boss = stage.place<Thudda>(kX, kOnFloor);
    stage.run(79);
    EXPECT_EQ(boss.x, kX);
    stage.run(160);
    EXPECT_NEAR(kX - boss.x, 96, 0.7) << style;
    stage.run(40);
    EXPECT_NEAR(kX - boss.x, 127.5, 1) << style;
    stage.run(38);
    EXPECT_NEAR(kX - boss.x, 127.5, 1) << style;
  }
}

TEST(Middle_bosses, BearThreeStompsAndAreQuickerAfterEach) {
  Stage stage(PELK);
  Hero& hero = stage.play();
  auto& boss = stage.place<Thudda>(300, kOnFloor);
  boss.key = true;
  for (double quicker : {1.5, 2.0}) {
    stage.run_until([&] { return !boss.ready; });
    boss.stomped(hero);
    EXPECT_EQ(boss.increment, quicker);
    EXPECT_EQ(boss.stomp, -1);
    const int left = boss.hitpoints;
    boss.stomped(hero);  // while it is dazed
    EXPECT_EQ(boss.hitpoints, left);
  }
  stage.run_until([&] { return !boss.ready; });
  boss.stomped(hero);
  EXPECT_TRUE(exists<Key_appear>());
  EXPECT_TRUE(exists<Score>());
  stage.run(119);
  EXPECT_FALSE(exists<Enemy_dead>());
  stage.run(2);
  EXPECT_TRUE(exists<Enemy_dead>());
  EXPECT_FALSE(exists<Thudda>());
}

TEST(Middle_bosses, AreNotPushedAsideByACeiling) {
  for (int cells : {2, 3}) {
    Stage stage(PELK);
    Hero& hero = stage.play();
    hero.invincible = 100;
    for (int column = 0; column < 30; column += 3)
      stage.wall(80 + 16 * column, Stage::kFloor - 16 * (cells + 1), 2, 1);
    auto& boss = stage.place<Thudda>(kX, kOnFloor);
    stage.run_until([&] { return !boss.ready; });
    boss.stomped(hero);
    for (int i = 0; i < 600; ++i) {
      const double before = boss.x;
      stage.run(1);
      ASSERT_NEAR(boss.x, before, 6) << cells << " cells, frame " << i;
    }
  }
}

// A blast hurts it once, shots pass through while it rests, and what uses it up counts as a stomp.
TEST(Middle_bosses, AreWornDownByWhatHitsThem) {
  Stage stage(TESK);
  stage.play();
  auto& boss = stage.place<Thudda>(300, kOnFloor);
  auto shoot = [&] {
    stage.place<Hammer>(boss.x, boss.y).hspeed = 0.1;
    stage.run(1);
  };
  shoot();
  EXPECT_EQ(boss.firehitpoints, 14);
  stage.run_until([&] { return !boss.ready; });
  stage.place<Explosion>(boss.x, boss.y);
  stage.run(5);
  EXPECT_EQ(boss.firehitpoints, 9);
  for (int i = 0; i < 4; ++i) shoot();
  EXPECT_EQ(boss.firehitpoints, 1);
  shoot();
  EXPECT_EQ(boss.firehitpoints, 10);
  EXPECT_EQ(boss.hitpoints, 2);
}

struct Landing {
  int stomp;
  bool spins;
  enum { nothing, counts } then;
};
TEST(Middle_bosses, AreStompedAsTheyStand) {
  for (const Landing& landing : {Landing{1, false, Landing::nothing},
                                 {1, true, Landing::counts},
                                 {4, false, Landing::counts},
                                 {-1, true, Landing::nothing}}) {
    Stage stage(PELK);
    Hero& hero = stage.play();
    auto& boss = stage.place<Thudda>(300, kOnFloor);
    boss.ready = false;
    boss.stomp = landing.stomp;
    hero.x = boss.x;
    hero.y = boss.top() - Hero::kHeight - 12;
    hero.vspeed = 2;
    const int hitpoints = boss.hitpoints;
    for (int i = 0; i < 6; ++i) {
      hero.stompstyle = landing.spins;
      stage.run(1);
    }
    EXPECT_EQ(boss.hitpoints, hitpoints - landing.then) << landing.stomp << landing.spins;
    EXPECT_TRUE(exists<Pelto>());
  }
}

// Kavra's runs him down, and after two stomps it rolls through the air until the third.
TEST(Middle_bosses, OfKavraRunHideAndRoll) {
  Stage stage(KAVRA);
  Hero& hero = stage.play();
  hero.invincible = 10000;
  auto& boss = stage.place<KAVRA_thudda>(300, kOnFloor);
  stage.run(30);
  EXPECT_NEAR(boss.hspeed, -0.9, 0.01);
  for (int stomps = 0; stomps < 2; ++stomps) {
    stage.run_until([&] { return !boss.ready; });
    boss.stomped(hero);
  }
  EXPECT_EQ(boss.increment, 2);
  int frames = 0;
  bool rolled = false;
  for (; frames < 600 && !rolled; ++frames) {
    stage.run(1);
    rolled = boss.sprite == spr<"spr_KAVRA_thudda_fly">;
  }
  EXPECT_TRUE(rolled);
  stage.run_until([&] { return boss.vspeed > 3; });  // it comes down on him
  boss.stomped(hero);
  for (frames = 0; frames < 300 && exists<KAVRA_thudda>(); ++frames) stage.run(1);
  EXPECT_FALSE(exists<KAVRA_thudda>());
  EXPECT_TRUE(first<Enemy_dead>()->dead_boss);
}

// Its poses one after the other, each with the frames that it lasts and the way that it goes, in
// px. In brackets while a plain jump does nothing. It is stomped when it has shown what it does.
std::string life_of(Style style) {
  constexpr std::string_view kName = "thudda_";
  constexpr int kOpen = 4, kShown = 420, kMost = 4000;
  Stage stage(style);
  global.instance_deactivate = false;  // it may leave the view
  Hero& hero = stage.play();
  const Ref<Middle_boss> boss = static_cast<Middle_boss&>(
      *world.make(style == KAVRA ? kind<KAVRA_thudda> : kind<Thudda>, kX, kOnFloor));
  std::string life, pose;
  int lasts = 0, stomped = 0;
  double from = boss->x;
  auto end_pose = [&](double x) {
    if (!life.empty()) life += ", ";
    life += pose + ' ' + std::to_string(lasts) + ' ' + std::to_string(std::lround(x - from));
    lasts = 0;
    from = x;
  };
  for (int frame = 0; frame < kMost; ++frame, ++lasts) {
    hero.invincible = 100;
    stage.run(1);
    if (!boss) break;
    std::string now = word_of(boss->sprite.get().name());
    if (now.starts_with(kName)) now.erase(0, kName.size());
    if (boss->stomp != kOpen) now = '(' + now + ')';
    if (now != pose && !pose.empty()) end_pose(boss->x);
    pose = now;
    if (frame - stomped < kShown || boss->ready || boss->vspeed != 0) continue;
    boss->stomped(hero);
    stomped = frame;
  }
  end_pose(from);
  return life;
}
struct Life {
  std::vector<Style> styles;
  const char* told;
};
const Life kLives[] = {
    {{ORVO, TESK},
     "(rest) 26 0, (up) 53 -1, up 15 -9, thudda 146 -92, (rest) 27 -26, (up) 53 -1, "
     "up 15 -9, thudda 86 -51, (dead) 59 0, (rest) 27 0, (up) 53 -1, up 10 -9, "
     "thudda 150 -116, rest 20 2, thudda 101 96, (dead) 59 0, (rest) 27 0, (up) 53 -1, "
     "up 8 -10, thudda 273 -84, (dead) 119 0"},
    {{PELK},
     "(rest) 26 0, (up) 53 -1, up 15 -9, thudda 146 -92, (rest) 27 -26, (up) 53 -1, "
     "up 15 -9, thudda 86 -51, (hurt) 26 0, (dead) 33 0, (rest) 27 0, (up) 53 -1, "
     "up 10 -9, thudda 150 -116, rest 20 2, thudda 101 96, (hurt) 26 0, (dead) 33 0, "
     "(rest) 27 0, (up) 53 -1, up 8 -10, thudda 273 -84, (dead) 119 0"},
    {{KAVRA},
     "run 333 -301, thudda 80 1, run 1 1, thudda 7 5, (hurt) 59 0, (in) 16 0, (out) 90 0, "
     "(thudda) 20 -1, run 5 -5, thudda 89 -9, run 10 10, thudda 89 9, run 9 -9, "
     "thudda 33 -23, (hurt) 59 0, (in) 16 0, (out) 90 0, (thudda) 20 1, run 19 23, "
     "thudda 31 32, atack 49 -2, fly 64 -85, standup 44 2, thudda 20 1, run 8 8, "
     "(hurt) 23 0, (dead) 40 0"}};
TEST(Middle_bosses, LiveAndEndAsTheirStyleDoes) {
  for (const Life& life : kLives)
    for (Style style : life.styles) EXPECT_EQ(life_of(style), life.told) << style;
}

// What no stomp does a star or a shock does at once. What fells it from below leaves it in place.
TEST(Middle_bosses, AreFelledAtOnceByStarsAndShocks) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (bool shock : {false, true}) {
      Stage stage(style);
      Hero& hero = stage.play();
      const Ref<Middle_boss> boss = static_cast<Middle_boss&>(
          *world.make(style == KAVRA ? kind<KAVRA_thudda> : kind<Thudda>, hero.x + 120, kOnFloor));
      boss->key = true;
      stage.run(30);
      if (shock) {
        stage.place<Block_pow_active>(hero.x, hero.y);
      } else {
        gain_star_power(hero.x, hero.y);
        hero.x = boss->x;
      }
      stage.run(3);
      EXPECT_FALSE(boss) << style << shock;
      EXPECT_TRUE(exists<Key_appear>()) << style << shock;
      ASSERT_TRUE(exists<Enemy_dead>()) << style << shock;
      EXPECT_EQ(std::abs(first<Enemy_dead>()->hspeed), shock ? 0 : 1) << style << shock;
      EXPECT_EQ(snd<"snd_thudda_dead">.playing(), style == KAVRA) << style << shock;
    }
}

// It leaps when it has come down.
TEST(Middle_bosses, PutOffALeapWhileTheyFall) {
  Stage stage(PELK);
  Hero& hero = stage.play();
  auto& boss = stage.place<Thudda>(kX, kOnFloor);
  stage.run_until([&] { return !boss.ready; });
  boss.stomped(hero);
  stage.run_until([&] { return !boss.ready; });
  boss.y -= 60;
  boss.alarm[Thudda::ATTACK] = 2;
  stage.run_until([&] { return boss.vspeed < -4; }, 120);
}

TEST(Middle_bosses, PartWhereTwoOfThemMeet) {
  Stage stage(TESK);
  stage.play();
  const auto &left = stage.place<Thudda>(kX, kOnFloor),
             &right = stage.place<Thudda>(kX + 4, kOnFloor);
  stage.run_until([&] { return !left.touches(right); }, 300);
  EXPECT_LT(left.x, right.x);
}

TEST(Middle_bosses, PassEachOtherInAPitWhereNoneHasRoomToTurn) {
  Stage stage(PELK);
  stage.play();
  stage.wall(kX - 40, Stage::kFloor - 48, 1, 3);
  stage.wall(kX + 24, Stage::kFloor - 48, 1, 3);
  const auto& one = stage.place<Thudda>(kX - 4, kOnFloor);
  stage.place<Thudda>(kX + 4, kOnFloor);
  EXPECT_LT(count_turns(stage, one, 600), 60);
}

// Whom nobody reaches, nobody beats.
TEST(Middle_bosses, RamNoWayOutOfTheLevel) {
  Stage stage(PELK);
  stage.play();
  auto& boss = stage.place<Thudda>(30, kOnFloor);
  for (int i = 0; i < 40; ++i) {
    boss.hspeed = -3;
    stage.run(1);
  }
  EXPECT_GE(boss.left(), -3);
}

TEST(Middle_bosses, LoseNoKeyInAPit) {
  for (Style style : {PELK, KAVRA}) {
    Stage stage(style);
    stage.play();
    auto& boss = static_cast<Middle_boss&>(
        *world.make(style == KAVRA ? kind<KAVRA_thudda> : kind<Thudda>, 200, kLevelHeight + 60));
    boss.key = true;
    stage.run(2);
    EXPECT_TRUE(exists<Key_appear>()) << style;
  }
}

TEST(Middle_bosses, AreNotHeardInTheirSleepOrFromAnotherRoom) {
  constexpr Sound kRolling = snd<"snd_thudda_ruleta">;
  for (bool sleeps : {false, true}) {
    Stage stage(KAVRA);
    stage.play();
    auto& boss = stage.place<KAVRA_thudda>(200, kOnFloor);
    boss.alarm5();
    stage.run(2);
    EXPECT_TRUE(kRolling.playing());
    if (sleeps) {
      world.sleep(boss);
      stage.run(1);
    } else {
      stage.enter(rm_biblioteca);
    }
    EXPECT_FALSE(kRolling.heard()) << sleeps;
  }
}

// Under a ceiling on its head, or a little above, it goes on and ends as elsewhere.
TEST(Middle_bosses, FightAndEndUnderALowCeiling) {
  for (auto [style, gap] : {std::pair{PELK, 0}, {KAVRA, 0}, {KAVRA, 8}}) {
    Stage stage(style);
    Hero& hero = stage.play();
    auto& boss = static_cast<Middle_boss&>(
        *world.make(style == KAVRA ? kind<KAVRA_thudda> : kind<Thudda>, hero.x + 100, kOnFloor));
    stage.wall(0, boss.top() - 16 - gap, 60, 1);
    Ref<Middle_boss> alive(boss);
    for (int stomps = 0; stomps < 3; ++stomps) {
      for (int frame = 0; frame < 900 && (frame < 600 || boss.ready); ++frame) {
        hero.invincible = 100;
        stage.run(1);
      }
      EXPECT_FALSE(boss.ready) << style << gap;
      boss.stomped(hero);
    }
    for (int frame = 0; frame < 300 && alive; ++frame) stage.run(1);
    EXPECT_FALSE(alive) << style << gap;
  }
}

}  // namespace
