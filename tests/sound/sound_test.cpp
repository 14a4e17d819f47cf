#include "engine/sound/sound.h"

#include <gtest/gtest.h>
#include <sndfile.h>
#include <stdlib.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <atomic>
#include <chrono>
#include <cmath>
#include <deque>
#include <filesystem>
#include <fstream>
#include <functional>
#include <map>
#include <numbers>
#include <regex>
#include <set>
#include <thread>

#include "engine/outside/assets.h"
#include "engine/sound/speaker.h"
#include "sound/ogg.h"
#include "sound/recipes.h"
#include "sound/score.h"
#include "sound/tone.h"
#include "tests/asset_file.h"

using namespace sound;

namespace {

constexpr double kMasterGain = 0.25;  // with which the game starts

double strength(const std::vector<float>& samples, double hz, int rate) {
  double re = 0, im = 0;
  for (std::size_t i = 0; i < samples.size(); ++i) {
    double angle = 2 * std::numbers::pi * hz * static_cast<double>(i) / rate;
    re += samples[i] * std::cos(angle);
    im += samples[i] * std::sin(angle);
  }
  return re * re + im * im;
}

TEST(Tones, EveryInstrumentIsInTune) {
  constexpr int kRate = 22050;
  for (const char* name : {"square", "thin", "body", "flute", "strings", "guitar", "harp", "banjo",
                           "double", "mallet", "steel", "bell", "box", "tuba"})
    for (double hz : {110.0, 440.0, 1046.5})
      for (double pulse : {0.0, 1.0}) {
        Timbre timbre = *find_timbre(name);
        timbre.vibrato = 0;
        std::vector<float> samples = render({timbre, {hz}, 0.6}, kRate, pulse);
        int best = -99;
        double most = 0;
        for (int cents = -40; cents <= 40; cents += 4) {
          double found = strength(samples, hz * std::exp2(cents / 1200.0), kRate);
          if (found > most) most = found, best = cents;
        }
        EXPECT_LE(std::abs(best), 8) << name << " at " << hz << " Hz";
      }
}

TEST(Scores, MistakesAreNamedByPlaceAndBar) {
  struct Case {
    const char* text;
    const char* complaint;
  };
  const std::string head = "key C major\nplay A\nA:\n";
  for (auto [text, complaint] : {
           Case{"harmony 1 | 4 | 5 | 1\nlead 1-3- | 5-3-1 | 1 | 1",
                "section A, lead, bar 2: 5 steps"},
           Case{"harmony 1 | 4 | 8 | 1", "section A, harmony, bar 3: no chord: '8'"},
           Case{"harmony 1 | 4 | 5 | 1\nlead 1 | 3 | 5", "section A, lead, bar 3: ends before"},
           Case{"harmony 1 | 4\nbass 1 | 1?3.", "section A, bass, bar 2: '?'"},
           Case{"harmony 1\nlead x", "section A, lead, bar 1: 'x'"},
           Case{"harmony 1\ndrums kzk.", "section A, drums, bar 1: 'z'"},
           Case{"harmony 1 | 1\nlead 1 | .-", "section A, lead, bar 2: there is no note to hold"},
           Case{"lead 1", "section A, no harmony"},
           Case{"harmony 1\nwith kazoo", "no instrument is called 'kazoo'"},
           Case{"harmony 1\nloud p q", "section A, loud, 'q' is neither loud nor soft"},
           Case{"harmony 1\nrest cook", "section A, rest, no part is called 'cook'"},
           Case{"harmony 1\nenter bass", "section A, enter, a part and its bar belong together"},
           Case{"harmony 1\nB:\nharmony 4", "section B is never played"},
           Case{"harmony 1\nswing .86", "the swing limps"},
       }) {
    try {
      read_score(head + text, false);
      ADD_FAILURE() << "no complaint about: " << text;
    } catch (const Mistake& mistake) {
      EXPECT_NE(std::string(mistake.what()).find(complaint), std::string::npos) << mistake.what();
    }
  }
}

TEST(Scores, TheLoopsEndRingsOnIntoItsStart) {
  // A single long-ringing note at the end of the bar is heard at its beginning.
  constexpr const char* kText =
      "key C major\ntempo 120\nwith bell\nplay A\nA:\nharmony 1\nlead ...1";
  for (const char* asset : {"bgm_ORVO_x", "bgm_x", "bgm_KAVRA_x"}) {
    Score score = read_score(kText, false);
    Clip loop = play_score(score, band_of(asset));
    EXPECT_EQ(loop.size(), static_cast<std::size_t>(2 * loop.rate)) << asset;
    EXPECT_GT(std::abs(loop.side[0][40]) + std::abs(loop.side[0][60]), 0) << asset;
    score.once = true;
    Clip once = play_score(score, band_of(asset));
    EXPECT_EQ(once.side[0][40], 0) << asset;
    EXPECT_GT(once.size(), loop.size()) << asset;
  }
}

TEST(Scores, SectionsSwellAndPartsRestAndEnter) {
  Score score = read_score(R"(
key C major
play A B C
A:
harmony 1 | 1
lead    1111 | 1111
B:
as      A
loud    pp ff
C:
as      A
enter   lead 2
)",
                           false);
  Clip clip = play_score(score, band_of("snd_ORVO_x"));
  std::vector<double> loud = loudness_by_section(score, clip);
  EXPECT_NEAR(loud[0], loud[2], 0.5);
  auto bar = static_cast<std::size_t>(score.bar_seconds() * clip.rate);
  auto highest = [&](std::size_t which) {
    auto begin = clip.side[0].begin() + static_cast<std::ptrdiff_t>(which * bar + bar / 8);
    return *std::max_element(begin, begin + static_cast<std::ptrdiff_t>(bar / 2));
  };
  EXPECT_LT(highest(2), highest(0) / 2);
  EXPECT_GT(highest(3), highest(2) * 2);
  EXPECT_EQ(highest(4), 0);
  EXPECT_NEAR(highest(5), highest(0), 0.01);
}

