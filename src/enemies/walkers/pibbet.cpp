#include "enemies/walkers/pibbet.h"

#include <utility>

#include "core/level/levelmanager.h"
#include "core/parents/flight.h"
#include "core/parents/holdparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/stomped.h"
#include "core/remains/wings_dead.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr int kSetOff = 2, kBetweenRows = 120, kWaitForGround = 10;  // frames
constexpr double kLowHop = -2.5, kHighHop = -4, kSwimming = 0.5;     // the last: part of a hop
constexpr double kPopUp = -3, kSwimmingPopUp = -1.8;
// Frames of its own and its wings' picture in a frame of the game; on the high hop the wings whirr.
double pace() { return by_style(0.15, 0.5); }
double high_pace() { return by_style(0.25, 1.0); }
enum Row { WALKS = 0, FIRST_HOP = 1, HIGH_HOP = 4, ROW_ENDS = 5 };

}  // namespace

const Pibbet::Looks& Pibbet::looks() const {
  static const Looks kLooks = {
      {spr<"spr_ORVO_dulm">, spr<"spr_TESK_dulm">, spr<"spr_pibbet">, spr<"spr_KAVRA_dulm">},
      {spr<"spr_ORVO_dulm_float">, spr<"spr_TESK_dulm_float">, spr<"spr_dulm_float">,
       spr<"spr_KAVRA_dulm">},
      {spr<"spr_ORVO_dulm_stomped">,
       spr<"spr_TESK_dulm_stomped">,
       {},
       spr<"spr_KAVRA_dulm_stomped">},
      spr<"spr_pibbet_deads">,
      ::kind<Pibbet_hold>};
  return kLooks;
}

const Pibbet::Looks& Pibbet2::looks() const {
  static const Looks kLooks = {
      {spr<"spr_ORVO_dulm2">, spr<"spr_TESK_dulm2">, spr<"spr_pibbet2">, spr<"spr_KAVRA_snib">},
      {spr<"spr_ORVO_dulm2_float">, spr<"spr_TESK_dulm2_float">, spr<"spr_dulm2_float">,
       spr<"spr_KAVRA_snib">},
      {spr<"spr_ORVO_dulm2_stomped">,
       spr<"spr_TESK_dulm2_stomped">,
       {},
       spr<"spr_KAVRA_snib_stomped">},
      spr<"spr_pibbet2_deads">,
      ::kind<Pibbet_hold2>};
  return kLooks;
}

void Pibbet::create() {
  edible = 1;
  sprite = looks().walking[global.apariencia];
  frame_speed = pace();
  alarm[SETS_OFF] = kSetOff;
  alarm[0] = kBetweenRows;
}

void Pibbet::step() {
  Enemyparent::step();
  if (gone()) return;
  if (paracaidas) {
    frame_speed = 0.1;
    anim += pace();
    sprite = looks().hanging[global.apariencia];
    hang(x, y);
    if (!paracaidas) {
      anim = 0;
      frame_speed = pace();
    }
  }
  if (wings && !paracaidas && stands()) hop();
}

void Pibbet::hop() {
  if (is<Pibbet2>() && cambio_serie) {
    hspeed = -hspeed;
    cambio_serie = false;
  }
  if (jumping == WALKS) return;
  if (jumping == ROW_ENDS) {
    jumping = WALKS;
    cambio_serie = true;
    alarm[0] = kBetweenRows;
    return;
  }
  vspeed = (jumping == HIGH_HOP ? kHighHop : kLowHop) * (swimming ? kSwimming : 1);
  ++jumping;
}

void Pibbet::alarm0() {
  if (!wings) return;
  if (!stands()) {
    alarm[0] = kWaitForGround;
    return;
  }
  jumping = FIRST_HOP;
}

void Pibbet2::step() {
  Pibbet::step();
  if (!gone() && !wings) turn_at_ledge();
}

void Pibbet::end_step() {
  if (!wings || paracaidas || !exists<Pelto>()) return;
  if (jumping == WALKS)
    anim = 0;
  else
    anim += jumping >= HIGH_HOP ? high_pace() : pace();
}

void Pibbet::draw(Canvas& canvas) {
  double place = nearest(x);
  canvas.sprite(sprite, frame, place, y,
                {.xscale = double(direct), .yscale = yscale, .angle = angle});
  if (wings && global.apariencia == KAVRA)
    draw_enemy_wings(canvas, spr<"spr_KAVRA_wings_enemigos">, anim, x - 9 * direct, y - 25, direct);
  else if (wings)
    canvas.sprite(
        by_style(spr<"spr_ORVO_wings_16x16">, spr<"spr_TESK_wings2">, spr<"spr_wings2">, {}), anim,
        place, y, {.xscale = double(direct), .angle = angle});
  if (paracaidas) draw_parachute(canvas, x, y, angle);
}

// --- What ends it ----------------------------------------------------------------------------

Corpse Pibbet::corpse() const { return sheet_corpse(looks().corpse, direct); }

void Pibbet::removed() {
  if (wings) drop_wings();
  if (playing_level()) drop_key();
}

void Pibbet::drop_wings() {
  if (global.apariencia != KAVRA) return ::drop_wings(x, y);
  make<Wings_dead>(x + 9 * direct, y + 8).direct = direct;
}

void Pibbet::special_hit(Instance&) { sprite = looks().walking[global.apariencia]; }

void Pibbet::stomped(Instance&) {
  if (wings) {
    drop_wings();
    wings = false;
    hspeed = 0;
    alarm[SETS_OFF] = kSetOff;
    return;
  }
  if (global.apariencia == PELK) {
    be_stunned(y);
    return;
  }
  auto& rest = make<Stomped>(x, y);
  rest.sprite = looks().flat[global.apariencia];
  if (global.apariencia == KAVRA) rest.direct = direct;
  drop_key();
  remove(*this);
}

void Pibbet::flipped(Instance& hitter) {
  if (global.apariencia != PELK) return die(hitter);
  bool free = !ceiling_above(*this);
  Holdparent& body = be_stunned(y - 2);
  if (free) body.vspeed = swimming ? kSwimmingPopUp : kPopUp;
}

Holdparent& Pibbet::be_stunned(double y) {
  auto& body = static_cast<Holdparent&>(*world.make(looks().stunned, x, y));
  body.direct = direct;
  body.key = std::exchange(key, false);
  remove(*this);
  return body;
}
