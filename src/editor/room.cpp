#include "core/level/levelmanager.h"
#include "core/words/editing.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "editor/creator_jugar_editar.h"
#include "editor/cursor.h"
#include "editor/desk.h"
#include "editor/editormanager.h"
#include "editor/panels/parent_layout.h"
#include "editor/pelto_editor.h"
#include "level/land/groundparent.h"

// Where levels are made and tried.

namespace {

constexpr double kFloor = 400;
constexpr double kMark = 64;  // from the room's left edge

void furnish() {
  start_level().editor = true;
  if (is_family(editing.select_resource, kind<Parent_sounds>)) select(kNoKind);
  make<Editormanager>(kScreenWidth / 2, kLevelHeight - kScreenHeight / 2);
  make<Cursor>(0, 0);
  make<Grid>(0, 0);
  make<Ground2>(0, kFloor);
  make<Ground3>(world.room_width - Ground3::kColumns * kCell, kFloor);
  make<Pelto_editor>(kMark, kFloor - kCell);
  lay_desk();
  make<Creator_jugar_editar>(0, 0).play_editor_music(editor_music());
}

}  // namespace

const Room rm_editor{"rm_editor", kLevelWidth, kLevelHeight, furnish};
