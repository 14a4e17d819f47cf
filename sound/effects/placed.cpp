#include "sound/recipes.h"

// Sounds that a builder places in a level.
static const sound::Effects placed("placed", R"(
snd_es_risas                          : ah 440>360 .09 . .05 x7 ^-.6
snd_es_risas2                         : eh 560>460 .07 . .04 x9 ^-.4
snd_es_risas3                         : oh 260>200 .12 . .06 x6 ^-.5
snd_es_risas4                         : ee 700>600 .06 . .03 x6 ^.5 + ah 480>320 .3 @.6
snd_es_bebe                           : eh 620>760>560 .4 ~40 . .06 640>800>480 .6 ~40
snd_es_serpentina                     : flute 500>1400>700 .5 ~60 + noise 3000>6000 .4 *.3
snd_es_aplausos                       : noise 1500 .03 . .045 x22 + noise 1900 .03 . .058 x17 @.02 + noise 1300 .03 . .05 x19 @.04 + noise 2300 .03 . .067 x15 @.03
snd_es_auh                            : ah 300>420 .12 + uh 420>180 .6 @.1 ~15
snd_es_uhh                            : uh 200>320>380 .45 + uh 380>300 .4 @.42
snd_es_bocina                         : buzz 330 .16 = . .06 330 .5 = + buzz 415 .16 = . .06 415 .5 = *.8
snd_es_cerdito                        : eh 300>420>260 .12 . .04 x3 + noise 700 .12 . .04 x3 *.6
snd_es_bombilla                       : bell E6 .08 B6 .8
snd_es_error                          : buzz 165 .22 = . .06 165 .4 = + buzz 117 .22 = . .06 117 .4 =
snd_es_nota_musical                   : piano C5 .12 E5 .12 G5 .12 C6 .5
snd_es_remolino                       : noise 500>2500>500 .3 x3 + flute 300>700>300 .3 x3 *.4
snd_es_fuegos_artificiales            : flute 500>1900 .5 + noise 1500>200 .5 @.55 + noise 5000 .04 . .05 x8 @.75 *.6
snd_es_destello                       : box C7 .05 G6 .05 E7 .05 C7 .05 G7 .5
snd_es_golpe_gato                     : noise 1200>3000 .05 + body 220>80 .12 @.05 + ah 620>760>500 .3 @.08 *.7
snd_es_chisporreo                     : noise 6000 .02 . .03 x14 + noise 4000 .02 . .047 x9 @.01 + buzz 100 .6 *.3
snd_es_ahh                            : ah 420>520>460 .9 ~45 + ah 560>680>600 .9 ~50 *.6
snd_es_ubsi                           : uh 360>300 .14 + eh 420>260 .3 @.16
)");
