#include "sound/recipes.h"

// The costume hero: his sword, shield and bombs.
static const sound::Effects kest("kest", R"(
snd_ORVO_kest_sword                   : noise 9000>3500 .09 + thin 1900>900 .08 *.5
snd_ORVO_kest_dash_sword loop .48     : noise 5000>8000>5000 .12 x4 = + buzz 180>220>180 .12 x4 = *.5
snd_ORVO_kest_charge                  : thin A5 .05 C6 .05 E6 .05 A6 .05 C7 .25
snd_ORVO_kest_charge2                 : noise 8000>2500 .16 + buzz 700>200 .18
snd_ORVO_kest_dead_enemigo            : noise 6000>1200 .1 + square 700>160 .12
bold snd_ORVO_kest_explosion          : noise 3500>300 .6 + body 160>40 .4
snd_ORVO_kest_getitem                 : thin D6 .06 G6 .06 Bb6 .06 D7 .3
snd_ORVO_kest_guard                   : thin 2300>2250 .05 + noise 8000 .05 *.5
snd_ORVO_kest_guardbullet             : thin 2900>2800 .16 + thin 1740 .16 *.7 + noise 10000 .04 *.6
snd_ORVO_kest_itemappear              : thin G5 .05 D6 .05 x3 ^2
bold snd_ORVO_kest_powerdown          : buzz 460>250 .11 340>85 .34 ~40 + noise 6000>1500 .12 *.5
snd_ORVO_kest_pull                    : square 190>420 .13 + noise 2500 .04 *.4
snd_ORVO_kest_throw                   : square 420>820>500 .14 + noise 4000>2000 .08 *.4
bold snd_ORVO_kest_victory            : thin G5 .09 . .03 G5 .06 D6 .12 . .03 G6 .5 ~25 + noise 8000>3000 .1 *.4
)");
