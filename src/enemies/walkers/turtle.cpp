#include "enemies/walkers/turtle.h"

#include <utility>

#include "core/level/levelmanager.h"
#include "core/parents/flight.h"
#include "core/remains/wings_dead.h"
#include "core/words/styles.h"
#include "enemies/walkers/beachquelo.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "mounts/carried/shell.h"
#include "mounts/carried/shell_looks.h"

namespace {

constexpr int kSetOff = 1, kSetOffWithoutWings = 2;  // frames
constexpr int kWakesStomped = 640, kWakesKnocked = 600, kPeeks = 120;
constexpr double kLeftBehind = 3;  // px: its parachute, when it has landed
constexpr double kAnimation = 0.1, kKavraAnimation = 0.5;
constexpr double kAwake = 37.5;  // the frame in which it has got up

}  // namespace

const Turtle::Size Turtle::kSmall = {.wings = styled<"wings_enemigos">,
                                     .parachute_below = {2, 0, 0, 0},
                                     .parachute_behind = 3,
                                     .wings_behind = 9,
                                     .wings_above = 25,
                                     .corpse_below = 8,
                                     .knocked_up = 2,
                                     .slide = 3,
                                     .lost_wings = ::kind<Wings_dead>};
const Turtle::Size Turtle::kBig = {.wings = styled<"wings_enemigos_b">,
                                   .parachute_below = {-13, -18, -18, -18},
                                   .parachute_behind = 6,
                                   .wings_behind = 8,
                                   .wings_above = 16,
                                   .corpse_below = 0,
                                   .knocked_up = 4,
                                   .slide = 3.71,
                                   .lost_wings = ::kind<Wings_dead_b>};

void Turtle::create() {
  edible = 1;
  sprite = looks().walking[global.apariencia];
  frame_speed = by_style(kAnimation, kKavraAnimation);
  alarm[10] = kSetOff;
}

void Turtle::rise(int way) {
  if (global.apariencia != KAVRA) return;
  sprite = looks().waking;
  direct = way;
  wake = true;
}

void Turtle::get_up() {
  if (!wake) return;
  frame_speed = kKavraAnimation;
  if (less(frame, kAwake)) return;
  sprite = looks().walking[global.apariencia];
  frame = 0;
  wake = false;
  alarm[10] = 1;
}

void Turtle::flap() {
  if (wings && exists<Pelto>()) wings_anim += wing_beat();
}

void Turtle::hang_on_parachute() { hang(x - kLeftBehind, parachute_height()); }

void Turtle::special_hit(Instance&) {
  if (global.apariencia == KAVRA) sprite = looks().walking[KAVRA];
}

double Turtle::parachute_height() const {
  return y + looks().size.parachute_below[global.apariencia];
}

void Turtle::draw(Canvas& canvas) {
  const Size& size = looks().size;
  if (paracaidas) draw_parachute(canvas, x - size.parachute_behind * direct, parachute_height());
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = double(direct), .yscale = yscale});
  if (wings)
    canvas.sprite(size.wings[global.apariencia], wings_anim, x - size.wings_behind * direct,
                  y - size.wings_above, {.xscale = double(direct)});
}

// --- What ends it ----------------------------------------------------------------------------

Walker::Corpse Turtle::corpse() const {
  const ShellLook& shell = shell_look(looks().shell[global.apariencia]);
  return {.sprite = shell.corpse[global.apariencia], .below = looks().size.corpse_below};
}

void Turtle::drop_wings(double xwings) {
  auto& lost = static_cast<Wings_dead&>(*world.make(looks().size.lost_wings, xwings, y + 9));
  lost.direct = direct;
}

void Turtle::removed() {
  if (wings) drop_wings(x - 9 * direct);
  if (playing_level()) drop_key();
}

void Turtle::stomped(Instance& hitter) {
  if (wings) {
    drop_wings(x + 9 * direct);
    wings = false;
    alarm[10] = kSetOffWithoutWings;
    return lose_wings();
  }
  if (global.apariencia == PELK) slide_out(hitter);
  Shell& shell = leave_shell(y);
  if (global.apariencia != PELK) shell.wake_after(kWakesStomped);
  if (global.apariencia == KAVRA) shell.direct = direct;
  remove(*this);
}

void Turtle::flipped(Instance& hitter) {
  Shell& shell = leave_shell(y - looks().size.knocked_up);
  shell.flip = true;
  shell.wake_after(kWakesKnocked);
  shell.hop_off(*this, hitter);
  if (global.apariencia == PELK) {
    const ShellLook& look = shell_look(shell.sprite);
    shell.sprite = look.occupied[PELK];
    shell.queloinside = look.hides;
    shell.peek_after(kPeeks);
  }
  remove(*this);
}

Shell& Turtle::leave_shell(double yshell) {
  auto& shell = make<Shell>(x, yshell);
  shell.sprite = looks().shell[global.apariencia];
  shell.key = std::exchange(key, false);
  return shell;
}

void Turtle::slide_out(const Instance& hitter) {
  const ShellLook& shell = shell_look(looks().shell[PELK]);
  auto& bare = static_cast<Beachquelo&>(*world.make(shell.bare, x, y));
  bare.slide_from(hitter, looks().size.slide);
  bare.key = std::exchange(key, false);
}
