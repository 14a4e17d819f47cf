#pragma once
#include "core/level/levelmanager.h"
#include "hero/hero.h"

// The hero's; it stays as it is.
inline void set_run_meter(int full) {
  Levelmanager& clocks = *level();
  first<Hero>()->pmeter = clocks.pmeter = full;
  clocks.alarm[Levelmanager::RUN_METER] = clocks.alarm[Levelmanager::RUN_METER_FULL] =
      clocks.alarm[Levelmanager::RUN_METER_FLASH] = 0;
}
