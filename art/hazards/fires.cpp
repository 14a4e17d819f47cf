#include <cmath>
#include <numbers>

#include "art/picture.h"

// What burns: the gas ring, whose flame grows before it hurts, and the red-hot toasting fork that
// turns.
namespace art {
namespace {

// clang-format off
constexpr Material kBlaze {{0x7c1410, 0xc83418, 0xfc7420, 0xffc038, 0xfff4b0}};
constexpr Material kBurner{{0x201828, 0x40344c, 0x6c5c74, 0xa898a8, 0xe8dce0}};
// clang-format on

constexpr int kTall = 64, kHub = kTall - 8;  // the burner's middle

// A ring on top, and the knob that turns it up; that of the one that burns in turn is at "low".
Figure burner(bool inverted) {
  Figure f;
  f.block(kBurner, 1, 3.6, 14, 11.4).bulge(2);
  f.box(kIron, 3, 1, 10, 3, 0.4).tone(0.2);
  for (int x : {4, 7, 10}) f.dot(kBlaze, 3, x, 2, 2, 1);
  f.circle(kBone, 8, 9.8, 3.6).tone(0.9);
  const Point mark = inverted ? Point{11, 9.8} : Point{8, 6.8};
  return f.limb(inverted ? kPipe : kBlaze, 8, 9.8, mark.x, mark.y, 0.9).bare().tone(0.3);
}

Figure flame(double height, double width, double sway) {
  const double low = kHub - 8;
  Figure f;
  f.curve(kBlaze, {8, low - 1}, {8 + sway, low - height * 0.5}, {8 - sway, low - height + 1}, width,
          0.6);
  f.curve(kBlaze, {8, low - 1}, {8 + sway, low - height * 0.4}, {8 - sway, low - height * 0.7},
          width * 0.5, 0.4)
      .tone(0.95)
      .bare();
  return f;
}
// Nothing, a spark, and two sizes of a small flame: these warn.
Figure ignition(Style, int frame) {
  constexpr double kHeights[] = {0, 6, 11, 18};
  return frame == 0 ? Figure() : flame(kHeights[frame], 1.4 + frame * 0.6, 0.5);
}
// The full one has tongues at its sides that run up it.
Figure full_flame(Style, int frame) {
  const double turn = frame * std::numbers::pi / 2, low = kHub - 8;
  Figure f;
  for (int i = 0; i < 3; ++i) {
    const double up = std::fmod(i / 3.0 + frame / 12.0, 1.0), side = i % 2 ? 1 : -1;
    const double y = low - 6 - 26 * up, out = 4.4 - 1.6 * up;
    f.curve(kBlaze, {8 + side * 2, y}, {8 + side * (out + 1.6), y - 3}, {8 + side * out, y - 9},
            2.2 - up, 0.4);
  }
  f.add(flame(45 + 2 * std::cos(turn), 5, 2 * std::sin(turn)));
  return f;
}
// For the editor: a burner with its flame lit, or still small.
Figure placed(Style, int kind) {
  Figure f = flame(kind == 0 ? 7 : 4, 2.6, 0.4).move(0, 15 - kHub);
  return f.add(burner(kind == 1).scale(0.86, 0.62, 8, 15));
}

// The fork is made of pieces that overlap by half, however long it is: its shaft, and the tines at
// its end.
enum { SHAFT, TINES };
Figure fork(Style, int piece) {
  const double end = piece == SHAFT ? 18 : 6;
  Figure f;
  if (piece == TINES) {
    for (double y : {3.2, 8.0, 12.8}) f.limb(kBlaze, 6, y, 14.4, y, 1.3, 0.5).soft().tone(0.5);
    f.limb(kBlaze, 6, 3.2, 6, 12.8, 1.3).soft().tone(0.5);
  }
  f.box(kBlaze, -2, 5.8, end + 2, 4.4, 0).soft().tone(0.5);
  f.box(kBlaze, -2, 7, end + 2, 2, 0).bare().tone(1);
  return f.runs_on();
}
Figure hub(Style, int) {
  Figure f;
  f.block(kBurner, 1, 1, 14, 14).bulge(2);
  return f.circle(kIron, 8, 8, 5.6).bulge(1.4);
}
Figure bar(Style style, int) {
  Figure shaft;
  for (int i = 1; i < 3; ++i) shaft.add(fork(style, SHAFT), 8 * i);
  return shaft.add(fork(style, TINES), 24).add(hub(style, 0));
}

constexpr Frame kFlame = {.width = 16, .height = kTall, .xorigin = 8, .yorigin = kHub, .frames = 4};
constexpr Frame kTile = {.width = 16, .height = 16};
constexpr Frame kCentred = {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

// Solid where the full flame burns, turned as it is.
Entries mask(const char* name, Frame frame, Box box) {
  frame.box = box;
  return in_style(PELK, name, frame, [](Style, int) { return Figure(); });
}
constexpr Frame upright(int yorigin) {
  return {.width = 16, .height = kTall, .xorigin = 8, .yorigin = yorigin};
}
constexpr Frame lying(int xorigin) {
  return {.width = kTall, .height = 16, .xorigin = xorigin, .yorigin = 8};
}

const Pictures pictures = {
    in_all_styles("soplete_ignition", kFlame, ignition),
    in_all_styles("soplete_flame", kFlame, full_flame),
    one_sheet("spr_soplete_base", kCentred, [](Style, int) { return burner(false); }),
    one_sheet("spr_soplete_res",
              {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 2}, placed),
    mask("spr_soplete_mask_up", upright(kHub), {4, 4, 11, kHub - 9}),
    mask("spr_soplete_mask_down", upright(8), {4, 17, 11, kTall - 5}),
    mask("spr_soplete_mask_left", lying(kHub), {4, 4, kHub - 9, 11}),
    mask("spr_soplete_mask_right", lying(8), {17, 4, kTall - 5, 11}),
    one_sheet("spr_firebar_base", kTile, hub),
    one_sheet("spr_firebar", {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 2},
              fork),
    placeholder("spr_firebar_res", {.width = 40, .height = 16, .box = {0, 0, 15, 15}}, bar, 0),
};

}  // namespace
}  // namespace art
