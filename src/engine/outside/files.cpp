#include "engine/outside/files.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <cctype>
#include <fstream>

namespace fs = std::filesystem;

namespace {

constexpr std::size_t kLongestName = 240;  // bytes; leaves room for what is written beside it

fs::path folder;

// Where a path leads, or nothing if it would lead out of the data folder.
std::optional<fs::path> inside(const fs::path& path) {
  if (folder.empty()) return {};
  fs::path whole = (folder / path).lexically_normal();
  fs::path from_folder = whole.lexically_relative(folder);
  if (from_folder.empty() || *from_folder.begin() == "..") return {};
  return whole;
}

bool write_all(int file, std::string_view text) {
  while (!text.empty()) {
    ssize_t done = ::write(file, text.data(), text.size());
    if (done < 0 && errno == EINTR) continue;
    if (done <= 0) return false;
    text.remove_prefix(static_cast<std::size_t>(done));
  }
  return true;
}

// Makes a rename last through a power cut.
void sync_folder(const fs::path& path) {
  int file = ::open(path.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  if (file < 0) return;
  ::fsync(file);
  ::close(file);
}

}  // namespace

const fs::path& data_folder() { return folder; }

void set_data_folder(const fs::path& path) {
  std::error_code ignored;  // a missing folder shows when something is written
  fs::create_directories(path, ignored);
  folder = fs::absolute(path).lexically_normal();
  if (!folder.has_filename()) folder = folder.parent_path();
}

std::optional<std::string> read_file(const fs::path& path, std::size_t limit) {
  fs::path whole = folder / path;
  std::error_code error;
  if (!path.is_absolute() && !inside(path)) return {};
  if (!fs::is_regular_file(whole, error)) return {};
  std::uintmax_t size = fs::file_size(whole, error);
  if (error || size > limit) return {};
  std::ifstream in(whole, std::ios::binary);
  std::string text(static_cast<std::size_t>(size), '\0');
  if (!in.read(text.data(), static_cast<std::streamsize>(size))) return {};
  return text;
}

bool write_file(const fs::path& path, std::string_view text) {
  std::optional<fs::path> whole = inside(path);
  if (!whole) return false;
  std::error_code error;
  fs::create_directories(whole->parent_path(), error);
  fs::path fresh = *whole;
  fresh += ".new";
  int file = ::open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
  if (file < 0) return false;
  bool written = write_all(file, text) && ::fsync(file) == 0;
  written = ::close(file) == 0 && written;
  if (written) fs::rename(fresh, *whole, error);
  if (!written || error) {
    fs::remove(fresh, error);
    return false;
  }
  sync_folder(whole->parent_path());
  return true;
}

bool remove_file(const fs::path& path) {
  std::optional<fs::path> whole = inside(path);
  std::error_code error;
  return whole && fs::is_regular_file(*whole, error) && fs::remove(*whole, error);
}

FileLock::FileLock(const fs::path& path) {
  const std::optional<fs::path> whole = inside(path);
  if (!whole) return;
  file_ = ::open(whole->c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
  if (file_ < 0) file_ = ::open(whole->c_str(), O_RDONLY | O_CLOEXEC);  // a disk may be read-only
  if (file_ < 0 || ::flock(file_, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return;
  ::close(file_);  // what knows no locks has but one user
  file_ = -1;
}

FileLock::~FileLock() {
  if (file_ >= 0) ::close(file_);
}

std::vector<std::string> list_files(const fs::path& path, std::string_view ending) {
  std::vector<std::string> names;
  std::error_code error;
  for (fs::directory_iterator entry(folder / path, error), end; !error && entry != end;
       entry.increment(error)) {
    std::string name = entry->path().filename().string();
    std::error_code gone;
    if (name.ends_with(ending) && entry->is_regular_file(gone)) names.push_back(std::move(name));
  }
  const auto small = [](char letter) { return std::tolower(static_cast<unsigned char>(letter)); };
  const auto stem = [ending](std::string_view name) {
    return name.substr(0, name.size() - ending.size());
  };
  std::ranges::sort(names, [&](const std::string& one, const std::string& other) {
    return std::ranges::lexicographical_compare(stem(one), stem(other), {}, small, small);
  });
  return names;
}

bool is_bare_name(std::string_view name) {
  return !name.empty() && name != "." && name != ".." && name.size() <= kLongestName &&
         std::none_of(name.begin(), name.end(), [](char letter) {
           return letter == '/' || letter == '\\' || static_cast<unsigned char>(letter) < ' ' ||
                  letter == 127;
         });
}

std::vector<std::string> split_lines(std::string_view text) {
  std::vector<std::string> lines;
  while (!text.empty()) {
    std::size_t end = text.find('\n');
    std::string_view line = text.substr(0, end);
    text.remove_prefix(end == std::string_view::npos ? text.size() : end + 1);
    if (line.ends_with('\r')) line.remove_suffix(1);
    lines.emplace_back(line);
  }
  return lines;
}
