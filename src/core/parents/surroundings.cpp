#include "core/parents/surroundings.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/words/global.h"
#include "core/words/roles.h"
#include "engine/world/reals.h"

namespace {

// Rows that a wall test leaves out, so that floors and low ceilings are no walls.
constexpr double kWallTop = 1, kWallBottom = 4;
constexpr double kInsideTop = 4, kInsideBottom = 4;
constexpr int kNearby = 32;  // px from where one comes out of a wall again
constexpr double kSplashHeight = 26;
constexpr double kFloatHeight = 20;  // px above a surface that already count as in it

bool has_room(const Instance& thing, double way) {
  Box beside = column_beside(thing.box(), way);
  return !touching_any(thing, kSolids, beside) &&
         !world.touching(gate_against(way), beside, Exactly::box, &thing);
}

// The first row of its side. What this frame's rise brought into a ceiling is no wall's.
double shoulder(const Instance& thing, double margin) {
  return thing.top() + std::max(margin, 1 - thing.vspeed);
}

// Moves one way while the other side of the box is in something of a family. One that is deep
// inside stays there: it would come out behind the wall.
void leave(Instance& thing, double way, KindId family) {
  const Box box = thing.box();
  const double edge = way < 0 ? box.right : box.left;
  const Box line{edge, shoulder(thing, kInsideTop), edge, box.bottom - kInsideBottom};
  double out = 0;
  while (out <= kNearby &&
         world.touching(family, line.moved(way * out, 0), Exactly::shape, &thing) != nullptr)
    ++out;
  if (out <= kNearby) thing.x += way * out;
}

// Whether something solid is in the column at one side of the box.
bool is_in_wall(const Instance& thing, double way) {
  Box box = thing.box();
  double edge = way > 0 ? box.right : box.left;
  Box line{edge, shoulder(thing, kInsideTop), edge, box.bottom - kInsideBottom};
  return touching_any(thing, kSolidWalls, line) ||
         world.touching(gate_against(way), line, Exactly::box, &thing);
}

}  // namespace

Box column_beside(const Box& box, double way) {
  double x = way > 0 ? box.right : box.left - 1;
  return {x, box.top + kWallTop, x + 1, box.bottom - kWallBottom};
}

Box inner_rows(const Instance& thing) {
  const Box box = thing.box();
  return {box.left, box.top + kInsideTop, box.right, box.bottom - 1};
}

Box under_toes(const Box& box, double way) {
  constexpr double kToes = 3;
  const double toe = way < 0 ? box.left + kToes : box.right - kToes;
  return {toe, box.bottom - 1, toe, box.bottom + 4};
}

bool is_one_of(const Instance& thing, Kinds types) {
  return std::find(types.begin(), types.end(), thing.kind()) != types.end();
}

bool is_of_any(const Instance& thing, Families families) {
  return std::any_of(families.begin(), families.end(),
                     [&thing](KindId family) { return is_kind(&thing, family); });
}

bool shows_one_of(const Instance& thing, std::span<const Sprite> pictures) {
  return std::find(pictures.begin(), pictures.end(), thing.sprite.get()) != pictures.end();
}

Instance* touching_any(const Instance& asker, Families families, const Box& area, Exactly exactly) {
  for (KindId family : families)
    if (Instance* found = world.touching(family, area, exactly, &asker)) return found;
  return nullptr;
}

const Instance* liquid() { return world.first(kind<Lava_water>); }

bool night_sky() { return global.bg_level == "sky" && global.modo_noche; }

bool floating_theme() { return global.bg_level == "underwater" || night_sky(); }

bool slow_theme() {
  return floating_theme() || (global.bg_level == "airship" && global.modo_noche);
}

bool swimming_water() {
  return global.bg_level == "beach" || (global.bg_level == "forest" && !global.modo_noche);
}

bool deadly_liquid() {
  return global.bg_level == "castle" || (global.bg_level == "forest" && global.modo_noche);
}

bool below_surface(double y, double by) {
  const Instance* surface = liquid();
  return surface != nullptr && more(y, surface->y + by);
}

bool above_surface(double y, double by) {
  const Instance* surface = liquid();
  return surface != nullptr && less(y, surface->y - by);
}

bool is_slowed(double y, double depth) { return global.bg_level != "beach" && is_swum(y, depth); }

bool is_afloat(const Instance& thing) {
  const Instance* surface = liquid();
  return slow_theme() || (surface != nullptr && at_least(thing.y, surface->y - kFloatHeight));
}

void sink_with_surface(Instance& thing, double depth) {
  const Instance* surface = liquid();
  if (surface == nullptr || surface->vspeed <= 0) return;
  if (at_most(thing.y, surface->y + depth)) thing.y = surface->y + depth;
}

