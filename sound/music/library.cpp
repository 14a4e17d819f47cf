#include "sound/score.h"

// Browsing the shelves, one hand in the pocket.
static const sound::Music library("library", R"(
day snd_biblioteca
key F major
tempo 104
swing .62
with piano flute guitar double
play A B A C

chords ..x...x.
bass   1-3-5->-
drums  k.bbr.bb
fill   k.bbr.rr

A:
loud    mf
harmony 17       | 6        | 2        | 57       | 3         | 6M        | 2        | 57
lead    3--57-5- | 8--63--- | 4-65-42- | 5-----.. | 7--57-3'- | #8-6-3--- | 4-32-46- | 5---7-..

B:
loud    f
harmony 4        | 4m        | 3        | b3o       | 2        | b2M7       | 17       | 57
lead    8--68-9- | 8--b68--- | 7--57-8- | 6--#46--- | 6--46-8- | b6--4b6--- | 5--35-7- | 9--75-4-
second  below
drums   k.hbs.hb

C:
loud    p mf
enter   drums 5
harmony 1        | 1/3      | 4        | b7M      | 1/5      | 6        | 2 57     | 1
lead    .35-6-5- | 3---.... | .46-8-6- | b7---.... | 8-5-6-5- | 3---1-.. | 4-3-2-7,- | 1-----..
second  below
)");
