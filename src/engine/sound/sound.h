#pragma once
#include <string_view>
#include <vector>

#include "engine/world/names.h"

class Instance;
struct PakRecord;
struct Recording;

// One playing copy of a sound. Harmless when it has ended.
class Voice {
 public:
  Voice() = default;
  explicit Voice(int number) : number_(number) {}  // 0: none
  explicit operator bool() const { return playing(); }
  bool playing() const;
  void stop();
  void rewind();
  void pitch(double pitch);  // of this copy alone: notes of a chord

 private:
  int number_ = 0;
};

// A sound or tune by identity; calls cover all its playing copies and do nothing on "no sound".
// Whether it plays runs on the game's clock and the sound's own length, with or without a device;
// a paused sound counts as playing.
//
// What sounds for long belongs to a thing: it ends when its owner is gone, however that happens,
// and rests while its owner sleeps or stands still. Music plays on meanwhile: a song again and
// again, a tune once. Only what is over in a moment needs no owner.
class Sound {
 public:
  constexpr Sound() = default;
  constexpr Sound(Recording* recording, const bool* = nullptr) : recording_(recording) {}
  constexpr explicit operator bool() const { return recording_ != nullptr; }
  constexpr bool operator==(const Sound& other) const { return recording_ == other.recording_; }

  Voice play(int priority = 0) const;
  Voice play(const Instance& owner, int priority = 0) const;
  Voice loop(const Instance& owner, int priority = 0) const;
  Voice song(const Instance& owner, int priority = 0) const;
  Voice tune(const Instance& owner, int priority = 0) const;
  void loop_while(bool wanted, const Instance& owner) const;  // to be said in each frame
  Voice restart() const;                                      // stops every copy, then plays one
  void stop() const;
  void stop(const Instance& owner) const;  // its copies only
  void pause() const;
  void resume() const;
  bool playing() const;
  bool paused() const;             // or at rest
  bool heard() const;              // some copy plays and is neither
  void gain(double gain) const;    // 0 to 1, of this sound alone
  void pitch(double pitch) const;  // 1 is as recorded
  int frames() const;              // its length at pitch 1
  const char* name() const;
  bool recorded() const;  // the asset file holds it

 private:
  Recording* recording_ = nullptr;
};

void stop_all_sounds();
void stop_sounds_of(const Instance& owner);

// All that sounded before rests while this exists. It goes on when told so, else it ends with it.
class Silence {
 public:
  Silence();
  ~Silence();
  Silence(const Silence&) = delete;
  Silence& operator=(const Silence&) = delete;
  void lift();
  bool covers(int voice) const { return voice <= last_voice_; }

 private:
  int last_voice_;
};

void master_gain(double gain);  // 0 to 1
double master_gain();

Sound sound_named(std::string_view name);  // "" and unknown names give no sound

void sound_frame();   // one frame of the clock has passed
void reset_sounds();  // silence, every gain and pitch as at the start

// Takes over lengths and streams from the asset file, which must stay open.
void load_sounds(const std::vector<PakRecord>& records);
// From now on everything is also heard, if the machine has a sound device.
void open_speaker();
bool close_speaker();          // false: it hangs, and would hold the end of the program
void rest_sounds(bool rests);  // all is silent, and goes on where it was

struct Recording {
  const char* name = "";
  int frames = 1;
  double gain = 1;
  double pitch = 1;
  int index = -1;  // among the asset file's records; -1: not recorded
};
const std::vector<Recording*>& all_recordings();

namespace detail {
bool list_recording(Recording* recording);
template <Name N>
inline constinit Recording recording_of{.name = N.text};
template <Name N>
inline const bool recording_listed = list_recording(&recording_of<N>);
}  // namespace detail

template <Name N>
inline constexpr Sound snd{&detail::recording_of<N>, &detail::recording_listed<N>};
