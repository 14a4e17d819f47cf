#include "sound/score.h"

// An airship: a march of triplets with full sails.
static const sound::Music airship("airship", R"(
day bgm_ORVO_airship bgm_TESK_airship bgm_airship bgm_KAVRA_airship
key C minor
tempo 126
with brass reed strings tuba
play A B D C

chords x..x.xx..x..
bass   1..1.15,..5,.>
drums  K.sS.sK.sSss
fill   k.ss.ssss.ss

A:
loud    f
harmony 1            | 1            | 6            | 7             | 1            | 4            | 5M             | 5M
lead    1----13--5-- | 8-----5----- | 8----76--8-- | 7--------...  | 1----13--5-- | 8-----6----- | 5----65--4--   | 5--#7,--2-----
second  ............ | ...5--3--1-- | ............ | ...4--2--7,-- | ............ | ...6--4--1-- | 2----42--#7,-- | 2--5,--#7,-----

B:
loud    mf f
harmony 3            | 7            | 6            | 3            | 4            | 1            | 2o           | 5M
lead    7----87--5-- | 9----87--4-- | 8----98--6-- | 7-----5----- | 6----78--6-- | 5----43--1-- | 2--4--6--8-- | #7-----5-----
second  below
drums   K.hS.hK.hS.h

C:
loud    f ff
harmony 6            | 7            | 1            | 1            | 6            | 7            | 1M           | 5M
lead    3--3-45--6-- | 4--4-56--7-- | 5--5-67--8-- | 8--------... | 8--8-98--6-- | 9--9-3'9--7-- | 8--#3--5--8-- | 9--#7--5--2--
second  below
bass    1..1..1..1..
drums   K.ssSsK.ssSs

D:
with    reed oboe strings tuba
loud    p mp
enter   drums 5
harmony 4            | 1            | 7            | 3            | 4            | 1             | 2o           | 5M
lead    8-----6--4-- | 5-----3--1-- | 9-----7--4-- | 7-----5--3-- | 4--6--8--6-- | 5--8--3'--8-- | 8--6--4--2-- | #7-----5-----
chords  x-----x-----
drums   k..r..k..rrr

night bgm_ORVO_airship_night bgm_TESK_airship_night bgm_airship_night bgm_KAVRA_airship_night
tempo 96
with oboe flute strings bass
play B D A C
chords x-----x-----
bass   1-----5,-----
drums  b..b..b..b.b
fill   b..b..u..u..

C:
drums   k.br.bk.br.b
)");
