#pragma once
#include <algorithm>
#include <cstddef>

// A text that can stand between angle brackets: spr<"spr_quelo">.
template <std::size_t N>
struct Name {
  char text[N];
  consteval Name(const char (&from)[N]) { std::copy_n(from, N, text); }
};

// Naming a static member here brings it, and so its initialiser, into the program.
template <const bool*>
struct Use {};
