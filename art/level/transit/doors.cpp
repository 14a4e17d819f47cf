#include <algorithm>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"
#include "art/shared.h"

// Doors, one cell wide and two high. Frame 0 is closed, frame 2 wide open; a closing one runs the
// same way back.
namespace art {
namespace {

constexpr Material kPlain{{0x4a2c3c, 0x7c4c50, 0xb07c5c, 0xdcb07c, 0xfce4b4}};
constexpr Material kSwitch{{0x1c3c78, 0x2c64a8, 0x4c98d8, 0x90ccf4, 0xdcf6ff}};
constexpr Material kLocked{{0x34344c, 0x545874, 0x8088a4, 0xb4bcd0, 0xe8f0f8}};

constexpr Material kBoards{{0x4c2c1c, 0x9c6430, 0xd8a050, 0xfcd480, 0xfff0c0}};

constexpr int kOpen = 2;

struct Leaf {
  const Material* material;
  void (*mark)(Figure& f, Style style);
};

void handle(Figure& f, Style) { f.dot(kGold, 3, 11, 18, 2, 2); }
void handle_and_clock(Figure& f, Style style) {
  handle(f, style);
  f.add(clock_face(style, 8, 11, 8));
}
void lock(Figure& f) {
  f.arc(kIron, 8, 16, 2.6, 0, 180, 1.2).box(kGold, 4.6, 16, 6.8, 6, 0.6);
  f.dot(kDark, 0, 7, 18, 2, 2);
}

// Each style hangs a leaf of its own into the frame, and opens it in its own way: 0 shut, 1 open.
void hang(Figure& f, Style style, const Material& cloth, double open) {
  constexpr double kLeft = 3.4, kTop = 4, kWide = 9.2, kHigh = 32;
  const double left = 0.28 + 0.72 * (1 - open), wide = kWide * left;
  switch (style) {
    case ORVO:  // paper, folded once: a corner of it stands off
      f.box(cloth, kLeft, kTop, wide, kHigh, 0.4);
      if (open == 0)
        f.polygon(cloth, {{8, 4}, {12.6, 4}, {12.6, 11}}).tone(0.9).dot(cloth, 1, 8, 12, 1, 20);
      return;
    case TESK:  // three boards and their bands of iron
      f.box(cloth, kLeft, kTop, wide, kHigh, open > 0 ? 0.4 : 2);
      if (open > 0) return;
      f.dot(cloth, 1, 6, 5, 1, 27).dot(cloth, 1, 9, 5, 1, 27);
      f.dot(kIron, 1, 4, 9, 8, 2).dot(kIron, 1, 4, 25, 8, 2);
      return;
    case PELK:  // a curtain on its rod: it is drawn aside
      f.box(cloth, kLeft, kTop, wide, kHigh, 0.4);
      for (int i = 0; i < 3; ++i)
        f.limb(cloth, kLeft + wide * (i + 0.6) / 3, 6, kLeft + wide * (i + 0.6) / 3 - open, 31, 0.5)
            .bare()
            .tone(i % 2 ? 0.9 : 0.2);
      f.limb(kGold, 3, 4.6, 13, 4.6, 0.8);
      return;
    case KAVRA:  // behind its pane a lamp is burning
      f.box(cloth, kLeft, kTop, wide, kHigh, open > 0 ? 0.4 : 2).bulge(1);
      if (open > 0) return;
      f.box(cloth, 4.8, 6, 6.4, 8.4, 3).bare().tone(0.1).box(kCoin, 5.6, 6.8, 4.8, 6.8, 2.2);
      f.bare().tone(0.8).dot(cloth, 0, 7.5, 7, 1, 6.5);
  }
}

Figure door(Style style, const Leaf& leaf, double open) {
  Figure f;
  f.box(kStone, 1, 1, 14, 34, 3.4);
  f.box(kDark, 3.4, 4, 9.2, 32, 2).tone(0.1).soft();
  hang(f, style, *leaf.material, open);
  if (open == 0) leaf.mark(f, style);
  return f.runs_on();
}

Drawing opening(const Leaf& leaf) {
  return [leaf](Style style, int frame) {
    return door(style, leaf, std::min(frame, kOpen) / double(kOpen));
  };
}
Drawing closing(const Leaf& leaf) {
  return [leaf](Style style, int frame) { return door(style, leaf, 1 - frame / double(kOpen)); };
}

// The lock shakes, springs open and falls.
Figure unlocking(Style style, int frame) {
  Figure f = door(style, {&kLocked, handle}, 0), padlock;
  lock(padlock);
  if (frame > 0) padlock.turn(frame * 14, 8, 16);
  return frame < 3 ? f.add(padlock, 0, frame * 1.5) : f;
}

constexpr Material kGlitter{{0xe0a830, 0xf0c850, 0xfce488, 0xfff4c0, 0xffffff}};

// A key slips into the lock and turns.
Figure key_turns(Style, int frame) {
  constexpr double kTurns[] = {0, 0, 30, 60, 90, 90};
  Figure key;
  key.ring(kGold, 8, 13.4, 2.4, 2.4, 1.4).limb(kGold, 8, 15.6, 8, 21, 0.8);
  key.dot(kGold, 3, 9, 18, 2).dot(kGold, 3, 9, 20, 2);
  Figure f;
  return f.add(key.turn(kTurns[frame], 8, 19), 0, frame == 0 ? -3 : 0);
}

// Small stars run down the leaf.
Figure glitters(Style, int frame) {
  constexpr Point kPlaces[] = {{4, 6}, {12, 10}, {6, 15}, {11, 20}, {4, 25}, {12, 28}};
  Figure f;
  for (int i = 0; i < 6; ++i) {
    const int age = frame - i / 2;
    if (age >= 0 && age < 4) f.add(glint(kGlitter, age), kPlaces[i].x - 4, kPlaces[i].y - 4);
  }
  return f;
}

// What the two doors of a pair have alike in the editor, and no other pair: on a round badge, each
// sign in a colour of its own.
Figure sign(Style, int pair) {
  Figure f;
  f.circle(kDark, 8, 8, 5.4).tone(0.2);
  if (pair == 0) f.circle(kCoin, 8, 8, 3);
  if (pair == 1) f.polygon(kLeaf, {{8, 4.6}, {11.6, 10.8}, {4.4, 10.8}}, 0.3);
  if (pair == 2) f.box(kSwitch, 5, 5, 6, 6, 0.4);
  if (pair == 3)
    f.limb(kRedShell, 5.4, 5.4, 10.6, 10.6, 1).limb(kRedShell, 10.6, 5.4, 5.4, 10.6, 1);
  return f;
}

constexpr Leaf kPlainLeaf = {&kPlain, handle}, kSwitchLeaf = {&kSwitch, handle_and_clock},
               kUnlockedLeaf = {&kLocked, handle};

// Boarded up until its switch rings.
Figure barred(Style style, int) {
  constexpr double kLeft = 2.6, kRight = 13.4, kTop = 9, kBottom = 27, kMiddle = 18;
  Figure f = door(style, {&kSwitch, handle}, 0);
  for (double from : {kBottom, kTop})
    f.limb(kBoards, kLeft, from, kRight, kTop + kBottom - from, 1.6).tone(0.5);
  return f.add(clock_face(style, 8, kMiddle, 8));
}

constexpr Frame kDoor = {.width = 16, .height = 32, .yorigin = 16, .frames = kOpen + 1};
constexpr Frame kLockedDoor = {.width = 16, .height = 32, .xorigin = 8, .yorigin = 16, .frames = 4};
constexpr Frame kStill = {.width = 16, .height = 32, .yorigin = 16};
constexpr Frame kTwinkling = {.width = 16, .height = 32, .yorigin = 16, .frames = 6};

const Pictures pictures = {
    in_all_styles("door", kDoor, opening(kPlainLeaf)),
    in_all_styles("door_close", kDoor, closing(kPlainLeaf)),
    in_all_styles("door_switch", kDoor, opening(kSwitchLeaf)),
    in_all_styles("door_switch_close", kDoor, closing(kSwitchLeaf)),
    in_all_styles("door_switch_outline", kStill, barred),
    in_all_styles("doorlock_anim", kLockedDoor, unlocking),
    in_all_styles("doorlock_unlock", kDoor, opening(kUnlockedLeaf)),
    in_all_styles("doorlock_unlock_close", kDoor, closing(kUnlockedLeaf)),
    in_all_styles("doorlock_anim_key", kTwinkling, key_turns),
    placeholder("spr_door_lock_res", kStill, unlocking, 0),
    shared("spr_TESK_sparkles_door", kTwinkling, glitters, TESK),
    in_style(PELK, "spr_sparkles_door", kTwinkling, glitters),
    in_style(KAVRA, "spr_door_symbols", {.width = 16, .height = 16, .frames = 4}, sign),
};

}  // namespace
}  // namespace art
