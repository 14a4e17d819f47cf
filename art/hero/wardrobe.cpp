#include <vector>

#include "art/hero/actions.h"

// Who wears what, and what he does in it: every picture of the heroes by its name.
namespace art {
namespace {

struct Hero {
  const char* word;
  const Character& character;
};
const Hero kHeroes[] = {{"pelto", kPelto}, {"brask", kBrask}, {"quib", kQuib}, {"lirra", kLirra}};

// A form.
struct Suit {
  const char* word;
  const Build& build;
  Outfit outfit{};
};

using Actions = std::vector<const Action*>;

struct Wardrobe {
  Style style;
  const char* before;
  std::vector<Suit> suits;
  Actions actions;  // in every suit
};

Entry picture(const Wardrobe& wardrobe, const std::string& name, const Character& character,
              const Suit& suit, const Action& action) {
  return {wardrobe.before + name,
          {.width = kHeroWidth,
           .height = kHeroHeight,
           .xorigin = kHeroWidth / 2,
           .frames = static_cast<int>(action.frames.size())},
          [=, frames = action.frames](Style, int frame) {
            return wanderer(character, suit.build, frames[static_cast<std::size_t>(frame)],
                            suit.outfit);
          },
          wardrobe.style};
}

Entries all(const Wardrobe& wardrobe) {
  Entries made;
  for (const auto& [hero, character] : kHeroes) {
    for (const Suit& suit : wardrobe.suits)
      for (const Action* action : wardrobe.actions)
        made.push_back(picture(wardrobe, std::string(hero) + "_" + suit.word + "_" + action->word,
                               character, suit, *action));
    made.push_back(
        picture(wardrobe, std::string(hero) + "_dead", character, wardrobe.suits.front(), kDead));
  }
  return made;
}

const Pictures pictures = {
    all({ORVO,
         "spr_ORVO_",
         {{"small", kSmall}, {"big", kBig}},
         {&kIdle, &kWalk, &kJump, &kDrop, &kSkid, &kClimbBeside, &kDuck, &kLongStroke, &kPaddle,
          &kInShoe, &kInShell}}),
    all({TESK,
         "spr_TESK_",
         {{"small", kSmall}, {"big", kBig}},
         {&kIdle, &kWalk, &kJump, &kDrop, &kRun, &kRunJump, &kSkid, &kClimb, &kDuck, &kKick, &kHold,
          &kStroke, &kPaddle, &kInShoe, &kInShell, &kInShellJump}}),
    all({PELK,
         "spr_",
         {{"small", kSmall}, {"big", kBig}},
         {&kIdle,     &kWalk,    &kJump,        &kDrop,       &kRun,  &kRunJump, &kSkid,
          &kClimb,    &kDuck,    &kUp,          &kWarp,       &kKick, &kGoal,    &kHold,
          &kDuckHold, &kUpHold,  &kStroke,      &kPaddle,     &kRide, &kLick,    &kRideDuck,
          &kRideGoal, &kInShell, &kInShellJump, &kInShellGoal}}),
};

}  // namespace
}  // namespace art
