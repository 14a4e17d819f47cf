#include "sound/score.h"

// The workbench: building goes by itself to this.
static const sound::Music editor("editor", R"(
day bgm_ORVO_editor bgm_TESK_editor bgm_editor bgm_KAVRA_editor
key G major
tempo 118
swing .62
with mallet flute harp double
play A B A C

chords .x.x.x.x
bass   1-5,-1-5,>
drums  k.bbr.bb
fill   k.bbr.rr

A:
loud    mf
harmony 1        | 2        | 5        | 1        | 6        | 2        | 5        | 1
lead    3.5.8-5- | 4.6.8-6- | 7-65-42- | 3-----.. | 8.6.3-6- | 6.4.2-4- | 5-67-92- | 1---3-..
second  ........ | ........ | ........ | ..5,-1-3- | ........ | ........ | ........ | ........

B:
loud    f
harmony 1M7       | 4        | 2M7       | 5        | 3M7       | 6        | 2        | 57
lead    5--3.5.b7 | 6--4.6.8 | 6--#4.6.8 | 7--5.7.9 | 7--#5.7.9 | 8---6-3- | 4-6-8-6- | 7---5---
second  below
drums   K.h.s.hh

C:
loud    p
harmony 6        | 3        | 4        | 1        | 2        | 6M       | 2 57     | 1
lead    1'.8.6-3- | 7.7.5-3- | 6.6.4-1- | 5-3-1-.. | 4.4.6-4- | 3.6.#8-6- | 9-8-7-5- | 8---....
second  below
drums   b...r...
)");
