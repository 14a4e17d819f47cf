#include "level/transit/player_warp.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "hero/modern_poses.h"
#include "hero/poses.h"

namespace {

constexpr double kBehindPipes = 13;  // depth

constexpr double kUpright = 1, kAcross = 0.6;  // px a frame
constexpr double kCentring = 0.4;              // of the way to the pipe's middle, in each frame

// Frames.
constexpr int kThroughUpright = 35, kThroughAcross = 45;  // until he comes to the other mouth
constexpr int kInMouth = 31, kCovered = 120;              // from when he wakes there

// How far he goes until nothing is seen of him, or all.
constexpr double kSunk = 32, kRisenSmall = 17, kRisen = 27, kGoneAcross = 24;
constexpr double kOutUp = 32, kOutDown = 20, kOutOnFloor = 16, kOutAcross = 24;

constexpr double kMouthDown = 16, kMouthAcross = 1;  // his place over the mouth's
constexpr double kHalfMouth = 8, kPlantReach = 32;
constexpr double kEdge = 16, kFarthest = 96;  // from the mouth's middle: its edge, all of him

// How much longer than a big hero he is, with what he rides.
struct Length {
  double upright, across;
};
constexpr Length kGiant{18, 10}, kGiantInShoe{31, 20}, kOnAnteater{7, 12}, kBalloon{4, 0},
    kUsual{0, 0};

double longer(const Mouth& mouth) {
  const bool giant = global.powerup == GIANT, rides = global.drovi != NO_RIDE;
  const Length& length = giant                       ? (rides ? kGiantInShoe : kGiant)
                         : global.drovi == ANTEATER  ? kOnAnteater
                         : global.powerup == BALLOON ? kBalloon
                                                     : kUsual;
  return mouth.upright() ? length.upright : length.across;
}

// Of a big hero who is about to come out.
double height_in(const Mouth& mouth) {
  return mouth.y - (mouth.side == Mouth::DOWN ? kMouthDown : mouth.upright() ? 0 : kMouthAcross);
}

constexpr double kStep = 0.15, kKavraStep = 0.5;  // of his picture
constexpr int kKavraStands = 6, kKavraInside = 15;

const KindId kGates[] = {kind<Onewaygate_bottom>, kind<Onewaygate_left>, kind<Onewaygate_top>,
                         kind<Onewaygate_right>};

double heading(int side) { return 90 - 90.0 * side; }

}  // namespace

void Player_warp::create() {
  depth = kBehindPipes;
  frame_speed = 0;
  sprite = peltoidle();
}

void Player_warp::enter(Hero& hero, const Mouth& from, const Mouth& to) {
  from_ = from;
  to_ = to;
  take_place_of(hero);
  x_begun_ = x;
  y_begun_ = y;
  set_direction(heading(from.side) + 180);
  alarm[PASSES] = from.upright() ? kThroughUpright + longer(from)
                                 : kThroughAcross + std::ceil(longer(from) / kAcross);
  pipe_sound();
}

void Player_warp::pipe_sound() { sound_pipes().restart(); }

// --- On his way ------------------------------------------------------------------------------

void Player_warp::step() {
  if (stage_ == WAITS) return;
  if (stage_ == GOES_OUT && is_out()) return become_hero();
  if (stage_ == GOES_IN && is_inside()) {
    visible = false;
    set_speed(0);
    return;
  }
  set_speed(mouth().upright() ? kUpright : kAcross);
  if (stage_ == GOES_IN && mouth().upright()) x += kCentring * (mouth().x - x);
}

double Player_warp::way() const {
  return mouth().upright() ? std::abs(y - y_begun_) : std::abs(x - x_begun_);
}

bool Player_warp::is_inside() const {
  const double far = from_.side == Mouth::UP     ? kSunk
                     : from_.side != Mouth::DOWN ? kGoneAcross
                     : global.powerup == SMALL   ? kRisenSmall
                                                 : kRisen;
  return more(way(), far + longer(from_));
}

bool Player_warp::is_out() const {
  if (to_.side == Mouth::UP) return more(way(), kOutUp + longer(to_));
  if (to_.side != Mouth::DOWN) return more(way(), kOutAcross + longer(to_));
  const double feet = y + Hero::kHeight;
  return more(way(), kOutDown + longer(to_)) ||
         (more(way(), kOutOnFloor) &&
          touching<Solidtop>({x - kHalfMouth, feet, x + kHalfMouth, feet + 2}));
}

