#include <gtest/gtest.h>

#include <cmath>
#include <set>
#include <sstream>

#include "bosses/bossparent.h"
#include "core/level/autoscroll.h"
#include "core/level/levelmanager.h"
#include "core/parents/holdparent.h"
#include "core/words/helpers.h"
#include "frontend/menus/pause.h"
#include "hero/frozenpelto.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "level/land/models.h"
#include "level/transit/door.h"
#include "mounts/ridden/cloud_cumbel.h"
#include "mounts/ridden/clown.h"
#include "mounts/ridden/drovi2.h"
#include "mounts/ridden/seat.h"
#include "mounts/ridden/tobbel_ossel.h"
#include "mounts/worn/brickhelmet.h"
#include "mounts/worn/helmet.h"
#include "mounts/worn/helmet_spiny.h"
#include "tests/hero/run_meter.h"
#include "tests/whole/encounters.h"
#include "tests/whole/situations.h"

// Afterwards all is as it was. What takes somebody's place for a while gives back all that he had,
// once; and what was interrupted goes on.

namespace {

constexpr double kFloor = Stage::kFloor, kFar = 300;

// --- Ways to be gone for a while -------------------------------------------------------------

void go_through_a_door(Stage& stage) {
  auto& near = static_cast<Doorway&>(*make_kind<Door>(stage.hero().x - 8, kFloor - 16));
  near.join(static_cast<Doorway&>(*make_kind<Door_exit>(stage.hero().x + kFar, kFloor - 16)));
  stage.run(1);
  stage.tap(global.arriba);
  ASSERT_FALSE(exists<Pelto>());
}
void go_down_a_pipe(Stage& stage) {
  put_on_pipe(stage.hero(), kFar);
  stage.run(3);
  stage.hold(global.abajo);
  stage.run_until([] { return !exists<Pelto>(); });
  stage.release(global.abajo);
}
void pause(Stage& stage) {
  make<Menu_pausa>(0, 0);
  stage.run(30);
  first<Menu_pausa>()->resume();
}
void press_pause(Stage& stage, std::string_view keys_then = "") {
  level()->canpause = true;
  stage.tap(Keys::kEnter);
  ASSERT_TRUE(exists<Menu_pausa>());
  stage.run(10);
  hold_only(stage, keys_then);
  stage.run(10);
  stage.tap(Keys::kEnter);
  stage.run_until([] { return !exists<Menu_pausa>(); });
}
const struct {
  const char* name;
  void (*happen)(Stage&);
} kWays[] = {{"a door", go_through_a_door}, {"a pipe", go_down_a_pipe}, {"a pause", pause}};
void be_hit(Stage& stage) { stage.hero().take_hit(); }
void freeze(Stage& stage) { freeze_hero(stage.hero()); }
void wait_for_him(Stage& stage) {
  stage.run_until([] { return exists<Pelto>() && !changing_form(); });
}

// --- A level that scrolls by itself ----------------------------------------------------------

TEST(GoesOn, ALevelThatScrollsByItself) {
  constexpr struct {
    const char* name;
    void (*happen)(Stage&);
  } kStops[] = {{"a door", go_through_a_door},
                {"a pipe", go_down_a_pipe},
                {"a pause", pause},
                {"a hit", be_hit},
                {"ice", freeze}};
  constexpr int kWhile = 60;
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (const auto& [name, happen] : kStops) {
      Stage stage(style);
      stage.play(300);
      global.powerup = BIG;
      auto& carrier = stage.place<Autoscroll>(300, 324);
      stage.run(20);
      happen(stage);
      wait_for_him(stage);
      EXPECT_NEAR(carrier.x, stage.hero().x, 20) << "it waits in " << name;
      stage.run(kWhile / 2);
      const double x = carrier.x;
      stage.run(kWhile);
      EXPECT_NEAR(carrier.x - x, carrier.velocidad * kWhile, 1)
          << "px after " << name << " in style " << style;
    }
}

// What moves until an alarm ends that comes to its place.
TEST(GoesOn, WhatMovesInStepWithItsAlarms) {
  constexpr double kSpeed = 0.25, kAlarm = 2000;
  constexpr struct {
    const char* name;
    void (*happen)(Stage&);
  } kStops[] = {{"a door", go_through_a_door},
                {"a pipe", go_down_a_pipe},
                {"a pause", [](Stage& stage) { press_pause(stage); }},
                {"a hit", be_hit}};
  for (const auto& [name, happen] : kStops) {
    Stage stage;
    Modelbgo *older = &stage.place<Modelbgo>(0, 0), *younger = nullptr;
    stage.play(300);
    global.powerup = BIG;
    younger = &stage.place<Modelbgo>(0, 0);
    for (Modelbgo* one : {older, younger}) {
      one->stays_awake = true;
      one->hspeed = kSpeed;
      one->alarm[0] = kAlarm;
    }
    happen(stage);
    wait_for_him(stage);
    stage.run(20);
    for (const Modelbgo* one : {older, younger})
      EXPECT_EQ(one->x / kSpeed, kAlarm - one->alarm[0]) << "frames after " << name;
  }
}

// --- What a held key keeps up ----------------------------------------------------------------

std::string places() {
  std::ostringstream all;
  for (const Instance* thing : world.all(kind<Instance>, true))
    if (!is_machinery(*thing))
      all << thing->kind_name() << ' ' << thing->x << ' ' << thing->y << ' ' << thing->frame
          << '\n';
  return all.str();
}

// Whatever he does: a key that he lets go in a pause ends it as if there had been none.
TEST(GoesOn, WhatHeDoesWithoutTheKeyThatHeLetGoInAPause) {
  constexpr struct {
    const char *first, *then, *let_go;  // the keys
  } kKeys[] = {{"rb", "rbj", "rb"}, {"rb", "rbs", "rb"}, {"rbj", "rb", "r"}, {"rbj", "rb", "b"}};
  for (const Situation& situation : all_situations())
    for (const auto& [first, then, let_go] : kKeys) {
      std::string without;
      for (bool pauses : {false, true}) {
        Situated stage(situation);
        set_run_meter(6);
        hold_only(stage, first);
        stage.run(20);
        hold_only(stage, then);
        stage.run(12);
        if (pauses) {
          press_pause(stage, let_go);
        } else {
          hold_only(stage, let_go);
          stage.run(1);
        }
        stage.run(20);
        if (!pauses)
          without = places();
        else
          EXPECT_EQ(places(), without)
              << situation.name << ", keys " << then << ", then " << let_go;
      }
    }
}

TEST(GoesOn, NoMoveWhoseKeyWasLetGoInThePause) {
  constexpr struct {
    const char* name;
    Style style;
    Form form;
    const char *before, *with, *without;  // the keys
  } kMoves[] = {{"the dash", ORVO, COSTUME, "b", "bd", ""},
                {"the bow", ORVO, COSTUME, "", "s", ""},
                {"the slide", KAVRA, PENGUIN, "rb", "rbd", "rb"}};
  for (const auto& [name, style, form, before, with, without] : kMoves) {
    Stage stage(style);
    global.powerup = form;
    auto& hero = static_cast<Pelto&>(stage.play(200));
    const auto moves = [&hero] { return hero.dash_atack || hero.arrow || hero.slide == 1; };
    set_run_meter(6);
    hold_only(stage, before);
    stage.run(60);
    hold_only(stage, with);
    stage.run(10);
    ASSERT_TRUE(moves()) << name;
    press_pause(stage, without);
    stage.run(2);
    EXPECT_FALSE(moves()) << name;
  }
}

// --- What he rode ----------------------------------------------------------------------------

// It waits where he left it: it neither leaps nor flies away.
TEST(GoesOn, NothingThatHeGotOff) {
  constexpr double kLeap = 4, kNear = 30;
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (KindId type : kinds<Clown, Clown_fire, Cloud_cumbel>) {
      Stage stage(style);
      Hero& hero = stage.play(200);
      auto& vehicle = static_cast<Vehicle&>(*world.make(type, hero.x, kFloor - 60));
      stage.run(11);  // a cloud is not boarded at once
      hero.y = vehicle.top() - 60;
      stage.run_until([&] { return vehicle.inpelto == Vehicle::TAKEN; });
      stage.hold(global.derecha);
      stage.hold(global.arriba);
      stage.run(50);
      input.reset();
      stage.tap(global.saltar_spin);
      ASSERT_EQ(vehicle.inpelto, Vehicle::LEFT) << vehicle.kind_name();
      hero.x -= 150;
      const double x = vehicle.x, y = vehicle.y;
      for (int i = 0; i < 100; ++i) {
        const double last = vehicle.y;
        stage.run(1);
        ASSERT_NEAR(vehicle.y, last, kLeap) << vehicle.kind_name() << " leaps in style " << style;
      }
      EXPECT_NEAR(vehicle.x, x, kNear) << vehicle.kind_name() << " in style " << style;
      EXPECT_NEAR(vehicle.y, y, kNear) << vehicle.kind_name() << " in style " << style;
    }
}

// --- Bosses ----------------------------------------------------------------------------------

// From afar they hide, and come out again for a hero who is near.
TEST(Heirs, OfABossAreAsHurtAsHeWas) {
  constexpr int kAway = 60, kNear = 500;
  constexpr double kLeft = 100, kSeen = 210, kClose = 75, kMiddle = 300;
  int hidden = 0;
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (KindId placed : {kind<Vorgojr_res>, kind<Thudda_res>}) {
      Stage stage(style);
      Hero& hero = stage.play(kLeft);
      place(placed, kLeft + kSeen, kFloor);
      auto* boss = first<Bossparent>();
      ASSERT_NE(boss, nullptr);
      boss->hitpoints = 2;
      boss->firehitpoints = 3;
      boss->wings = boss->key = true;
      std::set<KindId> shapes;
      for (int i = 0; i < kAway + kNear; ++i) {
        if (i >= kAway && boss != nullptr)
          hero.x = boss->x + (boss->x > kMiddle ? -kClose : kClose);
        hero.invincible = Hero::FLICKERING;
        stage.run(1);
        boss = as<Bossparent>(world.first(kind<Bossparent>, true));
        ASSERT_NE(boss, nullptr) << kind_name(placed) << " is gone in frame " << i;
        shapes.insert(boss->kind());
        std::ostringstream has;
        has << boss->hitpoints << " stomps, " << boss->firehitpoints << " shots"
            << (boss->wings ? ", wings" : "") << (boss->key ? ", a key" : "");
        ASSERT_EQ(has.str(), "2 stomps, 3 shots, wings, a key")
            << boss->kind_name() << " in style " << style;
        ASSERT_EQ(count<Bossparent>(), 1) << boss->kind_name();
        ASSERT_FALSE(exists<Key_appear>()) << boss->kind_name() << " has lost a key, too";
      }
      hidden += shapes.size() > 1;
    }
  EXPECT_EQ(hidden, 4) << "the young one, in each style";
}

// --- The hero --------------------------------------------------------------------------------

std::string belongings() {
  std::ostringstream has;
  for (KindId family : kinds<Helmet, Brickhelmet, Drovi2, Tobbelshoe, Tobbel_ossel>)
    for (const Instance* one : world.all(family)) has << one->kind_name() << ", ";
  each<Holdparent>([&has](const Holdparent& one) {
    if (one.held) has << "a held " << one.kind_name() << ", ";
  });
  const auto* hero = first<Hero>();
  if (hero == nullptr) return "he is gone";
  has << "form " << global.powerup << ", ride " << global.drovi << ", hands " << hero->holding
      << ", hat " << hero->helmet << ", looks " << hero->direct;
  return has.str();
}

struct Belonging {
  const char* name;
  std::vector<Style> styles;
  void (*give)(Stage& stage);
  bool hat = false;
};
template <class Hat>
void wear(Stage& stage) {
  ASSERT_TRUE(put_on_helmet(stage.hero(), kind<Hat>));
}
template <class Mount>
void ride(Stage& stage) {
  take_seat(stage.hero(), kind<Mount>);
}
void take_shell(Stage& stage) {
  place(kind<Hubbet_shell_res>, stage.hero().x + 12, kFloor);
  stage.hold(global.lanzar_agarrar);
  stage.hold(global.derecha);
  stage.run(20);
  stage.release(global.derecha);
}
const Belonging kBelongings[] = {{"nothing", {ORVO, TESK, PELK, KAVRA}, [](Stage&) {}, true},
                                 {"a helmet", {ORVO, TESK, PELK}, wear<Helmet>, true},
                                 {"a spiny helmet", {ORVO, TESK, PELK}, wear<Helmet_spiny>, true},
                                 {"a shoe", {ORVO, TESK}, ride<Tobbelshoe>},
                                 {"an anteater", {PELK}, ride<Drovi2>},
                                 {"a sauce boat", {ORVO, TESK, PELK, KAVRA}, ride<Tobbel_ossel>},
                                 {"a shell in his hands", {TESK, PELK, KAVRA}, take_shell}};

std::string after(Style style, const Belonging& belonging, void (*happen)(Stage&),
                  std::string* before = nullptr) {
  constexpr int kSettles = 40;
  Stage stage(style);
  stage.play(200);
  global.powerup = BIG;
  stage.run(5);
  belonging.give(stage);
  stage.run(5);
  if (before != nullptr) *before = belongings();
  happen(stage);
  wait_for_him(stage);
  stage.run(kSettles);
  return belongings();
}

TEST(Heirs, OfTheHeroGiveBackAllThatHeHas) {
  for (const Belonging& belonging : kBelongings)
    for (Style style : belonging.styles)
      for (const auto& [way, happen] : kWays) {
        std::string before;
        const std::string then = after(style, belonging, happen, &before);
        EXPECT_EQ(then, before) << "with " << belonging.name << " after " << way << " in style "
                                << style;
      }
}

TEST(Heirs, OfTheHeroInIceCostHimOneHit) {
  for (const Belonging& belonging : kBelongings)
    for (Style style : belonging.styles) {
      if (!belonging.hat) continue;
      EXPECT_EQ(after(style, belonging, freeze), after(style, belonging, be_hit))
          << "with " << belonging.name << " in style " << style;
    }
}

}  // namespace
