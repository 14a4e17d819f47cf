#pragma once
#include "editor/parent_resource.h"

// What holds a placed thing: it stands where it can, and otherwise on what lies beside its cell.
// Some stand on more than ground and blocks.
Parent_resource::Attachment attachment(const Parent_resource& placed,
                                       Families also_on = families<>);
