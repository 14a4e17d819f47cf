#pragma once
#include "core/kinds.h"
#include "engine/kind_registry.h"

// A surface to sink below, without the liquid's own look and tides: make<Lava_water>(0, height).
class Lava_water : public Kind<Lava_water, Instance> {};
