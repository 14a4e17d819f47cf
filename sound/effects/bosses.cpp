#include "sound/recipes.h"

// The big ones.
static const sound::Effects bosses("bosses", R"(
bold snd_ORVO_vorgo_dead              : buzz 420>60 1.1 ~50 + noise 900>200 1 *.4
bold snd_TESK_vorgo_dead              : buzz 480>50 1.2 ~70 + noise 1200>150 1.1 *.4
bold snd_vorgo_dead                   : oh 240>70 1.1 ~60 + buzz 300>50 1.1 *.4 + noise 900>150 1 *.4
bold snd_KAVRA_vorgo_dead             : ah 260>200>90 1.2 ~50 + buzz 180>50 1.2 *.5
bold snd_KAVRA_vorgo_castle1          : ah 170>210 .2 + oh 220>120 .5 @.2
bold snd_KAVRA_vorgo_castle2          : ah 230>300>110 1 ~40 + noise 500>1500>300 1 *.3
bold snd_TESK_vorgo_fire/orvo         : noise 600>3000>900 .42 + buzz 160>80 .3 *.6
bold snd_KAVRA_vorgo_fire             : noise 500>2600>700 .5 + ah 160>110 .35 *.6
bold snd_KAVRA_vorgo_multifire        : oh 120>190>160 .6 + noise 300>1800 .6 *.6
snd_KAVRA_vorgo_jump1                 : ah 150>240 .22 + body 110>60 .14 + noise 500>1400 .2 *.5
snd_KAVRA_vorgo_jump2                 : oh 170>150>230 .3 + body 100>55 .14 + noise 500>1600 .2 *.5
bold snd_KAVRA_vorgo_impact           : body 170>50 .3 + ah 240>160 .25 *.7 + noise 1500>400 .12
snd_KAVRA_vorgo_paso1                 : body 95>50 .18 *.4 + noise 800>350 .12 + mallet 190 .09
snd_KAVRA_vorgo_paso2                 : body 140>75 .18 *.6 + noise 500>260 .1 + mallet 160 .09 + bell 380 .06 @.05 *.15 + noise 1500 .02 @.03 *.3
bold snd_tread_boss                   : square 420>150 .08 240>520 .14 + body 170>60 .2 + noise 900 .06
bold snd_KAVRA_vorgojr_dead           : eh 420>520>240 .5 ~50 + square 600>200 .3 *.3
bold snd_KAVRA_vorgojr_fire           : noise 800>3000 .3 + eh 260>200 .2 *.6
snd_KAVRA_vorgojr_groundpount         : flute 300>700 .2 + eh 300>420 .2
snd_KAVRA_vorgojr_inside              : mallet 500 .05 380 .05 300 .14 + noise 900 .08
snd_KAVRA_vorgojr_outside             : noise 1200 .05 + mallet 300 .05 400 .05 560 .08 + eh 380>520 .14 @.12
snd_KAVRA_vorgojr_jump                : eh 260>380 .14 + flute 300>620 .16 *.6
bold snd_KAVRA_vorgojr_stomp          : eh 420>300 .16 + square 420>180 .08 260>520 .1 *.6
snd_vorgojr_shell/orvo snd_KAVRA_vorgojr_shell loop .48 : buzz 230>340>230 .12 x4 = + noise 1800>3000>1800 .12 x4 = *.5
bold snd_thudda_grito1                : oh 200>300>220 .32 ~25
bold snd_thudda_grito2                : ah 220>320>200 .32 ~25
bold snd_thudda_grito3                : ah 180>380>300 .5 ~40 + noise 700 .3 *.3
bold snd_thudda_dead                  : oh 340>90 .9 ~50 + square 500>150 .5 *.3
snd_thudda_ruleta loop .6             : noise 1400>2400>1400 .1 x6 = + buzz 120>150>120 .1 x6 = *.6
soft snd_thudda_step1                 : body 150>75 .14 + noise 700>300 .08
soft snd_thudda_step2                 : body 128>70 .09 + noise 800 .05 + noise 1800>1100 .05 . .03 x2 @.07 *.3
)");