// A long note a semitone beside a note of its chord is nearly always a slip of the pen.
TEST(Scores, LongNotesFitTheirChords) {
  for (const Music& music : all_music())
    for (const Track& track : tracks_of(music.text)) {
      Score score = read_score(music.text, track.night);
      for (auto& [letter, section] : score.sections)
        for (const Mark& mark : section.lines[kLead].marks) {
          if (mark.length * score.beats < 1.5) continue;
          int degree = mark.mark - '1';
          int key = score.scale[degree % 7] + 12 + mark.raised;
          const Chord* chord = nullptr;
          for (const Chord& next : section.chords)
            if (next.at <= mark.at + 1e-6) chord = &next;
          bool inside = false, rubs = false;
          for (int i = 0; i < chord->size; ++i) {
            int apart = (key - chord->keys[i] + 24) % 12;
            inside |= apart == 0;
            rubs |= apart == 1;
          }
          EXPECT_TRUE(inside || !rubs) << track.asset << ", section " << letter << ", bar "
                                       << static_cast<int>(mark.at) + 1 << ": " << mark.mark;
        }
    }
}

// In semitones above the tonic.
int key_of(const Score& score, const Mark& mark) {
  const int degree = mark.mark - '1';
  return score.scale.at(degree % 7) + 12 * (degree / 7 + mark.octave) + mark.raised;
}

// Where a chord bends a step of the key, a tune bends it too or moves on by a semitone.
TEST(Scores, BendTheStepsThatTheirChordsBend) {
  for (const Music& music : all_music())
    for (const Track& track : tracks_of(music.text)) {
      const Score score = read_score(music.text, track.night);
      for (const auto& [letter, section] : score.sections)
        for (Part part : {kLead, kSecond}) {
          const std::vector<Mark>& marks = section.lines[part].marks;
          for (std::size_t i = 0; i + 1 < marks.size(); ++i) {
            const auto chord = std::ranges::find_if(
                section.chords.rbegin(), section.chords.rend(),
                [&](const Chord& one) { return one.at <= marks[i].at + 1e-6; });
            const int key = key_of(score, marks[i]);
            bool otherwise = false;
            for (int tone = 0; tone < chord->size; ++tone)
              otherwise |= (chord->degree + 2 * tone) % 7 == (marks[i].mark - '1') % 7 &&
                           (key - chord->keys[tone]) % 12 != 0;
            EXPECT_TRUE(!otherwise || std::abs(key_of(score, marks[i + 1]) - key) <= 1)
                << track.asset << ", section " << letter << ", bar "
                << static_cast<int>(marks[i].at + 1e-6) + 1 << ": " << marks[i].mark;
          }
        }
    }
}

// A section, and the tune itself when it begins again, is taken up near where the last one ended: a
// fall by an octave sounds as if the tune had been cut. A lift is welcome.
TEST(Scores, LeadTheMelodyHome) {
  constexpr int kSixth = 9;
  for (const Music& music : all_music())
    for (const Track& track : tracks_of(music.text)) {
      const Score score = read_score(music.text, track.night);
      if (score.once) continue;
      for (std::size_t i = 0; i < score.order.size(); ++i) {
        const char now = score.order[i], next = score.order[(i + 1) % score.order.size()];
        const Mark& last = score.sections.at(now).lines[kLead].marks.back();
        const Mark& first = score.sections.at(next).lines[kLead].marks.front();
        EXPECT_LE(key_of(score, last) - key_of(score, first), kSixth)
            << track.asset << ", from section " << now << " to " << next;
      }
    }
}

