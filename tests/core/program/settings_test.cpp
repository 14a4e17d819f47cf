#include "core/program/settings.h"

#include "core/words/online.h"
#include "editor/toast.h"
#include "engine/picture/screen.h"
#include "engine/sound/sound.h"
#include "tests/core/program/program.h"

namespace {

constexpr const char* kDefaults =
    "0\n1\n0\n37\n38\n40\n32\n0\n87\n83\n65\n68\n\n\n0\n1\n0.25\n0\n1\n0\n1";

struct Settings : Program {
  Persistent& made() { return make<Persistent>(0, 0); }
  std::string written(Persistent& controller) {
    EXPECT_TRUE(write_settings(controller));
    return read_file("Settings.dat").value_or("none");
  }
};

TEST_F(Settings, StartWithTheGamesOwn) {
  Persistent& controller = made();
  read_settings(controller);
  EXPECT_EQ(written(controller), kDefaults);
}

TEST_F(Settings, ComeBackAndCountAfterARestart) {
  constexpr const char* kSaved =
      "1\n3\n1\n90\n88\n67\n80\n2\n38\n40\n37\n39\nmi nivel.trv\nÑandú\n1\n3\n0.26\n1\n0\nLola\n0";
  write_file("Settings.dat", kSaved);
  world.enter(rm_logo);
  run(3);
  EXPECT_TRUE(window().fullscreen);
  EXPECT_TRUE(window().vsync);
  EXPECT_EQ(window().width, 4 * World::kViewWidth);
  EXPECT_EQ(screen.game_image().pixel_width(), World::kViewWidth) << "few details";
  EXPECT_EQ(master_gain(), 0.26);
  EXPECT_EQ(global.lanzar_agarrar, 'Z');
  EXPECT_EQ(global.derecha, Keys::kRight);
  EXPECT_EQ(global.last_level, "mi nivel.trv");
  EXPECT_EQ(online.my1, "Lola");
  global.audiomaster = 0.256;
  EXPECT_EQ(written(controller()), kSaved);
}

// What a line may do to the others: nothing. What makes no sense leaves the start value.
TEST_F(Settings, SurviveLinesThatMakeNoSense) {
  write_file(
      "Settings.dat",
      "yes\n9\n-1\n0\n38 \n1e9\nnan\n7\n\n300\n65\r\n68\n../../key\n\tEva\x1b[2J\n-3\n0\ninf\n2\n"
      "0\n\n0.5");
  Persistent& controller = made();
  read_settings(controller);
  EXPECT_EQ(written(controller),
            "0\n1\n0\n37\n38\n40\n32\n0\n87\n83\n65\n68\n\nEva[2J\n0\n1\n0.25\n0\n0\n0\n1");

  write_file("Settings.dat", "1\n2");  // cut off
  Persistent& next = made();
  read_settings(next);
  EXPECT_EQ(written(next), std::string(kDefaults).replace(0, 3, "1\n2"));
}

TEST_F(Settings, LeaveWhatSomebodyElseChangedMeanwhile) {
  Persistent& controller = made();
  read_settings(controller);
  written(controller);
  write_file("Settings.dat", std::string(kDefaults).replace(6, 2, "90"));  // by hand
  global.effect_star = false;
  const std::vector<std::string> now = split_lines(written(controller));
  EXPECT_EQ(now[3], "90");
  EXPECT_EQ(now[18], "0");
}

TEST_F(Settings, KeepTextsOnTheirLine) {
  Persistent& controller = made();
  online.my1 = "a\n1\n";
  global.name_user = "b\r";
  std::string text = written(controller);
  EXPECT_EQ(split_lines(text).size(), 21u);
  EXPECT_EQ(split_lines(text)[19], "a1");
}

TEST_F(Settings, SayWhenTheyCannotBeSaved) {
  Persistent& controller = made();
  std::filesystem::create_directories(folder / "Settings.dat" / "in the way");
  controller.save_settings();
  ASSERT_TRUE(exists<Toast>());
  EXPECT_EQ(first<Toast>()->icon, 1);
}

TEST_F(Settings, ServerFileIsCopiedOnceAndThenThePlayers) {
  std::filesystem::path shipped = folder / "shipped.dat";
  write_file(shipped, "api_url=\ndrez=ABCDEFG-1234567\ntest_host=a.example\n");
  shipped_server_file = shipped;
  made();
  EXPECT_EQ(online.drez, "ABCDEFG-1234567");
  EXPECT_EQ(online.api_url, "");

  write_file("Server.dat",
             "api_url = http://b.example:80/x\r\ntoken = 123456789\nunknown=1\nno sign\ndrez=");
  made();
  EXPECT_EQ(online.api_url, "http://b.example:80/x/");
  EXPECT_EQ(online.token, "123456789");
  EXPECT_EQ(online.drez, "ABCDEFG-1234567") << "what is missing comes from the shipped file";

  for (const char* damaged :
       {"token=12345678\ndrez=ABCDEFG-123456", "token=12345678x\ndrez=ABCDEFG-123456\xc3\xb1",
        "token=<html>\ndrez=abcdefg-1234567", "token=1234 6789\ndrez=ABCDEFG-12345-7"}) {
    online.token = "987654321";
    write_file("Server.dat", damaged);
    read_server_settings();
    EXPECT_EQ(online.token, "987654321") << damaged;
    EXPECT_EQ(online.drez, "ABCDEFG-1234567") << damaged;
  }

  const std::string too_long(100'000, '#');
  write_file("Server.dat", too_long);
  made();
  EXPECT_EQ(read_file("Server.dat"), too_long) << "it is the player's, also when it makes no sense";
}

}  // namespace
