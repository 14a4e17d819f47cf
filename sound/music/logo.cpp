#include "sound/score.h"

// The very first screen: a music box is wound up and opens.
static const sound::Music logo("logo", R"(
day snd_TROV_logo
key G major
tempo 144
with box flute harp strings
once A

A:
loud    p f
harmony 2 57     | 1
lead    4-6-7-9- | 8---5-8-
second  ........ | 5-------
chords  13581358 | 1358----
bass    1---1--- | 1-------
)");
