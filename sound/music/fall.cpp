#include "sound/score.h"

// Falling leaves: a song for clarinet and guitar.
static const sound::Music fall("fall", R"(
day bgm_KAVRA_fall
key A minor
tempo 112
swing .54
with reed oboe guitar double
play A B C D

chords 1.358.53
bass   1---5->-
drums  k.bbr.bb
fill   k.bbr.rr

A:
loud    mp
harmony 1        | 4          | 5        | 3            | 6        | 4        | 5M        | 5M
lead    8--75-3- | 6--54-1-   | 7--54-2- | 3-----..     | 6--43-1- | 4--68-6- | 5--6#7-9- | 8-#7-5---
second  ........ | ....6,-4,- | ........ | 3,-5,-7,-5,- | ........ | ....4-1- | 2---5---  | 2---2---

B:
loud    mf f
harmony 3        | 7        | 6        | 5M       | 3        | 7        | 6 5M     | 1
lead    5--78-7- | 4--79-7- | 3--68-6- | 5---#7--- | 5--79-7- | 4--79-4'- | 6-8-#7-5- | 8-----..
second  below
drums   k.hhs.hh

C:
loud    p
rest    drums
harmony 4        | 1        | 4        | 1        | 2o       | 1/5      | 2M         | 5M
lead    8-8-7-6- | 5---3--- | 6-6-5-4- | 3---1--- | 2-4-6-8- | 8---5--- | #6---#4-2- | 5---#7---
second  below
bass    1---1---

D:
with    oboe reed guitar double
loud    mf ff
harmony 6        | 7        | 1         | 1        | 4         | 7          | 3           | 5M
lead    8--98-6- | 7--89-7- | 3'-9-8-5- | 8-----.. | 8--98-3'- | 9--3'4'--- | 5'-4'-3'-7- | 9---#7---
second  below
chords  .x.x.x.x
drums   K.hhS.hh
)");
