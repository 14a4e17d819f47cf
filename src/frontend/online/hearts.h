#pragma once
#include "frontend/online/countdown.h"
#include "ui/control.h"
#include "ui/sheet.h"

// The player's opinion of the online level that he plays: two hearts, one of which he may press.
class Nm_like_heart : public Kind<Nm_like_heart, Instance, Control> {
 public:
  void create() override;
  void step() override;
  void alarm0() override;  // the server has had its time
  void answered(const Answer& answer) override;
  bool listens() const override;
  bool is_idle() const { return !loading && !pause_.runs(); }

  bool loading = false;

 protected:
  enum Opinion { LIKE, DISLIKE };
  virtual Opinion type() const { return LIKE; }
  void press() override;
  void paint_face(Canvas& canvas) override;

 private:
  int request_ = 0;
  double scale_ = 1;
  Countdown pause_;
};

class Nm_dislike_heart : public Kind<Nm_dislike_heart, Nm_like_heart> {
 protected:
  Opinion type() const override { return DISLIKE; }
};

// On a sheet, around a point; without an online level there are none.
void add_hearts(Sheet& sheet, double x, double y);
// Whoever leaves now would lose an answer.
bool hearts_wait();
