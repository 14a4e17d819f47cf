#pragma once
#include <array>
#include <cstdint>
#include <string_view>
#include <vector>

namespace sound {

enum class Source { wave, string, bell, noise, mouth };

// How an instrument sounds. The two chip bands play its envelope on a pulse of the given width
// (0 is a triangle); the others play it as it is.
struct Timbre {
  std::string_view name;
  Source source;
  double pulse;
  double colour;  // string: how long it stays bright; bell: ratio of its overtone; mouth: the vowel
  double attack, decay;  // seconds
  double sustain;        // level held after the decay
  double release;        // seconds
  double vibrato;        // cents
  std::array<double, 16> partials{};
  double last_vowel = -1;  // mouth: it moves there from `colour`; -1 stays
};

const Timbre* find_timbre(std::string_view name);

struct Tone {
  Timbre timbre;
  std::vector<double> hz;    // passed through at an even pace
  double seconds;            // until the release
  std::uint32_t chance = 0;  // noises of different numbers differ in their grain
};

// `pulse` is the band's: 0 plays the instrument itself, else a chip does with pulses so wide.
std::vector<float> render(const Tone& tone, int rate, double pulse);

}  // namespace sound
