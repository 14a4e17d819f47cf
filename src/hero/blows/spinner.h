#pragma once
#include "hero/blows/stand_in.h"

class Blockparent;
class Enemyparent;
class Physicsparent;

// The spin of the fan, and the parent of the blows with the costume's sword: strikes what
// it touches.
class Spinner : public Kind<Spinner, Instance, Stand_in> {
 public:
  void create() override;
  static void contacts(Contacts<Spinner> on);

  bool ready = false;       // has struck its one block
  bool ready_boss = false;  // and the one boss that it hurts

 protected:
  bool lasts(const Pelto& hero) const override;
  virtual void strike_block(Blockparent& block);
  virtual void touch_enemy(Enemyparent& enemy);

 private:
  void touch_block(Blockparent& block);
  void touch_carried(Physicsparent& carried);
  void touch_thrown(Instance& thing);
};
