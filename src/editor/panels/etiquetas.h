#pragma once
#include "ui/control.h"

// A tag that one can choose for a level while it is saved; at most two.
class Etiquetas : public Kind<Etiquetas, Instance, Control> {
 public:
  void create() override;
  void step() override;
  bool selected() const;

  int idd = 0;  // its number, see core/words/tags.h

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};
