#include "engine/picture/rows.h"

#include <algorithm>
#include <cmath>
#include <cstring>

namespace {

// Four pixels at once, and the same sixteen bytes as eight numbers of two bytes each: a channel
// times a channel needs that room.
constexpr int kStep = 4;
using Four [[gnu::vector_size(16)]] = std::uint32_t;
using Signs [[gnu::vector_size(16)]] = std::int32_t;
using Channels [[gnu::vector_size(16)]] = std::uint16_t;

constexpr std::uint32_t kEvenChannels = 0x00ff00ff;

// Channels of 0 to 255 as parts of 1, rounded.
Four product(Four a, Four b) {
  Channels whole = (Channels)a * (Channels)b + 128;
  return (Four)((whole + (whole >> 8)) >> 8);
}
Four times(Four pixels, Four even, Four odd) {
  return product(pixels & kEvenChannels, even) | product(pixels >> 8 & kEvenChannels, odd) << 8;
}
Four times(Four pixels, Four factor) { return times(pixels, factor, factor); }
Four in_both_halves(Four value) { return value | value << 16; }
Four opacity(Four pixels) { return in_both_halves(pixels >> 24); }
Four transparency(Four pixels) { return in_both_halves(255 - (pixels >> 24)); }

struct Own {
  static Four shade(Four from, Four) { return from; }
};
struct Tinted {
  static Four shade(Four from, Four colour) {
    return times(from, colour & kEvenChannels, colour >> 8 & kEvenChannels);
  }
};
struct Filled {
  static Four shade(Four from, Four colour) { return times(colour, opacity(from)); }
};

struct Over {
  static Four mix(Four to, Four from) { return from + times(to, transparency(from)); }
};
struct OverHard {
  static Four mix(Four to, Four from) { return from | (to & ~(Four)((Signs)from >> 31)); }
};
struct Replace {
  static Four mix(Four, Four from) { return from | 0xff000000; }
};
struct Cut {
  static Four mix(Four to, Four from) { return times(to, transparency(from)); }
};

template <class Mix, class Shade>
void paint(std::uint32_t* to, const std::uint32_t* from, int count, std::uint32_t colour) {
  const Four colours = Four{} + colour;
  auto step = [&colours](std::uint32_t* target, const std::uint32_t* source, std::size_t bytes) {
    Four below{}, above{};
    std::memcpy(&below, target, bytes);
    std::memcpy(&above, source, bytes);
    below = Mix::mix(below, Shade::shade(above, colours));
    std::memcpy(target, &below, bytes);
  };
  int i = 0;
  for (; i + kStep <= count; i += kStep) step(to + i, from + i, sizeof(Four));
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
  const Four four = Four{} + colour;
  std::size_t i = 0;
  for (; i + kStep <= count; i += kStep) std::memcpy(to + i, &four, sizeof four);
  std::fill(to + i, to + count, colour);
}

std::uint32_t premultiplied(Colour colour, double alpha) {
  double part = alpha > 0 ? std::min(alpha, 1.0) : 0;  // not a number: nothing
  auto channel = [part](int value) {
    return static_cast<std::uint32_t>(std::lround(value * part));
  };
  return channel(255) << 24 | channel(colour.red) << 16 | channel(colour.green) << 8 |
         channel(colour.blue);
}
