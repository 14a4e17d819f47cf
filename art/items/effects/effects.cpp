#include <cmath>
#include <numbers>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"
#include "art/shared.h"

// Puffs, splashes and sparkles: each plays once and is gone.
namespace art {
namespace {

// clang-format off
constexpr Material kWater  {{0x1f5fb0, 0x3a86d8, 0x6cb4f0, 0xa8dcfc, 0xf0fcff}};
constexpr Material kLava   {{0x8a1a14, 0xd0401a, 0xf8842a, 0xffc84a, 0xfff6b0}};
constexpr Material kPoison {{0x3a1468, 0x6a2ca0, 0x9c56d0, 0xcc94f0, 0xf4dcff}};
constexpr Material kDust   {{0xb49c7c, 0xd0bc9c, 0xe8d8bc, 0xf6ecd8, 0xfffaf0}};
constexpr Material kSpark  {{0xc87818, 0xf0a828, 0xffd850, 0xfff090, 0xffffff}};
// clang-format on

constexpr int kPuff = 6, kFlash = 5, kSplash = 6, kTwinkle = 6;

double part(int frame, int frames) { return (frame + 0.5) / frames; }

Point around(double x, double y, double degrees, double distance) {
  double angle = degrees * std::numbers::pi / 180;
  return {x + distance * std::cos(angle), y - distance * std::sin(angle)};
}

// Little clouds that drift apart while they shrink.
Figure puff(const Material& dust, double size, int frame) {
  double t = part(frame, kPuff), reach = size * (0.22 + 0.5 * t), each = size * 0.42 * (1.1 - t);
  Figure f;
  for (int i = 0; i < 4; ++i) {
    Point at = around(size, size, 45 + 90 * i + 30 * t, reach);
    f.circle(dust, at.x, at.y, std::max(0.7, each));
  }
  if (t < 0.4) f.circle(dust, size, size, each * 1.1).soft();
  return f;
}
Drawing puffs(const Material& dust, double size = 8) {
  return [&dust, size](Style, int frame) { return puff(dust, size, frame); };
}

// Dust that a foot leaves behind: rises and thins out.
Figure dust(const Material& ground, int frame) {
  double t = part(frame, kPuff);
  Figure f;
  f.circle(ground, 5 - 2 * t, 12 - 5 * t, 2.4 * (1.1 - t));
  f.circle(ground, 7.4, 11 - 4 * t, 2.2 * (1.1 - t)).soft();
  f.circle(ground, 10, 12 - 3 * t, 3 * (1.1 - t)).soft();
  return f.ghostly(0.9 - 0.5 * t);
}

// What heels kick up.
Figure wisp(Style, int frame) {
  double t = part(frame, kPuff);
  Figure f;
  f.circle(kCloud, 5.4, 3 - t, 1.6 * (1.1 - t));
  return f.circle(kCloud, 3.6, 4.6 - 1.6 * t, 2.6 * (1.1 - t)).soft();
}

// An impact: a star that bursts.
Figure flash(const Material& glow, double size, int frame) {
  double t = part(frame, kFlash);
  Figure f;
  if (t < 0.6) f.add(star(glow, size, size, (size - 1) * (0.6 + 0.7 * t)));
  for (int i = 0; t > 0.3 && i < 4; ++i) {
    Point from = around(size, size, 45 + 90 * i, (size - 2) * t);
    Point to = around(size, size, 45 + 90 * i, (size - 2) * std::min(1.0, t + 0.3));
    f.limb(glow, from.x, from.y, to.x, to.y, 0.9);
  }
  return f;
}
Drawing flashes(const Material& glow, double size = 8) {
  return [&glow, size](Style, int frame) { return flash(glow, size, frame); };
}

// A stomp: the impact, and a wave that runs off to both sides.
Figure impact(Style, int frame) {
  double t = part(frame, kFlash), reach = 5 + 9 * t;
  Figure f;
  f.ring(kWhite, 16, 11, reach, 2 + 1.2 * t, 1.8 * (1.1 - t));
  return f.add(flash(kSpark, 8, frame), 8, 0);
}

// The one that fells a boss: it runs farther, and stars fly.
Figure great_impact(Style, int frame) {
  const double t = part(frame, kSplash), fades = 1.1 - t;
  Figure f;
  f.ring(kWhite, 32, 20, 9 + 21 * t, 3 + 6 * t, 2.8 * fades);
  f.ring(kSpark, 32, 20, 5 + 16 * t, 2 + 4 * t, 1.8 * fades);
  for (int i = 0; i < 5; ++i) {
    const Point at = around(0, 0, 18 + 36 * i, 6 + 18 * t);
    f.add(star(kSpark, 32 + at.x, 18 + at.y * 0.6, 5 * fades));
  }
  if (t < 0.5) f.add(star(kWhite, 32, 16, 9 + 10 * t));
  return f;
}

// Small stars that light up one after the other.
Figure twinkle(const Material& glow, int frame) {
  static constexpr Point kPlaces[] = {{4, 5}, {11, 4}, {8, 10}, {12, 12}};
  Figure f;
  for (int i = 0; i < 4; ++i) {
    double age = frame - i;
    if (age < 0 || age > 2) continue;
    f.add(star(glow, kPlaces[i].x, kPlaces[i].y, age == 1 ? 3.4 : 2));
  }
  return f;
}
Drawing twinkles(const Material& glow) {
  return [&glow](Style, int frame) { return twinkle(glow, frame); };
}

// Jets that rise out of a liquid and fall back, and the drops that fly on.
Figure splash(const Material& liquid, int frame) {
  const double t = part(frame, kSplash), height = std::sin(t * std::numbers::pi);
  const double wide = 2 + 6 * t, thick = 2.4 * (1.1 - t);
  Figure f;
  for (Point drop : {Point{-8, 10}, {-3, 13}, {5, 12}, {9.5, 8}})
    if (t > 0.3) f.circle(liquid, 12 + drop.x * t, 15 - drop.y * (1.7 - t) * t * 1.4, 1.1).bare();
  f.ellipse(liquid, 12, 15.5, 3.5 + 5 * t, 1 + 2 * height);
  for (Point jet : {Point{-1, 7}, {0.15, 10}, {1, 8}})
    f.curve(liquid, {12 + jet.x * 2, 15}, {12 + jet.x * wide * 0.6, 15 - jet.y * height * 0.7},
            {12 + jet.x * wide * 1.2, 15 - jet.y * height}, thick, 0.4)
        .soft();
  return f.runs_on();
}
Drawing splashes(const Material& liquid) {
  return [&liquid](Style, int frame) { return splash(liquid, frame); };
}

Figure bubble(double x, double y, double radius) {
  Figure f;
  f.circle(kWater, x, y, radius).opacity(0.35);
  f.arc(kWater, x, y, radius - 0.9, 100, 170, 1.5).bare().tone(1);
  return f;
}
Figure rising_bubble(Style, int frame) { return bubble(4, 4, frame ? 2.4 : 2.9); }
Figure popping_bubble(Style style, int frame) {
  Figure f;
  for (int i = 0; i < 6; ++i) {
    Point at = around(4, 4, 60 * i, 2 + frame * 0.6);
    if (style == KAVRA)
      f.circle(kWater, at.x, at.y, 0.6 - 0.15 * frame).bare().tone(1);
    else
      f.dot(kWater, 4, std::floor(at.x), std::floor(at.y));
  }
  return f;
}
Figure blown_bubble(Style, int frame) { return bubble(8, 8, frame ? 6 : 5.5); }

Figure drop(Style, int) {
  Figure f;
  f.limb(kWater, 3, 2, 3, 5, 0.7, 1.6);
  return f;
}

// What the poison mushroom leaves over the one it has hurt: a crossed-out star.
Figure warning(Style, int) {
  Figure f;
  f.circle(kPoison, 8, 8, 6.5).bulge(2);
  f.add(star(kWhite, 8, 8, 4.6));
  f.limb(kDark, 3.6, 12.4, 12.4, 3.6, 0.9);
  return f;
}

// Light that gathers to a point: the costume character draws his bow.
Figure charge(Style, int frame) {
  double t = part(frame, kTwinkle);
  Figure f;
  for (int i = 0; i < 4; ++i) {
    Point at = around(8, 8, 90 * i + 60 * t, 6.5 * (1 - t));
    f.circle(kSpark, at.x, at.y, 1.1);
  }
  f.add(star(kSpark, 8, 8, 2 + 3 * t));
  return f;
}

// A ring of light around an item that is taken.
Figure halo(Style, int frame) {
  double t = part(frame, kPuff);
  Figure f;
  f.ring(kSpark, 16, 16, 5 + 10 * t, 5 + 10 * t, 2.4 * (1.1 - t));
  for (int i = 0; i < 4; ++i) {
    Point at = around(16, 16, 45 + 90 * i, 4 + 10 * t);
    f.add(star(kWhite, at.x, at.y, 3.4 * (1.1 - t)));
  }
  return f;
}

Frame tile(int frames, int xorigin = 0, int yorigin = 0) {
  return {.width = 16, .height = 16, .xorigin = xorigin, .yorigin = yorigin, .frames = frames};
}
constexpr Frame kCrown = {.width = 24, .height = 16, .xorigin = 12, .frames = kSplash};
constexpr Frame kSmallBubble = {.width = 8, .height = 8, .xorigin = 4, .yorigin = 4, .frames = 2};

const Pictures pictures = {
    in_style(PELK, "spr_smoke", tile(kPuff), puffs(kCloud)),
    in_style(KAVRA, "spr_KAVRA_smoke", tile(kPuff), puffs(kCloud)),
    in_style(KAVRA, "spr_KAVRA_smoke_flag", tile(kPuff, 8, 8), puffs(kCloud)),
    shared("spr_smoke_rotten", {.width = 32, .height = 32, .xorigin = 16, .frames = kPuff},
           puffs(kPoison, 16)),
    shared("spr_destroy_enemy", tile(kPuff, 8, 8), puffs(kSpark)),
    in_style(PELK, "spr_smoke_cap",
             {.width = 32, .height = 32, .xorigin = 8, .yorigin = 8, .frames = kPuff},
             puffs(kCloud, 16)),
    shared("spr_statuesmoke", tile(kPuff), puffs(kStone)),
    shared("spr_smokespin", tile(kPuff), puffs(kWhite)),
    in_style(KAVRA, "spr_KAVRA_smokespin", tile(kPuff), puffs(kSpark)),
    shared("spr_effect_transform", tile(kPuff), puffs(kSpark)),
    shared("spr_skidsmoke", {.width = 8, .height = 8, .frames = kPuff}, wisp),
    in_style(KAVRA, "spr_smoke_steps", tile(kPuff), [](Style, int i) { return dust(kDust, i); }),
    in_style(KAVRA, "spr_KAVRA_smoke_snow", tile(kPuff),
             [](Style, int i) { return dust(kWhite, i); }),

    shared("spr_spinthump", tile(kFlash, 8), flashes(kSpark)),
    in_style(KAVRA, "spr_KAVRA_spinthump", tile(kFlash, 8), flashes(kSpark)),
    in_style(KAVRA, "spr_KAVRA_effect_stomp",
             {.width = 32, .height = 16, .xorigin = 16, .frames = kFlash}, impact),
    in_style(KAVRA, "spr_KAVRA_effect_stomp_boss",
             {.width = 64, .height = 32, .xorigin = 32, .yorigin = 8, .frames = kSplash},
             great_impact),
    shared("spr_star_explosion", {.width = 8, .height = 8, .xorigin = 4, .yorigin = 4},
           [](Style, int) { return star(kSpark, 4, 4, 3.4); }),
    in_style(KAVRA, "spr_KAVRA_effect_powerup",
             {.width = 32, .height = 32, .xorigin = 16, .yorigin = 8, .frames = kPuff}, halo),

    in_style(PELK, "spr_sparkletrail", tile(kTwinkle, 8), twinkles(kSpark)),
    in_style(KAVRA, "spr_KAVRA_sparkletrail", tile(kTwinkle, 8), twinkles(kSpark)),
    in_style(TESK, "spr_TESK_sparkles_coin", tile(kTwinkle), twinkles(kSpark)),
    shared("spr_sparkles_coin", tile(kTwinkle), twinkles(kSpark)),
    in_style(KAVRA, "spr_KAVRA_sparkles_coin", tile(kTwinkle), twinkles(kSpark)),
    in_style(ORVO, "spr_effect_kest", tile(kTwinkle, 8, 8), charge),

    in_style(TESK, "spr_TESK_splash", kCrown, splashes(kWater)),
    in_style(PELK, "spr_splash_agua", kCrown, splashes(kWater)),
    in_style(KAVRA, "spr_KAVRA_splash_agua", kCrown, splashes(kWater)),
    in_style(TESK, "spr_TESK_splash_lava", kCrown, splashes(kLava)),
    in_style(PELK, "spr_splash_lava", kCrown, splashes(kLava)),
    in_style(KAVRA, "spr_KAVRA_splash_lava", kCrown, splashes(kLava)),
    in_style(TESK, "spr_TESK_splash_lava_purple", kCrown, splashes(kPoison)),
    in_style(PELK, "spr_splash_lava_purple", kCrown, splashes(kPoison)),
    in_style(KAVRA, "spr_KAVRA_splash_posion", kCrown, splashes(kPoison)),

    shared("spr_bubble", kSmallBubble, rising_bubble),
    shared("spr_bubble2", kSmallBubble, popping_bubble),
    shared("spr_blownbubble", tile(2, 8, 8), blown_bubble),
    shared("spr_gotas", {.width = 6, .height = 8}, drop),
    in_style(ORVO, "spr_ORVO_rotten_signal", tile(1, 8), warning),
    in_style(TESK, "spr_TESK_rotten_signal", tile(1, 8), warning),
    shared("spr_rotten_signal", tile(1, 8), warning),
};

}  // namespace
}  // namespace art
