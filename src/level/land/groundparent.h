#pragma once
#include <vector>

#include "core/words/solids.h"
#include "engine/world/instance.h"

// The first and the last ground of a level. They are always there; in the editor a handle at their
// corner makes them higher, and moves the last one together with the level's end.
class Groundparent : public Kind<Groundparent, Solid> {
 public:
  static constexpr int kNarrowest = 384, kWidest = 9216;  // a level, in px

  void create() override;
  void alarm0() override { can_up = false; }
  void alarm1() override { pos_cal = false; }
  void step() override;
  void end_step() override;
  void mouse_press() override;  // on its handle
  void draw(Canvas& canvas) override;

  void set_place(double x, double y);  // as a level's file has it
  void play_rail_sound();
  bool covers(int column, int row) const;

  int size_x = 0, size_y = 0;  // in cells; it reaches down to the room's end
  bool poder_girar = false;    // its handle is held
  bool pos_cal = false;        // clears away what it has grown into

 protected:
  struct Edge {
    int top, side;  // frames of its tiles
    bool at_right;  // the edge towards the level, and with it the handle
    Sprite handle, held;
  };
  virtual Edge edge() const = 0;
  virtual int most_rows() const = 0;
  virtual void follow_across() {}  // the held handle
  virtual void draw_sign(Canvas& canvas) = 0;
  virtual Box swept() const { return box(); }

  Box handle_area() const;
  double drawn_back_ = 0;  // the view, by the room's new end, since the handle was grabbed

 private:
  int shown(int column, int row, const std::vector<bool>& beside) const;  // frame of its tiles
  std::vector<bool> land_beside() const;  // for each row, at the edge towards the level
  void follow();
  void let_go();
  void sweep();
  bool is_held_down() const;
  bool can_up = false;   // rests after a step
  bool pulled_ = false;  // the held handle, and not only pressed
  double anim_ = 0;
};

class Ground2 : public Kind<Ground2, Groundparent> {
 public:
  static constexpr int kColumns = 7;
  void create() override;

 protected:
  Edge edge() const override;
  int most_rows() const override { return 17; }
  void draw_sign(Canvas& canvas) override;  // the arrow to the start
  Box swept() const override;               // and the place over it, which stays free
};

class Ground3 : public Kind<Ground3, Groundparent> {
 public:
  static constexpr int kColumns = 10;
  void create() override;

 protected:
  Edge edge() const override;
  int most_rows() const override { return 16; }
  void follow_across() override;
  void draw_sign(Canvas& canvas) override;  // the goal that playing builds on it
};

Sprite tiles_ground_start();  // the airship has none of its own: they stand on clouds
