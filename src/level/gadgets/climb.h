#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// What the hero can hang on to: vines and nets. Does nothing by itself.
class Climb : public Kind<Climb, Instance> {};
