#pragma once
#include <string>

// The level on the editor's desk as the JSON of its file.
std::string level_json(int tag1, int tag2);
// Whether that is what was last saved or opened.
bool is_level_saved();
void remember_as_saved();
// Writes it into the player's folder. False: it could not, and an older file is as it was.
bool write_level_file(const std::string& file_name, int tag1, int tag2);
