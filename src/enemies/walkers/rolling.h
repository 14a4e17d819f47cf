#pragma once
#include "core/parents/physicsparent.h"

class Hero;

class Enemyparent;

// What spiked balls, snow balls and the spiked wheel have alike.

// Before what rolls, that far ahead, but for the edges over which it rolls.
Box ahead_of(const Instance& roller, double reach);
Box striking_distance(const Instance& roller);  // where blocks are struck

void burst_shock_block(const Instance& roller);
Blockparent* block_ahead(const Instance& roller);  // one that can be struck now

// The hero's raised shield stops it, and he gives way.
bool is_warded_off(const Instance& roller);

// Their own speed: after the hero by night, and back to it when something pushed them.
void chase_by_night(Physicsparent& roller);
void keep_pace(Physicsparent& roller);

// Where nothing pulls it down, a ball rolls on past the room's sides.
bool has_left_room(const Instance& roller);

// Whether the hero comes down on it.
bool is_trodden(const Instance& roller, const Hero& hero);

// Rolls over an enemy, unless that one bears it.
bool run_over(Instance& roller, Enemyparent& enemy, bool spares_big_ones);
