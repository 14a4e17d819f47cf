#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Hero;

// A jar whose sweets change. What it shows when the hero touches it flies up to him: the last one
// is an extra life.
class Goalcard : public Kind<Goalcard, Instance> {
 public:
  enum Timer { CHANGES, LEVEL_ENDS = 2, TALLY };

  void create() override;
  void alarm0() override;
  void alarm2() override;
  void alarm3() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Goalcard> on);

  bool ready = false;  // taken

 private:
  void touch_hero(Hero& hero);
  void card_collected();
};

class Goalcard_get : public Kind<Goalcard_get, Instance> {
 public:
  void create() override;
  void outside_view() override { remove(*this); }
};
