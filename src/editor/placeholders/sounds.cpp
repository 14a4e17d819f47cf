#include "core/level/levelmanager.h"
#include "editor/icons.h"
#include "editor/placeable.h"
#include "ui/pinned.h"

// The sounds and tunes that can be hidden in a level.

constexpr double kOverVeil = double(kDeskDepth) + 0.5;  // of sound mode, but below the desk

// They lie in a layer of their own, which is seen and touched only in sound mode.
class Parent_sounds : public Kind<Parent_sounds, Parent_resource> {
 public:
  void end_step() override {
    Parent_resource::end_step();
    visible = level()->editor_sonidos;
    depth = kOverVeil;
  }
};

namespace {

void dress(Instance& placed) {
  placed.sprite = spr<"spr_sounds_res">;
  placed.frame = icon_of(placed.kind());
}

template <class Trigger>
PlaceableRow sound(const Variants* pair = nullptr) {
  return {.dress = dress,
          .play = [](const Parent_resource& at) { return make_kind<Trigger>(at.x, at.y); },
          .variants = pair,
          .clears = false};
}

// Two that share a card of the bar, which offers the one chosen last.
template <class First, class FirstTrigger, class Second, class SecondTrigger>
struct Pair {
  explicit Pair(int EditSession::*memory)
      : both{{kind<First>, kind<Second>}, memory, 0, Variants::NO_CARD} {}
  const Variants both;
  const Placeable<First, Parent_sounds> first{sound<FirstTrigger>(&both)};
  const Placeable<Second, Parent_sounds> second{sound<SecondTrigger>(&both)};
};

const Pair<Ubsi_snd_res, Ubsi_or, Ahh_snd_res, Ahh_or> ubsi{&EditSession::ubsi};
const Pair<Risas_snd_res, Risas_or, Bebe_snd_res, Bebe_or> risas{&EditSession::risas};
const Pair<Serpentina_snd_res, Serpentina_or, Aplausos_snd_res, Aplausos_or> serpentina{
    &EditSession::serpentina};
const Pair<Auh_snd_res, Auh_or, Uhh_snd_res, Uhh_or> uhh{&EditSession::uhh};
const Pair<Bocina_snd_res, Bocina_or, Cerdito_snd_res, Cerdito_or> bocina{&EditSession::bocina};
const Pair<Bombilla_snd_res, Bombilla_or, Error_snd_res, Error_or> bombilla{&EditSession::bombilla};
const Pair<Nota_musical_snd_res, Nota_musical_or, Remolino_snd_res, Remolino_or> nota{
    &EditSession::nota};
const Pair<Fuegos_snd_res, Fuegos_or, Destello_snd_res, Destello_or> fuegos{&EditSession::fuegos};
const Pair<Golpe_gato_snd_res, Golpe_gato_or, Chisporreteo_snd_res, Chisporreo_or> gato{
    &EditSession::gato};

const Placeable<Q48_snd_res, Parent_sounds> q48{sound<Q48_or>()};
const Placeable<Boss_snd_res, Parent_sounds> boss{sound<Boss_or>()};
const Placeable<Bonus_snd_res, Parent_sounds> bonus{sound<Bonus_or>()};

}  // namespace
