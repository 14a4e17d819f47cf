#include "sound/score.h"

// A haunted house: a thin voice that slides, floorboards, a music box.
static const sound::Music ghost("ghost", R"(
day bgm_ORVO_ghost bgm_TESK_ghost bgm_ghost bgm_KAVRA_ghost
key C minor
tempo 108
echo 1
with whistle choir box double
play A B C D

chords ..x...x.
bass   1---5,---
drums  k..wr..w
fill   k..wr.ww

A:
loud    mf
enter   chords 5 drums 3
harmony 1         | 1        | b2M       | 1        | 4         | 1        | b2M       | 5M
lead    1-5-b5-5- | 3---2-1- | b2-6-5-6- | 5---..5,- | 4-8-#7-8- | 5---3--- | 6-4-b2-4- | #7,-----..
second  ........  | ......3,- | ........  | ......1,- | ........  | ....5,-1- | ........  | 2,-4,-5,---

B:
loud    mp mf
rest    drums
harmony 1                | 5M/#7            | 7m               | 4M/#6
      | 6                | 1/5              | 2o               | 5M
lead    3.5.8.5.3.5.8--- | #7.5.2.5.#7---.... | b9.7.4.7.b9.7.4--- | 8.#6.4.#6.8---....
      | 8.6.3.6.8.6.3--- | 8.5.3.5.8---.... | 6.4.2.4.6.4.2--- | #7.5.2.5.#7---....
chords  x-------
bass    1-------

C:
loud    mf f
harmony 1        | b2M      | 1        | b2M      | 4        | b5o      | 1/5      | 5M
lead    5-----b5- | 4-----.. | 3-----2- | b2-----.. | 8---b8-8- | 8---#6--- | 5---3-1- | 2---#7,---
second  below
drums   r.w.r.w.

D:
with    box whistle choir double
loud    f ff
harmony 1        | b2M       | 1        | 5M        | 6         | 4        | b2M       | 5M
lead    8.7.5.3. | b9.6.4.6. | 8.7.5.3. | #7.5.2.5. | 3'.8.6.8. | 8.6.4.6. | b9-6-4-6- | #7-5-2-..
second  below
bass    1.1.5,.1.
drums   k.wws.ww

night bgm_ORVO_ghost_night bgm_TESK_ghost_night bgm_ghost_night bgm_KAVRA_ghost_night
tempo 84
with choir bell strings bass
play C A B D
chords x-------
bass   1-------
drums  ....w...
fill   ..w.w.ww

D:
drums   w...r.ww
)");
