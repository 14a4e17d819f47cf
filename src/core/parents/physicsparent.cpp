#include "core/parents/physicsparent.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/parents/blockparent.h"
#include "core/parents/platform_parent.h"
#include "core/parents/surroundings.h"
#include "core/remains/paracaidas_go.h"
#include "core/words/exceptions.h"
#include "engine/world/reals.h"

namespace {

constexpr double kDiveDepth = 16;  // px under the surface where swimming begins
constexpr double kLostDepth = 32;  // px under lava or poison
constexpr double kReach = 5;       // a floor's top is found by feet less than this under it
constexpr double kMostFall = 4;
constexpr double kLeastBounce = 0.5;
constexpr double kKnock = -3, kSlowKnock = -1.8;

constexpr auto kWalls =
    families<Solid, Physicssolid, Solidphy, Granth, Bullezorb_base, Enemyparent_held>;
constexpr auto kFloorsAndLiquid = families<Solidtop, Physicssolid, Lava_water_ossel>;

}  // namespace

void free_key(const Instance& carrier) {
  if (Instance* freed = make_kind<Key_appear>(carrier.x - 8, carrier.y - 8)) freed->vspeed = -4;
}

void Physicsparent::contacts(Contacts<Physicsparent> on) {
  on.touch<Blockparent>(&Physicsparent::meet_block);
}

void Physicsparent::meet_block(Blockparent& block) {
  if (block.strikes(*this)) touch_block(block);
}

void Physicsparent::step() {
  swimming = is_swum(y, kDiveDepth);
  collide_walls();
  apply_vertical_physics();
}

void Physicsparent::draw(Canvas& canvas) { canvas.sprite(sprite, frame, x, y, {.alpha = alpha}); }

void Physicsparent::slip_out() {
  if (!stands() && hspeed == 0) ease_out(*this);
}

bool Physicsparent::is_enclosed() {
  const bool in_rock = is_wedged(*this) && is_buried(*this);
  return enclosed_ = in_rock && (enclosed_ || !find_room(*this));
}

void Physicsparent::collide_walls() {
  slip_out();
  turn_at(kWalls);
}

bool Physicsparent::turn_at(Families walls, Squeezed squeezed) {
  if (!runs_into(*this, walls)) return false;
  hspeed = -hspeed;
  leave_walls(*this, squeezed);
  return true;
}

void Physicsparent::apply_vertical_physics() {
  constexpr Fall kAir{0.2, 4}, kWater{0.02, 1}, kParachute{0.1, 0.4};
  fall(paracaidas ? kParachute : swimming ? kWater : kAir);
  if (is_lost()) return leave_level();
  ride_platforms();
}

void Physicsparent::ride_platforms() { ride(); }

void Physicsparent::fall(const Fall& air) {
  const Families floors = floats() ? kFloorsAndLiquid : air.floors;
  if (vspeed >= 0) {
    for (KindId family : floors) {
      Box feet = box();
      feet.top = feet.bottom - 1;
      feet.bottom += vspeed;
      land_on(floor_within(*this, family, feet, kReach));
    }
    vspeed = std::min<double>(vspeed, kMostFall);
  }

  const Instance* floor = floor_below(*this, floors);
  be_carried(floor);
  // What no floor catches yet falls through rock, too.
  if (floor == nullptr && !floors.empty() && (gravity != 0 || enclosed_) && is_enclosed()) {
    vspeed = gravity = 0;
    return;
  }
  if (floor != nullptr) {
    gravity = 0;
    if (vspeed > 0) {
      bool bounces = bouncy && more(vspeed, kLeastBounce);
      vspeed = bounces ? -vspeed / 2 : 0;
      if (!bounces) bouncy = false;
      Box feet = box();
      feet.top = feet.bottom = feet.bottom + 1;
      wobble(world.touching(::kind<Onewaygate_top>, feet, Exactly::box, this));
    }
  } else {
    gravity = air.gravity;
    vspeed = std::min<double>(vspeed, air.cap);
  }
  if (vspeed < 0 && air.ceilings) hit_ceiling();
}

void Physicsparent::be_carried(const Instance* floor) {
  if (floor != nullptr) {
    const bool moves =
        floor->is<Platform_parent>() || floor->is<Deactivation>() || floor->carrier.even_asleep();
    carrier = moves ? Ref<>(floor) : Ref<>();
    return;
  }
  // In the air it still belongs to what it will come down on.
  const Instance* left = carrier.get();
  if (left != nullptr && (less(left->right(), this->left()) || more(left->left(), right())))
    carrier = {};
}

