#pragma once
#include <limits>
#include <vector>

#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"
#include "engine/world/world.h"
#include "ui/direction.h"

class Control;
class Sheet;

// What the keys to the left and right change while the pointer is on it, a slider for one.
class Turnable {
 public:
  virtual void turn(int way) = 0;

 protected:
  ~Turnable() = default;
};

// Over a level the direction keys are the hero's, until whoever runs it lends them to the pointer:
// for what can be pressed, or for the level's cells too.
enum class Lent { nothing, controls, cells };

// Menus without a mouse, in every room. The direction keys take the pointer from one control to the
// next, and the key for jumping presses what it is on. Held down, it drags. Enter does what a
// screen has it for (Control::by_enter), or presses what he has led the pointer to; Escape leads
// back. Pads press the same keys.
class Steering : public Kind<Steering, Instance> {
 public:
  void create() override { persistent = true; }
  void end_step() override;  // after all who listen to Enter themselves
  void room_end() override { over_level = Lent::nothing, places_.clear(); }

  Lent over_level = Lent::nothing;
  void point_at(double view_x, double view_y);
  bool leads() const;                           // the pointer is where the keys took it
  bool pad_presses() const { return by_pad_; }  // what they press, or pressed last

 private:
  struct Goal {  // on the view; what lies aside counts as farther
    double far = std::numeric_limits<double>::infinity(), x = 0, y = 0;
    bool in_sight = true;
    const Control* control = nullptr;  // none: a cell of the level
  };
  struct Place {  // where one was on each of the sheets that lie over each other
    Ref<Sheet> top = {};
    Ref<Control> on = {};
    KindId kind = kNoKind;
    double x = 0, y = 0;
    bool begins = true;  // no key has led on from its first choice
  };
  void follow_mouse();
  void leave_mouse();
  void see_him_play();
  bool has_keys() const;
  bool has_chosen() const;
  bool over_cells() const;
  Direction way_now();
  void press(int key);
  void enter();
  void go_back();
  void go(Direction way);
  static Goal next_control(Direction way);
  static Goal next_cell(Direction way);
  void drag(Direction way);
  Place& here();
  void begin();
  void keep_up();
  void stand_on(const Control* control);
  void lead_from_here();
  void point_at(const Control& control);
  static const Control* first_choice();

  std::vector<Place> places_;
  int pressing_ = 0;  // the key that holds the pointer's button down
  bool by_pad_ = false;
  int held_ = 0;                          // frames for which a direction has been held
  double xled_ = -1, yled_ = -1;          // where the keys took the pointer
  double xentered_ = -1, yentered_ = -1;  // where he left the mouse for the keys
  double xseen_ = -1, yseen_ = -1;        // where it was a frame ago
};

// There as long as the controller is; it may sleep while the screen darkens.
inline Steering& steering() { return *as<Steering>(world.first(::kind<Steering>, true)); }
