#pragma once
#include "core/parents/enemyparent.h"

class Pyrrot;

// A live coal that leaps straight up out of lava, or from below the level, turns over and
// falls back. It heats up the cookers that it touches.
class Flarn : public Kind<Flarn, Enemyparent> {
 public:
  void create() override;
  void alarm0() override;  // hides
  void alarm1() override;  // leaps as soon as it may
  void alarm2() override;  // is heard
  void alarm3() override;  // begins to fall
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Flarn> on);

  void die(Instance& hitter) override;
  void special_hit(Instance& hitter) override;  // is held upside down

  bool ready = false;  // from where it lands until it is high up again
  bool turns = true;   // over, until it falls head first
  double rotacion = 180;

 protected:
  virtual Sprite bits() const;

 private:
  void light(Pyrrot& cooker);
};

class Flarn_b : public Kind<Flarn_b, Flarn> {
 public:
  void create() override;

 protected:
  Sprite bits() const override;
};
