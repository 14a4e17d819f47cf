#include "editor/covered.h"

#include <algorithm>
#include <functional>
#include <vector>

#include "core/words/helpers.h"
#include "editor/ground.h"
#include "editor/placeable.h"
#include "level/land/groundparent.h"
#include "levelfiles/reader.h"
#include "levelfiles/writer.h"

namespace {

struct Copy {
  Ref<Parent_save> thing;
  KindId kind;
  Box place;
  bool in_ground;  // as saws may be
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
  return copy.place.right >= world.room_width || (!copy.in_ground && is_in_ground(copy.place));
}

// By what has been placed there since.
bool is_replaced(const Copy& copy) {
  std::vector<Instance*> there;
  world.touching_all(kind<Parent_resource>, copy.place, nullptr, there, true);
  return std::ranges::any_of(there, [&copy](const Instance* thing) {
    const bool spared =
        thing->is<Parent_sounds>() || placeable(thing->kind())->spared == PlaceableRow::ALWAYS;
    return !spared || thing->kind() == copy.kind;
  });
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
        const bool on_ground = thing.is<Decoracion_parent>();  // and goes with it
        const Box place = thing.box().moved(0, on_ground ? kCell : 0);
        for (auto& [list, json] : text.lists)
          before.push_back(
              {thing, thing.kind(), place, is_in_ground(place), list, std::move(json)});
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
