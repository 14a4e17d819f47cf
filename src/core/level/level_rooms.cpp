#include "core/level/apply_theme.h"
#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"

// How a level room begins, and the editor's.

namespace {
constexpr int kUsualTime = 300;
}  // namespace

Levelmanager& start_level() {
  auto& manager = make<Levelmanager>(kScreenWidth / 2, kLevelHeight - kScreenHeight / 2);
  manager.leveltime = kUsualTime;
  apply_theme();
  return manager;
}

const Room rm_editor{"rm_editor", kLevelWidth, kLevelHeight, [] {
                       if (global.levelbiblioteca.empty())
                         start_level().editor = true;
                       else  // the level's file tells the rest
                         make<Levelmanager>(kScreenWidth / 2, kLevelHeight / 2).editor = true;
                     }};
