#include "sound/score.h"

// The beach: steel drums in the afternoon.
static const sound::Music beach("beach", R"(
day bgm_TESK_beach bgm_KAVRA_beach
key F major
tempo 126
with steel mallet guitar double
play A B D A C

chords ..xx..xx..xx..xx
bass   1--...5,-1--...>.
drums  K.b.r.kbK.b.r.b.
fill   k.b.r.kbt.tt.u.u

A:
loud    mf
harmony 1                | 4                | 57               | 1
      | 1                | 4                | 57               | 1
lead    3..5..8.7.5.3... | 4..6..9.8.6.4... | 9..7..4'.9.7.5... | 8.....5.3.......
      | 3..5..8.7.5.8... | 6..8..4'.3'.8.6... | 9..7..5.7.9.7... | 8...9...8.......
second  ................ | ................ | ................ | ........5,.1.3.5.
      | 1..3..5.5.3.5... | 4..6..8.8.6.4... | 7..5..2.5.7.5... | 5...7...5.......

B:
loud    f
harmony 6                | 2                | 57               | 1
      | 6                | 2M               | 5                | 57
lead    8-----9-3'---8--- | 9-----8-6---4--- | 5-6-7---9---7--- | 8---------..5-7-
      | 8-----9-3'---4'--- | #4'-----9-#4'------- | 5'-----4'-9---7--- | 9---7---5-----..
second  below
drums   K.hhS.hhK.hhS.hs

C:
loud    f ff
harmony 4                | 1                | 57               | 1
      | 4                | 1                | 2 57             | 1
lead    6.6.....8.8..... | 5.5.....3.3..... | 4.4.....7.7..... | 8...5...3.......
      | 6.6...8.9...8... | 5.5...8.3'...8... | 4.6.8.6.7.9.7.5. | 8.......8.......
second  below
drums   K.hrS.hrK.hrSsss

D:
with    mallet steel harp double
loud    p
enter   drums 5
harmony 6        | 4        | 1        | 5        | 2        | 57/4      | 1/3      | 57
lead    3'---9-8- | 6-----.. | 8---9-8- | 7-----.. | 6---5-4- | 5---6-7-  | 8---9-3'- | 9---7---
chords  x---x---
bass    1---5,---
drums   b.b.r.b.
)");
