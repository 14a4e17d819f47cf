#pragma once
#include "art/picture.h"

// Parts that all tailorbirds share, with and without their spool, small and big. The blue one's is
// full, of the red one's thread little is left. Each hand has a kind of its own.
namespace art {

inline constexpr Material kBlueThread{{0x182470, 0x304cb8, 0x5080f0, 0x88b0fc, 0xc8dcff}};
inline constexpr Material kRedThread{{0x480c20, 0x841830, 0xc82c38, 0xf06850, 0xffc09c}};
inline constexpr Material kBirdLeg{{0x6c3410, 0xb86418, 0xf09c30, 0xffc860, 0xffeca8}};

struct Tailorbird {
  const Material& thread;
  bool worn;    // its spool is nearly used up
  double size;  // 2: the big one
  Style hand = KAVRA;
};
inline Tailorbird of(Style hand, Tailorbird bird) { return bird.hand = hand, bird; }
inline const Tailorbird kBlueTailorbird{kBlueThread, false, 1}, kRedTailorbird{kRedThread, true, 1};
inline const Tailorbird kBigBlueTailorbird{kBlueThread, false, 2},
    kBigRedTailorbird{kRedThread, true, 2};

// Around its middle, at the size of the small one. Its beak, a needle, ends 6 px ahead of that. Its
// crest leans `back` by so many degrees.
Figure tailorbird_head(const Tailorbird& bird, double x, double y, double back = 20);
// An eye under a brow that falls towards the beak: in whole pixels, so it is added after scaling.
Figure tailorbird_eye(double x, double y, double size);
// What it lives in, around its middle, 2 `wide` and 2 `high`. `turn` counts its rounds.
Figure spool(const Tailorbird& bird, double x, double y, double wide, double high, double turn);
// Without legs or spool it is a cell high; its box ends `beside` px from the sides.
inline Frame tailorbird_frame(const Tailorbird& bird, int frames, int beside) {
  const int size = static_cast<int>(bird.size);
  return {.width = 16 * size,
          .height = 16 * size,
          .xorigin = 8 * size,
          .yorigin = size == 1 ? 0 : 16,
          .frames = frames,
          .box = {beside * bird.size, (beside - 1) * bird.size, (16 - beside) * bird.size - 1,
                  16 * bird.size - 1}};
}

}  // namespace art
