#include "sound/ogg.h"

#include <sndfile.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <stdexcept>

#include "engine/sound/sound_format.h"

namespace sound {

namespace {

constexpr int kFramesASecond = 60;
constexpr std::size_t kBlock =
    4096;  // samples handed over at a time; the encoder fails on long ones

struct Memory {
  Bytes bytes;
  std::size_t at = 0;
};

Memory& memory(void* user) { return *static_cast<Memory*>(user); }

sf_count_t size_of(void* user) { return static_cast<sf_count_t>(memory(user).bytes.size()); }

sf_count_t seek_to(sf_count_t offset, int from, void* user) {
  Memory& file = memory(user);
  sf_count_t start = from == SEEK_SET   ? 0
                     : from == SEEK_CUR ? static_cast<sf_count_t>(file.at)
                                        : size_of(user);
  file.at = static_cast<std::size_t>(start + offset);
  return start + offset;
}

sf_count_t read_from(void* to, sf_count_t count, void* user) {
  Memory& file = memory(user);
  auto size = std::min(static_cast<std::size_t>(count), file.bytes.size() - file.at);
  std::memcpy(to, file.bytes.data() + file.at, size);
  file.at += size;
  return static_cast<sf_count_t>(size);
}

sf_count_t write_to(const void* from, sf_count_t count, void* user) {
  Memory& file = memory(user);
  auto size = static_cast<std::size_t>(count);
  if (file.bytes.size() < file.at + size) file.bytes.resize(file.at + size);
  std::memcpy(file.bytes.data() + file.at, from, size);
  file.at += size;
  return count;
}

sf_count_t place_in(void* user) { return static_cast<sf_count_t>(memory(user).at); }

SF_VIRTUAL_IO kMemoryFile{size_of, seek_to, read_from, write_to, place_in};

}  // namespace

Baked encode(const Clip& clip, double quality) {
  Memory file;
  SF_INFO info{};
  info.samplerate = clip.rate;
  info.channels = clip.channels;
  info.format = SF_FORMAT_OGG | SF_FORMAT_VORBIS;
  SNDFILE* out = sf_open_virtual(&kMemoryFile, SFM_WRITE, &info, &file);
  if (!out) throw std::runtime_error(sf_strerror(nullptr));
  sf_command(out, SFC_SET_VBR_ENCODING_QUALITY, &quality, sizeof quality);
  std::vector<float> block;
  for (std::size_t at = 0; at < clip.size(); at += kBlock) {
    std::size_t count = std::min(kBlock, clip.size() - at);
    block.clear();
    for (std::size_t i = at; i < at + count; ++i)
      for (int side = 0; side < clip.channels; ++side) block.push_back(clip.side[side][i]);
    auto frames = static_cast<sf_count_t>(count);
    if (sf_writef_float(out, block.data(), frames) != frames) {
      sf_close(out);
      throw std::runtime_error("the encoder failed");
    }
  }
  sf_close(out);

  double frames = static_cast<double>(clip.size()) * kFramesASecond / clip.rate;
  SoundHead head{static_cast<std::uint32_t>(clip.size()),
                 static_cast<std::uint32_t>(clip.rate),
                 std::max(1u, static_cast<std::uint32_t>(std::lround(frames))),
                 static_cast<std::uint8_t>(clip.channels),
                 {}};
  Baked baked;
  baked.head.resize(sizeof head);
  std::memcpy(baked.head.data(), &head, sizeof head);
  baked.body = std::move(file.bytes);
  return baked;
}

Clip decode(Bytes body) {
  Memory file{std::move(body)};
  SF_INFO info{};
  SNDFILE* in = sf_open_virtual(&kMemoryFile, SFM_READ, &info, &file);
  if (!in) throw std::runtime_error(sf_strerror(nullptr));
  std::vector<float> samples(static_cast<std::size_t>(info.frames * info.channels));
  sf_count_t read = sf_readf_float(in, samples.data(), info.frames);
  sf_close(in);
  if (read != info.frames) throw std::runtime_error("the sound ends too early");
  Clip clip(info.samplerate, info.channels, false, 0);
  for (std::size_t i = 0; i < samples.size(); ++i)
    clip.side[i % static_cast<std::size_t>(info.channels)].push_back(samples[i]);
  return clip;
}

}  // namespace sound
