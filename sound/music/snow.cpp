#include "sound/score.h"

// Snow: sleigh bells and a tune that comes down in steps.
static const sound::Music snow("snow", R"(
day bgm_ORVO_snow bgm_TESK_snow bgm_snow bgm_KAVRA_snow
key Eb major
tempo 148
with box flute strings double
play A B C A D

chords x.x.x.x.
bass   1-5,-1-5,-
drums  Kjjjsjjj
fill   kjjjsjssk.s.ssss

A:
loud    mf
harmony 1        | 5/7      | 6        | 3        | 4        | 1        | 2        | 57
lead    8-758-5- | 7-657-5- | 6-536-3- | 5-----.. | 4-568-6- | 5-358-5- | 6-546-4- | 5-----..
second  ........ | ........ | ........ | 3-7,-3--- | ........ | ........ | ........ | 2-4-2-7,-

B:
loud    f
harmony 1         | 1+         | 4/1       | 4m/1       | 1/3       | 6M         | 2        | 57
lead    3'-8-.8-5 | 3'-8-.8-#5 | 4'-8-.8-6 | 4'-8-.8-b6 | 5-8-.8-3' | 3'---#8--- | 9-8-6-4- | 5-7-9-7-
second  below
drums   KjSjKjSj

C:
loud    p
harmony 2        | 5        | 1        | 6        | 2M       | 2M       | 5        | 57
lead    4-6-4-3- | 2-5-2-.. | 3-5-3-2- | 1-3-1-.. | 2-#4-6-8- | #4'-9-6--- | 7-5-7-9- | 4'---7---
second  below
chords  1-3-5-3-
drums   ..j...j.

D:
with    flute box strings double
loud    mf ff
harmony 6          | 3/5        | 2M/#4    | 4m         | 1/5       | 2M         | 5s       | 57
lead    3'-983'-8- | 3'-973'-7- | 9-869-6- | 8-b648-b6- | 5-8-3'-8- | 9-#4'-9-6- | 8---5--- | 9---7---
second  below
drums   KjKjSjKj

night bgm_ORVO_snow_night bgm_TESK_snow_night bgm_snow_night bgm_KAVRA_snow_night
tempo 108
with bell choir harp bass
play A C D B
chords 1-3-5-3-
bass   1---5,---
drums  ..j...j.
fill   ..j.j.jj

D:
drums   k.j.r.jj
)");
