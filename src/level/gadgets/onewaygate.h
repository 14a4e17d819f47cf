#pragma once
#include "core/words/roles.h"
#include "core/words/solids.h"

// Lets things through in one direction only. Who comes from the other side finds it there as a
// wall, a floor or a ceiling, and lets it wobble.
class Onewaygate : public Instance, public Gate {
 public:
  void create() override;
  void end_step() override;
  void draw(Canvas& canvas) override;

  void wobble() override;

  double rot_angle = 0;  // how it is placed, in degrees
  double rotacion = 0;   // how it is drawn
  bool rot = false;      // wobbles

 protected:
  struct Way {
    double angle;
    Sprite barrier;  // its box
  };
  virtual Way way() const = 0;

 private:
  void swing();

  enum Phase { DOWN, UP, BACK } up_ = DOWN;
};

// Stops what moves to the right.
class Onewaygate_left : public Kind<Onewaygate_left, Instance, Onewaygate> {
 protected:
  Way way() const override;
};

// Stops what moves to the left.
class Onewaygate_right : public Kind<Onewaygate_right, Instance, Onewaygate> {
 protected:
  Way way() const override;
};

// A floor that one can jump up through.
class Onewaygate_top : public Kind<Onewaygate_top, Instance, Onewaygate> {
 public:
  void create() override;
  void removed() override;
  void end_step() override;

  Ref<Solidtop> mytop;

 protected:
  Way way() const override;

 private:
  bool is_landed_on() const;
};

// A ceiling that one can fall through.
class Onewaygate_bottom : public Kind<Onewaygate_bottom, Instance, Onewaygate> {
 protected:
  Way way() const override;
};
