#pragma once
#include "engine/world/kind.h"

// What can be placed, on the cards and buttons of the editor: a frame of the style's strip of
// icons. Sounds have a strip of their own.
int icon_of(KindId placeholder);
