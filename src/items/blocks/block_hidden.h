#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Hero;

// Lets everything through until it is struck from below: then it was a question block all along.
class Block_hidden : public Kind<Block_hidden, Instance> {
 public:
  void create() override;
  void step() override;
  static void contacts(Contacts<Block_hidden> on);

  int sprout = -1;  // as the block that it becomes
  bool progresivo = false, wings = false;

 private:
  enum class Look { question, hidden, empty };
  void reveal(Look while_bumped);
  void touch_shell(Instance& shell);
  void touch_spinner(Instance& spinner);
  void reveal_by_other();
};
