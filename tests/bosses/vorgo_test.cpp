#include "bosses/kavra_vorgo.h"
#include "bosses/orvo_vorgo.h"
#include "bosses/pelk_vorgo.h"
#include "bosses/tesk_vorgo.h"
#include "bosses/vorgo_dead.h"
#include "bosses/vorgo_fire.h"
#include "bosses/vorgo_fire_down.h"
#include "core/level/levelmanager.h"
#include "engine/sound/heard.h"
#include "hero/deadpelto.h"
#include "hero/invincibility.h"
#include "hero/shots/fireball.h"
#include "hero/transform.h"
#include "items/blocks/flipblock.h"
#include "items/effects/effects.h"
#include "level/goals/axe_pelk.h"
#include "mounts/ridden/seat.h"
#include "mounts/ridden/tobbel_ossel.h"
#include "tests/whole/encounters.h"

namespace {

constexpr double kX = 300, kOnFloor = Stage::kFloor - 16;

// The final boss of each style, on a stage of that style.
struct Fight {
  Style style;
  KindId boss;
};
const Fight kFights[] = {{ORVO, kind<ORVO_vorgo>},
                         {TESK, kind<TESK_vorgo>},
                         {PELK, kind<PELK_vorgo>},
                         {KAVRA, kind<KAVRA_vorgo>}};

Final_boss& face(const Fight& fight, double x = kX, double y = kOnFloor) {
  return static_cast<Final_boss&>(*world.make(fight.boss, x, y));
}

bool cries() {
  return std::ranges::any_of(
      heard_now(), [](const Heard& one) { return word_of(one.sound.name()) == "vorgo_dead"; });
}

bool breathes_within(Stage& stage, int frames) {
  for (int i = 0; i < frames && !exists<Vorgo_fire>(); ++i) {
    stage.hero().invincible = 100;
    stage.run(1);
  }
  return exists<Vorgo_fire>();
}

// Shots wear him down, and the last one flings him off the stage; his key stays.
TEST(Final_bosses, BearTwentyShots) {
  for (const Fight& fight : kFights) {
    Stage stage(fight.style);
    stage.play();
    Final_boss& boss = face(fight);
    boss.key = true;
    for (int left = 19; left >= 0; --left) {
      stage.place<Fireball>(boss.x, boss.y);
      stage.run(1);
      if (left > 0) {
        ASSERT_EQ(boss.firehitpoints, left) << fight.style;
      }
    }
    EXPECT_EQ(world.first(fight.boss), nullptr);
    EXPECT_TRUE(exists<Key_appear>());
    ASSERT_TRUE(exists<Vorgo_dead>());
    EXPECT_LT(first<Vorgo_dead>()->hspeed * first<Vorgo_dead>()->direct, 0) << "backwards";
    for (int i = 0; i < 300 && exists<Vorgo_dead>(); ++i) stage.run(1);
    EXPECT_FALSE(exists<Vorgo_dead>());
    EXPECT_TRUE(level()->dead_vorgo);
  }
}

// Only who rides can tread on him.
TEST(Final_bosses, HurtWhoLandsOnThemOnFoot) {
  for (const Fight& fight : kFights)
    for (bool rides : {false, true}) {
      Stage stage(fight.style);
      Hero& hero = stage.play();
      global.powerup = BIG;
      Final_boss& boss = face(fight);
      global.drovi = rides ? SHOE : NO_RIDE;
      hero.x = boss.x;
      hero.y = boss.top() - Hero::kHeight + 2;
      hero.vspeed = 2;
      hero.stompstyle = true;
      stage.run(1);
      EXPECT_EQ(boss.firehitpoints, rides ? 19 : 20) << fight.style;
      EXPECT_EQ(boss.cooldown > 0, rides) << fight.style << ": he flashes";
      EXPECT_EQ(exists<Pelto_transform2>(), !rides) << fight.style;
    }
}

// Twenty times, or once with a sauce boat that pounds; its rider bounces off and rides on.
TEST(Final_bosses, AreBeatenByWhoTreadsOnThem) {
  for (const Fight& fight : kFights)
    for (bool pounds : {false, true}) {
      Stage stage(fight.style);
      Hero& hero = stage.play(kX);
      Final_boss& boss = face(fight);
      if (!pounds) boss.firehitpoints = 1;
      hero.y = boss.top() - Hero::kHeight - 80;
      take_seat(hero, kind<Tobbel_ossel>);
      stage.run(8);
      if (pounds) stage.tap(global.abajo);
      for (int i = 0; i < 60 && !exists<Vorgo_dead>(); ++i) stage.run(1);
      ASSERT_TRUE(exists<Vorgo_dead>()) << fight.style << pounds;
      EXPECT_LT(hero.vspeed, 0) << fight.style << pounds;
      stage.run(100);
      EXPECT_NE(global.drovi, NO_RIDE) << fight.style << pounds;
      EXPECT_FALSE(first<Tobbel_ossel>()->invincible) << fight.style << ": it has not crumbled";
    }
}

struct Pit {
  Theme theme;
  bool night;
  enum { sinks, falls } then;
};
TEST(Final_bosses, EndInLavaOrBelowTheRoom) {
  for (const Fight& fight : kFights)
    for (const Pit& pit : {Pit{"castle", false, Pit::sinks},
                           {"forest", true, Pit::sinks},
                           {"ground", false, Pit::falls},
                           {"beach", false, Pit::falls}}) {
      Stage stage(fight.style, pit.theme, pit.night);
      stage.play();
      const double surface = Stage::kFloor - 100;
      if (pit.then == Pit::sinks) make_kind<Lava_water>(0, surface);
      Final_boss& boss = face(fight, kX, pit.then == Pit::sinks ? surface : world.room_height + 40);
      boss.key = true;
      stage.run(1);
      EXPECT_EQ(world.first(fight.boss), nullptr) << fight.style << pit.then;
      EXPECT_TRUE(exists<Key_appear>()) << fight.style << pit.then;
      EXPECT_EQ(exists<Vorgo_dead>(), pit.then == Pit::sinks) << fight.style << pit.then;
      EXPECT_EQ(level()->dead_vorgo, pit.then == Pit::falls) << fight.style << pit.then;
      EXPECT_TRUE(cries()) << fight.style << pit.then;
    }
}

// A corridor exactly as high as he is keeps him on the floor, but not from attacking.
TEST(Final_bosses, AttackUnderALowCeiling) {
  for (const Fight& fight : kFights) {
    Stage stage(fight.style);
    Hero& hero = stage.play();
    Final_boss& boss = face(fight, hero.x + 100);
    stage.wall(0, boss.top() - 16, 60, 1);
    for (int i = 0; i < 3600; ++i) {
      hero.invincible = 100;
      stage.run(1);
    }
    for (Instance* flame : world.all(kind<Vorgo_fire>)) remove(*flame);
    EXPECT_TRUE(breathes_within(stage, 1200)) << fight.style;
    EXPECT_NEAR(boss.y, kOnFloor, 1.01) << fight.style;
  }
}

// Neither do a pit as narrow as he is, nor a wall between him and where he began.
TEST(Final_bosses, AttackWhereTheyCanNotWalk) {
  for (const Fight& fight : kFights)
    for (bool pit : {true, false}) {
      Stage stage(fight.style);
      Hero& hero = stage.play(pit ? 400 : 100);
      stage.wall(kX + 16, Stage::kFloor - 64, 1, 4);
      if (pit) stage.wall(kX - 32, Stage::kFloor - 64, 1, 4);
      Final_boss& boss = face(fight);
      boss.xstart = pit ? kX : kX + 100;
      int rests = 0, longest = 0;  // frames
      double furthest = kX;
      for (int i = 0; i < 2400; ++i) {
        furthest = std::min<double>(furthest, boss.x);
        const auto flames = world.all(kind<Vorgo_fire>).size();
        hero.invincible = 100;
        stage.run(1);
        rests = world.all(kind<Vorgo_fire>).size() > flames ? 0 : rests + 1;
        longest = std::max(longest, rests);
      }
      EXPECT_LT(longest, 1200) << fight.style << pit;
      EXPECT_EQ(less(furthest, kX - 40), !pit) << fight.style << furthest;
    }
}

// With him behind a wall, or on a board right over them.
TEST(Final_bosses, DoNotTrembleWhereTheyCanNotGetNearer) {
  constexpr double kFar = kX + 100.5, kBoard = Stage::kFloor - 112;
  for (const Fight& fight : kFights)
    for (bool wall : {true, false}) {
      Stage stage(fight.style);
      Hero& hero = stage.play(kFar);
      if (wall) stage.wall(kX + 24, Stage::kFloor - 64, 1, 4);
      Final_boss& boss = face(fight);
      int trembles = 0, turns = 0;
      double went = 0;
      for (int i = 0; i < 600; ++i) {
        hero.invincible = 100;
        hero.x = kFar;
        if (!wall) hero.y = kBoard - Hero::kHeight;
        const int faced = boss.direct;
        stage.run(1);
        const double goes = nearest(boss.x) - nearest(boss.xprevious);
        trembles += goes * went < 0;
        turns += boss.direct != faced;
        if (goes != 0) went = goes;
      }
      EXPECT_LT(trembles, 10) << fight.style << wall;
      EXPECT_LT(turns, 10) << fight.style << wall;
    }
}

// Whatever they were at, they stand still while he dies.
TEST(Final_bosses, LetTheHeroDieInPeace) {
  std::vector<Fight> fights(std::begin(kFights), std::end(kFights));
  fights.insert(fights.end(), {{PELK, kind<Vorgojr>}, {KAVRA, kind<KAVRA_vorgojr>}});
  for (const Fight& fight : fights) {
    Stage stage(fight.style);
    Hero& hero = stage.play();
    const Instance& boss = *world.make(fight.boss, hero.x + 120, kOnFloor);
    breathes_within(stage, 600);
    stage.place<Deadpelto>(hero.x, hero.y);
    remove(hero);
    stage.run(3);
    const double frame = boss.frame, x = boss.x;
    const auto flames = world.all(kind<Vorgo_fire>).size();
    stage.run(60);
    EXPECT_EQ(boss.frame, frame) << boss.kind_name();
    EXPECT_EQ(boss.x, x);
    EXPECT_LE(world.all(kind<Vorgo_fire>).size(), flames);
  }
}

TEST(Final_bosses, WakeOnTheFallingBridge) {
  for (const Fight& fight : kFights) {
    Stage stage(fight.style, "castle");
    stage.play();
    auto& axe = stage.place<Axe_pelk>(600, Stage::kFloor - 32);
    Final_boss& boss = face(fight, 400);
    boss.direct = 1;
    const Sprite pose = boss.sprite;
    axe.collapse_enemies();
    ASSERT_TRUE(exists<Vorgo_dead_castle>()) << fight.style;
    auto& body = *first<Vorgo_dead_castle>();
    EXPECT_EQ(body.direct, 1);
    EXPECT_EQ(body.sprite, pose);
    EXPECT_EQ(body.frame_speed, 0);
    body.alarm[0] = 10;
    body.alarm[1] = 20;
    stage.run(15);
    EXPECT_GT(body.frame_speed, 0) << fight.style;
    EXPECT_EQ(body.vspeed, 0);
    for (int i = 0; i < 500 && exists<Vorgo_dead_castle>(); ++i) stage.run(1);
    EXPECT_FALSE(exists<Vorgo_dead_castle>());
  }
}

TEST(Final_bosses, OfOrvoPatrolAndFollow) {
  Stage stage(ORVO);
  Hero& hero = stage.play();
  auto& boss = stage.place<ORVO_vorgo>(kX, kOnFloor);
  double left = kX, right = kX;
  for (int i = 0; i < 1500; ++i) {
    hero.invincible = 100;
    stage.run(1);
    left = std::min<double>(left, boss.x);
    right = std::max<double>(right, boss.x);
  }
  EXPECT_NEAR(left, kX - 64, 1);
  EXPECT_NEAR(right, kX + 64, 1);
  hero.x = boss.x + 150;
  stage.run(2);
  EXPECT_EQ(boss.direct, 1);
  EXPECT_TRUE(boss.hspeed == 0.6 || boss.hspeed == 0);
}

// --- What each of them does alone ------------------------------------------------------------

// Runs until something holds; how many frames it took, or -1.
template <class Done>
int frames_until(Stage& stage, Done done, int most = 600) {
  for (int i = 1; i <= most; ++i) {
    stage.hero().invincible = 100;
    stage.run(1);
    if (done()) return i;
  }
  return -1;
}

// Only what he stands on, or flies in, spares the hero from the shock.
TEST(Final_bosses, OfTeskComeDownOnTheHero) {
  for (bool jumps : {false, true}) {
    Stage stage(TESK);
    Hero& hero = stage.play(100);
    auto& boss = stage.place<TESK_vorgo>(250, kOnFloor);
    stage.run(40);
    boss.alarm[TESK_vorgo::CROUCH] = 1;
    ASSERT_GT(frames_until(stage, [&] { return boss.groundpount == TESK_vorgo::LEAPS; }), 20);
    ASSERT_GT(frames_until(stage, [&] { return boss.groundpount == TESK_vorgo::DROPS; }), 0);
    EXPECT_LT(std::abs(boss.x - hero.x), 21);
    stage.run_until([&] { return at_least(boss.y, kOnFloor - 10); });
    if (jumps) stage.hold(global.saltar);
    ASSERT_GT(frames_until(stage, [&] { return boss.groundpount == TESK_vorgo::LANDED; }), 0);
    EXPECT_EQ(hero.stuntime > 0, !jumps);
    stage.release(global.saltar);
    EXPECT_NEAR(frames_until(stage, [&] { return boss.groundpount == TESK_vorgo::NONE; }), 90, 2);
  }
}

TEST(Final_bosses, OfTeskBreakTheBlocksTheyPound) {
  Stage stage(TESK);
  stage.play(100);
  stage.place<Flipblock>(208, 300);
  auto& boss = stage.place<TESK_vorgo>(208, 240);
  boss.groundpount = TESK_vorgo::DROPS;
  boss.vspeed = 2;
  frames_until(stage, [&] { return boss.groundpount == TESK_vorgo::LANDED; });
  stage.run(3);
  EXPECT_FALSE(exists<Flipblock>());
}

TEST(Final_bosses, OfPelkLetFireRain) {
  Stage stage(PELK);
  stage.play(100);
  auto& boss = stage.place<PELK_vorgo>(300, kOnFloor);
  stage.run(10);
  boss.alarm[PELK_vorgo::INHALE] = 1;
  frames_until(stage, [&] { return boss.state == PELK_vorgo::INHALES; });
  for (int flame : {1, 2, 3, 4, 0})
    EXPECT_EQ(frames_until(stage, [&] { return boss.disup_cont == flame; }), 25);
  EXPECT_EQ(boss.state, PELK_vorgo::WALKS);
  frames_until(stage, [] { return exists<Vorgo_fire_down>(); });
  EXPECT_EQ(world.all(kind<Vorgo_fire_down>).size(), 5);
  auto& first_drop = *first<Vorgo_fire_down>();
  EXPECT_NEAR(first_drop.x, 300 - 224, 10);
  stage.wall(first_drop.x - 32, world.view().top - 16, 4, 1);  // out of view it falls through rock
  frames_until(stage, [&] { return first_drop.destruir; });
  EXPECT_NEAR(first_drop.bottom(), Stage::kFloor, 1);
  EXPECT_EQ(frames_until(stage, [&] { return first_drop.gone(); }), 180);
}

// However fast he comes.
TEST(Final_bosses, OfPelkLeapIntoNoWall) {
  Stage stage(PELK);
  Hero& hero = stage.play(100);
  auto& boss = stage.place<PELK_vorgo>(kX, kOnFloor);
  const Instance& wall = stage.wall(kX - 60, 0, 1, 24);
  stage.run(5);
  hero.x = 0;
  boss.alarm5();
  stage.run(10);
  EXPECT_GE(boss.left(), wall.right());
}

// So nobody lures him into a pit. On a pillar narrower than he is, he stands.
TEST(Final_bosses, OfPelkTurnAtALedge) {
  constexpr double kLeft = 260, kTop = 300;
  for (int cells : {12, 1}) {
    Stage stage(PELK);
    Hero& hero = stage.play(100);
    stage.wall(kLeft, kTop, cells, 1);
    auto& boss = stage.place<PELK_vorgo>(kLeft + (cells > 1 ? 40 : 8), kTop - 16);
    int steps = 0;
    for (int i = 0; i < 300; ++i) {
      hero.invincible = 100;
      boss.alarm[PELK_vorgo::JUMP] = boss.alarm[PELK_vorgo::CROUCH] = 0;
      stage.run(1);
      steps += boss.x != boss.xprevious;
      ASSERT_LT(boss.y, kTop) << i;
    }
    EXPECT_EQ(steps > 5, cells > 1) << steps;
  }
}

struct Leap {
  double boss, hero, speed;
};
TEST(Final_bosses, OfPelkLeapByWhereTheyStand) {
  for (const Leap& leap : {Leap{300, 100, 3.8}, {1200, 1000, 2.0}, {300, 0, 16}}) {
    Stage stage(PELK);
    Hero& hero = stage.play(100);
    auto& boss = stage.place<PELK_vorgo>(leap.boss, kOnFloor);
    hero.x = leap.hero;
    boss.alarm5();
    EXPECT_NEAR(boss.hspeed, -leap.speed, 0.01);
  }
}

// Kavra's pictures are his clock: each advances half a frame at a time.
TEST(Final_bosses, OfKavraActWhereTheirPicturesDo) {
  Stage stage(KAVRA);
  stage.play(100);
  auto& boss = stage.place<KAVRA_vorgo>(300, kOnFloor);
  auto flames = [] { return static_cast<int>(world.all(kind<Vorgo_fire>).size()); };
  auto plan_nothing = [&] {
    for (int timer = 0; timer < Alarms::kCount; ++timer) boss.alarm[timer] = 0;
  };
  stage.run(5);
  plan_nothing();
  boss.fire_anim = true;
  EXPECT_EQ(frames_until(stage, [&] { return flames() == 1; }), 52);
  EXPECT_EQ(frames_until(stage, [&] { return !boss.fire_anim; }), 21);

  plan_nothing();
  boss.multi_fire = true;
  int shot = 1;
  for (int frames : {54, 14, 16, 14, 8}) {
    ++shot;
    EXPECT_EQ(frames_until(stage, [&] { return flames() == shot; }), frames) << shot;
  }
  EXPECT_NEAR(world.all(kind<KAVRA_vorgo_fire_up>).back()->direction(), 128, 0.1);
  frames_until(stage, [&] { return !boss.multi_fire; });

  plan_nothing();
  boss.jump_phase = KAVRA_vorgo::CROUCHES;
  EXPECT_EQ(frames_until(stage, [&] { return boss.vspeed < 0; }), 42);
  frames_until(stage, [&] { return boss.jump_phase == KAVRA_vorgo::NONE; });
  EXPECT_EQ(boss.vspeed, 0);

  boss.turning = true;
  EXPECT_EQ(frames_until(stage, [&] { return boss.direct == 1; }), 45);
}

// A bump cuts his turn short; he goes on attacking.
TEST(Final_bosses, OfKavraForgetNoPlanInABump) {
  Stage stage(KAVRA);
  stage.play(250);
  auto& boss = stage.place<KAVRA_vorgo>(180, kOnFloor);
  ASSERT_GT(frames_until(stage, [&] { return boss.turning; }), 0);
  boss.vspeed = -1;
  stage.run(3);
  EXPECT_FALSE(boss.turning);
  EXPECT_GT(frames_until(stage, [] { return exists<Vorgo_fire>(); }), 0);
}

// --- His flames ------------------------------------------------------------------------------

TEST(Final_boss_flames, SwerveThenFlyLevelThroughWalls) {
  for (auto [style, height] : {std::pair{ORVO, 10.0}, {TESK, 16.0}})
    for (auto [course, way] :
         {std::pair{Vorgo_fire::LEVEL, 0}, {Vorgo_fire::DIPS, 1}, {Vorgo_fire::RISES, -1}}) {
      Stage stage(style);
      stage.play();
      stage.wall(200, 200, 2, 10);
      auto& flame = stage.place<Vorgo_fire>(300, 300);
      flame.hspeed = -1.5;
      flame.decender = course;
      stage.run(60);
      EXPECT_NEAR(flame.y, 300 + way * height, 1.1) << style << course;
      EXPECT_EQ(flame.vspeed, 0);
      EXPECT_EQ(flame.x, 210);
    }
}

// It burns whoever comes near; a star or a block that is bumped under it puts it out.
TEST(Final_boss_flames, OfTheRainHurtUntilPutOut) {
  enum { BURNS, STAR, BLOCK };
  for (int then : {BURNS, STAR, BLOCK}) {
    Stage stage(PELK);
    global.powerup = BIG;
    Hero& hero = stage.play();
    auto& block = stage.place<Flipblock>(hero.x + 80, Stage::kFloor - 80);
    const Ref<> flame = stage.place<Vorgo_fire_down>(block.x + 8, block.y - 8);
    stage.run(20);
    ASSERT_TRUE(flame);
    if (then == STAR) gain_star_power(hero.x, hero.y);
    if (then == BLOCK) block.bump_by_head();
    if (then != BLOCK) flame->x = hero.x, flame->y = hero.y + 20;
    stage.run(4);
    EXPECT_EQ(flame.even_asleep() == nullptr, then != BURNS) << then;
    EXPECT_EQ(exists<Smoke>(), then != BURNS) << then;
    EXPECT_EQ(exists<Pelto_transform2>(), then == BURNS) << then;
  }
}

TEST(Final_boss_flames, HurtAndFlyOnUnlessAShieldStopsThem) {
  for (bool shielded : {false, true}) {
    Stage stage(ORVO);
    global.powerup = shielded ? COSTUME : BIG;
    Hero& hero = stage.play();
    if (shielded) stage.hold(global.abajo);
    stage.run(10);
    auto& flame = stage.place<Vorgo_fire>(hero.x + 50, hero.y + 24);
    flame.hspeed = -1.5;
    for (int i = 0; i < 40 && !flame.gone() && !exists<Pelto_transform2>(); ++i) stage.run(1);
    EXPECT_EQ(flame.gone(), shielded);
    EXPECT_EQ(exists<Pelto_transform2>(), !shielded);
  }
}

}  // namespace
