#pragma once
#include "core/words/global.h"
#include "editor/panels/panelparent.h"
#include "ui/control.h"

// In which of the four styles the level is played.
class Apariencia : public Kind<Apariencia, Panelparent> {
 public:
  void create() override;

 protected:
  void lay_out() override;
  double cross_x() const override { return 157; }
};

class Card_logo : public Kind<Card_logo, Instance, Control> {
 public:
  void create() override;
  void step() override;
  Style apariencia = ORVO;

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};
