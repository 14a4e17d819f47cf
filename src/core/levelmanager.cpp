#include "core/levelmanager.h"

void Levelmanager::respawn_reset() {
  remove_all<Pelto>();
  remove_all<Autoscroll>();
}
