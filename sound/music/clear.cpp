#include "sound/score.h"

// The goal is reached: the call of the intro comes home.
static const sound::Music clear("clear", R"(
day bgm_orvo1clear snd_TESK_course_clear bgm_pelkclear snd_KAVRA_clear
key G major
tempo 168
with brass brass strings double
once A

A:
harmony 1                | 4 5              | 1
lead    5.6.3'---9.5.8--- | 6.8.4'---7.9.5'--- | 3'---9.7.8-------
second  below
chords  x...x...x...x... | x...x...x...x... | x...x.x.x-------
bass    1...5,...1...5,... | 1...1...1...1... | 1...5,...1-------
drums   K.h.s.h.K.h.s.ss | K.h.s.h.K.s.ssss | k...s.s.c.......
)");
