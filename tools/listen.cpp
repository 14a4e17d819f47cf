// listen ASSETS [WORD...]: measures the sounds whose names hold one of the words (all without
// any) and writes those asked for as NAME.wav.
#include <sndfile.h>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <exception>
#include <string>

#include "sound/ogg.h"

using namespace sound;

namespace {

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

double offset(const Clip& clip) {
  double sum = 0;
  for (float sample : clip.side[0]) sum += sample;
  return sum / static_cast<double>(clip.size());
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
    bool asked = std::any_of(argv + 2, argv + argc, [&name](const char* word) {
      return name.find(word) != std::string::npos;
    });
    if (record.kind != AssetKind::sound || (argc > 2 && !asked)) continue;
    Clip clip = decode(record.unpack());
    std::printf("%-34s %7.2f %6.1f %6.2f %6.3f %6.1f %5.2f\n", name.c_str(),
                static_cast<double>(clip.size()) / clip.rate, loudness(clip), peak(clip),
                offset(clip), static_cast<double>(record.packed.size()) / 1024, seam(clip));
    if (asked) write_wav(name, clip);
  }
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
