#pragma once
#include "ui/foldout.h"

// A panel that changes what the level is like, opened by a card at the view's left edge.
class Panelparent : public Kind<Panelparent, Instance, Foldout> {
 public:
  virtual void confirm() { close_panel(); }  // its Button_ok
};
