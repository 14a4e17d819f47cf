#include "engine/world/world.h"

#include <cmath>
#include <cstdio>

#include "engine/world/follow.h"
#include "engine/world/reals.h"
#include "engine/world/world_impl.h"

World world;

namespace {

// What a thing covers when it is drawn by itself.
Box picture_area(const Instance& thing) {
  if (!thing.sprite.get()) return {thing.x, thing.y, thing.x, thing.y};
  const Picture& picture = thing.sprite->picture();
  double left = -picture.xorigin * thing.xscale, top = -picture.yorigin * thing.yscale;
  double right = left + picture.width * thing.xscale, bottom = top + picture.height * thing.yscale;
  if (thing.angle != 0) {
    double reach = std::max({std::hypot(left, top), std::hypot(right, top),
                             std::hypot(left, bottom), std::hypot(right, bottom)});
    return Box{thing.x, thing.y, thing.x, thing.y}.grown(reach);
  }
  return {thing.x + std::min(left, right), thing.y + std::min(top, bottom),
          thing.x + std::max(left, right) - kTolerance,
          thing.y + std::max(top, bottom) - kTolerance};
}

Box joined(const Box& a, const Box& b) {
  if (a.empty()) return b;
  return {std::min(a.left, b.left), std::min(a.top, b.top), std::max(a.right, b.right),
          std::max(a.bottom, b.bottom)};
}

// Once for each type, in debug builds.
void report_missing([[maybe_unused]] KindId kind) {
#ifndef NDEBUG
  static std::vector<bool> told(family_tree.size());
  if (told[static_cast<std::size_t>(kind)]) return;
  told[static_cast<std::size_t>(kind)] = true;
  std::fprintf(stderr, "not built yet: %s\n", kind_name(kind));
#endif
}

}  // namespace

World::World() : impl_(std::make_unique<Impl>()) {}
World::~World() = default;

// --- Its lists -------------------------------------------------------------------------------

void World::Impl::index_again() {
  for (std::size_t i = 0; i < dirty.size(); ++i) {
    Instance& thing = *dirty[i];
    thing.place_dirty_ = false;
    if (thing.removed_) continue;
    Box box = thing.box();
    thing.cells_ = places.move(thing, thing.cells_, box, joined(box, picture_area(thing)));
    enlist(thing);
  }
  dirty.clear();
}

void World::Impl::bury() {
  if (removed.empty()) return;
  auto leave = [](Things& list) {
    std::erase_if(list, [](const Instance* thing) { return thing->removed_; });
  };
  std::vector<KindId> kinds;
  for (const Instance* thing : removed) kinds.push_back(thing->kind());
  std::sort(kinds.begin(), kinds.end());
  kinds.erase(std::unique(kinds.begin(), kinds.end()), kinds.end());
  for (KindId kind : kinds) leave(members[static_cast<std::size_t>(kind)].all);
  for (Things* list : event_lists()) leave(*list);
  for (Things* list : {&armed, &moving, &playing, &moved, &dirty}) leave(*list);
  for (Instance* thing : removed) {
    std::uint32_t slot = thing->slot_;
    free_slots.push_back(slot);
    slots[slot].reset();
  }
  removed.clear();
}

Things World::Impl::everything() const {
  Things list;
  for (KindId kind : used_kinds)
    for (Instance* thing : members[static_cast<std::size_t>(kind)].all)
      if (!thing->removed_) list.push_back(thing);
  sort_by_age(list.begin(), list.end());
  return list;
}

// --- Fields that the world must learn of -----------------------------------------------------

void Instance::place_changed() {
  box_known_ = false;
  World::Impl& impl = *world.impl_;
  if (!place_dirty_) {
    place_dirty_ = true;
    impl.dirty.push_back(this);
  }
  if (!was_moved_) {
    was_moved_ = true;
    impl.moved.push_back(this);
  }
}

void Instance::speed_changed() {
  if (hspeed != 0 || vspeed != 0) {
    xheading_ = hspeed;
    yheading_ = vspeed;
  }
  stir();
}

