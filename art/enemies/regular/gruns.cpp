#include "art/enemies/regular/gruns.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "art/enemies/parts.h"
#include "art/hazards/thrown.h"
#include "art/picture.h"

// Gloves with a trade. What they throw they hold beside them, lower than their round fingertips:
// there one may land. An oven glove hurls forks, a gauntlet flames, a woollen mitten throws
// ice, a butler's glove a hanger that comes back. The heavy one is a boxing glove and hurls forks,
// too.
namespace art {
namespace {

constexpr double kGround = 23, kMiddle = 9.9;
constexpr Material kIce{{0x1c4c90, 0x3c88d0, 0x84ccf8, 0xc0ecff, 0xffffff}};
constexpr Material kWool{{0x1c3c7c, 0x2c68b4, 0x50a0e0, 0x98d4f8, 0xe8faff}};

constexpr Material kPlum{{0x201030, 0x402454, 0x6c4484, 0xa078b4, 0xd8bce4}};

enum Trade { COOK, STOKER, ICEMAN, BUTLER, BOXER };
// A mitten has no fingers, and a boxing glove is as round as a ball. `grip` is where it holds what
// it will throw.
enum Cloth { FINGERS, MITTEN, BALL };
struct Glove {
  Material cloth, cuff;
  Cloth cut;
  Point grip;
};
const Glove kGloves[] = {{kRedShell, kBone, MITTEN, {3.6, 15}},
                         {kOrangeCloth, kCoin, FINGERS, {3.7, 16.4}},
                         {kWool, kWhite, MITTEN, {3.8, 14.4}},
                         {kVioletCloth, kBone, FINGERS, {3.7, 14.4}},
                         {kPlum, kCoin, BALL, {3.4, 16.4}}};

// Its hook is at the top; it turns about 0, 0.
Figure hanger() {
  Figure f;
  f.path(kCoin, {{-5.4, 4}, {-3.6, 1.2}, {0, -0.6}, {3.6, 1.2}, {5.4, 4}}, 1.2);
  return f.path(kRedShell, {{0, -1.4}, {0, -3.6}, {1.8, -4.6}, {0.8, -6}, {-1, -5.6}}, 0.6);
}

// Its grip is at 0, 0.
Figure tool(Trade trade) {
  Figure f;
  switch (trade) {
    case COOK:
    case BOXER:
      return fork().scale(0.9, 0.9, 0, 0);
    case STOKER:
      return f
          .polygon(kRedShell,
                   {{-2.6, -0.4}, {-2.3, -3.6}, {-0.4, -7.2}, {0.8, -4}, {2.4, -4.4}, {2.6, -0.4}},
                   0.4)
          .ellipse(kCoin, -0.2, -3, 1.5, 2)
          .soft()
          .tone(0.75);
    case ICEMAN:
      return f.box(kIce, -2.7, -5.4, 5, 5, 0.4)
          .tone(0.85)
          .limb(kIce, -1.4, -2.2, 0.2, -3.8, 0.4)
          .bare()
          .tone(0.5);
    case BUTLER:
      return hanger().scale(0.56, 0.74, 0, 0).move(0.6, -4.4);
  }
  return f;
}

// Where he is in his walk, and what he does: he draws the tool back by so many px and swings it
// forward, 0 to 1.
struct Pose {
  double way = 0, lift = 0, swing = 0, crouch = 0;
  bool armed = true, airborne = false;
};

// A hand's own cut: half its width, and where its middle finger ends.
struct Cut {
  double wide, tip;
};
constexpr std::array<Cut, kStyles> kCuts = {{{3.4, 8.8}, {3, 8}, {3.9, 9.2}, {3.4, 8.8}}};

Figure glove(Style style, Trade trade, const Pose& pose, double size = 1) {
  const Glove& look = kGloves[trade];
  const double up = 0.6 * rise(pose.way) - pose.crouch, lean = 2 * pose.swing - 0.2 * pose.lift;
  const double wide = look.cut == BALL ? 4.2 : kCuts[style].wide;
  const double tip = kCuts[style].tip - up, knuckles = tip + 4;
  const Point grip{look.grip.x + 1.5 * pose.swing,
                   look.grip.y - up - 0.4 * pose.lift + 2 * pose.swing};
  Figure f;
  if (pose.armed) f.add(tool(trade), grip.x, std::round(grip.y));
  if (pose.airborne)
    for (double x : {6.4, 11.2}) f.limb(kLeather, x, 19.4 - up, x - 0.6, 21.6, 1);
  else
    f.add(feet(kLeather, pose.way, 9.4, 4.6, kGround, 1));
  f.path(look.cloth, {{kMiddle, 17 - up}, {grip.x + 1, grip.y + 1.6}, {grip.x - 0.2, grip.y - 0.6}},
         2, 1.3);
  if (look.cut == FINGERS)
    for (double finger : {-1.0, 1.0, 0.0}) {
      const double x = kMiddle + finger * (wide - 1.2);
      f.limb(look.cloth, x, knuckles, x + lean, tip + std::abs(finger), 1.5);
      if (style == ORVO) f.tone(finger == 0 ? 0.5 : 0.25);  // its sheets have no lines between them
    }
  else
    f.ellipse(look.cloth, kMiddle + 0.5 * lean, knuckles + 0.4, wide + 0.2, knuckles + 1.8 - tip);
  f.box(look.cloth, kMiddle - wide - 0.2, knuckles, 2 * wide + 0.4, 18.4 - up - knuckles, 1.4)
      .soft();
  f.box(look.cloth, kMiddle - wide - 0.6, 17.8 - up, 2 * wide + 1.2, 2.4, 0.6);
  f.limb(look.cuff, kMiddle - wide, 17.6 - up, kMiddle + wide, 17.6 - up, 0.6).soft();
  f.scale(size, size, 0, 0).as_drawn();
  const double left = std::round((kMiddle + 0.5 * lean) * size),
               top = std::round((knuckles + 0.8) * size);
  if (size > 1) return f.add(face(left, top, {"##..##", "o####o", "oo##oo"}));
  return f.add(face(left, top, {"#..#", "o##o"}));
}

Drawing walk(Trade trade, double size = 1) {
  return [=](Style style, int frame) {
    return glove(style, trade, {.way = stride(style, frame)}, size);
  };
}

// Kavra's pictures are rules: he lets go, takes off and lands in frames of theirs.
struct Cues {
  int throws, lets_go, jumps, takes_off, lands;
};
constexpr Cues kLight{26, 17, 26, 7, 18}, kHeavyCues{20, 13, 20, 3, 12};

// The tool goes up and back and waits there; the hand comes down empty.
Drawing throwing(Trade trade, const Cues& cues, double size = 1) {
  return [=](Style style, int frame) {
    if (style != KAVRA)
      return glove(style, trade, frame == 0 ? Pose{.lift = 3} : Pose{.swing = 1, .armed = false},
                   size);
    if (frame < cues.lets_go)
      return glove(style, trade, {.lift = 3.4 * std::min(1.0, frame / (0.5 * cues.lets_go))}, size);
    const double after = (frame - cues.lets_go) / double(cues.throws - cues.lets_go);
    return glove(style, trade, {.swing = 1 - after, .armed = after > 0.85}, size);
  };
}
Drawing jumping(Trade trade, const Cues& cues, double size = 1) {
  return [=](Style style, int frame) {
    if (style != KAVRA) return glove(style, trade, {.lift = 2, .airborne = true}, size);
    if (frame < cues.takes_off)
      return glove(style, trade, {.crouch = 2.0 * (frame + 1) / cues.takes_off}, size);
    if (frame < cues.lands) return glove(style, trade, {.lift = 2, .airborne = true}, size);
    const double after = (frame - cues.lands) / double(cues.jumps - cues.lands);
    return glove(style, trade, {.crouch = 2.2 * (1 - after)}, size);
  };
}

Figure tumbling(Style style, int which) {
  return glove(style, static_cast<Trade>(which), {.armed = false}).flip(12);
}
Figure boomerang(Style, int) { return hanger().move(8, 8.6); }

constexpr Frame kBrother = striding(16, 24, {3, 6, 12, 23});
constexpr double kHeavySize = 4 / 3.0;
constexpr Frame kHeavy = striding(24, 32, {4, 8, 18, 31});
constexpr Frame kFlying{
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .box = {3, 3, 12, 12}};

constexpr Frame with(Frame frame, int frames, int kavra_frames) {
  frame.frames = frames;
  frame.kavra_frames = kavra_frames;
  return frame;
}

// A brother's walk, throw and jump.
Entries brother(const std::string& name, Trade trade, const Frame& frame, const Cues& cues,
                double size = 1) {
  Entries all = with_placeholder(name, frame, walk(trade, size));
  all += in_all_styles(name + "_throw", with(frame, 2, cues.throws), throwing(trade, cues, size));
  all += in_style(PELK, "spr_" + name + "_jump", with(frame, 1, 0), jumping(trade, cues, size));
  all += in_style(KAVRA, "spr_KAVRA_" + name + "_jump", with(frame, cues.jumps, 0),
                  jumping(trade, cues, size));
  return all;
}

const Pictures pictures = {
    brother("hammergrun", COOK, kBrother, kLight),
    brother("firegrun", STOKER, kBrother, kLight),
    brother("icegrun", ICEMAN, kBrother, kLight),
    brother("boomeranggrun", BUTLER, kBrother, kLight),
    brother("sledgegrun", BOXER, kHeavy, kHeavyCues, kHeavySize),
    in_styles({ORVO, TESK, PELK}, "gruns_deads", with(kBrother, 4, 0), tumbling),
    as(Role::danger, in_all_styles("boomerang", kFlying, boomerang)),
};

}  // namespace

Figure sledgegrun() { return glove(KAVRA, BOXER, {}, kHeavySize); }

}  // namespace art
