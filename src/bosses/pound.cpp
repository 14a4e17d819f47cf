#include "bosses/pound.h"

#include "core/level/levelmanager.h"
#include "core/parents/blockparent.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "hero/pelto.h"
#include "hero/shake_pelto.h"

namespace {

constexpr int kStunned = 90;  // frames
constexpr double kDust = 8, kReach = 2;

}  // namespace

void pound_ground(const Instance& boss) {
  sound_granth().play();
  if (Levelmanager* manager = level()) manager->alarm[Levelmanager::SHAKE] = 1;
  if (auto* hero = first<Pelto>()) stun(*hero, kStunned);
  for (double side : {boss.left(), boss.right()}) make_puff(side - kDust, boss.bottom() - kDust);
}

void strike_block_below(const Instance& boss) {
  const Box body = boss.box();
  auto* block = boss.touching<Blockparent>(
      {body.left, body.bottom + kReach, body.right, body.bottom + kReach + boss.vspeed});
  if (block == nullptr || block->ready || block->is<Noteblock>()) return;
  block->is<Flipblock>() ? block->shatter() : block->bump_down();
}
