#pragma once
#include <filesystem>

class Persistent;

// Settings.dat: one value a line, in a fixed order. A line that is missing or makes no sense leaves
// its value as it is.
void read_settings(Persistent& controller);
bool write_settings(Persistent& controller);

// Server.dat: how to reach the level-sharing server and how levels are signed, as `name=value`
// lines. The file that comes with the program becomes the player's own on the first start, and
// fills in what that one lacks.
inline std::filesystem::path shipped_server_file;
void read_server_settings();
