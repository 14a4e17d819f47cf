#include <algorithm>
#include <cmath>

#include "core/level/autoscroll.h"
#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/rooms.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/pelto.h"

namespace {

constexpr double kHalfView = World::kViewHeight / 2;
constexpr double kFeet = Pelto::kHeight;  // below the place of whom it follows

// Across.
constexpr double kEase = 0.2;  // of the way in each frame
constexpr double kGlide = 6;

// In the room's bottom band.
constexpr double kBand = 16, kSlack = 2;
constexpr double kDrop = 0.4, kCreep = 0.05;
constexpr double kFastest = 4;

// Following heights.
constexpr double kOverlap = 8;    // px below the room that a falling hero may pull it
constexpr double kUnderHero = 8;  // it keeps that far above a falling hero
constexpr double kOverHead = 8;   // px that it shows over who leaps in thin air
constexpr double kLowFall = 116, kLowPlatform = 117, kHighJump = 48;  // below the view's top
constexpr double kRidesWithin = 14;  // px: then it goes up and down with him on a lift
constexpr double kSinkFastest = 3;
struct Chase {
  double below;  // px from the height that it follows to where it wants to be
  double share;  // of the way in each frame
  double fastest;
};
constexpr Chase kChaseFlight{15, 0.04, kFastest}, kChaseFall{16, 0.5, kFastest},
    kChaseWallJump{15, 0.02, 2}, kChaseLanding{-1, 0.04, kFastest};

constexpr double kViewEdge = 5;

// The lowest place that shows nothing below the room.
double lowest() { return world.room_height - kHalfView; }

double speed_of(const Chase& chase, double height, double y) {
  return std::clamp(chase.share * (height + chase.below - y), -chase.fastest, chase.fastest);
}

bool free_flight(const Instance& seen, const Pelto* hero) {
  if (global.powerup == BALLOON || seen.is<Doorpelto>()) return true;
  return hero != nullptr &&
         (hero->state == Pelto::CLIMBING || hero->fly_cap > 0 || hero->modo_vuelo ||
          hero->disablegrav > 0 || hero->isswim || hero->helice_fly == Pelto::PROPELLER_RISES ||
          hero->inclown == Pelto::SEATED);
}

}  // namespace

void Levelmanager::choose_camera_target() {
  target = {};
  for (KindId who : families<Pelto, Player_goal_parent, Doorpelto, Doorpelto_exit, Pelto_temp,
                             Player_warp, Frozenpelto>)
    if (const Instance* found = world.first(who)) {
      target = found;
      return;
    }
}

void Levelmanager::move_camera() {
  const Instance* seen = target.get();
  const auto* carrier = first<Autoscroll>();
  if (seen == nullptr) {
    set_speed(0);
  } else if (fallow_pelto && carrier == nullptr) {
    move_camera_to_hero();
  } else {
    hspeed = 0;
    camlock ? keep_to_band(carrier != nullptr) : vertical_camera();
    x = carrier != nullptr ? carrier->x : x + kEase * (seen->x - x);
  }
  x = nearest(x);
  y = nearest(y);
}

void Levelmanager::move_camera_to_hero() {
  const double xgoal = target->x, ygoal = target->y + kFeet;
  if (std::hypot(xgoal - x, ygoal - y) > kGlide) {
    move_towards(xgoal, ygoal, kGlide);
  } else {
    fallow_pelto = false;
    set_speed(0);
  }
}

void Levelmanager::keep_to_band(bool carried) {
  const double floor = lowest(), ceiling = floor - kBand;
  if (y < ceiling - kSlack) {
    vspeed = std::min(vspeed + kDrop, kFastest);
    if (!carried) lock_lock = true;
    return;
  }
  auto stop_at = [this](double height) {
    vspeed = 0;
    y = height;
  };
  const double feet = target->y + kFeet;
  const auto* hero = target->is<Pelto>() ? as<Pelto>(target.get()) : nullptr;
  const bool stands_high = feet < world.room_height - World::kViewHeight && hero != nullptr &&
                           hero->state < Pelto::AIRBORNE;
  if (stands_high && !lock_lock) {
    if (y <= ceiling) {
      stop_at(ceiling);
      lock_lock = true;
    } else {
      vspeed -= kCreep;
    }
  } else if (lock_lock) {
    stop_at(ceiling);
  }
  const bool low = feet > floor;
  if (low) lock_lock = false;
  if (y > floor || (low && y == floor))
    stop_at(floor);
  else if (low)
    vspeed += kCreep;
}

