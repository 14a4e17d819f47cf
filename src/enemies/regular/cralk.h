#pragma once
#include <array>

#include "core/parents/enemyparent.h"

// The cracked teapot. Now and then it stops and puts out its spikes; a stomp at another time breaks
// it for a while.
class Cralk : public Kind<Cralk, Enemyparent> {
 public:
  void create() override;
  void alarm0() override;   // stops
  void alarm1() override;   // puts its spikes out
  void alarm2() override;   // draws them in
  void alarm10() override;  // sets off
  void step() override;
  void end_step() override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;
  void special_hit(Instance& hitter) override;  // begins anew

  int spiny = 0;  // 1 its spikes come or are out, 2 they go; in Kavra, how often it has shaken them

 protected:
  struct Looks {
    std::array<Sprite, 4> walking, pieces;
    std::array<Sprite, 3> spikes;         // Orvo, Tesk and Pelk
    Sprite putting_out, out, drawing_in;  // Kavra
    double scale;                         // of the pieces
    KindId heap;
  };
  virtual const Looks& looks() const;

 private:
  void show(Sprite picture, double speed, double from = 0);
  void turn_spikes_in_kavra();
};

class Cralk_b : public Kind<Cralk_b, Cralk> {
 protected:
  const Looks& looks() const override;
};
