#pragma once
#include "editor/panels/panelparent.h"
#include "ui/control.h"

// What the level asks for besides reaching its goal.
class Condiciones : public Kind<Condiciones, Panelparent> {
 public:
  void create() override;
  void confirm() override;

 protected:
  void lay_out() override;
  void closed() override;
  double cross_x() const override { return 327; }
  void paint(Canvas& canvas) override;
};

// The next condition, or the one before.
class Condiciones_button : public Kind<Condiciones_button, Instance, Control> {
 public:
  void create() override;
  void step() override;
  int way = 1;  // or -1

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};

// The list of conditions; two that are still to come; none at all.
class Tabs_condiciones : public Kind<Tabs_condiciones, Instance, Control> {
 public:
  enum Tab { RULES, THINGS, FOES, NONE };
  void create() override;
  void show(int tab);
  int index = RULES;

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};

// Tells at the start of a run what the level asks for, and later that it can't be met any more.
class Alert_condicion : public Kind<Alert_condicion, Instance, Pinned> {
 public:
  void create() override;
  void alarm0() override { remove(*this); }

 protected:
  void paint(Canvas& canvas) override;

 private:
  bool lose_ = false;
};
