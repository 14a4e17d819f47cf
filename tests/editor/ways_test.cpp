#include "level/transit/tuberia.h"
#include "tests/editor/desk.h"

namespace {

class Placed_ways : public Desk {
 protected:
  static constexpr auto both = [](KindId kind) { return world.all(kind, true); };
};

TEST_F(Placed_ways, PipesFollowTheKnobInTheirMouth) {
  editor()->y = 0;  // the view goes there
  auto& pipe = put<Tuberia_res>(96, 160);
  press(112, 167);
  for (double y : {152, 136, 120, 104, 88}) {
    point(112, y);
    run(1);
  }
  run(1);
  EXPECT_EQ(pipe.y, 80);
  EXPECT_EQ(pipe.box().height(), 7 * 16);
  let_go();
  run(1);
  press(112, 87);
  for (int i = 0; i < 12; ++i) {
    point(112, pipe.y + 24);
    run(1);
  }
  EXPECT_EQ(pipe.y, 160) << "pushed in again";
  point(140, 184);
  run(12);
  EXPECT_EQ(pipe.direct_t, Mouth::RIGHT);
  let_go();
}

TEST_F(Placed_ways, PipesBecomePairsThatGoTogether) {
  auto& pipe = put<Tuberia_res>(96, 256);
  pipe.transform = 4;
  pipe.switch_variant();
  run(6);
  ASSERT_EQ(both(kind<Tuberia_res>).size(), 2u);
  auto& partner = static_cast<Parent_resource&>(*both(kind<Tuberia_res>).back());
  EXPECT_EQ(partner.x, 128);
  drag(136, 280, 200, 280);
  EXPECT_EQ(partner.x, 192);
  pipe.build_for_play();
  const auto live = both(kind<Tuberia>);
  ASSERT_EQ(live.size(), 2u);
  EXPECT_EQ(live.back()->x, 192);

  press(112, 263);
  for (double x = 136; x < 240; x += 8) {  // turned to its partner, and pulled
    point(x, 280);
    run(12);
  }
  let_go();
  run(20);
  ASSERT_EQ(both(kind<Tuberia_res>).size(), 2u);
  EXPECT_EQ(pipe.right() + 1, partner.x) << "it ends before the other";
  partner.erase();
  EXPECT_TRUE(both(kind<Tuberia_res>).empty());
}

TEST_F(Placed_ways, TheOtherOfAPairStandsBesideItAndClearsItsPlace) {
  const Ref<> beside = put<Rock_res>(112, 272), right = put<Rock_res>(224, 256),
              left = put<Rock_res>(176, 256);
  put<Door_res>(96, 272);
  EXPECT_EQ(both(kind<Door_exit_res>).front()->x, 112);
  EXPECT_FALSE(beside.even_asleep());
  auto& pipe = put<Tuberia_res>(192, 256);
  pipe.transform = 4;
  pipe.switch_variant();
  run(6);
  EXPECT_EQ(both(kind<Tuberia_res>).back()->x, 224);
  EXPECT_FALSE(right.even_asleep());
  EXPECT_TRUE(left.even_asleep());
}

TEST_F(Placed_ways, PipesClearAwayGatesAndCloudsWhichBlocksLeave) {
  for (KindId light : kinds<Oneway_res, Nube_res>) {
    const Ref<> thing = world.make(light, 96, 256);
    run(6);
    put<Qblock_res>(96, 256);
    EXPECT_TRUE(thing);
    put<Tuberia_res>(96, 256);
    EXPECT_EQ(thing.even_asleep(), nullptr);
  }
}

TEST_F(Placed_ways, DoorsBringTheirOther) {
  auto& first = put<Door_res>(96, 256);
  auto& second = put<Door_res>(96, 320);
  ASSERT_EQ(both(kind<Door_exit_res>).size(), 2u);
  auto& exit = static_cast<Parent_resource&>(*both(kind<Door_exit_res>).front());
  EXPECT_EQ(exit.x, 112);
  drag(120, 264, 200, 264);
  EXPECT_EQ(exit.x, 192);
  EXPECT_TRUE(editor()->door_symbols[1]);

  const Ref<> bumper = put<Bumper_res>(192, 256);  // laid over the door
  first.transform = 2;
  first.switch_variant();
  run(8);
  EXPECT_TRUE(bumper);
  ASSERT_EQ(both(kind<Door_lock_exit_res>).size(), 1u);
  EXPECT_EQ(both(kind<Door_lock_exit_res>).front()->x, 192);
  EXPECT_FALSE(editor()->door_symbols[0]);

  second.build_for_play();
  EXPECT_EQ(world.first(kind<Door_exit>)->x, 112);
  remove(*both(kind<Door_exit_res>).front());
  EXPECT_TRUE(both(kind<Door_res>).empty());
  EXPECT_FALSE(editor()->door_symbols[1]);

  const double last = world.room_width - kCell;
  put<Door_res>(last, 256);
  ASSERT_EQ(both(kind<Door_exit_res>).size(), 1u);
  EXPECT_EQ(both(kind<Door_exit_res>).front()->x, last - kCell) << "inside the room";
}

}  // namespace
