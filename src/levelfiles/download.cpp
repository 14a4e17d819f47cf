#include "levelfiles/download.h"

#include "core/words/global.h"
#include "engine/outside/files.h"
#include "engine/outside/input.h"
#include "levelfiles/level_file.h"

namespace {

constexpr const char* kNameless = "Sin nombre";

std::string shortened(std::string name, const std::string& ending) {
  while (global.font_ui.width(name + ending) > kWidestLevelName ||
         name.size() + ending.size() > kLongestLevelName)
    remove_last_letter(name);
  return name + ending;
}

// The file of that name, or of "name 2", "name 3" and so on while another level has it.
std::string file_for(std::string name, const std::string& text) {
  name.erase(0, name.find_last_of("/\\") + 1);
  if (!is_level_name(shortened(name, ""))) name = kNameless;
  std::string file = shortened(name, "") + kLevelEnding;
  for (int i = 2; level_exists(file) && verify_pub(level_path(file)) != text; ++i)
    file = shortened(name, ' ' + std::to_string(i)) + kLevelEnding;
  return file;
}

}  // namespace

bool keep_download(const std::string& name, const std::string& text) {
  return open_level(text) && write_file(level_path(file_for(name, text)), text);
}
