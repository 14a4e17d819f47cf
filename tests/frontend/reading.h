#pragma once
#include <string>

#include "tests/stage.h"

// What a player reads on the screen, line by line: texts, the pictures that tell something, with
// their frame if it isn't the first, and after ~ the tune. Dates and times stand as DATE and TIME.
// Fails where a text is cut off or lies over another. Takes a few frames, to see what moves.
std::string read_screen(Stage& stage);
