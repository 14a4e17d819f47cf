#include "sound/recipes.h"

// Windows, buttons and the workbench of the editor. What the pointer passes ticks softly, and each
// family of controls is made of something else: wood, card, glass, strings.
static const sound::Effects menus("menus", R"(
snd_aceptar                           : mallet D5 .05 A5 .22 + noise 2400 .012 *.4
snd_back                              : mallet A5 .05 D5 .2 + noise 2600>1300 .06 *.4
bold snd_wrong                        : buzz 196 .08 147 .2 = + body 98 .28 *.5
snd_abrir_menu                        : square G4 .04 C5 .04 E5 .04 G5 .2 + noise 1200>4000 .12 *.2
snd_cerrar_menu                       : square G5 .04 C5 .14 + noise 4000>900 .14 *.3 + body 190>120 .07 @.08
snd_open_windows                      : flute 420>840 .09 880 .12 + noise 1500>5000 .1 *.25
snd_pausa                             : square E5 .06 . .03 E5 .06 B5 .2
snd_volver_a_empezar                  : noise 3500>900 .12 *.5 + thin B5 .05 E5 .05 B5 .05 @.08 + square E6 .22 @.23
snd_salir_del_nivel                   : square E6 .06 B5 .06 G5 .06 E5 .25 + body 170>80 .14 @.18 + noise 700 .06 @.18 *.5
snd_inventory                         : harp E5 .05 A5 .05 C#6 .3 + noise 1800 .02 *.4
snd_modo_historia                     : piano C5 .07 G5 .07 C6 .07 E6 .4 + noise 1400>3000 .12 *.3
snd_niveles_mundiales                 : bell C5 .07 F5 .07 A5 .07 C6 .5 + whistle 500>1100 .3 *.3
snd_play_start_create                 : square C5 .05 E5 .05 G5 .05 C6 .05 E6 .25 + noise 1500>5000 .2 *.3
snd_caidas_letras                     : flute 1400>300 .7 + noise 5000>900 .7 *.3 + body 140>60 .2 @.65
snd_like                              : bell E5 .07 G#5 .07 B5 .07 E6 .4 + noise 1800 .02 . .04 x2 *.4
snd_dislike                           : reed E4 .1 Eb4 .1 D4 .3 ~30
bold snd_rocket_count                 : square A4 .1 . .3 x3 + noise 3000 .02 . .38 x3 *.4
bold snd_rocket_go                    : noise 300>3500 .9 + body 70>160 .8 + flute 300>1500 .9 *.3
soft snd_button_home_move             : mallet E6 .06 + noise 1600 .015 *.5
soft snd_settings_move                : mallet 700>900 .03 + noise 1800 .015 *.4
soft snd_settings_player_move         : square 420>640 .05 + noise 1200 .02 *.4
soft snd_menu_settings_button_move    : piano F#6 .06 + noise 2600 .01 *.4
soft snd_paloma_move                  : flute 950>1250>1100 .09 ~40
soft snd_panel_izquierdo_move         : noise 2200>3600 .05 + body 300>360 .03 *.5
soft snd_panel_right_move             : noise 3800>2400 .04 + body 470>390 .035 *.6
soft snd_miniwindow_desplazarse       : harp G5 .07 + noise 4500 .008 *.4
snd_miniwindow_seleccionar            : harp G5 .05 D6 .2 + mallet D6 .05 @.05 *.4
soft snd_pase_bloque_sonido           : steel E5 .09
soft snd_pass_carditems               : noise 4500>2600 .03 + body 520>420 .03
soft snd_circle_1                     : harp C4 .12 + whistle C5 .09 @.01
soft snd_circle_2                     : banjo D5 .14 + harp D5 .12 *.5
soft snd_circle_3                     : harp E5 .12 + mallet G5 .08 @.03 *.6
soft snd_circle_4                     : guitar G5 .14 + mallet G4 .08 @.03 *.4
soft snd_circle_5                     : harp A5 .12 + steel A4 .12 *.4
soft snd_circle_6                     : piano C6 .14 + harp E5 .1 *.6
soft snd_circle_7                     : harp D6 .12 + box A5 .1 @.03 *.6
soft snd_circle_8                     : box E6 .05 C6 .14 + harp G5 .14 *.6
snd_open_palette                      : noise 900>3500 .12 *.6 + mallet D5 .04 G5 .04 B5 .16
snd_close_palette2                    : noise 3500>900 .1 *.8 + body 300>170 .06 @.08 + mallet D5 .1 @.08
snd_page_enemies                      : noise 1800>3800 .09 + banjo A5 .1 @.05 *.6
snd_page_enemies2                     : noise 3800>1600 .11 + body 210>150 .05 @.08
snd_palette_page2                     : noise 1500>4500 .08 + noise 1500>4500 .09 @.07 + banjo A5 .04 E6 .14 @.1 *.7
snd_panel_open                        : buzz 90>130 .08 *.3 + noise 1000>3000 .1 *.6 + mallet C5 .04 G5 .14 @.04
snd_panel_close                       : noise 3000>1000 .09 *.6 + body 220>110 .09 @.07 + mallet C5 .08 @.07 *.6
snd_open_biblioteca                   : noise 700>2000 .14 + piano G4 .05 C5 .05 F5 .25
snd_close_biblioteca                  : noise 2000>700 .1 + body 150>75 .16 @.08 + noise 600 .05 @.09
snd_select_biblioteca                 : noise 1300>2400 .07 + piano F5 .05 C6 .22 @.02
snd_select_sounds                     : steel C5 .05 + guitar E5 .05 @.05 + box G6 .3 @.1
snd_select_tile                       : mallet C6 .04 + noise 900 .03 *.7 + mallet E6 .12 @.05
snd_item_select                       : square A4 .03 E5 .05 *.6 + mallet E6 .14 @.03
snd_item_deselect                     : mallet E6 .04 + flute 700>420 .12 @.03 *.7
snd_seleccion_entorno1                : bell G5 .05 B5 .05 D6 .35 + noise 900>2400>1200 .3 *.3
bold snd_change_night_day             : bell D6 .08 A5 .08 F#5 .08 D5 .5 + noise 600>1800>500 .6 *.25
snd_cambio_objecto                    : square 500>800 .05 900 .1 + noise 2500 .03 *.4
snd_change_arrow                      : mallet 600 .03 . .02 800 .09 + noise 4000 .01 . .04 x2 *.6
snd_decoracion                        : noise 3000>5500 .06 *.5 + box A5 .04 C#6 .04 E6 .25
snd_colocar_objectos                  : mallet 480 .03 720 .1 + noise 1500 .03 *.5
snd_colocar_item_bloque               : body 260>180 .05 + noise 1200 .03 *.6 + mallet 780 .04 1040 .14 @.06
snd_pelto_add                         : eh 340>460 .07 *.7 + square 380>760 .07 620 .1 + noise 900 .03 @.14 *.5
soft snd_move_object                  : body 420>340 .03 + noise 1800 .015 *.5
snd_drag                              : noise 1200>2200 .07 *.8 + harp A4 .04 E5 .12 *.6
snd_ground_bomb                       : body 240>90 .1 + noise 1500>500 .1
soft snd_erase_clean                  : noise 5000>2200 .06 . .015 2600>5200 .08 + buzz 380>300 .05 *.2
snd_jump_erase                        : flute 400>900 .12 + noise 1500 .02 *.4
snd_jump_erase_reverse                : body 620>260 .1 + noise 2200>1200 .06 @.05 *.5
bold snd_delete_level                 : noise 4500>1500 .1 . .02 4000>1000 .12 . .02 3000>400 .2 + body 160>60 .25 @.24
snd_add_hongo                         : square 300>420 .05 x4 ^3
snd_remove_hongo                      : square 640>460 .05 x4 ^-3 + flute 800>300 .2 @.14 *.5
snd_remove_hongo_enemigos             : buzz 720>420 .05 x4 ^-3 + noise 1500 .05 *.4 + body 200>90 .12 @.18
snd_add_paracaidas                    : noise 700>2600 .08 + body 180>110 .08 @.07 + flute 500>820>760 .3 @.08
snd_add_wings                         : noise 1500>3500 .06 . .03 x2 + flute 600>1000 .16
snd_agregar_wings                     : noise 1300>3200 .05 . .025 x4 + harp E5 .05 A5 .05 E6 .25 @.05
snd_remove_wings                      : noise 3200>1300 .07 . .03 x2 + flute 1000>450 .2 + noise 4500 .02 . .06 x3 @.2 *.3
snd_add_trayectory                    : mallet C5 .05 . .02 E5 .05 . .02 G5 .05 . .02 B5 .16 + noise 3500 .01 . .06 x4 *.6
soft snd_timeup                       : thin 900 .03 1200 .06 + noise 4000 .01 *.5
soft snd_timedown                     : square 800 .03 600 .06 + noise 2500 .01 *.5
)");
