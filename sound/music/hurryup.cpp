#include "sound/score.h"

// Time runs out.
static const sound::Music hurryup("hurryup", R"(
day snd_ORVO_hurryup snd_hurryup snd_KAVRA_hurryup
key C major
tempo 200
with square brass thin bass
once A

A:
harmony 1                | b2M 2M
lead    5.b6.5.8.....5.b6. | b6.b6.b9...6.6.9...
second  below
drums   s.s.s.k.....s.s. | s.s.k...s.s.c...
)");
