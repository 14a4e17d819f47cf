#pragma once
#include "core/parents/holdparent.h"

// The costume's bomb. Its fuse burns in his hand, too; at night it walks by itself.
class Kest_bomb : public Kind<Kest_bomb, Holdparent> {
 public:
  enum Timer { FLASH = 4, FLASHES_FAST, EXPLODE, WAKE };

  void create() override;  // in his hand
  void alarm4() override;  // the picture changes
  void alarm5() override;
  void alarm6() override;
  void alarm7() override;
  void step() override;
  void end_step() override;
  static void contacts(Contacts<Kest_bomb> on);

  void release() override;
  void collide_walls() override;

  int time = 0;  // how often it has flashed; 3: does so all the time

 private:
  void burn_down();  // the fuse, from its start
  void go_off() { alarm[EXPLODE] = 1; }
  void slow_down();
  void stop_walking();
  void touch_slash(Instance& sword);
  void touch_thrust(Instance& sword);
  void touch_ball(Instance&) { go_off(); }
};
