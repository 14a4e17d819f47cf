#pragma once
#include <string_view>

#include "engine/world/box.h"
#include "engine/world/names.h"

// What the rules know of a picture. Sizes in room pixels; the box counts from the top left.
struct Picture {
  const char* name = "";
  int width = 0, height = 0;
  int xorigin = 0, yorigin = 0;
  int frames = 1;
  Box box{};
  bool exact = false;  // has a shape of its own inside the box
  bool drawn = false;  // false: no drawing yet, a marked silhouette stands in
  int index = -1;      // among all pictures, for the drawing code's own tables
};

// A picture by identity: two names are two sprites, even where their pixels are equal.
// "No sprite" is a value like any other.
class Sprite {
 public:
  constexpr Sprite() = default;
  constexpr Sprite(const Picture* picture, const bool* = nullptr) : picture_(picture) {}
  constexpr explicit operator bool() const { return picture_ != nullptr; }
  constexpr bool operator==(const Sprite& other) const { return picture_ == other.picture_; }
  const Picture& picture() const;

  const char* name() const { return picture().name; }
  int width() const { return picture().width; }
  int height() const { return picture().height; }
  int xorigin() const { return picture().xorigin; }
  int yorigin() const { return picture().yorigin; }
  int frames() const { return picture().frames; }
  const Box& box() const { return picture().box; }
  // Whether the shape covers a pixel, counted from the top left.
  bool covers(int x, int y) const;

 private:
  const Picture* picture_ = nullptr;
};

// For names that come from level files or are put together; "" and unknown names give no sprite.
Sprite sprite_named(std::string_view name);

namespace detail {
bool list_picture(Picture* picture);
template <Name N>
inline constinit Picture picture_of{.name = N.text};
template <Name N>
inline const bool picture_listed = list_picture(&picture_of<N>);
}  // namespace detail

template <Name N>
inline constexpr Sprite spr{&detail::picture_of<N>, &detail::picture_listed<N>};
