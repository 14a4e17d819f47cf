#include "sound/score.h"

// The blade: armour, a horse, an open road.
static const sound::Music kestblade("kestblade", R"(
day snd_ORVO_kestblade
key G minor
tempo 150
with saw brass square bass
play A B A C

chords x.xxx.xx
bass   11.111.1
drums  KhShKKSh
fill   k.s.ssssk.sss.ss

A:
loud    f
harmony 1        | 7         | 6        | 5M        | 1        | 7        | 6 7       | 1
lead    1--5--4- | 4--2--7,- | 3--6--5- | 5--#7---- | 8--5--7- | 9--7--4- | 3'-8-9-7- | 8-----..
second  ........ | ........  | ........ | 2--5--2-  | 5--3--5- | 7--4--2- | 8-6-7-4-  | 5-----..

B:
loud    mp f
enter   drums 3
harmony 3        | 7        | 4        | 1        | 3         | 7         | 5M         | 5M
lead    7-5-3-5- | 4-7-9-.. | 8-6-4-6- | 5-3-1-.. | 7-5-7-3'- | 9-7-9-4'- | #7-9-4'--- | 9-#7-5-2-
second  below
drums   K.s.KKs.

C:
loud    f ff
harmony 6        | 6         | 7        | 7         | 3         | 3        | 4        | 5M
lead    8---6-8- | 3'---8--- | 9---7-9- | 4'---9--- | 3'-9-7-5- | 7---5--- | 8-6-4-6- | 5-4-2-#7,-
second  below
drums   KhShKhSs
)");
