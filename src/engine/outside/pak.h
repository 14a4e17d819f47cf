#pragma once
#include <cstdint>
#include <filesystem>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// The asset file: named records. Each has a short head that is read at once (sizes, boxes,
// lengths) and a compressed body (pixels, samples) that is unpacked on first use.

using Bytes = std::vector<std::uint8_t>;

enum class AssetKind : std::uint8_t { picture = 'p', sound = 's' };

struct Baked {
  Bytes head;
  Bytes body;
};

struct PakRecord {
  AssetKind kind;
  std::string_view name;
  std::span<const std::uint8_t> head;
  std::span<const std::uint8_t> packed;
  std::uint32_t body_size;

  // A body that compression would not shrink lies in the file as it is.
  bool stored() const { return packed.size() == body_size; }
  // Both throw std::runtime_error with the record's name when it is damaged.
  Bytes unpack() const;
  void unpack(std::uint8_t* to) const;  // body_size bytes
};

// A record's body as the asset file holds it.
Bytes pack(std::span<const std::uint8_t> body);

struct PakEntry {
  AssetKind kind;
  std::string name;
  Bytes head;
  Bytes packed;
  std::uint32_t body_size;
};

void write_pak(const std::filesystem::path& path, const std::vector<PakEntry>& entries);

// Maps the file and keeps it mapped; the records point into it. Throws std::runtime_error with a
// plain reason when the file is missing or damaged.
class Pak {
 public:
  explicit Pak(const std::filesystem::path& path);
  ~Pak();
  Pak(const Pak&) = delete;
  Pak& operator=(const Pak&) = delete;
  const std::vector<PakRecord>& records() const { return records_; }

 private:
  void* data_ = nullptr;
  std::size_t size_ = 0;
  std::vector<PakRecord> records_;
};
