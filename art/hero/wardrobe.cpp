#include <cstring>
#include <vector>

#include "art/hero/actions.h"
#include "art/hero/outfits.h"

// Who wears what, and what he does in it: every picture of the heroes by its name.
namespace art {
namespace {

struct Hero {
  const char* word;
  const Character& character;
};
constexpr Hero kHeroes[] = {
    {"pelto", kPelto}, {"brask", kBrask}, {"quib", kQuib}, {"lirra", kLirra}};

using Actions = std::vector<const Action*>;

// The usual actions, some of them in a form's own way.
Actions but(Actions usual, const Actions& own, const Actions& never = {}) {
  for (const Action* left_out : never) std::erase(usual, left_out);
  for (const Action* action : own) {
    std::erase_if(usual, [&](const Action* a) { return std::strcmp(a->word, action->word) == 0; });
    usual.push_back(action);
  }
  return usual;
}

// A form: its word in the names, its size, its clothes, and what is done in them.
struct Suit {
  const char* word;
  const Build& build;
  const Outfit& outfit;
  Actions actions;
};

constexpr int kBowBelow = 6;  // px under his feet, when he aims down
constexpr int kGiantWidth = 64, kGiantHeight = 56, kTallHeight = 40;

Frame frame_of(const Build& build, int frames) {
  int width = &build == &kGiant ? kGiantWidth : kHeroWidth;
  int height = &build == &kGiant ? kGiantHeight : &build == &kLanky ? kTallHeight : kHeroHeight;
  return {.width = width,
          .height = height,
          .xorigin = width / 2,
          .yorigin = height - kHeroHeight,
          .frames = frames};
}

Entry picture(Style style, const std::string& name, const Character& character, const Build& build,
              const Outfit& outfit, const Action& action) {
  Frame frame = frame_of(build, action.frames);
  if (&outfit == &kKnightBow) frame.height += kBowBelow;
  return {name, frame,
          [=](Style hand, int i) {
            return wanderer(character, build, action.poses[static_cast<std::size_t>(i)], outfit,
                            hand)
                .move(frame.xorigin - kHeroMiddle, frame.yorigin);
          },
          style};
}

Entries all(Style style, const std::string& before, const std::vector<Suit>& suits) {
  Entries made;
  for (const auto& [hero, character] : kHeroes)
    for (const auto& [word, build, outfit, actions] : suits) {
      bool borrows = &outfit == &kSwimsuit || &outfit == &kSmith;  // Brask, from Pelto
      if (borrows && &character == &kBrask) continue;
      for (const Action* action : actions)
        made.push_back(picture(style, before + hero + "_" + word + action->word, character, build,
                               outfit, *action));
    }
  return made;
}

const Outfit kPlain{};

Entries orvo() {
  const Actions usual = {&kIdle,        &kWalk, &kJump,       &kDrop,   &kSkid,   &kSlide,
                         &kClimbBeside, &kDuck, &kLongStroke, &kPaddle, &kInShoe, &kInShell};
  return all(ORVO, "spr_ORVO_",
             {{"", kSmall, kPlain, {&kDead}},
              {"small_", kSmall, kPlain, usual},
              {"big_", kBig, kPlain, usual},
              {"fire_", kBig, kFlames, but(usual, {&kThrow, &kInShellThrow})},
              {"superball_", kBig, kJuggler, but(usual, {&kThrow, &kInShellThrow})},
              {"mega_", kGiant, kPlain, but(usual, {&kGiantDuck, &kGiantInShoe, &kGiantInShell})},
              {"hen_", kLanky, kHenDress, but(usual, {&kFlapJump, &kFlapDrop, &kHenDuck})}});
}

Entries tesk() {
  const Actions usual = {&kIdle,   &kWalk,   &kRun,    &kJump,    &kDrop,       &kRunJump,
                         &kSkid,   &kSlide,  &kClimb,  &kDuck,    &kKick,       &kHold,
                         &kStroke, &kPaddle, &kInShoe, &kInShell, &kInShellJump};
  return all(TESK, "spr_TESK_",
             {{"", kSmall, kPlain, {&kDead}},
              {"small_", kSmall, kPlain, usual},
              {"big_", kBig, kPlain, but(usual, {&kSomersault})},
              {"fire_", kBig, kFlames, but(usual, {&kSomersault, &kThrow, &kInShellThrow})},
              {"leaf_", kBig, kFanDress,
               but(usual, {&kSomersault, &kWagDuck, &kWagJump, &kWagRunJump, &kWagJumpHold,
                           &kWagInShoe, &kWagInShell, &kTailSpin})},
              {"frog_", kBig, kSwimsuit,
               but(usual,
                   {&kSquat, &kHop, &kHopHold, &kFrogKick, &kFrogUp, &kFrogDown, &kFrogTread,
                    &kFrogHold, &kFrogTreadHold},
                   {&kSkid, &kSlide, &kRunJump})},
              {"hammer_", kBig, kSmith, but(usual, {&kSomersault, &kThrow, &kInShellThrow})}});
}

Entries pelk() {
  const Actions usual = {
      &kIdle,     &kWalk,         &kRun,     &kJump,        &kDrop,       &kRunJump, &kSkid,
      &kSlide,    &kClimbAndRest, &kDuck,    &kUp,          &kWarp,       &kKick,    &kGoal,
      &kHold,     &kDuckHold,     &kUpHold,  &kStroke,      &kPaddle,     &kRide,    &kLick,
      &kRideDuck, &kRideGoal,     &kInShell, &kInShellJump, &kInShellGoal};
  return all(PELK, "spr_",
             {{"", kSmall, kPlain, {&kDead}},
              {"", kBig, kFlyingCape, {&kGlide, &kSoar, &kDive, &kPullUp}},
              {"small_", kSmall, kPlain, usual},
              {"big_", kBig, kPlain, usual},
              {"fire_", kBig, kFlames, but(usual, {&kThrow, &kInShellThrow})}});
}

// One costume for all four heroes.
Entries kest() {
  Entries made;
  auto add = [&](const Outfit& outfit, const Actions& actions) {
    for (const Action* action : actions)
      made.push_back(picture(ORVO, std::string("spr_ORVO_kest_") + action->word, kKest, kSmall,
                             outfit, *action));
  };
  add(kKnight, {&kClimbBeside, &kKestHold, &kStroke, &kPaddle, &kInShoe, &kInShell, &kKestHoldSwim,
                &kKestHoldJump, &kKestTransform, &kVictory, &kVictoryHelmet, &kVictorySpiny});
  add(kKnightSword, {&kIdle, &kWalk, &kJump, &kDrop, &kSkid, &kSlide, &kKick});
  add(kKnightShield, {&kShield});
  add(kKnightBow, {&kAim});
  for (int aim = 1; aim <= 3; ++aim)
    for (const Action* action : {&kAimWalk, &kAimStroke, &kAimJump}) {
      Action aimed = *action;
      for (Pose& pose : aimed.poses) pose.prop = kAim.poses[static_cast<std::size_t>(aim - 1)].prop;
      made.push_back(picture(ORVO,
                             std::string("spr_ORVO_kest_") + action->word + std::to_string(aim),
                             kKest, kSmall, kKnightBow, aimed));
    }
  return made;
}

const Pictures pictures = {orvo(), tesk(), pelk(), kest()};

}  // namespace
}  // namespace art
