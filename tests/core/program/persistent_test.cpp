#include "core/program/persistent.h"

#include <fstream>

#include "engine/picture/screen.h"
#include "frontend/intro.h"
#include "tests/core/program/program.h"

namespace {

using testing::ElementsAre;

struct Controller : Program {
  void SetUp() override {
    Program::SetUp();
    world.enter(rm_logo);
    run();
  }
  // How bright the finished picture's corner is, 0 to 1.
  double brightness() {
    screen.draw();
    return (screen.finished().pixels()[0] & 0xff) / 255.0;
  }
};

// --- The start -------------------------------------------------------------------------------

TEST_F(Controller, LeadsFromTheLogoThroughTheIntro) {
  run(239);
  EXPECT_TRUE(world.in(rm_logo));
  run();
  EXPECT_TRUE(world.in(rm_intro));
  run(60);
  EXPECT_EQ(first<Pelto_intro>()->frame, 0) << "stands still";
  int waited = 0;
  while (first<Intro_controller>() == nullptr ||
         first<Intro_controller>()->ready != Intro_controller::settled) {
    run();
    ASSERT_LT(++waited, 900) << "the letters never come to rest";
  }
  EXPECT_EQ(first<Intro_controller>()->y, 0);
  EXPECT_FALSE(exists<Shell_intro>());
  run(219);
  EXPECT_FALSE(exists<Login_control>());
  run();
  EXPECT_TRUE(exists<Login_control>());
  EXPECT_FALSE(exists<Intro_controller>());
}

TEST_F(Controller, SkipsTheIntroOnceItHasBegun) {
  run(240 + 30 + 20);  // the intro sleeps while the screen darkens
  auto tap = [this](int key) {
    input.device_key(key, true);
    run(2);
    input.device_key(key, false);
    run(2);
  };
  tap(Keys::kEnter);
  EXPECT_TRUE(exists<Intro_controller>()) << "too early";
  run(10);
  tap(Keys::kEnter);
  EXPECT_TRUE(exists<Login_control>());
}

TEST_F(Controller, ChangesToFullScreenAndKeepsThat) {
  auto line = [this] {
    std::string first;
    std::getline(std::ifstream(folder / "Settings.dat") >> std::ws, first);
    return first;
  };
  for (const char* kept : {"1", "0"}) {
    input.device_key(Keys::kF11, true);
    run(3);  // once, however long it is held
    input.device_key(Keys::kF11, false);
    run();
    controller().save_settings();
    EXPECT_EQ(line(), kept);
  }
}

TEST(LineOfTheDay, GreetsOnFeasts) {
  auto line = [](int day, int month, int weekday) {
    std::tm date{};
    date.tm_mday = day;
    date.tm_mon = month - 1;
    date.tm_wday = weekday;
    return line_of_the_day(date);
  };
  EXPECT_EQ(line(24, 12, 0), "Feliz Navidad");
  EXPECT_EQ(line(1, 1, 3), "Feliz Año Nuevo");
  EXPECT_EQ(line(25, 12, 0), "Ya es DOMINGO, ¡A hacer niveles se ha dicho!");
  EXPECT_EQ(line(2, 1, 3), "MIERCOLES");
}

// --- Fades -----------------------------------------------------------------------------------

TEST_F(Controller, ChangesRoomsBehindAFrozenPicture) {
  run(60);
  world.sky = kWhite;
  EXPECT_NEAR(brightness(), 1, 0.01);
  world.enter(rm_intro);
  run(10);
  EXPECT_FALSE(exists<Intro_controller>()) << "the new room sleeps";
  EXPECT_NEAR(brightness(), 1 - 10.0 / 30, 0.02);
  run(19);
  EXPECT_NEAR(brightness(), 1 - 29.0 / 30, 0.02);
  run();
  EXPECT_TRUE(exists<Intro_controller>());
  EXPECT_FALSE(controller().back);
  run(30);
  EXPECT_NEAR(controller().done, 1, 1e-9);
}

TEST_F(Controller, FadesInsideARoomFromTheFirstPicture) {
  run(60);
  world.sky = kWhite;
  screen.draw();
  controller().freeze_and_fade();
  run();
  EXPECT_FALSE(exists<Logo_c>());
  world.sky = kBlack;
  run(20);
  controller().freeze_and_fade();  // begins to darken anew
  run(29);
  EXPECT_FALSE(exists<Logo_c>());
  EXPECT_NEAR(brightness(), 1 - 29.0 / 30, 0.02) << "still the first picture";
  run();
  EXPECT_TRUE(exists<Logo_c>());
}

// A new try sets the counters back at once; nobody sees that before the screen is dark.
TEST_F(Controller, LeavesWithWhatWasSeenLast) {
  run(60);
  world.sky = kWhite;
  screen.draw();
  world.restart_room();
  world.sky = kBlack;
  EXPECT_NEAR(brightness(), 1, 0.01);
  run();
  EXPECT_NEAR(brightness(), 1, 0.05);
}

// Doors begin it in their own step, so that it darkens once in that very frame.
TEST_F(Controller, StaysDarkToTheEndOfAFade) {
  run(60);
  world.sky = kWhite;
  screen.draw();
  controller().freeze_and_fade();
  controller().end_step();
  run(29);
  EXPECT_EQ(controller().mode, Persistent::frozen);
  EXPECT_NEAR(brightness(), 0, 0.01);
  run();
  EXPECT_EQ(controller().mode, Persistent::normal);
  EXPECT_NEAR(brightness(), 1.0 / 30, 0.01);
}

TEST_F(Controller, ShakesThePictureForSixtyFrames) {
  run(60);
  controller().start_shockwave();
  run(59);
  EXPECT_TRUE(controller().shock_enabled);
  EXPECT_NEAR(controller().var_time_var, 1.77, 1e-9);
  run();
  EXPECT_FALSE(controller().shock_enabled);
}

// --- Pads and touch keys ---------------------------------------------------------------------

TEST_F(Controller, PadButtonsPressTheirKeysOnce) {
  struct Case {
    Pad::Button button;
    int key, key_of_last;
  };
  for (const Case& one : {Case{Pad::up, 'W', 'W'},
                          {Pad::right, 'D', 'D'},
                          {Pad::bottom_face, Keys::kUp, Keys::kLeft},
                          {Pad::left_face, Keys::kLeft, Keys::kUp},
                          {Pad::right_face, Keys::kUp, Keys::kUp},
                          {Pad::top_face, Keys::kLeft, Keys::kLeft},
                          {Pad::left_shoulder, Keys::kDown, Keys::kDown},
                          {Pad::right_trigger, Keys::kDown, Keys::kDown},
                          {Pad::start, Keys::kEnter, Keys::kEnter}})
    for (int slot : {0, 4}) {
      SCOPED_TRACE(testing::Message() << "button " << one.button << " of pad " << slot);
      int key = slot == 4 ? one.key_of_last : one.key;
      input.device_pad(slot, true);
      input.device_pad_button(slot, one.button, true);
      int presses = 0;
      for (int i = 0; i < 5; ++i) {
        input.begin_frame(world.view());
        world.frame();
        presses += keys.pressed(key);
        EXPECT_TRUE(keys.held(key));
        input.end_frame();
      }
      EXPECT_EQ(presses, 1);
      input.device_pad(slot, false);  // pulled out while held
      run(2);
      EXPECT_FALSE(keys.held(key));
    }
}

TEST_F(Controller, AStickPressesFromHalfWay) {
  input.device_pad(1, true);
  auto held = [this](double across, double down) {
    input.device_pad_stick(1, across, down);
    run();
    return std::array{keys.held(global.arriba), keys.held(global.abajo),
                      keys.held(global.izquierda), keys.held(global.derecha)};
  };
  EXPECT_THAT(held(0, -0.5), ElementsAre(true, false, false, false));
  EXPECT_THAT(held(0.49, -0.49), ElementsAre(false, false, false, false));
  EXPECT_THAT(held(-1, 0.5), ElementsAre(false, true, true, false));
  input.device_pad(1, false);
  run();
  EXPECT_FALSE(keys.held(global.abajo));
}

TEST_F(Controller, AKeyStaysDownWhileAnythingHoldsIt) {
  input.device_pad(0, true);
  auto presses = [this] {
    int seen = 0;
    for (int i = 0; i < 3; ++i) {
      input.begin_frame(world.view());
      world.frame();
      seen += keys.pressed(global.derecha);
      EXPECT_TRUE(keys.held(global.derecha));
      input.end_frame();
    }
    return seen;
  };
  input.device_pad_button(0, Pad::right, true);
  EXPECT_EQ(presses(), 1);
  input.device_pad_stick(0, 1, 0);
  input.device_key(global.derecha, true);
  EXPECT_EQ(presses(), 0);
  input.device_pad_stick(0, 0, 0);
  EXPECT_EQ(presses(), 0) << "the cross holds it";
  input.device_pad_button(0, Pad::right, false);
  EXPECT_EQ(presses(), 0) << "the keyboard holds it";
  input.device_pad_stick(0, 1, 0);
  input.device_key(global.derecha, false);
  EXPECT_EQ(presses(), 0) << "the stick holds it again";
  input.device_pad(0, false);
  run();
  EXPECT_FALSE(keys.held(global.derecha));
}

TEST_F(Controller, TouchKeysLieWhereTheirLayoutSays) {
  auto touched = [this](double x, double y) {
    input.device_finger(1, x, y, true);
    run();
    int key = 0;
    for (int code = 1; code < 256; ++code)
      if (keys.held(code)) key = code;
    input.device_finger(1, x, y, false);
    run(2);
    return key;
  };
  auto shown = [this] {
    int keys = 0;
    Canvas canvas(1, 1);
    canvas.witness = [&keys](Sprite, double, double, double, const Look&) { ++keys; };
    controller().draw(canvas);
    return keys;
  };
  EXPECT_EQ(touched(40, 110), 0);
  EXPECT_EQ(shown(), 0);
  controller().add_move_keys();
  const int moves = shown();
  controller().add_action_keys();
  EXPECT_GT(moves, 0);
  EXPECT_GT(shown(), moves);
  EXPECT_EQ(touched(40, 110), global.arriba);
  EXPECT_EQ(touched(190, 200), Keys::kEnter);
  EXPECT_EQ(touched(330, 130), global.lanzar_agarrar);
  controller().remove_move_keys();
  EXPECT_EQ(touched(40, 110), 0);
  EXPECT_EQ(touched(310, 170), global.saltar);
  global.vexa_style = true;
  controller().add_action_keys();
  EXPECT_EQ(touched(340, 100), Keys::kCtrl);
  controller().remove_action_keys();
  EXPECT_EQ(touched(340, 100), 0);

  world.enter(rm_editor);  // has no pause key
  run();
  controller().add_action_keys();
  EXPECT_EQ(touched(350, 10), 0);
}

TEST_F(Controller, AShockWaveBendsThePictureAndPasses) {
  auto picture = [] {
    screen.draw();
    const Canvas& seen = screen.finished();
    return std::vector<std::uint32_t>(seen.pixels(),
                                      seen.pixels() + seen.pixel_width() * seen.pixel_height());
  };
  run(120);
  const auto still = picture();
  controller().var_mouse_pos_x = World::kViewWidth;  // the middle
  controller().var_mouse_pos_y = World::kViewHeight;
  controller().start_shockwave();
  run(12);
  const auto bent = picture();
  int changed = 0;
  for (std::size_t i = 0; i < still.size(); ++i) changed += still[i] != bent[i];
  EXPECT_GT(changed, 50);
  EXPECT_LT(changed, static_cast<int>(still.size()) / 2) << "one still sees what is there";
}

}  // namespace
