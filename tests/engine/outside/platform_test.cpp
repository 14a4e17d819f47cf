/*
 * Checks how answers from outside reach the object that asked. http_get, http_post and ask_text
 * return without the answer; deliver or a dialog supplies it, and a run of a frame hands it to the
 * asker, here a Toy that collects it in answers. Tests put lambdas into outside in place of the
 * real functions, and they share the global world, input and keys, which is why the fixture resets
 * the first two around each test.
 */
#include "engine/outside/platform.h"

#include <gmock/gmock.h>

#include "engine/outside/input.h"
#include "tests/engine/toys.h"

namespace {

using testing::ElementsAre;

const Room kRoom{"room", 384, 216, nullptr};

struct PlatformTest : testing::Test {
  void SetUp() override {
    world.reset();
    input.reset();
    world.enter(kRoom);
    run_frame();
    asker = &make<Toy>(0, 0);
  }
  void TearDown() override {
    outside = before;
    world.reset();
    input.reset();
  }
  // Copied before a test replaces any of the functions. TearDown puts it back, or lambdas that
  // refer to locals of a finished test would stay in place.
  Outside before = outside;
  Toy* asker = nullptr;
};

TEST_F(PlatformTest, AnAnswerReachesWhoAsked) {
  std::vector<std::string> sent;
  outside.http = [&](int request, const std::string& url, const std::string* body) {
    sent.push_back(url + (body == nullptr ? "" : " " + *body));
    // Delivers while the asking call is still running, the earliest moment possible; the asker
    // must not see it before the next frame.
    deliver(request, true, 200, "hola");
  };
  auto* other = &make<Toy>(0, 0);
  int first = http_get(*asker, "https://x/level");
  int second = http_post(*other, "http://x/login", "a=1");
  EXPECT_THAT(sent, ElementsAre("https://x/level", "http://x/login a=1"));
  EXPECT_TRUE(asker->answers.empty()) << "never inside the asking call";
  run_frame();
  ASSERT_EQ(asker->answers.size(), 1u);
  EXPECT_EQ(asker->answers[0].request, first);
  EXPECT_EQ(asker->answers[0].text, "hola");
  ASSERT_EQ(other->answers.size(), 1u);
  EXPECT_EQ(other->answers[0].request, second);
}

TEST_F(PlatformTest, WhoIsGoneGetsNoAnswer) {
  int request = 0;
  outside.http = [&](int number, const std::string&, const std::string*) { request = number; };
  http_get(*asker, "http://x/");
  world.remove(*asker);
  run_frame();
  // Made after the asker is gone, so that an answer wrongly handed to a successor would show up
  // here.
  auto* newer = &make<Toy>(0, 0);
  deliver(request, true, 200, "late");
  run_frame();
  EXPECT_TRUE(newer->answers.empty());
}

TEST_F(PlatformTest, WhoSleepsGetsTheAnswerWhenItWakes) {
  outside.http = [](int number, const std::string&, const std::string*) {
    deliver(number, true, 200, "early");
  };
  http_get(*asker, "http://x/");
  world.sleep(*asker);
  run_frame();
  world.wake(*asker);
  EXPECT_TRUE(asker->answers.empty());
  run_frame();
  EXPECT_EQ(asker->answers.size(), 1u);
}

TEST_F(PlatformTest, OnlyWebAddressesLeaveTheGame) {
  outside.http = [](int, const std::string& url, const std::string*) { ADD_FAILURE() << url; };
  std::vector<std::string> opened;
  outside.open_web_page = [&](const std::string& url) { opened.push_back(url); };
  for (const char* url : {"file:///etc/passwd", "", "javascript:x", "ftp://x/"}) {
    http_get(*asker, url);
    open_web_page(url);
  }
  open_web_page("https://x/");
  EXPECT_THAT(opened, ElementsAre("https://x/"));
  run_frame();
  // One answer for each of the four refused addresses: the asker hears of the failure although
  // outside.http was not called.
  ASSERT_EQ(asker->answers.size(), 4u);
  EXPECT_FALSE(asker->answers[0].ok);
}

TEST(Form, EncodesEveryValue) {
  EXPECT_EQ(form({{"name", "Año 1 & más"}, {"desc", ""}, {"tags", "a=b,+%"}}),
            "name=A%C3%B1o%201%20%26%20m%C3%A1s&desc=&tags=a%3Db%2C%2B%25");
}

TEST_F(PlatformTest, ATextDialogTakesTheKeyboard) {
  keys.typed = "the game's";
  int name = ask_text(*asker, "Nombre", "ab");
  // Waits behind the first dialog. Backspace and the text go to the first, which turns "ab" into
  // "añ" without the #; Enter accepts that one, and the click then cancels this one.
  ask_text(*asker, "Usuario", "");
  input.device_key(Keys::kBackspace, true);
  input.device_text("ñ#");
  run_frame();
  EXPECT_FALSE(keys.held(Keys::kBackspace));
  input.device_pad(0, true);
  input.device_pad_button(0, Pad::start, true);
  input.device_pad_stick(0, 1, 0);
  run_frame();
  EXPECT_FALSE(input.pads[0].held(Pad::start));
  EXPECT_EQ(input.pads[0].xaxis, 0);
  input.device_key(Keys::kEnter, true);
  run_frame();
  EXPECT_FALSE(keys.pressed(Keys::kEnter)) << "the game does not see it";
  input.device_mouse(230, 100);  // "Cancelar"
  input.device_button(Mouse::left, true);
  run_frame();
  ASSERT_EQ(asker->answers.size(), 2u);
  EXPECT_EQ(asker->answers[0].request, name);
  EXPECT_TRUE(asker->answers[0].ok);
  EXPECT_EQ(asker->answers[0].text, "añ");
  EXPECT_FALSE(asker->answers[1].ok);
  EXPECT_EQ(keys.typed, "the game's");
}

TEST_F(PlatformTest, TheClipboardWorksWithoutAWindow) {
  set_clipboard("AB12");
  EXPECT_EQ(clipboard(), "AB12");
}

}  // namespace
