#include "core/remains/impact.h"

#include "core/level/levelmanager.h"

void shake_from_below(int frames) {
  Levelmanager* manager = level();
  if (manager == nullptr) return;
  manager->dead_vorgo = true;
  manager->alarm[Levelmanager::SHAKE] = frames;
}
