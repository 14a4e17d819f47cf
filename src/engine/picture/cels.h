#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/outside/pak.h"
#include "engine/picture/picture_format.h"
#include "engine/picture/rows.h"

// Pictures as the drawing code needs them: pixels that were unpacked, a copy at the image's own
// density, and for each frame the part that is not empty.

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
  Unpacked(const PictureHead& head);  // with room for the body of such a picture
  std::uint8_t* body();
  std::size_t bytes() const;

  int density, width;                       // of a frame, in image pixels
  std::size_t shape_size, count;            // bytes; pixels
  std::unique_ptr<std::uint32_t[]> memory;  // the shape, up to a whole step, then the pixels
  std::uint32_t* pixels;                    // all frames, one below the other
  std::array<Cels, 2> cels;                 // by density - 1
  Cels turned;                              // each frame in a density of its own
};

// Unpacks what is not there yet; the answer holds until the next picture of the screen.
Unpacked& unpacked(const Picture& picture);
// `density` is 1 or 2 image pixels for each room pixel.
const Cel& cel(const Picture& picture, int frame, int density);
const Cels& cels(Unpacked& from, const Picture& picture, int density);
// For an image of density 2 in which it is turned, but not by quarters: as fine as helps there.
const Cel& turned_cel(const Picture& picture, int frame);

// Has a picture unpacked on another thread, so that drawing it for the first time costs nothing.
void prepare(Sprite sprite, int density);
// After each picture of the screen: those that were not drawn for the longest time give way when
// pixels take too much memory.
void release_unused_pictures();
void release_all_pictures();
std::vector<Sprite> all_pictures();  // in no order; only tests ask
std::size_t unpacked_bytes();

// Takes over the picture records; their bodies are read later and must stay where they are.
// Throws std::runtime_error with the name of one that is damaged.
void load_pictures(const std::vector<PakRecord>& records);
const PakRecord* picture_record(const Picture& picture);  // none: not drawn yet
PictureHead read_head(const PakRecord& record);
