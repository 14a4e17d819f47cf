#include "level/gadgets/plataforma.h"

#include <algorithm>
#include <cmath>

#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "level/land/sizable.h"

namespace {

constexpr int kLeast = 3, kMost = 21;  // cells

constexpr double kSpeed = 0.6;
constexpr double kUpAndDown = 32, kToAndFro = 48;  // px from its start where it turns

constexpr int kFallsAfter = 15, kBackAfter = 180;
constexpr double kGravity = 0.06, kFastest = 2, kFastestWinged = 1;
constexpr double kLostBelowRoom = 64;
constexpr double kHover = 4, kHoverTurn = 0.04375, kFirstSink = 0.2;
constexpr double kReach = 2, kFeet = 28;
constexpr double kWingBeside = 5, kWingAbove = 25;

}  // namespace

void Board::set_size(int cells) {
  size_x = std::clamp(cells, kLeast, kMost);
  xscale = size_x;
}

void Board::draw(Canvas& canvas) {
  const double left = nearest(x), top = nearest(y);  // as whoever stands on it
  const Look look{.colour = night_light(sprite)};
  tile_row(size_x, [&](int shown, double dx, double dy) {
    canvas.sprite(sprite, shown, left + dx, top + dy, look);
  });
}

// --- To and fro ------------------------------------------------------------------------------

void Plataforma::create() {
  Board::create();
  sprite = in_style<"platform">();
  set_size(size_x);
  alarm[0] = 1;
}

void Plataforma::alarm0() {
  const bool upright = direct_t == DOWN || direct_t == UP;
  const double speed = direct_t == DOWN || direct_t == RIGHT ? kSpeed : -kSpeed;
  (upright ? vspeed : hspeed) = speed;
}

void Plataforma::step() {
  if (more(std::abs(y - ystart), kUpAndDown)) vspeed = -sign(y - ystart) * std::abs(vspeed);
  if (more(std::abs(x - xstart), kToAndFro)) hspeed = -sign(x - xstart) * std::abs(hspeed);
  Platform_parent::step();
}

// --- Falls -----------------------------------------------------------------------------------

void Plataforma_blue::create() {
  Board::create();
  sprite = in_style<"platform_blue">();
  set_size(size_x);
  alarm[0] = 1;
}

void Plataforma_blue::alarm0() {
  if (wings) vspeed = kFirstSink;
}

void Plataforma_blue::alarm1() { gravity = kGravity; }

void Plataforma_blue::step() {
  if (ready == FALLEN) return;
  if (wings) hover();
  vspeed = std::min<double>(vspeed, wings ? kFastestWinged : kFastest);
  if (ready == WAITS && is_stood_on()) {
    ready = STOOD_ON;
    alarm[1] = kFallsAfter;
  }
  if (ready == STOOD_ON && ::outside_view(*this) && top() > world.room_height + kLostBelowRoom) {
    ready = FALLEN;
    vspeed = gravity = 0;
    visible = false;
    alarm[2] = kBackAfter;
  }
}

void Plataforma_blue::hover() {
  anim += by_style(0.15, 0.5);
  if (ready == WAITS) y = ystart + kHover * std::sin(timer++ * kHoverTurn);
}

bool Plataforma_blue::is_stood_on() const {
  const auto* hero = first<Hero>();
  return hero != nullptr && hero->state < Hero::AIRBORNE && less(hero->y, y - kFeet) &&
         hero->box().touches({left(), top() - kReach, right(), top() + kReach});
}

void Plataforma_blue::alarm2() {
  auto& next = make<Plataforma_blue>(xstart, ystart);
  next.sprite = sprite;
  next.depth = depth;
  next.wings = wings;
  next.set_size(size_x);
  remove(*this);
}

void Plataforma_blue::draw(Canvas& canvas) {
  if (wings) {
    const Sprite wing = in_style<"wings_enemigos">();
    const double top = nearest(y) - kWingAbove;
    canvas.sprite(wing, anim, nearest(x) - kWingBeside, top);
    canvas.sprite(wing, anim, nearest(x) + xscale * sprite->width() + kWingBeside, top,
                  {.xscale = -1});
  }
  Board::draw(canvas);
}
