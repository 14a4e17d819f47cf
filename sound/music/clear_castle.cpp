#include "sound/score.h"

// The castle has fallen: broader, with a shadow on the way that passes.
static const sound::Music clear_castle("clear_castle", R"(
day snd_ORVO_course_clear_castle snd_TESK_course_clear_castle bgm_pelkclear_castle snd_KAVRA_clear_castle
key C major
tempo 146
with brass brass strings tuba
once A

A:
harmony 1                | 4 2M             | 1/5 57           | 1
lead    5.6.3'---9.5.8--- | 6.8.4'---6.9.#4'--- | 5'---3'.8.9---7.9. | 8---9.7.8-------
second  below
chords  x...x...x...x... | x...x...x...x... | x...x...x...x... | x...x.x.x-------
bass    1...5,...1...5,... | 1...5,...1...5,... | 1...5,...1...5,... | 1...5,...1-------
drums   K.h.s.h.K.h.s.ss | K.h.s.h.K.h.s.ss | K.h.s.h.K.s.ssss | k...s.s.c.......
)");
