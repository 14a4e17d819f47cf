#include "sound/score.h"

// The boss stands in the way.
static const sound::Music boss("boss", R"(
day snd_ORVO_boss snd_TESK_boss snd_PELK_boss snd_KAVRA_boss
key E minor
tempo 164
with brass saw strings tuba
play A A B D C

chords x..x..x.
bass   11.11.1>
drums  KhSKhKSh
fill   k.s.s.ssk.s.ssss

A:
loud    f
harmony 1        | 1        | b2M      | 1        | 1        | 1        | 6        | 5M
lead    1.1.3.1. | b5-5-3-1- | b2-4-6-4- | 3---1-.. | 1.1.3.1. | 8-b8-7-5- | 6-3-6-8- | #7---5---
second  ........ | ........ | 6,-b2-4-b2- | 1---5,-.. | ........ | ........ | 3-1-3-6- | 2---#7,---

B:
loud    mp f
enter   drums 3
harmony 4        | 4        | 1        | 1        | 4        | 4          | 5M         | 5M
lead    8--76-4- | 6--54--- | 5--43-1- | 3--21--- | 8--98-6- | 4'--3'8--- | #7-9-#7-5- | 4---2---
second  below
drums   K.s.KKs.

C:
loud    f ff
harmony 1        | 7        | 6        | 5M        | 1         | 7         | 6        | 5M
lead    5-5-8--- | 4-4-9--- | 3-3-8--- | 2-5-#7--- | 8-8-3'--- | 9-9-4'--- | 8-8-6--- | 5-2-#7,---
second  below
drums   KKShKKSs

D:
with    choir strings strings tuba
loud    p
harmony 1        | b2M      | 1        | 7        | 6        | 4        | 2o       | 5M
lead    1---3--- | b2---4--- | 1---5,--- | 2---4--- | 3---6--- | 6---4--- | 4---2--- | #7,---5---
chords  x-------
bass    1-------
drums   kk......
)");
