// Real device events on their way into the game's input.
#include <SDL.h>
#include <gmock/gmock.h>

#include <utility>

#include "engine/outside/gamepads.h"
#include "engine/outside/key_numbers.h"

namespace {

TEST(KeyNumbers, CoverTheKeyboard) {
  static constexpr struct {
    SDL_Scancode scancode;
    SDL_Keycode printed;
    int number;
  } kCases[] = {
      {SDL_SCANCODE_W, SDLK_w, 87},
      {SDL_SCANCODE_Q, SDLK_a, 65},          // another layout: what is printed counts
      {SDL_SCANCODE_A, 0x444, 65},           // letters of another alphabet: the place counts
      {SDL_SCANCODE_1, SDLK_AMPERSAND, 49},  // digits that need Shift
      {SDL_SCANCODE_0, SDLK_0, 48},
      {SDL_SCANCODE_LEFT, SDLK_LEFT, 37},
      {SDL_SCANCODE_KP_ENTER, SDLK_KP_ENTER, 13},
      {SDL_SCANCODE_RCTRL, SDLK_RCTRL, 17},
      {SDL_SCANCODE_KP_0, SDLK_KP_0, 96},
      {SDL_SCANCODE_KP_9, SDLK_KP_9, 105},
      {SDL_SCANCODE_F12, SDLK_F12, 123},
      {SDL_SCANCODE_AUDIOMUTE, SDLK_AUDIOMUTE, 0},
  };
  for (const auto& test : kCases)
    EXPECT_EQ(key_number({test.scancode, test.printed, 0, 0}), test.number) << test.scancode;
}

struct GamepadTest : testing::Test {
  void SetUp() override {
    input.reset();
    SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
    ASSERT_EQ(SDL_Init(SDL_INIT_GAMECONTROLLER), 0) << SDL_GetError();
  }
  void TearDown() override {
    SDL_Quit();
    input.reset();
  }
  static int plug_in() {
    return SDL_JoystickAttachVirtual(SDL_JOYSTICK_TYPE_GAMECONTROLLER, SDL_CONTROLLER_AXIS_MAX,
                                     SDL_CONTROLLER_BUTTON_MAX, 0);
  }
  void frame() {
    for (SDL_Event event; SDL_PollEvent(&event) != 0;) pads.handle(event);
    input.begin_frame({0, 0, 383, 215});
    input.end_frame();
  }
  Gamepads pads;
};

TEST_F(GamepadTest, PadsComeAndGo) {
  int device = plug_in();
  ASSERT_GE(device, 0) << SDL_GetError();
  frame();
  const Pad& pad = input.pads[0];
  ASSERT_TRUE(pad.connected);
  EXPECT_FALSE(input.pads[1].connected);

  SDL_Joystick* stick = SDL_JoystickOpen(device);
  SDL_JoystickSetVirtualButton(stick, SDL_CONTROLLER_BUTTON_A, 1);
  SDL_JoystickSetVirtualAxis(stick, SDL_CONTROLLER_AXIS_LEFTX, -32768);
  SDL_JoystickSetVirtualAxis(stick, SDL_CONTROLLER_AXIS_TRIGGERRIGHT, 32767);
  frame();
  EXPECT_TRUE(pad.pressed(Pad::bottom_face));
  EXPECT_TRUE(pad.pressed(Pad::right_trigger));
  EXPECT_FALSE(pad.held(Pad::left_trigger));
  EXPECT_NEAR(pad.xaxis, -1, 0.001);
  SDL_JoystickClose(stick);

  SDL_JoystickDetachVirtual(device);
  frame();
  EXPECT_FALSE(pad.connected);
  EXPECT_TRUE(pad.released(Pad::bottom_face));
  plug_in();
  frame();
  EXPECT_TRUE(pad.connected) << "the free slot is taken again";
}

TEST_F(GamepadTest, EachButtonAndAxisDoesItsOwn) {
  constexpr std::pair<SDL_GameControllerButton, Pad::Button> kButtons[] = {
      {SDL_CONTROLLER_BUTTON_DPAD_UP, Pad::up},
      {SDL_CONTROLLER_BUTTON_DPAD_DOWN, Pad::down},
      {SDL_CONTROLLER_BUTTON_DPAD_LEFT, Pad::left},
      {SDL_CONTROLLER_BUTTON_DPAD_RIGHT, Pad::right},
      {SDL_CONTROLLER_BUTTON_A, Pad::bottom_face},
      {SDL_CONTROLLER_BUTTON_B, Pad::right_face},
      {SDL_CONTROLLER_BUTTON_X, Pad::left_face},
      {SDL_CONTROLLER_BUTTON_Y, Pad::top_face},
      {SDL_CONTROLLER_BUTTON_LEFTSHOULDER, Pad::left_shoulder},
      {SDL_CONTROLLER_BUTTON_RIGHTSHOULDER, Pad::right_shoulder},
      {SDL_CONTROLLER_BUTTON_BACK, Pad::select},
      {SDL_CONTROLLER_BUTTON_START, Pad::start}};
  constexpr struct {
    SDL_GameControllerAxis axis;
    double across, down;
    int button = -1;
  } kAxes[] = {{SDL_CONTROLLER_AXIS_LEFTX, 1, 0},
               {SDL_CONTROLLER_AXIS_LEFTY, 0, 1},
               {SDL_CONTROLLER_AXIS_RIGHTX, 0, 0},
               {SDL_CONTROLLER_AXIS_RIGHTY, 0, 0},
               {SDL_CONTROLLER_AXIS_TRIGGERLEFT, 0, 0, Pad::left_trigger},
               {SDL_CONTROLLER_AXIS_TRIGGERRIGHT, 0, 0, Pad::right_trigger}};
  const int device = plug_in();
  ASSERT_GE(device, 0) << SDL_GetError();
  frame();
  const Pad& pad = input.pads[0];
  SDL_Joystick* stick = SDL_JoystickOpen(device);
  auto expect_only = [&pad](int button) {
    for (int i = 0; i < Pad::kButtons; ++i)
      EXPECT_EQ(pad.held(static_cast<Pad::Button>(i)), i == button) << i;
  };
  for (const auto& [pressed, button] : kButtons) {
    SCOPED_TRACE(SDL_GameControllerGetStringForButton(pressed));
    SDL_JoystickSetVirtualButton(stick, pressed, 1);
    frame();
    expect_only(button);
    SDL_JoystickSetVirtualButton(stick, pressed, 0);
    frame();
    expect_only(-1);
  }
  for (const auto& [axis, across, down, button] : kAxes) {
    SCOPED_TRACE(SDL_GameControllerGetStringForAxis(axis));
    SDL_JoystickSetVirtualAxis(stick, axis, 32767);
    frame();
    EXPECT_NEAR(pad.xaxis, across, 0.001);
    EXPECT_NEAR(pad.yaxis, down, 0.001);
    expect_only(button);
    SDL_JoystickSetVirtualAxis(stick, axis, button < 0 ? 0 : -32768);
    frame();
  }
  SDL_JoystickClose(stick);
}

}  // namespace
