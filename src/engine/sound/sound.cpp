#include "engine/sound/sound.h"

#include <algorithm>
#include <cstdio>
#include <cstring>
#include <deque>
#include <memory>
#include <stdexcept>
#include <string>
#include <unordered_map>

#include "engine/outside/pak.h"
#include "engine/sound/sound_format.h"
#include "engine/sound/speaker.h"
#include "engine/world/reals.h"

namespace {

constexpr double kLowestPitch = 0.01;

struct Playing {
  int voice;
  Recording* recording;
  double left;  // frames at pitch 1
  bool looping;
  bool paused = false;
};

struct Stream {
  PakRecord record;
  Bytes unpacked;  // from the first use on, if it lies compressed in the asset file
  bool damaged = false;

  std::span<const std::uint8_t> body() {
    if (record.stored()) return record.packed;
    if (unpacked.empty() && !damaged) try {
        unpacked = record.unpack();
      } catch (const std::runtime_error&) {
        damaged = true;
        std::fprintf(stderr, "El sonido %s está dañado y no se oye.\n",
                     std::string(record.name).c_str());
      }
    return unpacked;
  }
};

std::vector<Playing> playing;
int last_voice = 0;
double master = 1;
std::deque<Stream> streams;  // by Recording::index; the speaker reads them on
std::unique_ptr<Speaker> speaker;

// These are filled before main() begins, by the names that code mentions.
std::vector<Recording*>& recordings() {
  static std::vector<Recording*> list;
  return list;
}
std::unordered_map<std::string_view, Recording*>& by_name() {
  static std::unordered_map<std::string_view, Recording*> map;
  return map;
}

Playing* find(int voice) {
  auto found = std::find_if(playing.begin(), playing.end(),
                            [voice](const Playing& one) { return one.voice == voice; });
  return found == playing.end() ? nullptr : &*found;
}

template <class Order>
void each_copy(const Recording* recording, Order order) {
  for (Playing& one : playing)
    if (one.recording == recording) order(one);
}

template <class Test>
void stop_where(Test test) {
  std::erase_if(playing, [&test](const Playing& one) {
    if (!test(one)) return false;
    if (speaker) speaker->stop(one.voice);
    return true;
  });
}

Voice start(Recording* recording, bool looping, int priority) {
  if (recording == nullptr) return {};
  int voice = ++last_voice;
  playing.push_back({voice, recording, static_cast<double>(recording->frames), looping});
  if (speaker && recording->index >= 0)
    speaker->start({voice, streams[static_cast<std::size_t>(recording->index)].body(), looping,
                    priority, recording->gain, recording->pitch});
  return Voice(voice);
}

}  // namespace

bool detail::list_recording(Recording* recording) {
  recordings().push_back(recording);
  by_name()[recording->name] = recording;
  return true;
}

const std::vector<Recording*>& all_recordings() { return recordings(); }

Sound sound_named(std::string_view name) {
  auto found = by_name().find(name);
  return found == by_name().end() ? Sound() : Sound(found->second);
}

bool Voice::playing() const { return find(number_) != nullptr; }

void Voice::stop() {
  stop_where([this](const Playing& one) { return one.voice == number_; });
}

void Voice::rewind() {
  Playing* one = find(number_);
  if (one == nullptr) return;
  one->left = one->recording->frames;
  if (speaker) speaker->rewind(number_);
}

Voice Sound::play(int priority) const { return start(recording_, false, priority); }
Voice Sound::loop(int priority) const { return start(recording_, true, priority); }

Voice Sound::restart() const {
  stop();
  return play();
}

void Sound::stop() const {
  stop_where([this](const Playing& one) { return one.recording == recording_; });
}

void Sound::pause() const {
  each_copy(recording_, [](Playing& one) {
    one.paused = true;
    if (speaker) speaker->pause(one.voice, true);
  });
}

void Sound::resume() const {
  each_copy(recording_, [](Playing& one) {
    if (!one.paused) return;
    one.paused = false;
    if (speaker) speaker->pause(one.voice, false);
  });
}

bool Sound::playing() const {
  return std::any_of(::playing.begin(), ::playing.end(),
                     [this](const Playing& one) { return one.recording == recording_; });
}

bool Sound::paused() const {
  return std::any_of(::playing.begin(), ::playing.end(), [this](const Playing& one) {
    return one.recording == recording_ && one.paused;
  });
}

void Sound::gain(double gain) const {
  if (recording_ == nullptr) return;
  recording_->gain = std::clamp(gain, 0.0, 1.0);
  each_copy(recording_, [](Playing& one) {
    if (speaker) speaker->gain(one.voice, one.recording->gain);
  });
}

void Sound::pitch(double pitch) const {
  if (recording_ == nullptr) return;
  recording_->pitch = std::max(pitch, kLowestPitch);
  each_copy(recording_, [](Playing& one) {
    if (speaker) speaker->pitch(one.voice, one.recording->pitch);
  });
}

int Sound::frames() const { return recording_ == nullptr ? 0 : recording_->frames; }
const char* Sound::name() const { return recording_ == nullptr ? "" : recording_->name; }
bool Sound::recorded() const { return recording_ != nullptr && recording_->index >= 0; }

void stop_all_sounds() {
  stop_where([](const Playing&) { return true; });
}

void master_gain(double gain) {
  master = std::clamp(gain, 0.0, 1.0);
  if (speaker) speaker->master_gain(master);
}
double master_gain() { return master; }

void sound_frame() {
  std::erase_if(playing, [](Playing& one) {
    if (one.paused || one.looping) return false;
    one.left -= one.recording->pitch;
    return at_most(one.left, 0);  // the speaker lets it ring out by itself
  });
}

void reset_sounds() {
  stop_all_sounds();
  for (Recording* recording : recordings()) recording->gain = recording->pitch = 1;
  master_gain(1);
}

void load_sounds(const std::vector<PakRecord>& records) {
  static std::deque<std::string> names;
  static std::deque<Recording> unmentioned;  // by code: music is also picked by name
  stop_all_sounds();
  for (const PakRecord& record : records) {
    SoundHead head;
    if (record.kind != AssetKind::sound || record.head.size() < sizeof head) continue;
    std::memcpy(&head, record.head.data(), sizeof head);
    Recording* recording;
    if (auto known = by_name().find(record.name); known != by_name().end()) {
      recording = known->second;
    } else {
      recording = &unmentioned.emplace_back();
      recording->name = names.emplace_back(record.name).c_str();
      detail::list_recording(recording);
    }
    recording->frames = static_cast<int>(std::max(head.frames, 1u));
    recording->index = static_cast<int>(streams.size());
    streams.push_back({record, {}});
  }
}

void open_speaker() { speaker = std::make_unique<Speaker>(master); }
void close_speaker() { speaker.reset(); }
