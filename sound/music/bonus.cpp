#include "sound/score.h"

// A room full of coins: a piano that cannot sit still.
static const sound::Music bonus("bonus", R"(
day snd_ORVO_bonus snd_TESK_bonus snd_PELK_bonus snd_KAVRA_bonus
key Bb major
tempo 168
swing .58
with piano reed banjo tuba
play A B D C

chords .x.x.x.x
bass   1-5,-1->-
drums  KhShKhSh
fill   k.s.ssssk.sss.s.

A:
loud    mf
harmony 1        | 1        | 6M       | 6M       | 2M       | 57       | 1 6M     | 2 57
lead    3-53.53. | 8-53.53. | 3-6#8.63. | 6-#8-3'-.. | #4-6#4.6#4. | 7-54.24. | 3-5-#8-6- | 4-6-7-5-

B:
loud    f
harmony 4        | 57/4     | 1        | 6M       | 2M       | 5        | 1        | 57
lead    6-86.86. | 7-97.97.    | 5-85.85. | #8-6-3-.. | 6-#46-.9- | 7-9-5-7- | 8-5-3-5- | 2-4-5-7-
second  below
drums   KhhhShhh

C:
loud    p ff
enter   drums 3
harmony 1        | 1M7      | 4        | #4o      | 1/5      | 6M       | 2M 57    | 1
lead    8.8.3'.8. | b7.b7.5.3. | 6.6.8.6. | 8.8.6.#4. | 5.8.3'.8. | 6.#8.3'... | 9-#4-7-5- | 8-5-8-..
second  below

D:
with    whistle flute harp double
loud    p
enter   drums 5
harmony 4        | 4        | 1/5      | 6M       | 2        | 2M       | 1/5      | 57
lead    6---5-4- | 6---8--- | 3'---9-8- | #8-----.. | 9---8-6- | 6---#4--- | 5---8-9- | 9---7-5-
chords  1-3-5-3-
bass    1---5,---
drums   b.b.r.b.
)");