void Levelmanager::vertical_camera() {
  const double deepest = lowest() + (alarm[SHAKE] > 0 ? 0 : kOverlap);
  if (y < kHalfView - 1) {
    y = kHalfView;
    vspeed = std::max<double>(vspeed, 0);
  } else if (y > deepest + 1) {
    y = deepest;
    vspeed = std::min<double>(vspeed, 0);
  }

  const double height = target->y;
  auto lock = [this](double place) {
    real_time_ready = true;
    vspeed = 0;
    y = place;
  };
  switch (real_time) {
    case FREE_FLIGHT:
      if (real_time_ready)
        lock(height + kFeet);
      else if (y > height + kFeet - 2 && y < height + kFeet)
        lock(y);
      else
        vspeed = speed_of(kChaseFlight, height, y);
      break;
    case FALL:
      if (real_time_ready || y >= height - kUnderHero)
        lock(height - kUnderHero);
      else
        vspeed = speed_of(kChaseFall, height, y);
      break;
    case TRANSIT:
      vspeed = 0;
      y = height + kFeet;
      break;
    case WALL_JUMP:
      vspeed = speed_of(kChaseWallJump, height, y);
      break;
    case PLATFORM:
      vspeed = 0;
      y = height - kUnderHero;
      break;
    default:
      follow_landings(height);
      // In thin air he leaps higher than it reaches.
      if (night_sky() && target->is<Pelto>())
        y = std::min<double>(y, std::max(target->top() + kHalfView - kOverHead, kHalfView));
  }
  choose_height_mode();
}

// It stays while he jumps, and goes where he has landed.
void Levelmanager::follow_landings(double height) {
  const auto* hero = target->is<Pelto>() ? as<Pelto>(target.get()) : nullptr;
  const double landed =
      hero != nullptr && !exists<Player_goal_parent>() ? hero->yview : height + kFeet;
  if (hero != nullptr && height + kFeet < world.view().top + kHalfView - 12 &&
      (hero->state < Pelto::AIRBORNE || hero->inclown == Pelto::CLAWED || hero->camera_jump)) {
    if (y > landed) view_move = EASES;
    if (y < landed) view_move = SINKS;
  }
  if (vspeed < 0 && y < landed) {
    vspeed = 0;
    view_move = STAYS;
  }
  if (view_move != STAYS && hero != nullptr && hero->platform_m &&
      std::abs(landed - y) < kRidesWithin) {  // a chase after a slow lift would tremble
    vspeed = 0;
    y += nearest(hero->y) - nearest(hero->yprevious);
    return;
  }
  if (view_move == EASES) vspeed = speed_of(kChaseLanding, landed, y);
  if (view_move == SINKS) vspeed = std::min(vspeed + kCreep, kSinkFastest);
}

void Levelmanager::choose_height_mode() {
  const double top = world.view().top;
  auto* hero = target->is<Pelto>() ? as<Pelto>(target.get()) : nullptr;
  auto low = [this, top](double from) {
    return target->y >= top + from && target->y < lowest() + kOverlap;
  };
  if (free_flight(*target, hero)) {
    real_time = FREE_FLIGHT;
  } else if (low(kLowFall) && target->vspeed > 0) {
    real_time = FALL;
    if (hero != nullptr) lead_camera(*hero);
  } else if (target->is<Doorpelto_exit>() || target->is<Player_warp>()) {
    real_time = TRANSIT;
  } else if (hero != nullptr && (hero->walljump_ex || hero->doublejump != 0) &&
             hero->y < top + kHighJump) {
    real_time = WALL_JUMP;
  } else if (hero != nullptr && hero->platform_m && low(kLowPlatform)) {
    real_time = PLATFORM;
  } else {
    real_time = LANDINGS;
    real_time_ready = false;
    return;
  }
  view_move = real_time == FALL ? EASES : STAYS;
}

void Levelmanager::hold_hero_in_view() {
  if (barrier) return;
  const Box view = world.view();
  const double left = view.left + kViewEdge, right = view.left + World::kViewWidth - kViewEdge;
  for (KindId who : families<Pelto, Pelto_pballon, Slider>) {
    Instance* held = world.first(who);
    if (held == nullptr) continue;
    if (held->x < left) held->hspeed = std::max<double>(held->hspeed, 0);
    if (held->x > right) held->hspeed = std::min<double>(held->hspeed, 0);
    held->x = std::clamp<double>(held->x, left, right);
  }
}
