/*
 * Reduces the drawn frames of heroes, enemies, dangers and items to masks and a few measures, then
 * holds them to rules about outline, shape, pose, direction and colour. sheets() gathers these
 * once for the tests that compare pictures by name; look_at() measures a frame, and overlap() and
 * likeness() compare two. Some rules read the shapes of the drawing itself, or the pixels of
 * sprites that are not in the sheets. Names tie it together: styles, poses and exceptions are all
 * found by parts of a name.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <numbers>
#include <string_view>
#include <vector>

#include "art/cast.h"
#include "art/picture.h"
#include "engine/outside/assets.h"
#include "engine/picture/canvas.h"
#include "tests/asset_file.h"

// What belongs to every picture of somebody or something that acts, whoever draws it next.

namespace art {
namespace {

// --- What is seen of a frame -----------------------------------------------------------------

struct Seen {
  int width = 0;
  // Row by row: the pixel (x, y) is at y * width + x.
  std::vector<bool> solid;
  int count = 0;
  double middle = 0;            // the mean column
  double edge = 0, inside = 0;  // how light its border is, and what lies within
  double paper = 0;             // how much of the border is white, or as dark as a shadow
  int within = 0;               // pixels
  // The start values lie beyond any frame of usual size, so the first solid pixel replaces all
  // four. In an empty frame `right` stays below `left`.
  int left = 1000, top = 1000, right = -1, bottom = -1;  // how far it reaches
};

double grey(std::uint32_t pixel) {
  return 0.3 * (pixel >> 16 & 255) + 0.59 * (pixel >> 8 & 255) + 0.11 * (pixel & 255);
}

Canvas frame_of(Sprite sprite, int frame) {
  Canvas canvas(sprite.width(), sprite.height());
  canvas.sprite(sprite, frame, sprite.xorigin(), sprite.yorigin());
  return canvas;
}

// Visits the solid pixels once and sorts each into border or inside. Sums are gathered in the
// fields first and become means, and for `paper` a share, only at the end.
Seen look_at(const Canvas& canvas) {
  constexpr double kPaper = 235, kCard = 100;
  const int width = canvas.pixel_width(), height = canvas.pixel_height();
  Seen seen{.width = width, .solid = std::vector<bool>(static_cast<std::size_t>(width * height))};
  auto solid = [&](int x, int y) {
    // Outside the frame nothing is solid, so a figure that touches the frame has its border there.
    // Pixels at most half opaque do not count, nor does the shadow colour, which would otherwise
    // lengthen the figure and be taken for its edge.
    return x >= 0 && y >= 0 && x < width && y < height &&
           canvas.pixels()[y * width + x] >> 24 > 127 &&
           canvas.pixels()[y * width + x] != (0xff000000 | kPaperShadow);
  };
  int border = 0;
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      if (!solid(x, y)) continue;
      seen.solid[static_cast<std::size_t>(y * width + x)] = true;
      ++seen.count;
      seen.middle += x;
      seen.left = std::min(seen.left, x);
      seen.right = std::max(seen.right, x);
      seen.top = std::min(seen.top, y);
      // Needs no maximum, as rows are visited from the top down.
      seen.bottom = y;
      const double light = grey(canvas.pixels()[y * width + x]);
      // Inside means solid on all four sides; corners do not matter. A full square of 5 by 5 has
      // 16 pixels of border and 9 within.
      if (solid(x - 1, y) && solid(x + 1, y) && solid(x, y - 1) && solid(x, y + 1))
        seen.inside += light, ++seen.within;
      else
        seen.edge += light, seen.paper += light > kPaper || light < kCard, ++border;
    }
  // The lower limit of 1 keeps empty frames, and figures too thin to have an inside, from dividing
  // by zero; their means are 0.
  seen.middle /= std::max(seen.count, 1);
  seen.inside /= std::max(seen.within, 1);
  seen.edge /= std::max(border, 1);
  seen.paper /= std::max(border, 1);
  return seen;
}

// Which part of both is common to them, 0 to 1.
double overlap(const Seen& one, const Seen& other) {
  // Frames of different sizes are not compared. The answer 1 satisfies rules that ask for a least
  // overlap and fails those that set an upper limit.
  if (one.width != other.width || one.solid.size() != other.solid.size()) return 1;
  int both = 0, any = 0;
  for (std::size_t i = 0; i < one.solid.size(); ++i) {
    both += one.solid[i] && other.solid[i];
    any += one.solid[i] || other.solid[i];
  }
  // With 60 pixels in common out of 100 covered by either, this is 0.6. Two empty frames count as
  // the same.
  return any == 0 ? 1 : static_cast<double>(both) / any;
}

enum class Side { front, back, upside_down };
// The same wherever in their frames they lie; the other one is seen so.
double likeness(const Seen& one, const Seen& other, Side side) {
  // The common box can be larger than either figure, so this test against the figure's own reach
  // keeps the index from running into the next row or past the end of the mask.
  auto solid = [](const Seen& seen, int x, int y) {
    return x >= seen.left && x <= seen.right && y >= seen.top && y <= seen.bottom &&
           seen.solid[static_cast<std::size_t>(y * seen.width + x)];
  };
  // Large enough for both figures, so whatever one has beyond the other lowers the result.
  const int width = std::max(one.right - one.left, other.right - other.left) + 1,
            height = std::max(one.bottom - one.top, other.bottom - other.top) + 1;
  int both = 0, any = 0;
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      // For the back, column 0 of the first meets the rightmost column of the second; upside down,
      // its top row meets the lowest. This is a flip, not a half turn: left and right stay.
      const bool first = solid(one, one.left + x, one.top + y),
                 second = solid(other, side == Side::back ? other.right - x : other.left + x,
                                side == Side::upside_down ? other.bottom - y : other.top + y);
      both += first && second;
      any += first || second;
    }
  // Two empty figures give 0 here, though 1 in overlap().
  return any == 0 ? 0 : static_cast<double>(both) / any;
}

struct Sheet {
  // Points into the list of entries, which has to outlive the sheets.
  const Entry* entry;
  std::vector<Seen> frames;
  std::vector<std::uint32_t> pixels;  // of all frames
};
// Of those who act, by name.
const std::map<std::string, Sheet>& sheets() {
  // Built at the first call and kept for the whole run, since drawing every frame anew for each
  // test would be slow. It loads the assets itself, so tests that start from here need not.
  static const std::map<std::string, Sheet> all = [] {
    load_assets(kAssetFile);
    std::map<std::string, Sheet> sheets;
    for (const Entry& entry : all_entries()) {
      // An entry without a role counts as plain and is left out. Every sheet therefore has a role,
      // and the tests may read it without asking.
      const Role role = entry.role.value_or(Role::plain);
      if (role != Role::hero && role != Role::enemy && role != Role::danger && role != Role::item)
        continue;
      const Sprite sprite = sprite_named(entry.name);
      // The reference stays good while the frames are added, as a std::map does not move its
      // elements.
      Sheet& sheet = sheets[entry.name] = {&entry, {}, {}};
      for (int i = 0; i < sprite.frames(); ++i) {
        const Canvas frame = frame_of(sprite, i);
        sheet.frames.push_back(look_at(frame));
        sheet.pixels.insert(sheet.pixels.end(), frame.pixels(),
                            frame.pixels() + frame.pixel_width() * frame.pixel_height());
      }
    }
    return sheets;
  }();
  return all;
}

// Finds a part anywhere in the name, so short parts reach far: "ball" also matches "superball".
// Check which names a new exception takes out before adding it.
bool has_any(std::string_view name, std::initializer_list<std::string_view> parts) {
  return std::ranges::any_of(
      parts, [name](auto part) { return name.find(part) != std::string_view::npos; });
}

// What bursts, melts or is blown away.
bool dissolves(std::string_view name) {
  return has_any(name, {"explo", "smoke", "disappear", "_bits", "burst", "bubble", "pieces",
                        "_sink", "crumble", "soplon_dead", "destroy", "mask", "stomp", "appear",
                        "ignition", "remolino", "boltspark", "charge"});
}

// --- Rules -----------------------------------------------------------------------------------

// By white paper or dark card in Orvo, by a dark line elsewhere.
TEST(Pictures, AreSetOffByALineAroundThem) {
  constexpr int kLarge = 20;
  constexpr double kMost = 0.7;
  for (const auto& [name, sheet] : sheets()) {
    const Entry& entry = *sheet.entry;
    // These are rims, or have air around them.
    if (dissolves(name) || has_any(name, {"ice_coin", "bomb", "kest_atack"})) continue;
    for (std::size_t i = 0; i < sheet.frames.size(); ++i) {
      const Seen& frame = sheet.frames[i];
      // A picture can name the style of each frame, or run through the styles frame by frame, or
      // have one style for all. The rule below depends on getting this right, since Orvo is judged
      // differently.
      const Style style = !entry.looks.empty() ? entry.looks[i]
                          : entry.style_frames ? static_cast<Style>(i % kStyles)
                                               : entry.style;
      if (frame.within < kLarge || entry.drawing(style, 0).is_part()) continue;
      // In Orvo more than 0.7 of the border must be very light or very dark; elsewhere the border
      // need only be darker on average than the inside. Frames with fewer than 20 pixels within
      // were passed over as too small to judge.
      EXPECT_TRUE(style == ORVO ? frame.paper > kMost : frame.edge < frame.inside)
          << name << ", frame " << i;
    }
  }
}

TEST(Pictures, HaveMuchTheSameShapeInAllStyles) {
  constexpr double kMuch = 0.62, kOfItems = 0.6;  // a coin is square in Tesk and round in Kavra
  constexpr double kOfHeroes = 0.5;               // each hand builds them anew
  for (const auto& [name, sheet] : sheets())
    for (std::string_view style : {"ORVO_", "TESK_", "KAVRA_"}) {
      const std::size_t at = name.find(style);
      if (at == std::string::npos) continue;
      // Without the style the name is Pelk's: "spr_TESK_coin" leads to "spr_coin". A picture with
      // no such partner is skipped.
      const auto other = sheets().find(std::string(name).erase(at, style.size()));
      // Kavra's own are drawn anew, and the hero's mallet is no fork.
      if (other == sheets().end() || dissolves(name) || name == "spr_TESK_hammer" ||
          has_any(name, {"calamar", "crumblebon", "vorgo", "KAVRA_egg"}))
        continue;
      const Role role = *sheet.entry->role;
      EXPECT_GT(overlap(sheet.frames[0], other->second.frames[0]), role == Role::hero   ? kOfHeroes
                                                                   : role == Role::item ? kOfItems
                                                                                        : kMuch)
          << name;
    }
}

// Or one hand's foes would be another's in other colours.
TEST(Pictures, OfFoesAreBuiltAnewInTeskAndPelk) {
  // An upper limit, where the test before sets a lower one: the foes of both styles must be alike,
  // yet not nearly identical.
  constexpr double kMost = 0.93;
  int found = 0;
  for (const auto& [name, sheet] : sheets()) {
    const std::size_t at = name.find("TESK_");
    if (at == std::string::npos || sheet.entry->role != Role::enemy || dissolves(name) ||
        sheet.entry->frame.box.right < 0 || sheet.entry->drawing(TESK, 0).is_as_drawn())
      continue;
    // Five is the length of "TESK_".
    const auto pelk = sheets().find(std::string(name).erase(at, 5));
    if (pelk == sheets().end()) continue;
    ++found;
    EXPECT_LT(overlap(sheet.frames[0], pelk->second.frames[0]), kMost) << name;
  }
  EXPECT_GT(found, 0);
}

// Their boxes are the same, so a hat that is higher in one hand would stick in the ceiling.
TEST(Pictures, OfHeroesAreEquallyTallInAllStyles) {
  constexpr int kApart = 2;
  for (const char* size : {"small", "big"})
    for (const char* pose : {"idle", "walk", "duck"}) {
      const std::string word = std::string("pelto_") + size + "_" + pose;
      // at() throws for a missing name, so a renamed pose fails the test instead of dropping out
      // of it.
      const Seen& pelk = sheets().at("spr_" + word).frames[0];
      for (const char* style : {"ORVO_", "TESK_"}) {
        const Seen& other = sheets().at(std::string("spr_") + style + word).frames[0];
        // Heads may differ by two rows, but the feet must stand in the very same one.
        EXPECT_NEAR(other.top, pelk.top, kApart) << style << word;
        EXPECT_EQ(other.bottom, pelk.bottom) << style << word;
      }
    }
}

// One sees that he fits under what he would hit when he stands.
TEST(Pictures, OfThoseWhoDuckAreLower) {
  constexpr double kSmall = 0.9, kLarge = 0.8;  // of their height
  for (const std::string ducks : {"duck", "crouch_idle"}) {
    int found = 0;
    for (const auto& [name, sheet] : sheets()) {
      if (!name.ends_with("_" + ducks)) continue;
      // Swaps the end of the name: "spr_pelto_big_duck" leads to "spr_pelto_big_idle". The
      // underscore stays, because only the word itself is cut off.
      const auto upright = sheets().find(name.substr(0, name.size() - ducks.size()) + "idle");
      if (upright == sheets().end()) continue;  // a mask
      ++found;
      auto height = [](const Sheet& one) { return one.frames[0].bottom - one.frames[0].top + 1; };
      // Someone 30 rows tall may take up at most 24 when ducking; the small ones, with less to
      // give, 27.
      EXPECT_LE(height(sheet),
                height(upright->second) * (has_any(name, {"small"}) ? kSmall : kLarge))
          << name;
    }
    EXPECT_GT(found, 0) << ducks;
  }
}

// A hand that has come off is a slip of the pen.
int parts_of(const Seen& seen) {
  const int width = seen.width, all = static_cast<int>(seen.solid.size());
  // A copy from which pixels are struck off as they are reached. Each one still left when the
  // outer loop comes to it begins a new part.
  std::vector<bool> left = seen.solid;
  int parts = 0;
  for (int start = 0; start < all; ++start) {
    if (!left[static_cast<std::size_t>(start)]) continue;
    ++parts;
    for (std::vector<int> open{start}; !open.empty();) {
      const int at = open.back();
      open.pop_back();
      // All eight neighbours count, so pixels that touch only at a corner belong together. The
      // pixel itself is among them, which is how the start gets struck off.
      for (int y = at / width - 1; y <= at / width + 1; ++y)
        for (int x = at % width - 1; x <= at % width + 1; ++x) {
          const int next = y * width + x;
          // The column needs its own check: one step left of column 0 is a valid index, but
          // belongs to the end of the row above.
          if (x < 0 || x >= width || next < 0 || next >= all) continue;
          if (!left[static_cast<std::size_t>(next)]) continue;
          // Struck off when put on the stack, not when taken from it, or neighbours would add the
          // same pixel again and again.
          left[static_cast<std::size_t>(next)] = false;
          open.push_back(next);
        }
    }
  }
  return parts;
}

TEST(Pictures, AreInOnePiece) {
  for (const auto& [name, sheet] : sheets()) {
    // Wings, stars around a head, what is thrown or held up, shots of several flames.
    if (dissolves(name) ||
        has_any(name, {"wings", "hurt", "damage", "dead", "throw", "attack", "_hold", "gillig_",
                       "invincibility", "shake_", "plant_fire"}))
      continue;
    EXPECT_LE(parts_of(sheet.frames[0]), 1) << name;
  }
}

TEST(Pictures, MoveWithoutAJerk) {
  constexpr double kRest = 0.33;
  for (const auto& [name, sheet] : sheets()) {
    // Its frames are looks or directions, or it whirls.
    if (dissolves(name) ||
        has_any(name, {"cannon", "spinjump", "wrench", "invincibility", "shake_pelto"}))
      continue;
    // Compares each frame with the one before it; the step from the last back to the first is not
    // tested.
    for (std::size_t i = 1; i < sheet.frames.size(); ++i)
      EXPECT_GE(overlap(sheet.frames[i - 1], sheet.frames[i]), kRest) << name << ", frame " << i;
  }
}

// What looks the same is the same thing.
TEST(Pictures, AreOneThingsOnly) {
  std::map<std::pair<std::vector<std::uint32_t>, Style>, std::string> known;
  for (const auto& [name, sheet] : sheets()) {
    // Masks, one look in several themes or poses, and what something else is drawn with.
    if (has_any(name, {"_res", "mask", "kest_shield", "pinchos", "helmet", "superacorn", "rotten",
                       "jumpvorfid_falll", "paracaidas", "_dark"}))
      continue;
    // The style is part of the key, so two styles may share a picture. emplace() keeps the first
    // name, and that is the one reported with the second.
    const auto [other, is_new] = known.emplace(std::pair(sheet.pixels, sheet.entry->style), name);
    EXPECT_TRUE(is_new) << name << " and " << other->second;
  }
}

TEST(Pictures, OfPairsOfWingsAreTheirOwnMirrorImages) {
  load_assets(kAssetFile);
  int found = 0;
  for (const Entry& entry : all_entries()) {
    if (!has_any(entry.name, {"wings_16x16", "wings2", "wings_items", "wings_egg_red"})) continue;
    ++found;
    const Seen seen = look_at(frame_of(sprite_named(entry.name), 0));
    // Only the mask is turned round. The other measures go on describing the original, which does
    // no harm as overlap() reads just the width and the mask.
    Seen mirrored = seen;
    for (auto row = mirrored.solid.begin(); row != mirrored.solid.end(); row += seen.width)
      std::reverse(row, row + seen.width);
    EXPECT_GT(overlap(seen, mirrored), 0.8) << entry.name;
  }
  EXPECT_GT(found, 0);
}

// The dead fall on their heads. Who is as broad above as below does not show it.
TEST(Pictures, OfTheDeadAreUpsideDown) {
  for (const auto& [name, sheet] : sheets()) {
    constexpr std::string_view kDead = "_deads";
    if (!name.ends_with(kDead) || has_any(name, {"bulletzorb", "cannon", "key", "shell", "vplant",
                                                 "jumpvorfid", "tobbel_ossel"}))
      continue;
    // "_deads" is cut off to find the living: "spr_x_deads" belongs to "spr_x".
    const auto living = sheets().find(name.substr(0, name.size() - kDead.size()));
    if (living == sheets().end()) continue;
    // Where the frames are the styles, the one for Pelk is taken; otherwise the first.
    const Seen& dead = sheet.frames[sheet.entry->style_frames ? PELK : 0];
    const Seen& upright = living->second.frames[0];
    EXPECT_GT(likeness(dead, upright, Side::upside_down), likeness(dead, upright, Side::front))
        << name;
  }
}

// The place in its frame of a shape's point.
Point seen_at(const Shape& shape, const Point& point) {
  // The transform leads from the frame to the shape, so this solves it backwards. With a = e = 2,
  // b = d = 0 and c = 4, the point x = 10 lies at (10 - 4) / 2 = 3 in the frame. `area` must not
  // be zero.
  const Transform& own = shape.own;
  const double u = point.x - own.c, v = point.y - own.f, area = own.a * own.e - own.b * own.d;
  return {(own.e * u - own.b * v) / area, (own.a * v - own.d * u) / area};
}
// Averages first and transforms once, which gives the same point as transforming each, because the
// transform is affine. There must be at least one point.
Point middle_of(const Shape& shape) {
  Point sum{};
  for (const Point& point : shape.points) sum.x += point.x, sum.y += point.y;
  const auto count = static_cast<double>(shape.points.size());
  return seen_at(shape, {sum.x / count, sum.y / count});
}

// Eyes are dots. They look where somebody goes, and figures face right.
TEST(Pictures, FaceRight) {
  // Eyes may lie a little behind the middle, by less than 0.6, so that a nearly symmetrical face
  // still passes.
  constexpr double kMiddle = -0.6;
  for (const auto& [name, sheet] : sheets()) {
    const Role role = sheet.entry->role.value_or(Role::plain);
    if ((role != Role::hero && role != Role::enemy) ||
        has_any(name,
                {"helmet", "_deads", "vorgo_dead", "superball", "ball", "hammer2", "_hammer"}))
      continue;
    const Seen& first = sheet.frames[0];
    const Figure figure = sheet.entry->drawing(sheet.entry->style, 0);
    double eyes = 0;
    int count = 0;
    for (const Shape& shape : figure.shapes()) {
      if (shape.kind != Shape::pixels || shape.points.empty()) continue;
      eyes += middle_of(shape).x;
      ++count;
    }
    // A figure without such dots has nothing to show and passes.
    EXPECT_TRUE(count == 0 || eyes / count - first.middle > kMiddle) << name;
  }
}

// In each pose a foe is more like its resting picture than like that one's mirror image. Who is
// much the same on both sides does not show it.
TEST(Pictures, OfFoesKeepTheirSideInEveryPose) {
  constexpr double kClearly = 1.4;
  int found = 0;
  for (const auto& [name, sheet] : sheets()) {
    if (sheet.entry->role != Role::enemy || dissolves(name) || name.ends_with("_deads")) continue;
    // For "spr_x_run" this tries "spr_x", "spr_x_idle" and "spr_x_walk" in turn and stops at the
    // first that exists and is not the picture itself.
    for (const char* resting : {"", "_idle", "_walk"}) {
      const auto rest = sheets().find(name.substr(0, name.rfind('_')) + resting);
      if (rest == sheets().end() || rest->first == name) continue;
      const Seen &here = sheet.frames[0], &there = rest->second.frames[0];
      const double same = likeness(here, there, Side::front),
                   mirrored = likeness(here, there, Side::back);
      // If the likeness is 0.5, that to the mirror image must stay below 0.7. The margin lets pass
      // those who look much the same on both sides.
      EXPECT_LT(mirrored, kClearly * same) << name;
      // Counts only poses that show their side clearly, so the check at the end cannot be met by
      // symmetrical figures alone.
      found += same > kClearly * mirrored;
      break;
    }
  }
  EXPECT_GT(found, 0);
}

// An arrowhead has one corner at its tip and two behind it.
TEST(Pictures, OfArrowsPointWhereTheyLead) {
  struct Way {
    double x, y;
  };
  // y grows downwards, so up is negative.
  constexpr Way kLeft{-1, 0}, kRight{1, 0}, kUp{0, -1}, kDown{0, 1};
  // The place of a direction in its list is the number of the frame it belongs to.
  const std::map<std::string_view, std::vector<Way>> kArrows = {
      {"spr_nm_page", {kLeft, kRight}},         {"spr_nm_arrow", {kLeft}},
      {"spr_next_before", {kLeft, kRight}},     {"spr_button_time", {kUp, kDown}},
      {"spr_condiciones_button", {kUp, kDown}},
  };
  std::size_t found = 0;
  for (const Entry& entry : all_entries()) {
    const auto arrow = kArrows.find(entry.name);
    if (arrow == kArrows.end()) continue;
    ++found;
    for (int frame = 0; const Way& way : arrow->second) {
      const Figure figure = entry.drawing(entry.style, frame);
      // The head must be the last shape of the drawing; one added after it would be measured in
      // its place.
      const Shape& head = figure.shapes().back();
      ASSERT_EQ(head.points.size(), 3u) << entry.name;
      const Point middle = middle_of(head);
      double farthest = 0, behind = 0;
      for (const Point& point : head.points) {
        const Point corner = seen_at(head, point);
        // How far the corner lies from the middle along the given direction; negative means
        // behind. With the tip at 6 and the other corners at 0, the middle is at 2: 4 ahead, 2
        // behind, and 4 > 2 + 1 holds. Pointing the other way, the two change places.
        const double ahead = (corner.x - middle.x) * way.x + (corner.y - middle.y) * way.y;
        farthest = std::max(farthest, ahead);
        behind = std::max(behind, -ahead);
      }
      EXPECT_GT(farthest, behind + 1) << entry.name << ", frame " << frame;
      ++frame;
    }
  }
  // Each name in the table must have been met, so a renamed arrow does not escape.
  EXPECT_EQ(found, kArrows.size());
}

// --- Colours ---------------------------------------------------------------------------------

// In degrees: 0 red, 40 gold, 120 green, 210 blue, 270 violet.
double hue_of(const Canvas& canvas) {
  constexpr double kGreyish = 43;
  constexpr std::uint32_t kCovers = 240;  // fine threads have soft edges
  double x = 0, y = 0;
  for (int i = 0; i < canvas.pixel_width() * canvas.pixel_height(); ++i) {
    const std::uint32_t pixel = canvas.pixels()[i];
    if (pixel >> 24 < kCovers) continue;
    const double red = pixel >> 16 & 255, green = pixel >> 8 & 255, blue = pixel & 255;
    if (std::max({red, green, blue}) - std::min({red, green, blue}) < kGreyish) continue;
    // Adds the pixels as arrows on the colour wheel, so strong colours weigh more and reds on both
    // sides of 0 do not average to something in between. Pure red points to 0 degrees, pure green
    // to 120.
    x += red - (green + blue) / 2;
    y += (green - blue) * std::numbers::sqrt3 / 2;
  }
  const double degrees = std::atan2(y, x) * 180 / std::numbers::pi;
  // Moves the result into the range from -30 to below 330, so reds leaning to violet stay next to
  // 0. Without any coloured pixel it is 0, which reads as red.
  return degrees < -30 ? degrees + 360 : degrees;
}

struct Known {
  const char* colour;
  // In degrees, both ends included. `from` may be negative, for colours around red.
  double from, to;
  std::vector<std::string_view> things;  // in all styles
};
const Known kKnown[] = {
    {"red",
     -35,
     25,
     {"mushroom", "shell_red", "quelo_red", "cannon_red", "bullezorb_base_red", "bulletzorb_red",
      "muncher", "cactorre", "hammergrun", "rocangrejo_idle", "vorgo_walk", "vorgojr_walk",
      "gillig", "pink_coin", "musicblock"}},
    {"orange",
     0,
     38,
     {"fireball", "fireflower", "firegrun", "soplete_flame", "granth", "brunter", "angrysun",
      "crawlum_angry_body", "vplant_fire_up", "clown_fire", "spiny", "door", "splash_lava"}},
    {"gold",
     25,
     58,
     {"coin", "key", "brickhelmet", "vplant", "mechaquelo", "crawlum_body", "boomerang", "lava",
      "gold_fireball"}},
    {"green", 60, 195, {"toast_icons", "gillig2", "vine"}},
    {"blue",
     160,
     250,
     {"shell", "pblock", "clown", "icegrun", "snowball", "shell_hubbet", "cralk", "ossel", "cannon",
      "pinchos", "spike_ball", "cloud_cumbel", "nube", "tuberia", "platform_blue", "door_switch",
      "block_ice"}},
    {"violet",
     240,
     335,
     {"lava_purple", "gillig_poison", "pow", "noteblock", "calamar", "magic",
      "onoffplatform_blue"}},
};

TEST(Pictures, KeepTheColoursByWhichOneKnowsThings) {
  load_assets(kAssetFile);
  for (const Known& known : kKnown)
    for (std::string_view thing : known.things) {
      int found = 0;
      for (const char* style : {"ORVO_", "TESK_", "", "KAVRA_"}) {
        const std::string name = std::string("spr_").append(style).append(thing);
        const Sprite sprite = sprite_named(name);
        if (!sprite) continue;
        ++found;
        const double hue = hue_of(frame_of(sprite, 0));
        // The second part serves violet, whose range runs to 335, beyond where hue_of() wraps: -28
        // stands for 332 and is accepted.
        EXPECT_TRUE((hue >= known.from && hue <= known.to) || hue + 360 <= known.to)
            << name << " is not " << known.colour << ": " << hue;
      }
      // A thing may be missing in some styles, but not in all of them.
      EXPECT_GT(found, 0) << thing;
    }
}

// So nobody takes a cooker that will burst for what is merely orange.
TEST(Pictures, OfCookersThatWillBurstFlashLightAndDark) {
  load_assets(kAssetFile);
  for (const char* name : {"spr_ORVO_pyrrot_ready", "spr_TESK_pyrrot_ready", "spr_pyrrot_ready",
                           "spr_KAVRA_pyrrot_ready", "spr_ORVO_pyrrot_hold", "spr_TESK_pyrrot_hold",
                           "spr_pyrrot_hold", "spr_KAVRA_pyrrot_hold"}) {
    const Sprite sprite = sprite_named(name);
    // Starting from the wrong ends, the first frame sets both; with no frames at all the test
    // fails.
    double darkest = 255, lightest = 0;
    for (int frame = 0; frame < sprite.frames(); ++frame) {
      // Takes the inside alone, as a border that stays the same would weaken the flash.
      const double light = look_at(frame_of(sprite, frame)).inside;
      darkest = std::min(darkest, light);
      lightest = std::max(lightest, light);
    }
    EXPECT_GT(lightest, 1.5 * darkest) << name << ": " << darkest << " to " << lightest;
  }
}

// Of what can be had in several colours, each part has the colour of the other.
TEST(Pictures, OfPipesHaveOneColourFromEndToEnd) {
  load_assets(kAssetFile);
  auto mean = [](Sprite sprite, int frame) {
    const Canvas canvas = frame_of(sprite, frame);
    std::array<double, 3> sum{};
    double seen = 0;
    for (int i = 0; i < canvas.pixel_width() * canvas.pixel_height(); ++i) {
      const std::uint32_t pixel = canvas.pixels()[i];
      // Soft edges are left out, because their colour is not purely that of the pipe.
      if (pixel >> 24 != 255) continue;
      ++seen;
      for (int part = 0; part < 3; ++part) sum[part] += pixel >> (8 * part) & 255;
    }
    for (double& part : sum) part /= seen;
    return sum;
  };
  for (std::string name :
       {"spr_ORVO_tuberia", "spr_TESK_tuberia", "spr_tuberia", "spr_KAVRA_tuberia"}) {
    const Sprite end = sprite_named(name), piece = sprite_named(name + "_part");
    // Frames are the colours, so both pictures must have the same ones in the same order.
    ASSERT_EQ(end.frames(), piece.frames());
    for (int frame = 0; frame < end.frames(); ++frame) {
      const auto own = mean(piece, frame);
      int nearest = 0;
      double least = 1e9;
      for (int other = 0; other < end.frames(); ++other) {
        const auto colour = mean(end, other);
        // The distance between two mean colours. The piece need not match its end exactly, only be
        // nearer to it than to the end of any other colour.
        const double away = std::hypot(colour[0] - own[0], colour[1] - own[1], colour[2] - own[2]);
        if (away < least) least = away, nearest = other;
      }
      EXPECT_EQ(nearest, frame) << name;
    }
  }
}

}  // namespace
}  // namespace art
