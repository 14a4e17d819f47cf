#include "sound/recipes.h"

// What the hero rides.
static const sound::Effects mounts("mounts", R"(
snd_hatch                             : mallet 700 .04 . .04 760 .04 . .05 + noise 2500 .03 . .05 x3 + flute 600>1200 .14 @.2
snd_drovi                             : oh 380>560 .1 + ah 480>640>420 .26 @.11
snd_drovi_lick                        : flute 300>900 .1 900>400 .1 + noise 1800 .05 *.4
snd_drovi_eat                         : oh 220>180 .06 . .02 + uh 160>110 .16 @.08 + noise 500 .08 *.5
snd_drovi_spit                        : noise 900>3000 .06 + flute 300>800 .1
bold snd_drovi_golpe                  : eh 600>380 .1 . .03 560>300 .16
soft snd_tobbelshoe_steps                  : body 260>170 .05 . .05 300>200 .05 + noise 900 .03 . .07 x2 *.6
snd_clown_in                          : square 300>600 .07 450>900 .14 + noise 1200 .05 *.4
soft snd_KAVRA_clown_fly loop .6      : buzz 110>125>110 .05 x12 = + noise 900>1300>900 .05 x12 = *.6
snd_KAVRA_clown_charge_start snd_TESK_clown_fire_charge snd_clown_fire_charge : buzz 130>620 .9 ~30 + noise 700>4000 .9 *.4
snd_KAVRA_clown_charge_end loop .4    : buzz 620>660>620 .05 x8 = + noise 4000 .4 = *.3
soft snd_KAVRA_clown_bounce           : body 150>90 .08 + square 240>400 .1 + noise 900 .03 *.5
snd_clown_fire                        : noise 900>3500>700 .4 + body 180>70 .25
bold snd_TESK_clown_damage snd_clown_damage : buzz 540>300 .08 400>110 .24 + noise 2000>700 .16
)");
