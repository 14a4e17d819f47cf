#include "mounts/worn/helmet.h"

#include "bosses/bossparent.h"
#include "core/remains/enemy_dead.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/shell_held.h"
#include "hazards/muncher.h"
#include "hero/frozenpelto.h"
#include "items/blocks/block_gold.h"
#include "items/pickups/mushroom.h"
#include "level/transit/doorpelto.h"
#include "mounts/carried/block_pow_hold.h"
#include "mounts/carried/shell_empty.h"
#include "mounts/ridden/seat.h"
#include "mounts/worn/brickhelmet.h"
#include "tests/drawn_pixels.h"
#include "tests/hero/field.h"
#include "tests/whole/encounters.h"

namespace {

class Helmets : public Field {
 protected:
  Helmet& wear(KindId helmet = kind<Helmet>) {
    EXPECT_TRUE(put_on_helmet(hero(), helmet));
    run(1);
    return *first<Helmet>();
  }
  // Coming down on his head.
  template <class T>
  T& drop() {
    return static_cast<T&>(drop(kind<T>));
  }
  Instance& drop(KindId what) {
    Instance& thing = *world.make(what, hero().x, 0);
    thing.x = thing.x - thing.box().xcentre() + hero().x;
    thing.y = thing.y + first<Helmet>()->top() - 1 - thing.bottom();
    thing.vspeed = 2;
    return thing;
  }
};

TEST_F(Helmets, AreEmptyShellsThatFallOntoHisHead) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (bool spiny : {false, true})
      for (bool slides : {false, true}) {
        SCOPED_TRACE(testing::Message() << style << spiny << slides);
        start(style, BIG);
        Shell& shell = spiny ? static_cast<Shell&>(make<Spiny_empty>(hero().x - 8, 0))
                             : make<Shell_empty>(hero().x - 8, 0);
        Physicsparent* falls = &shell;
        if (slides) falls = &shell.slide(shell.x, 0, 0, 0, 1);
        falls->y = hero().top() - 40;
        for (int i = 0; i < 30 && !hero().helmet; ++i) run(1);
        EXPECT_EQ(hero().helmet, style != KAVRA);
        EXPECT_EQ(count<Helmet>(), style != KAVRA);
        EXPECT_EQ(exists<Helmet_spiny>(), style != KAVRA && spiny);
      }
}

TEST_F(Helmets, AreLostInPlaceOfHisForm) {
  start(TESK, FIRE);
  wear();
  auto& enemy = make<Pibbet>(hero().x + 4, kFloor - 16);
  run(1);
  remove(enemy);
  EXPECT_EQ(global.powerup, FIRE);
  EXPECT_FALSE(hero().helmet);
  EXPECT_FALSE(exists<Helmet>());
  EXPECT_EQ(hero().invincible, Hero::FLICKERING);
  ASSERT_EQ(count<Enemy_dead>(), 1);
  EXPECT_TRUE(first<Enemy_dead>()->girar);
}

TEST_F(Helmets, SitWhereHisHeadIs) {
  struct {
    Style style;
    int form, key;
    double height;
  } cases[] = {{ORVO, SMALL, 0, 16},
               {TESK, BIG, 0, 8},
               {PELK, SMALL, global.arriba, 16},
               {PELK, BIG, global.abajo, 20}};
  for (const auto& c : cases) {
    start(c.style, c.form);
    const Helmet& helmet = wear();
    if (c.key != 0) hold(c.key);
    run(2);
    EXPECT_EQ(helmet.y - hero().y, c.height);
    EXPECT_EQ(helmet.x, hero().x);
  }
  hold(global.derecha);
  for (int i = 0; i < 60; ++i) {
    run(1);
    EXPECT_EQ(first<Helmet>()->x, hero().x) << "never lags";
  }
}

// As both are drawn: neither in the air nor down to his mouth.
TEST_F(Helmets, CoverHisHeadInEveryPose) {
  constexpr double kLeast = 2, kMost = 10, kMostOfGiant = 19;  // px
  const Kinds seats[] = {kinds<Pelto, Tobbelshoe>, kinds<Pelto, Tobbelshoe>,
                         kinds<Pelto, Tobbel_ossel, Drovi2>};  // or on foot
  auto check = [&](int form, KindId worn, KindId seat, int key) {
    world.make(worn, hero().x, hero().y);
    Instance& wearer = seat == kind<Pelto> ? hero() : take_seat(hero(), seat);
    if (key != 0) hold(key);
    run(3);
    Instance* helmet = world.first(worn);
    ASSERT_NE(helmet, nullptr);
    if (seat == kind<Tobbel_ossel> && key == global.abajo) return;  // he hides in it
    const double covers = covered_by(*helmet).bottom - covered_by(wearer).top;
    EXPECT_GE(covers, kLeast);
    EXPECT_LE(covers, form == GIANT ? kMostOfGiant : kMost);
  };
  for (Style style : {ORVO, TESK, PELK})
    for (int form : forms_of(style))
      for (int character : {PELTO, BRASK, QUIB, LIRRA})
        for (KindId worn : kinds<Helmet, Brickhelmet>)
          for (KindId seat : seats[style])
            for (int key : {0, global.abajo, global.arriba}) {
              if (form == BALLOON) continue;                            // he is all head
              if (form == FROG && worn == kind<Brickhelmet>) continue;  // not over a bathing cap
              SCOPED_TRACE(testing::Message() << kind_name(worn) << ", style " << style << ", form "
                                              << form << ", character " << character << ", "
                                              << kind_name(seat) << ", key " << key);
              start(style, form);
              global.jugador = character;
              check(form, worn, seat, key);
            }
}

