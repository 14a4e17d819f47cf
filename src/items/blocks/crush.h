#pragma once
#include "engine/world/instance.h"

// What happens to those who stand where something solid appears: the first of each kind dies,
// explodes or vanishes.
enum class Crushes { items, items_and_carried };
void crush_overlapping(Instance& appearing, Crushes crushes);
