#include "sound/tone.h"

namespace sound {

namespace {

using enum Source;

constexpr std::array<double, 16> kThroat = {1,   .8,  .7,  .6,  .52, .46, .4,  .36,
                                            .32, .28, .25, .22, .2,  .17, .15, .12};

// clang-format off
// name, source, pulse, colour, attack, decay, sustain, release, vibrato, partials
constexpr Timbre kTimbres[] = {
    // Plain waves, used most by the effects.
    {"square", wave, .5, 0, .003, .12, .75, .02, 0, {1, .1, .38, .08, .2, .04, .1, 0, .05}},
    {"thin", wave, .125, 0, .003, .12, .7, .02, 0, {.7, 1, .7, .5, .4, .25, .2, .12, .1, .05}},
    {"body", wave, 0, 0, .003, .2, .9, .02, 0, {1, .12, .06, .02}},
    {"buzz", wave, .25, 0, .003, .2, .85, .03, 0,
     {1, .6, .45, .36, .3, .26, .22, .2, .17, .15, .13, .11, .1, .08, .06, .05}},
    {"noise", noise, 0, 0, .002, .2, .8, .02, 0, {}},
    // Blown and bowed.
    {"whistle", wave, .5, 0, .03, .2, .85, .08, 14, {1, .22, .08, .03}},
    {"flute", wave, .25, 0, .05, .25, .8, .1, 16, {1, .45, .2, .08, .04}},
    {"reed", wave, .25, 0, .02, .2, .8, .06, 10,
     {1, .15, .75, .12, .5, .1, .3, .08, .15, .05, .08}},
    {"oboe", wave, .125, 0, .03, .2, .85, .07, 14, {.55, .9, 1, .55, .4, .3, .2, .12, .08, .05}},
    {"brass", wave, .25, 0, .035, .15, .75, .07, 8,
     {.8, 1, .9, .75, .6, .45, .34, .25, .18, .12, .08, .05}},
    {"strings", wave, .5, 0, .12, .4, .85, .3, 10,
     {1, .55, .4, .3, .22, .17, .13, .1, .07, .05, .03}},
    {"organ", wave, .5, 0, .01, .2, .95, .05, 0, {1, .8, .5, .5, 0, .25, 0, .3, 0, 0, 0, .08}},
    {"choir", wave, .5, 0, .14, .4, .9, .35, 18, {1, .4, .25, .06, .1, .03, .02}},
    {"saw", wave, .25, 0, .01, .3, .7, .08, 8,
     {1, .5, .34, .25, .2, .17, .14, .125, .11, .1, .09, .08, .07, .06, .05, .04}},
    // Struck and plucked: they die away by themselves.
    {"guitar", string, .25, 1.3, .002, 1.4, 0, .12, 0, {}},
    {"harp", string, .5, 2.2, .002, 2.2, 0, .5, 0, {}},
    {"banjo", string, .125, .5, .002, .5, 0, .08, 0, {}},
    {"mallet", wave, .5, 0, .002, .45, 0, .15, 0, {1, .05, .05, .5, .02, 0, .03, .02, 0, .12}},
    {"piano", wave, .5, 0, .003, .9, .1, .15, 0, {1, .55, .3, .22, .12, .08, .05, .03, .02}},
    {"steel", bell, .25, 2.01, .003, .7, .05, .2, 0, {}},
    {"bell", bell, .5, 3.52, .002, 1.3, 0, .6, 0, {}},
    {"box", bell, .125, 7.01, .002, .8, 0, .4, 0, {}},
    // Kavra's own: warm keys, a picked guitar, a voice that swells, horns with an edge.
    {"keys", bell, .12, 1, .004, 1.6, .12, .25, 6, {}},
    {"picked", string, .12, 3.2, .002, 1.8, 0, .2, 0, {}},
    {"lyric", wave, .5, 0, .045, .3, .9, .14, 20,
     {1, .05, .42, .02, .3, .02, .2, .01, .12, .01, .08, 0, .05}},
    {"glow", wave, .5, 0, .2, .5, .95, .5, 14, {.8, .7, .1, .45, .05, .3, 0, .22, 0, .16, 0, .12}},
    {"horns", wave, .25, 0, .05, .18, .85, .12, 6,
     {.6, .8, 1, .95, .85, .7, .58, .45, .36, .28, .2, .15, .1, .07}},
    // It strikes the effects' squares in Pelk.
    {"kalimba", wave, .5, 0, .002, .3, .08, .12, 0, {1, .12, .02, .03, .16, .34, .02, .02, .1}},
    // Low voices.
    {"fretless", string, .25, 3.6, .006, 2.4, 0, .12, 4, {}},
    {"bass", wave, 0, 0, .006, .5, .6, .04, 0, {1, .55, .25, .12, .06, .03}},
    {"tuba", wave, 0, 0, .02, .2, .8, .05, 0, {1, .8, .5, .28, .15, .08, .04}},
    {"double", string, 0, .9, .003, .9, 0, .08, 0, {}},
    // Mouths, by vowel.
    {"ah", mouth, .25, 0, .02, .3, .9, .06, 12, kThroat},
    {"oh", mouth, .25, 1, .02, .3, .9, .06, 12, kThroat},
    {"uh", mouth, .25, 2, .02, .3, .9, .06, 12, kThroat},
    {"ee", mouth, .25, 3, .02, .3, .9, .06, 12, kThroat},
    {"eh", mouth, .25, 4, .02, .3, .9, .06, 12, kThroat},
    // They open or close while they sound.
    {"wah", mouth, .25, 2, .02, .3, .9, .08, 12, kThroat, 0},
    {"yah", mouth, .25, 3, .02, .3, .9, .08, 12, kThroat, 0},
    {"aow", mouth, .25, 0, .02, .3, .9, .08, 12, kThroat, 2},
    {"baby", mouth, .25, 6, .03, .3, .9, .08, 25, kThroat, 5},
};
// clang-format on

}  // namespace

const Timbre* find_timbre(std::string_view name) {
  for (const Timbre& timbre : kTimbres)
    if (timbre.name == name) return &timbre;
  return nullptr;
}

}  // namespace sound
