#include <gtest/gtest.h>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/sound_pickers.h"
#include "engine/sound/heard.h"
#include "hero/invincibility.h"
#include "items/pickups/flier.h"
#include "items/pickups/flower.h"
#include "items/pickups/hopper.h"
#include "items/pickups/mushroom.h"
#include "items/pickups/suit.h"
#include "tests/hero/field.h"

namespace {

class Powerups : public Field {
 protected:
  Powerupparent& item(KindId kind, double x, double above_floor = 16) {
    return static_cast<Powerupparent&>(*world.make(kind, x, kFloor - above_floor));
  }
};

TEST_F(Powerups, GiveTheirForms) {
  struct {
    Style style;
    KindId item;
    int from, form;
  } cases[] = {{ORVO, kind<Fireflower>, SMALL, FIRE},
               {ORVO, kind<Superflower>, BIG, SUPERBALL},
               {ORVO, kind<Hen_mushroom>, SMALL, HEN},
               {ORVO, kind<Kest>, BIG, COSTUME},
               {TESK, kind<Cap>, SMALL, LEAF},
               {TESK, kind<Frogsuit>, BIG, FROG},
               {TESK, kind<Hammersuit>, FIRE, HAMMER},
               {PELK, kind<Cap>, SMALL, CAPE},
               {PELK, kind<Cap>, BIG, CAPE},
               {PELK, kind<Pballon>, BIG, BALLOON},
               {KAVRA, kind<Propellershroom>, BIG, PROPELLER},
               {KAVRA, kind<Penguin_suit>, SMALL, PENGUIN},
               {KAVRA, kind<Superarcon>, BIG, ACORN}};
  for (const auto& c : cases) {
    start(c.style, c.from);
    item(c.item, hero().x - 8, 18);
    run(3);
    EXPECT_EQ(world.count(c.item), 0) << kind_name(c.item);
    run(60);
    EXPECT_EQ(global.powerup, c.form) << kind_name(c.item) << " " << c.from;
    EXPECT_EQ(global.score, 1000) << kind_name(c.item);
    EXPECT_FALSE(exists<Pelto_transform2>());
    EXPECT_EQ(hero().disablecontrols, c.form == BALLOON ? Hero::IGNORED : Hero::ENABLED);
    EXPECT_EQ(hero().visible, c.form != BALLOON) << kind_name(c.item);
    EXPECT_EQ(exists<Pelto_pballon>(), c.form == BALLOON);
  }
}

TEST_F(Powerups, MoveEachInItsOwnWay) {
  struct {
    Style style;
    KindId item;
    double across, most_up;  // px after two seconds
  } cases[] = {{PELK, kind<Fireflower>, 0, 0},     {TESK, kind<Frogsuit>, 117, 38},
               {PELK, kind<Star>, 117, 55},        {ORVO, kind<Hen_mushroom>, 115, 0},
               {KAVRA, kind<Penguin_suit>, 23, 0}, {KAVRA, kind<Superarcon>, 58, 0},
               {ORVO, kind<Kest>, 0, 0},           {PELK, kind<Pballon>, 0, 2}};
  for (const auto& c : cases) {
    start(c.style);
    auto& moving = item(c.item, kStart + 40);
    double x = moving.x, y = moving.y, highest = y;
    for (int i = 0; i < 120; ++i) {
      run();
      highest = std::min(highest, moving.y.get());
    }
    EXPECT_NEAR(moving.x - x, c.across, 4) << kind_name(c.item);
    EXPECT_NEAR(y - highest, c.most_up, c.most_up / 4 + 0.1) << kind_name(c.item);
  }
}

TEST_F(Powerups, HopOnlyWhereTheyHaveRoom) {
  start(TESK);
  Instance& ceiling = put<Solid>(480, kFloor - 2 * kCell);
  ceiling.xscale = 10;
  auto& suit = make<Frogsuit>(490, kFloor - kCell + 1);  // as deep in the floor as it lands
  for (int i = 0; i < 90; ++i) {
    run(1);
    ASSERT_GT(suit.top(), ceiling.bottom()) << i;
  }
  EXPECT_GT(suit.x, 560);

  start(PELK, SMALL, "ground", true);
  put<Solid>(480, kFloor - 2 * kCell).xscale = 10;
  auto& rotten = make<Mushroom>(490, kFloor - kCell);
  run(20);
  EXPECT_EQ(rotten.y, kFloor - kCell) << "it only runs";
  EXPECT_GT(rotten.x, 500);
}

TEST_F(Powerups, LieStillInAHoleAsNarrowAsThemselves) {
  for (double x : {600.0, 632.0}) put<Solid>(x, kFloor - kCell);
  auto& mushroom = make<Mushroom>(616, kFloor - kCell);
  run(10);
  for (int i = 0; i < 10; ++i) {
    run(1);
    EXPECT_EQ(mushroom.x, 616);
    EXPECT_EQ(mushroom.y, kFloor - kCell);
  }
}

TEST_F(Powerups, TheLeafSwaysDownThroughTheLevel) {
  start(TESK);
  Ref<Cap> leaf(static_cast<Cap&>(item(kind<Cap>, kStart + 100, 120)));
  double left = leaf->x, right = leaf->x;
  for (int i = 0; i < 200; ++i) {
    run();
    left = std::min(left, leaf->x.get());
    right = std::max(right, leaf->x.get());
  }
  EXPECT_GT(right - left, 24);
  EXPECT_NEAR(leaf->y, kFloor - 120 + 90, 20);
  run(300);
  EXPECT_FALSE(leaf);
}

TEST_F(Powerups, ALeafIsHeardThoughItChangesNothing) {
  start(ORVO, FIRE);
  stop_all_sounds();
  item(kind<Cap>, hero().x - 8, 18);
  run(3);
  EXPECT_FALSE(heard_now().empty());
}

TEST_F(Powerups, ThePropellerGlidesAndFliesOff) {
  start(KAVRA);
  Ref<Propellershroom> item_ref(
      static_cast<Propellershroom&>(item(kind<Propellershroom>, kStart + 40, 120)));
  double lowest = 0;
  int frames = 0;
  for (; item_ref && frames < 2000; ++frames) {
    lowest = std::max(lowest, item_ref->y - item_ref->y_start);
    run();
  }
  EXPECT_FALSE(item_ref);
  EXPECT_GT(lowest, 75);
  EXPECT_GT(frames, 300);
}

TEST_F(Powerups, ASecondStarOnlyRenewsThePowerAndItsWarning) {
  item(kind<Star>, hero().x - 8, 18);
  run(100);
  ASSERT_EQ(count<Invincibility>(), 1);
  EXPECT_EQ(global.powerup, SMALL);
  item(kind<Star>, hero().x - 8, 18);
  run(2);
  EXPECT_EQ(count<Invincibility>(), 1);
  const auto& star = *first<Invincibility>();
  EXPECT_GT(star.alarm[Invincibility::END], 590);
  run_until([] { return sound_switchalert().playing() || !exists<Invincibility>(); });
  EXPECT_EQ(star.alarm[Invincibility::END], 180);
}

}  // namespace
