#include "levelfiles/download.h"

#include "core/words/global.h"
#include "engine/outside/files.h"
#include "engine/outside/input.h"
#include "levelfiles/level_file.h"

namespace {

constexpr const char* kNameless = "Sin nombre";

std::string file_name(std::string name) {
  name.erase(0, name.find_last_of("/\\") + 1);
  while (global.font_ui.width(name) > kWidestLevelName || name.size() > kLongestLevelName)
    remove_last_letter(name);
  return (is_level_name(name) ? name : kNameless) + kLevelEnding;
}

bool put_aside(const std::string& file) {
  const std::optional<std::string> old = read_file(level_path(file));
  if (!old) return false;
  std::string aside;
  for (int i = 1; aside.empty() || level_exists(aside); ++i) aside = file + '.' + std::to_string(i);
  return write_file(level_path(aside), *old);
}

}  // namespace

bool keep_download(const std::string& name, const std::string& text) {
  if (!open_level(text)) return false;
  const std::string file = file_name(name);
  if (level_exists(file) && !put_aside(file)) return false;
  return write_file(level_path(file), text);
}
