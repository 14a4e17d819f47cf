#include <gmock/gmock.h>

#include "core/level/apply_theme.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "editor/panels/condition_panel.h"
#include "editor/panels/scroll_panel.h"
#include "editor/panels/style_panel.h"
#include "editor/panels/theme_panel.h"
#include "editor/panels/time_panel.h"
#include "engine/picture/cels.h"
#include "engine/picture/screen.h"
#include "tests/editor/desk.h"

// The panels that change what the level is like, opened by the cards at the view's left edge.
namespace {

enum Card { STYLE = 47, THEME = 70, SCROLLING = 93, TIME = 116, CONDITION = 139 };  // y on the view
constexpr double kCross = 46;

class LevelPanels : public Desk {
 protected:
  void hold_at(double x, double y) {
    input.device_mouse(x, y);
    button(true);
    run(1);
  }
  void tap_at(double x, double y) {
    hold_at(x, y);
    let_go();
  }
  void open(Card card) {
    tap_at(12, card);
    run(30);
  }
  void expect_closed() {
    run(20);
    EXPECT_TRUE(is_pointer_free());
    EXPECT_EQ(count<Panelparent>(), 0);
  }
};

TEST_F(LevelPanels, CloseByTheirCrossAndGiveWayToEachOther) {
  const struct {
    Card card;
    KindId panel;
    double cross;
  } kPanels[] = {{STYLE, kind<Apariencia>, 161},
                 {THEME, kind<Bg_selection>, 207},
                 {SCROLLING, kind<Autoavance>, 207},
                 {TIME, kind<Time>, 167},
                 {CONDITION, kind<Condiciones>, 331}};
  for (const auto& panel : kPanels) {
    open(panel.card);  // over the one before
    EXPECT_EQ(world.count(panel.panel), 1);
  }
  tap_at(12, CONDITION);  // its own card closes it too
  expect_closed();
  for (const auto& panel : kPanels) {
    open(panel.card);
    tap_at(panel.cross, kCross);
    expect_closed();
  }
}

TEST_F(LevelPanels, ThemeAndTimeOfDayDressTheLevelAtOnce) {
  const struct {
    double x, y;
    Theme theme;
    bool liquid;
  } kCards[] = {
      {84, 66, "ground", false}, {128, 66, "underground", false}, {172, 66, "underwater", false},
      {84, 90, "desert", false}, {128, 90, "snow", false},        {172, 90, "sky", false},
      {84, 114, "forest", true}, {128, 114, "ghost", false},      {172, 114, "airship", false},
      {84, 138, "castle", true}, {128, 138, "fall", false},       {172, 138, "beach", true}};
  for (const auto& card : kCards) {
    open(THEME);
    tap_at(card.x, card.y);
    EXPECT_EQ(global.bg_level, card.theme) << card.theme.name();
    EXPECT_EQ(exists<Lava_water>(), card.liquid) << card.theme.name();
    EXPECT_EQ(level()->levelmusic, level_music(card.theme));
    EXPECT_TRUE(play_button().music_editor.playing());
    expect_closed();
  }
  open(THEME);
  tap_at(120, 163);  // still to come
  EXPECT_TRUE(first<Bg_selection>()->stands_open());
  make_kind<Player_trail>(0, 0);
  tap_at(164, 163);
  EXPECT_TRUE(global.modo_noche);
  EXPECT_TRUE(exists<Player_trail>());
  expect_closed();
}

TEST_F(LevelPanels, ThemesShowTheirStyleToo) {
  constexpr double kDifferent = 8;  // of 255, on average
  struct Card {
    std::string name;
    Canvas picture;
  };
  std::vector<Card> cards;
  for (Sprite sprite : styled<"bg_cards">)
    for (std::string_view theme : Theme::kNames) {
      Canvas canvas(sprite.width(), sprite.height());
      canvas.sprite(sprite, Theme::named(theme)->number(), sprite.xorigin(), sprite.yorigin());
      cards.push_back({std::string(sprite.name()) + ' ' + std::string(theme), std::move(canvas)});
    }
  auto difference = [](const Canvas& a, const Canvas& b) {
    double sum = 0;
    const int pixels = a.pixel_width() * a.pixel_height();
    for (int i = 0; i < pixels; ++i)
      for (int shift : {0, 8, 16})
        sum += std::abs(int(a.pixels()[i] >> shift & 255) - int(b.pixels()[i] >> shift & 255));
    return sum / (3 * pixels);
  };
  for (std::size_t i = 0; i < cards.size(); ++i)
    for (std::size_t j = 0; j < i; ++j)
      EXPECT_GT(difference(cards[i].picture, cards[j].picture), kDifferent)
          << cards[i].name << ", " << cards[j].name;
}

// So that the choice itself holds up no frame.
TEST_F(LevelPanels, UnpackABackdropWhileItsCardIsPointedAt) {
  constexpr std::size_t kBackdrop = 500'000;  // bytes, at least; all else that is new is smaller
  open(THEME);
  release_all_pictures();
  screen.draw();
  const std::size_t before = unpacked_bytes();
  input.device_mouse(128, 90);
  for (int i = 0; i < 2000 && unpacked_bytes() < before + kBackdrop; ++i) {
    run(1);
    screen.draw();
  }
  EXPECT_GE(unpacked_bytes(), before + kBackdrop);
}

TEST_F(LevelPanels, StyleDressesTheLevelAndTakesTheOtherFlowerFromTheHand) {
  const struct {
    double x, y;
    Style style;
  } kCards[] = {{80, 75, ORVO}, {130, 75, TESK}, {80, 100, PELK}, {130, 100, KAVRA}};
  editing.bar[3] = editing.select_resource = kind<Superflower_res>;
  for (const auto& card : kCards) {
    make_kind<Player_trail>(0, 0);
    open(STYLE);
    tap_at(card.x, card.y);
    EXPECT_FALSE(exists<Player_trail>());
    const KindId flower = card.style == ORVO ? kind<Superflower_res> : kind<Fireflower_res>;
    EXPECT_EQ(global.apariencia, card.style);
    EXPECT_EQ(editing.bar[3], flower);
    EXPECT_EQ(editing.select_resource, flower);
    EXPECT_EQ(level()->levelmusic, level_music(global.bg_level));
    expect_closed();
  }
}

TEST_F(LevelPanels, TimeRunsWhileAnArrowIsHeld) {
  open(TIME);
  EXPECT_EQ(level()->leveltime, 300);
  tap_at(117, 64);
  EXPECT_EQ(level()->leveltime, 310);
  hold_at(117, 64);
  input.device_mouse(250, 100);  // the pointer may leave it
  run(12);
  EXPECT_EQ(level()->leveltime, 340);
  run(200);
  let_go();
  EXPECT_EQ(level()->leveltime, 500);
  hold_at(117, 137);
  run(400);
  let_go();
  run(10);
  EXPECT_EQ(level()->leveltime, 10);
  tap_at(115, 166);
  expect_closed();
}

// The letters on the screen, in the order in which they are put down.
std::string written() {
  constexpr int kFirstLetter = ' ', kLetters = 224;  // the strip holds them twice
  std::string all;
  Canvas canvas(1, 1);
  canvas.witness = [&all](Sprite sprite, double frame, double, double, const Look&) {
    if (sprite == spr<"spr_font_ui">)
      all += static_cast<char>(kFirstLetter + static_cast<int>(frame) % kLetters);
  };
  world.draw(canvas);
  return all;
}

TEST_F(LevelPanels, ScrollingIsChosenAndConfirmed) {
  open(SCROLLING);
  EXPECT_THAT(written(), testing::HasSubstr("NingunoLentoNormalRapido"));
  for (int speed : {3, 1, 2, 0, 2}) {
    tap_at(130, 71 + 23 * speed);
    EXPECT_EQ(global.autoavance, speed);
  }
  tap_at(135, 167);
  expect_closed();
}

TEST_F(LevelPanels, ConditionCountsOnceItIsConfirmed) {
  auto up = [this] { tap_at(111, 114); };
  auto down = [this] { tap_at(111, 158); };
  open(CONDITION);
  down();
  EXPECT_EQ(global.condiciones_count, 0);
  up(), up();
  EXPECT_EQ(global.condiciones_count, 2);
  tap_at(280, 97);  // nothing to take away yet
  tap_at(331, kCross);
  expect_closed();
  EXPECT_FALSE(global.condiciones);
  EXPECT_EQ(global.condiciones_count, 0);

  open(CONDITION);
  up(), up();
  tap_at(245, 163);
  expect_closed();
  EXPECT_EQ(global.condiciones_count, 0);
  EXPECT_TRUE(exists<Toast>()) << "why he can't be asked to stay in the water";

  open(CONDITION);
  up(), up(), up(), up();
  EXPECT_EQ(global.condiciones_count, 3);
  tap_at(245, 163);
  expect_closed();
  EXPECT_TRUE(global.condiciones);
  EXPECT_EQ(global.condiciones_count, 3);
  toggle();
  EXPECT_EQ(count<Alert_condicion>(), 1);
  run(180);
  EXPECT_EQ(count<Alert_condicion>(), 0);
  toggle();
  run(20);

  open(CONDITION);
  tap_at(280, 97);
  expect_closed();
  EXPECT_FALSE(global.condiciones);
  EXPECT_EQ(global.condiciones_count, 0);
}

}  // namespace
