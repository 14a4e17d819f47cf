#include "core/test_run.h"

#include "core/kinds.h"
#include "engine/world.h"

bool end_test_run() {
  if (!exists<Editormanager>()) return false;
  auto* button = dynamic_cast<PlaySwitch*>(world.first(kind<Creator_jugar_editar>));
  if (button != nullptr) button->request_toggle();
  return true;
}
