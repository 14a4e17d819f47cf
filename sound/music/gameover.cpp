#include "sound/score.h"

// No lives left: good night.
static const sound::Music gameover("gameover", R"(
day snd_gameover
key F major
tempo 130
beats 3
with piano flute strings double
once A

A:
harmony 1      | 6      | 4 4 4m | 1
lead    5-6-3- | 6---3- | 4-6-b6- | 5-----
second  below
chords  1358.. | 1358.. | 1-5-1- | x-----
bass    1----- | 1----- | 1---1- | 1-----
)");
