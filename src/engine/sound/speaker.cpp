#include "engine/sound/speaker.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <dlfcn.h>
#include <sndfile.h>

#include <algorithm>
#include <array>
#include <chrono>
#include <condition_variable>
#include <cstdlib>
#include <cstring>
#include <mutex>
#include <utility>

namespace {

constexpr int kBuffers = 4;              // queued for each voice
constexpr int kBuffersPerSecond = 8;     // so half a second is always ready
constexpr std::size_t kVoiceLimit = 48;  // heard at once; the least important fall silent
constexpr auto kRefillPause = std::chrono::milliseconds(30);
// What ends at once clicks. At gain 0 it fades over the stretch of samples that the device mixes
// next; this long it may take.
constexpr auto kFade = std::chrono::milliseconds(60);
// The device spreads mono over both sides with less power than stereo has.
constexpr double kStereoGain = 0.58;
constexpr std::chrono::seconds kBetweenTries{1}, kLongestTry{8};  // to find a lost device again
constexpr auto kTooLate = std::chrono::seconds(1);          // for an effect, after the server hung
constexpr auto kPatience = std::chrono::milliseconds(400);  // with a server that hangs as we close
using Clock = std::chrono::steady_clock;
// At full volume loud moments are held down instead of being cut off.
constexpr ALCint kOutput[] = {ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE, 0};

// An Ogg Vorbis stream in memory.
class Decoder {
 public:
  explicit Decoder(std::span<const std::uint8_t> stream) : stream_(stream) {
    static SF_VIRTUAL_IO io{
        [](void* self) { return static_cast<sf_count_t>(of(self).stream_.size()); },
        [](sf_count_t offset, int whence, void* self) { return of(self).seek(offset, whence); },
        [](void* to, sf_count_t count, void* self) { return of(self).read(to, count); },
        [](const void*, sf_count_t, void*) { return sf_count_t{0}; },
        [](void* self) { return of(self).at_; }};
    file_ = sf_open_virtual(&io, SFM_READ, &info_, this);
  }
  ~Decoder() {
    if (file_ != nullptr) sf_close(file_);
  }
  Decoder(const Decoder&) = delete;
  Decoder& operator=(const Decoder&) = delete;

  bool usable() const { return file_ != nullptr && (info_.channels == 1 || info_.channels == 2); }
  int channels() const { return info_.channels; }
  int rate() const { return info_.samplerate; }
  void rewind() { sf_seek(file_, 0, SEEK_SET); }

  // The next samples; fewer than asked for only at the end. A loop goes on from its start.
  std::size_t read(std::vector<float>& samples, std::size_t count, bool looping) {
    samples.resize(count * static_cast<std::size_t>(info_.channels));
    std::size_t done = 0;
    for (bool at_start = false; done < count;) {
      sf_count_t got =
          sf_readf_float(file_, samples.data() + done * static_cast<std::size_t>(info_.channels),
                         static_cast<sf_count_t>(count - done));
      if (got > 0) {
        done += static_cast<std::size_t>(got);
        at_start = false;
      } else if (looping && !at_start) {
        rewind();
        at_start = true;  // a stream without samples ends here all the same
      } else {
        break;
      }
    }
    return done;
  }

 private:
  static Decoder& of(void* self) { return *static_cast<Decoder*>(self); }
  sf_count_t seek(sf_count_t offset, int whence) {
    auto size = static_cast<sf_count_t>(stream_.size());
    sf_count_t from = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? at_ : size;
    return at_ = std::clamp<sf_count_t>(from + offset, 0, size);
  }
  sf_count_t read(void* to, sf_count_t count) {
    count = std::min(count, static_cast<sf_count_t>(stream_.size()) - at_);
    std::memcpy(to, stream_.data() + at_, static_cast<std::size_t>(count));
    at_ += count;
    return count;
  }

  std::span<const std::uint8_t> stream_;
  sf_count_t at_ = 0;
  SF_INFO info_{};
  SNDFILE* file_ = nullptr;
};

// One voice on the device: a source that plays a queue of small buffers.
class Channel {
 public:
  explicit Channel(const Speaker::Start& start) : start_(start), decoder_(start.stream) {
    alGenSources(1, &source_);
    alGenBuffers(kBuffers, buffers_.data());
    free_.assign(buffers_.begin(), buffers_.end());
    alSourcei(source_, AL_SOURCE_RELATIVE, AL_TRUE);
    if (alIsExtensionPresent("AL_SOFT_source_resampler"))  // the last is the best
      alSourcei(source_, AL_SOURCE_RESAMPLER_SOFT, alGetInteger(AL_NUM_RESAMPLERS_SOFT) - 1);
    if (decoder_.usable()) fill_one();  // heard at once; refill() brings the rest
    change(start.sounding);
  }
  ~Channel() {
    alDeleteSources(1, &source_);
    alDeleteBuffers(kBuffers, buffers_.data());
  }
  Channel(const Channel&) = delete;
  Channel& operator=(const Channel&) = delete;

