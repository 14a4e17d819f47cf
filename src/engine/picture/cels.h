#pragma once
#include <array>
#include <cstdint>
#include <vector>

#include "engine/outside/pak.h"
#include "engine/picture/rows.h"

// Pictures as the drawing code needs them: pixels unpacked when something first asks, a copy at
// the image's own density, and for each frame the part that is not empty.

struct Area {
  int left, top, right, bottom;  // in image pixels; right and bottom are the first ones outside
};

struct Cel {
  const std::uint32_t* pixels;
  int width, height;
  Area inked;   // outside there is nothing
  Cover cover;  // within that
};

// All frames at one density.
struct Cels {
  std::vector<std::uint32_t> scaled;  // empty where the picture is stored as it is needed
  std::vector<Cel> frames;            // empty: not asked for yet
};

struct Unpacked {
  int density = 1;
  Bytes shape;                        // see picture_format.h; empty: none
  std::vector<std::uint32_t> pixels;  // all frames, one below the other
  std::array<Cels, 2> cels;           // by density - 1
};
Unpacked& unpacked(const Picture& picture);

// `density` is 1 or 2 image pixels for each room pixel.
const Cel& cel(const Picture& picture, int frame, int density);

// Takes over the picture records; their bodies are read later and must stay where they are.
// Throws std::runtime_error with the name of one that is damaged.
void load_pictures(const std::vector<PakRecord>& records);
