#include "core/parents/breaking.h"

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/remains/shell_looks.h"
#include "core/words/global.h"
#include "core/words/sound_pickers.h"
#include "hero/handling.h"
#include "hero/pelto.h"

namespace {

constexpr double kUnderFeet = 6;  // rows above a block in which the giant lands
constexpr double kBounce = -4, kBounceInWater = -2;
constexpr double kBallReach = 9;
constexpr double kHop = -2.2;

void stun(Enemyparent& enemy, KindId carried) {
  if (Holdparent* lies = lay_down(enemy, carried)) lies->vspeed = kHop;
}

bool rolls(const Instance* ball, double way) { return ball != nullptr && ball->hspeed * way > 0; }

}  // namespace

bool broken_by_giant(const Instance& block) {
  Box box = block.box();
  if (global.powerup != GIANT || global.drovi != NO_RIDE) return false;
  auto* hero =
      block.touching<Pelto>({box.left, box.top - kUnderFeet, box.right, box.top}, Exactly::shape);
  if (hero == nullptr || hero->can_break_block != 1) return false;
  be_thrown(*hero, hero->isswim ? kBounceInWater : kBounce, false);
  spend_landing(*hero);
  return true;
}

bool broken_by_ball(const Instance& block) {
  Box box = block.box();
  for (double way : {1.0, -1.0}) {
    Box beside = way > 0 ? Box{box.left - kBallReach, box.top, box.left, box.bottom}
                         : Box{box.right, box.top, box.right + kBallReach, box.bottom};
    if (rolls(world.touching(kind<Spike_ball_b>, beside, Exactly::box, &block), way)) return true;
    beside.top += 4;
    const Instance* shell = world.touching(kind<Shell_held>, beside, Exactly::box, &block);
    if (rolls(shell, way) && !is_small_shell(*shell)) return true;
  }
  return false;
}

void knock_rider(Instance& block, Proof proof) {
  Box box = block.box();
  auto* enemy =
      block.touching<Enemyparent>({box.left, box.top - 2, box.right, box.top}, Exactly::shape);
  if (enemy == nullptr || enemy->hardness >= INVULNERABLE || spares(proof, *enemy)) return;
  sound_kick().play();
  award_over(*enemy, 0);
  if (enemy->is<Pibbet2>() && global.apariencia == PELK) return stun(*enemy, kind<Pibbet_hold2>);
  if (enemy->is<Pyrrot>()) return stun(*enemy, kind<Pyrrot_hold>);
  if (spares(BREAK_PROOF, *enemy)) return enemy->flipped(block);
  enemy->die(block);
}
