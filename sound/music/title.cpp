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
harmony 1         | 5 1      | 4          | 5        | 3         | 6         | 4 5      | 1
lead    5-63'---- | 9--58--- | 6-84'--3'- | 9-7-5-.. | 5-63'---- | 8-3'8--6- | 4-6-5-7- | 8-----..

B:
loud    f
harmony 6         | 2M        | 4        | 1        | 6         | 2M         | b6M         | 57
lead    5-63'---- | 9--6#4-6- | 4-68--6- | 5-3-5-.. | 5-63'--8- | 9-#4'-9-6- | 8--b68-b3'- | 9--75-4-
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
