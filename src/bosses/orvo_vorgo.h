#pragma once
#include "bosses/final_boss.h"

// Orvo's patrols, jumps and breathes, each by a clock of its own.
class ORVO_vorgo : public Kind<ORVO_vorgo, Bossparent, Final_boss> {
 public:
  enum Timer { JUMP = 0, OPEN_MOUTH = 1, BREATH = 2, START = 10 };

  void create() override;
  void alarm0() override;
  void alarm1() override;
  void alarm2() override;
  void alarm10() override;

 protected:
  void walk() override;
};
