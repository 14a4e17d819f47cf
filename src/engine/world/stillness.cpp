#include "engine/world/world_impl.h"

// Time stands still for a part of the world.

bool World::Impl::Stillness::holds(const Instance& thing) const {
  return &thing != cause && thing.id_ < until && !goes_on(thing);
}

void World::stand_still(const Instance& cause, Test goes_on, Newcomers newcomers) {
  std::uint64_t until = newcomers == Newcomers::rest ? kEverybody : impl_->next_id;
  impl_->stillnesses.push_back({&cause, goes_on, until});
  impl_->halt_or_go_on();
}

void World::go_on(const Instance& cause) { impl_->end_stillness(&cause); }

void World::Impl::end_stillness(const Instance* cause) {
  bool ended = std::erase_if(stillnesses, [cause](const Stillness& one) {
                 return cause == nullptr || one.cause == cause;
               }) > 0;
  if (ended) halt_or_go_on();
}

void World::Impl::halt_or_go_on() {
  for (Members& members : members)
    for (Instance* thing : members.all)
      if (!thing->removed_) set_halted(*thing, &Instance::still_, stands_still(*thing));
}

void World::Impl::set_halted(Instance& thing, bool Instance::*reason, bool holds) {
  const bool was_halted = thing.halted();
  thing.*reason = holds;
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