void float_down(Instance& thing, double depth) {
  constexpr double kBob = 2;  // px; what is higher above its place does not float
  const Instance* surface = liquid();
  if (surface == nullptr || less(thing.y, surface->y + depth - kBob) || floor_below(thing)) return;
  sink_with_surface(thing, depth);
}

bool comes_from_above(const Instance& upper, const Instance& lower, double deepest) {
  return comes_from_above(upper, lower.top() - lower.vspeed, deepest);
}
bool comes_from_above(const Instance& upper, double top, double deepest) {
  return less(upper.bottom(), top + deepest);
}

bool has_fallen_out(const Instance& thing) {
  constexpr double kBelowRoom = 16;
  return more(thing.top() - kBelowRoom, world.room_height);
}

void splash(double x) {
  if (global.apariencia == ORVO || liquid() == nullptr) return;
  const double y = liquid()->y - kSplashHeight;
  if (!deadly_liquid())
    make_kind<Splash_agua>(x, y);
  else
    global.bg_level == "castle" ? make_kind<Splash_lava>(x, y) : make_kind<Splash_posion>(x, y);
}

bool is_in_lava(const Instance& thing) {
  constexpr double kNear = 4;  // px over the surface
  return deadly_liquid() && below_surface(thing.bottom(), -kNear);
}

bool is_out_of_lava(const Instance& thing) {
  constexpr double kClear = 7;  // px: what floats there reaches less high
  return above_surface(thing.bottom(), kClear);
}

void sink_in(const Instance& thing, bool& is_in) {
  if (is_in || !is_in_lava(thing)) return;
  splash(thing.x);
  is_in = true;
}

void go_with_tide(Instance& thing, bool& is_in, bool swims, double depth) {
  if (swims || (is_in && deadly_liquid())) float_down(thing, depth);
  if (is_out_of_lava(thing)) is_in = false;
}

Instance* floor_within(const Instance& thing, KindId family, const Box& feet, double reach) {
  auto carries = [&](const Instance* floor) {
    return floor->is<Solid>() || less(thing.bottom(), floor->top() + reach);
  };
  Instance* found = world.touching(family, feet, Exactly::box, &thing);
  if (found == nullptr || carries(found)) return found;
  std::vector<Instance*> floors;
  world.touching_all(family, feet, &thing, floors);
  auto floor = std::ranges::find_if(floors, carries);
  return floor == floors.end() ? nullptr : *floor;
}

Instance* floor_below(const Instance& thing, KindId family) {
  constexpr double kShins = 4;
  Box box = thing.box();
  Instance* floor =
      floor_within(thing, family, {box.left, box.bottom - 1, box.right, box.bottom + 1}, kShins);
  if (floor == nullptr) return nullptr;
  const KindId wall = family == kind<Solidtop> ? kind<Solid> : family;
  const double shins = box.bottom - kShins, middle = std::floor(box.xcentre());
  const auto walled = [&](double left, double right) {
    return world.touching(wall, {left, shins, right, shins}, Exactly::box, &thing) != nullptr;
  };
  if (!walled(box.left, box.right)) return floor;
  // In a gap narrower than itself only what is under its middle carries it.
  if (!is_wedged(thing) || walled(middle, middle)) return nullptr;
  return floor_within(thing, family, {middle, box.bottom - 1, middle, box.bottom + 1}, kShins);
}

Instance* floor_below(const Instance& thing, Families floors) {
  for (KindId family : floors)
    if (Instance* floor = floor_below(thing, family)) return floor;
  return nullptr;
}

bool ceiling_above(const Instance& thing, int rows) {
  // Its own top does not count: it comes down a frame after the thing.
  auto is_other = [&](const Instance* solid) {
    return solid->sprite.get() || solid->carrier.get() != &thing;
  };
  const Box box = thing.box(), over{box.left, box.top - rows, box.right, box.top};
  return std::any_of(kSolids.begin(), kSolids.end(), [&](KindId family) {
    Instance* found = world.touching(family, over, Exactly::shape, &thing);
    if (found == nullptr || is_other(found)) return found != nullptr;
    std::vector<Instance*> solids;
    world.touching_all(family, over, &thing, solids);
    return std::ranges::any_of(solids, is_other);
  });
}

void put_on(Instance& thing, double top) {
  Sprite shape = thing.mask.get() ? thing.mask : thing.sprite;
  double below = shape.box().bottom + 1 - shape.yorigin();
  thing.y = top + 1 - below * std::abs(thing.yscale);
}

bool fits_on(const Instance& thing, const Instance& floor) {
  const Box body = thing.box();
  const double up = body.bottom - floor.top();
  if (up <= 0 || floor.is<Solid>()) return true;
  const Box path{body.left + 1, body.top - up, body.right - 1, body.top - 1};
  const double brow = body.top + kInsideTop;  // a tall one may stand in a low gap
  return !touching_any(thing, families<Solid>, path) ||
         touching_any(thing, families<Solid>, {path.left, brow, path.right, brow});
}

