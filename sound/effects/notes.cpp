#include "sound/recipes.h"

// The note block's bounce, and the music block's sixteen players: each lander has an instrument of
// its own. All play a C, so that the block can tune them.
static const sound::Effects notes("notes", R"(
snd_ORVO_noteblock                    : square 200>420 .06 G5 .05 D6 .16 + body 150>260 .08 *.7
snd_noteblock                         : body 180>330 .08 + harp G5 .05 D6 .3 @.05 + noise 1500 .02 *.4
snd_KAVRA_noteblock                   : body 170>350 .08 + box G5 .05 D6 .35 @.05 + guitar G4 .3 @.05
snd_musicblock_1                      : mallet C5 .5 + noise 2500 .008 *.3
snd_musicblock_2                      : banjo C5 .5
snd_musicblock_3                      : steel C5 .7
snd_musicblock_4                      : guitar C4 .9 + guitar C5 .7 @.012 *.6
snd_musicblock_5                      : buzz C4 .03 . .015 x4 C4 .12 + noise 3500 .012 . .033 x5 *.5
snd_musicblock_6                      : piano C5 .7 + piano C4 .7 *.4
snd_musicblock_7                      : flute C5 .4 + noise 2200 .04 *.2
snd_musicblock_8                      : brass C5 .09 . .02 C5 .3 + brass C4 .4 *.4
snd_musicblock_9                      : thin C6 .04 C5 .04 x3 C5 .2
snd_musicblock_10                     : tuba C3 .5 + body C2 .4 *.7
snd_musicblock_11                     : harp C4 .05 C5 .05 C6 .8
snd_musicblock_12                     : wah C4 .11 . .03 C4 .2 ~0
snd_musicblock_13                     : box C6 .9 + box C5 .7 *.5
snd_musicblock_14                     : double C3 .7 + noise 1200 .015 *.5
snd_musicblock_15                     : oboe C5 .45 ~40
snd_musicblock_16                     : bell C6 1.2 + bell C5 1 *.6
)");
