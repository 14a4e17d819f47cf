#include "levelfiles/writer.h"

#include <charconv>
#include <ctime>
#include <map>

#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/online.h"
#include "editor/parent_save.h"
#include "level/land/groundparent.h"
#include "levelfiles/level_file.h"

namespace {

// Six decimals, or none where it is whole.
std::string number_text(double value) {
  constexpr std::string_view kWhole = ".000000";
  char letters[400];  // the longest number that there is
  const auto end =
      std::to_chars(letters, std::end(letters), value, std::chars_format::fixed, 6).ptr;
  std::string text(letters, end);
  if (text.ends_with(kWhole)) text.resize(text.size() - kWhole.size());
  return text;
}

std::string in_quotes(std::string_view text) {
  return Json(text).dump(-1, ' ', false, Json::error_handler_t::replace);
}

// The members of one object, one after the other.
class Members final : public Record {
 public:
  void put(const char* key, std::string_view json) {
    text_ += text_.empty() ? "\"" : ",\"";
    text_.append(key).append("\":").append(json);
  }
  void put(const char* key, double value) { put(key, number_text(value)); }
  std::string object() const { return '{' + text_ + '}'; }

 private:
  void number(const char* key, double& value) override { put(key, value); }
  void picture(const char* key, Sprite& sprite) override {
    put(key, in_quotes(sprite ? sprite.name() : ""));
  }
  std::string text_;
};

LevelText saved_level;

std::string now(const char* form) {
  const std::time_t time = std::time(nullptr);
  char text[32];
  return in_quotes({text, std::strftime(text, sizeof text, form, std::localtime(&time))});
}

// What the level has one of: it may sleep, behind a window or while the level is tried.
template <class T>
const T& the() {
  return *as<T>(world.first(kind<T>, true));
}

}  // namespace

std::string settings_json(const LevelLabel* label) {
  const auto& last = the<Ground3>();
  const auto& manager = the<Levelmanager>();
  Members all;
  all.put("user", online.my1.empty() ? std::string("0") : in_quotes(online.my1));
  if (label != nullptr) {
    all.put("etiqueta1", label->tag1);
    all.put("etiqueta2", label->tag2);
  }
  all.put("apariencia", global.apariencia);
  all.put("entorno", in_quotes(global.bg_level.name()));
  all.put("cronometro", manager.leveltime);
  all.put("autoavance", global.autoavance);
  all.put("modo_noche", global.modo_noche);
  all.put("ground2", the<Ground2>().y);
  all.put("ground3_x", last.x);
  all.put("ground3_y", last.y);
  all.put("size", world.room_width);
  all.put("water_level", manager.water_level);
  all.put("water_level_limit", manager.water_limit);
  all.put("water_level_speed", global.water_speed);
  if (label != nullptr) {
    all.put("date", now("%d/%m/%Y"));
    all.put("time", now("%H:%M"));
  }
  if (label != nullptr && label->origin != nullptr) {
    all.put("archivo", in_quotes(label->origin->archivo));
    all.put("firma", in_quotes(label->origin->firma));
    all.put("marca_x", label->origin->xmark);
    all.put("marca_y", label->origin->ymark);
  }
  all.put("condiciones", global.condiciones);
  all.put("condiciones_type", global.condiciones_type);
  all.put("condiciones_object", global.condiciones_object);
  all.put("condiciones_count", global.condiciones_count);
  all.put("ds_s", global.sounds_level);
  return all.object();
}

static std::string thing(Parent_save& placed, const LevelList& list) {
  Members all;
  if (list.only == kNoKind)
    all.put("object", std::string_view(in_quotes(stored_name(placed.kind()))));
  all.put("x_pos", placed.x);
  all.put("y_pos", placed.y);
  placed.record(all);
  return all.object();
}

void LevelText::add(Parent_save& placed) {
  const auto* list =
      std::ranges::find(kLevelLists, std::string_view(placed.list()), &LevelList::name);
  if (list == std::end(kLevelLists)) return;
  std::string& text = lists[list->name];
  if (!text.empty()) text += ',';
  text += thing(placed, *list);
}

std::string LevelText::json(const std::string& labelled_settings) const {
  Members main, root;
  main.put("AJUSTES", '[' + labelled_settings + ']');
  for (const LevelList& list : kLevelLists) {
    const auto things = lists.find(list.name);
    main.put(list.name.data(), '[' + (things != lists.end() ? things->second : "") + ']');
  }
  root.put("MAIN", main.object());
  root.put("SUB1", R"({"AJUSTES":[]})");
  return root.object();
}

static LevelText level_text() {
  LevelText text;
  const std::vector<Instance*> all = world.all(kind<Parent_save>, true);
  std::vector<Instance*> sleepers;
  std::ranges::copy_if(all, std::back_inserter(sleepers), &Instance::asleep);
  world.wake_family(kind<Parent_save>);  // how they stand depends on what lies around them
  for (Instance* placed : all) {
    auto& stored = static_cast<Parent_save&>(*placed);
    stored.dress();
    text.add(stored);
  }
  for (Instance* placed : sleepers) world.sleep(*placed);
  text.settings = settings_json(nullptr);
  return text;
}

std::string level_json(int tag1, int tag2) {
  const LevelLabel label{tag1, tag2};
  return level_text().json(settings_json(&label));
}

bool is_saved(const LevelText& text) { return text == saved_level; }
bool is_level_saved() { return is_saved(level_text()); }
void remember_as_saved() { saved_level = level_text(); }
void remember_as_unsaved() { saved_level = {}; }

bool write_level_file(const std::string& file_name, int tag1, int tag2) {
  if (!SaveStringToFile(level_path(file_name), sign_level(level_json(tag1, tag2)))) return false;
  remember_as_saved();
  return true;
}
