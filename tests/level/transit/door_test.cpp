#include "level/transit/door.h"

#include "core/words/sound_pickers.h"
#include "items/pickups/key.h"
#include "level/transit/doorpelto.h"
#include "tests/hero/field.h"
#include "tests/hero/run_meter.h"

namespace {

class Doors : public Field {
 protected:
  static constexpr double kDoor = kFloor - 16, kFar = 900;
  static constexpr int kDoorway = 55;  // frames

  template <class In, class Out>
  void lay_pair(double x = kStart - 8, double far = kFar) {
    near = static_cast<Doorway*>(make_kind<In>(x, kDoor));
    exit = static_cast<Doorway*>(make_kind<Out>(far, kDoor));
    near->join(*exit);
  }
  // Whether he comes out there.
  bool goes_to(double x, int frames = 220) {
    tap(global.arriba);
    for (int i = 0; i < frames && !exists<Pelto>(); ++i) run();
    run(2);
    return exists<Pelto>() && std::abs(hero().x - x) < 12;
  }

  Ref<Doorway> near, exit;
};

TEST_F(Doors, LeadToEachOtherWhileTheTimerWaits) {
  lay_pair<Door, Door_exit>();
  level()->alarm[Levelmanager::TIMER] = 40;
  tap(global.arriba);
  ASSERT_TRUE(exists<Doorpelto>());
  run(54);
  EXPECT_TRUE(exists<Doorpelto>());
  run(2);
  EXPECT_TRUE(exists<Doorpelto_exit>() || !exists<Doorpelto>());
  for (int i = 0; i < 80 && !exists<Pelto>(); ++i) run();
  EXPECT_NEAR(level()->alarm[Levelmanager::TIMER], 40 - 25, 2) << "it went on when he was seen";
  EXPECT_EQ(hero().x, kFar + 8);
  EXPECT_EQ(hero().direct, 1);
  tap(global.arriba);
  EXPECT_TRUE(exists<Pelto>()) << "not at once back";
  run(30);
  EXPECT_TRUE(goes_to(kStart));
}

TEST_F(Doors, StandOpenUntilHeHasGoneThrough) {
  constexpr int kOpens = 28;
  lay_pair<Door, Door_exit>();
  tap(global.arriba);
  run(kOpens);
  for (int i = kOpens; i < kDoorway - 1; ++i, run()) EXPECT_EQ(near->frame, 2) << i;
}

TEST_F(Doors, TakeInWhoFloatsBeforeThemInHisBalloon) {
  start(PELK, BALLOON);
  lay_pair<Door, Door_exit>();
  run(30);
  EXPECT_TRUE(goes_to(kFar + 8));
}

TEST_F(Doors, LetTheGiantOutBesideAWall) {
  for (double wall : {-kCell, kCell}) {
    start(ORVO, GIANT);
    lay_pair<Door, Door_exit>();
    for (int row = -1; row < 4; ++row) put<Solid>(kFar + wall, kDoor - kCell * row);
    EXPECT_TRUE(goes_to(kFar + 8)) << wall;
    const double there = hero().x;
    run(20);
    EXPECT_EQ(hero().x, there) << "he stood in the wall";
  }
}

TEST_F(Doors, AreHeardToOpenBeforeHimAndToCloseBehindHim) {
  const char* const kOpen[] = {"snd_ORVO_door_open", "snd_ORVO_door_open", "snd_door_open",
                               "snd_KAVRA_door_open"};
  const char* const kClose[] = {"snd_ORVO_door_close", "snd_ORVO_door_close", "snd_door_close",
                                "snd_KAVRA_door_close"};
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    start(style);
    lay_pair<Door, Door_exit>();
    const Sound opens = sound_named(kOpen[style]), closes = sound_named(kClose[style]);
    tap(global.arriba);
    EXPECT_TRUE(opens.playing() && !closes.playing()) << style;
    run(kDoorway);
    opens.stop();
    for (int i = 0; i < 100 && !closes.playing(); ++i) run();
    EXPECT_TRUE(closes.playing() && !opens.playing()) << style;
  }
}

TEST_F(Doors, TheRunMeterIsSilentBehindThem) {
  lay_pair<Door, Door_exit>();
  global.apariencia = TESK;
  set_run_meter(6);
  run();
  EXPECT_TRUE(snd<"snd_pmeter">.heard());
  tap(global.arriba);
  EXPECT_FALSE(exists<Pelto>());
  EXPECT_FALSE(snd<"snd_pmeter">.playing());
}

TEST_F(Doors, AreThereWhileTheSwitchSongPlays) {
  lay_pair<Door_switch, Door_switch_exit>();
  tap(global.arriba);
  EXPECT_TRUE(exists<Pelto>());
  level()->pswitch_on();
  run();
  tap(global.arriba);
  EXPECT_FALSE(exists<Pelto>());
  level()->stop_level_music();
  for (int i = 0; i < 200 && !exists<Pelto>(); ++i) run();
  EXPECT_EQ(hero().x, kFar + 8) << "who is in goes on";
}

TEST_F(Doors, AreUnlockedForGoodWithOneKey) {
  lay_pair<Door_lock, Door_lock_exit>();
  tap(global.arriba);
  EXPECT_TRUE(exists<Pelto>());
  global.keys = 2;
  make<Key_fallow>(hero().x, hero().y);
  const Sprite locked = exit->sprite;
  EXPECT_TRUE(goes_to(kFar, 300));
  EXPECT_NE(exit->sprite, locked);
  EXPECT_EQ(global.keys, 1);
  run(45);
  EXPECT_TRUE(goes_to(kStart));
  EXPECT_EQ(global.keys, 1);
  EXPECT_TRUE(exists<Key_fallow>());
}

}  // namespace
