#pragma once
#include "core/words/exceptions.h"

// What breaks blocks and rocks, and what becomes of who stands on them.

// The giant hero has come down on it: bounces him off.
bool broken_by_giant(const Instance& block);
// A big shell or a big spiked ball rolls into its side.
bool broken_by_ball(const Instance& block);
// The enemy that stands on it is struck from below, unless it is `proof` against that.
void knock_rider(Instance& block, Proof proof = NO_PROOF);
