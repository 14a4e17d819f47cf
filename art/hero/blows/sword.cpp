#include <cmath>

#include "art/hero/outfits.h"

// The knight's blows: he swings his needle, thrusts it down, or charges with it.
namespace art {
namespace {

// Level with his hand and as long as his reach; the rules strike with this picture's box.
Figure sword(const Body& body) {
  Point hilt = body.near_hand;
  auto at = [&](double x, double y) { return hilt + turned({x, y}, body.pose.prop); };
  Point tip = at(11.5, 0), eye = at(-0.4, 0), end = at(-4, 2);
  Figure f;
  f.curve(kRedShell, eye, at(-3, -1.6), end, 0.5);
  f.limb(kWhite, eye.x, eye.y, tip.x, tip.y, 1.3, 0.5);
  return f.dot(kDark, 0, std::round(eye.x), std::round(eye.y));
}

const Outfit kSwordsman{nullptr, kKnight.behind, kKnight.crown, sword};

// The air that the blade has cut through.
Figure sweep(Point middle, double from, double to, double strength) {
  return Figure()
      .arc(kWhite, middle.x, middle.y, 13, from, to, 2.4)
      .tone(1)
      .bare()
      .opacity(strength);
}

Figure hero(const Pose& pose) { return wanderer(kKest, kSmall, pose, kSwordsman, ORVO); }

//                     near foot   far foot   near hand   far hand  sink lean scarf wave face
constexpr Pose kRaised{{-1, 0}, {1.4, 0}, {-3, -9}, {-2, -2}, 0, -8, 20, 1},
    kSwung{{2.4, 0}, {-2.4, 0}, {7, -4}, {-3, -3}, 1, 14, 70, 1.4, Face::strain},
    kFollowed{{2.4, 0}, {-2.4, 0}, {5, -1}, {-3, -3}, 1.4, 16, 90, 1, Face::strain},
    kHanging{{-1, -3}, {2, -3}, {3, -8}, {1, -8}, -1, 0, 60, 1, Face::up},
    kFalling{{-1.4, -4}, {2, -4}, {3, -1}, {1.6, -1}, -2, 8, 170, 1.4, Face::strain},
    kCharging{{-3.4, 0}, {3, 0}, {-1, -2}, {3, -3}, 2.4, 16, 30, 1, Face::strain},
    kRushing{{-4, 0}, {4, -1.4}, {7, -3}, {-4, -3}, 1, 26, 95, 1.6, Face::strain};

constexpr Pose armed(Pose pose, double blade) { return pose.prop = blade, pose; }

Figure slash(Style, int frame) {
  static constexpr double kBlades[] = {-110, -50, 0, 12, 14, 14};
  const Pose& pose = frame == 0 ? kRaised : frame < 4 ? kSwung : kFollowed;
  Figure f = hero(armed(pose, kBlades[frame]));
  if (frame > 0 && frame < 5)
    f.add(sweep({22, 22}, frame < 2 ? 10 : -20, frame < 3 ? 80 : 30, 0.9 - 0.18 * frame));
  return f;
}

Figure thrust(Style, int frame) {
  static constexpr double kBlades[] = {-90, -70, 20, 70, 90};
  return hero(armed(frame < 3 ? kHanging : kFalling, kBlades[frame]));
}

Figure dash(Style, int frame) {
  Pose pose = armed(frame % 2 ? kRushing : kCharging, 0);
  return hero(pose);
}

constexpr Frame reaching(int frames) {
  return {.width = kHeroWidth,
          .height = kHeroHeight,
          .xorigin = kHeroWidth / 2,
          .frames = frames,
          .box = {19, 14, 38, 31}};
}

const Pictures pictures = {
    in_style(ORVO, "spr_ORVO_kest_atack", reaching(6), slash),
    in_style(ORVO, "spr_ORVO_kest_down_atack",
             {.width = kHeroWidth,
              .height = kHeroHeight + 8,
              .xorigin = kHeroWidth / 2,
              .frames = 5,
              .box = {14, 14, 25, 39}},
             thrust),
    in_style(ORVO, "spr_ORVO_kest_dash_atack", reaching(4), dash),
};

}  // namespace
}  // namespace art
