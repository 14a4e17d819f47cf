#include "sound/score.h"

// The blade is raised.
static const sound::Music clear_kest("clear_kest", R"(
day snd_ORVO_clear_kest snd_ORVO_clear_castle_kest
key G minor
tempo 150
with saw brass square bass
once A

A:
harmony 1                | 6 7              | 1M
lead    5.4.3.5.8---9.8. | 3'.3'.8.6.9.9.7.4. | 8---9.#7.8-------
second  below
chords  x...x...x...x... | x...x...x...x... | x...x.x.x-------
bass    1...1...1...1... | 1...1...1...1... | 1...1...1-------
drums   K.h.s.h.K.h.s.ss | K.h.s.h.K.s.ssss | k...s.s.c.......
)");
