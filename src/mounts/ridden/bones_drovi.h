#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Enemyparent;
class Shell;

// A saucer that the anteater spits: spins straight on, through everything solid, until it breaks on
// the first whom it hits.
class Spat_saucer : public Instance {
 public:
  enum Timer { RISE = 1, DIP };

  void create() override;
  void alarm1() override { vspeed = -0.3; }
  void alarm2() override { vspeed = 0.3; }
  void step() override;
  void draw(Canvas& canvas) override;
  template <class Self>
  static void contacts(Contacts<Self> on) {
    on.template touch<Enemyparent>(&Spat_saucer::touch_enemy);
    on.template touch<::Shell>(&Spat_saucer::touch_shell);
  }

 private:
  void touch_enemy(Enemyparent& enemy);
  void touch_shell(Shell& shell);
  void break_apart();
};

// Three at a time, of a milk jug; and a single one that was thrown at him.
class Bones_drovi : public Kind<Bones_drovi, Instance, Spat_saucer> {};
class Bones_drovi_one : public Kind<Bones_drovi_one, Instance, Spat_saucer> {
 public:
  void draw(Canvas& canvas) override;  // with its shadow
};
