#include "sound/recipes.h"

// Windows, buttons and the workbench of the editor.
static const sound::Effects menus("menus", R"(
snd_aceptar                           : mallet G5 .06 C6 .25
snd_back                              : mallet C6 .06 G5 .25
snd_wrong                             : buzz 196 .08 147 .2 = + body 98 .28 *.5
snd_abrir_menu                        : square G4 .04 C5 .04 E5 .04 G5 .2 + noise 1200>4000 .12 *.2
snd_cerrar_menu                       : square G5 .04 E5 .04 C5 .04 G4 .2 + noise 4000>1200 .12 *.2
snd_open_windows                      : flute 420>840 .09 880 .12 + noise 1500>5000 .1 *.25
snd_pausa                             : square E5 .06 . .03 E5 .06 B5 .2
snd_volver_a_empezar                  : square B5 .06 E5 .06 B5 .06 E6 .2
snd_salir_del_nivel                   : square E6 .06 B5 .06 G5 .06 E5 .25
snd_inventory                         : mallet E5 .05 A5 .05 C#6 .2
snd_modo_historia                     : mallet C5 .07 G5 .07 C6 .07 E6 .35
snd_niveles_mundiales                 : bell C5 .07 F5 .07 A5 .07 C6 .45
snd_play_start_create                 : square C5 .05 E5 .05 G5 .05 C6 .05 E6 .25 + noise 1500>5000 .2 *.3
snd_caidas_letras                     : flute 1400>300 .7 + noise 5000>900 .7 *.3 + body 140>60 .2 @.65
snd_like                              : bell E5 .07 G#5 .07 B5 .07 E6 .4
snd_dislike                           : mallet E5 .09 D5 .09 Bb4 .3
snd_rocket_count                      : square A4 .1 . .3 x3
snd_rocket_go                         : noise 300>3500 .9 + body 70>160 .8 + flute 300>1500 .9 *.3
soft snd_button_home_move             : mallet E6 .06
soft snd_settings_move                : mallet D6 .06
soft snd_settings_player_move         : mallet A5 .03 D6 .08
soft snd_menu_settings_button_move    : mallet F#6 .06
soft snd_paloma_move                  : mallet A6 .05
soft snd_panel_izquierdo_move         : mallet B5 .05
soft snd_panel_right_move             : mallet C6 .05
soft snd_miniwindow_desplazarse       : mallet G5 .05
snd_miniwindow_seleccionar            : mallet G5 .05 D6 .16
soft snd_pase_bloque_sonido           : box E6 .06
soft snd_pass_carditems               : mallet E5 .05
soft snd_circle_1                     : mallet C5 .14
soft snd_circle_2                     : mallet D5 .14
soft snd_circle_3                     : mallet E5 .14
soft snd_circle_4                     : mallet G5 .14
soft snd_circle_5                     : mallet A5 .14
soft snd_circle_6                     : mallet C6 .14
soft snd_circle_7                     : mallet D6 .14
soft snd_circle_8                     : mallet E6 .14
snd_open_palette                      : noise 900>3500 .12 *.6 + mallet D5 .04 G5 .04 B5 .16
snd_close_palette2                    : noise 3500>900 .12 *.6 + mallet B5 .04 G5 .04 D5 .16
snd_page_enemies                      : noise 1800>3800 .09 + mallet A5 .1 *.6
snd_page_enemies2                     : noise 3800>1800 .09 + mallet F#5 .1 *.6
snd_palette_page2                     : noise 1500>4500 .13 + mallet A5 .04 E6 .12 *.6
snd_panel_open                        : noise 1000>3000 .1 *.5 + mallet C5 .04 G5 .14
snd_panel_close                       : noise 3000>1000 .1 *.5 + mallet G5 .04 C5 .14
snd_open_biblioteca                   : noise 700>2000 .14 + mallet G4 .05 C5 .05 F5 .18
snd_close_biblioteca                  : noise 2000>700 .14 + mallet F5 .05 C5 .05 G4 .18
snd_select_biblioteca                 : mallet F5 .05 C6 .16
snd_select_sounds                     : box C6 .05 E6 .05 G6 .2
snd_select_tile                       : mallet C6 .04 E6 .12
snd_item_select                       : mallet A5 .04 E6 .14
snd_item_deselect                     : mallet E6 .04 A5 .14
snd_seleccion_entorno1                : bell G5 .05 B5 .05 D6 .3
snd_change_night_day                  : bell D6 .08 A5 .08 F#5 .08 D5 .5
snd_cambio_objecto                    : square 500>800 .05 900 .1 + noise 2500 .03 *.4
snd_change_arrow                      : mallet 600 .04 800 .1
snd_decoracion                        : box A5 .04 C#6 .04 E6 .2
snd_colocar_objectos                  : mallet 480 .03 720 .1 + noise 1500 .03 *.5
snd_colocar_item_bloque               : mallet 520 .04 . .02 780 .04 1040 .14
snd_pelto_add                         : square 380>760 .07 620 .1 + noise 1500 .03 *.4
soft snd_move_object                  : mallet 560 .05 + noise 1800 .02 *.4
snd_drag                              : flute 420>700 .08 + noise 1800 .04 *.4
snd_ground_bomb                       : body 240>90 .1 + noise 1500>500 .1
snd_erase_clean                       : noise 5000>2200 .07 . .02 2600>5200 .08
snd_jump_erase                        : flute 400>900 .12
snd_jump_erase_reverse                : flute 900>400 .12
snd_delete_level                      : noise 4000>500 .25 + buzz 300>110 .2
snd_add_hongo                         : square 300>420 .05 x4 ^3
snd_remove_hongo                      : square 640>460 .05 x4 ^-3
snd_remove_hongo_enemigos             : square 720>420 .05 x4 ^-3 + noise 1500 .05 *.4
snd_add_paracaidas                    : noise 700>2600 .14 + flute 400>820 .2
snd_add_wings                         : noise 1500>3500 .06 . .03 x2 + flute 600>1000 .16
snd_agregar_wings                     : noise 1300>3200 .06 . .03 x3 + flute 500>1000 .2
snd_remove_wings                      : noise 3200>1300 .06 . .03 x2 + flute 1000>450 .2
snd_add_trayectory                    : mallet C5 .05 E5 .05 G5 .05 B5 .16
snd_timeup                            : square 900 .03 1200 .06
snd_timedown                          : square 1200 .03 900 .06
)");
