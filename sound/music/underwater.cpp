#include "sound/score.h"

// Under water: a slow waltz that rises like bubbles.
static const sound::Music underwater("underwater", R"(
day bgm_ORVO_underwater bgm_TESK_underwater bgm_underwater bgm_KAVRA_underwater
key F major
beats 3
tempo 122
echo 1.5
with flute whistle harp double
play A B C E D

chords 135853
bass   1-..5,-
drums  k.b.b.
fill   k.bbrb

A:
loud    mp
harmony 1      | 3      | 4      | 57     | 1      | 6      | 2      | 57
lead    5---3- | 7---5- | 8----- | 7-6-5- | 3---5- | 8---6- | 6-5-4- | 5-----
second  ...... | ...... | ..6-5- | 4---2- | ...... | ...... | 4---2- | 2-4-2-

B:
loud    mp f
harmony 1      | 3      | 4       | 27     | 1/5    | 6      | 2 57 5 | 1
lead    5---3- | 7---5- | 8-9-3'- | 8---6- | 5-3-5- | 8---3- | 4-3-2- | 1-3-5-
second  below
drums   k.bhsb

C:
loud    f
harmony 6      | 3      | 4      | 1      | 2      | 6M      | 2      | 57
lead    3'--9 8- | 7---5- | 6--5 4- | 3----- | 4--5 6- | 6--7 #8- | 9---6- | 7---9-
second  below
chords  .x-.x-
drums   K.hSHh

D:
loud    mf f
harmony 1      | b3M       | 4      | 1       | b6M      | b3M     | 2      | 57
lead    5-8-98 | b7-b3'--- | 8-6-89 | 3'----- | 8-b3'-98 | b7-5--- | 4-6-9- | 9-7-6-
second  below
drums   k.hhsh

E:
with    whistle flute harp double
loud    p mp
rest    drums
harmony 3      | 3      | 4      | 4      | 2M      | 2      | 1/5    | 57
lead    7----- | 5-3-7- | 8----- | 6-4-8- | 9--8 6- | 9---4- | 5---8- | 7-5-4-
second  ...... | ...... | ...... | ...... | ......  | ...... | 3----- | 2---5,-

night bgm_ORVO_underwater_night bgm_TESK_underwater_night bgm_underwater_night bgm_KAVRA_underwater_night
tempo 92
with bell choir harp bass
play A C E B
chords 135853
bass   1-----
drums  b.....
fill   b...b.

C:
drums   k.b.rb
)");
