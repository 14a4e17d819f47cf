#include "sound/score.h"

// The long challenge: sixteen bars of courage.
static const sound::Music challenge("challenge", R"(
day snd_desafio_super_pelto
key E minor
tempo 146
with brass strings guitar bass
play A B A C

chords x.xx.xx.
bass   1.1.5,.>.
drums  K.S.KKS.
fill   k.s.ssssk.sss.ss

A:
loud    mf f
harmony 1        | 6        | 3        | 7        | 1        | 6        | 7        | 1
lead    1--35--8 | 8--68--- | 7--53--5 | 4---2.34 | 5--58--3' | 3'--98--6 | 7-9-4'-9- | 8-----..

B:
loud    f
harmony 6        | 7        | 1        | 3        | 6        | 7        | 5M       | 5M
lead    8--76-8- | 9--87-9- | 3'--98-5- | 7-----.. | 6--78-6- | 7--89-7- | #7-9-#7-5- | 5-#7-2---
second  below
drums   KhShKhSh

C:
loud    p ff
enter   drums 3
harmony 4        | 5        | 6         | 7         | 4        | 6        | 5M        | 5M
lead    4-6-8--- | 5-7-9--- | 6-8-3'--- | 7-9-4'--- | 8-6-4-6- | 8-6-3-6- | #7-5-2-5- | #7---2---
second  below
drums   KKSsKKSs
)");
