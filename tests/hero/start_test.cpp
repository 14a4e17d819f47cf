#include "level/pelto_temp.h"
#include "tests/hero/field.h"

namespace {

TEST_F(Field, StartsFlickeringTwoFramesLater) {
  remove(hero());
  make<Pelto_temp>(800, kFloor - Pelto::kHeight).direct = -1;
  run(1);
  EXPECT_FALSE(exists<Pelto>());
  run(1);
  ASSERT_TRUE(exists<Pelto>());
  EXPECT_EQ(first<Pelto>()->direct, -1);
  EXPECT_EQ(first<Pelto>()->invincible, Pelto::FLICKERING);
  EXPECT_FALSE(exists<Pelto_temp>());
  EXPECT_FALSE(exists<Platform_help>()) << "there is ground";
}

}  // namespace
