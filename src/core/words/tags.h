#pragma once
#include <array>

// What a level says it is like: at most two of these. Its file and the online server store numbers.
inline constexpr std::array<const char*, 15> kTags = {
    "Tradicional",        "Puzles",      "Contrarreloj", "Autoavance",   "Automatismos",
    "Corto pero intenso", "Competitivo", "Tematico",     "Música",       "Artístico",
    "Habilidad",          "Disparos",    "Contra jefes", "En solitario", "Kest"};
// -1: none.
inline const char* tag_text(int tag) {
  return tag >= 0 && tag < static_cast<int>(kTags.size()) ? kTags[static_cast<std::size_t>(tag)]
                                                          : "---";
}
