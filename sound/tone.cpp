#include "sound/tone.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <map>
#include <numbers>
#include <tuple>

namespace sound {

namespace {

constexpr double kTurn = 2 * std::numbers::pi;
constexpr int kTable = 2048;
constexpr int kMostHarmonics = 40;
constexpr double kHighest = 0.45;  // of the sample rate: the last harmonic that is drawn
constexpr double kVibratoHz = 5.6, kVibratoDelay = 0.18;
constexpr double kNoiseWidth = 0.7;
constexpr double kPluck = 0.22;   // where along the string the finger pulls
constexpr float kFinger = 0.35f;  // how sharply it lets go

// One turn of the wave with no harmonic above what the rate can carry.
const std::vector<float>& wave_table(const Timbre& timbre, double pulse, double hz, int rate) {
  int most = std::clamp(static_cast<int>(kHighest * rate / hz), 1, kMostHarmonics);
  if (most > 12) most -= most % 4;
  thread_local std::map<std::tuple<const char*, double, int>, std::vector<float>> tables;
  std::vector<float>& table = tables[{timbre.name.data(), pulse, most}];
  if (!table.empty()) return table;
  std::vector<double> turn(kTable);
  double power = 0;
  for (int k = 1; k <= kMostHarmonics; ++k) {
    double level = 0;
    if (pulse == 0)
      level = k <= std::ssize(timbre.partials) ? timbre.partials[k - 1] : 0;
    else if (timbre.pulse > 0)
      level = std::sin(std::numbers::pi * k * timbre.pulse * pulse) / k;
    else if (k % 2 == 1)
      level = 1.0 / (k * k);
    power += level * level / 2;
    if (k > most || level == 0) continue;
    double start = pulse > 0 ? kTurn / 4 : 0;
    for (int i = 0; i < kTable; ++i) turn[i] += level * std::sin(kTurn * k * i / kTable + start);
  }
  table.resize(kTable + 1);
  for (int i = 0; i <= kTable; ++i)
    table[i] = static_cast<float>(turn[i % kTable] / std::sqrt(std::max(power, 1e-9)));
  return table;
}

struct Random {
  std::uint32_t state = 0x9e3779b9;
  float operator()() {
    state ^= state << 13;
    state ^= state >> 17;
    state ^= state << 5;
    return static_cast<float>(state) / 2147483648.0f - 1;
  }
};

// A resonance: lets pass what lies around `hz`.
struct Resonance {
  double low = 0, band = 0;
  double operator()(double in, double hz, int rate, double width) {
    double step = 2 * std::sin(std::numbers::pi * std::min(hz / rate, 0.16));
    for (int twice = 0; twice < 2; ++twice) {
      low += step / 2 * band;
      band += step / 2 * (in - low - width * band);
    }
    return band * width;
  }
};

// The first three resonances of the mouth.
constexpr double kVowels[][3] = {{800, 1250, 2700},   // a
                                 {480, 850, 2500},    // o
                                 {340, 750, 2300},    // u
                                 {330, 2100, 2900},   // i
                                 {520, 1750, 2500},   // e
                                 {1150, 1900, 3400},  // a in a small mouth
                                 {600, 1150, 3300}};  // u in a small mouth
constexpr double kFormantLevel[] = {1, 0.7, 0.35};

class Pitch {
 public:
  Pitch(const Tone& tone, int rate) : tone_(tone), rate_(rate) {}
  double at(std::size_t i) const {
    double t = static_cast<double>(i) / rate_;
    const std::vector<double>& hz = tone_.hz;
    double now = hz.back();
    if (hz.size() > 1 && t < tone_.seconds) {
      double place = t / tone_.seconds * static_cast<double>(hz.size() - 1);
      auto leg = static_cast<std::size_t>(place);
      now = hz[leg] * std::pow(hz[leg + 1] / hz[leg], place - static_cast<double>(leg));
    }
    double cents = tone_.timbre.vibrato * std::min(1.0, t / kVibratoDelay);
    if (cents != 0) now *= std::exp2(cents / 1200 * std::sin(kTurn * kVibratoHz * t));
    return now;
  }

