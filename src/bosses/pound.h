#pragma once

class Instance;

// A boss comes down with all his weight: the level shakes, whoever stands on the ground is stunned.
void pound_ground(const Instance& boss);
// The block below him breaks or is pushed down; those that play a note bear it.
void strike_block_below(const Instance& boss);
