#include <gmock/gmock.h>

#include "core/remains/enemy_dead.h"
#include "editor/placeable.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/pyrrot.h"
#include "enemies/walkers/shell_held.h"
#include "enemies/walkers/snow_ball_held.h"
#include "engine/world/reals.h"
#include "hero/frozenpelto.h"
#include "hero/shots/fireball.h"
#include "items/blocks/block.h"
#include "items/effects/effects.h"
#include "level/gadgets/spring.h"
#include "level/land/lava_water.h"
#include "level/transit/door.h"
#include "mounts/carried/pibbet_hold.h"
#include "mounts/carried/pyrrot_hold.h"
#include "mounts/carried/shell.h"
#include "mounts/carried/snow_ball.h"
#include "tests/whole/encounters.h"

namespace {

constexpr double kOnFloor = Stage::kFloor - 16;

// The hero with the run key down, beside a stunned walker that he may take.
struct Find : Stage {
  explicit Find(Style style = PELK, int form = SMALL, Theme theme = "ground")
      : Stage(style, theme) {
    global.powerup = form;
    play(100);
    thing = place<Pibbet_hold>(130, kOnFloor);
    run(16);
    hold(global.lanzar_agarrar);
    hold(global.derecha);
    for (int i = 0; i < 60 && !thing->held; ++i) run(1);
    release(global.derecha);
    for (int i = 0; i < 60 && hero().hspeed != 0; ++i) run(1);
  }
  Ref<Pibbet_hold> thing;
};

TEST(Carried, GoesBeforeHimByHisForm) {
  for (int form : {SMALL, BIG}) {
    Find find(PELK, form);
    ASSERT_TRUE(find.thing->held);
    EXPECT_EQ(find.hero().holding, Hero::CARRYING);
    EXPECT_EQ(find.thing->x, find.hero().x + 11);
    EXPECT_EQ(find.thing->y, find.hero().y + (form == SMALL ? 15 : 12));
    remove(*find.thing);
    EXPECT_EQ(find.hero().holding, Hero::FREE);
  }
}

TEST(Carried, IsKickedWhereNobodyCarries) {
  Find find(ORVO);
  EXPECT_FALSE(find.thing->held);
  EXPECT_GT(find.thing->x, 140);
}

TEST(Kicked, GoesAwayFromWhoLandsOnEitherHalf) {
  constexpr double kX = 200, kBeside = 4;
  struct {
    KindId lies, flies;
    bool spins;  // a plain jump only heats a cooker
  } cases[] = {{kind<Shell>, kind<Shell_held>, false},
               {kind<Snow_ball>, kind<Snow_ball_held>, false},
               {kind<Pyrrot>, kind<Pyrrot_hold>, true}};
  for (const auto& c : cases)
    for (int side : {1, -1}) {
      SCOPED_TRACE(kind_name(c.lies));
      Stage stage;
      Hero& hero = stage.play();
      Instance& thing = *world.make(c.lies, kX, kOnFloor);
      stage.run(20);
      thing.x = kX;
      thing.hspeed = 0;
      hero.x = kX + side * kBeside;
      hero.y = thing.top() - Hero::kHeight - 4;
      hero.vspeed = 1;
      hero.state = Hero::AIRBORNE;
      hero.stompstyle = c.spins;
      stage.run_until([&] { return world.first(c.flies) != nullptr; }, 20);
      const Instance& kicked = *world.first(c.flies);
      EXPECT_EQ(sign(kicked.hspeed), -side);
      EXPECT_EQ(kicked.xstart, kX) << "from where it lay";
    }
}

TEST(Carried, IsSetDownTossedOrThrown) {
  struct {
    int key;
    double hspeed, vspeed;  // after the first frame of its own
  } cases[] = {{0, 2, -1.5 + 0.15}, {global.arriba, 0, -6.125 + 0.15}, {global.abajo, 0.7, 0.15}};
  for (const auto& c : cases) {
    SCOPED_TRACE(c.vspeed);
    Find find;
    if (c.key != 0) find.hold(c.key);
    find.release(global.lanzar_agarrar);
    find.run(2);
    EXPECT_FALSE(find.thing->held);
    EXPECT_EQ(find.hero().holding, Hero::FREE);
    EXPECT_NEAR(find.thing->hspeed, c.hspeed, 0.001);
    EXPECT_NEAR(find.thing->vspeed, c.vspeed, 0.001);
    find.run(200);
    EXPECT_EQ(find.thing->hspeed, 0) << "slides to a stop";
  }
}

TEST(Carried, IsTossedAheadByARunningHeroAndNotCaughtAtOnce) {
  Find find;
  find.hold(global.derecha);
  find.run(10);
  find.hold(global.arriba);
  find.release(global.lanzar_agarrar);
  find.run(2);
  EXPECT_NEAR(find.thing->hspeed, 0.5, 0.01);
  find.release(global.arriba);
  find.thing->y = find.hero().y + 15;
  find.thing->vspeed = 0;
  find.hold(global.lanzar_agarrar);
  find.run(3);
  EXPECT_FALSE(find.thing->held);
}

TEST(Carried, SinksSlowlyInLavaAndIsLost) {
  constexpr double kLava = 200;
  for (KindId sinks : {kind<Pibbet_hold>, kind<Shell>}) {
    SCOPED_TRACE(kind_name(sinks));
    Stage stage(PELK, "castle");
    stage.play();
    stage.wall(0, kLava - 80, 8, 1);
    stage.hero().y = kLava - 80 - Hero::kHeight;
    stage.place<Lava_water>(0, kLava);
    const Ref<Instance> thing = *world.make(sinks, 300, kLava - 60);
    thing->hspeed = 1;
    stage.run_until([&] { return thing->bottom() > kLava; });
    EXPECT_TRUE(exists<Splash_lava>());
    stage.run(60);
    ASSERT_TRUE(thing);
    EXPECT_EQ(thing->hspeed, 0);
    EXPECT_LT(thing->bottom(), kLava + 12);
    stage.run(900);
    EXPECT_FALSE(thing);
  }
}

TEST(Carried, FallsWhereHeThrowsItOnceHeHasTakenItOutOfPoison) {
  Find find;
  find.thing->modo_lava = true;
  find.release(global.lanzar_agarrar);
  find.run(120);
  EXPECT_NEAR(find.thing->y, kOnFloor, 1);
  EXPECT_GT(find.thing->x, find.hero().x + 40);
}

// Through a door he has it before him, and it looks as it did.
TEST(Carried, IsSeenInHisHandsWhereverHeGoes) {
  Find find;
  constexpr double kDoor = Stage::kFloor - 16, kFar = 400;
  find.run(1);
  auto& near = static_cast<Doorway&>(*make_kind<Door>(find.hero().x - 8, kDoor));
  near.join(static_cast<Doorway&>(*make_kind<Door_exit>(kFar, kDoor)));
  find.run(1);
  find.hold(global.arriba);
  find.run(3);
  find.release(global.arriba);
  ASSERT_FALSE(exists<Pelto>());
  int seen = 0;
  for (; !exists<Pelto>(); find.run(1)) {
    int times = 0;
    Canvas canvas(1, 1);
    canvas.witness = [&](Sprite sprite, double, double, double, const Look&) {
      times += sprite == find.thing->sprite;
    };
    world.draw(canvas);
    ASSERT_LE(times, 1);
    seen += times;
  }
  EXPECT_GT(seen, 50);
}

std::vector<KindId> all_he_can_carry() {
  std::vector<KindId> kinds = placeable_kinds();
  std::erase_if(kinds, [](KindId kind) {
    Stage stage;
    place(kind, Stage::kStart, Stage::kFloor);
    return !exists<Holdparent>();
  });
  return kinds;
}

TEST(Carried, GoesWhereHeLooksWhateverItIs) {
  constexpr int kReaches = 60, kStands = 30;  // frames
  int carried = 0;
  const std::vector<KindId> kinds = all_he_can_carry();
  for (Style style : {TESK, PELK, KAVRA})
    for (KindId kind : kinds)
      for (int way : {-1, 1})
        for (int key : {global.lanzar_agarrar, global.abajo}) {
          Stage stage(style);
          Hero& hero = stage.play(300);
          place(kind, hero.x - 8 + 30 * way, Stage::kFloor);
          const int ahead = way < 0 ? global.izquierda : global.derecha;
          stage.hold(global.lanzar_agarrar);
          stage.hold(ahead);
          for (int i = 0; i < kReaches && hero.holding != Hero::CARRYING; ++i) stage.run(1);
          if (hero.holding != Hero::CARRYING) continue;
          stage.release(ahead);
          stage.run(kStands);
          stage.hold(key);
          stage.release(global.lanzar_agarrar);
          stage.run(3);
          for (Instance* thing : world.all(::kind<Physicsparent>))
            EXPECT_GT(thing->hspeed * way, 0) << thing->kind_name() << " in style " << style;
          ++carried;
        }
  EXPECT_GT(carried, 40);
}

TEST(Carried, ComesBackOutOfAWallThatHeHeldItInto) {
  Find find;
  find.hold(global.izquierda);
  find.run(20);
  find.release(global.izquierda);
  find.run(60);
  const Instance& wall = find.wall(find.hero().left() - 64, Stage::kFloor - 64, 4, 4);
  find.release(global.lanzar_agarrar);
  find.run(60);
  EXPECT_GE(find.thing->left(), wall.right());
}

TEST(Carried, ComesOutOfAWallBesideWhichHeFreezes) {
  Stage stage;
  Hero& hero = stage.play(300);
  stage.hold(global.lanzar_agarrar);
  auto& thing = static_cast<Holdparent&>(*make_kind<Pswitch>(300, kOnFloor));
  thing.held = true;
  stage.run(2);
  const Instance& wall = stage.wall(hero.right() + 1, Stage::kFloor - 64, 4, 4);
  freeze_hero(hero);
  stage.run(30);
  EXPECT_LE(thing.right(), wall.left());
  EXPECT_NEAR(thing.bottom(), Stage::kFloor, 1);
}

TEST(Carried, FallsFromAStunnedHero) {
  Find find;
  find.hero().stuntime = 90;
  find.run(1);
  EXPECT_FALSE(find.thing->held);
  EXPECT_TRUE(find.thing->inmune);
}

TEST(Carried, SwingsAroundASpinningHero) {
  Find find;
  find.tap(global.saltar);
  find.run(1);
  find.hero().stompstyle = true;
  double left = 0, right = 0;
  for (int i = 0; i < 20; ++i) {
    find.run(1);
    left = std::min<double>(left, find.thing->x - find.hero().x);
    right = std::max<double>(right, find.thing->x - find.hero().x);
  }
  EXPECT_EQ(left, -10);
  EXPECT_EQ(right, 10);
}

TEST(Carried, IsPushedOutOfAWall) {
  Find find;
  find.wall(find.thing->x - 2, kOnFloor - 32, 1, 3);
  find.release(global.lanzar_agarrar);
  find.run(1);
  EXPECT_TRUE(find.thing->inwall);
  find.run(30);
  EXPECT_FALSE(find.thing->inwall);
  EXPECT_FALSE(find.thing->meeting<Solid>(0, -2));
}

TEST(Carried, ComesOutOfTheSolidsInWhichItWasLetGo) {
  struct {
    KindId thing;
    double x, y;
  } cases[] = {{kind<Spring>, 301, 282},  // in the corner under a ceiling
               {kind<Kest_bomb>, 314, 284},
               {kind<Spring>, 250, Stage::kFloor - 13}};  // a little in the floor
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << kind_name(c.thing) << " at " << c.x);
    Stage stage;
    stage.play();
    stage.wall(200, 272, 20, 1);
    stage.wall(304, 288, 2, 1);
    auto& thing = *static_cast<Holdparent*>(world.make(c.thing, c.x, c.y));
    thing.held = false;
    thing.inwall = true;
    stage.run(60);
    EXPECT_FALSE(thing.inwall);
    EXPECT_NEAR(thing.bottom(), Stage::kFloor, 1);
  }
}

