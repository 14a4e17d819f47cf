// listen ASSETS [WORD...]: measures the sounds whose names hold one of the words (all without
// any) and, for those asked for, writes NAME.wav to hear and NAME.png to see: time runs to the
// right, an octave is as high as any other, and bright is loud. Of music it also tells how loud
// each section is.
#include <png.h>
#include <sndfile.h>

#include <algorithm>
#include <cmath>
#include <complex>
#include <cstdio>
#include <exception>
#include <numbers>
#include <optional>
#include <string>
#include <vector>

#include "sound/ogg.h"
#include "sound/score.h"

using namespace sound;

namespace {

constexpr int kWide = 800, kHigh = 360;           // of a spectrogram, in pixels
// A power of two, as `transform` needs. A longer window parts pitches more finely but blurs time:
// at 44100 Hz it spans 46 ms in steps of 21.5 Hz.
constexpr std::size_t kWindow = 2048;             // samples whose pitches are told apart
constexpr double kLowest = 55, kHighest = 10000;  // Hz
constexpr double kDark = -90, kBright = -25;      // decibels

// `frame` has room for two channels. In a mono clip `channels - 1` is 0, so both entries hold the
// same sample and libsndfile reads just the first.
void write_wav(const std::string& name, const Clip& clip) {
  SF_INFO info{};
  info.samplerate = clip.rate;
  info.channels = clip.channels;
  info.format = SF_FORMAT_WAV | SF_FORMAT_PCM_16;
  SNDFILE* out = sf_open((name + ".wav").c_str(), SFM_WRITE, &info);
  if (!out) throw std::runtime_error(sf_strerror(nullptr));
  for (std::size_t i = 0; i < clip.size(); ++i) {
    float frame[2] = {clip.side[0][i], clip.side[clip.channels - 1][i]};
    sf_writef_float(out, frame, 1);
  }
  sf_close(out);
}

// The fast Fourier transform, in place; the size is a power of two.
void transform(std::vector<std::complex<double>>& values) {
  std::size_t size = values.size();
  // Puts the values in bit-reversed order, so that the passes below can work in place. `mirrored`
  // counts from the highest bit down: for size 8 it goes 4, 2, 6, so 1 changes places with 4 and 3
  // with 6. The comparison swaps a pair once; a second swap would undo it.
  for (std::size_t i = 1, mirrored = 0; i < size; ++i) {
    std::size_t bit = size / 2;
    for (; mirrored & bit; bit /= 2) mirrored ^= bit;
    mirrored ^= bit;
    if (i < mirrored) std::swap(values[i], values[mirrored]);
  }
  for (std::size_t span = 2; span <= size; span *= 2) {
    auto turn = std::polar(1.0, -2 * std::numbers::pi / static_cast<double>(span));
    for (std::size_t start = 0; start < size; start += span) {
      std::complex<double> angle = 1;
      for (std::size_t i = start; i < start + span / 2; ++i, angle *= turn) {
        // The far half is written before the near one, since both results need the old
        // `values[i]`.
        auto far = values[i + span / 2] * angle;
        values[i + span / 2] = values[i] - far;
        values[i] += far;
      }
    }
  }
}

void write_spectrogram(const std::string& name, const Clip& clip) {
  std::vector<png_byte> pixels(kWide * kHigh);
  std::vector<std::complex<double>> window(kWindow);
  for (int x = 0; x < kWide; ++x) {
    auto middle = static_cast<std::ptrdiff_t>(clip.size() * static_cast<std::size_t>(x) / kWide);
    for (std::size_t i = 0; i < kWindow; ++i) {
      // Before the clip's start this wraps to a huge unsigned number, so one test against the size
      // catches both ends: at x = 0 the first 1024 values are silence.
      auto at = static_cast<std::size_t>(middle + static_cast<std::ptrdiff_t>(i) -
                                         static_cast<std::ptrdiff_t>(kWindow / 2));
      // Fades the window out towards its edges; a hard cut would smear a tone over many pitches.
      double fade = 0.5 - 0.5 * std::cos(2 * std::numbers::pi * static_cast<double>(i) / kWindow);
      window[i] = at < clip.size() ? clip.side[0][at] * fade : 0;
    }
    transform(window);
    for (int y = 0; y < kHigh; ++y) {
      // Equal steps in y are equal ratios of pitch: row 0 is 10000 Hz, row 180 about 742 Hz.
      double hz = kLowest * std::pow(kHighest / kLowest, 1 - static_cast<double>(y) / kHigh);
      auto bin = static_cast<std::size_t>(hz / clip.rate * kWindow);
      // A full-scale sine comes out of the faded window as a quarter of `kWindow`, so the factor
      // puts it at 0 dB. The small term keeps silence at -180 dB instead of minus infinity.
      double level = 20 * std::log10(std::abs(window[bin]) * 4 / kWindow + 1e-9);
      double light = std::clamp((level - kDark) / (kBright - kDark), 0.0, 1.0);
      pixels[static_cast<std::size_t>(y * kWide + x)] = static_cast<png_byte>(255 * light);
    }
  }
  png_image png{};
  png.version = PNG_IMAGE_VERSION;
  png.width = kWide;
  png.height = kHigh;
  png.format = PNG_FORMAT_GRAY;
  if (!png_image_write_to_file(&png, (name + ".png").c_str(), 0, pixels.data(), 0, nullptr))
    throw std::runtime_error(png.message);
}

double offset(const Clip& clip) {
  double sum = 0;
  for (float sample : clip.side[0]) sum += sample;
  return sum / static_cast<double>(clip.size());
}

// Empty if no track's asset bears this name; `main` then takes the plain loudness and tells no
// sections.
std::optional<Score> score_of(const std::string& name) {
  for (const Music& music : all_music())
    for (const Track& track : tracks_of(music.text))
      if (asset_name(track.asset) == name) return read_score(music.text, track.night);
  return {};
}

// Pairs levels and letters by index, so there must be no more levels than entries in
// `score.order`.
void tell_sections(const Score& score, const Clip& clip) {
  std::vector<double> levels = loudness_by_section(score, clip);
  for (std::size_t i = 0; i < levels.size(); ++i)
    std::printf("  %c %.1f", score.order[i], levels[i]);
}

}  // namespace

int main(int argc, char** argv) try {
  if (argc < 2) {
    std::fprintf(stderr, "usage: listen ASSETS [WORD...]\n");
    return 2;
  }
  Pak pak(argv[1]);
  std::printf("%-34s %7s %6s %6s %6s %6s %5s\n", "", "seconds", "loud", "peak", "offset", "KiB",
              "seam");
  for (const PakRecord& record : pak.records()) {
    std::string name(record.name);
    // Without words the range is empty and `asked` false: the sounds are still measured, but no
    // files are written.
    bool asked = std::any_of(argv + 2, argv + argc, [&name](const char* word) {
      return name.find(word) != std::string::npos;
    });
    if (record.kind != AssetKind::sound || (argc > 2 && !asked)) continue;
    Clip clip = decode(record.unpack());
    const std::optional<Score> score = score_of(name);
    std::printf("%-34s %7.2f %6.1f %6.2f %6.3f %6.1f %5.2f", name.c_str(),
                static_cast<double>(clip.size()) / clip.rate,
                score ? lasting_loudness(clip) : loudness(clip), peak(clip), offset(clip),
                static_cast<double>(record.packed.size()) / 1024, seam(clip));
    if (score) tell_sections(*score, clip);
    std::printf("\n");
    if (asked) write_wav(name, clip), write_spectrogram(name, clip);
  }
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
