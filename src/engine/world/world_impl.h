#pragma once
#include <algorithm>
#include <bitset>
#include <cstdint>
#include <utility>
#include <vector>

#include "engine/outside/input.h"
#include "engine/world/kind_registry.h"
#include "engine/world/place_index.h"
#include "engine/world/world.h"

// What the world keeps, for the files that are its parts: world.cpp (rooms, making, sleeping),
// world_frame.cpp (the phases of a frame), world_probes.cpp and world_draw.cpp.

using Things = std::vector<Instance*>;
using Event = void (Instance::*)();

inline constexpr std::uint64_t kEverybody = ~std::uint64_t{0};

inline bool older(const Instance* a, const Instance* b) { return a->id() < b->id(); }
// Called in each frame for crowds: so the comparison is part of the sorting.
[[gnu::noinline]] inline void sort_by_age(Things::iterator from, Things::iterator to) {
  std::sort(from, to, [](const Instance* a, const Instance* b) { return older(a, b); });
}

// Whether any pixel of `area` is covered by the thing, and by `asker` (standing in `area`).
bool shapes_touch(const Instance& thing, const Box& area, const Instance* asker);

// What one touches by reaching there: a thing without a box is where it stands.
inline Box place_of(const Instance& thing) {
  Box box = thing.box();
  return box.empty() ? Box{thing.x, thing.y, thing.x, thing.y} : box;
}

struct World::Impl {
  std::vector<std::unique_ptr<Instance>> slots;
  std::vector<std::uint32_t> free_slots;
  std::uint64_t next_id = 100;  // small numbers mean "none" and the like in the game's own fields
  std::uint64_t first_new = 0;  // of those made in this frame
  // Who has had this frame's alarms: everybody up to this one.
  std::uint64_t alarms_until = kEverybody;
  bool woken = false;  // somebody, since the due alarms were gathered
  std::uint32_t bedtimes = 0;

  // All lists are in order of creation but `awake`, `moving` and `playing`.
  struct Members {
    Things all;
    Things awake;
  };
  std::vector<Members> members = std::vector<Members>(family_tree.size());
  std::vector<KindId> used_kinds;  // those that ever had members, in order

  // Who has an event, for the phases that run it.
  Things begin_steppers, steppers, end_steppers, drawers, screen_drawers, mouse_listeners,
      view_leavers, room_leavers, reactors;
  Things armed;
  Things moving, playing;  // with a speed; with an animation
  Things moved;            // since the frame began: their previous place has to follow
  Things dirty;            // the index has not yet seen their new place
  Things removed;
  PlaceIndex places;

  struct Cause {
    const Instance* thing;
    Test goes_on;
    Stillness how;
    std::uint64_t until;  // whoever was made later goes on
  };
  std::vector<Cause> causes;                  // of stillness: the latest counts
  void end_stillness(const Instance* cause);  // none: all of them
  void halt_or_go_on(Instance& thing);        // as the latest cause wants it
  void halt_or_go_on();                       // everybody

  // Keys that were down when time began to stand still. Who waits for one to be let go may have no
  // turn when that happens: he is told in the first steps afterwards.
  std::bitset<Keys::kCount> keys_then;
  void tell_releases();

  const Room* next_room = nullptr;
  bool started = false;
  std::vector<std::pair<Ref<Instance>, Answer>> answers;

  std::array<Things*, 9> event_lists() {
    return {&begin_steppers,  &steppers,     &end_steppers, &drawers, &screen_drawers,
            &mouse_listeners, &view_leavers, &room_leavers, &reactors};
  }

  template <class Visit>
  void visit_family(KindId family, Visit visit) {
    KindId last = kind_entry(family).last;
    auto from = std::lower_bound(used_kinds.begin(), used_kinds.end(), family);
    for (; from != used_kinds.end() && *from <= last; ++from)
      visit(members[static_cast<std::size_t>(*from)]);
  }

  Instance& house(std::unique_ptr<Instance> made);   // gives it a slot and a number
  void list(Instance& thing, const KindType& type);  // with its kind and by its events

  static bool moves(const Instance& thing) {
    return thing.hspeed != 0 || thing.vspeed != 0 || thing.gravity != 0 || thing.friction != 0 ||
           thing.follow_;
  }
  static bool plays(const Instance& thing) {
    return thing.frame_speed != 0 && thing.sprite.get() &&
           (thing.sprite->frames() > 1 || kind_type(thing.kind()).animation_end);
  }
  // Those who stop leave the lists by themselves.
  void enlist(Instance& thing) {
    if (!thing.moving_ && moves(thing)) {
      thing.moving_ = true;
      moving.push_back(&thing);
    }
    if (!thing.playing_ && plays(thing)) {
      thing.playing_ = true;
      playing.push_back(&thing);
    }
  }

  // Brings the index up to date; cheap when nothing moved.
  void refresh() {
    if (!dirty.empty()) index_again();
  }
  void index_again();

  void set_awake(Instance& thing, bool awake) {
    Things& list = members[static_cast<std::size_t>(thing.kind())].awake;
    if (awake) {
      thing.awake_at_ = static_cast<std::uint32_t>(list.size());
      list.push_back(&thing);
    } else {
      list[thing.awake_at_] = list.back();
      list[thing.awake_at_]->awake_at_ = thing.awake_at_;
      list.pop_back();
    }
  }

  // One of the reasons for which it may rest. Its alarms wait while there is any.
  void set_rest(Instance& thing, bool Instance::*reason, bool holds);

  // One thing's turn. What a press made does not see that press.
  template <class Turn>
  void give(const Instance& thing, Turn turn) {
    news_shown = thing.id_ < first_new;
    turn();
    news_shown = true;
  }

  // Runs an event of everybody who was there when the phase began, if they pass the test.
  template <class Test>
  void run(const Things& list, Event event, Test test) {
    std::size_t count = list.size();
    for (std::size_t i = 0; i < count; ++i) {
      Instance& thing = *list[i];
      if (!thing.removed_ && !thing.halted() && test(thing)) give(thing, [&] { (thing.*event)(); });
    }
  }
  void run(const Things& list, Event event) {
    run(list, event, [](const Instance&) { return true; });
  }

  static void join_company(Instance& thing, Instance& other);  // they will wake up together
  static void leave_company(Instance& thing);

  // The last frame whose alarms a thing has had.
  long alarms_had(const Instance& thing, long clock) const {
    return thing.id_ <= alarms_until || thing.id_ >= first_new ? clock : clock - 1;
  }

  void bury();  // the things removed since the last frame leave every list and are deleted
  Things everything() const;

  struct Due {
    Instance* thing;
    int index;
  };
  std::vector<Due> due_alarms(double now);
  void run_alarms(double now);
  void animate();
  void move();
  void react();

  // Adds those that pass the test, oldest first.
  template <class Test>
  void touching_all(std::span<const KindRun> kinds, const Box& area, const Instance* asker,
                    Things& found, Test test) {
    refresh();
    const std::size_t before = found.size();
    places.search(area, kinds, [&](const PlaceIndex::Entry& entry) {
      if (entry.touches(area) && entry.thing != asker && test(entry)) found.push_back(entry.thing);
      return true;
    });
    if (found.size() < before + 2) return;
    const auto from = found.begin() + static_cast<std::ptrdiff_t>(before);
    sort_by_age(from, found.end());
    found.erase(std::unique(from, found.end()), found.end());
  }

  void run_mouse();
};
