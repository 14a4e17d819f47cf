#pragma once
#include "core/words/kind_names.h"  // made of family_tree.inc: class Quelo; class Spiny; ...
#include "engine/world/kind.h"

// All types that any file may name: exists<Cannonball>() needs no more than this page.
