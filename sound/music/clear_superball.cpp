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
lead    5.3.5.8.3'...8... | 6.4.6.8.7.5.7.9. | 8.8...3'.8-------
second  below
bass    1...5,...1...5,... | 1...1...1...1... | 1...5,...1-------
drums   K.h.s.h.K.h.s.ss | K.h.s.h.K.s.ssss | k...s.s.c.......
)");
