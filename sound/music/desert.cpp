#include "sound/score.h"

// Dunes: an old scale, a slow caravan, dancers in between.
static const sound::Music desert("desert", R"(
day bgm_ORVO_desert bgm_desert bgm_KAVRA_desert
key E phrygian
tempo 124
with oboe reed guitar double
play A B D C

chords x..x..x.
bass   1..1..5,.
drums  k.rk.ksr
fill   k.rkttur

A:
loud    mf
enter   chords 3
harmony 1                | 1                | 2                | 1
      | 4                | 1                | 2 7              | 1
lead    1---5---6-5-4-5- | 3-----2-1------- | 2---6---7-6-5-6- | 5-------....5-4-
      | 6---5-4-5-6-8-6- | 5-----4-3------- | 4-3-2-4-2-1-7,-2- | 1-------........
second  ................ | ........5,-7,-5,-.. | ................ | ....1-2-3-------
      | ................ | ........3,-5,-1-5,- | 2-------4,------- | 5,-----4,-3,-------

B:
loud    f
harmony 4        | 4        | 1        | 1        | 2        | 7        | 2        | 1
lead    8-8-9-8- | 6---4--- | 5-5-6-5- | 3---1--- | 4-4-5-6- | 7---4--- | 6-5-4-2- | 3-----..
second  below
drums   k.hsk.sh

C:
loud    f ff
harmony 1                | 2                | 1                | 2
      | 4                | 1                | 2                | 1
lead    8.8.98765.5.65.. | 6.6.7654 4.4.54.. | 5.5.65433.3.43.. | 4---6---9-------
      | 8.8.98766.6.76.. | 5.5.65433.3.43.. | 2.4.6.4.2.4.6.8. | 3---2---1-------
drums   k.s.k.ks

D:
with    oboe reed strings double
loud    p mp
rest    drums
harmony 1        | 1        | 2        | 1        | 1        | 7        | 2        | 1
lead    5---4-3- | 5---6-5- | 6---5-4- | 3------- | 5---8-7- | 4---5-4- | 2---3-4- | 1-----..
chords  x-------
bass    1-------

night bgm_ORVO_desert_night bgm_desert_night bgm_KAVRA_desert_night
tempo 92
with flute choir harp bass
play A D B C
chords 1-5-8-5-
bass   1-------
drums  b..b..r.
fill   b..brrr.

C:
drums   k.b.r.bb
)");
