#include <algorithm>
#include <functional>

#include "core/level/levelmanager.h"
#include "core/program/persistent.h"
#include "core/words/editing.h"
#include "core/words/rooms.h"
#include "editor/panels/condition_panel.h"
#include "editor/panels/etiquetas.h"
#include "editor/panels/load_window.h"
#include "editor/panels/palette.h"
#include "editor/panels/panel_left.h"
#include "editor/panels/save_panel.h"
#include "editor/panels/save_window.h"
#include "editor/panels/scroll_panel.h"
#include "editor/panels/sound_mode.h"
#include "editor/panels/style_panel.h"
#include "editor/panels/theme_panel.h"
#include "editor/panels/time_panel.h"
#include "editor/panels/tools.h"
#include "editor/panels/ventana.h"
#include "editor/panels/ventana_pelto.h"
#include "editor/pelto_editor.h"
#include "engine/outside/files.h"
#include "frontend/menus/biblioteca.h"
#include "frontend/menus/gb_level.h"
#include "frontend/menus/home_menu.h"
#include "frontend/menus/pause.h"
#include "frontend/menus/publish.h"
#include "frontend/menus/settings_panel.h"
#include "frontend/menus/title.h"
#include "frontend/online/browser_tools.h"
#include "frontend/online/cleared.h"
#include "frontend/online/code_search.h"
#include "frontend/online/hearts.h"
#include "frontend/online/hub.h"
#include "frontend/online/level_actions.h"
#include "frontend/online/level_cards.h"
#include "frontend/online/login_screen.h"
#include "frontend/online/name_windows.h"
#include "frontend/online/upload.h"
#include "levelfiles/writer.h"
#include "tests/frontend/online/visit.h"
#include "tests/frontend/reading.h"
#include "ui/letter_board.h"

// What a screen says is what is so. Each is opened where no two values are alike, and read as a
// player reads it: line by line, with the pictures that tell something by their frame, and the
// tune. A screen that enters no room of its own is opened over the one before it.

namespace {

class Told : public Visit {
 protected:
  static constexpr const char* kFile = "Ascua.trv";
  static constexpr std::size_t kPlayed = 1;  // of the server's levels

  Told() {
    log_in();
    global.name_user = ::online.my1;
    global.ver = "V1.2.3";
    server = LevelServer(texts_of_own_levels());
    for (const std::string& level : list_files(global.directorio, kLevelEnding))
      remove_file(level_path(level));
  }

