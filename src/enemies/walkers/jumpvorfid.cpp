#include "enemies/walkers/jumpvorfid.h"

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr int kTakesHold = 5, kSetOff = 2, kHops = 180, kFlies = 60;  // frames
constexpr int kFlyAgain = 2;
constexpr double kDrift = 0.5, kSlowDrift = 0.3;
constexpr double kFriction = 0.15;
constexpr double kWaterLine = 8;  // px below its place
constexpr double kHop = -2.5, kSwimmingHop = -2;
constexpr double kRise = -4.21, kSwimmingRise = -2.21;
constexpr Swing kHover{24, 0.03, 1};
constexpr double kTiring = 0.04;
constexpr double kHalf = 8;
constexpr double kCrown = 7;  // px above its place
constexpr double kAnimation = 0.55, kLeapAnimation = 0.15;

}  // namespace

void Jumpvorfid::create() {
  stomp = SPIKED;
  direct = 1;
  sprite = in_style<"vplant">();
  frame_speed = by_style(0.125, 0.125, kAnimation, 0.3);
  alarm[0] = kHops;
  alarm[1] = kFlies;
  alarm[2] = kTakesHold;
  alarm[SETS_OFF] = kSetOff;
}

void Jumpvorfid::alarm10() {
  if (paracaidas && hspeed == 0) hspeed = (swimming ? kSlowDrift : kDrift) * direct;
}

// At once: a brick that appears above crushes what reaches into it.
void Jumpvorfid::attach(int to) {
  inup = to;
  if (inup == HANGS) mask = spr<"spr_mask_vplant_inup">;
}

void Jumpvorfid::step() {
  if (cankill && has_lost_hold()) return die(*this);
  if (!paracaidas) hspeed = approach(hspeed, 0, kFriction);
  swimming = is_swum(y + kWaterLine, 0);
  if (sink(y + kWaterLine)) return;
  if (inup == STANDS && (jump_plant < kHovers || jump_plant == kFalls)) apply_vertical_physics();
  if (gone()) return;
  if (wings) hover();
  if (paracaidas) sway_down();
}

bool Jumpvorfid::has_lost_hold() const {
  constexpr double kAbove = -12;
  const double dx = inup == ON_LEFT_WALL ? -kCell : inup == ON_RIGHT_WALL ? kCell : 0;
  const double dy = inup == HANGS ? kAbove : 0;
  return inup != STANDS && !meeting<Solid>(dx, dy) &&
         world.meeting(::kind<Physicssolid>, *this, dx, dy, Exactly::box) == nullptr;
}

void Jumpvorfid::sway_down() {
  sway(*this);
  if (runs_into(*this, kSolidWalls)) hspeed = 0;
  if (drops_parachute(x, y)) hspeed = 0;
}

// --- Hops and flights ------------------------------------------------------------------------

void Jumpvorfid::alarm0() {
  if (global.apariencia != PELK || inup != STANDS) return;
  if (!exists<Pelto>() || !stands()) {
    alarm[0] = 1;
    return;
  }
  vspeed = swimming ? kSwimmingHop : kHop;
  sprite = spr<"spr_jumpvorfid">;
  frame_speed = kLeapAnimation;
}

void Jumpvorfid::alarm1() {
  if (global.apariencia == PELK || !wings) return;
  if (!exists<Pelto>() || !stands()) {
    alarm[1] = kFlyAgain;
    return;
  }
  jump_plant = kRises;
  vspeed = swimming ? kSwimmingRise : kRise;
}

void Jumpvorfid::hover() {
  wings_anim += by_style(0.12, 1.0);
  if (jump_plant == kRises && vspeed > 0) {
    jump_plant = kHovers;
    b_start = y;
    gravity = 0;
  }
  if (jump_plant >= kHovers && jump_plant < kFalls) {
    vspeed = ::hover(vspeed, y - b_start, kHover);
    jump_plant += kTiring;
    if (more(jump_plant, kTires)) {
      jump_plant = kFalls;
      gravity = 0;
    }
  } else if (jump_plant == kFalls && stands()) {
    jump_plant = kWaits;
    alarm[1] = kFlies;
  }
}

void Jumpvorfid::apply_vertical_physics() {
  constexpr Fall kAir{0.2, 4}, kWater{0.02, 1}, kParachute{0.1, 0.4};
  constexpr Fall kPelkAir{0.03, 0.5}, kPelkWater{0.02, 0.3};
  const bool pelk = global.apariencia == PELK;
  const bool fell = vspeed > 0, rose = vspeed < 0;
  fall(paracaidas ? kParachute
       : swimming ? (pelk ? kPelkWater : kWater)
                  : (pelk ? kPelkAir : kAir));
  if (rose && vspeed == 0) jump_plant = kFalls;  // under a ceiling
  if (pelk && fell && stands()) {
    sprite = spr<"spr_jumpvorfid_falll">;
    frame_speed = kAnimation;
    ystart = y;
    alarm[0] = kHops;
  }
  if (is_lost()) return leave_level();
  ride_platforms();
}

// --- How it looks ----------------------------------------------------------------------------

void draw_plant_wings(Canvas& canvas, const Instance& plant, double frame) {
  constexpr std::array<Sprite, 4> kWings = {spr<"spr_ORVO_wings_16x16">, spr<"spr_TESK_wings2">,
                                            spr<"spr_wings2">, spr<"spr_KAVRA_wings_items">};
  canvas.sprite(kWings[global.apariencia], frame, nearest(plant.x) - by_style(0.0, kHalf), plant.y);
}

void Jumpvorfid::draw(Canvas& canvas) {
  struct Pose {
    double dx, dy, angle;
  };
  constexpr Pose kPoses[] = {{0, 0, 0}, {0, kCell, 0}, {kHalf, kHalf, 270}, {-kHalf, kHalf, 90}};
  const Pose& pose = kPoses[inup];
  if (paracaidas) draw_parachute(canvas, x, y - kCrown);
  if (wings) draw_plant_wings(canvas, *this, wings_anim);
  canvas.sprite(sprite, frame, nearest(x) + pose.dx, y + pose.dy,
                {.yscale = inup == HANGS ? -1.0 : 1.0, .angle = pose.angle});
}

// --- What ends it ----------------------------------------------------------------------------

void leave_biting_corpse(const Enemyparent& plant, const Instance& hitter) {
  constexpr std::array<Sprite, 4> kCorpses = {
      spr<"spr_ORVO_vplant_deads">, spr<"spr_TESK_vplant_deads">, spr<"spr_jumpvorfid_deads">,
      spr<"spr_KAVRA_vplant_deads">};
  // It tumbles about its root, beside the stem.
  leave_corpse(plant, hitter, plant.x + kHalf, plant.y + by_style(4, 4, 0, 0)).sprite =
      kCorpses[global.apariencia];
}

void Jumpvorfid::removed() {
  if (wings) drop_wings(x, y);
}

void Jumpvorfid::die(Instance& hitter) {
  leave_biting_corpse(*this, hitter);
  remove(*this);
}
