#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/hero/wanderer.h"
#include "art/shared.h"

// The midway flag waits halfway up its pole, in blue. The hero makes it go up, with his colour on
// white: he starts again before it, and his hat must not be lost there.
namespace art {
namespace {

// clang-format off
constexpr Material kWaiting{{0x18305c, 0x285488, 0x447cb4, 0x7cb0d8, 0xc8e8f8}};
// clang-format on

constexpr double kPole = 9, kTop = 4, kLength = 17, kDepth = 13;
constexpr double kWaits = 8;   // px below the top
constexpr double kHem = 0.72;  // from there on its cloth has his colour
const Character* const kHeroes[] = {&kPelto, &kBrask, &kQuib, &kLirra};

// The height of the cloth's waves, more at its free end.
double wave(double along, double phase) {
  return std::sin((along * 0.9 - phase) * 2 * std::numbers::pi) * 1.5 * along;
}

// Done so far.
void tick(Figure& f, const Material& colour, int tone, double x, double y) {
  for (int i = 0; i < 8; ++i) f.dot(colour, tone, x + i, y + (i < 3 ? 3 + i : 8 - i), 1, 2);
}

// Still waiting, or in a hero's colour; `up`: from 0, where it waits, to 1, at the top. `turned`:
// from 1, spread out, over 0, seen from its edge, to -1, the other side.
struct Flag {
  const Material* hero = nullptr;
  double up = 0;
};
Figure flag(const Flag& look, double phase, double turned = 1) {
  Figure f;
  f.limb(kWood, kPole, kTop, kPole, 29, 1.1);
  const double length = kLength * std::abs(turned), top = kTop + 1 + kWaits * (1 - look.up);
  auto cloth = [=](double from) {
    std::vector<Point> edge;
    constexpr int kSteps = 6;
    auto at = [=](int step, double down) {
      const double along = std::lerp(from, 1, step / double(kSteps));
      return Point{kPole + length * along, top + down + wave(along, phase)};
    };
    for (int i = 0; i <= kSteps; ++i) edge.push_back(at(i, 0));
    for (int i = kSteps; i >= 0; --i) edge.push_back(at(i, kDepth));
    return edge;
  };
  f.polygon(look.hero ? kWhite : kWaiting, cloth(0), 0.3).bulge(2);
  if (look.hero) f.polygon(*look.hero, cloth(kHem), 0.3).bulge(2).soft();
  if (std::abs(turned) > 0.8) {
    const double y = std::round(top + 2 + wave(0.5, phase));
    look.hero ? tick(f, *look.hero, 1, kPole + 3, y) : tick(f, kWhite, 4, kPole + 5, y);
  }
  f.circle(kGold, kPole, 2.9, 1.8);
  f.ellipse(kStone, kPole, 29.4, 4.4, 1.6);
  return f;
}

int frames(Style style) { return style == KAVRA ? 12 : 4; }
int turn_frames(Style style) { return style == KAVRA ? 12 : 6; }

Figure waiting_flag(Style style, int frame) { return flag({}, frame / double(frames(style))); }
Drawing hero_flag(int character) {
  return [character](Style style, int frame) {
    return flag({&kHeroes[character]->hood, 1}, frame / double(frames(style)));
  };
}
// It whirls round its pole on its way up, and comes back in his colours.
Drawing turning_flag(int character) {
  return [character](Style style, int frame) {
    const double way = (frame + 0.5) / turn_frames(style);
    const int whirls = style == KAVRA ? 3 : 1;
    return flag({way > 0.5 ? &kHeroes[character]->hood : nullptr, way}, way,
                std::cos(way * whirls * std::numbers::pi));
  };
}
Figure still_flag(Style style, int character) { return hero_flag(character)(style, 0); }

// A ring of sparks that flies apart.
Figure sparks(Style, int frame) {
  constexpr int kSparks = 8;
  Figure f;
  for (int i = 0; i < kSparks; ++i) {
    const double turn = (i + frame * 0.12) * 2 * std::numbers::pi / kSparks;
    const double reach = 6 + frame * 2.2, size = std::max(0.6, 2.1 - frame * 0.3);
    const double x = 20 + std::cos(turn) * reach, y = 20 + std::sin(turn) * reach;
    f.limb(i % 2 ? kCoin : kWhite, x - size, y, x + size, y, size * 0.45).tone(1);
    f.limb(i % 2 ? kCoin : kWhite, x, y - size, x, y + size, size * 0.45).tone(1).soft();
  }
  return f;
}

constexpr Frame frame_of(int frames) {
  return {.width = 32,
          .height = 32,
          .xorigin = 16,
          .yorigin = 16,
          .frames = frames,
          .box = {4, 2, 27, 31}};
}

Entries for_each_hero(const std::vector<std::string>& names, int frames,
                      const std::function<Drawing(int)>& drawing) {
  Entries all;
  for (int i = 0; i < 4; ++i)
    all.push_back(
        in_style(PELK, names[static_cast<std::size_t>(i)], frame_of(frames), drawing(i))[0]);
  return all;
}

const Pictures pictures = {
    placeholder("spr_checkpoint_res", frame_of(1), waiting_flag, 0),
    in_style(ORVO, "spr_ORVO_checkpoint_vorgo", frame_of(1), waiting_flag),
    in_style(TESK, "spr_TESK_checkpoint_vorgo", frame_of(1), waiting_flag),
    in_style(PELK, "spr_flag_vorgo", frame_of(frames(PELK)), waiting_flag),
    in_style(KAVRA, "spr_KAVRA_checkpoint", frame_of(frames(KAVRA)), waiting_flag),

    in_style(ORVO, "spr_ORVO_checkpoint_ready", frame_of(turn_frames(ORVO)), turning_flag(0)),
    in_style(TESK, "spr_TESK_checkpoint_ready", frame_of(turn_frames(TESK)), turning_flag(0)),
    for_each_hero(
        {"spr_flag_move", "spr_flag_move_brask", "spr_flag_move_quib", "spr_flag_move_lirra"},
        turn_frames(PELK), turning_flag),
    in_style(KAVRA, "spr_KAVRA_checkpoint_move", frame_of(turn_frames(KAVRA)), turning_flag(0)),

    in_style(ORVO, "spr_ORVO_checkpoint", frame_of(4), still_flag),
    in_style(TESK, "spr_TESK_checkpoint", frame_of(4), still_flag),
    for_each_hero({"spr_flag_pelto", "spr_flag_brask", "spr_flag_quib", "spr_flag_lirra"},
                  frames(PELK), hero_flag),
    in_style(KAVRA, "spr_KAVRA_checkpoint_pelto", frame_of(frames(KAVRA)), hero_flag(0)),

    shared("spr_checkpoint_effect", centred(40, 6), sparks),
};

}  // namespace
}  // namespace art
