#include <cmath>

#include "art/hero/actions.h"
#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"

// The pause menu, and the card that names a level before it begins.
namespace art {
namespace {

Figure panel(Style, int) { return felt(1, 1, 143, 214, 6); }

Figure names(Style, int) { return felt(1, 1, 235, 84, 6); }

Figure heading(Style, int) {
  const double x = (110 - big_text_width("PAUSA", 20, 4.6)) / 2;
  Figure f = big_text("PAUSA", x, 4, 20, 4.6, kDark);
  return f.add(big_text("PAUSA", x, 2, 20, 4.6, kCoin));
}

Figure star(double x, double y) {
  constexpr double kLong = 4, kShort = 1.4;
  std::vector<Point> corners;
  for (int i = 0; i < 8; ++i) {
    const double reach = i % 2 ? kShort : kLong, angle = i * 0.7854;
    corners.push_back({x + reach * std::sin(angle), y - reach * std::cos(angle)});
  }
  return Figure().polygon(kCoin, corners, 0.2).bulge(1);
}

// Whose level it is, and three stars under its name.
Figure icon(Style, int which) {
  Figure f;
  if (which == 0) {
    f.box(kRedShell, 1.4, 2.4, 3.4, 10, 0.4).bulge(1).box(kLeaf, 5.2, 1.4, 3.4, 11, 0.4).bulge(1);
    return f.box(kBlueScale, 9, 3.4, 3.4, 9, 0.4).bulge(1);
  }
  if (which == 1)
    return f.circle(kPipe, 7, 7, 5.6).bulge(3).ellipse(kLeaf, 6, 5.4, 2.6, 2, 20).soft().bulge(1);
  for (double x : {6.0, 20.0, 34.0}) f.add(star(x, 5));
  return f;
}

Figure line(Style, int) { return Figure().fill(kThread, 8, 1).tone(0.4).opacity(0.7); }

// --- The start card --------------------------------------------------------------------------

Figure banner(Style, int) {
  Figure f = felt(1, 1, 342, 47, 6);
  f.box(kLinen, 9, 8, 326, 33, 3).bulge(1.4);
  return f.add(star(164, 33)).add(star(172, 33)).add(star(180, 33));
}

// Where he lands.
Figure floor(Style, int) {
  Figure f = Figure().box(kFelt, 1, 4, 96, 12, 4).bulge(2);
  f.add(seam(5, 12.4, 93, 12.4));
  return f.limb(kTealCloth, 3.4, 4, 94.6, 4, 2.4);
}

// He leaps in with a somersault, lands and waves. Twice as large as in play.
Figure leap(Style, int frame) {
  constexpr int kLanding = 16;
  Pose pose = frame < 3 ? kJump.poses[0] : kDrop.poses[0];
  if (frame >= 4 && frame < 12) {
    pose = kSomersault.poses[0];
    pose.roll = (frame - 4) / 2.0;
  }
  if (frame >= kLanding) pose = frame < kLanding + 3 ? kDuck.poses[0] : kGoal.poses[0];
  const double height = frame >= 4 && frame < 12 ? 6 : 0;
  const double squash = frame >= kLanding && frame < kLanding + 2 ? 0.9 : 1;
  Figure f = wanderer(kPelto, kBig, pose);
  return f.scale(2 * (2 - squash), 2 * squash, kHeroMiddle, kHeroGround)
      .move(40 - kHeroMiddle, 63 - kHeroGround - height);
}

const Pictures pictures = {
    in_style(KAVRA, "spr_menu_pausa", {.width = 145, .height = 216}, panel),
    in_style(KAVRA, "spr_pausa_names", {.width = 237, .height = 86}, names),
    in_style(KAVRA, "spr_pausa_text", {.width = 110, .height = 28}, heading),
    in_style(KAVRA, "spr_pausa_icons", {.width = 40, .height = 14, .frames = 3}, icon),
    in_style(KAVRA, "spr_pausa_line", {.width = 8, .height = 1}, line),
    in_style(KAVRA, "spr_peltostart", {.width = 344, .height = 49}, banner),
    in_style(KAVRA, "spr_peltostart_floor", {.width = 98, .height = 17, .xorigin = 49}, floor),
    in_style(KAVRA, "spr_KAVRA_peltojump_start",
             {.width = 80, .height = 64, .xorigin = 40, .yorigin = 26, .frames = 32}, leap),
};

}  // namespace
}  // namespace art
