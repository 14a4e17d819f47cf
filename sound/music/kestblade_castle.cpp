#include "sound/score.h"

// The blade before the throne.
static const sound::Music kestblade_castle("kestblade_castle", R"(
day snd_ORVO_kestblade_castle
key D minor
tempo 160
with brass saw saw bass
play A B A C

chords x..xx..x
bass   1111111>
drums  KKShKKSh
fill   k.s.ssssssssssss

A:
loud    f
harmony 1        | 1        | b2M      | b2M      | 1        | 6        | 4        | 5M
lead    1.5.1.4. | 3.2.1.5,. | b2.6.4.6. | b9---6--- | 8.5.3.5. | 6.3.8.6. | 4.6.8.6. | #7---9---

B:
loud    mp f
enter   drums 3
harmony 6         | 7         | 3        | 6        | 4        | 1        | 2o       | 5M
lead    8---3'-8- | 9---4'-9- | 7---5-7- | 8---6-3- | 6---8-6- | 5---8-5- | 6---4-2- | 5---2---
second  below
drums   K.s.KKs.

C:
loud    f ff
harmony 6         | 7         | 1        | 4        | b2M       | 6         | 5M         | 5M
lead    8--63'--8 | 9--74'--- | 8-7-5-58 | 6--54--- | b9--86-4- | 8-6-3'--- | #7-5-#7-9- | 5...#7,...
second  below
drums   KKSsKKSs
)");
