#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/walkers/jerboa.h"
#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// An old jerboa in a cloak of night, with the moon on her head and a staff of crystal; and what
// flies out of it.
namespace art {
namespace {

constexpr int kKavraSway = 8, kPuff = 6, kAttack = 24, kRaised = 9, kTwinkle = 4;
constexpr Material kNight{{0x14103c, 0x2c2474, 0x4c40ac, 0x8478dc, 0xd4ccff}};
constexpr Material kSpell{{0x8c1c6c, 0xd43c9c, 0xfc74c4, 0xffb4e4, 0xffffff}};

constexpr double kCrystal = 9.2;  // its middle, on a staff that stands

Figure cloaked() {
  Figure f;
  f.arc(kCoin, 7, 3.9, 3.2, 160, 380, 1.7);  // the moon
  f.polygon(kNight, {{1.6, 22.4}, {4.4, 14}, {10, 14}, {12, 22.4}}, 0.6);
  return f.add(jerboa_head(kGreenJerboa, 7.8, 9.6)).limb(kNight, 3.6, 14.4, 11, 14.4, 1.3);
}

// The staff is lifted by so many px and leans back by so many degrees.
Figure caster(double lift, double lean = 0, const Material& crystal = kPipe) {
  Figure staff, f;
  const double top = kCrystal - lift;
  staff.limb(kWood, 13.4, 22 - lift, 13.4, 12 - lift, 0.7);
  staff.polygon(crystal, {{13.4, top - 2.8}, {14.8, top}, {13.4, top + 2.8}, {12, top}}, 0.2);
  f.add(staff.turn(lean, 13, 17 - lift)).add(cloaked());
  f.limb(kNight, 8, 15.4, 12.6, 17 - lift, 1.3).circle(kSand, 13, 17 - lift, 1.1);
  f.dot(kCoin, 3, 4, 18, 1, 1).dot(kCoin, 3, 8, 20, 1, 1);
  return f.add(jerboa_eye(7.8, 9.6, 1));
}
// At the end of the other styles' picture her staff is up: then she casts.
Figure standing(Style style, int frame) {
  if (style != KAVRA) return caster(frame ? 4 : 0);
  return caster(0.5 + 0.5 * std::sin(frame * 2 * std::numbers::pi / kKavraSway));
}
Figure attacking(Style, int frame) {
  const double raised = std::min(1.0, frame / double(kRaised));
  if (frame < kRaised) return caster(5 * raised, 16 * raised);
  const double after = (frame - kRaised) / double(kAttack - kRaised);
  Figure f = caster(5 * (1 - after), 0, after < 0.6 ? kSpell : kPipe);
  if (after < 0.4) f.dot(kWhite, 4, 13, std::round(kCrystal - 5 * (1 - after)) - 1, 1, 2);
  return f;
}

// Turns about herself until there is nothing to see, or the other way round.
Figure turning(double there) {
  Figure f = caster(2);
  f.scale(std::max(0.08, std::abs(std::cos((1 - there) * 2.5 * std::numbers::pi))) *
              (0.4 + 0.6 * there),
          0.4 + 0.6 * there, 8, 22.4);
  return f.ghostly(0.25 + 0.75 * there);
}
Figure vanishing(Style, int frame) { return turning(1 - (frame + 1.0) / kPuff); }
Figure appearing(Style, int frame) { return turning((frame + 1.0) / kPuff); }
Figure corpse(Style, int) {
  Figure f = cloaked().scale(0.86, 0.62, 7, 22.4).move(1, -8).flip(8);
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

// Three shapes melt into each other: nobody knows yet what it will make.
Figure spell(Style, int frame) {
  Figure f;
  constexpr const Material* kAll[] = {&kSpell, &kPipe, &kCoin};
  for (int i = 0; i < 3; ++i) {
    const double angle = (i + frame / double(kTwinkle)) * 2 * std::numbers::pi / 3;
    f.circle(*kAll[i], 8 + 2.8 * std::cos(angle), 8 - 2.8 * std::sin(angle), 2.6);
  }
  return f.circle(kWhite, 8, 8, 2.2).tone(1).bare();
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
    in_style(KAVRA, "spr_KAVRA_magiquelo_attack", stands(kAttack), attacking),
    one_sheet("spr_magiquelo_deads", centred(16), corpse),
    as(Role::decoration, in_style(PELK, "spr_magiquelo_effect", centred(32, kPuff), twinkle)),
    as(Role::danger, in_all_styles("magic", kSpellFrame, spell)),
    as(Role::decoration, in_style(KAVRA, "spr_KAVRA_magic_effect", centred(32, kTwinkle), glow)),
    as(Role::decoration, in_style(PELK, "spr_boltspark_magic", centred(16, kTwinkle), spark)),
};

}  // namespace
}  // namespace art
