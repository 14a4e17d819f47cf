#include "sound/recipes.h"

#include <sstream>

namespace sound {

namespace {

std::vector<Effects>& effect_list() {
  static std::vector<Effects> list;
  return list;
}

}  // namespace

Effects::Effects(const char* name, const char* text) : name(name), text(text) {
  effect_list().push_back(*this);
}

double level_of(Rank rank) {
  constexpr double kLevels[] = {-31, -26, -22.5, -19.5};
  return kLevels[static_cast<int>(rank)];
}

const std::vector<Effects>& all_effects() { return effect_list(); }

std::vector<Effect> read_effects(std::string_view text) {
  std::vector<Effect> effects;
  std::istringstream in{std::string(text)};
  for (std::string line; std::getline(in, line);) {
    std::istringstream words(line);
    Effect effect;
    for (std::string word; words >> word && word != ":";) {
      if (word == "loop")
        words >> effect.loop_seconds;
      else if (word == "faint")
        effect.rank = Rank::faint;
      else if (word == "soft")
        effect.rank = Rank::soft;
      else if (word == "bold")
        effect.rank = Rank::bold;
      else
        effect.assets.push_back(word);
    }
    if (effect.assets.empty()) continue;
    std::getline(words, effect.recipe);
    effects.push_back(effect);
  }
  return effects;
}

}  // namespace sound
