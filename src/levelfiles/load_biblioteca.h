#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"
#include "levelfiles/level_file.h"

// Furnishes a room with a stored level, see below.
void lay_stored_level();

// Turns a stored level into one that is played, at the start of its room: a file of the library,
// or the text of an online level. Behind the title stands the level last worked on.
class Load_biblioteca : public Kind<Load_biblioteca, Instance> {
 public:
  void room_start() override;
  void removed() override;  // counts the pink coins

 private:
  void load_local_level();
  void load_online_level();
  void random_title_level();
  void build(const Json& main);
};