 private:
  const Tone& tone_;
  int rate_;
};

void play_wave(std::vector<float>& out, const Tone& tone, const Pitch& pitch, int rate,
               double pulse) {
  double highest = *std::max_element(tone.hz.begin(), tone.hz.end());
  const std::vector<float>& table = wave_table(tone.timbre, pulse, highest, rate);
  double phase = 0, hz = 0;
  for (std::size_t i = 0; i < out.size(); ++i) {
    if (i % 16 == 0) hz = pitch.at(i);
    auto at = static_cast<int>(phase);
    float rest = static_cast<float>(phase) - static_cast<float>(at);
    out[i] = table[at] + (table[at + 1] - table[at]) * rest;
    phase += hz / rate * kTable;
    while (phase >= kTable) phase -= kTable;
  }
}

void play_bell(std::vector<float>& out, const Tone& tone, const Pitch& pitch, int rate) {
  double phase = 0, hz = 0;
  double bright = std::min(2.2, kHighest * rate / tone.hz[0] / (tone.timbre.colour + 1) - 0.5);
  for (std::size_t i = 0; i < out.size(); ++i) {
    if (i % 16 == 0) hz = pitch.at(i);
    double depth = std::max(0.0, bright) * std::exp(-4.0 * static_cast<double>(i) / rate /
                                                    std::max(tone.timbre.decay, 0.05));
    out[i] =
        static_cast<float>(1.4 * std::sin(phase + depth * std::sin(phase * tone.timbre.colour)));
    phase += kTurn * hz / rate;
  }
}

// The pull of a finger runs round a delay line as long as one turn and loses its highs on the way.
void play_string(std::vector<float>& out, const Tone& tone, int rate) {
  // High notes make more turns and would go dull at once, so they are smoothed less.
  double wave = kTurn * tone.hz[0] / rate;
  auto smooth =
      static_cast<float>(std::min(0.5, 4 / (tone.timbre.colour * tone.hz[0] * wave * wave)));
  double turn = rate / tone.hz[0] - smooth;
  auto whole = static_cast<std::size_t>(turn);
  auto rest = static_cast<float>(turn - static_cast<double>(whole));
  std::vector<float> line(whole + 2);
  float soft = 0;
  for (std::size_t i = 0; i < line.size(); ++i) {
    bool pulled = static_cast<double>(i) < kPluck * static_cast<double>(line.size());
    double force = pulled ? 1 : -kPluck / (1 - kPluck);
    soft += kFinger * (static_cast<float>(force) - soft);
    line[i] = 2 * soft;
  }
  auto keep = static_cast<float>(std::exp(-3.0 / tone.hz[0] / tone.timbre.colour));
  std::size_t at = 0;
  float before = 0;
  for (float& sample : out) {
    std::size_t next = at + 1 == line.size() ? 0 : at + 1;
    std::size_t after = next + 1 == line.size() ? 0 : next + 1;
    // The oldest two samples lie just ahead of the writing place.
    float read = line[next] * rest + line[after] * (1 - rest);
    sample = read;
    line[at] = keep * (read + smooth * (before - read));
    before = read;
    at = next;
  }
}

void play_noise(std::vector<float>& out, const Tone& tone, const Pitch& pitch, int rate,
                bool chip) {
  Random random;
  random.state += 7919 * tone.chance;
  Resonance around;
  double phase = 1, hz = 0;
  float held = 0;
  for (std::size_t i = 0; i < out.size(); ++i) {
    if (i % 16 == 0) hz = pitch.at(i);
    if (!chip) {
      out[i] = static_cast<float>(2.5 * around(random(), hz, rate, kNoiseWidth));
      continue;
    }
    phase += 2 * hz / rate;
    if (phase >= 1) {
      held = random() > 0 ? 0.8f : -0.8f;
      phase -= std::floor(phase);
    }
    out[i] = held;
  }
}

void play_mouth(std::vector<float>& out, const Tone& tone, const Pitch& pitch, int rate) {
  play_wave(out, tone, pitch, rate, 0);
  const Timbre& timbre = tone.timbre;
  const double* first = kVowels[static_cast<int>(timbre.colour)];
  const double* last = timbre.last_vowel < 0 ? first : kVowels[static_cast<int>(timbre.last_vowel)];
  std::array<Resonance, 3> mouth;
  for (std::size_t k = 0; k < out.size(); ++k) {
    double moved = std::min(1.0, static_cast<double>(k) / rate / tone.seconds);
    double sum = 0;
    for (int i = 0; i < 3; ++i) {
      double formant = first[i] + (last[i] - first[i]) * moved;
      sum += kFormantLevel[i] * mouth[i](out[k], formant, rate, 0.12);
    }
    out[k] = static_cast<float>(4 * sum);
  }
}

}  // namespace

std::vector<float> render(const Tone& tone, int rate, double pulse) {
  const Timbre& timbre = tone.timbre;
  std::vector<float> out(static_cast<std::size_t>((tone.seconds + timbre.release) * rate) + 1);
  Pitch pitch(tone, rate);
  if (timbre.source == Source::noise)
    play_noise(out, tone, pitch, rate, pulse > 0);
  else if (timbre.source == Source::mouth)
    play_mouth(out, tone, pitch, rate);
  else if (pulse > 0 || timbre.source == Source::wave)
    play_wave(out, tone, pitch, rate, pulse);
  else if (timbre.source == Source::bell)
    play_bell(out, tone, pitch, rate);
  else
    play_string(out, tone, rate);

  double fall = std::exp(-3.0 / rate / std::max(timbre.decay, 0.001));
  double above = 1 - timbre.sustain;
  for (std::size_t i = 0; i < out.size(); ++i) {
    double t = static_cast<double>(i) / rate, level = 1;
    if (t < timbre.attack)
      level = t / timbre.attack;
    else {
      level = timbre.sustain + above;
      above *= fall;
    }
    if (t > tone.seconds) {
      double left = 1 - (t - tone.seconds) / timbre.release;
      level *= left * left;
    }
    out[i] *= static_cast<float>(level);
  }
  return out;
}

}  // namespace sound
