#include "sound/recipes.h"

// Sounds that a builder places in a level: jokes that one knows with closed eyes.
static const sound::Effects placed("placed", R"(
snd_es_risas                          : noise 1500 .04 . .14 x7 *.5 + ah 290>230 .11 . .07 x7 ^-.5 @.03
snd_es_risas2                         : baby 620>520 .07 . .04 x5 ^.7 + baby 780>600 .07 . .04 x6 ^-.7 @.58 + noise 2800 .03 . .08 x11 *.2
snd_es_risas3                         : oh 160>118 .22 . .13 x4 ^-.8 + noise 600 .08 . .27 x4 *.5
snd_es_risas4                         : yah 480>700 .08 . .04 x7 ^.9 + yah 900>1100>420 .7 ~70 @.86
snd_es_bebe                           : baby 420>580>540>390 .7 ~35 . .26 440>620>570>370 .85 ~35 + noise 1900>3000 .13 @.78 *.2
snd_es_serpentina                     : oboe 300>520 .16 = . .002 520 .018 . .007 x1 + oboe 520 .018 . .007 x16 @.16 + noise 2500>5500 .4 *.3 + oboe 500>240 .12 @.62 + noise 5000>2000 .14 @.62 *.4
snd_es_aplausos                       : noise 1500 .03 . .045 x22 + noise 1900 .03 . .058 x17 @.02 + noise 1300 .03 . .05 x19 @.04 + noise 2300 .03 . .067 x15 @.03 + whistle 1300>2500>1500 .4 @.6 *.3
snd_es_auh                            : noise 700 .03 + aow 300>470>200 .6 @.02 ~12
snd_es_uhh                            : uh 190>300>340>270 1 ~15 + uh 240>390>430>330 .95 @.05 ~18 *.8 + oh 150>230>260>200 1 @.02 *.7
snd_es_bocina                         : brass 415 .13 = . .06 415 .55 = + buzz 523 .13 = . .06 523 .55 = + reed 415 .13 = . .06 415 .55 = *.6
snd_es_cerdito                        : noise 800 .011 . .012 x11 + uh 150>230 .26 *.7 + noise 900 .011 . .012 x11 @.36 + uh 160>250 .26 @.36 *.7 + baby 700>1250>900 .32 @.72 ~60
snd_es_bombilla                       : noise 3500 .012 *.8 + mallet 900 .02 *.6 + box B5 .05 E6 .05 G#6 .05 @.09 + bell B6 1.1 @.24
snd_es_error                          : buzz 110 .2 = . .05 110 .55 = + buzz 116 .2 = . .05 116 .55 = + square 55 .2 = . .05 55 .55 = *.6
snd_es_nota_musical                   : piano G4 .11 C5 .11 E5 .11 G5 .22 E5 .11 G5 .8 + guitar C4 .5 @.66 + double C3 .6 @.66
snd_es_remolino                       : whistle 420>1000>420 .17 x7 ^.7 + noise 600>2800>600 .17 x7 *.7
snd_es_fuegos_artificiales            : whistle 500>2100 .55 *.6 + body 130>38 .5 @.6 + noise 1500>200 .5 @.6 + noise 5000 .012 . .04 x14 @.85 *.6 + noise 3800 .01 . .055 x10 @.87 *.6
snd_es_destello                       : box E6 .035 G#6 .035 B6 .035 E7 .035 G#7 .5 + bell B7 .05 E7 .05 x4 @.15 *.3 + noise 7000 .35 *.15
snd_es_golpe_gato                     : noise 1200>3000 .05 + body 230>80 .1 @.04 + noise 2200 .03 @.05 + noise 1200>3000 .05 @.17 + body 260>80 .1 @.21 + noise 2200 .03 @.22 + yah 520>820 .14 @.34 + aow 820>900>480 .42 @.47 ~20
snd_es_chisporreo                     : noise 6000 .014 . .023 x18 + noise 3500 .02 . .061 x9 @.01 + buzz 100 .05 . .02 100 .16 . .04 100 .09 . .03 100 .2 *.5
snd_es_ahh                            : ah 480>760>800>690 1.1 ~55 + yah 500>770>815>650 1.1 ~70 *.6 + noise 2500 1 *.1
snd_es_ubsi                           : uh 330>350 .15 . .07 + oh 262>240 .32 @.22 + body 100>38 .4 @.6 + noise 900>200 .3 @.6 *.7 + noise 4000 .02 . .05 x4 @.66 *.4
)");
