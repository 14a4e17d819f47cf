#pragma once
#include "core/parents/platform_parent.h"

// One row of cells, of any width.
class Board : public Platform_parent {
 public:
  void create() override { frame_speed = 0; }
  void draw(Canvas& canvas) override;

  void set_size(int cells);  // 3 to 21
  int size_x = 4;            // in cells
};

// A carpet that flies to and fro for ever.
class Plataforma : public Kind<Plataforma, Platform_parent, Board> {
 public:
  void create() override;
  void alarm0() override;  // sets off
  void step() override;

  enum Way { DOWN, RIGHT, UP, LEFT };
  Way direct_t = DOWN;  // where it goes first
};

// Cracked china: falls once he has stood on it, and comes back. With wings it hovers in its place
// until then.
class Plataforma_blue : public Kind<Plataforma_blue, Platform_parent, Board> {
 public:
  void create() override;
  void alarm0() override;
  void alarm1() override;  // falls
  void alarm2() override;  // is back
  void step() override;
  void draw(Canvas& canvas) override;

  enum State { WAITS, STOOD_ON, FALLEN } ready = WAITS;
  bool wings = false;
  double anim = 0;  // of the wings
  int timer = 0;    // frames that it has hovered

 private:
  bool is_stood_on() const;
  void hover();
};