void Instance::stir() { world.impl_->enlist(*this); }

// Alarms are kept as the frame in which they are due, so that counting costs nothing. While a
// thing is halted they are read against the last frame whose alarms it had.
double Alarms::get(int index) const {
  if (!due_) return kOff;
  double due = (*due_)[static_cast<std::size_t>(index)];
  if (due < 0) return kOff;
  return due - static_cast<double>(owner_->halted() ? owner_->halted_since_ : world.clock());
}

void Alarms::set(int index, double frames) {
  if (!due_) {
    if (frames <= 0) return;
    due_ = std::make_unique<std::array<double, kCount>>();
    due_->fill(kOff);
  }
  double now = static_cast<double>(owner_->halted() ? owner_->halted_since_ : world.clock());
  (*due_)[static_cast<std::size_t>(index)] = frames > 0 ? now + frames : kOff;
  if (frames <= 0) return;
  next_ = std::min(next_, now + frames);
  if (!owner_->armed_) {
    owner_->armed_ = true;
    world.impl_->armed.push_back(owner_);
  }
}

// --- Rooms -----------------------------------------------------------------------------------

void World::enter(const Room& room) { impl_->next_room = &room; }
bool World::leaving() const { return impl_->next_room != nullptr; }

void World::change_room() {
  Impl& impl = *impl_;
  if (room_ != nullptr) {
    impl.end_stillness(nullptr);
    impl.keys_then.reset();
    wake_all();
    impl.run(impl.everything(), &Instance::room_end);
    for (Instance* thing : impl.everything())
      if (!thing->persistent) drop(*thing);
    impl.bury();
  }
  room_ = std::exchange(impl.next_room, nullptr);
  room_width = room_->width;
  room_height = room_->height;
  backgrounds = {};
  sky = kBlack;
  follow = {};
  view_width = kViewWidth;
  view_height = kViewHeight;
  look_at(0, 0);
  if (room_->furnish != nullptr) room_->furnish();
  if (!std::exchange(impl.started, true)) impl.run(impl.everything(), &Instance::game_start);
  // Things made by a room start get their own in the same pass.
  for (std::uint64_t done = 0;;) {
    Things fresh = impl.everything();
    std::erase_if(fresh, [done](const Instance* thing) { return thing->id_ <= done; });
    if (fresh.empty()) break;
    done = fresh.back()->id_;
    impl.run(fresh, &Instance::room_start);
  }
}

void World::end_game() { impl_->run(impl_->everything(), &Instance::game_end); }

void World::reset() {
  for (Instance* thing : impl_->everything()) drop(*thing);
  impl_->bury();
  std::uint64_t next_id = impl_->next_id;  // kept references never come to mean another thing
  impl_ = std::make_unique<Impl>();
  impl_->next_id = next_id;
  room_ = nullptr;
  backgrounds = {};
  covered = false;
  follow = {};
  clock_ = 0;
}

Box World::view() const {
  double left = xview_, top = yview_;
  if (const Instance* thing = follow.get()) {
    auto corner = [](double middle, double size, double room) {
      return std::clamp(nearest(middle) - size / 2, 0.0, std::max(0.0, room - size));
    };
    left = corner(thing->x, view_width, room_width);
    top = corner(thing->y, view_height, room_height);
  }
  return {left, top, left + view_width - 1, top + view_height - 1};
}

void World::look_at(double x, double y) {
  xview_ = x;
  yview_ = y;
}

// --- Making and removing ---------------------------------------------------------------------

Instance& World::Impl::house(std::unique_ptr<Instance> made) {
  std::uint32_t slot;
  if (free_slots.empty()) {
    slot = static_cast<std::uint32_t>(slots.size());
    slots.emplace_back();
  } else {
    slot = free_slots.back();
    free_slots.pop_back();
  }
  slots[slot] = std::move(made);
  slots[slot]->slot_ = slot;
  slots[slot]->id_ = next_id++;
  return *slots[slot];
}

