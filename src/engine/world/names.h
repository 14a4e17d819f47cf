#pragma once
#include <algorithm>
#include <cstddef>

// A text that can stand between angle brackets: spr<"spr_quelo">.
template <std::size_t N>
struct Name {
  char text[N];
  consteval Name(const char (&from)[N]) { std::copy_n(from, N, text); }
};

// Names put together from parts while compiling.
template <Name... Parts>
consteval auto joined() {
  char text[(sizeof(Parts.text) + ...) - sizeof...(Parts) + 1] = {};
  char* end = text;
  ((end = std::copy_n(Parts.text, sizeof(Parts.text) - 1, end)), ...);
  return Name(text);
}

// Naming a static member here brings it, and so its initialiser, into the program.
template <const bool*>
struct Use {};
