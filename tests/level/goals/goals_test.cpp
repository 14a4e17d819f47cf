#include <gtest/gtest.h>

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/enemyparent.h"
#include "core/parents/score.h"
#include "core/remains/enemy_dead_castle.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "enemies/walkers/pibbet.h"
#include "hero/invincibility.h"
#include "hero/pelto_pballon.h"
#include "items/pickups/coin.h"
#include "items/pickups/mushroom.h"
#include "level/gadgets/spring_land.h"
#include "level/goals/axe_pelk.h"
#include "level/goals/flagpole.h"
#include "level/goals/goal.h"
#include "level/goals/goalcard.h"
#include "level/goals/goalgate.h"
#include "level/goals/house.h"
#include "level/goals/player_goal_pelk_castle.h"
#include "mounts/carried/shell.h"
#include "mounts/ridden/seat.h"
#include "mounts/worn/helmet.h"
#include "tests/drawn_pixels.h"
#include "tests/stage.h"
#include "tests/whole/encounters.h"

namespace {

constexpr int kTime = 300;

// A level's end with the hero a step before the goal.
struct Ending : Stage {
  explicit Ending(Style style, const char* theme = "ground", int form = SMALL)
      : Stage(style, *Theme::named(theme)) {
    global.powerup = form;
    x = world.room_width - 160;
    build_goal(x, kFloor);
    level()->leveltime = global.timer = kTime;
    level()->x = x;
    play(x - 100);
    run(12);  // a pole with a condition waits that long
  }

  // Puts him into the goal, so high over the ground.
  void reach(double up) {
    const double aside = global.bg_level == "castle" ? 8
                         : global.apariencia == TESK ? 16
                         : global.apariencia == PELK ? 24
                                                     : 4;
    hero().x = x + aside;
    hero().y = kFloor - up;
    if (auto* balloon = first<Pelto_pballon>())
      balloon->x = x + aside, balloon->y = kFloor - up + 24;
    run(2);
  }
  double usual() const {
    return global.apariencia == TESK && global.bg_level != "castle" ? 80 : 56;
  }
  Player_goal_parent& figure() { return *first<Player_goal_parent>(); }

  double x = 0;
};

constexpr double kPole = 176;  // how high it stands over the ground

TEST(Pole, PaysByTheHeightAtWhichHeTakesHoldOfIt) {
  struct {
    double down;
    int points, lives;
  } const cases[] = {{-8, 0, 1},   {10, 8000, 0}, {50, 1000, 0},
                     {75, 800, 0}, {100, 400, 0}, {128, 200, 0}};
  for (Style style : {ORVO, KAVRA})
    for (const auto& grab : cases) {
      SCOPED_TRACE(std::to_string(style) + " " + std::to_string(grab.down));
      Ending end(style);
      end.reach(kPole - grab.down);
      ASSERT_TRUE(exists<Player_goal_parent>());
      EXPECT_FALSE(exists<Pelto>());
      EXPECT_EQ(global.score, grab.points);
      EXPECT_EQ(global.liveleves, grab.lives);
    }
}

TEST(Pole, LeadsIntoTheHouseWhichRaisesAFlagForHim) {
  for (Style style : {ORVO, KAVRA}) {
    Ending end(style);
    end.reach(56);
    const double inside = first<ORVO_castle>()->x + 44;
    end.run_until([&] { return end.figure().x > inside; });
    EXPECT_GT(end.figure().depth, first<ORVO_castle_front>()->depth) << "he goes in behind it";
    end.run(140);
    EXPECT_FALSE(end.figure().visible);
    EXPECT_LT(end.figure().x, end.x + 140);
    EXPECT_EQ(exists<Mini_flag>(), style == ORVO);
    EXPECT_TRUE(style != ORVO || first<Mini_flag>()->vspeed == 0) << "it flies away";
  }
}

TEST(Pole, HoldsHimThoughASpringStandsBesideIt) {
  for (Style style : {ORVO, KAVRA}) {
    Ending end(style);
    end.wall(end.x - 16, Stage::kFloor - 32, 1, 2);
    end.place<Spring_land>(end.x - 16, Stage::kFloor - 48);
    end.reach(120);
    end.run(350);
    ASSERT_TRUE(exists<Player_goal_parent>()) << "he fell out of the level";
    EXPECT_LT(end.figure().x, end.x + 140) << "he is in the house";
  }
}

TEST(Goals, LetNothingSoundOverTheirJingle) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Ending end(style);
    gain_star_power(0, 0);
    level()->alarm[Levelmanager::COIN_SWITCH] = 150;
    level()->pswitch_on();
    end.reach(end.usual());
    ASSERT_TRUE(exists<Player_goal_parent>());
    for (int i = 0; i < 200; ++i) {
      end.run(1);
      for (Sound sound : {sound_switchalert(), sound_starsong()})
        ASSERT_FALSE(sound.playing()) << style << " " << sound.name() << " in frame " << i;
    }
  }
}

