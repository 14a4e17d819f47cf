#include "engine/world/world_impl.h"

// Time stands still for a part of the world.

void World::stand_still(const Instance& cause, Test goes_on, Stillness how) {
  std::uint64_t until = how == Stillness::hidden ? impl_->next_id : kEverybody;
  impl_->causes.push_back({&cause, goes_on, how, until});
  for (int key = 0; key < Keys::kCount; ++key)
    if (keys.held(key) || keys.released(key)) impl_->keys_then.set(static_cast<std::size_t>(key));
  impl_->halt_or_go_on();
}

void World::go_on(const Instance& cause) { impl_->end_stillness(&cause); }

void World::Impl::end_stillness(const Instance* thing) {
  auto ends = [thing](const Cause& cause) { return thing == nullptr || cause.thing == thing; };
  if (std::erase_if(causes, ends) > 0) halt_or_go_on();
}

void World::Impl::tell_releases() {
  if (!causes.empty() || keys_then.none()) return;
  for (int key = 0; key < Keys::kCount; ++key)
    if (keys_then.test(static_cast<std::size_t>(key))) keys.tell_release(key);
  keys_then.reset();
}

void World::Impl::halt_or_go_on(Instance& thing) {
  const Cause* cause = causes.empty() ? nullptr : &causes.back();
  const bool rests = cause != nullptr && cause->thing != &thing && thing.id_ < cause->until &&
                     !cause->goes_on(thing);
  set_rest(thing, &Instance::still_, rests);
  set_rest(thing, &Instance::hidden_, rests && cause->how == Stillness::hidden);
}

void World::Impl::halt_or_go_on() {
  for (Members& members : members)
    for (Instance* thing : members.all)
      if (!thing->removed_) halt_or_go_on(*thing);
}

void World::Impl::set_rest(Instance& thing, bool Instance::*reason, bool holds) {
  const bool was_halted = thing.halted(), was_asleep = thing.asleep_;
  thing.*reason = holds;
  thing.asleep_ = thing.sleeps_ || thing.hidden_;
  if (thing.asleep_ != was_asleep) set_awake(thing, was_asleep);
  if (thing.halted() == was_halted) return;
  long had = alarms_had(thing, world.clock());
  if (!was_halted) {
    thing.halted_since_ = had;
    return;
  }
  woken = true;
  if (thing.alarm.due_)
    for (double& due : *thing.alarm.due_)
      if (due >= 0) due += static_cast<double>(had - thing.halted_since_);
}
