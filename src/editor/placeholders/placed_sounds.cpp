#include "editor/placeholders/placed_sounds.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "engine/world/chance.h"

namespace {

constexpr double kInFront = -13;

enum Way { PLAIN, SHAKES, OVERLAPS, IN_FRONT };

struct Joke {
  KindId trigger;
  Sprite (*picture)();  // plays once
  double velocidad;     // its frames a frame
  std::array<Sound, 4> sonidos;
  double higher = 0;  // px over the trigger
  Way way = PLAIN;
};

// Brings the type into the program.
template <class Name>
KindId row() {
  return sizeof(Row<Name, Parent_sound_o>) > 0 ? kind<Name> : kNoKind;
}

const Joke kJokes[] = {
    {row<Ubsi_or>(), in_style<"es_error">, 0.45, {snd<"snd_es_ubsi">}, 0, SHAKES},
    {row<Ahh_or>(), in_style<"es_error">, 0.45, {snd<"snd_es_ahh">}, 0, SHAKES},
    {row<Risas_or>(),
     in_style<"es_risas">,
     0.45,
     {snd<"snd_es_risas">, snd<"snd_es_risas2">, snd<"snd_es_risas3">, snd<"snd_es_risas4">}},
    {row<Bebe_or>(), in_style<"es_bebe">, 0.4, {snd<"snd_es_bebe">}},
    {row<Serpentina_or>(), in_style<"es_serpentina">, 0.3, {snd<"snd_es_serpentina">}},
    {row<Aplausos_or>(), in_style<"es_aplausos">, 0.3, {snd<"snd_es_aplausos">}, 8},
    {row<Uhh_or>(), in_style<"es_uhh">, 0.45, {snd<"snd_es_uhh">}},
    {row<Auh_or>(), in_style<"es_auh">, 0.45, {snd<"snd_es_auh">}},
    {row<Bocina_or>(), in_style<"es_bocina">, 0.4, {snd<"snd_es_bocina">}},
    {row<Cerdito_or>(), in_style<"es_cerdito">, 0.3, {snd<"snd_es_cerdito">}},
    {row<Bombilla_or>(), in_style<"es_bombilla">, 0.45, {snd<"snd_es_bombilla">}, 16},
    {row<Error_or>(), in_style<"es_error">, 0.45, {snd<"snd_es_error">}, 16},
    {row<Nota_musical_or>(), in_style<"es_nota_musical">, 0.35, {snd<"snd_es_nota_musical">}},
    {row<Remolino_or>(), in_style<"es_remolino">, 0.3, {snd<"snd_es_remolino">}},
    {row<Fuegos_or>(),
     in_style<"es_fuegos">,
     0.25,
     {snd<"snd_es_fuegos_artificiales">},
     0,
     OVERLAPS},
    {row<Destello_or>(), in_style<"es_destello">, 0.25, {snd<"snd_es_destello">}},
    {row<Golpe_gato_or>(), in_style<"es_golpe_gato">, 0.5, {snd<"snd_es_golpe_gato">}, 0, IN_FRONT},
    {row<Chisporreo_or>(), in_style<"es_chisporreo">, 0.25, {snd<"snd_es_chisporreo">}},
};

}  // namespace

void Parent_sound_o::create() { mask = spr<"spr_grid_selected_16x16">; }

void Parent_sound_o::end_step() {
  if (can_active && !touching<Pelto>(box()) && !touching<Player_goal_parent>(box()))
    can_active = false;
}

void Parent_sound_o::contacts(Contacts<Parent_sound_o> on) {
  on.touch<Pelto>(&Parent_sound_o::touched);
  on.touch<Player_goal_orvo1>(&Parent_sound_o::touched);
  on.touch<Player_goal_tesk>(&Parent_sound_o::touched);
  on.touch<Player_goal_pelk>(&Parent_sound_o::touched);
}

void Parent_sound_o::touched(Instance&) {
  if (!can_active && !my_object) fire_effect();
}

void Parent_sound_o::fire_effect() {
  const Joke& joke = *std::ranges::find(kJokes, kind(), &Joke::trigger);
  auto& effect = make<Efecto_sonido>(x, y - joke.higher);
  effect.sprite = joke.picture();
  effect.frame_speed = joke.velocidad;
  effect.sonidos = joke.sonidos;
  effect.stop = joke.way == OVERLAPS;
  effect.visible = joke.way != SHAKES;
  if (joke.way == IN_FRONT) effect.depth = kInFront;
  if (joke.way == SHAKES) init_shake(1);
  my_object = effect;
  can_active = true;
}

void Efecto_sonido::alarm0() {
  const auto cont_sounds = std::ranges::count_if(sonidos, [](Sound one) { return bool(one); });
  const Sound chosen =
      sonidos[static_cast<std::size_t>(chance.whole(0, static_cast<int>(cont_sounds) - 1))];
  if (!stop) chosen.stop();
  play_in_level(chosen);
}