TEST(Goals, TurnTimeIntoPointsAndLeadBackToTheLibrary) {
  struct {
    Style style;
    const char* theme;
    double up;
    int score, frames;
  } const cases[] = {{ORVO, "ground", 48, 200 + 9450, 600}, {TESK, "ground", 80, 9450, 300},
                     {PELK, "ground", 32, 9450, 600},       {KAVRA, "ground", 48, 200 + 9450, 700},
                     {ORVO, "castle", 56, 4000, 1100},      {KAVRA, "castle", 56, 4000, 1100}};
  for (const auto& goal : cases) {
    SCOPED_TRACE(std::string(goal.theme) + std::to_string(goal.style));
    Ending end(goal.style, goal.theme);
    global.level_g = true;
    const Room& here = world.room();
    end.reach(goal.up);
    int score = 0;
    for (int i = 0; i < goal.frames && world.in(here); ++i) {
      score = std::max(score, global.score);
      end.run(1);
    }
    EXPECT_EQ(score, goal.score);
    EXPECT_TRUE(world.in(rm_biblioteca));
  }
}

TEST(Goals, LetNobodyWinWhoseConditionIsBroken) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (const char* theme : {"ground", "castle"}) {
      Ending end(style, theme);
      global.condiciones = true;
      end.reach(end.usual());
      EXPECT_TRUE(exists<Pelto>());
      end.hero().x = end.x - 100;
      end.run(1);
      global.condiciones_clear = true;
      end.reach(end.usual());
      EXPECT_FALSE(exists<Pelto>()) << style << theme;
    }
}

TEST(Goals, FigureWaitsBeforeAWallOnItsWay) {
  for (Style style : {ORVO, KAVRA}) {
    SCOPED_TRACE(style);
    Ending end(style);
    const Instance& wall = end.wall(end.x + 64, Stage::kFloor - 64, 1, 4);
    end.reach(56);
    double farthest = 0;
    for (int i = 0; i < 500 && exists<Player_goal_parent>(); ++i) {
      farthest = std::max<double>(farthest, end.figure().right());
      end.run(1);
    }
    EXPECT_GT(farthest, wall.left() - 4);
    EXPECT_LE(farthest, wall.left() + 1);
  }
}

// What would go on, burn or hatch there, too.
TEST(Goals, TheCastlesEndLeavesNoEnemyAlive) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Ending end(style, "castle");
    for (KindId placed : {kind<Egg_res>, kind<Flarn_res>, kind<Quelo_res>})
      place(placed, end.x - 60, Stage::kFloor - 100);
    end.reach(end.usual());
    end.run(2);
    for (const Instance* enemy : world.all(kind<Enemyparent>))
      ADD_FAILURE() << enemy->kind_name() << " in style " << style;
  }
}

// Whoever plays, whatever he wears: in each frame he has a real picture of his own, and in the end
// he is where he belongs.
TEST(Goals, ShowEveryFormOnItsWay) {
  const std::vector<int> forms[] = {{SMALL, BIG, FIRE, SUPERBALL, GIANT, HEN, COSTUME},
                                    {SMALL, BIG, FIRE, LEAF, FROG, HAMMER},
                                    {SMALL, BIG, FIRE, CAPE, BALLOON},
                                    {SMALL, BIG, FIRE, PROPELLER, ACORN, PENGUIN}};
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (int form : forms[style])
      for (const char* theme : {"ground", "castle", "underwater"}) {
        SCOPED_TRACE(std::string(theme) + std::to_string(style) + " " + std::to_string(form));
        Ending end(style, theme, form);
        global.jugador = QUIB;
        end.run(1);
        end.reach(end.usual());
        ASSERT_TRUE(exists<Player_goal_parent>());
        const bool all_alike = style == KAVRA || form == COSTUME;
        double came_to = 0;
        for (int i = 0; i < 900 && exists<Player_goal_parent>(); ++i) {
          const Sprite shown = end.figure().sprite;
          ASSERT_TRUE(shown.picture().drawn) << shown.name();
          const bool is_his =
              std::string_view(shown.name()).find("quib_") != std::string_view::npos;
          ASSERT_TRUE(is_his || all_alike) << shown.name() << " is another character's";
          came_to = end.figure().x;
          end.run(1);
        }
        EXPECT_GT(came_to, end.x + 90);
      }
}

