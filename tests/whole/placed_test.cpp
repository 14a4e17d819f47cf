#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <map>
#include <set>

#include "core/level/levelmanager.h"
#include "editor/placeable.h"
#include "tests/whole/encounters.h"

// What a builder may count on: a thing looks in play as it did on his desk, and the time of day
// changes what it looks like, not what it does.

namespace {

constexpr Style kStyles[] = {ORVO, TESK, PELK, KAVRA};
using Names = std::set<std::string>;

// --- As on the desk --------------------------------------------------------------------------

// Which part of a picture each colour fills. Equal drawings have much the same, whatever their
// pose and wherever they are.
using Palette = std::map<std::uint32_t, double>;

struct Sight {
  Palette palette;
  Box area{1e6, 1e6, -1e6, -1e6};
};
Sight sight_of_room() {
  constexpr std::uint32_t kRoughly = 0xe0e0e0;
  constexpr std::string_view kFrames = "spr_grid_selected";
  Sight sight;
  auto& [palette, area] = sight;
  double all = 0;
  Canvas canvas(1, 1);
  canvas.witness = [&](Sprite sprite, double frame, double x, double y, const Look& look) {
    if (look.alpha <= 0 || std::string_view(sprite.name()).starts_with(kFrames)) return;
    for (int side : {0, 1}) {
      const double across = x + (side * sprite.width() - sprite.xorigin()) * look.xscale,
                   down = y + (side * sprite.height() - sprite.yorigin()) * look.yscale;
      area = {std::min(area.left, across), std::min(area.top, down), std::max(area.right, across),
              std::max(area.bottom, down)};
    }
    Canvas picture(sprite.width(), sprite.height());
    picture.sprite(sprite, frame, sprite.xorigin(), sprite.yorigin());
    for (int i = 0; i < picture.pixel_width() * picture.pixel_height(); ++i) {
      const std::uint32_t pixel = picture.pixels()[i];
      if (pixel >> 24 < 255) continue;
      ++palette[pixel & kRoughly];
      ++all;
    }
  };
  world.draw(canvas);
  for (auto& [colour, part] : palette) part /= all;
  return sight;
}
double alike(const Palette& one, const Palette& other) {
  double common = 0;
  for (const auto& [colour, part] : one)
    if (const auto found = other.find(colour); found != other.end())
      common += std::min(part, found->second);
  return common;
}

void bare_room() {
  for (Instance* thing : world.all(kind<Instance>, true))
    if (!thing->is<Levelmanager>()) world.drop(*thing);
  level()->visible = false;  // no counters
  world.backgrounds = {};
}

// They become something else, or nothing, or show more of themselves.
const Names kOthers = {"Block_hidden_res",      "Door_exit_res",   "Door_lock_exit_res",
                       "Door_switch_exit_res",  "Door_switch_res", "Egg_res",
                       "Egg_red_res",           "Brunter_res",     "Pyrrot_ready_res",
                       "Onoffplatform_blue_res"};

// They reach farther in play: a beam, a flame, a tail.
const Names kLonger = {"Skewer_res", "Soplete_res", "Zorbgiga_res", "Zorbgiga_red_res"};

struct Looks {
  KindId kind;
  Sight placed, played;
};
Looks looks_of(KindId kind, Style style, bool night) {
  Stage stage(style, "ground", night);
  bare_room();
  const Box view = world.view();
  level()->editor = true;
  auto& thing = static_cast<Parent_resource&>(*world.make(
      kind, std::floor(view.xcentre() / 16) * 16, std::floor(view.ycentre() / 16) * 16));
  stage.run(2);
  Looks looks{kind, sight_of_room(), {}};
  level()->editor = false;
  thing.build_for_play();
  remove(thing);
  stage.run(1);
  looks.played = sight_of_room();
  return looks;
}

TEST(Placed, ThingsLookInPlayAsOnTheDesk) {
  constexpr double kAlike = 0.5, kMuchMore = 0.2, kLower = 2, kAside = 5;
  for (Style style : kStyles)
    for (bool night : {false, true}) {
      SCOPED_TRACE("style " + std::to_string(style) + (night ? " by night" : " by day"));
      std::vector<Looks> all;
      for (KindId kind : placeable_kinds())
        if (!is_family(kind, ::kind<Parent_sounds>) && !kOthers.contains(kind_name(kind)))
          all.push_back(looks_of(kind, style, night));
      for (const Looks& one : all) {
        const double itself = alike(one.placed.palette, one.played.palette);
        EXPECT_GT(itself, kAlike) << kind_name(one.kind);
        const Looks& nearest = *std::ranges::max_element(all, {}, [&one](const Looks& other) {
          return alike(one.placed.palette, other.played.palette);
        });
        EXPECT_LT(alike(one.placed.palette, nearest.played.palette), itself + kMuchMore)
            << kind_name(one.kind) << " looks like " << kind_name(nearest.kind);
        const Box &there = one.placed.area, &here = one.played.area;
        EXPECT_NEAR(there.bottom, here.bottom, kLower) << kind_name(one.kind);
        EXPECT_TRUE(kLonger.contains(kind_name(one.kind)) ||
                    std::abs(there.xcentre() - here.xcentre()) <= kAside)
            << kind_name(one.kind) << " has moved aside";
      }
    }
}

// --- By day and by night ---------------------------------------------------------------------

// Where everything is, for a while after it was placed.
std::string story(Style style, bool night, KindId placed) {
  constexpr int kMoments = 12, kEvery = 10;
  Stage stage(style, "ground", night);
  stage.play().start_flicker();
  place(placed, 144, Stage::kFloor - 32);
  std::string told;
  for (int i = 0; i < kMoments; ++i) {
    stage.run(kEvery);
    for (const Instance* thing : world.all(kind<Instance>))
      told += thing->kind_name() + std::to_string(std::lround(thing->x)) + ',' +
              std::to_string(std::lround(thing->y)) + ' ';
  }
  return told;
}

TEST(Placed, ThingsDoTheSameByDayAndByNight) {
  for (Style style : kStyles) {
    // The sun is the moon, dough is rotten, stars and the crusher leap, balls roll on.
    Names nocturnal = {"Angrysun_res", "Mushroom_res",   "Oneup_res",       "Star_res",
                       "Tumbrek_res",  "Spike_ball_res", "Spike_ball_b_res"};
    if (style == TESK) nocturnal.insert({"Frogsuit_res", "Hen_mushroom_res"});  // hop too
    Names changed;
    for (KindId kind : placeable_kinds())
      if (story(style, false, kind) != story(style, true, kind)) changed.insert(kind_name(kind));
    EXPECT_EQ(changed, nocturnal) << "in style " << style;
  }
}

}  // namespace