TEST_F(Helmets, GoWithTheFigureInHisPlace) {
  const Helmet& helmet = wear();
  remove(hero());
  auto& figure = make<Doorpelto_exit>(900, 100);
  figure.helmet = true;
  run(1);
  EXPECT_EQ(helmet.x, 900);
  EXPECT_EQ(helmet.y, 115);
  run(30);
  EXPECT_TRUE(hero().helmet);
  EXPECT_EQ(helmet.x, hero().x);
}

TEST_F(Helmets, ThrowOffWhatFallsOntoThem) {
  wear();
  auto& walker = drop<Pibbet>();
  walker.paracaidas = true;
  auto& plant = drop<Muncher>();
  Ref<Mushroom> item(drop<Mushroom>());
  run(1);
  EXPECT_LT(walker.vspeed, 0);
  EXPECT_FALSE(walker.paracaidas);
  EXPECT_LT(plant.vspeed, 0);
  EXPECT_TRUE(!item || item->vspeed >= 0) << "what he wants passes through";
  EXPECT_TRUE(hero().helmet);
  EXPECT_EQ(hero().invincible, Hero::VULNERABLE);
}

TEST_F(Helmets, ThrowThingsOffToTheSideWhereTheyFell) {
  for (KindId helmet : kinds<Helmet, Helmet_spiny>)
    for (KindId fallen : kinds<Shell, Pswitch, Spring>)
      for (int side : {-1, 1}) {
        start(PELK);
        wear(helmet);
        Instance& thing = drop(fallen);
        thing.x += 4 * side;
        run(1);
        EXPECT_GT(thing.hspeed * side, 0) << kind_name(helmet) << ' ' << kind_name(fallen);
      }
}

TEST_F(Helmets, WithSpikesKill) {
  wear(kind<Helmet_spiny>);
  for (int i = 0; i < 3; ++i) {
    Physicsparent& thing = i == 0   ? static_cast<Physicsparent&>(drop<Pibbet>())
                           : i == 1 ? static_cast<Physicsparent&>(drop<Muncher>())
                                    : drop<Shell>();
    if (thing.is<Shell>()) static_cast<Shell&>(thing).inmune = false;
    Ref<Physicsparent> alive(thing);
    const long score = global.score;
    run(1);
    EXPECT_FALSE(alive) << i;
    EXPECT_EQ(global.score - score, 200) << i;
  }
  const Helmet& helmet = *first<Helmet>();
  auto& boss = make<Bossparent>(helmet.x, 0);
  boss.mask = helmet.sprite;
  boss.y = helmet.top() - 1 - boss.bottom();
  boss.vspeed = 2;
  run(1);
  EXPECT_EQ(boss.firehitpoints, 9);
  run(1);
  EXPECT_EQ(boss.firehitpoints, 9) << "nothing hurts it for a while";
  run(4);
  EXPECT_EQ(boss.hardness, SOFT) << "but not for ever";
}

TEST_F(Helmets, OfGoldGiveCoinsWhileHeRuns) {
  auto& block = make<Block_gold>(hero().x - 8, hero().top() - 32);
  Ref<Block_gold> there(block);
  hold(global.saltar);
  run(20);
  release(global.saltar);
  ASSERT_FALSE(there);
  auto& brick = *first<Brickhelmet>();
  EXPECT_EQ(brick.limit_coins, 200);
  EXPECT_TRUE(hero().helmet);
  run(100);
  EXPECT_EQ(global.coins, 0) << "none while he stands";
  hold(global.derecha);
  run(90);
  EXPECT_GE(brick.get_coin, 3);
  EXPECT_EQ(global.coins, brick.get_coin);

  brick.get_coin = brick.limit_coins;
  run(31);
  EXPECT_FALSE(exists<Brickhelmet>());
  EXPECT_FALSE(hero().helmet);
}

TEST_F(Helmets, AreWornOneAtATime) {
  start(TESK);
  wear();
  make<Brickhelmet>(hero().x, hero().y);
  run(2);
  EXPECT_FALSE(exists<Helmet>());
  EXPECT_TRUE(exists<Brickhelmet>());
  global.powerup = FROG;
  run(1);
  EXPECT_FALSE(exists<Brickhelmet>());
  EXPECT_FALSE(hero().helmet);
}

TEST_F(Helmets, LeaveAnEmptyShellInHisHandsAndNothingElse) {
  for (Style style : {TESK, PELK}) {
    start(style);
    wear();
    hold(global.lanzar_agarrar);
    auto& shell = make<Shell_empty>(hero().x + 8, kFloor - 16);
    run(20);
    ASSERT_TRUE(shell.held);
    auto& block = make<Block_pow_hold>(hero().x + 9, kFloor - 16);
    hold(global.abajo);
    run(10);
    release(global.abajo);
    run(10);
    EXPECT_TRUE(shell.held);
    EXPECT_FALSE(block.held);
  }
}

}  // namespace
