#include "editor/test_run.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "editor/editormanager.h"
#include "editor/parent_save.h"
#include "editor/pelto_editor.h"
#include "editor/placeable.h"
#include "level/goals/goal.h"
#include "level/land/groundparent.h"

namespace {

constexpr auto kStays = families<Player_trail, Parent_layout, Persistent>;
constexpr int kRounds = 8;  // things that go may leave others

constexpr double kSignRight = 32;                       // on the first ground
constexpr double kStartHeight = 48, kGoalHeight = 168;  // room for the hero and for the goal

constexpr double kClearWidth = 1152, kClearHeight = 400;

void build_all(KindId kind) {
  for (Instance* placed : world.all(kind, true))
    static_cast<Parent_save*>(placed)->build_for_play();
}

// Whether something stands so high that the view has to follow heights.
bool reaches_high() {
  auto is_high = [](const Instance* thing, double room = 0) {
    return thing != nullptr && thing->y - room < Levelmanager::kLockedTop;
  };
  return is_high(first<Pelto_editor>()) || is_high(first<Ground2>(), kStartHeight) ||
         is_high(first<Ground3>(), kGoalHeight) ||
         std::ranges::any_of(world.all(kind<Parent_resource>, true),
                             [is_high](const Instance* placed) { return is_high(placed); });
}

}  // namespace

void edit_to_play() {
  if (Levelmanager* manager = level()) manager->camlock = !reaches_high();
  world.wake_family(kind<Parent_save>);  // how they stand depends on what lies around them
  const std::vector<KindId>& kinds = placeable_kinds();
  auto next = kinds.begin();
  for (; next != kinds.end() && placeable(*next)->order == LAND; ++next) build_all(*next);
  build_all(kind<Decoracion_parent>);
  if (const auto* last = first<Ground3>()) build_goal(last->x, last->y);
  if (const auto* start = first<Ground2>(); start != nullptr && global.autoavance > 0)
    make_kind<Arrow_big>(start->x + kSignRight, start->y);
  std::for_each(next, kinds.end(), build_all);
  world.sleep_family(kind<Parent_save>);
  global.instance_deactivate = true;
}

void announce_condition() {
  if (!global.condiciones || global.condiciones_type != 0) return;
  global.condiciones_clear = true;
  remove_all<Alert_condicion>();
  make_kind<Alert_condicion>(0, 0);  // it knows its place
}

void drift_backdrop(bool on) {
  constexpr double kShips = 0.05, kClouds = 0.1;
  const bool ships = global.bg_level == "airship", clouds = global.bg_level == "sky";
  for (std::size_t i = 0; i < world.backgrounds.size(); ++i) world.backgrounds[i].hspeed = 0;
  if (!on || (!ships && !clouds)) return;
  if (global.apariencia == KAVRA) {
    for (std::size_t i = 1; i <= 6; ++i)
      world.backgrounds[i].hspeed = -(ships ? kShips : kClouds) * static_cast<double>(i);
  } else if (ships) {
    world.backgrounds[0].hspeed = global.modo_noche ? -1 : -0.3;
  } else if (!global.modo_noche) {
    world.backgrounds[0].hspeed = -0.2;
  }
}

std::uint64_t newest_thing() { return world.all(kind<Instance>, true).back()->id(); }

void remove_since(std::uint64_t thing) {
  for (int round = 0; round < kRounds; ++round) {
    bool left = false;
    for (Instance* made : world.all(kind<Instance>, true)) {
      const bool stays = std::ranges::any_of(
          kStays, [made](KindId family) { return is_family(made->kind(), family); });
      if (made->id() <= thing || stays || made->gone()) continue;
      remove(*made);
      left = true;
    }
    if (!left) return;
  }
}

void clear_level() {
  for (Instance* placed : world.all(kind<Parent_save>, true)) world.drop(*placed);
  if (Editormanager* manager = editor())
    manager->door_symbols = manager->door_p_symbols = manager->door_l_symbols = {};
  world.room_width = kClearWidth;
  if (auto* first_ground = first<Ground2>()) first_ground->set_place(0, kClearHeight);
  if (auto* last_ground = first<Ground3>())
    last_ground->set_place(kClearWidth - Ground3::kColumns * kCell, kClearHeight);
}
