#pragma once
#include "core/parents/holdparent.h"
#include "core/words/sound_pickers.h"

class Enemyparent;

// What the hero's shots and blows do to those they hit.

// Points for it, and it dies.
void knock_out(Physicsparent& victim, Instance& hitter, Sound kick = sound_kick());
// Heats cookers up and kills all others.
void slay(Enemyparent& enemy, Instance& blow, Sound sound);
// The same, but turns over who has a shell.
void strike(Enemyparent& enemy, Instance& blow, Sound sound);
// It answers as to the hero's own blow: a flame goes out, a seed falls away, a shock block bursts.
void strike(Instance& thing);
// A hot cooker rolls away from what hit it.
void push_cooker(const Instance& hitter, Instance& cooker, double rise);
// Heats a cooker up, so that it flies off from the hero.
void heat_cooker(Enemyparent& walker);
