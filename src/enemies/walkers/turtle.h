#pragma once
#include <array>

#include "enemies/walkers/walker.h"

class Shell;

// What the turtles share: a stomp leaves their shell, in which they get up again after a while. In
// Pelk they slide out of it without.
class Turtle : public Walker {
 public:
  void create() override;
  void removed() override;  // its wings fall, its key is free
  void draw(Canvas& canvas) override;

  void stomped(Instance& hitter) override;      // costs its wings first
  void flipped(Instance& hitter) override;      // onto its back, in its shell
  void special_hit(Instance& hitter) override;  // its parachute is gone

  void rise(int way);  // has woken: Kavra shows how it gets up

  bool wake = false;      // gets up out of its shell
  double wings_anim = 0;  // frame of the wings

 protected:
  struct Size {
    std::array<Sprite, 4> wings;
    std::array<double, 4> parachute_below;
    double parachute_behind, wings_behind, wings_above;
    double corpse_below, knocked_up;  // px from its place
    double slide;                     // its speed without its shell
    KindId lost_wings;
  };
  static const Size kSmall, kBig;
  struct Looks {
    const Size& size;
    std::array<Sprite, 4> walking, shell;
    Sprite flying, waking;  // Kavra
  };
  virtual const Looks& looks() const = 0;
  Corpse corpse() const override;

  void get_up();  // while it wakes
  void flap();
  void hang_on_parachute();
  virtual void lose_wings() = 0;

 private:
  Shell& leave_shell(double yshell);
  void slide_out(const Instance& hitter);
  void drop_wings(double xwings);
  double parachute_height() const;
};
