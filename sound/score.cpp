#include "sound/score.h"

#include <algorithm>
#include <charconv>
#include <sstream>

#include "sound/tone.h"

namespace sound {

namespace {

constexpr std::string_view kLineNames[] = {"lead", "second", "chords", "bass", "drums"};
constexpr int kFinest = 8;       // steps of a beat
constexpr double kSlowest = 20;  // beats a minute
constexpr double kStraight = 0.5, kTriplets = 0.67;
constexpr int kNever = 1000;  // bars

struct Volume {
  std::string_view mark;
  double decibels;
};
constexpr Volume kVolumes[] = {{"pp", -11},  {"p", -8}, {"mp", -5},
                               {"mf", -2.5}, {"f", 0},  {"ff", 2}};

struct Mode {
  std::string_view name;
  std::array<int, 7> scale;
};
constexpr Mode kModes[] = {
    {"major", {0, 2, 4, 5, 7, 9, 11}},  {"minor", {0, 2, 3, 5, 7, 8, 10}},
    {"dorian", {0, 2, 3, 5, 7, 9, 10}}, {"mixolydian", {0, 2, 4, 5, 7, 9, 10}},
    {"lydian", {0, 2, 4, 6, 7, 9, 11}}, {"phrygian", {0, 1, 4, 5, 7, 8, 10}},
};

std::vector<std::string> words_of(const std::string& text) {
  std::istringstream in(text);
  std::vector<std::string> words;
  for (std::string word; in >> word;) words.push_back(word);
  return words;
}

std::vector<std::string> bars_of(const std::string& text) {
  std::vector<std::string> bars;
  std::istringstream in(text);
  for (std::string bar; std::getline(in, bar, '|');) bars.push_back(bar);
  if (bars.size() > 1 && words_of(bars.back()).empty()) bars.pop_back();
  return bars;
}

constexpr char kRest = '.', kHold = '-';

bool means(char sign, Part part) {
  if (sign == kRest || sign == kHold) return true;
  if (part == kDrums) return !drum_recipe(band_of(""), drum_letter(sign)).empty();
  if (sign >= '1' && sign <= '9') return true;
  return (part == kChords && sign == 'x') || (part == kBass && sign == '>');
}

// The signs of a bar, with what stands before or behind a note drawn into it.
std::vector<Mark> signs_of(const std::string& bar, Part part) {
  std::vector<Mark> signs;
  bool drums = part == kDrums;
  int raised = 0;
  for (char c : bar) {
    if (c == ' ') continue;
    if (!drums && (c == '#' || c == 'b')) {
      raised += c == '#' ? 1 : -1;
    } else if (!drums && (c == '\'' || c == ',') && !signs.empty()) {
      signs.back().octave += c == ',' ? -1 : 1;
    } else if (means(c, part)) {
      signs.push_back({0, 0, c, 0, raised});
      raised = 0;
    } else {
      throw Mistake(std::string("'") + c + "' means nothing here");
    }
  }
  return signs;
}

Line read_line(const std::string& text, int beats, Part part) {
  Line line;
  bool sounding = false;
  for (const std::string& bar : bars_of(text)) {
    ++line.bars;
    try {
      std::vector<Mark> signs = signs_of(bar, part);
      int count = static_cast<int>(signs.size());
      bool even =
          count > 0 && (beats % count == 0 || (count % beats == 0 && count / beats <= kFinest));
      if (!even) throw Mistake(std::to_string(count) + " steps do not fit the beat");
      for (int i = 0; i < count; ++i) {
        Mark& sign = signs[i];
        sign.length = 1.0 / count;
        sign.at = line.bars - 1 + i * sign.length;
        if (sign.mark == kHold) {
          if (!sounding) throw Mistake("there is no note to hold");
          line.marks.back().length += sign.length;
          continue;
        }
        sounding = sign.mark != kRest;
        if (sounding) line.marks.push_back(sign);
      }
    } catch (const Mistake& mistake) {
      throw Mistake("bar " + std::to_string(line.bars) + ": " + mistake.what());
    }
  }
  return line;
}

struct Triad {
  char sign;
  int third, fifth;
};
constexpr Triad kTriads[] = {{'M', 4, 7}, {'m', 3, 7}, {'o', 3, 6}, {'+', 4, 8}, {'s', 5, 7}};

// "5", "2m", "b7M", "57" (with its seventh), "4/1", "5M/#7" (over another bass).
Chord read_chord(const std::string& word, const std::array<int, 7>& scale) {
  const Mistake mistake("no chord: '" + word + "'");
  std::size_t i = 0;
  auto step = [&] {  // of the key, with what stands before it
    int moved = 0;
    for (; i < word.size() && (word[i] == '#' || word[i] == 'b'); ++i)
      moved += word[i] == '#' ? 1 : -1;
    if (i == word.size() || word[i] < '1' || word[i] > '7') throw mistake;
    return std::pair(word[i++] - '1', moved);
  };
  Chord chord{};
  auto [degree, moved] = step();
  chord.degree = degree;
  for (int n = 0; n < 4; ++n) {
    int above = degree + 2 * n;
    chord.keys[n] = scale[above % 7] + 12 * (above / 7) + moved;
  }
  chord.bass = chord.keys[0];
  bool changed = false;
  while (i < word.size()) {
    char sign = word[i++];
    auto triad = std::find_if(std::begin(kTriads), std::end(kTriads),
                              [sign](const Triad& one) { return one.sign == sign; });
    if (triad != std::end(kTriads)) {
      chord.keys[1] = chord.keys[0] + triad->third;
      chord.keys[2] = chord.keys[0] + triad->fifth;
      changed = true;
    } else if (sign == '6' || sign == '7') {
      chord.size = 4;
      if (sign == '6') chord.keys[3] = chord.keys[0] + 9;
      if (sign == '7' && changed) chord.keys[3] = chord.keys[0] + 10;
    } else if (sign == '/') {
      auto [bass, bent] = step();
      chord.bass = scale[bass] + bent;
      if (i < word.size()) throw mistake;
    } else {
      throw mistake;
    }
  }
  return chord;
}

void read_harmony(const std::string& text, const std::array<int, 7>& scale, Section& section) {
  section.chords.clear();
  section.bars = 0;
  for (const std::string& bar : bars_of(text)) {
    std::vector<std::string> words = words_of(bar);
    ++section.bars;
    try {
      if (words.empty()) throw Mistake("no chord");
      for (std::size_t i = 0; i < words.size(); ++i) {
        Chord chord = read_chord(words[i], scale);
        chord.at = section.bars - 1 + static_cast<double>(i) / static_cast<double>(words.size());
        section.chords.push_back(chord);
      }
    } catch (const Mistake& mistake) {
      throw Mistake("bar " + std::to_string(section.bars) + ": " + mistake.what());
    }
  }
}

Part part_called(const std::string& name) {
  auto place = std::find(std::begin(kLineNames), std::end(kLineNames), name);
  if (place == std::end(kLineNames)) throw Mistake("no part is called '" + name + "'");
  return static_cast<Part>(place - std::begin(kLineNames));
}

double volume_of(const std::string& mark) {
  for (const Volume& volume : kVolumes)
    if (volume.mark == mark) return volume.decibels;
  throw Mistake("'" + mark + "' is neither loud nor soft");
}

class Reader {
 public:
  Score read(std::string_view text, bool night) {
    std::istringstream in{std::string(text)};
    std::string statement;
    bool reading = true;
    for (std::string line; std::getline(in, line);) {
      std::vector<std::string> words = words_of(line);
      if (words.empty()) continue;
      if (line.find_first_not_of(' ') == line.find('|')) {  // goes on with the line above
        statement += line;
        continue;
      }
      if (reading) run(statement);
      statement = line;
      if (words[0] == "night") reading = night, section_ = 0;
    }
    if (reading) run(statement);
    finish();
    if (!night) expect_all_played();
    return std::move(score_);
  }