void World::Impl::list(Instance& thing, const KindType& type) {
  const KindId kind = thing.kind();
  Things& kin = members[static_cast<std::size_t>(kind)].all;
  if (kin.empty()) {
    auto at = std::lower_bound(used_kinds.begin(), used_kinds.end(), kind);
    if (at == used_kinds.end() || *at != kind) used_kinds.insert(at, kind);
  }
  kin.push_back(&thing);
  set_awake(thing, true);
  auto list_if = [&thing](bool listed, Things& list) {
    if (listed) list.push_back(&thing);
  };
  list_if(type.begin_step, begin_steppers);
  list_if(type.step, steppers);
  list_if(type.end_step, end_steppers);
  list_if(type.draw, drawers);
  list_if(type.draw_screen, screen_drawers);
  list_if(type.mouse, mouse_listeners);
  list_if(type.outside_view, view_leavers);
  list_if(type.outside_room, room_leavers);
  list_if(!type.contacts.empty(), reactors);
}

Instance* World::make(KindId kind, double x, double y) {
  if (kind == kNoKind) return nullptr;
  const KindType& type = complete_kind(kind);
  if (type.make == nullptr) {
    report_missing(kind);
    return nullptr;
  }
  Instance& thing = impl_->house(type.make());
  thing.x = thing.xprevious = thing.xstart = x;
  thing.y = thing.yprevious = thing.ystart = y;
  impl_->list(thing, type);
  thing.cells_ = impl_->places.insert(thing, {}, {x, y, x, y});
  thing.place_changed();
  impl_->halt_or_go_on(thing);
  thing.create();
  return &thing;
}

void World::remove(Instance& thing) {
  if (thing.removed_) return;
  drop(thing);
  thing.removed();
}

void World::drop(Instance& thing) {
  if (thing.removed_) return;
  if (!thing.asleep_) impl_->set_awake(thing, false);
  thing.removed_ = true;
  impl_->places.remove(thing, thing.cells_);
  impl_->removed.push_back(&thing);
  impl_->end_stillness(&thing);
  Impl::leave_company(thing);
}

Instance* World::lookup(std::uint32_t slot, std::uint64_t id, bool sleepers) const {
  if (id == 0 || slot >= impl_->slots.size()) return nullptr;
  Instance* thing = impl_->slots[slot].get();
  if (thing == nullptr || thing->id_ != id || thing->removed_) return nullptr;
  return thing->asleep_ && !sleepers ? nullptr : thing;
}

void World::answer(const Ref<Instance>& who, Answer answer) {
  impl_->answers.emplace_back(who, std::move(answer));
}

// --- Sleeping --------------------------------------------------------------------------------

void World::sleep(Instance& thing) {
  if (!thing.removed_) impl_->set_rest(thing, &Instance::sleeps_, true);
}

void World::wake(Instance& thing) {
  Instance* one = thing.asleep_ ? &thing : nullptr;
  while (one != nullptr) {
    Instance* next = std::exchange(one->asleep_with_, nullptr);
    rouse(*one);
    one = next;
  }
}

void World::rouse(Instance& thing) {
  if (!thing.removed_) impl_->set_rest(thing, &Instance::sleeps_, false);
}

void World::sleep_family(KindId family) {
  impl_->visit_family(family, [this](Impl::Members& members) {
    while (!members.awake.empty()) sleep(*members.awake.back());
  });
}

void World::wake_family(KindId family) {
  impl_->visit_family(family, [this](Impl::Members& members) {
    if (members.awake.size() == members.all.size()) return;
    for (Instance* thing : members.all) wake(*thing);
  });
}

void World::wake_all() { wake_family(kind<Instance>); }

void World::wake_area(const Box& area) {
  impl_->refresh();
  impl_->places.visit(area, [this, &area](const PlaceIndex::Cell& cell) {
    for (const PlaceIndex::Entry& entry : cell) {
      if (!entry.thing->asleep_) continue;
      if (place_of(*entry.thing).touches(area)) wake(*entry.thing);
    }
  });
}
