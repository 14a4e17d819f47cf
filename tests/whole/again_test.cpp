#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <set>

#include "core/level/levelmanager.h"
#include "core/parents/holdparent.h"
#include "core/words/rooms.h"
#include "editor/placeable.h"
#include "engine/sound/heard.h"
#include "frontend/menus/pause.h"
#include "hero/deadpelto.h"
#include "hero/handling.h"
#include "hero/invincibility.h"
#include "hero/pelto_moves.h"
#include "level/transit/door.h"
#include "levels/own_levels.h"
#include "mounts/ridden/drovi2.h"
#include "mounts/ridden/tobbel_ossel.h"
#include "tests/whole/encounters.h"

// What a player leaves behind for a moment he finds again as it was: what he has behind a door, and
// a whole level when he begins it anew.

namespace {

using Things = std::multiset<std::string>;

std::string with(const char* what, double value) {
  return what + std::string(" ") + std::to_string(std::lround(value));
}

// --- Behind a door ---------------------------------------------------------------------------

// With which he goes in or comes out.
Things belongings(const Hero& hero) {
  constexpr int kTune = 180;  // frames; what is shorter may end on the way
  constexpr double kNear = 64;
  Things all{with("form", global.powerup),      with("ride", global.drovi),
             with("coins", global.coins),       with("keys", global.keys),
             with("switch", global.onoffblock), with("hands", hero.holding),
             with("hat", hero.helmet),          with("star", hero.invincible == Hero::STARRED)};
  for (const Heard& one : heard_now())
    if (one.sound.frames() > kTune) all.insert(one.sound.name());
  for (KindId kind : families<Holdparent, Helmet, Brickhelmet, Cap_pelto, Key_fallow, Invincibility,
                              Drovi2, Tobbelshoe, Tobbel_ossel>)
    for (const Instance* thing : world.all(kind)) {
      const auto* held = dynamic_cast<const Holdparent*>(thing);
      if ((held == nullptr || held->held) &&
          std::hypot(thing->x - hero.x, thing->y - hero.y) < kNear)
        all.insert(thing->kind_name());
    }
  return all;
}

// He meets it, and stands on the floor again.
bool gets(Stage& stage, KindId thing, double where) {
  constexpr int kWalks = 25, kPause = 40;
  place(thing, stage.play(200).x + where, Stage::kFloor);
  stage.hold(global.lanzar_agarrar);
  stage.hold(global.derecha);
  stage.run(kWalks);
  stage.release(global.derecha);
  stage.run(kPause);
  for (int i = 0; i < kPause && changing_form(); ++i) stage.run(1);
  return exists<Pelto>() && stage.hero().state < Hero::AIRBORNE;
}

bool goes_through_a_door(Stage& stage) {
  constexpr double kFar = 700, kDoor = Stage::kFloor - 16;
  constexpr int kLongest = 220, kOut = 10;
  auto& near = static_cast<Doorway&>(*make_kind<Door>(stage.hero().x - 8, kDoor));
  near.join(static_cast<Doorway&>(*make_kind<Door_exit>(kFar, kDoor)));
  stage.tap(global.arriba);
  if (exists<Pelto>()) return false;
  for (int i = 0; i < kLongest && !exists<Pelto>(); ++i) stage.run(1);
  stage.run(kOut);
  return exists<Pelto>();
}

class Again : public testing::TestWithParam<Style> {};

TEST_P(Again, HeHasBehindADoorWhatHeHadBeforeIt) {
  constexpr double kInside = -8, kBefore = 24;
  global.apariencia = GetParam();
  int went = 0;
  for (KindId thing : placeable_kinds())
    for (double where : {kInside, kBefore}) {
      Stage stage(GetParam());
      global.instance_deactivate = false;
      if (!gets(stage, thing, where)) continue;
      const Things before = belongings(stage.hero());
      if (!goes_through_a_door(stage)) continue;
      ++went;
      EXPECT_EQ(belongings(stage.hero()), before) << kind_name(thing);
    }
  EXPECT_GT(went, 100);
}

// Off with the spin key, and down on what waits where he left it.
TEST_P(Again, HeRidesWhatHeRodeBeforeHeGotOff) {
  constexpr int kSits = 5;
  std::vector<KindId> mounts{kind<Tobbelshoe>, kind<Tobbelshoe2>, kind<Tobbel_ossel>};
  if (GetParam() == PELK) mounts = {kind<Drovi2>, kind<Drovi_red>};
  for (KindId mount : mounts) {
    Stage stage(GetParam());
    Hero& hero = stage.play(200);
    take_seat(hero, mount);
    stage.run(kSits);
    const Things before = belongings(hero);
    const double x = hero.x;
    stage.tap(global.saltar_spin);
    ASSERT_EQ(global.drovi, NO_RIDE);
    stage.run_until([&] {
      hero.x = x;
      return global.drovi != NO_RIDE;
    });
    stage.run(kSits);
    EXPECT_EQ(belongings(hero), before) << kind_name(mount);
  }
}

// --- A level begun anew ----------------------------------------------------------------------

Things level_now() {
  Things all{with("form", global.powerup), with("coins", global.coins),
             with("time", global.timer),   with("switch", global.onoffblock),
             with("keys", global.keys),    with("pink", global.pink_coins)};
  for (const Heard& one : heard_now()) all.insert(one.sound.name());
  for (Instance* thing : world.all(kind<Instance>, true))
    all.insert(thing->kind_name() + std::string(" ") + thing->sprite.get().name() +
               with(" at", thing->x) + with(",", thing->y));
  for (const Background& layer : world.backgrounds)
    if (layer.visible) all.insert(std::string("behind it ") + layer.image.name());
  return all;
}

void begin(Stage& stage, const OwnLevel& level) {
  stage.choose(level);
  global.level_g = global.peltostart = true;
  stage.enter(rm_biblioteca_play);
}

// He changes what he can on his way.
void play(Stage& stage) {
  constexpr int kHops = 6, kHop = 12, kPause = 30;
  global.onoffblock = 1;
  level()->pswitch_on();
  gain_star_power(stage.hero().x, stage.hero().y);
  stage.hold(global.derecha);
  for (int i = 0; i < kHops; ++i) {
    stage.hold(global.saltar);
    stage.run(kHop);
    stage.release(global.saltar);
    stage.run(kPause);
  }
  input.reset();
}

struct WayBack {
  const char* name;
  void (*go)(Stage& stage, const OwnLevel& level);
};
constexpr int kRoomChange = 62;
const WayBack kWaysBack[] = {
    {"he dies",
     [](Stage& stage, const OwnLevel&) {
       if (exists<Pelto>()) die_at(stage.hero(), stage.hero().y);
       stage.run_until([] { return !exists<Deadpelto>(); });
       stage.run(kRoomChange - 1);
     }},
    {"he begins anew in the menu",
     [](Stage& stage, const OwnLevel&) {
       make<Menu_pausa>(0, 0);
       stage.run(1);
       first<Menu_pausa>()->restart_level();
       stage.run(kRoomChange);
     }},
    {"he was in the library",
     [](Stage& stage, const OwnLevel& level) {
       make<Menu_pausa>(0, 0);
       stage.run(1);
       first<Menu_pausa>()->quit_level();
       stage.run(2 * kRoomChange);
       begin(stage, level);
     }},
};

TEST(Level, IsAsItWasWhenItIsBegunAnew) {
  for (const OwnLevel* level : own_levels())
    for (const WayBack& way : kWaysBack) {
      Stage stage;
      begin(stage, *level);
      const Things before = level_now();
      play(stage);
      way.go(stage, *level);
      const Things after = level_now();
      Things gone, added;
      std::ranges::set_difference(before, after, std::inserter(gone, gone.end()));
      std::ranges::set_difference(after, before, std::inserter(added, added.end()));
      EXPECT_THAT(gone, testing::IsEmpty()) << level->name << ", when " << way.name;
      EXPECT_THAT(added, testing::IsEmpty()) << level->name << ", when " << way.name;
    }
}

INSTANTIATE_TEST_SUITE_P(Styles, Again, testing::Values(ORVO, TESK, PELK, KAVRA));

}  // namespace
