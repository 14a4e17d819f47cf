#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// Hides what lies behind it, and does no harm. Who spins through it wipes it away.
class Soplon_fog : public Kind<Soplon_fog, Instance> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;

  double scale = 0;

 private:
  static void thin_out();
  double fading() const;
  double opacity(double away) const;  // so far from its middle
};
