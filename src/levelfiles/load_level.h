#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"
#include "levelfiles/level_file.h"

// Lays the level on the editor's desk that was last saved or opened there, and is gone. Another
// player's level stays closed. What was left there unsaved comes first.
class Load_level : public Kind<Load_level, Instance> {
 public:
  void room_start() override;

 private:
  void load_into_editor();
  void lay_unsaved(const Json& main);
  void lay(const Json& main);
};

// The desk keeps its level, saved or not, while the player looks for another: he finds it again
// unless he has chosen one.
void set_desk_aside();
