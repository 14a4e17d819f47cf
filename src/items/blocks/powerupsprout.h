#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// What a block holds, on its way out: items rise slowly, all else pops out. Who makes it sets the
// code and its picture.
class Powerupsprout : public Kind<Powerupsprout, Instance> {
 public:
  void create() override;
  void alarm0() override;  // starts
  void alarm1() override;  // has risen
  void alarm2() override;  // pops out

  int s_sprout = -1;  // a content code
  bool downwards = false;
  bool wings = false;
  int type = 0;  // 1 pops out
  bool swimming = false;

 protected:
  // How fast something leaves upwards: on land, and in water.
  struct Push {
    double land, water;
  };
  void pop(double dx, const Push& heavy, const Push& light);
  double centring() const;  // pictures with a middle of their own stand in the cell's middle
  virtual bool is_blocked(double px, double py) const;  // where it would come out upwards
  virtual bool is_slowed() const;                       // by water or thin air
};

// Out of a note block everything pops, and faster.
class Powerupsprout_note : public Kind<Powerupsprout_note, Powerupsprout> {
 public:
  void alarm0() override;
  void alarm2() override;

 protected:
  bool is_blocked(double px, double py) const override;
  bool is_slowed() const override;
};
