#include "engine/outside/input.h"

#include <gmock/gmock.h>

namespace {

constexpr int kA = 65, kB = 66;
constexpr Box kView{100, 50, 100 + 383, 50 + 215};

struct InputTest : testing::Test {
  void SetUp() override { input.reset(); }
  void TearDown() override { input.reset(); }
  // The state of a key over some frames: P pressed, h held, R released, - up.
  std::string next_frames(int key, int frames) {
    std::string seen;
    for (int i = 0; i < frames; ++i) {
      input.begin_frame(kView);
      seen += keys.pressed(key) ? 'P' : keys.released(key) ? 'R' : keys.held(key) ? 'h' : '-';
      input.end_frame();
    }
    return seen;
  }
};

TEST_F(InputTest, AKeyIsPressedInOneFrameOnly) {
  input.device_key(kA, true);
  EXPECT_EQ(next_frames(kA, 2), "Ph");
  input.device_key(kA, true);  // the keyboard repeats it
  EXPECT_EQ(next_frames(kA, 1), "h");
  input.device_key(kA, false);
  EXPECT_EQ(next_frames(kA, 2), "R-");
}

TEST_F(InputTest, NothingBetweenTwoFramesIsLost) {
  input.device_key(kA, true);
  input.device_key(kA, false);
  EXPECT_EQ(next_frames(kA, 3), "PR-") << "a quick tap";

  input.device_key(kA, true);
  next_frames(kA, 2);
  input.device_key(kA, false);
  input.device_key(kA, true);
  EXPECT_EQ(next_frames(kA, 2), "Ph") << "let go and pressed again";
}

TEST_F(InputTest, TheGamePressesKeysAtOnce) {
  input.begin_frame(kView);
  keys.press(kA);
  EXPECT_TRUE(keys.pressed(kA));
  input.end_frame();
  input.begin_frame(kView);
  keys.press(kA);
  EXPECT_FALSE(keys.pressed(kA)) << "it was down already";
  EXPECT_TRUE(keys.held(kA));
  keys.release(kA);
  EXPECT_TRUE(keys.released(kA));
  input.end_frame();
  EXPECT_EQ(next_frames(kA, 1), "-");
}

TEST_F(InputTest, AKeyStaysDownWhileAnythingHoldsIt) {
  input.add_touch_key({kA, {0, 0, 9, 9}});
  input.device_key(kA, true);
  input.device_finger(1, 5, 5, true);
  EXPECT_EQ(next_frames(kA, 2), "Ph");
  input.device_key(kA, false);
  EXPECT_EQ(next_frames(kA, 1), "h");
  input.device_finger(1, 5, 5, false);
  EXPECT_EQ(next_frames(kA, 2), "R-");
}

TEST_F(InputTest, TypedTextIsEditedByWholeLetters) {
  input.device_text("año");
  EXPECT_EQ(keys.typed, "") << "counts from the next frame on";
  input.device_key(Keys::kBackspace, true);
  input.device_key(Keys::kBackspace, true);  // repeats while it is held
  next_frames(kA, 1);
  EXPECT_EQ(keys.typed, "a");
  input.device_text("\x1b\tb");
  next_frames(kA, 1);
  EXPECT_EQ(keys.typed, "ab") << "no control characters";
  for (int i = 0; i < 1000; ++i) input.device_text("ñ");
  next_frames(kA, 1);
  EXPECT_EQ(keys.typed.size(), 1024u) << "nobody reads it: only the latest is kept";
}

TEST_F(InputTest, TheMouseIsSeenInRoomAndView) {
  input.device_mouse(10, 20);
  input.device_wheel(2);
  input.device_wheel(-1);
  input.device_button(Mouse::left, true);
  input.begin_frame(kView);
  EXPECT_EQ(mouse.x, 110);
  EXPECT_EQ(mouse.y, 70);
  EXPECT_EQ(mouse.wheel, 1);
  EXPECT_TRUE(mouse.pressed(Mouse::left));
  input.end_frame();
  input.begin_frame({0, 0, 767, 431});  // zoomed out to twice the area
  EXPECT_EQ(mouse.x, 20);
  EXPECT_EQ(mouse.wheel, 0);
  EXPECT_FALSE(mouse.pressed(Mouse::left));
}

TEST_F(InputTest, FingersHoldTouchKeys) {
  int first = input.add_touch_key({kA, {-10, 100, 29, 139}});
  int second = input.add_touch_key({kA, {20, 100, 59, 139}});
  input.add_touch_key({kB, {300, 100, 331, 131}});
  input.device_finger(7, 5, 110, true);
  input.device_finger(8, 310, 110, true);
  EXPECT_EQ(next_frames(kA, 1), "P");
  EXPECT_TRUE(keys.held(kB));
  input.device_finger(7, 50, 110, true);  // slides to the other key of the same code
  EXPECT_EQ(next_frames(kA, 1), "h");
  input.remove_touch_key(first);
  EXPECT_EQ(next_frames(kA, 1), "h");
  input.remove_touch_key(second);
  EXPECT_EQ(next_frames(kA, 1), "R") << "a removed key lets go";
  EXPECT_TRUE(keys.held(kB));
  input.device_finger(8, 200, 50, true);
  EXPECT_EQ(next_frames(kB, 1), "R");
}

TEST_F(InputTest, TheFirstFingerIsTheMouse) {
  input.device_finger(7, 30, 40, true);
  input.device_finger(8, 300, 40, true);
  input.begin_frame(kView);
  EXPECT_TRUE(mouse.pressed(Mouse::left));
  EXPECT_EQ(mouse.screen_x, 30);
  input.end_frame();
  input.device_finger(7, 30, 40, false);
  input.device_finger(8, 310, 40, true);
  input.begin_frame(kView);
  EXPECT_TRUE(mouse.released(Mouse::left)) << "the second does not take its place";
  EXPECT_EQ(mouse.screen_x, 30);
}

TEST_F(InputTest, AnUnpluggedPadLetsGo) {
  const Pad& pad = input.pads[4];
  input.device_pad(4, true);
  input.device_pad_button(4, Pad::start, true);
  input.device_pad_stick(4, -0.5, 1);
  next_frames(kA, 1);
  EXPECT_TRUE(pad.connected && pad.pressed(Pad::start));
  EXPECT_EQ(pad.xaxis, -0.5);
  input.device_pad(4, false);
  next_frames(kA, 1);
  EXPECT_TRUE(pad.released(Pad::start));
  EXPECT_EQ(pad.xaxis, 0);
  EXPECT_FALSE(pad.connected);
}

}  // namespace
