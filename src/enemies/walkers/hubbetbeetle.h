#pragma once
#include "enemies/walkers/ceiling_walker.h"
#include "enemies/walkers/saddle.h"

// A mouse in a thimble, which shrugs off fire: all call it the beetle. With wings it carries the
// hero: it dips when he lands on it and climbs while he stays.
class Hubbetbeetle : public Kind<Hubbetbeetle, Enemyparent, Ceiling_walker> {
 public:
  void create() override;
  void removed() override;  // its top goes with it
  void alarm10() override;
  void step() override;

  void stomped(Instance& hitter) override;

 protected:
  struct Looks {
    Form form;
    Saddle saddle;
  };
  virtual const Looks& looks() const;
  const Form& form() const final { return looks().form; }
  Sprite shell() const override;
  virtual Sprite walking() const;
  virtual Sprite flying() const;
  virtual double poison_line() const;  // what poison has to reach
  Corpse corpse() const override;

 private:
  void walk();
  bool fly();  // false: nothing harms it now
  void feel_rider();

  bool ridden_ = false;
};

class Hubbetbeetle_b : public Kind<Hubbetbeetle_b, Hubbetbeetle> {
 protected:
  const Looks& looks() const override;
  Sprite shell() const override;
  Sprite walking() const override;
  Sprite flying() const override;
  double poison_line() const override;
  Corpse corpse() const override;
  void drop_wings(double xwings, double ywings) override;
};
