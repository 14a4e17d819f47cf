#include "sound/score.h"

// A ball that bounces off everything has its own song.
static const sound::Music superflower("superflower", R"(
day snd_music_superflower/orvo
key A major
tempo 164
with square thin thin bass
play A B A C

chords .x.x.x.x
bass   1.5,.1.5,.
drums  k.h.s.h.
fill   k.hhssss

A:
loud    mf
harmony 1        | 6        | 2        | 5        | 1        | 6        | 4 5      | 1
lead    8---8-88 | 6.678.6. | 4---4-44 | 2.245... | 8---8-88 | 3'.986.3. | 6.8.7.9. | 8-----..

B:
loud    f
harmony 4        | 1        | 4        | 1        | 2M       | 5        | 2M       | 57
lead    8-8-6--- | 8-8-5--- | 6-6-4--- | 5-5-3--- | 6-#4-6-9- | 7-5-7-9- | #4'-9-8-6- | 7-5-2-..
second  below
drums   K.hhS.hh

C:
loud    p f
enter   drums 3
harmony 1        | 3M       | 4        | 5        | 1        | 2        | 5        | 1
lead    3-5-8-5- | 3-#5-7-.. | 6-8-6-4- | 7-9-5-..  | 5-8-3'-8- | 9-6-4-6- | 7-9-5-7- | 8---....
second  below
)");
