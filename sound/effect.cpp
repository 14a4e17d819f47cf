#include "sound/effect.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <sstream>

#include "sound/tone.h"

namespace sound {

namespace {

constexpr double kEchoSeconds = 0.11;
constexpr double kRoom = 0.4;     // of what the band's music has
constexpr double kInTime = 1e-6;  // seconds

// "C#5" or a frequency.
double pitch(std::string_view text) {
  constexpr std::string_view kNames = "C D EF G A B";
  std::size_t step = text.empty() || text[0] == ' ' ? std::string_view::npos : kNames.find(text[0]);
  if (step == std::string_view::npos) return read_number(text);
  int key = static_cast<int>(step);
  text.remove_prefix(1);
  if (!text.empty() && text[0] == '#')
    ++key, text.remove_prefix(1);
  else if (!text.empty() && text[0] == 'b')
    --key, text.remove_prefix(1);
  return 440 * std::exp2((read_number(text) - 4) + (key - 9) / 12.0);
}

std::vector<double> path(std::string_view text) {
  std::vector<double> hz;
  for (;;) {
    std::size_t arrow = text.find('>');
    hz.push_back(pitch(text.substr(0, arrow)));
    if (hz.back() < 10) throw Mistake("'" + std::string(text) + "' is too low to hear");
    if (arrow == std::string_view::npos) return hz;
    text.remove_prefix(arrow + 1);
  }
}

struct Note {
  std::vector<double> hz;  // none is a rest
  double seconds = 0;
};

struct Stroke {
  Timbre timbre;
  std::vector<Note> notes;
  double at = 0, volume = 1, rise = 0;
  int times = 1;
  bool held = false;
};

// A band may have a player of its own for what a plain square strikes.
Timbre player_of(const Band& band, const Timbre& written, const Note& note) {
  if (written.name != "square" || note.hz.size() > 1) return written;
  Timbre own = *find_timbre(band.struck);
  own.vibrato = written.vibrato;
  own.release = std::min(own.release, 1.5 * note.seconds);  // so that runs stay clear
  return own;
}

std::vector<Stroke> parse(std::string_view recipe) {
  std::istringstream words{std::string(recipe)};
  std::vector<Stroke> strokes;
  bool fresh = true;
  for (std::string word; words >> word;) {
    if (word == "+") {
      fresh = true;
      continue;
    }
    if (fresh) {
      const Timbre* timbre = find_timbre(word);
      if (!timbre) throw Mistake("no instrument is called '" + word + "'");
      strokes.push_back({*timbre, {}});
      fresh = false;
      continue;
    }
    Stroke& stroke = strokes.back();
    std::string_view rest = std::string_view(word).substr(1);
    switch (word[0]) {
      case '@':
        stroke.at = read_number(rest);
        break;
      case '*':
        stroke.volume = read_number(rest);
        if (stroke.volume > 1) throw Mistake("a stroke is louder than the others can be");
        break;
      case '~':
        stroke.timbre.vibrato = read_number(rest);
        break;
      case 'x':
        stroke.times = static_cast<int>(read_number(rest));
        break;
      case '^':
        stroke.rise = read_number(rest);
        break;
      case '=':
        stroke.held = true;
        break;
      default: {
        Note note;
        if (word != ".") note.hz = path(word);
        if (!(words >> word)) throw Mistake("a note has no length");
        note.seconds = read_number(word);
        stroke.notes.push_back(note);
      }
    }
  }
  for (const Stroke& stroke : strokes)
    if (stroke.notes.empty()) throw Mistake("a stroke has no note");
  if (strokes.empty()) throw Mistake("the recipe is empty");
  return strokes;
}

}  // namespace

double read_number(std::string_view text) {
  double value = 0;
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  if (error != std::errc() || end != text.data() + text.size())
    throw Mistake("'" + std::string(text) + "' is no number");
  return value;
}

Clip play_effect(std::string_view recipe, const Band& band, double loop_seconds) {
  Clip clip(band.rate, 1, loop_seconds > 0, loop_seconds);
  std::uint32_t count = 0;
  for (const Stroke& stroke : parse(recipe)) {
    double at = stroke.at, higher = 1;
    for (int time = 0; time < stroke.times; ++time, higher *= std::exp2(stroke.rise / 12))
      for (const Note& note : stroke.notes) {
        if (note.hz.empty()) {
          at += note.seconds;
          continue;
        }
        Tone tone{player_of(band, stroke.timbre, note), note.hz, note.seconds, count++};
        for (double& hz : tone.hz) hz *= higher;
        // All notes are held but the last, which fades.
        bool fades = !stroke.held && time + 1 == stroke.times && &note == &stroke.notes.back();
        tone.timbre.attack = std::min(tone.timbre.attack, note.seconds / 4);
        if (fades) tone.timbre.decay = note.seconds, tone.timbre.sustain = 0;
        if (band.vibrato > 0 && note.seconds > 0.25) tone.timbre.vibrato += band.vibrato;
        clip.mix(render(tone, clip.rate, band.pulse), at, stroke.volume);
        at += note.seconds;
      }
    if (clip.loop && std::abs(at - loop_seconds) > kInTime)
      throw Mistake("the loop stutters: a stroke does not end where it does");
  }
  Band closer = band;
  closer.echo *= kRoom;
  closer.hall *= kRoom;
  add_room(clip, closer, kEchoSeconds);
  return clip;
}

}  // namespace sound
