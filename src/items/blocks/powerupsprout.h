#pragma once
#include "core/parents/blockparent.h"

// What a block holds, on its way out: items rise slowly, all else pops out. Who makes it sets the
// code and its picture.
class Powerupsprout : public Kind<Powerupsprout, Instance> {
 public:
  void create() override;
  void alarm0() override;  // starts
  void alarm1() override;  // has risen
  void alarm2() override;  // pops out
  void step() override;

  int s_sprout = -1;  // a content code
  bool downwards = false;
  bool wings = false;
  Ref<Blockparent> from;  // does not strike it on its way back

 protected:
  // How fast something leaves upwards: on land, and in water.
  struct Push {
    double land, water;
  };
  void pop(const Push& heavy, const Push& light);
  virtual bool is_slowed() const;  // by water or thin air

 private:
  struct Place {
    double x, y;
  };
  Box shape() const;  // about its place
  Place outside() const;
  bool is_barred() const;  // by a solid right before its opening
  Instance* let_out();
  void vanish();

  bool rises_ = false;
  double growth_ = 0;  // in a frame
};

// Out of a note block everything pops, and faster.
class Powerupsprout_note : public Kind<Powerupsprout_note, Powerupsprout> {
 public:
  void alarm0() override;
  void alarm2() override;

 protected:
  bool is_slowed() const override;
};

void grow_vine(double x, double y, bool downwards);  // out of the block there
