#pragma once
#include <array>
#include <string_view>
#include <vector>

#include "core/words/styles.h"

// How the tools call the four styles.
inline constexpr std::array<std::string_view, 4> kStyleNames = {"orvo", "tesk", "pelk", "kavra"};

// None: there is no such style.
inline std::vector<Style> styles_called(std::string_view name) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    if (kStyleNames[style] == name) return {style};
  return {};
}