// Two tunes over one long row of chords sound like one, in whatever key.
TEST(Scores, HaveTheirOwnRowsOfChords) {
  constexpr std::size_t kLong = 8;  // bars
  constexpr int kNextBar = -1;
  std::map<std::vector<int>, std::string> known;
  for (const Music& music : all_music())
    for (const Track& track : tracks_of(music.text)) {
      const Score score = read_score(music.text, track.night);
      std::vector<std::vector<Chord>> bars;
      for (char letter : score.order) {
        const Section& section = score.sections.at(letter);
        const std::size_t begin = bars.size();
        bars.resize(begin + static_cast<std::size_t>(section.bars));
        for (const Chord& chord : section.chords)
          bars[begin + static_cast<std::size_t>(chord.at + 1e-6)].push_back(chord);
      }
      for (std::size_t first = 0; first < bars.size(); ++first) {
        if (score.once && first + kLong > bars.size()) break;
        std::vector<int> row;
        for (std::size_t i = 0; i < kLong; ++i) {
          for (const Chord& chord : bars[(first + i) % bars.size()])
            for (int tone = 0; tone < 3; ++tone)
              row.push_back((chord.keys.at(tone) - bars[first][0].keys[0] + 36) % 12);
          row.push_back(kNextBar);
        }
        const auto [other, is_new] = known.emplace(row, music.name);
        EXPECT_TRUE(is_new || other->second == music.name)
            << track.asset << " and " << other->second << ", from bar " << first + 1;
      }
    }
}

// What is held or on its way while the harmony changes fits both chords.
TEST(Scores, AccompanyEachChordWithItsOwnNotes) {
  const Score score =
      read_score("key C major\nplay A\nA:\nharmony 5 1 | 3 | 4 | 5\nchords x\nbass 1-->", false);
  std::map<std::pair<Part, double>, std::set<int>> played;  // notes of a part by its beat
  for (const Played& note : notes_of(score, band_of("snd_x")))
    played[{note.part, note.at * score.beats}].insert(note.key % 12);
  EXPECT_EQ((played[{kChords, 0}]), (std::set{7, 11, 2}));
  EXPECT_EQ((played[{kChords, 2}]), (std::set{0, 4, 7}));
  EXPECT_EQ((played[{kBass, 3}]), std::set{5}) << "F leads down to E";
  EXPECT_EQ((played[{kBass, 7}]), std::set{4}) << "E leads up to F";
  EXPECT_EQ((played[{kBass, 11}]), std::set{5}) << "F sharp would rub the F of the chord";
}

TEST(Scores, BassesBelongToTheirChords) {
  for (const Music& music : all_music())
    for (auto& [letter, section] : read_score(music.text, false).sections)
      for (const Chord& chord : section.chords) {
        bool inside = std::any_of(chord.keys.begin(), chord.keys.begin() + chord.size,
                                  [&chord](int key) { return (key - chord.bass) % 12 == 0; });
        EXPECT_TRUE(inside) << music.name << ", section " << letter << ", bar "
                            << static_cast<int>(chord.at) + 1;
      }
}

// The second voice that nobody wrote goes with the lead, a third or more below it, in its chord.
TEST(Scores, AddASecondVoiceThatRubsNobody) {
  constexpr double kSame = 1e-6;
  constexpr int kThird = 3, kOctave = 12;
  int found = 0;
  for (const Music& music : all_music())
    for (const Track& track : tracks_of(music.text)) {
      const Score score = read_score(music.text, track.night);
      std::map<Part, std::vector<Played>> played;
      for (const Played& note : notes_of(score, band_of(track.asset)))
        played[note.part].push_back(note);
      double bar = 0;
      for (std::size_t i = 0; i < score.order.size(); ++i) {
        const Section& section = score.sections.at(score.order[i]);
        const double begin = bar - kSame, end = bar += section.bars;
        if (!section.lines[kSecond].follows && score.order.find(score.order[i]) == i) continue;
        for (const Played& second : played[kSecond]) {
          if (second.at < begin || second.at > end - kSame) continue;
          const auto lead = std::ranges::find_if(played[kLead], [&second](const Played& note) {
            return std::abs(note.at - second.at) < kSame;
          });
          const Chord* chord = nullptr;
          for (const Chord& next : section.chords)
            if (next.at <= second.at - begin) chord = &next;
          const std::string place =
              track.asset + ", bar " + std::to_string(static_cast<int>(second.at + kSame) + 1);
          ASSERT_NE(lead, played[kLead].end()) << place;
          EXPECT_GE(lead->key - second.key, kThird) << place;
          EXPECT_LT(lead->key - second.key, kOctave) << place << ": far below";
          EXPECT_TRUE(
              std::any_of(chord->keys.begin(), chord->keys.begin() + chord->size,
                          [&](int key) { return (second.key - score.tonic - key) % kOctave == 0; }))
              << place << ": beside its chord";
          ++found;
        }
      }
    }
  EXPECT_GT(found, 1000);
}

