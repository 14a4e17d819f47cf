#include "enemies/walkers/vorfidplant.h"

#include <cmath>

#include "core/words/styles.h"
#include "enemies/walkers/jumpvorfid.h"
#include "engine/world/reals.h"

namespace {

constexpr double kBehindPipes = 12;
constexpr int kMoves = 32, kHalfWay = 16, kOut = 90, kIn = 90;  // frames

enum Side { UP, RIGHT, DOWN, LEFT };
struct Way {
  double dx, dy;
  Sprite mask;
};
constexpr Way kWays[] = {{0, -1, spr<"spr_vorfid_mask_up">},
                         {1, 0, spr<"spr_vorfid_mask_right">},
                         {0, 1, spr<"spr_vorfid_mask_down">},
                         {-1, 0, spr<"spr_vorfid_mask_left">}};

// Where a hero holds it back: so far beside its mouth, and from there to there above it or, at the
// side, before it.
constexpr double kBeside = 32, kBesideBelow = 16, kNear = 16, kFar = 64;
constexpr double kMiddle = 16;  // of the hero, px below his place

}  // namespace

void Vorfidplant::create() {
  stomp = SPIKED;
  hardness = UNTOUCHABLE;
  direct = 1;
  depth = kBehindPipes;
  sprite = in_style<"vplant">();
  frame_speed = by_style(0.125, 0.125, 0.55, 0.3);
  alarm[0] = alarm[4] = 1;
}

void Vorfidplant::alarm4() { mask = kWays[direct_t].mask; }

bool Vorfidplant::is_held_back() const {
  const auto* hero = world.first(::kind<Pelto>);
  if (hero == nullptr) return true;
  if (direct_t == UP || direct_t == DOWN)
    return less(std::abs(hero->x - x), direct_t == UP ? kBeside : kBesideBelow) &&
           at_least(hero->y, y - kFar) && at_most(hero->y, y - kNear);
  const double before = (hero->x - x) * kWays[direct_t].dx;
  return at_least(before, kNear) && at_most(before, kFar) &&
         less(std::abs(hero->y + kMiddle - y), kBeside);
}

void Vorfidplant::move(double speed) {
  hspeed = kWays[direct_t].dx * speed;
  vspeed = kWays[direct_t].dy * speed;
  alarm[5] = kHalfWay;
}

void Vorfidplant::stop() { hspeed = vspeed = 0; }

void Vorfidplant::alarm0() {
  if (is_held_back()) {
    alarm[0] = 1;
    return;
  }
  move(1);
  alarm[1] = kMoves;
}

void Vorfidplant::alarm1() {
  stop();
  alarm[2] = kOut;
}

void Vorfidplant::alarm2() {
  move(-1);
  alarm[3] = kMoves;
}

// Also where something heavy has pushed it aside: whoever waits in its pipe would wait for ever.
void Vorfidplant::alarm3() {
  stop();
  x = xstart;
  y = ystart;
  alarm[0] = kIn;
}

void Vorfidplant::alarm5() { hardness = hardness == SOFT ? UNTOUCHABLE : SOFT; }

void Vorfidplant::draw(Canvas& canvas) { canvas.sprite(sprite, frame, x, y, {.angle = rotacion}); }

void Vorfidplant::die(Instance& hitter) {
  leave_biting_corpse(*this, hitter);
  remove(*this);
}
