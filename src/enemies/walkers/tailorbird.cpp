#include "enemies/walkers/tailorbird.h"

#include <utility>

#include "core/level/levelmanager.h"
#include "core/parents/flight.h"
#include "core/remains/shell_looks.h"
#include "core/words/styles.h"
#include "enemies/walkers/beachquelo.h"
#include "engine/world/reals.h"
#include "mounts/carried/shell.h"

namespace {

constexpr int kSetOff = 1, kSetOffWithoutWings = 2;  // frames
constexpr int kPeeks = 120;
constexpr double kAnimation = 0.1, kKavraAnimation = 0.5;
constexpr double kAwake = 37.5;  // the frame in which it has got up

}  // namespace

const Tailorbird::Size Tailorbird::kSmall = {
    .gear = kSmallGear, .corpse_below = 8, .knocked_up = 2, .slide = 3};
const Tailorbird::Size Tailorbird::kBig = {
    .gear = kBigGear, .corpse_below = 0, .knocked_up = 4, .slide = 3.71};

void Tailorbird::create() {
  edible = 1;
  sprite = looks().walking[global.apariencia];
  frame_speed = by_style(kAnimation, kKavraAnimation);
  alarm[SETS_OFF] = kSetOff;
}

void Tailorbird::rise(int way) {
  if (global.apariencia != KAVRA) return;
  sprite = looks().waking;
  direct = way;
  wake = true;
}

void Tailorbird::get_up() {
  if (!wake) return;
  frame_speed = kKavraAnimation;
  if (less(frame, kAwake)) return;
  sprite = looks().walking[global.apariencia];
  frame = 0;
  wake = false;
  alarm[10] = 1;
}

void Tailorbird::flap() {
  if (wings && exists<Pelto>()) wings_anim += wing_beat();
}

void Tailorbird::special_hit(Instance&) {
  if (global.apariencia == KAVRA) sprite = looks().walking[KAVRA];
}

// --- What ends it ----------------------------------------------------------------------------

Corpse Tailorbird::corpse() const {
  const ShellLook& shell = shell_look(looks().shell[global.apariencia]);
  return {.sprite = shell.corpse[global.apariencia], .below = looks().size.corpse_below};
}

void Tailorbird::removed() {
  if (wings) drop_wings(x - 9 * direct);
  if (playing_level()) drop_key();
}

void Tailorbird::stomped(Instance& hitter) {
  if (wings) {
    drop_wings(x + 9 * direct);
    wings = false;
    alarm[SETS_OFF] = kSetOffWithoutWings;
    return lose_wings();
  }
  if (global.apariencia == PELK) slide_out(hitter);
  Shell& shell = leave_shell(y);
  if (global.apariencia != PELK) shell.wake_after(Shell::kWakesStomped);
  if (global.apariencia == KAVRA) shell.direct = direct;
  remove(*this);
}

void Tailorbird::flipped(Instance& hitter) {
  Shell& shell = leave_shell(y - looks().size.knocked_up);
  shell.flip = true;
  shell.wake_after(Shell::kWakesKnocked);
  shell.hop_off(*this, hitter);
  if (global.apariencia == PELK) {
    const ShellLook& look = shell_look(shell.sprite);
    shell.sprite = look.occupied[PELK];
    shell.queloinside = look.hides;
    shell.peek_after(kPeeks);
  }
  remove(*this);
}

Shell& Tailorbird::leave_shell(double yshell) {
  auto& shell = make<Shell>(x, yshell);
  shell.sprite = looks().shell[global.apariencia];
  shell.key = std::exchange(key, false);
  return shell;
}

void Tailorbird::slide_out(const Instance& hitter) {
  const ShellLook& shell = shell_look(looks().shell[PELK]);
  auto& bare = static_cast<Beachquelo&>(*world.make(shell.bare, x, y));
  bare.slide_from(hitter, looks().size.slide);
  bare.key = std::exchange(key, false);
}