TEST(Scores, GiveTheBassToWhoeverPlaysLow) {
  const std::set<std::string> kLow = {"bass", "double", "tuba"};
  for (const Music& music : all_music()) {
    if (music.name == std::string("logo")) continue;  // a music box has none
    for (const Track& track : tracks_of(music.text))
      for (const auto& [letter, section] : read_score(music.text, track.night).sections)
        for (Part part : {kLead, kSecond, kChords, kBass})
          EXPECT_EQ(kLow.contains(section.players[part]), part == kBass)
              << track.asset << ", section " << letter << ": " << section.players[part];
  }
}

// Whoever stays longer than a tune must not stand there in silence.
TEST(Scores, EndOnlyWhereTheMomentDoes) {
  const std::regex moments("(course_)?clear(_.*)?|dead|gameover|hurryup|intro|logo");
  for (const Music& music : all_music())
    for (const Track& track : tracks_of(music.text))
      EXPECT_EQ(read_score(music.text, track.night).once, std::regex_match(music.name, moments))
          << track.asset;
}

TEST(Scores, HurryWhereABossFights) {
  constexpr double kQuick = 150;
  int found = 0;
  for (const Music& music : all_music())
    for (const Track& track : tracks_of(music.text)) {
      if (track.asset.find("boss") == std::string::npos) continue;
      ++found;
      EXPECT_GT(read_score(music.text, track.night).tempo, kQuick) << track.asset;
    }
  EXPECT_GT(found, 0);
}

// Two sounds differ in more than their pitch: what is left of a recipe without it is its own.
TEST(Effects, AreNeverAnotherOneAtOtherPitches) {
  const std::regex pitch("( [A-G][#b]?[0-9]| [0-9][0-9.]*)(>[A-G0-9#b.]+)*(?= [0-9.])"),
      rise(" \\^[-0-9.]+");
  std::map<std::string, std::string> known;
  for (const Effects& file : all_effects())
    for (const Effect& effect : read_effects(file.text)) {
      const std::string rest =
          std::regex_replace(std::regex_replace(effect.recipe, rise, ""), pitch, " ~");
      const auto [other, is_new] = known.emplace(rest, effect.assets.front());
      EXPECT_TRUE(is_new) << effect.assets.front() << " and " << other->second;
    }
}

TEST(Effects, NoStrokeDrownsTheOthers) {
  EXPECT_THROW(play_effect("body 200 .1 + noise 900 .1 *1.5", band_of("snd_x"), 0), Mistake);
}

TEST(Effects, OfLoopsHaveNoGap) {
  for (const char* recipe : {"buzz 110 .05 x12 =", "buzz 110 .6 = + noise 900 .3 = @.2"})
    EXPECT_THROW(play_effect(recipe, band_of("snd_x"), 0.9), Mistake) << recipe;
  EXPECT_NO_THROW(play_effect("buzz 110 .05 x18 = + noise 900 .3 = @.6", band_of("snd_x"), 0.9));
}

// The notes that a recipe names, as key numbers: 69 is the A of 440 Hz.
std::vector<int> keys_in(const std::string& recipe) {
  constexpr std::string_view kSteps = "C D EF G A B";
  const std::regex note(" ([A-G])([#b]?)([0-9])");
  std::vector<int> keys;
  for (std::sregex_iterator at(recipe.begin(), recipe.end(), note), end; at != end; ++at) {
    const int bent = (*at)[2] == "#" ? 1 : (*at)[2] == "b" ? -1 : 0;
    keys.push_back(static_cast<int>(kSteps.find((*at)[1].str())) + bent +
                   12 * (std::stoi((*at)[3]) + 1));
  }
  return keys;
}

// What sounds over any tune sings notes that most of them have in their key.
TEST(Effects, SingInTheKeysOfMostTunes) {
  constexpr double kMost = 0.7;
  std::array<double, 12> tunes{};  // that have this note
  double all = 0;
  for (const Music& music : all_music()) {
    if (!tracks_of(music.text).front().asset.starts_with("bgm_")) continue;
    const Score score = read_score(music.text, false);
    for (int step : score.scale) ++tunes.at(static_cast<std::size_t>(score.tonic + step) % 12);
    ++all;
  }
  const std::regex names(
      "snd_((TESK|KAVRA)_)?(coin.*|pink_coin.|1up.*|checkpoint|getkey|(hen_)?powerup(_second|_cap)?"
      "|kick.*)");
  int found = 0;
  for (const Effects& file : all_effects())
    for (const Effect& effect : read_effects(file.text)) {
      if (!std::regex_match(asset_name(effect.assets.back()), names)) continue;
      for (int key : keys_in(effect.recipe)) {
        ++found;
        EXPECT_GE(tunes.at(static_cast<std::size_t>(key) % 12) / all, kMost)
            << effect.assets.back() << ": " << key;
      }
    }
  EXPECT_GT(found, 0);
}

