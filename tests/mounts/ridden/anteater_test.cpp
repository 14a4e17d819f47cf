#include "core/remains/enemy_dead.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/quelo_red.h"
#include "enemies/walkers/shell_held.h"
#include "enemies/walkers/snow_ball_held.h"
#include "enemies/walkers/spike_ball.h"
#include "hero/shots/drovifire.h"
#include "hero/transform.h"
#include "items/blocks/block.h"
#include "items/pickups/coin.h"
#include "items/pickups/mushroom.h"
#include "level/gadgets/plataforma.h"
#include "mounts/carried/block_pow_hold.h"
#include "mounts/carried/pibbet_hold.h"
#include "mounts/carried/shell_empty.h"
#include "mounts/ridden/bones_drovi.h"
#include "mounts/ridden/drovi2.h"
#include "mounts/ridden/drovi_abandon.h"
#include "mounts/ridden/egg.h"
#include "mounts/ridden/tongue.h"
#include "tests/hero/field.h"

namespace {

class Anteaters : public Field {
 protected:
  static constexpr double kSpot = 500, kRow = kFloor - 16;
  static constexpr int kLick = 45;  // frames, with nothing caught

  Drovi2& mount(int color = Anteater::GREEN) {
    make<Drovi_abandon>(kSpot, kRow).color = color;
    return hop_on();
  }
  Drovi2& hop_on() {
    hero().x = kSpot;
    hero().y = kFloor - 90;
    run(40);
    EXPECT_TRUE(exists<Drovi2>());
    return *first<Drovi2>();
  }
  template <class T>
  T& serve(double distance = 40) {
    return make<T>(hero().x + distance, kRow);
  }
  void use() { tap(global.lanzar_agarrar); }
};

TEST_F(Anteaters, GoWhereTheHeroGoesAndStayWhereHeGetsOff) {
  Drovi2& anteater = mount(Anteater::RED);
  EXPECT_EQ(global.drovi, ANTEATER);
  EXPECT_FALSE(hero().visible);
  hold(global.derecha);
  run(30);
  release(global.derecha);
  EXPECT_GT(hero().x, kSpot + 10);
  EXPECT_EQ(anteater.x, hero().x);
  tap(global.saltar_spin);
  EXPECT_EQ(global.drovi, NO_RIDE);
  EXPECT_TRUE(hero().visible);
  ASSERT_EQ(count<Drovi_abandon>(), 1);
  EXPECT_EQ(first<Drovi_abandon>()->color, Anteater::RED);
}

TEST_F(Anteaters, RunAwayFromAHitWithAFullMouthAndCalmDown) {
  start(PELK, FIRE);
  mount().mouthholder = kind<Shell>;
  hero().take_hit();
  auto& anteater = *first<Drovi_runaway>();
  EXPECT_EQ(global.powerup, FIRE);
  EXPECT_EQ(hero().invincible, Hero::FLICKERING);
  EXPECT_EQ(hero().vspeed, -3.5);
  EXPECT_EQ(anteater.mouthholder, kind<Shell>);

  put<Solid>(kSpot + 100, kRow);
  put<Solid>(kSpot - 100, kRow);
  auto land = [&] {
    hero().x = anteater.x;
    hero().y = anteater.y - 50;
    hero().hspeed = 0;
    hero().vspeed = 2;
    hero().state = Hero::AIRBORNE;
    run(12);
  };
  run(30);
  EXPECT_EQ(std::abs(anteater.hspeed), 2);
  land();
  EXPECT_EQ(global.drovi, NO_RIDE) << "still in panic";
  run(40);
  land();
  ASSERT_EQ(global.drovi, ANTEATER);
  EXPECT_EQ(first<Drovi2>()->mouthholder, kind<Shell>);
}

TEST_F(Anteaters, SnapSwallowAndKeepWhatTheyCanSpit) {
  struct {
    KindId eaten;
    KindId mouth;
    int coins;
    bool gone;
  } cases[] = {
      {kind<Pibbet>, kNoKind, 1, true},          {kind<Quelo_red>, kind<Shell>, 0, true},
      {kind<Mushroom>, kind<Mushroom>, 0, true}, {kind<Shell_empty>, kind<Shell_empty>, 0, true},
      {kind<Coin10>, kNoKind, 11, true},         {kind<Egg>, kNoKind, 0, false},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(kind_name(c.eaten));
    start(PELK);
    Drovi2& anteater = mount();
    Instance& thing = *world.make(c.eaten, hero().x + 40, kRow);
    for (int i = 0; i < Alarms::kCount; ++i) thing.alarm[i] = 0;
    const Ref<Instance> eaten(thing);
    use();
    run(kLick);
    EXPECT_EQ(eaten.get() == nullptr, c.gone);
    EXPECT_EQ(anteater.mouthholder, c.mouth);
    EXPECT_EQ(global.coins, c.coins);
    EXPECT_EQ(snd<"snd_drovi_eat">.playing(), c.gone && c.mouth == kNoKind);
    run(10);
    EXPECT_FALSE(anteater.licking);
    EXPECT_FALSE(exists<Tongue>());
  }
}

TEST_F(Anteaters, SnapAsFarToBothSides) {
  std::vector<double> reaches;
  for (int way : {1, -1}) {
    double reach = 40;
    for (bool caught = true; caught; reach += 2) {
      start(PELK);
      mount();
      hero().direct = way;
      run(1);
      serve<Pibbet_hold>(way * reach);
      use();
      run(kLick);
      caught = !exists<Pibbet_hold>();
    }
    reaches.push_back(reach);
  }
  EXPECT_NEAR(reaches[0], reaches[1], 2);
}

// His mouth opens with the tongue and shuts after it.
TEST_F(Anteaters, MoveTheirMouths) {
  struct {
    const char* name;
    KindId served, mouth;
    const char* frames;
  } cases[] = {{"catches nothing", kNoKind, kNoKind, "010"},
               {"swallows", kind<Pibbet>, kNoKind, "012"},
               {"keeps a shell", kind<Quelo_red>, kNoKind, "010"},
               {"spits", kNoKind, kind<Mushroom>, "1"}};
  for (const auto& c : cases) {
    start(PELK);
    Drovi2& anteater = mount();
    anteater.mouthholder = c.mouth;
    if (c.served != kNoKind) world.make(c.served, hero().x + 40, kRow);
    use();
    std::string frames;
    for (int i = 0; i < 60 && anteater.licking; ++i) {
      const char now = static_cast<char>('0' + int(anteater.frame));
      if (!frames.ends_with(now)) frames += now;
      run();
    }
    EXPECT_EQ(frames, c.frames) << c.name;
  }
}

TEST_F(Anteaters, LookAroundWhileTheyWait) {
  const auto& waiting = make<Drovi_abandon>(kSpot, kRow);
  std::string frames;
  for (int i = 0; i < 200; ++i) {
    run();
    const char now = static_cast<char>('0' + int(waiting.frame));
    if (!frames.ends_with(now)) frames += now;
  }
  EXPECT_EQ(frames, "01010");
}

// Spat into a wall, things are not lost in it.
TEST_F(Anteaters, SpitNothingIntoWalls) {
  for (KindId thing : kinds<Shell, Mushroom, Shell_empty>) {
    start(PELK);
    mount().mouthholder = thing;
    for (int row = 1; row < 6; ++row)
      for (int column = 0; column < 3; ++column)
        put<Solid>(kSpot + 16 + column * kCell, kFloor - row * kCell);
    use();
    run(10);
    for (KindId left : {thing, kind<Shell_held>})
      for (const Instance* spat : world.all(left))
        EXPECT_FALSE(spat->touching<Solid>(spat->box().grown(-4))) << kind_name(thing);
  }
}

TEST_F(Anteaters, SpitFarOrGentlyInTheFormThatFlies) {
  for (bool crouches : {false, true}) {
    start(PELK);
    Drovi2& anteater = mount();
    anteater.mouthholder = kind<Shell>;
    anteater.mouthsprite = spr<"spr_shell_red">;
    if (crouches) hold(global.abajo);
    run(2);
    use();
    EXPECT_FALSE(anteater.full());
    EXPECT_TRUE(snd<"snd_drovi_spit">.playing());
    ASSERT_EQ(exists<Shell_held>(), !crouches);
    ASSERT_EQ(exists<Shell>(), crouches);
    const Instance& shell = crouches ? static_cast<Instance&>(*first<Shell>())
                                     : static_cast<Instance&>(*first<Shell_held>());
    EXPECT_EQ(shell.sprite, spr<"spr_shell_red">);
    EXPECT_NEAR(shell.hspeed, crouches ? 1 : 2, 0.1);
    release(global.abajo);
  }

  struct Case {
    KindId item;
    double speed;
  };
  for (const Case& one : {Case{kind<Mushroom>, 1}, Case{kind<Oneup>, 1}, Case{kind<Star>, 1},
                          Case{kind<Pswitch>, 3.5}, Case{kind<Spring>, 3.5}}) {
    start(PELK);
    mount().mouthholder = one.item;
    use();
    const Instance* spat = world.first(one.item);
    ASSERT_NE(spat, nullptr);
    EXPECT_NEAR(spat->hspeed, one.speed, 0.1) << kind_name(one.item);
  }

  for (KindId ball : {kind<Snow_ball>, kind<Spike_ball>}) {
    start(PELK);
    mount().mouthholder = ball;
    use();
    const Instance* rolls = world.first(ball == kind<Snow_ball> ? kind<Snow_ball_held> : ball);
    ASSERT_NE(rolls, nullptr);
    const double from = rolls->x;
    run(10);
    EXPECT_GT(rolls->x, from + 20);
  }

  start(PELK);
  mount().mouthholder = kind<Block_pow_hold>;
  hero().direct = -1;
  put<Solid>(kSpot - 30, kRow);
  put<Solid>(kSpot - 30, kRow - 16);
  use();
  run(60);
  EXPECT_FALSE(exists<Block_pow_hold>()) << "it has burst";
}

TEST_F(Anteaters, SpitItemsThatGoOnThatWay) {
  for (KindId item : kinds<Mushroom, Oneup, Star>)
    for (int way : {1, -1})
      for (bool gently : {false, true}) {
        SCOPED_TRACE(kind_name(item));
        start(PELK);
        mount().mouthholder = item;
        hero().direct = way;
        if (gently) hold(global.abajo);
        run(2);
        use();
        run(60);
        ASSERT_TRUE(world.first(item)) << "it came back to him";
        EXPECT_GT((world.first(item)->x - hero().x) * way, 40);
      }
}

TEST_F(Anteaters, SpitSaucersThatBreakOnTheFirstTheyHit) {
  mount().mouthholder = kind<Bones_drovi>;
  auto& walker = serve<Pibbet>(90);
  const Ref<Pibbet> hit(walker);
  use();
  ASSERT_EQ(count<Bones_drovi>(), 3);
  run(5);
  std::vector<double> ways;
  each<Bones_drovi>([&](Bones_drovi& bone) { ways.push_back(bone.vspeed); });
  EXPECT_THAT(ways, testing::UnorderedElementsAre(-0.3, 0, 0.3));
  run(60);
  EXPECT_FALSE(hit);
  EXPECT_LT(count<Bones_drovi>(), 3);
  EXPECT_GE(count<Bones_drovi>(), 1) << "the others fly on";
}

TEST_F(Anteaters, StrikeWhoWalksOnTheGround) {
  for (KindId shot : kinds<Bones_drovi_one, Drovifire_one>) {
    start(PELK);
    mount().mouthholder = shot;
    const Ref<Pibbet> walker(serve<Pibbet>(80));
    use();
    run(60);
    EXPECT_FALSE(walker) << kind_name(shot);
  }
}

TEST_F(Anteaters, BreatheOneFlameAtATimeOrThreeInTheFireForm) {
  for (int form : {SMALL, FIRE}) {
    start(PELK, form);
    mount(Anteater::RED);
    auto flames = [] { return count<Drovifire>() + count<Drovifire_one>(); };
    use();
    EXPECT_EQ(flames(), form == FIRE ? 3 : 1);
    run(10);
    use();
    EXPECT_EQ(flames(), form == FIRE ? 3 : 1);
    EXPECT_FALSE(exists<Tongue>());
  }
}

TEST_F(Anteaters, AreLeftInIceAndInTheBalloonAndOnlyLiveInPelk) {
  mount();
  make_kind<Frozenpelto>(hero().x, hero().y);
  remove(hero());
  run(1);
  EXPECT_TRUE(exists<Drovi_abandon>());
  EXPECT_EQ(global.drovi, NO_RIDE);

  start(PELK);
  mount();
  global.powerup = BALLOON;
  run(1);
  EXPECT_TRUE(exists<Drovi_abandon>());

  start(KAVRA);
  make<Drovi_abandon>(kSpot, kRow);
  EXPECT_FALSE(exists<Drovi_abandon>());
}

// --- Eggs ------------------------------------------------------------------------------------

TEST_F(Anteaters, HatchFromEggsThatLieStill) {
  make<Egg>(kSpot, kRow);
  make<Egg_red>(kSpot + 100, kRow);
  run(50);
  EXPECT_EQ(count<Egg_hatch>(), 2);
  run(60);
  ASSERT_EQ(count<Drovi_abandon>(), 2);
  make<Egg>(kSpot + 200, kRow);
  run(60);
  EXPECT_FALSE(exists<Egg>());
  EXPECT_FALSE(exists<Egg_hatch>()) << "two are enough";

  start(PELK);
  auto& flying = make<Egg>(kSpot, kRow - 60);
  flying.wings = true;
  run(120);
  EXPECT_TRUE(flying.wings);
  hero().x = flying.x + 8;
  hero().y = flying.y - 4;
  hero().vspeed = -2;
  run(1);
  EXPECT_FALSE(flying.wings);
  run(120);
  EXPECT_TRUE(exists<Egg_hatch>() || exists<Drovi_abandon>());
}

TEST_F(Anteaters, WaitOnLifts) {
  constexpr double kHigh = 260;
  for (auto way : {Plataforma::LEFT, Plataforma::UP, Plataforma::DOWN}) {
    start(PELK);
    auto& lift = make<Plataforma>(700, kHigh);
    lift.direct_t = way;
    const auto& waiting = make<Drovi_abandon>(700 + 24, kHigh - 17);
    run(600);
    EXPECT_NEAR(waiting.bottom(), lift.top(), 2) << way;
    EXPECT_NEAR(waiting.box().xcentre(), lift.box().xcentre(), 30) << way;
  }
}

TEST_F(Anteaters, WaitInPitsNarrowerThanThemselves) {
  for (double side : {-kCell, kCell}) put<Solid>(kSpot + side, kRow);
  const auto& waiting = make<Drovi_abandon>(kSpot + 8, kRow);
  run(60);
  EXPECT_NEAR(waiting.y, kRow, 1);
}

TEST_F(Anteaters, PayNothingInTheEgg) {
  make<Egg>(kSpot, kRow);
  auto& block = make<Block>(kSpot, kFloor);
  run(5);
  block.bump_up();
  const int points = global.score;
  run(8);
  EXPECT_EQ(global.score, points);
}

TEST_F(Anteaters, CarryTheHeroRightOutOfTheEgg) {
  make<Egg_red>(kSpot, kRow);
  run(52);
  ASSERT_TRUE(exists<Egg_hatch>());
  hero().x = kSpot;
  hero().y = kFloor - 80;
  hero().vspeed = 3;
  run(16);
  EXPECT_TRUE(exists<Drovi_red>());
  EXPECT_EQ(global.drovi, ANTEATER);
}

}  // namespace
