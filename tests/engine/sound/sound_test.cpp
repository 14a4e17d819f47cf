/*
 * Plays made-up sounds and moves time on by calling sound_frame, then checks through Sound and
 * Voice what still plays and what is heard. A Sound stands for all its copies, a Voice for one
 * copy. The heads loaded for the suite give lengths in frames but no recording data, so the tests
 * are about the rules of playing and not about samples. World and sounds are global and are reset
 * around each test.
 */
#include "engine/sound/sound.h"

#include <gmock/gmock.h>

#include <cstring>

#include "engine/outside/pak.h"
#include "engine/outside/platform.h"
#include "engine/sound/heard.h"
#include "engine/sound/sound_format.h"
#include "tests/engine/toys.h"

namespace {

constexpr Sound kJingle = snd<"snd_test_jingle">;  // 60 frames
constexpr Sound kSong = snd<"bgm_test_song">;      // 90 frames

PakRecord record(std::string_view name, std::uint32_t frames) {
  // The returned record points into its head, so the heads must outlive it. Each is allocated on
  // its own because growing the vector would otherwise move them.
  static std::vector<std::unique_ptr<SoundHead>> heads;
  heads.push_back(std::make_unique<SoundHead>());
  heads.back()->frames = frames;
  std::span head(reinterpret_cast<const std::uint8_t*>(heads.back().get()), sizeof(SoundHead));
  return {AssetKind::sound, name, head, {}, 0};
}

struct SoundTest : testing::Test {
  static void SetUpTestSuite() {
    load_sounds({record("snd_test_jingle", 60), record("bgm_test_song", 90),
                 record("bgm_test_only_in_file", 7)});
  }
  void SetUp() override {
    world.reset();
    reset_sounds();
    enter();
  }
  void TearDown() override {
    reset_sounds();
    world.reset();
  }
  static void enter() {
    static constexpr Room kRoom{"room", 800, 432, nullptr};
    world.enter(kRoom);
    // Entering takes effect in a frame, so one is run before a test makes its things.
    run_frame();
  }
  static void run(int frames) {
    for (int i = 0; i < frames; ++i) sound_frame();
  }
  // Frames until it is silent.
  static int rest(Sound sound) {
    int frames = 0;
    // The limit of 1000 ends the wait for a sound that loops or is paused.
    for (; sound.playing() && frames < 1000; ++frames) sound_frame();
    return frames;
  }
};

TEST_F(SoundTest, ASoundPlaysAsLongAsItIs) {
  kJingle.play();
  EXPECT_EQ(rest(kJingle), 60);
  EXPECT_FALSE(Sound().play());
  EXPECT_FALSE(Sound().playing());
}

TEST_F(SoundTest, PauseStopsTheClockAndCountsAsPlaying) {
  kJingle.play();
  run(20);
  kJingle.pause();
  // Far longer than the sound itself: the 40 frames left after the first 20 must still be there.
  run(500);
  EXPECT_TRUE(kJingle.playing() && kJingle.paused());
  kJingle.resume();
  EXPECT_FALSE(kJingle.paused());
  EXPECT_EQ(rest(kJingle), 40);
}

TEST_F(SoundTest, PitchShortensWhatIsLeftAndGainDoesNot) {
  kSong.play();
  // Muting in both ways must not change the time. After 24 of 90 frames 66 are left, which take 60
  // at pitch 1.1.
  kSong.gain(0);
  master_gain(0);
  run(24);
  kSong.pitch(1.1);
  EXPECT_EQ(rest(kSong), 60) << "66 frames at 1.1";
  // The pitch is set before playing and holds for the copy begun next: 90 frames at half pitch
  // last 180.
  kSong.pitch(0.5);
  kSong.play();
  EXPECT_EQ(rest(kSong), 180);
}

TEST_F(SoundTest, ALoopEndsOnlyWhenStopped) {
  Voice loop = kSong.loop(make<Wall>(0, 0));
  Voice once = kSong.play();
  // 100 frames outlast the song's 90, so the single copy is over and the loop has begun again.
  run(100);
  EXPECT_TRUE(loop);
  EXPECT_FALSE(once);
  for (int i = 0; i < 500; ++i) kJingle.play();
  EXPECT_TRUE(loop) << "however much else plays";
  kSong.stop();
  EXPECT_FALSE(kSong.playing());
  EXPECT_TRUE(kJingle.playing());
}

TEST_F(SoundTest, CopiesAreStoppedRewoundAndRestarted) {
  Voice first = kJingle.play();
  run(10);
  Voice second = kJingle.play();
  run(10);
  first.stop();
  first.stop();
  // Rewinding a stopped copy must not bring it back.
  first.rewind();
  EXPECT_FALSE(first);
  EXPECT_TRUE(kJingle.playing());
  second.rewind();
  // The second copy had played 10 frames. Rewound, it has one left after 59 more; otherwise it
  // would have ended after 50.
  run(59);
  EXPECT_TRUE(second);
  Voice third = kJingle.restart();
  EXPECT_FALSE(second);
  EXPECT_TRUE(third);
  stop_all_sounds();
  EXPECT_FALSE(third);
}

TEST_F(SoundTest, BelongsToItsOwner) {
  Ref<Wall> owner;
  // The owner is reached through even_asleep where it may sleep, because the plain Ref is empty
  // then.
  const std::pair<const char*, std::function<void()>> kEnds[] = {
      {"removed", [&] { remove(*owner.even_asleep()); }},
      {"removed asleep", [&] { world.sleep(*owner), remove(*owner.even_asleep()); }},
      {"dropped", [&] { world.drop(*owner); }},
      {"dropped with its room", [] { enter(); }}};
  for (const auto& [how, end] : kEnds) {
    owner = make<Wall>(0, 0);
    const Voice voices[] = {kSong.loop(*owner), kSong.song(*owner), kJingle.play(*owner),
                            kJingle.tune(*owner)};
    // A copy without an owner outlasts every one of these ends, even the change of room.
    Voice other = kJingle.play();
    run(10);
    for (const Voice& voice : voices) EXPECT_TRUE(voice) << how;
    end();
    for (const Voice& voice : voices) EXPECT_FALSE(voice) << how;
    EXPECT_FALSE(kSong.playing()) << how;
    EXPECT_TRUE(other) << how;
    other.stop();
  }
}

TEST_F(SoundTest, RestsWhileItsOwnerDoesButMusicPlaysOn) {
  auto &owner = make<Wall>(0, 0), &cause = make<Wall>(0, 0);
  // Both kinds of rest are tried: sleep, and a stillness that lets toys go on while the owner, a
  // Wall, is halted.
  const std::pair<std::function<void()>, std::function<void()>> kRests[] = {
      {[&] { world.sleep(owner); }, [&] { world.wake(owner); }},
      {[&] { world.stand_still(cause, [](const Instance& thing) { return thing.is<Toy>(); }); },
       [&] { world.go_on(cause); }}};
  for (const auto& [begin, end] : kRests) {
    Voice noise = kJingle.play(owner), tune = kSong.tune(owner);
    run(20);
    begin();
    EXPECT_TRUE(kJingle.paused() && !kJingle.heard());
    EXPECT_TRUE(!kSong.paused() && kSong.heard());
    // The song has had 120 frames by now and is over, while the jingle still has 40 of its 60.
    run(100);
    EXPECT_FALSE(tune);
    EXPECT_TRUE(noise);
    end();
    EXPECT_TRUE(kJingle.heard());
    EXPECT_EQ(rest(kJingle), 40);
  }
}

TEST_F(SoundTest, ALoopFollowsACondition) {
  auto &one = make<Wall>(0, 0), &other = make<Wall>(0, 0);
  for (bool wanted : {true, true, false, false, true}) {
    kSong.loop_while(wanted, one);
    kSong.loop_while(true, other);
    // 200 frames are more than two lengths of the song, so what still plays must be looping.
    run(200);
    EXPECT_TRUE(kSong.playing());
    // Stopping for one owner leaves the other's loop, so the song goes on exactly when it was
    // wanted for the first.
    kSong.stop(other);
    EXPECT_EQ(kSong.playing(), wanted);
  }
}

TEST_F(SoundTest, ASilenceIsLiftedOrEndsWhatItCovered) {
  for (bool lifted : {true, false}) {
    Voice before = kJingle.play();
    run(10);
    {
      Silence silence;
      EXPECT_FALSE(kJingle.heard());
      kSong.play();
      EXPECT_TRUE(kSong.heard()) << "what begins in it";
      run(30);
      // Lifted, the jingle goes on with the 50 frames it had left, for its clock stood still.
      // Otherwise the end of the scope ends it.
      if (lifted) silence.lift();
    }
    EXPECT_EQ(before.playing(), lifted);
    EXPECT_TRUE(kSong.heard());
    EXPECT_EQ(rest(kJingle), lifted ? 50 : 0);
    stop_all_sounds();
  }
}

TEST_F(SoundTest, ACopyHasAPitchOfItsOwn) {
  Voice low = kJingle.play(), high = kJingle.play();
  low.pitch(0.5);
  high.pitch(2);
  // At pitch 2 the 60 frames last 30, at 0.5 they last 120.
  run(30);
  EXPECT_TRUE(low && !high);
  run(90);
  EXPECT_FALSE(low);
}

TEST_F(SoundTest, OfManyEqualCopiesOnlyTheNewestAreHeard) {
  const auto heard = [](Sound sound) {
    return std::ranges::count(heard_now(), sound, &Heard::sound);
  };
  const Voice loop = kSong.loop(make<Wall>(0, 0)), first = kJingle.play();
  for (int i = 0; i < 40; ++i) {
    kSong.play();
    kJingle.play();
    run(1);
    EXPECT_LE(heard(kJingle), 4);
  }
  // With the 40 frames above this makes 59, one short of the first copy's end, although it was no
  // longer among the newest.
  run(19);
  EXPECT_TRUE(first) << "for the rules it plays on";
  run(1);
  EXPECT_FALSE(first);
  run(90);
  EXPECT_TRUE(loop);
  EXPECT_EQ(heard(kSong), 1) << "a loop comes back";

  // Six copies exceed the limit of four, but their pitches differ, so they do not count as equal.
  for (double pitch : {0.5, 0.6, 0.7, 0.8, 0.9, 1.0}) kJingle.play().pitch(pitch);
  run(1);
  EXPECT_EQ(heard(kJingle), 6) << "a chord is whole";
}

TEST_F(SoundTest, TheAssetFileBringsSoundsThatNoCodeNames) {
  Sound sound = sound_named("bgm_test_only_in_file");
  ASSERT_TRUE(sound);
  EXPECT_STREQ(sound.name(), "bgm_test_only_in_file");
  EXPECT_EQ(sound.frames(), 7);
  EXPECT_TRUE(sound.recorded());
  EXPECT_EQ(sound_named("snd_test_jingle"), kJingle);
  EXPECT_FALSE(sound_named("snd_unheard_of"));
  EXPECT_FALSE(sound_named(""));
}

}  // namespace
