#include "hazards/cannon.h"

#include <cmath>
#include <numbers>

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "hazards/cannonball.h"

namespace {

constexpr double kMiddle = 8;
constexpr int kFirst = 90, kReloads = 192, kHoldsFor = 10;  // frames
constexpr double kDiveDepth = 16;                           // px of a ball under the surface
constexpr double kSmoke = 0.5, kSmokeDepth = -7;
constexpr int kStep = 45, kCircle = 360;  // degrees
constexpr int kRedWreck = 2;              // frame

}  // namespace

void Cannon::create() {
  sprite = look();
  frame_speed = 0;
  put_top();
  alarm[0] = kFirst;
  alarm[1] = kHoldsFor;
}

void Cannon::aim(int degrees, Mount mount) {
  direct = (degrees % kCircle + kCircle) % kCircle;
  mount_ = mount;
}

// --- Firing ----------------------------------------------------------------------------------

void Cannon::alarm0() {
  if (!exists<Pelto>()) {
    alarm[0] = 1;
    return;
  }
  alarm[0] = kReloads;
  sound_explode().restart();
  const double angle = direct * std::numbers::pi / 180;
  const double xmuzzle = x + kMiddle + kMiddle * std::cos(angle);
  const double ymuzzle = y + kMiddle - kMiddle * std::sin(angle);
  recoil_.start();
  if (recoil_.is_shown()) {
    Instance& smoke = make_puff(xmuzzle, ymuzzle, spr<"spr_KAVRA_cannon_smoke">);
    smoke.frame_speed = kSmoke;
    smoke.angle = direct;
    smoke.depth = kSmokeDepth;
  }
  const Shot fired = shot();
  Instance& ball = *world.make(fired.ball, xmuzzle, ymuzzle);
  ball.set_motion(is_slowed(ball.y, kDiveDepth) ? fired.slow_speed : fired.speed, direct);
}

Cannon::Shot Cannon::shot() const { return {::kind<Cannonball>, 1, 0.5}; }

// --- Standing and hanging --------------------------------------------------------------------

void Cannon::step() {
  recoil_.step();
  if (mount_ == FLOOR && !goes_with_pile()) Heavy::step();
  if (gone()) return;
  let_hero_out();
  if (alarm[1] <= 0 && !::outside_view(*this)) remount_on_floor();
}

// Its barrel keeps its aim from the side that held it.
void Cannon::remount_on_floor() {
  struct Hold {
    double dx, dy;  // where it is
    int turn;       // degrees to the floor
  };
  constexpr Hold kHolds[] = {{0, 0, 0}, {0, -kCell, 180}, {kCell, 0, -90}, {-kCell, 0, 90}};
  const auto& [dx, dy, turn] = kHolds[mount_];
  if (mount_ != FLOOR && !meeting<Solidtop>(dx, dy)) aim(direct + turn, FLOOR);
}

void Cannon::die(Instance& hitter) {
  auto& corpse = leave_corpse(*this, hitter, x + kMiddle, y + kMiddle);
  corpse.sprite = by_style(spr<"spr_ORVO_cannon_deads">, spr<"spr_TESK_cannon_deads">,
                           spr<"spr_cannon_deads">, spr<"spr_cannon_deads">);
  corpse.frame = wreck();
  corpse.direct = direct <= 90 || direct > 270 ? 1 : -1;
  remove(*this);
}

// --- What it looks like ----------------------------------------------------------------------

Sprite cannon_sprite() { return in_light<"cannon">(); }
Sprite Cannon::look() const { return cannon_sprite(); }
Sprite Cannon::flash() const { return spr<"spr_KAVRA_cannon_shoot">; }
int Cannon::wreck() const { return is_sunless(); }

void Cannon::draw(Canvas& canvas) {
  if (recoil_.is_shown())
    canvas.sprite(flash(), recoil_.frame(), x + kMiddle, y + kMiddle, {.angle = double(direct)});
  else
    canvas.sprite(sprite, direct / kStep, x, y);
  canvas.sprite(sprite, frames::kCannonWheels + mount_, x, y);
}

// --- The red one -----------------------------------------------------------------------------

Sprite red_cannon_sprite() { return in_style<"cannon_red">(); }
Sprite Cannon_red::look() const { return red_cannon_sprite(); }
Sprite Cannon_red::flash() const { return spr<"spr_KAVRA_cannon_red_shoot">; }
int Cannon_red::wreck() const { return kRedWreck; }
Cannon::Shot Cannon_red::shot() const { return {::kind<Cannonball_red>, 2, 1}; }
