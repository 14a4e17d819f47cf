#include "enemies/regular/cralk.h"

#include "core/words/styles.h"
#include "enemies/regular/china.h"
#include "engine/world/reals.h"

namespace {

constexpr int kSetOff = 2, kWalks = 180, kWaits = 10, kSpiked = 180;  // frames
constexpr double kWalk = 0.5, kSwimmingWalk = 0.3;
constexpr double kAnimation = 0.125, kKavraAnimation = 0.5;

// Their pictures: how fast they move, and the frame in which each is done.
constexpr double kSpikes = 0.15, kOut = 2.85, kIn = 0.15, kFirstIn = 2;
constexpr double kKavraSpikes = 0.5, kShaking = 0.25;
constexpr double kPutOut = 29.5, kShaken = 18.75, kDrawnIn = 11.5;
constexpr int kShakes = 2;  // and once more
enum Spikes { NONE, COMING, GOING };

}  // namespace

const Cralk::Looks& Cralk::looks() const {
  static const Looks kLooks = {.walking = styled<"cralk">,
                               .pieces = styled<"cralk_bits">,
                               .spikes = {spr<"spr_ORVO_cralk_spikes">,
                                          spr<"spr_TESK_cralk_spikes">, spr<"spr_cralk_spikes">},
                               .putting_out = spr<"spr_KAVRA_cralk_putting_out">,
                               .out = spr<"spr_KAVRA_cralk_spikes">,
                               .drawing_in = spr<"spr_KAVRA_cralk_drawing_in">,
                               .scale = 1,
                               .heap = ::kind<Crumblebony>};
  return kLooks;
}
const Cralk::Looks& Cralk_b::looks() const {
  static const Looks kLooks = {
      .walking = styled<"cralk_b">,
      .pieces = {spr<"spr_ORVO_cralk_bits">, spr<"spr_TESK_cralk_bits">, spr<"spr_cralk_bits">,
                 spr<"spr_KAVRA_cralk_b_bits">},
      .spikes = {spr<"spr_ORVO_cralk_b_spikes">, spr<"spr_TESK_cralk_b_spikes">,
                 spr<"spr_cralk_b_spikes">},
      .putting_out = spr<"spr_KAVRA_cralk_b_putting_out">,
      .out = spr<"spr_KAVRA_cralk_b_spikes">,
      .drawing_in = spr<"spr_KAVRA_cralk_b_drawing_in">,
      .scale = 2,
      .heap = ::kind<Crumblebony_b>};
  return kLooks;
}

void Cralk::create() {
  hardness = HARDER;
  edible = 1;
  special_hit(*this);
}

void Cralk::special_hit(Instance&) {
  show(looks().walking[global.apariencia], by_style(kAnimation, kKavraAnimation));
  stomp = ROBUST;
  spiny = NONE;
  alarm[0] = kWalks;
  alarm[1] = alarm[2] = 0;
  alarm[SETS_OFF] = kSetOff;
}

void Cralk::show(Sprite picture, double speed, double from) {
  sprite = picture;
  frame = from;
  frame_speed = speed;
}

void Cralk::alarm10() {
  if (hspeed == 0) hspeed = (swimming ? kSwimmingWalk : kWalk) * direct;
}

void Cralk::step() {
  Enemyparent::step();
  if (!gone()) turn_at_ledge();
}

// --- Its spikes ------------------------------------------------------------------------------

void Cralk::alarm0() {
  hspeed = 0;
  if (global.apariencia == KAVRA)
    show(looks().putting_out, kKavraSpikes);
  else
    alarm[1] = kWaits;
}

void Cralk::alarm1() {
  show(looks().spikes[global.apariencia], kSpikes);
  spiny = COMING;
  stomp = SPIKED;
  alarm[2] = kSpiked;
}

void Cralk::alarm2() {
  show(looks().spikes[global.apariencia], -kSpikes, kFirstIn);
  spiny = GOING;
}

void Cralk::end_step() {
  if (global.apariencia == KAVRA) return turn_spikes_in_kavra();
  if (spiny == COMING && at_least(frame, kOut)) {
    frame = kOut;
    frame_speed = 0;
  } else if (spiny == GOING && at_most(frame, kIn)) {
    special_hit(*this);
    frame_speed = kSpikes;
  }
}

void Cralk::turn_spikes_in_kavra() {
  if (sprite == looks().putting_out && at_least(frame, kPutOut)) {
    show(looks().out, kShaking);
    stomp = SPIKED;
  } else if (sprite == looks().out && at_least(frame, kShaken)) {
    spiny == kShakes ? show(looks().drawing_in, kKavraSpikes) : void(++spiny);
  } else if (sprite == looks().drawing_in && at_least(frame, kDrawnIn)) {
    special_hit(*this);
  }
}

// --- What ends it ----------------------------------------------------------------------------

void Cralk::stomped(Instance&) { collapse(*this, looks().heap); }

void Cralk::die(Instance& hitter) {
  const double scale = global.apariencia == KAVRA ? 1 : looks().scale;
  shatter(*this, hitter, looks().pieces[global.apariencia], scale);
}
