#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Holdparent;

// One of a set. The last one brings a key; those taken before a checkpoint stay taken.
class Pink_coin : public Kind<Pink_coin, Instance> {
 public:
  void create() override;
  void alarm0() override;  // glitters
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Pink_coin> on);

  void collect();
  void record_position();  // with all flags

  bool lock = false;  // taken, but not the last one: brings no key

 private:
  void touch_collector(Instance&) { collect(); }
  void touch_carried(Holdparent& thing);

  bool taken_ = false;
};

// How many the level has, also those that were taken before the checkpoint.
int pink_coins_of_level();
