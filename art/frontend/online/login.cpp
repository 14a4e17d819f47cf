#include <array>
#include <cmath>

#include "art/hero/actions.h"
#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"

// The log-in screen: its backdrop and its buttons. Buttons are brighter under the pointer.
namespace art {
namespace {

constexpr Material kDawn{{0x35508f, 0x5c7fc4, 0x92b8e6, 0xd7e0ee, 0xffeccb}};
constexpr Material kDawnHill{{0x6f8fc0, 0x86a6d2, 0x9fbfe0, 0xbdd6ec, 0xdcebf5}};
constexpr Material kMeadow{{0x3d8a86, 0x52a891, 0x72c39c, 0x9cdbab, 0xccf0c2}};

Figure cloud(double width) {
  Figure f;
  double h = width * 0.16;
  f.ellipse(kCloud, width * 0.28, -h, width * 0.2, h * 1.1).soft();
  f.ellipse(kCloud, width * 0.55, -h * 1.5, width * 0.24, h * 1.5).soft();
  f.ellipse(kCloud, width * 0.78, -h * 0.8, width * 0.16, h * 0.9).soft();
  return f.limb(kCloud, h * 0.7, -h * 0.5, width - h * 0.7, -h * 0.5, h * 0.55).soft();
}

// A floating piece of a world under construction.
Figure island(double width) {
  Figure f;
  f.polygon(kSoil,
            {{4, 4}, {width - 4, 4}, {width * 0.7, 15}, {width * 0.5, 20}, {width * 0.3, 14}}, 2)
      .bulge(5);
  f.limb(kGrass, 3, 3, width - 3, 3, 3);
  for (double x = 5; x < width - 3; x += 7) f.limb(kGrass, x, 4, x + 0.6, 7.5, 1.8, 0.8).soft();
  return f;
}

Figure star_block() {
  Figure f;
  f.block(kGold, 1, 1, 14, 14);
  return f.polygon(
      kWhite,
      {{8, 3.6}, {9.6, 6.4}, {12.4, 8}, {9.6, 9.6}, {8, 12.4}, {6.4, 9.6}, {3.6, 8}, {6.4, 6.4}});
}

Figure backdrop(Style, int) {
  constexpr double kWide = 384, kHigh = 216;
  Figure f;
  f.fill(kDawn, kWide, kHigh).fade(0.12, 1.15);
  f.circle(kDawn, 300, 150, 46).tone(1).opacity(0.35).bare();
  f.circle(kDawn, 300, 150, 30).tone(1).opacity(0.6).bare();
  f.add(cloud(70), 18, 62).add(cloud(46), 318, 46).add(cloud(34), 120, 30);
  for (auto [x, rx, ry] : {std::array{30.0, 90.0, 62.0}, {150.0, 80.0, 48.0}, {345.0, 100.0, 56.0}})
    f.ellipse(kDawnHill, x, kHigh, rx, ry).bulge(ry * 0.8);
  for (auto [x, rx, ry] : {std::array{90.0, 96.0, 34.0}, {262.0, 120.0, 40.0}, {384.0, 70.0, 28.0}})
    f.ellipse(kMeadow, x, kHigh + 4, rx, ry).bulge(ry * 0.8);
  f.add(island(64), 22, 118).add(star_block(), 38, 80).add(star_block(), 54, 80);
  f.add(island(44), 318, 104);
  return f.join_sides();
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
  f.box(kGrass, 40, ground - 1, 80, 5, 2).bulge(1.6);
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
