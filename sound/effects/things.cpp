#include "sound/recipes.h"

// Coins, items, blocks, doors and all that moves in a level.
static const sound::Effects things("things", R"(
soft snd_ORVO_coin snd_coin snd_KAVRA_coin : square G6 .03 C6 .045 G6 .42
bold snd_TESK_coin10 snd_coin10 snd_KAVRA_coin10 : square C6 .06 G6 .06 D6 .06 G6 .06 x2 + bell G6 .5 @.5 *.6
soft snd_KAVRA_coinappear             : square C6 .04 F6 .04 G6 .04 C7 .25
snd_pink_coin1                        : bell C5 .08 G5 .4
snd_pink_coin2                        : bell D5 .07 A5 .07 D6 .35 + box A5 .25 @.07 *.4
snd_pink_coin3                        : bell D5 .06 G5 .06 D6 .06 G6 .35 + harp G4 .4 *.5
snd_pink_coin4                        : bell G5 .05 C6 .05 G6 .05 A6 .4 + harp F4 .05 C5 .4 *.5 + box A6 .3 @.15 *.4
bold snd_pink_coin5                   : bell G5 .09 C6 .09 D6 .09 G6 .09 C7 .8
bold snd_TESK_1up snd_1up snd_KAVRA_1up_original : square D6 .1 C6 .05 G5 .05 A5 .1 D6 .05 A6 .42
bold snd_KAVRA_1up_coins              : square G6 .04 C6 .04 G6 .04 C6 .04 A5 .08 D6 .05 A6 .42 + bell D7 .3 @.3 *.4
soft snd_ORVO_bump snd_bump snd_KAVRA_bump : body 230>110 .1 *.5 + square 340>190 .08 + noise 1400 .02 *.5
snd_ORVO_break snd_break              : noise 2200>900 .05 x3 ^-4 + noise 800>250 .22 @.08 + square 320>120 .07 *.4
snd_crumble                           : mallet 620 .04 . .03 x6 ^-2 + noise 1600 .03 . .04 x6 ^-1
snd_ORVO_sprout snd_sprout            : square 240>310 .11 . .02 340>520 .08 . .02 600>760 .14 + noise 700>2600 .3 *.2
snd_ORVO_sprout_superflower           : thin 360>460 .11 . .02 510>780 .08 . .02 900>1140 .14 + noise 1500>5000 .3 *.2
bold snd_TESK_explode snd_explode snd_KAVRA_explode : noise 1600>120 .7 + body 150>36 .45 + noise 4000>900 .12 *.5
bold snd_ORVO_granth snd_granth snd_KAVRA_granth : body 130>42 .4 *.7 + noise 900>250 .34 + noise 1700 .06 *.9 + buzz 200>90 .2 *.5
snd_TESK_granth_original snd_granth_original snd_KAVRA_granth_original : body 190>60 .22 + noise 700>200 .18 + square 120>60 .12 *.4
snd_ORVO_kick snd_TESK_kick snd_kick snd_KAVRA_kick : square 420>980 .07 + body 240>110 .06 *.4 + noise 1800 .04 *.5
snd_ORVO_door_open snd_door_open      : mallet 988 .02 . .06 740 .02 *.5 + noise 1700 .015 . .065 x2 *.6 + body 130>85 .07 @.08 + reed 78>118>94>140 .24 @.14 *.7 + noise 300>600 .2 @.14 *.3
snd_KAVRA_door_open                   : guitar 110 .2 + mallet 988 .02 . .06 740 .02 *.4 + noise 1100 .03 . .05 x2 *.6 + oboe 78>118>94>140 .28 @.14 *.6 + noise 300>700 .3 @.14 *.4
snd_ORVO_door_close snd_door_close    : reed 165>104 .12 *.4 + body 150>62 .16 @.13 + noise 700>250 .1 @.13 + mallet 262 .05 @.14 *.5 + mallet 392 .04 @.25 *.6 + noise 2000 .012 @.25 *.5
snd_KAVRA_door_close                  : oboe 165>110 .14 *.4 + body 120>46 .26 @.13 + noise 500>160 .2 @.13 + guitar 131 .2 @.13 *.7 + mallet 392 .04 @.27 *.6 + steel 784 .12 @.27 *.15
snd_KAVRA_doorlock                    : mallet 520 .05 . .04 480 .05 . .04 x2 + noise 2200 .03 *.5
bold snd_TESK_doorlock_open snd_doorlock_open snd_KAVRA_doorlock_open : noise 2600 .03 + square 620 .04 930 .04 . .03 1240 .2 @.05
bold snd_TESK_getkey snd_KAVRA_getkey : square G5 .05 . .03 G5 .05 A5 .05 C6 .4 + thin 3100 .015 . .04 2600 .015 . .05 x3 @.2 *.2
bold snd_key_appear                   : box G5 .07 C6 .07 D6 .07 G6 .4
bold snd_key_go                       : flute 500>1600 .25 + box A6 .3 @.18
bold snd_TESK_key_destroy             : square 1400>300 .16 + noise 5000>1500 .2
bold snd_ORVO_checkpoint snd_checkpoint snd_KAVRA_checkpoint : square C5 .07 . .025 G4 .045 D5 .07 . .025 G5 .45 ~20 + square D5 .42 @.235 *.5 + noise 1500>3000 .04 . .03 x4 *.12
snd_ORVO_spring snd_spring snd_KAVRA_spring : square 170>560 .08 480>360>480>380>460 .24 + noise 1500 .03 *.4
snd_KAVRA_spring_high                 : square 180>760 .1 700>540>700>560>680 .34 + noise 1800 .03 *.4
snd_ORVO_bouncycloud                  : thin 240>720 .07 620>500>600 .18 ~30 + noise 900>2400 .1 *.4
snd_bouncycloud                       : flute 260>780 .08 640>520>610 .2 + noise 700>1900 .14 *.5
snd_KAVRA_bouncycloud                 : oh 180>520 .1 430>360 .16 + noise 500>1700 .2 *.6 + harp D5 .04 A5 .3 @.06 *.4
snd_TESK_bumper1 snd_bumper1 snd_KAVRA_bumper1 : square 300>520 .05 420>340 .1 + body 200>150 .1
snd_TESK_bumper2 snd_bumper2 snd_KAVRA_bumper2 : square 300>800 .07 660>520 .16 + body 220>160 .12
bold snd_switchalert/orvo snd_KAVRA_switchalert : square A5 .07 . .07 x8
bold snd_ORVO_switch snd_TESK_switch snd_warning snd_KAVRA_switch : square 300>180 .05 . .02 540 .05 720 .16 + noise 900 .04 *.5
bold snd_TESK_pow snd_pow snd_KAVRA_pow : body 240>80 .12 . .02 x3 ^-3 + noise 2200>600 .1 . .04 x3 ^-4 + square 260>90 .2 *.6
soft snd_ORVO_oneway snd_oneway snd_KAVRA_oneway : mallet 520>440 .05 620>540 .05 x2 *.8 + noise 1500 .03 *.4
snd_ORVO_clawin snd_TESK_clawin snd_clawin snd_KAVRA_clawin : mallet 622 .04 . .03 466 .08 + noise 2800 .02 . .05 x2 *.7
snd_ORVO_clawout snd_TESK_clawout snd_clawout snd_KAVRA_clawout : noise 1500>2800 .05 + mallet 466 .04 . .03 622 .04 @.02 + square 420>700 .06 @.05 *.5
snd_TESK_estalactita_fall snd_estalactita_fall snd_KAVRA_estalactita_fall : flute 1500>500 .4 + noise 3500 .04 *.5
snd_TESK_estalactita_break snd_estalactita_break snd_KAVRA_estalactita_break : noise 4500>1800 .14 + bell 1400 .05 1800 .05 1200 .14 *.6
soft snd_rieles                       : mallet 380 .04 . .03 300 .05 + noise 1300 .03 *.5
soft snd_soplete                      : noise 400>1000 .2 1000>850>1100>900>1050>950 1.8 950>350 .3 + noise 2600>2200>2700>2300 2 *.4
snd_flames                            : noise 500>2200>600 .5 + body 120>80 .4 *.4
snd_flarn                             : noise 300>1300 .2 + flute 200>380 .1 @.05 *.7 + noise 900>300 .25 @.15
snd_chapoteo_agua                     : noise 900>1900 .08 + flute 420>800 .07 @.05 *.6 + noise 1500>700 .1 @.1 *.6
snd_chapoteo_lava                     : noise 300>800 .14 + flute 140>260 .12 @.06 *.8
bold snd_KAVRA_hacha                  : noise 6500>2500 .12 + bell 900>860 .5 *.7 + body 160>70 .2
bold snd_castle_destroyed             : body 140>40 .35 + noise 900>150 .4
soft snd_count                        : square G6 .025 . .035 x11
snd_countend                          : square G5 .05 D6 .05 G6 .3
)");
