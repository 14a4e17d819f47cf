#include <array>
#include <cmath>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A pair of scissors that struts about on its points, with an eye in each ring; big and small. A
// stomp makes it do the splits. Each hand cuts with other ones: a child's with blunt blades, a
// shepherd's out of one piece, pinking shears, and those for embroidery.
namespace art {
namespace {

constexpr int kKicks = 2;

constexpr Material kHandle{{0x801c34, 0xc8343c, 0xfc5c48, 0xff9c68, 0xffdca0}};
constexpr Material kPlum{{0x3c1458, 0x6c2890, 0xa848cc, 0xd488ec, 0xf8d4ff}};

struct Scissors {
  double ring, blade;  // radius; length
  Material skin;
  Box box;
  bool big;
  Style hand = KAVRA;
};
const Scissors kBig{3, 6.8, kHandle, {2, 3, 13, 15}, true},
    kSmall{2.5, 4.8, kPlum, {3, 5, 12, 15}, false};
// Yarn is coarse: there the rings are small and the blades long, or they would pass for a bow.
Scissors of(Style hand, Scissors scissors) {
  if (hand == PELK) {
    scissors.ring *= 0.9;
    scissors.blade *= 1.24;
  }
  return scissors.hand = hand, scissors;
}

struct Cut {
  double wide, high, lean;  // of a ring, by its radius; in degrees
  double broad, tip;        // a blade's ends
  double tone;              // white steel would be lost on white paper
};
constexpr std::array<Cut, kStyles> kCuts = {{{1.15, 0.9, 0, 1.1, 0.5, 0.7},
                                             {1, 1.1, 0, 0, 0, 1},
                                             {1.1, 1.1, 0, 1.4, 0.6, 1},
                                             {0.92, 1.1, -24, 1.2, 0.4, 1}}};
constexpr double kMiddle = 8, kGround = 15;

enum Mood { GRUMPY, DIZZY, FLAT };

// Both rings around `middle`, `apart` px from each other. They look ahead, under brows that fall to
// the middle.
Figure rings(const Scissors& s, double middle, double apart, Mood mood) {
  const Cut& cut = kCuts[s.hand];
  const double top = std::round(middle - (s.big ? 2 : 1.6));
  Figure f;
  if (s.hand == KAVRA)  // a cushion on top: there one lands softly
    f.ellipse(s.skin, kMiddle, middle - 0.3 * s.ring, 0.9 * apart, s.ring).bulge(1.4);
  for (double side : {-1.0, 1.0}) {  // loops, like those for a thumb and a finger
    const double x = kMiddle + 0.5 * side * apart, lean = cut.lean * side;
    f.ellipse(s.skin, x, middle, cut.wide * s.ring, cut.high * s.ring, lean).bulge(1).soft();
    if (s.hand == PELK && !s.big)  // pale, to be told from the big ones
      f.tone(0.75);
    f.ellipse(mood == FLAT ? s.skin : kWhite, x, middle, 0.5 * s.ring, 0.66 * s.ring, lean)
        .tone(mood == FLAT ? 0.2 : 1)
        .bare();
  }
  if (s.hand == PELK && mood == GRUMPY)  // one frown across both
    return f.add(face(kMiddle - 4, top, {"########", ".o#..o#."})).as_drawn();
  for (double side : {-1.0, 1.0}) {
    const double x = std::round(kMiddle + 0.5 * side * apart - 1.5);
    using Rows = std::initializer_list<const char*>;
    const Rows left = {"##..", "o##.", "oo#.", "oo#."}, right = {".###", "##o.", "oo#.", "oo#."},
               small_left = {"##..", "oo#.", "oo#."}, small_right = {".##.", "#o#.", "oo#."},
               dizzy = {"....", "ooo.", "o#o.", "ooo."}, shut = {"....", "....", "###."};
    const Rows rows = mood == FLAT    ? shut
                      : mood == DIZZY ? dizzy
                      : s.big         ? (side < 0 ? left : right)
                                      : (side < 0 ? small_left : small_right);
    f.add(face(x, top, rows));
  }
  return f.as_drawn();
}

// The points of its blades are `left` and `right`; they cross where it is riveted.
Figure blades(const Scissors& s, Point rivet, Point left, Point right) {
  const Cut& cut = kCuts[s.hand];
  Figure f;
  if (s.hand == TESK) {  // side by side
    for (auto [side, tip] : {std::pair{-1.0, left}, {1.0, right}})
      f.polygon(
           kSteel,
           {{rivet.x + side * 0.4, rivet.y}, {rivet.x + side * (s.ring + 1), rivet.y - 0.6}, tip},
           0.3)
          .tone(1);
    return f;
  }
  for (Point tip : {left, right})
    f.limb(kSteel, rivet.x + 0.2 * (rivet.x - tip.x), rivet.y + 0.2 * (rivet.y - tip.y), tip.x,
           tip.y, cut.broad, cut.tip)
        .tone(cut.tone);
  return f.circle(s.skin, rivet.x, rivet.y, 1).bare();
}

// It opens and shuts with each step, and swings over the point that stands.
Figure walking(const Scissors& s, double way) {
  const double lean = foot(way).reach, shut = rise(way);
  const double rivet = kGround - s.blade * (0.9 + 0.04 * shut),
               wide = s.blade * (0.66 - 0.26 * shut);
  Figure f = blades(s, {kMiddle, rivet},
                    {kMiddle - wide, kGround - 0.5 - 1.2 * std::max(0.0, lean) * shut},
                    {kMiddle + wide, kGround - 0.5 - 1.2 * std::max(0.0, -lean) * shut});
  return f.add(rings(s, rivet - s.ring + 0.2, 2 * s.ring - 0.4, GRUMPY));
}

// Hangs from a parachute: it snips at the air.
Figure hanging(const Scissors& s, int frame) {
  const double rivet = kGround - 1 - s.blade, wide = s.blade * (frame ? 0.65 : 0.42);
  Figure f =
      blades(s, {kMiddle, rivet}, {kMiddle - wide, kGround - 1}, {kMiddle + wide, kGround - 1});
  return f.add(rings(s, rivet - s.ring + 0.4, 2 * s.ring - 0.4, GRUMPY));
}

// In the splits, with its eyes shut.
Figure squashed(const Scissors& s) {
  constexpr double kFlat = 0.7;
  Figure f = rings(s, kGround - 2 - s.ring, 2 * s.ring, FLAT);
  f.scale(1, kFlat, kMiddle, kGround - 2);
  return f.add(blades(s, {kMiddle, kGround - 2}, {kMiddle - s.blade, kGround - 0.8},
                      {kMiddle + s.blade, kGround - 0.8}));
}

// On its rings: the blades snip at the air.
Figure upturned(const Scissors& s, double kick) {
  const double head = s.ring + 1, rivet = head + s.ring - 0.4, wide = s.blade * (0.56 + kick);
  Figure f = blades(s, {kMiddle, rivet}, {kMiddle - wide, rivet + s.blade},
                    {kMiddle + wide, rivet + s.blade});
  return f.add(rings(s, head, 2 * s.ring - 0.2, DIZZY)).flip(kMiddle);
}

// In a cup, which is drawn over it: it rises, looks about and sinks back, but its eyes always show
// that the cup is taken. A plum one stamps.
constexpr double kPeeping[] = {3, 2, 0, 0, 0, 0, 1, 2};  // px that it is down
Drawing peeping(const Material& skin) {
  return [&skin](Style style, int frame) {
    Scissors scissors = of(style, kBig);
    scissors.skin = skin;
    constexpr double kMouth = 18;
    Figure f =
        blades(scissors, {kMiddle, kMouth - 3.4}, {kMiddle - 2, kMouth}, {kMiddle + 2, kMouth});
    return f.add(rings(scissors, kMouth - 7, 2 * kBig.ring, GRUMPY))
        .move(8, std::round(kPeeping[frame]));
  };
}

Drawing walk(const Scissors& s) {
  return [&s](Style style, int frame) { return walking(of(style, s), stride(style, frame)); };
}
Drawing hang(const Scissors& s) {
  return [&s](Style style, int frame) { return hanging(of(style, s), frame); };
}
Drawing squash(const Scissors& s) {
  return [&s](Style style, int) { return squashed(of(style, s)); };
}
Drawing upturn(const Scissors& s) {
  return [&s](Style style, int frame) { return upturned(of(style, s), frame ? 0.1 : -0.1); };
}
Drawing corpse(const Scissors& s) {
  return [&s](Style style, int) { return upturned(of(style, s), 0); };
}

Frame frame(const Scissors& s, int frames, int kavra_frames = 0) {
  return {.width = 16,
          .height = 16,
          .xorigin = 8,
          .frames = frames,
          .kavra_frames = kavra_frames,
          .box = s.box};
}

constexpr Frame kInShoe{
    .width = 32, .height = 32, .xorigin = 16, .yorigin = 16, .frames = 8, .box = {9, 17, 23, 31}};
constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    in_all_styles({"spr_ORVO_dulm", "spr_TESK_dulm", "spr_pibbet", "spr_KAVRA_dulm"},
                  frame(kBig, kStride, kSmoothStride), walk(kBig)),
    in_all_styles({"spr_ORVO_dulm2", "spr_TESK_dulm2", "spr_pibbet2", "spr_KAVRA_snib"},
                  frame(kSmall, kStride, kSmoothStride), walk(kSmall)),
    in_style(ORVO, "spr_ORVO_dulm_float", frame(kBig, kKicks), hang(kBig)),
    in_style(TESK, "spr_TESK_dulm_float", frame(kBig, kKicks), hang(kBig)),
    in_style(PELK, "spr_dulm_float", frame(kBig, kKicks), hang(kBig)),
    in_style(ORVO, "spr_ORVO_dulm2_float", frame(kSmall, kKicks), hang(kSmall)),
    in_style(TESK, "spr_TESK_dulm2_float", frame(kSmall, kKicks), hang(kSmall)),
    in_style(PELK, "spr_dulm2_float", frame(kSmall, kKicks), hang(kSmall)),
    in_style(ORVO, "spr_ORVO_dulm_stomped", frame(kBig, 1), squash(kBig)),
    in_style(TESK, "spr_TESK_dulm_stomped", frame(kBig, 1), squash(kBig)),
    in_style(KAVRA, "spr_KAVRA_dulm_stomped", frame(kBig, 1), squash(kBig)),
    in_style(ORVO, "spr_ORVO_dulm2_stomped", frame(kSmall, 1), squash(kSmall)),
    in_style(TESK, "spr_TESK_dulm2_stomped", frame(kSmall, 1), squash(kSmall)),
    in_style(KAVRA, "spr_KAVRA_snib_stomped", frame(kSmall, 1), squash(kSmall)),
    in_style(PELK, "spr_pibbet_hold", frame(kBig, kKicks), upturn(kBig)),
    in_style(PELK, "spr_pibbet_hold2", frame(kSmall, kKicks), upturn(kSmall)),
    in_styles({ORVO, TESK}, "dulm_shoe", kInShoe, peeping(kHandle)),
    in_styles({ORVO, TESK}, "dulm_shoe_red", kInShoe, peeping(kPlum)),
    placeholder("spr_dulm_res", frame(kBig, 1), walk(kBig)),
    placeholder("spr_snib_res", frame(kSmall, 1), walk(kSmall)),
    one_sheet("spr_pibbet_deads", kCorpse, corpse(kBig)),
    one_sheet("spr_pibbet2_deads", kCorpse, corpse(kSmall)),
};

}  // namespace
}  // namespace art
