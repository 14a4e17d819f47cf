#include "engine/world.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <utility>

#include "engine/follow.h"
#include "engine/grid.h"
#include "engine/input.h"
#include "engine/kind_registry.h"
#include "engine/reals.h"

World world;

namespace {

using Things = std::vector<Instance*>;
using Event = void (Instance::*)();

constexpr Event kAlarmEvents[Alarms::kCount] = {
    &Instance::alarm0, &Instance::alarm1, &Instance::alarm2,  &Instance::alarm3,
    &Instance::alarm4, &Instance::alarm5, &Instance::alarm6,  &Instance::alarm7,
    &Instance::alarm8, &Instance::alarm9, &Instance::alarm10, &Instance::alarm11};

constexpr std::uint64_t kEverybody = ~std::uint64_t{0};

bool older(const Instance* a, const Instance* b) { return a->id() < b->id(); }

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

// What one touches by reaching there: a thing without a box is where it stands.
Box place_of(const Instance& thing) {
  Box box = thing.box();
  return box.empty() ? Box{thing.x, thing.y, thing.x, thing.y} : box;
}

Box joined(const Box& a, const Box& b) {
  if (a.empty()) return b;
  return {std::min(a.left, b.left), std::min(a.top, b.top), std::max(a.right, b.right),
          std::max(a.bottom, b.bottom)};
}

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

// Whether any pixel of `area` is covered by the thing, and by `asker` (standing in `area`).
bool shapes_touch(const Instance& thing, const Box& area, const Instance* asker) {
  bool asker_exact = asker != nullptr && has_shape(*asker);
  if (!has_shape(thing) && !asker_exact) return true;
  Box box = thing.box();
  int left = static_cast<int>(std::max(box.left, std::floor(area.left)));
  int right = static_cast<int>(std::min(box.right, std::floor(area.right)));
  int top = static_cast<int>(std::max(box.top, std::floor(area.top)));
  int bottom = static_cast<int>(std::min(box.bottom, std::floor(area.bottom)));
  for (int y = top; y <= bottom; ++y)
    for (int x = left; x <= right; ++x)
      if (covers(thing, box, x, y) && (!asker_exact || covers(*asker, area, x, y))) return true;
  return false;
}

}  // namespace

struct World::Impl {
  struct Slot {
    std::unique_ptr<Instance> thing;
  };
  std::vector<Slot> slots;
  std::vector<std::uint32_t> free_slots;
  std::uint64_t next_id = 100;  // small numbers mean "none" and the like in the game's own fields
  std::uint64_t first_new = 0;  // of those made in this frame
  // Who has had this frame's alarms: everybody up to this one.
  std::uint64_t alarms_until = kEverybody;
  bool woken = false;  // somebody, since the due alarms were gathered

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
  Grid grid;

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
    for (std::size_t i = 0; i < dirty.size(); ++i) {
      Instance& thing = *dirty[i];
      thing.place_dirty_ = false;
      if (thing.removed_) continue;
      Box box = thing.box();
      thing.cells_ = grid.move(thing, thing.cells_, box, joined(box, picture_area(thing)));
      enlist(thing);
    }
    dirty.clear();
  }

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
      if (!thing.removed_ && !thing.asleep_ && test(thing)) give(thing, [&] { (thing.*event)(); });
    }
  }
  void run(const Things& list, Event event) {
    run(list, event, [](const Instance&) { return true; });
  }

  // The last frame whose alarms a thing has had.
  long alarms_had(const Instance& thing, long clock) const {
    return thing.id_ <= alarms_until || thing.id_ >= first_new ? clock : clock - 1;
  }

  // The things removed since the last frame leave every list and are deleted.
  void bury() {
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
      slots[slot].thing.reset();
    }
    removed.clear();
  }

  Things everything() {
    Things list;
    for (KindId kind : used_kinds)
      for (Instance* thing : members[static_cast<std::size_t>(kind)].all)
        if (!thing->removed_) list.push_back(thing);
    std::sort(list.begin(), list.end(), older);
    return list;
  }

  struct Due {
    Instance* thing;
    int index;
  };
  std::vector<Due> due_alarms(double now);
  void run_alarms(double now);
  void animate();
  void move();
  void react(World& world);
  void run_mouse();
};

