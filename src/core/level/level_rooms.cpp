#include "core/level/apply_theme.h"
#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"

// How a level room begins.

namespace {
constexpr int kUsualTime = 300;
}  // namespace

Levelmanager& start_level() {
  auto& manager = make<Levelmanager>(kScreenWidth / 2, kLevelHeight - kScreenHeight / 2);
  manager.leveltime = kUsualTime;
  apply_theme();
  return manager;
}