  void at_desk() { enter(rm_editor), run(6); }
  void save_level(Style style = TESK) {
    at_desk();
    global.apariencia = style;
    global.bg_level = "castle";
    global.modo_noche = true;
    global.condiciones = true;
    global.condiciones_count = 3;
    level()->leveltime = 370;
    make_kind<Quelo_res>(208, 320);
    run(2);
    ASSERT_TRUE(write_level_file(kFile, 3, 8));
    global.levelbiblioteca = global.last_level = kFile;
  }
  void at_levels() {
    save_level();
    enter(rm_biblioteca), run(40);
  }
  void play_online() {
    enter(rm_niveles_mundiales), run(60);
    press<Nm_card>(kPlayed), run(30);
    press<Nm_play>(), run(80);
    ASSERT_TRUE(world.in(rm_biblioteca_play));
  }
  void play_saved() { save_level(), enter(rm_biblioteca_play), run(5); }
  static void count_all() {
    global.coins = 42;
    global.score = 12'340;
    global.timer = 251;
    global.pink_coins_total = 5;
    global.pink_coins = 3;
  }
  void begin(Style style, int publishing = 0) {  // the card before a level
    save_level(style);
    global.peltostart = false;
    ::online.verpub = publishing;
    enter(rm_biblioteca_play), run(5);
  }
};

// Who changes a screen on purpose finds what it says now in the failure, to read and to copy.
TEST_F(Told, IsWhatIsSo) {
  constexpr std::string_view kCard = R"(
<gb_level>  <close>
Ascua
<TESK_cards_entorno 2>  de Ana  <stamps 3>
Autoavance
<night_change 1>  Música
<cartels_bg>  <logo_game 1>  <cond_hud 3>  DATE  TIME
<gb_btn>  <gb_btn_icons>  <gb_btn>  <gb_btn_icons 1>  <gb_btn>  <gb_btn_icons 2>  <gb_delete>
Jugar  Editar  Publicar
~ snd_biblioteca)";
  constexpr std::string_view kChanged = R"(
<settings_panel>
<settings_icon>  AJUSTES
Graficos  Personaje
<settings_toggle 1>  Default  <settings_tile>  <settings_player>  <settings_tile>  <settings_player 1>  <settings_tile 1>  <settings_player 2>  <settings_tile>  <settings_player 3>  <settings_tile grey 2>  <settings_player grey 4>
Idioma  Ventana
<settings_toggle grey>  Español  <settings_tile>  <settings_display>  <settings_tile>  <settings_display 1>  <settings_tile 1>  <settings_display 2>  <settings_tile>  <settings_display 3>  <settings_tile grey 2>  <settings_display grey 4>
Efectos (Estrella, POW)  Sonidos
<settings_toggle 1>  Desactivado  <slider 1>  25%
<slider>  <st_slider>
<selecting_fps 1>  <bt_creditos>  Créditos  <selecting_full_screen>  Aceptar)";
  const struct {
    const char* name;
    std::function<void()> open;
    std::string_view says;
  } kScreens[] = {
      {"log in", [this] { enter(rm_intro), run(20); }, R"()"},
      {"with an account", [this] { make<Iname_control2>(0, 0), run(20); }, R"(
<login_window 1>  <close>
INICIAR SESION
<login_field>  Ana
<login_field 1>  <login_ok>)"},
      {"refused", [this] { first<Lp>()->fill("mal"), run(1), press<Bl>(), run(30); }, R"(
<login_window 1>  <close>
INICIAR SESION
<login_field>  Ana
<login_field 1>  <login_ok 2>  5s
Usuario o contraseña incorrectos
Código: 001)"},
      {"letters",
       [this] {
         make<Letter_board>(0, 0).write_for(*first<Lp>()), first<Lp>()->fill("mal"), run(20);
       },
       R"(
***_
1  2  3  4  5  6  7  8  9  0
q  w  e  r  t  y  u  i  o  p
a  s  d  f  g  h  j  k  l  ñ
z  x  c  v  b  n  m  -  _  .
ABC  Espacio  Borrar  Aceptar)"},
      {"as a guest", [this] { enter(rm_intro), run(20), make<Iname_control>(0, 0), run(20); }, R"(
<login_window>  <close>
NOMBRE DE USUARIO
<login_field>  Ana  <login_ok>)"},
      {"without a name", [this] { first<Iname>()->fill(""), run(2); }, R"(
<login_window>  <close>
NOMBRE DE USUARIO
Escribe aquí tu nombre
<login_field>  <login_ok>)"},
      {"levels", [this] { at_levels(); }, R"(
<biblioteca_head moves>  <menu_editor>
<biblioteca_tabs>  1/90
<btn_reload>  <TESK_bg_cards 2>
<carteles_small 1>
Ascua
<back_button_white>
~ snd_biblioteca)"},
      {"level", [this] { make<Gb_level>(0, 0), run(20); }, kCard},
      {"level saved again",
       [this] {
         enter(rm_editor), make<Panel_save_load>(0, 0), run(40), press<Button_save_changes>(),
             run(60), enter(rm_biblioteca), make<Gb_level>(0, 0), run(20);
       },
       kCard},
      {"to publish", [this] { press<Bt_pub>(), run(40); }, R"(
Para poder publicar el nivel, debes comprobar
que puedes superarlo. ¿Quieres intentarlo ahora?
Sí  No
~ snd_biblioteca)"},
      {"not yet to publish", [this] { press<Alert_close>(), run(20); }, kCard},
      {"level for the desk",
       [this] { at_desk(), editing.press_load = true, enter(rm_biblioteca), run(40); }, R"(
<biblioteca_head moves>  <menu_editor grey>
<biblioteca_tabs 1>  1/90
<btn_reload grey>  <TESK_bg_cards 2>
<carteles_small 1>
Ascua
<back_button_white>
~ snd_biblioteca)"},
      {"title", [this] { enter(rm_title), run(30); }, R"(
<title_bar>  <key_cap>  A  <key_cap>  D  andar  <key_cap 2>  saltar  <key_cap 1>  correr
<title_cloud 1>  <title_word 1>
<title_tag 1>
<settings_button>
<title_oprime 1>
<title_bar>  Ana  <title_bar>  Hecho entre todos  <title_bar 1>  V1.2.3
~ snd_titlemusic_night)"},
      {"title with a pad", [this] { input.device_pad(0, true), run(2); }, R"(
<title_bar>  <key_cap 5>  andar  <key_cap 6>  A  saltar  <key_cap 6>  X  correr
<title_cloud 1>  <title_word 1>
<title_tag 1>
<settings_button>
<title_oprime 1>
<title_bar>  Ana  <title_bar>  Hecho entre todos  <title_bar 1>  V1.2.3
~ snd_titlemusic_night)"},
      {"title's cards", [this] { press<Title_oprime>(), run(3); }, R"(
<title_cloud 1>  <title_word 1>
<title_tag 1>
<editor_screen>  <creator_top>  <play_screen>  <creator_top>
<back_button_white>  <settings_button>
<title_bar>  Ana  <title_bar>  Hecho entre todos  <title_bar 1>  V1.2.3
~ snd_titlemusic_night)"},
      {"title's ways", [this] { press<Play_screen>(), run(30); }, R"(
<title_cloud 1>  <title_word 1>
<title_tag 1>
<button_home grey 1>
<button_home 2>
<back_button_white>  <button_home 3>  <settings_button>
<title_bar>  Ana  <title_bar 1>  V1.2.3
~ snd_titlemusic_night)"},
      {"before a level", [this] { begin(TESK), run(80); }, R"(
<peltostart>
Ascua
<TESK_pelto_small_idle>
<peltostart_floor>)"},
      {"before a modern one", [this] { begin(KAVRA), run(85); }, R"(
<peltostart>
Ascua
<KAVRA_peltojump_start 31>
<peltostart_floor>)"},
      {"before a level to publish", [this] { begin(PELK, 1), run(80); }, R"(
<peltostart>
Ascua
<pelto_small_idle>
<peltostart_floor>
¡Superalo desde el principio!)"},
      {"a level", [this] { ::online.verpub = 0, play_saved(), count_all(); }, R"(
<coinhud 1>  42  <cond_hud 3>  000012340  <timehud 1>  251
<pmeter>  <pink_coins5 3>
<alert_condicion>  <cond_icons 3>  Llega a la meta sin recoger ninguna moneda
~ bgm_TESK_castle_night)"},
      {"with lives", [this] { global.lives = 12, global.liveleves = 2; }, R"(
<player_lives>  012  <cond_hud 3>  <cont_lives 2>  000012340  <timehud 1>  251
<coinhud 1>  42  <pink_coins5 3>
<pmeter>
<alert_condicion>  <cond_icons 3>  Llega a la meta sin recoger ninguna moneda
La condición especial ya no puede cumplirse
~ bgm_TESK_castle_night)"},
      {"modern", [this] { global.apariencia = KAVRA; }, R"(
<player_lives>  012  <cond_hud 3>  <cont_lives 2>  000012340  <timehud 3>  251
<coinhud 3>  42  <pink_coins5 3>
<alert_condicion>  <cond_icons 3>  Llega a la meta sin recoger ninguna moneda
La condición especial ya no puede cumplirse
~ bgm_TESK_castle_night)"},
      {"pause", [this] { play_saved(), make<Menu_pausa>(0, 0), run(20); }, R"(
<pausa_names>  <menu_pausa>
<pausa_icons>  Biblioteca  <pausa_text>
Ascua
<pausa_icons 2>
Continuar
Volver a empezar
Salir
<settings_button>)"},
      {"pause online", [this] { play_online(), make<Menu_pausa>(0, 0), run(20); }, R"(
<pausa_names>  <menu_pausa>
<pausa_icons 1>  Niveles Mundiales  <pausa_text>
Cueva sin fondo
<pausa_icons 2>  <nm_like>  <nm_dislike>
¡Genial!  <nm_heart>  ¡Así No!  <nm_heart>
Continuar
Volver a empezar
Salir
<settings_button>)"},
      {"cleared", [this] { play_online(), global.ms = 21'234, make<Superado_bg>(0, 0), run(170); },
       R"(
<superado_panel>
Cueva sin fondo
<superado_icons>  ---  <superado_icons>  Puzles
<superado_icons 1>  00:21:234
<superado_record moves>
<nm_like>  <nm_heart>  <nm_dislike>  <nm_heart>
¡Genial!  ¡Así No!
Volver a empezar  Salir
~ snd_course_clear)"},
      {"liked", [this] { press<Nm_like_heart>(), run(30); }, R"(
<superado_panel>
Cueva sin fondo
<superado_icons>  ---  <superado_icons>  Puzles
<superado_icons 1>  00:21:234
<superado_record moves>
<nm_like 2>  <nm_heart 3>  <nm_dislike 1>  <nm_heart 2>
¡Genial!  ¡Así No!
Volver a empezar  Salir
~ snd_course_clear)"},
      {"game over", [this] { enter(rm_gameover), run(120); }, R"(
<game_over 18>
~ snd_gameover)"},
      {"desk", [this] { save_level(); }, R"(
<panel_left>  <banner>  <cardblock_blocks>  <panel_right>  <expand>
<cartels_bg>  <logo_game 1>  <expand_panels_top>  <menu_editor>
<card_background>  <TESK_card_bg 2>  <card_bout 8>
<robot>
<card_background>  <card_autoavance>  <custom_scroll>
<panel_time>  <expand_panels_left>  <expand_panels>
370  <clean>
<card_condiciones>  <cond_iconspanel 3>
<dog>
<button_sdog>  <button_trail>
<rocket_draw>  <rocket>
<creator_part>  <creator_play>
~ bgm_TESK_editor)"},
      {"desk with sounds",
       [this] { press<Card_block_sounds>(), press<Button_sdog>(), press<Button_trail>(), run(20); },
       R"(
<sounds_veil>  <panel_left>  <banner>  <cardblock_sounds moves>  <panel_right>  <expand grey>
<cartels_bg>  <logo_game 1>  <minitabs>  <expand_panels_top>  <menu_editor>
<card_background>  <TESK_card_bg 2>  <card_bout 8>
<robot>
<card_background>  <card_autoavance>  <custom_scroll>
<panel_time>  <expand_panels_left>  <expand_panels>
370  <clean>
<card_condiciones>  <cond_iconspanel 3>
<dog>
<button_sdog 1>  <button_trail 1>
<rocket_draw>  <rocket>
<creator_part>  <creator_play>
~ bgm_TESK_editor)"},
      {"desk erased", [this] { save_level(), press<Erase>(), run(20); }, R"(
<bg_goma_de_borrar moves>  <panel_left>  <banner>  <cardblock_blocks>  <panel_right>  <expand>
<cartels_bg>  <logo_game 1>  <minitabs 3>  <expand_panels_top>  <menu_editor>
<card_background>  <TESK_card_bg 2>  <card_bout 8>
<robot>
<card_background>  <card_autoavance>  <custom_scroll>
<panel_time>  <expand_panels_left>  <expand_panels>
370  <clean_selected moves>
<card_condiciones>  <cond_iconspanel 3>
<dog>
<button_sdog>  <button_trail 1>
<rocket_draw>  <rocket>
<creator_part>  <creator_play>
~ bgm_TESK_editor)"},
      {"menu", [this] { at_desk(), make<Edit_menu>(0, 0), run(5); }, R"(
<edit_menu>
<close>
<button_home_pressed>
<button_home grey 1>
<button_home 2>
<button_home 3>
<paloma>
<settings_button>  <settings_button 2>  <settings_button 1>)"},
      {"settings", [this] { at_desk(), make<Settings_panel>(0, 0), run(5); }, R"(
<settings_panel>
<settings_icon>  AJUSTES
Graficos  Personaje
<settings_toggle>  Detallados  <settings_tile 1>  <settings_player>  <settings_tile>  <settings_player 1>  <settings_tile>  <settings_player 2>  <settings_tile>  <settings_player 3>  <settings_tile grey 2>  <settings_player grey 4>
Idioma  Ventana
<settings_toggle grey>  Español  <settings_tile 1>  <settings_display>  <settings_tile>  <settings_display 1>  <settings_tile>  <settings_display 2>  <settings_tile>  <settings_display 3>  <settings_tile grey 2>  <settings_display grey 4>
Efectos (Estrella, POW)  Sonidos
<settings_toggle>  Activado  <slider 1>  25%
<slider>  <st_slider>
<selecting_fps>  <bt_creditos>  Créditos  <selecting_full_screen>  Aceptar)"},
      {"settings changed",
       [this] {
         press<Window_select>(2), press<Selecting_player>(2), press<Btn_settings_hd>(),
             press<Selecting_fps>(), press<Button_settings_estrella>(), run(2);
       },
       kChanged},
      {"settings opened again",
       [this] { press<Button_settings_close>(), make<Settings_panel>(0, 0), run(5); }, kChanged},
      {"name",
       [this] {
         at_desk(), make<Window_alert>(0, 0), run(40), press<Etiquetas>(4), press<Etiquetas>(7),
             run(20);
       },
       R"(
<window_alert>
<close>
Nombre
<input>
Una o dos etiquetas
<etiquetas 2>  Tradicional  <etiquetas 2>  Puzles  <etiquetas 2>  Contrarreloj
<etiquetas 2>  Autoavance  <etiquetas 1>  Automatismos  <etiquetas 2>  Corto pero intenso
<etiquetas 2>  Competitivo  <etiquetas 1>  Tematico  <etiquetas 2>  Música
<etiquetas 2>  Artístico  <etiquetas 2>  Habilidad  <etiquetas 2>  Disparos
<etiquetas 2>  Contra jefes  <etiquetas 2>  En solitario  <etiquetas 2>  Kest
Aceptar)"},
      {"files", [this] { save_level(), make<Panel_save_load>(0, 0), run(40); }, R"(
<panel_save_load 4>
<panel_cross>
<button_save>
<button_save_changes>
<button_load>
~ bgm_TESK_editor)"},
      {"time", [this] { save_level(), make<Time>(0, 0), run(40); }, R"(
<time 4>
<panel_cross>
<button_time>
<cronometro moves>
370
<button_time 1>
Aceptar
~ bgm_TESK_editor)"},
      {"scrolling",
       [this] { save_level(), global.autoavance = 2, make<Autoavance>(0, 0), run(40); }, R"(
<autoavance 4>
<panel_cross>
<bt_autoavance>  <speed_none>  Ninguno
<bt_autoavance>  <speed_slow>  Lento
<bt_autoavance 1>  <speed_normal moves>  Normal
<bt_autoavance>  <speed_fast>  Rapido
Aceptar
~ bgm_TESK_editor)"},
      {"condition", [this] { save_level(), make<Condiciones>(0, 0), run(40); }, R"(
<condiciones 3>
<panel_cross>
<tabs_condiciones 1>  <tabs_icons>  <tabs_condiciones grey>  <tabs_icons grey 1>  <tabs_condiciones grey>  <tabs_icons grey 2>  <tabs_condiciones>  <tabs_icons 3>
<condiciones_button grey>
<cond_icons 3>  Llega a la meta sin recoger ninguna moneda
<condiciones_button 1>  Aceptar
~ bgm_TESK_editor)"},
      {"broken condition",
       [this] {
         play_saved(), global.condiciones_clear = false, make<Alert_condicion>(0, 0), run(5);
       },
       R"(
<peltostart>
Ascua
<TESK_quib_small_idle>
<alert_condicion>  <cond_icons 3>  Llega a la meta sin recoger ninguna moneda
La condición especial ya no puede cumplirse
<peltostart_floor>)"},
      {"style", [this] { save_level(), make<Apariencia>(0, 0), run(40); }, R"(
<apariencia 4>
<panel_cross>
<cartels_bg>  <logo_game>  <cartels_bg 1>  <logo_game 1>
<cartels_bg>  <logo_game 2>  <cartels_bg>  <logo_game 3>
~ bgm_TESK_editor)"},
      {"theme", [this] { save_level(), make<Bg_selection>(0, 0), run(40); }, R"(
<bg_selection 4>
<panel_cross>
<bg1>  <TESK_bg_cards>  <bg1>  <TESK_bg_cards 1>  <bg1>  <TESK_bg_cards 3>
<bg1>  <TESK_bg_cards 9>  <bg1>  <TESK_bg_cards 8>  <bg1>  <TESK_bg_cards 6>
<bg1>  <TESK_bg_cards 7>  <bg1>  <TESK_bg_cards 4>  <bg1>  <TESK_bg_cards 5>
<bg1 1>  <TESK_bg_cards 2>  <bg1>  <TESK_bg_cards 10>  <bg1>  <TESK_bg_cards 11>
<bg1 grey>  <TESK_bg_cards grey 12>  <night_change 1>
~ bgm_TESK_editor)"},
      {"thing",
       [this] {
         at_desk(),
             make<Ventana>(0, 0).show(
                 static_cast<Parent_resource&>(*make_kind<Quelo_res>(208, 320))),
             run(40);
       },
       R"(
<window_button 1>  <TESK_item_icons 87>  <window_button>  <TESK_item_icons 88>  <window_button>  <TESK_item_icons 89>  <window_button>  <TESK_item_icons 181>  <window_button>  <TESK_item_icons 182>
<window_tip>
<windows_5>
~ bgm_TESK_editor)"},
      {"hero",
       [this] {
         save_level(), global.powerup = editing.powerup_editor = FIRE,
                       make<Ventana_pelto>(0, 0).show(*first<Pelto_editor>()), run(40);
       },
       R"(
<window_button>  <TESK_item_icons 89>  <window_button 1>  <TESK_item_icons 54>  <window_button>  <TESK_item_icons 117>  <window_button>  <TESK_item_icons 106>
<window_button>  <TESK_item_icons 163>  <window_button>  <TESK_item_icons 28>
<window_tip>
<windows_4x2>
~ bgm_TESK_editor)"},
      {"awaited page",
       [this] { silent = true, enter(rm_niveles_mundiales), run(60), silent = false; }, R"(
Explorar Niveles  <nm_plate>  1  <menu_editor grey>
<nm_tab>  Prometedores  <nm_tab>  Populares  <nm_tab 1>  Novedades  <nm_tab>  Busqueda  <nm_tab_small>
<nm_ministar>
Cargando...
<load_image moves>
<back_button_white>
~ snd_super_experto)"},
      {"hub", [this] { ::online.map_consult.clear(), enter(rm_mundo_niveles), run(40); }, R"(
<menu_editor grey>
<nm_planet_3>
<nm_button_big>  <nm_button_big 1>
<nm_planet_2>
Explorar Niveles  ?
<nm_planet_1>
<nm_title>
<nm_button_big 2>  <nm_button_big 3>
Juego Local  Desafio Super PELTO
<back_button_white>
~ snd_super_experto)"},
      {"online levels", [this] { enter(rm_niveles_mundiales), run(60); }, R"(
Explorar Niveles  <nm_plate>  1  <menu_editor grey>
<nm_tab>  Prometedores  <nm_tab>  Populares  <nm_tab 1>  Novedades  <nm_tab>  Busqueda  <nm_tab_small>
<nm_ministar>
<carteles_small>  Colina de la luna  <nm_card>  <nm_icons 8>
<nm_card_image>  <nm_icons>  0  <nm_icons 1>  0
<nm_icons 3>  Tradicional  Ana
<carteles_small 1>  Cueva sin fondo  <nm_card>  <nm_icons 7>
<nm_card_image>  <nm_icons>  13  <nm_icons 1>  39
<nm_icons 3>  Puzles  Beto
<carteles_small 2>  Torre al revés  <nm_card>
<back_button_white>  <nm_card_image>  <nm_icons>  26  <nm_icons 1>  74
<nm_icons 3>  Contrarreloj  Carmen la Grande
~ snd_super_experto)"},
      {"online level", [this] { press<Nm_card>(kPlayed), run(30); }, R"(
<nm_detail>  <carteles_small 1>  Cueva sin fondo  <nm_icons 7>  <close>
<nm_card_image>  <nm_icons>  13  <nm_icons 1>  39
<nm_icons 3>  Puzles  Beto
DATE
Record  Victorias  ID del nivel
00:21:234  <nm_icons 2>  34  DA4B-9237-BACC-CDF1
Ana  <nm_icons 5>  4  <nm_icons 11>
<nm_report grey>  Reportar  <nm_deed>  Descargar  <nm_deed>  Jugar
~ snd_super_experto)"},
      {"its other side", [this] { run(240); }, R"(
<nm_detail>  <carteles_small 1>  Cueva sin fondo  <nm_icons 7>  <close>
<nm_card_image>  <nm_icons 10>  1  <nm_icons 1>  39
<nm_icons 3>  Puzles  Beto
DATE
Record  Victorias  ID del nivel
00:21:234  DA4B-9237-BACC-CDF1
11.76%
Ana  <nm_icons 11>
<nm_report grey>  Reportar  <nm_deed>  Descargar  <nm_deed>  Jugar
~ snd_super_experto)"},
      {"kept", [this] { press<Nm_download>(), run(200); }, R"(
<nm_detail>  <carteles_small 1>  Cueva sin fondo  <nm_icons 7>  <close>
<nm_card_image>  <nm_icons>  13  <nm_icons 1>  39
<nm_icons 3>  Puzles  Beto
DATE
Record  Victorias  ID del nivel
00:21:234  <nm_icons 2>  34  DA4B-9237-BACC-CDF1
Ana  <nm_icons 5>  4  <nm_icons 11>
<nm_report grey>  Reportar  <nm_deed 2>  Descargar  <nm_deed>  Jugar
~ snd_super_experto)"},
      {"a keeper's level",
       [this] {
         log_in(2), enter(rm_niveles_mundiales), run(60), press<Nm_card>(0), run(30), log_in();
       },
       R"(
<nm_detail>  <carteles_small>  Colina de la luna  <nm_icons 8>  <close>
<nm_card_image>  <nm_icons>  0  <nm_icons 1>  0
<nm_icons 3>  Tradicional  Ana
DATE
Record  Victorias  ID del nivel
<nm_icons 2>  0  356A-192B-7913-B04C
Sin Record
<nm_icons 5>  0  <nm_icons 11>
<nm_report grey>  Reportar  <nm_delete>  <nm_star 1>  <nm_deed>  Descargar  <nm_deed>  Jugar
~ snd_super_experto)"},
      {"search", [this] { enter(rm_niveles_mundiales), run(60), press<Nm_tabs>(3), run(20); }, R"(
<nm_form>  <nm_plate>  <menu_editor grey>
Explorar Niveles  1
<nm_tab>  Prometedores  <nm_tab>  Populares  <nm_tab>  Novedades  <nm_tab 1>  Busqueda  <nm_tab_small>
<nm_ministar>
NOMBRE DEL NIVEL  NOMBRE DEL CREADOR
<nm_input>  <nm_input>
<nm_search_id>
ESTILO DEL JUEGO  TEMA DEL CURSO
Cualquiera  Cualquiera
<nm_arrow grey>  <nm_arrow>  <nm_arrow grey>  <nm_arrow>
DIFICULTAD  TIEMPO
Cualquiera  Cualquiera
<nm_arrow grey>  <nm_arrow>  <nm_arrow grey>  <nm_arrow>
HISTORIAL  REACCION
Cualquiera  Cualquiera
<nm_arrow grey>  <nm_arrow>  <nm_arrow grey>  <nm_arrow>
ORDEN
<back_button_white>  Novedades
<nm_arrow grey>  <nm_arrow>  BUSCAR
~ snd_super_experto)"},
      {"by code", [this] { press<Nm_search_id_btn>(), run(20); }, R"(
<close>
IDENTIFICADOR
<nm_input>  <nm_find>
La barra espaciadora pega un código copiado
~ snd_super_experto)"},
      {"no page",
       [this] {
         gone = true, enter(rm_mundo_niveles), ::online.map_consult.clear(),
         enter(rm_niveles_mundiales), run(300);
       },
       R"(
Explorar Niveles  <nm_plate>  1  <menu_editor grey>
<nm_tab>  Prometedores  <nm_tab>  Populares  <nm_tab 1>  Novedades  <nm_tab>  Busqueda  <nm_tab_small>
<nm_ministar>
Ocurrio un error Código: 002
Reintentar
<back_button_white>
~ snd_super_experto)"},
      {"refused page",
       [this] {
         gone = false, server.mood = LevelServer::REFUSING, press<Nm_button_retry>(), run(30);
       },
       R"(
Explorar Niveles  <nm_plate>  1  <menu_editor grey>
<nm_tab>  Prometedores  <nm_tab>  Populares  <nm_tab 1>  Novedades  <nm_tab>  Busqueda  <nm_tab_small>
<nm_ministar>
El servidor está en obras y no sabe cuándo termina, vuelve a
intentarlo luego Código: 503
3s
<back_button_white>
~ snd_super_experto)"},
      {"publishing",
       [this] {
         server.mood = LevelServer::SOUND, save_level(), ::online.tag1_pub = "Puzles",
         ::online.tag2_pub = "Kest", enter(rm_biblioteca), make<Upload>(0, 0), run(60);
       },
       R"(
Publicando..
<load_image moves>
~ snd_biblioteca)"},
      {"published", [this] { run(140); }, R"(
¡Nivel publicado!
ID: 787D-41D9-C35C-57EF
Copiar y Salir
~ snd_biblioteca)"},
      {"not published", [this] { gone = true, enter(rm_biblioteca), make<Upload>(0, 0), run(200); },
       R"(
Hubo un Problema al publicar el nivel
Código: 002
Reintentar  Salir
~ snd_biblioteca)"},
      {"refused level",
       [this] {
         gone = false, server.mood = LevelServer::REFUSING, press<Continue_btn>(1), run(40);
       },
       R"(
El servidor está en obras y no sabe cuándo
termina, vuelve a intentarlo luego Código:
503
Reintentar  Salir
~ snd_biblioteca)"},
  };
  for (const auto& [name, open, says] : kScreens) {
    open();
    EXPECT_EQ(read_screen(*this), says) << name;
  }
}

}  // namespace