// The pole he climbs on foot.
TEST(Goals, TakeInAllThatHeRidesAndWears) {
  constexpr double kSeat = 8;  // px from his middle
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (const char* theme : {"ground", "castle"}) {
      const bool pole = std::string(theme) == "ground";
      if (pole && (style == TESK || style == PELK)) continue;
      SCOPED_TRACE(std::string(theme) + std::to_string(style));
      Ending end(style, theme);
      put_on_helmet(end.hero(), kind<Helmet>);
      take_seat(end.hero(), kind<Tobbel_ossel>);
      end.run(1);
      end.reach(end.usual());
      EXPECT_EQ(exists<Tobbel_ossel>(), !pole);
      for (int i = 0; i < 600 && !end.figure().out_view; ++i) {
        end.run(1);
        const Instance* ridden = world.first(kind<Tobbel_ossel>);
        ASSERT_TRUE(ridden == nullptr || std::abs(ridden->x - end.figure().x) < kSeat)
            << "left behind";
      }
      EXPECT_FALSE(exists<Tobbel_ossel>() || exists<Helmet>()) << "left outside";
    }
}

// He and what he rides: neither is missing or there twice.
TEST(Goals, ShowHimOnceOnWhatHeRides) {
  struct {
    Style style;
    KindId mount;
    const char *its, *his;  // pictures
  } cases[] = {{PELK, kind<Drovi2>, "drovi", "pelto_"},
               {TESK, kind<Tobbelshoe>, "tobbelshoe", "pelto_"},
               {PELK, kind<Tobbel_ossel>, "tobbel_ossel", "pelto_"}};
  for (const auto& c : cases) {
    SCOPED_TRACE(kind_name(c.mount));
    Ending end(c.style);
    take_seat(end.hero(), c.mount);
    end.run(1);
    end.reach(end.usual());
    ASSERT_FALSE(exists<Pelto>());
    for (int i = 0; i < 120; ++i) {
      end.run(1);
      int its = 0, his = 0;
      Canvas canvas(1, 1);
      canvas.witness = [&](Sprite sprite, double, double, double, const Look&) {
        its += word_of(sprite.name()).starts_with(c.its);
        his += word_of(sprite.name()).starts_with(c.his);
      };
      world.draw(canvas);
      ASSERT_EQ(std::pair(its, his), std::pair(1, 1)) << "frame " << i;
    }
  }
}

TEST(Goals, ClearTheLevelOfWhatCouldHarmAndForgetTheCheckpoint) {
  Ending end(PELK);
  end.place<Pibbet>(end.x + 80, Stage::kFloor - 16);
  end.place<Shell>(end.x + 100, Stage::kFloor - 16);
  end.place<Mushroom>(end.x + 120, Stage::kFloor - 16);
  end.place<Coin>(end.x - 64, Stage::kFloor - 64);
  global.checkpointroom = &world.room();
  global.pink_coins = 1;
  end.reach(32);
  EXPECT_EQ(count<Detroy_enemy>(), 3);
  EXPECT_FALSE(exists<Enemyparent>() || exists<Shell>() || exists<Powerupparent>());
  EXPECT_TRUE(exists<Coin>());
  EXPECT_EQ(global.checkpointroom, nullptr);
  EXPECT_EQ(global.pink_coins, 0);
}

TEST(Goals, LetHimThroughInTheLastMoment) {
  Ending end(PELK);
  global.timer = 0;
  level()->alarm[Levelmanager::TIME_UP] = 5;
  end.reach(32);
  end.run(60);
  EXPECT_TRUE(exists<Player_goal_parent>());
}

TEST(Card, GivesWhatItShows) {
  constexpr double kNearlyAll = 0.9;  // of its pixels
  for (int shown = 0; shown < 4; ++shown) {
    Ending end(TESK);
    end.run_until([&] { return static_cast<int>(first<Goalcard>()->frame) == shown; });
    end.hero().vspeed = -2;
    end.reach(80);
    EXPECT_EQ(global.liveleves, shown == 3);
    ASSERT_TRUE(exists<Goalcard_get>());
    const auto shows = drawn(first<Goalcard>()->sprite, shown),
               gives = drawn(first<Goalcard_get>()->sprite, 0);
    ASSERT_EQ(shows.size(), gives.size()) << shown;
    std::size_t same = 0;
    for (std::size_t i = 0; i < shows.size(); ++i) same += shows[i] == gives[i];
    EXPECT_GT(same, kNearlyAll * shows.size()) << shown;
    EXPECT_LT(end.figure().vspeed, 0) << "goes on with his jump";
  }
}