TEST(Carried, StaysOnTheFloorWhereItCameIntoBeingHalfInAWall) {
  constexpr double kWall = 320, kLedge = Stage::kFloor - 96, kHop = 4;
  for (KindId thing : {kind<Pyrrot_hold>, kind<Shell>, kind<Drovi_abandon>, kind<Getshoe>}) {
    SCOPED_TRACE(kind_name(thing));
    Stage stage;
    stage.play();
    stage.wall(kWall, kLedge - 64, 2, 10);  // older than the floor beside it
    stage.wall(kWall - 128, kLedge, 8, 1);
    Ref<Instance> made = *world.make(thing, kWall - 2, kLedge - 16);
    stage.run(60);
    ASSERT_TRUE(made);
    EXPECT_LT(made->right(), kWall);
    EXPECT_NEAR(made->bottom(), kLedge, kHop);
  }
}

TEST(Carried, KillsWhatItMeets) {
  for (bool thrown : {false, true}) {
    Find find;
    Ref<Pibbet> victim = find.place<Pibbet>(find.thing->x + (thrown ? 60 : 4), kOnFloor);
    victim->alarm[Physicsparent::SETS_OFF] = 0;
    if (thrown) find.release(global.lanzar_agarrar);
    for (int i = 0; i < 90 && victim; ++i) find.run(1);
    EXPECT_FALSE(victim);
    EXPECT_EQ(bool(find.thing), thrown) << "a carried one dies with it";
  }
}

