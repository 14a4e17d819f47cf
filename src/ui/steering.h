#pragma once

// What the keys to the left and right change while the pointer is on it, a slider for one.
class Turnable {
 public:
  virtual void turn(int way) = 0;

 protected:
  ~Turnable() = default;
};

// Menus without a mouse: the direction keys take the pointer from one control to the next, and the
// key for jumping presses what it is on. Pads press the same keys.
void steer_pointer();