World::World() : impl_(std::make_unique<Impl>()) {}
World::~World() = default;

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
// thing sleeps they are read against the last frame whose alarms it had.
double Alarms::get(int index) const {
  if (!due_) return kOff;
  double due = (*due_)[static_cast<std::size_t>(index)];
  if (due < 0) return kOff;
  return due - static_cast<double>(owner_->asleep() ? owner_->slept_since_ : world.clock());
}

void Alarms::set(int index, double frames) {
  if (!due_) {
    if (frames <= 0) return;
    due_ = std::make_unique<std::array<double, kCount>>();
    due_->fill(kOff);
  }
  double now = static_cast<double>(owner_->asleep() ? owner_->slept_since_ : world.clock());
  (*due_)[static_cast<std::size_t>(index)] = frames > 0 ? now + frames : kOff;
  if (frames <= 0) return;
  next_ = std::min(next_, now + frames);
  if (!owner_->armed_) {
    owner_->armed_ = true;
    world.impl_->armed.push_back(owner_);
  }
}

// --- The frame -------------------------------------------------------------------------------

void World::frame() {
  Impl& impl = *impl_;
  impl.bury();
  if (impl.next_room != nullptr) change_room();
  ++clock_;
  impl.first_new = impl.next_id;
  impl.alarms_until = 0;

  for (Instance* thing : impl.moved) {
    thing->was_moved_ = false;
    thing->xprevious = thing->x;
    thing->yprevious = thing->y;
  }
  impl.moved.clear();
  for (Background& background : backgrounds) {
    background.x += background.hspeed;
    background.y += background.vspeed;
  }

  impl.refresh();
  impl.animate();
  impl.run(impl.begin_steppers, &Instance::begin_step);
  impl.run_alarms(static_cast<double>(clock_) + kTolerance);
  for (auto& [who, answer] : std::exchange(impl.answers, {})) {
    if (Instance* thing = who.get())
      thing->answered(answer);
    else if (who.even_asleep())
      impl.answers.emplace_back(who, std::move(answer));  // once it is awake
  }
  impl.run_mouse();
  impl.run(impl.steppers, &Instance::step);
  impl.move();

  Box seen = view(), whole{0, 0, room_width - 1, room_height - 1};
  auto outside = [](const Box& area) {
    return [&area](const Instance& thing) { return !place_of(thing).touches(area); };
  };
  impl.run(impl.view_leavers, &Instance::outside_view, outside(seen));
  impl.run(impl.room_leavers, &Instance::outside_room, outside(whole));
  impl.react(*this);
  impl.run(impl.end_steppers, &Instance::end_step);

  Box after = view();
  look_at(after.left, after.top);
}

void World::Impl::animate() {
  Things ended;
  std::erase_if(playing, [&ended](Instance* one) {
    Instance& thing = *one;
    if (thing.asleep_) return false;
    if (!(thing.playing_ = plays(thing))) return true;
    double frames = thing.sprite->frames();
    if (thing.frame_speed < 0) {
      // Seen at 0 or below for one frame before it wraps.
      if (at_most(thing.frame, 0)) thing.frame += frames;
      thing.frame += thing.frame_speed;
      return false;
    }
    if (at_least(thing.frame, frames)) thing.frame = std::fmod(thing.frame, frames);
    thing.frame += thing.frame_speed;
    if (at_least(thing.frame, frames)) {
      thing.frame = std::max(0.0, thing.frame - frames);
      if (kind_type(thing.kind()).animation_end) ended.push_back(&thing);
    }
    return false;
  });
  std::sort(ended.begin(), ended.end(), older);
  run(ended, &Instance::animation_end);
}

// Those of the things that have not yet had this frame's alarms.
std::vector<World::Impl::Due> World::Impl::due_alarms(double now) {
  std::vector<Due> due;
  std::erase_if(armed, [this, &due, now](Instance* thing) {
    double& next = thing->alarm.next_;
    if (next > now || thing->asleep_) return false;
    next = Alarms::kNever;
    for (int i = 0; i < Alarms::kCount; ++i) {
      double at = (*thing->alarm.due_)[static_cast<std::size_t>(i)];
      if (at < 0) continue;
      next = std::min(next, at);
      if (at <= now && thing->id_ > alarms_until) due.push_back({thing, i});
    }
    thing->armed_ = next != Alarms::kNever;
    return !thing->armed_;
  });
  std::stable_sort(due.begin(), due.end(),
                   [](const Due& a, const Due& b) { return older(a.thing, b.thing); });
  woken = false;
  return due;
}

