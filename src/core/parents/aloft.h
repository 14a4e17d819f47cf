#pragma once
#include "core/parents/flight.h"
#include "core/parents/physicsparent.h"

// The wings and the parachute of what neither walks nor is collected, as springs and munchers.
// Winged it hovers where it was placed, on a parachute it sinks straight down and lets go of it
// where it lands.
struct Gear {
  double beat = 0;  // frame of the wings

  void hover(Instance& thing);
  void draw(Canvas& canvas, const Instance& thing, bool wings, bool parachute) const;
  static void shed(Physicsparent& thing, bool wings);  // all that it wears falls
};

template <class Base>
class Aloft : public Base {
 public:
  void removed() override {
    Gear::shed(*this, wings);
    Base::removed();
  }
  void apply_vertical_physics() override {
    if (flies()) return gear_.hover(*this);
    if (!this->paracaidas) return Base::apply_vertical_physics();
    Physicsparent::apply_vertical_physics();
    if (!this->gone() && this->stands()) drop_parachute();
  }

  bool wings = false;

 protected:
  bool flies() const { return wings && !this->paracaidas; }
  void drop_parachute() {
    Gear::shed(*this, false);
    this->paracaidas = false;
  }
  void shed() {
    Gear::shed(*this, wings);
    wings = this->paracaidas = false;
  }
  void draw_gear(Canvas& canvas) const { gear_.draw(canvas, *this, wings, this->paracaidas); }

 private:
  Gear gear_;
};
