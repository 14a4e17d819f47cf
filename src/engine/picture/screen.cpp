#include "engine/picture/screen.h"

#include "engine/picture/cels.h"
#include "engine/world/world.h"

Screen screen;

namespace {

Canvas picture(double scale, double density) {
  return Canvas(static_cast<int>(World::kViewWidth * scale),
                static_cast<int>(World::kViewHeight * scale), density / scale);
}

}  // namespace

Screen::Screen() : game_image_(picture(1, density_)), finished_(picture(scale_, density_)) {}

void Screen::set_density(int density) {
  if (density == density_) return;
  density_ = density;
  game_image_ = picture(1, density);
  finished_ = picture(scale_, density);
}

void Screen::set_scale(double scale) {
  if (scale == scale_) return;
  scale_ = scale;
  finished_ = picture(scale, density_);
}

void Screen::expect(Sprite image) const { prepare(image, density_); }

void Screen::draw() {
  if (world.leaving()) return;  // what counts may be the next room's already
  game_image_.fit(world.view_width, world.view_height);
  world.unpack_ahead(density_);
  world.draw(game_image_);
  finished_.blend = Blend::normal;
  world.draw_screen(finished_);
}
