#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/items/blocks/blocks.h"
#include "art/items/pickups/mushroom.h"
#include "art/items/pickups/powerups.h"
#include "art/lettering.h"
#include "art/picture.h"

// The marks that end a level: a paper straw with a windmill or a needle with a lantern, as tall as
// a mast; a jar whose sweets change; an open zip; and the shears that cut a bridge. Pale and still
// where nothing can be won yet.
namespace art {
namespace {

// clang-format off
constexpr Material kFoe     {{0x38184c, 0x602c7c, 0x9450b0, 0xc888dc, 0xf4d0ff}};
constexpr Material kNeedle  {{0x6b3a10, 0xb87018, 0xf0a828, 0xffd858, 0xfffbd0}};
constexpr Material kMastWood{{0x54302c, 0x8c5438, 0xc88c50, 0xf0c07c, 0xfff0c0}};
constexpr Material kNightAir{{0x10183c, 0x1c2c5c, 0x2c4480, 0x4868a8, 0x7c9cd0}};
constexpr Material kLinen   {{0x84705c, 0xb8a488, 0xe4d4b8, 0xf8ecd8, 0xfffaf0}};
// clang-format on

Figure faded(Figure f) {
  f.repaint([](const Material& m) { return mixed(m, 0x98a0b0, 0.75); });
  return f.ghostly(0.75);
}
Drawing disabled(const Drawing& drawing) {
  return [drawing](Style style, int frame) { return faded(drawing(style, frame)); };
}
Figure lit_by(Figure f, int look) {  // by day, in the dark, haunted, in the sky
  constexpr std::uint32_t kLights[] = {0, 0x243c80, 0x3c2c58, 0xf0c8d8};
  if (look == 0) return f;
  return f.repaint(
      [&](const Material& m) { return m == kCoin ? m : mixed(m, kLights[look], 0.25); });
}

// --- The mast -------------------------------------------------------------------------------

constexpr int kMast = 160, kTop = 8;

Figure mast(Style style, int look) {
  constexpr double kEye = kTop + 7;
  Figure f;
  if (style == ORVO) {  // a paper straw
    f.box(kLinen, 2.4, kTop + 2, 3.2, kMast, 0.4).tone(0.75);
    for (int y = kTop + 4; y < kMast; y += 8)
      f.polygon(kRoseCloth, {{2.4, y + 3.0}, {5.6, double(y)}, {5.6, y + 4.0}, {2.4, y + 7.0}})
          .tone(0.5)
          .bare();
    return f.runs_on();
  }
  f.limb(kNeedle, 4, kTop + 10, 4, kMast + 4, 1.5);
  f.ellipse(kNeedle, 4, kEye, 2.9, 5.8).soft().limb(kDark, 4, kEye - 2, 4, kEye + 2, 0.9).bare();
  f.path(kRoseCloth, {{4, kEye + 2}, {6, kEye + 7}, {4, kEye + 12}}, 0.7).bare().tone(0.25);
  for (int y = 40; y < kMast; y += 32)  // the thread winds around it
    for (int turn : {0, 3, 6}) f.dot(kRoseCloth, 1, 2, y + turn, 4, 1);
  return lit_by(f, look).runs_on();
}
// Orvo's straw has a paper windmill, pinned on beside it.
Figure windmill(Style, int frame) {
  constexpr double kX = 7.6, kY = 8, kSail = 6.2;
  const Material* const sheets[] = {&kRoseCloth, &kCoin, &kTealCloth, &kVioletCloth};
  Figure f;
  for (int i = 0; i < 4; ++i) {
    const double turn = (i + frame % 4 / 4.0) * std::numbers::pi / 2, c = std::cos(turn),
                 s = std::sin(turn);
    f.polygon(*sheets[i],
              {{kX, kY},
               {kX + kSail * c, kY + kSail * s},
               {kX + kSail * 0.75 * (c - s), kY + kSail * 0.75 * (s + c)}},
              0.3);
  }
  return f.limb(kDark, kX, kY, 15, kY, 0.6).bare().circle(kWhite, kX, kY, 1.5);
}
// On a stick of its own, which comes up out of the bag.
Figure little_windmill(Style style, int frame) {
  Figure f;
  f.limb(kMastWood, 14, 6, 14, 42, 0.8);
  return f.add(windmill(style, frame));
}
// From Kavra's needle hangs a lantern. The foes' is dark; the hero's brings light.
Figure lantern(const Material& paper, int frame) {
  const double sway = frame % 4 == 1 ? 0.6 : frame % 4 == 3 ? -0.6 : 0, x = 6.6 + sway;
  Figure f;
  f.path(kIron, {{15, 1.8}, {6.6, 1.8}, {x, 4}}, 0.6);
  f.ellipse(paper, x, 8.8, 5.2, 4.4);
  for (double rib : {-2.0, 2.0})
    f.curve(paper, {x + rib * 0.6, 5}, {x + rib * 1.5, 8.8}, {x + rib * 0.6, 12.6}, 0.4)
        .tone(0.25)
        .bare();
  return f.limb(kNeedle, x - 1.8, 4.6, x + 1.8, 4.6, 0.8)
      .limb(kNeedle, x - 1.8, 13.2, x + 1.8, 13.2, 0.8);
}
Figure foes_lantern(Style, int frame) { return lantern(kFoe, frame); }
Figure heroes_lantern(Style, int frame) {
  Figure f = lantern(kOrangeCloth, frame);
  return f.add(star(kWhite, 6.6, 8.8, 3).tint(kWhite));
}
Figure block(Style, int look) {
  Figure f;
  f.block(kTealCloth, 1, 1, 14, 14).bulge(5);
  for (int x : {4, 11}) f.dot(kTealCloth, 0, x, 4, 1, 8);  // its seams
  return lit_by(f.box(kNeedle, 5, 1, 6, 2.4, 0.6), look);
}
Figure placed_mast(Style style, int look) {
  Figure f = mast(style, look);
  f.move(12, -kTop)
      .add(block(style, look), 8, 152)
      .add(style == ORVO ? windmill(style, 0) : foes_lantern(style, 0), 0, 8);
  return f.runs_on();
}

// --- The jar ------------------------------------------------------------------------------------

Figure prize(int which) {
  return which == 0   ? mushroom(TESK, 0)
         : which == 1 ? fire_pepper(TESK, 0)
         : which == 2 ? star(kCoin, 8, 8, 6.4)
                      : spare_hood(TESK, 0);
}
// Its lid is a bonnet of cloth, tied on.
Figure jar(Style, int) {
  constexpr double kBonnet = 7;
  Figure f;
  f.box(kLinen, 3, 9, 26, 22, 5).bulge(2);
  f.polygon(kRoseCloth,
            {{7, 1.6}, {25, 1.6}, {28.6, 9.6}, {22, 8.4}, {16, 10}, {10, 8.4}, {3.4, 9.6}}, 1)
      .bulge(2);
  for (double x : {8.0, 14.0, 20.0}) f.dot(kWhite, 4, x, 3, 2, 2).dot(kWhite, 4, x + 2, 5, 2, 2);
  f.limb(kCoin, 6.4, kBonnet + 0.4, 25.6, kBonnet + 0.4, 0.8);
  return f.dot(kWhite, 4, 5, 14, 1, 10);
}
Figure motif(Style, int which) { return prize(which).move(8, 9); }
Figure placed_jar(Style style, int) {
  return Figure(jar(style, 0)).add(motif(style, 2)).move(0, 7);
}
Drawing flying(int which) {
  return [which](Style, int frame) {
    return prize(which).repaint(
        [&](const Material& m) { return frame % 2 ? mixed(m, 0xffffff, 0.35) : m; });
  };
}
// Over the last steps it grows dark, whatever the sky is like: the printer lays one veil of ink
// over the other, each cut in a bow of its own, and stars come out.
constexpr double kEvening = 310, kSky = 432, kDusk = 84, kInked = 0.5;
double veil(double x, double y) {
  constexpr int kVeils = 6;
  constexpr double kBow = 26, kLongBow = 190;
  const double from_dusk = x - kBow * (1 + std::sin((y + x / 2) / kLongBow * std::numbers::pi));
  return std::clamp(std::ceil(from_dusk / kEvening * kVeils * 1.3), 0.0, double{kVeils}) / kVeils *
         kInked;
}
Figure evening(Style, int) {
  Figure f;
  f.fill(kNightAir, kEvening, kSky).tone(0.3).opacity(veil);
  for (int i = 0; i < 44; ++i) {  // scattered, but not at random
    const double x = kDusk + std::fmod(i * 61.8, kEvening - kDusk - 8),
                 y = std::fmod(i * 97.3, 300);
    if (i % 4 == 0)
      f.add(star(kCoin, x, y, 2.2).bare());
    else
      f.dot(kCoin, 3 + i % 2, x, y);
  }
  return f.runs_on();
}
// And bunting, held up by a balloon at each knot.
Figure bunting(Style, int) {
  constexpr int kKnots = 4, kFlags = 7;
  constexpr double kReach = 72, kSag = 11, kFirst = 9, kLine = 27;
  const Material* const cloths[] = {&kOrangeCloth, &kTealCloth, &kVioletCloth, &kRoseCloth};
  Figure f;
  for (int knot = 0; knot < kKnots; ++knot) {
    const double from = kFirst + knot * kReach, to = from + kReach;
    f.curve(kLeather, {from, kLine}, {(from + to) / 2, kLine + kSag}, {to, kLine}, 0.7);
    for (int i = 0; i < kFlags; ++i) {
      const double way = (i + 0.5) / kFlags, x = from + kReach * way,
                   y = kLine + 2 * kSag * way * (1 - way);
      f.polygon(*cloths[(i + knot) % 4], {{x - 4, y}, {x + 4, y}, {x, y + 9}}, 0.3).bulge(2);
    }
  }
  for (int knot = 0; knot <= kKnots; ++knot) {
    const double x = kFirst + knot * kReach;
    f.limb(kLeather, x, 14, x, kLine, 0.6).bare();
    f.ellipse(*cloths[knot % 4], x, 8, 5.4, 6.4)
        .polygon(*cloths[knot % 4], {{x - 1.6, 16}, {x + 1.6, 16}, {x, 13.4}}, 0.3);
  }
  return f;
}

// --- The zip ------------------------------------------------------------------------------------

constexpr int kGate = 137;

// One of its tapes, with teeth towards the other.
Figure tape(Style, int right) {
  constexpr double kTooth = 8;
  Figure f;
  f.polygon(kRoseCloth, {{2, 3}, {10, 3}, {10, kGate + 4}, {2, kGate + 4}}, 1).bulge(1);
  for (int y = 6; y < kGate; y += 8) f.dot(kRoseCloth, 4, 4, y, 1, 5);
  for (double y = 5; y < kGate; y += kTooth) f.box(kCoin, 8, y, 6.6, 4.4, 1);
  return (right ? f.mirror(8) : f).runs_on();
}
// Its slider, with a tab to pull: the higher it is when he passes, the more he gets.
Figure slider(Style, int) {
  Figure f;
  f.polygon(kCoin, {{1.4, 1.4}, {30.6, 1.4}, {26, 6.6}, {6, 6.6}}, 0.6).bulge(1.4);
  return f.box(kTealCloth, 12, 2, 8, 4, 1);
}
Figure placed_gate(Style style, int) {
  return Figure(tape(style, 0)).add(slider(style, 0), 8, 9).add(tape(style, 1), 32).runs_on();
}

// What the height was worth, in thousands; its colours take turns.
Drawing number(const Material& ink) {
  return [&ink](Style, int digit) {
    const char32_t sign = U'0' + static_cast<char32_t>(digit);
    constexpr double kHigh = 36, kThick = 8;
    return big_letter(sign, (32 - big_letter_width(sign, kHigh, kThick)) / 2, 2, kHigh, kThick,
                      ink);
  };
}

// --- The shears ---------------------------------------------------------------------------------

// They stand on their rings, open and blunt, with a ribbon to cut as at a feast: one comes to them
// gladly. They will fall to the left and bite.
Figure shears(Style, int frame) {
  Figure half;
  half.limb(kCoin, 16, 18.6, 17.2, 4.4, 2.2, 1.8).bulge(1.6);
  half.limb(kTealCloth, 15.6, 19.4, 13.4, 23, 1.3);
  half.ring(kTealCloth, 11.6, 26.4, 3.9, 3.6, 1.9);
  half.turn(-18, 16, 18);
  Figure f = half;
  f.limb(kRoseCloth, 3, 10, 29, 10, 1.2).add(half.mirror(16));
  for (double side : {-1.0, 1.0})
    f.polygon(kRoseCloth,
              {{16 + 11 * side, 9},
               {16 + 14.6 * side, 12},
               {16 + 13.4 * side, 17},
               {16 + 11.8 * side, 15},
               {16 + 10 * side, 16.6}},
              0.3);
  f.circle(kWhite, 16, 17.6, 1.9);
  if (frame % 4 > 0) f.dot(kWhite, 4, 11, 2 + frame % 4 * 3, 1, 2);
  return f;
}
Figure support(Style, int) {
  Figure f;
  f.block(kStone, 1, 1, 30, 14).bulge(3);
  return f.box(kIron, 11, 0, 10, 4, 0.6);
}
Figure chain(Style, int) {
  Figure f;
  for (int i = 0; i < 5; ++i) f.ring(kIron, 2 + i * 7, 5, 4, i % 2 ? 1.4 : 2.6, 1.3);
  return f.runs_on();
}
Figure plank(Style, int) {
  Figure f;
  f.block(kWood, 1, 1, 14, 6).bulge(1.6);
  return f.dot(kIron, 4, 3, 3, 2, 2).dot(kIron, 4, 11, 3, 2, 2).limb(kIron, 1, 10, 15, 10, 1);
}

constexpr Frame kCell = {.width = 16, .height = 16};
constexpr Frame kFlag = {.width = 16, .height = 16, .frames = 4};
constexpr Frame pole(int frames) {
  return {.width = 8, .height = kMast, .frames = frames, .box = {2, kTop, 5, kMast - 1}};
}
constexpr Frame standing(int frames) { return {.width = 24, .height = 168, .frames = frames}; }
constexpr Frame kCard = {.width = 32, .height = 32, .frames = 4};
constexpr Frame kPosts = {.width = 16, .height = kGate, .frames = 2};
constexpr Frame kNumber = {.width = 32, .height = 40, .frames = 10};
constexpr Frame kSlider = {.width = 32, .height = 8};
constexpr Frame kShears = {.width = 32, .height = 32, .xorigin = 16, .yorigin = 31, .frames = 4};
constexpr Frame kWide = {.width = 32, .height = 16};

const Pictures pictures = {
    in_style(ORVO, "spr_ORVO_flagpole", pole(1), mast),
    in_style(ORVO, "spr_ORVO_flagpole_disabled", pole(1), disabled(mast)),
    in_style(KAVRA, "spr_KAVRA_flagpole", pole(4), mast),
    in_style(KAVRA, "spr_KAVRA_flagpole_disabled", pole(4), disabled(mast)),
    in_style(ORVO, "spr_ORVO_flag", kFlag, windmill),
    in_style(KAVRA, "spr_KAVRA_flag_vorgo", kFlag, windmill),
    in_style(KAVRA, "spr_KAVRA_flag_pelto", kFlag, heroes_lantern),
    in_style(ORVO, "spr_mini_flag", {.width = 16, .height = 44, .frames = 4}, little_windmill),
    in_styles({ORVO, KAVRA}, "flag_base", {.width = 16, .height = 16, .frames = 4}, block),
    in_style(ORVO, "spr_ORVO_meta_res", standing(1), placed_mast),
    in_style(KAVRA, "spr_KAVRA_meta_res", standing(4), placed_mast),

    in_style(TESK, "spr_TESK_goalbox", {.width = 32, .height = 32}, jar),
    in_style(TESK, "spr_TESK_goalcard", kCard, motif),
    in_style(TESK, "spr_TESK_goalcard_disabled", kCard, disabled(motif)),
    in_style(TESK, "spr_TESK_goalcard_mush", {.width = 16, .height = 16, .frames = 2}, flying(0)),
    in_style(TESK, "spr_TESK_goalcard_flower", {.width = 16, .height = 16, .frames = 2}, flying(1)),
    in_style(TESK, "spr_TESK_goalcard_star", {.width = 16, .height = 16, .frames = 2}, flying(2)),
    in_style(TESK, "spr_TESK_goalcard_1up", {.width = 16, .height = 16, .frames = 2}, flying(3)),
    in_style(TESK, "spr_TESK_goal_draw", {.width = 307, .height = 48, .yorigin = 24}, bunting),
    as(Role::backdrop, in_style(TESK, "spr_TESK_bg_goal", {.width = 310, .height = 432}, evening)),
    in_style(TESK, "spr_TESK_meta_res", {.width = 32, .height = 40}, placed_jar),

    in_style(PELK, "spr_goalgate", kPosts, tape),
    in_style(PELK, "spr_goalgate_disabled", kPosts, disabled(tape)),
    in_style(PELK, "spr_goal", kSlider, slider),
    in_style(PELK, "spr_goal_disabled", kSlider, disabled(slider)),
    in_style(PELK, "spr_goal_bonus", kNumber, number(kCoin)),
    in_style(PELK, "spr_goal_bonus2", kNumber, number(kRoseCloth)),
    in_style(PELK, "spr_PELK_meta_res", {.width = 48, .height = kGate}, placed_gate),

    in_all_styles({"spr_ORVO_axe", "spr_TESK_axe", "spr_axe_pelk", "spr_KAVRA_axe"}, kShears,
                  shears),
    one_sheet("spr_axe_disabled", {.width = 32, .height = 32, .xorigin = 16, .yorigin = 31},
              disabled(shears)),
    one_sheet("spr_axe_support", kWide, support),
    one_sheet("spr_cadena", kWide, chain),
    one_sheet("spr_castle_floor", kCell, plank),
    one_sheet("spr_hacha_res", {.width = 32, .height = 32, .yorigin = 47}, shears),
    one_sheet("spr_hacha2_res", {.width = 32, .height = 16, .yorigin = 16}, support),
};

}  // namespace
}  // namespace art
