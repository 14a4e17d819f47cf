#include <algorithm>
#include <utility>

#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/online.h"
#include "core/words/tags.h"
#include "editor/test_run.h"
#include "engine/outside/files.h"
#include "engine/world/chance.h"
#include "level/land/groundparent.h"
#include "levelfiles/level_file.h"
#include "levelfiles/writer.h"
#include "levels/own_levels.h"

namespace {

constexpr const char* kGivenFile = "Levels.dat";  // the names of those he had, one a line

int tag_number(std::string_view name) {
  return static_cast<int>(std::ranges::find(kTags, name) - kTags.begin());
}

std::vector<const OwnLevel*>& all() {
  static std::vector<const OwnLevel*> levels;
  return levels;
}

bool write(const OwnLevel& level, const std::string& file) {
  const std::uint64_t last = newest_thing();
  make<Levelmanager>(0, 0);
  make<Ground2>(0, 0);
  make<Ground3>(0, 0);
  lay(level);
  const bool written = write_level_file(file, tag_number(level.tag), -1);
  for (Instance* made : world.all(kind<Instance>, true))
    if (made->id() > last) world.drop(*made);
  return written;
}

}  // namespace

Given::Given(OwnLevel level) : level_(std::move(level)) {
  all().push_back(&level_);
  std::ranges::sort(all(), {}, &OwnLevel::name);
}
const std::vector<const OwnLevel*>& own_levels() { return all(); }

std::string file_of(const OwnLevel& level) { return std::string(level.name) + kLevelEnding; }

void give_own_levels() {
  const std::filesystem::path list = data_folder() / kGivenFile;
  const std::string known = read_file(list).value_or("");
  std::vector<std::string> given = split_lines(known);
  const Global before = global;
  const std::string player = std::exchange(online.my1, kGameAuthor);
  const double width = world.room_width;
  std::string names = known;
  for (const OwnLevel* level : own_levels()) {
    const std::string file = file_of(*level);
    if (std::ranges::count(given, file) > 0) continue;
    if (!level_exists(file) && !write(*level, file)) break;  // next time, perhaps
    names += file + '\n';
  }
  global = before;
  online.my1 = player;
  world.room_width = width;
  if (names != known) write_file(list, names);
}

std::string some_own_level() {
  std::vector<std::string> there;
  for (const OwnLevel* level : own_levels())
    if (level_exists(file_of(*level))) there.push_back(file_of(*level));
  const int last = static_cast<int>(there.size()) - 1;
  return last < 0 ? "" : there[static_cast<std::size_t>(chance.whole(0, last))];
}