void Player_warp::alarm3() { arrive(); }

void Player_warp::arrive() {
  const double deeper = to_.side == Mouth::DOWN ? 0 : longer(to_);  // there his feet come first
  x = x_begun_ = to_.x - (to_.upright() ? 0 : to_.side == Mouth::RIGHT ? deeper : -deeper);
  y = y_begun_ = height_in(to_) + (to_.upright() ? deeper : 0);
  set_speed(0);
  set_direction(heading(to_.side));
  direct = to_.side == Mouth::LEFT ? -1 : 1;
  stage_ = WAITS;
  visible = true;
  alarm[COMES_OUT] = kInMouth;
  alarm[LOOKS] = 1;
  move_view(to_.x, to_.y, to_.x + kCell);
}

// --- Out of the other mouth ------------------------------------------------------------------

void Player_warp::alarm2() {
  if (!is_covered()) return;
  alarm[COMES_OUT] = 0;
  alarm[TURNS_BACK] = kCovered;
}

bool Player_warp::is_covered() const {
  // What must be free right before the mouth.
  constexpr Box kDoorsteps[] = {
      {-8, -8, 8, -4}, {18, 8, 28, 27}, {-8, 40, 8, 44}, {-28, 8, -18, 27}};
  const Box doorstep = kDoorsteps[to_.side].moved(to_.x, height_in(to_));
  return touching_any(*this, kSolidWalls, doorstep) ||
         world.touching(kGates[to_.side], doorstep, Exactly::box, this);
}

// One that had risen before he went in draws back first. None rises while he is away.
bool Player_warp::plant_is_out() const {
  std::vector<Instance*> near;
  world.touching_all(::kind<Vorfidplant>, Box{x, y, x, y}.grown(kPlantReach), this, near);
  return std::ranges::any_of(near, [](const Instance* plant) {
    return !same(plant->x, plant->xstart) || !same(plant->y, plant->ystart);
  });
}

// He waits for what bites.
void Player_warp::alarm0() {
  if (plant_is_out()) {
    alarm[COMES_OUT] = 1;
    return;
  }
  stage_ = GOES_OUT;
  pipe_sound();
}

void Player_warp::alarm1() {
  if (turned_back_) {
    make_kind<Deadpelto>(x, y);
    return remove(*this);
  }
  turned_back_ = true;
  pipe_sound();
  to_ = from_;
  arrive();
}

// --- How he looks ----------------------------------------------------------------------------

void Player_warp::end_step() {
  const bool upright = mouth().upright(), carries = holding != Hero::FREE;
  const bool modern = global.apariencia == KAVRA,
             stops = stage_ == GOES_IN && frame >= kKavraInside;
  if (modern)
    sprite = !upright ? KAVRA_walkpipes() : carries ? KAVRA_hold_ground() : KAVRA_ground_idle();
  else
    sprite = carries                   ? peltohold()
             : upright                 ? peltoidle()
             : global.powerup == GIANT ? peltoduck()  // taller than the pipe
                                       : peltowalk();
  if (upright) frame = modern ? kKavraStands : 0;
  frame_speed = upright || stage_ == WAITS || (modern && stops) ? 0 : modern ? kKavraStep : kStep;
}

// Only what is before the mouth: he and what he rides may be wider than the pipe.
void Player_warp::draw(Canvas& canvas) {
  Box seen = Box{mouth().x, mouth().y, mouth().x, mouth().y}.grown(kFarthest);
  switch (mouth().side) {
    case Mouth::UP:
      seen.bottom = mouth().y;
      break;
    case Mouth::RIGHT:
      seen.left = mouth().x + kEdge;
      break;
    case Mouth::DOWN:
      seen.top = mouth().y + kEdge;
      break;
    default:
      seen.right = mouth().x - kEdge;
  }
  Canvas before(static_cast<int>(seen.right - seen.left), static_cast<int>(seen.bottom - seen.top),
                canvas.density());
  before.xcorner = seen.left;
  before.ycorner = seen.top;
  Passenger::draw(before);
  canvas.image(before, seen.left, seen.top, 1 / canvas.density());
}

Passenger::Seat Player_warp::seat() const {
  const bool upright = mouth().upright();
  return {.himself = 0,
          .mount = 16,
          .saddle = -7,
          .giant_in_shoe = 16,
          .reach = upright ? 6.0 : 11.0,
          .costume_hands = upright ? 1.0 : 12.0};
}
