#include "art/enemies/regular/gruns.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "art/enemies/parts.h"
#include "art/hazards/thrown.h"
#include "art/picture.h"

// Lemurs with a trade: on all fours, in the waistcoat of it, and what they throw is held up by
// their tail. The heavy one has a mane and a sledge. In Orvo they are foxes with pointed ears, in
// Tesk monkeys, in Pelk squirrels.
namespace art {
namespace {

constexpr double kGround = 23;
constexpr Material kFur{{0x24283c, 0x444a64, 0x6c7690, 0xa0aabc, 0xdce4ec}};
constexpr Material kWoad{{0x1c3c7c, 0x2c68b4, 0x50a0e0, 0x98d4f8, 0xe8faff}};

enum Trade { SMITH, STOKER, ICEMAN, HUNTER, BREAKER };
const Material kAprons[] = {kBulb, kCoin, kWoad, kLeaf, kVioletCloth};
// The stoker glows all over: nobody takes him for the smith.
const Material kFurs[] = {kFur, kBrick, kFur, kFur, kFur};

struct Beast {
  double tail, tip;    // how thick it is at its root and its end
  bool ringed;         // the tail
  double ear, muzzle;  // radii
  bool pointed;        // its ears
  double belly;        // of a lemur's
};
constexpr std::array<Beast, kStyles> kBeasts = {{{1.7, 1, false, 1.7, 1.2, true, 0.9},
                                                 {0.9, 0.7, false, 1.9, 2, false, 0.85},
                                                 {2.1, 1.3, false, 1.2, 1.3, true, 1.08},
                                                 {1.2, 1.2, true, 1.3, 1.5, false, 1}}};

// Its grip is at 0, 0.
Figure tool(Trade trade) {
  Figure f;
  switch (trade) {
    case SMITH:
      return f.add(mallet(0.7), 0, 1.6).turn(14, 0, 0);
    case STOKER:
      return f
          .polygon(kRedShell,
                   {{-1.6, 0.4},
                    {-3.4, -2},
                    {-2.8, -4.6},
                    {-1.2, -3.4},
                    {0.4, -5.6},
                    {1.6, -3.2},
                    {3, -4.2},
                    {3.2, -1.6},
                    {1.6, 0.4}},
                   0.3)
          .polygon(kCoin, {{-1.8, -1}, {0.2, -3.6}, {1.8, -1}, {0, 0.2}}, 0.3)
          .soft();
    case ICEMAN:
      return f.circle(kCloud, 0, -2, 2.7);
    case HUNTER:
      return f.path(kCoin, {{-2.6, 0.4}, {1, -3.6}, {2.8, 1.4}}, 1.1);
    case BREAKER:
      return f.add(mallet(0.74), 0, 1.8).turn(12, 0, 0);
  }
  return f;
}

// Where he is in his walk, and what his tail does: it draws the tool back by so many px and swings
// it forward, 0 to 1.
struct Pose {
  double way = 0, lift = 0, swing = 0, crouch = 0;
  bool armed = true, airborne = false;
};

// From his back over his head to `tip`.
Figure tail(const Beast& beast, const Material& fur, Point root, Point tip, double thick = 1) {
  constexpr int kRings = 8;
  const Point bend{0.6 + 0.4 * (tip.x - 8), std::min(tip.y, 6.0) - 4.6};
  auto at = [&](double way) {
    const double from = (1 - way) * (1 - way), through = 2 * way * (1 - way), to = way * way;
    return Point{from * root.x + through * bend.x + to * tip.x,
                 from * root.y + through * bend.y + to * tip.y};
  };
  Figure f;
  for (int i = 0; i < kRings; ++i) {
    const Point from = at(i / double(kRings)), to = at((i + 1) / double(kRings));
    const bool pale = beast.ringed ? i % 2 : i == kRings - 1;
    const double wide = thick * std::lerp(beast.tail, beast.tip, i / double(kRings));
    f.limb(pale ? kBone : fur, from.x, from.y, to.x, to.y, wide).tone(pale ? 0.8 : 0.2).soft();
  }
  return f;
}

Figure ears(const Beast& beast, const Material& fur, double y) {
  Figure f;
  for (double x : {8.8, 12.2})
    if (beast.pointed)
      f.polygon(fur, {{x - beast.ear, y + 1.4}, {x, y - 1.6 * beast.ear}, {x + beast.ear, y + 1.4}},
                0.3)
          .tone(0.3);
    else
      f.circle(fur, x, y, beast.ear);
  return f;
}

Figure lemur(Style style, Trade trade, const Pose& pose, double size = 1) {
  const Beast& beast = kBeasts[style];
  const Material& fur = kFurs[trade];
  const double up = 0.6 * rise(pose.way) - pose.crouch;
  const Point tip{8 - 0.6 * pose.lift + 5 * pose.swing, 6.6 - up + 3 * pose.swing};
  Figure f = tail(beast, fur, {3.4, 17 - up}, tip, trade == BREAKER ? 1.1 : 1);
  if (pose.airborne)
    for (double x : {3.4, 11.0}) f.limb(fur, 7 + 0.4 * (x - 7), 19 - up, x, 21.6, 1.2);
  else
    f.add(feet(fur, pose.way, 4.6, 2.6, kGround, 1.1))
        .add(feet(fur, pose.way + 0.25, 10, 2.6, kGround, 1.1));
  f.ellipse(fur, 6.6, 18.2 - up, 4.8, 3.3 * beast.belly)
      .ellipse(kAprons[trade], 7, 18.2 - up, 3.6 * beast.belly, 3.4 * beast.belly);
  if (trade == BREAKER) f.circle(kVioletCloth, 10, 15.4 - up, 4.2);
  f.add(ears(beast, fur, 12 - up));
  // A long white face with dark rings around the eyes.
  f.ellipse(kBone, 10.6, 14.8 - up, 3.5, 3)
      .ellipse(kBone, 12.6, 16.2 - up, 1.8, beast.muzzle)
      .soft();
  f.circle(kDark, 14, 15.8 - up, 0.7);
  if (pose.armed)
    f.add(tool(trade).turn(8 * pose.lift - 70 * pose.swing, 0, 0), tip.x + 0.6, tip.y);
  f.scale(size, size, 0, 0);
  const double left = std::round(9 * size) - 1, top = std::round((13 - up) * size);
  if (size > 1) return f.add(face(left, top, {"####", "####", "##y#", "#yy#"}));
  return f.add(face(left, top, {"###", "#yy", "##y"}));
}

Drawing walk(Trade trade, double size = 1) {
  return [=](Style style, int frame) {
    return lemur(style, trade, {.way = stride(style, frame)}, size);
  };
}

// Kavra's pictures are rules: he lets go, takes off and lands in frames of theirs.
struct Cues {
  int throws, lets_go, jumps, takes_off, lands;
};
constexpr Cues kLight{26, 17, 26, 7, 18}, kHeavyCues{20, 13, 20, 3, 12};

// The tail goes up and back, waits there, and comes down empty.
Drawing throwing(Trade trade, const Cues& cues, double size = 1) {
  return [=](Style style, int frame) {
    if (style != KAVRA)
      return lemur(style, trade, frame == 0 ? Pose{.lift = 3} : Pose{.swing = 1, .armed = false},
                   size);
    if (frame < cues.lets_go)
      return lemur(style, trade, {.lift = 3.4 * std::min(1.0, frame / (0.5 * cues.lets_go))}, size);
    const double after = (frame - cues.lets_go) / double(cues.throws - cues.lets_go);
    return lemur(style, trade, {.swing = 1 - after, .armed = after > 0.85}, size);
  };
}
Drawing jumping(Trade trade, const Cues& cues, double size = 1) {
  return [=](Style style, int frame) {
    if (style != KAVRA) return lemur(style, trade, {.lift = 2, .airborne = true}, size);
    if (frame < cues.takes_off)
      return lemur(style, trade, {.crouch = 2.0 * (frame + 1) / cues.takes_off}, size);
    if (frame < cues.lands) return lemur(style, trade, {.lift = 2, .airborne = true}, size);
    const double after = (frame - cues.lands) / double(cues.jumps - cues.lands);
    return lemur(style, trade, {.crouch = 2.4 * (1 - after)}, size);
  };
}

// On his back: four paws up, a round belly, and his mask below.
Figure tumbling(Style style, int which) {
  const Material& fur = kFurs[which];
  Figure f = tail(kBeasts[style], fur, {3.6, 12}, {7, 4});
  for (double side : {-1.0, 1.0}) {
    f.limb(fur, 8 + side * 2.2, 8, 8 + side * 2.6, 4.6, 1.2);
    f.limb(fur, 8 + side * 3.6, 11, 8 + side * 5.4, 8, 1.2).circle(fur, 8 + side * 3, 18.6, 1.3);
  }
  f.ellipse(fur, 8, 11, 4.8, 4.2).ellipse(kAprons[which], 8, 10.8, 3.4, 3.2).soft();
  f.ellipse(kBone, 8, 16.4, 4.2, 3);
  return f.dot(kDark, 0, 5, 15, 2, 3)
      .dot(kDark, 0, 9, 15, 2, 3)
      .dot(kCoin, 4, 6, 16)
      .dot(kCoin, 4, 9, 16);
}

// With two sharp ends.
Figure boomerang(Style, int) {
  Figure f;
  for (double side : {-1.0, 1.0})
    f.limb(kCoin, 8, 4.6, 8 + 4 * side, 10.4, 2, 1.4)
        .soft()
        .limb(kRedShell, 8 + 4 * side, 10.4, 8 + 6 * side, 13.4, 1.4, 0.2)
        .soft();
  return f;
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

Figure sledgegrun() { return lemur(KAVRA, BREAKER, {}, kHeavySize); }

}  // namespace art
