#pragma once
#include "frontend/online/countdown.h"
#include "ui/button_parent.h"
#include "ui/scroller.h"

// What leads through the browser's pages.

void furnish_tools();  // the tabs and the two buttons that turn pages

class Nm_tabs : public Kind<Nm_tabs, Instance, Control> {
 public:
  void show(int tab);
  bool listens() const override;

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;

 private:
  int value_ = 0;
};

// Seen only while the pointer is on it.
class Pages_button : public Kind<Pages_button, Instance, Control> {
 public:
  void create() override;
  bool listens() const override;
  bool takes_presses() const override;  // there is such a page
  int direction = 1;                    // 1 the next page, -1 the one before

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};

class Scrollbar : public Kind<Scrollbar, Instance, Scroller> {
 public:
  void create() override;
  bool listens() const override;
  static constexpr double kRow = 54;  // of the list
  double travel() const override;     // how far it can move

 protected:
  double row() const override { return kRow; }
  bool is_needed() const override { return travel() > 0; }
};

// Asks for the same page again, after a pause.
class Nm_button_retry : public Kind<Nm_button_retry, Button_parent> {
 public:
  void create() override;
  void step() override;
  bool listens() const override;

 protected:
  void press() override;

 private:
  Countdown pause_;
};
