#include <gtest/gtest.h>

#include <functional>

#include "core/level/levelmanager.h"
#include "core/words/sound_pickers.h"
#include "editor/placeholders/placed_tunes.h"
#include "engine/world/chance.h"
#include "hero/invincibility.h"
#include "items/pickups/flower.h"
#include "items/pickups/suit.h"
#include "tests/stage.h"

namespace {

constexpr Sound kLevel = snd<"bgm_ground">, kConsole = snd<"snd_q48">;
constexpr Sound kBoss = snd<"snd_ORVO_boss">, kBonus = snd<"snd_ORVO_bonus">;
constexpr Sound kCostumed = snd<"snd_ORVO_kestblade">, kJuggler = snd<"snd_music_superflower">;
constexpr Sound kCostumedBoss = snd<"snd_ORVO_boss_kest">,
                kCostumedBonus = snd<"snd_ORVO_bonus_kest">;

// What begins and ends in a level, in any order: what plays is always what those still in force ask
// for, and nothing else.
struct Tunes : testing::Test {
  static constexpr int kSettles = 4;

  Stage stage{ORVO};
  Levelmanager& manager = *level();
  Ref<Placed_tune> boss, bonus;
  bool console = false;

  void SetUp() override {
    manager.levelmusic = manager.levelmusic_original = kLevel;
    stage.play();
  }

  template <class Name>
  Ref<Placed_tune> reach() {
    remove_all<Efecto_musica>();
    auto& trigger = static_cast<Placed_tune&>(
        stage.place<Row<Name, Placed_tune>>(stage.hero().x, stage.hero().y + 16));
    return Ref<Placed_tune>(trigger);
  }
  void leave(const Ref<Placed_tune>& trigger) {
    if (trigger) remove(*trigger);
  }
  template <class Item>
  void take() {
    stage.place<Item>(stage.hero().x, stage.hero().y + 8);
    stage.run(60);  // he changes
  }
  void be_hit() {
    if (global.powerup == SMALL || exists<Invincibility>()) return;
    stage.hero().invincible = Hero::VULNERABLE;
    stage.hero().take_hit();
    stage.run(60);
  }

  Sound in_force() const {
    const bool costumed = global.powerup == COSTUME;
    if (manager.switchon) return sound_switchsong();
    if (exists<Invincibility>()) return sound_starsong();
    if (boss) return costumed ? kCostumedBoss : kBoss;
    if (bonus) return costumed ? kCostumedBonus : kBonus;
    if (console) return kConsole;
    return costumed ? kCostumed : global.powerup == SUPERBALL ? kJuggler : kLevel;
  }
};

TEST_F(Tunes, PlayAsLongAsWhoeverAskedForThemIsInForce) {
  struct {
    const char* what;
    std::function<void()> happens;
  } const events[] = {
      {"boss",
       [&] {
         if (!boss) boss = reach<Boss_or>(), bonus = {};
       }},
      {"bonus",
       [&] {
         if (!bonus) bonus = reach<Bonus_or>(), boss = {};
       }},
      {"boss left behind", [&] { leave(boss); }},
      {"bonus left behind", [&] { leave(bonus); }},
      {"console",
       [&] {
         if (!console) reach<Q48_or>(), console = true;
       }},
      {"flower", [&] { take<Superflower>(); }},
      {"costume", [&] { take<Kest>(); }},
      {"hit", [&] { be_hit(); }},
      {"hit again", [&] { be_hit(); }},
      {"star", [&] { gain_star_power(0, 0); }},
      {"star ends",
       [&] {
         if (auto* star = first<Invincibility>()) star->alarm[0] = 1;
       }},
      {"switch",
       [&] {
         manager.alarm[Levelmanager::COIN_SWITCH] = 600;
         manager.pswitch_on();
       }},
      {"switch ends", [&] { manager.alarm[Levelmanager::COIN_SWITCH] = 1; }},
      {"little time",
       [&] {
         global.timer = 50;
         manager.replay_hurry_up();
       }},
      {"a new attempt",
       [&] {
         console = false;
         remove_all<Parent_sound_o>();
         Levelmanager::forget_placed_tunes();
       }},
  };
  constexpr int kEvents = 2000;
  std::string story;
  for (int i = 0; i < kEvents; ++i) {
    const auto& event = events[chance.whole(0, static_cast<int>(std::size(events)) - 1)];
    story = (story + ", " + event.what).substr(story.size() > 200 ? story.size() - 200 : 0);
    event.happens();
    stage.run(chance.whole(0, 3) == 0 ? 1 : kSettles);
    if (chance.whole(0, 2) == 0) continue;  // the next comes at once
    stage.run(kSettles);
    stage.run_until([] { return !sound_hurryup().playing(); });
    stage.run(2);
    for (Sound song : {kLevel, kConsole, kBoss, kBonus, kCostumed, kJuggler, kCostumedBoss,
                       kCostumedBonus, sound_starsong(), sound_switchsong()})
      ASSERT_EQ(song.heard(), song == in_force()) << song.name() << " after" << story;
  }
}

}  // namespace
