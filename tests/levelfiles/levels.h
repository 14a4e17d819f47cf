#pragma once
#include "core/words/online.h"
#include "editor/toast.h"
#include "levelfiles/level_file.h"
#include "levelfiles/writer.h"
#include "tests/editor/desk.h"

// The desk of a player called Ana, who saves what lies there and opens it again.
class Levels : public Desk {
 protected:
  static constexpr const char* kFile = "mi nivel.trv";

  Levels() { ::online.my1 = "Ana"; }

  void save(const char* file = kFile) { ASSERT_TRUE(write_level_file(file, 3, -1)); }
  void open() {
    global.last_level = kFile;
    enter(rm_editor);
  }
  // Signs what a test made of a level's text.
  void keep(const std::string& json) { SaveStringToFile(level_path(kFile), sign_level(json)); }

  void tap(double x, double y, int wait = 20) {  // on the view
    input.device_mouse(x, y);
    button(true);
    run(1);
    let_go();
    run(wait);
  }
  void accept() { tap(62, 196); }  // the name and tags of what is saved
  std::string message() {
    const auto* toast = static_cast<Toast*>(world.first(kind<Toast>, true));
    return toast != nullptr ? toast->texto : "";
  }
};