TEST(Gate, PaysForTheSliderByHowHighHePasses) {
  struct {
    double down;  // his height from where the slider began
    int points, lives, tens, ones;
  } const cases[] = {{0, 0, 1, 2, 5},
                     {40, 40000, 0, 4, 0},
                     {80, 25000, 0, 2, 5},
                     {100, 10000, 0, 1, 0},
                     {116, 5000, 0, -1, 5}};
  for (const auto& pass : cases) {
    Ending end(PELK);
    first<Goalgate_tape>()->bonus = true;
    end.reach(137 - 8 + 16 - pass.down);
    EXPECT_EQ(global.score, pass.points);
    EXPECT_EQ(global.liveleves, pass.lives);
    const auto& post = *first<Goalgate_front>();
    EXPECT_TRUE(post.bonus);
    EXPECT_EQ(post.bonus_a, pass.tens);
    EXPECT_EQ(post.bonus_b, pass.ones);
  }
  Ending end(PELK);
  end.reach(32);
  EXPECT_EQ(global.score, 0) << "he has not touched it";
}

TEST(Gate, LetsHimCheerWhereHeCanGetTo) {
  Ending free(PELK);
  free.reach(32);
  free.run(445);
  EXPECT_TRUE(free.figure().pose);
  EXPECT_EQ(free.figure().direct, -1);

  Ending blocked(PELK);
  blocked.wall(blocked.x + 80, Stage::kFloor - 32, 1, 2);
  blocked.reach(32);
  blocked.run(445);
  EXPECT_FALSE(blocked.figure().pose);
}

TEST(Axe, LetsTheBridgeFallAndAllWhoStandOnIt) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Ending end(style, "castle");
    for (Solid* floor : {first<Solid>()}) floor->y = Stage::kFloor + 200;  // a pit
    end.wall(end.x, Stage::kFloor, 10, 3);
    auto& foe = end.place<Pibbet>(end.x - 60, Stage::kFloor - 16);
    end.run(30);
    EXPECT_FALSE(foe.gone()) << "the bridge carries it";
    end.reach(56);
    EXPECT_EQ(count<Enemy_dead_castle>(), 1);
    EXPECT_EQ(count<Castle_floor>(), Axe_pelk::kPieces);
    end.run(235);
    EXPECT_FALSE(exists<Castle_floor>());
    ASSERT_TRUE(exists<Enemy_dead_castle>());
    EXPECT_GT(first<Enemy_dead_castle>()->y, Stage::kFloor);
    end.run(250);
    EXPECT_FALSE(end.figure().visible);
    EXPECT_LT(end.figure().x, end.x + 140) << "he stays in the castle";
  }
}

TEST(Axe, BuildsNoBridgeOverTheStart) {
  Stage stage(PELK, "castle");
  build_goal(17 * 16, Stage::kFloor - 16);  // of a level 27 columns wide
  stage.play();
  EXPECT_TRUE(exists<Castle_floor>());
  stage.hold(global.derecha);
  stage.run(30);
  EXPECT_GT(stage.hero().x, Stage::kStart + 20);
}

TEST(Axe, TakesThoseWhoRunAgainstItsSupportToTheCastle) {
  for (auto [style, form] : std::initializer_list<std::pair<Style, int>>{
           {ORVO, BIG}, {TESK, BIG}, {PELK, BIG}, {KAVRA, BIG}, {PELK, SMALL}, {KAVRA, SMALL}}) {
    SCOPED_TRACE(testing::Message() << "style " << style << ", form " << form);
    Ending end(style, "castle", form);
    for (Solid* floor : {first<Solid>()}) floor->y = Stage::kFloor + 200;  // a pit
    end.wall(end.x, Stage::kFloor, 10, 3);
    end.hero().x = end.x - 120;
    end.hero().y = Stage::kFloor - Hero::kHeight;
    end.hold(global.derecha);
    end.hold(global.lanzar_agarrar);
    end.run(90);
    ASSERT_TRUE(exists<Player_goal_parent>());
    end.run(450);
    EXPECT_FALSE(end.figure().visible) << "he has gone in";
  }
}

TEST(Axe, LeavesNobodyOverThePitWhoLeapsAtItFromTheBridge) {
  Ending end(PELK, "castle", BIG);
  end.hero().x = end.x - 4;
  end.hero().y = Stage::kFloor - 64;
  end.run_until([] { return exists<Player_goal_parent>(); }, 20);
  EXPECT_GT(end.figure().x, end.x) << "the support begins there";
}

}  // namespace
