#pragma once
#include "core/words/exceptions.h"

// What breaks blocks and rocks, and what becomes of who stands on them.

// The giant hero has come down on it: bounces him off.
bool broken_by_giant(const Instance& block);
// A big shell or a big spiked ball rolls into its side.
bool broken_by_ball(const Instance& block);
// Whether a switch has made it solid and will open it again: nothing may be lost under it for ever.
bool opens_again(const Instance& solid);
// The same, or the hero can clear it away sooner or later, as with a bomb.
bool can_be_opened(const Instance& solid);
// The enemy that stands on it is struck from below, unless it is `proof` against that.
void knock_rider(Instance& block, Proof proof = NO_PROOF);
