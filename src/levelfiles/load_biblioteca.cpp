#include "levelfiles/load_biblioteca.h"

#include "core/level/apply_theme.h"
#include "core/level/autoscroll.h"
#include "core/level/levelmanager.h"
#include "core/level/weather.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "editor/test_run.h"
#include "engine/world/chance.h"
#include "hero/handling.h"
#include "items/pickups/pink_coin.h"
#include "level/goals/goal.h"
#include "level/land/groundparent.h"
#include "level/land/lava_water.h"
#include "levelfiles/reader.h"
#include "levels/own_levels.h"

namespace {

constexpr double kFloor = 400;
constexpr double kStartRight = 64, kStartUp = 32;  // from the first ground's corner
constexpr double kFlagUp = 16;                     // the hero over the flag, the camera below it
// Px a frame. The slow one is slower than in a test run (creator_jugar_editar.cpp).
constexpr double kScrollSpeeds[] = {0, 0.5, 1, 1.5};
constexpr int kTitleTime = 300;

bool at_checkpoint() { return global.checkpointroom == &world.room(); }

void start_timer(int units) {
  global.timer = units;
  Levelmanager& here = *level();
  if (!exists<Peltostart>()) here.replay_hurry_up();
  here.alarm[Levelmanager::TIMER] = 1;
}

// The theme's backdrop and music; the title has tunes of its own.
void dress_room(double water_level, double water_limit) {
  apply_theme();
  if (auto* liquid = first<Lava_water>()) liquid->rest_at(water_level, water_limit);
  if (!world.in(rm_title)) return;
  level()->levelmusic = level()->levelmusic_original =
      global.modo_noche          ? snd<"snd_titlemusic_night">
      : global.apariencia < PELK ? snd<"snd_titlemusic">
                                 : snd<"snd_titlemusic_modern">;
}

void place_hero() {
  const auto& start = *first<Ground2>();
  const double x = at_checkpoint() ? global.checkpoint_x : start.x + kStartRight;
  const double y = at_checkpoint() ? global.checkpoint_y + kFlagUp : start.y;
  remove_all<Pelto>();  // he may be of another style
  make_hero(x, y - kStartUp);
  Levelmanager& camera = *level();
  camera.x = x;
  camera.y = y;
  camera.hspeed = camera.vspeed = 0;
  camera.fallow_pelto = false;
}

void start_scrolling() {
  if (global.autoavance == 0) return;
  const double x = world.view().left + World::kViewWidth / 2,
               y = world.room_height - World::kViewHeight / 2;
  auto& carrier = at_checkpoint() ? make<Autoscroll>(global.checkpoint_x, global.checkpoint_y)
                                  : make<Autoscroll>(x, y);
  carrier.velocidad = kScrollSpeeds[global.autoavance];
}

}  // namespace

void lay_stored_level() {
  start_level();
  make<Ground2>(0, kFloor);
  make<Ground3>(world.room_width - Ground3::kColumns * kCell, kFloor);
  make<Load_biblioteca>(0, 0);
}

const Room rm_biblioteca_play{"rm_biblioteca_play", kLevelWidth, kLevelHeight, lay_stored_level};

void Load_biblioteca::room_start() {
  global.instance_deactivate = false;
  if (world.in(rm_title)) global.levelbiblioteca = global.last_level;
  online.is_played() ? load_online_level() : load_local_level();
  if (world.in(rm_title)) level()->alarm[Levelmanager::TIMER] = 0;
}

void Load_biblioteca::load_local_level() {
  if (world.in(rm_title) && !level_exists(global.levelbiblioteca)) return random_title_level();
  const std::optional<Json> file = LoadJSONFromFile(level_path(global.levelbiblioteca));
  if (!file) return refuse_level(rm_biblioteca);
  global.save_changes = is_player(read_look(*file).user);
  if (global.save_changes) global.last_level = global.levelbiblioteca;
  build(*file);
}

// Each try counts, also that of a level that proves to be broken.
void Load_biblioteca::load_online_level() {
  if (has_internet()) report_to_stage(*this, "intentos");
  const std::optional<Json> file = open_level(online.nm_play);
  if (!file) return refuse_level(rm_niveles_mundiales);
  level()->temp_ready = true;
  build(*file);
}

void Load_biblioteca::build(const Json& main) {
  const LevelValues values = apply_settings(main);
  if (world.in(rm_title)) {  // nobody has to play it: it waits, and asks for nothing
    global.autoavance = 0;
    global.condiciones = false;
  }
  start_timer(values.cronometro);
  dress_room(values.water_level, values.water_limit);
  place_things(main);
  edit_to_play();
  for (Instance* placed : world.all(::kind<Parent_save>, true)) world.drop(*placed);
  place_hero();
  start_scrolling();
  start_weather();
  announce_condition();
  drift_backdrop(true);
  global.instance_deactivate = true;
  remove(*this);
}

// One of the game's own, while he keeps any; else an empty one.
void Load_biblioteca::random_title_level() {
  if (const auto own = LoadJSONFromFile(level_path(some_own_level()))) return build(*own);
  global.apariencia = static_cast<Style>(chance.whole(0, KAVRA));
  global.bg_level = Theme::numbered(chance.whole(0, static_cast<int>(Theme::kNames.size()) - 1));
  global.modo_noche = chance.whole(0, 1) == 1;
  place_hero();
  global.timer = kTitleTime;
  dress_room(world.room_height - kCell, world.room_height - kCell);
  if (const auto* last = first<Ground3>()) build_goal(last->x, last->y);
}

void Load_biblioteca::removed() { global.pink_coins_total = pink_coins_of_level(); }
