#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Hero;

// Thrown at the hero: it flies on through everything solid until it is far outside the view or has
// flown for long, so that none keeps pace with him, and stands still while he dies.
class Missile : public Instance {
 public:
  void alarm0() override;  // flickers
  void alarm1() override { remove(*this); }
  void step() override;

  template <class Self>
  static void contacts(Contacts<Self> on) {
    on.template touch<Pelto>(&Missile::touch_hero);
  }

 protected:
  void fade_late();  // it is gone after a while
  virtual bool is_lost() const;
  void spin(double degrees);  // as it would roll that way

 private:
  void touch_hero(Hero& hero);
};
