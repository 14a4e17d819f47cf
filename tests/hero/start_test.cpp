#include "core/level/levelmanager.h"
#include "level/transit/doorpelto.h"
#include "level/transit/pelto_temp.h"
#include "tests/hero/field.h"

namespace {

TEST_F(Field, StartsFlickeringTwoFramesLater) {
  remove(hero());
  make<Pelto_temp>(800, kFloor - Hero::kHeight).direct = -1;
  run(1);
  EXPECT_FALSE(exists<Pelto>());
  run(1);
  ASSERT_TRUE(exists<Pelto>());
  EXPECT_EQ(first<Hero>()->direct, -1);
  EXPECT_EQ(first<Hero>()->invincible, Hero::FLICKERING);
  EXPECT_FALSE(exists<Pelto_temp>());
}

TEST_F(Field, GetsAPlatformWhereHeWouldFall) {
  struct {
    double height;  // of the start over the only ground
    Theme theme;
    bool helped;
  } cases[] = {{64, "ground", false},
               {256, "ground", false},
               {300, "ground", true},
               {300, "underwater", false}};
  for (const auto& c : cases) {
    start(PELK, SMALL, c.theme);
    remove(hero());
    make<Pelto_temp>(kStart, kFloor - Hero::kHeight - c.height);
    level()->y = 0;  // the platform goes when it is out of sight
    run(2);
    EXPECT_EQ(exists<Platform_help>(), c.helped) << c.height;
  }
}

TEST_F(Field, ComesOutOfADoorWithWhatHeCarries) {
  remove(hero());
  auto& figure = make<Doorpelto_exit>(800, kFloor - Hero::kHeight);
  figure.helmet = true;
  figure.holding = Hero::CARRYING;
  run(24);
  EXPECT_FALSE(exists<Pelto>());
  run(1);
  ASSERT_TRUE(exists<Pelto>());
  EXPECT_TRUE(first<Hero>()->helmet);
  EXPECT_EQ(first<Hero>()->holding, Hero::CARRYING);
  EXPECT_EQ(first<Hero>()->invincible, Hero::VULNERABLE);

  remove(*first<Hero>());
  level()->editor = true;
  make<Doorpelto_exit>(800, 300);
  run(40);
  EXPECT_FALSE(exists<Pelto>()) << "nobody plays in the editor";
}

}  // namespace
