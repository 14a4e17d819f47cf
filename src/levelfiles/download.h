#pragma once
#include <string>

// Puts the text of an online level into the player's folder, under its name there. A level of his
// own with that name is kept under another one, which the library does not list.
bool keep_download(const std::string& name, const std::string& text);
