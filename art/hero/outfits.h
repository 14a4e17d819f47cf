#pragma once
#include "art/hero/wanderer.h"

// The forms are told by cloth and props; the face and the hood's colour stay the hero's own.
namespace art {

// Of the cape too.
inline constexpr Material kFeather{{0x6a7090, 0xa4a8c0, 0xe4e2e6, 0xfaf6ee, 0xffffff}};

extern const Outfit kFlames, kJuggler, kHenDress, kLeafDress, kFrogSuit, kSmith, kFlyingCape;
extern const Outfit kPropeller, kAcorn, kPenguin;

// The falcon costume looks alike on everyone.
extern const Character kKest;
extern const Outfit kFalcon, kFalconShield, kFalconSword, kFalconBow;

}  // namespace art
