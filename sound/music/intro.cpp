#include "sound/score.h"

// The letters of the title have come to rest: over before the next screen comes.
static const sound::Music intro("intro", R"(
day snd_TROV_intro
key G major
tempo 150
with brass brass strings double
once A

A:
harmony 1                | 57 1
lead    5.6.3'-------5.6. | 9--.5-7-8-------
second  below
chords  x...x...x...x... | x---....x-------
bass    1...1...5,...5,... | 1---....1-------
drums   k...K...k.s.k.ss | k...ssssc.......
)");
