#pragma once
#include "core/words/theme.h"
#include "engine/sound/sound.h"

// Music follows the style, and a level's also the time of day. Themes may share a tune.
Sound level_music(Theme theme);
Sound editor_music();
Sound music_kest();  // of the costumed hero, by the level's theme

// Most effects exist once for each game style: ask for one here instead of naming it. Styles may
// share a sound; what stops it in one place then stops it in the other.
Sound sound_dead();
Sound sound_skid();
Sound sound_jump();
Sound sound_spinjump();  // none in Orvo and Tesk
Sound sound_bump();
Sound sound_stomp();
Sound sound_swim();
Sound sound_powerup();
Sound sound_powerdown();
Sound sound_pipes();
Sound sound_fireball();
Sound sound_door_open();
Sound sound_door_close();
Sound sound_getcheckpoint();
Sound sound_spring();
Sound sound_kick();
Sound sound_tread();  // on what lies there, from a boat or a teacup
Sound sound_granth();
Sound sound_coin();
Sound sound_break();
Sound sound_switchsong();
Sound sound_starsong();
Sound sound_hurryup();
Sound sound_switchalert();
Sound sound_sprout();
Sound sound_explode();
Sound sound_clown_fire_charge();
Sound sound_clown_damage();
Sound sound_oneway();
Sound sound_vorgojr_shell();
Sound KAVRA_sound_dead(int death);  // a Death
Sound sound_letsgo();               // the hero's voice as a run begins
