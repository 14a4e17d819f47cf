// bake OUT CACHE: renders every picture and sound that changed and writes the asset file.
#include <atomic>
#include <cstdio>
#include <cstring>
#include <exception>
#include <fstream>
#include <iterator>
#include <mutex>
#include <thread>

#include "tools/job.h"

namespace {

std::filesystem::path cache_path(const std::filesystem::path& cache, const Job& job) {
  char name[32];
  std::snprintf(name, sizeof name, "%016llx", static_cast<unsigned long long>(job.recipe));
  return cache / name;
}

bool read_cached(const std::filesystem::path& path, PakEntry& entry) {
  std::ifstream in(path, std::ios::binary);
  if (!in) return false;
  Bytes all{std::istreambuf_iterator<char>(in), {}};
  std::uint32_t sizes[2];
  if (all.size() < sizeof sizes) return false;
  std::memcpy(sizes, all.data(), sizeof sizes);
  if (all.size() < sizeof sizes + sizes[0]) return false;
  auto head = all.begin() + sizeof sizes;
  entry.head.assign(head, head + sizes[0]);
  entry.packed.assign(head + sizes[0], all.end());
  entry.body_size = sizes[1];
  return true;
}

void write_cached(const std::filesystem::path& path, const PakEntry& entry) {
  std::filesystem::path fresh = path;
  fresh += "." + std::to_string(std::hash<std::thread::id>()(std::this_thread::get_id()));
  std::ofstream out(fresh, std::ios::binary);
  std::uint32_t sizes[2] = {static_cast<std::uint32_t>(entry.head.size()), entry.body_size};
  out.write(reinterpret_cast<const char*>(sizes), sizeof sizes);
  out.write(reinterpret_cast<const char*>(entry.head.data()),
            static_cast<std::streamsize>(entry.head.size()));
  out.write(reinterpret_cast<const char*>(entry.packed.data()),
            static_cast<std::streamsize>(entry.packed.size()));
  out.close();
  if (out) std::filesystem::rename(fresh, path);
}

}  // namespace

int main(int argc, char** argv) {
  if (argc != 3) {
    std::fprintf(stderr, "usage: bake OUT CACHE\n");
    return 2;
  }
  std::filesystem::path cache = argv[2];
  std::filesystem::create_directories(cache);
  std::vector<Job> jobs = picture_jobs();
  std::vector<Job> more = sound_jobs();
  jobs.insert(jobs.end(), std::make_move_iterator(more.begin()),
              std::make_move_iterator(more.end()));

  std::vector<PakEntry> entries(jobs.size());
  std::atomic<std::size_t> next = 0;
  std::atomic<int> baked = 0;
  std::atomic<bool> failed = false;
  std::mutex printing;
  auto work = [&] {
    for (std::size_t i; (i = next++) < jobs.size();) {
      const Job& job = jobs[i];
      PakEntry& entry = entries[i];
      entry.kind = job.kind;
      entry.name = job.name;
      std::filesystem::path path = cache_path(cache, job);
      if (read_cached(path, entry)) continue;
      try {
        Baked fresh = job.make();
        entry.head = std::move(fresh.head);
        entry.packed = pack(fresh.body);
        entry.body_size = static_cast<std::uint32_t>(fresh.body.size());
        write_cached(path, entry);
        ++baked;
      } catch (const std::exception& error) {
        std::lock_guard lock(printing);
        std::fprintf(stderr, "%s: %s\n", job.name.c_str(), error.what());
        failed = true;
      }
    }
  };
  {
    std::vector<std::jthread> workers;
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
      workers.emplace_back(work);
  }
  if (failed) return 1;
  write_pak(argv[1], entries);
  std::printf("%d of %zu assets baked anew\n", baked.load(), jobs.size());
}
