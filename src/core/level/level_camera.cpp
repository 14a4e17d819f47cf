#include <algorithm>
#include <cmath>
#include <vector>

#include "core/level/autoscroll.h"
#include "core/level/levelmanager.h"
#include "core/parents/holdparent.h"
#include "core/parents/platform_parent.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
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

// What sleeps beyond the view.
constexpr double kAwakeGround = 128, kAwakeNear = 32, kAwakeAbove = 96;
constexpr double kAwakeHigh = 1000;  // what was thrown up comes down
constexpr int kCullEvery = 2;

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

// As the level begins, what was placed over a lift has not come down on it yet.
void Levelmanager::find_carriers() {
  constexpr double kFall = 160;  // px
  std::vector<Instance*> floors;
  each<Physicsparent>([&floors](Physicsparent& thing) {
    if (thing.gravity <= 0 || thing.carrier) return;
    floors.clear();
    const Box below{thing.left(), thing.bottom(), thing.right(), thing.bottom() + kFall};
    world.touching_all(::kind<Solidtop>, below, &thing, floors);
    std::erase_if(floors, [&](const Instance* floor) { return floor->carrier == &thing; });
    auto first =
        std::ranges::min_element(floors, {}, [](const Instance* one) { return one->top(); });
    if (first != floors.end() && (*first)->is<Platform_parent>()) thing.carrier = **first;
  });
}

// Whom no view will ever wake has left the level for good, unless he falls back into it. So has who
// sleeps just beside it and is not on his way in: there is nothing to stand on.
void Levelmanager::end_lost_things() {
  const Box reach{-kAwakeNear, -kAwakeAbove, world.room_width + kAwakeNear,
                  world.room_height + kAwakeAbove};
  constexpr double kFar = 1e6;
  std::vector<Instance*> outside;
  for (const Box& beyond :
       {Box{-kFar, -kFar, -1, kFar}, Box{world.room_width, -kFar, kFar, kFar},
        Box{-kFar, -kFar, kFar, reach.top - 1}, Box{-kFar, reach.bottom + 1, kFar, kFar}})
    world.touching_all(::kind<Physicsparent>, beyond, nullptr, outside, true);
  for (Instance* thing : outside) {
    const int way_in = thing->right() < 0 ? 1 : thing->left() >= world.room_width ? -1 : 0;
    const double goes_in = thing->hspeed * way_in;
    const bool left_behind =
        thing->asleep() && way_in != 0 && (goes_in < 0 || (goes_in == 0 && thing->gravity > 0));
    const bool falls_back = less(thing->bottom(), reach.top) && thing->gravity > 0 &&
                            thing->left() < reach.right && thing->right() > reach.left;
    if (thing->gone() || (!left_behind && (thing->box().touches(reach) || falls_back)) ||
        thing->stays_awake || (thing->gravity == 0 && thing->carrier.even_asleep()) ||
        spares(ABYSS_PROOF, *thing))
      continue;
    static_cast<Physicsparent*>(thing)->leave_level();
  }
}

// Things far from the view sleep.
void Levelmanager::cull() {
  if (!global.instance_deactivate) {
    for (KindId family : families<Solidtop, Deactivation, Parent_save, Parent_sound_o>)
      world.wake_family(family);
    return;
  }
  if (editor || --loop_m > 0) return;
  if (loop_m < 0) find_carriers();
  loop_m = kCullEvery;

  // What he carries goes with him, however far a pipe or a door leads.
  each<Holdparent>([](Holdparent& thing) { thing.stays_awake = thing.held; });

  end_lost_things();
  const Box view = world.view(), around = view.grown(kAwakeNear);
  auto beside = [&view](double reach) {
    return Box{view.left - reach, -kAwakeAbove, view.right + reach,
               world.room_height + kAwakeAbove};
  };
  const Box ground = beside(kAwakeGround);
  Box near = beside(kAwakeNear);
  near.top = -kAwakeHigh;
  const World::Bed beds[] = {{::kind<Platform_parent>, ground}, {::kind<Icicle>, ground},
                             {::kind<Solidtop>, ground, true},  {::kind<Deactivation>, near},
                             {::kind<Modelbgo>, around},        {::kind<Parent_sound_o>, around}};
  world.let_sleep(beds);
  world.sleep_family(::kind<Parent_save>);  // the level is tried in the editor
}
