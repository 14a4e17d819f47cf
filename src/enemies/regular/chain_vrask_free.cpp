#include "enemies/regular/chain_vrask_free.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"

namespace {

constexpr int kSetOff = 2;  // frames
constexpr double kAnimation = 0.15, kKavraAnimation = 0.3;
constexpr double kLeap = 1.3, kSwimmingLeap = 0.8;
constexpr double kSwimmingDepth = 4;  // px under the surface
constexpr double kGravity = 0.125;

}  // namespace

const Chain_vrask_free::Size& Chain_vrask_free::size() const {
  static constexpr Size kSmall = {.look = in_light<"chainvrask">,
                                  .links = styled<"vrask_chain">,
                                  .plugs = styled<"vrask_plug">,
                                  .hop = -2,
                                  .swimming_hop = -1.5,
                                  .closeness = 7};
  return kSmall;
}

const Chain_vrask_free::Size& Chain_vrask_free_b::size() const {
  static constexpr Size kBig = {.look = in_light<"chainvrask_b", "chainvrask_night_b">,
                                .links = styled<"vrask_chain_b">,
                                .plugs = styled<"vrask_plug_b">,
                                .hop = -3,
                                .swimming_hop = -2,
                                .closeness = 14};
  return kBig;
}

void Chain_vrask_free::create() {
  stomp = SPIKED;
  sprite = size().look();
  frame_speed = by_style(kAnimation, kKavraAnimation);
  old.fill({x, y});
  alarm[SETS_OFF] = kSetOff;
}

void Chain_vrask_free::alarm10() {
  const bool slow = slow_theme() || (global.bg_level == "forest" && is_swum(y, kSwimmingDepth));
  if (hspeed == 0) hspeed = (slow ? kSwimmingLeap : kLeap) * direct;
}

void Chain_vrask_free::step() {
  Enemyparent::step();
  if (gone()) return;
  if (fallow_vrask) {
    std::shift_right(old.begin(), old.end(), 1);
    old[0] = {x, y};
  }
  if (stands()) {
    vspeed = swimming ? size().swimming_hop : size().hop;
    y -= 1;
  } else {
    gravity = kGravity;
  }
  const bool seen = box().touches(world.view());
  if (global.apariencia == KAVRA && seen && !sound) snd<"snd_KAVRA_vrask">.restart();
  sound = seen;
}

const Chain_vrask_free::Place& Chain_vrask_free::link(int number) const {
  return old[static_cast<std::size_t>(number * size().closeness - 1)];
}

Sprite Chain_vrask_free::link_look(int number) const {
  return (number == kLinks ? size().plugs : size().links)[global.apariencia];
}

// Its torn cord is short and flies behind it, the plug a moment late: nothing holds it.
void Chain_vrask_free::draw(Canvas& canvas) {
  constexpr double kBack = 0.5, kCord = 0.45, kPlug = 1;  // of a link's width
  constexpr double kLift = 0.1, kLate = 0.3;              // of that, and of its last leap
  const double width = link_look(kLinks).width(), lag = link(1).y - y;
  const Place socket{x - direct * kBack * width, y},
      bend{socket.x - direct * kCord * width, y + kLate * lag},
      end{bend.x - direct * kPlug * width, bend.y + kLate * lag - kLift * width};
  auto piece = [&](Sprite look, const Place& from, const Place& to) {
    const double dx = to.x - from.x, dy = to.y - from.y;
    canvas.sprite(look, is_sunless(), (from.x + to.x) / 2, (from.y + to.y) / 2,
                  {.xscale = std::hypot(dx, dy) / width,
                   .angle = std::atan2(-dy, dx) * 180 / std::numbers::pi});
  };
  piece(link_look(1), bend, socket);
  piece(link_look(kLinks), end, bend);
  Enemyparent::draw(canvas);
}

void Chain_vrask_free::die(Instance&) {
  auto leave = [this](const Place& at, Sprite look, double shown, double speed) {
    auto& part = make<Enemy_dead>(at.x, at.y);
    part.girar = true;
    part.sprite = look;
    part.frame = shown;
    part.direct = direct;
    part.hspeed = speed;
  };
  leave({x, y}, sprite, frame, chance.pick({-1.0, 1.0}));
  for (int i = 1; i <= kLinks; ++i) leave(link(i), link_look(i), is_sunless(), -1);
  remove(*this);
}
