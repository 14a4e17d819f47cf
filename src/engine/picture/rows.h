#pragma once
#include <cstdint>

#include "engine/picture/canvas.h"

// The innermost loops of all drawing: how a row of pixels gets onto the image. Pixels are
// premultiplied 0xAARRGGBB.

enum class Ink {
  own,     // the pixels as they are
  tinted,  // each channel times that of the colour
  filled,  // the colour, as strong as each pixel is opaque
};

// How see-through a picture is; the harder, the faster.
enum class Cover : std::uint8_t {
  solid,  // every pixel opaque
  hard,   // opaque or nothing
  soft,
};

using PaintRow = void (*)(std::uint32_t* to, const std::uint32_t* from, int count,
                          std::uint32_t colour);
PaintRow row_painter(Blend blend, Ink ink, Cover cover);

// Many pixels of one colour.
void fill(std::uint32_t* to, std::size_t count, std::uint32_t colour);

// Bytes as parts of 1, each times another. Goes in steps of so many, also at the end: both rows
// need room for that.
constexpr int kMultiplied = 32;
void multiply(std::uint8_t* to, const std::uint8_t* by, int count);

std::uint32_t premultiplied(Colour colour, double alpha);
