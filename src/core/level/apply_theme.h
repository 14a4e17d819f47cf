#pragma once
#include <cstddef>

inline constexpr std::size_t kLandmarkLayer = 7;  // before the theme's own, which are 0 to 6

// Puts the level's theme on the background layers, has them animated, and gives the level its
// music.
void apply_theme();
// Starts what animates the backdrop, in place of any that runs.
void create_bg_anim();
