#include "core/words/contents.h"
#include "hazards/cumbel.h"
#include "hazards/firebar.h"
#include "hazards/skewer.h"
#include "hazards/soplete.h"
#include "tests/editor/desk.h"

namespace {

class Hazard_placeholders : public Desk {};

TEST_F(Hazard_placeholders, AForkFollowsItsTines) {
  put<Firebar_res>(160, 288);
  const double x = 168, y = 296;  // its hub's middle
  editing.select_resource = kind<Rock_res>;
  press(x + 24 + 7, y - 7);  // a corner of the ball, where nothing else lies
  EXPECT_FALSE(exists<Rock_res>());
  point(x, y - 64);
  run(3);
  let_go();
  click(x, y);  // turns the other way
  toggle();
  auto& bar = *first<Firebar>();
  EXPECT_EQ(bar.pieces, 8);
  EXPECT_TRUE(bar.direct_t);
  EXPECT_NEAR(bar.heading, 90, 60) << "it turns already";
  toggle();
  EXPECT_FALSE(exists<Firebar>());
}

TEST_F(Hazard_placeholders, GasRingsTurnAndChangeTheirKindInPlace) {
  auto& ring = put<Soplete_res>(160, 288);
  click(168, 296);
  EXPECT_EQ(ring.direct_t, Soplete::RIGHT);
  ring.transform = 1;
  ring.switch_variant();
  EXPECT_EQ(ring.direct_t, Soplete::RIGHT);
  EXPECT_EQ(put<Soplete_res>(240, 288).sprout, 1) << "as the last one chosen";
  toggle();
  EXPECT_EQ(count<Soplete_invert>(), 2);
}

TEST_F(Hazard_placeholders, ASkewerStillTurningPlaysAsItWillStand) {
  auto& skewer = put<Skewer_res>(160, 272);
  click(160, 272);
  EXPECT_EQ(skewer.direct_t, 2);
  skewer.build_for_play();
  EXPECT_EQ(skewer.rotacion, 90);
  EXPECT_EQ(first<Skewertrunk>()->x, 176);
}

TEST_F(Hazard_placeholders, AMixerRiderThrowsWhatIsDroppedOnHim) {
  auto& rider = put<Cumbel_res>(160, 256);
  put<Coin_res>(240, 288);
  drag(248, 296, 168, 264);
  EXPECT_FALSE(exists<Coin_res>());
  EXPECT_EQ(rider.sprout, COIN);
  toggle();
  EXPECT_EQ(first<Cumbel>()->sprout, COIN);
}

}  // namespace
