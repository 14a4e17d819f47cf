#pragma once
#include <array>

#include "core/parents/heavy.h"
#include "hazards/recoil.h"

class Hero;

// A blaster: a column that fires along the level at the hero, to whichever side he is on. It shoots
// what was put into it, or bullets.
class Bullezorb_base : public Kind<Bullezorb_base, Physicsparent, Heavy> {
 public:
  void create() override;
  void alarm0() override;  // looks for him
  void step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;

  void set_size(int cells);
  int sprout = 0;  // a content code
  bool modo_lava = false;

 protected:
  enum Side { LEFT, RIGHT };
  static int way(Side side) { return side == LEFT ? -1 : 1; }
  double mouth(Side side) const;  // its x
  virtual Sprite look() const;
  virtual Sprite flash() const;  // Kavra: as it fires
  virtual int wreck() const;     // frame
  virtual void shoot(Side side, double speed);
  virtual bool waits(Side) const { return false; }  // for its last shot to that side
  double waterline() const override;
  Fall air() const override;

 private:
  int aim(const Hero& hero);  // and fires; how many frames it rests
  bool reaches(const Hero& hero, Side side) const;
  void fire(Side side);
  void throw_content(Side side);
  bool is_crushed() const;
  void sink();

  int size_y_ = 0;                 // in cells
  std::array<Ref<>, 2> contents_;  // the last one fired to each side
  Recoil recoil_;
};
Sprite blaster_sprite();
int blaster_tile(int cell);  // the frame of one cell, counted from its mouth

// The red one's bullets hunt him. It fires no other to that side while one is on its way.
class Bullezorb_base_red : public Kind<Bullezorb_base_red, Bullezorb_base> {
 protected:
  Sprite look() const override;
  Sprite flash() const override;
  int wreck() const override;
  void shoot(Side side, double speed) override;
  bool waits(Side side) const override { return bool(bullets_[side]); }

 private:
  std::array<Ref<>, 2> bullets_;
};
Sprite red_blaster_sprite();
