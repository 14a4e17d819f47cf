#include "sound/score.h"

// The little console: eight bits and a handful of notes.
static const sound::Music q48("q48", R"(
day snd_q48/orvo
key F minor
tempo 140
with thin square square bass
play A B A D C

chords 1358531.
bass   1.81.81>
drums  K.hhS.hh
fill   k.s.k.ss

A:
loud    f
harmony 1                | 1                | 6                | 7
      | 1                | 1                | 4                | 5M
lead    8.5.8.5.7.5.3.5. | 8.5.8.9.3'.9.8.7. | 8.6.8.6.3.6.8.6. | 9.7.9.7.4.7.9.7.
      | 8.5.8.5.7.5.3.5. | 5'.3'.8.5.3.5.8.3'. | 8.6.4.6.8.6.4.1. | 9...#7...5.......

B:
loud    mp f
enter   drums 3
harmony 6                  | 4                  | 7                   | 3
      | 6                  | 4                  | 5M                  | 5M
lead    3'---8---6---8---  | 8---6---4---6---   | 9---7---4---7---    | 7-------........
      | 3'-8-6-8-3'-8-6-8- | 4'-8-6-8-4'-8-6-8- | #7.9.#7.5.#7.5.2.5. | 5...#7...9...4'...
second  below
drums   K.h.S.h.

C:
loud    f ff
harmony 4                | 4                | 1                | 1
      | 2o               | 2o               | 5M               | 5M
lead    6.6.8.6.4---.... | 6.6.8.6.9---.... | 5.5.8.5.3---.... | 5.5.8.5.8---....
      | 4.4.6.4.2---.... | 4.4.6.4.8---.... | #7.9.4'.9.#7.5.#7.9. | 5.......#7.......
second  below
drums   KhShKhSh

D:
loud    p
enter   drums 5
harmony 1                | 6                | 3                | 7
      | 1                | 6                | 4                | 5M
lead    8---5---3---5--- | 8---6---3---6--- | 7---5---3---5--- | 9---7---4-------
      | 8---5---3---1--- | 6---8---3'---8--- | 8---6---4---6--- | 5-------#7-------
chords  1-3-5-3-
bass    1-------
drums   h...r...
)");
