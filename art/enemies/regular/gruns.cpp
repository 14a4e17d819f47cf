#include "art/enemies/regular/gruns.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "art/enemies/parts.h"
#include "art/hazards/thrown.h"
#include "art/picture.h"

// Lemurs with a trade. They stand with one paw towards the hero and the other drawn far back, with
// what they throw in it: so it is clear of their tail, which lies low, and of their round heads, on
// which one may land. The heavy one is all belly, on huge bare feet. In Orvo they are foxes, in
// Tesk monkeys, in Pelk squirrels.
namespace art {
namespace {

constexpr double kGround = 23;
constexpr Material kFur{{0x24283c, 0x444a64, 0x6c7690, 0xa0aabc, 0xdce4ec}};
constexpr Material kWoad{{0x1c3c7c, 0x2c68b4, 0x50a0e0, 0x98d4f8, 0xe8faff}};

constexpr Material kIce{{0x1c4c90, 0x3c88d0, 0x84ccf8, 0xc0ecff, 0xffffff}};
constexpr Material kPlum{{0x201030, 0x402454, 0x6c4484, 0xa078b4, 0xd8bce4}};
constexpr Material kUmber{{0x28181c, 0x50342c, 0x7c5844, 0xb08c68, 0xe4c898}};

enum Trade { BAKER, STOKER, ICEMAN, HUNTER, BREAKER };
const Material kAprons[] = {kBulb, kCoin, kWoad, kVioletCloth, kSand};
// The stoker glows all over: nobody takes him for the baker.
const Material kFurs[] = {kUmber, kBrick, kFur, kFur, kPlum};

struct Beast {
  double tail, tip;    // how thick it is at its root and its end
  bool ringed;         // the tail
  double ear, muzzle;  // radii
  double belly;        // of a lemur's
};
constexpr std::array<Beast, kStyles> kBeasts = {{{1.3, 0.9, false, 1.4, 1.2, 0.9},
                                                 {0.8, 0.7, false, 1.6, 2, 0.85},
                                                 {1.6, 1.2, false, 1.2, 1.3, 1.08},
                                                 {1.1, 1.1, true, 1.3, 1.5, 1}}};

// Wide and flat, with stripes and two sharp ends, around 0, 0.
Figure wood_that_returns() {
  Figure f;
  for (double side : {-1.0, 1.0})
    f.limb(kCoin, 0, -3.6, 4 * side, 2.4, 2.2, 1.5)
        .soft()
        .limb(kRedShell, 4 * side, 2.4, 6 * side, 5.4, 1.5, 0.2)
        .soft()
        .limb(kRedShell, 1.4 * side, -0.6, 3.2 * side, -1.8, 0.4)
        .bare();
  return f;
}

// Its grip is at 0, 0.
Figure tool(Trade trade) {
  Figure f;
  switch (trade) {
    case BAKER:
    case BREAKER:
      return rolling_pin().scale(0.8, 0.74, 0, 0).move(0, 1.6).turn(8, 0, 0);
    case STOKER:  // in an iron spoon
      return f
          .polygon(kRedShell,
                   {{-2.6, -2.4}, {-2.3, -4.6}, {-0.4, -7.2}, {0.8, -5}, {2.4, -5.4}, {2.6, -2.4}},
                   0.4)
          .ellipse(kCoin, 0, -3.2, 1.7, 1.7)
          .soft()
          .tone(0.75)
          .limb(kDark, 0.4, 2, 0, -1.4, 0.6)
          .limb(kDark, -1.9, -1.6, 1.9, -1.6, 0.8);
    case ICEMAN:
      return f.box(kIce, -2.3, -5.4, 5, 5, 0.4)
          .bulge(1)
          .limb(kWhite, -1, -2.2, 0.6, -3.8, 0.4)
          .bare()
          .tone(1);
    case HUNTER:
      return f.path(kCoin, {{0.6, 0.4}, {-2, -3.8}, {1.4, -7.2}}, 1.2);
  }
  return f;
}

// Where he is in his walk, and what his paw does: it draws the tool back by so many px and swings
// it forward, 0 to 1.
struct Pose {
  double way = 0, lift = 0, swing = 0, crouch = 0;
  bool armed = true, airborne = false;
};

// Through three points, thinner to its end.
Figure tail(const Beast& beast, const Material& fur, Point root, Point bend, Point tip) {
  constexpr int kRings = 6;
  auto at = [&](double way) {
    const double from = (1 - way) * (1 - way), through = 2 * way * (1 - way), to = way * way;
    return Point{from * root.x + through * bend.x + to * tip.x,
                 from * root.y + through * bend.y + to * tip.y};
  };
  Figure f;
  for (int i = 0; i < kRings; ++i) {
    const Point from = at(i / double(kRings)), to = at((i + 1) / double(kRings));
    const bool pale = beast.ringed ? i % 2 : i == kRings - 1;
    f.limb(pale ? kBone : fur, from.x, from.y, to.x, to.y,
           std::lerp(beast.tail, beast.tip, i / double(kRings)))
        .tone(pale ? 0.8 : 0.2)
        .soft();
  }
  return f;
}

Figure lemur(Style style, Trade trade, const Pose& pose, double size = 1) {
  const Beast& beast = kBeasts[style];
  const Material& fur = kFurs[trade];
  const double up = 0.6 * rise(pose.way) - pose.crouch;
  const Point paw{4.4 - 0.2 * pose.lift + 9 * pose.swing,
                  9.6 - up - 0.3 * pose.lift + 4 * pose.swing};
  Figure f = tail(beast, fur, {5, 20 - up}, {0.4, 23 - up}, {1.8, 16 - up});
  f.limb(fur, 7.6, 14.4 - up, paw.x, paw.y, 1.2);
  if (pose.armed)
    f.add(tool(trade).turn(4 * pose.lift - 60 * pose.swing, 0, 0).held(), paw.x, paw.y);
  f.circle(fur, paw.x, paw.y, 1.1);
  const Material& shoes = trade == BREAKER ? kSand : fur;
  const double sole = trade == BREAKER ? 1.6 : 1.2;
  if (pose.airborne)
    for (double x : {4.6, 10.6}) f.limb(shoes, 7 + 0.4 * (x - 7), 19 - up, x, 21.4, sole);
  else
    f.add(feet(shoes, pose.way, 7.4, 6.6 - sole, kGround, sole));
  const double belly = beast.belly * (trade == BREAKER ? 1.16 : 1);
  f.limb(fur, 7, 18 - up, 9, 14.6 - up, 3.3 * belly, 2.4)
      .limb(kAprons[trade], 7.8, 17.8 - up, 9.6, 15 - up, 2.6 * belly, 1.6)
      .soft();
  // A bare round head of fur, with a pale muzzle; the other paw aims.
  f.circle(fur, 6.8, 9.4 - up, beast.ear);
  f.ellipse(fur, 10.2, 10 - up, 3.7, 3.5).ellipse(kBone, 12, 11.8 - up, 2, beast.muzzle).soft();
  f.circle(kDark, 13.6, 11 - up, 0.7);
  f.limb(fur, 10, 16 - up, 13.4 - 6 * pose.swing, 16.4 - up, 1.1);
  f.scale(size, size, 0, 0);
  const double left = std::round(9 * size) - 1, top = std::round((8.4 - up) * size);
  if (size > 1) return f.add(face(left, top, {"##..", "o##.", "oo##", "oo#."}));
  return f.add(face(left, top, {"##.", "o##", "o#."}));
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

// His paw goes up and back, waits there, and comes down empty.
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
    return lemur(style, trade, {.crouch = 2.2 * (1 - after)}, size);
  };
}

// On his back: four paws up, a round belly, and his mask below.
Figure tumbling(Style style, int which) {
  const Material& fur = kFurs[which];
  Figure f = tail(kBeasts[style], fur, {5, 9}, {1, 8}, {3, 3.4});
  for (double side : {-1.0, 1.0}) {
    f.limb(fur, 8 + side * 2.2, 8, 8 + side * 2.6, 4.6, 1.2);
    f.limb(fur, 8 + side * 3.6, 11, 8 + side * 5.4, 8, 1.2).circle(fur, 8 + side * 3, 18.6, 1.3);
  }
  f.ellipse(fur, 8, 11, 4.8, 4.2).ellipse(kAprons[which], 8, 10.8, 3.4, 3.2).soft();
  f.ellipse(fur, 8, 16.4, 4.2, 3);
  return f.dot(kDark, 0, 5, 15, 2, 3)
      .dot(kDark, 0, 9, 15, 2, 3)
      .dot(kCoin, 4, 6, 16)
      .dot(kCoin, 4, 9, 16);
}

Figure boomerang(Style, int) { return wood_that_returns().move(8, 8); }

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
    brother("hammergrun", BAKER, kBrother, kLight),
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
