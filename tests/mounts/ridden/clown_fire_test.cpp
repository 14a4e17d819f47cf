#include "mounts/ridden/clown_fire.h"

#include "enemies/walkers/pibbet.h"
#include "hero/shots/fire_clown.h"
#include "items/blocks/flipblock.h"
#include "items/blocks/onoffblock.h"
#include "mounts/ridden/clown_explotion.h"
#include "tests/hero/field.h"

namespace {

class Red_geese : public Field {
 protected:
  Clown_fire& board(int form = SMALL, Style style = PELK) {
    start(style, form);
    auto& goose = make<Clown_fire>(kStart, kFloor - 100);
    hero().y = goose.top() - 40;
    for (int i = 0; i < 60 && goose.inpelto != Vehicle::TAKEN; ++i) run(1);
    goose.direct = 1;
    return goose;
  }
  void press(int frames) {
    hold(global.lanzar_agarrar);
    run(frames);
    release(global.lanzar_agarrar);
    run(1);
  }
};

TEST_F(Red_geese, ShootsByHowLongTheKeyWasHeld) {
  for (Style style : {ORVO, KAVRA})
    for (int form : {SMALL, FIRE})
      for (int frames : {1, 60, 61}) {
        SCOPED_TRACE(testing::Message() << style << " " << form << " " << frames);
        board(form, style);
        press(frames);
        const int shots = form == FIRE ? 3 : 1;
        EXPECT_EQ(count<Fire_clown_small>(), frames < 61 ? shots : 0);
        EXPECT_EQ(count<Fire_clown>(), frames < 61 ? 0 : shots);
        std::vector<double> rises;
        for (Instance* shot : world.all(kind<Fireball>)) {
          EXPECT_EQ(shot->hspeed, 3);
          rises.push_back(shot->vspeed);
        }
        if (form == FIRE) {
          EXPECT_THAT(rises, testing::UnorderedElementsAre(-0.5, 0, 0.5));
        }
      }
}

TEST_F(Red_geese, SwellsWhileItIsChargedAndKeepsTheChargeThatItCannotFire) {
  auto& goose = board();
  hold(global.lanzar_agarrar);
  run(70);
  EXPECT_NEAR(goose.x_scale, 1.12, 0.01);
  EXPECT_EQ(goose.sprite, spr<"spr_clown_fire_evil">);
  make<Fire_clown>(goose.x, goose.y - 60);
  make<Fire_clown>(goose.x, goose.y - 60);
  release(global.lanzar_agarrar);
  run(1);
  EXPECT_EQ(count<Fire_clown>(), 2);
  EXPECT_GT(goose.fire, 120);
  run(10);
  EXPECT_EQ(goose.x_scale, 1);

  hold(global.lanzar_agarrar);
  run(2);
  tap(global.saltar);
  run(1);
  EXPECT_FALSE(goose.carga) << "nobody is aboard";
}

TEST_F(Red_geese, BurnsThroughTheWeakAndBlowsUpAtTheHard) {
  start(TESK);
  auto& first_victim = make<Pibbet>(500, 200);
  auto& second = make<Pibbet>(530, 200);
  auto& hard = make<Pibbet>(600, 200);
  hard.hardness = INVULNERABLE;
  for (Pibbet* one : {&first_victim, &second, &hard}) one->paracaidas = true;
  Ref<Pibbet> a(first_victim), b(second);
  Ref<Flipblock> brick(make<Flipblock>(616, 192));
  auto& onoff = make<Onoffblock>(616, 208);
  auto& fire = make<Fire_clown>(470, 204);
  fire.hspeed = 3;
  const long score = global.score;
  for (int i = 0; i < 60 && exists<Fire_clown>(); ++i) run(1);
  EXPECT_FALSE(a || b);
  EXPECT_EQ(global.score - score, 200 + 400);
  EXPECT_TRUE(exists<Clown_explotion>());
  run(3);
  EXPECT_FALSE(brick);
  EXPECT_FALSE(onoff.gone());
  run(40);
  EXPECT_FALSE(exists<Clown_explotion>()) << "ends with its animation";
}

}  // namespace
