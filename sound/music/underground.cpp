#include "sound/score.h"

// Caves: on tiptoe, with something that answers from the dark.
static const sound::Music underground("underground", R"(
day bgm_ORVO_underground bgm_TESK_underground bgm_underground bgm_KAVRA_underground
key A dorian
tempo 116
swing .6
with mallet reed guitar double
play A B C A D

chords ...x...x
bass   1-.13-5>
drums  k.h.r.hr
fill   k.rrk.t.t.u.u.k.

A:
loud    mf
enter   chords 5
harmony 1        | 1        | 4        | 1        | 1        | 7        | 5        | 1
lead    1.5.4.6. | 5---..43 | 4.6.5.4. | 3---1... | 1.5.4.6. | 7-5-4-.. | 5.43.2.4 | 1---..7,1
second  ........ | ....1.7,. | ........ | ....5,.3,. | ........ | ......4. | ........ | ....5.5,.

B:
loud    mp f
harmony b6M         | b6M      | 7        | 7        | b6M         | 7          | 4        | 5M
lead    8--b68-3'-  | 8-----.. | 7--57-9- | 7-----.. | b6--5b6-8- | 7--b67-9- | 8-6-4-6- | #7---5---
second  below
bass    1---5,-1-
drums   K.h.s.hh

C:
loud    mp
rest    chords
harmony 1                | 1                | 4                | 4
      | 1                | 7                | 5M               | 1
lead    1.1...3.1...5,... | 1.1...3.5.4.3.1. | 4.4...6.4...1... | 4.4...6.8.7.6.4.
      | 8.8...7.5...3... | 7.7...5.4...2... | 5.4.5.#7.9...#7... | 8.......1.......
drums   k...r...

D:
with    reed mallet guitar double
loud    f ff
harmony 1        | 4        | 1        | 4        | 3        | 7        | 4        | 5M
lead    8--75-7- | 8-6-4--- | 8--75-7- | 9-8-6--- | 7-5-3-5- | 9-7-4-7- | 8-6-4-6- | #7-9-5---
second  below
chords  .x.x.x.x
drums   K.hhS.hh

night bgm_ORVO_underground_night bgm_TESK_underground_night bgm_underground_night bgm_KAVRA_underground_night
tempo 92
with bell flute harp double
play A C D B
chords 1..5..3.
bass   1-----5,-
drums  b...r.b.
fill   b...r.rr

D:
drums   k.b.r.bb
)");
