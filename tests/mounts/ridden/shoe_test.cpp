#include "core/remains/enemy_dead.h"
#include "core/remains/enemyparent_lava.h"
#include "enemies/walkers/pibbet.h"
#include "hero/transform.h"
#include "items/blocks/block.h"
#include "items/pickups/mushroom.h"
#include "level/land/lava_water.h"
#include "mounts/carried/enemyfrozen.h"
#include "mounts/ridden/drovi2.h"
#include "mounts/ridden/dulm_shoe.h"
#include "mounts/ridden/getshoe.h"
#include "mounts/ridden/shell_ossel.h"
#include "mounts/ridden/tobbel_ossel.h"
#include "tests/hero/field.h"

namespace {

class Shoes : public Field {
 protected:
  static constexpr double kSpot = 500, kRow = kFloor - 16;

  template <class T>
  T& wear() {
    take_seat(hero(), kind<T>);
    run(1);
    return *first<T>();
  }
  void fall_from(double height) {
    hero().y -= height;
    run(4);
  }
};

TEST_F(Shoes, AreWonFromWhoHopsAboutInThem) {
  struct {
    Style style;
    KindId enemy;
    int bota;
  } cases[] = {{ORVO, kind<Dulm_shoe>, PLAIN_SHOE}, {TESK, kind<Dulm_shoe_red>, SPIKED_SHOE}};
  for (const auto& c : cases) {
    start(c.style);
    auto& enemy = static_cast<Dulm_shoe&>(*world.make(c.enemy, hero().x + 120, kRow));
    const double from = enemy.x;
    run(90);
    EXPECT_LT(enemy.x, from) << "after the hero";
    enemy.stomped(hero());
    EXPECT_EQ(count<Enemy_dead>(), 1);
    ASSERT_EQ(count<Getshoe>(), 1);
    EXPECT_EQ(first<Getshoe>()->bota, c.bota);
    run(60);
    hero().x = first<Getshoe>()->x;
    hero().y = kFloor - 90;
    run(40);
    EXPECT_EQ(global.drovi, SHOE);
    EXPECT_EQ(exists<Tobbelshoe2>(), c.bota == SPIKED_SHOE);
    EXPECT_FALSE(exists<Getshoe>());
  }
}

// Walking into one costs a form, hopping into the other wins it.
TEST_F(Shoes, ShowAtAnyTimeWhetherSomebodyIsInThem) {
  const auto shows_both = [](Instance& thing) {
    bool foe = false, shoe = false;
    Canvas canvas(1, 1);
    canvas.witness = [&](Sprite sprite, double, double, double, const Look&) {
      foe |= std::string_view(sprite.name()).find("dulm") != std::string_view::npos;
      shoe |= sprite == shoe_look(PLAIN_SHOE).worn;
    };
    thing.draw(canvas);
    return foe && shoe;
  };
  for (Style style : {ORVO, TESK}) {
    start(style);
    auto& taken = make<Dulm_shoe>(hero().x + 200, kRow);
    for (int frame = 0; frame < 200; ++frame) {
      run(1);
      ASSERT_TRUE(shows_both(taken)) << frame;
    }
    EXPECT_TRUE(shows_both(freeze(taken)));
    start(style, SMALL, "castle");
    make<Dulm_shoe>(hero().x + 200, kRow);
    make<Lava_water>(0, kFloor - 40);
    run(2);
    ASSERT_TRUE(exists<Enemyparent_lava>());
    EXPECT_TRUE(shows_both(*first<Enemyparent_lava>()));
  }
}

TEST_F(Shoes, BobWhileTheHeroWalksAndWaitForHimForAWhile) {
  start(TESK);
  auto& shoe = wear<Tobbelshoe>();
  hold(global.derecha);
  double highest = 0;
  for (int i = 0; i < 30; ++i) run(1), highest = std::max(highest, shoe.offset);
  EXPECT_EQ(highest, 5);
  release(global.derecha);
  run(60);
  EXPECT_EQ(shoe.offset, 0);
  shoe.dismount();
  hero().x += 200;
  run(779);
  EXPECT_TRUE(exists<Getshoe>());
  run(2);
  EXPECT_FALSE(exists<Getshoe>());
}

TEST_F(Shoes, OnSpikesPoundTheGround) {
  for (bool spiked : {true, false}) {
    start(TESK);
    spiked ? static_cast<Tobbelshoe&>(wear<Tobbelshoe2>()) : wear<Tobbelshoe>();
    const Ref<Pibbet> near(make<Pibbet>(hero().x + 50, kRow));
    fall_from(50);
    tap(global.abajo);
    EXPECT_EQ(hero().vspeed >= 3, spiked);
    run(40);
    EXPECT_EQ(!near, spiked);
  }
}

// --- The sauce boat --------------------------------------------------------------------------

class Sauce_boats : public Shoes {};

TEST_F(Sauce_boats, AreMountedAndLeftInEveryStyle) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    start(style, BIG);
    make<Shell_ossel>(kSpot, kRow);
    run(12);
    hero().x = kSpot;
    hero().y = kFloor - 90;
    run(40);
    ASSERT_EQ(global.drovi, SHOE);
    EXPECT_FALSE(exists<Shell_ossel>());
    tap(global.saltar_spin);
    EXPECT_EQ(count<Shell_ossel>(), 1);
    EXPECT_TRUE(hero().visible);
    wear<Tobbel_ossel>();
    hero().take_hit();
    EXPECT_EQ(global.drovi, NO_RIDE);
    EXPECT_EQ(global.powerup, BIG);
  }
}

