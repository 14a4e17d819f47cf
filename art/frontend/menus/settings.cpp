#include "art/hero/wanderer.h"
#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"

// The settings: a sheet over the whole view, switches that slide, and tiles of which one is chosen.
namespace art {
namespace {

constexpr int kTile = 28, kTileHigh = 24;
constexpr double kTrack = 84;

Figure sheet(Style, int) {
  Figure f = felt(2, 2, 380, 212, 7);
  f.limb(kThread, 10, 27, 374, 27, 0.5).bare().tone(0.4).opacity(0.6);
  f.box(kLinen, 9, 31, 208, 174, 4).bulge(1.4);
  return f.box(kLinen, 222, 31, 153, 146, 4).bulge(1.4);
}

Figure toggle(Style, int off) {
  Figure f = patch(1, 1, 198, 15);
  f.limb(off ? kFaded : kLeaf, 7, 8.5, 15, 8.5, 4).bulge(1.4);
  return f.circle(kWhite, off ? 7 : 15, 8.5, 3.6).bulge(1.6);
}

Figure tile(Style, int state) {
  enum { PLAIN, CHOSEN, GREY };
  return patch(1, 1, kTile - 2, kTileHigh - 2,
               state == CHOSEN ? kGlow
               : state == GREY ? kFaded
                               : kLinen);
}

// A larger screen in each; the fifth is for who knows what.
Figure display(Style, int size) {
  if (size == 4) return big_text("?", 10.4, 6, 12, 3, kFaded);
  const double width = 10 + size * 3.4, height = width * 0.6;
  Figure f;
  f.limb(kIron, 14, 15, 14, 19, 1).limb(kIron, 10.6, 19.6, 17.4, 19.6, 0.9);
  f.box(kIron, 14 - width / 2, 10.4 - height / 2, width, height, 0.8).bulge(1);
  return f.box(kPipe, 15.2 - width / 2, 11.6 - height / 2, width - 2.4, height - 2.4, 0.4)
      .fade(0.9, 0.4)
      .soft();
}

Figure character(Style, int who) {
  const Character* all[] = {&kPelto, &kBrask, &kQuib, &kLirra};
  return who == 4 ? display(KAVRA, 4) : portrait(*all[who], {14, 12});
}

Figure fps(Style, int shown) {
  Figure f = patch(1, 1, 27, 16, shown ? kGlow : kLinen);
  return f.add(big_text("FPS", 5.4, 5.4, 7, 1.6, shown ? kWhite : kFelt, 0.8));
}

// Four corners of a screen.
Figure full_screen(Style, int on) {
  Figure f = patch(1, 1, 27, 16, on ? kGlow : kLinen);
  const Material& ink = on ? kWhite : kFelt;
  for (const double x : {-1.0, 1.0})
    for (const double y : {-1.0, 1.0}) {
      const double left = 14.5 + 7 * x, top = 9 + 4 * y;
      f.limb(ink, left, top, left - 3.4 * x, top, 0.8).bare();
      f.limb(ink, left, top, left, top - 2.2 * y, 0.8).bare();
    }
  return f;
}

Figure slider(Style, int filled) {
  return Figure().limb(filled ? kGlow : kFaded, 3, 5, kTrack - 3, 5, 2.2).bulge(1);
}

Figure knob(Style, int held) {
  return Figure()
      .circle(held ? kGlow : kLinen, 8, 8, 6.4)
      .bulge(2)
      .circle(kFelt, 8, 8, 1.6)
      .bare()
      .tone(0.5);
}

Figure icon(Style, int) {
  Figure f;
  for (double y : {4.0, 9.0, 14.0}) f.limb(kThread, 2, y, 14, y, 0.8).bare().tone(0.6);
  for (auto [x, y] : {Point{5, 4}, {11, 9}, {6, 14}}) f.circle(kGlow, x, y, 2.2).bulge(1);
  return f;
}

const Pictures pictures = {
    in_style(KAVRA, "spr_settings_icon", {.width = 16, .height = 18}, icon),
    in_style(KAVRA, "spr_settings_panel", {.width = 384, .height = 216}, sheet),
    in_style(KAVRA, "spr_settings_toggle", {.width = 200, .height = 17, .frames = 2}, toggle),
    in_style(KAVRA, "spr_settings_tile", {.width = kTile, .height = kTileHigh, .frames = 3}, tile),
    in_style(KAVRA, "spr_settings_display", {.width = kTile, .height = kTileHigh, .frames = 5},
             display),
    in_style(KAVRA, "spr_settings_player", {.width = kTile, .height = kTileHigh, .frames = 5},
             character),
    in_style(KAVRA, "spr_selecting_fps", {.width = 29, .height = 18, .frames = 2}, fps),
    in_style(KAVRA, "spr_selecting_full_screen", {.width = 29, .height = 18, .frames = 2},
             full_screen),
    in_style(KAVRA, "spr_slider",
             {.width = static_cast<int>(kTrack), .height = 10, .yorigin = 5, .frames = 2}, slider),
    in_style(KAVRA, "spr_st_slider",
             {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 2}, knob),
};

}  // namespace
}  // namespace art
