#include <algorithm>
#include <cmath>
#include <map>

#include "sound/score.h"
#include "sound/tone.h"

namespace sound {

namespace {

// In decibels of heard loudness: the lead's, and how far below it each part stands.
constexpr double kLeadLevel = -20;
constexpr double kPartLevel[] = {0, -5, -9, -6, -7};
constexpr double kPan[] = {.1, -.35, .3, 0, 0};
constexpr double kHeld = 0.94;                        // of its written length a note sounds
constexpr int kLeadMiddle = 76;                       // key number about which the lead moves
constexpr int kChordFloor = 55, kBassFloor = 38;      // lowest roots
constexpr double kArpeggioSeconds = 1 / 30.0;         // a chip band plays a chord's notes in turn
constexpr double kOffBeat = 0.85, kInnerStep = 0.75;  // loudness beside a note on the bar line
constexpr double kStrum = 0.012;
// A section further below the loudest would vanish under the effects. In decibels.
constexpr double kSoftest = 6;

double hz_of(int key) { return 440 * std::exp2((key - 69) / 12.0); }

// What one player plays. His level is found by how loud he would be if he never played softly.
struct Stem {
  Clip played, even;
};

class Player {
 public:
  Player(const Score& score, const Band& band) : score_(score), band_(band) {
    for (char letter : score.order) bars_ += score.sections.at(letter).bars;
    lead_tonic_ = lead_tonic();
  }

  Clip play() {
    perform();
    return mixed();
  }

  // What it would play; nothing is heard.
  std::vector<Played> write_down() {
    std::vector<Played> notes;
    notes_ = &notes;
    perform();
    return notes;
  }

 private:
  void perform() {
    int bar = 0;
    for (std::size_t i = 0; i < score_.order.size(); ++i) {
      const Section& section = score_.sections.at(score_.order[i]);
      const Section& next = score_.sections.at(score_.order[(i + 1) % score_.order.size()]);
      section_ = &section;
      next_chord_ = &next.chords[0];
      bar_ = bar;
      second_busy_.clear();
      melody(kLead);
      // When a section comes back, the second voice joins the lead.
      bool again = score_.order.find(score_.order[i]) < i;
      if (section.lines[kSecond].follows || again)
        harmonise();
      else
        melody(kSecond);
      chords();
      bass();
      drums();
      bar += section.bars;
    }
  }

  Clip mixed() {
    Clip all = silence();
    for (auto& [key, stem] : stems_) {
      Part part = key.first;
      if (part != kBass && part != kDrums)
        add_room(stem.played, band_, score_.echo_beats * 60 / score_.tempo);
      all.mix(stem.played,
              std::pow(10, (kLeadLevel + kPartLevel[part] - loudness(stem.even)) / 20));
    }
    return all;
  }

  Clip silence() const {
    return {band_.rate, band_.channels, !score_.once, bars_ * score_.bar_seconds()};
  }

  // Adds a sound that begins at a place in the section, as loud as the score is there.
  void sound(Part part, const std::vector<float>& samples, double bar, double second, double gain,
             double pan = 0) {
    auto key = std::pair(part, part == kDrums ? "" : section_->players[part]);
    auto found = stems_.find(key);
    if (found == stems_.end()) found = stems_.emplace(key, Stem{silence(), silence()}).first;
    Stem& stem = found->second;
    stem.even.mix(samples, second, gain, pan);
    stem.played.mix(samples, second, gain * std::pow(10, volume(bar) / 20), pan);
  }

  double volume(double bar) const {
    const std::vector<double>& path = section_->volume;
    double place =
        std::clamp(bar / section_->bars, 0.0, 1.0) * static_cast<double>(path.size() - 1);
    auto leg = static_cast<std::size_t>(place);
    if (leg + 1 >= path.size()) return path.back();
    return path[leg] + (path[leg + 1] - path[leg]) * (place - static_cast<double>(leg));
  }

  int raise(int floor) const { return floor + ((score_.tonic - floor) % 12 + 12) % 12; }

  // The octave in which the whole lead lies most comfortably.
  int lead_tonic() const {
    double sum = 0, length = 0;
    for (char letter : score_.order)
      for (const Mark& mark : score_.sections.at(letter).lines[kLead].marks) {
        sum += mark.length * scale_key(mark);
        length += mark.length;
      }
    double middle = score_.tonic + (length > 0 ? sum / length : 0);
    return score_.tonic + 12 * static_cast<int>(std::lround((kLeadMiddle - middle) / 12));
  }

