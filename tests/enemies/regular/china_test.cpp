#include "core/remains/enemy_dead.h"
#include "core/remains/wings_dead.h"
#include "enemies/regular/cralk.h"
#include "enemies/regular/crumblebones.h"
#include "enemies/regular/ossel.h"
#include "hazards/bone.h"
#include "items/blocks/block.h"
#include "mounts/carried/enemyfrozen.h"
#include "tests/drawn_pixels.h"
#include "tests/hero/field.h"

namespace {

class China : public Field {
 protected:
  static constexpr double kX = 600, kY = kFloor - 16;
  // Frames from now until one exists.
  template <class T>
  int frames_until() {
    for (int i = 1; i < 600; ++i) {
      run(1);
      if (exists<T>()) return i;
    }
    return 0;
  }
  int frames_until_spiked(const Cralk& beetle, bool spiked) {
    int frames = 0;
    while ((beetle.stomp == SPIKED) != spiked && frames < 900) run(1), ++frames;
    return frames;
  }
};

TEST_F(China, RiseAgainFromTheirHeap) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    start(style);
    auto& jug = make<Ossel>(kX, kY);
    run(10);
    jug.direct = 1;
    const double fell = jug.x;
    jug.stomped(hero());
    EXPECT_EQ(frames_until<Ossel>(), style == KAVRA ? 320 : 316);
    EXPECT_EQ(first<Ossel>()->direct, 1);
    EXPECT_NEAR(first<Ossel>()->x, fell, 1) << "trembling took it along";

    for (bool big : {false, true}) {
      start(style);
      auto& beetle = big ? make<Cralk_b>(kX, kY) : make<Cralk>(kX, kY);
      run(10);
      EXPECT_NEAR(beetle.bottom(), kFloor, 1);
      beetle.stomped(hero());
      EXPECT_EQ(frames_until<Cralk>(), style == KAVRA ? 372 : 316);
      EXPECT_EQ(first<Cralk>()->is<Cralk_b>(), big);
    }
  }
}

TEST_F(China, LetTheHeroWalkThroughTheirHeap) {
  make<Ossel>(kStart + 40, kY).stomped(hero());
  hold(global.derecha);
  run(80);
  EXPECT_GT(hero().x, kStart + 60);
  EXPECT_TRUE(exists<Crumblebones>());
}

TEST_F(China, AreTroddenDownAndKnockedApartForGoodFromBelow) {
  make<Ossel>(kStart + 4, kY).alarm[Physicsparent::SETS_OFF] = 0;
  hero().y = kFloor - 90;
  hero().state = Hero::AIRBORNE;
  for (int i = 0; i < 60 && !exists<Crumblebones>(); ++i) run(1);
  ASSERT_TRUE(exists<Crumblebones>());
  EXPECT_LT(hero().vspeed, 0);
  run(60);
  ASSERT_TRUE(exists<Pelto>()) << "the heap harms nobody";

  auto& block = make<Block>(kX, kFloor - 64);
  auto& heap = make<Crumblebony>(kX + 8, kFloor - 80);
  run(10);
  const Ref<Crumblebony> bones = heap;
  block.bump_up();
  run(10);
  EXPECT_FALSE(bones);
  EXPECT_EQ(count<Enemy_dead>(), 3);
}

TEST_F(China, LoseTheirWingsFirst) {
  auto& jug = make<Ossel>(kX, kFloor - 90);
  jug.wings = true;
  run(60);
  EXPECT_EQ(jug.x, kX);
  jug.stomped(hero());
  EXPECT_TRUE(exists<Wings_dead>());
  run(60);
  EXPECT_EQ(jug.bottom(), kFloor);
  EXPECT_NE(jug.hspeed, 0);
  jug.stomped(hero());
  EXPECT_TRUE(exists<Crumblebones>());
}

TEST_F(China, LeaveTheirWingsOutsideTheIce) {
  auto& jug = make<Ossel>(kX, kFloor - 90);
  jug.wings = true;
  freeze(jug);
  EXPECT_EQ(count<Wings_dead>(), 1);
}

TEST_F(China, FlyIntoThreePiecesFromAHardBlow) {
  for (double side : {-20.0, 0.0, 20.0}) {
    remove_all<Enemy_dead>();
    Instance& hitter = put<Solid>(kX + side - 8, kY);
    make<Ossel>(kX, kY).die(hitter);
    double sum = 0;
    each<Enemy_dead>([&sum](const Enemy_dead& piece) { sum += piece.hspeed; });
    EXPECT_EQ(count<Enemy_dead>(), 3);
    EXPECT_NEAR(sum, side < 0 ? 0.3 : side > 0 ? -0.3 : 0, 0.001);
    remove(hitter);
  }
}

TEST_F(China, StopToThrowOnlyInPelk) {
  for (Style style : {TESK, PELK}) {
    start(style);
    auto& jug = make<Ossel>(kX, kY);
    run(179);
    EXPECT_NE(jug.hspeed, 0);
    run(10);
    EXPECT_EQ(jug.hspeed == 0, style == PELK);
    run(50);
    EXPECT_EQ(count<Bone>(), style == PELK);
    run(30);
    EXPECT_NE(jug.hspeed, 0) << "goes on";
  }
}

TEST_F(China, PutOutTheirSpikes) {
  constexpr int kOut = 60;     // frames, by then they are
  constexpr int kSpikes = 16;  // px that they cover at least
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    start(style);
    auto& beetle = make<Cralk>(kX, kY);
    // Kavra: the spikes come in 60 frames, shake three times in 76 each and go in 24.
    ASSERT_NEAR(frames_until_spiked(beetle, true), style == KAVRA ? 239 : 190, 1);
    EXPECT_EQ(beetle.hspeed, 0);
    ASSERT_NEAR(frames_until_spiked(beetle, false), style == KAVRA ? 250 : 193, 3);
    run(3);
    EXPECT_NE(beetle.hspeed, 0);

    const int harmless = drawn_pixels(beetle);
    frames_until_spiked(beetle, true);
    run(kOut);
    EXPECT_GT(drawn_pixels(beetle), harmless + kSpikes);
    beetle.special_hit(hero());  // as the claw lets go of it
    run(3);
    EXPECT_EQ(beetle.stomp, ROBUST);
    EXPECT_NE(beetle.hspeed, 0);
  }
}

}  // namespace
