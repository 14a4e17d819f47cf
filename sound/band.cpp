#include "sound/band.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <string>
#include <utility>
#include <vector>

namespace sound {

namespace {

constexpr Band kBands[] = {
    {"orvo", 1, true, 22050, 1, .1, 0, 0, 0, 0, "square"},
    {"tesk", .6, false, 22050, 1, .1, 14, 0, 0, 0, "square"},
    {"kavra", 0, false, 32000, 2, .06, 0, 9, .08, .22, "square"},
    {"", 0, false, 22050, 1, .15, 0, 0, .3, 0, "kalimba"},  // Pelk's carry no mark
};

// Kavra has players of its own.
constexpr std::pair<std::string_view, std::string_view> kModern[] = {
    {"mallet", "keys"},   {"piano", "keys"},  {"guitar", "picked"},   {"harp", "picked"},
    {"whistle", "lyric"}, {"reed", "lyric"},  {"oboe", "lyric"},      {"strings", "glow"},
    {"organ", "glow"},    {"brass", "horns"}, {"double", "fretless"}, {"bass", "fretless"},
};

struct Drum {
  char letter;
  std::string_view chip, full;
};

constexpr Drum kKit[] = {
    {'k', "body 170>55 .11 + noise 900>300 .04 *.4", "body 150>62>46 .2 + noise 2500 .015 *.35"},
    {'s', "noise 5200 .13 + body 240>150 .05 *.6",
     "noise 2600 .17 + noise 5200 .1 *.5 + body 210>170 .1 *.7"},
    {'h', "noise 11000 .035 *.45", "noise 5600 .05 *.5 + noise 7000 .03 *.4"},
    {'o', "noise 11000 .16 *.45", "noise 5600 .28 *.45 + noise 7000 .24 *.4"},
    {'c', "noise 8000 .6 *.6", "noise 4200 1.1 *.6 + noise 6800 .9 *.5"},
    {'t', "body 300>150 .14", "body 210>130 .22 + noise 900 .04 *.3"},
    {'u', "body 200>90 .17", "body 140>85 .28 + noise 700 .04 *.3"},
    {'r', "thin 900 .03 *.6", "mallet 1250 .05 *.7 + noise 3000 .015 *.5"},
    {'b', "noise 9000 .05 *.3", "noise 6200 .07 *.35"},
    {'j', "thin 3100 .05 *.25 + noise 11000 .06 *.3", "bell 3300 .1 *.2 + noise 6800 .09 *.45"},
    {'w', "thin 640 .04 *.6", "mallet 720 .07 *.8"},
    {'a', "noise 3800 .02 *.8 + noise 3800 .1 @.025 *.8",
     "noise 1500 .02 *.9 + noise 1500 .02 @.015 + noise 1700 .13 @.03"},
};

// One delay line: with `pass` all pitches come through equally, else it rings like a room.
struct Delay {
  std::vector<float> line;
  float keep;
  bool pass;
  std::size_t at = 0;
  float soft = 0;
  float operator()(float in) {
    float old = line[at];
    if (pass) {
      float out = old - keep * in;
      line[at] = in + keep * out;
      if (++at == line.size()) at = 0;
      return out;
    }
    soft += 0.6f * (old - soft);
    line[at] = in + keep * soft;
    if (++at == line.size()) at = 0;
    return old;
  }
};

Delay delay(double seconds, int rate, float keep, bool pass = false) {
  return {std::vector<float>(std::max<std::size_t>(1, static_cast<std::size_t>(seconds * rate))),
          keep, pass};
}

constexpr double kWalls[] = {.0297, .0371, .0411, .0437};  // seconds between a room's walls
constexpr double kScatter[] = {.005, .0017};
constexpr double kRing = 1;       // seconds in which a room dies away
constexpr double kWider = .0007;  // the right ear's room is a little larger

}  // namespace

const Band& band_of(std::string_view written) {
  std::string name(written);
  for (char& c : name) c = static_cast<char>(std::tolower(c));
  return *std::find_if(std::begin(kBands), std::end(kBands) - 1, [&name](const Band& band) {
    return name.find(band.mark) != std::string::npos;
  });
}

std::string_view player_in(const Band& band, std::string_view written) {
  if (band.hall == 0) return written;
  for (const auto& [usual, modern] : kModern)
    if (usual == written) return modern;
  return written;
}

std::string asset_name(std::string_view written) {
  return std::string(written.substr(0, written.find('/')));
}

void add_room(Clip& clip, const Band& band, double echo_seconds) {
  if (band.echo == 0 && band.hall == 0) return;
  std::size_t ring = clip.loop ? 0 : static_cast<std::size_t>(kRing * clip.rate);
  for (int side = 0; side < clip.channels; ++side) {
    std::vector<float>& samples = clip.side[side];
    samples.resize(samples.size() + ring);
    Delay echo = delay(echo_seconds, clip.rate, 0.4f);
    std::vector<Delay> walls, scatter;
    for (double seconds : kWalls) walls.push_back(delay(seconds + side * kWider, clip.rate, 0.78f));
    for (double seconds : kScatter)
      scatter.push_back(delay(seconds + side * kWider, clip.rate, 0.6f, true));
    auto room = [&](float in) {
      float wet = static_cast<float>(band.echo) * echo(in);
      if (band.hall == 0) return wet;
      float hall = 0;
      for (Delay& wall : walls) hall += wall(in) / 2;
      for (Delay& spread : scatter) hall = spread(hall);
      return wet + static_cast<float>(band.hall) * hall;
    };
    // A loop is heard once before, so that it starts among its own echoes.
    if (clip.loop)
      for (float sample : samples) room(sample);
    for (float& sample : samples) sample += room(sample);
  }
}

std::string_view drum_recipe(const Band& band, char letter) {
  for (const Drum& drum : kKit)
    if (drum.letter == letter) return band.chip_drums ? drum.chip : drum.full;
  return {};
}

}  // namespace sound
