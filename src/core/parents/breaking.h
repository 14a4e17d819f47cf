#pragma once
#include "engine/world/instance.h"

// What breaks blocks and rocks, and what becomes of who stands on them.

// The giant hero has come down on it: bounces him off.
bool broken_by_giant(const Instance& block);
// A big shell or a big spiked ball rolls into its side.
bool broken_by_ball(const Instance& block);
// The enemy that stands on it is struck from below. `spared`: those that stay as they are.
void knock_rider(Instance& block, std::span<const KindId> spared = {});
