#pragma once
#include "core/parents/enemyparent.h"
#include "core/words/roles.h"

// Pincers that live in a pipe: they come out to bite and draw back, but not while the hero stands
// before the mouth.
class Vorfidplant : public Kind<Vorfidplant, Enemyparent>, public Piped {
 public:
  void create() override;
  void alarm0() override;  // comes out
  void alarm1() override;  // is out
  void alarm2() override;  // draws back
  void alarm3() override;  // is in
  void alarm4() override;  // knows its pipe
  void alarm5() override;  // is half out or half in
  void step() override {}
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;

 private:
  bool is_held_back() const;
  void move(double speed);
  void stop();
};
