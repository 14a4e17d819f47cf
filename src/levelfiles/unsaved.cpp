#include "levelfiles/unsaved.h"

#include <algorithm>
#include <chrono>
#include <future>
#include <memory>

#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "editor/editormanager.h"
#include "editor/parent_save.h"
#include "editor/pelto_editor.h"
#include "engine/outside/files.h"
#include "levelfiles/reader.h"
#include "levelfiles/writer.h"

namespace {

namespace fs = std::filesystem;

constexpr std::size_t kAtOnce = 200;  // things that are copied in a frame
constexpr int kPause = 120;           // frames from one copy to the next
constexpr int kMostTries = 5;         // to copy the level while nothing comes or goes
constexpr int kMostPlaces = 99;

// Where unsaved work waits.
fs::path file_in(int place) { return "Unsaved " + std::to_string(place) + ".dat"; }
fs::path damaged(int place) { return "Unsaved " + std::to_string(place) + ".bad"; }
fs::path lock_of(int place) { return "Unsaved " + std::to_string(place) + ".lock"; }

struct Place {
  int number = 0;  // 0 none
  FileLock lock;
};

// Nobody will read it again; perhaps somebody can mend it.
void rename_damaged(int place) {
  std::error_code unknown;
  fs::rename(data_folder() / file_in(place), data_folder() / damaged(place), unknown);
  toast(kToastError, "No se puede leer lo que no guardaste");
}

// The latest first.
std::vector<int> places_taken() {
  std::vector<std::pair<fs::file_time_type, int>> found;
  for (int place = 1; place <= kMostPlaces; ++place) {
    std::error_code gone;
    if (const auto time = fs::last_write_time(data_folder() / file_in(place), gone); !gone)
      found.emplace_back(time, place);
  }
  std::ranges::sort(found, std::greater());
  std::vector<int> places;
  for (const auto& [time, place] : found) places.push_back(place);
  return places;
}

// The level as it was when it was last looked at, and its way to the disk.
class Keeper {
 public:
  void look() {
    if (!world.in(rm_editor) || world.leaving()) return start_anew();
    see_what_became_of_it();
    if (pause_ > 0) return void(--pause_);
    if (things_.empty()) things_ = all_things();
    const std::size_t end = std::min(next_ + kAtOnce, things_.size());
    for (; next_ < end; ++next_)
      if (Parent_save* thing = things_[next_].even_asleep()) text_.add(*thing);
    if (next_ < things_.size()) return;
    const bool whole = ++tries_ == kMostTries || things_ == all_things();
    if (whole) keep();
    const int tries = whole ? 0 : tries_;
    start_anew();
    tries_ = tries;
    if (whole) pause_ = kPause;
  }

  void look_now() {
    start_anew();
    if (!world.in(rm_editor)) return;
    for (const Ref<Parent_save>& thing : all_things()) text_.add(*thing.even_asleep());
    finish_writing();
    keep();
    finish_writing();
    start_anew();
  }

  void forget() {
    start_anew();
    finish_writing();
    kept_.reset();
    if (place_.number > 0) remove_file(file_in(place_.number));
  }

  // What lies there from now on waits for whoever comes.
  void leave_place() {
    start_anew();
    finish_writing();
    kept_.reset();
    place_ = {};
  }
  void take_place(int number, FileLock lock) {
    place_.number = number;
    place_.lock = std::move(lock);
  }

 private:
  static std::vector<Ref<Parent_save>> all_things() {
    std::vector<Ref<Parent_save>> things;
    each<Parent_save>([&](Parent_save& thing) { things.emplace_back(thing); }, true);
    return things;
  }

  void start_anew() {
    things_.clear();
    text_ = {};
    next_ = 0;
    tries_ = pause_ = 0;
  }

  void keep() {
    text_.settings = settings_json(nullptr);
    if (is_saved(text_)) return forget();
    if (writing_.valid() || (kept_ && *kept_ == text_)) return;
    if (place_.number == 0 && !find_place()) return end_writing(false);
    kept_ = std::make_shared<const LevelText>(std::move(text_));
    origin_.archivo = global.save_changes ? global.last_level : "";
    origin_.firma = remembered_signature();
    // It sleeps while the room is still dark, and there is none while the level is tried.
    if (const Instance* mark = world.first(kind<Pelto_editor>, true)) {
      origin_.xmark = mark->x;
      origin_.ymark = mark->y;
    }
    const LevelLabel label{global.etiqueta1_temp, global.etiqueta2_temp, &origin_};
    writing_ = std::async(std::launch::async, [text = kept_, settings = settings_json(&label),
                                               file = file_in(place_.number)] {
      return SaveStringToFile(file, sign_level(text->json(settings)));
    });
  }

  bool find_place() {
    const std::vector<int> taken = places_taken();
    for (int place = 1; place <= kMostPlaces; ++place) {
      if (std::ranges::count(taken, place) > 0) continue;
      FileLock lock(lock_of(place));
      if (!lock.is_held()) continue;
      take_place(place, std::move(lock));
      return true;
    }
    return false;
  }

  void see_what_became_of_it() {
    if (writing_.valid() && writing_.wait_for(std::chrono::seconds(0)) == std::future_status::ready)
      finish_writing();
  }
  void finish_writing() {
    if (writing_.valid()) end_writing(writing_.get());
  }
  void end_writing(bool written) {
    if (written) return void(warned_ = false);
    kept_.reset();  // the next look tries again
    if (warned_ || !is_editing()) return;
    toast(kToastError, "El disco no deja guardar tu trabajo");
    warned_ = true;
  }

  std::vector<Ref<Parent_save>> things_;
  std::size_t next_ = 0;  // of them
  LevelText text_;        // of those before it
  int tries_ = 0, pause_ = 0;
  LevelOrigin origin_;

  Place place_;
  std::shared_ptr<const LevelText> kept_;  // what the file says, or soon will
  std::future<bool> writing_;
  bool warned_ = false;  // once is enough
};

// Gone before what its last writing needs.
Keeper& keeper() {
  static Keeper one;
  return one;
}

}  // namespace

void keep_unsaved() { keeper().look(); }
void keep_unsaved_now() { keeper().look_now(); }
void forget_unsaved() { keeper().forget(); }

std::optional<Json> take_up_unsaved(bool chosen) {
  keeper().leave_place();
  for (const int place : places_taken()) {
    FileLock lock(lock_of(place));
    if (!lock.is_held()) continue;  // another game's
    std::optional<Json> level = LoadJSONFromFile(file_in(place));
    if (!level) {
      rename_damaged(place);
      continue;
    }
    if (!may_change(read_look(*level).user)) continue;
    if (chosen && read_origin(*level).archivo != global.last_level) continue;
    keeper().take_place(place, std::move(lock));
    return level;
  }
  return {};
}
