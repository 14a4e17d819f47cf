#include "enemies/walkers/rolling.h"

#include <cmath>

#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "mounts/carried/block_pow_hold.h"

namespace {

constexpr double kShoulder = 4;                    // px of its height that touch no wall
constexpr double kLeftReach = 3, kRightReach = 1;  // px beside what it moves, to blocks
constexpr double kRoll = 1.2, kSlowRoll = 1;
constexpr double kTurnLeft = 0.0224, kTurnRight = 0.0324;
constexpr double kFriction = 0.08;
constexpr double kGone = 32;  // px beside the room; a little further it would sleep

double pace(const Physicsparent& roller) { return roller.swimming ? kSlowRoll : kRoll; }

}  // namespace

Box ahead_of(const Instance& roller, double reach) {
  const Box body = roller.box();
  const double top = body.top + kShoulder, bottom = body.bottom - kShoulder;
  return roller.hspeed > 0 ? Box{body.right, top, body.right + reach, bottom}
                           : Box{body.left - reach, top, body.left, bottom};
}

Box striking_distance(const Instance& roller) {
  return ahead_of(roller, (roller.hspeed > 0 ? kRightReach : kLeftReach) + std::abs(roller.hspeed));
}

void burst_shock_block(const Instance& roller) {
  auto* block = roller.touching<Block_pow_hold>(striking_distance(roller));
  if (block != nullptr && !block->held) block->set_off();
}

Blockparent* block_ahead(const Instance& roller) {
  auto* block = roller.touching<Blockparent>(striking_distance(roller));
  return block != nullptr && !block->ready ? block : nullptr;
}

bool is_warded_off(const Instance& roller) {
  const KindId shield = roller.hspeed > 0 ? kind<Shield_left> : kind<Shield_right>;
  Instance* raised =
      world.touching(shield, ahead_of(roller, 1 + std::abs(roller.hspeed)), Exactly::box, &roller);
  if (raised == nullptr) return false;
  wobble(raised);
  if (auto* hero = first<Hero>()) hero->hspeed = sign(roller.hspeed);
  return true;
}

void chase_by_night(Physicsparent& roller) {
  if (!global.modo_noche) return;
  const auto* hero = first<Hero>();
  const bool left = hero == nullptr || less(hero->x, roller.x);
  roller.hspeed = left ? approach(roller.hspeed, -pace(roller), kTurnLeft)
                       : approach(roller.hspeed, pace(roller), kTurnRight);
}

void keep_pace(Physicsparent& roller) {
  const double most = pace(roller);
  if (more(std::abs(roller.hspeed), most))
    roller.hspeed = approach(roller.hspeed, most * sign(roller.hspeed), kFriction);
}

bool has_left_room(const Instance& roller) {
  return less(roller.x, -kGone) || more(roller.x, world.room_width + kGone);
}

bool is_trodden(const Instance& roller, const Hero& hero) { return comes_from_above(hero, roller); }

bool run_over(Instance& roller, Enemyparent& enemy, bool spares_big_ones) {
  static constexpr auto kBig = kinds<Flarn_b, Zorbgiga_red, Bulletbull_red>;
  static constexpr auto kProof = kinds<Grinder, Flarn, Espectro, Gigazorb, Bulletzorb>;
  if (enemy.hardness >= INVULNERABLE || is_one_of(enemy, kProof)) return false;
  if (spares_big_ones && is_one_of(enemy, kBig)) return false;
  sound_kick().restart();
  enemy.die(roller);
  return true;
}
