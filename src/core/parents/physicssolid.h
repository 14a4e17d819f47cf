#pragma once
#include "core/parents/heavy.h"

// Solids that move.
class Physicssolid : public Kind<Physicssolid, Physicsparent, Heavy> {};
