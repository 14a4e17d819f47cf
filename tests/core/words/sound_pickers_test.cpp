#include "core/words/sound_pickers.h"

#include <gtest/gtest.h>

#include <set>
#include <string>

#include "core/words/global.h"

namespace {

struct SoundPickers : testing::Test {
  void TearDown() override { global = Global(); }

  static std::string music(Style style, bool night, Theme theme) {
    global.apariencia = style;
    global.modo_noche = night;
    return level_music(theme).name();
  }
  static std::string effect(Style style, int form, Sound (*picker)()) {
    global.apariencia = style;
    global.powerup = form;
    return picker() ? picker().name() : "";
  }
};

TEST_F(SoundPickers, StylesShareTunesWhereAThemeHasNone) {
  for (auto [style, tunes] : {std::pair{ORVO, 20}, {TESK, 17}, {PELK, 20}, {KAVRA, 22}}) {
    std::set<std::string> found;
    for (bool night : {false, true})
      for (int i = 0; i < std::ssize(Theme::kNames); ++i)
        found.insert(music(style, night, Theme::numbered(i)));
    EXPECT_EQ(std::ssize(found), tunes) << style;
  }
  EXPECT_EQ(music(KAVRA, false, "fall"), "bgm_KAVRA_fall");
  EXPECT_EQ(music(KAVRA, true, "fall"), music(KAVRA, true, "ground"));
  EXPECT_EQ(music(TESK, false, "beach"), "bgm_TESK_beach");
  EXPECT_EQ(music(TESK, true, "beach"), music(TESK, true, "ground"));
  EXPECT_EQ(music(TESK, true, "desert"), music(TESK, true, "ground"));
  EXPECT_EQ(music(PELK, false, "beach"), music(PELK, false, "ground"));
}

TEST_F(SoundPickers, TheCostumesTuneFollowsTheTheme) {
  auto tune = [](Theme theme) {
    global.bg_level = theme;
    return std::string(music_kest().name());
  };
  EXPECT_EQ(tune("ghost"), "snd_ORVO_kestblade_underground");
  EXPECT_EQ(tune("airship"), "snd_ORVO_kestblade_castle");
  EXPECT_EQ(tune("beach"), "snd_ORVO_kestblade");
}

TEST_F(SoundPickers, TheHerosFormChangesSomeEffects) {
  EXPECT_EQ(effect(ORVO, BIG, sound_jump), effect(ORVO, FIRE, sound_jump));
  EXPECT_EQ(effect(ORVO, CAPE, sound_jump), effect(ORVO, SMALL, sound_jump));
  std::set<std::string> jumps;
  for (int form : {SMALL, BIG, SUPERBALL, GIANT, HEN, COSTUME})
    jumps.insert(effect(ORVO, form, sound_jump));
  EXPECT_EQ(jumps.size(), 6u);
  EXPECT_EQ(effect(TESK, GIANT, sound_jump), effect(TESK, SMALL, sound_jump));
  EXPECT_NE(effect(TESK, FROG, sound_powerdown), effect(TESK, SMALL, sound_powerdown));
  EXPECT_EQ(effect(TESK, FROG, sound_pipes), effect(ORVO, SMALL, sound_powerdown));
  EXPECT_NE(effect(ORVO, SUPERBALL, sound_fireball), effect(ORVO, FIRE, sound_fireball));
  EXPECT_NE(effect(ORVO, COSTUME, sound_dead), effect(ORVO, SMALL, sound_dead));
  EXPECT_EQ(effect(TESK, SMALL, sound_swim), effect(ORVO, SMALL, sound_stomp));
  EXPECT_EQ(effect(TESK, SMALL, sound_spinjump), "");
  EXPECT_EQ(effect(KAVRA, SMALL, sound_dead), KAVRA_sound_dead(DIED).name());
}

}  // namespace
