#include "sound/recipes.h"

// Enemies: hits in a rising row, and what single kinds do.
static const sound::Effects enemies("enemies", R"(
snd_step_enemy/orvo                   : square 480>200 .06 300>700 .1
bold snd_step_enemy_1up/orvo          : square 480>200 .06 300>700 .08 A5 .07 D6 .05 A6 .27
bold snd_kick_1up                     : square 840>1960 .045 G5 .045 A5 .09 D6 .045 A6 .37 + body 480>220 .09
snd_kick2                             : square 475>1100 .045 + body 270>124 .09 + noise 1900 .04 *.5 + mallet D5 .12 @.03 *.4
snd_kick3                             : square 530>1235 .045 + body 300>139 .09 + noise 2000 .04 *.5 + mallet A4 .05 E5 .12 @.03 *.4
snd_kick4                             : square 562>1310 .045 + body 320>147 .09 + noise 2100 .04 *.5 + banjo D5 .05 G5 .14 @.03 *.5
snd_kick5                             : square 630>1470 .045 + body 360>165 .09 + noise 2200 .04 *.5 + harp D5 .04 G5 .04 A5 .2 @.03 *.6
snd_kick6                             : square 708>1650 .045 + body 404>185 .09 + noise 2300 .04 *.5 + steel G5 .04 A5 .04 C6 .2 @.03 *.6
snd_kick7                             : square 794>1850 .045 + body 453>208 .09 + noise 2400 .04 *.5 + bell G5 .04 C6 .04 D6 .3 @.03 *.6
snd_KAVRA_kick_jump                   : square 450>1050 .05 + body 260>120 .1 + bell C6 .25 *.4
snd_KAVRA_kick_1                     : square 420>980 .045 + body 240>110 .09 + mallet G5 .14 @.02 *.6
snd_KAVRA_kick_2                     : square 440>1030 .045 + body 240>110 .09 + mallet D5 .05 A5 .14 @.02 *.6
snd_KAVRA_kick_3                     : square 460>1080 .045 + body 240>110 .09 + harp E5 .04 G5 .04 C6 .2 @.02 *.6
snd_KAVRA_kick_4                     : square 480>1130 .045 + body 240>110 .09 + steel G5 .04 D6 .2 @.02 *.6
snd_KAVRA_kick_5                     : square 500>1180 .045 + body 240>110 .09 + box A5 .04 C6 .04 E6 .25 @.02 *.6
snd_KAVRA_kick_6                     : square 520>1230 .045 + body 240>110 .09 + bell C6 .04 D6 .04 G6 .3 @.02 *.6
snd_KAVRA_kick_7                     : square 540>1280 .045 + body 240>110 .09 + bell D6 .04 E6 .04 A6 .3 + box A6 .3 @.08 *.5 @.02 *.6
bold snd_KAVRA_kick_1up               : square 420>980 .045 + bell G5 .05 A5 .08 D6 .05 A6 .5
snd_KAVRA_rebote                      : square 360>780 .09 + bell G5 .25 *.4 + noise 900 .04 *.4
bold snd_KAVRA_rebote_1up             : square 360>780 .09 + harp G5 .05 A5 .1 D6 .05 A6 .5 + box A6 .5 @.2 *.5
snd_KAVRA_minirebote_1               : square 340>500 .07 + mallet C5 .14
snd_KAVRA_minirebote_2               : square 340>520 .07 + banjo D5 .14
snd_KAVRA_minirebote_3               : square 340>540 .07 + mallet C5 .04 E5 .12
snd_KAVRA_minirebote_4               : square 340>560 .07 + guitar G5 .14 + mallet G4 .06 *.3
snd_KAVRA_minirebote_5               : square 340>580 .07 + harp D5 .04 A5 .14
snd_KAVRA_minirebote_6               : square 340>600 .07 + steel C6 .14 + mallet G5 .06 @.03 *.4
snd_KAVRA_minirebote_7                : square 340>500 .07 + mallet G5 .05 A5 .1 D6 .05 A6 .35
snd_KAVRA_spinstomp_1                 : noise 3000>1200 .09 + square C5 .14
snd_KAVRA_spinstomp_2                 : noise 3250>1200 .09 + square A4 .05 D5 .1
snd_KAVRA_spinstomp_3                 : noise 3500>1200 .09 + thin E5 .14 + square A4 .06 @.03 *.4
snd_KAVRA_spinstomp_4                 : noise 3750>1200 .09 + square C5 .04 E5 .04 G5 .12
snd_KAVRA_spinstomp_5                 : noise 4000>1200 .09 + reed A5 .14 + square D5 .06 @.03 *.5
snd_KAVRA_spinstomp_6                 : noise 4250>1200 .09 + square G5 .04 C6 .14 + harp C6 .2 *.6
snd_KAVRA_spinstomp_7                 : noise 4500>1200 .09 + square A5 .04 D6 .14 + bell D6 .3 *.6
snd_KAVRA_spinstomp_8                 : noise 3000>1200 .09 + square G5 .05 A5 .1 D6 .05 A6 .4
snd_spinstomp                         : noise 3200>900 .14 + square 600>240 .12 + body 200>90 .12
snd_TESK_magicbean snd_magicbean      : square 350>800>350 .1 x3 ^3
snd_KAVRA_magic                       : bell E6 .05 B5 .05 x4 ^1 + flute 500>1500 .35 *.5
snd_KAVRA_magic_destroy               : bell 1800>700 .16 + noise 5000>1500 .2
snd_KAVRA_zoruk_appear                : bell B5 .05 F5 .05 x3 ^2 *.6 + flute 300>900 .34 ~80 + noise 900>4000 .34 *.3
snd_KAVRA_zoruk_disappear             : noise 4500>700 .3 + flute 1000>260 .22 ~120 *.6 + bell E6 .05 B5 .2 @.2 *.4
snd_KAVRA_ossel_desarmar              : mallet 700 .04 . .02 x7 ^-2 + noise 1500 .03 . .03 x7 *.5
snd_KAVRA_ossel_armar                 : mallet 320 .04 . .03 x7 ^2 + noise 1500 .03 . .04 x7 *.4
soft snd_KAVRA_pyrrot_charge          : noise 2200>3200 4.9 *.12 + square 300>900 4.9 ~30 *.3
snd_KAVRA_vrask                       : buzz 240>160 .05 + noise 1500 .03 + buzz 200>120 .07 @.09 + noise 1200 .03 @.09
snd_KAVRA_bullet                      : body 180>50 .35 + noise 1800>200 .4 + noise 5000 .04 *.5
snd_bulletzorb_red                    : buzz 300>900 .12 x3 + noise 2000>4000 .36 *.4
snd_KAVRA_espectro_chase              : uh 240>420>380 .7 ~60 + whistle 500>900>760 .7 ~80 *.5 + noise 600>1500 .6 *.3
snd_KAVRA_espectro_halt               : oh 420>260 .3 ~40 + noise 1800>500 .25 *.4
snd_KAVRA_espectro_dead               : uh 520>300>180 .6 ~70 + whistle 900>260 .5 ~60 *.5 + noise 1500>300 .4 *.4
snd_KAVRA_angrysun                    : buzz 150>230>170 .5 ~30 + noise 400>1400>500 .6 + eh 200>280 .3 @.05 *.5
snd_KAVRA_happymoon                   : bell E6 .09 G#6 .09 B6 .09 E7 .4 *.6 + flute 660>990>880 .6 ~50 *.5
snd_happymoon_clear                   : bell B5 .05 E6 .05 G#6 .05 B6 .05 E7 .5 + noise 6000>2000 .5 *.4 + body 120>60 .2
snd_KAVRA_soplon_blow                 : noise 500>900>1100>950 1.4 700>300 .4 + whistle 700>1000>900 1.2 ~50 *.2
snd_KAVRA_soplon_dead                 : noise 2500>500 .3 + uh 420>160 .35 ~40 + flute 900>250 .4 @.05 *.4
snd_KAVRA_hammer_throw                : noise 900>2400>1200 .07 x2 + eh 260>330 .1 *.5
snd_rocangrejo_throw                  : uh 190>260 .08 + noise 900>2200 .1 + flute 380>760 .12 @.03 *.6
snd_rotten                            : uh 300>210 .09 + noise 600 .07 *.5
snd_helmet                            : mallet 900 .1 + bell 1300 .16 *.5 + noise 2600 .03 *.5
snd_helmet_add                        : bell 520 .05 *.6 + mallet 780 .12 @.04 + body 240>170 .06
snd_helmet_remove                     : mallet 780 .04 420 .06 + bell 700 .06 . .05 640 .05 . .03 600 .12 @.1 *.5 + noise 1200 .04 *.5
snd_helmet_spiny                      : noise 5000>2000 .07 + buzz 500>260 .09
snd_helmet_spiny_add                  : mallet 620 .05 930 .1 + thin 1900>2600 .03 . .02 x3 @.06 *.5
snd_shell_ossel_in                    : mallet 400 .04 500 .04 330 .12 + noise 900 .05 *.5
snd_shell_ossel_down                  : mallet 700 .03 560 .03 440 .05 + noise 2500>900 .14 *.5
bold snd_enemy_fall_castle            : square 900>180 .7 ~40
snd_skewer1                           : noise 700>1600 .12 + buzz 80>110 .2
snd_skewer2 loop .4                   : noise 900>1300>900 .2 x2 = + buzz 70>80>70 .2 x2 =
bold snd_skewer3                      : body 120>35 .4 + noise 900>150 .3 + bell 233 .7 + bell 349 .5 @.01 *.5
snd_skewer4 loop .4                   : noise 600>800>600 .1 x4 = + buzz 55 .4 =
snd_skewer5                           : bell 311 .16 *.7 + mallet 880 .04 @.01 *.6 + noise 3000>900 .07 + body 120>70 .12
)");
