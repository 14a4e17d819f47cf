#pragma once
#include "core/parents/enemyparent.h"

// What the skeletons have alike, walking or in a heap.

// For good: three pieces fly apart.
void shatter(Enemyparent& skeleton, const Instance& hitter, Sprite pieces, double scale = 1);
// Until the heap rises again.
void collapse(Enemyparent& skeleton, KindId heap);
