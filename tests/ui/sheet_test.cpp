#include "ui/sheet.h"

#include "core/level/levelmanager.h"
#include "engine/picture/screen.h"
#include "tests/stage.h"
#include "ui/button_parent.h"

namespace {

constexpr double kX = 100, kY = 60;

// A sheet without a picture serves as any other.
Hush& open(Layer layer) {
  auto& sheet = make<Hush>(0, 0);
  sheet.layer = layer;
  return sheet;
}

Button_parent& button(double x = kX) {
  auto& one = make<Button_parent>(0, 0);
  one.sprite = spr<"spr_bt_parent">;
  one.place_at(x, kY);
  return one;
}

struct Face {
  double top = 0;
  int pictures = 0;
};
Face seen(Control& one) {
  Face face;
  Canvas canvas(1, 1);
  canvas.witness = [&](Sprite, double, double, double y, const Look&) {
    if (face.pictures++ == 0) face.top = y - canvas.ycorner;
  };
  one.draw(canvas);
  return face;
}

TEST(Sheets, TakeThePointerUntilTheyAreGone) {
  Stage stage;
  auto& desk = button();
  auto& panel = open(Layer::panel);
  auto& on_panel = panel.add<Button_parent>(kX, kY);
  EXPECT_EQ(open_layer(), Layer::panel);
  EXPECT_FALSE(desk.listens());
  EXPECT_TRUE(on_panel.listens());

  auto& window = open(Layer::window);
  auto& ring = open(Layer::desk);  // a part of the window with controls of its own
  ring.sheet = &window;
  auto& on_ring = ring.add<Button_parent>(kX, kY);
  EXPECT_TRUE(on_ring.listens());
  EXPECT_FALSE(on_panel.listens());

  remove(panel);
  remove(ring);
  remove(window);
  EXPECT_EQ(open_layer(), Layer::window) << "what closed it reaches nothing behind it";
  auto& next = open(Layer::panel);  // what opens meanwhile is in reach at once
  EXPECT_TRUE(next.add<Button_parent>(kX, kY).listens());
  remove(next);
  stage.run(1);
  EXPECT_EQ(open_layer(), Layer::desk);
  EXPECT_TRUE(desk.listens());
  EXPECT_EQ(count<Button_parent>(), 1);
}

TEST(Sheets, LockNothingInTheNextRoom) {
  Stage stage;
  open(Layer::window);
  stage.enter(world.room());
  EXPECT_EQ(open_layer(), Layer::desk);
}

TEST(Sheets, LetTheWorldStandStillBehindThem) {
  Stage stage;
  auto& desk = button();
  auto& window = open(Layer::window);
  window.freeze();
  EXPECT_TRUE(desk.asleep());
  EXPECT_TRUE(window.add<Button_parent>(kX, kY).listens());
  remove(window);
  EXPECT_FALSE(desk.asleep());
}

TEST(Sheets, ShowNoMarkBehindThem) {
  Stage stage;
  button();
  auto drawn = [] {
    screen.draw();
    const Canvas& image = screen.game_image();
    return std::vector(image.pixels(), image.pixels() + image.pixel_width() * image.pixel_height());
  };
  stage.run(1);
  const auto plain = drawn();
  input.device_mouse(kX + 4, kY + 4);
  stage.run(1);
  EXPECT_NE(drawn(), plain);
  open(Layer::window).freeze();
  EXPECT_EQ(drawn(), plain);
}

TEST(Controls, ShowThatThePointerIsOnThemWhereverTheViewGoes) {
  Stage stage;
  auto& one = button();
  one.wait(10);
  input.device_mouse(kX + 4, kY + 4);
  stage.run(5);
  EXPECT_FALSE(one.effect_hover);  // not ready yet
  level()->x += 300;
  stage.run(6);
  EXPECT_TRUE(one.effect_hover);
  EXPECT_EQ(one.x, world.view().left + kX);
  const auto [top, pictures] = seen(one);
  input.device_button(Mouse::left, true);
  stage.run(1);
  EXPECT_GT(seen(one).top, top) << "it goes down";
  input.device_button(Mouse::left, false);
  one.disabled = true;
  stage.run(1);
  EXPECT_FALSE(one.effect_hover);
  EXPECT_EQ(seen(one).top, top);
  EXPECT_LT(seen(one).pictures, pictures) << "marks lie at its corners while it is pointed at";
}

}  // namespace
