#include "sound/score.h"

// Levels from everywhere: a fair with two tents.
static const sound::Music browser("browser", R"(
day snd_super_experto
key D major
tempo 152
with steel brass guitar tuba
play A B A C

chords .x.x.x.x
bass   1-5,-1->-
drums  KjSjKKSj
fill   k.s.ssssk.sss.s.

A:
loud    mf
harmony 1        | 5/7      | 6        | 4        | 1/5      | 2        | 57       | 1
lead    1-35-31- | 7,-25-2.. | 6-89-86- | 6-4---.. | 5-358-5- | 4-6-9--- | 7-6-5-2- | 3-1---..

B:
loud    f
harmony 4        | 4        | 1/3      | 1/3      | 2         | 2        | 5        | 57
lead    8-8.9-8- | 6-6.8-6- | 5-5.8-5- | 3-5-8--- | 9-9.3'-9- | 6-6.9-6- | 7-7.9-7- | 7-5-2---
second  below
drums   KhShKhSh

C:
loud    p ff
enter   drums 3
harmony 6M        | 2M        | 5        | 1        | 6M          | 2M         | 5s       | 57
lead    3.6.#8-6- | #4.6.9-6- | 5.7.9-7- | 3.5.8--- | 6.#8.3'-#8- | 6.9.#4'-9- | 9-8-5-8- | 7-5-4-2-
second  below
drums   KjjjSjjj
)");
