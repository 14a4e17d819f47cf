#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <sstream>

#include "enemies/walkers/grinder.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/pyrrot.h"
#include "enemies/walkers/spike_ball.h"
#include "enemies/walkers/tumbrek.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/shots/kest_arrow.h"
#include "hero/shots/kest_bomb.h"
#include "hero/shots/superball.h"
#include "items/blocks/block.h"
#include "items/blocks/onoffblock.h"
#include "level/gadgets/onewaygate.h"
#include "level/land/lava_water.h"
#include "mounts/carried/block_pow_hold.h"
#include "mounts/carried/explosion.h"
#include "mounts/carried/pyrrot_hold.h"
#include "mounts/carried/shell.h"
#include "tests/whole/encounters.h"
#include "tests/whole/situations.h"
#include "tests/whole/tale.h"

// Each weapon of the first style against what stands in its way.

namespace {

constexpr double kFloor = Stage::kFloor, kStart = 200;

// --- What stands there: its left side and its floor are given --------------------------------

using Thing = void (*)(Tale& tale, double x, double floor);

void nothing(Tale&, double, double) {}
void wall(Tale& tale, double x, double floor) { tale.wall(x, floor - 64, 1, 4); }
template <class T>
void thing(Tale& tale, double x, double floor) {
  T& made = tale.place<T>(x, floor);
  made.x -= made.left() - x;
  made.y -= made.bottom() + 1 - floor;
  for (int i = 0; i < Alarms::kCount; ++i) made.alarm[i] = 0;  // it waits
}
template <class T>
void rolling(Tale& tale, double x, double floor) {
  thing<T>(tale, x, floor);
  first<T>()->hspeed = -1;
}
void rolling_ball(Tale& tale, double x, double floor) {
  rolling<Spike_ball>(tale, x, floor);
  first<Spike_ball>()->roll_off(-1);
}

// --- His weapons -----------------------------------------------------------------------------

void slash(Tale& tale) { tale.tap(global.lanzar_agarrar); }
void thrust(Tale& tale) {
  tale.hero().y -= 100;
  tale.run(8);
  tale.tap(global.abajo);
  tale.run(20);
}
void dash(Tale& tale) {
  tale.hold(global.lanzar_agarrar);
  tale.run(12);
  tale.hold(global.abajo);
  tale.run(50);
  tale.release(global.abajo);
}
void raise_shield(Tale& tale) {
  tale.hold(global.abajo);
  tale.run(5);
}
void draw_bow(Tale& tale) {
  tale.hold(global.saltar_spin);
  tale.run(30);
  tale.release(global.saltar_spin);
}
void shoot_ball(Tale& tale) { tale.tap(global.lanzar_agarrar); }

struct Weapon {
  const char* name;
  void (*use)(Tale& tale);
  double reach;  // px from his middle to what he meets
  Form form = COSTUME;
};
const Weapon kShield{"the shield", raise_shield, 12}, kSlash{"the slash", slash, 12},
    kThrust{"the thrust", thrust, -8}, kDash{"the dash", dash, 70}, kFarDash{"the dash", dash, 150},
    kBow{"the bow", draw_bow, 36}, kBall{"the bouncing ball", shoot_ball, 60, SUPERBALL};

// --- What happens ----------------------------------------------------------------------------

// All that is not his own look: words, and where it throws him.
std::string outcome(const Weapon& weapon, Thing thing) {
  constexpr int kFrames = 60;
  constexpr double kThrown = 1;
  Tale tale(ORVO);
  global.powerup = weapon.form;
  global.instance_deactivate = false;
  tale.play(kStart);
  thing(tale, kStart + weapon.reach, kFloor);
  tale.hero().start_flicker();
  tale.begin();
  weapon.use(tale);
  bool up = false, back = false, returns = false;
  for (int i = 0; i < kFrames && exists<Pelto>(); ++i) {
    tale.run(1);
    up |= less(tale.hero().vspeed, -kThrown);
    back |= less(tale.hero().hspeed, 0);
    if (const auto* ball = first<Superball>()) returns |= ball->hspeed < 0;
  }
  std::istringstream seen(tale.seen);
  std::string all = tale.heard;
  for (std::string word; seen >> word;)
    if (!word.starts_with("pelto_") && !word.starts_with("kest_")) all += ", " + word;
  return all + (up ? ", up" : "") + (back ? ", back" : "") + (returns ? ", returns" : "");
}

struct Row {
  const Weapon& weapon;
  const char* name;
  Thing thing;
  const char* outcome;
};
// clang-format off
const Row kRows[] = {
    {kSlash, "a rolling ball", rolling_ball, "kest_sword, back"},
    {kSlash, "a wheel", rolling<Tumbrek>, "kest_sword, back"},
    {kThrust, "the floor", nothing, "kest_sword granth_original"},
    {kThrust, "a ball", thing<Spike_ball>, "kest_sword kest_dead_enemigo, boltspark, up"},
    {kThrust, "a wheel", thing<Tumbrek>, "kest_sword kest_dead_enemigo, boltspark, up"},
    {kThrust, "a grinder", thing<Grinder>, "kest_sword kest_dead_enemigo, boltspark, up"},
    {kThrust, "a block", thing<Block>, "kest_sword coin granth_original, coin, empty_block, up"},
    {kShield, "nobody", nothing, "kest_guard"},
    {kDash, "a wall", wall, "kest_sword kest_charge kest_dash_sword granth_original, effect_kest, back"},
    {kFarDash, "a rolling ball", rolling_ball, "kest_sword kest_charge kest_dash_sword, effect_kest, back"},
    {kDash, "a wheel", thing<Tumbrek>, "kest_sword kest_charge kest_dash_sword, effect_kest, back"},
    {kBow, "a wall", wall, "kest_charge2 kest_guard kest_guardbullet, effect_kest"},
    {kBow, "a walker", thing<Pibbet>, "kest_charge2 kest_guard kest_guardbullet kick, effect_kest, boltspark, pibbet_deads, points"},
    {kBow, "a grinder", thing<Grinder>, "kest_charge2 kest_guard kest_guardbullet, effect_kest"},
    {kBow, "a cooker", thing<Pyrrot>, "kest_charge2 kest_guard kest_guardbullet kick, effect_kest, pyrrot_hold, pyrrot_bursting"},
    {kBow, "a hot cooker", thing<Pyrrot_hold>, "kest_charge2 kest_guard kest_guardbullet, effect_kest, boltspark"},
    {kBow, "a shell", thing<Shell>, "kest_charge2 kest_guard kest_guardbullet, effect_kest, boltspark, shell_deads"},
    {kBow, "a shock block", thing<Block_pow_hold>, "kest_charge2 kest_guard kest_guardbullet pow, effect_kest, pow_explode"},
    {kBall, "a wall", wall, "fireball, superball, superball_trail, returns"},
    {kBall, "a switch", thing<Onoffblock>, "fireball bump switch, superball, superball_trail, smoke, onoffblock_off"},
    {kBall, "a walker", thing<Pibbet>, "fireball bump kick, superball, superball_trail, smoke, pibbet_deads, points"},
    {kBall, "a cooker", thing<Pyrrot>, "fireball bump kick, superball, superball_trail, pyrrot_hold, pyrrot_bursting, smoke, points"},
    {kBall, "a hot cooker", thing<Pyrrot_hold>, "fireball bump kick, superball, superball_trail, smoke"},
    {kBall, "a shock block", thing<Block_pow_hold>, "fireball bump pow, superball, superball_trail, pow_explode, smoke"},
};
// clang-format on

TEST(Weapons, DoToEachThingWhatTheyShould) {
  for (const Row& row : kRows)
    EXPECT_EQ(outcome(row.weapon, row.thing), row.outcome)
        << row.weapon.name << " against " << row.name;
}

// Only where he stands there is still a floor.
void undermine(Tale& tale) {
  for (Instance* floor : world.all(kind<Solid>)) floor->y += 4000;
  tale.wall(kStart - 48, kFloor, 5, 1);
}

// --- Arrows ----------------------------------------------------------------------------------

// A gate lets them through from one side, a platform from below.
TEST(Weapons, ShootThroughGatesFromTheirOpenSide) {
  struct {
    const char* name;
    void (*build)(Tale& tale);
    double hspeed, vspeed;
    bool passes;
  } cases[] = {
      {"against a gate", [](Tale& tale) { tale.wall<Onewaygate_left>(300, 200, 1, 4); }, 4, 0,
       false},
      {"through a gate", [](Tale& tale) { tale.wall<Onewaygate_right>(300, 200, 1, 4); }, 4, 0,
       true},
      {"back against a gate", [](Tale& tale) { tale.wall<Onewaygate_right>(300, 200, 1, 4); }, -4,
       0, false},
      {"back through a gate", [](Tale& tale) { tale.wall<Onewaygate_left>(300, 200, 1, 4); }, -4, 0,
       true},
      {"up against a gate", [](Tale& tale) { tale.wall<Onewaygate_bottom>(270, 230, 5, 1); }, 0, -4,
       false},
      {"down through a gate", [](Tale& tale) { tale.wall<Onewaygate_bottom>(270, 230, 5, 1); }, 0,
       4, true},
      {"up through a platform", [](Tale& tale) { tale.wall<Solidtop>(270, 230, 5, 1); }, 0, -4,
       true},
      {"down onto a platform", [](Tale& tale) { tale.wall<Solidtop>(270, 230, 5, 1); }, 0, 4,
       false},
  };
  for (const auto& c : cases) {
    constexpr double kX = 306, kY = 236, kAway = 30;
    constexpr int kFrames = 14;
    Tale tale(ORVO);
    tale.play(kStart);
    c.build(tale);
    const Ref<Kest_arrow> arrow(
        tale.place<Kest_arrow>(kX - sign(c.hspeed) * kAway, kY - sign(c.vspeed) * kAway));
    arrow->alarm[0] = 0;  // it has left the string
    arrow->hspeed = c.hspeed;
    arrow->vspeed = c.vspeed;
    tale.run(kFrames);
    EXPECT_EQ(arrow.get() != nullptr, c.passes) << c.name;
  }
}

// --- Bombs -----------------------------------------------------------------------------------

void strike_bomb(Tale& tale) {
  tale.hero().x = first<Kest_bomb>()->box().xcentre() - 18;
  slash(tale);
}
void run_bomb_down(Tale& tale) {
  const Kest_bomb& bomb = *first<Kest_bomb>();
  tale.place<Spike_ball>(bomb.x, bomb.y).roll_off(1);
}
void flood(Tale& tale) {
  undermine(tale);
  tale.place<Lava_water>(0, kFloor + 20);
}
void build_wall(Tale& tale) { wall(tale, kStart + 60, kFloor); }
void build_wall_around(Tale& tale) { wall(tale, kStart + 11, kFloor); }

// How many frames after he let it go, and how far from where he stood.
TEST(Weapons, ThrowBombsThatGoOffWhereTheyShould) {
  constexpr int kLies = 20, kNever = 200;
  struct {
    const char* name;
    void (*before)(Tale& tale);
    void (*after)(Tale& tale);
    const char* keys;  // while he lets it go
    int frames;
    double away;
    bool night = false;
    Theme theme = "ground";
  } cases[] = {
      {"thrown", nullptr, nullptr, "", 171, 77},
      {"set down", nullptr, nullptr, "d", 171, 25},
      {"thrown by night", nullptr, nullptr, "", 171, 99.5, true},
      {"thrown at a wall", build_wall, nullptr, "", 171, 54.7},
      {"thrown at a wall by night", build_wall, nullptr, "", 171, 54.7, true},
      {"thrown inside a wall", build_wall_around, nullptr, "", 171, 5.9},
      {"struck with the sword", nullptr, strike_bomb, "", 170, 59.3},
      {"run down by a ball", nullptr, run_bomb_down, "", 22, 36.3},
      {"in lava", nullptr, flood, "", 43, 66.8, false, "castle"},
      {"lost in a pit", nullptr, undermine, "", kNever, 81.2},
  };
  for (const auto& c : cases) {
    Tale tale(ORVO, c.theme, c.night);
    global.powerup = COSTUME;
    global.instance_deactivate = false;
    tale.play(kStart);
    hold_only(tale, "b");
    tale.run(12);
    hold_only(tale, "bu");
    tale.run(20);
    if (c.before) c.before(tale);
    hold_only(tale, c.keys);
    double away = 0;
    bool walks = false;
    int frames = 0;
    while (!exists<Explosion>() && frames < kNever) {
      if (const auto* bomb = first<Kest_bomb>()) {
        away = bomb->x - kStart;
        walks = bomb->walk;
      }
      tale.run(1);
      if (++frames == kLies && c.after) c.after(tale);
    }
    EXPECT_NEAR(frames, c.frames, 2) << c.name;
    EXPECT_NEAR(away, c.away, 4) << c.name;
    EXPECT_EQ(walks, c.night && c.before == nullptr) << c.name;
    EXPECT_THAT(tale.heard, testing::HasSubstr("kest_throw")) << c.name;
    EXPECT_FALSE(exists<Kest_bomb>()) << c.name;
  }
}

}  // namespace
