#include "core/remains/enemy_dead.h"
#include "hazards/bulletzorb.h"
#include "hazards/gigazorb.h"
#include "hazards/plantfire.h"
#include "tests/hero/field.h"

namespace {

class Bullets : public Field {};

TEST_F(Bullets, RedOnesTurnAfterTheHeroByADegreeAFrame) {
  auto& bullet = make<Bulletbull_red>(kStart + 60, kFloor - 16);
  bullet.launch(1);  // he is right behind it
  run(9);
  EXPECT_EQ(bullet.direction(), 0);
  run(30);
  EXPECT_NEAR(bullet.direction(), 30, 1.1) << "upwards";
  EXPECT_NEAR(bullet.speed(), 1, 0.001);
  run(360);
  EXPECT_TRUE(exists<Deadpelto>()) << "it gets him who does not move";
}

TEST_F(Bullets, GreatOnesFlyTheWayTheyWerePlaced) {
  struct Case {
    Gigazorb::Way way;
    double across, down;
  };
  for (const auto& [way, across, down] : {Case{Gigazorb::LEFT, -1, 0}, Case{Gigazorb::DOWN, 0, 1},
                                          Case{Gigazorb::RIGHT, 1, 0}, Case{Gigazorb::UP, 0, -1}})
    for (KindId type : kinds<Gigazorb, Zorbgiga_red>) {
      start(TESK);
      auto& bullet = static_cast<Gigazorb&>(*world.make(type, kStart + 100, 200));
      bullet.direct_t = way;
      run(3);
      EXPECT_EQ(bullet.hspeed, across);
      EXPECT_EQ(bullet.vspeed, down);
      EXPECT_EQ(bullet.box().height() > bullet.box().width(), down != 0)
          << "it hits as it is drawn";
    }
}

// How far the middle of all smoke and sparks lies to the right of a thing, if there is any.
std::optional<double> smoke_beside(const Instance& thing) {
  constexpr int kSize = 160;
  Canvas smoke(kSize, kSize), room(1, 1);
  smoke.xcorner = thing.box().xcentre() - kSize / 2.0;
  smoke.ycorner = thing.box().ycentre() - kSize / 2.0;
  smoke.clear();
  room.witness = [&smoke](Sprite sprite, double frame, double x, double y, const Look& look) {
    const std::string_view name = sprite.name();
    if (name.find("smoke") != name.npos || name.ends_with("fireparticle"))
      smoke.sprite(sprite, frame, x, y, look);
  };
  world.draw(room);
  double sum = 0, found = 0;
  for (int i = 0; i < smoke.pixel_width() * smoke.pixel_height(); ++i)
    if (smoke.pixels()[i] >> 24 > 0) sum += i % smoke.pixel_width(), ++found;
  if (found == 0) return {};
  return sum / found / smoke.density() - kSize / 2.0;
}

TEST_F(Bullets, LeaveTheirSmokeBehindThem) {
  int smoking = 0;
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (KindId type : kinds<Bulletzorb, Bulletbull_red, Gigazorb, Zorbgiga_red, Plantfire>)
      for (int way : {-1, 1}) {
        start(style);
        Instance& bullet = *world.make(type, kStart, kFloor - 100);
        bullet.hspeed = way;
        if (bullet.is<Enemyparent>()) as<Enemyparent>(&bullet)->direct = way;
        if (bullet.is<Gigazorb>())
          as<Gigazorb>(&bullet)->direct_t = way < 0 ? Gigazorb::LEFT : Gigazorb::RIGHT;
        run(16);
        const std::optional<double> smoke = smoke_beside(bullet);
        if (!smoke) continue;
        EXPECT_LT(*smoke * way, 0) << kind_name(type) << " in style " << style;
        ++smoking;
      }
  EXPECT_GT(smoking, 10);
}

TEST_F(Bullets, DropWhereTheyAreStomped) {
  for (KindId type : kinds<Bulletzorb, Bulletbull_red, Gigazorb, Zorbgiga_red>)
    for (int way : {-1, 1}) {
      SCOPED_TRACE(testing::Message() << kind_name(type) << ' ' << way);
      start(KAVRA);
      auto& bullet = static_cast<Enemyparent&>(*world.make(type, kStart + 20, kFloor - 100));
      bullet.alarm[Enemyparent::SETS_OFF] = 0;
      bullet.hspeed = 0.1 * way;
      hero().x = bullet.x;
      hero().y = bullet.top() - 40;
      for (int i = 0; i < 30 && !exists<Enemy_dead>(); ++i) run();
      const auto* corpse = first<Enemy_dead>();
      ASSERT_NE(corpse, nullptr);
      EXPECT_LT(hero().vspeed, 0) << "bounces";
      run(5);
      EXPECT_GT(corpse->vspeed, 0);
      EXPECT_GT(corpse->hspeed * way, 0) << "on in its way";
      EXPECT_EQ(global.powerup, SMALL);
      EXPECT_TRUE(exists<Pelto>());
    }
}

}  // namespace
