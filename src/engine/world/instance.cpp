/*
 * Keeps a thing's motion, heading and box. Motion is stored as hspeed and vspeed; a separate
 * heading supplies what these two can't tell: the direction at rest and the sign while backing up.
 * The box is worked out from picture, scale and place when box() finds it unknown.
 */
#include "engine/world/instance.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/world/follow.h"
#include "engine/world/reals.h"

namespace {

constexpr double kDegree = std::numbers::pi / 180;

struct Unit {
  double x, y;
};

// Straight directions give exact zeros: rules compare speeds with 0.
Unit unit(double degrees) {
  // fmod keeps the sign: -90 stays -90 and becomes 270 in the next line.
  double turn = std::fmod(degrees, 360);
  if (turn < 0) turn += 360;
  if (turn == 0) return {1, 0};
  if (turn == 90) return {0, -1};
  if (turn == 180) return {-1, 0};
  if (turn == 270) return {0, 1};
  return {std::cos(turn * kDegree), -std::sin(turn * kDegree)};
}

}  // namespace

Instance::Instance()
    : x(this),
      y(this),
      hspeed(this),
      vspeed(this),
      gravity(this),
      friction(this),
      sprite(this),
      mask(this),
      frame_speed(this, 1),
      xscale(this, 1),
      yscale(this, 1),
      angle(this),
      alarm(this) {}

// Defaulted here, where follow.h has completed Follow; the unique_ptr can't delete an incomplete
// type.
Instance::~Instance() = default;

void Instance::draw_self(Canvas& canvas) {
  if (sprite.get()) canvas.sprite(sprite, frame, x, y, {xscale, yscale, angle, colour, alpha});
}

double Instance::speed() const {
  double size = std::hypot(hspeed.get(), vspeed.get());
  // A negative dot product with the heading means backing up: heading (1, 0) with hspeed -3 gives
  // -3.
  return hspeed * xheading_ + vspeed * yheading_ < 0 ? -size : size;
}

double Instance::direction() const {
  if (yheading_ == 0) return xheading_ < 0 ? 180 : 0;
  if (xheading_ == 0) return yheading_ < 0 ? 90 : 270;
  // y grows downwards, so it is negated: heading (1, 1) gives -45, returned as 315.
  double degrees = std::atan2(-yheading_, xheading_) / kDegree;
  return degrees < 0 ? degrees + 360 : degrees;
}

void Instance::set_speed(double speed) { set_motion(speed, direction()); }
void Instance::set_direction(double degrees) { set_motion(speed(), degrees); }

void Instance::set_motion(double speed, double degrees) {
  Unit to = unit(degrees);
  hspeed = speed * to.x;
  vspeed = speed * to.y;
  // Kept also at speed 0, and the way it faces while it backs up.
  xheading_ = to.x;
  yheading_ = to.y;
}

void Instance::add_motion(double speed, double degrees) {
  Unit to = unit(degrees);
  hspeed += speed * to.x;
  vspeed += speed * to.y;
}

// Takes it off the speed's size; where it faces does not change.
void Instance::slow_down(double by) {
  double size = std::hypot(hspeed.get(), vspeed.get());
  if (size == 0) return;
  // The heading is saved first and restored last, since each changed speed runs speed_changed() in
  // between.
  double x = xheading_, y = yheading_, share = approach(size, 0, by) / size;
  hspeed *= share;
  vspeed *= share;
  xheading_ = x;
  yheading_ = y;
}

void Instance::move_towards(double to_x, double to_y, double speed) {
  double dx = to_x - x, dy = to_y - y, way = std::hypot(dx, dy);
  // On the target already, the speeds stay as they were. 30 right and 40 down at speed 5 give 3
  // and 4.
  if (way > 0) {
    hspeed = speed * dx / way;
    vspeed = speed * dy / way;
  }
}

void Instance::measure() const {
  box_known_ = true;
  box_ = {};
  Sprite shape = mask.get() ? mask : sprite;
  if (!shape) return;
  const Picture& picture = shape.picture();
  if (picture.box.empty()) return;
  double left = picture.box.left - picture.xorigin, top = picture.box.top - picture.yorigin;
  // One past the last pixel, so that scaling works on edges. Pixels 0 to 15 with origin 8, x 100
  // and scale 2 give 84 to 115, 32 wide.
  double right = picture.box.right + 1 - picture.xorigin;
  double bottom = picture.box.bottom + 1 - picture.yorigin;
  double wide = std::abs(xscale.get()), high = std::abs(yscale.get());
  box_ = {nearest(x + left * wide), nearest(y + top * high), nearest(x + right * wide) - 1,
          nearest(y + bottom * high) - 1};
}

void Instance::follow(const Path& path, double speed) {
  follow_ = std::make_unique<Follow>(path, speed);
  stir();
}

void Instance::stop_following() { follow_.reset(); }
