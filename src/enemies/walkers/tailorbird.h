#pragma once
#include "enemies/walkers/winged.h"

class Shell;

// What the tailorbirds share: a stomp leaves their shell, the spool of thread in which they get up
// again after a while. In Pelk they slide out of it.
class Tailorbird : public Winged {
 public:
  void create() override;
  void removed() override;  // its wings fall, its key is free

  void stomped(Instance& hitter) override;      // costs its wings first
  void flipped(Instance& hitter) override;      // onto its back, in its shell
  void special_hit(Instance& hitter) override;  // its parachute is gone

  void rise(int way);  // has woken: Kavra shows how it gets up

  bool wake = false;  // gets up out of its shell

 protected:
  struct Size {
    const Gear& gear;
    double corpse_below, knocked_up;  // px from its place
    double slide;                     // its speed without its shell
  };
  static const Size kSmall, kBig;
  struct Looks {
    const Size& size;
    std::array<Sprite, 4> walking, shell;
    Sprite flying, waking;  // Kavra
  };
  virtual const Looks& looks() const = 0;
  const Gear& gear() const final { return looks().size.gear; }
  Corpse corpse() const override;

  void get_up();  // while it wakes
  void flap();
  virtual void lose_wings() = 0;

 private:
  Shell& leave_shell(double yshell);
  void slide_out(const Instance& hitter);
};
