#include "engine/sound/sound.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstring>
#include <deque>
#include <memory>
#include <stdexcept>
#include <string>
#include <unordered_map>

#include "engine/outside/pak.h"
#include "engine/sound/heard.h"
#include "engine/sound/sound_format.h"
#include "engine/sound/speaker.h"
#include "engine/world/reals.h"
#include "engine/world/world.h"

namespace {

constexpr double kLowestPitch = 0.01;
constexpr int kMostCopies = 4;  // of one sound, heard at once

enum class Owner { none, rests, plays_on };  // while the owner sleeps

struct Playing {
  int voice;
  Recording* recording;
  double left;  // frames at pitch 1
  bool looping;
  int priority;
  Owner owned = Owner::none;
  Ref<> owner = {};
  double own_pitch = 1;
  bool paused = false;
  bool drowned = false;          // by newer copies; for the rules it plays on
  bool told = false;             // the speaker has it
  Speaker::Sounding heard = {};  // what the speaker was last told

  double pitch() const { return recording->pitch * own_pitch; }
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
std::vector<const Silence*> silences;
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

bool orphaned(const Playing& one) { return one.owned != Owner::none && !one.owner.even_asleep(); }

bool rests(const Playing& one) {
  auto covers = [&one](const Silence* silence) { return silence->covers(one.voice); };
  if (one.paused || std::any_of(silences.begin(), silences.end(), covers)) return true;
  const Instance* owner = one.owner.even_asleep();
  return one.owned == Owner::rests && owner != nullptr && owner->halted();
}

Playing* find(int voice) {
  auto found = std::find_if(playing.begin(), playing.end(),
                            [voice](const Playing& one) { return one.voice == voice; });
  return found == playing.end() || orphaned(*found) ? nullptr : &*found;
}

template <class Order>
void each_copy(const Recording* recording, Order order) {
  for (Playing& one : playing)
    if (one.recording == recording) order(one);
}

template <class Test>
bool any_copy(const Recording* recording, Test test) {
  return std::any_of(playing.begin(), playing.end(), [&](const Playing& one) {
    return one.recording == recording && !orphaned(one) && test(one);
  });
}

template <class Test>
void stop_where(Test test) {
  std::erase_if(playing, [&test](const Playing& one) {
    if (!test(one)) return false;
    if (speaker) speaker->stop(one.voice);
    return true;
  });
}

bool belongs_to(const Playing& one, const Instance& owner) {
  return one.owner.even_asleep() == &owner;
}

Voice start(Recording* recording, bool looping, int priority, Owner owned = Owner::none,
            const Instance* owner = nullptr) {
  if (recording == nullptr) return {};
  int voice = ++last_voice;
  playing.push_back({voice, recording, static_cast<double>(recording->frames), looping, priority,
                     owned, Ref<>(owner)});
  return Voice(voice);
}

int newer_copies(const Playing& older) {
  return static_cast<int>(std::ranges::count_if(playing, [&older](const Playing& one) {
    return one.voice > older.voice && one.recording == older.recording &&
           one.pitch() == older.pitch() && !rests(one);
  }));
}

// The oldest copies give way. Only a loop comes back.
void drown(Playing& one) {
  if (one.drowned && !one.looping) return;
  one.drowned = !rests(one) && newer_copies(one) >= kMostCopies;
}

// Equal sounds would add up and get louder with each. So every newer copy halves the gain of those
// before: one hears it begin, and all together stay below twice a single one.
void tell_speaker(Playing& one) {
  if (one.recording->index < 0) return;
  const Speaker::Sounding now{std::ldexp(one.recording->gain, -newer_copies(one)), one.pitch(),
                              rests(one)};
  if (one.drowned) {
    if (one.told) speaker->stop(one.voice);
  } else if (!one.told) {
    speaker->start({one.voice, streams[static_cast<std::size_t>(one.recording->index)].body(),
                    one.looping, one.priority, now});
  } else if (now != one.heard) {
    speaker->change(one.voice, now);
  }
  one.told = !one.drowned;
  one.heard = now;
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

void Voice::pitch(double pitch) {
  if (Playing* one = find(number_)) one->own_pitch = std::max(pitch, kLowestPitch);
}

Voice Sound::play(int priority) const { return start(recording_, false, priority); }
Voice Sound::play(const Instance& owner, int priority) const {
  return start(recording_, false, priority, Owner::rests, &owner);
}
Voice Sound::loop(const Instance& owner, int priority) const {
  return start(recording_, true, priority, Owner::rests, &owner);
}
Voice Sound::song(const Instance& owner, int priority) const {
  return start(recording_, true, priority, Owner::plays_on, &owner);
}
Voice Sound::tune(const Instance& owner, int priority) const {
  return start(recording_, false, priority, Owner::plays_on, &owner);
}

void Sound::loop_while(bool wanted, const Instance& owner) const {
  const bool plays =
      any_copy(recording_, [&owner](const Playing& one) { return belongs_to(one, owner); });
  if (wanted && !plays) loop(owner);
  if (!wanted && plays) stop(owner);
}

Voice Sound::restart() const {
  stop();
  return play();
}

void Sound::stop() const {
  stop_where([this](const Playing& one) { return one.recording == recording_; });
}

void Sound::stop(const Instance& owner) const {
  stop_where([this, &owner](const Playing& one) {
    return one.recording == recording_ && belongs_to(one, owner);
  });
}

void Sound::pause() const {
  each_copy(recording_, [](Playing& one) { one.paused = true; });
}

void Sound::resume() const {
  each_copy(recording_, [](Playing& one) { one.paused = false; });
}

bool Sound::playing() const {
  return any_copy(recording_, [](const Playing&) { return true; });
}

bool Sound::paused() const { return any_copy(recording_, rests); }

bool Sound::heard() const {
  return any_copy(recording_, [](const Playing& one) { return !rests(one); });
}

void Sound::gain(double gain) const {
  if (recording_ != nullptr) recording_->gain = std::clamp(gain, 0.0, 1.0);
}

void Sound::pitch(double pitch) const {
  if (recording_ != nullptr) recording_->pitch = std::max(pitch, kLowestPitch);
}

int Sound::frames() const { return recording_ == nullptr ? 0 : recording_->frames; }
const char* Sound::name() const { return recording_ == nullptr ? "" : recording_->name; }
bool Sound::recorded() const { return recording_ != nullptr && recording_->index >= 0; }

std::vector<Heard> heard_now() {
  std::vector<Heard> all;
  for (const Playing& one : playing)
    if (!orphaned(one) && !rests(one) && !one.drowned)
      all.push_back({Sound(one.recording), one.voice, one.looping});
  return all;
}

void stop_all_sounds() {
  stop_where([](const Playing&) { return true; });
}

void stop_sounds_of(const Instance& owner) {
  stop_where([&owner](const Playing& one) { return belongs_to(one, owner); });
}

Silence::Silence() : last_voice_(last_voice) { silences.push_back(this); }

Silence::~Silence() {
  if (std::erase(silences, this) != 0)
    stop_where([this](const Playing& one) { return covers(one.voice); });
}

void Silence::lift() { std::erase(silences, this); }

void master_gain(double gain) {
  master = std::clamp(gain, 0.0, 1.0);
  if (speaker) speaker->master_gain(master);
}
double master_gain() { return master; }

void sound_frame() {
  stop_where(orphaned);
  for (Playing& one : playing) drown(one);
  if (speaker)
    for (Playing& one : playing) tell_speaker(one);
  std::erase_if(playing, [](Playing& one) {
    if (one.looping || rests(one)) return false;
    one.left -= one.pitch();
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
bool close_speaker() {
  const bool closed = speaker == nullptr || speaker->close();
  speaker.reset();
  return closed;
}
void rest_sounds(bool rests) {
  if (speaker) speaker->rest(rests);
}
