#include "sound/score.h"

// The castle: a march of stone, then a chase down the circle of fifths.
static const sound::Music castle("castle", R"(
day bgm_ORVO_castle bgm_TESK_castle bgm_castle bgm_KAVRA_castle
key D minor
tempo 138
with organ brass strings tuba
play A B D C

chords x-.xx-.x
bass   1.11.1>.
drums  K.ksK.s.
fill   k.s.s.ssk.s.ssss

A:
loud    mf f
harmony 1        | 1        | 4        | 5M       | 1        | 6        | 4        | 5M 1
lead    1.1-3-2- | 1.1-5--- | 4.4-6-5- | 2---#7,--- | 1.1-3-2- | 3.3-6--- | 8-7-6-4- | 2-#7,-1-..
second  ........ | ....1-3- | ........ | 5,-4,-2,-5,- | ........ | ....3-1- | 4-5-4-1- | 5,-5,-3,-..

B:
loud    f
harmony 1        | 7        | 6        | 5M       | 4        | 1/3      | 2o       | 5M
lead    8---7-8- | 9---8-7- | 8---6-8- | #7------- | 6---5-6- | 8---5-3- | 4-6-5-4- | 5---#7,-2-
second  below
bass    1-1-1-1-
drums   K.hhS.hh

C:
loud    f ff
harmony 1        | 4        | 7        | 3        | 6        | 2o       | 5M         | 5M
lead    8-785-3- | 6-564-8- | 7-674-2- | 5-453--- | 6-563-1- | 4-342-6- | 5-452-#7,- | 2---5---
second  3-.3.3.1 | 4-.4.4.6 | 4-.4.4.2 | 3-.3.1-- | 3-.3.3.1 | 2-.2.2.4 | 2-.2.2.#7, | #7,---2---
bass    1-5-1-5-
drums   KhShKKSh

D:
with    choir strings organ tuba
loud    p
rest    drums
harmony 6        | 3        | 4        | 1        | b2M       | 1/5      | 2o       | 5M
lead    3---6--- | 5---3--- | 6---4--- | 5---3--- | b2---4--- | 3---5--- | 4---2--- | #7,---2---
chords  x-------
bass    1-------

night bgm_ORVO_castle_night bgm_TESK_castle_night bgm_castle_night bgm_KAVRA_castle_night
tempo 100
with choir flute strings bass
play B D A C
chords x-------
bass   1---1---
drums  u...b...
fill   u...u.u.

C:
drums   k.u.b.uu
)");
