#include "enemies/walkers/spiny.h"

#include <cmath>

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hazards/espina.h"
#include "mounts/carried/shell.h"

namespace {

constexpr int kSetOff = 1, kFlies = 126, kCurls = 60, kUncurls = 30;  // frames
constexpr double kCurlPace = 0.08;
constexpr double kSinks = 8;  // px under its place that lava and poison reach

constexpr double kShot = 0.7;
struct Bristle {
  double dx, dy;  // from its place
  int xway, yway;
  double angle;
};
constexpr Bristle kVolleys[2][4] = {
    {{0, -9, 0, -1, 0}, {18, 8, 1, 0, 270}, {0, 18, 0, 1, 180}, {-18, 8, -1, 0, 90}},
    {{14, -7, 1, -1, 315}, {14, 23, 1, 1, 225}, {-14, 23, -1, 1, 135}, {-14, -7, -1, -1, 45}}};

constexpr double kFloats = 8;  // px under the surface, of its lower edge
constexpr double kDrag = 0.1, kDrift = 4;
constexpr double kFloat = 3, kFloatTurn = 0.04375;

}  // namespace

const Spiny::Form& Spiny::form() const {
  static const Form kForm = {
      .edge = 4, .ceiling = 12, .tough = false, .wakes = Shell::kWakesStomped};
  return kForm;
}
Sprite Spiny::shell() const { return in_style<"spiny_dead">(); }
Corpse Spiny::corpse() const { return {.sprite = in_style<"shell_spiny_deads">()}; }

void Spiny::create() {
  Ceiling_walker::create();
  stomp = SPIKED;
  sprite = in_style<"spiny">();
  frame_speed = by_style(0.125, 0.5);
  alarm[SETS_OFF] = kSetOff;
}

void Spiny::alarm10() {
  Enemyparent::alarm10();
  if (wings && !inup && !paracaidas) spread_wings();
}

void Spiny::step() {
  if (Spiny_ball::floats(*this)) {
    auto& ball = make<Spiny_ball>(x, y);
    ball.hspeed = hspeed;
    ball.vspeed = vspeed;
    ball.direct = direct;
    ball.thrower = thrower;
    if (is_buried(ball)) find_room(ball);  // it flew through a wall
    return remove(*this);
  }
  if (inup) {
    crawl();
  } else if (wings && !paracaidas) {
    fly();
  } else {
    Enemyparent::step();
    if (!gone() && paracaidas) hang(x, y);
  }
  if (!gone()) drown(y + kSinks);
}

// --- On wings --------------------------------------------------------------------------------

void Spiny::fly() {
  vspeed = ::hover(vspeed, y - ystart, kLevelFlight);
  wings_anim += wing_beat();
}

void Spiny::spread_wings() {
  sprite = by_style(spr<"spr_spiny_wings">, spr<"spr_KAVRA_spiny_wings">);
  frame = by_style<double>(global.apariencia, 0);
  frame_speed = by_style(0.0, 0.3);
  alarm[0] = kFlies;
}

void Spiny::alarm0() {
  sprite = in_style<"spiny_ball">();
  frame = 0;
  frame_speed = kCurlPace;
  alarm[1] = kCurls;
}

void Spiny::alarm1() {
  for (const Bristle& one : kVolleys[diagonal_]) {
    auto& bristle = make<Espina>(x + one.dx, y + one.dy);
    bristle.hspeed = kShot * one.xway;
    bristle.vspeed = kShot * one.yway;
    bristle.angle = one.angle;
  }
  diagonal_ = !diagonal_;
  alarm[3] = kUncurls;
}

void Spiny::alarm3() { spread_wings(); }

// --- Curled up in water ----------------------------------------------------------------------

bool Spiny_ball::floats(const Instance& thing) {
  return global.bg_level == "underwater" ||
         (swimming_water() && below_surface(thing.bottom(), kFloats));
}

void Spiny_ball::create() {
  stomp = SPIKED;
  sprite = in_style<"spiny_ball">();
  frame_speed = kCurlPace;
}

void Spiny_ball::step() {
  if (rests_) bob();
  hspeed = approach(hspeed, 0, kDrag);
  vspeed = approach(vspeed, 0, kDrag);
  fall({.gravity = 0, .cap = kDrift});
  if (!rests_ && hspeed == 0 && vspeed == 0) {
    ystart = y;
    rests_ = true;
  }
  swimming = floats(*this);
  if (swimming) return;
  auto& spiny = make<Spiny>(x, y);
  spiny.direct = direct;
  spiny.thrower = thrower;
  remove(*this);
}

void Spiny_ball::bob() { y = ystart + kFloat * std::sin(kFloatTurn * timer_++); }
