#include "sound/score.h"

// Nothing can harm the hero: a short wheel that never rests.
static const sound::Music star("star", R"(
day snd_ORVO_starsong snd_TESK_starsong snd_starsong snd_KAVRA_starsong
key D mixolydian
tempo 184
with thin square saw bass
play A

chords x.xx.xx.
bass   1.11.1.1
drums  KhShKKSh
fill   k.s.ssssk.s.ssss

A:
harmony 1        | 7        | 1        | 7        | 4        | 5        | 7        | 7
lead    8.78.5.8 | 7.47.2.4 | 8.78.5.8 | 9.79.4'.. | 6.46.8.6 | 5.75.9.5 | 4.7.9.4'. | 9.8.7.4.
second  below
)");