  int voice() const { return start_.voice; }
  bool is_cut() const { return cut_; }
  void cut() {
    cut_ = true;
    hush();
  }
  void change(const Speaker::Sounding& sounding) {
    if (cut_) return;
    alSourcef(source_, AL_PITCH, static_cast<float>(sounding.pitch));
    const bool goes_on = paused_ && !sounding.paused;
    if (sounding.paused && !paused_) hush();
    paused_ = sounding.paused;
    if (paused_) return;
    const double most = decoder_.channels() == 2 ? kStereoGain : 1;
    alSourcef(source_, AL_GAIN, static_cast<float>(sounding.gain * most));
    if (goes_on) alSourcePlay(source_);
  }
  void rewind() {
    if (!decoder_.usable()) return;
    alSourceStop(source_);
    take_back();
    decoder_.rewind();
    ended_ = false;
    fill_one();
    if (!paused_) alSourcePlay(source_);
  }
  // False: it has come to its end.
  bool refill() {
    const bool silent = Clock::now() - hushed_at_ > kFade;
    if (!decoder_.usable() || (cut_ && silent)) return false;
    take_back();
    while (!ended_ && !free_.empty()) fill_one();
    ALint state = 0;
    alGetSourcei(source_, AL_SOURCE_STATE, &state);
    if (paused_ && silent && state == AL_PLAYING) alSourcePause(source_);
    if (state != AL_STOPPED || paused_) return true;
    if (free_.size() == kBuffers) return false;
    alSourcePlay(source_);  // it ran dry
    return true;
  }
  // Who may be silenced first. A song never gives way to an effect.
  bool less_important(const Speaker::Start& than) const {
    return std::pair(start_.looping, start_.priority) <= std::pair(than.looping, than.priority);
  }
  bool less_important(const Channel& than) const {
    return std::tuple(start_.looping, start_.priority, start_.voice) <
           std::tuple(than.start_.looping, than.start_.priority, than.start_.voice);
  }

 private:
  using Clock = std::chrono::steady_clock;

  void hush() {
    alSourcef(source_, AL_GAIN, 0);
    hushed_at_ = Clock::now();
  }
  void take_back() {
    ALint played = 0;
    alGetSourcei(source_, AL_BUFFERS_PROCESSED, &played);
    for (; played > 0; --played) {
      ALuint buffer;
      alSourceUnqueueBuffers(source_, 1, &buffer);
      free_.push_back(buffer);
    }
  }
  void fill_one() {
    auto count = static_cast<std::size_t>(decoder_.rate() / kBuffersPerSecond);
    std::size_t got = decoder_.read(samples_, count, start_.looping);
    ended_ = got < count;
    if (got == 0) return;
    ALuint buffer = free_.back();
    free_.pop_back();
    ALenum format = decoder_.channels() == 1 ? AL_FORMAT_MONO_FLOAT32 : AL_FORMAT_STEREO_FLOAT32;
    std::size_t bytes = got * static_cast<std::size_t>(decoder_.channels()) * sizeof(float);
    alBufferData(buffer, format, samples_.data(), static_cast<ALsizei>(bytes), decoder_.rate());
    alSourceQueueBuffers(source_, 1, &buffer);
  }

  Speaker::Start start_;
  Decoder decoder_;
  ALuint source_ = 0;
  std::array<ALuint, kBuffers> buffers_{};
  std::vector<ALuint> free_;
  std::vector<float> samples_;
  bool ended_ = false, paused_ = true, cut_ = false;
  Clock::time_point hushed_at_ = {};
};

void say_nothing(const char*, int, const char*, int, const char*, ...) {}

// A machine without a sound device is nothing to report, but the libraries below would.
void hush_libraries() {
  setenv("ALSOFT_LOGLEVEL", "0", 0);
  void* alsa = dlopen("libasound.so.2", RTLD_LAZY);
  if (alsa == nullptr) return;
  using Handler = void (*)(const char*, int, const char*, int, const char*, ...);
  using SetHandler = int (*)(Handler);
  if (auto set = reinterpret_cast<SetHandler>(dlsym(alsa, "snd_lib_error_set_handler")))
    set(say_nothing);
}

}  // namespace

// Where there is none, or the sound server has gone, it remembers the songs that should play.
struct Speaker::Device {
  explicit Device(double gain) : gain(gain) { open(); }
  ~Device() { close(); }
  Device(const Device&) = delete;
  Device& operator=(const Device&) = delete;

  void open() {
    device = alcOpenDevice(nullptr);
    if (device == nullptr) return;
    context = alcCreateContext(device, kOutput);
    alcMakeContextCurrent(context);
    master_gain(gain);
    rest(rests);
    for (const Start& song : songs) channels.push_back(std::make_unique<Channel>(song));
  }
  void close() {
    channels.clear();
    alcMakeContextCurrent(nullptr);
    if (context != nullptr) alcDestroyContext(std::exchange(context, nullptr));
    if (device != nullptr) alcCloseDevice(std::exchange(device, nullptr));
  }
  // The sound server may have ended, and come back.
  void find_again() {
    ALCint there = ALC_FALSE;
    if (device != nullptr) alcGetIntegerv(device, ALC_CONNECTED, 1, &there);
    const auto now = Clock::now();
    if (there == ALC_TRUE) between_tries = kBetweenTries;
    if (there == ALC_TRUE || now < next_try) return;
    next_try = now + between_tries;
    between_tries = std::min(2 * between_tries, kLongestTry);
    close();
    open();
  }

