#include <algorithm>

#include "art/picture.h"

// Doors, one cell wide and two high. Frame 0 is closed, frame 2 wide open; a closing one runs the
// same way back.
namespace art {
namespace {

constexpr Material kPlain{{0x4a2c3c, 0x7c4c50, 0xb07c5c, 0xdcb07c, 0xfce4b4}};
constexpr Material kSwitch{{0x1c3c78, 0x2c64a8, 0x4c98d8, 0x90ccf4, 0xdcf6ff}};
constexpr Material kLocked{{0x34344c, 0x545874, 0x8088a4, 0xb4bcd0, 0xe8f0f8}};

constexpr int kOpen = 2;

struct Leaf {
  const Material* material;
  void (*mark)(Figure& f);
};

void handle(Figure& f) { f.dot(kGold, 3, 11, 18, 2, 2); }
void coin(Figure& f) {
  handle(f);
  f.circle(kCoin, 8, 11, 2.6);
}
void lock(Figure& f) {
  f.arc(kIron, 8, 16, 2.6, 0, 180, 1.2).box(kGold, 4.6, 16, 6.8, 6, 0.6);
  f.dot(kDark, 0, 7, 18, 2, 2);
}

// It swings inwards: the leaf gets narrow and shows the dark behind.
Figure door(const Leaf& leaf, double open) {
  Figure f;
  f.box(kStone, 1, 1, 14, 34, 3.4);
  f.box(kDark, 3.4, 4, 9.2, 32, 2).tone(0.1).soft();
  const double wide = 9.2 * (1 - 0.72 * open);
  f.box(*leaf.material, 3.4, 4, wide, 32, open > 0 ? 0.4 : 2);
  if (open > 0) return f.runs_on();
  f.dot(*leaf.material, 1, 8, 5, 1, 27);
  leaf.mark(f);
  return f.runs_on();
}

Drawing opening(const Leaf& leaf) {
  return [leaf](Style, int frame) { return door(leaf, std::min(frame, kOpen) / double(kOpen)); };
}
Drawing closing(const Leaf& leaf) {
  return [leaf](Style, int frame) { return door(leaf, 1 - frame / double(kOpen)); };
}

// The lock shakes, springs open and falls.
Figure unlocking(Style, int frame) {
  Figure f = door({&kLocked, handle}, 0), padlock;
  lock(padlock);
  if (frame > 0) padlock.turn(frame * 14, 8, 16);
  return frame < 3 ? f.add(padlock, 0, frame * 1.5) : f;
}

// Where a door will be while the switch's song plays.
Figure outline(Style, int) {
  Figure f;
  for (int y = 2; y < 31; y += 4) f.dot(kSwitch, 3, 1, y, 1, 2).dot(kSwitch, 3, 14, y, 1, 2);
  for (int x = 2; x < 14; x += 4) f.dot(kSwitch, 3, x, 1, 2, 1);
  return f;
}

constexpr Leaf kPlainLeaf = {&kPlain, handle}, kSwitchLeaf = {&kSwitch, coin},
               kUnlockedLeaf = {&kLocked, handle};
constexpr Frame kDoor = {.width = 16, .height = 32, .frames = kOpen + 1};
constexpr Frame kLockedDoor = {.width = 16, .height = 32, .xorigin = 8, .frames = 4};

const Pictures pictures = {
    in_all_styles("door", kDoor, opening(kPlainLeaf)),
    in_all_styles("door_close", kDoor, closing(kPlainLeaf)),
    in_all_styles("door_switch", kDoor, opening(kSwitchLeaf)),
    in_all_styles("door_switch_close", kDoor, closing(kSwitchLeaf)),
    in_all_styles("door_switch_outline", {.width = 16, .height = 32}, outline),
    in_all_styles("doorlock_anim", kLockedDoor, unlocking),
    in_all_styles("doorlock_unlock", kDoor, opening(kUnlockedLeaf)),
    in_all_styles("doorlock_unlock_close", kDoor, closing(kUnlockedLeaf)),
};

}  // namespace
}  // namespace art
