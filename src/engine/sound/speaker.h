#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <span>
#include <thread>
#include <vector>

// Makes the playing sounds heard. It decides nothing: what plays, and until when, is the business
// of sound.cpp. All work is done on a thread of its own, so that neither opening the device nor
// decoding holds a frame. Without a device everything is accepted and nothing happens.
class Speaker {
 public:
  // The game starts at a quarter of its volume; that should sound like other programs do.
  static constexpr double kAmplified = 3;

  struct Sounding {
    double gain = 1, pitch = 1;
    bool paused = false;
    bool operator==(const Sounding&) const = default;
  };
  struct Start {
    int voice;
    std::span<const std::uint8_t> stream;  // Ogg Vorbis; has to stay in memory
    bool looping;
    int priority;
    Sounding sounding;
  };

  explicit Speaker(double master_gain);
  ~Speaker();
  // False: the sound server hangs, and the thread with it. The program has to end without them.
  bool close();
  void start(const Start& start);
  void stop(int voice);
  void rewind(int voice);
  void change(int voice, const Sounding& sounding);
  void master_gain(double gain);
  void rest(bool rests);  // everything

 private:
  struct Device;
  struct Desk;
  void post(std::function<void(Device&)> order);

  std::shared_ptr<Desk> desk_;
  std::thread thread_;
  bool rests_ = false;
};