  // Bars to seconds, the second half of each beat moved by the swing.
  double seconds(double bars) const {
    double beats = bars * score_.beats;
    double whole = std::floor(beats + 1e-6), part = std::max(0.0, beats - whole);
    part =
        part < 0.5 ? part * 2 * score_.swing : score_.swing + (part - 0.5) * 2 * (1 - score_.swing);
    return (whole + part) * 60 / score_.tempo;
  }

  double accent(double at) const {
    double beat = at * score_.beats, off = std::abs(beat - std::round(beat));
    return off > 0.01 ? kInnerStep : std::abs(at - std::round(at)) < 0.01 ? 1 : kOffBeat;
  }

  const Chord& chord_at(double at) const {
    const Chord* now = &section_->chords[0];
    for (const Chord& chord : section_->chords)
      if (chord.at <= at + 1e-6) now = &chord;
    return *now;
  }
  const Chord& chord_after(double at) const {
    for (const Chord& chord : section_->chords)
      if (chord.at > at + 1e-6) return chord;
    return *next_chord_;
  }

  int scale_key(const Mark& mark) const {
    int degree = mark.mark - '1';
    return score_.scale[degree % 7] + 12 * (degree / 7 + mark.octave) + mark.raised;
  }

  // A chord's own notes for odd steps, the scale between them for even ones.
  int chord_key(const Chord& chord, const Mark& mark) const {
    int step = (mark.mark - '1') % 7, octave = (mark.mark - '1') / 7 + mark.octave;
    int above = chord.degree + step;
    int key = step % 2 == 0 ? chord.keys[step / 2] : score_.scale[above % 7] + 12 * (above / 7);
    return key + 12 * octave + mark.raised;
  }

  void note(Part part, int key, double at, double length, double volume, double late = 0) {
    if (notes_ != nullptr) return notes_->push_back({part, key, bar_ + at, length});
    double begin = seconds(bar_ + at), end = seconds(bar_ + at + length * kHeld);
    Timbre timbre = *find_timbre(player_in(band_, section_->players[part]));
    timbre.vibrato += band_.vibrato * (part == kBass ? 0 : 1);
    Tone tone{timbre, {hz_of(key)}, std::max(0.02, end - begin - late)};
    volume *= accent(at);
    if (band_.chorus == 0 || part == kBass) {
      sound(part, render(tone, band_.rate, band_.pulse), at, begin + late, volume, kPan[part]);
      return;
    }
    for (double side : {-1.0, 1.0}) {
      tone.hz[0] = hz_of(key) * std::exp2(side * band_.chorus / 2400);
      double pan = std::clamp(kPan[part] + side * 0.45, -0.9, 0.9);
      sound(part, render(tone, band_.rate, 0), at, begin + late, volume / 2, pan);
    }
  }

  template <class Play>
  void each_mark(Part part, Play play) {
    each_mark_of(part, part, play);
  }
  // The marks of a line for the part that plays them, from the bar in which it comes in.
  template <class Play>
  void each_mark_of(Part written, Part part, Play play) {
    const Line& line = section_->lines[written];
    for (int bar = 0; line.bars > 0 && bar < section_->bars; bar += line.bars)
      for (Mark mark : line.marks) {
        mark.at += bar;
        if (mark.at > section_->enters[part] - 1e-6) play(mark);
      }
  }

  void melody(Part part) {
    each_mark(part, [&](const Mark& mark) {
      if (part == kSecond) second_busy_.push_back({mark.at, mark.at + mark.length});
      note(part, lead_tonic_ + scale_key(mark), mark.at, mark.length, 1);
    });
  }

  // The second voice finds the nearest note of the chord that lies a third or more below.
  void harmonise() {
    each_mark_of(kLead, kSecond, [&](const Mark& mark) {
      const Chord& chord = chord_at(mark.at);
      int top = scale_key(mark), best = -99;
      for (int i = 0; i < chord.size; ++i)
        for (int octave = -36; octave <= 24; octave += 12)
          if (chord.keys[i] + octave <= top - 3) best = std::max(best, chord.keys[i] + octave);
      second_busy_.push_back({mark.at, mark.at + mark.length});
      note(kSecond, lead_tonic_ + best, mark.at, mark.length, 1);
    });
  }

  // Chords lie as close together as they can, all within the octave above their floor.
  int chord_place(int key) const {
    int place = (score_.tonic + key - kChordFloor) % 12;
    return kChordFloor + (place + 12) % 12;
  }

