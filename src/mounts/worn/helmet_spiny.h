#pragma once
#include "mounts/worn/helmet.h"

class Bossparent;

// A scrubbing brush on his head: who comes down on it dies, and his head breaks blocks.
class Helmet_spiny : public Kind<Helmet_spiny, Helmet> {
 public:
  static void contacts(Contacts<Helmet_spiny> on);

 protected:
  const Looks& looks() const override;
  void ring() override;

 private:
  void kill(Physicsparent& thing);
  void wound(Bossparent& boss);
  void touch_enemy(Enemyparent& enemy);
  void touch_carried(Physicsparent& thing);
  void touch_snow_ball(Physicsparent& ball);
  void touch_muncher(Physicsparent& plant);
  void touch_falling(Physicsparent& thing);
};
