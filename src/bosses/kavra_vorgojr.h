#pragma once
#include "bosses/vorgojr.h"

// Kavra's crouches before every jump and winds up in the air before he comes down. His pictures
// drive him, as they do the great boss.
class KAVRA_vorgojr : public Kind<KAVRA_vorgojr, Vorgojr> {
 public:
  enum { RETREAT = 5 };
  enum Jump { ON_FLOOR, CROUCHES, TAKEN_OFF };  // the last until he has recovered from landing

  void create() override;
  void alarm0() override;
  void alarm1() override;
  void alarm3() override;
  void alarm4() override;
  void alarm5() override;
  void alarm9() override;
  void end_step() override;
  void animation_end() override;

  void stomped(Instance& hitter) override;
  void die(Instance& hitter) override;

  Jump jump = ON_FLOOR;
  bool winds_up = false;  // hangs in the air before he drops

 protected:
  bool is_rooted() const override;
  bool hangs() const override;
  void reach_top() override;
  void drop() override { winds_up = true; }
  void land() override;
  Fall air() const override;
  void spit() override;

 private:
  bool is_idle() const;
  void crouch();
  void let_go();
};
