#include "sound/score.h"

// A life is lost: a fall down the stairs and a shrug.
static const sound::Music dead("dead", R"(
day snd_ORVO_dead snd_TESK_dead snd_dead snd_KAVRA_dead
key C major
tempo 196
with square reed banjo tuba
once A

A:
harmony 1                | 57 1
lead    8.7.b7.6.b6.5.#4.4. | 3...7,...1.......
chords  x............... | ....x...x.......
bass    1............... | ....5,...1.......
drums   c............... | ....s...k.......
)");
