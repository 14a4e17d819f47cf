#pragma once
#include "core/parents/enemyparent.h"

// What all have alike who break and rise again, walking or in a heap: the jug and the teapots.

// For good: three pieces fly apart.
void shatter(Enemyparent& china, const Instance& hitter, Sprite pieces, double scale = 1);
// Until the heap rises again.
void collapse(Enemyparent& china, KindId heap);
