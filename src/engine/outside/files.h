#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// The user's own files. All names are bare file names inside the program's data folder, or paths
// that this module itself gave out.

// The writable folder of this program and user; made when it is missing.
const std::filesystem::path& data_folder();
void set_data_folder(const std::filesystem::path& folder);  // for tests and tools

// Reads a whole file; none when it cannot be read or is larger than `limit` bytes.
std::optional<std::string> read_file(const std::filesystem::path& path,
                                     std::size_t limit = std::size_t{64} << 20);
// Writes beside the file and then replaces it, so that a failure leaves the old one whole.
bool write_file(const std::filesystem::path& path, std::string_view text);
bool remove_file(const std::filesystem::path& path);
// Names in a folder that end in `ending`, sorted.
std::vector<std::string> list_files(const std::filesystem::path& folder, std::string_view ending);

// One running program at a time has it; the system frees it when that ends, however it does.
class FileLock {
 public:
  FileLock() = default;
  explicit FileLock(const std::filesystem::path& path);
  FileLock(FileLock&& other) noexcept : file_(std::exchange(other.file_, -1)) {}
  FileLock& operator=(FileLock&& other) noexcept {
    std::swap(file_, other.file_);
    return *this;
  }
  ~FileLock();
  bool is_held() const { return file_ >= 0; }

 private:
  int file_ = -1;
};

// A name that stays inside its folder: no separators, no control characters, not "." or "..".
bool is_bare_name(std::string_view name);
std::vector<std::string> split_lines(std::string_view text);  // accepts \n and \r\n