double away_from(const Instance& hitter, const Instance& thing) {
  if (hitter.hspeed != 0) return sign(hitter.hspeed);
  return sign(thing.box().xcentre() - hitter.box().xcentre());
}

int side_of_hero(const Instance& thing) {
  const Instance* hero = world.first(kind<Pelto>);
  return hero == nullptr || less(hero->x, thing.x) ? -1 : 1;
}

bool parts_to_the_right(const Instance& one, const Instance& other) {
  double way = one.box().xcentre() - other.box().xcentre();
  return same(way, 0) ? one.id() > other.id() : way > 0;
}

void part_from(Instance& thing, const Instance& other) {
  constexpr double kElbowRoom = 8;  // px
  const double way = parts_to_the_right(thing, other) ? 1 : -1;
  Box aside = column_beside(thing.box(), way);
  (way > 0 ? aside.right : aside.left) += kElbowRoom * way;
  if (!is_held_back(thing, way, aside)) thing.hspeed = std::abs(thing.hspeed) * way;
}

Box above_bottom(Box area) {
  const double last = world.room_height - 1;
  area.top = std::min(area.top, last);
  area.bottom = std::min(area.bottom, last);
  return area;
}

void wobble(Instance* gate) {
  if (auto* swinging = dynamic_cast<Gate*>(gate)) swinging->wobble();
}

bool runs_into(const Instance& thing, Families walls) {
  Box ahead = column_beside(thing.box(), thing.hspeed);
  ahead.top = shoulder(thing, kWallTop);
  return runs_into(thing, walls, ahead);
}

bool runs_into(const Instance& thing, Families walls, const Box& beside) {
  if (thing.hspeed == 0) return false;
  const Box ahead = above_bottom(beside);
  Instance* gate = world.touching(gate_against(thing.hspeed), ahead, Exactly::box, &thing);
  wobble(gate);
  return gate != nullptr || touching_any(thing, walls, ahead) != nullptr;
}

bool is_held_back(const Instance& thing, double way, const Box& area) {
  return touching_any(thing, kSolidWalls, area) ||
         world.touching(gate_against(way), area, Exactly::box, &thing);
}

void go_along(Instance& thing, const Instance& lift) {
  const double speed = lift.hspeed;
  if (speed == 0) return;
  // What stands still on it is whole pixels away, so that the two are drawn in step.
  if (thing.hspeed == 0) thing.x = lift.xprevious + nearest(thing.x - lift.xprevious);
  const Box box = thing.box();
  const double column = speed > 0 ? box.right + 1 + speed : box.left - 1 + speed;
  // What stands on it reaches into its upper rows, and is no wall.
  const double top = box.top + (thing.is<Pelto>() ? 0 : kInsideTop);
  if (!is_held_back(thing, speed, {column, top, column, box.bottom - 1})) thing.x += speed;
}

void leave_walls(Instance& thing, Squeezed squeezed) {
  for (double way : {-1.0, 1.0}) {
    if (squeezed == Squeezed::stays && !has_room(thing, way)) continue;
    for (KindId family : families<Physicssolid, Solidphy, Bullezorb_base>)
      leave(thing, way, family);
    leave(thing, way, gate_against(-way));
  }
  const double before = thing.x;
  leave(thing, -1, kind<Solid>);
  leave(thing, 1, kind<Solid>);
  if (squeezed == Squeezed::stays && thing.x != before && is_wedged(thing)) thing.x = before;
}

bool is_wedged(const Instance& thing) { return is_in_wall(thing, 1) && is_in_wall(thing, -1); }

bool is_buried(const Instance& thing) {
  const Box body = thing.box();
  const double x = body.xcentre(), head = body.top + kInsideTop, feet = body.bottom - kInsideBottom;
  return touching_any(thing, kSolidWalls, {x, head, x, head}) &&
         touching_any(thing, kSolidWalls, {x, feet, x, feet});
}

bool find_room(Instance& thing) {
  const Box inside = inner_rows(thing);
  for (int away = 1; away <= kNearby; ++away)
    for (int along = 0; along <= away; ++along)
      for (auto [dx, dy] : {std::pair{-away, along},
                            {away, along},
                            {-away, -along},
                            {away, -along},
                            {-along, -away},
                            {along, -away},
                            {-along, away},
                            {along, away}})
        if (!touching_any(thing, kSolidWalls, inside.moved(dx, dy))) {
          thing.x += dx;
          thing.y += dy;
          return true;
        }
  return false;
}

void ease_out(Instance& thing) {
  for (double way : {-1.0, 1.0})
    step_out(thing, -way, 0,
             [&thing, way] { return is_in_wall(thing, way) && !is_in_wall(thing, -way); });
}
