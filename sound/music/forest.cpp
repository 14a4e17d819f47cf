#include "sound/score.h"

// Deep woods: a round dance for a reed pipe.
static const sound::Music forest("forest", R"(
day bgm_ORVO_forest bgm_forest bgm_KAVRA_forest
key G mixolydian
tempo 122
with reed flute guitar double
play A B D A C

chords x-.x-xx-.x-x
bass   1--5,-.1--5,->
drums  k.rb.rk.rb.r
fill   k.rk.rttt uuu

A:
loud    mf
harmony 1            | 7            | 4            | 1            | 1            | 7            | 4 5           | 1
lead    5-45-85-43-- | 4-34-74-32-- | 6-56-89-86-- | 5-----...3-4 | 5-45-85-43-- | 7-87-49-87-- | 8-64-65-42-4  | 1-----5-----
second  ............ | ............ | 4--4--6--4-- | 3-----1----- | ............ | 4--2--4--4-- | 6-4-1-2--7,-- | 5,-----3,-----

B:
loud    mf f
harmony 6            | 2            | 6            | 2            | 4            | 1            | 7            | 5M
lead    8--6--3--1-- | 2-34--6----- | 8--6--3'--8-- | 9--------... | 8-76--4--6-- | 5-43--1--3-- | 4-32--7,--2-- | 5--#7--9-----
second  below
drums   k.hs.hk.hs.h

C:
loud    f ff
harmony 1              | 1            | 7              | 7            | 4            | 4            | 1            | 5
lead    1-11-21-5,5,-- | 1-11-23----- | 2-22-32-7,7,-- | 2-22-34----- | 4-44-54-11-- | 6-66-78----- | 5-43-45-87-- | 5--6--7-----
bass    1-----5,-----
drums   K.hS.hK.hSss

D:
with    flute reed harp double
loud    p
rest    drums
harmony 6             | 4            | 1            | 7            | 6              | 4            | 7            | 5M
lead    8-----6--3--  | 4-----6--8-- | 5-----3--1-- | 2-----4----- | 3'-----8--6--  | 8-----6--4-- | 7--9--7--4-- | 5--#7--9-----
chords  1--3--5--3--
bass    1-----5,-----

night bgm_ORVO_forest_night bgm_forest_night bgm_KAVRA_forest_night
tempo 92
with flute oboe harp bass
play B D A C
chords 1-35-81-35-8
bass   1-----5,-----
drums  b.....r..b..
fill   b..b..r..r..

C:
drums   k.br.bk.br.b
)");