 private:
  void run(const std::string& statement) {
    std::vector<std::string> words = words_of(statement);
    if (words.empty()) return;
    try {
      std::string key = words[0];
      std::string rest = statement.substr(statement.find(key) + key.size());
      if (key.size() == 2 && key[1] == ':')
        section_ = key[0], score_.sections[section_];
      else if (!music_line(key, rest) && !arrangement(words))
        header(key, rest, words);
    } catch (const Mistake& mistake) {
      std::string where = section_ ? std::string("section ") + section_ + ", " : "";
      throw Mistake(where + words[0] + ", " + mistake.what());
    }
  }

  bool music_line(const std::string& key, const std::string& rest) {
    if (key == "harmony") {
      read_harmony(rest, score_.scale, score_.sections[section_]);
      return true;
    }
    if (key == "fill") {
      score_.fill = read_line(rest, score_.beats, kDrums);
      return true;
    }
    if (std::ranges::count(kLineNames, key) == 0) return false;
    Part part = part_called(key);
    Line line;
    if (part == kSecond && words_of(rest) == std::vector<std::string>{"below"})
      line.follows = true;
    else
      line = read_line(rest, score_.beats, part);
    if (section_) {
      score_.sections[section_].lines[part] = line;
      return true;
    }
    // A line at the head is for every section without one of its own; at night it is for all.
    usual_[part] = line;
    for (auto& [letter, section] : score_.sections) section.lines[part] = {};
    return true;
  }

