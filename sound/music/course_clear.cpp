#include "sound/score.h"

// The result of a finished level is read out.
static const sound::Music course_clear("course_clear", R"(
day snd_course_clear
key G major
tempo 144
swing .56
with brass reed guitar double
once A

A:
harmony 1        | 4        | 57       | 1        | 6        | 2 57     | 1
lead    5-63'--9- | 8-68-6.. | 7-94'--9- | 8---5-.. | 6-83'--8- | 9-6-7-9- | 3'-9-8---
second  below
chords  .x.x.x.x | .x.x.x.x | .x.x.x.x | .x.x.x.x | .x.x.x.x | .x.x.x.x | x-x-x---
bass    1-5,-1-5,- | 1-5,-1-5,- | 1-5,-1-5,- | 1-5,-1->- | 1-5,-1->- | 1-1-1-1- | 1-5,-1---
drums   KhShKhSh | KhShKhSh | KhShKhSh | KhShKsss | KhShKhSh | KhShssss | k-s-c---
)");
