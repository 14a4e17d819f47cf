#include "level/transit/doorpelto.h"

#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "hero/hero.h"
#include "hero/modern_poses.h"
#include "hero/poses.h"

namespace {

constexpr int kWait = 25;
constexpr int kKavraFrame = 5;  // in which its first poses have settled

}  // namespace

Passenger::Seat In_doorway::seat() const {
  return {.himself = 1,
          .mount = 17,
          .saddle = -8,
          .giant_in_shoe = 18,
          .reach = 11,
          .costume_hands = 1};
}

void In_doorway::pose(Sprite free, Sprite carrying, double shown) {
  sprite = holding != Hero::FREE ? carrying : free;
  frame = shown;
  frame_speed = 0;
}

void Doorpelto::create() { end_step(); }

void Doorpelto::end_step() {
  if (global.apariencia == KAVRA)
    pose(spr<"spr_KAVRA_pelto_turn">, KAVRA_hold(), holding ? 0 : impact_frame());
  else
    pose(peltoidle(), peltohold(), 0);
}

void Doorpelto_exit::create() {
  end_step();
  alarm[0] = kWait;
}

void Doorpelto_exit::end_step() {
  if (global.apariencia == KAVRA)
    pose(KAVRA_ground_idle(), KAVRA_hold_ground(), kKavraFrame);
  else
    pose(peltoidle(), peltohold(), 0);
}

void Doorpelto_exit::alarm0() {
  const Levelmanager* manager = level();
  if (manager != nullptr && manager->editor) return;
  become_hero();
}
