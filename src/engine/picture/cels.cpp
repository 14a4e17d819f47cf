#include "engine/picture/cels.h"

#include <algorithm>
#include <span>

namespace {

std::vector<std::uint32_t> doubled(std::span<const std::uint32_t> pixels, int width) {
  std::vector<std::uint32_t> result(pixels.size() * 4);
  std::uint32_t* to = result.data();
  for (auto row = pixels.begin(); row != pixels.end(); row += width) {
    for (int x = 0; x < width; ++x) to[2 * x] = to[2 * x + 1] = row[x];
    to = std::copy_n(to, 2 * width, to + 2 * width);
  }
  return result;
}

// Each pixel is the mean of four.
std::vector<std::uint32_t> halved(std::span<const std::uint32_t> pixels, int width) {
  std::vector<std::uint32_t> result;
  result.reserve(pixels.size() / 4);
  for (auto row = pixels.begin(); row != pixels.end(); row += 2 * width) {
    for (int x = 0; x < width; x += 2) {
      std::uint32_t mean = 0;
      for (int shift = 0; shift < 32; shift += 8) {
        std::uint32_t sum = 2;
        for (int at : {x, x + 1, x + width, x + width + 1}) sum += row[at] >> shift & 255;
        mean |= sum / 4 << shift;
      }
      result.push_back(mean);
    }
  }
  return result;
}

Cel measured(const std::uint32_t* pixels, int width, int height) {
  Cel cel{pixels, width, height, {width, height, 0, 0}, Cover::solid};
  Area& inked = cel.inked;
  bool soft = false;
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) {
      std::uint32_t opacity = pixels[y * width + x] >> 24;
      if (opacity == 0) continue;
      soft |= opacity != 255;
      inked = {std::min(inked.left, x), std::min(inked.top, y), std::max(inked.right, x + 1),
               y + 1};
    }
  }
  for (int y = inked.top; y < inked.bottom; ++y)
    for (int x = inked.left; x < inked.right; ++x)
      if (pixels[y * width + x] >> 24 == 0) cel.cover = Cover::hard;
  if (soft) cel.cover = Cover::soft;
  return cel;
}

Cels make(const Unpacked& from, const Picture& picture, int density) {
  Cels cels;
  const std::span<const std::uint32_t> stored(from.pixels, from.count);
  if (density > from.density) cels.scaled = doubled(stored, from.width);
  if (density < from.density) cels.scaled = halved(stored, from.width);
  const std::uint32_t* pixels = cels.scaled.empty() ? from.pixels : cels.scaled.data();
  int width = picture.width * density, height = picture.height * density;
  for (int i = 0; i < picture.frames; ++i, pixels += width * height)
    cels.frames.push_back(measured(pixels, width, height));
  return cels;
}

}  // namespace

const Cels& cels(Unpacked& from, const Picture& picture, int density) {
  Cels& cels = from.cels[static_cast<std::size_t>(density - 1)];
  if (cels.frames.empty()) cels = make(from, picture, density);
  return cels;
}

const Cel& cel(const Picture& picture, int frame, int density) {
  return cels(unpacked(picture), picture, density).frames[static_cast<std::size_t>(frame)];
}
