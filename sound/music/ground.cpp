#include "sound/score.h"

// Meadows by day: a walking song with a skip in it.
static const sound::Music ground("ground", R"(
day bgm_ORVO_ground bgm_TESK_ground bgm_ground bgm_KAVRA_ground
key C major
tempo 152
swing .56
with whistle reed banjo double
play A B E C D

chords .x.x.x.x
bass   1-3-5->-
drums  KhShKKSh
fill   k.s.s.ss t.t.u.u.

A:
loud    mf
harmony 1        | 6        | 4        | 5       | 1        | 6        | 2 57     | 1
lead    1-35-65- | 3-1-.12- | 4-68-76- | 5---.5,6,7, | 1-35-65- | 8-65-3-- | 4-32-7,12 | 1---5,-1-
second  ........ | 6,-3,-.... | ........ | 7,-2-4... | ........ | 3-31-1-- | 6,-6,7,-5,6,7, | 5,---3,-5,-
drums   K.h.s.h.

B:
loud    mf f
harmony 4        | 5        | 3        | 6        | 4        | 5        | 1/5      | 57
lead    8--78-6- | 7--67-5- | 5--35-7- | 6-----.. | 6--56-8- | 9--87-5- | 8-5-3-5- | 7-5-4-2-
second  below
drums   KhShKhSh

C:
with    flute whistle harp double
loud    p
enter   drums 5
harmony 6         | 6        | 2        | 2        | 4        | #4o        | 1/5      | 57
lead    6,.1.3-21 | 3---..21 | 2.4.6-54 | 6---..56 | 8-8-7-6- | 6-8-6-#4-  | 5-3-5-8- | 7-5-2-..
second  below
chords  1-3-5-3-
bass    1.1.5,.5,>
drums   b.b.r.b.

D:
loud    mp ff
harmony 1        | 3        | 4        | 4m       | 1/5      | 6         | 2 57      | 1
lead    1-35-65- | 7-5--.5- | 6-68-98- | b6---8--- | 5-35-8-5 | 3'-9-8-6- | 4-6-5-7,- | 1---1-..
second  below
drums   KKS.KKSh

E:
as      A
loud    f
second  below
drums   KhShKKSh

night bgm_ORVO_ground_night bgm_TESK_ground_night bgm_ground_night bgm_KAVRA_ground_night
tempo 112
swing .5
with flute harp guitar double
play A C B D
chords 1-5-8-5-
bass   1-----5,-
drums  b.b.r.b.
fill   b.b.r.rr

A:
loud    mp

B:
loud    mp f
drums   k.b.r.bb
)");