void World::Impl::run_alarms(double now) {
  std::vector<Due> due = due_alarms(now);
  for (std::size_t i = 0; i < due.size();) {
    Instance& thing = *due[i].thing;
    alarms_until = thing.id_;
    for (; i < due.size() && due[i].thing == &thing; ++i) {
      if (thing.removed_ || thing.asleep_) continue;
      double& at = (*thing.alarm.due_)[static_cast<std::size_t>(due[i].index)];
      if (at < 0 || at > now) continue;  // stopped or armed anew by one that ran before
      at = Alarms::kOff;
      (thing.*kAlarmEvents[due[i].index])();
    }
    if (woken) {  // for the others time goes on where it stood still
      due = due_alarms(now);
      i = 0;
    }
  }
  alarms_until = kEverybody;
}

void World::Impl::move() {
  Things arrived;
  std::erase_if(moving, [&arrived](Instance* one) {
    Instance& thing = *one;
    if (thing.removed_ || thing.asleep_) return false;
    if (!(thing.moving_ = moves(thing))) return true;
    if (thing.friction != 0) thing.slow_down(thing.friction);
    if (thing.gravity != 0) thing.vspeed += thing.gravity;
    if (thing.hspeed != 0) thing.x += thing.hspeed;
    if (thing.vspeed != 0) thing.y += thing.vspeed;
    if (thing.follow_) {
      double dx = 0, dy = 0;
      if (thing.follow_->advance(dx, dy)) arrived.push_back(&thing);
      thing.x += dx;
      thing.y += dy;
    }
    return false;
  });
  std::sort(arrived.begin(), arrived.end(), older);
  run(arrived, &Instance::path_end);
}

void World::Impl::react(World& world) {
  Things near;
  auto look_around = [&](const Instance& thing) {
    near.clear();
    if (!thing.box().empty()) world.touching_all(kind<Instance>, thing.box(), &thing, near);
  };
  std::size_t count = reactors.size();
  for (std::size_t i = 0; i < count; ++i) {
    Instance& thing = *reactors[i];
    if (thing.removed_ || thing.asleep_) continue;
    look_around(thing);
    if (near.empty()) continue;
    for (const Contact& contact : complete_kind(thing.kind()).contacts) {
      if (!contact.react) continue;
      bool reacted = false;
      // Handlers move and remove things: a partner counts while it is there.
      for (Instance* partner : near) {
        if (!is_family(partner->kind(), contact.with) || partner->removed_ || partner->asleep_)
          continue;
        give(thing, [&] { contact.react(thing, *partner); });
        reacted = true;
        if (thing.removed_ || thing.asleep_) break;
      }
      if (thing.removed_ || thing.asleep_) break;
      if (reacted) look_around(thing);
    }
  }
}

void World::Impl::run_mouse() {
  if (mouse_listeners.empty()) return;
  Box point{mouse.x, mouse.y, mouse.x, mouse.y};
  std::size_t count = mouse_listeners.size();
  Things under;
  for (std::size_t i = 0; i < count; ++i) {
    Instance& thing = *mouse_listeners[i];
    if (thing.removed_ || thing.asleep_ || thing.id_ >= first_new) continue;
    Box box = thing.box();
    bool over = !box.empty() && box.touches(point) && shapes_touch(thing, point, nullptr);
    if (over) under.push_back(&thing);
    if (over == thing.hovered_) continue;
    thing.hovered_ = over;
    if (over)
      thing.mouse_enter();
    else
      thing.mouse_leave();
  }
  using Test = bool (Mouse::*)(Mouse::Button) const;
  static constexpr struct {
    Test test;
    Mouse::Button button;
    Event event;
  } kPresses[] = {
      {&Mouse::pressed, Mouse::left, &Instance::mouse_press},
      {&Mouse::held, Mouse::left, &Instance::mouse_hold},
      {&Mouse::released, Mouse::left, &Instance::mouse_release},
      {&Mouse::pressed, Mouse::right, &Instance::mouse_right_press},
      {&Mouse::held, Mouse::right, &Instance::mouse_right_hold},
  };
  for (const auto& press : kPresses)
    if ((mouse.*press.test)(press.button)) run(under, press.event);
}

// --- Rooms -----------------------------------------------------------------------------------

void World::enter(const Room& room) { impl_->next_room = &room; }

