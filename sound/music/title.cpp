#include "sound/score.h"

// The title screen: the intro's call, now with time to stretch.
static const sound::Music title("title", R"(
day snd_titlemusic/orvo snd_titlemusic_modern/kavra
key G major
tempo 136
swing .55
with brass reed guitar double
play A B A C

chords .x.x.x.x
bass   1-3-5->-
drums  KhShKKSh
fill   k.s.s.ssk.sss.s.

A:
loud    mf
harmony 1        | 5 1      | 4         | 5        | 1        | 6        | 2 57     | 1
lead    5-63'---- | 9--58--- | 6-84'--3'- | 9-7-5-.. | 5-63'---- | 8-3'8--6- | 4-6-5-7- | 8-----..

B:
loud    f
harmony 4        | 5        | 3        | 6        | 4        | 5        | 1 3M     | 6 57
lead    8-86--8- | 9-97--9- | 7-75--3- | 6-----.. | 6-64--6- | 7-75--9- | 8-5-#5-7- | 8---7-5-
second  below
drums   KhShKhSh

C:
loud    p ff
enter   drums 3
harmony 3M        | 6        | 2M        | 5        | 4        | 2M/#4     | 1/5      | 5s 57
lead    3.3#57.7- | 8---6--- | 2.2#46.6- | 7---5--- | 4.468.6- | 6---9---  | 5.589.8- | 9---7-4-
second  below
drums   K.h.s.hh

night snd_titlemusic_night
tempo 100
swing .5
with flute bell harp bass
play A B C
chords 1-3-5-8-
bass   1---5,---
drums  b.b.r.b.
fill   b.b.r.rr
)");
