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
harmony 1        | 1        | 6        | 7        | 1        | 1        | 4        | 5M
lead    1.1.4..3 | 5.4.1... | 3.3.6..5 | 7.4.2... | 1.1.5..8 | 9.8.5.3. | 6..46.8. | #7---5---

B:
loud    mp f
harmony 6        | 3        | 4        | 1        | 6        | 3        | 5M       | 5M
lead    8---9-8- | 7---5--- | 6---7-6- | 5---3--- | 8-9-3'-8- | 7-8-7-5- | 5-#7-9-#7- | 5---....
second  below
drums   k.hhs.hh

C:
loud    p mf
enter   drums 5
harmony 4        | 4        | 1        | 1        | 2o       | 2o       | 5M       | 5M
lead    4.4.6.8. | 6---4--- | 3.3.5.8. | 5---3--- | 2.2.4.6. | 8---6--- | 5.5.#7.9. | 4'-9-#7-5-
second  below
)");
