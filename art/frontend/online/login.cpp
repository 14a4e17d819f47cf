#include <array>
#include <cmath>
#include <vector>

#include "art/hero/actions.h"
#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"
#include "art/ui/sewn_land.h"

// The log-in screen: its backdrop and its buttons. Buttons are brighter under the pointer.
namespace art {
namespace {

constexpr Material kDawn{{0x35508f, 0x5c7fc4, 0x92b8e6, 0xd7e0ee, 0xffeccb}};
constexpr Material kDawnHill{{0x6f8fc0, 0x86a6d2, 0x9fbfe0, 0xbdd6ec, 0xdcebf5}};
constexpr Material kMeadow{{0x3d8a86, 0x52a891, 0x72c39c, 0x9cdbab, 0xccf0c2}};

// A tuft of cotton wool, sewn on below.
Figure cloud(double width) {
  Figure f;
  const double h = width * 0.16;
  f.ellipse(kCloud, width * 0.28, -h, width * 0.2, h * 1.1).soft();
  f.ellipse(kCloud, width * 0.55, -h * 1.5, width * 0.24, h * 1.5).soft();
  f.ellipse(kCloud, width * 0.78, -h * 0.8, width * 0.16, h * 0.9).soft();
  f.limb(kCloud, h * 0.7, -h * 0.5, width - h * 0.7, -h * 0.5, h * 0.55).soft();
  std::vector<Point> seam;
  for (double x = h; x < width - h; ++x) seam.push_back({x, -h * 0.36});
  return f.add(stitched(seam, kFarHill, 0.5));
}

// The sun is a button.
Figure sun(double x, double y, double size) {
  Figure f;
  f.circle(kCoin, x, y, size).bulge(3).ring(kCoin, x, y, size * 0.74, size * 0.74, 1).tone(0.35);
  const double hole = size * 0.26;
  for (double dx : {-hole, hole})
    for (double dy : {-hole, hole}) f.circle(kGold, x + dx, y + dy, size * 0.13).bare().tone(0.1);
  return f.limb(kRedShell, x - hole, y - hole, x + hole, y + hole, 0.9)
      .limb(kRedShell, x + hole, y - hole, x - hole, y + hole, 0.9);
}

// It flies ahead, and its thread tells where it has been.
Figure needle() {
  std::vector<Point> way;
  for (double t = 0; t <= 1; t += 0.004)
    way.push_back({52 + 14 * t - 44 * std::sin(3.1416 * t), 174 - 136 * t});
  Figure f = stitched(way, kOrangeCloth, 0.9);
  const Point tail = way.back();
  f.limb(kIron, tail.x, tail.y, tail.x + 20, tail.y - 15, 1.5, 0.3);
  return f.limb(kDark, tail.x + 1.6, tail.y - 1.2, tail.x + 4, tail.y - 3, 0.4).bare().tone(0.3);
}

// A world that somebody is just sewing.
Figure backdrop(Style, int) {
  constexpr double kWide = 384, kHigh = 216;
  Figure f;
  f.fill(kDawn, kWide, kHigh).fade(0.12, 1.15);
  f.add(sun(334, 54, 21));
  f.add(cloud(52), 4, 52).add(cloud(50), 322, 116).add(cloud(30), 112, 26).add(needle());
  for (auto [x, rx, ry] : {std::array{30.0, 90.0, 62.0}, {150.0, 80.0, 48.0}, {345.0, 100.0, 56.0}})
    f.add(felt_hill(kDawnHill, kCloud, x, kHigh, rx, ry));
  f.add(pin_tree(kVioletCloth, 22, 160, 20, -2)).add(pin_tree(kRoseCloth, 36, 160, 14, 2));
  f.add(pin_tree(kTealCloth, 366, 166, 16, 2)).add(pin_tree(kRoseCloth, 352, 164, 22, -1));
  f.add(reel_house(kTealCloth, 62, 188, 1.1));
  f.add(felt_hill(kHill, kWhite, 90, kHigh + 4, 96, 34))
      .add(felt_hill(kHill, kWhite, 384, kHigh + 4, 70, 28));
  f.add(felt_hill(kMeadow, kWhite, 262, kHigh + 4, 120, 40));
  Figure hero = wanderer(kPelto, kBig, kGoal.poses[0]);
  return f.add(hero.scale(1.3, 1.3, kHeroMiddle, kHeroGround), 318 - kHeroMiddle, 186 - kHeroGround)
      .runs_on();
}

Figure plate(double width, double height, const Material& colour) {
  Figure f;
  return f.box(colour, 1, 1, width - 2, height - 2, 4).bulge(3);
}

constexpr double kButtonHeight = 22;

Figure log_in(Style, int hover) {
  Figure f = plate(24, kButtonHeight, hover ? kPipe : kBlueScale);
  f.circle(kWhite, 12, 8, 3);
  return f.add(Figure().limb(kWhite, 9, 16, 15, 16, 2.4));
}

Figure guest(Style, int hover) {
  constexpr const char* kText = "JUGAR";
  constexpr double kLetters = 10, kStroke = 2.4;
  Figure f = plate(112, kButtonHeight, hover ? kGlow : kOrangeCloth);
  return f.add(big_text(kText, 56 - big_text_width(kText, kLetters, kStroke) / 2, 6, kLetters,
                        kStroke, kWhite));
}

// What the four addresses are for: news, pictures, films, talk.
Figure social(int which, bool hover) {
  const Material* colours[] = {&kBlueScale, &kRoseCloth, &kRedShell, &kVioletCloth};
  Figure f = plate(20, 20, *colours[which]);
  if (hover) f = plate(20, 20, kCoin);
  const Material& ink = hover ? kDark : kWhite;
  switch (which) {
    case 0:
      f.box(ink, 5, 5, 10, 10, 1).bulge(1);
      for (double y : {7.0, 9.0, 11.0}) f.dot(*colours[0], 1, 7, y, y < 11 ? 6 : 4);
      break;
    case 1:
      f.box(ink, 4, 6, 12, 9, 2).bulge(1).limb(ink, 8, 5.6, 12, 5.6, 0.8).soft();
      f.circle(*colours[1], 10, 10.5, 2.7).soft();
      break;
    case 2:
      f.polygon(ink, {{7, 5.5}, {14.5, 10}, {7, 14.5}}, 0.8);
      break;
    default:
      f.polygon(ink, {{6, 12}, {10, 12}, {6, 16}}, 0.4)
          .ellipse(ink, 10, 9.4, 5.6, 4.4)
          .bulge(1.5)
          .soft();
      for (double x : {7.0, 9.0, 11.0}) f.dot(*colours[3], 0, x + (x > 9), 9);
  }
  return f;
}

// --- The window that asks for a name ---------------------------------------------------------

// He waves below the field; where there are two, he stands on them.
Figure window(Style, int with_account) {
  const double ground = with_account ? 85 : 175;
  Figure f = felt(1, 1, 158, 190, 7);
  f.box(kTealCloth, 40, ground - 1, 80, 5, 2).bulge(1.6);
  Figure hero = wanderer(kPelto, kBig, kGoal.poses[0]);
  return f.add(hero.scale(1.7, 1.7, kHeroMiddle, kHeroGround), 80 - kHeroMiddle,
               ground - kHeroGround);
}

Figure field(Style, int secret) {
  Figure f = patch(1, 1, 104, 18);
  if (secret) {
    f.arc(kIron, 10, 8.6, 2.4, 0, 180, 1.2).box(kGold, 6.6, 8.6, 6.8, 5.6, 0.8).bulge(1.2);
    return f;
  }
  f.circle(kBlueScale, 10, 7.4, 2.4);
  return f.add(Figure().limb(kBlueScale, 8, 13.4, 12, 13.4, 1.8));
}

Figure ok(Style, int state) {
  enum { PLAIN, PRESSED, BUSY };
  Figure f = patch(1, 1, 22, 18, state == PLAIN ? kGlow : kFaded);
  if (state == BUSY) return f;
  return f.path(kWhite, {{7, 10}, {10.4, 13.4}, {17, 6.4}}, 1.6).bulge(1);
}

constexpr Frame kSocial{.width = 20, .height = 20, .frames = 4};
const Pictures pictures = {
    in_style(KAVRA, "bg_login", {.width = 384, .height = 216}, backdrop),
    in_style(KAVRA, "spr_btn_iniciar", {.width = 24, .height = 22, .frames = 2}, log_in),
    in_style(KAVRA, "spr_btn_invitado", {.width = 112, .height = 22, .frames = 2}, guest),
    in_style(KAVRA, "spr_login_window", {.width = 160, .height = 192, .frames = 2}, window),
    in_style(KAVRA, "spr_login_field", {.width = 106, .height = 20, .frames = 2}, field),
    in_style(KAVRA, "spr_login_ok", {.width = 24, .height = 20, .frames = 3}, ok),
    in_style(KAVRA, "spr_social", kSocial, [](Style, int i) { return social(i, false); }),
    in_style(KAVRA, "spr_social_hover", kSocial, [](Style, int i) { return social(i, true); }),
};

}  // namespace
}  // namespace art