TEST(Carried, BumpsABlockFromBelow) {
  Find find;
  auto& block = find.place<Block>(find.thing->x - 8, kOnFloor - 64);
  find.hold(global.arriba);
  find.release(global.lanzar_agarrar);
  bool bumped = false;
  for (int i = 0; i < 30; ++i, find.run(1)) bumped |= block.ready != 0;
  EXPECT_TRUE(bumped);
}

TEST(StunnedWalkers, GetUpAfterTenSecondsInPeace) {
  Stage stage;
  stage.play();
  Ref<Pibbet_hold2> stunned = stage.place<Pibbet_hold2>(200, kOnFloor);
  stunned->key = true;
  stage.run(550);
  stunned->held = true;  // taken while it shivers
  stage.hold(global.lanzar_agarrar);
  stage.run(100);
  EXPECT_TRUE(stunned);
  stage.release(global.lanzar_agarrar);
  stage.run(490);
  EXPECT_TRUE(stunned) << "its rest began anew when it was taken";
  stage.run(20);
  EXPECT_FALSE(stunned);
  auto* walker = first<Pibbet2>();
  ASSERT_NE(walker, nullptr);
  EXPECT_TRUE(walker->key);
  EXPECT_EQ(std::abs(walker->hspeed), 0.5);
}

