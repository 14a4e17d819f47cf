#include "editor/panels/liquid_card.h"

#include "core/level/apply_theme.h"
#include "level/land/lava_water.h"
#include "tests/editor/desk.h"

namespace {

class LiquidCard : public Desk {
 protected:
  void tap_at(double x, double y) {
    input.device_mouse(x, y);
    button(true);
    run(1);
    let_go();
  }
  void open() {
    tap_at(42, 70);
    run(20);
  }
  // By rows, from where it is.
  template <class Handle>
  void drag_handle(int rows) {
    const auto& handle = *first<Handle>();
    const double x = handle.x + 8, y = handle.y + 8;
    drag(x, y, x, y + 16 * rows);
    run(2);
  }
};

TEST_F(LiquidCard, SetsHowHighItStandsAndRises) {
  open();
  EXPECT_FALSE(exists<Water_level_control>()) << "the meadow has none";
  global.bg_level = "castle";
  apply_theme();
  const double bottom = level()->water_level;
  EXPECT_EQ(bottom, world.room_height - 16);
  open();
  ASSERT_TRUE(exists<Water_level_control>());

  drag_handle<Water_move>(-5);
  EXPECT_EQ(level()->water_level, bottom - 80);
  EXPECT_EQ(level()->water_limit, bottom - 80) << "without a rise both lines move";
  EXPECT_EQ(first<Lava_water>()->y, level()->water_level + 12);
  drag_handle<Water_move_limit>(-2);
  EXPECT_EQ(level()->water_limit, bottom - 112);
  drag_handle<Water_move_limit>(4);
  EXPECT_EQ(level()->water_limit, level()->water_level) << "it stops at the other";
  drag_handle<Water_move_limit>(-2);
  drag_handle<Water_move>(-4);
  EXPECT_EQ(level()->water_level, level()->water_limit);

  const auto& limit = *first<Water_move_limit>();
  press(limit.x + 8, limit.y + 8);
  run(45);
  let_go();
  ASSERT_EQ(count<Button_speed_water>(), 3);
  for (Instance* one : world.all(kind<Button_speed_water>))
    if (static_cast<Button_speed_water*>(one)->index == 2) {
      click(one->x + 10, one->y + 10);
      break;
    }
  EXPECT_EQ(global.water_speed, 0.8);
  run(30);

  tap_at(366, 18);
  run(30);
  EXPECT_TRUE(is_pointer_free());
  EXPECT_FALSE(level()->editor_water);
  EXPECT_EQ(pointer()->left.state, Slide::IN_PLACE);
}

}  // namespace
