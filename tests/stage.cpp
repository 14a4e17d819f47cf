#include "tests/stage.h"

#include <stdlib.h>

#include <algorithm>
#include <optional>
#include <stdexcept>

#include "core/level/apply_theme.h"
#include "core/level/levelmanager.h"
#include "core/program/persistent.h"
#include "core/words/editing.h"
#include "core/words/online.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "engine/outside/assets.h"
#include "engine/outside/files.h"
#include "engine/outside/input.h"
#include "engine/outside/platform.h"
#include "engine/picture/screen.h"
#include "engine/sound/sound.h"
#include "engine/world/chance.h"
#include "hero/handling.h"
#include "level/land/auto_tile.h"
#include "level/land/models.h"
#include "levelfiles/unsaved.h"
#include "levels/own_levels.h"
#include "tests/asset_file.h"

namespace {

constexpr int kRoomChange = 62;  // frames until a new room has faded in
const Picture kCellBox{.name = "cell", .width = kCell, .height = kCell, .box = {0, 0, 15, 15}};

// In memory where that is possible: a test need not wait until a disk has written.
std::filesystem::path fresh_folder() {
  const std::filesystem::path memory = "/dev/shm";
  const bool there = std::filesystem::is_directory(memory);
  std::string name =
      ((there ? memory : std::filesystem::temp_directory_path()) / "stage-XXXXXX").string();
  if (mkdtemp(name.data()) == nullptr) throw std::runtime_error("no folder for the stage");
  return name;
}

// Tests stand on bare solids. While this is there, ground is seen in their place, in its theme.
class Scenery {
 public:
  Scenery() {
    apply_theme();
    const Box seen = world.view();
    auto ground = [](int column, int row) {
      const double x = column * kCell, y = row * kCell;
      auto* solid = touching<Solid>({x, y, x, y});
      return solid != nullptr && solid->mask == Sprite(&kCellBox);
    };
    for (int row = static_cast<int>(seen.top) / kCell; row <= seen.bottom / kCell; ++row)
      for (int column = static_cast<int>(seen.left) / kCell; column <= seen.right / kCell; ++column)
        if (ground(column, row)) {
          auto& cell = make<Modelbgo>(column * kCell, row * kCell);
          cell.sprite = tiles_ground();
          cell.colour = night_light(cell.sprite);
          cell.frame = auto_tile(column, row, ground);
          cells_.push_back(cell);
        }
  }
  ~Scenery() {
    for (const Ref<Modelbgo>& cell : cells_) remove(*cell);
  }

 private:
  std::vector<Ref<Modelbgo>> cells_;
};

const Room kStage{"stage", kLevelWidth, kLevelHeight, [] { make<Persistent>(0, 0); }};

}  // namespace

void load_test_assets() {
  static const bool loaded = (load_assets(kAssetFile), true);
  (void)loaded;
}

Stage::Stage(Style style, Theme theme, bool night) : folder(fresh_folder()) {
  load_test_assets();
  set_data_folder(folder);
  outside.http = [this](int number, const std::string& url, const std::string* body) {
    requests.push_back({number, url, body != nullptr ? *body : ""});
  };
  outside.dialog = [this](int number, const std::string& question, const std::string&) {
    requests.push_back({number, question, ""});
  };
  outside.host_found = [this](const std::string&) { return online; };
  outside.clipboard = [this] { return clipboard; };
  outside.set_clipboard = [this](const std::string& text) { clipboard = text; };
  outside.open_web_page = [this](const std::string& url) { requests.push_back({0, url, ""}); };

  outside.close_window = [this] { closed = true; };

  world.reset();
  input.reset();
  reset_sounds();
  chance.seed(1);
  global = Global();
  editing = Editing();
  ::online = Online();
  enter(kStage);
  first<Persistent>()->alarm[Persistent::NEXT_PICTURE] = 0;  // no intro
  global.apariencia = style;
  global.bg_level = theme;
  global.modo_noche = night;
  global.peltostart = true;  // no card before its levels
  make<Levelmanager>(kScreenWidth / 2, kLevelHeight - kScreenHeight / 2);
  wall(0, kFloor, kLevelWidth / kCell, (kLevelHeight - kFloor) / kCell);
}

Stage::~Stage() {
  forget_unsaved();  // another thread may be writing it just now
  world.reset();
  input.reset();
  global = Global();
  editing = Editing();
  ::online = Online();
  outside = real_outside;
  std::filesystem::remove_all(folder);
}

void Stage::shape(Instance& thing, int columns, int rows) {
  thing.mask = Sprite(&kCellBox);
  thing.xscale = columns;
  thing.yscale = rows;
}

Hero& Stage::play(double x) {
  make_hero(x, kFloor - Hero::kHeight);
  run(5);
  return hero();
}

Hero& Stage::hero() {
  auto* found = first<Hero>();
  if (found == nullptr) throw std::runtime_error("nobody plays");
  return *found;
}

void Stage::run(int frames) {
  static Canvas nothing(1, 1);  // draw events count too, and cost nothing here
  for (int i = 0; i < frames; ++i) {
    run_frame();
    world.draw(nothing);
  }
}

void Stage::run_until(const std::function<bool()>& condition, int most,
                      std::source_location asked) {
  for (int i = 0; !condition(); ++i) {
    if (i == most)
      throw std::runtime_error("waited in vain at " + std::string(asked.file_name()) + ":" +
                               std::to_string(asked.line()));
    run(1);
  }
}

void Stage::hold(int key) { input.device_key(key, true); }
void Stage::release(int key) { input.device_key(key, false); }
void Stage::tap(int key) {
  hold(key);
  run(1);
  release(key);
}

void Stage::click(double view_x, double view_y) {
  input.device_mouse(view_x, view_y);
  input.device_button(Mouse::left, true);
  run(1);
  input.device_button(Mouse::left, false);
  run(1);
}

void Stage::choose(const OwnLevel& level) {
  give_own_levels();
  global.levelbiblioteca = file_of(level);
}

void Stage::enter(const Room& room) {
  world.enter(room);
  run(kRoomChange);
}

void Stage::picture(const std::filesystem::path& file) {
  std::optional<Scenery> scenery;
  if (world.in(kStage)) scenery.emplace();
  screen.draw();
  screen.finished().save_png(file);
}

void Stage::answer(const Request& request, int status, const std::string& text) {
  deliver(request.number, status >= 0, std::max(status, 0), text);
}
