#pragma once
#include <string>

// Puts the text of an online level into the player's folder, under its name there, or under "name
// 2" where he has another level of that name.
bool keep_download(const std::string& name, const std::string& text);
