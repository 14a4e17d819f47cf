#include "sound/recipes.h"

// What the hero does with his body. In Orvo and Tesk a stroke under water and a bounce off
// something hard are one sound.
static const sound::Effects hero("hero", R"(
soft snd_ORVO_smalljump snd_TESK_jump snd_KAVRA_jump : square 260>300 .045 380>480 .1 + noise 1400>3000 .07 *.15
soft snd_jump                         : kalimba 260>300 .045 380>480 .1 + noise 1100>2400 .07 *.15
soft snd_ORVO_bigjump                 : square 215>250 .06 300>390 .14 + noise 900>2200 .1 *.2
soft snd_ORVO_superball_jump          : square 290>330 .04 520>600 .11 + thin 900 .02 *.3
soft snd_ORVO_mega_jump               : buzz 110>95>250 .34 + noise 500>200 .12 *.4
soft snd_ORVO_hen_jump                : square 420>560 .05 480>640>520 .13
soft snd_ORVO_kest_jump               : buzz 230>270 .05 340>440 .12 + noise 3500 .05 *.3
snd_ORVO_hen_jump_fall                : thin 820>420 .07 x3 ^-2 + noise 3000 .05 x3 *.3
soft snd_spin snd_KAVRA_spinjump      : flute 480>860>480 .09 x3 + noise 2800>4800>2800 .09 x3 *.35
soft snd_ORVO_skid snd_skid snd_KAVRA_skid loop .48 : thin 880>800 .08 x6 = *.4 + noise 1500>1150 .08 x6 = *.7
snd_ORVO_stomp                        : square 170>430 .13 + noise 700>1900>700 .2 *.4
snd_stomp snd_KAVRA_stomp             : square 520>190 .05 310>620 .1 + noise 900 .05 *.5
soft snd_swim snd_KAVRA_swim          : body 260>620 .07 . .03 380>900 .06 + noise 500>1300>450 .24 *.6
soft snd_KAVRA_swim2 loop .5          : noise 500>1400>500 .25 x2 = + flute 220>300>220 .25 x2 = *.3
bold snd_TESK_powerup snd_powerup snd_KAVRA_powerup : square C5 .055 G5 .055 D5 .055 A5 .055 F5 .055 C6 .055 D6 .36 ~30 + body 110>440 .33 *.3
bold snd_KAVRA_powerup_second         : square D5 .055 A5 .055 G5 .055 D6 .3
bold snd_ORVO_powerdown snd_powerdown snd_KAVRA_powerdown : square 660>380 .09 480>110 .34 ~45 + noise 1700>300 .16 *.25
bold snd_TESK_frog_powerdown          : thin 420>250>350 .12 300>90 .28 ~60
bold snd_changeleaf/tesk              : flute 500>1400 .1 + noise 1500>6000>900 .34 + square A5 .05 E6 .05 A6 .2 @.12 *.5
bold snd_powerup_cap                  : square G4 .06 D5 .06 G5 .06 C6 .06 D6 .3 + noise 900>4000 .3 *.3
bold snd_hen_powerup/orvo             : thin G5 .06 A5 .06 G5 .06 D6 .06 A5 .06 G6 .3 ~40
bold snd_ORVO_powerup_superflower     : thin A5 .07 C#6 .07 F#6 .07 E6 .07 A6 .3
bold snd_ORVO_powerup_supermushroom   : buzz C3 .1 G3 .1 C4 .1 E4 .1 G4 .1 C5 .5 ~30 + body C2 .6 *.7
bold snd_ORVO_powerup_kest            : buzz G4 .08 D5 .08 G5 .08 Bb5 .08 D6 .4 ~20 + noise 5000>2000 .2 *.3
bold snd_pballon_item                 : flute 300>600 .12 340>760 .12 400>1000 .3 ~30
snd_pballon_c loop .6                 : noise 900>1300>900 .15 x4 = + body 140>160>140 .15 x4 = *.5
snd_ORVO_fireball snd_TESK_fireball snd_fireball snd_KAVRA_fireball : square 760>280 .07 + noise 2600>700 .13 *.6
snd_ORVO_superball              : thin 700>1500>1100 .14
snd_KAVRA_snowball                    : body 420>260 .06 + noise 5000>2600 .14
snd_KAVRA_snowball_break              : noise 5500>2500 .1 + bell 2400 .12 *.3
snd_KAVRA_snowball_freeze             : box E6 .05 B6 .05 E7 .35 + noise 6500 .25 *.3
snd_atack_leaf                        : noise 1200>3800>1200 .15 + flute 500>900>600 .13 *.4
faint snd_pmeter loop .48             : noise 650>1250>650 .24 x2 = *.5 + flute 900>1100>900 .24 x2 = *.4
snd_peltocap_rise                     : noise 600>3000 .35 + flute 300>700 .3 *.4
snd_peltocap_out                      : noise 3000>500 .3 + square 700>200 .25 *.5
soft snd_KAVRA_airspin                : flute 600>1000>600 .08 x2 + noise 2600>5000>2600 .08 x2 *.5
snd_KAVRA_triplejump_0                : eh 300>420 .08 + ah 380>520>440 .2 @.09
snd_KAVRA_squirrel_imp                : flute 400>900 .18 + noise 1000>3500 .2 *.5
soft snd_KAVRA_squirrel_plan loop .6  : noise 900>1500>900 .3 x2 = + noise 2600>2100>2600 .3 x2 = *.3
snd_KAVRA_helice                      : buzz 200>700 .35 ~40 *.6 + noise 800>4000 .4
snd_KAVRA_helice_voice                : ah 300>520 .14 + ee 520>640>560 .28 @.13
snd_KAVRA_helice_planear loop .48     : noise 1100>1600>1100 .06 x8 = + buzz 150 .48 = *.3
snd_KAVRA_helice_down_spin            : buzz 700>300 .3 ~60 *.6 + noise 3800>900 .34
snd_KAVRA_helice_drill_spin           : buzz 300>340>300 .06 x6 ^1 + noise 2000>3000 .06 x6 *.5
soft snd_KAVRA_penguin_slide          : noise 3000>5000>2500 .34 + flute 700>400 .2 *.3
soft snd_KAVRA_desllizarse_walljump loop .6 : noise 1800>2300>1800 .15 x4 = *.6 + buzz 105>90>105 .1 x6 = *.5 + noise 700 .03 . .045 x8
snd_KAVRA_get_vine                    : noise 1400>900 .07 + mallet 330 .07 @.02
soft snd_KAVRA_vine_up loop .4        : mallet 300 .04 = . .16 340 .04 . .16 = + noise 1100 .05 = . .15 x2 *.6
snd_KAVRA_take1                       : eh 300>380 .09 + noise 1200 .04 *.4
snd_KAVRA_take2                       : ah 280>360 .09 + noise 1200 .04 *.4
snd_KAVRA_throw1                      : ah 340>460>400 .14 + noise 1500>3000 .08 *.4
snd_KAVRA_throw2                      : eh 360>500>420 .14 + noise 1500>3000 .08 *.4
snd_KAVRA_groundpound                 : flute 400>1000 .08 800>1300 .1 + noise 1000>3000 .18 *.4 + eh 300>420 .12 *.5
snd_KAVRA_groundpount_stop            : body 170>45 .3 + noise 700>200 .22 + mallet 240 .05 . .04 200 .05 @.06 *.4 + noise 2500 .02 . .05 x3 @.05 *.3
soft snd_KAVRA_duck                   : noise 1800>700 .09 + flute 300>190 .07 *.5
soft snd_KAVRA_standup                : noise 600>1000 .05 + flute 190>300 .07 *.5
faint snd_KAVRA_step_normal1          : noise 1100 .03 + mallet 330 .03 *.5 + body 130>90 .04 *.3
faint snd_KAVRA_step_normal2          : noise 1500>900 .035 + mallet 392 .03 *.5 + body 145>100 .03 *.3
faint snd_KAVRA_step_block1           : mallet 420 .03 + noise 1800 .025 *.5
faint snd_KAVRA_step_block2           : body 330>250 .03 *.7 + noise 2100 .012 . .012 x2 *.6
faint snd_KAVRA_step_airship          : mallet 210 .06 + noise 900 .03 *.6
faint snd_KAVRA_step_airship2         : body 190>150 .06 + buzz 95>120 .05 @.02 *.3 + noise 1100 .02 *.5
faint snd_KAVRA_step_penguin1         : noise 2600 .03 + flute 700>600 .03 *.4
faint snd_KAVRA_step_penguin2         : noise 2300>3300 .035 + flute 640>800 .03 *.4
bold snd_KAVRA_stun                   : bell 900>700 .1 + body 200>120 .2 + noise 1200 .06 *.6
snd_KAVRA_flag_decender snd_ORVO_flag_decender : square 1100>340 1.1 ~25
bold snd_ORVO_dead_kest               : buzz 520>500 .1 . .05 420>400 .1 . .05 330>90 .7 ~40 + noise 3000>400 .5 @.3 *.4
bold snd_KAVRA_dead_lava              : ah 520>640>420 .3 + noise 500>2600 .7 @.2 + body 200>60 .7 @.25 *.35
bold snd_KAVRA_dead_veneno            : uh 420>260 .35 + flute 300>420 .07 x6 ^-2 @.3 + noise 400>250 .6 @.3 *.6
)");
