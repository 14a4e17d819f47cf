#pragma once
#include "ui/foldout.h"

// A panel that changes what the level is like, opened by a card at the view's left edge.
class Panelparent : public Kind<Panelparent, Instance, Foldout> {};
