/*
 * Writes and reads one file that holds a file head, a table of fixed-size record heads, and then
 * each record's name, head and packed body back to back. pack() makes the bodies that write_pak()
 * lays out. The Pak constructor maps the file, checks the table against the file's size and fills
 * the records with views into the mapping; PakRecord::unpack() expands a body from there later. So
 * records and their views must not outlive their Pak.
 */
#include "engine/outside/pak.h"

#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>
#include <zstd.h>

#include <algorithm>
#include <cstring>
#include <fstream>
#include <stdexcept>

namespace {

constexpr std::uint32_t kMagic = 0x31414150;  // "PAA1"
constexpr int kCompression = 6;

struct FileHead {
  std::uint32_t magic;
  std::uint32_t records;
};

// Written and read as it lies in memory: the order of the fields leaves no padding, 24 bytes in
// all.
struct RecordHead {
  std::uint64_t offset;  // of name, head and packed body, one after the other
  std::uint32_t packed_size;
  std::uint32_t body_size;
  std::uint16_t name_size;
  std::uint16_t head_size;
  std::uint32_t kind;
};

}  // namespace

Bytes pack(std::span<const std::uint8_t> body) {
  Bytes out(ZSTD_compressBound(body.size()));
  std::size_t size = ZSTD_compress(out.data(), out.size(), body.data(), body.size(), kCompression);
  // Only a strictly smaller result is kept, so equal sizes can mean a stored body in stored().
  if (ZSTD_isError(size) || size >= body.size()) return Bytes(body.begin(), body.end());
  out.resize(size);
  return out;
}

void PakRecord::unpack(std::uint8_t* to) const {
  if (stored()) {
    std::copy(packed.begin(), packed.end(), to);
    return;
  }
  // An error code is a huge number that differs from body_size, so one comparison catches errors
  // and short bodies.
  std::size_t size = ZSTD_decompress(to, body_size, packed.data(), packed.size());
  if (size != body_size) throw std::runtime_error("damaged asset: " + std::string(name));
}

Bytes PakRecord::unpack() const {
  Bytes out(body_size);
  unpack(out.data());
  return out;
}

void write_pak(const std::filesystem::path& path, const std::vector<PakEntry>& entries) {
  FileHead file{kMagic, static_cast<std::uint32_t>(entries.size())};
  std::vector<RecordHead> heads;
  // Bodies start behind the table: with two entries at 8 + 2 * 24 = 56. If the first takes 5 + 10
  // + 100 bytes, the second starts at 171.
  std::uint64_t offset = sizeof file + entries.size() * sizeof(RecordHead);
  for (const PakEntry& entry : entries) {
    heads.push_back({offset, static_cast<std::uint32_t>(entry.packed.size()), entry.body_size,
                     static_cast<std::uint16_t>(entry.name.size()),
                     static_cast<std::uint16_t>(entry.head.size()),
                     static_cast<std::uint32_t>(entry.kind)});
    offset += entry.name.size() + entry.head.size() + entry.packed.size();
  }
  std::filesystem::path fresh = path;
  fresh += ".new";
  std::ofstream out(fresh, std::ios::binary);
  auto put = [&out](const void* data, std::size_t size) {
    out.write(static_cast<const char*>(data), static_cast<std::streamsize>(size));
  };
  put(&file, sizeof file);
  put(heads.data(), heads.size() * sizeof(RecordHead));
  for (const PakEntry& entry : entries) {
    put(entry.name.data(), entry.name.size());
    put(entry.head.data(), entry.head.size());
    put(entry.packed.data(), entry.packed.size());
  }
  // Closing writes out what is still buffered, so the check comes after it. The old file is
  // replaced only once the new one is complete.
  out.close();
  if (!out) throw std::runtime_error("cannot write " + fresh.string());
  std::filesystem::rename(fresh, path);
}

Pak::Pak(const std::filesystem::path& path) {
  auto fail = [&path](const char* why) { return std::runtime_error(path.string() + ": " + why); };
  int file = ::open(path.c_str(), O_RDONLY | O_CLOEXEC);
  struct stat info {};
  if (file < 0) throw fail("the asset file is missing");
  // A file too short for its head leaves data_ null and fails below like a failed mapping.
  if (::fstat(file, &info) == 0 && info.st_size >= static_cast<off_t>(sizeof(FileHead))) {
    size_ = static_cast<std::size_t>(info.st_size);
    data_ = ::mmap(nullptr, size_, PROT_READ, MAP_PRIVATE, file, 0);
  }
  ::close(file);
  if (data_ == nullptr || data_ == MAP_FAILED) {
    data_ = nullptr;
    throw fail("the asset file cannot be read");
  }
  const auto* bytes = static_cast<const std::uint8_t*>(data_);
  FileHead head;
  std::memcpy(&head, bytes, sizeof head);
  bool sound = head.magic == kMagic && size_ >= sizeof head + head.records * sizeof(RecordHead);
  for (std::uint32_t i = 0; sound && i < head.records; ++i) {
    RecordHead record;
    std::memcpy(&record, bytes + sizeof head + i * sizeof record, sizeof record);
    // A huge offset could make this sum wrap round, so the offset is also tested alone. Once it
    // lies within the file, the sizes add less than 2^33 and cannot wrap.
    std::uint64_t end = record.offset + record.name_size + record.head_size + record.packed_size;
    sound = record.offset <= size_ && end <= size_;
    if (!sound) break;
    const std::uint8_t* at = bytes + record.offset;
    records_.push_back({static_cast<AssetKind>(record.kind),
                        {reinterpret_cast<const char*>(at), record.name_size},
                        {at + record.name_size, record.head_size},
                        {at + record.name_size + record.head_size, record.packed_size},
                        record.body_size});
  }
  // The destructor does not run when a constructor throws, so the mapping is given back here.
  if (!sound) {
    ::munmap(data_, size_);
    throw fail("the asset file is damaged");
  }
}

Pak::~Pak() {
  if (data_ != nullptr) ::munmap(data_, size_);
}
