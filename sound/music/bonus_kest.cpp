#include "sound/score.h"

// The blade finds a treasury.
static const sound::Music bonus_kest("bonus_kest", R"(
day snd_ORVO_bonus_kest
key D major
tempo 166
with thin square square bass
play A B D C

chords .x.x.x.x
bass   1.5,.1.5,.
drums  KhShKhSh
fill   k.s.ssssk.sss.s.

A:
loud    mf
harmony 1        | 4        | 1        | 5        | 1        | 4        | 2 57     | 1
lead    8.7.8.56 | 6.5.6.89 | 3'.9.8.56 | 9-8-7-.. | 8.7.8.56 | 6.8.9.86 | 9.8.7.9. | 8---5-..

B:
loud    f
harmony 6        | 3        | 4        | 1        | 6        | 3        | 2M       | 57
lead    6-7-8-3'- | 9-8-7-5- | 6-7-8-4'- | 3'-9-8--- | 8-7-6-3- | 7-6-5-3- | 6-5-#4-2- | 5-7-9---
second  below
drums   KhhhShhh

C:
loud    p ff
enter   drums 3
harmony 4        | b7M        | 4        | 1         | 2M         | 5        | 1        | 57
lead    8-86.86. | 9-9b7.9b7. | 8-86.86. | 3'-8-5--- | 9-#4'-9-6- | 7-9-7-5- | 3-5-8-5- | 2-4-5-7-
second  below

D:
loud    p
enter   drums 5
harmony 4        | 1        | 2        | 6        | 4        | 1/5      | 2M       | 57
lead    6-8-6-.. | 5-3-5-.. | 4-6-4-.. | 3-6-8-.. | 6-8-4'-.. | 5-8-3'-.. | #4-6-9-.. | 7-9-5-..
chords  1-3-5-3-
bass    1---5,---
drums   b.b.r.b.
)");
