#include "editor/placeholders/attachment.h"

#include "core/parents/surroundings.h"
#include "editor/ground.h"

Parent_resource::Attachment attachment(const Parent_resource& placed, Families also_on) {
  const Box cell = placed.box();
  auto is_solid = [&placed](const Box& area) {
    return touching_any(placed, families<Ground, Parent_resource_block>, area) != nullptr;
  };
  const Box under{cell.left, cell.bottom + 1, cell.right, cell.bottom + 1};
  if (is_solid(under) || touching_any(placed, also_on, under)) return Parent_resource::STANDS;
  if (is_solid(cell.moved(0, -kCell))) return Parent_resource::HANGS;
  if (is_solid(cell.moved(-kCell, 0))) return Parent_resource::ON_LEFT_WALL;
  return is_solid(cell.moved(kCell, 0)) ? Parent_resource::ON_RIGHT_WALL : Parent_resource::STANDS;
}
