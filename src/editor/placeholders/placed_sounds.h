#pragma once
#include <array>

#include "core/words/kinds.h"
#include "engine/sound/sound.h"
#include "engine/world/kind_registry.h"
#include "engine/world/world.h"

// A spot where the maker of a level has hidden a sound. It waits unseen for the hero to come by.
class Parent_sound_o : public Kind<Parent_sound_o, Instance> {
 public:
  void create() override;
  void end_step() override;  // once he has left it is ready for him again
  static void contacts(Contacts<Parent_sound_o> on);
  virtual void fire_effect();

 protected:
  virtual void touched(Instance& by);

  bool can_active = false;  // it has fired, and he is still there
  Ref<> my_object;          // what it shows
};

// What is seen and heard of it.
class Efecto_sonido : public Kind<Efecto_sonido, Instance> {
 public:
  void create() override { alarm[0] = 1; }
  void alarm0() override;
  void animation_end() override { remove(*this); }

  std::array<Sound, 4> sonidos;  // one of them plays
  bool stop = false;             // beside the last one; else in its place
};
