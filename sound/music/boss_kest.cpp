#include "sound/score.h"

// The blade meets its match.
static const sound::Music boss_kest("boss_kest", R"(
day snd_ORVO_boss_kest
key A minor
tempo 172
with saw brass square bass
play A B A D C

chords x.xx.xx.
bass   1.11.11.
drums  KKShKKSh
fill   k.s.s.ssssssssss

A:
loud    f
harmony 1        | 7        | 6        | 4        | 1         | 7         | b2M       | 5M
lead    1-3-5-.3 | 7-4-2-.. | 3-6-8-.6 | 8-6-4-.. | 5-8-3'-.8 | 4'-9-7-.. | b9-6-4-6- | #7-9-5-..

B:
loud    mp f
enter   drums 3
harmony 6        | 6         | 3        | 3         | 4        | 4           | 5M         | 5M
lead    8---6-8- | 3'---8-6- | 7---5-7- | 3'---7-5- | 8-9-8-6- | 4'-3'-4'-8- | #7-8-#7-5- | 5---2---
second  below
drums   K.s.KKs.

C:
loud    f ff
harmony 1        | b2M         | 1         | b2M          | 4         | 1         | 5M         | 5M
lead    8.8.5.8. | b9.b9.6.b9. | 8.8.3'.8. | b9.b9.4'.b9. | 6.8.4'.8. | 5.8.3'.8. | #7.9.4'.9. | #7-5-4-2-
second  below
drums   KKSsKKSs

D:
loud    p
harmony 1        | b2M      | 1        | b2M      | 6        | 4        | 5M       | 5M
lead    5---8--- | 6---b9--- | 5---3--- | b2---4--- | 3---6--- | 4---6--- | 5---2--- | #7---5---
chords  x-------
bass    1-------
drums   kk......
)");
