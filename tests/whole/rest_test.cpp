#include <gmock/gmock.h>

#include "mounts/ridden/clown.h"
#include "tests/whole/situations.h"

// Whatever he does ends with the keys: he comes to rest, soon enough to stop before an edge.

namespace {

TEST(HandsOff, HeComesToRest) {
  constexpr int kHeld = 40, kStill = 4;
  for (const Situation& situation : all_situations())
    for (const char* keys : {"lb", "u", "d"}) {
      Situated stage(situation);
      const Hero& hero = stage.hero();
      hold_only(stage, keys);
      stage.run(kHeld);
      hold_only(stage, "");
      stage.run(situation.rests);
      const double x = hero.x, y = hero.y;
      stage.run(kStill);
      const bool bobs = exists<Clown>();
      EXPECT_TRUE(same(hero.x, x) && (bobs || same(hero.y, y)))
          << situation.name << ": he goes on after " << keys << ", from " << x << ", " << y
          << " to " << hero.x << ", " << hero.y;
    }
}

}  // namespace
