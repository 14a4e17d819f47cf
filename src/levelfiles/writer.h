#pragma once
#include <map>
#include <string>
#include <string_view>

#include "levelfiles/level_file.h"

class Parent_save;

// What a level's file says beside what the player made.
struct LevelLabel {
  int tag1 = -1, tag2 = -1;
  const LevelOrigin* origin = nullptr;  // of unsaved work
};
std::string settings_json(const LevelLabel* label);  // with the present time; none: only his work

// A level's text, put together thing by thing.
struct LevelText {
  std::string settings;                           // as he made them
  std::map<std::string_view, std::string> lists;  // the things, see kLevelLists

  void add(Parent_save& placed);
  std::string json(const std::string& labelled_settings) const;
  bool operator==(const LevelText&) const = default;
};

// The level on the editor's desk as the JSON of its file.
std::string level_json(int tag1, int tag2);
// Whether that is what was last saved or opened.
bool is_level_saved();
bool is_saved(const LevelText& text);
void remember_as_saved();
void remember_as_unsaved();  // whatever it will be
// Writes it into the player's folder. False: it could not, and an older file is as it was.
bool write_level_file(const std::string& file_name, int tag1, int tag2);
