#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <cmath>
#include <functional>
#include <set>

#include "bosses/bossparent.h"
#include "core/level/checkpoint.h"
#include "core/level/levelmanager.h"
#include "core/level/lighting.h"
#include "core/parents/enemyparent.h"
#include "enemies/regular/magic.h"
#include "enemies/walkers/quelo.h"
#include "hero/frozenpelto.h"
#include "hero/handling.h"
#include "hero/invincibility.h"
#include "hero/pelto.h"
#include "items/pickups/key.h"
#include "items/pickups/pink_coin.h"
#include "level/goals/goal.h"
#include "level/land/lava_water.h"
#include "level/transit/door.h"
#include "mounts/carried/block_pow_hold.h"
#include "mounts/carried/shell.h"
#include "mounts/ridden/drovi2.h"
#include "mounts/ridden/seat.h"
#include "mounts/ridden/tobbel_ossel.h"
#include "mounts/worn/helmet.h"
#include "tests/whole/encounters.h"
#include "tests/whole/situations.h"
#include "tests/whole/tale.h"

// What happens once in a level, told by what is heard and what comes into sight, one after the
// other. Who changes a story changes its row; who breaks one sees here what is missing or too
// early.

namespace {

// --- The stories -----------------------------------------------------------------------------

constexpr double kFloor = Stage::kFloor, kAhead = 80, kHighest = -200;

template <class In, class Out>
void go_through(Tale& tale) {
  constexpr double kDoor = kFloor - 16;
  auto& near = static_cast<Doorway&>(*make_kind<In>(tale.hero().x - 8, kDoor));
  near.join(static_cast<Doorway&>(*make_kind<Out>(tale.hero().x + kAhead, kDoor)));
  tale.run(1);
  tale.begin();
  tale.tap(global.arriba);
  tale.run(300);
}
void unlock(Tale& tale) {
  global.keys = 1;
  make<Key_fallow>(tale.hero().x, tale.hero().y);
  go_through<Door_lock, Door_lock_exit>(tale);
}

void go_down_a_pipe(Tale& tale) {
  put_on_pipe(tale.hero(), kAhead);
  tale.run(3);
  tale.begin();
  tale.hold(global.abajo);
  tale.run(20);
  tale.release(global.abajo);
  tale.run(200);
}

void win(Tale& tale) {
  const double x = world.room_width - 160;
  build_goal(x, kFloor);
  level()->x = x;
  level()->leveltime = global.timer = 20;
  tale.hero().x = x - 60;
  tale.run(12);  // a pole with a condition waits that long
  tale.hero().x = x + (global.apariencia == PELK ? 24 : global.apariencia == TESK ? 16 : 4);
  tale.hero().y = kFloor - 80;
  tale.begin();
  tale.run(1100);
}

void run_out_of_time(Tale& tale) {
  level()->leveltime = global.timer = 102;
  level()->alarm[Levelmanager::TIMER] = 1;
  tale.run(300);
  global.timer = 1;
  tale.run(300);
}
void die(Tale& tale) {
  die_at(tale.hero(), tale.hero().y);
  tale.run(250);
}
void sink(Tale& tale) {
  for (Instance* floor : world.all(kind<Solid>)) floor->y += kAhead;
  make<Lava_water>(0, kFloor);
  tale.run(250);
}
void be_hit(Tale& tale) {
  for (int hit = 0; hit < 3 && exists<Pelto>(); ++hit) {
    tale.hero().invincible = Hero::VULNERABLE;
    tale.hero().take_hit();
    tale.run(90);
  }
}

void take_star(Tale& tale) {
  gain_star_power(tale.hero().x, tale.hero().y);
  tale.run(900);
}
void press_coin_switch(Tale& tale) {
  tale.hero().y -= kAhead;
  place(kind<Pswitch_res>, tale.hero().x - 8, kFloor);
  tale.run(800);
}
void find_pink_coins(Tale& tale) {
  constexpr int kCoins = 5;
  for (int i = 0; i < kCoins; ++i) tale.place<Pink_coin>(tale.hero().x + 20 * i, kFloor - 100);
  global.pink_coins_total = kCoins;
  for (int i = 0; i < kCoins; ++i) {
    first<Pink_coin>()->collect();
    tale.run(50);
  }
  tale.run(100);
}
void pass_flag(Tale& tale) {
  place(kind<Checkpoint_res>, tale.hero().x + kAhead, kFloor);
  place(kind<Checkpoint_res>, tale.hero().x - 8, kFloor);
  tale.run(60);
}

// He does not touch the ground between them.
void stomp_nine(Tale& tale) {
  constexpr int kApart = 6;
  for (int i = 0; i < 9; ++i) {
    const Quelo& foe = tale.place<Quelo>(tale.hero().x - 8, kFloor - 100);
    tale.hero().y = foe.top() - Hero::kHeight - 4;
    tale.hero().vspeed = 2;
    tale.run(kApart);
  }
}

template <class Mount>
void lose_mount(Tale& tale) {
  take_seat(tale.hero(), kind<Mount>);
  tale.run(5);
  tale.hero().take_hit();
  tale.run(100);
}
void leave_over_lava(Tale& tale) {
  take_seat(tale.hero(), kind<Drovi2>);
  tale.run(5);
  for (Instance* floor : world.all(kind<Solid>)) floor->y += kAhead;
  make<Lava_water>(0, kFloor + 16);
  tale.tap(global.saltar_spin);
  tale.run(40);
}
template <class Hat>
void lose_hat(Tale& tale) {
  put_on_helmet(tale.hero(), kind<Hat>);
  tale.run(5);
  tale.hero().take_hit();
  tale.run(100);
}
void eat_and_spit(Tale& tale) {
  take_seat(tale.hero(), kind<Drovi2>);
  tale.place<Quelo>(tale.hero().x + 36, kFloor - 16);
  for (int i = 0; i < 2; ++i) {
    tale.run(10);
    tale.tap(global.lanzar_agarrar);
    tale.run(50);
  }
}

// One hits him, the next a wall before him.
void meet_spells(Tale& tale) {
  const double x = tale.hero().x, y = tale.hero().y + Hero::kHeight / 2;
  tale.place<Magic>(x + 60, y);
  tale.run(80);
  tale.wall(x + 40, kFloor - 64, 1, 4);
  tale.place<Magic>(x + kAhead, y);
  tale.run(60);
}

template <class Thing>
void take_and_throw(Tale& tale) {
  tale.place<Thing>(tale.hero().x + 20, kFloor - 16);
  tale.hold(global.lanzar_agarrar);
  tale.hold(global.derecha);
  tale.run(25);
  tale.release(global.derecha);
  tale.run(20);
  tale.release(global.lanzar_agarrar);
  tale.run(90);
}
void leap_thrice(Tale& tale) {
  tale.hold(global.derecha);
  tale.hold(global.lanzar_agarrar);
  tale.run(60);
  for (int leap = 0; leap < 3; ++leap) {
    tale.hold(global.saltar);
    tale.run(10);
    tale.release(global.saltar);
    for (int i = 0; i < 60 && tale.hero().state == Hero::AIRBORNE; ++i) tale.run(1);
  }
}

// In these styles it is told like this.
struct Telling {
  std::vector<Style> styles;
  const char *heard, *seen;
};
struct Story {
  const char* name;
  void (*tell)(Tale& tale);
  std::vector<Telling> tellings;
  Theme theme = "ground";
  bool night = false;
  Form form = SMALL;
};
const std::vector<Style> kOld = {ORVO, TESK, PELK}, kAll = {ORVO, TESK, PELK, KAVRA};
// clang-format off
const Story kStories[] = {
    {"a door", go_through<Door, Door_exit>, {
         {kOld,
          "door_open door_close",
          "door_close"},
         {{KAVRA},
          "door_open door_close",
          "pelto_turn door_close"}}},
    {"a locked door", unlock, {
         {kOld,
          "doorlock_open door_open door_close",
          "doorlock_unlock sparkles_door doorlock_anim_key doorlock_unlock_close"},
         {{KAVRA},
          "doorlock_open door_open door_close",
          "doorlock_unlock sparkles_door pelto_turn doorlock_anim_key doorlock_unlock_close"}}},
    {"a pipe", go_down_a_pipe, {
         {kOld,
          "powerdown",
          ""},
         {{KAVRA},
          "duck powerdown",
          ""}}},
    {"the goal", win, {
         {{ORVO},
          "flag_decender orvo1clear count countend course_clear",
          "pelto_small_climb points pelto_small_walk pelto_small_jump mini_flag superado_bg"},
         {{TESK},
          "course_clear count countend course_clear",
          "pelto_small_jump goalcard_flower pelto_small_walk superado_bg"},
         {{PELK},
          "pelkclear count countend course_clear",
          "smokegranth pelto_small_drop pelto_small_walk pelto_small_goal superado_bg"},
         {{KAVRA},
          "get_vine flag_decender clear get_start2 count countend course_clear",
          "pelto_small_climb_pole points flag_pelto smoke_flag pelto_small_goal_pole "
          "pelto_small_standup_pole pelto_small_walk superado_bg"}}},
    {"the castle's end", win, {
         {{ORVO, TESK},
          "granth castle_destroyed course_clear_castle course_clear",
          "points pelto_small_drop pelto_small_walk superado_bg"},
         {{PELK},
          "granth castle_destroyed pelkclear_castle course_clear",
          "points pelto_small_drop pelto_small_walk superado_bg"},
         {{KAVRA},
          "hacha castle_destroyed clear_castle clear_castle_voice course_clear",
          "points pelto_small_walk superado_bg"}}, "castle"},
    {"no time left", run_out_of_time, {
         {kOld,
          "hurryup dead gameover",
          "pelto_dead timeup game_over"},
         {{KAVRA},
          "hurryup dead gameover",
          "pelto_small_dead1 timeup pelto_small_dead2 game_over"}}},
    {"his death", die, {
         {kOld,
          "dead gameover",
          "pelto_dead game_over"},
         {{KAVRA},
          "dead gameover",
          "pelto_small_dead1 pelto_small_dead2 game_over"}}},
    {"lava", sink, {
         {kOld,
          "dead gameover",
          "pelto_dead lava_fill lava_crust lava game_over"},
         {{KAVRA},
          "dead_lava gameover",
          "splash_lava pelto_small_dead1 lava_fill lava_crust lava pelto_small_dead2 game_over"}}, "castle"},
    {"poison", sink, {
         {kOld,
          "dead gameover",
          "pelto_dead lava_purple_fill lava_purple game_over"},
         {{KAVRA},
          "dead_veneno gameover",
          "splash_posion pelto_small_dead1 pocion_down pocion pelto_small_dead2 game_over"}}, "forest", true},
    {"three hits", be_hit, {
         {kOld,
          "powerdown dead",
          "pelto_dead"},
         {{KAVRA},
          "powerdown dead",
          "pelto_small_dead1 pelto_small_dead2"}}, "ground", false, FIRE},
    {"a star", take_star, {
         {{ORVO, TESK},
          "starsong switchalert",
          ""},
         {{PELK, KAVRA},
          "starsong switchalert",
          "sparkletrail invincibility"}}},
    {"the coin switch", press_coin_switch, {
         {{ORVO},
          "switchsong warning switchalert",
          "pswitch pelto_small_walk pswitch_press"},
         {{TESK, PELK},
          "switchsong warning switchalert",
          "pswitch pelto_small_drop pswitch_press"},
         {{KAVRA},
          "standup switch switchsong standup switchalert",
          "pswitch pelto_small_jump1 ppress_anim pswitch_press"}}},
    {"all pink coins", find_pink_coins, {
         {{ORVO, TESK, KAVRA},
          "pink_coin1 pink_coin2 pink_coin3 pink_coin4 pink_coin5 key_appear key_destroy",
          "pink_coin boltspark_pinkcoin pink_coins5 pink_coin_get key boltspark key_deads"},
         {{PELK},
          "pink_coin1 pink_coin2 pink_coin3 pink_coin4 pink_coin5 key_appear key_destroy",
          "pink_coin boltspark_pinkcoin pink_coins5 pink_coin_get key boltspark2 key_deads"}}},
    {"a flag", pass_flag, {
         {{ORVO, TESK},
          "checkpoint",
          "checkpoint_vorgo checkpoint_ready checkpoint"},
         {{PELK},
          "checkpoint",
          "checkpoint_effect flag_vorgo flag_move flag_pelto"},
         {{KAVRA},
          "checkpoint",
          "checkpoint checkpoint_move checkpoint_pelto"}}},
    {"nine stomps", stomp_nine, {
         {{ORVO, TESK},
          "step_enemy step_enemy_1up",
          "quelo spinthump shell pelto_small_jump points pelto_small_drop"},
         {{PELK},
          "kick kick2 kick3 kick4 kick5 kick6 kick7 kick_1up",
          "quelo spinthump beachquelo shell pelto_small_jump points pelto_small_drop"},
         {{KAVRA},
          "minirebote_1 minirebote_2 minirebote_3 minirebote_4 minirebote_5 minirebote_6 1up_coins "
          "minirebote_7 1up_coins minirebote_7",
          "quelo effect_stomp shell pelto_small_jump2 points"}}},
    {"three leaps", leap_thrice, {
         {{ORVO},
          "smalljump",
          "pelto_small_walk pelto_small_jump pelto_small_drop"},
         {{TESK, PELK},
          "jump",
          "pelto_small_walk pelto_small_jump pelto_small_drop"},
         {{KAVRA},
          "jump triplejump_0 jump triplejump_3",
          "pelto_small_walk pelto_small_run pelto_small_runmax pelto_small_jump2 smoke_triplejump "
          "pelto_small_triple_jump3 pelto_small_triple_jump2 smoke_steps"}}},
    {"spells", meet_spells, {
         {kOld,
          "powerdown",
          "magic boltspark_magic"},
         {{KAVRA},
          "powerdown magic_destroy",
          "magic_effect magic boltspark_magic"}}, "ground", false, BIG},
    {"a thrown shell", take_and_throw<Shell>, {
         {{ORVO},
          "kick",
          "shell pelto_small_walk spinthump"},
         {{TESK, PELK},
          "kick",
          "shell pelto_small_walk pelto_small_hold spinthump pelto_small_kick"},
         {{KAVRA},
          "take2 throw1",
          "shell pelto_small_walk pelto_small_walkhold pelto_small_kick"}}},
    {"a thrown shock block", take_and_throw<Block_pow_hold>, {
         {{TESK},
          "kick pow",
          "pow pelto_small_walk pelto_small_hold spinthump pelto_small_kick pow_explode"},
         {{PELK},
          "kick pow",
          "block_pow pelto_small_walk pelto_small_hold spinthump pelto_small_kick pow_explode"},
         {{KAVRA},
          "take2 throw1 pow",
          "pow pelto_small_walk pelto_small_walkhold pelto_small_kick pow_explode effect_pow"}}},
    {"a lost shoe", lose_mount<Tobbelshoe>, {
         {{ORVO, TESK},
          "helmet_remove",
          "pelto_small_shoe tobbelshoe bota_deads"}}},
    {"a lost spiked shoe", lose_mount<Tobbelshoe2>, {
         {{ORVO, TESK},
          "helmet_remove",
          "pelto_small_shoe tobbelshoe2 bota2_deads"}}},
    {"a lost sauce boat", lose_mount<Tobbel_ossel>, {
         {kAll,
          "helmet_remove",
          "pelto_small_ossel tobbel_ossel tobbel_ossel_deads"}}},
    {"a lost anteater", lose_mount<Drovi2>, {
         {{PELK},
          "drovi_golpe",
          "drovi pelto_small_ride drovi_runaway pelto_small_jump pelto_small_drop"}}},
    {"an anteater left over lava", leave_over_lava, {
         {{PELK},
          "spin dead",
          "drovi pelto_small_ride drovi_wait pelto_small_warp lava_fill lava_crust lava drovi_runaway "
          "splash_lava pelto_dead"}}, "castle"},
    {"an anteater's meal", eat_and_spit, {
         {{PELK},
          "drovi_lick drovi_spit",
          "quelo drovi pelto_small_ride drovi_lick pelto_small_drovi_atack tongue drovi_fm shell"}}},
    {"a lost helmet", lose_hat<Helmet>, {
         {{ORVO, TESK},
          "helmet_add helmet_remove",
          "helmet_small"},
         {{PELK},
          "helmet_add helmet_remove",
          "helmet"}}},
    {"a lost spiny helmet", lose_hat<Helmet_spiny>, {
         {{ORVO, TESK},
          "helmet_spiny_add helmet_remove",
          "sparkles_helmet helmet_spiny_small"},
         {{PELK},
          "helmet_spiny_add helmet_remove",
          "sparkles_helmet helmet_spiny"}}},
};
// clang-format on

class Stories : public testing::TestWithParam<Style> {};

TEST_P(Stories, AreToldInOrder) {
  for (const Story& story : kStories)
    for (const Telling& telling : story.tellings) {
      if (std::ranges::count(telling.styles, GetParam()) == 0) continue;
      global.apariencia = GetParam();
      Tale tale(GetParam(), story.theme, story.night);
      global.powerup = story.form;
      tale.play(200);
      tale.begin();
      story.tell(tale);
      for (const Instance* thing : world.all(kind<Instance>))
        EXPECT_GT(thing->y, kHighest) << thing->kind_name() << " flies off for ever";
      EXPECT_EQ(tale.heard, telling.heard) << "is heard of " << story.name;
      EXPECT_EQ(tale.seen, telling.seen) << "is seen of " << story.name;
    }
}

// --- In the dark -----------------------------------------------------------------------------

void freeze(Tale& tale) {
  freeze_hero(tale.hero());
  tale.run(60);
}

// How much of the dark lies there, up to 255.
std::uint32_t darkness_at(Lighting& lighting, double x, double y) {
  Canvas spot(1, 1);
  spot.clear();
  spot.xcorner = std::round(x);
  spot.ycorner = std::round(y);
  lighting.draw(spot);
  return spot.pixels()[0] >> 24;
}

// Whoever takes his place has his light: one never looks for him in the dark.
TEST_P(Stories, KeepHimInTheLight) {
  constexpr int kEvery = 2;
  constexpr std::uint32_t kDim = 20;  // other lights reach him, too
  struct {
    const char* name;
    void (*tell)(Tale& tale);
  } cases[] = {{"a door", go_through<Door, Door_exit>},
               {"a pipe", go_down_a_pipe},
               {"the goal", win},
               {"his death", die},
               {"ice", freeze}};
  for (const auto& [name, tell] : cases) {
    Tale tale(GetParam(), "ghost", true);
    global.powerup = FIRE;
    tale.play(200);
    tale.most = 400;
    int pictures = 0;
    std::set<std::string> dark;
    tale.each_picture = [&](Sprite sprite, double x, double y, const Look& look) {
      auto* lighting = first<Lighting>();
      const Instance* in_pipe = world.first(kind<Player_warp>);  // half hidden, so not told of
      const std::string word = in_pipe != nullptr ? "in the pipe" : word_of(sprite.name());
      const bool his = in_pipe != nullptr || (word.starts_with("pelto_") && look.alpha > 0);
      if (!his || lighting == nullptr || ++pictures % kEvery != 0) return;
      if (in_pipe != nullptr) {
        x = in_pipe->x;
        y = in_pipe->y + Hero::kHeight / 2;
      } else {
        x += (sprite.width() / 2.0 - sprite.xorigin()) * look.xscale;
        y += sprite.height() / 2.0 - sprite.yorigin();
      }
      if (darkness_at(*lighting, x, y) > kDim) dark.insert(word);
    };
    tell(tale);
    EXPECT_GT(pictures, kEvery) << name;
    EXPECT_THAT(dark, testing::IsEmpty()) << "in " << name;
  }
}

// --- A companion's life ----------------------------------------------------------------------

void hop_on(Tale& tale) {
  if (global.drovi != NO_RIDE) return;
  Instance* waits = nullptr;
  for (KindId loose : families<Drovi_abandon, Drovi_runaway, Getshoe>)
    if (waits == nullptr) waits = world.first(loose);
  ASSERT_NE(waits, nullptr);
  tale.hero().x = waits->x;
  tale.hero().y = kFloor - kAhead - 10;
  tale.hero().vspeed = 1;
  tale.run(50);
  ASSERT_NE(global.drovi, NO_RIDE) << "he is not on " << waits->kind_name();
}

// Won, ridden, taken along through a door and a pipe, left and lost.
void share_a_life(Tale& tale, KindId egg) {
  place(egg, tale.hero().x + kAhead, kFloor);
  tale.run(5);
  if (global.apariencia != PELK) first<Enemyparent>()->stomped(tale.hero());
  tale.run(130);
  hop_on(tale);
  go_through<Door, Door_exit>(tale);
  go_down_a_pipe(tale);
  tale.tap(global.saltar_spin);
  tale.run(30);
  hop_on(tale);
  tale.hero().take_hit();
  tale.run(100);
}

// Green and red ones, shoes and spiked ones: from the egg to the end no picture is of the other.
TEST_P(Stories, KeepACompanionsColour) {
  constexpr std::string_view kHis[] = {"egg", "hatch", "drovi", "tobbelshoe", "bota", "dulm_shoe"};
  if (GetParam() == KAVRA) return;  // there it stays in its egg
  std::set<std::string> seen[2];
  for (KindId egg : {kind<Egg_res>, kind<Egg_red_res>}) {
    Tale tale(GetParam());
    tale.play(200);
    tale.each_picture = [&](Sprite sprite, double, double, const Look&) {
      const std::string word = word_of(sprite.name());
      if (word != "egg_bits" &&
          std::ranges::any_of(kHis, [&word](auto his) { return word.starts_with(his); }))
        seen[egg == kind<Egg_red_res>].insert(word);
    };
    share_a_life(tale, egg);
  }
  EXPECT_EQ(seen[0].size(), seen[1].size()) << testing::PrintToString(seen);
  std::set<std::string> both;
  std::ranges::set_intersection(seen[0], seen[1], std::inserter(both, both.end()));
  EXPECT_THAT(both, testing::IsEmpty());
}

INSTANTIATE_TEST_SUITE_P(Styles, Stories, testing::Values(ORVO, TESK, PELK, KAVRA));

}  // namespace
