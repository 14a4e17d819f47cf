#include "engine/picture/particles.h"

#include <cmath>
#include <numbers>

#include "engine/world/chance.h"

namespace {

constexpr double kWigglePace = 0.1;  // radians a frame
constexpr double kRadians = std::numbers::pi / 180;

double pick(const Range& range) { return chance.real(range.from, range.to); }

}  // namespace

void Particles::emit(const ParticleKind& kind, double x1, double y1, double x2, double y2,
                     int number) {
  for (int i = 0; i < number; ++i) {
    double along = chance.real(1);
    particles_.push_back({.kind = &kind,
                          .x = x1 + (x2 - x1) * along,
                          .y = y1 + (y2 - y1) * along,
                          .speed = pick(kind.speed),
                          .direction = pick(kind.direction),
                          .size = pick(kind.size),
                          .age = 0,
                          .life = pick(kind.life),
                          .frame = kind.random_frame ? chance.real(kind.sprite.frames()) : 0,
                          .phase = chance.real(2 * std::numbers::pi)});
  }
}

void Particles::advance() {
  if (!running) return;
  std::erase_if(particles_, [](Particle& one) {
    one.direction +=
        one.kind->turn + one.kind->wiggle * std::sin(one.phase + one.age * kWigglePace);
    one.x += one.speed * std::cos(one.direction * kRadians);
    one.y -= one.speed * std::sin(one.direction * kRadians);
    return ++one.age >= one.life;
  });
}

void Particles::draw(Canvas& canvas) const {
  for (const Particle& one : particles_) {
    const ParticleKind& kind = *one.kind;
    double frame = kind.random_frame ? one.frame : kind.sprite.frames() * one.age / one.life;
    canvas.sprite(kind.sprite, frame, one.x, one.y,
                  {.xscale = one.size, .yscale = one.size, .alpha = kind.alpha});
  }
}