  // A chord that is held over a change of the harmony is struck anew there.
  template <class Play>
  void each_chord(Play play) {
    each_mark(kChords, [&](Mark mark) {
      for (const Chord& next : section_->chords) {
        const double passed = next.at - mark.at;
        if (mark.mark != 'x' || passed < 1e-6 || passed > mark.length - 1e-6) continue;
        play(Mark{mark.at, passed, mark.mark});
        mark.at += passed;
        mark.length -= passed;
      }
      play(mark);
    });
  }

  void chords() {
    each_chord([&](const Mark& mark) {
      const Chord& chord = chord_at(mark.at);
      if (band_.chip() && second_plays(mark)) return;
      if (mark.mark != 'x') {
        int root = chord_place(chord.keys[0]);
        note(kChords, root + chord_key(chord, mark) - chord.keys[0], mark.at, mark.length, 1);
        return;
      }
      if (band_.chip()) {
        arpeggio(chord, mark);
        return;
      }
      std::vector<int> keys;
      for (int i = 0; i < chord.size; ++i) keys.push_back(chord_place(chord.keys[i]));
      std::sort(keys.begin(), keys.end());
      for (int i = 0; i < chord.size; ++i)
        note(kChords, keys[i], mark.at, mark.length, 0.6, i * kStrum);
      if (band_.hall > 0)
        note(kChords, keys[0] + 12, mark.at, mark.length, 0.4, chord.size * kStrum);
    });
  }

  // A chip band has one pulse left for the chords, and that only while the second voice rests.
  bool second_plays(const Mark& mark) const {
    return std::any_of(second_busy_.begin(), second_busy_.end(), [&mark](const auto& busy) {
      return mark.at < busy.second - 1e-6 && mark.at + mark.length > busy.first + 1e-6;
    });
  }

  // The lowest note of the lead while a chord sounds: the arpeggio stays below it.
  int lead_above(const Mark& chord) {
    int lowest = 999;
    each_mark(kLead, [&](const Mark& mark) {
      if (mark.at < chord.at + chord.length - 1e-6 && mark.at + mark.length > chord.at + 1e-6)
        lowest = std::min(lowest, lead_tonic_ + scale_key(mark));
    });
    return lowest;
  }

  void arpeggio(const Chord& chord, const Mark& mark) {
    double begin = seconds(bar_ + mark.at), end = seconds(bar_ + mark.at + mark.length * kHeld);
    Timbre timbre = *find_timbre(section_->players[kChords]);
    double fall = std::exp(-3 * kArpeggioSeconds / timbre.decay), sustain = timbre.sustain;
    double level = 1 - sustain;
    timbre.attack = 0.001;
    timbre.release = 0.004;
    timbre.sustain = 1;
    int highest = 0;
    for (int i = 0; i < chord.size; ++i) highest = std::max(highest, chord_place(chord.keys[i]));
    const int octave = highest + 12 > lead_above(mark) ? 0 : 12;
    for (int i = 0; begin < end; ++i, begin += kArpeggioSeconds, level *= fall) {
      int key = chord_place(chord.keys[i % chord.size]) + octave;
      if (notes_ != nullptr) {
        notes_->push_back({kChords, key, bar_ + mark.at, mark.length});
        continue;
      }
      Tone tone{timbre, {hz_of(key)}, kArpeggioSeconds - timbre.release};
      sound(kChords, render(tone, band_.rate, band_.pulse), mark.at, begin,
            accent(mark.at) * (sustain + level));
    }
  }

  int bass_key(int key) const {
    int place = raise(kBassFloor) + key;
    while (place >= kBassFloor + 12) place -= 12;
    while (place < kBassFloor) place += 12;
    return place;
  }

  // From above one walks down in the key: a foreign note would rub the chord that still sounds.
  int step_above(int key) const {
    const bool whole = std::ranges::count(score_.scale, (key + 2 - score_.tonic) % 12) > 0;
    return key + (whole ? 2 : 1);
  }

  // From below a semitone leads best, if it belongs to the chord that still sounds or to the key.
  int step_below(int key, const Chord& chord) const {
    const int place = (key - 1 - score_.tonic) % 12;
    const bool half = std::ranges::count(score_.scale, place) > 0 ||
                      std::any_of(chord.keys.begin(), chord.keys.begin() + chord.size,
                                  [place](int tone) { return tone % 12 == place; });
    return key - (half ? 1 : 2);
  }

