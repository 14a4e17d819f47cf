#include "sound/recipes.h"

// Voices at the start and the end of a level.
static const sound::Effects voices("voices", R"(
snd_letsgo                            : ah 240>330 .12 . .02 + oh 340>300 .1 @.13 + oh 430>260 .36 @.24 ~20
snd_letsgo_brask                      : ah 280>380 .12 . .02 + oh 400>340 .1 @.13 + oh 500>300 .4 @.24 ~25
snd_letsgo_quib                       : eh 480>640 .1 . .02 + ee 660>560 .09 @.11 + oh 760>480 .3 @.2 ~30
snd_letsgo_lirra                      : ah 420>520 .12 . .02 + eh 540>480 .1 @.13 + ah 640>420 .36 @.24 ~20
snd_KAVRA_get_start1                  : ah 320>480 .12 + ee 520>600>480 .34 @.12 ~25
snd_KAVRA_get_start2                  : oh 300>420 .1 + ah 460>560>400 .36 @.1 ~25
snd_KAVRA_clear_castle_voice          : ah 300>420 .14 + ah 420>380 .14 @.18 + ee 480>560>420 .5 @.34 ~25
snd_KAVRA_triplejump_1                : wah 300>420 .13 + yah 520>640>480 .36 @.13 ~25
snd_KAVRA_triplejump_2                : yah 360>520 .12 + ah 560>680>600 .4 @.11 ~30
snd_KAVRA_triplejump_3                : wah 260>360 .1 + wah 340>460 .1 @.12 + ee 540>720>560 .34 @.24 ~20
snd_KAVRA_walljump_1                  : ah 330>470 .13
snd_KAVRA_walljump_2                  : yah 380>540>500 .17
)");
