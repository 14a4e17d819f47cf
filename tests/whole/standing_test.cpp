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

// --- Rows of pieces --------------------------------------------------------------------------

// What is longer than a cell is of one piece: both sides are filled where two cells meet.
void expect_pieces_to_meet() {
  constexpr int kLongest = 256, kHigh = 96, kSolid = 127, kPiece = kCell;
  for (Instance* thing : world.all(kind<Instance>)) {
    const Box body = thing->box();
    const int width = static_cast<int>(body.right - body.left) + 1;
    if (!thing->sprite.get() || !thing->visible || width <= kPiece || width > kLongest) continue;
    Canvas canvas(kLongest, kHigh);
    canvas.clear();
    canvas.xcorner = std::round(body.left);
    canvas.ycorner = std::round(body.ycentre()) - kHigh / 2;
    thing->draw(canvas);
    for (int x = kPiece; x < width; x += kPiece) {
      int both = 0, any = 0;
      for (int y = 0; y < kHigh; ++y) {
        const std::uint32_t* at = canvas.pixels() + y * kLongest + x;
        const bool left = at[-1] >> 24 > kSolid, right = at[0] >> 24 > kSolid;
        both += left && right;
        any += left || right;
      }
      EXPECT_GE(2 * both, any) << thing->kind_name() << " falls apart " << x << " px from its end";
    }
  }
}

// --- Wings and parachutes --------------------------------------------------------------------

struct Put {
  Sprite sprite;
  double frame, x, y;
  Look look;
};

// What it puts on the screen: its wings and its parachute, or all else.
struct Dressed {
  std::vector<Put> gear, body;
};
Dressed dressed(const Instance& thing) {
  Dressed all;
  Canvas canvas(1, 1);
  canvas.witness = [&all](Sprite sprite, double frame, double x, double y, const Look& look) {
    const std::string word = word_of(sprite.name());
    const bool worn = word.starts_with("wings") || word.starts_with("paracaidas");
    (worn ? all.gear : all.body).push_back({sprite, frame, x, y, look});
  };
  const_cast<Instance&>(thing).draw(canvas);
  return all;
}

constexpr int kRound = 128;  // px around it
Canvas drawn(const std::vector<Put>& puts, const Instance& thing) {
  Canvas canvas(kRound, kRound);
  canvas.clear();
  canvas.xcorner = std::round(thing.x) - kRound / 2;
  canvas.ycorner = std::round(thing.y) - kRound / 2;
  for (const Put& put : puts) canvas.sprite(put.sprite, put.frame, put.x, put.y, put.look);
  return canvas;
}
bool covers(const Canvas& canvas, int x, int y) {
  constexpr int kSolid = 127;
  return x >= 0 && y >= 0 && x < kRound && y < kRound &&
         canvas.pixels()[y * kRound + x] >> 24 > kSolid;
}

void expect_wings_on(const Instance& thing) {
  const auto [gear, body] = dressed(thing);
  const Canvas wings = drawn(gear, thing), wearer = drawn(body, thing);
  int shared = 0;
  for (int y = 0; y < kRound; ++y)
    for (int x = 0; x < kRound; ++x) shared += covers(wings, x, y) && covers(wearer, x, y);
  EXPECT_TRUE(gear.empty() || shared > 3) << thing.kind_name() << "'s wings don't touch it";
}

// Its lines end on top of whom they carry.
void expect_to_hang(const Instance& thing) {
  constexpr int kAside = 2;
  constexpr double kReach = 5;
  const auto [gear, body] = dressed(thing);
  if (gear.empty()) return;
  const Canvas wearer = drawn(body, thing);
  const int x = static_cast<int>(std::lround(gear[0].x - wearer.xcorner));
  int top = 0;
  while (top < kRound && !covers(wearer, x - kAside, top) && !covers(wearer, x + kAside, top))
    ++top;
  EXPECT_NEAR(gear[0].y, wearer.ycorner + top, kReach) << thing.kind_name() << "'s parachute";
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
    expect_pieces_to_meet();
    hero.y -= kFall;
    expect_to_touch(stage, kind_name(placed));
    expect_on_floor();
  }
}

TEST_P(Standing, WearsItsWingsAndHangsFromItsParachute) {
  global.apariencia = GetParam();
  for (KindId placed : placeable_kinds())
    for (int extra : {int(WITH_WINGS), int(WITH_PARACHUTE)}) {
      if (!(placeable(placed)->buttons & extra)) continue;
      Stage stage(GetParam());
      stage.play();
      constexpr double kAway = 160, kHigh = 96;
      place(placed, Stage::kStart + kAway, Stage::kFloor - kHigh, extra);
      stage.run(1);
      for (const Instance* thing : world.all(kind<Physicsparent>))
        if (thing->visible && !thing->is<Pelto>())
          extra == WITH_WINGS ? expect_wings_on(*thing) : expect_to_hang(*thing);
    }
}

INSTANTIATE_TEST_SUITE_P(Styles, Standing, testing::Values(ORVO, TESK, PELK, KAVRA));

}  // namespace
