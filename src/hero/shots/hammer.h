#pragma once
#include "hero/shots/hurled.h"

class Enemyparent;
class Physicsparent;
class Rockparent;

// The smith's shot: kills nearly all that it flies through, and ends at what is hard.
class Hammer : public Kind<Hammer, Instance, Hurled> {
 public:
  void create() override;
  void step() override;
  static void contacts(Contacts<Hammer> on);

 protected:
  const Arcs& arcs() const override;
  virtual bool is_stopped_by(const Enemyparent& enemy) const;

 private:
  void touch_enemy(Enemyparent& enemy);
  void touch_carried(Physicsparent& carried);
  void touch_struck(Instance& thing);
  void touch_shell(Instance& boss);
  void touch_ball(Physicsparent& ball);
};

// Thrown with the gold block on the head: nothing alive stops it, and rocks break.
class Hammer_b : public Kind<Hammer_b, Hammer> {
 public:
  void create() override;
  static void contacts(Contacts<Hammer_b> on);

 protected:
  bool is_stopped_by(const Enemyparent&) const override { return false; }

 private:
  void touch_rock(Rockparent& rock);
};

// An enemy's hammer that the anteater has caught and spits back, for one blow.
class Grunhammer_drovi : public Kind<Grunhammer_drovi, Instance, Hurled> {
 public:
  void create() override;
  static void contacts(Contacts<Grunhammer_drovi> on);

 protected:
  const Arcs& arcs() const override;

 private:
  void touch_enemy(Enemyparent& enemy);
  void touch_carried(Physicsparent& carried);
};
