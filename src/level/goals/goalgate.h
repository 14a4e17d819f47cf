#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Hero;

// An open zip, whose slider goes up and down. Who has touched that gets the more for it the higher
// he passes.
class Goalgate : public Kind<Goalgate, Instance> {
 public:
  enum Timer { TALLY, LEVEL_ENDS };

  void create() override;
  void removed() override;
  void alarm0() override;
  void alarm1() override;
  void step() override;
  void draw(Canvas& canvas) override;

  void end_level();

  Ref<Goalgate_tape> tape;
};

// The post before him, with the number of what he got.
class Goalgate_front : public Kind<Goalgate_front, Instance> {
 public:
  enum Timer { BONUS_ENDS, BLINKS };

  void create() override;
  void alarm0() override { bonus = false; }
  void alarm1() override;
  void step() override;
  void draw(Canvas& canvas) override;

  void show_bonus(int tens, int ones);

  bool bonus = false;
  int bonus_a = 0, bonus_b = 0;  // its digits; no first one: -1
  Sprite sprite_anim;            // which of two colours they have now
};

class Goalgate_tape : public Kind<Goalgate_tape, Instance> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Goalgate_tape> on);

  void break_tape(Hero& hero);

  bool bonus = false;  // he has touched it

 private:
  void touch_hero(Hero&) { bonus = true; }
  void award_height(const Hero& hero);
};
