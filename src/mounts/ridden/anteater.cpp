#include "mounts/ridden/anteater.h"

#include "engine/sound/sound.h"
#include "hero/handling.h"
#include "mounts/ridden/drovi2.h"

namespace {

template <Name Colour>
constexpr AnteaterLook kLook = {
    .s_drovi = spr<joined<"spr_drovi", Colour>()>,
    .s_drovi_jump = spr<joined<"spr_drovi_jump", Colour>()>,
    .s_drovi_wait = spr<joined<"spr_drovi_wait", Colour>()>,
    .s_drovi_fm = spr<joined<"spr_drovi_fm", Colour>()>,
    .s_drovi_fm_jump = spr<joined<"spr_drovi_fm_jump", Colour>()>,
    .s_drovi_fm_wait = spr<joined<"spr_drovi_fm_wait", Colour>()>,
    .s_drovi_lick = spr<joined<"spr_drovi_lick", Colour>()>,
    .s_drovi_swallow = spr<joined<"spr_drovi_swallow", Colour>()>,
    .runaway = spr<joined<"spr_drovi_runaway", Colour>()>,
};

}  // namespace

const AnteaterLook& look_of(const Anteater& anteater) {
  return anteater.color == Anteater::RED ? kLook<"_red"> : kLook<"">;
}

void mount_anteater(Hero& hero, double x, double y, int direct, const Anteater& anteater) {
  be_put(hero, x, y, direct);
  Instance& seat =
      take_seat(hero, anteater.color == Anteater::RED ? kind<Drovi_red> : kind<Drovi2>);
  static_cast<Anteater&>(static_cast<Drovi2&>(seat)) = anteater;
  snd<"snd_drovi">.restart();
}