void World::change_room() {
  Impl& impl = *impl_;
  if (room_ != nullptr) {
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

Instance* World::make(KindId kind, double x, double y) {
  Impl& impl = *impl_;
  if (kind == kNoKind) return nullptr;
  const KindType& type = complete_kind(kind);
  if (type.make == nullptr) {
#ifndef NDEBUG
    static std::vector<bool> told(family_tree.size());
    if (!told[static_cast<std::size_t>(kind)])
      std::fprintf(stderr, "not built yet: %s\n", kind_name(kind));
    told[static_cast<std::size_t>(kind)] = true;
#endif
    return nullptr;
  }
  std::uint32_t slot;
  if (impl.free_slots.empty()) {
    slot = static_cast<std::uint32_t>(impl.slots.size());
    impl.slots.emplace_back();
  } else {
    slot = impl.free_slots.back();
    impl.free_slots.pop_back();
  }
  impl.slots[slot].thing = type.make();
  Instance& thing = *impl.slots[slot].thing;
  thing.slot_ = slot;
  thing.id_ = impl.next_id++;
  thing.x = thing.xprevious = thing.xstart = x;
  thing.y = thing.yprevious = thing.ystart = y;

  Impl::Members& members = impl.members[static_cast<std::size_t>(kind)];
  if (members.all.empty()) {
    auto at = std::lower_bound(impl.used_kinds.begin(), impl.used_kinds.end(), kind);
    if (at == impl.used_kinds.end() || *at != kind) impl.used_kinds.insert(at, kind);
  }
  members.all.push_back(&thing);
  impl.set_awake(thing, true);
  auto list_if = [&thing](bool listed, Things& list) {
    if (listed) list.push_back(&thing);
  };
  list_if(type.begin_step, impl.begin_steppers);
  list_if(type.step, impl.steppers);
  list_if(type.end_step, impl.end_steppers);
  list_if(type.draw, impl.drawers);
  list_if(type.draw_screen, impl.screen_drawers);
  list_if(type.mouse, impl.mouse_listeners);
  list_if(type.outside_view, impl.view_leavers);
  list_if(type.outside_room, impl.room_leavers);
  list_if(!type.contacts.empty(), impl.reactors);
  thing.cells_ = impl.grid.insert(thing, {}, {x, y, x, y});
  thing.place_changed();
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
  impl_->grid.remove(thing, thing.cells_);
  impl_->removed.push_back(&thing);
}

Instance* World::lookup(std::uint32_t slot, std::uint64_t id, bool sleepers) const {
  if (id == 0 || slot >= impl_->slots.size()) return nullptr;
  Instance* thing = impl_->slots[slot].thing.get();
  if (thing == nullptr || thing->id_ != id || thing->removed_) return nullptr;
  return thing->asleep_ && !sleepers ? nullptr : thing;
}

void World::answer(const Ref<Instance>& who, Answer answer) {
  impl_->answers.emplace_back(who, std::move(answer));
}

// --- Looking things up -----------------------------------------------------------------------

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
  std::sort(found.begin(), found.end(), older);
  return found;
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

Instance* World::find(KindId family, const Box& area, Exactly exactly, const Instance* asker,
                      const Instance* shape) const {
  impl_->refresh();
  KindId last = kind_entry(family).last;
  Instance* found = nullptr;
  impl_->grid.visit(area, [&](const Grid::Cell& cell) {
    for (const Grid::Entry& entry : cell) {
      if (entry.kind < family || entry.kind > last || !entry.touches(area)) continue;
      if (entry.thing == asker || entry.thing->asleep_) continue;
      if (found != nullptr && !older(entry.thing, found)) continue;
      if (exactly == Exactly::shape && !shapes_touch(*entry.thing, area, shape)) continue;
      found = entry.thing;
    }
  });
  return found;
}

void World::touching_all(KindId family, const Box& area, const Instance* asker,
                         std::vector<Instance*>& found, bool sleepers) const {
  impl_->refresh();
  KindId last = kind_entry(family).last;
  std::size_t before = found.size();
  impl_->grid.visit(area, [&](const Grid::Cell& cell) {
    for (const Grid::Entry& entry : cell) {
      if (entry.kind < family || entry.kind > last || !entry.touches(area)) continue;
      if (entry.thing == asker || (entry.thing->asleep_ && !sleepers)) continue;
      found.push_back(entry.thing);
    }
  });
  if (found.size() < before + 2) return;
  auto from = found.begin() + static_cast<std::ptrdiff_t>(before);
  std::sort(from, found.end(), older);
  found.erase(std::unique(from, found.end()), found.end());
}

bool Instance::touches(const Instance& other, Exactly exactly) const {
  Box mine = box(), theirs = other.box();
  if (mine.empty() || theirs.empty() || !mine.touches(theirs)) return false;
  return exactly == Exactly::box || shapes_touch(other, mine, this);
}

// --- Sleeping --------------------------------------------------------------------------------

void World::sleep(Instance& thing) {
  if (thing.removed_ || thing.asleep_) return;
  impl_->set_awake(thing, false);
  thing.asleep_ = true;
  thing.slept_since_ = impl_->alarms_had(thing, clock_);
}

void World::wake(Instance& thing) {
  if (thing.removed_ || !thing.asleep_) return;
  impl_->set_awake(thing, true);
  impl_->woken = true;
  thing.asleep_ = false;
  if (thing.alarm.due_)
    for (double& due : *thing.alarm.due_)
      if (due >= 0)
        due += static_cast<double>(impl_->alarms_had(thing, clock_) - thing.slept_since_);
}

void World::sleep_all_but(const Instance* thing) {
  for (Instance* other : all(kind<Instance>))
    if (other != thing) sleep(*other);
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
  impl_->grid.visit(area, [this, &area](const Grid::Cell& cell) {
    for (const Grid::Entry& entry : cell) {
      if (!entry.thing->asleep_) continue;
      if (place_of(*entry.thing).touches(area)) wake(*entry.thing);
    }
  });
}

World::Census World::census() const { return {count(kind<Instance>, true), count(kind<Instance>)}; }

// --- Drawing ---------------------------------------------------------------------------------

void World::draw(Canvas& canvas) {
  Impl& impl = *impl_;
  impl.refresh();
  Box seen = view();
  canvas.xcorner = seen.left;
  canvas.ycorner = seen.top;
  canvas.blend = Blend::normal;
  canvas.clear(sky);

  Things shown;
  for (Instance* thing : impl.drawers)
    if (!thing->removed_ && !thing->asleep_ && thing->visible) shown.push_back(thing);
  std::size_t own = shown.size();
  impl.grid.visit(seen, [&shown](const Grid::Cell& cell) {
    for (const Grid::Entry& entry : cell)
      if (!entry.thing->asleep_ && entry.thing->visible && entry.thing->sprite.get() &&
          !kind_type(entry.kind).draw)
        shown.push_back(entry.thing);
  });
  std::sort(shown.begin() + static_cast<std::ptrdiff_t>(own), shown.end());
  shown.erase(std::unique(shown.begin() + static_cast<std::ptrdiff_t>(own), shown.end()),
              shown.end());
  std::sort(shown.begin(), shown.end(), [](const Instance* a, const Instance* b) {
    return a->depth != b->depth ? a->depth > b->depth : older(a, b);
  });

  std::array<const Background*, kBackgrounds> layers;
  std::transform(backgrounds.begin(), backgrounds.end(), layers.begin(),
                 [](const Background& layer) { return &layer; });
  std::stable_sort(layers.begin(), layers.end(),
                   [](const Background* a, const Background* b) { return a->depth > b->depth; });
  auto layer = layers.begin();
  for (Instance* thing : shown) {
    while (layer != layers.end() && (*layer)->depth >= thing->depth)
      draw_background(canvas, **layer++);
    if (!thing->removed_ && !thing->asleep_) thing->draw(canvas);
  }
  while (layer != layers.end()) draw_background(canvas, **layer++);
}

void World::draw_background(Canvas& canvas, const Background& layer) const {
  if (!layer.visible || !layer.image) return;
  Look look{.colour = layer.colour, .alpha = layer.alpha};
  if (layer.stretched)
    canvas.stretched(layer.image, 0, 0, 0, room_width, room_height, look);
  else
    canvas.tiled(layer.image, 0, layer.x, layer.y, layer.across, layer.down, look);
}

void World::draw_screen(Canvas& canvas) {
  Things shown = impl_->screen_drawers;
  std::stable_sort(shown.begin(), shown.end(),
                   [](const Instance* a, const Instance* b) { return a->depth > b->depth; });
  for (Instance* thing : shown)
    if (!thing->removed_ && !thing->asleep_ && thing->visible) thing->draw_screen(canvas);
}
