#include "core/parents/heavy.h"

#include "hazards/bullezorb_base.h"
#include "hazards/cannon.h"
#include "hazards/muncher.h"
#include "level/gadgets/plataforma.h"
#include "tests/hero/field.h"

namespace {

using HeavyThings = Field;

TEST_F(HeavyThings, RideLiftsInPilesAndFallFromThem) {
  for (KindId type : kinds<Muncher, Cannon, Bullezorb_base>) {
    SCOPED_TRACE(kind_name(type));
    start(TESK);
    auto& lift = make<Plataforma>(kStart + 60, 280);
    lift.set_size(4);
    lift.direct_t = Plataforma::RIGHT;
    std::vector<Instance*> pile;
    const double height = type == kind<Bullezorb_base> ? 48 : 16;
    for (int i = 1; i <= 2; ++i) pile.push_back(world.make(type, kStart + 92, 280 - height * i));
    run(5);
    std::vector<double> beside;
    for (Instance* one : pile) beside.push_back(one->x - lift.x);
    const double x = lift.x;
    run(40);
    EXPECT_NE(lift.x, x);
    for (std::size_t i = 0; i < pile.size(); ++i) {
      EXPECT_NEAR(pile[i]->x - lift.x, beside[i], 1);
      EXPECT_NEAR(pile[i]->bottom() + 1, lift.top() - height * double(i), 2);
    }
    remove(lift);
    run(60);
    EXPECT_EQ(pile[0]->bottom(), kFloor - 1) << "level with the ground";
  }
}

}  // namespace
