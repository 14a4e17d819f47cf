#pragma once
#include <vector>

#include "engine/picture/canvas.h"

// Many small drawn things without rules of their own: rain, snow, leaves, bubbles.
struct Range {
  double from = 0, to = 0;
};

struct ParticleKind {
  Sprite sprite;
  bool random_frame = false;  // else the frames run over its life
  Range size{1, 1};
  Range speed;
  Range direction;  // degrees, counter-clockwise
  Range life{60, 60};
  double alpha = 1;
  double turn = 0;    // of the direction, degrees a frame
  double wiggle = 0;  // the same, to and fro
};

class Particles {
 public:
  void emit(const ParticleKind& kind, double x1, double y1, double x2, double y2, int number);
  void advance();
  void draw(Canvas& canvas) const;
  void clear() { particles_.clear(); }
  std::size_t count() const { return particles_.size(); }
  bool running = true;  // advance() does nothing while this is off

 private:
  struct Particle {
    const ParticleKind* kind;
    double x, y, speed, direction, size, age, life, frame, phase;
  };
  std::vector<Particle> particles_;
};
