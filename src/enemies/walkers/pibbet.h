#pragma once
#include <array>

#include "enemies/walkers/walker.h"

// A pair of scissors on its points: walks off ledges, and with wings makes a row of hops now and
// then. A stomp ends it; in Pelk it is only stunned and can be carried.
class Pibbet : public Kind<Pibbet, Enemyparent, Walker> {
 public:
  void create() override;
  void removed() override;  // its wings fall, its key is free
  void alarm0() override;   // the next row of hops
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;

  void stomped(Instance& hitter) override;
  void flipped(Instance& hitter) override;
  void special_hit(Instance& hitter) override;  // its parachute is gone

  int jumping = 0;            // 0 walks, 1 to 4 hops, 5 makes the high one
  double anim = 0;            // frame of the wings
  bool cambio_serie = false;  // a row has just ended

 protected:
  struct Looks {
    std::array<Sprite, 4> walking, hanging, flat;
    Sprite corpse;   // a frame for each style
    KindId stunned;  // Pelk
  };
  virtual const Looks& looks() const;
  Corpse corpse() const override;

 private:
  void hop();
  void drop_wings();
  Holdparent& be_stunned(double y);  // Pelk
};

// The small one turns at ledges; with wings it turns after each row of hops.
class Pibbet2 : public Kind<Pibbet2, Pibbet> {
 public:
  void step() override;

 protected:
  const Looks& looks() const override;
};
