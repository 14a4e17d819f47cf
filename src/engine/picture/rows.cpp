#include "engine/picture/rows.h"

#include <algorithm>
#include <cmath>
#include <cstring>

// Nothing of this leaves the file, so that it does not matter how eight pixels are handed over.
#pragma GCC diagnostic ignored "-Wpsabi"

namespace {

// Eight pixels at once, and the same bytes as numbers of two bytes each: a channel times a channel
// needs that room.
constexpr int kStep = 8;
using Eight [[gnu::vector_size(32)]] = std::uint32_t;
using Signs [[gnu::vector_size(32)]] = std::int32_t;
using Channels [[gnu::vector_size(32)]] = std::uint16_t;

constexpr std::uint32_t kEvenChannels = 0x00ff00ff;

// Channels of 0 to 255 as parts of 1, rounded.
Eight product(Eight a, Eight b) {
  Channels whole = (Channels)a * (Channels)b + 128;
  return (Eight)((whole + (whole >> 8)) >> 8);
}
Eight times(Eight pixels, Eight even, Eight odd) {
  return product(pixels & kEvenChannels, even) | product(pixels >> 8 & kEvenChannels, odd) << 8;
}
Eight times(Eight pixels, Eight factor) { return times(pixels, factor, factor); }
Eight in_both_halves(Eight value) { return value | value << 16; }
Eight opacity(Eight pixels) { return in_both_halves(pixels >> 24); }
Eight transparency(Eight pixels) { return in_both_halves(255 - (pixels >> 24)); }

struct Own {
  static Eight shade(Eight from, Eight) { return from; }
};
struct Tinted {
  static Eight shade(Eight from, Eight colour) {
    return times(from, colour & kEvenChannels, colour >> 8 & kEvenChannels);
  }
};
struct Filled {
  static Eight shade(Eight from, Eight colour) { return times(colour, opacity(from)); }
};

struct Over {
  static Eight mix(Eight to, Eight from) { return from + times(to, transparency(from)); }
};
struct OverHard {
  static Eight mix(Eight to, Eight from) { return from | (to & ~(Eight)((Signs)from >> 31)); }
};
struct Replace {
  static Eight mix(Eight, Eight from) { return from | 0xff000000; }
};
struct Cut {
  static Eight mix(Eight to, Eight from) { return times(to, transparency(from)); }
};

// Made twice: for processors that take the eight in one step, and for all others.
#if defined(__x86_64__) && defined(__linux__) && !defined(__SANITIZE_ADDRESS__)
#define FOR_EACH_PROCESSOR gnu::target_clones("avx2", "default")
#else
#define FOR_EACH_PROCESSOR
#endif

template <class Mix, class Shade>
[[gnu::flatten, FOR_EACH_PROCESSOR]] void paint(std::uint32_t* to, const std::uint32_t* from,
                                                int count, std::uint32_t colour) {
  const Eight colours = Eight{} + colour;
  auto step = [&colours](std::uint32_t* target, const std::uint32_t* source, std::size_t bytes) {
    Eight below{}, above{};
    std::memcpy(&below, target, bytes);
    std::memcpy(&above, source, bytes);
    below = Mix::mix(below, Shade::shade(above, colours));
    std::memcpy(target, &below, bytes);
  };
  int i = 0;
  for (; i + kStep <= count; i += kStep) step(to + i, from + i, sizeof(Eight));
  if (i < count) step(to + i, from + i, static_cast<std::size_t>(count - i) * sizeof *to);
}

void copy(std::uint32_t* to, const std::uint32_t* from, int count, std::uint32_t) {
  std::copy_n(from, count, to);
}

template <class Mix>
PaintRow shaded(Ink ink) {
  switch (ink) {
    case Ink::tinted:
      return paint<Mix, Tinted>;
    case Ink::filled:
      return paint<Mix, Filled>;
    default:
      return paint<Mix, Own>;
  }
}

}  // namespace

PaintRow row_painter(Blend blend, Ink ink, Cover cover) {
  if (ink == Ink::own && cover == Cover::solid && blend == Blend::normal) return copy;
  if (ink == Ink::own && cover == Cover::hard && blend == Blend::normal)
    return paint<OverHard, Own>;
  switch (blend) {
    case Blend::opaque:
      return shaded<Replace>(ink);
    case Blend::cut:
      return shaded<Cut>(ink);
    default:
      return shaded<Over>(ink);
  }
}

void fill(std::uint32_t* to, std::size_t count, std::uint32_t colour) {
  const Eight eight = Eight{} + colour;
  std::size_t i = 0;
  for (; i + kStep <= count; i += kStep) std::memcpy(to + i, &eight, sizeof eight);
  std::fill(to + i, to + count, colour);
}

[[gnu::flatten, FOR_EACH_PROCESSOR]] void multiply(std::uint8_t* to, const std::uint8_t* by,
                                                   int count) {
  static_assert(sizeof(Eight) == kMultiplied);
  for (int i = 0; i < count; i += kMultiplied) {
    Eight product{}, factor{};
    std::memcpy(&product, to + i, kMultiplied);
    std::memcpy(&factor, by + i, kMultiplied);
    product = times(product, factor & kEvenChannels, factor >> 8 & kEvenChannels);
    std::memcpy(to + i, &product, kMultiplied);
  }
}

std::uint32_t premultiplied(Colour colour, double alpha) {
  double part = alpha > 0 ? std::min(alpha, 1.0) : 0;  // not a number: nothing
  auto channel = [part](int value) {
    return static_cast<std::uint32_t>(std::lround(value * part));
  };
  return channel(255) << 24 | channel(colour.red) << 16 | channel(colour.green) << 8 |
         channel(colour.blue);
}
