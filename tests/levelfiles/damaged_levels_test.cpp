#include <fstream>
#include <random>

#include "core/program/persistent.h"
#include "editor/decoracion.h"
#include "engine/outside/files.h"
#include "tests/levelfiles/levels.h"

// Whatever stands in a level's file, the game goes on. FUZZ_LEVELS says how many are tried; ./check
// tries ten thousand.

namespace {

constexpr int kLevels = 500, kFrames = 10;

class DamagedLevels : public Levels {
 protected:
  std::mt19937 random{1};
  std::size_t below(std::size_t number) { return random() % number; }

  // Any that a text can hold.
  std::string some_number() {
    std::string text = below(2) ? "-" : "";
    text += std::to_string(below(10)) + '.' + std::to_string(random());
    if (below(4) != 0) text += 'e' + std::to_string(static_cast<int>(below(632)) - 323);
    return text;
  }

  // Where a value begins and ends: behind a colon, up to what follows.
  std::pair<std::size_t, std::size_t> some_value(const std::string& json) {
    const std::size_t from = json.find(':', below(json.size()));
    if (from == json.npos) return {0, 0};
    const std::size_t end = json.find_first_of(",}", from);
    return {from + 1, end - from - 1};
  }

  void damage(std::string& json) {
    static const std::vector<std::string> kValues = {
        "-1",     "0",     "1",        "7",    "15",   "400",        "99999", "1e300",
        "-1e300", "0.5",   "null",     "true", "\"\"", "\"x\"",      "[]",    "{}",
        "[[[[[[", "1e999", "-0.00001", "3",    "27",   "\"\\ud800\""};
    const auto [from, size] = some_value(json);
    switch (below(8)) {
      case 0:  // another type of thing
        json.replace(from, size,
                     '"' + stored_name(static_cast<KindId>(below(family_tree.size()))) + '"');
        break;
      case 1:  // a piece is missing
        json.erase(below(json.size()), below(40));
        break;
      case 2: {  // a piece stands twice
        const std::string piece = json.substr(below(json.size()), below(400));
        json.insert(below(json.size()), piece);
        break;
      }
      case 3:
        json[below(json.size())] = static_cast<char>(below(256));
        break;
      case 4:
        json.replace(from, size, kValues[below(kValues.size())]);
        break;
      default:
        if (std::isdigit(json[from]) || json[from] == '-') json.replace(from, size, some_number());
    }
  }

  // The room begins at once, without its fade.
  void begin(const Room& room) {
    world.enter(room);
    run(1);
    auto& controller = *first<Persistent>();
    controller.alarm[0] = 0;
    controller.alarm0();
    run(kFrames);
  }
};

TEST_F(DamagedLevels, HarmNothing) {
  for (int i = 10; KindId one : placeable_kinds()) {
    world.make(one, i * 48 % 2000, 96 + i % 16 * kCell);
    ++i;
  }
  run(30);
  const std::string whole = level_json(3, -1);
  const char* wanted = std::getenv("FUZZ_LEVELS");
  const int levels = wanted != nullptr ? std::atoi(wanted) : kLevels;
  int opened = 0;
  for (int i = 0; i < levels; ++i) {
    std::string json = whole;
    for (std::size_t n = 1 + below(6); n > 0; --n) damage(json);
    const bool is_signed = below(20) != 0;
    std::string text = sign_level(json);
    if (!is_signed) text[below(text.size())] ^= 1;
    std::ofstream(level_path(kFile), std::ios::binary)
        << text;  // the game's way waits for the disk
    global.levelbiblioteca = global.last_level = kFile;
    const Room& room = i % 2 ? rm_editor : rm_biblioteca_play;
    begin(room);
    opened += world.in(room);
    if (!world.in(room)) {
      ASSERT_EQ(message(), "No se puede leer el nivel") << json;
      ASSERT_EQ(global.last_level, "");
    }
  }
  EXPECT_GT(opened, levels / 4) << "or only the signature is tested";
}

}  // namespace
