#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// What everything stands on and bumps into. These do nothing by themselves: whoever makes one gives
// it a sprite for its box, and whoever moves reads it.

// Stood on from above, passed from below and from the sides.
class Solidtop : public Kind<Solidtop, Instance> {};

// Floor, wall and ceiling.
class Solid : public Kind<Solid, Solidtop> {};

// The body that some things carry along: a frozen enemy, a carried shock block.
class Solidphy : public Kind<Solidphy, Solidtop> {};

class Slopeparent : public Kind<Slopeparent, Instance> {};

// The top of the lava, on which only the sauce boat stands.
class Lava_water_ossel : public Kind<Lava_water_ossel, Instance> {};
