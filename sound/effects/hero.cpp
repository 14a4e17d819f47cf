#include "sound/recipes.h"

static const Effects hero("hero", R"(
snd_ORVO_coin snd_coin snd_KAVRA_coin : square B5 .075 E6 .5
snd_ORVO_smalljump snd_TESK_jump snd_jump snd_KAVRA_jump : square 330>300>620 .2
)");
