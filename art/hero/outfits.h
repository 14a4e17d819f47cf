#pragma once
#include "art/hero/wanderer.h"

// The forms are told by cloth and props; the face and the hood's colour stay the hero's own.
namespace art {

// Their cloth: the items that give a form are made of the same.
// clang-format off
inline constexpr Material kFlame   {{0x8a1c10, 0xd8401c, 0xff8a1e, 0xffd23c, 0xfff6b0}};
inline constexpr Material kEmber   {{0x2c1020, 0x55182a, 0x8c2a2e, 0xc04a32, 0xf08a4a}};
inline constexpr Material kFern    {{0x124a34, 0x1f7a3c, 0x46b04a, 0x9ad65a, 0xe6f58a}};
inline constexpr Material kFlipper {{0x7a4a0c, 0xc08a14, 0xf0c828, 0xfff060, 0xfffcc8}};
inline constexpr Material kPan     {{0x262c44, 0x4c5878, 0x8494b4, 0xbccce0, 0xffffff}};
inline constexpr Material kApron   {{0x1c2a44, 0x2e4870, 0x4c74a6, 0x84acd4, 0xcce4f6}};
// clang-format on
inline constexpr Material kCape{{0x14205c, 0x2440a0, 0x3c70dc, 0x78b0fc, 0xccecff}};
inline constexpr Material kFeather{{0x6a7090, 0xa4a8c0, 0xe4e2e6, 0xfaf6ee, 0xffffff}};

// Parts of them.
Point on_hood(const Body& body, double x, double y);  // in the hood's radii from its middle
Point above_ground(Point at, double radius);          // what hangs down lies there
Figure flame(Point at, double size, double lean);
Figure fan(Point pin, double length, double degrees);  // clockwise from upright
Figure straw(Point from, Point to);
Figure whisk(Point from, double height, double turn, bool blurred = false);  // upright

extern const Outfit kFlames, kJuggler, kHenDress, kFanDress, kSwimsuit, kSmith, kFlyingCape;

Figure juggling_ball(Point middle, double radius, bool light);  // of either colour

// The modern hero's forms, see modern_outfits.cpp. The last two are built anew.
extern const Outfit kBlaze, kWhisk, kTowels, kDishes;
extern const Build kLight, kPlump;

// The knight of the kitchen looks alike on everyone: a pan, a needle and a button.
extern const Character kKest;
extern const Outfit kKnight, kKnightShield, kKnightSword, kKnightBow;
Figure pan(Point middle, double wide, double high);  // upside down, its handle to the left

}  // namespace art
