#include "sound/score.h"

// The blade goes down, torch in hand.
static const sound::Music kestblade_underground("kestblade_underground", R"(
day snd_ORVO_kestblade_underground
key C minor
tempo 126
with thin square thin bass
play A B A C

chords 1353853.
bass   1.1.5,.1.
drums  k.hhr.hh
fill   k.hhrttu

A:
loud    mf
harmony 1        | 1        | 4        | 4        | 1        | 1        | b2M       | 5M
lead    1.1.4..3 | 5.4.1... | 4.4.6..8 | 6.4.1... | 1.1.5..8 | 9.8.5.3. | 6..46.b9. | #7---5---

B:
loud    mp f
harmony 6        | 3        | 4        | 1        | 6        | 3        | 5M       | 5M
lead    8---9-8- | 7---5--- | 6---7-6- | 5---3--- | 8-9-3'-8- | 7-8-7-5- | 5-#7-9-#7- | 5---....
second  below
drums   k.hhs.hh

C:
loud    p mf
enter   drums 5
harmony 6        | 6        | 4        | 4        | b2M       | b2M      | 5M        | 5M
lead    3.3.6.8. | 6---3--- | 4.4.6.8. | 6---4--- | 4.4.6.b9. | 6---4--- | 5.5.#7.9. | 4'-9-#7-5-
second  below
)");
