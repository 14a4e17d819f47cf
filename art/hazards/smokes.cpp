#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"
#include "art/shared.h"

// What shots, blows and switches leave in the air for a moment.
namespace art {
namespace {

constexpr int kFrames = 6;
constexpr Material kDust{{0x7c7488, 0xa8a0ac, 0xd4ccd0, 0xf0ecec, 0xffffff}};

double age(int frame) { return (frame + 0.5) / kFrames; }

// Balls of dust that set out from a point, along an angle and beside it, and grow thin.
struct Blast {
  double x, y, angle, spread, reach, size;
  int balls;
  double height = 1;  // of the whole
  Material dust = kDust;
};
Figure blast(const Blast& blast, int frame) {
  const double old = age(frame);
  Figure f;
  for (int i = 0; i < blast.balls; ++i) {
    const double side = blast.balls == 1 ? 0 : 2.0 * i / (blast.balls - 1) - 1;
    const double angle = (blast.angle + side * blast.spread) * std::numbers::pi / 180;
    const double way = blast.reach * std::sqrt(old) * (1 - 0.3 * std::abs(side));
    f.circle(blast.dust, blast.x + way * std::cos(angle), blast.y - way * std::sin(angle),
             std::max(0.6, blast.size * (1 - old * 0.8)))
        .soft();
  }
  f.scale(1, blast.height, blast.x, blast.y);
  return f.ghostly(1 - old * 0.5);
}
Drawing blasts(Blast with) {
  return [with](Style, int frame) { return blast(with, frame); };
}
// With fire in it at first.
Drawing muzzle(Blast with) {
  return [with](Style, int frame) {
    Figure f = blast(with, frame).runs_on();  // out of the barrel
    if (frame > 1) return f;
    const double way = std::cos(with.angle * std::numbers::pi / 180);
    return f.limb(kGunFire, with.x, with.y, with.x + way * (7 + 4 * frame), with.y, 3.4, 0.8);
  };
}

// What a flying thing trails behind itself, to the right.
Drawing trail(double from, double to, double middle, double size) {
  return [=](Style, int frame) {
    Figure f;
    for (int i = 0; i < 4; ++i) {
      const double way = std::fmod(i / 4.0 + age(frame) / 4, 1.0);
      f.circle(kDust, from + (to - from) * way, middle + (i % 2 ? 0.2 : -0.2) * size,
               size * (1 - way * 0.8))
          .soft();
    }
    return f.ghostly(0.8);
  };
}
// Steam that waves like a loose thread, and frays out to the right.
Drawing thread(double from, double to, double middle, double size) {
  return [=](Style, int frame) {
    constexpr int kJoints = 24;
    std::vector<Point> joints;
    for (int i = 0; i <= kJoints; ++i) {
      const double way = i / double(kJoints), turns = 1.5 * way - age(frame);
      joints.push_back(
          {std::lerp(from, to, way), middle + size * std::sin(2 * std::numbers::pi * turns)});
    }
    return Figure().path(kDust, joints, size * 0.6, 0.6).tone(0.9).ghostly(0.8);
  };
}
Drawing mirrored(const Drawing& drawing, double middle) {
  return [=](Style style, int frame) { return drawing(style, frame).mirror(middle); };
}

Drawing stars(const Material& material, double middle, double reach, int count) {
  return [&material, middle, reach, count](Style, int frame) {
    const double old = age(frame);
    Figure f;
    for (int i = 0; i < count; ++i) {
      const double angle = 2 * std::numbers::pi * (i + 0.5) / count;
      f.add(star(material, middle + reach * old * std::cos(angle),
                 middle - reach * old * std::sin(angle), (2.5 + reach / 10) * (1.1 - old))
                .tone(1 - old / 2)
                .bare());
    }
    return f;
  };
}

Figure notes(Style, int frame) {
  const double old = age(frame);
  Figure f;
  for (double x : {5.0, 12.0, 19.0}) {
    const double y = 19 - 11 * old - (x == 12 ? 3 : 0);
    f.ellipse(x == 12 ? kRoseCloth : kVioletCloth, x, y, 1.9, 1.5)
        .dot(kDark, 1, x + 1, y - 5, 1, 5)
        .dot(kDark, 1, x + 2, y - 5);
  }
  return f;
}

constexpr Frame moving(int width, int height, int xorigin, int yorigin) {
  return {
      .width = width, .height = height, .xorigin = xorigin, .yorigin = yorigin, .frames = kFrames};
}
const Drawing kBehindShot = trail(2, 24, 4, 3), kBehindGreat = thread(38, 92, 24, 7);

const Pictures pictures = {
    as(Role::plain, in_style(KAVRA, "spr_KAVRA_bullet_explotion", moving(32, 16, 32, 0),
                             muzzle({31, 8, 180, 34, 22, 4, 5}))),
    as(Role::plain, in_style(KAVRA, "spr_KAVRA_cannon_smoke", moving(32, 16, 0, 8),
                             muzzle({1, 8, 0, 30, 22, 4, 5}))),
    as(Role::plain,
       in_style(KAVRA, "spr_KAVRA_bullet_smoke", moving(32, 8, 36, 4), mirrored(kBehindShot, 16))),
    as(Role::plain, in_style(KAVRA, "spr_KAVRA_smoke_bz", moving(96, 48, 0, 24), kBehindGreat)),
    as(Role::plain,
       shared("spr_smoke_bulletzorb", moving(16, 16, 0, 0), blasts({8, 8, 90, 60, 4, 4, 3}))),
    as(Role::plain, in_style(KAVRA, "spr_KAVRA_smoke_granth", moving(64, 24, 32, 20),
                             blasts({32, 20, 90, 88, 34, 7, 8, 0.5}))),
    as(Role::plain,
       shared("spr_smokegranth", moving(32, 32, 16, 0), blasts({16, 16, 0, 160, 11, 4, 8}))),
    as(Role::plain, in_style(KAVRA, "spr_KAVRA_smoke_triplejump", moving(56, 24, 28, 19),
                             blasts({28, 19, 90, 88, 26, 4, 8, 0.5, kCloud}))),
    as(Role::plain, in_style(KAVRA, "spr_KAVRA_smoke_wall", moving(24, 36, 0, 0),
                             blasts({2, 22, 0, 70, 18, 3.4, 6, 1, kCloud}))),
    as(Role::plain, in_style(KAVRA, "spr_KAVRA_smoke_groundpound", moving(48, 33, 0, 0),
                             blasts({6, 28, 14, 14, 38, 4, 5, 1, kCloud}))),
    as(Role::plain, in_style(KAVRA, "spr_smoke_doublejump", moving(40, 28, 20, 6),
                             blasts({20, 6, 250, 70, 18, 3.4, 7, 1, kCloud}))),
    as(Role::plain, shared("spr_starhelmet", moving(24, 24, 12, 12), stars(kCoin, 12, 9, 4))),
    as(Role::plain,
       shared("spr_sparkles_helmet", moving(24, 24, 8, 8), stars(kRoseCloth, 12, 9, 6))),
    as(Role::plain, shared("spr_sparkles_keys", moving(24, 24, 4, 4), stars(kCoin, 12, 9, 6))),
    as(Role::plain,
       in_style(TESK, "spr_TESK_sparkles_keys", moving(24, 24, 4, 4), stars(kCoin, 12, 9, 6))),
    as(Role::plain,
       in_style(KAVRA, "spr_KAVRA_startumbrek", moving(24, 24, 12, 12), stars(kCoin, 12, 9, 5))),
    as(Role::plain, in_style(KAVRA, "spr_KAVRA_ppress_anim", moving(32, 32, 8, 8),
                             stars(kTealCloth, 16, 13, 8))),
    as(Role::plain, in_style(KAVRA, "spr_KAVRA_effect_pow", moving(64, 64, 24, 24),
                             stars(kVioletCloth, 32, 28, 10))),
    as(Role::plain, shared("spr_mininotes", moving(24, 24, 12, 0), notes)),
};

}  // namespace
}  // namespace art