  void start(const Start& start) {
    if (start.looping) songs.push_back(start);
    if (context == nullptr) return;
    std::vector<Channel*> heard;
    for (auto& channel : channels)
      if (!channel->is_cut()) heard.push_back(channel.get());
    if (heard.size() == kVoiceLimit) {
      Channel& least = **std::min_element(
          heard.begin(), heard.end(), [](Channel* a, Channel* b) { return a->less_important(*b); });
      if (!least.less_important(start)) return;
      least.cut();
    }
    channels.push_back(std::make_unique<Channel>(start));
  }
  void stop(int voice) {
    std::erase_if(songs, [voice](const Start& song) { return song.voice == voice; });
    with(voice, [](Channel& it) { it.cut(); });
  }
  void change(int voice, const Sounding& sounding) {
    for (Start& song : songs)
      if (song.voice == voice) song.sounding = sounding;
    with(voice, [&sounding](Channel& it) { it.change(sounding); });
  }
  template <class Order>
  void with(int voice, Order order) {
    for (auto& channel : channels)
      if (channel->voice() == voice) order(*channel);
  }
  void master_gain(double to) {
    gain = to;
    if (context != nullptr) alListenerf(AL_GAIN, static_cast<float>(gain * kAmplified));
  }
  void rest(bool on) {
    rests = on;
    if (device == nullptr) return;
    const char* name = rests ? "alcDevicePauseSOFT" : "alcDeviceResumeSOFT";
    auto act = reinterpret_cast<LPALCDEVICEPAUSESOFT>(alcGetProcAddress(device, name));
    if (act != nullptr) act(device);
  }
  void refill() {
    std::erase_if(channels, [](auto& channel) { return !channel->refill(); });
  }

  ALCdevice* device = nullptr;
  ALCcontext* context = nullptr;
  std::vector<std::unique_ptr<Channel>> channels;
  std::vector<Start> songs;  // all that play on until they are stopped
  double gain;
  bool rests = false;
  Clock::time_point next_try = Clock::now() + kBetweenTries;
  std::chrono::seconds between_tries = kBetweenTries;
};

// What the game and the speaker's thread share. A server that hangs holds the thread for as long as
// it likes: then the game leaves both behind.
struct Speaker::Desk {
  std::mutex mutex;
  std::condition_variable wake, closed;
  std::vector<std::function<void(Device&)>> orders;
  bool closing = false, is_closed = false;

  void work(double master_gain);
};

Speaker::Speaker(double master_gain) : desk_(std::make_shared<Desk>()) {
  hush_libraries();
  thread_ = std::thread([desk = desk_, master_gain] { desk->work(master_gain); });
}

Speaker::~Speaker() { close(); }

bool Speaker::close() {
  if (!thread_.joinable()) return true;
  std::unique_lock lock(desk_->mutex);
  desk_->closing = true;
  desk_->wake.notify_one();
  const bool closed = desk_->closed.wait_for(lock, kPatience, [this] { return desk_->is_closed; });
  lock.unlock();
  closed ? thread_.join() : thread_.detach();
  return closed;
}

void Speaker::Desk::work(double master_gain) {
  {
    Device device(master_gain);
    std::vector<std::function<void(Device&)>> now;
    std::unique_lock lock(mutex);
    while (!closing) {
      auto something = [this] { return closing || !orders.empty(); };
      if (!device.channels.empty())
        wake.wait_for(lock, kRefillPause, something);
      else if (!device.songs.empty())
        wake.wait_for(lock, kBetweenTries, something);
      else
        wake.wait(lock, something);
      now.swap(orders);
      lock.unlock();
      device.find_again();
      for (const auto& order : now) order(device);
      device.refill();
      now.clear();
      lock.lock();
    }
  }
  std::lock_guard lock(mutex);
  is_closed = true;
  closed.notify_one();
}

void Speaker::post(std::function<void(Device&)> order) {
  {
    std::lock_guard lock(desk_->mutex);
    desk_->orders.push_back(std::move(order));
  }
  desk_->wake.notify_one();
}

void Speaker::start(const Start& start) {
  post([start, asked = Clock::now()](Device& device) {
    if (start.looping || Clock::now() - asked < kTooLate) device.start(start);
  });
}
void Speaker::stop(int voice) {
  post([voice](Device& device) { device.stop(voice); });
}
void Speaker::rewind(int voice) {
  post([voice](Device& device) { device.with(voice, [](Channel& it) { it.rewind(); }); });
}
void Speaker::change(int voice, const Sounding& sounding) {
  post([=](Device& device) { device.change(voice, sounding); });
}
void Speaker::rest(bool rests) {
  if (std::exchange(rests_, rests) != rests) post([rests](Device& device) { device.rest(rests); });
}
void Speaker::master_gain(double gain) {
  post([gain](Device& device) { device.master_gain(gain); });
}
