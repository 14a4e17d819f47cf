#include "engine/picture/cels.h"

#include <algorithm>
#include <cstdlib>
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

// Shades of one thread.
bool alike(std::uint32_t one, std::uint32_t other) {
  constexpr int kStep = 28;
  if (one == other) return true;
  for (int shift = 0; shift < 32; shift += 8)
    if (std::abs(static_cast<int>(one >> shift & 255) - static_cast<int>(other >> shift & 255)) >
        kStep)
      return false;
  return true;
}

// One frame, twice as large. Where two lines of the same colour meet at a corner it becomes
// slanted, so that a thin line does not fall into dots once it leans.
std::vector<std::uint32_t> slanted(std::span<const std::uint32_t> pixels, int width) {
  std::vector<std::uint32_t> result = doubled(pixels, width);
  const int height = static_cast<int>(pixels.size()) / width;
  for (int y = 0; y < height; ++y) {
    const std::uint32_t* own = pixels.data() + y * width;
    std::uint32_t* upper = result.data() + 4 * y * width;
    std::uint32_t* lower = upper + 2 * width;
    for (int x = 0; x < width; ++x) {
      const std::uint32_t left = x > 0 ? own[x - 1] : 0, right = x < width - 1 ? own[x + 1] : 0,
                          up = y > 0 ? own[x - width] : 0,
                          down = y < height - 1 ? own[x + width] : 0;
      if (alike(up, down) || alike(left, right)) continue;
      if (alike(left, up)) upper[2 * x] = left;
      if (alike(right, up)) upper[2 * x + 1] = right;
      if (alike(left, down)) lower[2 * x] = left;
      if (alike(right, down)) lower[2 * x + 1] = right;
    }
  }
  return result;
}

// A frame of whole room pixels, one for each; none: it is finer than that. Pictures that all styles
// share are as fine as the finest of them.
std::vector<std::uint32_t> coarse(std::span<const std::uint32_t> pixels, int width, int density) {
  if (density == 1) return {pixels.begin(), pixels.end()};
  std::vector<std::uint32_t> result;
  result.reserve(pixels.size() / 4);
  for (auto row = pixels.begin(); row != pixels.end(); row += 2 * width)
    for (int x = 0; x < width; x += 2) {
      if (row[x] != row[x + 1] || row[x] != row[x + width] || row[x] != row[x + width + 1])
        return {};
      result.push_back(row[x]);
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

// Coarse ones in four times as many pixels, the others as they are stored.
Cels make_turned(const Unpacked& from, const Picture& picture) {
  constexpr int kFine = 4;
  const int width = picture.width * kFine, height = picture.height * kFine,
            stored = from.width * picture.height * from.density;
  const auto size = static_cast<std::size_t>(width * height);
  Cels cels;
  std::vector<bool> fine;
  for (int i = 0; i < picture.frames; ++i) {
    const std::span<const std::uint32_t> frame(from.pixels + i * stored,
                                               static_cast<std::size_t>(stored));
    const std::vector<std::uint32_t> own = coarse(frame, from.width, from.density);
    fine.push_back(own.empty());
    if (own.empty()) continue;
    const auto large = slanted(slanted(own, picture.width), 2 * picture.width);
    cels.scaled.insert(cels.scaled.end(), large.begin(), large.end());
  }
  const std::uint32_t* scaled = cels.scaled.data();
  for (int i = 0; i < picture.frames; ++i) {
    if (fine[static_cast<std::size_t>(i)]) {
      cels.frames.push_back(measured(from.pixels + i * stored, from.width, stored / from.width));
    } else {
      cels.frames.push_back(measured(scaled, width, height));
      scaled += size;
    }
  }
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

const Cel& turned_cel(const Picture& picture, int frame) {
  Unpacked& from = unpacked(picture);
  if (from.turned.frames.empty()) from.turned = make_turned(from, picture);
  return from.turned.frames[static_cast<std::size_t>(frame)];
}
