#include <cmath>

#include "engine/world/reals.h"
#include "engine/world/world_impl.h"

// Looking things up, by family and by place.

namespace {

// Whether a thing's shape covers a pixel of the room.
bool covers(const Instance& thing, const Box& box, int x, int y) {
  Sprite shape = thing.mask.get() ? thing.mask : thing.sprite;
  const Picture& picture = shape.picture();
  if (!picture.exact) return true;
  double across = (x - box.left + 0.5) * picture.box.width() / box.width();
  double down = (y - box.top + 0.5) * picture.box.height() / box.height();
  return shape.covers(static_cast<int>(picture.box.left + across),
                      static_cast<int>(picture.box.top + down));
}

bool has_shape(const Instance& thing) {
  Sprite shape = thing.mask.get() ? thing.mask : thing.sprite;
  return shape && shape.picture().exact;
}

}  // namespace

bool shapes_touch(const Instance& thing, const Box& area, const Instance* asker) {
  bool asker_exact = asker != nullptr && has_shape(*asker);
  if (!has_shape(thing) && !asker_exact) return true;
  Box box = thing.box();
  int left = static_cast<int>(std::max(box.left, std::floor(area.left + kTolerance)));
  int right = static_cast<int>(std::min(box.right, std::ceil(area.right - kTolerance)));
  int top = static_cast<int>(std::max(box.top, std::floor(area.top + kTolerance)));
  int bottom = static_cast<int>(std::min(box.bottom, std::ceil(area.bottom - kTolerance)));
  for (int y = top; y <= bottom; ++y)
    for (int x = left; x <= right; ++x)
      if (covers(thing, box, x, y) && (!asker_exact || covers(*asker, area, x, y))) return true;
  return false;
}

Instance* World::first(KindId family, bool sleepers) const {
  Instance* found = nullptr;
  impl_->visit_family(family, [&found, sleepers](const Impl::Members& members) {
    if (!sleepers && members.awake.empty()) return;
    for (Instance* thing : members.all)
      if (!thing->removed_ && (sleepers || !thing->asleep_)) {
        if (found == nullptr || older(thing, found)) found = thing;
        return;
      }
  });
  return found;
}

int World::count(KindId family, bool sleepers) const {
  std::size_t number = 0;
  impl_->visit_family(family, [&number, sleepers](const Impl::Members& members) {
    number += !sleepers ? members.awake.size()
                        : static_cast<std::size_t>(std::count_if(
                              members.all.begin(), members.all.end(),
                              [](const Instance* thing) { return !thing->removed_; }));
  });
  return static_cast<int>(number);
}

std::vector<Instance*> World::all(KindId family, bool sleepers) const {
  Things found;
  impl_->visit_family(family, [&found, sleepers](const Impl::Members& members) {
    if (!sleepers) found.insert(found.end(), members.awake.begin(), members.awake.end());
    if (sleepers)
      std::copy_if(members.all.begin(), members.all.end(), std::back_inserter(found),
                   [](const Instance* thing) { return !thing->removed_; });
  });
  sort_by_age(found.begin(), found.end());
  return found;
}

std::vector<Instance*> World::around(const Box& area) const {
  impl_->refresh();
  Things found;
  impl_->places.visit(area, [&found](const PlaceIndex::Cell& cell) {
    for (const PlaceIndex::Entry& entry : cell)
      if (!entry.thing->asleep_) found.push_back(entry.thing);
  });
  sort_by_age(found.begin(), found.end());
  found.erase(std::unique(found.begin(), found.end()), found.end());
  return found;
}

bool World::hears_pointer() const {
  return std::any_of(
      impl_->mouse_listeners.begin(), impl_->mouse_listeners.end(),
      [](const Instance* thing) { return !thing->removed_ && !thing->halted() && thing->visible; });
}

Instance* World::touching(KindId family, const Box& area, Exactly exactly,
                          const Instance* asker) const {
  return find(family, area, exactly, asker, nullptr);
}

Instance* World::meeting(KindId family, const Instance& asker, double dx, double dy,
                         Exactly exactly) const {
  Box box = asker.box();
  if (box.empty()) return nullptr;
  // The moved box has whole edges again.
  Box area{nearest(box.left + dx), nearest(box.top + dy), 0, 0};
  area.right = area.left + box.right - box.left;
  area.bottom = area.top + box.bottom - box.top;
  return find(family, area, exactly, &asker, &asker);
}

Instance* World::crossing(KindId family, double x1, double y1, double x2, double y2,
                          const Instance* asker) const {
  Things near;
  touching_all(family, {std::min(x1, x2), std::min(y1, y2), std::max(x1, x2), std::max(y1, y2)},
               asker, near);
  auto crossed = std::find_if(near.begin(), near.end(), [=](const Instance* thing) {
    const Box box = thing->box();
    double enters = 0, leaves = 1;  // parts of the way
    auto pass = [&](double from, double way, double low, double high) {
      if (way == 0) return;  // as near as it gets
      double one = (low - from) / way, other = (high - from) / way;
      enters = std::max(enters, std::min(one, other));
      leaves = std::min(leaves, std::max(one, other));
    };
    pass(x1, x2 - x1, box.left, box.right + 1 - kTolerance);
    pass(y1, y2 - y1, box.top, box.bottom + 1 - kTolerance);
    return enters <= leaves;
  });
  return crossed == near.end() ? nullptr : *crossed;
}

Instance* World::find(KindId family, const Box& area, Exactly exactly, const Instance* asker,
                      const Instance* shape) const {
  impl_->refresh();
  const KindRun kin{family, kind_entry(family).last};
  Instance* found = nullptr;
  impl_->places.search(area, {&kin, 1}, [&](const PlaceIndex::Entry& entry) {
    constexpr bool kMore = true, kEnough = false;  // all that follow are younger
    if (found != nullptr && entry.id >= found->id_) return kEnough;
    if (!entry.touches(area) || entry.thing == asker || entry.thing->asleep_) return kMore;
    if (exactly == Exactly::shape && !shapes_touch(*entry.thing, area, shape)) return kMore;
    found = entry.thing;
    return kEnough;
  });
  return found;
}

void World::touching_all(KindId family, const Box& area, const Instance* asker,
                         std::vector<Instance*>& found, bool sleepers) const {
  const KindRun kin{family, kind_entry(family).last};
  impl_->touching_all({&kin, 1}, area, asker, found, [sleepers](const PlaceIndex::Entry& entry) {
    return sleepers || !entry.thing->asleep_;
  });
}

bool Instance::touches(const Instance& other, Exactly exactly) const {
  Box mine = box(), theirs = other.box();
  if (mine.empty() || theirs.empty() || !mine.touches(theirs)) return false;
  return exactly == Exactly::box || shapes_touch(other, mine, this);
}
