#pragma once
#include <array>

#include "core/words/theme.h"

// The themes as the level-sharing server numbers them, and as the search names them.
struct ServerTheme {
  Theme theme;
  const char* number;
  const char* caption;
};
inline constexpr std::array<ServerTheme, Theme::kNames.size()> kServerThemes = {{
    {"ground", "0", "Overworld"},
    {"underground", "1", "Underground"},
    {"castle", "2", "Castle"},
    {"underwater", "3", "Underwater"},
    {"ghost", "4", "Ghost House"},
    {"airship", "5", "Airship"},
    {"forest", "6", "Forest"},
    {"sky", "7", "Sky"},
    {"desert", "8", "Desert"},
    {"snow", "9", "Snow"},
    {"fall", "10", "Autumn"},
    {"beach", "11", "Beach"},
}};
