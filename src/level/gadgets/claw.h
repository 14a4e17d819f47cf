#pragma once
#include "core/words/kinds.h"
#include "core/words/roles.h"
#include "engine/world/kind_registry.h"
#include "level/gadgets/claw_chain.h"

class Hero;
class Physicsparent;

// A ring on a ribbon that catches what touches it. The hero swings on it with the arrow keys, and
// leaves it with its speed; a thing is dropped on him when he comes below.
class Claw : public Kind<Claw, Instance>, public Grabbing {
 public:
  void create() override;
  void alarm0() override { ready_ = ANYTHING; }
  void alarm1() override { grips_ = false; }
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;

  enum Held { EMPTY, THING, HERO } hold = EMPTY;
  void let_go() override;
  void let_go_of_hero(int rest);  // it catches nothing for so many frames

 private:
  bool is_in(Families solids) const;

  void swing(Hero& hero);
  bool fits(const Hero& hero, double x, double y) const;
  void pin(Hero& hero);
  void meet_walls(Hero& hero);
  void read_keys(Hero& hero);
  bool can_catch(const Hero& hero) const;
  void catch_hero(Hero& hero);

  void catch_something();
  bool can_catch(const Physicsparent& thing) const;
  void catch_thing(Physicsparent& thing);
  void keep_thing();
  void drop_thing();
  void forget_thing();

  enum Catches { ANYTHING, NOTHING, ONLY_HIM } ready_ = NOTHING;
  bool grips_ = false;  // has just caught it: does not drop it yet
  Ref<Physicsparent> hold_obj_;
  double posx_ = 0, posy_ = 0;  // from its own place to that of the thing
  double slides_ = 0;           // px that he is still above where he will hang
  Claw_chain chain_;
};
