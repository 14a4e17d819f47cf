#pragma once
#include "engine/sound/sound.h"

// What all goals share, however one reaches them.

bool goal_is_open();  // no condition is set for the level, or it is still met

// One step in which time that is left becomes points. Frames until the next one; 0: none is left.
double count_time();

// The level is over: back to editing, to the library, or to what follows a cleared level.
void leave_level();
int way_out();  // how long that takes, in frames: goals begin with it so much sooner

Sound castle_jingle();  // of the present style and form
