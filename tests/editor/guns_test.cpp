#include "core/words/contents.h"
#include "editor/placeholders/resizable.h"
#include "hazards/bullezorb_base.h"
#include "hazards/cannon.h"
#include "hazards/gigazorb.h"
#include "tests/editor/desk.h"

namespace {

class PlacedGuns : public Desk {};

TEST_F(PlacedGuns, BlastersGrowByTheirHeadAndHoldWhatTheyFire) {
  auto& column = static_cast<Resizable&>(put<Bullezorb_base_res>(160, 320));
  EXPECT_EQ(column.size_y, 2);
  press(168, 328);
  for (double y = 312; y > 60; y -= 16) point(168, y), run(1);
  run(2);
  let_go();
  EXPECT_EQ(column.size_y, 14);
  EXPECT_EQ(column.bottom(), 351) << "its foot stays";
  run(20);

  put<Key_res>(240, 256);
  drag(248, 264, 168, 264);
  EXPECT_EQ(column.sprout, NO_CONTENT) << "keys are no shot";
  put<Mushroom_res>(208, 256);
  drag(216, 264, 168, 264);
  EXPECT_EQ(column.sprout, BIG);
  EXPECT_FALSE(exists<Mushroom_res>());

  column.transform = 1;
  column.switch_variant();
  run(1);
  const auto& red = static_cast<const Resizable&>(*world.first(kind<Bullezorb_base_red_res>));
  EXPECT_EQ(red.size_y, 14);
  toggle();
  const auto& live = *first<Bullezorb_base_red>();
  EXPECT_EQ(live.box().height(), 14 * 16);
  EXPECT_EQ(live.sprout, BIG);
}

TEST_F(PlacedGuns, CannonsHoldOnToWhatIsBesideThemAndPointAway) {
  put<Rock_res>(160, 320);
  put<Rock_res>(256, 256);
  auto& cannon = put<Cannon_res>(160, 304);
  EXPECT_EQ(cannon.direct_t, 0);
  click(168, 312);
  EXPECT_EQ(cannon.direct_t, 1);

  drag(162, 306, 258, 274);  // under a ceiling
  point(200, 240), run(2);
  EXPECT_EQ(cannon.y, 272);
  EXPECT_EQ(cannon.inup, Parent_resource::HANGS);
  EXPECT_EQ(cannon.direct_t, 6);
  drag(258, 274, 162, 306);
  point(200, 240), run(2);
  EXPECT_EQ(cannon.inup, Parent_resource::STANDS);
  EXPECT_EQ(cannon.direct_t, 2) << "up, not back to where it pointed";

  toggle();
  EXPECT_EQ(first<Cannon>()->direct, 90);
}

TEST_F(PlacedGuns, GreatBulletsFlyTheWayTheyPoint) {
  auto& bullet = put<Zorbgiga_res>(224, 320);
  click(224, 320);
  run(12);
  click(224, 320);
  EXPECT_EQ(bullet.direct_t, Gigazorb::RIGHT);
  bullet.transform = 1;
  bullet.switch_variant();
  toggle();  // while it still turns
  const auto* live = first<Zorbgiga_red>();
  ASSERT_NE(live, nullptr);
  EXPECT_GT(live->hspeed, 0.5);
}

}  // namespace
