#pragma once
#include "enemies/walkers/walker.h"
#include "engine/sound/sound.h"

// A pressure cooker on legs. A stomp heats it up and leaves a Pyrrot_hold to carry; crushed or in
// lava it bursts at once.
class Pyrrot : public Kind<Pyrrot, Enemyparent, Walker> {
 public:
  void create() override;
  void removed() override;  // its wings fall
  void alarm10() override;  // sets off at once, also into the air
  void step() override;
  void draw(Canvas& canvas) override;

  void stomped(Instance& hitter) override;      // costs its wings first
  void flipped(Instance& hitter) override;      // pops up, lit
  void special_hit(Instance& hitter) override;  // its parachute is gone
  // Walks on after that many frames, with all it has, until it bursts.
  void catch_fire(int sets_off = kSetOff);

  double wings_anim = 0;  // frame of the wings

 protected:
  static constexpr int kSetOff = 2;  // frames

  virtual Sprite walking() const;
  virtual Sprite flying() const;  // on wings or a parachute
  virtual double pace() const;    // frames of its picture in a frame of the game
  Corpse corpse() const override;
};

// Under pressure: a little faster, and soon it explodes.
class Pyrrot_ready : public Kind<Pyrrot_ready, Pyrrot> {
 public:
  void create() override;
  void alarm1() override;  // goes off
  void alarm2() override;  // smokes
  void alarm10() override;
  void draw(Canvas& canvas) override;
  void stomped(Instance& hitter) override;  // it bursts when it would have

 protected:
  Sprite walking() const override;
  Sprite flying() const override;
  double pace() const override;
  Corpse corpse() const override;
};
