#pragma once

// The game's name. The title letters, the logo and the window all take it from here.
inline constexpr const char* kGameTitle = "Trovuelo";
