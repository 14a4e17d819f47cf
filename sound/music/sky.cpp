#include "sound/score.h"

// Above the clouds: leaps, and a chord that is one step too bright.
static const sound::Music sky("sky", R"(
day bgm_ORVO_sky bgm_TESK_sky bgm_sky bgm_KAVRA_sky
key D major
tempo 140
swing .6
with flute whistle harp double
play A B D C

chords .x.x.x.x
bass   1-5,-1->-
drums  K.HhS.Hh
fill   k.hhs.ss

A:
loud    f
harmony 1        | 2M       | 4        | 5        | 1        | 3        | 2        | 57
lead    5--35-8- | 6---#4-6- | 8--68.9. | 7---5--- | 5--35-8- | 7---5-3- | 4.34--6- | 5-----..
second  ........ | 2-#4-.... | ........ | 2-5-2-7,- | ........ | 5-3-.... | ........ | 2-4-5-7-

B:
loud    p mp
enter   drums 5
harmony 4        | b7M        | 1        | 6M       | 2        | 57       | 1 4      | 1
lead    6--89-8- | 9---b7--- | 5--65-3- | #8---6--- | 4--56-4- | 9--87-5- | 8-5-6-8- | 8---....
second  below
chords  1358531.
drums   b.h.r.h.

C:
loud    f ff
harmony b7M        | 4        | 1        | 1        | b7M        | 4        | 5s       | 57
lead    9---b7-4- | 8---6-4- | 3-5-8-5- | 3-----.. | b7---9-4'- | 3'-9-8-6- | 5---8--- | 7---9---
second  below
bass    1-1-1-1-
drums   KhShKKSh

D:
with    whistle flute harp double
loud    mp f
harmony 6        | 4        | 1        | 5        | 6         | 4          | 2M          | 57
lead    8--6.36- | 8--6.46- | 8---5-3- | 7---5--- | 6.8.3'--8 | 4'--3'8-6- | 9.#4'.9--6 | 7---9---
second  below
drums   k.hhs.hh

night bgm_ORVO_sky_night bgm_TESK_sky_night bgm_sky_night bgm_KAVRA_sky_night
tempo 104
swing .5
with bell flute strings bass
play A B D C
chords 1-3-5-8-
bass   1---5,---
drums  b.b.b.b.
fill   b.b.bbbb

C:
drums   k.b.r.bb
)");
