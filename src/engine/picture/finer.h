#pragma once
#include <string_view>

struct Picture;

// A picture may have a twin: the same frames in a finer drawing, under its name with this behind
// it. Only who puts pixels on the screen sees a difference.
inline constexpr std::string_view kFinerTwin = "_finer";

inline bool finer_pictures = false;  // whether twins are shown

const Picture& as_shown(const Picture& picture);  // itself or its twin
