#pragma once
#include "core/words/solids.h"

// A reel of thread that thrusts a spiked head out of a wall, breaks what it strikes and draws it
// back.

// Its solid base, four cells wide.
class Skewer : public Kind<Skewer, Solid> {
 public:
  void create() override;
  void draw(Canvas& canvas) override;

  double facing = 0;  // degrees; 0 is down
};

// Head and shaft. Both hurt, whatever they do.
class Skewertrunk : public Kind<Skewertrunk, Instance> {
 public:
  enum Timer { BACKS_OFF, THRUSTS, RETURNS };

  void create() override;
  void alarm0() override;
  void alarm1() override;
  void alarm2() override;
  void step() override;
  void end_step() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;

  enum Direction { DOWN, RIGHT, UP, LEFT };
  void belong_to(Skewer& base, Direction direction);  // once, when both are made

 private:
  struct Way;
  const Way& way() const;
  double along(double px, double py) const;  // how far out a place lies, from where it rests
  double out() const { return along(x, y); }
  Box ahead(double from, double to) const;  // so many px before its head, as wide as it is
  void stop_at(double out);
  void move(double speed);

  void thrust();
  bool leaves() const;
  double reaches(const Instance& thing) const;
  Instance* obstacle(double reach) const;
  void strike(const Instance& obstacle);
  void hold();  // at the far end
  void break_blocks();
  void hurt_hero() const;

  bool is_heard() const;
  void turn_head(double frame_speed, int turns);

  Ref<Skewer> base_;
  Direction direct_t_ = DOWN;
  enum { AT_REST, DRAWS_BACK, AIMS, STRIKES, HOLDS, SLIDES_BACK } ready_ = AT_REST;
  int turns_ = 0;      // turns of its head still to come
  int breaks_on_ = 0;  // for so many frames
};

int skewer_look();  // the frame of its pictures, but for Kavra's own
Skewertrunk& build_skewer(double x, double y, int direct_t);  // both, around that place
