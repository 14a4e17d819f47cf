#include "enemies/walkers/tumbrek.h"

#include <cmath>

#include "core/parents/blockparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "enemies/walkers/rolling.h"
#include "engine/world/reals.h"
#include "items/blocks/rockparent.h"
#include "mounts/carried/block_pow_hold.h"

namespace {

constexpr int kSetOff = 2;  // frames
constexpr double kRoll = 1.2, kSlowRoll = 1;
constexpr double kTurn = 3.5;  // degrees in a frame
constexpr double kHop = -1;
constexpr double kReach = 3;    // px to blocks, beside what it moves
constexpr double kBump = -1.5;  // of a block that it does not break
constexpr double kRim = 22;     // px from its middle to where it strikes a wall

}  // namespace

void Tumbrek::create() {
  sprite = spr<"spr_tumbrek">;
  frame = global.apariencia;
  frame_speed = 0;
  hardness = INVULNERABLE;
  stomp = UNSTOMPABLE;
  edible = 1;
  bouncy = true;
  alarm[SETS_OFF] = kSetOff;
}

void Tumbrek::alarm10() {
  const double speed = slow_theme() ? kSlowRoll : kRoll;
  hspeed = direct_t == ROLLS_LEFT ? -speed : speed;
}

void Tumbrek::step() {
  swimming = is_afloat(*this);
  collide_walls();
  apply_vertical_physics();
  if (gone()) return;
  separate();
  chase_by_night(*this);
  angle -= kTurn * sign(hspeed);
  keep_pace(*this);
  sink_in(*this, modo_lava);
  go_with_tide(*this, modo_lava, swimming);
}

void Tumbrek::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.angle = angle});
}

// --- What lies in its way --------------------------------------------------------------------

void Tumbrek::collide_walls() {
  if (hspeed == 0) return;
  const double speed = std::abs(hspeed);
  const Box near = ahead_of(*this, kReach + speed);
  if (auto* rock = touching<Rockparent>(near)) rock->shatter();
  auto* block = touching<Blockparent>(near);
  if (block != nullptr && !block->ready) strike(*block);

  const Box beside = ahead_of(*this, 1), moving = ahead_of(*this, hspeed > 0 ? 1 + speed : 1);
  Instance* gate = world.touching(gate_against(hspeed), beside, Exactly::box, this);
  wobble(gate);
  if (gate != nullptr || touching<Solid>(beside) ||
      touching_any(*this, families<Physicssolid, Bullezorb_base>, moving))
    turn_back();
}

void Tumbrek::strike(Blockparent& block) {
  if (!block.is<Noteblock>() && !block.is<Onoffblock>()) return block.shatter();
  snd<"snd_bump">.play();
  block.bump_up();
  block.vspeed = kBump;
  hspeed = -hspeed;
  if (stands()) vspeed = kHop;
}

void Tumbrek::turn_back() {
  is_warded_off(*this);
  sound_bump().restart();
  if (global.apariencia == KAVRA)
    make_puff(x + kRim * sign(hspeed), y, spr<"spr_KAVRA_startumbrek">);
  hspeed = -hspeed;
  if (vspeed == 0) vspeed = kHop;
  leave_walls(*this, Squeezed::stays);
}

void Tumbrek::separate() {
  constexpr double kFeet = 4;
  Box body = box();
  body.bottom -= kFeet;
  const auto* other = touching<Tumbrek>(body);
  if (other == nullptr) return;
  const bool right = parts_to_the_right(*this, *other);
  hspeed = std::abs(hspeed) * (right ? 1 : -1);
  if (!right && stands()) vspeed = kHop;
}

// --- Whom it meets ---------------------------------------------------------------------------

void Tumbrek::contacts(Contacts<Tumbrek> on) {
  on.touch<Enemyparent>(&Tumbrek::touch_enemy, can_be_killed);
  on.touch<Enemyparent_held>(&Tumbrek::touch_other);
  on.touch<Spike_ball>(&Tumbrek::touch_other);
  on.touch<Block_pow_hold>(&Tumbrek::touch_shock_block);
}

void Tumbrek::touch_enemy(Enemyparent& enemy) { run_over(*this, enemy, false); }

void Tumbrek::touch_other(Physicsparent& thing) {
  sound_kick().restart();
  thing.die(*this);
}

void Tumbrek::touch_shock_block(Block_pow_hold& block) {
  if (block.held) return;
  block.set_off();
  die(block);
}

void Tumbrek::die(Instance& hitter) {
  leave_corpse(*this, hitter, {.sprite = sprite, .frame = frame, .below = 0});
  remove(*this);
}
