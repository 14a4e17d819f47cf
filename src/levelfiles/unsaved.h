#pragma once
#include "levelfiles/level_file.h"

// What lies on the editor's desk and is in no level's file outlives the program, however that ends.
// It waits in the player's folder, in a file of its own that is none of his levels. Each running
// game has such a file for itself.

// Between any two frames, also while the game rests: copies a little of the level, and writes it
// once it is complete and something has changed.
void keep_unsaved();
void keep_unsaved_now();  // all of it: the program ends, or the desk is left for a while
// It has been saved, or he has agreed to lose it.
void forget_unsaved();

// What a game that runs no more left on the desk, as its file's "MAIN"; none: nothing waits. Where
// the player has chosen a level himself, only what belongs to that one: all else goes on waiting.
std::optional<Json> take_up_unsaved(bool chosen);