TEST_F(Sauce_boats, KeepHisHeadUpWhileTheyWalkInKavra) {
  start(KAVRA);
  auto& boat = wear<Tobbel_ossel>();
  hold(global.derecha);
  for (int i = 0; i < 30; ++i) {
    run(1);
    EXPECT_EQ(boat.m_subimagen, 0);
  }
}

TEST_F(Sauce_boats, AreCarriedUntilTheHeroCrouchesIntoThem) {
  auto& shell = make<Shell_ossel>(hero().x + 14, kRow);
  hold(global.lanzar_agarrar);
  hold(global.derecha);
  for (int i = 0; i < 40 && !shell.held; ++i) run(1);
  release(global.derecha);
  ASSERT_TRUE(shell.held);
  hold(global.abajo);
  run(3);
  EXPECT_TRUE(exists<Tobbel_ossel>());
  EXPECT_EQ(global.drovi, SHOE);
  EXPECT_EQ(hero().holding, Hero::RIDING);
}

TEST_F(Sauce_boats, HideTheHeroWhateverEndsMeanwhile) {
  auto& shell = wear<Tobbel_ossel>();
  run(20);
  tap(global.abajo);
  ASSERT_TRUE(shell.invincible);
  make<Mushroom>(hero().x, hero().y + 16);
  run(60);
  EXPECT_EQ(global.powerup, BIG);
  EXPECT_FALSE(exists<Pelto_transform2>());
  EXPECT_TRUE(shell.invincible);
  auto& walker = make<Pibbet>(hero().x + 20, kRow);
  walker.hspeed = -0.5;
  run(20);
  EXPECT_EQ(global.powerup, BIG);
  EXPECT_EQ(global.drovi, SHOE);
  remove(walker);

  run(120);
  EXPECT_FALSE(shell.invincible);
  const double from = hero().x;
  hold(global.derecha);
  run(30);
  EXPECT_GT(hero().x, from + 5);
  hero().take_hit();
  EXPECT_EQ(global.drovi, NO_RIDE) << "and can be hurt again";
}

TEST_F(Sauce_boats, SetTheHeroFreeHoweverTheyEnd) {
  auto& shell = wear<Tobbel_ossel>();
  run(20);
  tap(global.abajo);
  ASSERT_TRUE(shell.invincible);
  remove(shell);
  EXPECT_EQ(hero().disablecontrols, Hero::ENABLED);
  EXPECT_EQ(hero().invincible, Hero::VULNERABLE);
  EXPECT_EQ(hero().holding, Hero::FREE);
}

TEST_F(Sauce_boats, AreKickedOffByWhoWalksIntoThemAndBreakUnderOtherRides) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    start(style);
    make<Shell_ossel>(kStart + 40, kRow);
    run(12);
    hold(global.derecha);
    run_until([] { return exists<Shell_ossel_held>(); });
    release(global.derecha);

    start(style);
    make<Shell_ossel>(kStart, kRow);
    hero().y = kFloor - 90;
    take_seat(hero(), style == PELK ? kind<Drovi2> : kind<Tobbelshoe>);
    run_until([] { return !exists<Shell_ossel>(); });
    EXPECT_EQ(count<Enemy_dead>(), 3);
  }
}

