#include "editor/covered.h"

#include <algorithm>
#include <functional>
#include <vector>

#include "core/words/helpers.h"
#include "editor/ground.h"
#include "editor/parent_resource.h"
#include "editor/placeable.h"
#include "level/land/groundparent.h"
#include "levelfiles/reader.h"
#include "levelfiles/writer.h"

namespace {

struct Place {
  double x;
  Box cells;
  bool in_ground;  // as saws may be
};
struct Copy {
  Ref<Parent_save> thing;
  KindId kind;
  std::vector<Place> places;  // the other of its pair comes and goes with it
  std::string_view list;
  std::string text;
};
std::vector<Copy> before;                // all of the level
std::vector<std::vector<Copy>> covered;  // by one pull after the other

bool is_in_ground(const Box& place) {
  const Groundparent* const ends[] = {first<Ground2>(), first<Ground3>()};
  return std::ranges::any_of(
      ends, [&place](const Groundparent* end) { return end && end->swept().touches(place); });
}

bool is_covered(const Copy& copy) {
  return std::ranges::any_of(copy.places, [](const Place& place) {
    return place.x >= world.room_width || (!place.in_ground && is_in_ground(place.cells));
  });
}

// By what has been placed there since.
bool is_replaced(const Copy& copy) {
  std::vector<Instance*> there;
  for (const Place& place : copy.places)
    world.touching_all(kind<Parent_resource>, place.cells, nullptr, there, true);
  return std::ranges::any_of(there, [&copy](const Instance* thing) {
    const bool spared =
        thing->is<Parent_sounds>() || placeable(thing->kind())->spared == PlaceableRow::ALWAYS;
    return !spared || thing->kind() == copy.kind;
  });
}

std::vector<Place> places_of(const Parent_save& thing) {
  Box cells = thing.box();
  if (thing.is<Decoracion_parent>()) cells = cells.moved(0, kCell);  // it goes with its ground
  std::vector<Place> places{{thing.x, cells, is_in_ground(cells)}};
  const auto* placed = dynamic_cast<const Parent_resource*>(&thing);
  if (const Parent_resource* partner = placed ? placed->partner() : nullptr)
    places.push_back({partner->x, partner->box(), is_in_ground(partner->box())});
  return places;
}

void bring_back(std::vector<Copy>& pull) {
  const auto bare = std::ranges::stable_partition(pull, is_covered);
  const auto free = std::ranges::stable_partition(bare, is_replaced);
  for (const Copy& copy : free) place_thing(copy.text, copy.list);
  if (!free.empty()) each<Ground>([](Ground& cell) { cell.retile(); }, true);
  pull.erase(bare.begin(), bare.end());
}

}  // namespace

void before_pull() {
  after_pull();  // it may not have ended yet
  each<Parent_save>(
      [](Parent_save& thing) {
        LevelText text;
        text.add(thing);
        for (auto& [list, json] : text.lists)
          before.push_back({thing, thing.kind(), places_of(thing), list, std::move(json)});
      },
      true);
}

void after_pull() {
  std::erase_if(before, [](const Copy& copy) { return copy.thing.even_asleep() != nullptr; });
  for (auto pull = covered.rbegin(); pull != covered.rend(); ++pull) bring_back(*pull);
  std::erase_if(covered, [](const auto& pull) { return pull.empty(); });
  if (!before.empty()) covered.push_back(std::move(before));
  before.clear();
}

void lay_covered(bool same_level) {
  before.clear();
  if (!same_level) covered.clear();
  // Where it does not cover any more, the level is as he left it.
  for (auto& pull : covered) std::erase_if(pull, std::not_fn(is_covered));
}