  void bass() {
    each_mark(kBass, [&](const Mark& mark) {
      const Chord& chord = chord_at(mark.at);
      int root = bass_key(chord.bass);
      int key = 0;
      if (mark.mark == '>') {
        // One step short of the next root, from the side on which this note lies.
        int next = bass_key(chord_after(mark.at).bass);
        if (next == root)
          key = root + 7 - 12;
        else
          key = next > root ? step_below(next, chord) : step_above(next);
      } else if (chord.bass == chord.keys[0]) {
        key = root + chord_key(chord, mark) - chord.keys[0];
      } else {
        key = mark.mark == '1' ? root : bass_key(chord_key(chord, mark));
      }
      note(kBass, key, mark.at, mark.length, 1);
    });
  }

  void drums() {
    if (notes_ != nullptr) return;
    const Line& fill = score_.fill;
    double last = section_->bars - fill.bars;
    each_mark(kDrums, [&](const Mark& mark) {
      if (mark.at < last - 1e-6 || fill.bars == 0) hit(mark);
    });
    if (section_->lines[kDrums].bars == 0) return;
    for (Mark mark : fill.marks) {
      mark.at += last;
      if (mark.at > section_->enters[kDrums] - 1e-6) hit(mark);
    }
  }

  void hit(const Mark& mark) {
    char letter = drum_letter(mark.mark);
    if (letter != mark.mark) drum('h', mark.at);
    drum(letter, mark.at);
  }

  void drum(char letter, double at) {
    auto [place, fresh] = kit_.try_emplace(letter);
    if (fresh) {
      Band dry = band_;
      dry.echo = dry.hall = 0;
      dry.pulse = band_.chip_drums ? band_.pulse : 0;
      place->second = play_effect(drum_recipe(band_, letter), dry).side[0];
    }
    double pan = letter == 'h' || letter == 'o' ? 0.3 : letter == 'b' || letter == 'j' ? -0.4 : 0;
    sound(kDrums, place->second, at, seconds(bar_ + at), accent(at), pan);
  }

  const Score& score_;
  const Band& band_;
  std::map<std::pair<Part, std::string>, Stem> stems_;
  std::map<char, std::vector<float>> kit_;
  int bars_ = 0, bar_ = 0;
  int lead_tonic_ = 0;
  const Section* section_ = nullptr;
  const Chord* next_chord_ = nullptr;
  std::vector<std::pair<double, double>> second_busy_;
  std::vector<Played>* notes_ = nullptr;  // where they are written instead of being played
};

// Lifts what is too soft. The lift comes and goes within half a beat inside its section, so that
// the neighbours and the loop's seam stay as they are.
void lift_soft_sections(const Score& score, Clip& clip) {
  const std::vector<double> loud = loudness_by_section(score, clip);
  const double least = std::ranges::max(loud) - kSoftest;
  const double glide = 30 / score.tempo * clip.rate;
  double begin = 0;
  for (std::size_t i = 0; i < loud.size(); ++i) {
    double end = begin + score.sections.at(score.order[i]).bars * score.bar_seconds() * clip.rate;
    if (loud[i] < least)
      for (auto k = static_cast<std::size_t>(begin); k < std::min(clip.size(), std::size_t(end));
           ++k) {
        double at = static_cast<double>(k);
        double there = std::clamp(std::min(at - begin, end - at) / glide, 0.0, 1.0);
        auto gain = static_cast<float>(std::pow(10, there * (least - loud[i]) / 20));
        for (int side = 0; side < clip.channels; ++side) clip.side[side][k] *= gain;
      }
    begin = end;
  }
}

}  // namespace

Clip play_score(const Score& score, const Band& band) {
  Clip clip = Player(score, band).play();
  lift_soft_sections(score, clip);
  return clip;
}

std::vector<Played> notes_of(const Score& score, const Band& band) {
  return Player(score, band).write_down();
}

std::vector<double> loudness_by_section(const Score& score, const Clip& clip) {
  std::vector<double> all;
  double bar = 0, samples_a_bar = score.bar_seconds() * clip.rate;
  for (char letter : score.order) {
    double next = bar + score.sections.at(letter).bars;
    Clip section(clip.rate, clip.channels, false, 0);
    for (int side = 0; side < clip.channels; ++side) {
      auto begin = clip.side[side].begin();
      section.side[side].assign(begin + std::lround(bar * samples_a_bar),
                                begin + std::lround(next * samples_a_bar));
    }
    all.push_back(loudness(section));
    bar = next;
  }
  return all;
}

}  // namespace sound
