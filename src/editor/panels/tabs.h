#pragma once
#include "editor/panels/parent_layout.h"

// The tab that slides a panel out of the view and back.
class Panel_tab : public Desk_button {
 public:
  bool listens() const override;
  void step() override;

 protected:
  void press() override;
  void paint(Canvas& canvas) override { Control::paint(canvas); }  // also when its panel is gone
};

class Expand_panels : public Kind<Expand_panels, Parent_layout, Panel_tab> {
 public:
  void create() override;
};
class Expand_panels_left : public Kind<Expand_panels_left, Parent_layout, Panel_tab> {
 public:
  void create() override;
  bool can_hover() const override;

 protected:
  void paint(Canvas& canvas) override;  // not where an open panel lies over it
};
class Expand_paneles_top : public Kind<Expand_paneles_top, Parent_layout, Panel_tab> {
 public:
  void create() override;
};
