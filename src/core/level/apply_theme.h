#pragma once
#include <cstddef>

#include "core/words/global.h"

inline constexpr std::size_t kLayers = 7;               // that a theme may have
inline constexpr std::size_t kLandmarkLayer = kLayers;  // before them, in Kavra behind their clouds

// Puts the level's theme on the background layers, has them animated, and gives the level its
// music.
void apply_theme();
// The player may be about to choose this one: then its backdrop is there at once.
void expect_theme(Style style, Theme theme, bool night);
// Starts what animates the backdrop, in place of any that runs.
void create_bg_anim();
