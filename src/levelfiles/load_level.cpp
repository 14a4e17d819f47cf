#include "levelfiles/load_level.h"

#include <algorithm>
#include <utility>

#include "core/level/levelmanager.h"
#include "core/words/editing.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "editor/editormanager.h"
#include "editor/panels/theme_panel.h"
#include "editor/pelto_editor.h"
#include "level/land/groundparent.h"
#include "level/land/lava_water.h"
#include "levelfiles/reader.h"
#include "levelfiles/unsaved.h"
#include "levelfiles/writer.h"

namespace {

struct SetAside {
  std::string level;          // signed, as in a file
  bool save_changes = false;  // it has a file
  double xmark = 0, ymark = 0;
};
std::optional<SetAside> set_aside;

void put_mark(double x, double y) {
  auto& mark = *first<Pelto_editor>();
  mark.x = x;
  mark.y = y;
  editor()->show_mark();
}

}  // namespace

void set_desk_aside() {
  const auto& mark = *as<Pelto_editor>(world.first(kind<Pelto_editor>, true));
  set_aside = {sign_level(level_json(global.etiqueta1_temp, global.etiqueta2_temp)),
               global.save_changes, mark.x, mark.y};
}

void Load_level::room_start() {
  const bool chosen = std::exchange(editing.level_chosen, false);
  if (chosen) set_aside.reset();
  global.levelbiblioteca = global.last_level;
  if (const std::optional<SetAside> work = std::exchange(set_aside, {})) {
    if (const std::optional<Json> level = open_level(work->level)) lay(*level);
    global.save_changes = work->save_changes;
    put_mark(work->xmark, work->ymark);
  } else if (const std::optional<Json> left = take_up_unsaved(chosen)) {
    lay_unsaved(*left);
  } else {
    load_into_editor();
    remember_as_saved();
  }
  remove(*this);
}

void Load_level::lay_unsaved(const Json& main) {
  const LevelOrigin from = read_origin(main);
  global.save_changes = level_exists(from.archivo);
  global.last_level = global.levelbiblioteca = global.save_changes ? from.archivo : "";
  remember_file(global.last_level, from.firma);
  lay(main);
  put_mark(std::min(from.xmark, world.room_width - kCell), from.ymark);
  remember_as_unsaved();
  toast(kToastDone, "Aquí está lo que no habías guardado");
}

void Load_level::load_into_editor() {
  if (!level_exists(global.levelbiblioteca)) return;  // a new level
  const std::optional<Json> file = LoadJSONFromFile(level_path(global.levelbiblioteca));
  if (!file) return refuse_level(rm_biblioteca);
  const std::string author = read_look(*file).user;
  if (!may_change(author)) return toast(kToastError, "No se puede cargar el nivel");
  global.save_changes = is_player(author);
  remember_file(global.levelbiblioteca);
  lay(*file);
  put_mark(first<Pelto_editor>()->x, first<Ground2>()->y - kCell);
}

void Load_level::lay(const Json& main) {
  const LevelLook look = read_look(main);
  const LevelValues values = apply_settings(main);
  level()->leveltime = values.cronometro;
  level()->water_level = values.water_level;
  level()->water_limit = values.water_limit;
  global.etiqueta1_temp = look.tags[0];
  global.etiqueta2_temp = look.tags[1];
  redress_level();
  if (auto* surface = first<Lava_water>())  // fishes look whether they lie in it
    surface->rest_at(values.water_level, values.water_limit);
  // Autumn is tried to the tune of the ground, and played to its own.
  if (global.bg_level == "fall")
    level()->levelmusic = level()->levelmusic_original = level_music("ground");
  place_things(main);
}
