#include <algorithm>
#include <vector>

#include "core/level/levelmanager.h"
#include "core/parents/holdparent.h"
#include "core/parents/platform_parent.h"
#include "core/words/exceptions.h"
#include "core/words/global.h"
#include "engine/world/reals.h"

// Things far from the view sleep, and those that have left the level for good end.
namespace {

constexpr double kAwakeGround = 128, kAwakeNear = 32, kAwakeAbove = 96;
constexpr double kAwakeHigh = 1000;  // what was thrown up comes down
constexpr int kCullEvery = 2;

// As the level begins, what was placed over a lift has not come down on it yet.
void find_carriers() {
  constexpr double kFall = 160;  // px
  std::vector<Instance*> floors;
  each<Physicsparent>([&floors](Physicsparent& thing) {
    if (thing.gravity <= 0 || thing.carrier) return;
    floors.clear();
    const Box below{thing.left(), thing.bottom(), thing.right(), thing.bottom() + kFall};
    world.touching_all(kind<Solidtop>, below, &thing, floors);
    std::erase_if(floors, [&](const Instance* floor) { return floor->carrier == &thing; });
    auto first =
        std::ranges::min_element(floors, {}, [](const Instance* one) { return one->top(); });
    if (first != floors.end() && (*first)->is<Platform_parent>()) thing.carrier = **first;
  });
}

// --- Out of the level ------------------------------------------------------------------------

// It sleeps just beside the level, where nothing can be stood on, and is not on its way in.
bool is_left_beside(const Instance& thing) {
  const int way_in = thing.right() < 0 ? 1 : thing.left() >= world.room_width ? -1 : 0;
  const double goes_in = thing.hspeed * way_in;
  return thing.asleep() && way_in != 0 && (goes_in < 0 || (goes_in == 0 && thing.gravity > 0));
}

bool falls_back(const Instance& thing, const Box& reach) {
  return less(thing.bottom(), reach.top) && thing.gravity > 0 && thing.left() < reach.right &&
         thing.right() > reach.left;
}

// No view will ever wake it. `reach`: where one can.
bool has_left(const Instance& thing, const Box& reach) {
  const bool is_out =
      is_left_beside(thing) || !(thing.box().touches(reach) || falls_back(thing, reach));
  const bool is_carried = thing.gravity == 0 && thing.carrier.even_asleep() != nullptr;
  return is_out && !is_carried && !thing.stays_awake && !spares(ABYSS_PROOF, thing);
}

void end_lost_things() {
  const Box reach{-kAwakeNear, -kAwakeAbove, world.room_width + kAwakeNear,
                  world.room_height + kAwakeAbove};
  constexpr double kFar = 1e6;
  std::vector<Instance*> outside;
  for (const Box& beyond :
       {Box{-kFar, -kFar, -1, kFar}, Box{world.room_width, -kFar, kFar, kFar},
        Box{-kFar, -kFar, kFar, reach.top - 1}, Box{-kFar, reach.bottom + 1, kFar, kFar}})
    world.touching_all(kind<Physicsparent>, beyond, nullptr, outside, true);
  for (Instance* thing : outside)
    if (!thing->gone() && has_left(*thing, reach))
      static_cast<Physicsparent*>(thing)->leave_level();
}

}  // namespace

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
