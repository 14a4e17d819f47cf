#include "editor/placeholders/placed_sounds.h"

#include "editor/placeholders/placed_tunes.h"
#include "editor/test_run.h"
#include "tests/editor/desk.h"

namespace {

// --- In the editor ---------------------------------------------------------------------------

struct SoundMode : Desk {
  void sound_mode(bool on) {
    level()->editor_sonidos = on;
    run(1);
  }
};

TEST_F(SoundMode, AloneShowsAndTouchesSounds) {
  auto& horn = put<Bocina_snd_res>(160, 320);
  EXPECT_FALSE(horn.visible);
  drag(168, 328, 216, 328);
  EXPECT_EQ(horn.x, 160);

  sound_mode(true);
  EXPECT_TRUE(horn.visible);
  put<Coin_res>(208, 320);
  auto& other = put<Error_snd_res>(256, 320);
  drag(168, 328, 216, 328);
  EXPECT_EQ(horn.x, 208) << "things are not in its way";
  drag(216, 328, 264, 328);
  EXPECT_EQ(horn.x, 208) << "but other sounds are";

  select(kind<Bebe_snd_res>);
  click(216, 328);
  EXPECT_EQ(count<Bebe_snd_res>(), 0);
  click(312, 328);
  EXPECT_EQ(count<Bebe_snd_res>(), 1);

  sound_mode(false);
  select(kind<Coin_res>);
  click(264, 328);
  EXPECT_EQ(count<Coin_res>(), 2) << "sounds are not in the way of things";
  EXPECT_FALSE(other.gone());
}

TEST_F(SoundMode, EndsWithTheRoomAndLeavesNoSoundInHand) {
  sound_mode(true);
  select(kind<Bebe_snd_res>);
  enter(rm_biblioteca);
  enter(rm_editor);
  click(312, 328);
  EXPECT_EQ(world.count(kind<Parent_resource>), 0);
}

TEST_F(SoundMode, LeavesTheEndOfAFireBarAlone) {
  auto& bar = put<Firebar_res>(160, 320);  // it points to the right, four fireballs long
  for (bool sounds : {true, false}) {
    sound_mode(sounds);
    select(sounds ? kind<Bebe_snd_res> : kNoKind);
    press(160 + 8 + 3 * 8, 328);
    EXPECT_EQ(pointer()->move_tuberia, !sounds);
    let_go();
    EXPECT_EQ(count<Bebe_snd_res>(), 1);
  }
  EXPECT_FALSE(bar.gone());
}

TEST_F(SoundMode, PairsChangeIntoEachOtherAndTheirCardFollows) {
  auto& auh = put<Auh_snd_res>(160, 320);
  EXPECT_EQ(auh.properties().icons, (std::vector{6, 7}));
  auh.transform = 1;
  auh.switch_variant();
  run(1);
  EXPECT_EQ(count<Uhh_snd_res>(), 1);
  EXPECT_EQ(count<Auh_snd_res>(), 0);
  EXPECT_EQ(chosen_variant(kind<Auh_snd_res>), kind<Uhh_snd_res>);
  EXPECT_TRUE(put<Boss_snd_res>(200, 320).properties().icons.empty());
}

TEST_F(SoundMode, EverySoundBecomesItsTrigger) {
  // Both families stand in the same order.
  const KindId kFirst = kind<Ubsi_snd_res>, kLast = kind<Bonus_snd_res>;
  for (KindId sound = kFirst; sound <= kLast; ++sound)
    world.make(sound, 160 + 32 * (sound - kFirst), 64);
  run(6);
  std::set<double> signs;
  for (const Instance* sound : world.all(kind<Parent_sounds>, true)) signs.insert(sound->frame);
  EXPECT_EQ(signs.size(), 21U) << "each shows which it is";
  edit_to_play();
  const auto triggers = world.all(kind<Parent_sound_o>, true);
  EXPECT_EQ(triggers.size(), 21U);
  for (const Instance* trigger : triggers)
    EXPECT_EQ(trigger->x, 160 + 32 * (trigger->kind() - kind<Ubsi_or>)) << trigger->kind_name();
}

// --- In play ---------------------------------------------------------------------------------

struct PlacedSounds : testing::Test {
  static constexpr double kSpot = 200, kLow = Stage::kFloor - 16;
  Stage stage{PELK};
  Hero& hero = stage.play();
  void to(double x) {
    stage.run_until([&] {  // the view holds him back
      const bool there = hero.x == x;
      hero.x = x;
      return there;
    });
    stage.run(1);
  }
};

TEST_F(PlacedSounds, PlayOnceForEachVisit) {
  constexpr Sound kHorn = snd<"snd_es_bocina">;
  stage.place<Row<Bocina_or, Parent_sound_o>>(kSpot, kLow);
  to(kSpot);
  ASSERT_TRUE(exists<Efecto_sonido>());
  EXPECT_TRUE(kHorn.playing());
  stage.run(150);
  EXPECT_FALSE(exists<Efecto_sonido>());
  EXPECT_FALSE(kHorn.playing()) << "he still stands there";
  to(100);
  to(kSpot);
  EXPECT_TRUE(kHorn.playing());
  to(100);
  kHorn.stop();
  to(kSpot);
  EXPECT_FALSE(kHorn.playing()) << "what it showed last is still to be seen";
}

TEST_F(PlacedSounds, ScreamShakesTheScreenAndHushesTheMusic) {
  stage.place<Row<Ahh_or, Parent_sound_o>>(kSpot, kLow);
  to(kSpot);
  EXPECT_FALSE(first<Efecto_sonido>()->visible);
  EXPECT_GT(level()->alarm[Levelmanager::SHAKE], 0);
}

struct PlacedTunes : PlacedSounds {
  static constexpr Sound kBoss = snd<"snd_PELK_boss">, kConsole = snd<"snd_q48">;
  static constexpr Sound kBonus = snd<"snd_PELK_bonus">, kLevel = snd<"bgm_ground">;
  void SetUp() override {
    level()->levelmusic = level()->levelmusic_original = kLevel;
    kLevel.song(*level());
    world.room_width = 2000;
    stage.wall(0, Stage::kFloor, 125, 1);
  }
};

TEST_F(PlacedTunes, BossTunePlaysWhileItsTriggerIsNear) {
  stage.place<Row<Boss_or, Placed_tune>>(kSpot, kLow);
  stage.place<Row<Q48_or, Placed_tune>>(kSpot + 100, kLow);
  for (int visit = 0; visit < 2; ++visit) {
    to(kSpot);
    EXPECT_TRUE(exists<Efecto_musica>());
    EXPECT_TRUE(kBoss.playing());
    EXPECT_FALSE(kLevel.playing());
    stage.run(70);
    EXPECT_FALSE(exists<Efecto_musica>());
    to(900);
    stage.run(100);
    EXPECT_FALSE(kBoss.playing());
    EXPECT_TRUE(kLevel.playing());
  }
  to(kSpot);
  stage.run(90);
  to(kSpot + 100);
  EXPECT_TRUE(kBoss.playing()) << "the console waits for its turn";
  stage.run(70);
  to(900);
  stage.run(100);
  EXPECT_TRUE(kConsole.playing());
}

TEST_F(PlacedTunes, BonusTuneEndsThatOfTheBoss) {
  stage.place<Row<Boss_or, Placed_tune>>(kSpot, kLow);
  stage.place<Row<Bonus_or, Placed_tune>>(kSpot + 60, kLow);
  to(kSpot);
  to(kSpot + 60);
  EXPECT_TRUE(kBoss.playing()) << "the first emblem is still shown";
  stage.run(70);
  EXPECT_TRUE(kBonus.playing());
  EXPECT_FALSE(kBoss.playing());
  stage.run(150);
  EXPECT_TRUE(exists<Efecto_musica_bonus>());
  stage.run(15);
  EXPECT_FALSE(exists<Efecto_musica_bonus>());
}

}  // namespace
