#include "sound/clip.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace sound {

namespace {

constexpr double kWindow = 0.25;  // seconds that are heard as one loudness
constexpr double kSilence = -120;
constexpr double kLoudPart = 0.1;  // of the power that counts as loud
constexpr float kInaudible = 0.0004f;
constexpr double kKnee = 0.6;  // of the ceiling: louder samples are rounded off

// The two filters by which loudness meters weigh a signal: a shelf for the head's own
// resonance and a cut of the lowest octaves.
struct Biquad {
  double b0, b1, b2, a1, a2;
  double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
  double operator()(double x) {
    double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
    x2 = x1;
    x1 = x;
    y2 = y1;
    y1 = y;
    return y;
  }
};

Biquad head_shelf(int rate) {
  constexpr double kHz = 1681.97, kGain = 3.99984, kQ = 0.707175;
  double k = std::tan(std::numbers::pi * kHz / rate);
  double high = std::pow(10, kGain / 20), band = std::pow(high, 0.499667);
  double a0 = 1 + k / kQ + k * k;
  return {(high + band * k / kQ + k * k) / a0, 2 * (k * k - high) / a0,
          (high - band * k / kQ + k * k) / a0, 2 * (k * k - 1) / a0, (1 - k / kQ + k * k) / a0};
}

Biquad low_cut(int rate) {
  constexpr double kHz = 60, kQ = 0.5;
  double k = std::tan(std::numbers::pi * kHz / rate);
  double a0 = 1 + k / kQ + k * k;
  return {1 / a0, -2 / a0, 1 / a0, 2 * (k * k - 1) / a0, (1 - k / kQ + k * k) / a0};
}

// How much of a clip's power reaches the ear in each window.
std::vector<double> heard_power(const Clip& clip) {
  const auto window = static_cast<std::size_t>(kWindow * clip.rate);
  std::vector<double> power(clip.size() / window + 1);
  for (int i = 0; i < clip.channels; ++i) {
    Biquad shelf = head_shelf(clip.rate), cut = low_cut(clip.rate);
    for (std::size_t k = 0; k < clip.size(); ++k) {
      double heard = cut(shelf(clip.side[i][k]));
      power[k / window] += heard * heard / clip.channels / static_cast<double>(window);
    }
  }
  return power;
}

// The mean of all windows that come near a power.
double mean_near(const std::vector<double>& power, double loud) {
  double sum = 0;
  int windows = 0;
  for (double one : power)
    if (one > loud * kLoudPart) sum += one, ++windows;
  return windows > 0 ? sum / windows : 0;
}

double decibels_of(double power) {
  return power > 0 ? std::max(kSilence, 10 * std::log10(power)) : kSilence;
}

}  // namespace

Clip::Clip(int rate, int channels, bool loop, double seconds)
    : rate(rate), channels(channels), loop(loop) {
  for (int i = 0; i < channels; ++i)
    side[i].resize(static_cast<std::size_t>(std::lround(seconds * rate)));
}

void Clip::mix(const std::vector<float>& mono, double at_seconds, double gain, double pan) {
  auto at = static_cast<std::size_t>(std::lround(at_seconds * rate));
  if (!loop && at + mono.size() > size())
    for (int i = 0; i < channels; ++i) side[i].resize(at + mono.size());
  for (int i = 0; i < channels; ++i) {
    auto share = static_cast<float>(channels == 1 ? gain : gain * (i == 0 ? 1 - pan : 1 + pan));
    std::vector<float>& out = side[i];
    std::size_t to = at % out.size();
    for (float sample : mono) {
      out[to] += share * sample;
      if (++to == out.size()) to = 0;
    }
  }
}

void Clip::mix(const Clip& other, double gain) {
  for (int i = 0; i < channels; ++i) {
    const std::vector<float>& from = other.side[std::min(i, other.channels - 1)];
    if (from.size() > side[i].size()) side[i].resize(from.size());
    for (std::size_t k = 0; k < from.size(); ++k) side[i][k] += static_cast<float>(gain) * from[k];
  }
}

void Clip::scale(double gain) {
  for (std::vector<float>& samples : side)
    for (float& sample : samples) sample *= static_cast<float>(gain);
}

double loudness(const Clip& clip) {
  const std::vector<double> power = heard_power(clip);
  return decibels_of(mean_near(power, *std::ranges::max_element(power)));
}

double lasting_loudness(const Clip& clip) {
  const std::vector<double> power = heard_power(clip);
  return decibels_of(mean_near(power, mean_near(power, 0)));
}

double peak(const Clip& clip) {
  float most = 0;
  for (const std::vector<float>& samples : clip.side)
    for (float sample : samples) most = std::max(most, std::abs(sample));
  return most;
}

double seam(const Clip& clip) {
  const std::vector<float>& samples = clip.side[0];
  float usual = 1e-6f;
  for (std::size_t i = 1; i < std::min<std::size_t>(samples.size(), 2000); ++i)
    usual = std::max({usual, std::abs(samples[i] - samples[i - 1]),
                      std::abs(samples[samples.size() - i] - samples[samples.size() - i - 1])});
  return std::abs(samples.front() - samples.back()) / usual;
}

void master(Clip& clip, double now, double wanted) {
  if (now <= kSilence) return;
  clip.scale(std::pow(10, (wanted - now) / 20));
  constexpr double kStart = kCeiling * kKnee, kRoom = kCeiling - kStart;
  for (std::vector<float>& samples : clip.side)
    for (float& sample : samples) {
      double over = std::abs(sample) - kStart;
      if (over <= 0) continue;
      double rounded = kStart + kRoom * std::tanh(over / kRoom);
      sample = static_cast<float>(std::copysign(rounded, sample));
    }
  if (clip.loop) return;
  auto silent = [&clip](std::size_t at) {
    return std::abs(clip.side[0][at]) < kInaudible &&
           std::abs(clip.side[clip.channels - 1][at]) < kInaudible;
  };
  std::size_t end = clip.size();
  while (end > 1 && silent(end - 1)) --end;
  for (int i = 0; i < clip.channels; ++i) clip.side[i].resize(end);
}

}  // namespace sound
