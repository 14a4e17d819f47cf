#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <functional>
#include <optional>
#include <set>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "editor/placeable.h"
#include "tests/whole/encounters.h"

// What stands on something is seen to touch it: no feet above the floor and none in it.

namespace {

// --- Where something is drawn ----------------------------------------------------------------

struct Rows {
  double first, last;  // of the room, nearest to the top and to the bottom
};

// None where nobody wanted is drawn around that place.
std::optional<Rows> rows_of(const std::function<bool(const Instance&)>& wanted, double x,
                            double y) {
  constexpr int kWidth = 6, kAround = 24, kSolid = 127;
  constexpr double kNear = 64;
  Canvas canvas(kWidth, 2 * kAround);
  canvas.clear();
  canvas.xcorner = std::round(x) - kWidth / 2.0;
  canvas.ycorner = std::round(y) - kAround;
  for (Instance* thing : world.around({x - kNear, y - kNear, x + kNear, y + kNear}))
    if (thing->visible && !thing->is<Levelmanager>() && wanted(*thing)) thing->draw(canvas);
  std::optional<Rows> rows;
  for (int i = 0; i < canvas.pixel_width() * canvas.pixel_height(); ++i) {
    if (canvas.pixels()[i] >> 24 <= kSolid) continue;
    const double row = canvas.ycorner + i / canvas.pixel_width();
    if (!rows) rows = {row, row};
    rows->last = row;
  }
  return rows;
}

// --- The hero on a thing ---------------------------------------------------------------------

constexpr double kHovers = 2, kSinksIn = -2;  // px from his soles to what he stands on

// He sits in them, hangs from them or sees their flames rise around him.
const std::set<std::string> kAroundHim = {"Claw_res",     "Clown_res",        "Clown_fire_res",
                                          "Cumbel_res",   "Soplete_res",      "Firebar_res",
                                          "Frogsuit_res", "Hen_mushroom_res", "Spring_res"};
const std::set<std::string> kGivesWay = {"Pswitch_res", "Muncher_b_res"};  // below his soles

void expect_to_touch(Stage& stage, const std::string& thing) {
  constexpr int kFrames = 60, kStill = 2;
  int still = 0;
  for (int i = 0; i < kFrames; ++i) {
    stage.run(1);
    auto* hero = first<Hero>();
    if (hero == nullptr) return;
    const double feet = hero->bottom() + 1;
    still = hero->vspeed == 0 ? still + 1 : 0;
    if (still < kStill || feet > Stage::kFloor - 2) continue;
    const auto his = rows_of([hero](const Instance& one) { return &one == hero; }, hero->x, feet);
    const auto below = rows_of([hero](const Instance& one) { return &one != hero; }, hero->x, feet);
    if (!his || !below) continue;  // he flickers
    const double gap = below->first - his->last;
    EXPECT_TRUE(gap <= kHovers || kGivesWay.contains(thing)) << "he hovers over " << thing;
    EXPECT_TRUE(gap >= kSinksIn || kAroundHim.contains(thing)) << "he sinks into " << thing;
  }
}

// --- Things on the floor ---------------------------------------------------------------------

constexpr double kRaised = 3;  // px: what has round feet

// They float over it, are not seen there or are parts of something larger.
constexpr auto kFloat = families<Bortice, Door, Door_exit, Door_switch, Door_switch_exit,
                                 Invincibility, Modelsizable, Pelto, Soplon_fog>;

void expect_on_floor() {
  for (Instance* thing : world.all(kind<Instance>)) {
    if (!thing->sprite.get() || !thing->visible || thing->vspeed != 0 ||
        is_of_any(*thing, kFloat) || std::lround(thing->bottom() + 1) != Stage::kFloor)
      continue;
    const auto rows = rows_of([thing](const Instance& one) { return &one == thing; },
                              thing->box().xcentre(), Stage::kFloor - 8);
    if (!rows) continue;
    EXPECT_NEAR(rows->last + 1, Stage::kFloor, kRaised) << thing->kind_name();
  }
}

class Standing : public testing::TestWithParam<Style> {};

TEST_P(Standing, IsSeenToTouch) {
  constexpr double kFall = 80;
  global.apariencia = GetParam();
  for (KindId placed : placeable_kinds()) {
    Stage stage(GetParam());
    Hero& hero = stage.play();
    hero.start_flicker();
    place(placed, hero.x - 8, Stage::kFloor);
    hero.y -= kFall;
    expect_to_touch(stage, kind_name(placed));
    expect_on_floor();
  }
}

INSTANTIATE_TEST_SUITE_P(Styles, Standing, testing::Values(ORVO, TESK, PELK, KAVRA));

}  // namespace
