#include "core/words/global.h"

#include "core/words/editing.h"
#include "core/words/kinds.h"
#include "core/words/online.h"
#include "core/words/roles.h"
#include "core/words/rooms.h"

Global global;
Editing editing;
Online online;

void init_globals() {
  static_cast<Session&>(global) = {};
  static_cast<EditSession&>(editing) = {};
  static_cast<OnlineSession&>(online) = {};
}

void reset_variables() {
  global.pink_coins_total = global.pink_coins = 0;
  global.pink_coin = {};
  global.coins = global.score = global.keys = 0;
  global.checkpoint_x = global.checkpoint_y = 0;
  global.checkpointroom = nullptr;
}

void restart() {
  auto* title = dynamic_cast<RestartKeeper*>(world.first(kind<Title_controller>));
  if (title != nullptr && title->keeps_restart()) return;
  if (global.lives == 0 && !world.in(rm_biblioteca_play) && !world.in(rm_title)) {
    world.enter(rm_gameover);
    return;
  }
  global.coins = global.score = global.keys = global.liveleves = 0;
  global.powerup = SMALL;
  global.timer = global.onoffblock = 0;
  global.ms = 0;
  world.restart_room();
}

bool end_test_run() {
  if (!exists<Editormanager>()) return false;
  auto* button = dynamic_cast<PlaySwitch*>(world.first(kind<Creator_jugar_editar>));
  if (button != nullptr) button->request_toggle();
  return true;
}