// Out of the floor, if it sank in; what begins higher up is only behind it.
void Physicsparent::stand_level() {
  const Box body = box(), soles{body.left, body.bottom, body.right, body.bottom};
  const bool sank = std::ranges::any_of(kFloors, [&](KindId family) {
    return floor_within(*this, family, soles, kReach) != nullptr;
  });
  if (stands() && sank &&
      !touching<Solid>({body.left + 1, body.top - 1, body.right - 1, body.top - 1}))
    y -= 1;
}

void Physicsparent::land_on(Instance* floor) {
  if (floor != nullptr && less(bottom(), floor->yprevious + kReach) && fits_on(*this, *floor))
    put_on(*this, floor->top());
}

void Physicsparent::hit_ceiling() {
  Box head = box();
  head.bottom = head.top - vspeed;
  if (!touching_any(*this, kSolids, head, Exactly::shape) &&
      !touching<Onewaygate_bottom>(head, Exactly::shape))
    return;
  for (KindId family : kSolids)
    step_out(*this, 0, 1, [this, family] {
      Box row = box();
      row.top = row.bottom = row.top + 1;
      return world.touching(family, row, Exactly::shape, this) &&
             !world.meeting(family, *this, 0, 0, Exactly::shape);
    });
  Box now = box();
  wobble(world.touching(::kind<Onewaygate_bottom>,
                        {now.left + 1, now.top + vspeed - 1, now.right - 1, now.top - 1},
                        Exactly::shape, this));
  strike_block_above();
  come_back_down();
  vspeed = 0;
}

void Physicsparent::strike_block_above() {
  if (!is_child_of<Holdparent>() && !is_child_of<Enemyparent_held>() && !is<Spike_ball>()) return;
  auto* block = touching<Blockparent>({left(), top() - 2, right(), top() - 1});
  if (block != nullptr && !block->ready) block->bump_up_by_item();
}

// By what it rose, but not into its floor: the ceiling would be a wall to its head.
void Physicsparent::come_back_down() {
  for (const double below = y - vspeed; less(y, below); y += 1) {
    const Box body = box(), brow{body.left, body.top, body.right, body.top};
    if (!touching_any(*this, kSolidWalls, brow, Exactly::shape) ||
        touching_any(*this, kSolidWalls, {body.left, body.bottom, body.right, body.bottom}))
      return;
  }
}

bool Physicsparent::drops_parachute(double xparachute, double yparachute) {
  if (!stands()) return false;
  make<Paracaidas_go>(xparachute, yparachute);
  paracaidas = false;
  return true;
}

bool Physicsparent::is_lost() const {
  if (has_fallen_out(*this)) return !spares(ABYSS_PROOF, *this);
  return deadly_liquid() && below_surface(y, kLostDepth) && !spares(DEPTH_PROOF, *this);
}

void Physicsparent::drop_key() {
  if (std::exchange(key, false)) free_key(*this);
}

void Physicsparent::leave_level() {
  drop_key();
  remove(*this);
}

void Physicsparent::ride(double step_back) {
  if (vspeed < 0) return;
  Box feet = box();
  // Who rests knows on what; who falls may come down on it in this frame.
  const Instance* lift =
      stands() ? carrier.get()
               : floor_within(*this, ::kind<Platform_parent>,
                              {feet.left, feet.bottom - 3, feet.right, feet.bottom + 4 + vspeed},
                              kReach);
  if (lift == nullptr || !lift->is<Platform_parent>() || !fits_on(*this, *lift)) return;
  const Instance* owner = lift->carrier.get();
  if (owner != nullptr && owner->carrier) return;  // who carries that takes all along
  std::vector<Instance*> floors;
  for (KindId family : kFloors)
    world.touching_all(family, {feet.left, feet.bottom - 2, feet.right, feet.bottom + 2 + vspeed},
                       this, floors);
  if (std::any_of(floors.begin(), floors.end(),
                  [lift, owner](Instance* floor) { return floor != lift && floor != owner; }))
    return;

  put_on(*this, lift->top());
  if (!stands()) y -= vspeed + gravity;  // this frame's fall ends on it
  const double before = x;
  go_along(*this, *lift);
  take_along(*this, x - before, 0);
  if (step_back == 0) step_back = std::abs(lift->hspeed);
  const Box side = box();
  auto is_held = [&](double way, double edge) {
    return is_held_back(*this, way, {edge, side.top + 4, edge + 1, side.bottom - 1});
  };
  const bool right = is_held(1, side.right), left = is_held(-1, side.left - 1);
  if (right == left) return;  // what comes down on it is no wall
  x += right ? -step_back : step_back;
}

void Physicsparent::touch_block(Blockparent& block) {
  if (block.comes_up_under(*this) && !ceiling_above(*this))
    vspeed = slow_theme() ? kSlowKnock : kKnock;
}
