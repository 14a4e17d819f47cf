#include "enemies/walkers/mechaquelo.h"

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/styles.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "mounts/carried/mechaquelo_held.h"

namespace {
constexpr int kSetOff = 2, kAims = 60;  // frames
constexpr double kWalk = 0.5;
constexpr int kPieces = 4;
}  // namespace

void Mechaquelo::create() {
  hardness = HARDER;
  stomp = ROBUST;
  edible = 1;
  sprite = in_style<"mechaquelo">();
  frame_speed = by_style(0.125, 0.5);
  alarm[SETS_OFF] = kSetOff;
}

void Mechaquelo::aim() { hspeed = kWalk * side_of_hero(*this); }

void Mechaquelo::alarm10() {
  if (hspeed == 0) aim();
  alarm[0] = kAims;
}

void Mechaquelo::alarm0() {
  if (hspeed != 0 && stands()) aim();
  alarm[0] = kAims;
}

void Mechaquelo::step() {
  Enemyparent::step();
  if (!gone()) turn_at_ledge();
}

void Mechaquelo::stomped(Instance&) {
  make<Mechaquelo_held>(nearest(x), y).direct = direct;
  remove(*this);
}

void Mechaquelo::die(Instance&) { fall_to_pieces(*this, direct); }

void fall_to_pieces(Instance& clock, int direct) {
  for (int piece = 0; piece < kPieces; ++piece) {
    auto& corpse = make<Enemy_dead>(clock.x, clock.y);
    corpse.sprite = in_style<"mechaquelo_pieces">();
    corpse.frame = piece;
    corpse.girar = true;
    corpse.direct = direct;
    corpse.hspeed = chance.real(2) - 1;
  }
  remove(clock);
}