// So the block can tune them by its height.
TEST(Effects, OfTheMusicBlocksPlayersAreAllInC) {
  int players = 0;
  for (const Effects& file : all_effects())
    for (const Effect& effect : read_effects(file.text)) {
      if (!effect.assets.front().starts_with("snd_musicblock_")) continue;
      ++players;
      for (int key : keys_in(effect.recipe)) EXPECT_EQ(key % 12, 0) << effect.assets.front();
    }
  EXPECT_EQ(players, 16);
}

// One hears that a row of hits or of rare coins gets longer: each goes higher than the last.
TEST(Effects, ClimbInARow) {
  std::map<std::string, int> highest;
  for (const Effects& file : all_effects())
    for (const Effect& effect : read_effects(file.text))
      for (const std::string& asset : effect.assets) {
        const std::vector<int> keys = keys_in(effect.recipe);
        if (!keys.empty()) highest[asset] = std::ranges::max(keys);
      }
  for (auto [row, first, last] : {std::tuple{"snd_kick", 2, 7},
                                  {"snd_KAVRA_kick_", 1, 7},
                                  {"snd_KAVRA_minirebote_", 1, 7},
                                  {"snd_KAVRA_spinstomp_", 1, 8},
                                  {"snd_pink_coin", 1, 5}})
    for (int i = first; i < last; ++i)
      EXPECT_LT(highest.at(row + std::to_string(i)), highest.at(row + std::to_string(i + 1)))
          << row << i;
}

// What is heard all the time stays behind what matters.
TEST(Effects, ComeForwardAsFarAsTheyMatter) {
  const std::pair<const char*, Rank> kRanks[] = {
      {"pmeter|step_(normal|block|airship|penguin).*", Rank::faint},
      {"coin|jump|smalljump|bigjump|spin|spinjump|airspin|skid|swim", Rank::soft},
      {"powerup|powerdown|1up|explode", Rank::bold}};
  for (const auto& [names, rank] : kRanks) {
    const std::regex wanted("snd_((ORVO|TESK|KAVRA)_)?(" + std::string(names) + ")");
    int found = 0;
    for (const Effects& file : all_effects())
      for (const Effect& effect : read_effects(file.text))
        for (const std::string& asset : effect.assets) {
          if (!std::regex_match(asset_name(asset), wanted)) continue;
          ++found;
          EXPECT_EQ(effect.rank, rank) << asset;
        }
    EXPECT_GT(found, 0) << names;
  }
}

TEST(SoundAssets, HoldEverySoundThatTheCodeNames) {
  Pak pak(kAssetFile);
  std::set<std::string_view> names;
  for (const PakRecord& record : pak.records())
    if (record.kind == AssetKind::sound) names.insert(record.name);
  for (const Recording* recording : all_recordings()) {
    std::string_view name = recording->name;
    EXPECT_TRUE(names.contains(name) || name.find("test") != name.npos) << name;
  }
}

// What would be heard goes into a file.
struct Sounds : testing::Test {
  static inline const std::filesystem::path folder =
      std::filesystem::temp_directory_path() / ("sounds" + std::to_string(getpid()));
  static void SetUpTestSuite() {
    load_assets(kAssetFile);
    std::filesystem::create_directory(folder);
    std::ofstream(folder / "settings") << "[wave]\nfile = " << (folder / "heard.wav").string();
    setenv("ALSOFT_CONF", (folder / "settings").c_str(), 1);
    setenv("ALSOFT_DRIVERS", "wave", 1);
  }
  static void TearDownTestSuite() { std::filesystem::remove_all(folder); }
  static std::vector<float> heard_at_the_left() {
    SF_INFO info{};
    SNDFILE* file = sf_open((folder / "heard.wav").c_str(), SFM_READ, &info);
    if (file == nullptr) return {};
    const auto channels = static_cast<std::size_t>(info.channels);
    std::vector<float> all(static_cast<std::size_t>(info.frames) * channels), left;
    sf_readf_float(file, all.data(), info.frames);
    sf_close(file);
    for (std::size_t i = 0; i < all.size(); i += channels) left.push_back(all[i]);
    return left;
  }
  // What is heard of a performance that takes so long. On a busy machine the device may wake up
  // when it is over: then all is played again, with more time.
  static std::vector<float> listen(std::chrono::milliseconds time,
                                   const std::function<void(std::chrono::milliseconds)>& perform) {
    constexpr int kTries = 5;
    std::vector<float> heard;
    for (int i = 0; i < kTries && std::ranges::all_of(heard, is_silent); ++i, time *= 2) {
      std::filesystem::remove(folder / "heard.wav");
      reset_sounds();
      open_speaker();
      perform(time);
      close_speaker();
      heard = heard_at_the_left();
    }
    return heard;
  }
  static bool is_silent(float sample) { return std::abs(sample) < 1e-4F; }
};

