#pragma once
#include "core/words/kinds.h"
#include "engine/picture/particles.h"
#include "engine/world/kind_registry.h"

// What falls or rises past the view while a level is played. Rain is the plain kind.
class Rainmaker : public Kind<Rainmaker, Instance> {
 public:
  void create() override;
  void end_step() override;
  void draw(Canvas& canvas) override;

  void toggle_weather_freeze();  // it hangs still in the air, or goes on

 protected:
  enum Edge { ROOM_TOP, VIEW_TOP, VIEW_BOTTOM };
  struct Weather {
    ParticleKind particle;
    int number;  // new ones in each frame
    Edge from;
    double depth = -8;
    int head_start = 1;  // frames that have passed when it is first seen
  };
  virtual Weather weather() const;

 private:
  void pass();
  Weather now;
  Particles particles;
};

class Snowmaker : public Kind<Snowmaker, Rainmaker> {
 protected:
  Weather weather() const override;
};
class Leafmaker : public Kind<Leafmaker, Rainmaker> {
 protected:
  Weather weather() const override;
};
class Firemaker : public Kind<Firemaker, Rainmaker> {
 protected:
  Weather weather() const override;
};

void start_weather();  // that of the level's theme, if it has any
