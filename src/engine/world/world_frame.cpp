#include <cmath>

#include "engine/world/follow.h"
#include "engine/world/reals.h"
#include "engine/world/world_impl.h"

// A frame: each phase gives everybody who was there when it began their turn.

namespace {

constexpr Event kAlarmEvents[Alarms::kCount] = {
    &Instance::alarm0, &Instance::alarm1, &Instance::alarm2,  &Instance::alarm3,
    &Instance::alarm4, &Instance::alarm5, &Instance::alarm6,  &Instance::alarm7,
    &Instance::alarm8, &Instance::alarm9, &Instance::alarm10, &Instance::alarm11};

}  // namespace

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
    Instance* thing = who.even_asleep();
    if (thing == nullptr) continue;
    if (thing->halted())
      impl.answers.emplace_back(who, std::move(answer));  // once it has a turn
    else
      thing->answered(answer);
  }
  impl.run_mouse();
  impl.tell_releases();
  impl.run(impl.steppers, &Instance::step);
  impl.move();

  Box seen = view(), whole{0, 0, room_width - 1, room_height - 1};
  auto outside = [](const Box& area) {
    return [&area](const Instance& thing) { return !place_of(thing).touches(area); };
  };
  impl.run(impl.view_leavers, &Instance::outside_view, outside(seen));
  impl.run(impl.room_leavers, &Instance::outside_room, outside(whole));
  impl.react();
  impl.run(impl.end_steppers, &Instance::end_step);

  Box after = view();
  look_at(after.left, after.top);
}

void World::Impl::animate() {
  Things ended;
  std::erase_if(playing, [&ended](Instance* one) {
    Instance& thing = *one;
    if (thing.halted()) return false;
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
  sort_by_age(ended.begin(), ended.end());
  run(ended, &Instance::animation_end);
}

// Those of the things that have not yet had this frame's alarms.
std::vector<World::Impl::Due> World::Impl::due_alarms(double now) {
  std::vector<Due> due;
  std::erase_if(armed, [this, &due, now](Instance* thing) {
    double& next = thing->alarm.next_;
    if (next > now || thing->halted()) return false;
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
      if (thing.removed_ || thing.halted()) continue;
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
    if (thing.removed_ || thing.halted()) return false;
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
  sort_by_age(arrived.begin(), arrived.end());
  run(arrived, &Instance::path_end);
}

void World::Impl::react() {
  Things near;
  std::vector<Contact::Matters> asked;
  auto look_around = [&](const Instance& thing) {
    near.clear();
    asked.clear();
    if (thing.box().empty()) return;
    const KindType& type = complete_kind(thing.kind());
    KindId kind = kNoKind;  // those of one kind stand together
    touching_all(type.partners, thing.box(), &thing, near, [&](const PlaceIndex::Entry& entry) {
      if (type.choosy && entry.kind != kind) type.ask(kind = entry.kind, asked);
      return !entry.thing->asleep_ &&
             (asked.empty() || std::ranges::any_of(asked, [&](Contact::Matters matters) {
                return matters(thing, *entry.thing);
              }));
    });
  };
  std::size_t count = reactors.size();
  for (std::size_t i = 0; i < count; ++i) {
    Instance& thing = *reactors[i];
    if (thing.removed_ || thing.halted()) continue;
    look_around(thing);
    if (near.empty()) continue;
    for (const Contact& contact : complete_kind(thing.kind()).contacts) {
      if (!contact.react) continue;
      bool reacted = false;
      // Handlers move and remove things: a partner counts while it is there.
      for (Instance* partner : near) {
        if (!contact.is_for(partner->kind()) || partner->removed_ || partner->asleep_) continue;
        if (contact.matters != nullptr && !contact.matters(thing, *partner)) continue;
        give(thing, [&] { contact.react(thing, *partner); });
        reacted = true;
        if (thing.removed_ || thing.halted()) break;
      }
      if (thing.removed_ || thing.halted()) break;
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
    if (thing.removed_ || thing.halted() || thing.id_ >= first_new) continue;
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