// The end of a level waits for its jingle, but comes at this frame at the earliest.
TEST_F(Sounds, JinglesAreOverWhenTheLevelEnds) {
  constexpr int kCastle = 480, kOthers = 360;
  for (auto [name, most] : {std::pair{"snd_ORVO_course_clear_castle", kCastle},
                            {"snd_TESK_course_clear_castle", kCastle},
                            {"bgm_pelkclear_castle", kCastle},
                            {"snd_KAVRA_clear_castle", kCastle},
                            {"bgm_orvo1clear", kOthers},
                            {"snd_TESK_course_clear", kOthers},
                            {"snd_KAVRA_clear", kOthers}}) {
    EXPECT_TRUE(sound_named(name).recorded()) << name;
    EXPECT_LE(sound_named(name).frames(), most) << name;
  }
}

// Rules wait for sounds to end, so nothing may depend on who listens.
TEST_F(Sounds, EndInTheSameFrameWithAndWithoutADevice) {
  using namespace std::chrono_literals;
  constexpr Sound kCoin = snd<"snd_coin">, kClear = snd<"bgm_pelkclear">;
  auto frames_played = [&](std::chrono::milliseconds time_to_start) {
    reset_sounds();
    snd<"bgm_ground">.play();
    for (int i = 0; i < 100; ++i) kCoin.play();  // more than are heard at once
    Voice clear = kClear.play();
    kClear.pitch(1.1);
    std::this_thread::sleep_for(time_to_start);
    std::vector<int> ends;
    for (int frame = 0; kClear.playing() && frame < 1000; ++frame) {
      if (frame == 20) clear.rewind();
      if (frame == 40) kClear.pause();
      if (frame == 90) kClear.resume();
      sound_frame();
      if (!kCoin.playing() && ends.empty()) ends.push_back(frame);
      if (!kClear.playing()) ends.push_back(frame);
    }
    EXPECT_TRUE(snd<"bgm_ground">.playing());
    reset_sounds();
    return ends;
  };
  std::vector<int> alone = frames_played(0ms);
  EXPECT_EQ(alone.size(), 2u);
  open_speaker();
  EXPECT_EQ(frames_played(100ms), alone);
  close_speaker();
}

TEST_F(Sounds, ManyEqualOnesAreHardlyLouderThanOne) {
  using namespace std::chrono_literals;
  auto loudest = [](int coins) {
    const std::vector<float> heard = listen(600ms, [coins](std::chrono::milliseconds time) {
      for (int i = 0; i < coins; ++i) {  // each in a frame of its own
        snd<"snd_coin">.play();
        sound_frame();
        std::this_thread::sleep_for(16ms);
      }
      std::this_thread::sleep_for(time);
    });
    return std::ranges::max(heard);
  };
  // A machine that is too busy hears late ones together: not each time, though.
  bool hardly = false;
  for (int tries = 0; tries < 3 && !hardly; ++tries) hardly = loudest(20) < 2 * loudest(1);
  EXPECT_TRUE(hardly);
}

TEST_F(Sounds, NeverClipAtFullVolume) {
  using namespace std::chrono_literals;
  std::vector<float> heard;
  float most = 0;
  // A machine that is too busy begins to listen when the loudest is over: not each time, though.
  for (int tries = 0; tries < 3 && most < 0.5; ++tries) {
    heard = listen(600ms, [](std::chrono::milliseconds time) {
      master_gain(1);
      for (Sound sound : {snd<"bgm_ground">, snd<"snd_KAVRA_explode">, snd<"snd_KAVRA_granth">,
                          snd<"snd_KAVRA_switch">, snd<"snd_KAVRA_powerdown">,
                          snd<"snd_KAVRA_kick">, snd<"snd_coin">, snd<"snd_checkpoint">})
        sound.play();
      sound_frame();
      std::this_thread::sleep_for(time);
    });
    master_gain(kMasterGain);
    for (float sample : heard) most = std::max(most, std::abs(sample));
  }
  EXPECT_GT(most, 0.5);
  EXPECT_LE(most, 1.00001);  // the limiter rounds
  // A wave that is cut off stays at the top, a round one only passes it.
  constexpr int kPassing = 6;
  int stays = 0, longest = 0;
  for (float sample : heard) {
    stays = std::abs(sample) > 0.9999 ? stays + 1 : 0;
    longest = std::max(longest, stays);
  }
  EXPECT_LT(longest, kPassing);
}

