#pragma once
#include "mounts/carried/enemyparent_held.h"

// The scissors of Pelk, stunned. Left alone they get up again after a while.
class Pibbet_hold : public Kind<Pibbet_hold, Enemyparent_held> {
 public:
  void create() override;
  void alarm4() override;  // shivers before it gets up
  void alarm5() override;  // gets up
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;  // only a spin jump crushes it

 protected:
  struct Looks {
    Sprite lying, corpse;  // the corpse has a frame for each style
    KindId walker;         // what it becomes again
  };
  virtual const Looks& looks() const;

 private:
  void rest();

  double shiver_ = 0;  // px to the side
};

class Pibbet_hold2 : public Kind<Pibbet_hold2, Pibbet_hold> {
 protected:
  const Looks& looks() const override;
};
