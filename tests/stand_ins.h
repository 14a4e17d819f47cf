#pragma once
#include "core/words/kinds.h"
#include "core/words/roles.h"
#include "engine/world/kind_registry.h"

// Plain types in the place of those that the game still lacks and rules ask for. Whoever builds one
// takes it out here: to the linker two classes of one name are the same, and either may win.
//
// There is none at the moment.
