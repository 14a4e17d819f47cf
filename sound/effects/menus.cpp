#include "sound/recipes.h"

static const Effects menus("menus", R"(
snd_aceptar               : mallet G5 .06 C6 .25
snd_back                  : mallet C6 .06 G5 .25
snd_abrir_menu            : square G4 .04 C5 .04 E5 .04 G5 .2 + noise 1200>4000 .12 *.2
snd_cerrar_menu           : square G5 .04 E5 .04 C5 .04 G4 .2 + noise 4000>1200 .12 *.2
snd_open_windows          : flute 420>840 .09 880 .12 + noise 1500>5000 .1 *.25
snd_wrong                 : buzz 196 .08 147 .2 = + body 98 .28 *.5
soft snd_button_home_move : mallet E6 .06
soft snd_settings_move    : mallet D6 .06
soft snd_settings_player_move : mallet A5 .03 D6 .08
)");
