#pragma once
#include <algorithm>
#include <array>
#include <optional>
#include <string_view>

// A level's theme is told by its name, as level files store it. Inside it is one small number, and
// a misspelt name in code does not compile: `if (global.bg_level == "castle")`.
class Theme {
 public:
  static constexpr std::array<std::string_view, 12> kNames = {
      "ground", "underground", "castle", "underwater", "ghost", "airship",
      "sky",    "forest",      "snow",   "desert",     "fall",  "beach"};

  consteval Theme(const char* name) : number_(*find(name)) {}
  static constexpr std::optional<Theme> named(std::string_view name) {  // for names from outside
    std::optional<int> number = find(name);
    return number ? std::optional(Theme(*number)) : std::nullopt;
  }
  static constexpr Theme numbered(int number) { return Theme(number); }

  constexpr std::string_view name() const { return kNames[static_cast<std::size_t>(number_)]; }
  constexpr int number() const { return number_; }  // its place in kNames, for tables
  constexpr bool operator==(const Theme&) const = default;

 private:
  constexpr explicit Theme(int number) : number_(number) {}
  static constexpr std::optional<int> find(std::string_view name) {
    const auto* at = std::find(kNames.begin(), kNames.end(), name);
    if (at == kNames.end()) return std::nullopt;
    return static_cast<int>(at - kNames.begin());
  }
  int number_;
};
