#pragma once
#include <array>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "sound/effect.h"

namespace sound {

enum Part { kLead, kSecond, kChords, kBass, kDrums, kParts };

// What stands in one place of a line. `mark` is a degree '1' to '9', 'x' for the whole chord,
// '>' for a step towards the next chord, or a drum's letter. Times count in bars.
struct Mark {
  double at, length;
  char mark;
  int octave = 0, raised = 0;
};

struct Line {
  int bars = 0;
  bool follows = false;  // the second voice goes with the lead
  std::vector<Mark> marks;
};

struct Chord {
  double at;
  std::array<int, 4> keys{};  // semitones above the tonic, root first
  int size = 3;
  int degree = 0;  // of the root, from 0
  int bass = 0;    // the lowest note, in semitones above the tonic
};

struct Section {
  int bars = 0;
  std::vector<Chord> chords;
  std::array<Line, kParts> lines;
  std::array<int, kParts> enters{};         // the bar, from 0, in which each part comes in
  std::array<std::string, kParts> players;  // where others play than in the rest of the score
  std::vector<double> volume{0};            // decibels, passed through at an even pace
};

// One piece of music as written (see README.md).
struct Score {
  int tonic = 0;  // 0 is C
  std::array<int, 7> scale{};
  double tempo = 120, swing = 0.5, echo_beats = 0.75;
  int beats = 4;
  bool once = false;  // a jingle, not a loop
  std::array<std::string, kParts> players{"square", "reed", "guitar", "bass", ""};
  Line fill;  // of the drums, at the end of a section
  std::string order;
  std::map<char, Section> sections;

  double bar_seconds() const { return beats * 60 / tempo; }
};

// A score has a day part and may have a night part, which says only what it does otherwise.
struct Track {
  std::string asset;
  bool night;
};
std::vector<Track> tracks_of(std::string_view text);
Score read_score(std::string_view text, bool night);
Clip play_score(const Score& score, const Band& band);

// What the band makes of it, without the drums. Times count in bars from the beginning.
struct Played {
  Part part;
  int key;  // 69 is the A of 440 Hz
  double at, length;
};
std::vector<Played> notes_of(const Score& score, const Band& band);

// How loud each section of a rendered score is, in the order in which they are played.
std::vector<double> loudness_by_section(const Score& score, const Clip& clip);

// Defining one of these in sound/music brings a score into the game.
struct Music {
  const char* name;
  const char* text;
  Music(const char* name, const char* text);
};
const std::vector<Music>& all_music();

}  // namespace sound
