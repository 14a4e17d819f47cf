#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/items/blocks/blocks.h"
#include "art/picture.h"
#include "art/shared.h"

// A conjurer in a top hat and a cape, with a knitting needle for a wand; and the wool that flies
// off it.
namespace art {
namespace {

constexpr int kKavraSway = 8, kPuff = 6, kAttack = 24, kRaised = 9, kTwinkle = 4;
constexpr Material kNight{{0x14103c, 0x2c2474, 0x4c40ac, 0x8478dc, 0xd4ccff}};
constexpr Material kPowder{{0x7c4c54, 0xbc8880, 0xecc4b4, 0xffe8dc, 0xffffff}};
constexpr Material kSpell{{0x8c1c6c, 0xd43c9c, 0xfc74c4, 0xffb4e4, 0xffffff}};

// Its brim ends at y.
Figure top_hat(double x, double y) {
  Figure f;
  f.box(kDark, x - 3, y - 6.4, 6, 6, 0.3).tone(0.6).box(kSpell, x - 3, y - 3, 6, 1.4, 0).tone(0.6);
  return f.box(kDark, x - 4.8, y - 1.4, 9.6, 1.4, 0.4).tone(0.6);
}
// A gloved hand holds it by its end; what it will throw glows at its tip.
Figure wand(double x, double y, double glow) {
  Figure f;
  f.limb(kDark, x, y, x, y - 5, 0.6).tone(0);
  if (glow > 0) f.add(star(kSpell, x, y - 7, 1.2 + glow, 1.4));
  return f.circle(kWhite, x, y, 1.3);
}
Figure cape() {
  Figure f;
  f.polygon(kSpell, {{2, 22}, {4, 14.8}, {8.6, 14.8}, {11, 22}}, 0.8).tone(0.3);
  return f.polygon(kNight, {{2, 22}, {4, 14.8}, {7.6, 14.8}, {6.6, 22}}, 0.8).tone(0.5);
}
Figure head() {
  Figure f;
  f.ellipse(kPowder, 6.6, 11.6, 3.6, 3.2).tone(0.75);
  return f.limb(kPowder, 9.4, 12.6, 10.6, 12.8, 0.9, 0.6).tone(0.75).soft();
}

// She raises her wand by so many px; at its tip grows what she will throw, 0 to 1.
Figure conjurer(double lift, double glow = 1) {
  Figure f = cape();
  f.add(head()).add(top_hat(6.6, 9.4));
  f.limb(kNight, 7, 16.6, 11, 17.8 - lift, 1.2);
  return f.add(wand(12.6, 17.8 - lift, glow)).add(eye(7, 10)).as_drawn();
}
// At the end of the other styles' picture her wand is up: then she casts.
Figure standing(Style style, int frame) {
  if (style != KAVRA) return conjurer(frame ? 3 : 0);
  return conjurer(0.5 + 0.5 * std::sin(frame * 2 * std::numbers::pi / kKavraSway));
}
Figure attacking(Style, int frame) {
  if (frame < kRaised) return conjurer(4 * frame / double(kRaised));
  const double after = (frame - kRaised) / double(kAttack - kRaised);
  return conjurer(4 * (1 - after), std::max(0.0, 2 * after - 1));  // the wool has flown off
}

// Where she was one sees through her; only her hat, her eyes and her wand are still there. They
// narrow before she is back somewhere else.
Figure left_behind(Style, int frame) {
  constexpr double kGone = 0.35;
  const bool narrow = frame >= kPuff - 2;
  Figure f = cape().add(head()).reshape([](Shape& shape) {
    shape.opacity = kGone;
    shape.edge = shape.line = false;
  });
  f.add(top_hat(6.6, 9.4)).add(wand(12.6, 17.8 - frame % 2, 1));
  for (double x : {4.0, 8.0})
    f.dot(kWhite, 4, x, narrow ? 12 : 10, 2, narrow ? 1 : 3)
        .dot(kDark, 0, x + 1, narrow ? 12 : 11, 1, narrow ? 1 : 2);
  return f.as_drawn();
}

// Turns about herself until she is gone, or the other way round.
Figure turning(double there) {
  Figure witch = conjurer(2);
  witch.scale(std::max(0.08, std::abs(std::cos((1 - there) * 2.5 * std::numbers::pi))) *
                  (0.4 + 0.6 * there),
              0.4 + 0.6 * there, 8, 22.4);
  return witch.ghostly(0.6 + 0.4 * there);
}
Figure vanishing(Style, int frame) { return turning(1 - (frame + 1.0) / kPuff); }
Figure appearing(Style, int frame) { return turning((frame + 1.0) / kPuff); }
Figure corpse(Style, int) { return conjurer(0, 0).scale(0.8, 0.62, 7, 22).move(1, -7).flip(8); }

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
