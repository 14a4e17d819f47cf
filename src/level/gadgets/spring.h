#pragma once
#include "core/parents/aloft.h"
#include "core/parents/holdparent.h"

// The trampoline. The hero sinks in with it and is thrown up; what falls on it is thrown at once.
class Spring : public Kind<Spring, Holdparent, Aloft<Holdparent>> {
 public:
  void create() override;
  void end_step() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Spring> on);

  void touch_hero(Hero& hero) override;
  bool can_be_taken() const override { return ready == AT_REST; }

  enum State { AT_REST, PRESSED, LAUNCHED } ready = AT_REST;  // by the hero

 protected:
  void be_taken(Hero& hero) override;

 private:
  void press(Hero& hero);
  void launch(Hero& hero);
  void throw_thing(Physicsparent& thing);
};
