#include "core/parents/score.h"

#include <gtest/gtest.h>

#include <set>

#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/pyrrot.h"
#include "engine/sound/heard.h"
#include "hero/shots/fireball.h"
#include "tests/stage.h"

namespace {

using Scale = void (*)(int& chain, const Instance& victim);
constexpr std::pair<const char*, Scale> kScales[] = {
    {"musicalscale", musicalscale},
    {"musicalscale_TESK", musicalscale_TESK},
    {"musicalscale_kick", musicalscale_kick},
    {"musicalscale_shell", musicalscale_shell},
    {"KAVRA_musicalscale_rebote", KAVRA_musicalscale_rebote},
    {"KAVRA_musicalscale_minirebote", KAVRA_musicalscale_minirebote},
    {"KAVRA_spinstomp", KAVRA_spinstomp}};

std::set<std::string> sounds_of(Scale scale, int chain, const Instance& victim) {
  reset_sounds();
  scale(chain, victim);
  std::set<std::string> names;
  for (const Heard& one : heard_now()) names.insert(one.sound.name());
  return names;
}

TEST(KillsInARow, SoundLikeALifeFromTheEighthOn) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    const Instance* victims[] = {&stage.place<Pibbet>(200, 200), &stage.place<Pyrrot>(300, 200)};
    for (const auto& [name, scale] : kScales)
      for (const Instance* victim : victims) {
        std::set<std::string> eighth = sounds_of(scale, Score::kExtraLife, *victim);
        eighth.erase("snd_KAVRA_1up_coins");  // Kavra counts each life aloud, wherever it is from
        for (const std::string& sound : sounds_of(scale, Score::kExtraLife - 1, *victim))
          eighth.erase(sound);
        EXPECT_FALSE(eighth.empty()) << name << " in style " << style;
      }
  }
}

TEST(Points, StandOverTheMiddleOfWhoeverIsShot) {
  constexpr double kHalf = 8;  // of the number
  Stage stage(PELK);
  stage.play(100);
  const double middle = stage.place<Pibbet>(200, Stage::kFloor - 16).x;
  stage.place<Fireball>(middle, Stage::kFloor - 16);
  stage.run(1);
  ASSERT_TRUE(exists<Score>());
  EXPECT_NEAR(first<Score>()->x + kHalf, middle, 1);
}

}  // namespace
