/*
 * Throws him from, or lifts him on, the things a builder can place, and measures how his body
 * moves. drop_on sets a thing on a given floor with him above its middle. highest then drives the
 * jump key and returns his greatest height, which is held against a table in four styles. lifts
 * hangs a ceiling over the same arrangement and expects his head not to sink deeper than a knock
 * allows. The last test hangs a ceiling into ready situations, where his own moves carry him up.
 */
#include <gmock/gmock.h>

#include <cmath>
#include <set>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "editor/placeable.h"
#include "tests/whole/encounters.h"
#include "tests/whole/situations.h"

// What lifts him and throws him up: how high, and never into a ceiling.

namespace {

// He falls onto its middle. Returns its top.
double drop_on(Stage& stage, KindId placed, double floor, double above, int extras = 0,
               int way = 0) {
  // Ids above this one belong to what is made from here on, so it has to be read before the thing
  // is placed.
  const std::uint64_t newest = world.all(kind<Instance>, true).back()->id();
  auto& made = static_cast<Parent_resource&>(*world.make(placed, 400, floor - kCell));
  // bottom() is the last pixel inside, hence the 1: with the floor at 288 and a bottom of 291 it
  // goes up by 4 and ends at 287, right on the floor.
  made.y -= made.bottom() + 1 - floor;
  made.wings = extras & WITH_WINGS;
  if (way > 0) made.direct_t = way;
  made.build_for_play();
  remove(made);
  // These stand if nothing new with a picture rises above the floor, as with plain ground.
  // Otherwise the highest new thing decides both values, since one placed thing may build several.
  double top = floor, middle = 400 + kCell / 2;
  for (const Instance* thing : world.all(kind<Instance>, true))
    if (thing->id() > newest && thing->sprite.get() && thing->top() < top) {
      top = thing->top();
      middle = thing->box().xcentre();
    }
  stage.hero().x = middle;
  stage.hero().y = top - Hero::kHeight - above;
  return top;
}

// --- How high --------------------------------------------------------------------------------

// His feet over its top, when he keeps his hands off, holds the jump key from the fall on, or jumps
// again and again.
enum Keys { NONE, HELD, AGAIN };
// He falls for 8 frames before any key is touched, then up to 170 frames are measured. AGAIN
// presses at frame 0, 30, 60 and so on and lets go at 27, 57 and so on, so each press is a fresh
// one.
double highest(Style style, KindId placed, Keys keys) {
  constexpr int kFalls = 8, kFrames = 170, kPress = 30, kPause = 3;
  constexpr double kAbove = 44;
  Stage stage(style);
  stage.play(400).start_flicker();
  const double top = drop_on(stage, placed, Stage::kFloor, kAbove);
  stage.run(kFalls);
  double best = 0;
  bool came = false;
  for (int i = 0; i < kFrames && exists<Pelto>(); ++i) {
    if (keys == HELD || (keys == AGAIN && i % kPress == 0)) stage.hold(global.saltar);
    if (keys == AGAIN && i % kPress == kPress - kPause) stage.release(global.saltar);
    stage.run(1);
    // He may have died in the frame just run, and stage.hero() is asked for right below.
    if (!exists<Pelto>()) break;
    const double height = top - stage.hero().bottom() - 1;
    // He starts 44 px up, which would count as a height. Measuring therefore begins only once he
    // no longer falls, that is, has landed or been thrown.
    came |= stage.hero().vspeed <= 0;
    if (came) best = std::max(best, height);
  }
  return best;
}

struct Row {
  const char* thing;
  double none, held, again;  // px; kAnything: his own jump is in it
};
constexpr double kAnything = -1;
// Ground shows how to read a row: 0 with hands off, 0 with the key held since the fall, as that
// starts no new jump, and 73 for his own jump.
const Row kRows[] = {{"Ground", 0, 0, 73},
                     {"Torbellino_res", 79, 79, 133},
                     {"Claw_res", 0, 0, 56},
                     {"Clown_res", 0, 0, 62},
                     {"Dulm_res", 24, 81, kAnything},
                     {"Spring_res", 33, 121, kAnything},
                     {"Bumper_res", 38, 119, kAnything},
                     {"Noteblock_res", 42, 123, kAnything},
                     {"Musicblock_res", 42, 123, kAnything},
                     {"Bouncycloud_res", 53, 142, kAnything}};

TEST(Throws, ReachTheirHeights) {
  // Px to either side: a spring that should throw him 33 may reach 30 to 36, in each of the four
  // styles.
  constexpr double kNearly = 3;
  for (const Row& row : kRows)
    for (Style style : {ORVO, TESK, PELK, KAVRA}) {
      // The result is dereferenced at once, so each name in kRows must be that of a placeable
      // kind.
      const KindId placed =
          *std::ranges::find(placeable_kinds(), std::string(row.thing), kind_name);
      const auto [thing, none, held, again] = row;
      EXPECT_NEAR(highest(style, placed, NONE), none, kNearly) << thing << " in style " << style;
      EXPECT_NEAR(highest(style, placed, HELD), held, kNearly)
          << thing << " in style " << style << ", with the jump key held";
      if (again == kAnything) continue;
      EXPECT_NEAR(highest(style, placed, AGAIN), again, kNearly)
          << "a jump off " << thing << " in style " << style;
    }
}

// --- Under a ceiling -------------------------------------------------------------------------

constexpr double kOver = 24, kDeep = 4;  // px over his head; a knock takes him so far in

// How deep his head gets into it.
double depth_in(const Instance& ceiling) {
  // Negative while there is still a gap: a ceiling whose bottom is 95 and a head at 100 give -4.
  // Without a hero it is 0, which stays within kDeep.
  const auto* hero = first<Hero>();
  return hero == nullptr ? 0 : ceiling.bottom() + 1 - hero->top();
}

// Whether it lifts him at all.
bool lifts(Style style, KindId placed, int extras, int way) {
  constexpr int kFrames = 180, kSettled = 40;
  constexpr double kHigh = 96, kAbove = 4;
  Stage stage(style);
  global.powerup = BIG;
  stage.play(400).start_flicker();
  const double top = drop_on(stage, placed, Stage::kFloor - kHigh, kAbove, extras, way);
  // One cell high, with its underside 24 px over the head of someone standing on the thing. He
  // starts 4 px higher than that, so 20 px are left at first.
  const auto& ceiling = stage.wall(240, std::floor(top) - Hero::kHeight - kOver - kCell, 20, 1);
  stage.hold(global.arriba);
  double deepest = -kOver, before = 0;
  for (int i = 0; i < kFrames && exists<Pelto>(); ++i) {
    if (i == kSettled) before = stage.hero().y;
    stage.run(1);
    deepest = std::max(deepest, depth_in(ceiling));
    // His y from before frame 40 is compared after frame 41. If he has not risen in those two
    // frames the thing does not lift him, and it is left without judging the depth.
    if (i == kSettled + 1 && exists<Pelto>() && at_least(stage.hero().y, before)) return false;
  }
  EXPECT_LE(deepest, kDeep) << kind_name(placed) << (extras ? " on wings" : "") << ", way " << way
                            << ", in style " << style << " presses him into the ceiling";
  return true;
}

TEST(Ceilings, StopWhateverLiftsHim) {
  const std::set<std::string> kLifts = {"Platform_res", "Platform_blue_res"};  // with ways to go
  int found = 0;
  for (KindId placed : placeable_kinds()) {
    if (is_family(placed, kind<Parent_sounds>)) continue;
    for (int extras : {0, int(WITH_WINGS)})
      for (int way = 0; way <= (kLifts.contains(kind_name(placed)) ? 4 : 0); ++way) {
        // Wings are tried only where the editor offers them for that kind.
        if (extras != 0 && !(placeable(placed)->buttons & extras)) continue;
        // One style picks out what lifts; the others run only for those. Their return value is not
        // needed, because lifts itself holds the expectation.
        if (!lifts(PELK, placed, extras, way)) continue;
        ++found;
        for (Style style : {ORVO, TESK, KAVRA}) lifts(style, placed, extras, way);
      }
  }
  // Keeps the test from passing with nothing tried, should lifts come to answer false for
  // everything.
  EXPECT_GT(found, 10);
}

TEST(Ceilings, StopWhateverHeDoes) {
  for (const Situation& situation : all_situations())
    for (const char* keys : {"ub", "jb", "s"}) {
      Situated stage(situation);
      // Starts 160 px left of his cell and hangs 12 px over his head, half the gap used above, so
      // that even a small hop reaches it.
      const auto& ceiling = stage.wall(std::floor(stage.hero().x / kCell) * kCell - 160,
                                       std::floor(stage.hero().top()) - kOver / 2 - kCell, 20, 1);
      hold_only(stage, keys);
      double deepest = -kOver;
      for (int i = 0; i < 60; ++i) {
        stage.run(1);
        deepest = std::max(deepest, depth_in(ceiling));
      }
      EXPECT_LE(deepest, kDeep) << situation.name << ", keys " << keys;
    }
}

}  // namespace
