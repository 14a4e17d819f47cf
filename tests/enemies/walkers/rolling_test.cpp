#include "enemies/regular/cactorre.h"
#include "enemies/walkers/spike_ball.h"
#include "enemies/walkers/tumbrek.h"
#include "items/effects/effects.h"
#include "level/land/lava_water.h"
#include "tests/hero/field.h"

namespace {

class Rollers : public Field {
 protected:
  static constexpr double kSurface = kFloor + 8;
  enum Who { BALL, WHEEL, CACTUS };
  // Into a pool beside which he stands.
  Physicsparent& drop_into(Theme pool, bool night, Who who) {
    start(PELK, SMALL, pool, night);
    for (Instance* floor : std::vector(world.all(kind<Solid>))) floor->xscale = 30;
    make<Lava_water>(0, kSurface);
    if (who == WHEEL) return make<Tumbrek>(600, kFloor - 40);
    if (who == CACTUS) return make<Cactorre>(600, kFloor - 40);
    auto& ball = make<Spike_ball>(600, kFloor - 40);
    ball.roll_off(1.2);
    return ball;
  }
};

TEST_F(Rollers, SplashOnceAndGoDownWithTheSurface) {
  struct {
    Theme pool;
    bool night;
    int splashes[3];  // of each
  } pools[] = {
      {"castle", false, {1, 1, 1}}, {"forest", true, {1, 1, 1}}, {"forest", false, {1, 0, 0}}};
  for (const auto& c : pools)
    for (Who who : {BALL, WHEEL, CACTUS}) {
      SCOPED_TRACE(std::string(c.pool.name()) + (c.night ? " by night " : " ") +
                   std::to_string(who));
      const Ref<Physicsparent> roller = drop_into(c.pool, c.night, who);
      int splashes = 0;
      auto watch = [&](int frames) {
        for (int i = 0; i < frames; ++i) {
          const auto all = [] {
            return count<Splash_lava>() + count<Splash_posion>() + count<Splash_agua>();
          };
          const int before = all();
          run(1);
          splashes += all() > before;
        }
      };
      watch(40);
      ASSERT_TRUE(roller);
      const double x = roller->x;
      first<Lava_water>()->vspeed = 0.5;  // it drains
      watch(30);
      EXPECT_EQ(splashes, c.splashes[who]);
      ASSERT_TRUE(roller);
      EXPECT_GE(roller->y, first<Lava_water>()->y - 21) << "hangs in the air";
      if (who == WHEEL || (c.pool == "forest" && !c.night)) continue;
      EXPECT_LT(roller->y, kSurface + 20) << "falls through it";
      EXPECT_NEAR(roller->x, x, 1) << "goes on in it";
    }
}

}  // namespace
