#pragma once
#include <gmock/gmock.h>
#include <unistd.h>

#include <filesystem>
#include <string>

#include "core/program/persistent.h"
#include "core/words/global.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "engine/outside/assets.h"
#include "engine/outside/files.h"
#include "engine/outside/input.h"
#include "engine/outside/platform.h"
#include "tests/asset_file.h"

// The program before its first room, with an empty data folder and no window.
struct Program : testing::Test {
  Program() {
    load_test_assets();
    set_data_folder(folder);
    input.reset();
    world.reset();
    global = Global();
    online = Online();
  }
  ~Program() override {
    world.reset();
    std::filesystem::remove_all(folder);
  }
  void run(int frames = 1) {
    for (; frames > 0; --frames) run_frame();
  }
  Persistent& controller() { return *first<Persistent>(); }

  const std::filesystem::path folder =
      std::filesystem::temp_directory_path() / ("program_test." + std::to_string(getpid()));
};
