#include "enemies/regular/flarn.h"

#include <algorithm>
#include <cmath>

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/global.h"
#include "core/words/styles.h"
#include "enemies/walkers/pyrrot.h"
#include "engine/world/reals.h"

namespace {

constexpr int kSinks = 10, kHides = 120, kLooksAgain = 10, kHeard = 10;  // frames
constexpr double kLeap = -4, kGravity = 0.2, kSlowGravity = 0.1;
constexpr double kFastest = 6, kSlowest = 1;
constexpr double kSlowsBelow = 42, kTurnsBelow = 16;  // px below where it was made
constexpr double kTurn = 10;
constexpr double kTrails = 1.5;  // faster than that it leaves embers behind
constexpr double kSeen = 32;     // px beside the view
constexpr double kRoom = 16;     // px that the surface must leave below its height

}  // namespace

void Flarn::create() {
  hardness = GHOSTLY;
  stomp = UNSTOMPABLE;
  edible = 1;
  direct = 1;
  sprite = in_style<"flarn">();
  frame_speed = by_style(0.2, 0.3);
  alarm[3] = 1;
}

void Flarn_b::create() {
  Flarn::create();
  sprite = in_style<"flarn_b">();
}

void Flarn::alarm3() {
  const bool slow = slow_theme() || (global.bg_level == "forest" && !global.modo_noche &&
                                     liquid() != nullptr && at_least(y, liquid()->y));
  gravity = slow ? kSlowGravity : kGravity;
}

void Flarn::step() {
  if (ready && less(y, ystart + kSlowsBelow)) {
    ready = false;
    gravity = kGravity;
  }
  if (!ready && vspeed < 0 && less(y, ystart + kTurnsBelow)) turns = true;
  if (turns) rotacion = std::min(rotacion + kTurn, 180.0);
  if (!ready && more(top(), world.room_height)) {
    ready = true;
    alarm[0] = kSinks;
  }
  if (!ready && vspeed > 0 && is_in_lava(*this)) {
    ready = true;
    alarm[0] = kSinks;
    splash(x);
  }
  direct = 1;
  const bool wet =
      slow_theme() || (swimming_water() && liquid() != nullptr && at_least(y, liquid()->y));
  vspeed = std::min<double>(vspeed, wet ? kSlowest : kFastest);
}

void Flarn::alarm0() {
  visible = false;
  hspeed = vspeed = gravity = 0;
  turns = false;
  rotacion = 0;
  alarm[1] = kHides;
}

void Flarn::alarm1() {
  const Box view = world.view();
  const bool seen = more(x, view.left - kSeen) && less(x, view.right + kSeen);
  if (!seen || (liquid() != nullptr && !above_surface(ystart, kRoom))) {
    alarm[1] = kLooksAgain;
    return;
  }
  visible = true;
  vspeed = kLeap;
  alarm[2] = kHeard;
}

void Flarn::alarm2() {
  snd<"snd_flarn">.restart();
  if (is_in_lava(*this)) splash(x);
}

void Flarn::contacts(Contacts<Flarn> on) { on.touch<Pyrrot>(&Flarn::light); }

void Flarn::light(Pyrrot& cooker) { cooker.catch_fire(1); }

void Flarn::special_hit(Instance&) {
  turns = true;
  rotacion = 180;
}

void Flarn::die(Instance& hitter) {
  leave_corpse(*this, hitter, {.sprite = sprite, .direct = direct, .below = 0});
  remove(*this);
}

Sprite Flarn::bits() const { return in_style<"flarn_bits">(); }
Sprite Flarn_b::bits() const { return in_style<"flarn_b_bits">(); }

void Flarn::draw(Canvas& canvas) {
  if (std::abs(vspeed) > kTrails)  // above it while it falls
    canvas.sprite(bits(), frame, x, y, {.yscale = vspeed < 0 ? 1.0 : -1.0});
  canvas.sprite(sprite, frame, x, y, {.angle = rotacion});
}
