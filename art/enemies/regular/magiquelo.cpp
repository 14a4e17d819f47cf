#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/walkers/tailorbird.h"
#include "art/items/blocks/blocks.h"
#include "art/picture.h"
#include "art/shared.h"

// An old tailorbird in a shawl, who knits her spells in the air; and the wool that flies off her
// needles.
namespace art {
namespace {

constexpr int kKavraSway = 8, kPuff = 6, kAttack = 24, kRaised = 9, kTwinkle = 4;
constexpr Material kNight{{0x14103c, 0x2c2474, 0x4c40ac, 0x8478dc, 0xd4ccff}};
constexpr Material kSpell{{0x8c1c6c, 0xd43c9c, 0xfc74c4, 0xffb4e4, 0xffffff}};

// In a shawl with a fringe.
Figure wrapped(Style style) {
  Figure f;
  for (double x : {2.2, 4.6, 7.0, 9.4}) f.limb(kNight, x, 20, x - 0.2, 22.4, 0.7);
  f.polygon(kNight, {{1.8, 20.6}, {4.2, 13.4}, {8.8, 13.4}, {10.4, 20.6}}, 0.6);
  f.add(tailorbird_head(of(style, kGreenTailorbird), 6.6, 9.6, 12))
      .limb(kNight, 3.6, 14.2, 9.4, 14.2, 1.3);
  for (double x : {3.0, 6.0, 9.0}) f.dot(kSpell, 2, x, 18, 1, 1);
  return f;
}

// She holds up her wool by so many px, with both needles in it; `wound` says how much there is of
// it, 0 to 1.
Figure knitter(Style style, double lift, double wound = 1) {
  const double y = 17.4 - lift;
  Figure f;
  for (double side : {-1.0, 1.0})
    f.limb(kWood, 12.5 + side, y, 13 + side * 2, y - 8.4, 0.6).tone(0.2).bare();
  for (double x : {10.0, 14.0}) f.dot(kSpell, 2, x, std::round(y - 9), 2, 2);
  if (wound > 0) f.circle(kSpell, 12.2, y, 2.9 * wound);
  if (wound == 1) f.limb(kPipe, 10.6, y - 0.4, 13.8, y - 1.4, 0.5).tone(0.7).bare();
  f.add(wrapped(style));
  f.limb(kNight, 6.8, 15.2, 8.4, y + 0.2, 1.3).circle(kSand, 9.4, y + 0.8, 1.2);
  return f.add(tailorbird_eye(6.6, 9.6, 1));
}
// At the end of the other styles' picture her needles are up: then she casts.
Figure standing(Style style, int frame) {
  if (style != KAVRA) return knitter(style, frame ? 4 : 0);
  return knitter(style, 0.5 + 0.5 * std::sin(frame * 2 * std::numbers::pi / kKavraSway));
}
Figure attacking(Style style, int frame) {
  if (frame < kRaised) return knitter(style, 5 * frame / double(kRaised));
  const double after = (frame - kRaised) / double(kAttack - kRaised);
  return knitter(style, 5 * (1 - after), std::max(0.0, 2 * after - 1));  // the wool has flown off
}

// Where she was, her needles stay crossed in the air with a thread that trails, and her eyes watch
// over them. They narrow before she is back somewhere else.
Figure left_behind(Style, int frame) {
  const bool narrow = frame >= kPuff - 2;
  const double sway = frame % 2 ? 0.8 : -0.8;
  Figure f;
  f.curve(kSpell, {8, 15.6}, {12 + sway, 18}, {7.4, 19.4}, 0.5);
  f.curve(kSpell, {7.4, 19.4}, {4 - sway, 20.6}, {8 + sway, 22}, 0.5);
  for (double side : {-1.0, 1.0})
    f.limb(kWood, 8 - 4.4 * side, 18.6, 8 + 4.4 * side, 12, 0.6)
        .circle(kSpell, 8 + 4.6 * side, 11.6, 1.1);
  for (double x : {4.5, 11.5})
    f.ellipse(kCoin, x, 6.5, 2.4, narrow ? 0.9 : 2.4)
        .tone(1)
        .dot(kDark, 0, x, 6, 1, narrow ? 1 : 2);
  return f;
}

// Turns about herself until she is gone, or the other way round.
Figure turning(Style style, double there) {
  Figure witch = knitter(style, 2);
  witch.scale(std::max(0.08, std::abs(std::cos((1 - there) * 2.5 * std::numbers::pi))) *
                  (0.4 + 0.6 * there),
              0.4 + 0.6 * there, 8, 22.4);
  return witch.ghostly(0.6 + 0.4 * there);
}
Figure vanishing(Style style, int frame) { return turning(style, 1 - (frame + 1.0) / kPuff); }
Figure appearing(Style style, int frame) { return turning(style, (frame + 1.0) / kPuff); }
Figure corpse(Style style, int) {
  Figure f = wrapped(style).scale(0.86, 0.62, 7, 22.4).move(1, -8).flip(8);
  return f.dot(kDark, 0, 8, 9, 3, 1).dot(kDark, 0, 9, 8, 1, 3);
}

// Stars in a ring that grows.
Figure twinkle(Style, int frame) {
  Figure f;
  const double old = frame / double(kPuff);
  for (int i = 0; i < 7; ++i) {
    const double angle = i * 2 * std::numbers::pi / 7 + old;
    const double far = 5 + 9 * old;
    f.add(star(i % 2 ? kSpell : kPipe, 16 + far * std::cos(angle), 16 - far * std::sin(angle),
               3.4 * (1.1 - old)));
  }
  return f.ghostly(1 - 0.5 * old);
}

// A ball of three wools, full of needles: nobody knows yet what it will make.
Figure spell(Style, int frame) {
  Figure f, wool;
  for (double turn : {20.0, 65.0, 110.0, 155.0}) {
    Figure needle;
    needle.limb(kSteel, 8, 8, 8, 1.4, 1.2, 0.2).limb(kSteel, 8, 8, 8, 14.6, 1.2, 0.2);
    f.add(needle.turn(turn - frame * 360.0 / kTwinkle, 8, 8));
  }
  f.circle(kSpell, 8, 8, 4.2);
  wool.curve(kPipe, {5.4, 6.6}, {8, 4.6}, {10.4, 5.8}, 0.8).bare().tone(0.6);
  wool.curve(kVioletCloth, {5, 9.4}, {8, 6.6}, {11, 8.4}, 0.8).bare().tone(0.7);
  wool.curve(kPipe, {6.8, 11}, {8.6, 9.6}, {10.2, 10.4}, 0.8).bare().tone(0.6);
  return f.add(wool.turn(frame * 360.0 / kTwinkle, 8, 8));
}
Figure glow(Style, int frame) {
  const double size = 12 + frame % 2;
  Figure f;
  return f.circle(kSpell, 16, 16, size).bare().tone(0.7).opacity([size](double x, double y) {
    return std::max(0.0, 0.6 * (1 - std::hypot(x - 16, y - 16) / size));
  });
}
Figure spark(Style, int frame) { return star(frame % 2 ? kSpell : kPipe, 8, 8, 4.6 - 0.9 * frame); }

constexpr Frame stands(int frames, int kavra_frames = 0) {
  return {.width = 16,
          .height = 24,
          .xorigin = 8,
          .yorigin = 8,
          .frames = frames,
          .kavra_frames = kavra_frames,
          .box = {3, 8, 12, 23}};
}
constexpr Frame kSpellFrame{.width = 16,
                            .height = 16,
                            .xorigin = 8,
                            .yorigin = 8,
                            .frames = kTwinkle,
                            .box = {4, 4, 11, 11}};

const Pictures pictures = {
    with_placeholder("magiquelo", stands(2, kKavraSway), standing),
    in_all_styles("magiquelo_appear", stands(kPuff), appearing),
    in_all_styles("magiquelo_disappear", stands(kPuff), vanishing),
    as(Role::plain, in_all_styles("magiquelo_left", stands(kPuff), left_behind)),
    in_style(KAVRA, "spr_KAVRA_magiquelo_attack", stands(kAttack), attacking),
    one_sheet("spr_magiquelo_deads", centred(16), corpse),
    as(Role::decoration, shared("spr_magiquelo_effect", centred(32, kPuff), twinkle)),
    as(Role::danger, in_all_styles("magic", kSpellFrame, spell)),
    as(Role::decoration, in_style(KAVRA, "spr_KAVRA_magic_effect", centred(32, kTwinkle), glow)),
    as(Role::decoration, shared("spr_boltspark_magic", centred(16, kTwinkle), spark)),
};

}  // namespace
}  // namespace art