TEST_F(Sounds, AreAsLoudInMonoAndFadeWhenTheyAreCut) {
  using namespace std::chrono_literals;
  const std::array<const char*, 2> names{"snd_test_mono", "snd_test_stereo"};
  static std::deque<Baked> baked;  // the speaker reads it on
  for (int channels : {1, 2}) {
    Clip tone(22050, channels, false, 2);
    for (std::size_t i = 0; i < tone.size(); ++i)
      tone.side[0][i] = 0.25F * static_cast<float>(std::sin(0.15 * static_cast<double>(i)));
    tone.side[1] = tone.side[0];
    const Baked& sound = baked.emplace_back(encode(tone, 0.5));
    load_sounds({{AssetKind::sound, names.at(static_cast<std::size_t>(channels) - 1), sound.head,
                  sound.body, static_cast<std::uint32_t>(sound.body.size())}});
  }
  struct Cut {
    float loudest = 0, end = 0;
  };
  auto cut_off = [](const char* name) -> Cut {
    std::vector<float> heard = listen(250ms, [name](std::chrono::milliseconds time) {
      Voice voice = sound_named(name).play();
      sound_frame();
      std::this_thread::sleep_for(time);
      voice.stop();
      std::this_thread::sleep_for(time);
    });
    for (float& sample : heard) sample = std::abs(sample);
    while (!heard.empty() && is_silent(heard.back())) heard.pop_back();
    if (heard.size() <= 100) return {};
    return {std::ranges::max(heard), std::ranges::max(std::span(heard).last(6))};
  };
  // A machine that is too busy loses pieces of it: not each time, though.
  bool equal = false, fade = false;
  for (int tries = 0; tries < 3 && !(equal && fade); ++tries) {
    const Cut mono = cut_off(names[0]), stereo = cut_off(names[1]);
    equal = mono.loudest > 0 && std::abs(stereo.loudest / mono.loudest - 1) < 0.1;
    fade = mono.end < 0.1F * mono.loudest && stereo.end < 0.1F * stereo.loudest;
  }
  EXPECT_TRUE(equal);
  EXPECT_TRUE(fade);
}

struct Heard {
  std::string name;
  double loud, lasting;         // its loudness, and that over all its time
  double offset, seam, breath;  // breath: decibels between its softest and loudest section
  double seconds, hz, rise;     // how high it is by and large, and by how many octaves it rises
};

// The pitch that a sound has by and large, before and after half of its strength has passed.
std::pair<double, double> course_of(const std::vector<float>& samples, int rate) {
  double all = 0, passed = 0;
  for (float sample : samples) all += sample * sample;
  std::array<double, 2> strength{}, steps{};
  for (std::size_t i = 1; i < samples.size(); ++i) {
    const double step = samples[i] - samples[i - 1], power = samples[i] * samples[i];
    passed += power;
    const std::size_t half = passed > all / 2;
    strength[half] += power;
    steps[half] += step * step;
  }
  auto hz = [&](std::size_t half) {
    return std::sqrt(steps[half] / strength[half]) * rate / (2 * std::numbers::pi);
  };
  return {hz(0), hz(1)};
}

double breath_of(const std::string& name, const Clip& clip) {
  for (const Music& music : all_music())
    for (const Track& track : tracks_of(music.text)) {
      if (asset_name(track.asset) != name) continue;
      std::vector<double> loud = loudness_by_section(read_score(music.text, track.night), clip);
      auto [least, most] = std::ranges::minmax(loud);
      return most - least;
    }
  return 0;
}

std::vector<Heard> hear_all() {
  Pak pak(kAssetFile);
  std::vector<PakRecord> sounds;
  for (const PakRecord& record : pak.records())
    if (record.kind == AssetKind::sound) sounds.push_back(record);
  std::vector<Heard> heard(sounds.size());
  std::atomic<std::size_t> next = 0;
  std::vector<std::jthread> workers;
  for (int i = 0; i < 4; ++i)
    workers.emplace_back([&] {
      for (std::size_t k; (k = next++) < sounds.size();) {
        Clip clip = decode(sounds[k].unpack());
        double sum = 0;
        for (float sample : clip.side[0]) sum += sample;
        std::string name(sounds[k].name);
        const bool tune = sounds[k].name.starts_with("bgm_");
        const auto [first, second] =
            tune ? std::pair{1.0, 1.0} : course_of(clip.side[0], clip.rate);
        heard[k] = {name,
                    loudness(clip),
                    lasting_loudness(clip),
                    sum / static_cast<double>(clip.size()),
                    seam(clip),
                    breath_of(name, clip),
                    static_cast<double>(clip.size()) / clip.rate,
                    std::sqrt(first * second),
                    std::log2(second / first)};
      }
    });
  workers.clear();  // waits for them
  return heard;
}
const std::vector<Heard>& hear_everything() {
  static const std::vector<Heard> heard = hear_all();
  return heard;
}

