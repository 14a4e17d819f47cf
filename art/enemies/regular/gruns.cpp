#include "art/enemies/regular/gruns.h"

#include <algorithm>

#include "art/enemies/parts.h"
#include "art/picture.h"

// Badgers with a trade: each has the apron, the hat and the tool of what he throws. The heavy one
// swings a sledge.
namespace art {
namespace {

constexpr double kGround = 23;
constexpr Material kFur{{0x24283c, 0x444a64, 0x6c7690, 0xa0aabc, 0xdce4ec}};
constexpr Material kWoad{{0x1c3c7c, 0x2c68b4, 0x50a0e0, 0x98d4f8, 0xe8faff}};

enum Trade { SMITH, STOKER, ICEMAN, HUNTER, BREAKER };
const Material kAprons[] = {kBulb, kCoin, kWoad, kLeaf, kVioletCloth};
// The stoker glows all over: nobody takes him for the smith.
const Material kFurs[] = {kFur, kBrick, kFur, kFur, kFur};

// Its grip is at 0, 0.
Figure tool(Trade trade) {
  Figure f;
  switch (trade) {
    case SMITH:
      return f.limb(kWood, 0.6, 2.4, 0, -2, 0.8)
          .box(kRedShell, -3, -4.4, 6, 3.2, 0.5)
          .turn(14, 0, 0);
    case STOKER:
      return f.circle(kRedShell, 0, -2, 2.6).circle(kCoin, 0, -1.6, 1.4).soft();
    case ICEMAN:
      return f.circle(kCloud, 0, -2, 2.7);
    case HUNTER:
      return f.path(kCoin, {{-2.6, 0.4}, {1, -3.6}, {2.8, 1.4}}, 1.1);
    case BREAKER:
      return f.limb(kWood, 0.6, 5, 0, -2, 0.8)
          .box(kRedShell, -3.2, -4.8, 6.6, 4, 0.7)
          .turn(12, 0, 0);
  }
  return f;
}

// On a head whose top is at 0, 0.
Figure hat(Trade trade) {
  Figure f;
  switch (trade) {
    case SMITH:
      return f.ellipse(kIron, 0, 0.4, 4.2, 2.6).limb(kIron, -4.4, 1.8, 4.8, 1.8, 0.8).soft();
    case STOKER:  // his hair burns
      return f
          .polygon(kRedShell,
                   {{-4, 2}, {-4.4, -2}, {-1.6, -0.4}, {0.4, -4.4}, {2, -0.6}, {4.4, -2}, {3.8, 2}},
                   0.4)
          .polygon(kCoin, {{-2, 2}, {0.2, -1.6}, {2.2, 2}}, 0.3)
          .soft();
    case ICEMAN:
      return f.ellipse(kWoad, 0, 0.4, 4, 2.6)
          .limb(kCloud, -3.8, 2, 3.8, 2, 1)
          .circle(kCloud, -0.4, -2.6, 1.5);
    case HUNTER:
      return f.limb(kCoin, -2, 1, -4.4, -3.6, 1, 0.6)
          .limb(kRedShell, -0.6, 1, -1, -4, 1, 0.6)
          .limb(kLeaf, -3.6, 1.4, 3.8, 1.4, 0.9);
    case BREAKER:
      return f.limb(kBone, -3.4, 1, -5, -2.4, 1.3, 0.5)
          .limb(kBone, 3.4, 1, 5, -2.4, 1.3, 0.5)
          .ellipse(kIron, 0, 0.8, 4.4, 2.6);
  }
  return f;
}

// Where he is in his walk, and what his arm does: it lifts the tool by so many px and swings it
// forward, 0 to 1.
struct Pose {
  double way = 0, lift = 0, swing = 0, crouch = 0;
  bool armed = true, airborne = false;
};

Figure badger(Trade trade, const Pose& pose, double size = 1) {
  const Material& fur = kFurs[trade];
  const double up = 0.7 * rise(pose.way) - pose.crouch;
  Figure f = pose.airborne
                 ? Figure().limb(kLeather, 5, 21, 4, 22, 1.4).limb(kLeather, 10, 21, 11.4, 21, 1.4)
                 : feet(kLeather, pose.way, 7.4, 5.4, kGround, 1.4);
  f.limb(fur, 3.4, 18.6 - up, 1.8, 20 - up, 1.2);
  const double hand = 4.8 + 7.6 * pose.swing, height = 9.6 - up - pose.lift + 5 * pose.swing;
  f.limb(fur, 5 + 2 * pose.swing, 15 - up, hand, height + 1.4, 1.4);
  f.ellipse(fur, 7.4, 17 - up, 4.6, 4.6).ellipse(kAprons[trade], 8.6, 17.6 - up, 3.6, 3.8);
  // A long white face with a dark stripe through the eye.
  f.ellipse(kBone, 9.4, 10.4 - up, 4, 3.7).ellipse(kBone, 12.2, 11.8 - up, 2.4, 1.9).soft();
  f.limb(kDark, 6.4, 9.6 - up, 10.6, 10.6 - up, 1.3).bare();
  f.circle(kDark, 14, 11.2 - up, 0.9).add(hat(trade), 8.8, 6.6 - up);
  if (pose.armed) {  // before his hat, or nobody would see it
    f.add(tool(trade).turn(-70 * pose.swing, 0, 0), hand, height);
    f.circle(fur, hand, height + 1, 1.3);
  }
  f.limb(fur, 10, 16 - up, 12.4, 17.4 - up, 1.3).scale(size, size, 0, 0);
  const double left = std::round(10 * size) - 1, top = std::round((9.6 - up) * size);
  if (size > 1) f.dot(kWhite, 4, left, top, 2, 2).dot(kDark, 0, left + 1, top + 1);
  return size > 1 ? f : f.dot(kWhite, 4, left, top, 1, 2);
}

Drawing walk(Trade trade, double size = 1) {
  return in_stride([trade, size](double way) { return badger(trade, {.way = way}, size); });
}

// Kavra's pictures are rules: he lets go, takes off and lands in frames of theirs.
struct Cues {
  int throws, lets_go, jumps, takes_off, lands;
};
constexpr Cues kLight{26, 17, 26, 7, 18}, kHeavyCues{20, 13, 20, 3, 12};

// The arm goes up and back, waits there, and comes down with an empty hand.
Drawing throwing(Trade trade, const Cues& cues, double size = 1) {
  return [=](Style style, int frame) {
    if (style != KAVRA)
      return badger(trade, frame == 0 ? Pose{.lift = 3} : Pose{.swing = 1, .armed = false}, size);
    if (frame < cues.lets_go)
      return badger(trade, {.lift = 3.4 * std::min(1.0, frame / (0.5 * cues.lets_go))}, size);
    const double after = (frame - cues.lets_go) / double(cues.throws - cues.lets_go);
    return badger(trade, {.swing = 1 - after, .armed = after > 0.85}, size);
  };
}
Drawing jumping(Trade trade, const Cues& cues, double size = 1) {
  return [=](Style style, int frame) {
    if (style != KAVRA) return badger(trade, {.lift = 2, .airborne = true}, size);
    if (frame < cues.takes_off)
      return badger(trade, {.crouch = 2.0 * (frame + 1) / cues.takes_off}, size);
    if (frame < cues.lands) return badger(trade, {.lift = 2, .airborne = true}, size);
    const double after = (frame - cues.lands) / double(cues.jumps - cues.lands);
    return badger(trade, {.crouch = 2.4 * (1 - after)}, size);
  };
}

// On his back: four paws up, a round belly, and his mask below.
Figure tumbling(Style, int which) {
  const auto trade = static_cast<Trade>(which);
  const Material& fur = kFurs[which];
  Figure f;
  for (double side : {-1.0, 1.0}) {
    f.limb(kLeather, 8 + side * 2.2, 7, 8 + side * 3, 3.2, 1.5);
    f.limb(fur, 8 + side * 3.6, 11, 8 + side * 5.6, 8, 1.3);
  }
  f.add(hat(trade).flip(0), 8, 19);
  f.ellipse(fur, 8, 10.4, 5, 4.6).ellipse(kAprons[trade], 8, 10, 3.4, 3.2).soft();
  f.ellipse(kBone, 8, 16.4, 4.8, 3.6).limb(kDark, 5, 16.4, 11, 16.4, 1.5).bare();
  return f.dot(kWhite, 4, 5, 16, 2).dot(kWhite, 4, 9, 16, 2).dot(kDark, 0, 7, 13, 2, 1);
}

Figure boomerang(Style, int) {
  Figure f;
  return f.path(kCoin, {{2.8, 11.6}, {8, 4}, {13.2, 11.6}}, 1.7)
      .limb(kRedShell, 6.6, 6.2, 9.4, 6.2, 0.8)
      .bare();
}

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
    brother("hammergrun", SMITH, kBrother, kLight),
    brother("firegrun", STOKER, kBrother, kLight),
    brother("icegrun", ICEMAN, kBrother, kLight),
    brother("boomeranggrun", HUNTER, kBrother, kLight),
    brother("sledgegrun", BREAKER, kHeavy, kHeavyCues, kHeavySize),
    in_styles({ORVO, TESK, PELK}, "gruns_deads", with(kBrother, 4, 0), tumbling),
    as(Role::danger, in_all_styles("boomerang", kFlying, boomerang)),
};

}  // namespace

Figure sledgegrun() { return badger(BREAKER, {}, kHeavySize); }

}  // namespace art
