#include "bosses/pound.h"

#include "core/parents/blockparent.h"
#include "hero/shake_pelto.h"

namespace {

constexpr int kStunned = 90;  // frames
constexpr double kReach = 2;

}  // namespace

void pound_ground(const Instance& boss) { shake_ground(boss, kStunned); }

void strike_block_below(const Instance& boss) {
  const Box body = boss.box();
  auto* block = boss.touching<Blockparent>(
      {body.left, body.bottom + kReach, body.right, body.bottom + kReach + boss.vspeed});
  if (block == nullptr || block->ready || block->is<Noteblock>()) return;
  block->is<Flipblock>() ? block->shatter() : block->bump_down();
}
