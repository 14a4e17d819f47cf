#include "sound/score.h"

// The switch is on: hurry, it ticks.
static const sound::Music switchsong("switchsong", R"(
day snd_ORVO_switchsong snd_switchsong snd_KAVRA_switchsong
key A minor
tempo 176
with square thin banjo bass
play A A B

chords .x.x.x.x
bass   1.5,.1.5,.
drums  kwrwkwrw
fill   kwrwkrrr

A:
harmony 1        | 1        | 5M         | 5M
lead    1.1235.3 | 1.1235.8 | #7,.#7,24.2. | 5.4.2.#7,.

B:
harmony 4        | 1        | 5M          | 5M
lead    6.4.8.6. | 5.3.8.5. | #7.5.9.#7. | 9.8.#7.5.
second  below
)");
