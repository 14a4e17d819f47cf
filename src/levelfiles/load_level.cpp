#include "levelfiles/load_level.h"

#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "editor/editormanager.h"
#include "editor/panels/liquid_card.h"
#include "editor/panels/theme_panel.h"
#include "editor/pelto_editor.h"
#include "level/land/groundparent.h"
#include "level/land/lava_water.h"
#include "levelfiles/reader.h"
#include "levelfiles/writer.h"

void Load_level::room_start() {
  global.levelbiblioteca = global.last_level;
  load_into_editor();
  remember_as_saved();
  remove(*this);
}

void Load_level::load_into_editor() {
  if (!level_exists(global.levelbiblioteca)) return;  // a new level
  const std::optional<Json> file = LoadJSONFromFile(level_path(global.levelbiblioteca));
  if (!file) return refuse_level(rm_biblioteca);
  const LevelLook look = read_look(*file);
  if (!may_change(look.user)) return toast(kToastError, "No se puede cargar el nivel");

  global.save_changes = true;
  const LevelValues values = apply_settings(*file);
  level()->leveltime = values.cronometro;
  auto& liquid = *first<Card_bout>();
  liquid.pos_y = values.water_level;
  liquid.pos_y_limit = values.water_limit;
  global.etiqueta1_temp = look.tags[0];
  global.etiqueta2_temp = look.tags[1];
  redress_level();
  if (auto* surface = first<Lava_water>())  // fishes look whether they lie in it
    surface->rest_at(values.water_level, values.water_limit);
  // Autumn is tried to the tune of the ground, and played to its own.
  if (global.bg_level == "fall")
    level()->levelmusic = level()->levelmusic_original = level_music("ground");
  place_things(*file);
  first<Pelto_editor>()->y = first<Ground2>()->y - kCell;
  editor()->show_mark();
}
