#pragma once
#include <string>
#include <string_view>

// Texts for the player.

// As much of one as fits on a line, with "..." where some is missing. Its "#" would break the line.
std::string fitted(std::string_view text, int width);
std::string in_lines(std::string_view text, int width);  // broken between its words
// A clear time as minutes, seconds and thousandths: 01:01:234.
std::string time_text(long milliseconds);
// For what comes from files and servers.
std::string without_controls(std::string_view text);
