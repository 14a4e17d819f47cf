#include <array>
#include <cmath>
#include <numbers>

#include "art/backdrops/scenery.h"
#include "art/hero/wanderer.h"
#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"
#include "art/ui/sewn_land.h"
#include "frontend/icon_names.h"

// The list of all players' levels, its cards and the form to search in it.
namespace art {
namespace {

using namespace menu_icon;

constexpr int kWide = 384, kHigh = 216;
constexpr int kCover = 52;  // its height

// clang-format off
constexpr Material kNight {{0x14123a, 0x1b1a4a, 0x25265e, 0x343874, 0x4c5490}};
constexpr Material kTeal  {{0x0c4a52, 0x0e6a66, 0x12907e, 0x4cc0a4, 0xb2efd0}};
// clang-format on

std::vector<Point> star_corners(double x, double y, double reach, double inner, int points) {
  std::vector<Point> corners;
  for (int i = 0; i < 2 * points; ++i) {
    const double angle = i * std::numbers::pi / points, far = i % 2 ? inner : reach;
    corners.push_back({x + far * std::sin(angle), y - far * std::cos(angle)});
  }
  return corners;
}

// A night that is sewn, so that it can drift to all sides.
Figure stitched_night(Style, int) {
  constexpr double kTile = 96;
  Figure f;
  f.fill(kNight, kTile, kTile).tone(0.4);
  for (auto [x, y, size] : {std::array{20.0, 18.0, 5.0},
                            {66.0, 30.0, 3.4},
                            {40.0, 60.0, 3.0},
                            {82.0, 74.0, 5.4},
                            {14.0, 84.0, 3.0}})
    f.polygon(kNight, star_corners(x, y, size, size * 0.4, 4), 0.3).bare().tone(0.95);
  for (auto [x, y] : {Point{46, 14}, {8, 48}, {60, 88}, {88, 50}, {34, 38}, {70, 58}})
    f.circle(kNight, x, y, 0.8).bare().tone(0.9);
  return f;
}

// --- Above the list --------------------------------------------------------------------------

// Where one goes, and who does.
Figure traveller(double x, double y) {
  return portrait(kPelto, {x + 9, y + 9}).scale(1.3, 1.3, x + 9, y + 9);
}

Figure cover(Style, int) {
  Figure f = felt(-6, -8, kWide + 12, 37, 3);
  f.box(kFelt, -4, 28, kWide + 8, 22, 0).bare().tone(0.1);
  f.add(reel_house(kTealCloth, 223, 24.6, 0.58)).add(traveller(242, 6));
  return f.limb(kThread, 0, 50.6, kWide, 50.6, 0.5).bare().tone(0.3).runs_on();
}

// The page's number between the two arrows that turn it.
Figure plate(Style, int) {
  Figure f = patch(1, 1, 78, 20);
  f.polygon(kGlow, {{14, 6}, {8, 11}, {14, 16}}, 0.6).bulge(1);
  return f.polygon(kGlow, {{66, 6}, {72, 11}, {66, 16}}, 0.6).bulge(1);
}

Figure page_arrow(Style, int next) {
  Figure f = patch(1, 1, 19, 16, kGlow);
  f.polygon(kWhite, {{13, 4}, {6, 9}, {13, 14}}, 0.6).bulge(1);
  return next ? f.mirror(10.5) : f;
}

Drawing tab(double width) {
  return [width](Style, int chosen) {
    Figure f;
    return f.box(chosen ? kTeal : kLinen, 1, 1, width - 2, 24, 4).bulge(1.4).runs_on();
  };
}

Figure little_star(Style, int chosen) {
  return Figure().polygon(chosen ? kWhite : kTeal, star_corners(7, 7.4, 6, 2.6, 5), 0.4).bulge(1.2);
}

// --- Cards -----------------------------------------------------------------------------------

constexpr int kCardWide = 316;

Figure card(Style, int) {
  Figure f = patch(1, 1, kCardWide - 2, 50);
  return f.add(seam(60, 4.4, kCardWide - 6, 4.4)).add(seam(60, 47, kCardWide - 6, 47));
}

Figure detail(Style, int) { return patch(1, 1, kCardWide - 2, 148); }

Figure style_sign(Style, int style) {
  constexpr const char* kNames[] = {"ORVO", "TESK", "PELK", "KAVRA"};
  const Material* cloths[] = {&kRedShell, &kLeaf, &kBlueCloth, &kVioletCloth};
  Figure f;
  f.box(*cloths[style], 1, 1, 48, 11, 2).bulge(1.2);
  constexpr double kLetters = 6.4, kStroke = 1.6;
  return f.add(big_text(kNames[style], 25 - big_text_width(kNames[style], kLetters, kStroke) / 2,
                        3.4, kLetters, kStroke, kWhite));
}

// No picture of a level comes with the list: the wind rose of those who travel stands for all.
Figure image(Style, int) {
  constexpr double kX = 25, kY = 15.5;
  Figure f = felt(1, 1, 48, 29, 2);
  f.ring(kThread, kX, kY, 8.6, 8.6, 1).bare().tone(0.4);
  return f.polygon(kCoin, star_corners(kX, kY, 11.6, 3.6, 4), 0.3).bulge(1.6);
}

Figure heart(const Material& colour, bool broken) {
  Figure f;
  f.polygon(colour,
            {{7, 12}, {2.4, 6.6}, {3, 3.6}, {5.4, 3}, {7, 4.6}, {8.6, 3}, {11, 3.6}, {11.6, 6.6}},
            0.8)
      .bulge(1.6);
  if (broken) f.path(kDark, {{7.6, 4}, {6, 6.6}, {8, 8}, {6.6, 11}}, 0.5).bare().tone(0.2);
  return f;
}

Figure icon(Style, int which) {
  Figure f;
  switch (which) {
    case LIKE:
      return heart(kFaded, false);
    case LIKED:
      return heart(kRoseCloth, false);
    case DISLIKE:
      return heart(kFaded, true);
    case DISLIKED:
      return heart(kBlueCloth, true);
    case TRIES:  // shoes on their way
      f.limb(kOrangeCloth, 3.6, 9.6, 6, 9.6, 1.8).limb(kOrangeCloth, 8, 5.6, 10.4, 5.6, 1.8);
      return f;
    case DEATHS:
      f.ellipse(kBone, 7, 6, 4.6, 4).box(kBone, 4.8, 8, 4.4, 3.6, 0.6).soft();
      for (double x : {5.2, 8.8}) f.circle(kDark, x, 6.4, 1.1).bare().tone(0.2);
      return f;
    case TAG:
      f.polygon(kGold, {{2.6, 4}, {8, 4}, {11.6, 7}, {8, 10}, {2.6, 10}}, 0.8).bulge(1.2);
      return f.circle(kDark, 8.4, 7, 0.8).bare().tone(0.3);
    case PLAYS:
      return f.polygon(kLeaf, {{4, 3}, {11, 7}, {4, 11}}, 0.8).bulge(1.2);
    case WINS:  // a flag
      f.limb(kIron, 4, 3, 4, 12, 0.7);
      return f.polygon(kLeaf, {{4.8, 3}, {11, 5.4}, {4.8, 8}}, 0.6).bulge(1);
    case CLEARED:
      f.circle(kLeaf, 7, 7, 5);
      return f.path(kWhite, {{4.8, 7.2}, {6.4, 8.8}, {9.4, 5.2}}, 0.8).soft();
    case PROMISING:
      return f.polygon(kCoin, star_corners(7, 7.4, 5.4, 2.4, 5), 0.4).bulge(1.2);
    default:  // two sheets
      f.box(kBlueCloth, 2.6, 2.6, 6.4, 7, 0.8).bulge(1);
      return f.box(kWhite, 5, 4.6, 6.4, 7, 0.8).bulge(1);
  }
}

Figure box(Style, int) {
  Figure f;
  return f.box(kLinen, 1, 1, 94, 42, 3)
      .bare()
      .tone(0.35)
      .box(kLinen, 2, 2, 92, 40, 2.4)
      .bare()
      .tone(0.72);
}

Figure deed(Style, int state) {
  return patch(1, 1, 80, 19, state == kBusy ? kGlow : state == kDone ? kFaded : kLinen);
}

Figure report(Style, int) { return patch(1, 1, 45, 19, kFaded); }

Figure bin(Style, int state) {
  Figure f = patch(1, 1, 20, 19, state == kArmed ? kRedShell : state == kSent ? kFaded : kLinen);
  f.polygon(kIron, {{7, 8}, {15, 8}, {14, 16}, {8, 16}}, 0.6).bulge(1);
  return f.limb(kIron, 6.4, state == kArmed ? 4.6 : 6, 15.6, 6, 0.8);
}

Figure promote(Style, int marked) {
  Figure f = patch(1, 1, 20, 19, marked ? kGlow : kLinen);
  return f.polygon(marked ? kCoin : kFaded, star_corners(11, 10.8, 6.4, 2.8, 5), 0.4).bulge(1.2);
}

// --- The form --------------------------------------------------------------------------------

Figure form(Style, int) { return felt(30, 50, 328, 164, 6); }

Figure line(Style, int) { return patch(1, 1, 134, 18); }
Figure choice(Style, int) { return patch(1, 1, 110, 16); }

Figure arrow(Style, int) {
  Figure f = patch(1, 1, 14, 14, kGlow);
  return f.polygon(kWhite, {{9.6, 4}, {4.8, 8}, {9.6, 12}}, 0.6).bulge(0.8);
}

Figure glass(double x, double y) {
  Figure f;
  f.limb(kWood, x + 3, y + 3, x + 7, y + 7, 1.3);
  return f.ring(kIron, x, y, 4.4, 4.4, 1.6).circle(kSky, x, y, 2.8).bare().tone(0.8);
}

// A tab at the view's left edge.
Figure by_code(Style, int awake) {
  Figure f;
  f.box(awake ? kGlow : kLinen, -4, 1, 31, 34, 4).bulge(1.4);
  f.add(glass(10, 11));
  return f.add(small_text("ID", 8, 20, awake ? kWhite : kFelt, awake ? 4 : 0)).runs_on();
}

Figure find(Style, int busy) {
  Figure f = patch(1, 1, 24, 18, busy ? kFaded : kGlow);
  return busy ? f : f.add(glass(11, 8));
}

const Pictures pictures = {
    in_style(KAVRA, "bg_niveles_mundiales", {.width = 96, .height = 96}, stitched_night),
    in_style(KAVRA, "spr_nm_cover", {.width = kWide, .height = kCover}, cover),
    in_style(KAVRA, "spr_nm_plate", {.width = 80, .height = 22}, plate),
    in_style(KAVRA, "spr_nm_page", {.width = 21, .height = 18, .frames = 2}, page_arrow),
    in_style(KAVRA, "spr_nm_tab", {.width = 86, .height = 20, .frames = 2}, tab(86)),
    in_style(KAVRA, "spr_nm_tab_small", {.width = 40, .height = 20, .frames = 2}, tab(40)),
    in_style(KAVRA, "spr_nm_ministar",
             {.width = 14, .height = 14, .xorigin = 7, .yorigin = 7, .frames = 2}, little_star),

    in_style(KAVRA, "spr_nm_card", {.width = kCardWide, .height = 52, .xorigin = kCardWide / 2},
             card),
    in_style(KAVRA, "spr_nm_detail", {.width = kCardWide, .height = 150}, detail),
    in_style(KAVRA, "spr_carteles_small", {.width = 50, .height = 13, .frames = 4}, style_sign),
    in_style(KAVRA, "spr_nm_card_image", {.width = 50, .height = 31}, image),
    in_style(KAVRA, "spr_nm_icons", {.width = 14, .height = 14, .frames = 12}, icon),
    in_style(KAVRA, "spr_nm_box", {.width = 96, .height = 44}, box),
    in_style(KAVRA, "spr_nm_deed", {.width = 82, .height = 21, .frames = 3}, deed),
    in_style(KAVRA, "spr_nm_report", {.width = 47, .height = 21}, report),
    in_style(KAVRA, "spr_nm_delete", {.width = 22, .height = 21, .frames = 3}, bin),
    in_style(KAVRA, "spr_nm_star", {.width = 22, .height = 21, .frames = 2}, promote),

    in_style(KAVRA, "spr_nm_form", {.width = kWide, .height = kHigh}, form),
    in_style(KAVRA, "spr_nm_input", {.width = 136, .height = 20}, line),
    in_style(KAVRA, "spr_sid_inputs2", {.width = 112, .height = 18}, choice),
    in_style(KAVRA, "spr_nm_arrow", {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8}, arrow),
    in_style(KAVRA, "spr_nm_search_id", {.width = 28, .height = 36, .frames = 2}, by_code),
    in_style(KAVRA, "spr_nm_find", {.width = 26, .height = 20, .frames = 2}, find),
};

}  // namespace
}  // namespace art
