#include "sound/score.h"

// The ball has bounced home.
static const sound::Music clear_superball("clear_superball", R"(
day snd_ORVO_clear_superball
key A major
tempo 168
with square thin thin bass
once A

A:
harmony 1                | 4 5              | 1
lead    8.5.9.5.3'.5.8... | 8.6.4'.6.9.7.5'.7. | 3'.8.9.7.8-------
second  below
bass    1...5,...1...5,... | 1...1...1...1... | 1...5,...1-------
drums   K.h.s.h.K.h.s.ss | K.h.s.h.K.s.ssss | k...s.s.c.......
)");
