#include "levelfiles/reader.h"

#include <algorithm>
#include <set>
#include <utility>
#include <vector>

#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "core/words/tags.h"
#include "editor/drag.h"
#include "editor/parent_resource.h"
#include "editor/placeable.h"
#include "editor/toast.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "level/land/groundparent.h"
#include "level/land/lava_water.h"

namespace {

constexpr int kUsualTime = 300;
constexpr double kIfTooNarrow = 496;

constexpr int kMostThings = 48'000, kMostInCell = 16;

double number(const Json& from, const char* key, double otherwise) {
  const auto at = from.find(key);
  if (at == from.end() || !at->is_number()) return otherwise;
  const double value = at->get<double>();
  return std::isfinite(value) ? value : otherwise;
}

// `otherwise` also for what lies outside the two ends.
int whole(const Json& from, const char* key, int least, int most, int otherwise) {
  const double value = number(from, key, otherwise);
  return value >= least && value <= most ? static_cast<int>(value) : otherwise;
}

std::string text(const Json& from, const char* key) {
  const auto at = from.find(key);
  return at != from.end() && at->is_string() ? at->get<std::string>() : "";
}

double row(const Json& from, const char* key, double least, double most) {
  return std::clamp(to_grid(std::clamp(number(from, key, most), least, most)), least, most);
}

// --- One thing -------------------------------------------------------------------------------

class Stored final : public Record {
 public:
  explicit Stored(const Json& entry) : entry_(entry) {}

 private:
  void number(const char* key, double& value) override { value = ::number(entry_, key, value); }
  void picture(const char* key, Sprite& sprite) override {
    if (const Sprite named = sprite_named(text(entry_, key))) sprite = named;
  }
  const Json& entry_;
};

bool can_stand_in_levels(KindId kind) {
  return is_family(kind, ::kind<Decoracion_parent>) ||
         (is_family(kind, ::kind<Parent_resource>) && placeable(kind) != nullptr);
}

// Of levels that hold more than the editor allows.
bool is_too_many(KindId kind) { return is_full(kind) && !placeable(kind)->all_are_read; }

class Placing {
 public:
  void place(const Json& entry, const LevelList& list) {
    if (!entry.is_object() || things_ == kMostThings) return;
    const KindId kind = list.only != kNoKind ? list.only : kind_stored_as(text(entry, "object"));
    if (strangers_.contains({kind, list.name})) return;
    if (!can_stand_in_levels(kind) || is_too_many(kind)) return;
    const double x = ::number(entry, "x_pos", -1), y = ::number(entry, "y_pos", -1);
    if (!(x >= 0 && x < world.room_width && y >= 0 && y < world.room_height)) return;
    if (is_crowded(x, y)) return;

    auto* placed = static_cast<Parent_save*>(world.make(kind, to_grid(x), to_grid(y)));
    if (placed == nullptr) return;
    if (placed->list() != list.name) {
      strangers_.insert({kind, list.name});
      return world.drop(*placed);
    }
    Stored file(entry);
    placed->record(file);
    placed->loaded();
    ++things_;
  }

 private:
  // Platforms, vines and the like may be dropped onto each other, but nobody piles up so many.
  // Thousands in one place would not only look odd: each of them reacts to each other.
  bool is_crowded(double x, double y) {
    const auto columns = static_cast<std::size_t>(world.room_width / kCell) + 1;
    in_cell_.resize(columns * (static_cast<std::size_t>(world.room_height / kCell) + 1));
    return ++in_cell_[static_cast<std::size_t>(y / kCell) * columns +
                      static_cast<std::size_t>(x / kCell)] > kMostInCell;
  }
  std::vector<int> in_cell_;
  std::set<std::pair<KindId, std::string_view>> strangers_;  // met in a list that is not theirs
  int things_ = 0;
};

void place_grounds(const Json& settings) {
  const double height = world.room_height - kCell;
  if (auto* start = first<Ground2>())
    start->set_place(start->x, row(settings, "ground2", 0, height));
  if (auto* last = first<Ground3>())
    last->set_place(row(settings, "ground3_x", 0, world.room_width - Ground3::kColumns * kCell),
                    row(settings, "ground3_y", 0, height));
}

}  // namespace

LevelLook read_look(const Json& main) {
  const Json& file = level_settings(main);
  const int last_tag = static_cast<int>(kTags.size()) - 1;
  LevelLook look;
  look.user = text(file, "user");
  look.date = text(file, "date");
  look.time = text(file, "time");
  look.tags = {whole(file, "etiqueta1", 0, last_tag, -1),
               whole(file, "etiqueta2", 0, last_tag, -1)};
  const int style = whole(file, "apariencia", ORVO, KAVRA, -1);
  look.apariencia = static_cast<Style>(style >= 0 ? style : chance.whole(ORVO, KAVRA));
  look.entorno = Theme::named(text(file, "entorno")).value_or(look.entorno);
  look.modo_noche = whole(file, "modo_noche", 0, 1, 0);
  look.condiciones = whole(file, "condiciones", 0, 1, 0);
  look.condiciones_count = whole(file, "condiciones_count", 0, 3, 0);
  return look;
}

LevelOrigin read_origin(const Json& main) {
  const Json& file = level_settings(main);
  return {text(file, "archivo"), text(file, "firma"),
          row(file, "marca_x", 0, Groundparent::kWidest),
          row(file, "marca_y", 0, world.room_height - kCell)};
}

LevelValues apply_settings(const Json& main) {
  const LevelLook look = read_look(main);
  global.apariencia = look.apariencia;
  global.bg_level = look.entorno;
  global.modo_noche = look.modo_noche;
  global.condiciones = look.condiciones;
  global.condiciones_type = global.condiciones_object = 0;  // there are no others yet
  global.condiciones_count = look.condiciones_count;
  const Json& file = level_settings(main);
  global.autoavance = whole(file, "autoavance", 0, 3, 0);
  global.sounds_level = whole(file, "ds_s", 0, 1, global.sounds_level);

  const double size = number(file, "size", kIfTooNarrow);
  world.room_width = size < Groundparent::kNarrowest
                         ? kIfTooNarrow
                         : to_grid(std::min<double>(size, Groundparent::kWidest));
  place_grounds(file);

  const double speed = number(file, "water_level_speed", 0);
  const auto& speeds = Lava_water::kSpeeds;
  const auto* known =
      std::ranges::find_if(speeds, [speed](double one) { return same(one, speed); });
  global.water_speed = known != std::end(speeds) ? *known : speeds[0];

  LevelValues rest;
  rest.cronometro =
      whole(file, "cronometro", Levelmanager::kLeastTime, Levelmanager::kMostTime, kUsualTime);
  rest.water_level = row(file, "water_level", 0, world.room_height - kCell);
  rest.water_limit = row(file, "water_level_limit", 0, rest.water_level);
  return rest;
}

void place_things(const Json& main) {
  Placing placing;
  for (const LevelList& list : kLevelLists) {
    const auto entries = main.find(std::string(list.name));
    if (entries == main.end() || !entries->is_array()) continue;
    for (const Json& entry : *entries) placing.place(entry, list);
  }
}

void refuse_level(const Room& leads_to) {
  if (!online.is_played()) {  // it is a file of his
    if (global.last_level == global.levelbiblioteca) global.last_level.clear();
    global.levelbiblioteca.clear();
  }
  toast(kToastError, "No se puede leer el nivel");
  first<Toast>()->persistent = true;  // it is read in the room that follows
  world.enter(leads_to);
}
