#pragma once
#include <cstdint>
#include <vector>

#include "art/figure.h"
#include "art/role.h"

namespace art {

struct Image {
  int width, height;
  std::vector<std::uint32_t> pixels;  // premultiplied 0xAARRGGBB
  std::uint32_t& at(int x, int y) { return pixels[static_cast<std::size_t>(y * width + x)]; }
  std::uint32_t at(int x, int y) const { return pixels[static_cast<std::size_t>(y * width + x)]; }
};

// Image pixels for each room pixel in a style's own pictures.
constexpr int density(Style style) { return style == KAVRA ? 2 : 1; }

// The figure's shapes and colours as a style's hand has them for that role.
Figure made_by(Style style, Role role, Figure figure);

// Width and height in room pixels; the image is that times the style's density.
Image render(const Figure& figure, Style style, int width, int height, Role role = Role::plain);

// How many room pixels of its shapes, not counting outlines, lie beyond the frame and are lost.
// None where it runs on or is joined.
int lost_pixels(const Figure& figure, int width, int height);

}  // namespace art
