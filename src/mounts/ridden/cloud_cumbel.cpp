#include "mounts/ridden/cloud_cumbel.h"

#include <cmath>

#include "core/parents/surroundings.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/pelto_moves.h"

namespace {

constexpr double kAnimation = 0.125;
constexpr int kFlickers = 840, kFlicker = 4, kLasts = 900;  // frames
constexpr int kFresh = 10;  // nobody gets on, least of all who has just stomped the thrower

constexpr double kBob = 2, kBobPace = 0.04375;
constexpr double kDip = 1;  // under who lands on it
constexpr double kUnderFloor = 8;

}  // namespace

void Cloud_cumbel::create() {
  sprite = in_style<"cloud_cumbel">();
  frame_speed = kAnimation;
  inpelto = LEFT;
  rest_ = y;
  alarm[FLICKER] = kFlickers;
  alarm[GONE] = kLasts;
  alarm[UNLOCK] = kFresh;
}

void Cloud_cumbel::alarm0() {
  alpha = alpha == 0;
  alarm[FLICKER] = kFlicker;
}

const Vehicle::Flight& Cloud_cumbel::flight() const {
  static constexpr Flight kFlight = {
      .rider = 24, .gain = 0.1, .fastest = 1.5, .unlock = UNLOCK, .rest = 10};
  return kFlight;
}

void Cloud_cumbel::contacts(Contacts<Cloud_cumbel> on) {
  on.ignore<Blockparent>();
  on.touch<Pelto>(&Cloud_cumbel::touch_hero);
}

bool Cloud_cumbel::is_slow(const Hero& hero) const { return hero.isswim; }

void Cloud_cumbel::greet() { vspeed = kDip; }

void Cloud_cumbel::fly(Hero&) {
  const int way = direction_held();
  if (way != 0) direct = way;
  hspeed = driven(hspeed, way);
  vspeed = driven(vspeed, climb_held());
  rest_ = y;
  timer_ = 0;
}

void Cloud_cumbel::hover() {
  hspeed = vspeed = 0;
  y = rest_ + kBob * std::sin(timer_++ * kBobPace);
}

void Cloud_cumbel::drift() {
  if (inpelto != TAKEN) return;
  collide_walls();
  apply_vertical_physics();
}

// --- Walls and floors stop its rider ---------------------------------------------------------

void Cloud_cumbel::collide_walls() {
  if (rider_meets_wall(*first<Hero>())) hspeed = 0;
}

void Cloud_cumbel::apply_vertical_physics() {
  auto& hero = *first<Hero>();
  vspeed >= 0 ? land(hero) : bump_head(hero);
}

void Cloud_cumbel::land(const Hero& hero) {
  const Box his = hero.box();
  // A wall that he flies along is no floor.
  const Box feet{his.left + kCorner, his.bottom - 1, his.right - kCorner, his.bottom + vspeed};
  const Instance* floor = floor_under(hero, kFloors, feet);
  if (floor == nullptr) return;
  y = floor->top() - kUnderFloor;
  vspeed = 0;
  ::wobble(world.touching(::kind<Onewaygate_top>, {his.left, his.bottom, his.right, his.bottom + 1},
                          Exactly::box, &hero));
}

void Cloud_cumbel::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), nearest(y), {.xscale = double(direct), .alpha = alpha});
}