TEST_F(Sauce_boats, BreakAtTheFirstWallAndStrikeIt) {
  start(PELK);
  auto& moving = make<Shell_ossel_held>(kSpot, kRow);
  moving.sprite = spr<"spr_shell_ossel">;
  moving.hspeed = 2;
  auto& block = make<Block>(kSpot + 60, kRow);
  const Ref<Shell_ossel_held> shell(moving);
  for (int i = 0; i < 60 && shell; ++i) run(1);
  EXPECT_FALSE(shell);
  EXPECT_TRUE(block.ready);
  EXPECT_EQ(count<Enemy_dead>(), 3);

  auto& stomped = make<Shell_ossel_held>(kSpot, kRow);
  stomped.sprite = spr<"spr_shell_ossel">;
  stomped.stomped(hero());
  EXPECT_EQ(count<Shell_ossel>(), 1);
}

TEST_F(Sauce_boats, FloatOnLavaAndCarryTheHeroOverIt) {
  for (bool worn : {false, true}) {
    start(PELK, SMALL, "castle");
    hero().y = kFloor - 200;
    worn ? static_cast<void>(wear<Tobbel_ossel>())
         : static_cast<void>(put<Solid>(hero().x - 8, kFloor - 160));
    auto& lava = make<Lava_water>(0, kFloor - 100);
    const double surface = lava.y;
    if (!worn) {
      const Ref<Shell_ossel> near = make<Shell_ossel>(hero().x + 30, surface - 60);
      const Ref<Shell_ossel> far = make<Shell_ossel>(world.view().right + 100, surface - 60);
      run(90);
      ASSERT_TRUE(near && far);
      EXPECT_NEAR(near->bottom(), surface, 2);
      EXPECT_NEAR(far->bottom(), surface, 2) << "beside the view";
      continue;
    }
    run(60);
    hold(global.derecha);
    run(60);
    release(global.derecha);
    ASSERT_TRUE(exists<Pelto>());
    EXPECT_NEAR(hero().y, surface - 32, 3);
  }
}

TEST_F(Sauce_boats, AreLostDeepInLava) {
  start(PELK, SMALL, "castle");
  make<Lava_water>(0, kFloor - 100);
  const Ref<Shell_ossel> boat = make<Shell_ossel>(hero().x + 60, kFloor - 50);
  run(60);
  EXPECT_EQ(boat.even_asleep(), nullptr);
}

// A hop ashore falls short: from some place he comes down just as he meets the island's side.
TEST_F(Sauce_boats, FloatAlsoWhereHeComesDownAgainstAWall) {
  for (int aside = 0; aside < 16; ++aside) {
    start(TESK, SMALL, "castle");
    put<Solid>(kStart + 60, kFloor - 104).yscale = 6;
    make<Lava_water>(0, kFloor - 100);
    hero().x = kStart + aside;
    hero().y = kFloor - 304;
    take_seat(hero(), kind<Tobbel_ossel>);
    hold(global.derecha);
    run(60);
    ASSERT_TRUE(exists<Pelto>()) << aside;
  }
}

TEST_F(Sauce_boats, AreThereAgainWhenHeLeapsOffThemOnLava) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (bool run_key : {false, true}) {
      SCOPED_TRACE(testing::Message() << style << run_key);
      start(style, SMALL, "castle");
      make<Lava_water>(0, kFloor - 48);
      hero().y = kFloor - 80;
      take_seat(hero(), kind<Tobbel_ossel>);
      run(10);
      if (run_key) hold(global.lanzar_agarrar);
      tap(global.saltar_spin);
      EXPECT_EQ(global.drovi, NO_RIDE);
      run(60);
      ASSERT_TRUE(exists<Pelto>());
      EXPECT_EQ(global.drovi, SHOE);
    }
}

TEST_F(Sauce_boats, LeaveHimOnHisFeetWhereTheyFloated) {
  for (bool hurt : {false, true}) {
    start(PELK, SMALL, "forest");
    hero().y = kFloor - 140;
    wear<Tobbel_ossel>();
    make<Lava_water>(0, kFloor - 100);
    run(60);
    ASSERT_EQ(hero().inclown, Hero::SEATED);
    hurt ? hero().take_hit() : tap(global.saltar_spin);
    run(2);
    EXPECT_FALSE(exists<Tobbel_ossel>());
    EXPECT_EQ(hero().inclown, Hero::ON_FOOT) << hurt;
  }
}

}  // namespace