TEST(StunnedWalkers, BurnInAFireball) {
  Stage stage;
  stage.place<Pibbet_hold>(200, kOnFloor);
  stage.place<Fireball>(150, kOnFloor).hspeed = 3;
  stage.run(30);
  EXPECT_FALSE(exists<Pibbet_hold>() || exists<Fireball>());
  EXPECT_TRUE(exists<Enemy_dead>());
}

TEST(StunnedWalkers, OnlyASpinJumpCrushesThem) {
  for (bool spin : {false, true}) {
    Stage stage;
    stage.play();
    Ref<Pibbet_hold> stunned = stage.place<Pibbet_hold>(200, kOnFloor);
    stage.hero().x = 200;
    stage.hero().y = 300;
    stage.run(6);
    stage.hero().stompstyle = spin;
    bool bounced = false;
    for (int i = 0; i < 30; ++i, stage.run(1)) bounced |= stage.hero().vspeed < 0;
    EXPECT_EQ(bounced, spin);
    EXPECT_EQ(!stunned, spin);
  }
}

TEST(Thrown, LeavesAPuffWhereItWasOnBothSides) {
  for (int way : {1, -1}) {
    Stage stage;
    Hero& hero = stage.play(200);
    hero.direct = way;
    auto& thing = stage.place<Pibbet_hold>(hero.x + 12 * way, kOnFloor);
    stage.hold(global.lanzar_agarrar);
    stage.run(20);
    ASSERT_TRUE(thing.held);
    const double place = thing.x;
    stage.release(global.lanzar_agarrar);
    stage.run(1);
    EXPECT_NEAR(first<Smoke>()->box().xcentre(), place, 1);
  }
}

}  // namespace
