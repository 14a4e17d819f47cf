#pragma once
#include "enemies/regular/thrower.h"

// The heavy brother. He throws one hammer at a time, and where he comes down from a jump everybody
// on the ground is stunned. With wings he hangs in the air first.
class Sledgegrun : public Kind<Sledgegrun, Enemyparent, Thrower> {
 public:
  void create() override;
  void removed() override;  // his wings fall
  void alarm1() override;   // gets ready to jump
  void alarm2() override;   // jumps
  void alarm3() override;   // lifts his hammer
  void alarm4() override;   // lets go
  void alarm5() override;   // walks on
  void alarm6() override;   // drops
  void animation_end() override;
  void step() override;
  void end_step() override;

  enum { GROUNDED, RISES, FALLS };
  int jumping = GROUNDED;
  bool volar = false;  // hangs in the air

 protected:
  const Gear& gear() const override;
  Corpse corpse() const override;

 private:
  void hang();
  void come_down();
};
