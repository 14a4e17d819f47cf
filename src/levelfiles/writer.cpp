#include "levelfiles/writer.h"

#include <charconv>
#include <ctime>
#include <map>

#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/online.h"
#include "editor/panels/liquid_card.h"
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

std::string saved_level;

// What the player has made: not when.
std::string made() {
  std::string json = level_json(-1, -1);
  for (const char* key : {"\"date\":", "\"time\":"}) {
    const std::size_t at = json.find(key);
    json.erase(at, json.find(',', at) - at);
  }
  return json;
}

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

std::string settings(int tag1, int tag2) {
  const auto& last = the<Ground3>();
  const auto& liquid = the<Card_bout>();
  Members all;
  all.put("user", online.my1.empty() ? std::string("0") : in_quotes(online.my1));
  all.put("etiqueta1", tag1);
  all.put("etiqueta2", tag2);
  all.put("apariencia", global.apariencia);
  all.put("entorno", in_quotes(global.bg_level.name()));
  all.put("cronometro", the<Levelmanager>().leveltime);
  all.put("autoavance", global.autoavance);
  all.put("modo_noche", global.modo_noche);
  all.put("ground2", the<Ground2>().y);
  all.put("ground3_x", last.x);
  all.put("ground3_y", last.y);
  all.put("size", world.room_width);
  all.put("water_level", liquid.pos_y);
  all.put("water_level_limit", liquid.pos_y_limit);
  all.put("water_level_speed", global.water_speed);
  all.put("date", now("%d/%m/%Y"));
  all.put("time", now("%H:%M"));
  all.put("condiciones", global.condiciones);
  all.put("condiciones_type", global.condiciones_type);
  all.put("condiciones_object", global.condiciones_object);
  all.put("condiciones_count", global.condiciones_count);
  all.put("ds_s", global.sounds_level);
  return all.object();
}

std::string thing(Parent_save& placed, const LevelList& list) {
  Members all;
  if (list.only == kNoKind)
    all.put("object", std::string_view(in_quotes(stored_name(placed.kind()))));
  all.put("x_pos", placed.x);
  all.put("y_pos", placed.y);
  placed.record(all);
  return all.object();
}

}  // namespace

std::string level_json(int tag1, int tag2) {
  std::map<std::string_view, std::string> lists;
  const std::vector<Instance*> all = world.all(kind<Parent_save>, true);
  std::vector<Instance*> sleepers;
  std::ranges::copy_if(all, std::back_inserter(sleepers), &Instance::asleep);
  world.wake_family(kind<Parent_save>);  // how they stand depends on what lies around them
  for (Instance* placed : all) {
    auto& stored = static_cast<Parent_save&>(*placed);
    stored.dress();
    const auto* list =
        std::ranges::find(kLevelLists, std::string_view(stored.list()), &LevelList::name);
    if (list == std::end(kLevelLists)) continue;
    std::string& text = lists[list->name];
    if (!text.empty()) text += ',';
    text += thing(stored, *list);
  }
  for (Instance* placed : sleepers) world.sleep(*placed);
  Members main, root;
  main.put("AJUSTES", '[' + settings(tag1, tag2) + ']');
  for (const LevelList& list : kLevelLists)
    main.put(list.name.data(), '[' + lists[list.name] + ']');
  root.put("MAIN", main.object());
  root.put("SUB1", R"({"AJUSTES":[]})");
  return root.object();
}

bool is_level_saved() { return made() == saved_level; }
void remember_as_saved() { saved_level = made(); }

bool write_level_file(const std::string& file_name, int tag1, int tag2) {
  if (!SaveStringToFile(level_path(file_name), sign_level(level_json(tag1, tag2)))) return false;
  remember_as_saved();
  return true;
}
