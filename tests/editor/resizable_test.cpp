#include "editor/placeholders/resizable.h"

#include "core/words/pickers.h"
#include "editor/desk.h"
#include "level/gadgets/plataforma.h"
#include "level/land/groundparent.h"
#include "level/land/models.h"
#include "tests/editor/desk.h"

namespace {

class Resizables : public Desk {
 protected:
  template <class T>
  Resizable& put(double x, double y) {
    return static_cast<Resizable&>(Desk::put<T>(x, y));
  }
};

TEST_F(Resizables, FollowTheirKnobCellByCell) {
  auto& board = put<Platform_res>(160, 256);
  press(216, 264);
  for (double x : {232, 248, 264}) point(x, 264), run(1);
  run(1);
  EXPECT_EQ(board.size_x, 7);
  EXPECT_EQ(board.box().right, 160 + 7 * 16 - 1);
  point(330, 264);
  run(3);
  EXPECT_EQ(board.size_x, 7) << "it does not leap after the pointer";
  for (double x = 264; x > 150; x -= 16) point(x, 264), run(1);
  EXPECT_EQ(board.size_x, 3) << "no shorter";
  let_go();
  EXPECT_EQ(board.x, 160);

  auto& vine = put<Vine_res>(304, 288);
  press(312, 296);
  point(312, 280), run(2);
  let_go();
  EXPECT_EQ(vine.size_y, 4);
  EXPECT_EQ(vine.y, 272);
  press(312, 328);
  point(312, 344), run(2);
  let_go();
  EXPECT_EQ(vine.size_y, 5);
  EXPECT_EQ(vine.y, 272);

  auto& hill = put<Semisolid_platform1>(224, 304);
  press(264, 312);
  point(280, 296), run(2);
  let_go();
  EXPECT_EQ(hill.size_x, 4);
  EXPECT_EQ(hill.size_y, 4);
  EXPECT_EQ(hill.y, 288);
  EXPECT_EQ(hill.box().height(), 16) << "its body leaves room for others";
}

TEST_F(Resizables, StopAtTheRoomsEdgeAndBeforeTheStart) {
  editor()->y = 0;
  run(2);
  for (double x : {208, 32}) {  // the second grows towards the place over the first ground
    auto& vine = put<Vine_res>(x, x == 208 ? 32 : 288);
    const Ref<> kept = vine;
    const bool down = x == 32;
    editor()->y = down ? 320 : 0;
    run(2);
    double at = vine.y + (down ? vine.size_y - 0.5 : 0.5) * kCell;
    press(x + 8, at);
    for (int i = 0; i < 8; ++i) point(x + 8, at += down ? kCell : -kCell), run(2);
    let_go();
    run(5);
    ASSERT_TRUE(kept);
    EXPECT_GE(vine.y, 0);
  }
  EXPECT_FALSE(first<Arrow_lock>()->is_blocked());
}

TEST_F(Resizables, GrowIntoNoGroundThatStaysButLeaveIt) {
  const auto& goal = *first<Ground3>();
  first<Pelto_editor>()->x = editor()->x = goal.x;
  run(60);
  auto pull_down = [this](const Resizable& tower, int cells) {
    double at = tower.y + (tower.size_y - 0.5) * kCell;
    press(tower.x + 8, at);
    for (int i = 0; i < std::abs(cells); ++i)
      point(tower.x + 8, at += cells > 0 ? kCell : -kCell), run(2);
    let_go();
    run(2);
  };
  auto& tower = put<Cactorre_res>(goal.x + 32, goal.y - 5 * kCell);
  pull_down(tower, 3);
  EXPECT_EQ(tower.size_y, 5) << "it stands on the ground";
  auto& sunk = put<Cactorre_res>(goal.x + 64, goal.y - 2 * kCell);  // of an older level
  pull_down(sunk, -1);
  EXPECT_EQ(sunk.size_y, 3);
}

TEST_F(Resizables, AVineDrawnOverABlockStaysThereWhenItIsClicked) {
  Desk::put<Qblock_res>(160, 304);
  const Ref<> vine = put<Vine_res>(160, 256);
  press(168, 296);
  point(168, 312), run(2);
  let_go();
  ASSERT_EQ(vine->bottom(), 319);
  click(168, 280);
  EXPECT_TRUE(vine);
}

TEST_F(Resizables, ABridgeClearsWhatItWasDrawnOver) {
  put<Puente_res>(160, 256);
  const Ref<> coin = Desk::put<Coin_res>(208, 256), far = Desk::put<Coin_res>(240, 256);
  press(200, 264);
  point(216, 264), run(2);
  EXPECT_TRUE(coin);
  let_go();
  run(2);
  EXPECT_FALSE(coin);
  EXPECT_TRUE(far);
}

TEST_F(Resizables, LeaveWhatLiesOnThemWhenTheirKnobIsOnlyClicked) {
  for (const auto& [kind, knob] : {std::pair{kind<Puente_res>, 40}, {kind<Tuberia_res>, 16}}) {
    Instance& thing = *world.make(kind, 160, 320);
    run(20);
    const Ref<> sound = Desk::put<Ubsi_snd_res>(160, 320);
    click(160 + knob, 327);
    run(10);
    EXPECT_TRUE(sound.even_asleep()) << kind_name(kind);
    remove(thing);
  }
}

TEST_F(Resizables, TakenUpRightAfterTheirKnobTheyClearNothingOnTheirWay) {
  for (const auto& [kind, knob] : {std::pair{kind<Puente_res>, 40}, {kind<Tuberia_res>, 16}}) {
    Instance& thing = *world.make(kind, 160, 320);
    const Ref<> block = Desk::put<Qblock_res>(240, 320);
    run(20);
    click(160 + knob, 327);
    press(163, 332);
    point(243, 332), run(3);
    point(163, 332), run(3);
    let_go();
    EXPECT_TRUE(block) << kind_name(kind);
    remove(thing);
  }
}

TEST_F(Resizables, BecomeWhatTheyShow) {
  auto& board = put<Platform_res>(160, 256);
  board.size_x = 6;
  click(208, 264);
  click(208, 264);
  EXPECT_EQ(board.direct_t, Plataforma::UP);
  auto& hill = put<Mushroom_platform_res>(288, 224);
  hill.transform = 2;
  hill.switch_variant();
  hill.size_x = 5;
  hill.size_y = 6;
  EXPECT_EQ(put<Mushroom_platform_res>(96, 128).color, 2) << "the next one, too";
  toggle();
  const auto& lift = *first<Plataforma>();
  EXPECT_EQ(lift.direct_t, Plataforma::UP);
  EXPECT_EQ(lift.box().width(), 96);
  const auto& live = *first<Modelsizable>();
  EXPECT_EQ(live.sprite, mushroom_platform_sprite(2));
  EXPECT_EQ(live.size_y, 6);
  toggle();
  EXPECT_FALSE(exists<Plataforma>());

  board.transform = 1;
  board.switch_variant();
  auto& loose = static_cast<Resizable&>(*world.first(kind<Platform_blue_res>));
  EXPECT_EQ(loose.size_x, 6);
}

TEST_F(Resizables, KeepTheSizeAtWhichTheirKnobWasLetGo) {
  auto& board = put<Platform_res>(160, 256);
  auto shows_knob = [&] {
    bool shown = false;
    Canvas canvas(1, 1);
    canvas.witness = [&](Sprite sprite, double, double, double, const Look&) {
      shown |= std::string_view(sprite.name()).starts_with("spr_move_");
    };
    board.draw(canvas);
    return shown;
  };
  point(20, 100), run(2);
  EXPECT_FALSE(shows_knob());
  point(216, 264), run(2);
  EXPECT_TRUE(shows_knob());
  press(216, 264);
  point(232, 264), run(1);
  let_go();
  run(20);
  EXPECT_EQ(board.size_x, 5);
}

}  // namespace