  // How a section is played. At night the head's players take over from those of single sections.
  bool arrangement(const std::vector<std::string>& words) {
    constexpr std::string_view kWords[] = {"with", "as", "loud", "enter", "rest"};
    if (std::ranges::count(kWords, words[0]) == 0) return false;
    need(words, 1);
    if (words[0] == "with") {
      std::array<std::string, kParts>& players =
          section_ ? score_.sections[section_].players : score_.players;
      if (!section_)
        for (auto& [letter, section] : score_.sections) section.players = {};
      for (std::size_t i = 1; i < words.size() && i <= kDrums; ++i) {
        if (!find_timbre(words[i])) throw Mistake("no instrument is called '" + words[i] + "'");
        players[i - 1] = words[i];
      }
      return true;
    }
    if (!section_) throw Mistake("belongs to a section");
    Section& section = score_.sections[section_];
    if (words[0] == "as") {
      if (!score_.sections.contains(words[1][0])) throw Mistake("no section " + words[1]);
      section = Section(score_.sections[words[1][0]]);
    } else if (words[0] == "loud") {
      section.volume.clear();
      for (std::size_t i = 1; i < words.size(); ++i) section.volume.push_back(volume_of(words[i]));
    } else if (words[0] == "rest") {
      for (std::size_t i = 1; i < words.size(); ++i) section.enters[part_called(words[i])] = kNever;
    } else {
      if (words.size() % 2 == 0) throw Mistake("a part and its bar belong together");
      for (std::size_t i = 1; i < words.size(); i += 2)
        section.enters[part_called(words[i])] = static_cast<int>(read_number(words[i + 1])) - 1;
    }
    return true;
  }

  static void need(const std::vector<std::string>& words, std::size_t count) {
    if (words.size() <= count) throw Mistake("something is missing");
  }

  void header(const std::string& key, const std::string& rest,
              const std::vector<std::string>& words) {
    if (key == "day" || key == "night") return;
    need(words, 1);
    if (key == "key") {
      need(words, 2);
      constexpr std::string_view kNames = "C D EF G A B";
      std::size_t step = kNames.find(words[1][0]);
      auto mode = std::find_if(std::begin(kModes), std::end(kModes),
                               [&](const Mode& m) { return m.name == words[2]; });
      if (step == std::string_view::npos || mode == std::end(kModes))
        throw Mistake("no key:" + rest);
      char sign = words[1].size() > 1 ? words[1][1] : ' ';
      score_.tonic = static_cast<int>(step) + (sign == '#') - (sign == 'b');
      score_.scale = mode->scale;
    } else if (key == "tempo")
      score_.tempo = read_number(words[1]);
    else if (key == "beats")
      score_.beats = static_cast<int>(read_number(words[1]));
    else if (key == "swing")
      score_.swing = read_number(words[1]);
    else if (key == "echo")
      score_.echo_beats = read_number(words[1]);
    else if (key == "once" || key == "play") {
      score_.once = key == "once";
      score_.order.clear();
      for (std::size_t i = 1; i < words.size(); ++i) score_.order += words[i];
    } else
      throw Mistake("means nothing here");
  }

  void finish() {
    if (score_.order.empty()) throw Mistake("nothing to play");
    if (score_.tempo < kSlowest) throw Mistake("the tempo is too slow");
    if (score_.swing < kStraight || score_.swing > kTriplets) throw Mistake("the swing limps");
    for (char letter : score_.order)
      if (!score_.sections.contains(letter)) throw Mistake(std::string("no section ") + letter);
    for (auto& [letter, section] : score_.sections) {
      std::string where = std::string("section ") + letter + ", ";
      if (section.bars == 0) throw Mistake(where + "no harmony");
      if (section.chords.empty() || section.chords[0].at > 0)
        throw Mistake(where + "bar 1: no chord");
      for (int part = 0; part < kParts; ++part) {
        if (section.players[part].empty()) section.players[part] = score_.players[part];
        Line& line = section.lines[part];
        if (line.bars == 0 && !line.follows) line = usual_[part];
        if (line.bars > 0 && section.bars % line.bars != 0)
          throw Mistake(where + std::string(kLineNames[part]) + ", bar " +
                        std::to_string(line.bars) + ": ends before or after the section's " +
                        std::to_string(section.bars) + " bars");
      }
    }
  }

  // The night may leave out some of the day's.
  void expect_all_played() const {
    for (const auto& [letter, section] : score_.sections)
      if (score_.order.find(letter) == std::string::npos)
        throw Mistake(std::string("section ") + letter + " is never played");
  }

  Score score_;
  char section_ = 0;
  std::array<Line, kParts> usual_;
};

std::vector<Music>& music_list() {
  static std::vector<Music> list;
  return list;
}

}  // namespace

Music::Music(const char* name, const char* text) : name(name), text(text) {
  music_list().push_back(*this);
}

const std::vector<Music>& all_music() { return music_list(); }

std::vector<Track> tracks_of(std::string_view text) {
  std::vector<Track> tracks;
  std::istringstream in{std::string(text)};
  for (std::string line; std::getline(in, line);) {
    std::vector<std::string> words = words_of(line);
    if (words.empty() || (words[0] != "day" && words[0] != "night")) continue;
    for (std::size_t i = 1; i < words.size(); ++i)
      tracks.push_back({words[i], words[0] == "night"});
  }
  return tracks;
}

Score read_score(std::string_view text, bool night) { return Reader().read(text, night); }

}  // namespace sound