// What the game will play: effects as loud as their rank, tunes as loud as each other, centred and
// without a click where it repeats. The themes' tunes breathe from section to section, but none so
// deeply that it vanishes under the effects.
TEST(SoundAssets, KeepTheirRankAndTunesBreathe) {
  constexpr double kExact = 1.6, kBreath = 6, kNearly = 0.4;
  std::map<std::string, double> levels;
  for (const Effects& file : all_effects())
    for (const Effect& effect : read_effects(file.text))
      for (const std::string& asset : effect.assets)
        levels[asset_name(asset)] = level_of(effect.rank);
  for (const Heard& one : hear_everything()) {
    auto effect = levels.find(one.name);
    const bool tune = effect == levels.end();
    EXPECT_NEAR(tune ? one.lasting : one.loud, tune ? kMusicLevel : effect->second, kExact)
        << one.name;
    EXPECT_LT(std::abs(one.offset), 0.01) << one.name;
    EXPECT_LE(one.seam, 1) << one.name;
    bool theme = one.name.starts_with("bgm_") && !one.name.ends_with("_editor") &&
                 one.name.find("clear") == std::string::npos;
    EXPECT_LT(one.breath, kBreath + kNearly) << one.name;
    EXPECT_TRUE(!theme || one.breath > kBreath - kNearly) << one.name << ": " << one.breath;
  }
}

// What comes often is short, and nothing but a loop goes on and on.
TEST(SoundAssets, LastAsLongAsTheirRankAllows) {
  constexpr double kOften = 1.1, kLongest = 3, kAtOnce = 0.9;
  std::map<std::string, Effect> effects;
  for (const Effects& file : all_effects())
    for (const Effect& effect : read_effects(file.text))
      for (const std::string& asset : effect.assets) effects[asset_name(asset)] = effect;
  for (const Heard& one : hear_everything()) {
    const auto found = effects.find(one.name);
    // These two burn for as long as what is seen of them.
    if (found == effects.end() || one.name == "snd_KAVRA_pyrrot_charge" ||
        one.name == "snd_soplete")
      continue;
    const Effect& effect = found->second;
    const bool often = effect.rank == Rank::soft || effect.rank == Rank::faint;
    EXPECT_LE(one.seconds, often && effect.loop_seconds == 0 ? kOften : kLongest) << one.name;
    const bool at_once =
        one.name.ends_with("_throw") || one.name.ends_with("_jump") || one.name.ends_with("_kick");
    EXPECT_TRUE(!at_once || one.seconds < kAtOnce) << one.name << ": " << one.seconds;
  }
}

// Sounds do what they tell of: what opens, grows or leaps goes up, what closes, shrinks or falls
// goes down, and what is small or shines is high.
TEST(SoundAssets, AreGesturesOfWhatTheyTell) {
  struct Words {
    std::vector<std::string_view> endings;
    bool (*fits)(const Heard& one);
  };
  const Words kWords[] = {
      {{"_powerup",      "_getkey",     "_checkpoint",     "_spring",
        "_switch",       "_sprout",     "_bumper1",        "_bumper2",
        "_swim",         "_coinappear", "_rise",           "_armar",
        "_add",          "_select",     "_clown_in",       "_add_wings",
        "_add_hongo",    "_timeup",     "_abrir_menu",     "_open_windows",
        "_open_palette", "_panel_open", "_open_biblioteca"},
       [](const Heard& one) { return one.rise > 0.05; }},
      {{"_powerdown", "_fall", "_explode", "_bump", "_pow", "_stun", "_granth", "_flag_decender",
        "_desarmar", "_disappear", "_out", "_deselect", "_remove_hongo", "_timedown",
        "_cerrar_menu", "_panel_close", "_close_palette2", "_close_biblioteca"},
       [](const Heard& one) { return one.rise < -0.05; }},
      {{"_dead", "_dead_enemigo", "_damage", "_golpe"},
       [](const Heard& one) { return one.rise < 0.3; }},
      {{"_powerup", "_getkey", "_coin", "_coin10", "_1up", "_fireball", "_spinjump"},
       [](const Heard& one) { return one.hz > 1300; }},
      {{"_bump", "_spring", "_bumper1", "_bumper2", "_swim", "_smalljump", "_bigjump", "_stomp",
        "_kick", "_granth", "_pow"},
       [](const Heard& one) { return one.hz < 1300; }},
  };
  for (const Words& words : kWords)
    for (std::string_view word : words.endings) {
      int found = 0;
      for (const Heard& one : hear_everything()) {
        if (!one.name.starts_with("snd_") || !one.name.ends_with(word)) continue;
        ++found;
        EXPECT_TRUE(words.fits(one))
            << one.name << " rises by " << one.rise << " octaves around " << one.hz << " Hz";
      }
      EXPECT_GT(found, 0) << word;
    }
}

}  // namespace
