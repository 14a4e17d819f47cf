#pragma once
#include "core/words/kinds.h"
#include "core/words/roles.h"
#include "engine/world/kind_registry.h"

// Plain types in the place of those that the game still lacks and rules ask for. Whoever builds one
// takes it out here: to the linker two classes of one name are the same, and either may win.

// Counts as a door that a key opens.
class Door_lock : public Kind<Door_lock, Instance> {};

// Mounts that only count how he leaves them.
template <class Self>
class Counting : public Kind<Self, Instance>, public Mount {
 public:
  void dismount() override { ++left; }
  void knock_off() override { ++lost; }
  int left = 0, lost = 0;
};
class Drovi2 : public Counting<Drovi2> {};
class Tobbelshoe : public Counting<Tobbelshoe> {};
