#include <algorithm>
#include <cmath>

#include "art/picture.h"
#include "core/words/frame_names.h"

// What strikes: a plumb bob that hangs with its one eye shut until somebody comes, and a reel of
// thread four cells wide, with needles in its end.
namespace art {
namespace {

// clang-format off
constexpr Material kBrass {{0x381408, 0x743010, 0xb8642c, 0xe89c50, 0xffdc9c}};
constexpr Material kEye   {{0x0c4440, 0x148468, 0x48d08c, 0xa8f4a8, 0xf4ffd8}};
constexpr Material kReel  {{0x3d2018, 0x7c4c2c, 0xbc8448, 0xe4bc78, 0xfce8b8}};
constexpr Material kThread{{0x481434, 0x842050, 0xc03c6c, 0xe87c94, 0xffc8cc}};
constexpr Material kSteel {{0x181c34, 0x3c4868, 0x7888a8, 0xb8c8dc, 0xffffff}};
// clang-format on

// --- The plumb bob, its point towards what it will strike ---

using enum frames::GranthMood;

Figure eye(int mood, Point gaze) {
  Figure f;
  if (mood == CALM) {  // the lid is down; lashes, or it would be a smile
    f.ellipse(kBrass, 16, 13, 7, 5.4).tone(0.7).bare();
    f.curve(kDark, {9.4, 13.6}, {16, 20}, {22.6, 13.6}, 0.9).bare();
    for (double aside : {-5.0, 0.0, 5.0})
      f.limb(kDark, 16 + aside, 16.6 - std::abs(aside) * 0.2, 16 + aside * 1.3,
             20 - std::abs(aside) * 0.3, 0.6)
          .bare();
    return f;
  }
  const double open = mood == WATCHES ? 2.4 : 4.4;
  f.ellipse(kDark, 16, 13, 7, open + 1.2).tone(0).bare().ellipse(kEye, 16, 13, 5.8, open).tone(0.7);
  return f.ellipse(kDark, 16 + gaze.x, 13 + gaze.y, 1.6, open * 0.75).tone(0).bare();
}

// Whoever comes down on it meets points, too.
Figure bob() {
  Figure f;
  for (double aside : {-10.2, -3.6, 3.6, 10.2}) {
    const double x = 16 + aside, y = 1.4 + 0.2 * std::abs(aside);
    f.polygon(kSteel, {{x - 3.1, y + 9}, {x + 3.1, y + 9}, {x, y}}, 0.2);
  }
  f.polygon(kBrass,
            {{16, 6}, {28.4, 11}, {28.4, 15}, {23, 23}, {16, 30}, {9, 23}, {3.6, 15}, {3.6, 11}},
            0.6)
      .bulge(5);
  f.polygon(kIron, {{10.4, 23.4}, {21.6, 23.4}, {16, 30.4}}, 0.4).bulge(3);
  // The cracks of many blows.
  f.curve(kBrass, {11, 24}, {12.6, 21.6}, {11.4, 19.4}, 0.4).tone(0).bare();
  return f.curve(kBrass, {20, 22}, {21.4, 20.4}, {23.6, 20}, 0.4).tone(0).bare();
}
Drawing bobs(bool sideways) {
  return [sideways](Style, int mood) {
    Figure f = bob();
    if (sideways) return f.turn(-90, 16, 16).add(eye(mood, {-2.4, 0}), 2, 2);
    return f.add(eye(mood, {0, 1}), 0, 2);
  };
}

// --- The reel, in its frames: Orvo, Orvo in the dark, Tesk, Tesk in the dark, Pelk, Kavra ---

const std::vector<Style> kLooks = {ORVO, ORVO, TESK, TESK, PELK, KAVRA};
constexpr double kWide = 64;
constexpr int kTurnFrames = 8;

Figure in_light(Figure f, int look) {
  if (look != 1 && look != 3) return f;
  return f.repaint([](const Material& m) { return mixed(m, 0x243c6c, 0.35); });
}

Figure base(Style, int look) {
  Figure f;
  f.block(kReel, 1, 1, kWide - 2, 14).bulge(3);
  for (double x : {6.0, 22.0, 38.0, 54.0}) f.circle(kCoin, x + 2, 8, 2).bulge(1);
  return in_light(f, look);
}
Figure teeth(double x, double y, double wide, int count, double length) {
  Figure f;
  const double step = wide / count;
  for (int i = 0; i < count; ++i) {
    const double left = x + i * step;
    f.polygon(kSteel, {{left + 0.4, y}, {left + step - 0.4, y}, {left + step / 2, y + length}},
              0.2);
  }
  return f;
}
// The head points down.
Figure head(Style, int look) {
  Figure f = teeth(2, 6, kWide - 4, 5, 9);
  f.box(kReel, 1, 1, kWide - 2, 6.4, 1).bulge(2);
  return in_light(f, look);
}
// Kavra's teeth run around it like those of a saw.
Figure sawing_head(Style, int frame) {
  constexpr int kTeeth = 5;
  constexpr double kStep = (kWide - 4) / kTeeth, kLength = 9;
  Figure f;
  for (int i = 0; i <= kTeeth; ++i) {
    const double left = 2 + (i - 1 + frame / double(kTurnFrames)) * kStep, right = left + kStep;
    const double shown = std::min(1.0, std::min(right - 2, kWide - 2 - left) / kStep);
    if (shown > 0.15)
      f.polygon(kSteel,
                {{std::max(left, 2.0) + 0.4, 6},
                 {std::min(right, kWide - 2) - 0.4, 6},
                 {std::clamp(left + kStep / 2, 3.0, kWide - 3), 6 + kLength * shown}},
                0.2);
  }
  return f.box(kReel, 1, 1, kWide - 2, 6.4, 1).bulge(2);
}
// The thread is wound on at a slant, and goes on from cell to cell. It hurts, too: needles stick
// out of it.
Figure shaft(Style, int look) {
  constexpr double kWinds = 5 + 1 / 3.0;
  Figure f;
  for (double side : {-1.0, 1.0})
    f.polygon(kSteel, {{32 + side * 17, 5}, {32 + side * 27, 8}, {32 + side * 17, 11}}, 0.2);
  f.box(kThread, 14, -6, 36, 28).bulge(9);
  for (int i = -1; i <= 4; ++i) {
    const double y = i * kWinds;
    f.limb(kThread, 14, y + 2, 50, y - 2, 0.6).tone(0.1).bare();
  }
  return in_light(f.runs_on(), look);
}
Figure placed(Style style, int look) {
  Figure f;
  for (int i : {1, 2}) f.add(shaft(style, look), 0, 16 * i);
  return f.add(base(style, look)).add(head(style, look), 0, 48);
}

Drawing turned(const Drawing& drawing, double degrees) {
  return [=](Style style, int look) {
    return drawing(style, look).move(-kWide / 2, -8).turn(degrees, 0, 0).move(8, kWide / 2);
  };
}
Drawing flipped(const Drawing& drawing) {
  return [=](Style style, int look) { return drawing(style, look).flip(8); };
}

constexpr Frame kBob = {
    .width = 32, .height = 32, .xorigin = 16, .yorigin = 16, .frames = 3, .box = {2, 1, 29, 30}};
constexpr Frame across(int yorigin, int frames) {
  return {.width = 64, .height = 16, .xorigin = 32, .yorigin = yorigin, .frames = frames};
}
constexpr Frame along(int xorigin, int frames) {
  return {.width = 16, .height = 64, .xorigin = xorigin, .yorigin = 32, .frames = frames};
}
constexpr int kShared = 5;  // Kavra has pictures of its own

Entries shafts() {
  Entries made;
  struct Way {
    const char* name;
    Frame frame;
    Drawing drawing;
  };
  for (const Way& way : {Way{"skewer_down", across(0, kShared), shaft},
                         Way{"skewer_up", across(0, kShared), flipped(shaft)},
                         Way{"skewer_left", along(0, kShared), turned(shaft, -90)},
                         Way{"skewer_right", along(0, kShared), turned(shaft, 90)}}) {
    made += mixed_sheet(std::string("spr_") + way.name, way.frame, kLooks, way.drawing);
    Frame one = way.frame;
    one.frames = 1;
    made += in_style(KAVRA, std::string("spr_KAVRA_") + way.name, one, way.drawing);
  }
  return made;
}

const Pictures pictures = {
    with_placeholder("granth", kBob, bobs(false), 16, 16),
    in_all_styles("granth_h", kBob, bobs(true)),
    mixed_sheet("spr_skewer_base", across(8, 6), kLooks, base),
    mixed_sheet("spr_skewer_res",
                {.width = 64, .height = 64, .xorigin = 32, .yorigin = 32, .frames = 6}, kLooks,
                placed),
    mixed_sheet("spr_skewertrunk", across(0, kShared), kLooks, head),
    in_style(KAVRA, "spr_KAVRA_skewertrunk", across(0, kTurnFrames), sawing_head),
    shafts(),
    in_style(PELK, "spr_mask_skewer_up", across(16, 1), flipped(head)),
    in_style(PELK, "spr_mask_skewer_left", along(0, 1), turned(head, 90)),
    in_style(PELK, "spr_mask_skewer_right", along(16, 1), turned(head, -90)),
};

}  // namespace
}  // namespace art
