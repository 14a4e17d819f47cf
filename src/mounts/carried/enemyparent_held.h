#pragma once
#include "core/parents/holdparent.h"

class Enemyparent;

// Enemies and shells that the hero can pick up. Carried or thrown they kill others, and a carried
// one dies of it too.
class Enemyparent_held : public Kind<Enemyparent_held, Holdparent> {
 public:
  void create() override;
  void step() override;
  void end_step() override;
  static void contacts(Contacts<Enemyparent_held> on);

  void die(Instance& hitter) override;  // leaves a corpse
  void special_hit(Instance& hitter) override { die(hitter); }
  void touch_block(Blockparent& block) override;

  int hardness = 0;  // a Hardness

 protected:
  Grip grip() const override { return {0, 8}; }
  void turn_with(const Hero& hero) override;
  virtual bool strikes(const Enemyparent& enemy) const;
  bool runs_down(const Enemyparent& enemy) const;  // thrown or rolling

 private:
  void touch_enemy(Enemyparent& enemy);
  void touch_carried(Enemyparent_held& other);
  void touch_shell(Instance& shell);
  void touch_fireball(Fireball& fireball);
  void touch_deadly(Instance& other);  // a blast, the hero's star
  void thump() const;
};
