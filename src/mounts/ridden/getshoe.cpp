#include "mounts/ridden/getshoe.h"

#include "core/words/global.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "mounts/ridden/seat.h"

namespace {

constexpr int kFlickers = 600, kEnds = 780, kBlink = 6;  // frames
constexpr double kFriction = 0.1;

}  // namespace

ShoeLook shoe_look(int bota) {
  const bool oldest = global.apariencia == ORVO;
  if (bota == SPIKED_SHOE)
    return {oldest ? spr<"spr_ORVO_tobbelshoe2"> : spr<"spr_tobbelshoe2">,
            spr<"spr_ORVO_tobbelshoe2_big">,
            oldest ? spr<"spr_ORVO_bota2_deads"> : spr<"spr_bota2_deads">};
  return {oldest ? spr<"spr_ORVO_tobbelshoe"> : spr<"spr_tobbelshoe">, spr<"spr_tobbelshoe_big">,
          oldest ? spr<"spr_ORVO_bota_deads"> : spr<"spr_bota_deads">};
}

void Getshoe::create() {
  sprite = shoe_look(bota).worn;
  frame_speed = 0;
  alarm[FLICKERS] = kFlickers;
  alarm[ENDS] = kEnds;
}

void Getshoe::alarm0() {
  alpha = 1 - alpha;
  alarm[FLICKERS] = kBlink;
}

void Getshoe::step() {
  Physicsparent::step();
  sprite = shoe_look(bota).worn;
  if (stands()) hspeed = approach(hspeed, 0, kFriction);
}

void Getshoe::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), nearest(y), {.xscale = double(dir), .alpha = alpha});
}

void Getshoe::contacts(Contacts<Getshoe> on) { on.touch<Pelto>(&Getshoe::mount); }

void Getshoe::mount(Hero& hero) {
  if (!lands_on(hero, *this)) return;
  snd<"snd_step_enemy">.play();
  take_seat(hero, bota == SPIKED_SHOE ? ::kind<Tobbelshoe2> : ::kind<Tobbelshoe>);
  remove(*this);
}
