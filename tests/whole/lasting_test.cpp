#include <gtest/gtest.h>

#include "enemies/walkers/pyrrot.h"
#include "hazards/soplete.h"
#include "tests/whole/encounters.h"

// What burns or blows for seconds is heard as long: who only hears it knows when it is over.

namespace {

struct Act {
  const char* name;
  KindId placed;
  std::vector<Style> styles;
  Sound sound;
  bool (*goes_on)();
};
const Act kActs[] = {{"a gas ring burns",
                      kind<Soplete_res>,
                      {ORVO, TESK, PELK, KAVRA},
                      snd<"snd_soplete">,
                      [] { return first<Soplete>()->burns(); }},
                     {"a cooker is about to burst",
                      kind<Pyrrot_ready_res>,
                      {KAVRA},
                      snd<"snd_KAVRA_pyrrot_charge">,
                      exists<Pyrrot_ready>}};

TEST(LongActs, AreHeardToTheirEnd) {
  constexpr int kFrames = 400;
  constexpr double kMost = 0.15;  // of it may be silent, or sound on
  for (const Act& act : kActs)
    for (Style style : act.styles) {
      Stage stage(style);
      stage.play(60);
      place(act.placed, 200, Stage::kFloor);
      int lasts = 0, differs = 0;
      for (int i = 0; i < kFrames; ++i) {
        stage.run(1);
        lasts += act.goes_on();
        differs += act.goes_on() != act.sound.playing();
      }
      EXPECT_GT(lasts, 60) << act.name;
      EXPECT_LT(differs, kMost * lasts)
          << "frames, of " << lasts << ", in which " << act.name << " in style " << style
          << " and is not heard, or the other way round";
    }
}

}  // namespace
