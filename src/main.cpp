#include "core/level/levelmanager.h"
#include "core/program/settings.h"
#include "core/words/game_title.h"
#include "core/words/rooms.h"
#include "editor/panels/load_window.h"
#include "engine/outside/platform.h"
#include "levelfiles/unsaved.h"

int main(int, char**) {
  shipped_server_file = program_folder() / "Server.dat";
  return run({.title = kGameTitle,
              .folder = "trovuelo",
              .asset_file = "assets.pak",
              .first_room = rm_logo,
              .icon = spr<"spr_icon">,
              .letters = spr<"spr_font_ui">,
              .may_close = may_close_window,
              .meanwhile = keep_unsaved,
              .can_rest = [] { return playing_level() && !is_closing_asked(); }});
}
