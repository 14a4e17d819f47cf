#include <limits>

#include "engine/world/world_impl.h"

// Who is far from the view sleeps, and those who carry each other do so together.

namespace {

// Whether it stands where things are awake. An unseen part has no say.
bool is_inside(const Instance& thing, const Box& area) {
  if (thing.stays_awake) return true;
  const bool unseen_part = !thing.sprite.get() && thing.carrier.even_asleep() != nullptr;
  return !unseen_part && place_of(thing).touches(area);
}

// Goes down from a thing over all who carry it, until one is the right one; else to the lowest.
template <class Test>
Instance& carrier_of(Instance& thing, Test is_right) {
  constexpr int kHighestPile = 64;
  Instance* one = &thing;
  for (int i = 0; i < kHighestPile && !is_right(*one); ++i) {
    Instance* below = one->carrier.even_asleep();
    if (below == nullptr) break;
    one = below;
  }
  return *one;
}

}  // namespace

void World::let_sleep(std::span<const Bed> beds) {
  Impl& impl = *impl_;
  impl.refresh();
  const std::uint32_t now = ++impl.bedtimes;
  auto is_own = [&beds](KindId kind, const Bed& bed) {
    return &*std::ranges::find_if(
               beds, [kind](const Bed& one) { return is_family(kind, one.family); }) == &bed;
  };
  auto wake_in = [&](const Bed& bed, const Box& area) {
    const KindRun kin{bed.family, kind_entry(bed.family).last};
    impl.places.search(area, {&kin, 1}, [&](const PlaceIndex::Entry& entry) {
      if (entry.thing->asleep_ && is_inside(*entry.thing, area) && is_own(entry.kind, bed))
        wake(*entry.thing);
      return true;
    });
  };
  for (const Bed& bed : beds) wake_in(bed, bed.area);

  // Who is inside wants all who carry him.
  static Things outside, carriers;
  outside.clear();
  carriers.clear();
  auto is_wanted = [now](const Instance& thing) { return thing.wanted_ == now; };
  auto want = [&](Instance& thing) {
    carrier_of(thing, [&](Instance& one) {
      if (one.asleep_) carriers.push_back(&one);
      return std::exchange(one.wanted_, now) == now;
    });
  };
  auto visit_awake = [&](const Bed& bed, auto visit) {
    impl.visit_family(bed.family, [&](const Impl::Members& members) {
      if (!members.awake.empty() && is_own(members.awake.front()->kind(), bed))
        std::ranges::for_each(members.awake, visit);
    });
  };
  for (const Bed& bed : beds)
    visit_awake(bed, [&](Instance* thing) {
      is_inside(*thing, bed.area) ? want(*thing) : outside.push_back(thing);
    });
  for (Instance* carrier : carriers) wake(*carrier);

  // Those outside whom their company keeps awake, and the columns that they need.
  constexpr double kFar = std::numeric_limits<double>::max();
  Box columns{kFar, 0, -kFar, 0};
  for (Instance* thing : outside)
    if (is_wanted(carrier_of(*thing, is_wanted))) {
      thing->wanted_ = now;
      const Box place = place_of(*thing);
      columns.left = std::min(columns.left, place.left);
      columns.right = std::max(columns.right, place.right);
    }
  for (const Bed& bed : beds) {
    if (!bed.underneath || (columns.left >= bed.area.left && columns.right <= bed.area.right))
      continue;
    const Box area{columns.left, bed.area.top, columns.right, bed.area.bottom};
    for (Instance* thing : outside)
      if (is_own(thing->kind(), bed) && place_of(*thing).touches(area)) thing->wanted_ = now;
    wake_in(bed, area);
  }

  for (Instance* thing : outside) {
    if (is_wanted(*thing)) continue;
    sleep(*thing);
    Impl::join_company(*thing, carrier_of(*thing, [](const Instance&) { return false; }));
  }
}

void World::Impl::join_company(Instance& thing, Instance& other) {
  if (&thing == &other || thing.asleep_with_ != nullptr) return;
  thing.asleep_with_ = other.asleep_with_ != nullptr ? other.asleep_with_ : &other;
  other.asleep_with_ = &thing;
}

void World::Impl::leave_company(Instance& thing) {
  Instance* next = std::exchange(thing.asleep_with_, nullptr);
  if (next == nullptr) return;
  Instance* before = next;
  while (before->asleep_with_ != &thing) before = before->asleep_with_;
  before->asleep_with_ = before == next ? nullptr : next;
}
