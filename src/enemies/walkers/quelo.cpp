#include "enemies/walkers/quelo.h"

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/remains/wings_dead.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"

namespace {

constexpr int kSetOff = 1, kSetOffWithoutWings = 2;  // frames
constexpr double kLeftBehind = 3;                    // px: its parachute, when it has landed
constexpr double kHop = -4.125, kSwimmingHop = -2.062;
constexpr double kDrop = 0.5;                    // its speed when it has lost its wings
constexpr double kAwake = 37.5;                  // the frame in which it has got up
constexpr double kWaterLine = 8, kLavaLine = 4;  // px below its place, and below its feet

}  // namespace

const Quelo::Looks& Quelo::looks() const {
  static constexpr Looks kLooks = {
      .walking = styled<"quelo">,
      .wings = styled<"wings_enemigos">,
      .corpse = {spr<"spr_ORVO_shell_deads">, spr<"spr_TESK_quelo_deads">, spr<"spr_shell_deads">,
                 spr<"spr_KAVRA_shell_deads">},
      .flying = spr<"spr_KAVRA_quelo_fly">,
      .parachute_below = {2, 0, 0, 0},
      .corpse_below = 8,
      .parachute_behind = 3,
      .wings_behind = 9,
      .wings_above = 25,
      .lost_wings = ::kind<Wings_dead>};
  return kLooks;
}

const Quelo::Looks& Quelo_b::looks() const {
  static constexpr Looks kLooks = {.walking = styled<"quelo_b">,
                                   .wings = styled<"wings_enemigos_b">,
                                   .corpse = styled<"shell_b">,
                                   .flying = spr<"spr_KAVRA_quelo_b_fly">,
                                   .parachute_below = {-13, -18, -18, -18},
                                   .corpse_below = 0,
                                   .parachute_behind = 6,
                                   .wings_behind = 8,
                                   .wings_above = 16,
                                   .lost_wings = ::kind<Wings_dead_b>};
  return kLooks;
}

void Quelo::create() {
  edible = 1;
  sprite = looks().walking[global.apariencia];
  frame_speed = by_style(0.1, 0.5);
  alarm[10] = kSetOff;
}

void Quelo::alarm10() {
  if (hspeed != 0) return;
  if (wake) {
    frame_speed = 0.5;
    return;
  }
  Walker::alarm10();
  if (global.apariencia == KAVRA && paracaidas) sprite = looks().flying;
}

void Quelo::get_up() {
  frame_speed = 0.5;
  if (less(frame, kAwake)) return;
  sprite = looks().walking[global.apariencia];
  frame = 0;
  wake = false;
  alarm[10] = 1;
}

void Quelo::step() {
  if (wake) get_up();
  swimming = is_swum(y + kWaterLine, 0);
  if (!move()) return;
  if (wings && exists<Pelto>()) {
    wings_anim += wing_beat();
    if (!paracaidas && stands()) vspeed = swimming ? kSwimmingHop : kHop;
  }
  if (paracaidas) hang(x - kLeftBehind, parachute_height());
  // Poison has to reach a little higher than lava.
  double line = bottom() + kLavaLine;
  if (global.bg_level == "castle" || below_surface(line)) sink(line);
}

void Quelo::special_hit(Instance&) {
  if (global.apariencia == KAVRA) sprite = looks().walking[KAVRA];
}

double Quelo::parachute_height() const { return y + looks().parachute_below[global.apariencia]; }

void Quelo::draw(Canvas& canvas) {
  if (paracaidas) draw_parachute(canvas, x - looks().parachute_behind * direct, parachute_height());
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = double(direct), .yscale = yscale});
  if (wings)
    canvas.sprite(looks().wings[global.apariencia], wings_anim, x - looks().wings_behind * direct,
                  y - looks().wings_above, {.xscale = double(direct)});
}

// --- What ends it ----------------------------------------------------------------------------

Walker::Corpse Quelo::corpse() const {
  return {.sprite = looks().corpse[global.apariencia], .below = looks().corpse_below};
}

void Quelo::drop_wings(double xwings) {
  auto& lost = static_cast<Wings_dead&>(*world.make(looks().lost_wings, xwings, y + 9));
  lost.direct = direct;
}

void Quelo::removed() {
  if (wings) drop_wings(x - 9 * direct);
}

void Quelo::stomped(Instance& hitter) {
  if (!wings) return die(hitter);
  drop_wings(x + 9 * direct);
  wings = false;
  vspeed = kDrop;
  alarm[10] = kSetOffWithoutWings;
}
