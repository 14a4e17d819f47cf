#include "editor/panels/card_item.h"
#include "editor/panels/palette.h"
#include "tests/editor/desk.h"

namespace {

struct Spot {
  double x, y;  // on the view
};
constexpr Spot kPalette{366, 15}, kSoundMode{18, 15}, kEraser{366, 122}, kRocket{366, 194},
    kZoom{366, 158}, kFirstOfRing{192, 75}, kNext{318, 128}, kBefore{65, 128}, kClose{360, 29},
    kMiddle{200, 120};
Spot card(int place) { return {48.0 + 26 * place, 16}; }

class Panels : public Desk {
 protected:
  void hold_at(Spot spot) {
    input.device_mouse(spot.x, spot.y);
    button(true);
    run(1);
  }
  void tap_at(Spot spot) {
    hold_at(spot);
    let_go();
  }
  void open_palette() {
    tap_at(kPalette);
    run(10);
  }
  bool is_free() { return open_layer() == Layer::desk && is_pointer_free(); }
};

// --- The bar ---------------------------------------------------------------------------------

TEST_F(Panels, CardsChooseWhatAPressPlaces) {
  tap_at(card(11));
  EXPECT_EQ(editing.select_resource, kind<Ground>);
  tap_at(card(6));
  EXPECT_EQ(editing.select_resource, kind<Coin_res>);
  tap_at({200, 100});
  EXPECT_EQ(count<Coin_res>(), 1);
  tap_at({150, 16});  // nothing is placed below the bar
  tap_at(card(6));
  run(30);
  tap_at(card(6));
  EXPECT_EQ(editing.select_resource, kNoKind);
  tap_at(kEraser);
  tap_at(card(6));
  EXPECT_EQ(editing.select_resource, kNoKind) << "the eraser is at work";
  EXPECT_TRUE(exists<Toast>()) << "which it says";
  tap_at(kEraser);
  EXPECT_EQ(editing.cursor, PLACES);
}

TEST_F(Panels, EnterTriesTheLevelThoughTheButtonGivesWayToTheEraser) {
  tap_at(kEraser);
  input.device_mouse(20, 200);
  run(20);
  input.device_key(Keys::kEnter, true);
  run(10);
  EXPECT_FALSE(is_editing());
}

TEST_F(Panels, CardsOfWhatTheLevelHoldsEnoughOfAreGrey) {
  editing.bar[0] = kind<Pink_coin_res>;
  tap_at(card(0));
  for (int i = 0; i < 4; ++i) put<Pink_coin_res>(160 + 16 * i, 300);
  auto& bar = *first<Card_item>();
  EXPECT_FALSE(bar.disabled);
  auto& fifth = put<Pink_coin_res>(160, 200);
  EXPECT_TRUE(bar.disabled);
  EXPECT_EQ(editing.select_resource, kNoKind);
  remove(fifth);
  run(1);
  EXPECT_FALSE(bar.disabled);
}

// --- The palette -----------------------------------------------------------------------------

TEST_F(Panels, PaletteBringsAThingOntoTheBarAndPlacesNothingThere) {
  open_palette();
  tap_at(kNext);
  tap_at(kNext);
  EXPECT_EQ(editor()->panel_circle, 2);
  const auto bar = editing.bar;
  tap_at(kFirstOfRing);
  EXPECT_FALSE(exists<Panel_expand>());
  EXPECT_EQ(editing.select_resource, kind<Coin_res>);
  EXPECT_EQ(editing.bar, bar) << "it holds coins already";
  EXPECT_TRUE(exists<Toast>()) << "which it says";
  run(30);
  open_palette();
  tap_at({220, 80});
  ASSERT_FALSE(exists<Panel_expand>());
  EXPECT_EQ(editing.bar.back(), kind<Coin10_res>);
  EXPECT_EQ(editing.bar.front(), kind<Spring_res>);
  EXPECT_EQ(editing.select_resource, kind<Coin10_res>);
  tap_at({220, 80});
  EXPECT_EQ(count<Coin10_res>(), 0) << "a double click";
  tap_at(kMiddle);
  EXPECT_EQ(count<Coin10_res>(), 1) << "a quick hand";
  open_palette();
  EXPECT_EQ(editor()->panel_circle, 2) << "it opens where it was closed";
}

TEST_F(Panels, PaletteHasFourteenPagesAndAnEnd) {
  open_palette();
  tap_at(kBefore);
  EXPECT_EQ(editor()->panel_circle, 0);
  for (int i = 0; i < 20; ++i) {
    EXPECT_EQ(static_cast<std::size_t>(count<Card_circle>()),
              palette_page(editor()->panel_circle).things.size());
    tap_at(kNext);
  }
  EXPECT_EQ(editor()->panel_circle, kPages - 1);
  for (auto [notches, page] : {std::pair{5, kPages - 6}, {20, 0}, {-1, 1}}) {
    input.device_wheel(notches);
    run(2);
    EXPECT_EQ(editor()->panel_circle, page);
  }
  tap_at(kClose);
  run(15);
  EXPECT_TRUE(is_free());
  EXPECT_EQ(count<Card_circle>() + count<Next_before>() + count<Button_close>(), 0);
}

TEST_F(Panels, PaletteClosedAtOnceBringsTheDeskBack) {
  tap_at(kPalette);
  tap_at(kClose);
  run(20);
  EXPECT_EQ(pointer()->top.state, Slide::IN_PLACE);
  tap_at(card(11));
  EXPECT_EQ(editing.select_resource, kind<Ground>);
}

// --- Sounds ----------------------------------------------------------------------------------

TEST_F(Panels, SoundModeLendsTheBarToSounds) {
  tap_at(card(11));
  tap_at(kSoundMode);
  EXPECT_EQ(editing.select_resource, kNoKind);
  auto& first_card = *first<Card_item>();
  EXPECT_EQ(first_card.obj(), kind<Ubsi_snd_res>);
  editing.ubsi = 1;
  EXPECT_EQ(first_card.obj(), kind<Ahh_snd_res>);
  tap_at(kPalette);
  EXPECT_FALSE(exists<Panel_expand>());
  toggle();  // a test run
  toggle();
  EXPECT_EQ(first_card.obj(), kind<Pswitch_res>);
}

TEST_F(Panels, SoundModePlacesBesideAnOpenPanel) {
  tap_at(kSoundMode);
  tap_at({20, 116});  // the time
  run(20);
  select(kind<Coin_res>);
  tap_at({117, 100});
  EXPECT_EQ(count<Coin_res>(), 0) << "this is the panel";
  tap_at({300, 100});
  EXPECT_EQ(count<Coin_res>(), 1);
}

// --- The tools -------------------------------------------------------------------------------

TEST_F(Panels, RocketClearsTheLevelOnlyWhenItIsHeldLongEnough) {
  put<Coin_res>(200, 300);
  for (int frames : {78, 79}) {
    hold_at(kRocket);
    run(frames - 1);
    let_go();
    run(3);
    EXPECT_EQ(count<Coin_res>(), frames == 78);
  }
  EXPECT_EQ(world.room_width, 1152);
}

TEST_F(Panels, FarViewHidesTheDeskAndGivesItBack) {
  tap_at(kZoom);
  run(40);
  EXPECT_EQ(world.view_width, 768);
  tap_at({374, 12});
  run(40);
  EXPECT_EQ(world.view_width, 384);
  EXPECT_TRUE(is_free());
  EXPECT_EQ(pointer()->right.state, Slide::IN_PLACE);
}

TEST_F(Panels, TabsSlideThePanelsAwayAndBack) {
  const struct {
    Spot in, out;
    Slide Cursor::*slide;
  } kTabs[] = {{{344, 112}, {377, 112}, &Cursor::right},
               {{58, 112}, {4, 112}, &Cursor::left},
               {{192, 36}, {192, 3}, &Cursor::top}};
  for (const auto& tab : kTabs) {
    tap_at(tab.in);
    run(10);
    EXPECT_EQ((pointer()->*tab.slide).state, Slide::OUT);
    tap_at(tab.out);
    run(10);
    EXPECT_EQ((pointer()->*tab.slide).state, Slide::IN_PLACE);
  }
}

// --- What the level is like ------------------------------------------------------------------

// A screen that is not built yet says so and locks nothing.
TEST_F(Panels, CardsAndToolsOpenTheirScreensAndCloseThem) {
  const struct {
    Spot at;
    KindId opens;
    bool again;  // a second press closes it
  } kButtons[] = {{{20, 46}, kind<Apariencia>, true},   {{16, 70}, kind<Bg_selection>, true},
                  {{16, 93}, kind<Autoavance>, true},   {{20, 116}, kind<Time>, true},
                  {{20, 139}, kind<Condiciones>, true}, {{366, 86}, kind<Panel_save_load>, true},
                  {{366, 50}, kind<Edit_menu>, false}};
  for (const auto& button : kButtons) {
    SCOPED_TRACE(kind_name(button.opens));
    tap_at(button.at);
    run(30);
    EXPECT_NE(world.first(button.opens) != nullptr, exists<Toast>());
    if (button.again && !exists<Toast>()) tap_at(button.at);
    if (!button.again) close_sheets();
    remove_all<Toast>();
    run(20);
    EXPECT_EQ(world.first(button.opens), nullptr);
    EXPECT_TRUE(is_free());
  }
}

TEST_F(Panels, SwitchesMuteTheLevelAndShowTheTrail) {
  for (bool on : {true, false}) {
    tap_at({15, 168});
    tap_at({39, 168});
    EXPECT_EQ(global.sounds_level, on);
    EXPECT_EQ(editing.player_trail, on);
  }
}

}  // namespace
