#pragma once
#include <cstdint>

// How the asset file holds a sound. The body is an Ogg Vorbis stream. A looped sound repeats
// from its first sample without a gap.
struct SoundHead {
  std::uint32_t samples;  // of one channel
  std::uint32_t rate;     // samples a second
  std::uint32_t frames;   // its length for the game's rules: 60 a second, at least 1
  std::uint8_t channels;
  std::uint8_t pad[3];
};
