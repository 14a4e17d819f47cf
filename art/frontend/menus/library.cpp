#include <cmath>

#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"
#include "art/ui/level_card.h"

// The library: levels lie in drawers, folded like pieces of patchwork, and the robot keeps them.
namespace art {
namespace {

constexpr int kWide = 384, kHigh = 216;
constexpr int kCoverHeight = 46, kFootHeight = 8;
constexpr int kLeft = 38, kTop = 55, kColumn = 104, kRow = 52;  // of the first card, to the next

// clang-format off
constexpr Material kDrawer {{0x15112b, 0x1f193d, 0x2c2552, 0x3a316a, 0x4e4488}};
constexpr Material kTin    {{0x23405e, 0x3a6c8c, 0x62a4ba, 0x9cd4dc, 0xe4fbfa}};
// clang-format on

// --- The levels ------------------------------------------------------------------------------

constexpr int kCardWidth = 96, kCardHeight = 46;

enum Pattern { HILLS, DOTS, WAVES, STARS };
struct Cloth {
  const Material &ground, &thread;
  Pattern pattern;
};
const Cloth kCloths[] = {
    {kTealCloth, kLeaf, HILLS},       {kOrangeCloth, kCoin, DOTS}, {kBlueCloth, kTin, WAVES},
    {kVioletCloth, kCoin, STARS},     {kRoseCloth, kLinen, HILLS}, {kLeaf, kGrass, DOTS},
    {kBlueScale, kLinen, WAVES},      {kRedShell, kCoin, STARS},   {kBlueCloth, kRoseCloth, HILLS},
    {kVioletCloth, kRoseCloth, DOTS}, {kTealCloth, kCoin, STARS},  {kWood, kOrangeCloth, WAVES},
};

Figure star(const Material& thread, double x, double y) {
  constexpr double kLong = 4, kShort = 1.2;
  std::vector<Point> corners;
  for (int i = 0; i < 8; ++i) {
    const double angle = i * 0.7854, reach = i % 2 ? kShort * 1.4 : kLong;
    corners.push_back({x + reach * std::sin(angle), y - reach * std::cos(angle)});
  }
  Figure f;
  return f.polygon(thread, corners, 0.3).bare().tone(0.75);
}

// Sewn on, from one side to the other.
Figure sewn(const Cloth& cloth, double left, double middle, double right) {
  Figure f;
  const Material& thread = cloth.thread;
  for (int i = 0; i < 6; ++i) {
    const double x = left + (right - left) * (i + 0.5) / 6, up = i % 2 ? 3.4 : -3.4;
    if (cloth.pattern == HILLS)
      f.polygon(thread, {{x - 7, middle + 8}, {x, middle - 4}, {x + 7, middle + 8}}, 0.4)
          .bare()
          .tone(0.7);
    if (cloth.pattern == DOTS) f.circle(thread, x, middle + up, 2.4).bare().tone(0.75);
    if (cloth.pattern == STARS) f.add(star(thread, x, middle + up));
    if (cloth.pattern == WAVES)
      for (double y : {middle - 1.6, middle + 6})
        f.curve(thread, {x - 7, y}, {x, y - 8}, {x + 7, y}, 0.8).bare().tone(0.75);
  }
  return f;
}

Figure folded(Style, int which) {
  const Cloth& cloth = kCloths[which];
  Figure f = patch(1, 1, kCardWidth - 2, kCardHeight - 2);
  f.box(cloth.ground, 4, 4, kCardWidth - 8, 21, 1.6).bulge(1.4);
  f.add(sewn(cloth, 5, 14.5, kCardWidth - 5));
  return f.add(seam(7, 6.2, kCardWidth - 7, 6.2)).add(seam(7, 22.8, kCardWidth - 7, 22.8));
}

// --- The screen ------------------------------------------------------------------------------

Figure drawers(Style, int) {
  Figure f;
  f.fill(kDrawer, kWide, kHigh).tone(0.35);
  for (int column = 0; column < 3; ++column)
    for (int row = 0; row < 4; ++row)
      f.box(kDrawer, kLeft - 2 + kColumn * column, kTop - 2 + kRow * row, kColumn - 4, kRow - 2, 3)
          .bulge(1)
          .tone(0.2);
  return f.runs_on();
}

Figure cover(Style, int) {
  Figure f = felt(-6, -10, kWide + 12, kCoverHeight + 9, 3);
  f.add(big_text("BIBLIOTECA", 66, 13, 18, 4, kCoin));
  f.add(patch(284, 9, 62, 22));
  return f.add(level_card(288, 13.6, 17, 12)).runs_on();
}

Figure foot(Style, int) { return felt(-6, 1, kWide + 12, 30, 3).runs_on(); }

// Whoever looks for a level to work on is told so.
Figure tabs(Style, int picks) {
  if (!picks) return {};
  Figure f = patch(1, 1, 66, 14, kGlow);
  return f.add(small_text("Elige un nivel", 5, 2, kWhite));
}

// It looks around, and sometimes blinks.
constexpr int kHeadFrames = 48;
Figure librarian(Style, int frame) {
  const double look = std::round(1.4 * std::sin(frame * 6.2832 / kHeadFrames) * 2) / 2;
  const bool blinks = frame == 20 || frame == 21, glows = frame / 12 % 2 == 0;
  Figure f;
  f.limb(kTin, 30, 13, 30, 7, 1).circle(glows ? kGlow : kRedShell, 30, 6, 2.4).bulge(1.2);
  f.limb(kTin, 15, 34, 12, 41, 2).limb(kTin, 45, 34, 48, 41, 2);
  f.box(kTin, 18, 31, 24, 18, 3).bulge(2.4);
  f.add(level_card(21, 34, 18, 11));
  f.box(kTin, 16, 12, 28, 18, 4.6).bulge(3);
  f.box(kDark, 19.4, 16, 21.2, 9.4, 3).bare().tone(0.3);
  for (double x : {25.0, 35.0})
    f.ellipse(kCoin, x + look, 20.6, 2.2, blinks ? 0.5 : 2.2).bare().tone(0.9);
  return f.runs_on();
}

Figure rail(Style, int) { return Figure().box(kFelt, 2, 1, 8, 163, 4).bulge(1); }

Figure reload(Style, int awake) {
  Figure f = patch(1, 1, 22, 22, awake ? kGlow : kLinen);
  f.arc(kFelt, 12, 12, 5.4, 60, 360, 2).bare().tone(0.3);
  return f.polygon(kFelt, {{14, 12}, {21, 12}, {17.4, 7.6}}, 0.3).bare().tone(0.3);
}

// --- One level -------------------------------------------------------------------------------

constexpr int kDetailWidth = 320, kDetailHeight = 148;
Figure detail(Style, int) {
  Figure f = felt(1, 1, kDetailWidth - 2, kDetailHeight - 2, 6);
  return f.add(patch(10, 22, 112, 55));  // the frame of its picture
}

constexpr int kDeedWidth = 84, kDeedHeight = 28;
Figure deed(Style, int state) {
  enum { PLAIN, DOWN };
  return patch(1, 1, kDeedWidth - 2, kDeedHeight - 2, state == DOWN ? kGlow : kLinen);
}

Figure deed_icon(Style, int which) {
  Figure f;
  if (which == 0) f.polygon(kLeaf, {{4.4, 3.6}, {14.6, 9}, {4.4, 14.4}}, 1).bulge(1.6);
  if (which == 1) {
    f.limb(kGlow, 5.4, 12.6, 13, 5, 1.9).limb(kRoseCloth, 13.4, 4.6, 14.2, 3.8, 1.9);
    f.polygon(kDark, {{3, 15}, {3.8, 11.4}, {6.6, 14.2}}, 0.2).bare().tone(0.3);
  }
  if (which == 2) {
    f.circle(kPipe, 9, 9, 6.2).bulge(2);
    f.ellipse(kLeaf, 7, 7, 2.6, 2)
        .bare()
        .tone(0.7)
        .ellipse(kLeaf, 11.4, 11, 2.2, 1.6)
        .bare()
        .tone(0.6);
  }
  return f;
}

// The second press on it counts.
Figure bin(Style, int armed) {
  Figure f = patch(1, 1, 30, 26, armed ? kRedShell : kLinen);
  const double lid = armed ? -16 : 0;
  f.polygon(kIron, {{10, 10}, {22, 10}, {20.6, 22}, {11.4, 22}}, 0.8).bulge(1.4);
  for (double x : {13.6, 16.0, 18.4}) f.limb(kIron, x, 12.6, x, 19.6, 0.4).bare().tone(0.2);
  Figure top;
  top.limb(kIron, 9, 7.6, 23, 7.6, 1.1).limb(kIron, 14.4, 5.6, 17.6, 5.6, 0.8);
  return f.add(top.turn(-lid, 9, 7.6));
}

// --- Stamps: what a level is like ------------------------------------------------------------

void sign(Figure& f, int tag) {
  auto ink = [&f]() -> Figure& { return f.bare().tone(0.95); };
  const Material& m = kWhite;
  switch (tag) {
    case 0:  // traditional: the wanderer himself, in hood and scarf
      f.curve(m, {14, 12}, {11, 5}, {7, 11}, 2.4, 0.9), ink();
      f.circle(m, 18, 17, 8), ink(), f.ellipse(kSkin, 19, 18, 5.8, 5.4).bare().tone(0.8);
      for (double x : {17.2, 22.0}) f.limb(kDark, x, 16.4, x, 18.2, 0.9).bare().tone(0);
      f.arc(kDark, 19.8, 19.4, 2.4, 220, 320, 0.8).bare().tone(0);
      f.limb(m, 12.4, 26.6, 23.6, 26.6, 1.5), ink();
      break;
    case 1:  // a puzzle's piece
      f.box(m, 12, 14, 11, 11, 1), ink(), f.circle(m, 17.5, 12.4, 2.6), ink();
      f.circle(m, 24.6, 19.4, 2.6), ink();
      break;
    case 2:  // against the clock
      f.ring(m, 18, 19, 7, 7, 2), ink(), f.limb(m, 18, 19, 18, 15, 0.8), ink();
      f.limb(m, 18, 10, 18, 9.4, 1.4), ink();
      break;
    case 3:  // scrolls by itself
      for (double x : {11.0, 17.0, 23.0})
        f.path(m, {{x - 1, 13}, {x + 3, 18}, {x - 1, 23}}, 1.1), ink();
      break;
    case 4:  // a cog
      for (int i = 0; i < 8; ++i)
        f.limb(m, 18, 18, 18 + 8.4 * std::sin(i * 0.7854), 18 - 8.4 * std::cos(i * 0.7854), 1.3),
            ink();
      f.ring(m, 18, 18, 6, 6, 3), ink();
      break;
    case 5:  // short and strong: a flash
      f.polygon(m, {{20, 9}, {12, 19.4}, {17, 19.4}, {15.6, 27}, {24, 16}, {19, 16}}, 0.4), ink();
      break;
    case 6:  // a cup
      f.polygon(m, {{12, 10}, {24, 10}, {22, 18}, {14, 18}}, 1), ink();
      f.limb(m, 18, 18, 18, 23, 1), ink(), f.limb(m, 14, 25, 22, 25, 1.2), ink();
      break;
    case 7:  // one theme: a flag
      f.limb(m, 13, 9.6, 13, 26, 1), ink();
      f.polygon(m, {{14, 10}, {25, 13.4}, {14, 17.4}}, 0.6), ink();
      break;
    case 8:  // a note
      f.ellipse(m, 14.6, 23, 3.4, 2.6), ink(), f.limb(m, 17.2, 22.6, 17.2, 10.6, 0.8), ink();
      f.curve(m, {17.2, 10.6}, {22, 12}, {22, 17}, 1), ink();
      break;
    case 9:  // a brush
      f.limb(m, 24.6, 10.6, 17, 19, 1.2), ink(), f.ellipse(m, 14.4, 22, 3.6, 2.6, 40), ink();
      break;
    case 10:  // a target
      f.ring(m, 18, 18, 8, 8, 1.8), ink(), f.circle(m, 18, 18, 3.4), ink();
      break;
    case 11:  // shots
      for (double y : {13.0, 18.0, 23.0})
        f.limb(m, 12 + y / 6, y, 16 + y / 6, y, 0.7), ink(), f.circle(m, 20 + y / 6, y, 2), ink();
      break;
    case 12:  // a crown: bosses
      f.polygon(m, {{10.6, 13}, {14.6, 17}, {18, 10.4}, {21.4, 17}, {25.4, 13}, {24, 24}, {12, 24}},
                0.5),
          ink();
      break;
    case 13:  // one alone
      f.circle(m, 18, 13, 3.6), ink(),
          f.polygon(m, {{13, 25}, {15, 18.6}, {21, 18.6}, {23, 25}}, 1);
      ink();
      break;
    default:  // a sword
      f.limb(m, 23.6, 11, 15, 21, 1.5), ink(), f.limb(m, 12.6, 17.6, 18, 22.8, 1.1), ink();
      f.limb(m, 13.8, 22.2, 11.8, 24.6, 1.1), ink();
  }
}

Figure stamp(Style, int tag) {
  const Material* kInks[] = {&kRedShell, &kBlueCloth, &kOrangeCloth, &kTealCloth, &kVioletCloth};
  const Material& ink = *kInks[tag % 5];
  Figure f;
  for (int i = 0; i < 12; ++i)
    f.circle(ink, 18 + 14 * std::sin(i * 0.5236), 18 - 14 * std::cos(i * 0.5236), 2.8).soft();
  f.circle(ink, 18, 18, 14.4).bulge(1.4).soft();
  f.ring(kWhite, 18, 18, 12.6, 12.6, 0.7).bare().tone(0.9).opacity(0.6);
  sign(f, tag);
  return f.turn(8, 18, 18);
}

const Pictures pictures = {
    in_style(KAVRA, "bg_biblioteca", {.width = kWide, .height = kHigh}, drawers),
    in_style(KAVRA, "spr_gb_cover1", {.width = kWide, .height = kCoverHeight}, cover),
    in_style(KAVRA, "spr_gb_cover2", {.width = kWide, .height = kFootHeight}, foot),
    in_style(KAVRA, "spr_biblioteca_tabs", {.width = 68, .height = 16, .frames = 2}, tabs),
    in_style(KAVRA, "spr_biblioteca_head",
             {.width = 60, .height = kCoverHeight, .frames = kHeadFrames}, librarian),
    in_style(KAVRA, "spr_gb_button",
             {.width = kCardWidth,
              .height = kCardHeight,
              .frames = static_cast<int>(std::size(kCloths))},
             folded),
    in_style(KAVRA, "spr_scrollbar2", {.width = 12, .height = 165}, rail),
    in_style(KAVRA, "spr_btn_reload", {.width = 24, .height = 24, .frames = 2}, reload),

    in_style(KAVRA, "spr_gb_level", {.width = kDetailWidth, .height = kDetailHeight}, detail),
    in_style(KAVRA, "spr_gb_btn", {.width = kDeedWidth, .height = kDeedHeight, .frames = 2}, deed),
    in_style(KAVRA, "spr_gb_btn_icons", {.width = 18, .height = 18, .frames = 3}, deed_icon),
    in_style(KAVRA, "spr_gb_delete", {.width = 32, .height = 28, .frames = 2}, bin),
    in_style(KAVRA, "spr_stamps", {.width = 36, .height = 36, .frames = 15}, stamp),
};

}  // namespace
}  // namespace art
