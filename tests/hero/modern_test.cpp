#include "core/words/sound_pickers.h"
#include "hero/invincibility.h"
#include "hero/modern_poses.h"
#include "hero/pelto.h"
#include "hero/peltou.h"
#include "hero/poses.h"
#include "items/blocks/flipblock.h"
#include "level/land/lava_water.h"
#include "tests/hero/field.h"
#include "tests/hero/run_meter.h"

namespace {

class Modern : public Field {
 protected:
  void SetUp() override { start(KAVRA); }
  PeltoU& modern() { return dynamic_cast<PeltoU&>(hero()); }

  // At full speed, with the run meter full.
  void run_fast() {
    hold(global.lanzar_agarrar);
    hold(global.derecha);
    set_run_meter(7);
    run(60);
  }
  void press_down_in_the_air() {
    hold(global.saltar);
    run(20);
    release(global.saltar);
    tap(global.abajo);
  }
  void wait_for_ground() {
    for (int i = 0; i < 300 && hero().vspeed != 0; ++i) run();
  }
};

TEST_F(Modern, JumpsHigherEachThirdTimeInARow) {
  run_fast();
  for (double impulse : {-4.3, -4.3, -4.65, -4.3, -4.3}) {
    tap(global.saltar);
    EXPECT_NEAR(hero().vspeed, impulse + 0.1, 0.001);
    wait_for_ground();
    run(3);
  }
  run(10);
  tap(global.saltar);
  EXPECT_EQ(first<Pelto>()->triple_jump, 1) << "a rest ends the row";
}

TEST_F(Modern, PoundsTheGround) {
  press_down_in_the_air();
  double height = hero().y;
  EXPECT_EQ(hero().groundpount, Hero::WINDING_UP);
  run(10);
  EXPECT_EQ(hero().y, height) << "hovers while he winds up";
  run(10);
  EXPECT_EQ(hero().groundpount, Hero::STRIKING);
  wait_for_ground();
  run(2);
  EXPECT_EQ(hero().sprite, KAVRA_groundpound_stop());
  EXPECT_EQ(hero().disablecontrols, Hero::DIVING);
  run(60);
  EXPECT_EQ(hero().disablecontrols, Hero::ENABLED);

  press_down_in_the_air();
  run(20);
  wait_for_ground();
  hero().hspeed = 3.5;  // as springs at both sides keep him
  run(2);
  EXPECT_EQ(hero().disablecontrols, Hero::ENABLED);
  run(60);

  press_down_in_the_air();
  tap(global.arriba);
  run(30);
  EXPECT_EQ(hero().groundpount, Hero::NO_STRIKE) << "thinks better of it";
  EXPECT_EQ(hero().disablecontrols, Hero::ENABLED);
}

TEST_F(Modern, SlidesDownWallsAndJumpsOffThem) {
  for (int row = 1; row < 12; ++row) put<Solid>(440, kFloor - row * kCell);
  hold(global.derecha);
  hold(global.saltar);
  run(70);
  release(global.saltar);
  EXPECT_EQ(first<Pelto>()->walljump, 1);
  EXPECT_NEAR(hero().vspeed, 1.8, 0.01);
  tap(global.saltar);
  EXPECT_LT(hero().vspeed, -3);
  EXPECT_NEAR(hero().hspeed, -2.625, 0.001);
  EXPECT_EQ(hero().direct, -1);
  run(10);
  EXPECT_NEAR(hero().hspeed, -2.625, 0.001) << "cannot turn back at once";
}

TEST_F(Modern, ClingsToAWallAtOnceWithTheAcorn) {
  for (double part : {0.0, 0.2, 0.4, 0.6, 0.8}) {  // of a pixel
    start(KAVRA, ACORN);
    hero().x += part;
    for (int row = 1; row < 12; ++row) put<Solid>(440, kFloor - row * kCell);
    hold(global.derecha);
    hold(global.saltar);
    for (int i = 0; i < 100 && first<Pelto>()->walljump == 0; ++i) run();
    release(global.saltar);
    double height = hero().y;
    run(5);
    EXPECT_EQ(hero().y, height) << part;
    tap(global.saltar);
    EXPECT_NEAR(hero().hspeed, -2.625, 0.001) << part;
  }
}

TEST_F(Modern, FliesInHisOwnWayInEachForm) {
  struct {
    int form;
    int presses;          // of spin, one each 30 frames
    double higher, fall;  // than his start, px; px a frame after it
  } cases[] = {{PROPELLER, 1, 120, 1.3}, {ACORN, 2, 90, 1}};
  for (const auto& c : cases) {
    start(KAVRA, c.form);
    double from = hero().y, top = from;
    for (int i = 0; i < 90; ++i) {
      if (i % 30 == 0 && i / 30 < c.presses) hold(global.saltar_spin);
      run();
      if (i % 30 == 28) release(global.saltar_spin);
      top = std::min<double>(top, hero().y);
    }
    EXPECT_GT(from - top, c.higher) << c.form;
    EXPECT_LE(hero().vspeed, c.fall) << c.form;
    wait_for_ground();
    EXPECT_EQ(hero().helice_fly, Hero::NO_PROPELLER);
    EXPECT_EQ(first<Pelto>()->doublejump, 0);
  }
}

TEST_F(Modern, PoundsThroughBricksWithoutLosingSpeed) {
  start(KAVRA, BIG);
  for (double below : {150, 100, 50})
    for (double x : {kStart - kCell, kStart}) make<Flipblock>(x, kFloor - below);
  hero().y -= 260;
  run(5);
  hold(global.abajo);
  run_until([] { return count<Flipblock>() == 0; });
  run(2);
  EXPECT_GT(hero().vspeed, 6);
}

TEST_F(Modern, SlidesOnThePenguinsBelly) {
  start(KAVRA, PENGUIN);
  run_fast();
  hold(global.abajo);
  run(60);
  EXPECT_EQ(first<Pelto>()->slide, 1);
  EXPECT_GT(hero().hspeed, 2.9) << "hardly slows down";
  release(global.abajo);
  run(20);
  EXPECT_EQ(first<Pelto>()->slide, 0);

  start(KAVRA, PENGUIN, "beach");
  run_fast();
  hold(global.abajo);
  run(5);
  make<Lava_water>(0, kFloor - 100);
  run(5);
  EXPECT_TRUE(hero().isswim);
  EXPECT_EQ(modern().slide, 0) << "the water has risen over him";
}

TEST_F(Modern, DashesUnderWaterAsThePenguinAndStrokesInAllOtherForms) {
  for (int form : {SMALL, PENGUIN}) {
    start(KAVRA, form, "underwater");
    run(20);
    double from = hero().x;
    hold(global.derecha);
    tap(global.saltar);
    run(30);
    EXPECT_EQ(hero().x - from > 40, form == PENGUIN);
    EXPECT_LT(hero().y, kFloor - Hero::kHeight + (form == PENGUIN));
  }
}

TEST_F(Modern, EndsFastStrokesWhereTheWaterEnds) {
  start(KAVRA, SMALL, "beach");
  make<Lava_water>(0, kFloor - 100);
  run(2);
  hold(global.saltar);
  run_until([&] { return first<Pelto>()->new_swim || !hero().isswim; });
  EXPECT_TRUE(snd<"snd_KAVRA_swim2">.playing());
  hero().y = kFloor - 140;
  run(2);
  EXPECT_FALSE(hero().isswim);
  EXPECT_FALSE(snd<"snd_KAVRA_swim2">.playing());
}

TEST_F(Modern, TurnsRoundOutOfASkidAtFullSpeed) {
  run_fast();
  release(global.derecha);
  hold(global.izquierda);
  run(3);
  EXPECT_TRUE(first<Pelto>()->skidnow);
  for (int i = 0; i < 60 && first<Pelto>()->skidnow; ++i) run();
  EXPECT_NEAR(hero().hspeed, -2.1, 0.1);
  EXPECT_TRUE(level()->pmeter >= 6);
  EXPECT_FALSE(sound_skid().playing());
}

TEST_F(Modern, SpinsInTheAirForAMoment) {
  for (bool star : {false, true}) {
    start(KAVRA, BIG);
    if (star) gain_star_power(hero().x, hero().y);
    hold(global.saltar);
    run(20);
    release(global.saltar);
    run(2);
    tap(global.saltar_spin);
    EXPECT_EQ(hero().airspin, 1) << star;
    hero().y -= 200;
    run(60);
    EXPECT_NE(hero().airspin, 1) << star;
  }
}

TEST_F(Modern, KicksNotAgainAfterASpinOrACrouch) {
  for (int key : {global.saltar_spin, global.abajo}) {
    start(KAVRA, BIG);
    hero().kick_pose();
    hold(key);
    run(20);
    release(key);
    for (int i = 0; i < 60; ++i) {
      run(1);
      EXPECT_NE(hero().sprite, KAVRA_kick(false)) << key << " " << i;
    }
  }
}

TEST_F(Modern, IsSeenToSwimAfterAKick) {
  start(KAVRA, BIG, "underwater");
  hero().kick_pose();
  for (int strokes = 0; strokes < 5; ++strokes) {
    tap(global.saltar);
    EXPECT_EQ(hero().sprite, KAVRA_swim()) << strokes;
    run(15);
  }
}

TEST_F(Modern, FidgetsAfterTenSecondsOfWaiting) {
  run(590);
  EXPECT_EQ(hero().sprite, KAVRA_idle(false));
  run(60);
  EXPECT_EQ(hero().sprite, KAVRA_flip());
  hold(global.derecha);
  run(3);
  EXPECT_EQ(modern().flip, 0);
}

// Of the few that are held there is one for each side.
TEST_F(Modern, MovesInEveryPose) {
  constexpr Sprite (*kPoses[])() = {KAVRA_ground_idle,
                                    KAVRA_flip_start,
                                    KAVRA_flip,
                                    KAVRA_walkpipes,
                                    KAVRA_walkhome,
                                    KAVRA_run,
                                    KAVRA_runmax,
                                    KAVRA_jump1,
                                    KAVRA_jump2,
                                    KAVRA_jump3,
                                    KAVRA_triple_jump0,
                                    KAVRA_triple_jump1,
                                    KAVRA_triple_jump2,
                                    KAVRA_triple_jump3,
                                    KAVRA_jump_star,
                                    KAVRA_airspin1,
                                    KAVRA_spinjump,
                                    KAVRA_spincrouch,
                                    KAVRA_groundpound,
                                    KAVRA_groundpound_canceled,
                                    KAVRA_standup,
                                    KAVRA_crouch,
                                    KAVRA_acrouch,
                                    KAVRA_crouch_idle,
                                    KAVRA_crouch_jump,
                                    KAVRA_crouch_fall,
                                    KAVRA_skid,
                                    KAVRA_skid_right,
                                    KAVRA_skid_left,
                                    KAVRA_wall_slide,
                                    KAVRA_hold,
                                    KAVRA_hold_ground,
                                    KAVRA_walkhold,
                                    KAVRA_hold_jump,
                                    KAVRA_hold_spinjump,
                                    KAVRA_hold_airspin,
                                    KAVRA_swim,
                                    KAVRA_swim2,
                                    KAVRA_swim_fall,
                                    KAVRA_swim_hold,
                                    KAVRA_climb_pole,
                                    KAVRA_goal_pole,
                                    KAVRA_standup_pole,
                                    KAVRA_stun,
                                    KAVRA_drill_spin,
                                    KAVRA_peltoclimb_start,
                                    arcon_fly_start,
                                    arcon_fly,
                                    peltoclimb,
                                    peltoshoot,
                                    peltodead};
  constexpr int kSize = 64, kLongest = 2;  // frames that may look alike in a row
  auto look = [](Sprite sprite, int frame) {
    Canvas canvas(kSize, kSize);
    canvas.clear();
    canvas.sprite(sprite, frame, kSize / 2.0, kSize / 4.0);
    return std::vector(canvas.pixels(), canvas.pixels() + kSize * kSize);
  };
  for (int form : {SMALL, BIG, FIRE, PROPELLER, ACORN, PENGUIN})
    for (auto pose : kPoses) {
      global.powerup = form;
      Sprite sprite = pose();
      if (!sprite) continue;
      int alike = 1;
      for (int frame = 1; frame < sprite.frames(); ++frame) {
        alike = look(sprite, frame) == look(sprite, frame - 1) ? alike + 1 : 1;
        ASSERT_LE(alike, kLongest) << sprite.name() << " stands still at " << frame;
      }
    }
}

}  // namespace
