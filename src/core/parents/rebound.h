#pragma once
#include "engine/world/instance.h"

// Round things throw others off, away from their own middle: bumpers and saws.

// Sideways, by where that point is; right over the middle it goes to the right.
double push_aside(const Instance& round, double x, double y);
void throw_goose(const Instance& round, Instance& goose);

// Whether its middle is high enough over theirs to be thrown up.
bool is_upon(const Instance& round, const Instance& thing);
